/*
 * Checks how answers of the search index become lot rows, fresh bid fields, suggestions and filter
 * groups. The inputs are small literal answers, and most tests state the whole expected result, so
 * order and left-out entries count as much as the values. The filter tests build their definitions
 * with `group` and `item` and compare through `shown`, which cuts the groups down to what matters
 * here.
 */
import { expect, onTestFinished, test } from 'vitest'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { siteRegistry } from '../site/siteRegistry'
import { facetGroupConverter, gsFacetGroupConverter } from './facetGroupConverter'
import { searchResultConverter, suggestionConverter } from './searchResultConverter'

const { GERMANY } = siteRegistry.siteCodes

test('a page of the index becomes rows with their numbers in order', () => {
  // Lot 5 stands before lot 3, so `lotIds` of `[5, 3]` proves that the order of the answer is
  // kept. `numFound` is 90 with two documents, so the count must be that of the whole result, not
  // of the page.
  const page = { response: { docs: [{ lot_number: 5, buy_it_now_price: 10 }, { lot_number: 3, buy_it_now_price: 0 }], numFound: 90 }, facet_counts: { latlngFacets: [] } }
  expect(searchResultConverter.convert(page)).toMatchObject({
    results: [{ lotNumber: 5, isBuyTodayLot: true, displayBidAmount: 0 }, { lotNumber: 3, isBuyTodayLot: false }],
    resultCount: 90,
    searchContext: { lotIds: [5, 3] },
    mapMarkers: [],
  })
  for (const empty of [null, {}, { response: {} }]) {
    expect(searchResultConverter.convert(empty)).toEqual({ results: [], resultCount: 0 })
  }
})

/**
 * No bid stands, though 250 could be bid: the first case expects 0 to be displayed, not 250.
 * Member 42 matches `current_high_bidder`; member 7 has a maximum of 300 on the lot without
 * leading, which makes an outbid member.
 */
const MINE = { lot_number: 1, current_high_bid: 0, default_bid_amount: 250, current_high_bidder: 42, max_bid_amount: 300 }

test.each([
  ['the high bidder', 42, { isBuyerHighBiddder: true, isUserOutBid: false, displayBidAmount: 0 }],
  ['an outbid member', 7, { isBuyerHighBiddder: false, isUserOutBid: true }],
  ['a guest', 0, { isBuyerHighBiddder: false, isUserOutBid: false }],
])('fresh bids for %s', (_, memberId, row) => {
  expect(searchResultConverter.convertUpdateDynamicResult({ 'result-set': { docs: [MINE] } }, GERMANY, memberId)).toMatchObject([row])
})

// `MINE` has a default bid and no lot status, so the other conditions for buying at once are met
// and the price alone decides.
test.each([[900, true], [0, false]])('a fresh price of %d to buy at offers the lot at once: %s', (buy_it_now_price, isBuyTodayLot) => {
  const [row] = searchResultConverter.convertUpdateDynamicResult({ 'result-set': { docs: [{ ...MINE, buy_it_now_price }] } }, GERMANY)
  expect(row).toMatchObject({ isBuyTodayLot })
})

test('suggestions are every other entry of the first thirty', () => {
  // Of 40 entries the first 30 are read, and every other one of those leaves 15; without the cut
  // there would be 20.
  const list = Array.from({ length: 40 }, (_, index) => index)
  expect(suggestionConverter.convert(list)).toHaveLength(15)
  expect(suggestionConverter.convert(['ford', 7, 'focus', 2])).toEqual(['ford', 'focus'])
  expect(suggestionConverter.convert(undefined)).toEqual([])
})

/**
 * The blank after `SRCH` is missing from the page that the tests ask for, so these groups turn up
 * only if the converter disregards it.
 */
const group = (QUICKPICK_CODE: string, SOLR_COLUMN_NAME: string, more = {}) =>
  ({ PAGE_LOCATION: 'SRCH ', QUICKPICK_CODE, QUICKPICK_NAME: QUICKPICK_CODE, SOLR_COLUMN_NAME, ...more })
const item = (QUICKPICK_CODE: string, SOLR_QUERY: string, QUICKPICK_ITEM_NAME: string) =>
  ({ PAGE_LOCATION: 'SRCH', QUICKPICK_CODE, SOLR_QUERY, QUICKPICK_ITEM_NAME })

const shown = (groups: ReturnType<typeof facetGroupConverter.convert>) =>
  groups.map(({ groupCode, facetItems }) => [groupCode, ...facetItems.map((value) => [value.filter_name, value.filter_code, value.filter_count])])

test('a column lists its values with lots, without the yards of another platform', () => {
  // Names and counts alternate. Ennis drops out with its count of 0 and Dallas for its `*ZRN`
  // mark, despite 12 lots; Austin then precedes Waco by name, not by count.
  const counts = { facet_fields: { yard_name: ['Waco', 3, 'Austin', 2, 'Dallas *ZRN', 12, 'Ennis', 0] } }
  expect(shown(facetGroupConverter.convert([group('YARD', 'yard_name')], [], counts, 'SRCH'))).toEqual([
    ['YARD', ['Austin', 'yard_name:Austin', 2], ['Waco', 'yard_name:Waco', 3]],
  ])
})

test.each(['Asia/Dubai', 'America/Los_Angeles'])('the sales of one day are one value, named as it is searched for, in %s too', (zone) => {
  // Registered before the zone changes, so the zone is put back even if an expectation fails.
  onTestFinished(() => dateTimeUtils.setUserTimeZoneAndLocale('America/Chicago'))
  dateTimeUtils.setUserTimeZoneAndLocale(zone)
  // By local time these sales would fall on two days in either zone: 04:00 UTC is still 14 March
  // in Los Angeles, and 22:00 UTC is already 16 March in Dubai. One value with 3 + 4 = 7 lots
  // shows that the UTC day decides.
  const sales = ['2026-03-15T04:00:00Z', 3, '2026-03-15T22:00:00Z', 4]
  const day = '[2026-03-15T00:00:00Z TO 2026-03-15T23:59:59Z]'
  const formatDate = (name: string) => name.replaceAll('-', '/')
  expect(shown(facetGroupConverter.convert([group('DATE', 'auction_date_utc')], [], { facet_fields: { auction_date_utc: sales } }, 'SRCH', { formatDate }))).toEqual([
    ['DATE', ['03/15/2026', `auction_date_utc:${day}`, 7]],
  ])
  const definition = { qp_category_page_code: 'SRCH', qp_category_code: 'DATE', qp_category_search_field: 'sale_date_utc' }
  expect(shown(gsFacetGroupConverter.convert([definition], [], { facet_fields: { sale_date_utc: sales } }, 'SRCH'))).toEqual([
    ['DATE', ['03/15/2026', `sale_date_utc:${day}`, 7]],
  ])
})

test('counted queries and fields take their names from the definitions', () => {
  const ranges = 'lot_year:[2010 TO 2015] OR lot_year:[2016 TO 2018]'
  const definitions = [group('NEW', ''), group('OTHER', '')]
  const items = [item('NEW', ranges, 'Newer cars'), item('NEW', 'fuel:"GAS"', 'Petrol'), item('OTHER', 'fuel:DIESEL', 'Diesel')]
  // The counted query carries a `{!ex=tag}` prefix that its definition lacks, and must still find
  // its name. `unknown` matches no definition and is left out.
  const counts = { facet_fields: { fuel: ['GAS', 5, 'DIESEL', 6] }, facet_queries: { [`{!ex=tag}${ranges}`]: 9, unknown: 4 } }
  expect(shown(facetGroupConverter.convert(definitions, items, counts, 'SRCH'))).toEqual([
    ['NEW', ['Petrol', 'fuel:"GAS"', 5], ['Newer cars', `(${ranges})`, 9]],
    ['OTHER', ['Diesel', 'fuel:DIESEL', 6]],
  ])
})

test('global-stack values stand in quotes', () => {
  // Descending order is by text here: "2", "10", "1". By number, 10 would come first.
  const definition = { qp_category_page_code: 'SRCH', qp_category_code: 'BODY', qp_category_name: 'x', qp_category_search_field: 'body', qp_facet_sort_order: 'desc' }
  const groups = gsFacetGroupConverter.convert([definition], [], { facet_fields: { body: ['1', 1, '2', 1, '10', 1] } }, 'SRCH')
  expect(groups[0].name).toBe('Body Style')
  expect(groups[0].facetItems.map(({ filter_code }) => filter_code)).toEqual(['body:"2"', 'body:"10"', 'body:"1"'])
})
