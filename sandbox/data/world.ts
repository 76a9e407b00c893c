/*
 * Keeps the state of the sandbox business in memory and changes it as members bid, buy, pay and
 * save things. The constructor makes and indexes the lots, then gives sample members their history
 * out of lots on which none of them has a bid yet. Bids, purchases and offers pass one common
 * check and return a refusal, or null when they went through. A finished sale is written to the
 * lot as its outcome, from which the lists of won, lost and negotiated lots are filtered anew at
 * each call. What belongs to one member lies in a record that is made on first use.
 */
import { CardVault } from './cardVault'
import { TITLES } from './catalogue'
import { compactDate, DAY } from './clock'
import { incrementAt, roundToBid } from './increments'
import { Ledger } from './ledger'
import { highestBidOf, makeLots, vehicleType, type Lot, type Outcome, type Sale } from './lots'
import { makeMembers, strangerNumber, type Member } from './members'
import { savedMethodsOf, type SavedMethod } from './savedMethods'
import { SITES, siteOf, type Site } from './sites'
import { YardQueue } from './yardQueue'
import { yardsOf } from './yards'

/**
 * Applied to each site by itself: 20 searches on one site leave room for 20 on another.
 */
const SAVED_SEARCH_LIMIT = 20

interface SavedSearch {
  id: number
  site: string
  name: string
  query: string
}

export interface MemberDocument {
  id: number
  type: string
  number: string
  country: string
  state: string
  /** 20240501; empty for a document that does not expire. */
  expiry: string
  status: 'PENDING' | 'APPROVED' | 'EXPIRES_IN_30_DAYS' | 'REJECT'
  uploaded: Date
}

/** What a member has changed; everything else follows from the sample data. */
interface MemberRecord {
  /**
   * Lot numbers, in the order in which they were added.
   */
  watched: Set<number>
  searches: SavedSearch[]
  documents: MemberDocument[]
  paymentMethods: SavedMethod[]
  /** Prompts that were answered in this run. */
  answered: Set<string>
  /** By the reference of a payment: the membership whose price was asked for last. */
  membershipOrders: Map<string, string>
  /** By the reference of a payment: one counts until an empty list takes it back. */
  promoCodes: Map<string, string | undefined>
  /** Under which memberships were paid: each once. */
  paidReferences: Set<string>
  /**
   * Spread over the default contact, so it holds only the top-level keys that were changed.
   */
  contact: Record<string, unknown>
  /** Ordered ones, by lot. */
  deliveries: Map<number, Delivery>
  deliveryLocations: DeliveryLocation[]
  /** In the United States deliveries go to businesses alone. */
  businessAddresses: Record<string, unknown>[]
  businessDeliveries: Map<number, Record<string, unknown>>
  transporters: Map<number, string>
  bankAccount?: BankAccountState
}

export interface DeliveryLocation {
  key: number
  name: string
  lines: [line1: string, line2: string]
  city: string
  /**
   * The two halves of a postcode, such as MK40 and 1AA.
   */
  zip: [outward: string, inward: string]
}

/**
 * The locationKey refers to a DeliveryLocation in the same member's record.
 */
interface Delivery {
  locationKey: number
  price: number
  towZone: number
}

/** How far a member's bank account has come on its way to electronic payment. */
interface BankAccountState {
  step: 'setUp' | 'amounts' | 'checks' | 'active' | 'refused'
  wrongAmounts: number
  /** When the bank's own checks end by themselves. */
  checkedAt?: number
}

/** What is billed beside the price of a lot. */
export interface Bill {
  /**
   * Seeded bills count up from 7100000, while invoices of lots lie between 5200000 and 6199999, so
   * payInvoice can tell the two apart by number.
   */
  invoice: number
  buyer: number
  site: Site
  lot: Lot
  text: string
  total: number
  /** Paid in part. */
  paid: number
  at: Date
  /**
   * Paying through payInvoice sets this date and leaves the paid amount as it was.
   */
  paidAt: Date | null
}

/**
 * Refusals about an amount carry two figures to go on from. Where the price is fixed, as in buyNow
 * and acceptOffer, both are that price.
 */
export type Refusal =
  | { reason: 'closed' | 'sold' | 'live' | 'noLicence' | 'suspended' | 'terms' | 'categoryB' | 'limit' | 'notOffered' | 'tied' | 'outbid' }
  | { reason: 'tooLow' | 'notAnIncrement' | 'belowOwnBid' | 'offerTooLow'; minBid: number; nextBid: number }

interface BidTerms {
  /** With which the member opens the bidding. */
  startingBid?: number
  /** Where the maximum ties another one, it goes up by an increment. */
  takesIncrement?: boolean
  /** Once its sale is under way, a lot takes maximum bids only from there. */
  isInSale?: boolean
}

export type Standing =
  | 'NEVERBID' | 'WINNING' | 'OUTBID' | 'AWAITING SELLER RESPONSE' | 'AWAITING APPROVAL' | 'SELLER COUNTERED'
  | 'PAYMENT DUE' | 'PAID' | 'SELLER DECLINED' | 'PENDING CONFIRMATION'

/**
 * With both flags set, the later step, amounts, is taken. A member with neither flag starts
 * without an account.
 */
const bankAccountOf = ({ bankSetupOpen, bankAmountsOpen }: Member): BankAccountState | undefined =>
  bankSetupOpen || bankAmountsOpen ? { step: bankAmountsOpen ? 'amounts' : 'setUp', wrongAmounts: 0 } : undefined

/** The whole business behind the sandbox: one set of data, changed by what members do. */
export class World {
  /**
   * Copies of the seeds, made for this world; judgeDocument changes flags on them directly.
   */
  readonly members = makeMembers()
  readonly lots: readonly Lot[]
  /**
   * The id of the next sale comes from the length of this list, so removing an entry could make an
   * id come up twice.
   */
  readonly sales: Sale[]
  readonly bills: Bill[] = []
  /**
   * Field initialisers run before the constructor body, so the ledger's constructor gets a world
   * whose lots and sales are not set yet.
   */
  readonly ledger = new Ledger(this)
  readonly cards = new CardVault()
  readonly queue = new YardQueue()
  /** Card holders who were asked by their bank, by member. */
  readonly confirmations = new Map<number, 'asked' | 'passed'>()
  /** Quotes of shippers that were taken, by the shipper's reference. */
  readonly shipments = new Map<string, 'INITIATED' | 'ORDERED' | 'CANCELLED'>()
  /** Payments that were initialised, by their reference, with the answer that they got. */
  readonly orders = new Map<string, { member: number; answer?: unknown }>()
  private byNumber: Map<number, Lot>
  private bySite = new Map<string, Lot[]>()
  /**
   * Read through record(), which makes a missing entry; only endBankChecks goes over the map
   * itself.
   */
  private records = new Map<number, MemberRecord>()
  /**
   * One sequence serves documents, searches, payment methods, locations and bills, so the order of
   * the seeding steps decides who gets which id.
   */
  private nextId = 1
  /** Told about every lot whose bidding has changed. */
  onChange: (lot: Lot) => void = () => {}

  /**
   * Seeded dates count from this moment, but stateOf reads the current clock. With a start far in
   * the past, sales meant to be open would already be live, and makeBusy would find no open lots
   * in them.
   */
  constructor(readonly started = Date.now()) {
    const { lots, sales } = makeLots(started)
    this.lots = lots
    this.sales = sales
    this.byNumber = new Map(lots.map((lot) => [lot.number, lot]))
    // Compares by identity with the objects in SITES.
    for (const site of SITES) this.bySite.set(site.code, lots.filter((lot) => lot.site === site))
    // Members are served in order, and each takes lots that no sample member has a bid on. Another
    // order of seeds hands out other lots.
    for (const member of this.members) {
      if (member.busy) for (const site of SITES) this.makeBusy(member, site)
      // Has to follow makeBusy, which gives the member the won lots that are queued here.
      if (member.busy) this.queue.fill(member, this.won(member, SITES[0]!).map(({ number }) => number), started)
      if (member.purchases) this.makePurchases(member, member.purchases)
      this.fillSavedSearches(member)
      const onFile = { id: this.newId(), state: '', expiry: '', uploaded: new Date(started - 90 * DAY) }
      // This number stays PENDING until judgeDocument is called. Members without a licence, with a
      // pending registration or with an open identity check get no document, since an approved one
      // would contradict their state.
      if (member.socialSecurityNumber) {
        this.record(member).documents.push({ ...onFile, type: 'SSN', number: member.socialSecurityNumber, country: 'FIN', status: 'PENDING' })
      } else if (!member.noLicence && !member.pending && !member.identityOpen) {
        const expiry = String(compactDate(new Date(started + 700 * DAY)))
        this.record(member).documents.push({ ...onFile, type: 'ID', number: `D${member.number}`, country: 'USA', state: 'TX', expiry, status: 'APPROVED' })
      }
      if (member.papers) {
        // Draws a new id each time, as the spread would otherwise give all of them the id of
        // onFile. Without days the expiry stays empty.
        const more = (type: string, status: MemberDocument['status'], number = '', days = 0) => ({
          ...onFile, id: this.newId(), type, status, number, country: 'USA', state: 'TX', expiry: days ? String(compactDate(new Date(started + days * DAY))) : '',
        })
        this.record(member).documents.push(more('LIC', 'EXPIRES_IN_30_DAYS', 'DL-330932', 22), more('POR', 'PENDING'), more('TAX', 'REJECT', 'TX-107715'))
      }
    }
  }

  /**
   * An arrow property, so that it keeps its world when passed on as a bare function, as record()
   * does.
   */
  newId = () => this.nextId++
  lotsOf = (site: Site): readonly Lot[] => this.bySite.get(site.code) ?? []
  /**
   * Takes a number or its text alike; what is not a number becomes NaN and finds nothing.
   */
  lot = (number: unknown): Lot | undefined => this.byNumber.get(Number(number))

  /**
   * Returns the same object at every call, so callers may change it in place and the change lasts.
   * The payment methods are made here once, with card years counted from the year of the start.
   */
  record(member: Member): MemberRecord {
    let record = this.records.get(member.number)
    if (!record) {
      record = {
        watched: new Set(), searches: [], documents: [], answered: new Set(), membershipOrders: new Map(), promoCodes: new Map(), paidReferences: new Set(), contact: {},
        deliveries: new Map(), deliveryLocations: [], businessAddresses: [], businessDeliveries: new Map(), transporters: new Map(),
        bankAccount: bankAccountOf(member),
        paymentMethods: savedMethodsOf(member, new Date(this.started).getUTCFullYear(), this.newId),
      }
      this.records.set(member.number, record)
    }
    return record
  }

  /** What the licensing team does with a document; whoever has waited for that may bid then. */
  judgeDocument(member: Member, document: MemberDocument, status: 'APPROVED' | 'REJECT'): void {
    document.status = status
    // A refused document leaves the member's flags as they were.
    if (status === 'REJECT') return
    // Both flags go together. A suspension without a pending registration, as for an unpaid
    // invoice, is not lifted by a document.
    if (member.pending) member.pending = member.suspended = false
    // Guests keep the bar on bidding, because a document does not replace a membership.
    if (member.membership !== 'GUEST') member.noLicence = false
    member.identityOpen = false
  }

  /** The banks have checked all accounts at once. */
  endBankChecks(): void {
    // Zero lies before any present time, so a comparison with the clock finds the checks over.
    for (const { bankAccount } of this.records.values()) if (bankAccount) bankAccount.checkedAt = 0
  }

  /**
   * The outcome goes first: a lot counts as sold in every stage, even while its seller has still
   * to answer and even if its sale is still running. A withdrawn lot has no sale and is upcoming
   * again.
   */
  stateOf(lot: Lot): 'upcoming' | 'open' | 'live' | 'sold' {
    if (lot.outcome) return 'sold'
    if (!lot.sale) return 'upcoming'
    return lot.sale.start.getTime() > Date.now() ? 'open' : 'live'
  }

  /**
   * The stage of the outcome matters to its buyer alone. Other bidders fall through to the last
   * line and are OUTBID, and a visitor who is not signed in gets NEVERBID.
   */
  standing(lot: Lot, member: Member | null): Standing {
    const own = member && highestBidOf(lot, member.number)
    const { outcome } = lot
    if (outcome && member && outcome.buyer === member.number) {
      switch (outcome.stage) {
        case 'sold': return outcome.paidAt ? 'PAID' : 'PAYMENT DUE'
        case 'awaitingSeller': return 'AWAITING SELLER RESPONSE'
        case 'countered': return 'SELLER COUNTERED'
        case 'declined': return 'SELLER DECLINED'
        case 'awaitingApproval': return 'AWAITING APPROVAL'
      }
    }
    if (!own) return 'NEVERBID'
    return lot.highBidder === member!.number ? 'WINNING' : 'OUTBID'
  }

  /** Lots on which a member has a bid that is still open. */
  openBids = (member: Member, site: Site) =>
    this.lotsOf(site).filter((lot) => highestBidOf(lot, member.number) && !lot.outcome)

  /** Sales that wait for the seller's or the member's answer. */
  negotiations = (member: Member, site: Site) =>
    this.lotsOf(site).filter((lot) => lot.outcome?.buyer === member.number && lot.outcome.stage !== 'sold')

  won = (member: Member, site: Site) =>
    this.lotsOf(site).filter((lot) => lot.outcome?.buyer === member.number && lot.outcome.stage === 'sold')

  /**
   * Counts any outcome with another buyer, so a lot shows up here while that buyer is still
   * negotiating.
   */
  lost = (member: Member, site: Site) =>
    this.lotsOf(site).filter((lot) => lot.outcome && lot.outcome.buyer !== member.number && highestBidOf(lot, member.number))

  offersOf = (member: Member, site: Site) =>
    this.lotsOf(site).filter((lot) => lot.offers.has(member.number) && !lot.outcome)

  /**
   * The assertion holds as long as only numbers of existing lots are added to the set.
   */
  watched = (member: Member, site: Site) =>
    [...this.record(member).watched].map((number) => this.byNumber.get(number)!).filter((lot) => lot.site === site)

  /** The highest bidder's own limit, which nobody else is told. */
  private limitToBeat(lot: Lot): number {
    // Where the leader's maximum is not on file, it is derived from the lot number, so that asking
    // again gives the same answer. At a current bid of 1000, a number with remainder 3 gives 1150
    // before rounding, and one with remainder 0 gives 1000.
    const known = lot.maxBids.get(lot.highBidder)
    return known ?? roundToBid(lot.site.country, lot.currentBid * (1 + (lot.number % 4) * 0.05))
  }

  /**
   * The first obstacle found is the one reported, and the member's own state comes before that of
   * the lot. Terms accepted in this run count through the record, as the member's flag stays set.
   */
  private blocked(lot: Lot, member: Member, isInSale = false): Refusal | null {
    if (member.noLicence || member.pending) return { reason: 'noLicence' }
    if (member.suspended) return { reason: 'suspended' }
    if (member.termsOpen && !this.record(member).answered.has('terms')) return { reason: 'terms' }
    if (lot.outcome) return { reason: 'sold' }
    // Only placeBid can pass isInSale; buying at once and offers are refused as soon as the sale
    // is live.
    if (!isInSale && this.stateOf(lot) === 'live') return { reason: 'live' }
    if (lot.title[0] === 'B' && !member.buysBreakers) return { reason: 'categoryB' }
    return null
  }

  /**
   * Checks the amount step by step and changes nothing until it has passed. The maximum is then
   * stored and the current bid moves only as far as the two highest limits require.
   */
  placeBid(lot: Lot, member: Member, maximum: number, { startingBid = 0, takesIncrement, isInSale }: BidTerms = {}): Refusal | null {
    const blocked = this.blocked(lot, member, isInSale)
    if (blocked) return blocked
    const { country } = lot.site
    const own = lot.maxBids.get(member.number) ?? 0
    // Under seal nobody is told what to beat.
    const least = lot.sealed ? 0 : lot.currentBid
    // The leader starts from his own maximum, everybody else from one increment above the current
    // bid.
    const minBid = lot.highBidder === member.number ? own : least + incrementAt(country, least)
    const nextBid = minBid + incrementAt(country, minBid)
    // Negated so that NaN is refused as well, since every comparison with it is false.
    if (!(maximum >= minBid) || (startingBid && startingBid < minBid)) return { reason: 'tooLow', minBid, nextBid }
    if (startingBid > maximum) return { reason: 'tooLow', minBid: startingBid, nextBid: startingBid }
    // Stops a leader who repeats his maximum; the check above lets him pass, because his minimum
    // is that same amount.
    if (own && maximum <= own) return { reason: 'belowOwnBid', minBid: own, nextBid: own + incrementAt(country, own) }
    // An amount that rounding would change is refused, and the rounded one is proposed. It is not
    // corrected silently.
    const valid = roundToBid(country, maximum)
    if (valid !== maximum) return { reason: 'notAnIncrement', minBid: valid, nextBid: valid + incrementAt(country, valid) }
    if (maximum > 250000) return { reason: 'limit' }

    const leads = lot.highBidder === member.number
    // Zero means that nobody leads yet.
    const limit = lot.highBidder ? this.limitToBeat(lot) : 0
    const isTied = !leads && limit === maximum
    if (isTied && !takesIncrement) return { reason: 'tied' }
    // With consent to the increment, a tie at 1000 becomes 1000 plus one step and so beats the
    // limit.
    const amount = isTied ? maximum + incrementAt(country, maximum) : maximum
    lot.maxBids.set(member.number, amount)
    // A leader who raises his maximum does not move the current bid.
    if (!leads) {
      if (amount > limit) {
        lot.highBidder = member.number
        // With a limit of 1000 and a step of 50 there, a maximum of 2000 leads at 1050, or at 1500
        // if that was the starting bid. The minimum keeps the price within the bidder's own
        // maximum.
        const priceToLead = limit ? limit + incrementAt(country, limit) : minBid
        lot.currentBid = Math.min(amount, Math.max(priceToLead, startingBid))
      } else {
        // The leader's limit answers the lower bid: 800 against a limit of 1000, with a step of
        // 50, lifts the price to 850. It does not pass the limit and does not fall.
        lot.currentBid = Math.max(lot.currentBid, Math.min(limit, amount + incrementAt(country, amount)))
      }
    }
    this.onChange(lot)
    // The bid stands, but somebody else is ready to pay more.
    return lot.highBidder === member.number ? null : { reason: 'outbid' }
  }

  buyNow(lot: Lot, member: Member, amount: number): Refusal | null {
    const blocked = this.blocked(lot, member)
    if (blocked) return blocked
    if (!lot.buyNow) return { reason: 'notOffered' }
    if (amount < lot.buyNow) return { reason: 'tooLow', minBid: lot.buyNow, nextBid: lot.buyNow }
    // The price is the one asked, even when the member sent a higher amount.
    this.sell(lot, member, lot.buyNow, 'sold')
    return null
  }

  offer(lot: Lot, member: Member, amount: number): Refusal | null {
    const blocked = this.blocked(lot, member)
    if (blocked) return blocked
    if (!lot.takesOffers || lot.seller.insurance) return { reason: 'notOffered' }
    // An offer has to beat both the current bid and the member's own last offer.
    const least = Math.max(lot.currentBid, lot.offers.get(member.number)?.amount ?? 0)
    const minBid = least + incrementAt(lot.site.country, least)
    if (!(amount >= minBid)) return { reason: 'offerTooLow', minBid, nextBid: minBid + incrementAt(lot.site.country, minBid) }
    // The seller's minimum is fixed with the first offer. Later offers keep it, even if the asked
    // price has moved since.
    lot.offers.set(member.number, { amount, sellerMinimum: lot.offers.get(member.number)?.sellerMinimum ?? this.askedPrice(lot) })
    this.onChange(lot)
    return null
  }

  /** For what the seller of an open lot would give it away at once. */
  askedPrice = ({ buyNow, reserve, value, damage, currentBid, site }: Lot) =>
    buyNow || roundToBid(site.country, Math.max(reserve, value * damage.left, currentBid * 1.2))

  acceptOffer(lot: Lot, member: Member, amount: number): Refusal | null {
    const blocked = this.blocked(lot, member)
    if (blocked) return blocked
    // A member without an offer can still accept the buy-now price. If that is zero too, there is
    // nothing to accept.
    const price = lot.offers.get(member.number)?.sellerMinimum ?? lot.buyNow
    if (!price) return { reason: 'notOffered' }
    if (amount < price) return { reason: 'offerTooLow', minBid: price, nextBid: price }
    this.sell(lot, member, price, 'sold')
    return null
  }

  /** Answers a seller who wants more than the highest bid. */
  counter(lot: Lot, member: Member, answer: 'accept' | 'keep' | 'raise', amount: number): Refusal | null {
    const { outcome } = lot
    // The common check is not used here, as it refuses every lot with an outcome, and a counter
    // needs one.
    if (!outcome || outcome.buyer !== member.number || outcome.stage === 'sold') return { reason: 'closed' }
    const minimum = this.sellerMinimum(lot)
    // The seller may have asked for more since the member read his price.
    if (answer === 'accept' && !(amount >= minimum)) return { reason: 'tooLow', minBid: minimum, nextBid: minimum }
    // A raise that reaches the minimum buys at the minimum: with 1200 asked, a raise to 1500 pays
    // 1200.
    if (answer === 'accept' || (answer === 'raise' && amount >= minimum)) {
      this.sell(lot, member, minimum, 'sold')
    } else if (answer === 'keep') {
      outcome.stage = 'awaitingSeller'
    } else {
      const { price } = outcome
      if (!(amount > price)) return { reason: 'belowOwnBid', minBid: price, nextBid: price + incrementAt(lot.site.country, price) }
      lot.maxBids.set(member.number, amount)
      lot.currentBid = amount
      // Lifts the seller's minimum too, since that is counted from this price.
      outcome.price = amount
      outcome.stage = 'awaitingSeller'
    }
    // After a purchase this is the second call for the same lot, because award has already made
    // one; listeners have to bear repeats.
    this.onChange(lot)
    return null
  }

  /**
   * While a sale is negotiated, the seller wants four steps more than the price reached, and at
   * least the reserve. A price of 1000 with steps of 50 and a reserve of 900 gives 1200.
   */
  sellerMinimum(lot: Lot): number {
    if (!lot.outcome || lot.outcome.stage === 'sold') return lot.reserve
    return Math.max(lot.reserve, lot.outcome.price + 4 * incrementAt(lot.site.country, lot.outcome.price))
  }

  private sell(lot: Lot, member: Member, price: number, stage: Outcome['stage'], at = new Date()): void {
    // Price and leader have to be set before award, which copies both into the outcome.
    lot.currentBid = price
    lot.highBidder = member.number
    lot.maxBids.set(member.number, Math.max(price, lot.maxBids.get(member.number) ?? 0))
    this.award(lot, stage, at)
  }

  /** Ends a lot's sale in favour of whoever leads. */
  award(lot: Lot, stage: Outcome['stage'], at = new Date()): void {
    // Replaces an earlier outcome as a whole, so payment and departure start empty. Lot 41234567
    // would get invoice 5434567.
    lot.outcome = {
      stage, buyer: lot.highBidder, price: lot.currentBid, invoice: 5200000 + (lot.number % 1000000), at, paidAt: null, leftYardAt: null,
    }
    this.onChange(lot)
  }

  /** A lot on which nobody bid waits for another sale. */
  withdraw(lot: Lot): void {
    lot.sale = null
    this.onChange(lot)
  }

  /** When a sale has ended, the next one opens in its lane, with lots that nobody here has bid on. */
  openNextSale({ site, yard, lane }: Sale): void {
    // An open lot belongs to a sale that has not begun, so these are brought forward from later
    // sales at the same yard.
    const lots = this.lotsOf(site).filter((lot) =>
      lot.yard === yard && this.stateOf(lot) === 'open' && !lot.sealed && !this.members.some(({ number }) => lot.maxBids.has(number)))
    // Starts now, which makes the lots live as soon as they are assigned.
    const sale: Sale = { id: 70001 + this.sales.length, site, yard, lane, start: new Date() }
    this.sales.push(sale)
    // Takes 24 lots at most and numbers them from 1. With none left, the sale stands without lots.
    lots.slice(0, 24).forEach((lot, index) => {
      Object.assign(lot, { sale, item: index + 1 })
      this.onChange(lot)
    })
  }

  pay(lot: Lot): void {
    if (lot.outcome) lot.outcome.paidAt = new Date()
  }

  billsOf = (member: Member, site: Site) => this.bills.filter((bill) => bill.buyer === member.number && bill.site === site)

  /** Some sites number a lot's invoice like the lot. */
  payInvoice(invoice: number): void {
    // A bill goes before a lot with the same number, and an unknown number changes nothing.
    const bill = this.bills.find((entry) => entry.invoice === invoice)
    const lot = this.lots.find(({ outcome, number }) => outcome && (outcome.invoice === invoice || number === invoice))
    if (bill) bill.paidAt = new Date()
    else if (lot) this.pay(lot)
  }

  /** Keeps a card that the processor knows by its token. */
  saveCard(member: Member, method: Omit<SavedMethod, 'memberPaymentMethodId'>, token: unknown): SavedMethod {
    const card = this.cards.card(token, method.paymentAccountType)
    const { paymentMethods } = this.record(member)
    // Later entries win: whatever the method says, it is saved as neither default nor automatic,
    // and the details of a known card replace those passed in. Without a known card they stay.
    const saved: SavedMethod = {
      ...method, memberPaymentMethodId: this.newId(), defaultPaymentMethod: false, membershipAutoPaySubscription: false,
      ...(card && { cardType: card.brand, cardLast4Digits: card.last4, cardExpirationMonth: card.month, cardExpirationYear: card.year }),
    }
    paymentMethods.push(saved)
    return saved
  }

  saveSearch(member: Member, site: Site, name: string, query: string): 'saved' | 'full' | 'duplicate' {
    const { searches } = this.record(member)
    const own = searches.filter((search) => search.site === site.code)
    // Checked before the name, so a repeated name on a full list is reported as full.
    if (own.length >= SAVED_SEARCH_LIMIT) return 'full'
    if (own.some((search) => search.name === name)) return 'duplicate'
    searches.push({ id: this.newId(), site: site.code, name, query })
    return 'saved'
  }

  savedSearches = (member: Member, site: Site) => this.record(member).searches.filter((search) => search.site === site.code)

  deleteSearch(member: Member, id: number): boolean {
    const record = this.record(member)
    const before = record.searches.length
    // Puts a new array on the record, so a reference to the old one no longer shows later changes.
    record.searches = record.searches.filter((search) => search.id !== id)
    return record.searches.length < before
  }

  /**
   * Makes take turns and years run from 2012 to 2019. The result of saveSearch is ignored, so
   * repeated names or a full list leave fewer searches than asked for.
   */
  private fillSavedSearches(member: Member): void {
    if (!member.savedSearches) return
    const makes = [...new Set(this.lots.map((lot) => lot.model.make))]
    for (const site of SITES) {
      for (let index = 0; index < member.savedSearches; index += 1) {
        const make = makes[index % makes.length]!
        this.saveSearch(member, site, `${make} from ${2012 + (index % 8)}`, savedQuery(make, 2012 + (index % 8)))
      }
    }
  }

  /** Gives a member a history on a site: more than a page of bids, purchases and lost lots. */
  private makeBusy(member: Member, site: Site): void {
    // Taken before anything changes; the groups below are cut from this one list.
    const free = this.lotsOf(site).filter((lot) => !this.members.some(({ number }) => lot.maxBids.has(number)))
    const open = free.filter((lot) => this.stateOf(lot) === 'open' && !lot.sealed && lot.title[0] !== 'B' && !lot.byOwner)
    const past = free.filter((lot) => lot.outcome)
    const first = member.user === 'anna'
    // The first member gets full numbers and the others a quarter, rounded up: 26 becomes 7, 34
    // becomes 9 and 5 becomes 2.
    const count = (full: number) => (first ? full : Math.ceil(full / 4))

    open.slice(0, count(26)).forEach((lot, index) => {
      const bid = Math.max(lot.currentBid, 50)
      const max = roundToBid(site.country, bid * 1.25) + incrementAt(site.country, bid * 1.25)
      lot.currentBid = bid
      // Of every five lots the member leads three. On the other two his maximum is one step below
      // the current bid, but at least 25, and a stranger leads.
      lot.maxBids.set(member.number, index % 5 < 3 ? max : Math.max(25, bid - incrementAt(site.country, bid)))
      lot.highBidder = index % 5 < 3 ? member.number : strangerNumber(index)
    })
    past.slice(0, count(34)).forEach((lot, index) => {
      const outcome = lot.outcome!
      lot.highBidder = member.number
      lot.maxBids.set(member.number, outcome.price + 2 * incrementAt(site.country, outcome.price))
      outcome.buyer = member.number
      // The first six are unpaid purchases from half a day to three days old; the rest keep their
      // payment date or get one a day after the sale.
      if (index < 6) Object.assign(outcome, { paidAt: null, leftYardAt: null, at: new Date(this.started - (index + 1) * DAY / 2) })
      else outcome.paidAt ??= new Date(outcome.at.getTime() + DAY)
    })
    for (const [index, [text, total, paid]] of ([['Storage', 148.3, 0], ['Towing', 212.1, 100]] as const).entries()) {
      const lot = past[index]
      if (lot) this.bills.push({ invoice: 7100000 + this.newId(), buyer: member.number, site, lot, text, total, paid, at: new Date(this.started - DAY / 4), paidAt: null })
    }
    past.slice(count(34), count(34) + count(24)).forEach((lot) => {
      const { price } = lot.outcome!
      // A maximum of about nine tenths of the price, while the buyer stays somebody else, makes
      // these lots lost ones.
      lot.maxBids.set(member.number, Math.max(25, roundToBid(site.country, price * 0.9)))
    })
    const negotiated = (['countered', 'awaitingSeller', 'awaitingApproval', 'declined', 'countered'] as const)
    // Begins behind the won and lost lots, so no lot gets two roles: 34 and 24 end at 58, and the
    // quarters 9 and 6 at 15, which is also count(58). Members with a quarter get only the first
    // two stages.
    past.slice(count(58) + 1, count(58) + 1 + count(5)).forEach((lot, index) => {
      const outcome = lot.outcome!
      lot.highBidder = member.number
      // For the last one he was ready to pay more than it came to.
      lot.maxBids.set(member.number, outcome.price + (index === 4 ? 2 * incrementAt(site.country, outcome.price) : 0))
      Object.assign(outcome, {
        stage: negotiated[index], buyer: member.number, paidAt: null, leftYardAt: null, at: new Date(this.started - DAY / 3),
      })
    })
    free.filter((lot) => lot.byOwner && this.stateOf(lot) === 'open' && lot.buyNow).slice(0, count(5)).forEach((lot) => {
      const amount = roundToBid(site.country, Math.max(lot.currentBid * 1.1, lot.buyNow * 0.8))
      // With the buy-now price as the seller's minimum, acceptOffer sells at that price.
      lot.offers.set(member.number, { amount, sellerMinimum: lot.buyNow })
    })
    const { watched } = this.record(member)
    // Overlaps with the lots that have bids: with full numbers, places 20 to 25 are both bid on
    // and watched.
    open.slice(count(20), count(20) + count(27)).forEach((lot) => watched.add(lot.number))
    this.ledger.fillBusy(member, site)
    // Comes last because it picks from the lots won above.
    if (first && site.code === 'QXVLUK') this.fillDeliveries(member)
  }

  /** The newest purchases show every state that a delivery can be in, and what is not delivered. */
  private fillDeliveries(member: Member): void {
    const { deliveries, deliveryLocations } = this.record(member)
    deliveryLocations.push(
      { key: this.newId(), name: 'Becker Motors', lines: ['12 Mill Lane', ''], city: 'Bedford', zip: ['MK40', '1AA'] },
      { key: this.newId(), name: 'Workshop', lines: ['4 Foss Islands Road', 'Unit 7'], city: 'York', zip: ['YO31', '7UL'] },
    )
    const ordered = { locationKey: deliveryLocations[1]!.key, price: 245, towZone: 3 }
    const carried = this.won(member, siteOf('QXVLUK')!).filter((lot) => vehicleType(lot).code === 'V' && !lot.byOwner)
    // Seven won vehicles are needed; the assertions below count on each of them.
    const [open, breaker, abroad, unpaid, paid, delivered, collected] = carried
    breaker!.title = TITLES.europe.find(([letter]) => letter === 'B')!
    abroad!.yard = yardsOf('QXVLIE')[0]!
    for (const lot of [unpaid, paid, delivered]) deliveries.set(lot!.number, ordered)
    const daysAgo = (days: number) => new Date(this.started - days * DAY)
    // Bought half a day to three and a half days ago and not paid, though the fourth already has a
    // delivery ordered.
    for (const [index, lot] of [open, breaker, abroad, unpaid].entries()) Object.assign(lot!.outcome!, { at: daysAgo(0.5 + index), paidAt: null, leftYardAt: null })
    for (const [index, lot] of [paid, delivered, collected].entries()) {
      // Each was paid a day after the purchase; all but the first have left the yard two days
      // before the start.
      Object.assign(lot!.outcome!, { at: daysAgo(5 + index), paidAt: daysAgo(4 + index), leftYardAt: lot === paid ? null : daysAgo(2) })
    }
  }

  /** Only the largest site has vehicles left for them. */
  private makePurchases(member: Member, count: number): void {
    const [site] = SITES
    const free = this.lotsOf(site!).filter((lot) => lot.outcome && !this.members.some(({ number }) => lot.maxBids.has(number)))
    // Takes from the end, while makeBusy takes from the front. The count must not be zero, as
    // slice(-0) would return the whole list; the constructor calls this only for a count that is
    // set.
    this.ledger.fillPurchases(member, site!, free.slice(-count))
  }
}

/**
 * The year range includes both ends, so 2012 covers ten years, up to 2021.
 */
function savedQuery(make: string, year: number): string {
  return JSON.stringify({
    query: ['*:*'], filter: { MAKE: [`lot_make_desc:"${make}"`], YEAR: [`lot_year:[${year} TO ${year + 9}]`] }, sort: ['auction_date_type desc', 'auction_date_utc asc'],
  })
}
