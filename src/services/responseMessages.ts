/*
 * Turns a refused request into a text for the member. For bids the dialect picks the lookup: the
 * CAD and classic paths go from the code through a table to a text key, while the global stack
 * path builds the key from the code itself. The classic and global stack paths can also pass on
 * the service's own words, and a general text stands behind the lookups. Only the classic and CAD
 * paths fill the refusal's amounts into a text.
 */
import { i18n } from '../i18n/i18n'
import type { TextKey } from '../i18n/textKey'
import type { BidDialect } from './backEnds/servingBackEnd'
import type { Refusal } from './refusal'

/** Keys of the texts for refusals of the CAD service, by code. */
const CAD_TEXTS: Record<string, TextKey> = {
  1020: 'biddingResponse.C243508',
  1085: 'biddingResponse.1085',
  1086: 'biddingResponse.1086',
  1089: 'biddingResponse.1090',
  1090: 'biddingResponse.1090',
  1095: 'biddingResponse.C241802',
  5001: 'biddingResponse.5001',
  5003: 'biddingResponse.5003',
  5004: 'biddingResponse.5004',
  5005: 'biddingResponse.5005',
  5006: 'biddingResponse.5006',
  5008: 'biddingResponse.5008',
  5009: 'biddingResponse.5009',
  5010: 'biddingResponse.5010',
  5013: 'biddingResponse.C241802',
  5024: 'biddingResponse.C218502_CStack',
  5026: 'biddingResponse.PRELIM_BID02',
  5031: 'biddingResponse.PRELIM_BID28',
  5032: 'biddingResponse.5032',
  5033: 'biddingResponse.C219010',
  5034: 'biddingResponse.C219004',
  5035: 'biddingResponse.C219005',
  5036: 'biddingResponse.C219006',
  5037: 'biddingResponse.5037',
  5038: 'biddingResponse.PRELIM_BID40',
  6007: 'biddingResponse.C243507',
  8015: 'biddingResponse.C241801',
  8017: 'biddingResponse.PRELIM_BID21',
  9003: 'biddingResponse.9003',
  9014: 'biddingResponse.9014',
  9023: 'biddingResponse.WB84013',
  10001: 'biddingResponse.C243509',
  10002: 'biddingResponse.C219011',
  10003: 'biddingResponse.10003',
  10004: 'biddingResponse.5004',
  10005: 'biddingResponse.BUYITNOW_BID04',
  10006: 'biddingResponse.C243509',
  10007: 'biddingResponse.5012',
  10020: 'biddingResponse.C243507',
  10026: 'biddingResponse.C241705',
  10028: 'biddingResponse.C241801',
  10034: 'biddingResponse.C219004_OFFER',
  11010: 'biddingResponse.MAKE_AN_OFFER_ERROR',
  ACCEPT_TERMS_CONDITIONS: 'biddingResponse.ACCEPT_TERMS_CONDITIONS',
}

/** Those of the sites without the CAD service. What is missing here only the service itself can say. */
const CLASSIC_TEXTS: Record<string, TextKey> = {
  218401: 'biddingResponse.5011',
  218402: 'biddingResponse.C241802',
  218403: 'biddingResponse.PRELIM_BID40',
  218405: 'biddingResponse.218405',
  218406: 'biddingResponse.218406',
  218407: 'biddingResponse.218407',
  218408: 'biddingResponse.218408',
  219012: 'biddingResponse.C219012',
  ACCEPT_TERMS_CONDITIONS: 'biddingResponse.ACCEPT_TERMS_CONDITIONS',
  C218501: 'biddingResponse.default',
  C218502: 'biddingResponse.C218502_CStack',
  C218503: 'biddingResponse.C218503',
  C218504: 'biddingResponse.PRELIM_BID02',
  C218506: 'biddingResponse.C218506',
  C219004: 'biddingResponse.C219004',
  C219005: 'biddingResponse.C219005',
  C219006: 'biddingResponse.C219006',
  C219010: 'biddingResponse.C219010',
  C219011: 'biddingResponse.C219011',
  C219012: 'biddingResponse.C219012',
  C219013: 'biddingResponse.C219013',
  C219014: 'biddingResponse.C219014',
  C219710: 'biddingResponse.C219710',
  C241705: 'biddingResponse.C241705',
  C241801: 'biddingResponse.C241801',
  C241802: 'biddingResponse.C241802',
  C241901: 'biddingResponse.5011',
  C241902: 'biddingResponse.5011',
  C243507: 'biddingResponse.C243507',
  C243508: 'biddingResponse.C243508',
  C243509: 'biddingResponse.C243509',
  LX32407: 'biddingResponse.LX32407',
  LX42310: 'biddingResponse.LX64603',
  LX64603: 'biddingResponse.LX64603',
  LX64604: 'biddingResponse.LX64604',
  LX702S01: 'biddingResponse.LX702S01',
  LX702S02: 'biddingResponse.LX702S02',
  MAKE_AN_OFFER_ERROR: 'biddingResponse.MAKE_AN_OFFER_ERROR',
  MEMBER_MISSING_EMAIL: 'global.missingEmail',
  REGISTRATION_FEE: 'global.registrationFee',
  TERMS_AND_CONDITIONS: 'global.termsAndConditions',
  WB84013: 'biddingResponse.WB84013',
}

/** Refusals of the global stack that are explained better here than in its own words. */
const EXPLAINED_GS_CODES = new Set([
  '401', '5004', '5008', '5009', '5011', '5012', '5013', 'C218502', 'C219010', 'C219012', 'LX64603', 'LX64604',
  'PRELIM_BID02', 'PRELIM_BID03', 'PRELIM_BID04', 'PRELIM_BID21', 'PRELIM_BID28', 'PRELIM_BID40', 'MEM_LOT_DROOL_ELGI01',
  'MEM_LOT_DROOL_ELGI02', 'MEM_LOT_DROOL_ELGI03', 'MEM_LOT_DROOL_ELGI04', 'MEM_LOT_DROOL_ELGI05', 'MEM_LOT_DROOL_ELGI06',
])

/** Those for which there are no more than general words. */
const GENERAL_GS_CODES =
  /^(50(01|02|03|05|06|07|10)|C218503|C218506|C2190(13|14)|C219710|LX702S0[12]|LX32407|PRELIM_BID(01|05|10|13|14|2[2-579]|3[01]|41)|BUYITNOW_BID0[1-5])$/

/**
 * A refusal brings its amounts without a currency, so the caller has to add it from the lot.
 */
interface BidRefusal extends Refusal {
  /** Currency of the lot; the amounts show without one otherwise. */
  currencyCode?: string
}

/**
 * A function, so that the translation is asked for when a refusal is shown and not once when the
 * module loads.
 */
const defaultText = () => i18n.translate('biddingResponse.default')

/** Some texts name two amounts that would do; without these they say nothing. */
function withAmounts(text: string, { minBid, nextBid, currencyCode }: BidRefusal): string {
  // The first placeholder decides: a text without it is returned as it is, whatever amounts the
  // refusal carries.
  if (!text.includes('{0}')) return text
  // Both amounts are needed, and zero counts as missing: with minBid 500 and nextBid 0 the general
  // text is shown, not a half-filled one.
  if (!minBid || !nextBid) return defaultText()
  const amount = (bid: number) => (currencyCode ? i18n.formatCurrency(bid, currencyCode) : String(bid))
  // The replacements are functions because a formatted amount may contain a dollar sign, which
  // replace would treat as a pattern in a plain string. Only the first occurrence of each
  // placeholder is filled: with 500, 525 and no currency, "{0} or {1}" reads "500 or 525".
  return text.replace('{0}', () => amount(minBid)).replace('{1}', () => amount(nextBid))
}

/** Texts for the codes with which services refuse a request. */
export const responseMessages = {
  /** Why a bid, a purchase or an offer was refused. */
  bidRefusal(dialect: BidDialect, refusal: BidRefusal): string {
    // Only the code and the service's words go along; amounts and currency play no part on this
    // path.
    if (dialect === 'globalStack') return responseMessages.gsBidErrors(refusal.code, refusal.text)
    return dialect === 'cad' ? responseMessages.cadBidErrors(refusal) : responseMessages.bidMessages(refusal)
  },

  bidMessages(refusal: BidRefusal = {}): string {
    // Codes arrive as numbers or texts, and both find the same entry. A missing code becomes
    // "undefined", which the table does not hold.
    const code = String(refusal.code)
    // For an offer, C219004 and C219005 share one text, chosen before the table is asked; without
    // isOffer each keeps its own entry. The CAD table reaches the same offer text through its code
    // 10034.
    const key: TextKey | undefined = refusal.isOffer && /^C21900[45]$/.test(code) ? 'biddingResponse.C219004_OFFER' : CLASSIC_TEXTS[code]
    // A key found here outranks the service's own words. Those words get no amounts filled in, and
    // the general text follows when they yield nothing.
    return key ? withAmounts(i18n.translate(key), refusal) : i18n.trServiceData(refusal.text?.trim()) || defaultText()
  },

  // Unlike the other two bid lookups, this one does not consult the service's own words. Different
  // codes may share a text: 1095 and 5013 both lead to C241802.
  cadBidErrors: (refusal: BidRefusal = {}): string =>
    withAmounts(i18n.translate(CAD_TEXTS[String(refusal.code)] ?? '') || defaultText(), refusal),

  // The code's group decides whose words come first. 5004 is in the explained set, so its local
  // text is used even if the service sent words; 5001 matches the general pattern, so its local
  // text is used only when those words yield nothing; a code in neither group skips the lookup by
  // code.
  gsBidErrors(code: unknown, ownText = ''): string {
    const name = String(code)
    // The key is put together at run time, so the compiler cannot check it against the known keys
    // as it does for the tables.
    const text = () => i18n.translateIfKnown(`biddingResponse.${name}`)
    if (EXPLAINED_GS_CODES.has(name)) return text()
    return i18n.trServiceData(ownText) || (GENERAL_GS_CODES.test(name) && text()) || defaultText()
  },

  // A code without a text of its own ends in the same general text as a refused bid.
  gsGatePassPinErrors: (code: unknown): string =>
    i18n.translateIfKnown(`paymentHistory.gatePass.error.${code}`) || defaultText(),
}
