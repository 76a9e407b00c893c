/*
 * Checks into which list a sale falls, and how its time and platform are told, by converting one
 * row at a time for the US site under a fixed clock.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { siteRegistry } from '../../../site/siteRegistry'
import { convertAuctions } from './classicAuctions'

// Both tests install a fake clock, which would otherwise stay in place for the next one.
afterEach(() => void vi.useRealTimers())

/**
 * A sale two days ahead of the fixed clock. The trailing spaces in facility and lane are
 * deliberate: the expected texts have none.
 */
const row = {
  FACILITY: 'TX - DALLAS ', REGIONNAME: 'Texas', YARDNUMBER: 12, LANENUMBER: 'A ', LANEDESC: 'LANE A', AUCTIONDATE: 20270106, AUCTIONTIME: 100000,
  STARTTIME: 100000, TIMEZONECODE: 'CST', CLOSEDFLAG: '', LIVEBID: 'N', SHOWLINK: 'Y', ITEMCOUNT: 0, PLATFORMCODE: 'QXVLA', SALETYPE: 0,
}
/**
 * These flags outweigh the date, which is still two days ahead.
 */
const live = { CLOSEDFLAG: 'I', ITEMCOUNT: 24 }
const later = { CLOSEDFLAG: 'N', LIVEBID: 'Y', ITEMCOUNT: 24 }

// Each case holds a title, the fields that differ from the base row, whether a member asks, and
// the expected lists.
test.each<[string, object, boolean, string[]]>([
  ['a sale of another day', {}, false, ['upcoming TX - DALLAS']],
  ['one under way', live, false, ['salesLive TX - DALLAS']],
  ['one later today', later, false, ['salesLaterToday TX - DALLAS']],
  ['one later today without lots', { ...later, ITEMCOUNT: 0 }, false, []],
  ['one whose day has come', { AUCTIONDATE: 20270104 }, false, []],
  ['one of tomorrow in Dubai, which is still today in California', { AUCTIONDATE: 20270105, TIMEZONECODE: 'GS' }, false, ['upcoming TX - DALLAS']],
  ['a sealed sale', { FACILITY: 'DALLAS SEALED' }, true, []],
  ['one for members, to a guest', { SALETYPE: 1 }, false, []],
  ['one for members, to a member', { SALETYPE: 1 }, true, ['upcoming TX - DALLAS']],
  ['a yard that only the sale has', { VIRTUAL_YARD_YN: 'Y' }, false, ['upcoming *TX - DALLAS']],
  ['one that says so already', { FACILITY: '*VIRTUAL' }, false, ['upcoming *VIRTUAL']],
])('%s', (_, facts, isSignedIn, listed) => {
  // At this moment it is 06:30 in California and 18:30 in Dubai. The Dubai sale, at 10:00 on 5
  // January, starts at 22:00 on 4 January in California and must still count as upcoming.
  vi.useFakeTimers({ now: new Date('2027-01-04T14:30:00Z') })
  const schedule = convertAuctions({ resultList: [{ ...row, ...facts }], outParams: [] }, siteRegistry.siteCodes.US, isSignedIn)
  // List name and facility are joined, so a sale in the wrong list fails as surely as a missing
  // one.
  expect(Object.entries(schedule).flatMap(([list, sales]) => sales.map(({ facility }: { facility: string }) => `${list} ${facility}`))).toEqual(listed)
})

test('a sale tells its time and platform', () => {
  vi.useFakeTimers({ now: new Date('2027-01-04T14:30:00Z') })
  const { upcoming } = convertAuctions({ resultList: [row], outParams: [] }, siteRegistry.siteCodes.US, false)
  // 10:00 CST is 16:00 UTC, and from 14:30 on 4 January that leaves 2 days, 1 hour and 30 minutes.
  // Fields not named here are not compared.
  expect(upcoming).toMatchObject([{
    lane: 'A', auctionDate: 'Wednesday, January 06, 2027', startTime: '10:00 am CST', auctionDateUtc: '2027-01-06T16:00:00Z',
    solrSaleTime: '[2027-01-06T00:00:00Z TO 2027-01-06T23:59:59Z]', platformCode: 'Qarvel US', timer: '2d 1h 30m', isLive: false,
  }])
})
