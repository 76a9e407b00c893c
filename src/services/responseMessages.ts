import { i18n } from '../i18n/i18n'
import type { Refusal } from './refusal'

/** Refusals of the CAD service by code: a key of the string tables, or a text that has no translation. */
const CAD_TEXTS: Record<string, string> = {
  1020: 'biddingResponse.C243508',
  1085: 'The Buyer Id is missing',
  1086: 'The Lot Number is missing',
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
  5032: 'Count limit exceeded for this buyer',
  5033: 'biddingResponse.C219010',
  5034: 'biddingResponse.C219004',
  5035: 'biddingResponse.C219005',
  5036: 'biddingResponse.C219006',
  5037: 'Your bid must be higher than your prior maximum bid',
  5038: 'biddingResponse.PRELIM_BID40',
  6007: 'biddingResponse.C243507',
  8015: 'biddingResponse.C241801',
  8017: 'biddingResponse.PRELIM_BID21',
  9003: 'Your bid amount cannot be lower than your previous bid',
  9014: 'biddingResponse.9014',
  9023: 'biddingResponse.WB84013',
  10001: 'biddingResponse.C243509',
  10002: 'biddingResponse.C219011',
  10003: 'Invalid Seller',
  10004: 'Invalid Buyer email id',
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

interface CadRefusal extends Refusal {
  /** Currency of the lot; the amounts show without one otherwise. */
  currencyCode?: string
}

const defaultText = () => i18n.translate('biddingResponse.default')

/** Texts for the codes with which services refuse a request. */
export const responseMessages = {
  cadBidErrors({ code, minBid, nextBid, currencyCode }: CadRefusal = {}): string {
    const known = CAD_TEXTS[String(code)]
    const text = i18n.translate(known ?? '') || known || defaultText()
    if (!text.includes('{0}')) return text
    if (!minBid || !nextBid) return defaultText()
    const amount = (bid: number) => (currencyCode ? i18n.formatCurrency(bid, currencyCode) : String(bid))
    return text.replace('{0}', () => amount(minBid)).replace('{1}', () => amount(nextBid))
  },

  /** The global stack names no amounts, but sends a text of its own for codes without one here. */
  gsBidErrors(code: unknown, ownText = ''): string {
    const text = i18n.translate(`biddingResponse.${code}`)
    return text && !text.includes('{0}') ? text : i18n.trServiceData(ownText) || defaultText()
  },

  gsGatePassPinErrors: (code: unknown): string =>
    i18n.translate(`paymentHistory.gatePass.error.${code}`) || defaultText(),
}
