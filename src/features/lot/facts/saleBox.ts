import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { TextKey } from '../../../i18n/textKey'
import type { LotRecord } from '../../../lots/lotRecord'
import type { SiteCode, SiteDefinition } from '../../../site/siteDefinition'

export interface SaleLine {
  label: string
  amount: string
}

/** What the page says about the sale of a lot. */
export type SaleBox = { lines: SaleLine[] } & (
  | { kind: 'outcome'; tone: 'success' | 'warning' }
  | { kind: 'dated'; date: string; time: string; countsDown: boolean }
  | { kind: 'future' | 'upcoming' }
)

const SELLER_RESPONSES = ['AWAITING SELLER RESPONSE', 'SELLER COUNTERED', 'SELLER DECLINED']

const isPendingApproval = ({ bidStatus }: LotRecord) =>
  bidStatus === 'PENDING APPROVAL' || bidStatus === 'AWAITING APPROVAL'

const isHighBidder = ({ bidStatus, isBuyerHighBiddder }: LotRecord) => bidStatus === 'WINNING' || isBuyerHighBiddder

/** The highest amount to which the member has committed, once the sale is over. */
function finalMaxBid(lot: LotRecord, site: SiteDefinition): number | undefined {
  const { myBid, bidStatus, isCounterBidViewEnabled, isLotOwner, displayBidAmount = 0 } = lot
  const isHidden = isPendingApproval(lot) || bidStatus === 'PENDING CONFIRMATION'
  const maxBid = isCounterBidViewEnabled || !isHidden ? myBid : undefined
  return site.isGlobalStack && isLotOwner ? Math.max(maxBid ?? 0, displayBidAmount) : maxBid
}

/** The bid with which a buyer has won stands in the bar. */
function outcomeLines(lot: LotRecord, site: SiteDefinition): SaleLine[] {
  const { isLotOwner, sellerMinimum, currencyCode = '', currentAmountDue } = lot
  const lines: SaleLine[] = []
  if (!isLotOwner) lines.push({ label: i18n.translate('global.sellerMinimum'), amount: i18n.formatCurrency(sellerMinimum, currencyCode) })
  const maxBid = isHighBidder(lot) ? finalMaxBid(lot, site) : undefined
  if (maxBid) lines.push({ label: i18n.translate('global.maxBid'), amount: i18n.formatCurrency(maxBid, currencyCode) })
  if (currentAmountDue) {
    lines.push({ label: i18n.translate('lotDetails.lotInfoView.lotInfoTopView.amountDue'), amount: amountText(currentAmountDue, currencyCode) })
  }
  return lines
}

/** What the member has bid on a lot that he may still get: his maximum, and what the sale came to where it is over. */
export function ownBids(lot: LotRecord, site: SiteDefinition): { maximum?: number; final?: number } {
  const { myBid, bidState, bidStatus, currentBid = 0, soldFlag } = lot
  const isSold = bidState === 'SOLDLOT' || Boolean(soldFlag)
  const isOutbid = bidStatus === 'OUTBID'
  const showsSoldBid = isSold && !isOutbid && (site.isGlobalStack ? isHighBidder(lot) : !isPendingApproval(lot))
  if (!myBid || !(bidState === 'PRELIMBID' || bidState === 'LIVEBID' || showsSoldBid)) return {}
  if (!site.isGlobalStack) return { maximum: myBid }
  const isFinal = isSold || isPendingApproval(lot) || bidStatus === 'PENDING CONFIRMATION'
  // The global stack raises a winner's bid in steps, past the maximum that it tells.
  return { maximum: isOutbid ? myBid : Math.max(myBid, currentBid), final: isFinal ? currentBid : undefined }
}

function bidLines(lot: LotRecord, site: SiteDefinition): SaleLine[] {
  const { maximum, final } = ownBids(lot, site)
  const line = (key: TextKey, amount: number | undefined): SaleLine[] =>
    amount === undefined ? [] : [{ label: i18n.translate(key), amount: i18n.formatCurrency(amount, lot.currencyCode) }]
  return [...line('global.yourMaxBid', maximum), ...line('global.yourCurrentBid', final)]
}

export function saleBox(lot: LotRecord, site: SiteDefinition, isSignedIn: boolean): SaleBox {
  const { bidState, bidStatus = '', soldFlag, isLotOwner, saleDateString, saleDate, auctionDateType } = lot
  const isSold = bidState === 'SOLDLOT' || Boolean(soldFlag)
  if (isSignedIn && isSold && (isLotOwner || SELLER_RESPONSES.includes(bidStatus))) {
    return { kind: 'outcome', tone: isLotOwner ? 'success' : 'warning', lines: outcomeLines(lot, site) }
  }
  const lines = bidLines(lot, site)
  if (!saleDateString) return { kind: 'upcoming', lines }
  // A sale whose day is not set has words in place of the date.
  if (auctionDateType === 'E' || !saleDate) return { kind: 'future', lines }
  const [date, ...time] = saleDateString.split(' ')
  return { kind: 'dated', date, time: time.join(' '), countsDown: bidState === 'PRELIMBID' && !isSold, lines }
}

const EXPLAINED_STATUSES: Record<string, TextKey> = {
  MINIMUMBID: 'saleStatus.minimumBid',
  ONAPPROVAL: 'saleStatus.onApproval',
  PURESALE: 'saleStatus.pureSale',
}

/** Terms that differ by site. */
const SITE_VARIANTS: Record<string, Partial<Record<SiteCode, TextKey>> | undefined> = {
  MINIMUMBID: { QXVLUK: 'saleStatus.minimumBidUK', QXVLMEA: 'saleStatus.minimumBidMEA', QXVLDE: 'saleStatus.minimumBidDe' },
  ONAPPROVAL: { QXVLMEA: 'saleStatus.onApprovalMEA' },
}

/** Key of the text that explains on what terms a lot is sold; none where the status says everything. */
export function saleStatusExplanation(saleStatus = '', siteCode?: SiteCode): TextKey | undefined {
  return (siteCode && SITE_VARIANTS[saleStatus]?.[siteCode]) ?? EXPLAINED_STATUSES[saleStatus]
}
