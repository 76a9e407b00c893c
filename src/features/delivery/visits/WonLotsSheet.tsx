/*
 * Lists the lots won lately as checkboxes in a sheet. The choice is not kept here: the plan comes
 * in from the owner, a press reports the lot number through onToggle, and the ticks follow from
 * the next plan. The state of the query decides between wheel, error, list and empty note, while
 * the size of the plan decides whether the sheet may close.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { EmptyState } from '../../../ui/EmptyState'
import { ErrorState } from '../../../ui/ErrorState'
import { InlineError } from '../../../ui/InlineError'
import { Sheet } from '../../../ui/Sheet'
import { theme } from '../../../ui/theme'
import { TickBox } from '../../../ui/TickBox'
import { Touchable } from '../../../ui/Touchable'
import { useWonLots } from './useWonLots'
import { MOST_LOTS, visitPlan, type VisitPlan } from './visitPlan'
import { WonLotLine } from './WonLotLine'

interface WonLotsSheetProps {
  plan: VisitPlan
  onToggle: (lotNumber: string) => void
  onClose: () => void
}

/** The lots that the member has won lately, to come for. */
export function WonLotsSheet({ plan, onToggle, onClose }: WonLotsSheetProps) {
  const lots = useWonLots(true)
  // Counts all lots of the plan, those typed by hand or still without a number too. Ten may pass;
  // an eleventh can be ticked, but brings up the error and holds the sheet open.
  const isTooMany = plan.lots.length > MOST_LOTS
  // Shared by the sheet's own closing and the button, so that neither gets round the limit.
  const close = () => {
    if (!isTooMany) onClose()
  }
  // isLoadingError means a failure with no data at all; after a failed refetch the old list stays.
  // Past the first two cases, data is therefore there.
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
      ) : lots.isLoadingError ? (
        <ErrorState failure={lots.error} onRetry={() => void lots.refetch()} />
      ) : lots.data.length ? (
        <View>
          {lots.data.map((lot) => {
            const { lotNumber, lotDescription, yardName } = lot
            // The plan holds numbers as text and compares them trimmed, so a lot typed as ' 123 '
            // shows up ticked here.
            const isChosen = visitPlan.has(plan, String(lotNumber))
            return (
              <Touchable
                key={lotNumber}
                role="checkbox"
                aria-checked={isChosen}
                aria-label={[ordinaryLetters.vehicle(lotDescription), lotNumber, ordinaryLetters.place(yardName)].filter(Boolean).join(', ')}
                onPress={() => onToggle(String(lotNumber))}
                style={({ pressed }) => [styles.lot, pressed && styles.pressed]}
              >
                <TickBox ticked={isChosen} />
                <View style={styles.words}>
                  <WonLotLine lot={lot} />
                </View>
              </Touchable>
            )
          })}
        </View>
      ) : (
        <EmptyState title={i18n.translate('virtualQ.noLots')} />
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  lot: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.ms, paddingVertical: theme.spacing.sm },
  pressed: { opacity: 0.5 },
  words: { flex: 1 },
})
