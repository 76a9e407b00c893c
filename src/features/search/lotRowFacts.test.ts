/*
 * Checks the text that each fact of a lot's row gives, and where it gives undefined instead. The
 * cases spread their facts over one base lot, so a case names just what differs, and an explicit
 * undefined takes a field away.
 */
import { expect, test } from 'vitest'
import type { LotListItem } from '../../services/lotListRecords'
import { siteRegistry } from '../../site/siteRegistry'
import { lotRowFacts } from './lotRowFacts'

const { US, UK, GERMANY, VYRDAUS } = siteRegistry.siteCodes
/**
 * Changing a value here shifts expectations below: the offer cases compare with the 5200 of this
 * bid.
 */
const lot: LotListItem = { lotNumber: 48210377, saleDate: '2026-03-02T16:00:00Z', currencyCode: 'USD', displayBidAmount: 5200 }

// A missing assignment number is filtered out before the join, so no slash is left over.
test.each([
  [{ auctionAssignmentNumber: 12 }, 'Lot # 48210377/12'],
  [{}, 'Lot # 48210377'],
])('number with %j', (facts, text) => {
  expect(lotRowFacts.lotNumber({ ...lot, ...facts })).toBe(text)
})

// A reading of 0 is a distance in the US but silent in the UK; a missing reading becomes NaN, not
// 0, and so gives N/A.
test.each([
  [US, { odometer_reading_received: 38120, odometer_uom: 'mi', odometer_reading_desc: 'ACTUAL' }, '38,120 mi actual'],
  [US, { odometer_reading_received: 0, odometer_uom: 'mi' }, '0 mi'],
  [US, {}, 'N/A'],
  [UK, { odometer_reading_received: 0 }, undefined],
  [UK, { odometer_reading_received: 38120, odometer_uom: 'mi' }, '38,120'],
  [GERMANY, { odometer_reading_received: 900, odometer_uom: 'km', odometer_reading_desc: 'A' }, '900 km'],
])('odometer on $siteCode: %j', (site, facts, text) => {
  expect(lotRowFacts.odometer({ ...lot, ...facts }, site)).toBe(text)
})

// An amount of 0 still shows, as the code tests for undefined and null. Sealed is asked before
// live, so a lot that is both reads Sealed Bid.
test.each([
  [{}, '$5,200'],
  [{ displayBidAmount: 0 }, '$0'],
  [{ displayBidAmount: undefined }, undefined],
  [{ isSoldLot: true }, undefined],
  [{ saleDate: undefined }, undefined],
  [{ isLiveBid: true }, 'Auction is in Progress'],
  [{ isLiveBid: true, isSealedBid: true }, 'Sealed Bid'],
])('price of %j', (facts, text) => {
  expect(lotRowFacts.price({ ...lot, ...facts })).toBe(text)
})

// A closed lot skips the F, E and upcoming checks; the global stack then still shows its time
// left, as in the last case.
test.each([
  [US, { auctionDateType: 'F', auctionTimeLeft: '2D 3H' }, '2D 3H'],
  [US, { auctionDateType: 'F', auctionTimeLeft: '2D 3H', isClosed: true }, undefined],
  [US, { auctionDateType: 'E', auctionTimeLeft: '2D 3H' }, 'Future'],
  [US, { saleDate: undefined }, 'Upcoming Lot'],
  [US, { auctionDateType: 'E', isLiveBid: true }, undefined],
  [GERMANY, { saleDate: undefined }, undefined],
  [GERMANY, { auctionTimeLeft: '5H', isClosed: true }, '5H'],
])('time left on $siteCode: %j', (site, facts, text) => {
  expect(lotRowFacts.timeLeft({ ...lot, ...facts }, site)).toBe(text)
})

// The offer falls away only below the bid: 5200 against 5200 stays, 5199 does not.
test.each([
  [US, { isBuyTodayLot: true, buyTodayBid: 5200 }, 'Buy It Now for $5,200'],
  [US, { isBuyTodayLot: true, buyTodayBid: 5199 }, undefined],
  [US, { lotStatus: 'On approval' }, undefined],
  [GERMANY, { lotStatus: 'On approval' }, 'On approval'],
])('offer on $siteCode: %j', (site, facts, text) => {
  expect(lotRowFacts.offer({ ...lot, ...facts }, site)).toBe(text)
})

test('the grade shows where the site asks for it', () => {
  const graded = { ...lot, condition_report_grade: '3.5' }
  expect([VYRDAUS, US].map((site) => lotRowFacts.conditionGrade(graded, site))).toEqual(['3.5', undefined])
})
