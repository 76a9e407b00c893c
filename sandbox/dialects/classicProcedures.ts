/*
 * Answers database procedures by name, with rows whose column names are in capitals and whose yes
 * or no values are mostly the letters Y and N. The table at the end ties a procedure's name to a
 * handler, which reads its arguments by position, looks up lots or sales in the world and maps
 * them to rows. Handlers wrapped in own work with a member, while the lot details behind open also
 * accept a visitor without one.
 */
import { compactDate, compactTime } from '../data/clock'
import { highestBidOf, type Lot, type Sale } from '../data/lots'
import type { Member } from '../data/members'
import type { SiteCode } from '../data/sites'
import type { World } from '../data/world'
import { forMember, type Exchange, type Handler } from '../server/exchange'
import { biddingFacts, SALE_NUMBERS, STANDING_LETTERS, totalDue } from './biddingFacts'
import { between, isToday, latestFirst, openSales } from './cad'
import { procedureBidRow } from './memberLists'
import { answer, inputs, open, own, type Row } from './procedureAnswer'

const flag = (value: boolean) => (value ? 'Y' : 'N')

/** Where a lot stands in its sale; its facts and the member's in one row. */
function lotRow(world: World, lot: Lot, member: Member | null): Row {
  // The member may be null, and BIDOK is then N, as it is for a member marked noLicence. The bid
  // state has a letter of its own, where S stands for a sold lot, and SEALEDBID uses R instead of
  // Y.
  const facts = biddingFacts(world, lot, member)
  return {
    WBDSPBID: facts.currentBid,
    BIDINCREMENT: facts.bidIncrement,
    LIVEBID: { PRELIMBID: 'N', LIVEBID: 'Y', SOLDLOT: 'S' }[facts.bidState],
    BIDSTATUS: STANDING_LETTERS[facts.bidStatus],
    SALESSTATUS: String(SALE_NUMBERS[facts.saleStatus]),
    MAXBID: facts.myBid,
    HIGHBIDDER: flag(facts.isBuyerHighBiddder),
    BUYTODAY_FLAG: flag(facts.isBuyTodayLot),
    BUYTODAY_BID: facts.buyTodayBid,
    ORIGINALBID: facts.myBid,
    SELLERMINIMUM: facts.sellerMinimum,
    CURRENTAMOUNTDUE: facts.currentAmountDue,
    BIDOK: flag(Boolean(member && !member.noLicence)),
    AUTOCHECK_INCREMENT_CHECKBOX: facts.autoCheckIncBid,
    FUTURESALE: flag(!lot.sale),
    FIRSTBID: flag(facts.allowStartingBidAmount),
    WATCHSTATUS: flag(facts.isLotWatched),
    SEALEDBID: lot.sealed ? 'R' : 'N',
    MAKEANOFFER_FLAG: flag(facts.isMakeAnOfferLot),
  }
}

/** A lot whose sale is over, as its buyer and those who were outbid see it. */
function soldRow({ world, member, address }: Exchange & { member: Member }, lot: Lot): Row {
  // Needs a lot that has an outcome. The spread comes first so that the columns after it replace
  // those of the same name from the shared row. A buyer sees the total due and status 1, or 2 with
  // nothing left to pay once it is paid; others see the bare price and status 0.
  const isBuyer = lot.outcome!.buyer === member.number
  const total = isBuyer ? totalDue(lot) : lot.outcome!.price
  return {
    ...procedureBidRow(world, lot, member, address),
    SALEDATE: compactDate(lot.outcome!.at, lot.yard.zone),
    SALETIME: compactTime(lot.outcome!.at, lot.yard.zone),
    LOTDSPBID: lot.outcome!.price,
    ...(isBuyer && { LOTMAXBID: lot.outcome!.price }),
    PMTSTATUS: isBuyer ? (lot.outcome!.paidAt ? 2 : 1) : 0,
    TOTALAMT: total,
    TOTALDUE: isBuyer && !lot.outcome!.paidAt ? total : 0,
    LOTLEFTYARDFLAG: flag(Boolean(lot.outcome!.leftYardAt)),
  }
}

/** A lot with two invoices has two rows. */
const soldLots = (list: 'won' | 'lost'): Handler => own((exchange) => {
  // The third and fourth inputs bound the period. The latest lot is put in front a second time, so
  // lots C, B, A give the rows C, C, B, A; an empty list stays empty.
  const [, , from, to] = inputs(exchange) as string[]
  const lots = exchange.world[list](exchange.member, exchange.site).filter(between(from!, to!)).sort(latestFirst)
  return [...lots.slice(0, 1), ...lots].map((lot) => soldRow(exchange, lot))
})

const PLATFORM_CODES: Partial<Record<SiteCode, string>> = {
  QXVLUS: 'QXVLA', QXVLCA: 'QXCAA', QXVLUK: 'QXUKA', QXVLIE: 'QXIEA', QXVLMEA: 'QXMEA', WRKHUS: 'WRKHA', DEZUVI: 'VYUSA',
}

function auctionRow({ world }: Exchange, sale: Sale) {
  const { site, yard, start, lane } = sale
  // A sale falls into one of three groups: started, still to come today, or on another day. The
  // flags follow from that: I, N or an empty CLOSEDFLAG, with SHOWLINK set for the last group
  // alone. A sale that starts this very millisecond counts as live.
  const isLive = start.getTime() <= Date.now()
  const isLater = !isLive && isToday(sale)
  const time = compactTime(start, yard.zone)
  return {
    FACILITY: `${yard.name}  `,
    REGIONNAME: site.country === 'UK' ? 'UK' : yard.stateName,
    YARDNUMBER: yard.number,
    LANENUMBER: lane,
    LANEDESC: `LANE ${lane}`,
    AUCTIONDATE: compactDate(start, yard.zone),
    AUCTIONTIME: time,
    STARTTIME: time,
    TIMEZONECODE: yard.zoneCode,
    CLOSEDFLAG: isLive ? 'I' : isLater ? 'N' : '',
    LIVEBID: flag(isLive || isLater),
    SHOWLINK: flag(!isLive && !isLater),
    // Of other days the procedure counts no lots.
    ITEMCOUNT: isLive || isLater ? world.lotsOf(site).filter((lot) => lot.sale === sale).length : 0,
    PLATFORMCODE: PLATFORM_CODES[site.code],
    SALETYPE: 0,
    SALEHIGHLIGHTS: '',
    VIRTUAL_YARD_YN: 'N',
  }
}

function auctionRows(exchange: Exchange): Row[] {
  // The filter returns the same row objects, so the changes made to upcoming also show in rows.
  // The first sale of another day becomes a virtual yard and the second gets sale type 1. A copy
  // of the first goes to the end, marked SEALED and without the virtual flag; trimming drops the
  // two spaces that auctionRow adds to the name.
  const rows = openSales(exchange).map((sale) => auctionRow(exchange, sale))
  const upcoming = rows.filter(({ SHOWLINK }) => SHOWLINK === 'Y')
  if (upcoming[0]) Object.assign(upcoming[0], { VIRTUAL_YARD_YN: 'Y' })
  if (upcoming[1]) Object.assign(upcoming[1], { SALETYPE: 1 })
  return [...rows, ...upcoming.slice(0, 1).map((row) => ({ ...row, FACILITY: `${row.FACILITY.trim()} SEALED`, VIRTUAL_YARD_YN: 'N' }))]
}

/** What only the sites without the auction service ask the databases. */
export const CLASSIC_PROCEDURES: Record<string, Handler> = {
  MBRWBLTDTDSQL: open(({ world, member, ...exchange }) => {
    // The lot number is the third input; an unknown lot gives no rows instead of an error.
    const lot = world.lot(inputs({ world, member, ...exchange })[2])
    return lot ? [lotRow(world, lot, member)] : []
  }),
  MBRWBGWSSRSQL: own((exchange) => {
    const { world, member } = exchange
    // Several lot numbers arrive in one input, separated by bars, and unknown ones are skipped, so
    // there may be fewer rows than numbers. On a sealed lot the current bid reads 0.00 to anyone
    // but the high bidder, and the bidder column is 0 for everyone.
    return String(inputs(exchange)[2]).split('|').map((number) => world.lot(number)).filter((lot) => lot !== undefined).map((lot) => ({
      LOTNBR: String(lot.number),
      CURRENTBID: `${lot.sealed && lot.highBidder !== member.number ? 0 : lot.currentBid}.00`,
      HIGHBIDDER: lot.sealed ? 0 : lot.highBidder,
      HAS_BID: flag(highestBidOf(lot, member.number) > 0),
      LIVE_BID: flag(world.stateOf(lot) === 'live'),
      CLOSE_FLAG: flag(world.stateOf(lot) === 'sold'),
      VAT: '',
    }))
  }),
  MBRWBLTSWNSQL: soldLots('won'),
  MBRWBLTSNWSQL: soldLots('lost'),
  MBRWBSLAUCSQL: open(auctionRows),
  UT462SQL: forMember((exchange) => answer(exchange, [], [exchange.liveSales.buyerToken(exchange.member)])),
  LX742SQL: open(() => []),
}
