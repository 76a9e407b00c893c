import { makeAutoObservable, observableRef } from 'mobx'
import type { BegunTransfer } from '../../payments/membership/MembershipPaymentStore'
import { membershipState } from '../../payments/membership/membershipTruth'

/** Which membership is being bought, and on which of the two pages the buyer is that phones have for it. */
export class MembershipOrder {
  /** Empty until the prices are there, unless it is known beforehand. */
  productCode: string
  isPaying = false
  /** Has been on the page of the payment, where something may be typed already. */
  hasBegun = false
  /** By bank, for the membership that was chosen then. */
  transfer?: BegunTransfer = undefined
  /** Of the member when the offers were made. */
  readonly before = membershipState()

  /** `renewed` is the membership that the buyer has come to renew. */
  constructor(readonly renewed?: string) {
    this.productCode = renewed ?? ''
    makeAutoObservable(this, { transfer: observableRef, before: false, renewed: false }, { autoBind: true })
  }

  /** The same membership again, not another one. */
  get isRenewal(): boolean {
    return this.productCode !== '' && this.productCode === this.renewed
  }

  choose(productCode: string): void {
    this.productCode = productCode
  }

  noteTransfer(transfer: BegunTransfer): void {
    this.transfer = transfer
  }

  goToPayment(): void {
    this.isPaying = true
    this.hasBegun = true
  }

  /** Beside each other on a wide screen, from which "Back" leads out. */
  showBoth(): void {
    this.isPaying = false
    this.hasBegun = true
  }

  goToChoice(): void {
    this.isPaying = false
  }
}
