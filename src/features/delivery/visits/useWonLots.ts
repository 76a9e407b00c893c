import { useQuery } from '@tanstack/react-query'
import { memberApi } from '../../../services/memberApi'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'
import { datesOf } from '../../../state/lots/datesOf'

const DAYS = 30

/** What the member has won lately. It is asked for when he wants to choose; what is known then stays. */
export function useWonLots(isWanted: boolean) {
  const memberId = useAppState(({ auth }) => auth.user?.memberId)
  return useQuery({
    ...useQueryScope('lotsWonLately'),
    async queryFn() {
      const filter = datesOf({ forDays: DAYS, untilDaysAgo: 0 })
      const { data } = await memberApi.getLotsWon({ memberId, filter, justCount: false, pageNumber: 0, sort: 'sd', sortReverse: '0' })
      return data?.results ?? []
    },
    enabled: isWanted,
  })
}
