/*
 * Fetches the member's bids and won lots and turns each document into an item of a lot list.
 * listAt makes one request function per address, and both share the same conversion. The words of
 * the two statuses become flags first; the flags, together with the bidder numbers and the asking
 * member's id, then decide who leads, who is outbid and which bid is shown.
 */
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { i18n } from '../../../i18n/i18n'
import { documentsOf, type ServiceRow } from '../../answerRows'
import { converted, httpClient } from '../../httpClient'
import type { LotListItem, LotListResult } from '../../lotListRecords'
import { pictureAddress } from '../../pictureAddress'
import { searchContextUtils } from '../../searchContext'
import type { BidStatusFlags } from '../../statusMapper'
import type { BackEnd } from '../backEnd'

/** A word of either status, in capitals. */
const word = (status: unknown) => String(status ?? '').trim().toUpperCase()

/** The standing before the sale and what became of it have words of their own; some states come as letters. */
const STATUS_FLAGS: Record<string, keyof BidStatusFlags | undefined> = {
  UNKNOWN: 'neverBid', WINNING: 'highBidder', OUTBID: 'outBid', H: 'relistFeesDue', I: 'relistFeesPaid', J: 'sellerDeclined',
  L: 'pendingApproval', N: 'pendingConfirmation', Z: 'unKnown',
}
/**
 * Keys must be in capitals and without outer blanks, because word() brings the service's text into
 * that form before the lookup.
 */
const LOT_FLAGS: Record<string, keyof BidStatusFlags | undefined> = {
  'AWAITING SELLER RESPONSE': 'awaitingSellerResponse', 'AWAITING SELLER APPROVAL': 'awaitingApproval', 'SELLER COUNTERED': 'sellerCountered',
  'PAYMENT DUE': 'paymentDue', PAID: 'paid', 'OWNER RETAINED': 'ownerRetained',
}

/**
 * "Outbid" with "payment due" gives outBid and paymentDue, both true. Words in neither table are
 * filtered out, which keeps a key named "undefined" from arising. A flag that does not apply is
 * absent, not false.
 */
const convertMemConnectBidStatus = (bidStatus: unknown, lotStatus: unknown): Partial<BidStatusFlags> =>
  Object.fromEntries([STATUS_FLAGS[word(bidStatus)], LOT_FLAGS[word(lotStatus)]].filter(Boolean).map((flag) => [flag, true]))

const PAYMENT_STATUS = { due: 1, paid: 2 }

function convertRow(lot: ServiceRow, memberId: number | undefined): LotListItem {
  const name = `${lot.lot_year} ${lot.lot_make_desc} ${lot.lot_model_desc}`
  const bidStatus = convertMemConnectBidStatus(lot.bid_status, lot.member_lot_status)
  // The first test keeps a missing bidder from counting as number 0. Number() also lets an id that
  // comes as text match, while an undefined memberId matches nobody.
  const isMember = (bidder: unknown) => !!bidder && Number(bidder) === memberId
  // Kept apart from leads because max_bid is used only when the member leads in person, not when
  // just the broker does.
  const leadsHimself = !!bidStatus.highBidder || isMember(lot.high_bidder)
  // Whose broker leads is not outbid.
  const leads = leadsHimself || isMember(lot.highbidder_masterbroker_id)
  // userMaxBid takes the first filled amount. With max_bid 900 and member_bid 700, a member who
  // leads in person gets 900; one who does not gets broker_bid if there is one, else 700. An
  // invoice amount that is 0 or not a number becomes undefined, so it does not appear as a price.
  return {
    lotNumber: lot.lot_number,
    lotDescription: name,
    titleDescription: name,
    year: lot.lot_year,
    make: i18n.trServiceData(lot.lot_make_desc),
    model: i18n.trServiceData(lot.lot_model_desc),
    lotImageSmall: pictureAddress(lot.lot_thumbnail_image_path),
    yardName: lot.yard_name || lot.auction_host_name,
    saleDate: lot.auction_date_utc,
    timer: dateTimeUtils.getTimerFromUTCDate(null, lot.auction_date_utc),
    currencyCode: lot.currency_code,
    displayBidAmount: lot.current_high_bid,
    bidStatus,
    isBuyerHighBiddder: leads,
    isUserOutBid: !leads && !bidStatus.neverBid && Boolean(lot.bid_status || lot.high_bidder || lot.highbidder_masterbroker_id),
    userMaxBid: (leadsHimself && lot.max_bid) || lot.broker_bid || lot.member_bid || lot[`${memberId}_broker_bid`] || lot[`${memberId}_member_bid`],
    paymentStatus: bidStatus.paid ? PAYMENT_STATUS.paid : PAYMENT_STATUS.due,
    totalAmount: lot.member_bid || lot.broker_bid,
    lotsWonSalePrice: Number(lot.invoice_amount) || undefined,
    invoiceAmount: Number(lot.invoice_amount) || undefined,
    primaryDamage: lot.damage_desc,
    odometer: lot.odometer_reading_received,
    isSealed: lot.sealed_bid_flag ? 'Y' : 'N',
  }
}

/**
 * The caller's sortReverse is sent under the name sortDirection. memberId is not part of the
 * query; it serves the conversion of the rows.
 */
const listAt = (address: string): BackEnd['getMyBids'] => ({ memberId, justCount = false, pageNumber, sort, sortReverse: sortDirection }) =>
  converted(httpClient.get(address, { query: { justCount, pageNumber, sort, sortDirection } }), (answer): LotListResult => {
    // An answer to a mere count is read from its count field, so this returns before documents are
    // looked for, and results stays absent.
    if (justCount) return { resultCount: answer?.count }
    const lots = documentsOf(answer)
    // resultCount is the number found over all pages, not the length of this one. The search
    // context is given the raw documents, since it is told to use their field lot_number, which
    // the converted items no longer have.
    return {
      results: lots.map((lot) => convertRow(lot, memberId)),
      resultCount: answer?.response?.numFound ?? 0,
      searchContext: searchContextUtils.setSearchContext(lots, 'lot_number'),
    }
  })

/** Two of the member's lists, in pages and in the service's order, on sites with `enableMemConnect`. */
export const memberConnect = {
  getMyBids: listAt('/mc-api/v1/member/my-bids'),
  getLotsWon: listAt('/mc-api/v1/member/lots-won'),
} satisfies Partial<BackEnd>
