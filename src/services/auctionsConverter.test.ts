/*
 * Passes raw service rows through the converters to check how sales are listed and which one is
 * picked for a yard and lane. The first two tests freeze the clock, as their results depend on the
 * current time.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { translator } from '../i18n/translator'
import { siteRegistry } from '../site/siteRegistry'
import { auctionsConverter } from './auctionsConverter'
import { liveSaleConverter } from './liveSaleConverter'

// Without this a later test would still run at the frozen time.
afterEach(() => void vi.useRealTimers())

const SALE = { timeZoneCode: 'CST', saleDate: 20270106, startTime: 90000, auctionDate: 'Wednesday, January 6, 2027', timer: '2d  30m' }

test.each([
  ['en-US', 'Wednesday, January 6, 2027', '2d 30m'],
  ['ru', 'среда, 6 января 2027', '2\u00a0д 30\u00a0мин'],
])('a sale to come says its day and the time until then in "%s"', async (language, auctionDate, timer) => {
  // This is 08:30 in CST, so a sale at 09:00 two days later is 2d 0h 30m away; the zero hours are
  // the double blank in `timer`.
  vi.useFakeTimers({ now: new Date('2027-01-04T14:30:00Z') })
  const site = siteRegistry.siteCodes.US
  translator.init(site)
  await translator.loadLanguage(language)
  translator.setLanguage(language)
  expect(auctionsConverter.convertCadAuctions({ upcomingAuctions: [SALE] }, site).upcoming).toMatchObject([{ auctionDate, timer }])
})

test('a sale of yesterday is listed today, and entered, only while it is under way', () => {
  vi.useFakeTimers({ now: new Date('2027-01-05T09:00:00Z') })
  const sale = (auctionId: number, closedFlag: string, saleStartTimestamp: string) => ({ auctionId, closedFlag, saleStartTimestamp, yardNumber: 7, laneCode: 'A' })
  // Sale 2 is still running and stays; 1 and 4 are yesterday's and not running; 3 is ten minutes
  // late but of today, so it is listed as to come.
  const data = [sale(1, 'N', '2027-01-04T09:00:00Z'), sale(4, 'U', '2027-01-04T10:00:00Z'), sale(2, 'I', '2027-01-04T20:00:00Z'), sale(3, 'N', '2027-01-05T08:50:00Z')]
  const { salesLive, salesLaterToday } = auctionsConverter.convertGsAuctions({ data }, { data: [] }, siteRegistry.siteCodes.GERMANY)
  expect([salesLive, salesLaterToday].map((rows) => rows.map(({ auctionId }) => auctionId))).toEqual([[2], [3]])
  const enter = (...rows: typeof data) => liveSaleConverter.findSale({ data: rows }, { yardNumber: 7, auctionLane: 'A' })?.auctionId
  expect(enter(...data)).toBe(2)
  // The list may know sooner that a sale has begun.
  const [past, pastToo, , today] = data
  // 5 is closed and 6 is the next day's: neither can be entered.
  const later = [sale(5, 'C', '2027-01-05T08:00:00Z'), sale(6, 'N', '2027-01-06T04:00:00Z')]
  expect([enter(past!, pastToo!, today!), enter(...later), enter(...later, sale(7, 'U', '2027-01-05T09:00:00Z'))]).toEqual([3, undefined, 7])
})

test('the sale that is open stays the same one, though another day\'s has its key', () => {
  const data = [1, 2, 3].map((auctionId) => ({ auctionId, auctionKey: 'QARVEL007A', closedFlag: auctionId === 1 ? 'C' : 'I', yardNumber: 7, laneCode: 'A' }))
  const find = (names: object) => liveSaleConverter.findSale({ data }, { yardNumber: 7, auctionLane: 'A', ...names })?.auctionId
  // The shared key alone finds 2, the first one running; an id beside it decides for 3, and an id
  // alone finds even the closed 1.
  expect([find({ auctionKey: 'QARVEL007A' }), find({ auctionId: 'QARVEL007A' }), find({ auctionKey: 'QARVEL007A', auctionId: 3 }), find({ auctionId: 1 })]).toEqual([2, 2, 3, 1])
  // An unknown key finds nothing, while an unknown id falls back to the lane's running sale.
  expect([find({ auctionKey: 'QARVEL008A' }), find({ auctionId: 4 })]).toEqual([undefined, 2])
})
