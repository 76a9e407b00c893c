import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { Money } from '../../../ui/Money'
import { amountText } from './amountText'
import { CounterBidForm } from './CounterBidForm'
import { OpenLotLine } from './OpenLotLine'
import type { PanelViewProps } from './panelView'
import { standingBid } from './suggestBids'

/** The first step of an answer to the seller, in the sheet of a phone. */
export const CounterBidPanelView = observer(function CounterBidPanelView(props: PanelViewProps) {
  const { lot } = props
  const ownBid = standingBid(lot)
  return (
    <CounterBidForm {...props}>
      <OpenLotLine />
      <Money
        parts={ownBid ? [{ label: i18n.translate('global.yourCurrentBid'), amount: amountText(ownBid, lot) }] : []}
        total={{ label: i18n.translate('global.sellerMinimumBid'), amount: amountText(lot.sellerMinimum, lot) }}
      />
    </CounterBidForm>
  )
})
