/*
 * Serves the auction calendar, the bidding facts of lots, and the bids and offers of members.
 * Reading handlers turn lots and sales from the world into rows, while writing handlers find the
 * lot, check the amount and hand both to the world, which decides. Its decision passes through one
 * function that turns a refusal into a 400 with a code and success into an empty object. Rows
 * about a lot's bidding come from biddingFacts, so both routes that use it agree on what a viewer
 * may see.
 */
import { compactDate, compactTime, isoSeconds } from '../data/clock'
import { incrementBands } from '../data/increments'
import { lotName, type Lot, type Sale } from '../data/lots'
import { siteOf, SITES, type SiteCode } from '../data/sites'
import type { Refusal } from '../data/world'
import { encryptVin } from '../data/vinCipher'
import { findLot, forMember, Refused, type Exchange, type Routes } from '../server/exchange'
import { biddingFacts } from './biddingFacts'
import { cadRow } from './memberLists'

/**
 * Keyed by the reasons of a refusal, so a new reason does not compile until it has a code here.
 */
const CODES: Record<Refusal['reason'], number | string> = {
  closed: 5026, sold: 6007, live: 1020, noLicence: 5004, suspended: 5005, terms: 'ACCEPT_TERMS_CONDITIONS', categoryB: 5024, limit: 5033, notOffered: 10026, tied: 5008, outbid: 5009,
  tooLow: 5036, notAnIncrement: 5035, belowOwnBid: 5037, offerTooLow: 10034,
}

/**
 * The world returns null when a bid or offer went through. Otherwise the refusal's other fields
 * travel along with the code, so outbid becomes a 400 with 5009. Setting reason to undefined keeps
 * it out of JSON.
 */
function accept(refusal: Refusal | null): object {
  if (refusal) throw new Refused(400, { ...refusal, code: CODES[refusal.reason], reason: undefined })
  return {}
}

/** Only whole positive amounts are bids. */
export function amountOf(value: unknown): number {
  // "500" passes as 500. An empty text becomes 0 and is refused, as are 12.5 and text that is no
  // number. Callers run this while building the arguments, so a bad amount never reaches the
  // world.
  const amount = Number(value)
  if (!Number.isInteger(amount) || amount <= 0) throw new Refused(400, { code: 5038, errorCode: '218403' })
  return amount
}

/** Sold in a range of days, which come as 20260131. */
export const between = (from: string | null, to: string | null) => (lot: Lot) => {
  // Days written year first compare correctly as plain numbers. Both ends are inclusive and a
  // missing one is open. The lot must have an outcome, as won and lost lots are expected to.
  const day = compactDate(lot.outcome!.at)
  return (!from || day >= Number(from)) && (!to || day <= Number(to))
}
export const latestFirst = (one: Lot, other: Lot) => other.outcome!.at.getTime() - one.outcome!.at.getTime()

/** "2d 3h 4m", as the service writes it; parts that are zero leave their blanks. */
function timeLeft(start: Date): string {
  const minutes = Math.floor((start.getTime() - Date.now()) / 60000)
  // Also covers sales that have already started, where the difference is negative.
  if (minutes < 1) return ''
  const part = (value: number, unit: string) => (value > 0 ? `${value}${unit}` : '')
  // 3064 minutes give 2 days, 51 % 24 = 3 hours and 4 minutes. Exactly 1440 give "1d" followed by
  // two blanks.
  return `${part(Math.floor(minutes / 1440), 'd')} ${part(Math.floor(minutes / 60) % 24, 'h')} ${part(minutes % 60, 'm')}`
}

const PLATFORMS: Partial<Record<SiteCode, string>> = {
  QXVLUS: 'Qarvel US', QXVLCA: 'Qarvel CN', QXVLUK: 'Qarvel UK', QXVLIE: 'Qarvel IE', QXVLMEA: 'Qarvel MEA', WRKHUS: 'Wreckhaven', DEZUVI: 'Vyrda',
}

function auctionRow({ world }: Exchange, sale: Sale) {
  const { yard, start } = sale
  // A sale counts as live from its start on. Nothing here looks at whether lots remain, which
  // openSales has settled before.
  const live = start.getTime() <= Date.now()
  // totalItems finds lots by the identity of the sale object, so lots of one sale must share it,
  // and it includes lots already sold. saleDate is the day in the yard's zone but solrSaleTime the
  // day in UTC: a start at 01:00 UTC on 10 March is still 9 March at a yard in America.
  return {
    facility: yard.name,
    regionName: yard.stateName,
    yardNumber: yard.number,
    laneNumber: sale.lane,
    laneDesc: `Lane ${sale.lane}`,
    totalItems: world.lotsOf(sale.site).filter((lot) => lot.sale === sale).length,
    saleDate: compactDate(start, yard.zone),
    startTime: compactTime(start, yard.zone),
    timeZoneCode: yard.zoneCode,
    auctionDate: new Intl.DateTimeFormat(sale.site.group === 'ZURIZE' ? 'en-GB' : 'en-US', {
      timeZone: yard.zone, ...(sale.site.group === 'ZURIZE' ? { dateStyle: 'short' } : { dateStyle: 'full' }),
    }).format(start),
    auctionDateUtc: isoSeconds(start),
    solrSaleTime: `[${isoSeconds(start).slice(0, 10)}T00:00:00Z TO ${isoSeconds(start).slice(0, 10)}T23:59:59Z]`,
    timer: timeLeft(start),
    platform: PLATFORMS[sale.site.code],
    closedFlag: live ? 'I' : 'N',
    isLive: live,
    saleHighlights: yard.number % 3 ? '' : 'Featuring dealer and fleet vehicles, run and drive certified. Preview from 8 o\'clock at the yard.',
    saleType: 'Regular',
  }
}

/** Sales that still have lots to sell: under way, later today, on other days. */
export function openSales({ world, site }: Exchange): Sale[] {
  // The set keeps each sale once, however many open lots it has. A sale drops out when its last
  // lot gets an outcome.
  const open = new Set(world.lotsOf(site).filter((lot) => lot.sale && !lot.outcome).map((lot) => lot.sale!))
  return [...open].sort((one, other) => one.start.getTime() - other.start.getTime())
}

/**
 * Both days are taken in the yard's zone, so today is the yard's today and not the server's.
 */
export const isToday = ({ start, yard }: Sale) => compactDate(start, yard.zone) === compactDate(new Date(), yard.zone)

function auctions(exchange: Exchange) {
  const sales = openSales(exchange)
  const live = sales.filter((sale) => sale.start.getTime() <= Date.now())
  // Live sales have to be excluded first, since most likely they started today as well and would
  // be listed twice.
  const later = sales.filter((sale) => !live.includes(sale) && isToday(sale))
  const rows = (list: Sale[]) => list.map((sale) => auctionRow(exchange, sale))
  // Undefined when nothing is live, and then there is no demonstration either. The copy below
  // leaves the real row as it is.
  const first = rows(live)[0]
  // A sale that the application plays by itself, to show what a live auction is.
  const demonstration = first && { ...first, facility: 'DEMONSTRATION', regionName: '', yardNumber: 'mock', totalItems: 5, saleHighlights: '', auctionDateUtc: isoSeconds(new Date()) }
  return {
    liveSales: [...rows(live), ...(demonstration ? [demonstration] : [])],
    salesLaterToday: rows(later),
    upcomingAuctions: rows(sales.filter((sale) => !live.includes(sale) && !later.includes(sale))),
  }
}

/**
 * Guests may read the calendar, lot details, increments and lots-list. Everything else, including
 * each POST, goes through forMember.
 */
export const cadRoutes: Routes = {
  'GET /cad-api/v1/auctions': auctions,
  'GET /cad-api/v1/lot/details': (exchange) => biddingFacts(exchange.world, findLot(exchange, exchange.query.get('lotNumber')), exchange.member),
  'GET /cad-api/v1/bidding/bid-increments': ({ query, site }) => {
    // The first site with the asked country code decides, and an unknown or missing code falls
    // back to the site of the request.
    const asked = SITES.find(({ countryCode }) => countryCode === query.get('countryCode')) ?? siteOf(site.code)!
    return incrementBands(asked.country)
  },
  'GET /cad-api/v1/bids/lots-list': ({ world, query, member }) => (query.get('lotNumbers') ?? '').split(',')
    .map((number) => world.lot(number)).filter((lot) => lot !== undefined)
    .map((lot) => {
      // Picks a few fields out of the full facts, so the masking of sealed bids holds here too.
      // Unknown lot numbers were dropped above, and the answer can be shorter than the request.
      const { lotNumber, displayBidAmount, isBuyerHighBiddder, isUserOutBid, isLiveBid, isClosed } = biddingFacts(world, lot, member)
      return { lotNumber, displayBidAmount, isBuyerHighBiddder, isUserOutBid, isLiveBid, isClosed }
    }),
  'GET /cad-api/v1/bids/won': forMember(({ world, member, site, query, address }) =>
    world.won(member, site).filter(between(query.get('fromDate'), query.get('toDate'))).sort(latestFirst)
      .map((lot) => cadRow(world, lot, member, address))),
  'GET /cad-api/v1/bids/lost': forMember(({ world, member, site, query, address }) =>
    world.lost(member, site).filter(between(query.get('fromDate'), query.get('toDate'))).sort(latestFirst)
      .map((lot) => cadRow(world, lot, member, address))),

  'POST /cad-api/v1/bidding/prelim-bid': forMember((exchange) => {
    const { world, member, body } = exchange
    // An absent or zero starting bid must skip amountOf, which would refuse it. Only the exact
    // letter Y turns the increment on.
    const terms = { startingBid: body.startingBid ? amountOf(body.startingBid) : 0, takesIncrement: body.incrementBid === 'Y' }
    return accept(world.placeBid(findLot(exchange, body.lotNumber), member, amountOf(body.maxBid), terms))
  }),
  'POST /cad-api/v1/bidding/buy-it-now': forMember((exchange) =>
    accept(exchange.world.buyNow(findLot(exchange, exchange.body.lotNumber), exchange.member, amountOf(exchange.body.bidAmount)))),
  'POST /cad-api/v1/bidding/counter-bid': forMember((exchange) =>
    accept(exchange.world.counter(findLot(exchange, exchange.body.lotNumber), exchange.member, 'raise', amountOf(exchange.body.bidAmount)))),
  'POST /cad-api/v1/bidding/accept-counter-offer': forMember((exchange) =>
    accept(exchange.world.counter(findLot(exchange, exchange.body.lotNumber), exchange.member, 'accept', amountOf(exchange.body.bidAmount)))),
  'POST /cad-api/v1/bidding/keep-current-bid': forMember((exchange) =>
    accept(exchange.world.counter(findLot(exchange, exchange.body.lotNumber), exchange.member, 'keep', 0))),

  'GET /cad-api/v1/offers/my-offers': forMember(({ world, member, site }) => world.offersOf(member, site).map((lot) => {
    // offersOf is relied on to return only lots that hold an offer of this member. Any other lot
    // would fail on reading the amount.
    const offer = lot.offers.get(member.number)!
    return {
      lotNumber: lot.number,
      lotDesc: lotName(lot),
      encryptedVIN: encryptVin(lot.vin),
      make: lot.model.make,
      model: lot.model.model,
      currentBid: lot.currentBid,
      offerAmt: offer.amount,
      minBid: offer.sellerMinimum,
      kivoAppLot: lot.byOwner ? 'Y' : 'N',
      disableAcceptOffer: false,
      currencyCode: lot.site.currency,
    }
  })),
  'GET /cad-api/v1/offers/offers-for-lot': forMember((exchange) => ({
    offerAmount: findLot(exchange, exchange.query.get('lotNumber')).offers.get(exchange.member.number)?.amount ?? 0,
  })),
  'POST /cad-api/v1/offer/submit': forMember((exchange) =>
    accept(exchange.world.offer(findLot(exchange, exchange.body.lotNumber), exchange.member, amountOf(exchange.body.offerAmt)))),
  'POST /cad-api/v1/offer/raise': forMember((exchange) =>
    accept(exchange.world.offer(findLot(exchange, exchange.body.lotNumber), exchange.member, amountOf(exchange.body.offerAmt)))),
  'POST /cad-api/v1/offer/accept': forMember((exchange) =>
    accept(exchange.world.acceptOffer(findLot(exchange, exchange.body.lotNumber), exchange.member, amountOf(exchange.body.offerAmt)))),

  'POST /cad-api/v1/token/buyer': forMember(({ member, liveSales }) => ({ token: liveSales.buyerToken(member) })),
  'GET /cad-api/v1/token/auction': forMember(({ member }) => ({ token: `auction${member.number}` })),
}
