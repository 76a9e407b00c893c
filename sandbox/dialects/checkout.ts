/*
 * Answers the payment calls of a member, from the summary of open invoices through the payment
 * modes to the settled payment. A payment takes two calls: initialize checks the request and
 * stores an order under a new reference, and submit settles the order that carries it. Both run
 * check, which refuses closed invoices, sums that do not match and entries without a payer.
 * Amounts in requests are in currency units and are turned into cents before they are compared
 * with the ledger. A wire ends at initialize, which announces it to the ledger and stores no
 * order.
 */
import { isCard, refusalOf } from '../data/cardVault'
import type { Invoice } from '../data/ledger'
import type { SavedMethod } from '../data/savedMethods'
import { forMember, Refused, type Routes } from '../server/exchange'
import { amount, invoiceRow, sum, type MemberExchange } from './billing'

/**
 * The limits are in currency units, not in cents, and serve both to mark a mode as valid and to
 * stop an initialize that exceeds them. Funds have no entry here: modes builds theirs from the
 * balance, and initialize finds no limit for them.
 */
const MODES = [
  { paymentMode: 'CRDCARD', paymentType: 'CRDCARD', secured: false, paymentLimit: 10000 },
  { paymentMode: 'DBTCARD', paymentType: 'DBTCARD', secured: false, paymentLimit: 10000 },
  { paymentMode: 'PAYPAL', paymentType: 'PAYPAL', secured: false, paymentLimit: 10000 },
  { paymentMode: 'APLPAY', paymentType: 'APLPAY', secured: false, paymentLimit: 10000 },
  { paymentMode: 'GPAY', paymentType: 'GPAY', secured: false, paymentLimit: 10000 },
  { paymentMode: 'EPAY', paymentType: 'EPAY', secured: true, paymentLimit: 25000 },
  { paymentMode: 'WIRE', paymentType: 'WIRE', secured: true, paymentLimit: 250000 },
]
/**
 * The secured flags in MODES tell the client the same thing, so a mode that becomes secured must
 * change in both places.
 */
const SECURED = new Set(['EPAY', 'WIRE', 'USE_FUNDS'])

/** What a vehicle costs less when it is paid with money that cannot be called back. */
const SECURED_DISCOUNT = 2000

/**
 * Rounding removes what binary fractions leave behind: 19.99 * 100 gives 1998.9999999999998, which
 * becomes 1999. A missing or unreadable value gives NaN, which check relies on to refuse it.
 */
const cents = (value: unknown) => Math.round(Number(value) * 100)
const refuse = (code: string, status = 400) => new Refused(status, [{ code }])

/** Records of the invoices that a request names; whatever is not open any more is refused. */
function named({ world, member, site }: MemberExchange, invoices: any[]): Invoice[] {
  // Keys are strings, so a request may send an invoice number as text or as a number. An invoice
  // that is unknown and one that is already paid get the same refusal, since both are simply
  // absent from what is owed.
  const owed = new Map(world.ledger.owed(member, site).map((invoice) => [String(invoice.number), invoice]))
  return invoices.map(({ invoiceNumber }) => {
    const invoice = owed.get(String(invoiceNumber))
    if (!invoice) throw refuse('INVOICE_ALREADY_PAID')
    return invoice
  })
}

/** Whoever pays something that is not due yet pays first what is. */
function summary(exchange: MemberExchange) {
  // Numbers that are not owed drop out silently here, whereas named refuses them. With nothing
  // chosen the answer is an empty list.
  const { world: { ledger }, member, site, body } = exchange
  const owed = ledger.owed(member, site)
  const asked = new Set((body.invoices ?? []).map((entry: any) => String(entry.invoiceNumber)))
  const chosen = owed.filter(({ number }) => asked.has(String(number)))
  // Three cases: all open invoices when the request asks for them; the chosen ones when all of
  // those are overdue; otherwise the chosen ones plus whatever is overdue. If A is overdue and B
  // and C are not, asking for B yields A and B, while asking for A yields A alone.
  const list = body.payAllOpenInvoices ? owed
    : chosen.every(ledger.isOverdue) ? chosen
    : owed.filter((invoice) => asked.has(String(invoice.number)) || ledger.isOverdue(invoice))
  return {
    balanceDueTotal: amount(sum(list.map(({ left }) => left))),
    invoiceList: list.sort((one, other) => one.at.getTime() - other.at.getTime()).map((invoice) => invoiceRow(invoice, exchange)),
  }
}

function savedMethod(method: SavedMethod, exchange: MemberExchange) {
  // The last four digits decide whether the details describe a card or an account known by its
  // email. The row shows a month count for expiry: a card of 5/2025 counts 2025 * 12 + 5 = 24305,
  // and June 2025 counts 24306 because getUTCMonth starts at 0 and gets 1 added. The card is thus
  // good through its last month in UTC, and a method without an expiry year does not expire.
  const { cardLast4Digits, cardType, cardExpirationMonth, cardExpirationYear, email, billingAddress } = method
  const [address] = billingAddress ?? []
  const now = new Date()
  return {
    pmtAcctType: method.paymentAccountType,
    mbrPmtMthdId: method.memberPaymentMethodId,
    pmtAcctDtls: cardLast4Digits ? { cardLast4Digits, cardType, cardExpirationMonth, cardExpirationYear } : { email },
    pmtAcctName: method.accountName ?? `${method.firstName} ${method.lastName}`,
    pmtAcctNumber: method.accountNumber ?? cardLast4Digits ?? '',
    isExpired: Boolean(cardExpirationYear) && Number(cardExpirationYear) * 12 + Number(cardExpirationMonth) < now.getUTCFullYear() * 12 + now.getUTCMonth() + 1,
    currencyCode: method.currencyCode ?? exchange.site.currency,
    billingAddress: address ? { ...address, zip1: address.zipCode } : null,
  }
}

function modes(exchange: MemberExchange) {
  const { world, member, site, body } = exchange
  // The total comes from the balances that the client sends, in currency units like the limits; a
  // balance that is missing or not a number counts as 0.
  const total = sum((body.invoices ?? []).map((invoice: any) => Number(invoice.balanceDue) || 0))
  const methods = world.record(member).paymentMethods
  // Without a default method this is undefined, which equals no mode, so none is marked as the
  // default.
  const byDefault = methods.find(({ defaultPaymentMethod }) => defaultPaymentMethod)?.paymentAccountType
  // A balance of zero leaves the funds entry out altogether. Otherwise it comes first, with the
  // whole balance as its limit, and is valid even when it covers just a part of the total.
  const funds = amount(world.ledger.fundsOf(member, site))
  return [
    ...funds > 0 ? [{
      paymentMode: 'USE_FUNDS', paymentType: 'USE_FUNDS', secured: true, validPaymentMode: true, defaultPaymentType: false,
      paymentLimit: funds, availableLimit: funds, paymentModeDisabledReason: null, memberPaymentMethods: [],
    }] : [],
    ...MODES.map((mode) => {
      // A total equal to the limit still passes: 10000 is valid for a card mode, 10000.01 is not
      // and gets the reason as a message.
      const valid = total <= mode.paymentLimit
      return {
        ...mode,
        validPaymentMode: valid,
        defaultPaymentType: mode.paymentMode === byDefault,
        availableLimit: mode.paymentLimit,
        paymentModeDisabledReason: valid ? null : { message: `Payments of more than ${mode.paymentLimit.toLocaleString('en-US')} ${site.currency} need another method.` },
        memberPaymentMethods: methods.filter(({ paymentAccountType }) => paymentAccountType === mode.paymentMode).map((method) => savedMethod(method, exchange)),
      }
    }),
  ]
}

function secured(exchange: MemberExchange) {
  // The amount returned is the price after the discount, not the discount itself: 50000 cents left
  // become 48000, and anything up to 2000 cents becomes 0. The invoices must be open, or named
  // refuses the call. Invoices that are not for a sale are left out.
  return {
    securedFundList: named(exchange, exchange.body.invoices ?? []).filter(({ isSale }) => isSale)
      .map(({ lot, left }) => ({ lotNumber: lot!.number, secureFundDiscountAmount: amount(Math.max(0, left - SECURED_DISCOUNT)) })),
  }
}

/** What pays one entry; a refusal for what nobody has authorised. */
function payerOf({ world, member }: MemberExchange, entry: any): { method: string; last4?: string } {
  // The order decides: funds and wires need no further proof, then comes a method saved under the
  // id sent, then a card that the vault holds for the customer id, and last a wallet, which needs
  // a nonce. The last four digits are handed on because settle looks up the card's refusal by
  // them.
  const { paymentMethodCd: code, mbrPmtMthdId, customerId, nonce } = entry
  if (code === 'USE_FUNDS') return { method: 'AVAILABLE FUNDS' }
  if (code === 'WIRE') return { method: 'WIRE TRANSFER' }
  const saved = world.record(member).paymentMethods.find(({ memberPaymentMethodId }) => memberPaymentMethodId === mbrPmtMthdId)
  if (saved) return { method: saved.cardType ? `${saved.cardType} ending in ${saved.cardLast4Digits}`.toUpperCase() : code, last4: saved.cardLast4Digits }
  const card = world.cards.card(customerId, code)
  if (card) return { method: `${card.brand} ending in ${card.last4}`.toUpperCase(), last4: card.last4 }
  if (['PAYPAL', 'APLPAY', 'GPAY'].includes(code) && nonce) return { method: code }
  throw refuse('PAYMENT_METHOD_MISSING')
}

/** Sees to it that the invoices are open and that the sums add up. */
function check(exchange: MemberExchange, { invoices, payment, eventType }: any) {
  // Nothing is changed here, so both steps can run it. It returns the invoices, the total in cents
  // and the price function, and settle must book with that same function for the ledger to match
  // what was checked.
  const { world: { ledger }, member, site } = exchange
  const entries: any[] = payment?.paymentDetails ?? []
  const total = cents(payment?.paymentAmount)
  // Written as a negation so that NaN, the result of a missing amount, is refused along with zero
  // and negative amounts.
  if (!(total > 0) || entries.length === 0) throw refuse('AMOUNT_MISSING')
  const list = named(exchange, invoices ?? [])
  // One entry that is not secured, such as a card beside a wire, loses the discount for the whole
  // payment.
  const isSecured = entries.every(({ paymentMethodCd }) => SECURED.has(paymentMethodCd))
  // Whoever was not told of the discount pays the whole price.
  const takesDiscount = isSecured && (invoices ?? []).some((invoice: any) => invoice.secureFundDiscountAmount !== undefined)
  // With the discount a sale invoice of 50000 cents costs 48000, so the request must pay 480.00.
  // Other invoices keep their full price.
  const priceOf = ({ isSale, left }: Invoice) => (takesDiscount && isSale ? Math.max(0, left - SECURED_DISCOUNT) : left)
  // A deposit pays no invoice, so its total has nothing to match; for anything else at least one
  // invoice is needed and the sum must agree to the cent.
  if (eventType !== 'DEPOSIT_PAYIN' && (list.length === 0 || total !== sum(list.map(priceOf)))) throw refuse('AMOUNT_MISMATCH')
  // The entries are converted one by one and summed as whole cents, which keeps split payments
  // such as 0.10 and 0.20 equal to 0.30.
  if (sum(entries.map(({ paymentAmount }) => cents(paymentAmount))) !== total) throw refuse('AMOUNT_MISMATCH')
  const funds = entries.find(({ paymentMethodCd }) => paymentMethodCd === 'USE_FUNDS')
  if (funds && cents(funds.paymentAmount) > ledger.fundsOf(member, site)) throw refuse('AMOUNT_MISMATCH')
  // Called for its refusal alone; the payers are worked out again when the order is settled.
  entries.forEach((entry) => payerOf(exchange, entry))
  return { list, total, priceOf }
}

function initialize(exchange: MemberExchange) {
  const { body, world, member, site } = exchange
  // Must come first: the next line reads body.payment without a guard, which holds because check
  // has refused a body without payment details.
  const { list } = check(exchange, body)
  const entries: any[] = body.payment.paymentDetails
  // The limit applies to a single entry, not to the total, and a code that MODES lacks has none.
  // Exceeding it is an ordinary answer without approval, and it returns before an id is drawn or a
  // wire announced.
  const isOverLimit = entries.some(({ paymentMethodCd, paymentAmount }) =>
    Number(paymentAmount) > (MODES.find(({ paymentMode }) => paymentMode === paymentMethodCd)?.paymentLimit ?? Infinity))
  if (isOverLimit) return { paymentApproved: false, response: null }
  const isWire = entries.some(({ paymentMethodCd }) => paymentMethodCd === 'WIRE')
  const id = world.newId()
  if (isWire) world.ledger.announceWire(list)
  const response = {
    buyerNumber: member.number, memberId: body.memberId, clientReferenceId: `C-${id}`, paymentStageId: `S-${id}`, operatingCountry: site.countryCode,
    siteCode: site.code, entity: body.entity, invoices: body.invoices,
    payment: { ...body.payment, paymentDetails: entries.map((entry) => (isWire ? { ...entry, txnReferenceNum: `WT${700000 + id}` } : entry)) },
  }
  // A wire leaves no order behind, so submitting its reference is refused as not initialized. The
  // member's number is kept so that submit can tell whose order it is.
  if (!isWire) world.orders.set(response.clientReferenceId, { member: member.number })
  return { paymentApproved: true, ...isWire && { transactionSuccessful: true }, response }
}

/** Each order is paid once: who sends it again is told what happened the first time. */
function submit(exchange: MemberExchange) {
  const { body, world, member, site } = exchange
  // An order of another member is refused in the same way as an unknown one.
  const order = world.orders.get(String(body.clientReferenceId))
  if (!order || order.member !== member.number) throw refuse('PAYMENT_NOT_INITIALIZED')
  // The first answer stays with the order, a refused card included, so a repeated call books
  // nothing twice. When settle throws, nothing is assigned and the order can be submitted again.
  order.answer ??= settle(exchange)
  return order.answer

  function settle({ world: { ledger } }: MemberExchange) {
    // Checked anew because an invoice may have been paid, or the funds used, since initialize.
    const { list, total, priceOf } = check(exchange, body)
    const entries: any[] = body.payment.paymentDetails
    const payers = entries.map((entry) => payerOf(exchange, entry))
    // One refused card stops the whole payment. This has to precede the loop below, which takes
    // funds and saves cards.
    const refusal = payers.map(({ last4 }) => refusalOf(last4)).find(Boolean)
    if (refusal) return { transactionSuccessful: false, response: { errorCode: refusal } }
    for (const { paymentMethodCd, paymentAmount, saveCardOnFile, customerId, nonce, firstName, lastName, email, billingAddress } of entries) {
      if (paymentMethodCd === 'USE_FUNDS') ledger.useFunds(member, site, cents(paymentAmount))
      if (saveCardOnFile && (customerId || nonce)) world.saveCard(member, { paymentAccountType: paymentMethodCd, firstName, lastName, ...nonce && { email }, billingAddress: [billingAddress] }, customerId)
    }
    const method = payers.map((payer) => payer.method).join(', ')
    // A deposit credits the total to the member; otherwise the invoices are paid at the price that
    // check compared, discount included.
    if (body.eventType === 'DEPOSIT_PAYIN') ledger.addDeposit(member, site, total, method)
    else ledger.pay(member, site, list.map((invoice) => ({ invoice, amount: priceOf(invoice) })), method)
    return {
      transactionSuccessful: true,
      response: {
        invoices: list.map((invoice) => ({
          invoiceNumber: String(invoice.number), lotNumber: invoice.lot?.number, invoiceDescription: invoice.text,
          invoiceType: invoice.lot ? 'LOT' : 'MISC', vin: invoice.lot?.vin, appliedAmount: amount(priceOf(invoice)),
        })),
        payment: body.payment,
      },
    }
  }
}

/** What a payment type needs before it can be authorised: a key for cards, a text for the sheets of the wallets. */
export const paymentKey = ({ world, body }: MemberExchange) => ({
  status: 'SUCCESS',
  response: isCard(body.paymentMethod) ? { jwk: world.cards.publicKey() } : `wallet-${world.newId()}`,
  appleMerchantIdentifier: 'merchant.sandbox', googleMerchantIdentifier: 'sandbox', merchantName: 'Sandbox Auctions',
})

export const checkoutRoutes: Routes = {
  'POST /billing-api/v1/payment/selected-invoice-summary': forMember(summary),
  'POST /billing-api/v1/payment/payment-modes': forMember(modes),
  'POST /billing-api/v1/payment/secured-fund-discount': forMember(secured),
  'POST /billing-api/v1/payment/generate-token': forMember(paymentKey),
  'POST /billing-api/v1/payment/initialize': forMember(initialize),
  'POST /billing-api/v1/payment/submit': forMember(submit),
}
