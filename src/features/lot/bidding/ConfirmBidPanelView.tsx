/*
 * Shows the last step before a maximum bid is sent. The amounts and the increment choice come from
 * the draft in the lot page's store, so an earlier step must have filled it. Ticking the box
 * writes straight back to that draft, and confirming passes `tell` to `bidding.submitBid`, so the
 * outcome is reported through the caller and not kept here.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { CheckBox } from '../../../ui/CheckBox'
import { IconButton } from '../../../ui/IconButton'
import { useLotPage } from '../lotPage'
import { Commitment } from './Commitment'
import { committedAmountText } from './committedAmount'
import { draftFaults } from './draftFaults'
import type { PanelViewProps } from './panelView'

export const ConfirmBidPanelView = observer(function ConfirmBidPanelView({ lot, tell, show }: PanelViewProps) {
  const { store, bidding } = useLotPage()
  const { amounts: chosen, takesIncrement } = store.draft
  // Worked out again on each render against the lot as it is now, so a draft that no longer fits
  // shows its fault here. If both amounts have one, that of the maximum bid is shown.
  const outdated = draftFaults(store.draft, lot)

  // Without a starting bid the list of facts is empty and the maximum bid stands alone.
  const hasStart = lot.allowStartingBidAmount && !lot.isSealedBid
  return (
    <Commitment
      facts={hasStart ? [{ label: i18n.translate('global.startingBid'), amount: committedAmountText(chosen.startingBid, lot) }] : []}
      committed={{ label: i18n.translate('global.yourMaxBid'), amount: committedAmountText(chosen.setMaxBid, lot) }}
      text={i18n.translate('global.message.bidConfirmation')}
      confirmText={i18n.translate('global.confirmBid')}
      onConfirm={() => void bidding.submitBid(tell)}
      busy={bidding.isBusy}
      fault={outdated.setMaxBid ?? outdated.startingBid}
      testId="confirmBidPanelView"
    >
      <View style={styles.increment}>
        <View style={styles.choice}>
          <CheckBox
            label={i18n.translate('global.incrementalBidText')}
            isChecked={takesIncrement}
            onPress={(isChecked) => store.changeDraft({ takesIncrement: isChecked })}
            testId="bidIncrementCheckBox"
          />
        </View>
        <IconButton
          icon="info"
          label={i18n.translate('bidIncrement.header')}
          onPress={() => show('BID_INCREMENTS_VIEW')}
          testId="bidIncrementInfo"
        />
      </View>
    </Commitment>
  )
})

const styles = StyleSheet.create({
  increment: { flexDirection: 'row', alignItems: 'center' },
  choice: { flex: 1 },
})
