/*
 * Puts the lot's line and the two amounts above `CounterBidForm`, which does the answering. All
 * props are handed on, so the form works with the same lot and choice as the amounts shown here.
 */
import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import { Money } from '../../../ui/Money'
import { stayAt } from './chooseBidPanel'
import { CounterBidForm } from './CounterBidForm'
import { OpenLotLine } from './OpenLotLine'
import { ownBidName } from './ownBids'
import type { PanelViewProps } from './panelView'

/** The first step of an answer to the seller, in the sheet of a phone. */
export const CounterBidPanelView = observer(function CounterBidPanelView(props: PanelViewProps) {
  const { lot } = props
  // At 0 there is no line for an own bid, and the seller's minimum stands alone as the total.
  const ownBid = stayAt(props.choice)
  return (
    <CounterBidForm {...props}>
      <OpenLotLine />
      <Money
        parts={ownBid ? [{ label: i18n.translate(ownBidName(ownBid, lot)), amount: amountText(ownBid, lot.currencyCode) }] : []}
        total={{ label: i18n.translate('global.sellerMinimumBid'), amount: amountText(lot.sellerMinimum, lot.currencyCode) }}
      />
    </CounterBidForm>
  )
})
