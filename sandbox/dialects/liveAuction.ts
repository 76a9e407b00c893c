/*
 * Answers what surrounds the bidding in a live auction: which sales are on, what lots they hold,
 * who the visitor is and whether he may enter. The sales come from openSales, and the auctionKey
 * that saleRow gives out is what findSale looks up when somebody enters. A visitor may be a guest,
 * so several handlers cope with a null member. Login and buyerNumber hand out session tokens
 * through liveSales, and buyerOfHeader turns a token back into a member.
 */
import { DAY, isoSeconds } from '../data/clock'
import { incrementBands } from '../data/increments'
import type { Lot, Sale } from '../data/lots'
import type { Member } from '../data/members'
import { prebidLimits } from '../live/buyerRights'
import { saleKey } from '../live/LiveSale'
import { forMember, Refused, type Exchange, type Routes } from '../server/exchange'
import { openSales } from './cad'
import { liveLotRow } from './liveLotRow'

const SYMBOLS: Record<string, string> = { USD: '$', CAD: '$', GBP: '£', EUR: '€', AED: 'AED' }

/** All lots of a sale, sold ones too. */
export const lotsOfSale = ({ world, site }: Exchange, sale: Sale) => world.lotsOf(site).filter((lot) => lot.sale === sale)

function saleRow(exchange: Exchange, sale: Sale) {
  const { yard, site, start } = sale
  // Decides several fields at once: the closedFlag, the buyer counts, and cacheStatus, which is
  // undefined for a sale under way and so drops out of JSON.
  const live = start.getTime() <= Date.now()
  return {
    yardNumber: yard.number,
    yardName: yard.name,
    yard: { number: yard.number, name: yard.name, country: site.countryCode },
    regionName: yard.stateName,
    laneCode: sale.lane,
    closedFlag: live ? 'I' : 'N',
    cacheStatus: live ? undefined : true,
    auctionKey: saleKey(sale),
    auctionId: sale.id,
    companyCode: site.companyCode,
    buyerCount: live ? 34 : 0,
    anonymousBuyerCount: live ? 51 : 0,
    totalItems: lotsOfSale(exchange, sale).length,
    saleStartTimestamp: isoSeconds(start),
    saleTimestampEpochUTC: isoSeconds(start),
    timeZoneCode: yard.zoneCode,
    currencyCode: site.currency,
    currencySymbol: SYMBOLS[site.currency],
    saleType: 'Regular',
    locationNumber: yard.number,
  }
}

/** A sale that the application plays by itself, to show what a live auction is. */
const demonstration = ({ site }: Exchange) => ({
  yardNumber: 'mock', yardName: 'Demonstration', yard: { number: 'mock', name: 'Demonstration' }, laneCode: 'A', closedFlag: 'I',
  cacheStatus: true, auctionKey: 'mock', auctionId: 'mock', companyCode: site.companyCode, totalItems: 5,
  saleStartTimestamp: isoSeconds(new Date()), saleTimestampEpochUTC: isoSeconds(new Date()), saleType: 'Regular', locationNumber: 'mock',
})

/** Reads "2027-01-05:0459". */
const readMinute = (text: string | null) => Date.parse(String(text).replace(/^(.{10}):(\d\d)(\d\d)\/?$/, '$1T$2:$3Z'))

/** Sales that begin in the time asked for. Here one under way waits for somebody to watch it, for days if need be: it counts as begun half a day ago. */
function salesBetween(exchange: Exchange) {
  // "2027-01-05:0459" is read as 04:59 UTC on that day. A missing bound becomes NaN, with which
  // every comparison is false, so that the demonstration alone is left in the answer.
  const [from, until] = ['fromDateTimeUTC', 'toDateTimeUTC'].map((name) => readMinute(exchange.query.get(name)))
  const isAskedFor = ({ start }: Sale) => {
    // Moves old starts only: at 12:00 a sale begun three days ago counts as begun at 00:00 today,
    // while one that began at 09:00 or begins tomorrow keeps its own time.
    const begins = Math.max(start.getTime(), Date.now() - DAY / 2)
    return begins >= from! && begins <= until!
  }
  return { data: [...openSales(exchange).filter(isAskedFor).map((sale) => saleRow(exchange, sale)), demonstration(exchange)] }
}

function findSale(exchange: Exchange): Sale {
  // Looks among the open sales only, so a key that was valid once is refused when its sale has
  // left that list.
  const sale = openSales(exchange).find((entry) => saleKey(entry) === exchange.parameters.key)
  if (!sale) throw new Refused(404, { errorId: 'NO_SUCH_SALE' })
  return sale
}

/** Number and token of whoever asks the live auction. */
function buyerOfHeader({ headers, liveSales }: Exchange): Member | null {
  // Takes the part after the hyphen, the shape in which buyerNumber is given out: "123-abc" gives
  // "abc". Without the header the text is "undefined", which does not match, and the token stays
  // undefined.
  const [, token] = /^\w*-(\w+)$/.exec(String(headers['x-custom-ac-web-client-cookie'])) ?? []
  return liveSales.buyerOf(token) ?? null
}

/**
 * For a guest the filter drops every lot, which is what makes the assertions on member in the next
 * step hold.
 */
const maxBids = (lots: readonly Lot[], member: Member | null) => lots.filter((lot) => member && !lot.outcome && lot.maxBids.has(member.number))
  .map((lot) => ({ lotNumber: lot.number, maxPrelimBid: lot.maxBids.get(member!.number), winning: lot.highBidder === member!.number }))

/** Nobody's entry is recorded without them. */
const JOIN_FIELDS = ['auctionId', 'auctionKey', 'buyerNumber', 'buyerToken', 'compCode', 'deviceName', 'laneCode', 'saleStartTime', 'siteCode', 'yardNumber', 'clientType']

/** Lets a member into a sale, unless something keeps him out. */
export function enterSale(exchange: Exchange) {
  const { world, member, parameters } = exchange
  // The demonstration has no entry among the sales, so it must be answered before findSale would
  // refuse its key.
  if (parameters.key === 'mock') return { data: { saleMessages: { countDownTime: 0 } } }
  const sale = findSale(exchange)
  // Email and terms stop a member only until the record says they are answered; unpaid fees have
  // no such way out. The first obstacle found is the one reported. A guest passes all three
  // checks, but his auctionToken is null.
  const answered = member && world.record(member).answered
  if (member?.feesDue) throw new Refused(412, { errorCode: 'REGISTRATION_FEE' })
  if (member?.emailMissing && !answered?.has('email')) throw new Refused(412, { errorCode: 'MEMBER_MISSING_EMAIL' })
  if (member?.termsOpen && !answered?.has('terms')) throw new Refused(412, { errorCode: 'TERMS_AND_CONDITIONS' })
  return { data: { auctionToken: member && `auction${sale.id}`, saleMessages: { countDownTime: 0 } } }
}

export const liveAuctionRoutes: Routes = {
  'GET /g2/api/v1/sales': salesBetween,
  // Company, yard and lane stand in one word.
  'GET /g2/api/v1/lot/:lane/false': (exchange) => {
    // "ABC123B" gives yard 123 and lane B. A word that does not fit leaves both undefined; Number
    // then yields NaN, which equals no yard, and the list is empty.
    const [, yard, lane] = /(\d+)([A-Z])$/.exec(exchange.parameters.lane!) ?? []
    const sale = openSales(exchange).find((entry) => entry.yard.number === Number(yard) && entry.lane === lane)
    // The sale must be the object from the world itself, not a copy, because lotsOfSale compares
    // by identity. Sold lots, which saleRow counts in totalItems, are left out here.
    const lots = sale ? lotsOfSale(exchange, sale).filter((lot) => !lot.outcome) : []
    return { data: lots.map((lot) => liveLotRow(lot, exchange.address)) }
  },
  'GET /g2/api/v1/config': ({ site }) => {
    const rows = incrementBands(site.country).map(([lowPrice, highPrice, incrementAmount]) => ({ lowPrice, highPrice, incrementAmount }))
    // The same rows stand under both the country code and the country, so either can serve as the
    // key.
    return { data: { bidIncrements: rows, bidIncrementsByCountry: { [site.countryCode]: rows, [site.country]: rows } } }
  },
  'GET /g2/api/v1/prebidLimits': ({ world, member, site }) => ({ data: { prelimBidLimits: prebidLimits(world, member, site) } }),
  'GET /acs/api/v1/buyerToken': forMember(({ member, liveSales }) => ({ data: { buyerToken: liveSales.buyerToken(member) } })),
  'GET /g2/api/v1/buyerNumber/get': ({ member, liveSales }) => ({
    data: { buyerNumber: `${member?.number ?? 0}-${liveSales.sessionToken(member)}` },
  }),
  'PUT /g2/api/v1/login/:buyer': liveLogin,
  'PUT /g2/api/v1/login/:buyer/:token': liveLogin,
  'GET /g2/api/v1/buyer/login/:key/false': enterSale,
  'GET /g2/api/v1/myMaxBids/get/:site/:auction/:lane': ({ world, member, site }) => ({
    data: { myMaxBids: maxBids(world.lotsOf(site).filter((lot) => world.stateOf(lot) === 'live'), member) },
  }),
  'GET /g2/api/v1/watchlist/get/:company/:yard': ({ world, member, site }) => ({
    data: { watchList: member ? world.watched(member, site).map(({ number }) => ({ lotNumber: number })) : [] },
  }),
  'GET /g2/api/v1/trigger/eligibility/:key': (exchange) => {
    const member = buyerOfHeader(exchange)
    // A sale that is not found is passed over in silence, and the answer is the same empty object
    // in every case.
    if (member) exchange.liveSales.find(exchange.parameters.key!)?.checkEligibility(member)
    return { data: {} }
  },
  'POST /g2/api/v1/saveAucJoinDetails': ({ body }) => {
    // Zero and an empty text count as missing too. Only the first such field, in the order of
    // JOIN_FIELDS, is named in the refusal.
    const missing = JOIN_FIELDS.find((field) => !(body as Record<string, unknown>)[field])
    if (missing) throw new Refused(400, { errorId: 'INCOMPLETE_JOIN', message: missing })
    return { data: {} }
  },
  'GET /g2/api/v1/recommendations/QARVEL/:member': (exchange) => ({
    data: openSales(exchange).filter(({ start }) => start.getTime() <= Date.now()).slice(0, 6)
      .map((sale) => ({ ...saleRow(exchange, sale), recommendedLots: 3 + (sale.id % 9) })),
  }),
}

/**
 * Has to stay a function declaration, or move above the routes: the table reads its value while
 * the module loads, and a const down here would not be set by then.
 */
function liveLogin({ member, world, site, liveSales }: Exchange) {
  // Shuts out inactive members on the global stack only. They receive the token "GUEST" and status
  // "I", yet keep their number, whereas a true guest gets a session token and type "G".
  const isShutOut = Boolean(member?.inactive && site.stack === 'global')
  return {
    data: {
      sessionBuyerToken: isShutOut ? 'GUEST' : liveSales.sessionToken(member),
      buyer: member
        ? { buyerNumber: member.number, buyerStatus: isShutOut ? 'I' : 'A', buyerType: member.membership === 'BASIC' ? 'A' : 'M' }
        : { buyerStatus: 'A', buyerType: 'G' },
      prelimBidLimits: prebidLimits(world, member, site),
    },
  }
}
