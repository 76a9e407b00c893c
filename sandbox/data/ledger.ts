/*
 * Works out what a member owes on a site and keeps the deposits, funds and payments that go with
 * it. Invoices are not stored: invoices() builds them anew at each call from won lots, the world's
 * bills and the charges kept here, and statusOf() derives what is left from payment dates,
 * received amounts and announced wires. An account is opened at its first use, with a history made
 * from the invoices paid by then, so purchases have to be in place before. pay() then marks a
 * charge as paid or hands the number to the world.
 */
import { DAY } from './clock'
import { lotName, type Lot } from './lots'
import type { Member } from './members'
import type { Site } from './sites'
import type { World } from './world'

/** All amounts here are in cents. */
const cents = (amount: number) => Math.round(amount * 100)

/** Price and fees. */
const vehicleTotal = (lot: Lot) => cents((lot.outcome?.price ?? 0) * 1.085 + 79)

/**
 * A snapshot: setting a field here changes nothing in the ledger, which finds an invoice again by
 * its number.
 */
export interface Invoice {
  number: number
  /** None for what has nothing to do with a vehicle. */
  lot: Lot | null
  /** The price of the lot itself, not something that was done with it. */
  isSale: boolean
  text: string
  at: Date
  due: Date
  total: number
  /**
   * A reversed invoice keeps its full total here, so sums of what is due have to start from owed()
   * and not from open().
   */
  left: number
  /** Invoiced, partly paid, wire transfer on its way, paid, reversed. */
  status: 'INV' | 'PP' | 'PN' | 'PD' | 'RV'
  paidAt: Date | null
}

/** Something billed beside the price of a lot. */
interface Charge {
  number: number
  buyer: number
  site: Site
  lot: Lot | null
  text: string
  total: number
  at: Date
  paidAt: Date | null
  reversed?: boolean
}

interface Payment {
  at: Date
  /** "WIRE TRANSFER" */
  method: string
  parts: { invoice: Invoice; amount: number }[]
}

export interface Deposit {
  at: Date
  /**
   * Stays as it was paid in; refunds and applied amounts are recorded beside it and subtracted in
   * depositOf().
   */
  amount: number
  method: string
  /** Only what came in online can go back online. */
  online: boolean
  refunds: { at: Date; amount: number }[]
}

interface Funds {
  id: number
  at: Date
  original: number
  left: number
  method: string
}

interface Account {
  deposits: Deposit[]
  /** Deposit money that went into an invoice. */
  applied: { at: Date; amount: number; invoice: Invoice }[]
  funds: Funds[]
  payments: Payment[]
}

type PickupStage = 'TO_BE_SCHEDULED' | 'SCHEDULED' | 'CONFIRMED' | 'ARRIVED' | 'COMPLETED'
/**
 * In order of progress, because fillBusy() hands them out by position.
 */
const STAGES: PickupStage[] = ['TO_BE_SCHEDULED', 'SCHEDULED', 'CONFIRMED', 'ARRIVED', 'COMPLETED']

/**
 * Already in cents, 7415 being 74.15, so they must not pass through cents() again.
 */
const VEHICLE_CHARGES: [text: string, total: number][] = [
  ['Storage', 7415], ['Late fee', 5000], ['Title handling', 3900], ['Towing', 21210], ['Loading', 6000], ['Key copy', 8950],
]
const OTHER_CHARGES: [text: string, total: number][] = [
  ['Document courier', 3295], ['Returned payment fee', 4500], ['Extra bidder card', 2500], ['Yard visit', 2000],
]

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

/** What members owe, have paid and have left with the business. */
export class Ledger {
  private charges: Charge[] = []
  /**
   * Cents received in part, by invoice number; what a bill of the world has had paid is counted
   * apart from this.
   */
  private received = new Map<number, number>()
  private wires = new Set<number>()
  private accounts = new Map<string, Account>()
  private stages = new Map<number, PickupStage>()

  constructor(private world: World) {}

  /** More than two pages of open invoices, of every kind; called once the member's purchases are made. */
  fillBusy(member: Member, site: Site): void {
    if (member.user !== 'anna' || site.code !== 'QXVLUS') return
    const bought = this.world.won(member, site).filter(({ outcome }) => outcome!.paidAt)
    for (let index = 0; index < 37; index += 1) {
      const isVehicle = index % 4 !== 3
      // Indexes 3, 7, 11 and so on have no vehicle. Their remainder by 4 is always 3, so the shift
      // numbers them instead: 3 gives 0, 7 gives 1, 11 gives 2.
      const [text, total] = isVehicle ? VEHICLE_CHARGES[index % VEHICLE_CHARGES.length]! : OTHER_CHARGES[(index >> 2) % OTHER_CHARGES.length]!
      // The dates reach from 0.4 to 16.6 days back. With 15 days to pay, those from index 33 on
      // (15.25 days) are overdue at the start.
      this.charge(member, site, isVehicle ? bought[index % bought.length]! : null, text, total, 0.4 + index * 0.45)
    }
    // The positions count from the start of the list, so no other charge may be added before this
    // runs. Position 9 is towing for 21210; with 1500 received it shows 19710 left.
    this.charges[4]!.reversed = true
    this.wires.add(this.charges[6]!.number)
    this.received.set(this.charges[9]!.number, 1500)
    bought.filter(({ outcome }) => this.world.started - outcome!.at.getTime() < 30 * DAY).slice(0, 5).forEach(({ number }, index) => {
      this.stages.set(number, STAGES[index]!)
      this.world.record(member).transporters.set(number, 'driver@example.com')
    })
  }

  /** A few purchases for a member who has nothing else. */
  fillPurchases(member: Member, site: Site, lots: readonly Lot[]): void {
    // Each lot needs an outcome already, whose price and invoice number stay. The sales lie 0.5,
    // 1.5, 2.5 days back, so with two days to pay the third is the first one overdue.
    lots.forEach((lot, index) => {
      lot.highBidder = member.number
      lot.maxBids.set(member.number, lot.outcome!.price)
      Object.assign(lot.outcome!, { buyer: member.number, paidAt: null, leftYardAt: null, at: new Date(this.world.started - (0.5 + index) * DAY) })
    })
    if (lots[0]) this.charge(member, site, lots[0], 'Storage', 14830, 0.3)
  }

  private charge(member: Member, site: Site, lot: Lot | null, text: string, total: number, daysAgo: number): void {
    this.charges.push({ number: 7200000 + this.world.newId(), buyer: member.number, site, lot, text, total, at: new Date(this.world.started - daysAgo * DAY), paidAt: null })
  }

  /**
   * Later calls return the same object, which the other methods change in place.
   */
  account(member: Member, site: Site): Account {
    const key = `${member.number}/${site.code}`
    let account = this.accounts.get(key)
    if (!account) {
      account = this.openAccount(member, site)
      this.accounts.set(key, account)
    }
    return account
  }

  private openAccount(member: Member, site: Site): Account {
    const ago = (days: number) => new Date(this.world.started - days * DAY)
    const deposit = (days: number, amount: number, online = true): Deposit =>
      ({ at: ago(days), amount: cents(amount), method: online ? 'CREDIT CARD' : 'CHECK', online, refunds: [] })
    const paid = this.invoices(member, site).filter(({ status }) => status === 'PD')
      .sort((one, other) => other.paidAt!.getTime() - one.paidAt!.getTime())
    const payments: Payment[] = []
    // The second, fifth and eighth payment take up to three invoices, the others one: seven
    // invoices become groups of 1, 3, 1, 1 and 1. A group is never empty, so the loop ends.
    for (let index = 0; index < paid.length;) {
      // Now and then somebody pays for several vehicles at once.
      const parts = paid.slice(index, index + (payments.length % 3 === 1 ? 3 : 1))
      payments.push({ at: parts[0]!.paidAt!, method: payments.length % 2 ? 'CREDIT CARD' : 'WIRE TRANSFER', parts: parts.map((invoice) => ({ invoice, amount: invoice.total })) })
      index += parts.length
    }
    const isFirst = member.user === 'anna'
    const deposits = isFirst ? [deposit(4, 1000), deposit(75, 900), deposit(94, 400)] : member.deposit
      ? [deposit(40, member.deposit.amount, member.deposit.online)] : member.busy ? [deposit(40, 400)] : []
    if (isFirst) deposits[1]!.refunds.push({ at: ago(18), amount: 40000 })
    // A member's own 0 counts as set and gives no funds entry; only a missing value falls back to
    // the defaults.
    const funds = member.funds ?? (isFirst ? 250 : member.busy ? 150 : 0)
    return {
      deposits,
      applied: isFirst && paid[0] ? [{ at: ago(84), amount: 40000, invoice: paid[0] }] : [],
      funds: funds ? [{ id: 9001, at: ago(12), original: cents(funds * 2), left: cents(funds), method: 'WIRE TRANSFER' }] : [],
      payments,
    }
  }

  /**
   * The order of the tests decides: a reversal outranks payment, and an announced wire outranks a
   * part payment, though what was received still lowers the rest.
   */
  private statusOf(number: number, total: number, paidAt: Date | null, reversed = false): Pick<Invoice, 'left' | 'status'> {
    const received = this.received.get(number) ?? 0
    if (reversed) return { left: total, status: 'RV' }
    if (paidAt || received >= total) return { left: 0, status: 'PD' }
    return { left: total - received, status: this.wires.has(number) ? 'PN' : received ? 'PP' : 'INV' }
  }

  /** Everything that was ever billed to a member on a site. */
  invoices(member: Member, site: Site): Invoice[] {
    const after = (date: Date, days: number) => new Date(date.getTime() + days * DAY)
    const sales = this.world.won(member, site).map((lot): Invoice => {
      const { invoice: number, at, paidAt } = lot.outcome!
      const total = vehicleTotal(lot)
      return { number, lot, isSale: true, text: lotName(lot), at, due: after(at, 2), total, paidAt, ...this.statusOf(number, total, paidAt) }
    })
    const bills = this.world.billsOf(member, site).map((bill): Invoice => {
      const { invoice: number, lot, text, at, paidAt } = bill
      const paid = cents(bill.paid)
      // What the bill has had paid is taken off first, so statusOf() sees only the rest and would
      // call it untouched. For 500 with 200 paid it returns 30000 and INV, which the next line
      // turns into PP.
      const { left, status } = this.statusOf(number, cents(bill.total) - paid, paidAt)
      return { number, lot, isSale: false, text, at, due: after(at, 6), total: cents(bill.total), paidAt, left, status: paid && status === 'INV' ? 'PP' : status }
    })
    // Sites are compared as objects, so a copy of a site would match no charge.
    const charges = this.charges.filter((charge) => charge.buyer === member.number && charge.site === site).map((charge): Invoice => {
      const { number, lot, text, total, at, paidAt, reversed } = charge
      return { number, lot, isSale: false, text, at, due: after(at, 15), total, paidAt, ...this.statusOf(number, total, paidAt, reversed) }
    })
    return [...sales, ...bills, ...charges]
  }

  open = (member: Member, site: Site) => this.invoices(member, site).filter(({ status }) => status !== 'PD')
  /** Whatever still has to be paid. */
  owed = (member: Member, site: Site) => this.open(member, site).filter(({ status }) => status !== 'RV')
  /**
   * Measured by the real clock, so an invoice can become overdue while the sandbox runs.
   */
  isOverdue = ({ due, status }: Invoice) => status !== 'PD' && status !== 'RV' && due.getTime() < Date.now()

  /**
   * For the first member 1000, 900 and 400 came in, 400 was refunded and 400 applied, which leaves
   * 150000 cents.
   */
  depositOf(member: Member, site: Site): number {
    const { deposits, applied } = this.account(member, site)
    return sum(deposits.map(({ amount, refunds }) => amount - sum(refunds.map((refund) => refund.amount)))) - sum(applied.map(({ amount }) => amount))
  }
  fundsOf = (member: Member, site: Site) => sum(this.account(member, site).funds.map(({ left }) => left))

  /** Ten times the deposit; a basic member without one has a small limit, the others have the full one. */
  buyingPower(member: Member, site: Site): number {
    if (member.membership !== 'BASIC') return 25000000
    // A deposit of 40000 gives 400000; a balance of 0 falls through to 120000.
    return this.depositOf(member, site) * 10 || 120000
  }

  /**
   * Reversed invoices do not stand in the way, since owed() leaves them out.
   */
  mayRefund = (member: Member, site: Site) =>
    this.depositOf(member, site) > 0 && this.owed(member, site).length === 0 && this.world.openBids(member, site).length === 0

  /** Gives back what can go back online; the result is how much that was. */
  refund(member: Member, site: Site, amount: number): number {
    let open = amount
    for (const deposit of this.account(member, site).deposits) {
      // Each deposit gives at most what was not refunded before, and one that came in offline
      // gives nothing, so the result can be less than was asked for.
      const part = deposit.online ? Math.min(open, deposit.amount - sum(deposit.refunds.map((refund) => refund.amount))) : 0
      if (part > 0) deposit.refunds.push({ at: new Date(), amount: part })
      open -= part
    }
    return amount - open
  }

  addDeposit(member: Member, site: Site, amount: number, method: string): void {
    // The amount is in cents already. Put in front, because the list runs from new to old and
    // refund() follows that order.
    this.account(member, site).deposits.unshift({ at: new Date(), amount, method, online: true, refunds: [] })
  }

  /** Takes from the oldest funds first. */
  useFunds(member: Member, site: Site, amount: number): void {
    let open = amount
    for (const funds of this.account(member, site).funds) {
      // No entry falls below zero; an amount beyond all funds takes what there is, without telling
      // the caller.
      const part = Math.min(open, funds.left)
      funds.left -= part
      open -= part
    }
  }

  announceWire = (invoices: readonly Invoice[]) => invoices.forEach(({ number }) => this.wires.add(number))

  pay(member: Member, site: Site, parts: Payment['parts'], method: string): void {
    const at = new Date()
    // Fetched before anything is marked as paid: an account opened only afterwards would find
    // these invoices in its history, and the payment would be listed twice.
    const account = this.account(member, site)
    account.payments.unshift({ at, method, parts })
    for (const { invoice: { number } } of parts) {
      const charge = this.charges.find((entry) => entry.number === number)
      if (charge) charge.paidAt = at
      else this.world.payInvoice(number)
    }
  }

  /**
   * A lot without an entry counts as not scheduled yet.
   */
  pickupStage = (lot: Lot): PickupStage => this.stages.get(lot.number) ?? 'TO_BE_SCHEDULED'
  startPickup = (lot: Lot) => this.stages.set(lot.number, 'TO_BE_SCHEDULED')
}
