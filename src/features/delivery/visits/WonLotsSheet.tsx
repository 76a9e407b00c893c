import { useQuery } from '@tanstack/react-query'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { memberApi } from '../../../services/memberApi'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'
import { describeFailure } from '../../../state/messages/errorActions'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { EmptyState } from '../../../ui/EmptyState'
import { ErrorState } from '../../../ui/ErrorState'
import { InlineError } from '../../../ui/InlineError'
import { MultiSelectList } from '../../../ui/MultiSelectList'
import { Sheet } from '../../../ui/Sheet'
import { MOST_LOTS, type VisitPlan } from './visitPlan'

const DAYS = 30

const daysAgo = (days: number) => dateTimeUtils.getPastDaysByFormat(days, 'YYYYMMDD')

function useWonLots() {
  const memberId = useAppState(({ auth }) => auth.user?.memberId)
  return useQuery({
    ...useQueryScope('lotsWonLately'),
    async queryFn() {
      const filter = { from: daysAgo(DAYS), to: daysAgo(0), forDays: DAYS }
      const { data } = await memberApi.getLotsWon({ memberId, filter, justCount: false, pageNumber: 0, sort: 'sd', sortReverse: '0' })
      return data?.results ?? []
    },
  })
}

interface WonLotsSheetProps {
  plan: VisitPlan
  onToggle: (lotNumber: string) => void
  onClose: () => void
}

/** The lots that the member has won lately, to come for. */
export function WonLotsSheet({ plan, onToggle, onClose }: WonLotsSheetProps) {
  const lots = useWonLots()
  const isTooMany = plan.lots.length > MOST_LOTS
  const close = () => {
    if (!isTooMany) onClose()
  }
  return (
    <Sheet
      title={i18n.translate('virtualQ.selectLots')}
      onClose={close}
      foot={
        <>
          <InlineError errorMessage={isTooMany ? i18n.translate('virtualQ.maxLots') : undefined} />
          <BrandButton text={i18n.translate('global.close')} onSubmit={close} testId="closeWonLots" />
        </>
      }
      testId="wonLots"
    >
      {lots.isPending ? (
        <BusyWheel />
      ) : lots.isError ? (
        <ErrorState title={describeFailure(lots.error)} onRetry={() => void lots.refetch()} />
      ) : lots.data.length ? (
        <MultiSelectList
          data={lots.data.map(({ lotNumber, lotDescription = '' }) => ({
            key: String(lotNumber),
            label: `${lotNumber} - ${ordinaryLetters.vehicle(lotDescription)}`,
          }))}
          selectedItems={Object.fromEntries(plan.lots.map(({ lotNumber }) => [lotNumber.trim(), true]))}
          onItemPress={onToggle}
          hideClose
        />
      ) : (
        <EmptyState title={i18n.translate('virtualQ.noLots')} />
      )}
    </Sheet>
  )
}
