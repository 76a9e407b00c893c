/*
 * Turns raw answers from several back ends into the rows that the member's lists show. Each
 * converter first pulls an array out of the answer, drops repeated rows where a list needs it, and
 * then maps each row with a function that knows that source's field names. Several also build a
 * search context from the same rows, so that its numbers agree with the list. The site definition
 * decides date formats and whether a lot, an invoice or a bill number identifies a payment. Rows
 * are built as new objects, and malformed answers end as empty lists.
 */
import { commonUtils } from '../i18n/commonUtils'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import { getBuildSettings } from '../site/buildSettings'
import type { SiteDefinition } from '../site/siteDefinition'
import { documentsOf, listOf, recordOf, rowsOf, type ServiceRow } from './answerRows'
import { vehicleName } from './lotDetailsConverter'
import type { InvoiceListEntry, LotListItem, LotListResult, OfferListItem, PaymentListItem, PaymentListResult, PopularLot } from './lotListRecords'
import { pictureAddress } from './pictureAddress'
import { searchContextUtils } from './searchContext'
import { statusMapper } from './statusMapper'

/**
 * Two of the codes listed at `paymentStatus` in LotListItem. Global-stack rows get one of these,
 * while currentBidRow passes on the code its row carries.
 */
const PAYMENT_STATUS = { paid: 2, pending: 3 }

const { safeTrim } = commonUtils
/**
 * Like `safeTrim` above, this is called without its object, so neither function may rely on
 * `this`.
 */
const { setSearchContext } = searchContextUtils

/** Some rows give a picture by its path on the picture host alone. */
function thumbnailUrl(address: string, path: string): string | undefined {
  // A full address wins. Only when it is blank are host and path joined, and both must be set. No
  // slash is put between them, so one of the two has to bring it: 'pictures.test/' and 'a/1.jpg'
  // give 'pictures.test/a/1.jpg'. The final `|| undefined` turns an empty result into a missing
  // picture.
  const { lotPictureHost } = getBuildSettings()
  return pictureAddress(safeTrim(address) || (lotPictureHost && safeTrim(path) && lotPictureHost + path)) || undefined
}

function runLightsOf(row: ServiceRow): string[] {
  // A pair counts only when both of its fields are filled, and this pair is tried before the one
  // spelled without underscores.
  if (row.RUN_LIGHTS && row.SECONDARY_RUN_LIGHTS) return [row.RUN_LIGHTS, row.SECONDARY_RUN_LIGHTS]
  if (row.RUNLIGHT && row.SECONDARYRUNLIGHT) return [row.RUNLIGHT, row.SECONDARYRUNLIGHT]
  // Alone, the field may hold several values: 'A,B' becomes ['A', 'B']. The parts are not trimmed.
  // Without it the result is an empty array.
  return row.RUN_LIGHTS ? row.RUN_LIGHTS.split(',') : []
}

/** The first row of every number stays. */
export function uniqueBy(rows: ServiceRow[], key: string): ServiceRow[] {
  // `add` returns the set, which is truthy, so one expression both keeps a row and remembers its
  // key. Keys are compared without conversion, so 1 and '1' count as different. Rows that lack the
  // key all share undefined, and only the first of them stays.
  const seen = new Set()
  return rows.filter((row) => !seen.has(row[key]) && seen.add(row[key]))
}

/** The day of a time stamp on the site's clocks. */
function localDate(time: string | undefined, site: SiteDefinition): string {
  // A missing time gives an empty text, so rows hold a string either way. On a site that writes
  // dots, '2024-03-15 10.30.00' becomes '15.03.2024'.
  if (!time) return ''
  return dateTimeUtils.getLocalDateTime(null, time).format(site.writesDatesWithDots ? 'DD.MM.YYYY' : 'DD/MM/YYYY')
}

/**
 * Here the lot number comes from INVOICELOT, and the status goes through `getLotStatus`, not the
 * `getBidStatus` of currentBidRow. Without a full pair of run lights the field is an empty string,
 * where currentBidRow gives an empty array; a check of `length` works for both.
 */
function openBidRow(row: ServiceRow): LotListItem {
  const name = `${row.LOTYEAR} ${row.LOTMAKE} ${row.LOTMODEL}`
  return {
    lotNumber: row.INVOICELOT,
    lotDescription: name,
    titleDescription: name,
    year: row.LOTYEAR,
    make: row.LOTMAKE,
    model: row.LOTMODEL,
    vin: row.VIN,
    lotImageSmall: thumbnailUrl(row.SWIFTTHBIMAGEURL, row.IMAGE),
    lotItemNumber: row.ITEMNUMBER,
    yardName: row.YARDNAME,
    yardNumber: row.YARDNUMBER,
    yardTimeZone: row.YARDTIMEZONE,
    saleDate: row.SALEDATE,
    saleTime: row.SALETIME,
    timer: dateTimeUtils.getCurrentDayTimer(row.YARDTIMEZONE, row.SALEDATE, row.SALETIME),
    currencyCode: safeTrim(row.CURRENCYCODE),
    userMaxBid: row.LOTMAXBID,
    bidStatus: statusMapper.getLotStatus(row.LOTSTATUS),
    totalAmount: row.AMOUNT,
    isSealed: row.SEALEDBIDFLAG,
    conditionReporting: row.VADOZEDAZ,
    runLights: row.RUNLIGHT && row.SECONDARYRUNLIGHT ? [row.RUNLIGHT, row.SECONDARYRUNLIGHT] : '',
  }
}

/**
 * Serves current bids as well as lots won and lost, so one column may fill several fields:
 * TOTALAMT gives the total, the sale price and the invoice amount, and LOTMAXBID both the member's
 * maximum and the awarded bid. The flags are trimmed before they are compared, so 'Y ' is true,
 * while a blank or anything else is false.
 */
function currentBidRow(row: ServiceRow): LotListItem {
  const name = `${row.LOTLOTCYR} ${row.LOTLOTMAK} ${row.LOTLOTMDL}`
  return {
    lotNumber: row.LOTNUMBER,
    lotDescription: name,
    titleDescription: name,
    year: row.LOTLOTCYR,
    make: row.LOTLOTMAK,
    model: row.LOTLOTMDL,
    vin: row.LOTVINNBR,
    lotImageSmall: thumbnailUrl(row.SWIFTTHUMBIMAGEURL || row.SWIFTTHBIMAGEURL, row.LOTIMAGE),
    lotItemNumber: row.ITEMNUMBER,
    yardName: statusMapper.getYardAbbr(row.LOTYRDNBR, row.YARDNAME),
    yardNumber: row.LOTYRDNBR,
    yardTimeZone: row.YARDTIMEZONE,
    locationCountry: row.LOTLOCCTR,
    saleDate: row.SALEDATE,
    saleTime: row.SALETIME,
    saleType: `${row.LOTDTLSTT} - ${row.LOTSTLTYP}`,
    timer: dateTimeUtils.getCurrentDayTimer(row.YARDTIMEZONE, row.SALEDATE, row.SALETIME),
    currencyCode: safeTrim(row.LOTCURCOD),
    displayBidAmount: row.LOTDSPBID,
    userMaxBid: row.LOTMAXBID,
    awardedHighBid: row.LOTMAXBID,
    bidStatus: statusMapper.getBidStatus(row.BIDSTATUS),
    isBuyerHighBiddder: safeTrim(row.HIGHBIDDER) === 'Y',
    isUserOutBid: safeTrim(row.LOTOUTBID) === 'Y',
    paymentStatus: row.PMTSTATUS,
    totalAmount: row.TOTALAMT,
    lotsWonSalePrice: row.TOTALAMT,
    invoiceAmount: row.TOTALAMT,
    totalAmountDue: row.TOTALDUE,
    estRetailValue: row.LOTACV,
    primaryDamage: row.LOTDMGTYP,
    odometer: row.LOTODRRCV,
    isSealed: row.SEALEDBID,
    conditionReporting: row.CR_GRADE || row.VADOZEDAZ,
    runLights: runLightsOf(row),
    toZip: row.TOZIP,
    deliveryOrdered: row.deliveryOrdered,
    vehicleCategory: safeTrim(row.ABICATEGORY),
    vehicleType: row.vehicleType,
    lotLeftYard: safeTrim(row.LOTLEFTYARDFLAG) === 'Y',
    kivoAppUser: row.kivoAppUser,
  }
}

/** The documents name the high bidder. The service raises his bid in steps, past the maximum that it tells. */
function globalStackRow(lot: ServiceRow, memberId: number | undefined, site: SiteDefinition): LotListItem {
  // A missing bid compares as false, just like 0. The member is then neither leading nor outbid,
  // even if the document names him as bidder.
  const hasHighBid = lot.current_high_bid > 0
  // The check for a bidder matters when nobody is signed in: a missing bidder and a missing member
  // id are both undefined and would otherwise be equal. The comparison is strict, so both ids must
  // have the same type.
  const isHighBidder = hasHighBid && Boolean(lot.current_high_bidder) && lot.current_high_bidder === memberId
  // The approval flags below build on this, so they stay false for anyone but the leader. With a
  // bid of 900, a reserve of 800 sets both `pendingApproval` and `isSold`; 950 sets only the
  // first. Without a reserve, Infinity keeps `isSold` false. A bid equal to the reserve does not
  // count as sold.
  const awaitingApproval = isHighBidder && lot.lot_status_code === 'C'
  // The converted make and model go into their own fields and the title, while `vehicleName`
  // receives the values as the service sent them.
  const make = i18n.trServiceData(lot.lot_make_desc)
  const model = i18n.trServiceData(lot.lot_model_desc)
  // A leader's maximum is never shown below the current bid: 1000 with a bid at 1050 becomes 1050.
  // For others it stays as it came. Payment counts as paid only when the flag is exactly true. The
  // yard date is cut to its first ten characters, the day, before it is formatted.
  return {
    lotNumber: lot.lot_number,
    entity: 'lot',
    invoice_number: lot.lot_number,
    lotDescription: vehicleName(lot.lot_year, lot.lot_make_desc, lot.lot_model_desc, lot.lot_desc),
    titleDescription: `${lot.lot_year} ${make} ${model}`,
    year: lot.lot_year,
    make,
    model,
    vin: lot.full_vin,
    lotImageSmall: lot.lot_thumbnail_image_path,
    lotItemNumber: lot.auction_assignment_number,
    yardName: lot.yard_name,
    yardNumber: lot.yard_number,
    yardTimeZone: lot.time_zone,
    timer: dateTimeUtils.getTimerFromUTCDate(lot.time_zone, lot.sale_date_utc),
    currencyCode: lot.currency_code,
    displayBidAmount: lot.current_high_bid,
    userMaxBid: isHighBidder ? Math.max(lot.max_bid_amount ?? 0, lot.current_high_bid) : lot.max_bid_amount,
    awardedHighBid: lot.awarded_high_bid,
    isBuyerHighBiddder: isHighBidder,
    isUserOutBid: hasHighBid && !isHighBidder,
    bidStatus: {
      awaitingSellerResponse: false,
      sellerCountered: false,
      awaitingApproval,
      pendingApproval: awaitingApproval && Boolean(lot.reserve_price),
      isSold: awaitingApproval && lot.current_high_bid > (lot.reserve_price ?? Infinity),
    },
    estRetailValue: lot.LOTACV,
    paidFlag: lot.paid_flag || false,
    paymentStatus: lot.paid_flag === true ? PAYMENT_STATUS.paid : PAYMENT_STATUS.pending,
    totalAmount: lot.total_bill_amount || lot.max_bid_amount,
    lotsWonSalePrice: lot.max_bid_amount,
    invoiceAmount: lot.max_bid_amount,
    saleDocStatus: lot.sale_documents_status,
    postSaleDocStatus: lot.post_sale_documents_status,
    lot_left_yard_date_utc: localDate(lot.lot_left_yard_date_utc?.slice(0, 10), site),
    coeStatus: lot.member_coe_status,
    coeSentDate: lot.member_coe_sent_date_utc,
    coeReceivedDate: lot.member_coe_received_date_utc,
    coeCancelledDate: lot.member_coe_cancelled_date_utc,
    coeSentUrl: lot.member_coe_sent_document_url,
    coeReceivedUrl: lot.member_coe_received_document_url,
  }
}

/** Bills have numbers of their own; where each lot has one, every row is a bill. */
const billIdOf = (row: ServiceRow, site: SiteDefinition) =>
  row.entity === 'bill' || site.hasInvoicePerLot ? row.bill_id : row.invoice_number

/**
 * The match is exact: only this wording or a missing text is replaced by the translation, and any
 * other description passes through as it is.
 */
const billText = (text: string | undefined) =>
  text && text !== 'Miscellaneous Invoices' ? text : i18n.translate('global.miscellaneous')

function paymentDueRow(row: ServiceRow, site: SiteDefinition): PaymentListItem {
  // Without an invoice per lot, `lotNumber` carries the invoice number, so it must not be used to
  // open a lot. The sale date appears twice: formatted in `sale_date_utc` and as the service sent
  // it in `saleDate`.
  return {
    lotNumber: site.hasInvoicePerLot ? row.lot_number : row.invoice_number,
    billId: billIdOf(row, site),
    entity: row.entity,
    invoice_number: row.invoice_number,
    total_bill_amount: row.total_bill_amount,
    bill_due_amount: row.bill_due_amount,
    high_bid_amount: row.high_bid_amount,
    currency_code: row.currency_code,
    bill_desc: billText(row.bill_desc),
    facility_id: row.facility_id,
    facility_name: row.facility_name || 'NA',
    yardName: row.facility_name,
    sale_date_utc: localDate(row.sale_date_utc, site),
    saleDate: row.sale_date_utc,
    lotImageSmall: row.lot_thumbnail_image_path,
    last_invoice_paid_date_utc: localDate(row.last_invoice_paid_date_utc, site),
  }
}

/**
 * Unlike a payment due, a paid row keeps its real lot number on every site. Currency and balance
 * belong to the whole answer and are copied onto each row. A row without an entity counts as a lot
 * where each lot has its own invoice.
 */
function paidRow(row: ServiceRow, site: SiteDefinition, currency: string, totalBalanceDue: number): PaymentListItem {
  return {
    lotNumber: row.lot_number,
    billId: billIdOf(row, site),
    entity: row.entity || (site.hasInvoicePerLot ? 'lot' : row.entity),
    invoice_number: row.invoice_number,
    total_bill_amount: row.total_bill_amount,
    bill_due_amount: row.bill_due_amount,
    high_bid_amount: row.high_bid_amount,
    bill_desc: billText(row.bill_desc),
    facility_id: row.facility_id,
    facility_name: row.facility_name,
    sale_date_utc: localDate(row.sale_date_utc, site),
    last_invoice_paid_date_utc: localDate(row.last_invoice_paid_date_utc, site),
    lot_left_yard_date_utc: localDate(row.lot_left_yard_date_utc, site),
    lotImageSmall: row.lot_thumbnail_image_path,
    currency,
    totalBalanceDue,
    is_lot_assigned: row.is_lot_assigned || false,
    gate_pass_pin: row.gate_pass_pin,
  }
}

function classicPaidRow(row: ServiceRow, dayFirst = false): PaymentListItem {
  const description = safeTrim(row.INVOICEDESCRIPTION)
  // Fees without a lot come with number 0. The invoice number then fills `lotNumber`, and this
  // flag tells readers which of the two they have.
  const isLotNumber = Boolean(row.LOTNUMBER)
  // Dates are kept as text for display and as numbers for ordering: 20240315 reads '15/03/2024'
  // with the day first, but sorts correctly only as a number. A missing yard date becomes 0, since
  // Number(undefined) is NaN and would fail every comparison.
  return {
    lotNumber: isLotNumber ? row.LOTNUMBER : row.INVOICENUMBER,
    isLotNumber,
    lotDescription: description,
    titleDescription: description,
    year: safeTrim(row.LOTYEAR),
    make: safeTrim(row.LOTMAKE),
    model: safeTrim(row.LOTMODEL),
    vin: safeTrim(row.VINNUMBER),
    lotImageSmall: thumbnailUrl(row.SWIFTTHUMBIMAGEURL, row.IMAGEPATH),
    lotItemNumber: row.ITEMNUMBER,
    yardName: statusMapper.getYardAbbr(row.SALE_YARD_NUMBER, row.YARDNAME),
    invoiceNumber: safeTrim(row.INVOICENUMBER),
    invoiceAmount: safeTrim(row.INVOICEAMOUNT),
    currencyCode: safeTrim(row.CURRENCYCODE),
    invoiceDate: dateTimeUtils.getDateForCASDate(row.INVOICEDATE, dayFirst),
    datePaid: dateTimeUtils.getDateForCASDate(row.DATEPAID, dayFirst),
    lotLeftYard: row.LOTLEFTYARD ? dateTimeUtils.getDateForCASDate(row.LOTLEFTYARD, dayFirst) : 0,
    invoiceDay: Number(row.INVOICEDATE),
    paidDay: Number(row.DATEPAID),
    leftYardDay: Number(row.LOTLEFTYARD ?? 0),
    lotOrInvoice: safeTrim(row.LOTORINV),
    buyerName: safeTrim(row.BUYERNAME),
    buyerStatus: safeTrim(row.BUYERSTATUS),
    hazardDocFlag: safeTrim(row.HAZARDDOCFLAG),
    pickupStatus: safeTrim(row.BYRPKUPSTS),
    transporterEmail: safeTrim(row.TRNPTREML),
    memberPickUpEnabled: row.memberPickUpEnabled,
    runLights: runLightsOf(row),
  }
}

/** Turns the answers behind the member's lists into rows with one set of field names. */
export const lotListConverter = {
  // The count is what the answer reports in `resultSize`, not the number of rows converted, so the
  // two can differ.
  convertMyBidsOpenSprocs: (answer: any): LotListResult => ({
    results: rowsOf(answer).map(openBidRow),
    resultCount: answer?.resultSize ?? 0,
  }),

  // Repeated rows are kept here, unlike in `convertLotsSprocs`, which shares the row mapping.
  convertMyBidsCurrentSprocs: (answer: any): LotListResult => ({
    results: rowsOf(answer).map(currentBidRow),
    resultCount: answer?.resultSize ?? 0,
  }),

  /** Lots won or lost; one of several parts has a row for each. */
  convertLotsSprocs(answer: any): LotListResult {
    // Repeats are removed before anything is counted, so rows, count and search context agree. The
    // key is the raw column name because the rows are not converted yet.
    const rows = uniqueBy(rowsOf(answer), 'LOTNUMBER')
    return { results: rows.map(currentBidRow), resultCount: rows.length, searchContext: setSearchContext(rows, 'LOTNUMBER') }
  },

  /** Bids, lots won and lots lost of the global stack. */
  convertGsMasterLots(
    answer: any,
    justCount: boolean,
    memberId: number | undefined,
    site: SiteDefinition,
  ): LotListResult {
    // A count answer carries its number in `count`, not in `response.numFound`. `results` is left
    // out, so readers must not take a missing list for an empty one.
    if (justCount) return { resultCount: answer?.count }
    const lots = documentsOf(answer)
    return {
      results: lots.map((lot) => globalStackRow(lot, memberId, site)),
      resultCount: answer?.response?.numFound ?? 0,
      searchContext: setSearchContext(lots, 'lot_number'),
    }
  },

  /** Lots won and lost of the other sites, whose rows have the application's field names already. */
  getCADLotInfoDetails(rows: any): { data?: LotListResult } {
    // No array means no `data` at all, whereas an empty array gives `data` with a count of 0.
    // Callers can tell a failed answer from an empty list.
    if (!Array.isArray(rows)) return {}
    // The spread copies the row, so the caller's objects stay unchanged; make and model follow it
    // in order to replace the copied values.
    const results = uniqueBy(rows, 'lotNumber').map((row) => ({
      ...(row as LotListItem),
      make: i18n.trServiceData(row.make),
      model: i18n.trServiceData(row.model),
    }))
    return { data: { results, resultCount: results.length, searchContext: setSearchContext(results, 'lotNumber') } }
  },

  convertMyOffers(answer: any): LotListResult<OfferListItem> {
    // The answer itself is the list here. `entity` comes after the spread and overrides any value
    // in the row; `as const` keeps the literal type that OfferListItem demands.
    const results = listOf(answer).map((row) => ({ ...(row as OfferListItem), entity: 'lot' as const }))
    return { results, resultCount: results.length }
  },

  convertGSPaymentsDue(answer: any, site: SiteDefinition): PaymentListResult {
    // Repeats stay, unlike in the payment history: each row is an amount to pay, and the count
    // includes them all.
    const rows = listOf(answer?.results)
    return {
      results: rows.map((row) => paymentDueRow(row, site)),
      resultCount: rows.length,
      totalBalanceDue: answer?.totalBalanceDue,
    }
  },

  convertGSPaymentHistoryData(answer: any, site: SiteDefinition): PaymentListResult {
    const rows = uniqueBy(listOf(answer?.results), 'invoice_number')
    // The fallback record is needed because destructuring null throws. Rows receive 'EUR' and 0
    // when the answer lacks these values, but the result itself leaves them undefined.
    const { currency, totalBalanceDue } = answer || {}
    return {
      results: rows.map((row) => paidRow(row, site, currency || 'EUR', totalBalanceDue || 0)),
      resultCount: rows.length,
      searchContext: setSearchContext(rows, 'invoice_number'),
      currency,
      totalBalanceDue,
    }
  },

  convertPaymentHistorySprocs(answer: any, site: SiteDefinition): PaymentListResult {
    // Keyed by invoice, not by lot, because rows without a lot share the number 0 and all but one
    // would vanish.
    const rows = uniqueBy(listOf(answer?.results), 'INVOICENUMBER')
    return {
      results: rows.map((row) => classicPaidRow(row, site.writesDayFirst)),
      resultCount: rows.length,
      searchContext: setSearchContext(rows, 'INVOICENUMBER'),
    }
  },

  /** An entry that is no record is the document's number. */
  convertGInvoicesList: (answer: any): InvoiceListEntry[] =>
    listOf(recordOf(answer).results).map((entry) => (typeof entry === 'object' ? (entry as InvoiceListEntry) : { url: String(entry), number: entry })),

  // Spreading a falsy `imageUrl` adds nothing, so a lot without a picture has no `illustration`
  // instead of one with an empty address. Title and location fall back to an empty text, since
  // PopularLot requires both.
  convertPopularLots: (answer: any): PopularLot[] =>
    listOf(answer?.data)
      // An entry without a lot number could open nothing.
      .filter((lot) => lot.lotNumber)
      .map((lot) => ({
        lotNumber: lot.lotNumber,
        title: lot.lotDesc || '',
        location: lot.yardName || '',
        currentBid: lot.currentHighBid,
        currencyCode: lot.currencyCode,
        ...(lot.imageUrl && { illustration: { uri: pictureAddress(lot.imageUrl) } }),
        mltFlag: lot.mltFlag,
        iconCodes: lot.lotIconCodes,
      })),
}
