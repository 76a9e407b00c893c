import type { AuctionEvent } from '../sale/parseMessage'

export interface ScriptEntry {
  event: AuctionEvent
  /** Milliseconds until the next entry. */
  nextAfter: number
}

interface DemonstrationLot {
  lotNumber: number
  itemNumber?: number
  description: string
}

const SALE = 'mock'
const CURRENCY = 'INR'
const FIRST_BID = 4000
/** Up to each price, what a bid adds. */
const STEPS = [[30000, 1000], [120000, 2000], [275000, 3000], [Infinity, 5000]] as const
const REGIONS = ['HR', 'DL', 'MH', 'KA', 'TN', 'GJ', 'UP']

/** How often each lot is bid on, how high it goes, and how often somebody jumps far ahead. */
const STORIES = [
  { count: 41, highest: 144000, jumps: 2 },
  { count: 49, highest: 204000, jumps: 2 },
  { count: 74, highest: 300000, jumps: 3 },
]

const nextPrice = (price: number) => price + STEPS.find(([limit]) => price < limit)![1]

function* pricesUpTo(highest: number) {
  for (let price = FIRST_BID; price < highest; price = nextPrice(price)) yield price
  yield highest
}

/** The prices that are really bid: in between, whole runs of steps are skipped. */
function bidPrices({ count, highest, jumps }: (typeof STORIES)[number]): number[] {
  const all = [...pricesUpTo(highest)]
  const skipped = Math.floor((all.length - count) / jumps)
  const stretch = Math.floor(count / (jumps + 1))
  const prices: number[] = []
  for (let position = 0, jump = 0; position < all.length; position += 1) {
    if (jump < jumps && prices.length === stretch * (jump + 1)) {
      position += jump === jumps - 1 ? all.length - count - skipped * (jumps - 1) : skipped
      jump += 1
    }
    prices.push(all[position]!)
  }
  return prices
}

/** Some bids follow at once, others let the ring run. */
const pauseAfter = (bid: number) => 560 + ((bid * 577) % 1750)

const entry = (tag: string, data: unknown, nextAfter: number): ScriptEntry =>
  ({ event: { tag, data: JSON.stringify(data), dictionary: { sale: SALE } }, nextAfter })

function bidOn({ lotNumber }: DemonstrationLot, price: number, index: number, nextAfter: number): ScriptEntry {
  const bidder = (index * 5) % 7
  return entry('BIDREC', {
    LOTNO: lotNumber, CURBID: price, NEXT: nextPrice(price), TYPE: 'I', BUYERNO: String(800100 + bidder), BUYERST: REGIONS[bidder], BUYERCTR: 'IND',
    APRFLG: 'N', MINMET: 'N',
  }, nextAfter)
}

function sell({ lotNumber }: DemonstrationLot, price: number, index: number, participants: number): ScriptEntry[] {
  const bidder = (index * 5) % 7
  const lot = { LOTNO: lotNumber, BID: price, BUYERNO: String(800100 + bidder) }
  return [
    entry('SOLDPEND', lot, 512),
    entry('SOLD', { ...lot, TYPE: 'I', ATTRIBUTE: 'S', BUYERST: REGIONS[bidder], BUYERCTR: 'IND', APRFLG: 'N', MINMET: 'Y' }, 38),
    entry('USERCOUNT', participants, 1960),
  ]
}

const call = ({ lotNumber, itemNumber, description }: DemonstrationLot) =>
  entry('CURITEM', { LOTNO: lotNumber, ITEMNO: itemNumber, DESCRIPT: description, CURRENCY, DAMAGE: 'HRIND', APRFLG: 'N' }, 42)

/** Four and a half minutes of a sale: the end of one lot, three whole ones, and the call of a fifth. */
export function demonstrationScript([first, ...others]: readonly DemonstrationLot[]): ScriptEntry[] {
  const whole = STORIES.flatMap((story, position) => {
    const lot = others[position]!
    const prices = bidPrices(story)
    return [
      call(lot),
      entry('STARTITEM', { LOTNO: lot.lotNumber, STARTAMT: '3000', NEXT: FIRST_BID, APRFLG: 'N', MINMET: 'N' }, 2900),
      ...prices.map((price, index) => bidOn(lot, price, index, index === prices.length - 1 ? 9100 : pauseAfter(index))),
      ...sell(lot, story.highest, prices.length - 1, 907 + position * 24),
    ]
  })
  return [bidOn(first!, 88000, 0, 9121), ...sell(first!, 88000, 0, 882), ...whole, call(others[STORIES.length]!)]
}
