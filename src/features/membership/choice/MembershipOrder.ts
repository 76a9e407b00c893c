import { makeAutoObservable } from 'mobx'

/** Which membership is being bought, and on which of the two pages the buyer is that phones have for it. */
export class MembershipOrder {
  /** Empty until the prices are there. */
  productCode = ''
  isPaying = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  choose(productCode: string): void {
    this.productCode = productCode
  }

  goToPayment(): void {
    this.isPaying = true
  }

  goToChoice(): void {
    this.isPaying = false
  }
}
