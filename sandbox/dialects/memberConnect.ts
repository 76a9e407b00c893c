/*
 * Lists a member's current bids and won lots. Each route hands lotList a way to pick lots from the
 * world and shares documentOf, which describes a lot from that member's point of view.
 */
import { isoSeconds } from '../data/clock'
import { highestBidOf, lotName, saleTime, type Lot } from '../data/lots'
import type { Member } from '../data/members'
import type { Routes } from '../server/exchange'
import { totalDue } from './biddingFacts'
import { lotList } from './globalStack'
import { lotPictures } from './lotPictures'

/**
 * Used only while a lot is unpaid, as PAID takes its place afterwards. A declined lot has no text
 * because bid_status says it with J.
 */
const LOT_STATUS = {
  countered: 'Seller Countered', awaitingSeller: 'Awaiting Seller Response', awaitingApproval: 'Awaiting Seller Approval', declined: '', sold: 'Payment Due',
}

/** The member's own maximum stands under one of several names. */
function documentOf(lot: Lot, member: Member, address: string) {
  const { outcome, yard, model } = lot
  // Decides three things: the bid status, the name under which the own maximum stands, and whether
  // a sealed lot shows its current bid or 0.
  const leads = lot.highBidder === member.number
  // For member 700 this becomes max_bid when leading, else member_bid on lot 13 and 700_member_bid
  // on lot 12.
  const own = highestBidOf(lot, member.number)
  const soldAt = saleTime(lot)
  return {
    lot_number: lot.number,
    lot_year: lot.year,
    lot_make_desc: model.make,
    lot_model_desc: model.model,
    lot_desc: lotName(lot),
    lot_thumbnail_image_path: lotPictures(address, lot).small,
    ...(lot.number % 2 ? { yard_name: yard.name } : { auction_host_name: yard.name }),
    auction_date_utc: soldAt ? isoSeconds(soldAt) : null,
    current_high_bid: lot.sealed && !leads ? 0 : lot.currentBid,
    currency_code: lot.site.currency,
    bid_status: outcome?.stage === 'declined' ? 'J' : leads ? 'Winning' : 'OUTBID',
    member_lot_status: outcome ? (outcome.paidAt ? 'PAID' : LOT_STATUS[outcome.stage]) : '',
    high_bidder: lot.highBidder,
    ...(leads ? { max_bid: own } : lot.number % 2 ? { member_bid: own } : { [`${member.number}_member_bid`]: own }),
    invoice_amount: outcome ? `${totalDue(lot)} ` : '',
    damage_desc: lot.damage.name,
    odometer_reading_received: lot.odometer,
    sealed_bid_flag: lot.sealed,
  }
}

export const memberConnectRoutes: Routes = {
  'GET /mc-api/v1/member/my-bids': lotList(({ world, member, site }) => [...world.openBids(member, site), ...world.negotiations(member, site)], documentOf),
  'GET /mc-api/v1/member/lots-won': lotList(({ world, member, site }) => world.won(member, site), documentOf),
}
