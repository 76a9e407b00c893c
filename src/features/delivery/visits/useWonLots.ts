import { useQuery } from '@tanstack/react-query'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { memberApi } from '../../../services/memberApi'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'

const DAYS = 30

const daysAgo = (days: number) => dateTimeUtils.getPastDaysByFormat(days, 'YYYYMMDD')

/** What the member has won lately. It is asked for when he wants to choose; what is known then stays. */
export function useWonLots(isWanted: boolean) {
  const memberId = useAppState(({ auth }) => auth.user?.memberId)
  return useQuery({
    ...useQueryScope('lotsWonLately'),
    async queryFn() {
      const filter = { from: daysAgo(DAYS), to: daysAgo(0), forDays: DAYS }
      const { data } = await memberApi.getLotsWon({ memberId, filter, justCount: false, pageNumber: 0, sort: 'sd', sortReverse: '0' })
      return data?.results ?? []
    },
    enabled: isWanted,
  })
}
