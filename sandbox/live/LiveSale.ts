/*
 * Runs one sale as a chain of timed events. The block says where the sale stands; plan asks
 * nextEvent what follows from it and sets a single timer, and happen applies that event to block
 * and lot, tells the watchers and plans again. A member's bid or a test's wish can change the same
 * block from outside, and then the timer has to be planned anew. Messages for everybody are
 * numbered and kept, so that join can replay what a returning line missed or build the present
 * state for a newcomer. Clock and timer stand while no line is joined.
 */
import { roundToBid } from '../data/increments'
import { lotName, type Lot, type Sale } from '../data/lots'
import { strangerNumber, type Member } from '../data/members'
import type { World } from '../data/world'
import { askingPrice, nextEvent, type Block, type SaleEvent } from './auctioneer'
import { buyerProfile, forbiddenLots, prebidLimits } from './buyerRights'
import { bidderPlace } from './bidderPlace'
import type { EventFrame, Line } from './frames'
import { SaleClock } from './SaleClock'

/**
 * Counted on the sale's own clock: at speed 5 the 10 seconds after a bid pass in 2.
 */
const SECONDS = { toFirstLot: 5, firstLot: 18, nextLot: 15, afterBid: 10, betweenLots: 2 }
/**
 * A line that comes back after missing more messages than this cannot be caught up and is told of
 * a gap.
 */
const HISTORY = 5000

/** What a test may make happen, whatever the auctioneer has in mind. */
export const SALE_CONTROLS = [
  'rival', 'monster', 'prebid', 'bonus', 'reveal', 'release', 'sold', 'approval', 'passed', 'end', 'drop', 'silence',
] as const
export type SaleControl = (typeof SALE_CONTROLS)[number]

/**
 * The data stays an object here because presentState searches it by LOTNO and EVENTCODE; `at` is
 * sale time, so an age leaves out the time when nobody watched.
 */
interface Kept {
  seq: number
  at: number
  tag: string
  data: Record<string, unknown>
}

const yes = (value: boolean) => (value ? 'Y' : 'N')
/**
 * With a reserve of 500, lot 12 is on approval and lot 13 is not. Once a release has set the
 * reserve to 0, neither is.
 */
const isOnApproval = (lot: Lot) => lot.reserve > 0 && lot.number % 3 === 0

/** One sale under way: its lots are called, sold and written to the world while somebody watches. */
export class LiveSale {
  readonly key: string
  private readonly clock = new SaleClock()
  private readonly lines = new Set<Line>()
  /**
   * Replaced as a whole when a phase changes, but altered in place by a bid, a bonus or the
   * seller's word, which leave the phase as it is.
   */
  private block: Block
  private history: Kept[] = []
  private seq = 0
  /**
   * Stays true until the first hammer, so it covers the wait before the first lot as well as that
   * lot's own ring.
   */
  private isFirstLot = true
  private timer: NodeJS.Timeout | undefined

  /**
   * A new clock reads 0 until it runs, which is why `since` can be 0. No timer is set here; the
   * first join does that.
   */
  constructor(private readonly world: World, readonly sale: Sale, private readonly onEnd: (sale: LiveSale) => void) {
    this.key = saleKey(sale)
    this.block = { lot: this.nextLot(), phase: 'between', since: 0, seconds: SECONDS.toFirstLot, isSpoken: false }
  }

  /**
   * A lot is still to come while it has no outcome, so hammer settles its lot with the world
   * before it asks for the next.
   */
  private nextLot = () => this.world.lotsOf(this.sale.site).find((lot) => lot.sale === this.sale && !lot.outcome)

  /**
   * Has to follow a change of block, price or speed, because the waiting event was worked out from
   * the old state. At speed 0 or without watchers the old timer is cleared and none takes its
   * place.
   */
  private plan(): void {
    clearTimeout(this.timer)
    const { speed } = this.clock
    if (!this.lines.size || !speed) return
    const now = this.clock.now()
    const { at, event } = nextEvent(this.block, now, this.sale.id)
    // Sale time becomes real time by division: 10000 ms at speed 10 are waited for in 1000.
    this.timer = setTimeout(() => this.happen(event), (at - now) / speed)
    // A waiting sale does not keep the process alive.
    this.timer.unref()
  }

  /** Seconds of a ring as the other end has to draw it. */
  private shown = (seconds: number) => Math.round((seconds * 100) / (this.clock.speed || 1)) / 100

  /**
   * Numbers start at 1, which leaves 0 free for a line that has seen nothing. One message goes in
   * at a time, so dropping one is enough to keep the bound.
   */
  private tell(tag: string, data: Record<string, unknown>): void {
    this.seq += 1
    const kept = { seq: this.seq, at: this.clock.now(), tag, data }
    this.history.push(kept)
    if (this.history.length > HISTORY) this.history.shift()
    const frame = this.frameOf(kept)
    for (const line of this.lines) line.send(frame)
  }

  /**
   * The age is in real milliseconds at the present speed: 3000 ms of sale time at speed 2 give
   * 1500. At speed 0 it divides by 1 instead.
   */
  private frameOf({ seq, at, tag, data }: Kept, isReplay = false): EventFrame {
    const age = isReplay ? { age: Math.round((this.clock.now() - at) / (this.clock.speed || 1)) } : {}
    return { type: 'event', channel: `/${this.key}/outbound`, tag, data: JSON.stringify(data), dictionary: { sale: this.key, seq, ...age } }
  }

  /**
   * Has neither channel nor number and is not kept, so a join never replays it.
   */
  private tellAlone(line: Line, tag: string, data: unknown): void {
    line.send({ type: 'event', tag, data: JSON.stringify(data), dictionary: { sale: this.key } })
  }

  /**
   * Also clears isSpoken, which is how bonus and seller get their one turn again with the next
   * lot.
   */
  private pause(phase: Block['phase'], lot: Lot | undefined, seconds: number): void {
    this.block = { lot, phase, since: this.clock.now(), seconds, isSpoken: false }
  }

  /**
   * The timer and the controls both come through here. Apart from the end, what is done for a lot
   * closes with plan, so the cases need not plan themselves.
   */
  private happen(event: SaleEvent): void {
    const { lot } = this.block
    if (event.kind === 'end') return this.end()
    if (!lot) return
    switch (event.kind) {
      case 'call':
        this.pause('called', lot, 0)
        this.tell('CURITEM', {
          LOTNO: lot.number, ITEMNO: lot.item, DESCRIPT: lotName(lot), CURRENCY: lot.site.currency,
          DAMAGE: lot.highBidder ? bidderPlace(lot.highBidder, lot.site, this.world).join('') : '', APRFLG: yes(isOnApproval(lot)),
        })
        break
      case 'start':
        this.pause('open', lot, this.isFirstLot ? SECONDS.firstLot : SECONDS.nextLot)
        this.tell('STARTITEM', { LOTNO: lot.number, STARTAMT: String(lot.currentBid), NEXT: askingPrice(lot), ...this.flags(lot) })
        break
      case 'bid':
        this.takeBid(lot, event.bidder, event.amount)
        break
      case 'bonus':
        // Fills the ring anew within the open phase; isSpoken keeps nextEvent from choosing a
        // second bonus for this lot.
        Object.assign(this.block, { since: this.clock.now(), seconds: event.seconds, isSpoken: true })
        this.tell('AUCTIONEER', { EVENTCODE: 'BONUSTIME', BONUSTIME: String(this.shown(event.seconds)) })
        break
      case 'reveal':
      case 'release':
        this.block.isSpoken = true
        this.tell('SELLER', {
          SLLOTNBR: lot.number, SLSUBCMD: event.kind === 'reveal' ? 'RVLMINBID' : 'RELEASEBID', SLMINBID: String(lot.reserve),
        })
        // Comes after the message, which still has to name the reserve given up. From here on the
        // reserve counts as met, so the hammer sells.
        if (event.kind === 'release') lot.reserve = 0
        break
      case 'hammer':
        this.hammer(lot)
    }
    this.plan()
  }

  /**
   * A bid of 900 on lot 6 with a reserve of 1000 gives APRFLG Y and MINMET N; at exactly 1000 they
   * turn to N and Y. A reserve of 0 is always met.
   */
  private flags = (lot: Lot) => {
    const isMet = lot.currentBid >= lot.reserve
    return { APRFLG: yes(!isMet && isOnApproval(lot)), MINMET: yes(isMet) }
  }

  /**
   * Does not check the amount and does not plan; both are up to the caller. The lot is written
   * first because NEXT and the flags in the message are worked out from the new price.
   */
  private takeBid(lot: Lot, bidder: number, amount: number): void {
    lot.currentBid = amount
    lot.highBidder = bidder
    lot.liveBids.set(bidder, amount)
    this.world.onChange(lot)
    // isSpoken is left alone, so a bid does not open the way to another bonus.
    Object.assign(this.block, { since: this.clock.now(), seconds: SECONDS.afterBid })
    const [state, country] = bidderPlace(bidder, lot.site, this.world)
    this.tell('BIDREC', {
      LOTNO: lot.number, CURBID: amount, NEXT: askingPrice(lot), TYPE: 'I', BUYERNO: String(bidder), BUYERST: state, BUYERCTR: country,
      ...this.flags(lot),
    })
  }

  /**
   * The lead counts wherever it came from, so a maximum given in advance can win without a bid in
   * the ring. A test passes its own flags to force the outcome.
   */
  private hammer(lot: Lot, flags = this.flags(lot)): void {
    if (lot.highBidder) {
      const [state, country] = bidderPlace(lot.highBidder, lot.site, this.world)
      this.tell('SOLD', { LOTNO: lot.number, BID: lot.currentBid, BUYERNO: String(lot.highBidder), BUYERST: state, BUYERCTR: country, ...flags })
      this.world.award(lot, flags.MINMET === 'Y' ? 'sold' : flags.APRFLG === 'Y' ? 'awaitingApproval' : 'awaitingSeller')
    } else {
      this.world.withdraw(lot)
    }
    this.isFirstLot = false
    // After the last lot the block has none, and nextEvent then ends the sale when these seconds
    // are over.
    this.pause('between', this.nextLot(), SECONDS.betweenLots)
  }

  /**
   * The farewell has to go out before the lines are forgotten. The owner is told last, and the
   * lines themselves stay connected.
   */
  private end(): void {
    clearTimeout(this.timer)
    this.tell('ENDAUC', {})
    this.lines.clear()
    this.onEnd(this)
  }

  /** First what the buyer has missed, or the lot on the block for somebody new; then all that comes. */
  join(line: Line, after: number): void {
    const first = this.history[0]?.seq ?? this.seq + 1
    // With messages 11 to 20 kept, a line that has seen 10 gets the rest, while one that has seen
    // 9 lacks number 10. A number above the latest one cannot stem from this run of the sale.
    const isLost = after > this.seq || (after > 0 && after < first - 1)
    this.lines.add(line)
    this.clock.run()
    if (!isLost) {
      if (!after) this.sendProperties([line])
      for (const kept of after ? this.history.filter(({ seq }) => seq > after) : this.presentState()) line.send(this.frameOf(kept, true))
    }
    // Follows the replay and so marks its end. With a gap nothing is replayed before it.
    line.send({ type: 'joined', channel: `/${this.key}/outbound`, ...(isLost && { gap: true }) })
    // With others already watching the timer is running, and one more watcher does not change what
    // comes next.
    if (this.lines.size === 1) this.plan()
  }

  /**
   * The values depend on the speed, so setSpeed sends them again: at speed 2 the countdown of 10
   * reads 5.
   */
  private sendProperties(lines: Iterable<Line>): void {
    const { firstLot, nextLot, afterBid } = SECONDS
    const values = { FIRSTLOT: this.isFirstLot ? firstLot : nextLot, NEXTLOT: nextLot, COUNTDOWN: afterBid }
    for (const line of lines) {
      for (const [name, seconds] of Object.entries(values)) {
        this.tellAlone(line, 'PROP', { CATEGORY: 'METER', TAG: name, VALUE: String(this.shown(seconds)) })
      }
    }
  }

  /**
   * Gives a newcomer the call and start of the lot on the block, its last three bids, and the
   * latest advance price of each lot that has no outcome yet.
   */
  private presentState(): Kept[] {
    const { lot, phase } = this.block
    const onBlock = phase === 'between' ? [] : this.history.filter(({ data }) => data.LOTNO === lot?.number)
    const bids = onBlock.filter(({ tag }) => tag === 'BIDREC').slice(-3)
    // The history runs upwards, so a later price replaces an earlier one of the same lot. It keeps
    // the earlier one's place in the map, though, hence the sorting by number at the end.
    const prices = new Map(this.history.filter(({ data }) => data.EVENTCODE === 'PRCD' && !this.world.lot(data.LOTNO)?.outcome)
      .map((kept) => [kept.data.LOTNO, kept]))
    return [...onBlock.filter(({ tag }) => tag === 'CURITEM' || tag === 'STARTITEM'), ...bids, ...prices.values()]
      .sort((one, other) => one.seq - other.seq)
  }

  /**
   * Is also called for lines that never joined this sale; on an unwatched one it changes nothing.
   * The clock keeps its time, so a ring with 4 seconds left resumes with 4.
   */
  leave(line: Line): void {
    this.lines.delete(line)
    if (this.lines.size) return
    clearTimeout(this.timer)
    this.clock.stand()
  }

  /**
   * Guests may log in, but their bids are ignored, as is a lot number that belongs to another
   * sale.
   */
  receive(line: Line, tag: string, data: any): void {
    if (tag === 'login') return this.login(line)
    if (!line.member) return
    const lot = this.world.lot(data.LOTNO)
    if (!lot || lot.sale !== this.sale) return
    if (tag === 'bid') this.bid(line, line.member, lot, data.AMOUNT)
    if (tag === 'prebid') this.prebid(line, line.member, lot, data.AMOUNT)
  }

  private login(line: Line): void {
    const { phase, since, seconds } = this.block
    // Only then is there a countdown to tell: 2 of the 5 seconds gone leave 3, and at speed 2 the
    // remaining 1.5 are rounded up to 2.
    const isBeforeFirst = this.isFirstLot && phase === 'between'
    this.tellAlone(line, 'LOGINRESP', {
      BUYERNO: String(line.member?.number ?? ''),
      VALID: yes(Boolean(line.member)),
      CNTDWN2STR: isBeforeFirst ? Math.max(0, Math.ceil(this.shown(seconds - (this.clock.now() - since) / 1000))) : 0,
    })
    // The newer stack tells the rest once the right to bid has been asked for.
    if (this.sale.site.stack !== 'global' || line.isInactive) this.sendRights(line)
  }

  private sendRights(line: Line): void {
    const { member, isInactive } = line
    if (!member && !isInactive) return
    this.tellAlone(line, 'BUYERPRF', member ? buyerProfile(this.world, this.sale, member) : { ELIGFLG: 'X', MAXAWDCNT: 0, MAXAWDDLR: 0 })
    this.tellAlone(line, 'INVALIDLOTS', member ? forbiddenLots(this.world, this.sale, member) : [])
  }

  /** Answers a request of the newer stack on the lines that the member has open. */
  checkEligibility(member: Member): void {
    for (const line of this.lines) {
      if (line.member !== member) continue
      this.sendRights(line)
      const { MAXAWDCNT, MAXAWDDLR } = buyerProfile(this.world, this.sale, member)
      this.tellAlone(line, 'BIDLIMIT', { BLAMOUNT: 0, BLCOUNT: 0, BLTAMOUNT: MAXAWDDLR, BLTCOUNT: MAXAWDCNT, BLBUYNBR: String(member.number) })
    }
  }

  /**
   * A bid that is taken gets no answer of its own; the bidder learns of it from the BIDREC that
   * goes to everybody.
   */
  private bid(line: Line, member: Member, lot: Lot, amount: unknown): void {
    const { phase, lot: onBlock } = this.block
    const { ELIGFLG, MAXAWDCNT, MAXAWDDLR } = buyerProfile(this.world, this.sale, member)
    if (ELIGFLG !== 'Y' || typeof amount !== 'number' || amount > MAXAWDDLR) return this.tellAlone(line, 'BUYERPRF', { ELIGFLG, MAXAWDCNT, MAXAWDDLR })
    if (MAXAWDCNT <= 0) return this.tellAlone(line, 'ENDBUYER', {})
    const forbidden = forbiddenLots(this.world, this.sale, member)
    if (forbidden.includes(lot.number)) return this.tellAlone(line, 'INVALIDLOTS', forbidden)
    // More than the asking price is fine as long as the amount lies on a step, which means that
    // rounding leaves it unchanged.
    const isStep = amount >= askingPrice(lot) && roundToBid(lot.site.country, amount) === amount
    // Dropped without a word: the lot or its price has moved on since the bid was sent.
    if (phase !== 'open' || lot !== onBlock || !isStep) return
    this.takeBid(lot, member.number, amount)
    // The event that was waiting had been worked out from the old price.
    this.plan()
  }

  private prebid(line: Line, member: Member, lot: Lot, amount: unknown): void {
    const { maxPrebidAmount, maxPrebidCount, usedPrebidAmount, usedPrebidCount } = prebidLimits(this.world, member, this.sale.site)
    // Raising one's own leading maximum commits the difference alone. With 9000 of 10000 used,
    // 5000 of it here, a new maximum of 6000 just fits, and the count of lots is not asked.
    const own = lot.highBidder === member.number ? lot.maxBids.get(member.number) ?? 0 : 0
    const isCalled = lot === this.block.lot && this.block.phase !== 'between'
    const isAllowed = buyerProfile(this.world, this.sale, member).ELIGFLG === 'Y' && !forbiddenLots(this.world, this.sale, member).includes(lot.number)
      && Number(amount) - own + usedPrebidAmount <= maxPrebidAmount && (own > 0 || usedPrebidCount < maxPrebidCount)
    // The lot that comes next still takes a maximum; once called it does not. An amount that
    // Number cannot read fails the comparison and is refused too.
    const refusal = !isCalled && isAllowed ? this.world.placeBid(lot, member, Number(amount), { isInSale: true }) : { reason: 'limit' }
    if (refusal && refusal.reason !== 'outbid') {
      return this.tellAlone(line, 'PREBID', { LOTNO: lot.number, PREBID: lot.currentBid, BUYERNO: String(member.number), EVENTCODE: 'INVLD' })
    }
    // Also reached when the maximum was outbid; the member then gets the price like everybody
    // else, but no MAXB.
    this.tellPrice(lot)
    if (!refusal) {
      this.tellAlone(line, 'PREBID', { LOTNO: lot.number, PREBID: Number(amount), BUYERNO: String(member.number), EVENTCODE: 'MAXB' })
    }
  }

  private tellPrice(lot: Lot): void {
    this.tell('PREBID', { LOTNO: lot.number, PREBID: lot.currentBid, BUYERNO: String(lot.highBidder), EVENTCODE: 'PRCD' })
  }

  setSpeed(speed: number): void {
    this.clock.speed = speed
    this.sendProperties(this.lines)
    this.plan()
  }

  /** Makes the lot on the block open, if it is not yet. */
  private openLot(): Lot | undefined {
    // Each step changes the phase, so one pass can lead from between through called to open.
    // Without a lot the sale ends and the caller gets undefined.
    if (this.block.phase === 'between') this.happen({ kind: this.block.lot ? 'call' : 'end' })
    if (this.block.phase === 'called') this.happen({ kind: 'start' })
    return this.block.lot
  }

  control(control: SaleControl, lotNumber?: number): void {
    if (control === 'drop') return [...this.lines].forEach((line) => line.close())
    if (control === 'silence') return this.lines.forEach((line) => line.silence())
    if (control === 'end') return this.end()
    if (control === 'prebid') return this.outbidInAdvance(lotNumber)
    const lot = this.openLot()
    if (!lot) return
    const rival = strangerNumber(1 + (lot.currentBid % 9))
    const price = askingPrice(lot)
    switch (control) {
      case 'rival':
        return this.happen({ kind: 'bid', bidder: rival, amount: price })
      case 'monster':
        return this.happen({ kind: 'bid', bidder: rival, amount: roundToBid(lot.site.country, price * 1.5 + 100) })
      case 'bonus':
        return this.happen({ kind: control, seconds: 12 })
      case 'reveal':
      case 'release':
        // A lot without a reserve is given one above the price, so that the seller has something
        // to reveal or release: 1000 leads to 1200 before rounding.
        lot.reserve ||= roundToBid(lot.site.country, price * 1.2)
        return this.happen({ kind: control })
    }
    // For sold, approval and passed alike, since hammer would withdraw a lot that nobody leads.
    if (!lot.highBidder) this.happen({ kind: 'bid', bidder: rival, amount: price })
    // With both flags N, as for passed, the lot is left awaiting the seller.
    this.hammer(lot, { APRFLG: yes(control === 'approval'), MINMET: yes(control === 'sold') })
    this.plan()
  }

  /** Somebody else gives a higher maximum: for the lot that is asked for, else for the first that a member leads. */
  private outbidInAdvance(lotNumber?: number): void {
    const isLed = (lot: Lot) => this.world.members.some(({ number }) => number === lot.highBidder)
    const coming = this.world.lotsOf(this.sale.site).filter((lot) => lot.sale === this.sale && !lot.outcome && lot !== this.block.lot)
    const lot = coming.find(({ number }) => number === lotNumber) ?? coming.find(isLed) ?? coming[0]
    if (!lot) return
    // Lifts the price to the leader's maximum first, so that the next step lies above it: with a
    // maximum of 5000 and a price of 3000, the step is taken from 5000.
    lot.currentBid = Math.max(lot.maxBids.get(lot.highBidder) ?? 0, lot.currentBid)
    lot.currentBid = askingPrice(lot)
    lot.highBidder = strangerNumber(77)
    this.world.onChange(lot)
    this.tellPrice(lot)
  }

  /**
   * Unlike end, tells nobody and leaves the lots as they are.
   */
  stop(): void {
    clearTimeout(this.timer)
    this.lines.clear()
  }
}

export const saleKey = ({ site, yard, lane, id }: Sale) => `${site.companyCode}-${yard.number}-${lane}-${id}`
