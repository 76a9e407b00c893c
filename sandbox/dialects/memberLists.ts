/*
 * Builds the rows in which a member's lots, invoices and bills are listed, the same facts under
 * several sets of column names. Each function takes a lot or bill with what else it needs and
 * returns a fresh object, and the file holds no state that changes. The rows in capitals write a
 * missing date as 0, while the others use an empty string or null. Bidding status comes from
 * biddingFacts and the sums of won lots from totalDue, so different rows for one lot agree on
 * them.
 */
import { compactDate, compactTime, isoSeconds } from '../data/clock'
import { highestBidOf, lotName, saleTime, vehicleType, type Lot } from '../data/lots'
import type { Member } from '../data/members'
import { siteOf } from '../data/sites'
import type { Bill, World } from '../data/world'
import { biddingFacts, STANDING_LETTERS, totalDue } from './biddingFacts'
import { lotFacts } from './lotFacts'
import { lotPictures } from './lotPictures'

/** Rows of the member's lots, once in each dialect. */

/** What the delivery of a won lot depends on, by the names that two of them share. */
const deliveryFacts = (world: World, lot: Lot, member: Member) => ({
  vehicleType: `VEHTYPE_${vehicleType(lot).code}`,
  deliveryOrdered: world.record(member).deliveries.has(lot.number) || undefined,
  kivoAppUser: lotFacts(lot).ownerEmail,
})
/**
 * The country is that of the first site in the yard's list, not of lot.site. The assertions check
 * nothing at run time: a yard needs at least one site that siteOf knows, or reading countryCode
 * throws.
 */
const countryOf = ({ yard }: Lot) => siteOf(yard.sites[0]!)!.countryCode

/** Columns of the procedures for bids that are open before the sale. */
export function procedureBidRow(world: World, lot: Lot, member: Member, address: string) {
  // Status letter, both flags and the member's own bid come from this one call, so they describe
  // the same moment.
  const facts = biddingFacts(world, lot, member)
  // A lot may have no sale yet, and then both SALEDATE and SALETIME are 0. Otherwise they are
  // formatted with the yard's zone: a sale at 02:00 UTC in a yard five hours behind belongs to the
  // evening before, so date and time must use the same zone.
  const { yard, sale } = lot
  // Flags are the letters Y and N here, not booleans, and the lights are one text with commas,
  // empty when there are none. PMTSTATUS and TOTALDUE stay 0 because nothing is owed before the
  // sale. The delivery facts are spread last and would win over a column of the same name;
  // deliveryOrdered is undefined unless a delivery exists, so JSON leaves the key out.
  return {
    LOTNUMBER: lot.number,
    LOTYRDNBR: yard.number,
    YARDNAME: yard.name,
    LOTLOTCYR: lot.year,
    LOTLOTMAK: lot.model.make,
    LOTLOTMDL: lot.model.model,
    LOTVINNBR: lot.vin,
    SALEDATE: sale ? compactDate(sale.start, yard.zone) : 0,
    SALETIME: sale ? compactTime(sale.start, yard.zone) : 0,
    YARDTIMEZONE: yard.zoneCode,
    LOTDSPBID: lot.currentBid,
    LOTCURCOD: lot.site.currency,
    ITEMNUMBER: lot.item,
    BIDSTATUS: STANDING_LETTERS[facts.bidStatus],
    HIGHBIDDER: facts.isBuyerHighBiddder ? 'Y' : 'N',
    LOTOUTBID: facts.isBuyerOutBid ? 'Y' : 'N',
    LOTMAXBID: facts.myBid,
    LOTACV: lot.value,
    PMTSTATUS: 0,
    TOTALAMT: lot.currentBid,
    TOTALDUE: 0,
    LOTDMGTYP: lot.damage.name,
    LOTODRRCV: lot.odometer,
    SEALEDBID: lot.sealed ? 'Y' : 'N',
    CR_GRADE: lot.grade,
    RUN_LIGHTS: lot.lights.join(','),
    SWIFTTHUMBIMAGEURL: lotPictures(address, lot).small,
    LOTIMAGE: '',
    LOTLOCCTR: countryOf(lot),
    LOTDTLSTT: yard.stateCode,
    LOTSTLTYP: lot.title[1],
    LOTLEFTYARDFLAG: 'N',
    ...deliveryFacts(world, lot, member),
  }
}

/**
 * Keyed by the stage of the outcome. A stage that is not listed, such as sold, finds nothing, and
 * so does the empty key used for a lot without an outcome; LOTSTATUS is then an empty text.
 */
const NEGOTIATION_DIGITS: Partial<Record<string, string>> = { countered: '1', awaitingSeller: '2', awaitingApproval: '3' }

/** Columns of the procedure for lots that wait for an answer after their sale. */
export function procedureOpenRow(lot: Lot, member: Member, address: string) {
  const { yard, sale } = lot
  // LOTMAXBID is the highest bid of this member, AMOUNT the current bid of the lot whoever made
  // it, so the two can differ.
  return {
    INVOICELOT: lot.number,
    LOTYEAR: lot.year,
    LOTMAKE: lot.model.make,
    LOTMODEL: lot.model.model,
    YARDNAME: yard.name,
    YARDNUMBER: yard.number,
    VIN: lot.vin,
    SALEDATE: sale ? compactDate(sale.start, yard.zone) : 0,
    SALETIME: sale ? compactTime(sale.start, yard.zone) : 0,
    YARDTIMEZONE: yard.zoneCode,
    ITEMNUMBER: lot.item,
    LOTMAXBID: highestBidOf(lot, member.number),
    AMOUNT: lot.currentBid,
    CURRENCYCODE: lot.site.currency,
    LOTSTATUS: NEGOTIATION_DIGITS[lot.outcome?.stage ?? ''] ?? '',
    SEALEDBIDFLAG: lot.sealed ? 'Y' : 'N',
    SWIFTTHBIMAGEURL: lotPictures(address, lot).small,
    IMAGE: '',
  }
}

/** Rows that carry the names of the application's own list rows. */
export function cadRow(world: World, lot: Lot, member: Member, address: string) {
  // Before the sale there is no outcome, hence the fallbacks below: the displayed amount is then
  // the current bid and the awarded one 0. They use ?? so that a price of 0 would still be shown
  // as a price.
  const { yard, outcome } = lot
  const soldAt = saleTime(lot)
  const facts = biddingFacts(world, lot, member)
  // Without an outcome this compares undefined with a number and is false, so an undecided lot
  // counts as not won. The winner and outbid flags of this row follow from this value, not from
  // biddingFacts.
  const won = outcome?.buyer === member.number
  // The payment status has three values: 2 for a lot that was won and paid, 1 for one won and
  // still unpaid, 0 for one not won. The paid and paymentDue flags make the same distinction and
  // must change together with it. The image address gets its scheme here, whereas the rows of the
  // procedures pass it on bare.
  return {
    lotNumber: lot.number,
    lotImageSmall: `http://${lotPictures(address, lot).small}`,
    lotDescription: lotName(lot),
    titleDescription: lotName(lot),
    year: lot.year,
    make: lot.model.make,
    model: lot.model.model,
    vin: lot.vin,
    yardName: yard.name,
    yardNumber: yard.number,
    yardTimeZone: yard.zoneCode,
    saleDate: soldAt ? isoSeconds(soldAt) : '',
    lotItemNumber: lot.item,
    userMaxBid: facts.myBid,
    displayBidAmount: outcome?.price ?? lot.currentBid,
    awardedHighBid: outcome?.price ?? 0,
    lotsWonSalePrice: totalDue(lot),
    invoiceAmount: totalDue(lot),
    totalAmount: totalDue(lot),
    totalAmountDue: facts.currentAmountDue,
    estRetailValue: lot.value,
    currencyCode: lot.site.currency,
    paymentStatus: won ? (outcome?.paidAt ? 2 : 1) : 0,
    bidStatus: { paid: Boolean(won && outcome?.paidAt), paymentDue: Boolean(won && !outcome?.paidAt), outBid: !won },
    isBuyerHighBiddder: won,
    isUserOutBid: !won,
    primaryDamage: lot.damage.name,
    odometer: lot.odometer,
    isSealed: lot.sealed ? 'Y' : 'N',
    conditionReporting: lot.grade,
    runLights: lot.lights,
    ...deliveryFacts(world, lot, member),
    vehicleCategory: lot.title[0],
    lotLeftYard: Boolean(outcome?.leftYardAt),
    toZip: '',
    locationCountry: countryOf(lot),
    postSaleDocStatus: won ? (outcome.paidAt ? 'Mailed' : 'Pending from Seller') : '',
  }
}

/** Documents of the global stack's lists. */
export function globalRow(lot: Lot, member: Member, address: string) {
  const { yard, outcome } = lot
  const soldAt = saleTime(lot)
  const won = outcome?.buyer === member.number
  // Holds the time of payment, or something falsy when the lot is unpaid or went to another buyer.
  // That is why paid_flag is wrapped in Boolean while the other columns just test it. Where it is
  // truthy, the outcome surely exists, so the branches below may read it directly.
  const paid = won && outcome.paidAt
  // The status code is O without an outcome, Y once sold and C for each other stage, so a lot
  // under negotiation is C. The document path is encoded as a whole, slash included: lot 12345
  // gives coe%2F12345.pdf.
  return {
    lot_number: lot.number,
    lot_year: lot.year,
    lot_make_desc: lot.model.make,
    lot_model_desc: lot.model.model,
    lot_desc: lotName(lot),
    full_vin: lot.vin,
    lot_thumbnail_image_path: `http://${lotPictures(address, lot).small}`,
    yard_name: yard.name,
    yard_number: yard.number,
    time_zone: yard.zoneCode,
    sale_date_utc: soldAt ? isoSeconds(soldAt) : null,
    auction_assignment_number: lot.item,
    current_high_bid: lot.currentBid,
    current_high_bidder: lot.highBidder,
    max_bid_amount: highestBidOf(lot, member.number),
    awarded_high_bid: outcome?.price ?? 0,
    reserve_price: lot.reserve,
    lot_status_code: outcome ? (outcome.stage === 'sold' ? 'Y' : 'C') : 'O',
    total_bill_amount: outcome ? totalDue(lot) : 0,
    paid_flag: Boolean(paid),
    currency_code: lot.site.currency,
    sale_documents_status: paid ? 'Received from Seller' : 'Pending from Seller',
    post_sale_documents_status: won && outcome.stage === 'sold' ? (paid ? 'Mailed' : 'Pending from Seller') : '',
    lot_left_yard_date_utc: outcome?.leftYardAt ? isoSeconds(outcome.leftYardAt) : null,
    member_coe_status: paid ? 'DELIVERED TO MEMBER' : '',
    member_coe_sent_date_utc: paid ? isoSeconds(outcome.paidAt!) : null,
    member_coe_sent_document_url: paid ? encodeURIComponent(`coe/${lot.number}.pdf`) : null,
    member_coe_received_date_utc: null,
    member_coe_received_document_url: null,
  }
}

/**
 * Puts a space for the T between date and time and drops the closing Z, so the text no longer says
 * which zone it is in; the column names do that with their _utc ending. Null stays null.
 */
const spaced = (time: Date | null) => (time ? isoSeconds(time).replace('T', ' ').replace('Z', '') : null)

/** Every third lot has none until its buyer asks for one. */
export const gatePin = ({ outcome, number }: Lot) => outcome?.pin ?? (number % 3 ? String(1000 + (number % 9000)) : null)

/** Invoices of the global stack; the older sites have rows of their own. */
export function globalInvoice(lot: Lot, address: string) {
  // Callers must pass a lot that has an outcome; the assertion only quiets the compiler, and
  // reading the invoice of a missing one throws.
  const outcome = lot.outcome!
  const total = totalDue(lot)
  // The pin is shown only between payment and departure from the yard. Unless the outcome holds
  // one, gatePin derives it: lot 10001 leaves 2 when divided by 3, so it gets 1000 + 1001 = 2001,
  // while 10002 divides evenly and gets null. The derived numbers run from 1000 to 9999, four
  // digits in each case.
  return {
    // Finland alone numbers invoices by themselves.
    invoice_number: lot.site.code === 'QXVLFI' ? outcome.invoice : lot.number,
    lot_number: lot.number,
    bill_id: outcome.invoice,
    entity: 'lot',
    bill_desc: lotName(lot),
    facility_id: lot.yard.number,
    facility_name: lot.yard.name,
    sale_date_utc: spaced(outcome.at),
    last_invoice_paid_date_utc: spaced(outcome.paidAt),
    lot_left_yard_date_utc: spaced(outcome.leftYardAt),
    total_bill_amount: total,
    bill_due_amount: outcome.paidAt ? 0 : total,
    high_bid_amount: outcome.price,
    currency_code: lot.site.currency,
    lot_thumbnail_image_path: `http://${lotPictures(address, lot).small}`,
    is_lot_assigned: true,
    gate_pass_pin: outcome.paidAt && !outcome.leftYardAt ? gatePin(lot) : null,
  }
}

/** A second invoice of a lot, for what was done with it. */
export function globalBill({ invoice, lot, text, total, paid, at, paidAt }: Bill) {
  // Here paid is an amount, not a flag, so a bill can be settled in part. With paidAt set nothing
  // is due; otherwise the rest is rounded to cents, since 0.3 - 0.1 gives 0.19999999999999998 and
  // has to appear as 0.2. A part payment without a date of its own is dated by the bill.
  return {
    invoice_number: invoice,
    lot_number: lot.number,
    bill_id: invoice,
    entity: 'bill',
    bill_desc: `${text}: ${lotName(lot)}`,
    facility_id: lot.yard.number,
    facility_name: lot.yard.name,
    sale_date_utc: spaced(at),
    last_invoice_paid_date_utc: spaced(paidAt ?? (paid ? at : null)),
    lot_left_yard_date_utc: null,
    total_bill_amount: total,
    bill_due_amount: paidAt ? 0 : Math.round((total - paid) * 100) / 100,
    currency_code: lot.site.currency,
    is_lot_assigned: false,
    gate_pass_pin: null,
  }
}

/**
 * The transporter is the e-mail address that was given for the gate pass, or undefined if there is
 * none. The lot must have an outcome, since its invoice and time are read without a test.
 */
export function paymentRow(lot: Lot, transporter: string | undefined, address: string) {
  const outcome = lot.outcome!
  // The pickup status is decided in order: a lot that left the yard is CPLLY even if a transporter
  // is still on record, then a transporter gives AWCNF, and only a lot with neither is GPET. Dates
  // that have not come yet are 0.
  return {
    INVOICENUMBER: String(outcome.invoice),
    LOTNUMBER: lot.number,
    INVOICEDESCRIPTION: lotName(lot),
    INVOICEAMOUNT: totalDue(lot),
    INVOICEDATE: compactDate(outcome.at),
    DATEPAID: outcome.paidAt ? compactDate(outcome.paidAt) : 0,
    LOTLEFTYARD: outcome.leftYardAt ? compactDate(outcome.leftYardAt) : 0,
    CURRENCYCODE: lot.site.currency,
    SALE_YARD_NUMBER: lot.yard.number,
    YARDNAME: lot.yard.name,
    ITEMNUMBER: lot.item,
    LOTYEAR: lot.year,
    LOTMAKE: lot.model.make,
    LOTMODEL: lot.model.model,
    VINNUMBER: lot.vin,
    LOTORINV: 'LOT',
    BUYERNAME: '',
    BUYERSTATUS: 'A',
    HAZARDDOCFLAG: 'N',
    BYRPKUPSTS: outcome.leftYardAt ? 'CPLLY' : transporter ? 'AWCNF' : 'GPET',
    TRNPTREML: transporter ?? '',
    memberPickUpEnabled: !outcome.leftYardAt,
    RUN_LIGHTS: lot.lights.join(','),
    SWIFTTHUMBIMAGEURL: lotPictures(address, lot).small,
    IMAGEPATH: '',
  }
}
