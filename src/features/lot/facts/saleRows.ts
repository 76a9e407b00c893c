import { i18n } from '../../../i18n/i18n'
import type { LotInfoRow, LotInfoValue } from '../../../lots/facts/lotInfoRows'
import { isSold } from '../../../lots/isSold'
import type { LotRecord } from '../../../lots/lotRecord'
import { saleStatusExplanation } from '../../../lots/saleStatusExplanation'
import type { SiteDefinition } from '../../../site/siteDefinition'

const { translate } = i18n

/** A narrow column has the time below the day, not a half of either. */
const onTwoLines = (saleDate: string) => saleDate.replace(/ (?!\d+:)/g, '\u00a0')

function dateOf({ saleDateString = '', saleDate, auctionDateType }: LotRecord): LotInfoValue {
  // A sale whose day is not set has words in place of the date.
  if (auctionDateType !== 'E' && saleDate) return { text: onTwoLines(saleDateString) }
  const action = { kind: 'explain', title: translate('about.future.lots'), message: translate('about.future.lots.desc') } as const
  return { text: translate('global.future'), action }
}

function termsOf({ saleStatusDesc, saleStatus }: LotRecord, { siteCode }: SiteDefinition): LotInfoValue | undefined {
  if (!saleStatusDesc) return undefined
  const key = saleStatusExplanation(saleStatus, siteCode)
  return { text: saleStatusDesc, ...(key && { action: { kind: 'explain', title: saleStatusDesc, message: translate(key) } }) }
}

/** When a lot is sold, and on what terms. That it has no sale yet, or is sold, stands where the bidding is. */
export function saleRows(lot: LotRecord, site: SiteDefinition): LotInfoRow[] {
  if (!lot.saleDateString || isSold(lot)) return []
  const terms = termsOf(lot, site)
  return [
    { id: 'saleDate', label: translate('auctions.saleDate'), values: [dateOf(lot)] },
    ...(terms ? [{ id: 'saleType', label: translate('sortOptions.SaleType'), values: [terms] }] : []),
  ]
}
