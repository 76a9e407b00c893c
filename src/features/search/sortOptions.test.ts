/*
 * Checks which orders a list offers on a site, what each asks of the index, and how the sort of a
 * query leads back to its option. The rows run against the real site registry, so a changed
 * country or stack of a site can break them as well as a changed option table. The last test
 * closes the circle: what createSortOptions writes, recogniseSort has to read.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import { createSortOptions, recogniseSort, sortLabel, type SortedPage } from './sortOptions'

const { siteCodes } = siteRegistry
type Site = keyof typeof siteCodes

const optionsOf = (site: Site, page: SortedPage = 'search') => createSortOptions(siteCodes[site], page)

test.each([
  ['US', 'search', 'zip ma mod yr lot dt mi rv da itemNo sd loc cb'],
  ['UK', 'search', 'ma mod yr lot dt mi rv da itemNo sd loc cb'],
  ['VYRDAUS', 'search', 'ma mod yr lot mi rv itemNo sd loc cb'],
  ['WRECKHAVEN', 'search', 'ma mod yr lot dt mi rv da itemNo sd loc cb'],
  ['CAN', 'lotslost', 'ma mod yr lot mi da sd loc mcb bs'],
  ['GERMANY', 'search', 'ma mod yr lot dt mi rv da vin itemNo gr sd loc sn cb'],
  ['FINLAND', 'paymenthistory', 'in ba'],
  ['UK', 'auctions', 'sd loc st'],
] as const)('%s, %s: %s', (site, page, codes) => {
  // Both directions share one value, so the Set folds each pair into one code and keeps the order
  // of first appearance; moving a row in the option tables fails here too.
  expect([...new Set(optionsOf(site, page).map(({ value }) => value))].join(' ')).toBe(codes)
})

test.each([
  ['US', '0ma', ['lot_make_desc desc', 'lot_model_desc asc', 'auction_date_type desc', 'auction_date_utc asc'], 'Make - Z to A'],
  ['US', '1sd', ['auction_date_type desc', 'auction_date_utc asc'], 'Sale Date - Soonest to Latest'],
  ['US', '0zip', ['geodist() asc'], 'ZIP code'],
  ['GERMANY', '0sd', ['lot_status_code asc', 'sale_date_utc desc'], 'Sale Date - Latest to Soonest'],
  ['GERMANY', '0gr', [], 'Grid Row - High to Low'],
] as const)('%s sorts by %s', (site, sortValue, solrQuery, words) => {
  const option = optionsOf(site).find((row) => row.sortValue === sortValue)!
  expect(option.solrQuery).toEqual(solrQuery)
  expect(sortLabel(option)).toBe(words)
})

// The first row comes as one text, which is split at the comma. Its leading field,
// auction_date_type, finds the sale date, but the direction is read from auction_date_utc: "asc",
// hence "1sd" in spite of the "desc" in front.
test.each([
  ['US', ['auction_date_type desc,auction_date_utc asc'], '1sd'],
  ['US', ['lot_year desc'], '0yr'],
  ['US', ['current_high_bid asc', 'auction_date_type desc'], '1cb'],
  ['US', ['geodist() asc'], '0zip'],
  ['UK', ['geodist() asc'], undefined],
  ['US', ['seller_name asc'], undefined],
  ['US', [], undefined],
] as const)('%s recognises %j', (site, sort, sortValue) => {
  expect(recogniseSort(sort, optionsOf(site))?.sortValue).toBe(sortValue)
})

test('every order of the index is recognised', () => {
  for (const site of ['US', 'GERMANY'] as const) {
    // Grid row asks nothing of the index, and an empty sort can lead to only one of its two
    // directions.
    const options = optionsOf(site).filter(({ solrQuery }) => solrQuery.length)
    for (const option of options) expect(recogniseSort(option.solrQuery, options)).toBe(option)
  }
})
