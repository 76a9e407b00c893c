import { makeAutoObservable, observableRef } from 'mobx'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { watchBackground } from '../../platform/appActivity'
import { beforeNextFrame } from '../../platform/beforeNextFrame'
import { device } from '../../platform/device'
import { logFailure } from '../../platform/logFailure'
import { randomBytes } from '../../platform/randomBytes'
import { watchReachability } from '../../platform/reachability'
import { commonApi } from '../../services/commonApi'
import { liveSaleConverter, type LaneOpener, type LiveSaleSummary } from '../../services/liveSaleConverter'
import { ACTION_TYPES } from '../../state/actionTypes'
import { appStateStore } from '../../state/appStateStore'
import { forgetMember } from '../../state/member/memberSession'
import { createRequestTickets } from '../../state/requestTickets'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { AuctionLine, type LineListener, type LineState, type SaleLine } from './connection/AuctionLine'
import { FEES_DUE, loadLane, NotJoined, NotRunning, type AuctionBuyer, type Lane } from './connection/loadLane'
import { loginData } from './connection/loginData'
import { recordJoin } from './connection/recordJoin'
import { applyMessage } from './sale/applyMessage'
import { commit, sendMaxBid, settleMaxBid, wholeLimits } from './sale/applyPrebid'
import { lowerBid, raiseBid, turnVed4UOn } from './sale/bidControls'
import { checkBid, type BidCheck } from './sale/checkBid'
import { ownBid, type Offer, type OwnBid, type SaleNotice } from './sale/ownBid'
import { parseMessage, type AuctionEvent, type AuctionMessage } from './sale/parseMessage'
import { warningAt } from './sale/ringProgress'
import { isLeading, type Commitment, type SaleContext, type SaleEffect, type SaleState } from './sale/saleState'
import type { Audible, SaleSounds } from './sounds/AuctionSounds'
import { playCues } from './sounds/playCues'

const SALE_LIST_EVERY = 30000
const ELIGIBILITY_AFTER = 5000
const APPLAUSE = 2200
/** Most bids are answered before anybody would see that they are under way. */
const SLOW_BID = 500
const SILENT: Audible = { music: false, cues: false }
/** Buyers for each lot from which on a sale counts as full. */
const FULL = 5
/** A second tap of one and the same press is no second bid. */
const DOUBLE_TAP = 800
/** Nobody reads a new amount and presses for it sooner. */
const TIME_TO_READ = 250

/** The newest last. Whoever enters a sale over another one has left that: only the newest may be heard, and bid. */
const openSales: LiveAuctionStore[] = []

/** One live sale, from the moment its screen opens until it closes: the connection, the lot on the block and the member's bids. */
export class LiveAuctionStore {
  stage: 'loading' | 'failed' | 'notJoined' | 'running' | 'ended' = 'loading'
  summary?: LiveSaleSummary = undefined
  sale?: SaleState = undefined
  line: LineState = 'connecting'
  ownBid: OwnBid = {}
  sound: Audible = { music: true, cues: true }
  /** Key of the text that says what keeps the member out; it stays until somebody signs in. */
  refusal?: TextKey = undefined
  /** The member stands in the sale's yard. */
  isYardBid = false

  /** Number of a bid that has been under way for so long that it has to be seen. */
  private slowBid?: number = undefined
  private buyer: AuctionBuyer = {}
  private connection?: SaleLine
  private messages: { message: AuctionMessage; now: number; age?: number }[] = []
  private callOffDrawing?: () => void
  /** Lots of the maximum bids that are under way, by the number of their message. */
  private maxBids = new Map<number, number>()
  private tickets = createRequestTickets()
  private session = [...randomBytes(16)].map((byte) => byte.toString(16).padStart(2, '0')).join('')
  private lastBidAt = 0
  /** When somebody has raised the price. */
  private raisedAt = 0
  private lastVed4UAt = 0
  /** The last lot on which a member has bid: a sale that loads anew tells the latest bids alone. */
  private bidOn?: { lotNumber: number; buyerNumber: number }
  private hasJoined = false
  /** The number under which the entry was recorded: once, however often the sale is loaded. */
  private recordedFor?: number
  private isPutAside = false
  private saysFull = true
  private ends: (() => void)[] = []
  private timers = new Map<string, ReturnType<typeof setTimeout>>()

  constructor(private readonly opener: LaneOpener, private readonly sounds: SaleSounds) {
    const outside = { opener: false, sounds: false, connection: false, messages: false, callOffDrawing: false, tickets: false, session: false,
      lastBidAt: false, raisedAt: false, lastVed4UAt: false, bidOn: false, hasJoined: false, recordedFor: false, isPutAside: false, saysFull: false, ends: false, timers: false, maxBids: false,
      context: false, listener: false } as const
    makeAutoObservable<this, keyof typeof outside | 'buyer'>(this, {
      ...outside, summary: observableRef, sale: observableRef, sound: observableRef, ownBid: observableRef, buyer: observableRef,
    }, { autoBind: true })
  }

  open(): void {
    openSales.at(-1)?.rest()
    openSales.push(this)
    const { getState, subscribe } = appStateStore
    let memberId = getState().auth.user?.memberId
    const refresh = setInterval(this.refreshSummary, SALE_LIST_EVERY)
    this.ends = [
      subscribe(() => {
        const { user, isLoading } = getState().auth
        const isSigningIn = user === null && isLoading
        if (isSigningIn || user?.memberId === memberId) return
        memberId = user?.memberId
        this.forgetBuyer()
        void this.load()
      }),
      watchReachability((isConnected) => {
        if (!isConnected) this.connection?.goAway()
        else if (!this.isPutAside) this.connection?.comeBack()
      }),
      watchBackground(this.follow),
      () => clearInterval(refresh),
    ]
    void this.load()
  }

  /** Nothing of the sale goes on, and no token stays. */
  close(): void {
    this.endLine()
    for (const end of this.ends) end()
    this.ends = []
    this.sounds.close()
    const position = openSales.indexOf(this)
    if (position < 0) return
    openSales.splice(position, 1)
    // Whoever leaves the newest is back in the one below.
    if (position === openSales.length) void openSales.at(-1)?.load()
  }

  /** Another sale is entered over this one. */
  rest(): void {
    this.endLine()
    this.sounds.setAudible(SILENT)
  }

  private forgetBuyer(): void {
    this.endLine()
    this.buyer = {}
    this.tell(undefined)
  }

  private endLine(): void {
    this.tickets.take()
    const { sale, buyer: { buyerNumber } } = this
    if (sale?.iBid && buyerNumber) this.bidOn = { lotNumber: sale.block.lotNumber, buyerNumber }
    this.connection?.close()
    this.connection = undefined
    this.callOffDrawing?.()
    this.callOffDrawing = undefined
    this.messages = []
    this.maxBids.clear()
    this.hasJoined = false
    for (const timer of this.timers.values()) clearTimeout(timer)
    this.timers.clear()
    // No token stays. By his number his bids are still told from others.
    this.buyer = { buyerNumber: this.buyer.buyerNumber }
    this.ownBid = { ...this.ownBid, pending: undefined }
    this.turnVed4UOff()
  }

  private later(name: string, milliseconds: number, run: () => void): void {
    clearTimeout(this.timers.get(name))
    this.timers.set(name, setTimeout(run, milliseconds))
  }

  private follow(isInBackground: boolean): void {
    // A hidden page goes on listening; a phone ends the line of what is put aside.
    this.isPutAside = isInBackground && !device.isWeb
    if (!isInBackground) return this.connection?.comeBack()
    this.turnVed4UOff()
    if (this.isPutAside) this.connection?.goAway()
  }

  /** The sale that is open, else the one that the opener means. */
  private get namedSale(): LaneOpener {
    const { auctionKey, auctionId } = this.summary ?? this.opener
    return { ...this.opener, auctionKey, auctionId }
  }

  /** Reads the lane and enters its sale, whoever the member is now. What is on the screen stays meanwhile. */
  async load(): Promise<void> {
    if (openSales.at(-1) !== this || this.stage === 'ended') return
    this.endLine()
    const isNewest = this.tickets.take()
    if (this.stage !== 'running') this.stage = 'loading'
    const { user } = appStateStore.getState().auth
    const memberId = user?.isAuthenticated ? user.memberId : undefined
    try {
      const isDemonstration = this.opener.yardNumber === 'mock'
      const [lane, line] = isDemonstration ? await this.loadDemonstration() : await this.loadSale(this.namedSale, memberId)
      if (!isNewest()) return
      if (memberId) this.takeRefusal(lane.refusal)
      // Signed out, he watches as a guest: the sale loads anew for him.
      if (memberId && lane.refusal === FEES_DUE) void appStateStore.dispatch(forgetMember())
      else this.enter(lane, line)
    } catch (failure) {
      if (isNewest()) this.fail(failure)
    }
  }

  private fail(failure: unknown): void {
    logFailure('The live auction could not be loaded', failure)
    this.sounds.setAudible(SILENT)
    // It was over before the member was in.
    this.stage = failure instanceof NotRunning ? 'ended' : failure instanceof NotJoined ? 'notJoined' : 'failed'
  }

  private takeRefusal(refusal?: TextKey): void {
    this.refusal = refusal
  }

  private async loadSale(opener: LaneOpener, memberId?: number): Promise<[Lane, SaleLine]> {
    const lane = await loadLane(opener, memberId, appStateStore.getState().siteConfig)
    const { realms, summary, buyer } = lane
    if (!realms.length) throw new Error('No address of the live auction may be used')
    const user = buyer.sessionBuyerToken || buyer.buyerToken || 'ANONYMOUS'
    const connect = (address: string) => new WebSocket(address)
    return [lane, new AuctionLine({ realms, auctionKey: summary.auctionKey, user, session: this.session, connect }, this.listener)]
  }

  private async loadDemonstration(): Promise<[Lane, SaleLine]> {
    const { demonstrationLane, DemonstrationLine, demonstrationScript } = await import('./demonstration/demonstration')
    const lane = demonstrationLane()
    return [lane, new DemonstrationLine(demonstrationScript(lane.sale.lotList), this.listener)]
  }

  private enter({ summary, buyer, sale, countDownTime }: Lane, line: SaleLine): void {
    this.summary = summary
    this.buyer = buyer
    this.sale = countDownTime ? { ...sale, startsAt: Date.now() + countDownTime * 1000 } : sale
    this.stage = 'running'
    this.sounds.setAudible(this.sound)
    this.saysFull = true
    this.connection = line
    if (this.recordedFor !== (buyer.buyerNumber ?? 0)) recordJoin(summary, buyer)
    this.recordedFor = buyer.buyerNumber ?? 0
    line.start()
    if (this.isPutAside) line.goAway()
  }

  private get listener(): LineListener {
    return {
      onState: (state) => this.changeLine(state),
      onEvent: (event) => this.receive(event),
      onEntered: () => {
        if (this.buyer.buyerToken && this.summary) this.connection?.send('login', loginData(this.summary, this.buyer))
      },
      onJoined: (hasGap) => this.catchUp(hasGap),
      onSent: (id) => this.settle(id),
      // Fresh tokens that are refused at once would be refused for ever.
      onRefused: () => (this.hasJoined ? this.catchUp(true) : this.fail(new NotJoined('The live auction refused the line'))),
    }
  }

  private changeLine(state: LineState): void {
    if (state === 'lost' && this.line === 'open') this.tell(undefined)
    this.line = state
    if (state !== 'lost') return
    this.turnVed4UOff()
    this.ownBid = ownBid.loseLine(this.ownBid)
  }

  private catchUp(hasGap: boolean): void {
    this.draw()
    this.hasJoined = true
    this.ownBid = ownBid.catchUp(this.ownBid, hasGap)
    if (hasGap || this.sale?.lotList.some(({ sentMaxBid }) => sentMaxBid)) return void this.load()
    const { sale, bidOn, buyer } = this
    if (sale && sale.block.lotNumber === bidOn?.lotNumber && buyer.buyerNumber === bidOn.buyerNumber) this.sale = { ...sale, iBid: true }
  }

  private tell(notice: SaleNotice | undefined): void {
    this.ownBid = { ...this.ownBid, notice }
  }

  private settle(id: number): void {
    this.draw()
    this.ownBid = ownBid.settle(this.ownBid, id)
    const lotNumber = this.maxBids.get(id)
    if (lotNumber && this.sale) this.sale = settleMaxBid(this.sale, lotNumber, this.buyer.buyerNumber)
    this.maxBids.delete(id)
  }

  private receive(event: AuctionEvent): void {
    try {
      this.messages.push({ message: parseMessage(event), now: Date.now(), age: event.dictionary.age })
    } catch (error) {
      return logFailure(`An auction message (${event.tag}) could not be read`, error)
    }
    this.callOffDrawing ??= beforeNextFrame(this.draw)
  }

  private get context(): Omit<SaleContext, 'now'> {
    const { siteConfig, watchlist } = appStateStore.getState()
    const { buyerNumber, isInactive } = this.buyer
    return { site: siteConfig, buyerNumber, isInactive, watchedLots: watchlist.lotNumbers ?? [] }
  }

  /** Applies what has come since the last frame, message by message, and lets it be drawn once. */
  draw(): void {
    this.callOffDrawing?.()
    this.callOffDrawing = undefined
    const { messages, context } = this
    if (!this.sale || !messages.length) return
    this.messages = []
    let state = this.sale
    const effects: SaleEffect[] = []
    for (const { message, now, age } of messages) {
      const step = applyMessage(state, message, { ...context, now, age, isEntering: !this.hasJoined })
      // What became of a bid while the line was lost is told even if the sale has gone on to other lots.
      if (age === undefined && step.state.block.lotNumber !== state.block.lotNumber) this.tell(undefined)
      state = step.state
      effects.push(...step.effects)
      this.ownBid = ownBid.hear(this.ownBid, message, this.buyer.buyerNumber)
    }
    const hasNewRing = state.block.since !== this.sale.block.since
    if (state.nextBid !== this.sale.nextBid) this.raisedAt = Date.now()
    this.sale = state
    this.perform(effects)
    if (hasNewRing) this.planWarning()
    if (state.auctionEnded) this.end()
  }

  private perform(effects: readonly SaleEffect[]): void {
    playCues(effects, this.sounds)
    for (const effect of effects) {
      switch (effect.kind) {
        case 'minimumRevealed':
          this.tell(effect)
          break
        case 'maxBidRefused':
          appStateStore.dispatch(snackbarActions.showError(i18n.translate('liveBid.maxBidRefused')))
          break
        case 'readLimits':
          void this.readLimits(effect.committed)
          break
        case 'checkEligibility':
          this.checkEligibility()
      }
    }
    this.bidByItself(effects.findLast((effect) => effect.kind === 'bid'))
  }

  /** Of all that a frame's messages asked for only the newest goes out, and only if it still fits. */
  private bidByItself(bid: Extract<SaleEffect, { kind: 'bid' }> | undefined): void {
    const { sale, ownBid: { pending } } = this
    if (!bid || !sale?.ved4U || sale.block.phase !== 'open') return
    // A higher bid of the member's own is still on its way: its fate is what he wants to read.
    if (pending?.lotNumber === bid.lotNumber && pending.amount >= bid.bidAmount) return
    if (bid.lotNumber === sale.block.lotNumber && bid.bidAmount === sale.nextBid && !isLeading(sale, this.buyer)) this.sendBid(bid.lotNumber, bid.bidAmount)
  }

  private planWarning(): void {
    const { block } = this.sale!
    const wait = warningAt(block) - Date.now()
    if (block.phase === 'open' && wait > 0) this.later('warning', wait, () => this.sounds.play('TimeRunningOut'))
    else clearTimeout(this.timers.get('warning'))
  }

  private end(): void {
    this.endLine()
    this.stage = 'ended'
    this.later('applause', APPLAUSE, () => this.sounds.close())
  }

  /** Where the service does not tell, what the member has just committed is taken from his allowance here. */
  private async readLimits(committed: Commitment): Promise<void> {
    const { connection } = this
    const answer = await commonApi.getPrelimBidLimits().catch(() => null)
    if (!this.sale || connection !== this.connection) return
    this.setSale({ ...this.sale, prelimBidLimits: wholeLimits(answer?.data?.data?.prelimBidLimits) ?? commit(this.sale.prelimBidLimits, committed) })
  }

  private setSale(sale: SaleState): void {
    this.sale = sale
  }

  /** The newer stack tells a member's rights only when it is asked, and not always at once. */
  private checkEligibility(isLast = false): void {
    const { summary, buyer } = this
    if (!summary || (isLast && this.sale?.eligibleToBid)) return
    commonApi.loginToNirvana({ auctionKey: summary.auctionKey, ...buyer }).catch(() => {})
    if (!isLast) this.later('eligibility', ELIGIBILITY_AFTER, () => this.checkEligibility(true))
  }

  private async refreshSummary(): Promise<void> {
    const { summary, opener } = this
    if (!summary || opener.yardNumber === 'mock') return
    const answer = await commonApi.getG2SaleList(appStateStore.getState().siteConfig).catch(() => null)
    const next = liveSaleConverter.findSale(answer?.data, this.namedSale)
    if (next && this.summary?.auctionKey === next.auctionKey) this.takeSummary(next)
  }

  private takeSummary(summary: LiveSaleSummary): void {
    this.summary = summary
    if (!this.saysFull || summary.buyerCount <= summary.totalItems * FULL) return
    this.saysFull = false
    this.sounds.play('FullAuction')
  }

  get isMember(): boolean {
    return Boolean(this.buyer.buyerToken?.trim()) && this.buyer.buyerToken !== 'ANONYMOUS'
  }

  get isWinning(): boolean {
    return Boolean(this.sale && isLeading(this.sale, this.buyer))
  }

  get currencyCode(): string {
    return this.summary?.currencyCode ?? ''
  }

  get buyerNumber(): number | undefined {
    return this.buyer.buyerNumber
  }

  /** May the member bid this amount, and if not, why? */
  check(amount: number): BidCheck {
    if (!this.sale || this.line === 'closed') return { isAllowed: false }
    return this.isMember ? checkBid(this.sale, amount, this.context) : { isAllowed: false, reason: 'liveBid.notAllowed' }
  }

  get isBiddingOpen(): boolean {
    return this.line === 'open' && this.sale?.block.phase === 'open'
  }

  /** Bids what stood on the button when the finger went down, whatever has come since. */
  bid({ lotNumber, amount }: Offer): void {
    this.draw()
    const { sale, buyer, ownBid: { pending } } = this
    const now = Date.now()
    // A rival may have raised between both taps: the second one was not meant for his price.
    const isDoubleTap = now - this.lastBidAt < DOUBLE_TAP && (this.isWinning || now - this.raisedAt < TIME_TO_READ)
    if (!sale || pending || isDoubleTap || !this.isBiddingOpen) return
    if (lotNumber !== sale.block.lotNumber || amount < sale.nextBid) return this.tell({ kind: 'notTaken', amount })
    if (checkBid(sale, amount, { ...this.context, ...buyer }).isAllowed) this.sendBid(lotNumber, amount)
  }

  private requestFor(lotNumber: number, amount: number) {
    const { sessionBuyerToken, buyerToken } = this.buyer
    return { LOTNO: lotNumber, AMOUNT: amount, TYPE: 'I', BUYERTOKEN: sessionBuyerToken || buyerToken }
  }

  private sendBid(lotNumber: number, amount: number): void {
    const place = this.isYardBid ? { IPADDRESS: '1.0.0.1' } : {}
    const id = this.connection?.send('bid', { ...this.requestFor(lotNumber, amount), ...place })
    if (id === undefined) return this.tell({ kind: 'failed' })
    this.lastBidAt = Date.now()
    this.ownBid = ownBid.send(id, { lotNumber, amount })
    this.later('slowBid', SLOW_BID, () => this.showBidUnderWay(id))
  }

  private showBidUnderWay(id: number): void {
    this.slowBid = id
  }

  /** No other bid is taken until the answer is there. */
  get isBidUnderWay(): boolean {
    return this.ownBid.pending !== undefined && this.ownBid.pending.id === this.slowBid
  }

  get canRaise(): boolean {
    return Boolean(this.sale && raiseBid(this.sale, this.context) !== this.sale)
  }

  raise(): void {
    if (!this.sale) return
    this.sale = raiseBid(this.sale, this.context)
    appStateStore.dispatch({ type: ACTION_TYPES.INCREMENT_BID })
  }

  lower(): void {
    if (this.sale) this.sale = lowerBid(this.sale)
  }

  /** From now on rivals are answered up to the amount in the box. */
  turnVed4UOn({ lotNumber, amount }: Offer): void {
    this.draw()
    const { sale } = this
    // A press also steps the amount up: the second tap of one press would allow more than the member has read.
    if (!sale || !this.isBiddingOpen || Date.now() - this.lastVed4UAt < DOUBLE_TAP) return
    if (lotNumber !== sale.block.lotNumber || amount !== sale.bidAmount) return this.tell({ kind: 'notTaken', amount })
    this.lastVed4UAt = Date.now()
    const { state, effects } = turnVed4UOn(sale, { ...this.context, now: Date.now() })
    this.sale = state
    this.perform(effects)
  }

  private turnVed4UOff(): void {
    if (this.sale?.ved4U) this.sale = { ...this.sale, ved4U: undefined }
  }

  /** A maximum for a lot that is still to come. Gives false when it could not go out. */
  placeMaxBid(lotNumber: number, amount: number): boolean {
    const id = this.connection?.send('prebid', this.requestFor(lotNumber, amount))
    if (id === undefined || !this.sale) return false
    this.maxBids.set(id, lotNumber)
    this.sale = sendMaxBid(this.sale, lotNumber, amount)
    return true
  }

  /** Heard once for each of the last seconds before the bidding starts. */
  countLastSeconds(): void {
    this.sounds.playAlone('Qarvel_Alerts_AuctionStartingCountdown')
  }

  setYardBid(isYardBid: boolean): void {
    this.isYardBid = isYardBid
  }

  setSound(change: Partial<Audible>): void {
    this.sound = { ...this.sound, ...change }
    this.sounds.setAudible(this.sound)
  }
}
