import type { BillingInvoice, SecuredFund } from '../../../services/billingRecords'
import { amounts } from '../amounts'

/** Only vehicles that are invoiced, or announced by wire, cost less. */
export const mayCostLess = ({ lotNumber, invoiceStatus = '' }: BillingInvoice): boolean => Boolean(lotNumber) && ['INV', 'PN'].includes(invoiceStatus)

/**
 * Finds the invoice that each entry is about: by its number, and where only the lot is named, that lot's largest invoice,
 * which is the one for its sale. Storage and towing of the same lot cost what they cost.
 */
export function matchSecuredFunds(invoices: readonly BillingInvoice[], funds: readonly SecuredFund[]): ReadonlyMap<BillingInvoice, SecuredFund> {
  const matched = new Map<BillingInvoice, SecuredFund>()
  for (const fund of funds) {
    const candidates = invoices.filter((invoice) => mayCostLess(invoice) && !matched.has(invoice))
    const ofLot = candidates.filter(({ lotNumber }) => lotNumber === fund.lotNumber)
    const invoice = fund.invoiceNumber
      ? candidates.find(({ invoiceNumber }) => String(invoiceNumber) === String(fund.invoiceNumber))
      : [...ofLot].sort((one, other) => Number(other.balanceDue) - Number(one.balanceDue))[0]
    if (invoice && discountOf(invoice, fund) > 0) matched.set(invoice, fund)
  }
  return matched
}

const discountOf = ({ balanceDue }: BillingInvoice, { secureFundDiscountAmount }: SecuredFund): number =>
  secureFundDiscountAmount === undefined ? 0 : Math.max(0, amounts.cents(balanceDue) - amounts.cents(secureFundDiscountAmount))

interface OrderFacts {
  /** In cents: what is to be paid before anything is taken off. */
  due: number
  securedFunds?: ReadonlyMap<BillingInvoice, SecuredFund>
  usesFunds: boolean
  /** In cents: what lies on the member's account. */
  availableFunds: number
}

/** All in cents. */
export interface OrderPrice {
  due: number
  discount: number
  /** What the payment comes to, by whatever means. */
  amount: number
  funds: number
  /** What is left for the chosen method. */
  rest: number
}

export function priceOrder({ due, securedFunds, usesFunds, availableFunds }: OrderFacts): OrderPrice {
  const discount = amounts.sum([...(securedFunds ?? [])].map(([invoice, fund]) => discountOf(invoice, fund)))
  const amount = due - discount
  const funds = usesFunds ? Math.min(Math.max(0, availableFunds), Math.max(0, amount)) : 0
  return { due, discount, amount, funds, rest: amount - funds }
}
