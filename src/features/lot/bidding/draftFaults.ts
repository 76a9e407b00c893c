import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { TextKey } from '../../../i18n/textKey'
import type { LotRecord } from '../../../lots/lotRecord'
import { biddingValidations } from './biddingValidations'
import { priceToBeat, type BidDraft } from './bidDraft'
import { forBidding } from './bidFaults'
import { startThatCounts } from './bidSteps'
import type { BidKind } from './suggestBids'

const translate = (key: TextKey, amount: string) => i18n.translate(key).replace('{0}', () => amount)

const changedPrice = (price: number, { currencyCode }: LotRecord) =>
  translate('lotDetails.panelViews.changedPrice', amountText(price, currencyCode))

/**
 * What no longer fits of amounts that were right when the member chose them, because the lot has moved on since. An
 * amount that never fitted is told when he wants to send it (`bidFaults`).
 */
export function draftFaults({ amounts, price }: BidDraft, lot: LotRecord): Partial<Record<BidKind, string>> {
  const faults: Partial<Record<BidKind, string>> = {}
  const priceNow = priceToBeat(lot)
  if (priceNow !== price && !lot.isSealedBid) {
    const text = translate('lotDetails.panelViews.outdatedAmount', amountText(priceNow, lot.currencyCode))
    const facts = forBidding(lot)
    const { setMaxBid, counterBid, makeAnOfferBid } = amounts
    const startingBid = startThatCounts(amounts, lot)
    if (!biddingValidations.validateSetMaxBid(startingBid, setMaxBid, facts).isValid) faults.setMaxBid = text
    else if (!biddingValidations.validateStartingBid(startingBid, setMaxBid, facts).isValid) faults.startingBid = text
    if (counterBid && !biddingValidations.validateCounterBid(counterBid, facts).isValid) faults.counterBid = text
    if (makeAnOfferBid && makeAnOfferBid < priceNow) faults.makeAnOfferBid = text
  }
  const purchasePrice = Math.trunc(lot.buyTodayBid ?? 0)
  for (const kind of ['buyItNowBid', 'acceptOfferBid'] as const) {
    if (amounts[kind] !== purchasePrice) faults[kind] = changedPrice(purchasePrice, lot)
  }
  return faults
}

/**
 * The same for the answer to a counter-offer that the member is about to confirm. To accept the seller's minimum, or to
 * stay at his own bid, holds for the amount that he has read.
 */
export function answerFault(draft: BidDraft, lot: LotRecord, ownBid: number): string | undefined {
  const { counterBidChoice, amounts } = draft
  if (counterBidChoice === 'increaseBid') return draftFaults(draft, lot).counterBid
  const amountNow = counterBidChoice === 'acceptSellerMinimum' ? (lot.sellerMinimum ?? 0) : ownBid
  return amounts.counterBid === amountNow ? undefined : changedPrice(amountNow, lot)
}
