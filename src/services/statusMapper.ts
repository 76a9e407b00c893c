import { i18n } from '../i18n/i18n'
import type { SiteDefinition } from '../site/siteDefinition'
import type { ServiceRow } from './answerRows'

/** The member's standing on a lot: flag, status letter, and the word of the CAD and lots services. */
const BID_STATUSES = [
  ['neverBid', 'A', 'NEVERBID'],
  ['highBidder', 'B', 'WINNING'],
  ['outBid', 'C', 'OUTBID'],
  ['awaitingSellerResponse', 'D', 'AWAITING SELLER RESPONSE'],
  ['awaitingApproval', 'E', 'AWAITING APPROVAL'],
  ['sellerCountered', 'F', 'SELLER COUNTERED'],
  ['paymentDue', 'G', 'PAYMENT DUE'],
  ['relistFeesDue', 'H', 'RELIST FEE DUE'],
  ['relistFeesPaid', 'I', 'RELIST FEE PAID'],
  ['sellerDeclined', 'J', 'SELLER DECLINED'],
  ['paid', 'K', 'PAID'],
  ['pendingApproval', 'L', 'PENDING APPROVAL'],
  ['ownerRetained', 'M', 'OWNER RETAINED'],
  ['pendingConfirmation', 'N', 'PENDING CONFIRMATION'],
  ['unKnown', 'Z', 'UNKNOWN'],
] as const

export type BidStatusFlags = Record<(typeof BID_STATUSES)[number][0], boolean>
export type LotBidStatus = (typeof BID_STATUSES)[number][2]

/** State of the sale: flag and word, in the order of the services' numbers, from 1. */
const SALE_STATUSES = [
  ['notOnSale', 'NOTONSALE'],
  ['minimumBid', 'MINIMUMBID'],
  ['onApproval', 'ONAPPROVAL'],
  ['sold', 'SOLDLOT'],
  ['pureSale', 'PURESALE'],
  ['soldPendingTitle', 'SOLDPENDINGTITLE'],
  ['paid', 'PAID'],
] as const

export type SaleStatusFlags = Record<(typeof SALE_STATUSES)[number][0], boolean>
export type LotSaleStatus = (typeof SALE_STATUSES)[number][1]

const SOLD = 4

const flagsWhere = (holds: (flag: string) => boolean) =>
  Object.freeze(Object.fromEntries(BID_STATUSES.map(([flag]) => [flag, holds(flag)]))) as BidStatusFlags

const NO_FLAGS = flagsWhere(() => false)
const FLAGS_BY_LETTER = new Map<string, BidStatusFlags>()
const FLAGS_BY_WORD = new Map<string, BidStatusFlags>()
const KEY_BY_WORD = new Map<string, string>()

for (const [flag, letter, word] of BID_STATUSES) {
  const flags = flagsWhere((other) => other === flag)
  FLAGS_BY_LETTER.set(letter, flags)
  FLAGS_BY_WORD.set(word, flags)
  KEY_BY_WORD.set(word, `bidStatus.${letter}`)
}

// The CAD service uses these two words for one state.
const approvalFlags = flagsWhere((flag) => flag === 'awaitingApproval' || flag === 'pendingApproval')
FLAGS_BY_WORD.set('AWAITING APPROVAL', approvalFlags).set('PENDING APPROVAL', approvalFlags)

const GS_SALE_STATUS_KEYS = {
  2: 'gsSaleStatus.2',
  3: 'gsSaleStatus.3',
  5: 'saleStatus.5',
  8: 'saleStatus.3',
  SOLD: 'bidStatus.N',
} as const

/** Turns the status codes of every back end into flags, translation keys and texts. */
export const statusMapper = {
  getBidStatus: (letter: unknown): BidStatusFlags => FLAGS_BY_LETTER.get(letter as string) ?? NO_FLAGS,

  getCADBidStatus: (word: unknown): BidStatusFlags => FLAGS_BY_WORD.get(word as string) ?? NO_FLAGS,

  /** Translation key of a status letter, in any letter case. */
  getBidStatusDesc(letter: unknown): string {
    const code = String(letter ?? '').toUpperCase()
    return FLAGS_BY_LETTER.has(code) ? `bidStatus.${code}` : ''
  },

  getCADBidStatusDesc: (word: unknown): string => KEY_BY_WORD.get(word as string) ?? '',

  saleStatusFlags: (holds: (word: string, number: number) => boolean) =>
    Object.fromEntries(SALE_STATUSES.map(([flag, word], index) => [flag, holds(word, index + 1)])) as SaleStatusFlags,

  /** The words of the first flag that is set. */
  bidStatusOf: (flags: Partial<BidStatusFlags> = {}): LotBidStatus | undefined => BID_STATUSES.find(([flag]) => flags[flag])?.[2],
  saleStatusOf: (flags: Partial<SaleStatusFlags> = {}): LotSaleStatus | undefined => SALE_STATUSES.find(([flag]) => flags[flag])?.[1],

  /** Where the seller stands on a lot of the open bids. */
  getLotStatus: (digit: unknown) => ({
    sellerCountered: digit === '1',
    awaitingSellerResponse: digit === '2',
    awaitingApproval: digit === '3',
  }),

  /** "Sold" reads differently for the member who bought the lot and has to pay it. */
  getSaleStatusDescription(status: unknown, isHighBidder = false): string {
    if (typeof status !== 'number' || !SALE_STATUSES[status - 1]) return ''
    return i18n.translateIfKnown(status === SOLD && !isHighBidder ? 'bidStatus.N' : `saleStatus.${status}`)
  },

  getCADSaleStatusDesc: (word: unknown, isHighBidder = false): string =>
    statusMapper.getSaleStatusDescription(SALE_STATUSES.findIndex(([, each]) => each === word) + 1, isHighBidder),

  /** Status of a global-stack document: 3 reserve met, 2 on reserve, 8 on approval, 5 no reserve, or sold. */
  getGsSaleStatus(lot: ServiceRow, site: SiteDefinition): keyof typeof GS_SALE_STATUS_KEYS {
    const reserve = Number(lot.reserve_price)
    if (reserve && lot.current_high_bid && Number(lot.current_high_bid) >= reserve) return 3
    if (reserve && lot.default_bid_amount && Number(lot.default_bid_amount) < reserve) return 2
    const needsApproval = /^[xy]$/i.test(lot.bid_to_be_approved_code ?? '')
    if (!reserve && needsApproval && site.sellsOnApproval) return 8
    return lot.lot_status_code === 'Y' ? 'SOLD' : 5
  },

  getGsSaleStatusDescription: (lot: ServiceRow, site: SiteDefinition): string =>
    i18n.translate(GS_SALE_STATUS_KEYS[statusMapper.getGsSaleStatus(lot, site)]),

  getGsBidStatus: (lotStatusCode: unknown) => ({ neverBid: lotStatusCode === 'O' }),

  getGSBidStatusDesc: (lotStatusCode: unknown): string =>
    /^[oc]$/i.test(String(lotStatusCode ?? '')) ? 'bidStatus.A' : '',

  getYardAbbr: (yardNumber: unknown, yardName: string): string =>
    yardName && yardNumber === 470 ? 'DIC - Dubai' : yardName,
}
