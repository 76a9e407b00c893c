import { currencyFormat } from '../../i18n/currencyFormat'
import { i18n } from '../../i18n/i18n'
import type { LotListItem, PaymentListItem } from '../../services/lotListRecords'
import { SITE_CODES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { Tone } from '../../ui/theme'
import type { ListPage } from './listPages'

export type MemberRowSite = Pick<
  SiteDefinition,
  'siteCode' | 'defaultCurrencyCode' | 'isGlobalStack' | 'lotList' | 'lotswon' | 'paymentHistory' | 'search'
>

export interface DocumentRequest {
  docType: 'MBRINV' | 'GTPASS'
  entityType?: string
  invoiceNumber?: number | string
  screenTitle: string
}

export type PinRequestType = 'generatePin' | 'regeneratePin' | 'sendToTransporter'

/** What a member can do from a row, beside opening it. */
export type RowLink = { text: string; label?: string } & (
  | { opens: 'document'; document: DocumentRequest }
  | { opens: 'pinRequest'; type: PinRequestType }
  | { opens: 'transporter'; hasTransporter: boolean }
  | { opens: 'pickupEvents' }
  | { opens: 'coeStatus'; status: string }
  | { opens: 'documentStatus'; status: string }
)

export interface RowAmount {
  label: string
  text: string
  /** Still to be paid. */
  isDue?: boolean
}

export interface MemberRow {
  title: string
  lines: string[]
  amounts: RowAmount[]
  status?: { text: string; tone: Tone }
  links: RowLink[]
}

type Row = LotListItem | PaymentListItem

const translate = (key: string) => i18n.translate(key)
const line = (label: string, value: string | number | undefined) => (value ? [`${translate(label)}: ${value}`] : [])
const isAt = ({ siteCode }: MemberRowSite, ...codes: (keyof typeof SITE_CODES)[]) => codes.some((code) => siteCode === SITE_CODES[code])

/** Rows of different services name their currency differently; an amount never goes without one. */
export function currencyOf(row: object | undefined, site: MemberRowSite): string {
  const { currencyCode, currency_code, currency } = (row ?? {}) as { currencyCode?: string; currency_code?: string; currency?: string }
  return currencyCode || currency_code || currency || site.defaultCurrencyCode || ''
}

const withCode = (amount: string, currency: string) => `${amount} ${currencyFormat.specialCodes(currency, true)}`.trim()
export const wholeAmount = (amount: number | undefined, currency: string) => withCode(i18n.formatCurrency(amount, currency), currency)
export const exactAmount = (amount: number | string | undefined, currency: string) =>
  withCode(i18n.formatCurrencyForLotWonLost(amount, currency), currency)

// Lots that the member has bid on

type BidFacts = Pick<LotListItem, 'isBuyerHighBiddder' | 'isUserOutBid' | 'isBuyerOutBid' | 'bidStatus'>

/** How the member's bid stands, by the first rule that holds. */
export function bidStanding(lot: BidFacts, site: MemberRowSite): MemberRow['status'] {
  const { awaitingApproval, awaitingSellerResponse, sellerCountered, pendingApproval, isSold } = lot.bidStatus ?? {}
  const inFinland = isAt(site, 'QXVLFI')
  const waits = !isSold || inFinland
  const rules: [holds: boolean | undefined, key: string, tone: Tone][] = [
    [lot.isBuyerHighBiddder && !awaitingApproval && !awaitingSellerResponse, 'bidStatus.winning', 'success'],
    [lot.isBuyerOutBid ?? lot.isUserOutBid, 'bidStatus.outbid', 'danger'],
    [awaitingSellerResponse, 'bidStatus.awaiting', 'warning'],
    [sellerCountered, 'bidStatus.sellerCount', 'info'],
    [isSold && awaitingApproval, inFinland ? 'bidStatus.awaitingApproval' : 'bidStatus.N', inFinland ? 'warning' : 'neutral'],
    [pendingApproval && waits, 'bidStatus.L', 'info'],
    [awaitingApproval && waits, 'bidStatus.awaitingApproval', inFinland ? 'warning' : 'neutral'],
  ]
  const rule = rules.find(([holds]) => holds)
  return rule && { text: translate(rule[1]), tone: rule[2] }
}

const PAYMENT_STATUS: Record<number, [key: string, tone: Tone] | undefined> = {
  1: ['paymentStatus.payNow', 'danger'],
  2: ['paymentStatus.paid', 'success'],
  3: ['paymentStatus.paymentPending', 'warning'],
  4: ['paymentStatus.increaseBid', 'info'],
}

/** Brokers' bidders do not pay themselves. */
function paymentStanding({ paymentStatus = 0 }: LotListItem, roles: readonly string[] = []): MemberRow['status'] {
  const status = PAYMENT_STATUS[paymentStatus]
  if (!status || !roles.length || roles.includes('ROLE_BROKER_BIDDER')) return undefined
  return { text: translate(status[0]), tone: status[1] }
}

const MAXIMUM: Partial<Record<ListPage, string>> = { MYBIDS: 'global.yourMaxBid', LOTSLOST: 'global.lastBid' }

function lotAmounts(lot: LotListItem, page: ListPage, site: MemberRowSite): RowAmount[] {
  const currency = currencyOf(lot, site)
  const currentBid = { label: translate('global.currentBid'), text: wholeAmount(lot.displayBidAmount ?? lot.totalAmount, currency) }
  const { awaitingApproval, awaitingSellerResponse, sellerCountered } = lot.bidStatus ?? {}
  if (awaitingApproval || awaitingSellerResponse || sellerCountered) return [currentBid]

  // The global stack's sale price is the member's maximum, which may be more than the lot was sold for.
  const salePrice = (site.isGlobalStack && lot.awardedHighBid) || lot.lotsWonSalePrice
  const amount = (page === 'LOTSWON' ? salePrice : lot.userMaxBid) || lot.displayBidAmount
  const label = translate(MAXIMUM[page] ?? 'paymenthistory.invoiceAmount')
  const amounts: RowAmount[] = amount === undefined ? [] : [{ label, text: exactAmount(amount, currency) }]
  if (page === 'LOTSWON' && (isAt(site, 'QXVLDE', 'QXVLES') || (isAt(site, 'QXVLFI') && !lot.paidFlag))) {
    amounts.push({ label: translate('global.total'), text: exactAmount(lot.totalAmount ?? 0, currency), isDue: !lot.paidFlag })
  }
  if (page === 'MYBIDS') amounts.push(lot.isSealed === 'Y' ? { ...currentBid, text: translate('global.sealed') } : currentBid)
  return amounts
}

/** Invoice and gate pass, on the sites that show them here. */
function documentLinks(row: Row, page: ListPage, site: MemberRowSite): RowLink[] {
  if (!site.lotList?.showInvoiceLink) return []
  const { entity, invoice_number } = row
  const isPaid = 'paidFlag' in row && row.paidFlag
  const link = (text: string, docType: DocumentRequest['docType'], invoiceNumber: DocumentRequest['invoiceNumber']): RowLink => ({
    text, opens: 'document', document: { docType, entityType: entity, invoiceNumber, screenTitle: text },
  })
  const isReceipt = isAt(site, 'QXVLFI') && (isPaid || page === 'GS_PAYMENT_HISTORY')
  const billId = 'billId' in row ? row.billId : undefined
  return [
    link(translate(isReceipt ? 'receipt' : 'invoice'), 'MBRINV', billId || invoice_number),
    ...(isPaid ? [link(translate('gatepass'), 'GTPASS', invoice_number)] : []),
  ]
}

function wonLotLinks(lot: LotListItem, site: MemberRowSite): RowLink[] {
  const { coeStatus } = lot
  const showsCoe = site.lotswon?.showCoe && !isAt(site, 'QXVLFI') && coeStatus
  return [
    ...documentLinks(lot, 'LOTSWON', site),
    ...(showsCoe ? [{ label: translate('coe.status'), text: translate(coeStatus) || coeStatus, opens: 'coeStatus', status: coeStatus } as const] : []),
  ]
}

/** A lot of the bids, the lots won or the lots lost. */
export function describeLot(lot: LotListItem, page: ListPage, site: MemberRowSite, roles?: readonly string[]): MemberRow {
  const { postSaleDocStatus } = lot
  const grade = parseFloat(lot.conditionReporting ?? '')
  const showsGrade = site.search?.listviewrow.staticRowDetails.conditionReporting && grade > 0
  return {
    title: lot.lotDescription ?? '',
    lines: [
      ...line('global.lot', lot.lotNumber),
      ...(lot.yardName ? [lot.yardName] : []),
      ...(isAt(site, 'QXVLFI') && page !== 'LOTSLOST' ? line('paymenthistory.lotLeftLocation', lot.lot_left_yard_date_utc) : []),
      ...(showsGrade ? line('myBids.conditionReporting', grade.toFixed(1)) : []),
    ],
    amounts: lotAmounts(lot, page, site),
    status: page === 'MYBIDS' ? bidStanding(lot, site) : page === 'LOTSWON' ? paymentStanding(lot, roles) : undefined,
    links: [
      ...(page === 'LOTSWON' ? wonLotLinks(lot, site) : []),
      ...(postSaleDocStatus
        ? [{ label: translate('lotswon.docStatus'), text: i18n.trServiceData(postSaleDocStatus), opens: 'documentStatus', status: postSaleDocStatus } as const]
        : []),
    ],
  }
}

// Invoices of the sites with procedures

const WITH_TRANSPORTER = ['AWSCH', 'AWCNF', 'AWARR']
const PICKED_UP = ['AWCLM', 'AWLLY', 'CPLLY']

/** Whether a transporter can be told to fetch the lot, or is on the way already. */
export function pickupStep(invoice: PaymentListItem, site: MemberRowSite): 'send' | 'edit' | undefined {
  const { memberPickUpEnabled, deliveryOrdered, lotLeftYard, isLotNumber, transporterEmail } = invoice
  const status = invoice.pickupStatus?.toUpperCase() ?? ''
  if (!site.paymentHistory?.showPickupDetails || !memberPickUpEnabled || deliveryOrdered) return undefined
  if (lotLeftYard !== 0 || !isLotNumber || PICKED_UP.includes(status)) return undefined
  return WITH_TRANSPORTER.includes(status) || (status === 'GPET' && transporterEmail) ? 'edit' : 'send'
}

export function describeInvoice(invoice: PaymentListItem, site: MemberRowSite): MemberRow {
  const { lotLeftYard, pickupStatus } = invoice
  const step = pickupStep(invoice, site)
  const showsPickup = invoice.memberPickUpEnabled && site.paymentHistory?.showPickupDetails && pickupStatus
  return {
    title: invoice.lotDescription ?? '',
    lines: [
      ...line('paymenthistory.lotOrInvoice', invoice.lotNumber || invoice.invoiceNumber),
      ...line('paymenthistory.invoiceDate', invoice.invoiceDate),
      ...line('paymenthistory.paidDate', invoice.datePaid),
      ...(step ? [] : line('paymenthistory.lotLeftLocation', lotLeftYard)),
    ],
    amounts: [{ label: translate('paymenthistory.invoiceAmount'), text: exactAmount(invoice.invoiceAmount, currencyOf(invoice, site)) }],
    links: [
      ...(showsPickup ? [{ text: translate(pickupStatus.toUpperCase()) || pickupStatus, opens: 'pickupEvents' } as const] : []),
      ...(step ? [{ text: translate(`buyerpickup.${step}`), opens: 'transporter', hasTransporter: step === 'edit' } as const] : []),
    ],
  }
}

// Invoices of the global stack

function gatePassLinks({ gate_pass_pin, is_lot_assigned, lot_left_yard_date_utc }: PaymentListItem, site: MemberRowSite): RowLink[] {
  if (!isAt(site, 'QXVLDE', 'QXVLES') || lot_left_yard_date_utc) return []
  const request = (type: PinRequestType, key: string): RowLink => ({ text: translate(key), opens: 'pinRequest', type })
  return [
    ...(is_lot_assigned && !gate_pass_pin ? [request('generatePin', 'paymentHistory.gatePass.generatePin')] : []),
    ...(is_lot_assigned && gate_pass_pin ? [request('regeneratePin', 'paymentHistory.gatePass.regeneratePin')] : []),
    ...(gate_pass_pin ? [request('sendToTransporter', 'buyerpickup.send')] : []),
  ]
}

export function describeBill(bill: PaymentListItem, page: 'GS_PAYMENTS_DUE' | 'GS_PAYMENT_HISTORY', site: MemberRowSite): MemberRow {
  const currency = currencyOf(bill, site)
  const isDue = page === 'GS_PAYMENTS_DUE'
  const { bill_due_amount, total_bill_amount } = bill
  const number = (isAt(site, 'QXVLFI') && bill.lotNumber) || bill.invoice_number
  const total = { label: translate(isDue ? 'global.total' : 'paymenthistory.invoiceAmount'), text: exactAmount(total_bill_amount, currency) }
  return {
    title: bill.bill_desc ?? '',
    lines: [
      ...line('paymenthistory.lotOrInvoice', number),
      ...line('global.location', bill.facility_name),
      ...line('paymenthistory.saleDate', bill.sale_date_utc),
      ...line('paymenthistory.paidDate', bill.last_invoice_paid_date_utc),
      ...(isDue ? [] : line('paymenthistory.lotLeftLocation', bill.lot_left_yard_date_utc)),
      ...(isDue || isAt(site, 'QXVLFI') ? [] : line('global.pin', bill.gate_pass_pin)),
    ],
    amounts: isDue
      ? [{ label: translate('global.payments'), text: exactAmount(bill_due_amount, currency), isDue }, total]
      : [total],
    links: [...documentLinks(bill, page, site), ...(isDue ? [] : gatePassLinks(bill, site))],
  }
}

/** What a press on a row does. Bills without a lot have nothing behind them. */
export function rowPress(row: { lotNumber?: number; entity?: string }, page: ListPage, site: MemberRowSite): 'lot' | 'invoice' | 'select' | undefined {
  if (page === 'PAYMENTHISTORY') return 'invoice'
  if (page !== 'GS_PAYMENTS_DUE' && page !== 'GS_PAYMENT_HISTORY') return 'lot'
  if (page === 'GS_PAYMENTS_DUE' && isAt(site, 'QXVLFI')) return 'select'
  return row.entity === 'lot' && row.lotNumber ? 'lot' : undefined
}
