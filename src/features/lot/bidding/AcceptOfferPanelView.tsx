import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { lotDetailsStore } from '../lotDetailsStore'
import { committedAmountText } from './amountText'
import { biddingStore } from './biddingStore'
import { Commitment } from './Commitment'
import type { PanelViewProps } from './panelView'

export const AcceptOfferPanelView = observer(function AcceptOfferPanelView({ lot, show, close }: PanelViewProps) {
  const price = committedAmountText(lotDetailsStore.getBidValue('acceptOfferBid'), lot)
  return (
    <Commitment
      lot={lot}
      amounts={[[i18n.translate('myOffers.acceptOffer'), price]]}
      text={i18n
        .translate('myOffers.acceptMessage')
        .replace('{0}', () => i18n.formatCurrency(lot.buyTodayBid, lot.currencyCode))
        .replace('{1}', String(lot.lotNumber))}
      confirmText={i18n.translate('global.confirm')}
      onConfirm={() => void biddingStore.acceptOffer((isAccepted) => (isAccepted ? close() : show()))}
      onCancel={() => show()}
      testId="acceptOfferPanelView"
    />
  )
})
