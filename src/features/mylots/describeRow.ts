/*
 * Turns records of the member's lists into what a row displays: title, number, amounts, links and
 * standing, with texts translated and amounts formatted. The page chooses among three builders,
 * for lots, for PAYMENTHISTORY invoices and for the bills of the two GS pages, while site settings
 * switch single parts on or off. Parts without a value are mostly left out by spreading an empty
 * list or object. Links say what to open as data and carry no handlers, so acting on them is left
 * to the caller. What a press on the row itself opens is decided apart from its description.
 */
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { invoiceTitle } from '../../i18n/invoiceTitle'
import { labelled } from '../../i18n/labelled'
import { amountOf } from '../../i18n/money'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { TextKey } from '../../i18n/textKey'
import { lotNumberText } from '../../lots/lotNumberText'
import { STANDING_LOOKS, standingOfRow } from '../../lots/standing'
import type { LotListItem, PaymentListItem } from '../../services/lotListRecords'
import type { SiteDefinition } from '../../site/siteDefinition'
import { paysForLots } from '../../state/member/memberRoles'
import type { RowAmount } from '../../ui/LotRow'
import type { StandingProps } from '../../ui/Standing'
import type { ListPage } from './listPages'

/**
 * Narrowed to the settings that are read here; a rule that needs another setting must add its name
 * to this list.
 */
type MemberRowSite = Pick<
  SiteDefinition,
  | 'defaultCurrencyCode' | 'hasGatePassPins' | 'hasInvoicePerLot' | 'hasMemberPayments' | 'hidesCoeStatus' | 'isGlobalStack' | 'lotList' | 'lotswon'
  | 'paymentHistory' | 'paysByTransferAlone' | 'search'
>

/**
 * Describes a document to open. The screen title is the same text as the link that leads to it.
 */
export interface DocumentRequest {
  docType: 'MBRINV' | 'GTPASS'
  entityType?: string
  invoiceNumber?: number | string
  screenTitle: string
}

/**
 * Which of these a bill offers depends on whether it has a PIN and whether the lot is assigned to
 * the member.
 */
export type PinRequestType = 'generatePin' | 'regeneratePin' | 'sendToTransporter'

/** What a member can do from a row, beside opening it. */
export type RowLink = { text: string; label?: string } & (
  | { opens: 'document'; document: DocumentRequest }
  | { opens: 'pinRequest'; type: PinRequestType }
  | { opens: 'transporter'; hasTransporter: boolean }
  | { opens: 'pickupEvents' }
  | { opens: 'coeStatus'; status: string }
  | { opens: 'documentStatus'; status: string }
  | { opens: 'paidInvoice' }
)

interface MemberRowFacts {
  title: string
  /** Of the lot or of the invoice. */
  number?: string
  /** Where it stands. */
  place?: string
  /**
   * Finished lines with their labels; the list is empty when there is nothing to say.
   */
  facts: string[]
  /** The one that counts comes first. */
  amounts: RowAmount[]
  /**
   * Filled on MYBIDS from the state of the bid and on LOTSWON from the state of the payment.
   */
  standing?: StandingProps
  timeLeft?: string
  links: RowLink[]
  /** The member can pay it now. */
  isPayable?: boolean
}

/**
 * The records do not say which kind they are; the page tells them apart.
 */
type Row = LotListItem | PaymentListItem

const { translate } = i18n
/**
 * Gives a list of one line or none, ready to be spread into facts. Zero and empty text count as no
 * value, so a lotLeftYard of 0 leaves no line.
 */
const line = (label: TextKey, value: string | number | undefined) => (value ? [labelled(translate(label), value)] : [])
const lotNumber = (number: number | undefined) => (number ? lotNumberText(number) : undefined)
const invoiceNumber = (number: number | string | undefined) => (number ? fillText('payments.invoiceNumber', { number }) : undefined)

/** Rows of different services name their currency differently; an amount never goes without one. */
export function currencyOf(row: object | undefined, site: MemberRowSite): string {
  const { currencyCode, currency_code, currency } = (row ?? {}) as { currencyCode?: string; currency_code?: string; currency?: string }
  // Empty strings fall through as well as missing values. For a missing row the site's default is
  // used, and the result is empty only if the site has none either.
  return currencyCode || currency_code || currency || site.defaultCurrencyCode || ''
}

// Lots that the member has bid on

function bidStanding(lot: LotListItem): StandingProps | undefined {
  const standing = standingOfRow(lot)
  // A lot without a standing yields undefined, not an empty label.
  return standing && { text: translate(STANDING_LOOKS[standing].key), tone: STANDING_LOOKS[standing].tone }
}

/** As the service numbers them. */
const DUE = 1
const PAID = 2
const PENDING = 3
const INCREASE_BID = 4
/**
 * A status that is not in this table, among them the default of 0, gives a row no payment
 * standing.
 */
const PAYMENT_STATUS: Record<number, (StandingProps & { key: TextKey }) | undefined> = {
  [DUE]: { key: 'bidStatus.G', tone: 'warning', icon: 'wallet' },
  [PAID]: { key: 'paymentStatus.paid' },
  [PENDING]: { key: 'paymentStatus.paymentPending', tone: 'info' },
  [INCREASE_BID]: { key: 'paymentStatus.increaseBid', tone: 'info' },
}

function payment({ paymentStatus = 0 }: LotListItem, site: MemberRowSite, roles?: readonly string[]): Pick<MemberRowFacts, 'standing' | 'isPayable'> {
  const status = PAYMENT_STATUS[paymentStatus]
  // An empty object leaves both fields out when it is spread into the row. Roles decide before the
  // status is shown, so a bidder who does not pay for lots sees no payment state at all.
  if (!status || !paysForLots(roles)) return {}
  const { key, ...look } = status
  // Of the four statuses only DUE can be paid from the row, and not on sites that take nothing but
  // transfers.
  return { standing: { ...look, text: translate(key) }, isPayable: paymentStatus === DUE && !site.paysByTransferAlone }
}

/**
 * Pages that are missing here name their amount as a winning bid or an invoice amount.
 */
const MAXIMUM: Partial<Record<ListPage, TextKey>> = { MYBIDS: 'global.yourMaxBid', LOTSLOST: 'global.lastBid' }

function lotAmounts(lot: LotListItem, page: ListPage, site: MemberRowSite): RowAmount[] {
  const currency = currencyOf(lot, site)
  // A displayed bid of 0 is kept; the total steps in only when the displayed bid is missing.
  const currentBid = { name: translate('global.currentBid'), ...amountOf(lot.displayBidAmount ?? lot.totalAmount, currency) }
  const { awaitingApproval, awaitingSellerResponse, sellerCountered } = lot.bidStatus ?? {}
  // While an approval or a seller's answer is pending, the current bid stands alone, without the
  // member's maximum. With a displayed bid of 450 and a total of 999, the row shows 450.
  if (awaitingApproval || awaitingSellerResponse || sellerCountered) return [currentBid]

  // The global stack's sale price is the member's maximum, which may be more than the lot was sold for.
  const salePrice = (site.isGlobalStack && lot.awardedHighBid) || lot.lotsWonSalePrice
  // A price or maximum of 0 gives way to the displayed bid: on LOTSLOST a userMaxBid of 0 with a
  // displayed bid of 450 becomes a last bid of 450. Undefined remains only if there is no
  // displayed bid either, and then no amount is listed.
  const amount = (page === 'LOTSWON' ? salePrice : lot.userMaxBid) || lot.displayBidAmount
  // The invoice is more than the bid: its total stands below.
  const hasTotal = page === 'LOTSWON' && (site.hasGatePassPins || (site.hasInvoicePerLot && !lot.paidFlag))
  // With a total the amount is called the winning bid, such as 700 above a total of 838.50.
  // Without one the same 700 is called the invoice amount.
  const name = translate(MAXIMUM[page] ?? (hasTotal ? 'global.winningBid' : 'paymenthistory.invoiceAmount'))
  const amounts: RowAmount[] = amount === undefined ? [] : [{ name, ...amountOf(amount, currency) }]
  if (hasTotal) {
    // A missing total is shown as 0, and the warning tone lasts until the lot is paid.
    amounts.push({ name: translate('global.total'), ...amountOf(lot.totalAmount ?? 0, currency), tone: lot.paidFlag ? undefined : 'warning' })
  }
  // Put in front because the current bid counts more than the maximum here. For a sealed lot a
  // word takes the place of the figure.
  if (page === 'MYBIDS') amounts.unshift(lot.isSealed === 'Y' ? { name: currentBid.name, text: translate('global.sealed') } : currentBid)
  return amounts
}

/** Invoice and gate pass, on the sites that show them here. */
function documentLinks(row: Row, page: ListPage, site: MemberRowSite): RowLink[] {
  if (!site.lotList?.showInvoiceLink) return []
  const { entity, invoice_number } = row
  // Records without a paidFlag, such as bills, count as unpaid here, so they get no gate pass
  // link.
  const isPaid = 'paidFlag' in row && row.paidFlag
  const link = (text: string, docType: DocumentRequest['docType'], invoiceNumber: DocumentRequest['invoiceNumber']): RowLink => ({
    text, opens: 'document', document: { docType, entityType: entity, invoiceNumber, screenTitle: text },
  })
  // Bills in the payment history carry no paid flag, so the page itself stands for their payment.
  const isReceipt = site.hasInvoicePerLot && (isPaid || page === 'GS_PAYMENT_HISTORY')
  const billId = 'billId' in row ? row.billId : undefined
  // The invoice is asked for by billId where there is one, but the gate pass by invoice_number, so
  // the two must not be swapped.
  return [
    link(translate(isReceipt ? 'receipt' : 'invoice'), 'MBRINV', billId || invoice_number),
    ...(isPaid ? [link(translate('gatepass'), 'GTPASS', invoice_number)] : []),
  ]
}

function wonLotLinks(lot: LotListItem, site: MemberRowSite): RowLink[] {
  const { coeStatus, paymentStatus } = lot
  const isFetchedFromInvoice = site.hasMemberPayments && paymentStatus === PAID
  // Ends in the status itself, so an empty status gives no link and the compiler knows it is a
  // string below. A status without a translation is shown as the service sent it.
  const showsCoe = site.lotswon?.showCoe && !site.hidesCoeStatus && coeStatus
  return [
    ...documentLinks(lot, 'LOTSWON', site),
    ...(isFetchedFromInvoice ? [{ text: translate('lotswon.pickup'), opens: 'paidInvoice' } as const] : []),
    ...(showsCoe ? [{ label: translate('coe.status'), text: i18n.translateIfKnown(coeStatus) || coeStatus, opens: 'coeStatus', status: coeStatus } as const] : []),
  ]
}

/** What a won lot shows in its list, and one that was lost or bid on. */
function describeLot(lot: LotListItem, page: ListPage, site: MemberRowSite, roles?: readonly string[]): MemberRowFacts {
  const { postSaleDocStatus } = lot
  // Missing or unreadable text becomes NaN, which is not greater than 0, so it shows no grade. A
  // grade of 4 is written as 4.0.
  const grade = parseFloat(lot.conditionReporting ?? '')
  const showsGrade = site.search?.listviewrow.staticRowDetails.conditionReporting && grade > 0
  // Spreading false adds nothing, so standing, time left and payment appear on their own pages
  // alone. The link to the document status does not depend on the page.
  return {
    title: ordinaryLetters.vehicle(lot.lotDescription ?? ''),
    number: lotNumber(lot.lotNumber),
    place: lot.yardName && ordinaryLetters.place(lot.yardName),
    facts: [
      ...(site.hasInvoicePerLot && page !== 'LOTSLOST' ? line('paymenthistory.lotLeftLocation', lot.lot_left_yard_date_utc) : []),
      ...(showsGrade ? line('myBids.conditionReporting', grade.toFixed(1)) : []),
    ],
    amounts: lotAmounts(lot, page, site),
    ...(page === 'MYBIDS' && { standing: bidStanding(lot), timeLeft: lot.timer }),
    ...(page === 'LOTSWON' && payment(lot, site, roles)),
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
/**
 * Any of these ends the transporter step, even while lotLeftYard is still 0.
 */
const PICKED_UP = ['AWCLM', 'AWLLY', 'CPLLY']

/** Whether a transporter can be told to fetch the lot, or is on the way already. */
export function pickupStep(invoice: PaymentListItem, site: MemberRowSite): 'send' | 'edit' | undefined {
  const { memberPickUpEnabled, deliveryOrdered, lotLeftYard, isLotNumber, transporterEmail } = invoice
  // Compared in upper case, so that 'awcnf' counts as AWCNF.
  const status = invoice.pickupStatus?.toUpperCase() ?? ''
  if (!site.paymentHistory?.showPickupDetails || !memberPickUpEnabled || deliveryOrdered) return undefined
  // Only the number 0 means that the lot is still in the yard. A date ends the step, and so does a
  // missing value.
  if (lotLeftYard !== 0 || !isLotNumber || PICKED_UP.includes(status)) return undefined
  // GPET alone does not tell whether a transporter was named; a known email address does. Other
  // statuses that get this far, an empty one included, lead to 'send'.
  return WITH_TRANSPORTER.includes(status) || (status === 'GPET' && transporterEmail) ? 'edit' : 'send'
}

function describeInvoice(invoice: PaymentListItem, site: MemberRowSite): MemberRowFacts {
  const { lotLeftYard, pickupStatus } = invoice
  // Worked out once, because it decides two things: the transporter link appears with a step, the
  // line about leaving the yard without one.
  const step = pickupStep(invoice, site)
  // Does not depend on the step, so the pickup status can still be opened after the lot was
  // fetched.
  const showsPickup = invoice.memberPickUpEnabled && site.paymentHistory?.showPickupDetails && pickupStatus
  // The number is an invoice number only where isLotNumber is exactly false; a missing flag still
  // reads as a lot number.
  return {
    title: ordinaryLetters.vehicle(invoice.lotDescription ?? ''),
    number: invoice.isLotNumber === false ? invoiceNumber(invoice.lotNumber) : lotNumber(invoice.lotNumber),
    facts: [
      ...line('paymenthistory.invoiceDate', invoice.invoiceDate),
      ...line('paymenthistory.paidDate', invoice.datePaid),
      ...(step ? [] : line('paymenthistory.lotLeftLocation', lotLeftYard)),
    ],
    amounts: [{ name: translate('paymenthistory.invoiceAmount'), ...amountOf(invoice.invoiceAmount, currencyOf(invoice, site)) }],
    links: [
      ...(showsPickup ? [{ text: i18n.translateIfKnown(pickupStatus.toUpperCase()) || pickupStatus, opens: 'pickupEvents' } as const] : []),
      ...(step ? [{ text: translate(`buyerpickup.${step}`), opens: 'transporter', hasTransporter: step === 'edit' } as const] : []),
    ],
  }
}

// Invoices of the global stack

function gatePassLinks({ gate_pass_pin, is_lot_assigned, lot_left_yard_date_utc }: PaymentListItem, site: MemberRowSite): RowLink[] {
  // Once the lot has left the yard, a PIN can no longer be made, replaced or sent from here.
  if (!site.hasGatePassPins || lot_left_yard_date_utc) return []
  const request = (type: PinRequestType, key: TextKey): RowLink => ({ text: translate(key), opens: 'pinRequest', type })
  // Making or replacing a PIN needs the lot to be assigned to the member, but passing one on needs
  // just the PIN. An unassigned lot with a PIN therefore offers the transporter link alone.
  return [
    ...(is_lot_assigned && !gate_pass_pin ? [request('generatePin', 'paymentHistory.gatePass.generatePin')] : []),
    ...(is_lot_assigned && gate_pass_pin ? [request('regeneratePin', 'paymentHistory.gatePass.regeneratePin')] : []),
    ...(gate_pass_pin ? [request('sendToTransporter', 'buyerpickup.send')] : []),
  ]
}

function describeBill(bill: PaymentListItem, page: 'GS_PAYMENTS_DUE' | 'GS_PAYMENT_HISTORY', site: MemberRowSite): MemberRowFacts {
  const currency = currencyOf(bill, site)
  const isDue = page === 'GS_PAYMENTS_DUE'
  const { bill_due_amount, total_bill_amount } = bill
  // On the due page this total follows the due amount only if they differ: 200 due of 500 shows
  // both, 500 due of 500 shows one.
  const total = { name: translate(isDue ? 'global.total' : 'paymenthistory.invoiceAmount'), ...amountOf(total_bill_amount, currency) }
  // Sites with an invoice per lot show the lot number and fall back to the invoice number when the
  // bill has none. The PIN is left off due bills and off those sites.
  return {
    title: invoiceTitle(bill.bill_desc ?? ''),
    number: (site.hasInvoicePerLot && lotNumber(bill.lotNumber)) || invoiceNumber(bill.invoice_number),
    place: bill.facility_name && bill.facility_name !== 'NA' ? ordinaryLetters.place(bill.facility_name) : undefined,
    facts: [
      ...line('paymenthistory.saleDate', bill.sale_date_utc),
      ...line(isDue ? 'payments.partPaidDate' : 'paymenthistory.paidDate', bill.last_invoice_paid_date_utc),
      ...(isDue ? [] : line('paymenthistory.lotLeftLocation', bill.lot_left_yard_date_utc)),
      ...(isDue || site.hasInvoicePerLot ? [] : line('global.pin', bill.gate_pass_pin)),
    ],
    amounts: isDue
      ? [{ name: translate('payments.dueAmount'), ...amountOf(bill_due_amount, currency) }, ...(bill_due_amount === total_bill_amount ? [] : [total])]
      : [total],
    links: [...documentLinks(bill, page, site), ...(isDue ? [] : gatePassLinks(bill, site))],
  }
}

/** What a row of the member's own lists shows. */
export function describeRow(row: Row, page: ListPage, site: MemberRowSite, roles?: readonly string[]): MemberRowFacts {
  // The casts trust the page: a row must come from the list that belongs to it, as the compiler
  // cannot notice a mismatch.
  if (page === 'PAYMENTHISTORY') return describeInvoice(row as PaymentListItem, site)
  if (page === 'GS_PAYMENTS_DUE' || page === 'GS_PAYMENT_HISTORY') return describeBill(row as PaymentListItem, page, site)
  return describeLot(row as LotListItem, page, site, roles)
}

/** What a press on a row does. Bills without a lot have nothing behind them. */
export function rowPress(row: { lotNumber?: number; entity?: string }, page: ListPage, site: MemberRowSite): 'lot' | 'invoice' | 'select' | undefined {
  if (page === 'PAYMENTHISTORY') return 'invoice'
  if (page !== 'GS_PAYMENTS_DUE' && page !== 'GS_PAYMENT_HISTORY') return 'lot'
  // Comes before the check for a lot, so on these sites a due bill without a lot can be selected
  // too.
  if (page === 'GS_PAYMENTS_DUE' && site.hasInvoicePerLot) return 'select'
  // A lot number is not enough: a row with lotNumber 7 and entity 'bill' opens nothing.
  return row.entity === 'lot' && row.lotNumber ? 'lot' : undefined
}
