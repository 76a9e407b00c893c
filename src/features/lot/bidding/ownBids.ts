import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { isSold } from '../../../lots/isSold'
import type { LotRecord } from '../../../lots/lotRecord'
import type { SiteDefinition } from '../../../site/siteDefinition'

const isPendingApproval = ({ bidStatus }: LotRecord) =>
  bidStatus === 'PENDING APPROVAL' || bidStatus === 'AWAITING APPROVAL'

const isHighBidder = ({ bidStatus, isBuyerHighBiddder }: LotRecord) => bidStatus === 'WINNING' || isBuyerHighBiddder

/** What the member has bid on a lot that he may still get: his maximum, and what the sale came to where it is over. */
export function ownBids(lot: LotRecord, site: SiteDefinition): { maximum?: number; final?: number } {
  const { myBid, bidState, bidStatus, currentBid = 0 } = lot
  const isOutbid = bidStatus === 'OUTBID'
  const showsSoldBid = isSold(lot) && !isOutbid && (site.isGlobalStack ? isHighBidder(lot) : !isPendingApproval(lot))
  if (!myBid || !(bidState === 'PRELIMBID' || bidState === 'LIVEBID' || showsSoldBid)) return {}
  if (!site.isGlobalStack) return { maximum: myBid }
  const isFinal = isSold(lot) || isPendingApproval(lot) || bidStatus === 'PENDING CONFIRMATION'
  // The global stack raises a winner's bid in steps, past the maximum that it tells.
  return { maximum: isOutbid ? myBid : Math.max(myBid, currentBid), final: isFinal ? currentBid : undefined }
}

/** What the sheets of a counter-bid call the member's bid: the sale may have ended below his maximum. */
export const ownBidName = (amount: number, { currentBid }: LotRecord): TextKey =>
  !amount || amount === currentBid ? 'global.yourCurrentBid' : 'global.yourMaxBid'

interface BidLine {
  label: string
  amount: string
}

/** The same in words, below the price. Who has bought the lot reads there what he owes, and no more. */
export function ownBidLines(lot: LotRecord, site: SiteDefinition): BidLine[] {
  if (lot.isLotOwner) return []
  const { maximum, final } = ownBids(lot, site)
  const line = (key: TextKey, amount: number | undefined): BidLine[] =>
    amount === undefined ? [] : [{ label: i18n.translate(key), amount: i18n.formatCurrency(amount, lot.currencyCode) }]
  return [...line('global.yourMaxBid', maximum), ...line('global.yourCurrentBid', final === maximum ? undefined : final)]
}
