/*
 * Turns an invoice that readInvoice has built into translated pairs of name and value, and into
 * the standing shown in its row. Open and closed invoices share the vehicle's facts, which exist
 * only with a lot number. A fact that does not apply stays in its list with an undefined value.
 */
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import type { Fact } from '../../../ui/FactPairs'
import type { StandingProps } from '../../../ui/Standing'
import { fillText } from '../../../i18n/fillText'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { lotNumberText } from '../../../lots/lotNumberText'
import { dayText } from '../dayText'
import { dueDay } from './dueDay'
import type { Invoice } from './readInvoice'

const { translate, trServiceData } = i18n

/**
 * Undefined or empty text comes back as it is, with no translation looked up for it.
 */
const calm = (text: string | undefined) => text && ordinaryLetters.phrase(trServiceData(text))

/**
 * The key is made of the raw code, so PD looks for payments.status.PD.
 */
const statusText = ({ record: { invoiceStatus = '' } }: Invoice): string =>
  i18n.translateIfKnown(`payments.status.${invoiceStatus}`)

export const invoiceNumberText = ({ lotNumber, number }: Invoice): string =>
  lotNumber ? lotNumberText(lotNumber) : fillText('payments.invoiceNumber', { number })

function vehicleFacts({ record, lotNumber }: Invoice): { vin: Fact; damage: Fact; papers: Fact } | undefined {
  const { vin, damageDesc, titleState, titleDesc } = record
  // readInvoice drops the lot number of MISC invoices, so they get no vehicle facts even if their
  // record carries one.
  if (!lotNumber) return undefined
  // The papers need both the state and the description; with one of them missing the value is
  // undefined, not half a text with a dash.
  return {
    vin: { name: translate('lotdetails.lotInfo.vin'), value: vin },
    damage: { name: translate('payments.damageType'), value: calm(damageDesc) },
    papers: { name: translate('payments.docType'), value: titleState && titleDesc ? `${titleState} - ${calm(titleDesc)}` : undefined },
  }
}

/** What is known of an invoice that is open; the bidder matters to those who buy for others. */
export function openInvoiceFacts(invoice: Invoice, { showsBidder = false, showsYard = true }): Fact[] {
  const { yardName, invoiceDate, buyerNumber } = invoice.record
  const vehicle = vehicleFacts(invoice)
  return [
    ...(vehicle ? [vehicle.vin, vehicle.damage, vehicle.papers] : []),
    { name: translate('global.location'), value: showsYard ? ordinaryLetters.place(yardName) : undefined },
    { name: translate('unpaid.bidderNumber'), value: showsBidder && buyerNumber ? String(buyerNumber) : undefined },
    { name: translate('paymenthistory.invoiceDate'), value: dayText(invoiceDate) },
    { name: translate('payments.invoiceStatus'), value: statusText(invoice) },
  ]
}

export function closedInvoiceFacts(invoice: Invoice, { showsYard = true } = {}): Fact[] {
  const { auctionDate, hasKeys, llY, yardName } = invoice.record
  const vehicle = vehicleFacts(invoice)
  // Unlike an open invoice, which keeps its other facts, a closed one without a vehicle gives an
  // empty list.
  if (!vehicle) return []
  // The keys come as a boolean or as text. Testing the type and not the truth lets false become a
  // translated "no"; text goes through calm.
  const keys = typeof hasKeys === 'boolean' ? translate(hasKeys ? 'global.yes' : 'global.no') : calm(hasKeys)
  return [
    { name: translate('paymenthistory.saleDate'), value: dayText(auctionDate) },
    vehicle.vin,
    vehicle.papers,
    vehicle.damage,
    { name: translate('lotdetails.lotInfo.keys'), value: keys },
    { name: translate('sortOptions.leftLoc'), value: llY },
    { name: translate('global.location'), value: showsYard ? ordinaryLetters.place(yardName) : undefined },
  ]
}

/** Until when an invoice has to be paid. */
function dueText({ record }: Invoice): string {
  const due = dueDay(record)
  // Compared with undefined, because 0 is an answer too: it has to be paid today.
  if (due === undefined) return ''
  if (due === 'overdue') return translate('payments.pastDue')
  return due === 0 ? translate('payments.dueToday') : countText('payments.daysLeft', due)
}

/** What is true of an invoice, in its row. */
export function standingOf(invoice: Invoice): StandingProps {
  // These three states are settled before any due date is looked at: an overdue invoice whose
  // transfer is announced is shown as awaiting it, not as past due.
  if (invoice.state === 'paid') return { text: translate('paymentStatus.paid'), tone: 'success' }
  if (invoice.state === 'wire') return { text: translate('unpaid.awaitingWirePay'), tone: 'info' }
  if (invoice.state === 'reversed') return { text: translate('payments.status.RV'), icon: 'info' }
  // Open and partly paid invoices end here. isOverdue comes from the same pastDue that dueDay
  // reads first, so the danger tone goes with the past due text; without a date the note is empty.
  return invoice.isOverdue ? { text: dueText(invoice), tone: 'danger' } : { note: dueText(invoice) }
}
