import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { Tone } from '../../../ui/theme'
import type { SaleNotice } from '../sale/ownBid'
import type { SaleState } from '../sale/saleState'

interface BidNoteFacts {
  sale: SaleState
  site: SiteDefinition
  /** Key of the text that says why the member may not bid. */
  reason?: TextKey
  notice?: SaleNotice
  currencyCode: string
  lot?: LiveLotRecord
  isMember: boolean
}

interface BidNote {
  /** What every amount is in, and what is added to it. */
  currency: string
  /** What matters most just now. */
  news?: string
  /** Stands behind the news, and out from them. */
  amount?: string
  tone?: Tone
  /** What the seller has just revealed has the line alone at first. */
  revealed?: SaleNotice
}

const NOTICES: Record<SaleNotice['kind'], { key: TextKey; tone: Tone }> = {
  taken: { key: 'liveBid.bidTaken', tone: 'success' },
  notTaken: { key: 'liveBid.bidNotTaken', tone: 'danger' },
  unknown: { key: 'liveBid.bidUnknown', tone: 'warning' },
  failed: { key: 'auction.error.bidAuction', tone: 'danger' },
  minimumRevealed: { key: 'global.revealMinBid', tone: 'info' },
}

const { translate } = i18n

function describeNotice(notice: SaleNotice, money: (amount: number) => string): Omit<BidNote, 'currency'> {
  const { key, tone } = NOTICES[notice.kind]
  const text = translate(key)
  if (notice.kind === 'failed') return { news: text, tone }
  const amount = money(notice.amount)
  return text.includes('{0}') ? { news: text.replace('{0}', () => amount), tone } : { news: text.trim(), amount, tone }
}

function added({ site, lot, isMember }: BidNoteFacts): string {
  if (site.enableVatDisplay && /^yes$/i.test(String(lot?.facts.vat ?? '').trim())) return translate('bidding.addVAT')
  return site.addsFeesToBids && isMember ? translate('liveBid_plusFees') : ''
}

/** In some countries a tax comes on top of every amount. */
export const currencyNote = ({ bidDisclaimerMessage = 'liveBid_allBidsIn' }: SiteDefinition, currencyCode: string): string =>
  translate(bidDisclaimerMessage).replace('{0}', currencyCode)

/** The line below the bid button: the currency on the left; on the right the outcome of a bid, a reason or the own maximum. */
export function bidNote(facts: BidNoteFacts): BidNote {
  const { sale, reason, notice, currencyCode, lot } = facts
  const money = (amount: number) => i18n.formatCurrency(amount, currencyCode)
  const currency = [currencyNote(facts.site, currencyCode), added(facts)].filter(Boolean).join(' ')
  // Why a bid was not taken says more than that it was not.
  const isOutdated = notice?.kind === 'notTaken' ? reason !== undefined : notice?.kind === 'minimumRevealed' && sale.block.phase !== 'open'
  if (notice && !isOutdated) return { currency, ...describeNotice(notice, money), revealed: notice.kind === 'minimumRevealed' ? notice : undefined }
  if (reason) return { currency, news: translate(reason), tone: 'neutral' }
  const maximum = sale.ved4U?.amount ?? lot?.maxPrelimBid
  const price = sale.block.bids.at(-1)?.amount ?? lot?.currentBid ?? 0
  return maximum && maximum >= price ? { currency, news: translate('global.myMaxBid'), amount: money(maximum) } : { currency }
}
