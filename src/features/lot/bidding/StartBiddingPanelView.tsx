/*
 * Fills the bid form with the lot's line and its amounts, and hands the form all the props of the
 * panel. When the bar has no amount its label stands alone, and the member's own maximum is not
 * shown either.
 */
import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import { Money } from '../../../ui/Money'
import { Text } from '../../../ui/Text'
import { BidForm } from './BidForm'
import { OpenLotLine } from './OpenLotLine'
import type { PanelViewProps } from './panelView'

/** The first step of a bid, in the sheet of a phone. */
export const StartBiddingPanelView = observer(function StartBiddingPanelView(props: PanelViewProps) {
  const { lot, choice } = props
  // Becomes 0 on a sealed lot, so the check below adds no line for the member's own maximum.
  const ownBid = lot.isSealedBid ? 0 : lot.myBid
  const facts = [{ label: i18n.translate(choice.bar.label), amount: amountText(choice.bar.amount, lot.currencyCode) }]
  if (ownBid) facts.push({ label: i18n.translate('global.yourMaxBid'), amount: amountText(ownBid, lot.currencyCode) })
  return (
    <BidForm {...props}>
      <OpenLotLine tellsStanding />
      {choice.bar.amount === undefined ? <Text variant="bodyStrong">{i18n.translate(choice.bar.label)}</Text> : <Money parts={facts} />}
    </BidForm>
  )
})
