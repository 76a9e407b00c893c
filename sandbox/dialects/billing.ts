/*
 * Answers the billing requests of members: balances, invoices, payments, deposits, refunds, a PDF
 * of an invoice and an estimate of fees. Handlers read the ledger for one member on one site,
 * narrow the rows by the filters in the request body, and reshape them into the field names of the
 * service. The ledger counts in cents, and amounts are turned into whole units only when a row is
 * written. Bad requests end in a thrown Refused, and only the refund handler asks the ledger to
 * change something.
 */
import { isoSeconds } from '../data/clock'
import type { Deposit, Invoice } from '../data/ledger'
import { lotName, type Lot } from '../data/lots'
import type { Member } from '../data/members'
import { forMember, Refused, type Exchange, type Routes } from '../server/exchange'
import { lotPictures } from './lotPictures'
import { makePdf } from './pdf'

/**
 * Handlers that take this type read member without a null check, so register them through
 * forMember.
 */
export type MemberExchange = Exchange & { member: Member }

/** Dates of invoices are American on every site. */
const american = (date: Date) =>
  `${String(date.getUTCMonth() + 1).padStart(2, '0')}/${String(date.getUTCDate()).padStart(2, '0')}/${date.getUTCFullYear()}`
/** The services write amounts in whole units of the currency. */
export const amount = (cents: number) => Math.round(cents) / 100
/**
 * Starts from 0, so an empty list sums to 0. Add up cents first and convert the sum once, or
 * fractions of a unit pile up as floating point errors.
 */
export const sum = (amounts: number[]) => amounts.reduce((total, each) => total + each, 0)

/**
 * Called only for the invoice of a sale. The transporter kept under the lot number is an email
 * address, and without one the type, stage and address all stay empty texts.
 */
function pickup({ world, member }: MemberExchange, lot: Lot, invoice: Invoice) {
  const driver = world.record(member).transporters.get(lot.number)
  return {
    // Nobody fetches what is not paid.
    lotDeliveryEligible: invoice.status === 'PD' ? 'enabled' : 'disabled',
    deliveryType: driver ? 'TRANSPORTER_PICKUP' : '',
    deliveryStatus: driver ? world.ledger.pickupStage(lot) : '',
    deliveryDriverEmail: driver ?? '',
  }
}

export function invoiceRow(invoice: Invoice, exchange: MemberExchange) {
  const { address, member, world, site } = exchange
  // A lot may also carry invoices that are not its sale. Those name the lot in their description
  // but get no pickup status.
  const { lot, text, at, due, status, left, total, isSale } = invoice
  // Spreading an undefined lot adds nothing, so a MISC row simply lacks the vehicle fields. An
  // invoice with a lot must also have a sale on that lot, because its start is read without a
  // check.
  return {
    invoiceNumber: String(invoice.number),
    invoiceType: lot ? 'LOT' : 'MISC',
    invoiceStatus: status,
    invoiceDescription: lot && !isSale ? `${text}: ${lotName(lot)}` : text,
    title: lot ? lotName(lot) : 'MISC',
    invoiceDate: american(at),
    dueDate: american(due),
    balanceDue: amount(left),
    totalAmount: amount(total),
    originalInvoiceAmount: amount(total),
    pastDue: world.ledger.isOverdue(invoice),
    currencyCode: site.currency,
    buyerNumber: member.number,
    ...(lot && {
      auctionDate: american(lot.sale!.start),
      lotNumber: lot.number,
      vin: lot.vin,
      damageDesc: lot.damage.name,
      titleState: lot.yard.stateCode,
      titleDesc: lot.title[2],
      hasKeys: lot.hasKeys,
      yardNumber: lot.yard.number,
      yardName: lot.yard.name,
      llY: lot.outcome?.leftYardAt ? american(lot.outcome.leftYardAt) : '',
      thumbnail: `http://${lotPictures(address, lot).small}`,
      ...(isSale && { deliveryOrPickupStatus: pickup(exchange, lot, invoice) }),
    }),
  }
}

/**
 * Filters arrive as lists, of which only the first entry counts. A missing filter becomes an empty
 * text, so callers can use includes and matchAll without checks.
 */
const inFilter = (body: any, name: string) => String(body.filter?.[name]?.[0] ?? '')

/** "dateRange:2024-05-01T00:00:00ZTO2024-05-31T23:59:59Z" */
function inRange(text: string): (date: Date) => boolean {
  // The first timestamp found is the start and the second the end, both inclusive. Text without
  // timestamps lets every date through, and a single timestamp leaves the end open.
  const [from, to] = [...text.matchAll(/\d{4}-\d\d-\d\dT\d\d:\d\d:\d\dZ/g)].map(([date]) => Date.parse(date))
  return (date) => (from === undefined || date.getTime() >= from) && (to === undefined || date.getTime() <= to)
}

function paged<Row>(body: any, rows: readonly Row[]): Row[] {
  // Pages count from 1. A missing, unreadable or lower number becomes page 1, and page 2 with the
  // default size takes rows 20 to 39 by index. A page past the end is empty.
  const page = Math.max(1, Number(body.pageNumber) || 1)
  const size = Number(body.pageSize) || 20
  return rows.slice((page - 1) * size, page * size)
}

function invoices(exchange: MemberExchange) {
  const { world: { ledger }, member, site, body } = exchange
  const type = inFilter(body, 'INVTYP')
  // The range may come under either name. Joined together, whichever is filled supplies the dates,
  // and INVDT wins if both are.
  const fits = inRange(inFilter(body, 'INVDT') + inFilter(body, 'DTRNG'))
  // One request lists either paid or unpaid invoices, never both. PASTDUE narrows only the unpaid
  // ones.
  const paid = type.includes('CLOSED') || inFilter(body, 'INVSTS').includes('PD')
  const sign = String(body.sort?.[0] ?? '').includes('desc') ? -1 : 1
  // filter makes a new array, so the sort that follows leaves the ledger's own order alone.
  const list = ledger.invoices(member, site)
    .filter((invoice) => (invoice.status === 'PD') === paid && fits(invoice.at) && (paid || !type.includes('PASTDUE') || ledger.isOverdue(invoice)))
    .sort((one, other) => sign * (one.at.getTime() - other.at.getTime()))
  // The total is counted before paging, so that the caller can work out the number of pages.
  return { totalCount: list.length, invoiceSummary: paged(body, list).map((invoice) => invoiceRow(invoice, exchange)) }
}

function history({ world, member, site, body }: MemberExchange) {
  const fits = inRange(inFilter(body, 'DTRNG'))
  const payments = world.ledger.account(member, site).payments.filter(({ at }) => fits(at))
  // A payment may be spread over several invoices. Its amount is the sum of its parts in cents,
  // and the parts go out one by one as distributions.
  return paged(body, payments).map(({ at, method, parts }) => ({
    paymentAmount: amount(sum(parts.map((part) => part.amount))),
    paymentCurrencyCode: site.currency,
    paymentTypeDescription: method,
    paymentDetails: [{ paymentDate: isoSeconds(at), paymentTypeDescription: method }],
    paymentDistributions: parts.map((part) => ({
      billNumber: part.invoice.lot?.number ?? part.invoice.number,
      invoiceType: part.invoice.lot ? 'LOT' : 'MISC',
      description: part.invoice.text,
      appliedAmount: amount(part.amount),
      appliedCurrency: site.currency,
    })),
  }))
}

function depositRow({ at, amount: paid, method, refunds }: Deposit) {
  // Any refund, even a partial one, sets refunded. A deposit of 40000 cents with 15000 paid back
  // lists 400 and then -150.
  return {
    transactionDate: isoSeconds(at),
    description: 'Deposit',
    transactionType: 'CREDIT',
    transactionAmount: amount(paid),
    paymentDetails: { paymentMode: method, paymentDate: isoSeconds(at), paymentAmount: amount(paid) },
    refunded: refunds.length > 0,
    depositPaymentDetailsDTOList: [
      { paymentAmount: amount(paid), paymentDate: isoSeconds(at) },
      ...refunds.map((refund) => ({ paymentAmount: -amount(refund.amount), paymentDate: isoSeconds(refund.at) })),
    ],
  }
}

function deposits({ world, member, site, body }: MemberExchange) {
  const fits = inRange(inFilter(body, 'DTRNG'))
  const account = world.ledger.account(member, site)
  // Deposits come in as credits and their use for invoices as debits, merged into one list with
  // the newest first. The whole list goes out without paging. Sorting compares the ISO texts,
  // whose order is the order in time.
  return [
    ...account.deposits.map(depositRow),
    ...account.applied.map(({ at, amount: applied, invoice }) => ({
      transactionDate: isoSeconds(at),
      description: 'Applied to invoice',
      transactionType: 'DEBIT',
      transactionAmount: amount(applied),
      invoicesPaid: {
        paymentAmount: amount(applied), invoiceNumber: invoice.number, invoiceDescription: invoice.text,
        invoiceDateTime: isoSeconds(invoice.at), paymentAppliedDateTime: isoSeconds(at),
        additionDetails: { lotNumber: invoice.lot?.number, lotDescription: invoice.lot ? lotName(invoice.lot) : '' },
      },
    })),
  ].filter(({ transactionDate }) => fits(new Date(transactionDate)))
    .sort((one, other) => (one.transactionDate < other.transactionDate ? 1 : -1))
}

function refund({ world: { ledger }, member, site, body }: MemberExchange) {
  // Rounding is needed because 19.99 * 100 falls just short of 1999 in floating point.
  const asked = Math.round(Number(body.amount) * 100)
  // The test is written as a negation so that NaN, from a missing or unreadable amount, is refused
  // as well.
  if (!(asked > 0) || asked > ledger.depositOf(member, site)) throw new Refused(400, [{ code: 'INVALID_AMOUNT' }])
  if (!ledger.mayRefund(member, site)) return { depositRefundStatus: 'FAILED' }
  // The ledger may pay back less than was asked. If 30000 of 50000 cents come back the answer is
  // PARTIALLY_REFUNDED, while nothing at all is an error.
  const refunded = ledger.refund(member, site, asked)
  if (refunded === 0) throw new Refused(400, [{ code: 'FOUND_NON_ONLINE_TRANSACTION' }])
  return { depositRefundStatus: refunded === asked ? 'FULLY_REFUNDED' : 'PARTIALLY_REFUNDED' }
}

/** The price of a vehicle is kept under its lot, everything else under the invoice's own number. */
function document({ world, member, site, body }: MemberExchange) {
  // Both sides are compared as text, so the number may arrive as a number or a string.
  const invoice = world.ledger.invoices(member, site).find(({ number, lot, isSale }) => String(isSale ? lot!.number : number) === String(body.invoiceNumber))
  // This comes before the check for a missing invoice, so an unknown number answers successful:
  // false here instead of a 400.
  if (body.outputType === 'E') return { successful: Boolean(invoice) && String(body.emailAddress ?? '').includes('@') }
  if (!invoice) throw new Refused(400, [{ code: 'INVOICE_NOT_FOUND' }])
  const { lot, total, left, at, text } = invoice
  // Takes cents, as total and left are. The price in an outcome is in whole units, which is why it
  // is multiplied by 100 below. 116400 cents in USD read "$1,164.00 USD".
  const money = (cents: number) => `${amount(cents).toLocaleString('en-US', { style: 'currency', currency: site.currency })} ${site.currency}`
  // The document itself is the answer: its bytes as one text.
  return makePdf(`Invoice ${body.invoiceNumber}`, [
    american(at), '', text, ...lot ? [`VIN ${lot.vin}`, lot.yard.name, ''] : [''],
    ...invoice.isSale ? [`Winning bid: ${money(lot!.outcome!.price * 100)}`, `Fees: ${money(total - lot!.outcome!.price * 100)}`] : [],
    `Invoice amount: ${money(total)}`, `Balance due: ${money(left)}`,
  ]).toString('base64')
}

/** Fees of the sites on which a buyer may ask for them beforehand. */
function estimate({ body }: Exchange) {
  const price = Number(body.salePrice) || 0
  const round = (value: number) => Math.round(value * 100) / 100
  // The buyer fee stays at 45 up to a price of 750, and a price of exactly 500 still pays the
  // lower internet fee.
  const fees: [string, number][] = [['BUYER FEE', Math.max(45, price * 0.06)], ['INTERNET BID FEE', price > 500 ? 55 : 25], ['LOT RETRIEVAL FEE', 20]]
  const net = sum(fees.map(([, fee]) => fee))
  const [vatCharge, vatSalesCharge] = [net * 0.2, price * 0.2]
  // Sums stay unrounded until they are written out. A price of 1000 gives fees of 60 + 55 + 20 =
  // 135, VAT of 27 on them and a total of 1162, or 1362 with the 200 of VAT on the sale.
  const total = price + net + vatCharge
  return {
    salePrice: price, vatCharge: round(vatCharge), vatSalesCharge: round(vatSalesCharge), total: round(total), totalSalesVat: round(total + vatSalesCharge),
    pricingBreakDown: fees.map(([description, fee]) => ({ description, totalPrice: round(fee) })),
  }
}

/**
 * The estimate is the one route here that is not wrapped in forMember, so guests can call it too.
 * A routing number of the wrong form gets an empty object, not an error.
 */
export const billingRoutes: Routes = {
  'POST /billing-api/v1/payment/balance-summary': forMember(({ world, member, site }) => {
    const { ledger } = world
    const owed = ledger.owed(member, site)
    // isOverdue is passed without its object, so it must not depend on this. The overdue invoices
    // are a subset of the owed ones, and their sum is already contained in outstandingCharges.
    const overdue = owed.filter(ledger.isOverdue)
    return {
      currencyCode: site.currency,
      outstandingCharges: amount(sum(owed.map(({ left }) => left))),
      overdueCharges: amount(sum(overdue.map(({ left }) => left))),
      totalOverdueChargesInvoices: overdue.length,
      depositOnFile: amount(ledger.depositOf(member, site)),
      unappliedFunds: amount(ledger.fundsOf(member, site)),
      preliminaryBidCount: world.openBids(member, site).length,
      enableDepositRefunds: ledger.mayRefund(member, site),
    }
  }),
  'POST /billing-api/v1/payment/unpaid-invoice-summary': forMember(invoices),
  'POST /billing-api/v1/payment/payment_history': forMember(history),
  'POST /billing-api/v1/payment/deposits_funds': forMember(deposits),
  'POST /billing-api/v1/payment/unapplied_funds': forMember(({ world, member, site, body }) => {
    const fits = inRange(inFilter(body, 'DTRNG'))
    // Payments that are used up are dropped before paging, so they leave no gaps in a page.
    const funds = world.ledger.account(member, site).funds.filter(({ at, left }) => left > 0 && fits(at))
    return paged(body, funds).map(({ id, at, original, left, method }) => ({
      paymentId: id, paymentDateTime: isoSeconds(at), originalPaymentAmount: amount(original), unappliedFundsAmount: amount(left),
      paymentDetails: [{ paymentMode: method, paymentDate: isoSeconds(at), paymentTypeDescription: method }],
    }))
  }),
  'POST /billing-api/v1/payment/print-and-email': forMember(document),
  'POST /billing-api/v1/payment/payment_refund': forMember(refund),
  'POST /billing-api/v1/payment/epay-validate-routing-number': forMember(({ body }) =>
    (/^[0-3]\d{8}$/.test(String(body.routingNo)) ? { bankName: 'First Sandbox Bank' } : {})),
  'POST /billing-api/v2/pricing/calculator-uk': estimate,
}
