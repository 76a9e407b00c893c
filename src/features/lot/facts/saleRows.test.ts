/*
 * Checks saleRows from both ends: which rows a lot gets with what text, and which explanation
 * hangs on its terms. The real site definitions and translations take part, so a changed key or
 * site setting shows here.
 */
import { expect, it } from 'vitest'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import { siteRegistry, type SiteName } from '../../../site/siteRegistry'
import { saleRows } from './saleRows'

const open = { saleDate: '2026-03-20T15:00:00Z', saleDateString: '03/20/2026 10:00 AM CDT', bidState: 'PRELIMBID' } as const

// A space before a time such as 10:00 stays an ordinary one, where the line may break; the others
// become no-break spaces. An auctionDateType of E wins over a saleDate that is set.
it.each<[string, Partial<LotRecord>, string[]]>([
  ['an open lot', { ...open, saleStatusDesc: 'Minimum Bid' }, ['03/20/2026 10:00\u00a0AM\u00a0CDT', 'Minimum Bid']],
  ['a lot in French', { ...open, saleDateString: '7 janv. 2027 18:30 CST' }, ['7\u00a0janv.\u00a02027 18:30\u00a0CST']],
  ['a sale without a date yet', { ...open, auctionDateType: 'E' }, ['Future']],
  ['the same on the global stack', { saleDateString: 'Future' }, ['Future']],
  ['a lot without a sale', { bidState: 'PRELIMBID' }, []],
  ['a sold lot', { ...open, bidState: 'SOLDLOT', saleStatusDesc: 'Sold' }, []],
])('when %s is sold, and on what terms', (_, lot, texts) => {
  const rows = saleRows({ lotNumber: 1, ...lot }, siteRegistry.siteCodes.US)
  expect(rows.map(({ values }) => values[0].text)).toEqual(texts)
})

it.each<[LotRecord['saleStatus'], SiteName, Parameters<typeof i18n.translate>[0] | undefined]>([
  ['MINIMUMBID', 'US', 'saleStatus.minimumBid'],
  ['MINIMUMBID', 'GERMANY', 'saleStatus.minimumBidDe'],
  ['ONAPPROVAL', 'MEA', 'saleStatus.onApprovalMEA'],
  ['PURESALE', 'UK', 'saleStatus.pureSale'],
  ['NOTONSALE', 'US', undefined],
])('explains the terms %s of %s by %s', (saleStatus, site, key) => {
  // The terms stand second, after the date, and only because saleStatusDesc is filled.
  const terms = saleRows({ lotNumber: 1, ...open, saleStatus, saleStatusDesc: 'Terms' }, siteRegistry.siteCodes[site])[1]
  expect(terms.values[0].action).toEqual(key && { kind: 'explain', title: 'Terms', message: i18n.translate(key) })
})
