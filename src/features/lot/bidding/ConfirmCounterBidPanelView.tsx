import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { lotDetailsStore } from '../lotDetailsStore'
import { amountText, committedAmountText } from './amountText'
import { biddingStore } from './biddingStore'
import { Commitment } from './Commitment'
import type { PanelViewProps } from './panelView'
import { standingBid } from './suggestBids'

export const ConfirmCounterBidPanelView = observer(function ConfirmCounterBidPanelView(props: PanelViewProps) {
  const { lot, show, close } = props
  function cancel() {
    lotDetailsStore.suggestBidValues()
    show()
  }
  return (
    <Commitment
      lot={lot}
      amounts={[
        [i18n.translate('global.yourCurrentBid'), amountText(standingBid(lot) || undefined, lot)],
        [i18n.translate('global.sellerMinimumBid'), amountText(lot.sellerMinimum, lot)],
        [i18n.translate('global.yourCounterBid'), committedAmountText(lotDetailsStore.getBidValue('counterBid'), lot)],
      ]}
      text={i18n.translate('global.message.bidConfirmation')}
      confirmText={i18n.translate('global.confirmBid')}
      onConfirm={() => void biddingStore.submitCounterBid((isAccepted) => (isAccepted ? close() : show()))}
      onCancel={cancel}
      testId="confirmCounterBidPanelView"
    />
  )
})
