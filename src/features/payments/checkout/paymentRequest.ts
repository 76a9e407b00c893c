import type { BillingInvoice, PaymentAnswer, SecuredFund } from '../../../services/billingRecords'
import type { PaymentEntry, PaymentOrder, PaymentSubmission } from '../../../services/billingRequests'
import type { FieldsOf } from '../../../services/fieldsOf'
import { asItCame } from '../../../services/readAnswer'
import { amounts } from '../amounts'
import { codeOf, isSecured, type ChosenMethod } from './chosenMethod'
import type { OrderPrice } from './priceOrder'

export interface PayingMember {
  memberId: number
  firstName?: string
  lastName?: string
  email?: string
}

interface PaymentFacts {
  member: PayingMember
  currency: string
  price: OrderPrice
  method?: ChosenMethod
  /** As the service sent them; none for a deposit. */
  invoices?: readonly BillingInvoice[]
  securedFunds?: ReadonlyMap<BillingInvoice, SecuredFund>
}

/** Whatever follows the first word is the last name. */
export function splitName(name: string): { firstName: string; lastName: string } {
  const [firstName = '', ...rest] = name.trim().split(/\s+/)
  return { firstName, lastName: rest.join(' ') }
}

function detailsOf(method: ChosenMethod, { firstName, lastName, email }: PayingMember) {
  switch (method.kind) {
    case 'saved':
      return { mbrPmtMthdId: method.offer.method.mbrPmtMthdId, firstName, lastName, email }
    case 'card':
      return { ...splitName(method.nameOnCard), email, customerId: method.card.token, saveCardOnFile: method.isKept, billingAddress: method.address }
    case 'wallet': {
      const { nonce, email: walletEmail, addressLine1, addressLine2, city, state, country, zip1 } = method.result
      const billingAddress = { addressLine1, addressLine2, city, state, country, zip1 }
      return { firstName, lastName, email: walletEmail, nonce, saveCardOnFile: method.isKept, billingAddress }
    }
    case 'wire': {
      const { userName, email: payerEmail, bankName, ...unsent } = method.notice
      void (unsent satisfies FieldsOf<{}, typeof unsent>)
      return { ...splitName(userName), email: payerEmail, bankname: bankName }
    }
  }
}

function entriesOf({ member, currency, price, method, invoices }: PaymentFacts): PaymentEntry[] {
  const funds: PaymentEntry = {
    paymentMethodCd: 'USE_FUNDS', currencyCode: currency, paymentAmount: price.funds / 100, isPaymentMethodSecured: true, unappliedFundsOwner: member.memberId,
  }
  const rest = method && {
    ...detailsOf(method, member),
    paymentMethodCd: codeOf(method), currencyCode: currency, isPaymentMethodSecured: isSecured(method),
    // The service reads what is paid for invoices as a text.
    paymentAmount: invoices ? (price.rest / 100).toFixed(2) : price.rest / 100,
  }
  return [...(price.funds > 0 ? [funds] : []), ...(rest && price.rest > 0 ? [rest] : [])]
}

/** What begins a payment. Invoices go as they came, those that cost less together with the record that says so. */
export function paymentRequest(facts: PaymentFacts): PaymentOrder {
  const { member, currency, price, invoices, securedFunds } = facts
  const { memberId, email, lastName = '' } = member
  const firstName = member.firstName || 'Buyer'
  return {
    payment: { paymentDetails: entriesOf(facts), currencyCode: currency, paymentAmount: price.amount / 100 },
    ...(!invoices && { eventType: 'DEPOSIT_PAYIN' }),
    invoices: (invoices ?? []).map((invoice) => ({ ...asItCame(invoice), ...asItCame(securedFunds?.get(invoice)) })),
    memberId,
    entity: {
      entityId: memberId, buyerNumber: memberId, entityType: 'MBR',
      attributes: { firstName, email, lastName, entityName: `${firstName} ${lastName}` },
    },
  }
}

/** Nothing is sent whose parts do not make its sum. */
export const addsUp = ({ payment }: PaymentOrder): boolean =>
  amounts.sum(payment.paymentDetails.map(({ paymentAmount }) => amounts.cents(paymentAmount))) === amounts.cents(payment.paymentAmount)

const SUBMITTED = ['buyerNumber', 'memberId', 'clientReferenceId', 'paymentStageId', 'operatingCountry', 'siteCode', 'entity', 'invoices', 'payment']

/** What takes the money: the service's own answer once more. The device may keep it meanwhile, so it is already as it came. */
export function submission({ response = {} }: PaymentAnswer, isDeposit: boolean): PaymentSubmission {
  const came = asItCame(response)
  return {
    ...Object.fromEntries(SUBMITTED.map((field) => [field, came[field]])),
    ...(isDeposit && { eventType: 'DEPOSIT_PAYIN', invoices: [] }),
  }
}
