import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { useLotPage } from '../lotPage'
import { amountText, committedAmountText } from './amountText'
import { Commitment } from './Commitment'
import type { PanelViewProps } from './panelView'
import { standingBid } from './suggestBids'

export const ConfirmCounterBidPanelView = observer(function ConfirmCounterBidPanelView(props: PanelViewProps) {
  const { lot, show, close } = props
  const { store, bidding } = useLotPage()
  function cancel() {
    store.startDraft()
    show()
  }
  return (
    <Commitment
      lot={lot}
      amounts={[
        [i18n.translate('global.yourCurrentBid'), amountText(standingBid(lot) || undefined, lot)],
        [i18n.translate('global.sellerMinimumBid'), amountText(lot.sellerMinimum, lot)],
        [i18n.translate('global.yourCounterBid'), committedAmountText(store.draft.amounts.counterBid, lot)],
      ]}
      text={i18n.translate('global.message.bidConfirmation')}
      confirmText={i18n.translate('global.confirmBid')}
      onConfirm={() => void bidding.submitCounterBid((isAccepted) => (isAccepted ? close() : show()))}
      onCancel={cancel}
      busy={bidding.isBusy}
      testId="confirmCounterBidPanelView"
    />
  )
})
