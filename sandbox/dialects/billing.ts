import { DAY } from '../data/clock'
import { lotName, type Lot } from '../data/lots'
import type { Member } from '../data/members'
import { forMember, Refused, type Exchange, type Routes } from '../server/exchange'
import { totalDue } from './biddingFacts'
import { lotPictures } from './lotPictures'
import { makePdf } from './pdf'

type MemberExchange = Exchange & { member: Member }

/** Dates of invoices are American on every site. */
const american = (date: Date) =>
  `${String(date.getUTCMonth() + 1).padStart(2, '0')}/${String(date.getUTCDate()).padStart(2, '0')}/${date.getUTCFullYear()}`
const round = (amount: number) => Math.round(amount * 100) / 100
const pastDue = (lot: Lot) => !lot.outcome!.paidAt && lot.outcome!.at.getTime() < Date.now() - 2 * DAY

function invoice(lot: Lot, { address, member, world }: MemberExchange) {
  const outcome = lot.outcome!
  const transporter = world.record(member).transporters.get(lot.number)
  return {
    invoiceNumber: String(outcome.invoice),
    invoiceType: 'VEH',
    invoiceStatus: outcome.paidAt ? 'PD' : 'INV',
    invoiceDescription: lotName(lot),
    title: lotName(lot),
    invoiceDate: american(outcome.at),
    dueDate: american(new Date(outcome.at.getTime() + 2 * DAY)),
    auctionDate: american(lot.sale!.start),
    balanceDue: outcome.paidAt ? 0 : totalDue(lot),
    totalAmount: totalDue(lot),
    pastDue: pastDue(lot),
    currencyCode: lot.site.currency,
    lotNumber: lot.number,
    vin: lot.vin,
    damageDesc: lot.damage.name,
    titleState: lot.yard.stateCode,
    titleDesc: lot.title[2],
    hasKeys: lot.hasKeys,
    yardNumber: lot.yard.number,
    yardName: lot.yard.name,
    llY: lot.yard.name,
    thumbnail: `http://${lotPictures(address, lot).small}`,
    buyerNumber: member.number,
    deliveryOrPickupStatus: {
      lotDeliveryEligible: 'enabled',
      deliveryType: transporter ? 'TRANSPORTER_PICKUP' : '',
      deliveryStatus: transporter ? 'ORDERED' : '',
      deliveryDriverEmail: transporter ?? '',
    },
  }
}

const inFilter = (body: any, name: string) => String(body.filter?.[name]?.[0] ?? '')

/** "dateRange:2024-05-01T00:00:00ZTO2024-05-31T23:59:59Z" */
function inRange(text: string): (date: Date) => boolean {
  const [from, to] = [...text.matchAll(/\d{4}-\d\d-\d\dT\d\d:\d\d:\d\dZ/g)].map(([date]) => Date.parse(date))
  return (date) => (from === undefined || date.getTime() >= from) && (to === undefined || date.getTime() <= to)
}

function invoices(exchange: MemberExchange) {
  const { world, member, site, body } = exchange
  const type = inFilter(body, 'INVTYP')
  const fits = inRange(inFilter(body, 'INVDT') + inFilter(body, 'DTRNG'))
  const closed = type.includes('CLOSED')
  const list = world.won(member, site).filter((lot) => {
    const { paidAt, at } = lot.outcome!
    return Boolean(paidAt) === closed && (!type.includes('PASTDUE') || pastDue(lot)) && fits(at)
  }).sort((one, other) => (closed ? -1 : 1) * (one.outcome!.at.getTime() - other.outcome!.at.getTime()))
  const page = Math.max(1, Number(body.pageNumber) || 1)
  const size = Number(body.pageSize) || 20
  return { totalCount: list.length, invoiceSummary: list.slice((page - 1) * size, page * size).map((lot) => invoice(lot, exchange)) }
}

function history({ world, member, site, body }: MemberExchange) {
  const fits = inRange(inFilter(body, 'DTRNG'))
  const page = Math.max(1, Number(body.pageNumber) || 1)
  return world.won(member, site).filter(({ outcome }) => outcome!.paidAt && fits(outcome!.paidAt))
    .sort((one, other) => other.outcome!.paidAt!.getTime() - one.outcome!.paidAt!.getTime())
    .slice((page - 1) * 20, page * 20)
    .map((lot) => ({
      paymentAmount: totalDue(lot),
      paymentDetails: [{ paymentDate: american(lot.outcome!.paidAt!), paymentTypeDescription: 'WIRE TRANSFER' }],
      paymentDistributions: [{
        invoiceNumber: String(lot.outcome!.invoice), lotNumber: lot.number, invoiceDescription: lotName(lot), paymentAmount: totalDue(lot),
      }],
    }))
}

function selected({ world, member, site, body }: MemberExchange) {
  const numbers = new Set((body.invoices ?? []).map((entry: any) => String(entry.invoiceNumber)))
  const due = world.won(member, site).filter((lot) => !lot.outcome!.paidAt)
  return body.payAllOpenInvoices ? due : due.filter((lot) => numbers.has(String(lot.outcome!.invoice)))
}

const MODES = [
  { paymentMode: 'CRDCARD', paymentType: 'CRDCARD', secured: false, defaultPaymentType: true, paymentLimit: 5000, availableLimit: 5000 },
  { paymentMode: 'WIRE', paymentType: 'WIRE', secured: true, defaultPaymentType: false, paymentLimit: 250000, availableLimit: 250000 },
  { paymentMode: 'USE_FUNDS', paymentType: 'USE_FUNDS', secured: true, defaultPaymentType: false, paymentLimit: 400, availableLimit: 400 },
]

const day = (daysAgo: number) => american(new Date(Date.now() - daysAgo * DAY))

export const billingRoutes: Routes = {
  'POST /billing-api/v1/payment/balance-summary': forMember(({ world, member, site }) => {
    const due = world.won(member, site).filter((lot) => !lot.outcome!.paidAt)
    const late = due.filter(pastDue)
    const sum = (lots: Lot[]) => round(lots.reduce((total, lot) => total + totalDue(lot), 0))
    return {
      currencyCode: site.currency,
      outstandingCharges: sum(due),
      overdueCharges: sum(late),
      totalOverdueChargesInvoices: late.length,
      depositOnFile: member.busy ? 400 : 0,
      unappliedFunds: member.busy ? 150 : 0,
      preliminaryBidCount: world.openBids(member, site).length,
      enableDepositRefunds: Boolean(member.busy),
    }
  }),
  'POST /billing-api/v1/payment/unpaid-invoice-summary': forMember(invoices),
  'POST /billing-api/v1/payment/payment_history': forMember(history),
  'POST /billing-api/v1/payment/deposits_funds': forMember(({ member }) => (member.busy ? [
    { transactionDate: day(40), description: 'Security deposit', transactionType: 'CREDIT', transactionAmount: 400, refunded: false,
      paymentDetails: { paymentMode: 'CREDIT CARD', paymentDate: day(40), paymentAmount: 400 }, depositPaymentDetailsDTOList: [{ paymentAmount: 400, paymentDate: day(40) }] },
  ] : [])),
  'POST /billing-api/v1/payment/unapplied_funds': forMember(({ member, body }) => (member.busy && Number(body.pageNumber ?? 1) === 1 ? [
    { paymentId: 9001, paymentDateTime: day(12), originalPaymentAmount: 500, unappliedFundsAmount: 150, paymentDetails: [{ paymentDate: day(12), paymentTypeDescription: 'WIRE TRANSFER' }] },
  ] : [])),
  'POST /billing-api/v1/payment/print-and-email': forMember(({ body }) => {
    if (body.outputType === 'E') return { successful: String(body.emailAddress ?? '').includes('@') }
    // The document itself is the answer: its bytes as one text.
    return makePdf(`Invoice ${body.invoiceNumber}`, ['Sandbox Auctions', `Yard ${body.yardNumber ?? ''}`]).toString('base64')
  }),
  'POST /billing-api/v1/payment/payment_refund': forMember(({ body }) => {
    if (!(Number(body.amount) > 0)) throw new Refused(400, [{ code: 'FOUND_NON_ONLINE_TRANSACTION' }])
    return { depositRefundStatus: Number(body.amount) >= 400 ? 'FULLY_REFUNDED' : 'PARTIALLY_REFUNDED' }
  }),
  'POST /billing-api/v1/payment/epay-validate-routing-number': forMember(({ body }) =>
    (/^[0-3]\d{8}$/.test(String(body.routingNo)) ? { bankName: 'First Sandbox Bank' } : {})),

  'POST /billing-api/v1/payment/payment-modes': forMember(({ site, body, world, member }) => MODES
    .filter(({ paymentMode }) => !(body.paymentModesRequest === 'deposit' && paymentMode === 'USE_FUNDS'))
    .map((mode) => ({
      ...mode,
      validPaymentMode: true,
      paymentModeDisabledReason: null,
      memberPaymentMethods: mode.paymentMode !== 'CRDCARD' ? [] : [{
        pmtAcctType: 'CRDCARD', mbrPmtMthdId: 501, pmtAcctName: `${member.firstName} ${member.lastName}`, pmtAcctNumber: '4242', isExpired: false,
        currencyCode: site.currency, pmtAcctDtls: { cardLast4Digits: '4242', cardType: 'VISA', cardExpirationMonth: '12', cardExpirationYear: String(new Date(world.started).getUTCFullYear() + 2) },
        billingAddress: { addressLine1: '4800 Elm Street', addressLine2: '', city: 'Dallas', state: 'TX', zip1: '75226' },
      }],
    }))),
  'POST /billing-api/v1/payment/selected-invoice-summary': forMember((exchange) => {
    const list = selected(exchange).map((lot) => invoice(lot, exchange))
    return { balanceDueTotal: round(list.reduce((total, { balanceDue }) => total + balanceDue, 0)), invoiceList: list }
  }),
  'POST /billing-api/v1/payment/secured-fund-discount': forMember(({ body }) => ({
    securedFundList: (body.invoices ?? []).map((entry: any) => ({ invoiceNumber: entry.invoiceNumber, lotNumber: entry.lotNumber, discountAmount: 20 })),
  })),
  'POST /billing-api/v1/payment/generate-token': forMember(() => ({ status: 'SUCCESS', response: { jwk: { kid: 'sandbox-key', kty: 'RSA' } } })),
  'POST /billing-api/v1/payment/initialize': forMember(({ body, world, site }) => ({
    paymentApproved: true,
    response: {
      buyerNumber: body.entity?.buyerNumber, memberId: body.memberId, clientReferenceId: `C-${world.newId()}`, paymentStageId: `S-${world.newId()}`,
      operatingCountry: site.countryCode, siteCode: site.code, entity: body.entity, invoices: body.invoices, payment: body.payment,
    },
  })),
  'POST /billing-api/v1/payment/submit': forMember((exchange) => {
    for (const lot of selected(exchange)) exchange.world.pay(lot)
    return { transactionSuccessful: true, response: { paymentId: exchange.world.newId() } }
  }),
  'POST /billing-api/v2/pricing/calculator-uk': ({ body }) => {
    const price = Number(body.salePrice) || 0
    const lines: [string, number][] = [['Sale price', price], ['Member fee', Math.max(45, price * 0.06)], ['Virtual bid fee', price > 500 ? 55 : 25]]
    const net = lines.reduce((total, [, amount]) => total + amount, 0)
    return [...lines, ['VAT on fees', (net - price) * 0.2] as const].map(([description, totalPrice]) => ({ description, totalPrice: round(totalPrice) }))
  },
}

