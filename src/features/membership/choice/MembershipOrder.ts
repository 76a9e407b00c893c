import { makeAutoObservable, observableRef } from 'mobx'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import { askAboutPurchase } from '../../payments/checkout/askWhetherToPay'
import type { BegunTransfer, PaymentMemory } from '../../payments/membership/MembershipPaymentStore'
import { membershipState, type MembershipNote } from '../../payments/membership/membershipTruth'
import type { OpenPurchase, PurchaseEnd } from '../digital/DigitalPurchases'
import { membershipProduct } from '../membershipProduct'

/**
 * Which membership is being bought, what is known of its payment, and on which of the two pages the buyer is that phones
 * have for it.
 */
export class MembershipOrder implements PaymentMemory {
  /** Of the buyer; empty until the prices are there, unless it is known beforehand. */
  private choice: string
  isPaying = false
  private isBeside = false
  /** Has been on the page of the payment, where something may be typed already. */
  hasBegun = false
  /** The App Store asks for the money. */
  isInStore = false
  openPurchase?: OpenPurchase = undefined
  /** The buyer pays for another membership although the App Store has charged him, or may yet. */
  private paysBoth = false
  /** A payment without the store has begun, and its end is not known. */
  isUnderWay = false
  sent?: MembershipNote = undefined
  transfer?: BegunTransfer = undefined
  /** Of the member when the offers were made. */
  readonly before = membershipState()

  /** `proposed` is the membership that the buyer has come to renew. */
  constructor(proposed = '') {
    this.choice = proposed
    makeAutoObservable(this, { transfer: observableRef, sent: observableRef, before: false }, { autoBind: true })
  }

  /** Only a higher membership than the member's own is an upgrade, however he came here; above Premier there is none. */
  get isRenewal(): boolean {
    const own = membershipProduct(this.before?.type)
    return own === MEMBERSHIP_TYPES.PREMIUM || own === this.productCode
  }

  /** What the App Store has charged takes the place of what was chosen before, until the money is back. */
  get productCode(): string {
    return this.isHeldByStore ? MEMBERSHIP_TYPES.DIGITAL : this.choice
  }

  /** Nothing but the membership of the App Store is to be paid for, unless the buyer says so. */
  get isHeldByStore(): boolean {
    return this.isInStore || (!!this.openPurchase && !this.paysBoth)
  }

  /** Without the buyer's word. */
  propose(productCode: string): void {
    if (!this.isHeldByStore) this.choice = productCode
  }

  async choose(productCode: string): Promise<void> {
    const isDigital = productCode === MEMBERSHIP_TYPES.DIGITAL
    if (this.isInStore || productCode === this.productCode) return
    // The App Store would take the money a second time. How the first payment stands, its own page says.
    if ((this.isUnderWay || this.sent) && isDigital) return this.goToPayment()
    if (!isDigital && this.isHeldByStore) {
      // What stood open may be settled by the time of the answer.
      if (!(await askAboutPurchase()) || !this.openPurchase) return
    }
    this.take(productCode, !isDigital && !!this.openPurchase)
  }

  private take(productCode: string, paysBoth: boolean): void {
    this.choice = productCode
    this.paysBoth = paysBoth
  }

  /** Which one it was in the end. */
  notePaid(productCode: string): void {
    this.take(productCode, true)
  }

  payInStore(isInStore: boolean): void {
    this.isInStore = isInStore
  }

  /** What is paid stays chosen, and open until it is on record. Whoever has taken another one since keeps that, however often the first is refused. */
  notePurchase(end: PurchaseEnd): void {
    if (end === 'notRecorded' || end === 'waiting') this.openPurchase = end
    if (end === 'bought' || end === 'refunded') this.openPurchase = undefined
    if (end === 'bought') this.choice = MEMBERSHIP_TYPES.DIGITAL
  }

  noteUnderWay(isUnderWay: boolean): void {
    this.isUnderWay = isUnderWay
  }

  goToPayment(): void {
    this.isPaying = true
    this.hasBegun = true
  }

  /** A wide screen shows both pages beside each other. Once it is turned, that of the payment stays: something may be typed there. */
  layOut(isBeside: boolean): void {
    this.isBeside = isBeside
    if (isBeside) this.goToPayment()
  }

  /** "Back" leads to the choice, and not out of both. */
  get hidesChoice(): boolean {
    return this.isPaying && !this.isBeside
  }

  goToChoice(): void {
    this.isPaying = false
  }
}
