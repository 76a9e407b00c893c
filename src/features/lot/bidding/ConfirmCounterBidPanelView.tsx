/*
 * Shows the last step of an answer to the seller: the member's own bid and the seller's minimum as
 * facts, and the counter bid from the shared draft as the amount to commit to. Confirming passes
 * `tell` to `bidding.submitCounterBid`.
 */
import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import { useLotPage } from '../lotPage'
import { stayAt } from './chooseBidPanel'
import { Commitment } from './Commitment'
import { committedAmountText } from './committedAmount'
import { answerFault } from './draftFaults'
import { ownBidName } from './ownBids'
import type { PanelViewProps } from './panelView'

export const ConfirmCounterBidPanelView = observer(function ConfirmCounterBidPanelView({ lot, choice, tell }: PanelViewProps) {
  const { store, bidding } = useLotPage()
  // This one figure names the first fact, fills its amount and serves to check the answer, so the
  // three agree. A bid of 0 is passed on as `undefined`, that is, as no amount.
  const ownBid = stayAt(choice)
  return (
    <Commitment
      facts={[
        { label: i18n.translate(ownBidName(ownBid, lot)), amount: amountText(ownBid || undefined, lot.currencyCode) },
        { label: i18n.translate('global.sellerMinimumBid'), amount: amountText(lot.sellerMinimum, lot.currencyCode) },
      ]}
      committed={{ label: i18n.translate('global.yourCounterBid'), amount: committedAmountText(store.draft.amounts.counterBid, lot) }}
      text={i18n.translate('global.message.bidConfirmation')}
      confirmText={i18n.translate('global.confirmBid')}
      onConfirm={() => void bidding.submitCounterBid(tell)}
      busy={bidding.isBusy}
      fault={answerFault(store.draft, lot, ownBid)}
      testId="confirmCounterBidPanelView"
    />
  )
})
