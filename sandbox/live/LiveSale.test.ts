/*
 * Tests a live sale from the outside, with a clock that moves only when a test says so. Before
 * each test a new world is built and the sale of its first live lot is looked up, so no bids carry
 * over. Members join through a line that records the frames sent to it. The tests then drive the
 * sale by time, by control or by received bids, and read the recorded events.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { Member } from '../data/members'
import { SITES } from '../data/sites'
import { World } from '../data/world'
import type { EventFrame, Line, ServerFrame } from './frames'
import { LiveSales } from './LiveSales'
import { saleKey, type LiveSale } from './LiveSale'

const site = SITES[0]!
let world: World
let sale: LiveSale
let anna: Member
let ben: Member

beforeEach(() => {
  // The clock is fixed before the world is built, so that what the world reads from it is the same
  // in each run. At this moment the site must have a live lot, or the setup below fails.
  vi.useFakeTimers({ now: new Date('2027-01-05T15:40:00Z') })
  world = new World()
  const first = world.lotsOf(site).find((lot) => world.stateOf(lot) === 'live')!
  sale = new LiveSales(world).find(saleKey(first.sale!))!
  anna = world.members.find(({ user }) => user === 'anna')!
  ben = world.members.find(({ user }) => user === 'ben')!
})
afterEach(() => void vi.useRealTimers())

/**
 * Joins the sale and returns ways to read what was sent. The second argument is the number of the
 * last event already seen, 0 for a newcomer. Both events and last work through the frames anew at
 * each call, so a value taken from them earlier does not change with the sale.
 */
function join(member: Member | null, after = 0) {
  const frames: ServerFrame[] = []
  const line: Line = { member, isInactive: false, send: (frame) => void frames.push(frame), silence() {}, close: () => sale.leave(line) }
  sale.join(line, after)
  // Fields of data win over those of the dictionary where both have the same name.
  const events = () => frames.filter((frame): frame is EventFrame => frame.type === 'event').map(({ tag, data, dictionary }) => ({ tag, ...dictionary, ...JSON.parse(data) }))
  return { line, frames, events, last: (tag: string) => events().findLast((event) => event.tag === tag) }
}

describe('a sale under way', () => {
  test('calls, opens and ends lot after lot by itself, and is over when none is left', () => {
    const { events } = join(null)
    // Runs two hours of timers at once, enough for the whole sale to end.
    vi.advanceTimersByTime(2 * 3600_000)
    // PROP is left out so that the first three tags are those of the first lot.
    const tags = events().map(({ tag }) => tag).filter((tag) => tag !== 'PROP')
    expect(tags.slice(0, 3)).toEqual(['CURITEM', 'STARTITEM', 'BIDREC'])
    expect(tags.filter((tag) => tag === 'CURITEM')).toHaveLength(24)
    expect(tags.at(-1)).toBe('ENDAUC')
    // Events without a number are skipped; the others must count 1, 2, 3 and so on without a gap.
    const seen = events().filter(({ seq }) => seq)
    expect(seen.map(({ seq }) => seq)).toEqual(seen.map((_, index) => index + 1))
    // Other lots of the site are still live, so the end came from this sale having run out and not
    // from the hour.
    expect(world.lotsOf(site).filter((lot) => world.stateOf(lot) === 'live')).not.toHaveLength(0)
  })

  test('stands still while nobody watches', () => {
    const first = join(null)
    vi.advanceTimersByTime(7000)
    const count = first.events().length
    sale.leave(first.line)
    vi.advanceTimersByTime(600_000)
    // Coming back with the last number seen brings nothing, which shows that no event arose in the
    // ten minutes.
    expect(join(null, first.events().at(-1).seq).events()).toEqual([])
    expect(first.events()).toHaveLength(count)
  })

  test('a member who bids last gets the lot', () => {
    const { line, last } = join(anna)
    sale.control('rival')
    sale.setSpeed(0)
    const { LOTNO, NEXT } = last('BIDREC')
    // One more than NEXT is not taken, so NEXT stays where it was; exactly NEXT is taken and
    // becomes CURBID.
    sale.receive(line, 'bid', { LOTNO, AMOUNT: NEXT + 1, TYPE: 'I' })
    expect(last('BIDREC').NEXT).toBe(NEXT)
    sale.receive(line, 'bid', { LOTNO, AMOUNT: NEXT, TYPE: 'I' })
    expect(last('BIDREC')).toMatchObject({ CURBID: NEXT, BUYERNO: String(anna.number) })
    sale.control('sold')
    expect(last('SOLD')).toMatchObject({ BID: NEXT, BUYERNO: String(anna.number), MINMET: 'Y' })
    // The event alone is not enough: the world must also list the lot among those won.
    expect(world.won(anna, site).map(({ number }) => number)).toContain(LOTNO)
  })

  test('somebody who comes back gets what he missed, somebody new the lot on the block', () => {
    const { line, last } = join(anna)
    for (let count = 0; count < 5; count += 1) sale.control('rival')
    sale.setSpeed(0)
    sale.leave(line)
    // Read after leaving, so the one rival bid that follows is exactly what was missed, with
    // number seq + 1.
    const { seq } = last('BIDREC')
    sale.control('rival')
    expect(join(anna, seq).events()).toMatchObject([{ tag: 'BIDREC', seq: seq + 1, age: expect.any(Number) }])
    const tags = join(ben).events().map(({ tag }) => tag)
    // A newcomer gets the lot and only three bids, although six were asked for above.
    expect(tags).toEqual(['PROP', 'PROP', 'PROP', 'CURITEM', 'STARTITEM', 'BIDREC', 'BIDREC', 'BIDREC'])
    // No event has the number 9999, so the answer is a single frame that reports a gap and sends
    // no events.
    expect(join(anna, 9999).frames).toMatchObject([{ type: 'joined', gap: true }])
  })

  test('a maximum bid leads until somebody gives more, and bids for its owner when the lot is called', () => {
    const { line, last } = join(anna)
    sale.setSpeed(0)
    // Needs a lot without a bidder and not sealed, so that the first maximum of 500 can lead.
    const lot = world.lotsOf(site).filter((each) => world.stateOf(each) === 'live' && !each.highBidder && !each.sealed)[0]!
    const bid = (AMOUNT: number) => sale.receive(line, 'prebid', { LOTNO: lot.number, AMOUNT, TYPE: 'I' })
    bid(500)
    expect(last('PREBID')).toMatchObject({ EVENTCODE: 'MAXB', PREBID: 500, BUYERNO: String(anna.number) })
    // 501 is above 500 but is turned down as INVLD. The rival's maximum then stands at 525, which
    // is 25 above hers.
    bid(501)
    expect(last('PREBID')).toMatchObject({ EVENTCODE: 'INVLD' })
    sale.control('prebid', lot.number)
    expect(last('PREBID')).toMatchObject({ EVENTCODE: 'PRCD', PREBID: 525 })
    expect(last('PREBID').BUYERNO).not.toBe(String(anna.number))
  })

  test('who may not bid is told why, and his bid does not count', () => {
    const { line, last } = join(world.members.find(({ user }) => user === 'limited')!)
    sale.control('rival')
    const { LOTNO, NEXT } = last('BIDREC')
    // The bid of 5000 lies above the 3000 in MAXAWDDLR. The member gets his limits, and NEXT stays
    // unchanged.
    sale.receive(line, 'bid', { LOTNO, AMOUNT: 5000, TYPE: 'I' })
    expect(last('BUYERPRF')).toMatchObject({ ELIGFLG: 'Y', MAXAWDCNT: 2, MAXAWDDLR: 3000 })
    expect(last('BIDREC').NEXT).toBe(NEXT)
  })
})
