import { incrementBands } from '../data/increments'
import { lotName, type Lot, type Sale } from '../data/lots'
import { isoSeconds } from '../data/clock'
import { forMember, Refused, type Exchange, type Routes } from '../server/exchange'
import { listDocument } from './lotDocument'
import { lotPictures } from './lotPictures'
import { openSales } from './cad'

const SYMBOLS: Record<string, string> = { USD: '$', CAD: '$', GBP: '£', EUR: '€', AED: 'AED' }
const keyOf = (sale: Sale) => `${sale.site.companyCode}-${sale.yard.number}-${sale.lane}-${sale.id}`
const limits = { maxPrebidCount: 20, maxPrebidAmount: 100000, usedPrebidCount: 0, usedPrebidAmount: 0 }

function saleRow({ world }: Exchange, sale: Sale) {
  const { yard, site, start } = sale
  const live = start.getTime() <= Date.now()
  return {
    yardNumber: yard.number,
    yardName: yard.name,
    yard: { number: yard.number, name: yard.name, country: site.countryCode },
    regionName: yard.stateName,
    laneCode: sale.lane,
    closedFlag: live ? 'I' : 'N',
    cacheStatus: true,
    auctionKey: keyOf(sale),
    auctionId: sale.id,
    companyCode: site.companyCode,
    buyerCount: live ? 34 : 0,
    anonymousBuyerCount: live ? 51 : 0,
    totalItems: world.lotsOf(site).filter((lot) => lot.sale === sale && !lot.outcome).length,
    saleStartTimestamp: isoSeconds(start),
    saleTimestampEpochUTC: isoSeconds(start),
    timeZoneCode: yard.zoneCode,
    currencyCode: site.currency,
    currencySymbol: SYMBOLS[site.currency],
    saleType: 'Regular',
    locationNumber: yard.number,
  }
}

/** Sales of the next day; the times in the request only cut the day at the yards' midnight. */
const todaysSales = (exchange: Exchange) => ({
  data: openSales(exchange).filter(({ start }) => start.getTime() < Date.now() + 24 * 3600000).map((sale) => saleRow(exchange, sale)),
})

function lotRow(lot: Lot, address: string) {
  const pictures = lotPictures(address, lot)
  return {
    ...listDocument(lot, address),
    lotNumber: lot.number,
    itemNumber: lot.item,
    lotDescription: lotName(lot),
    year: lot.year,
    make: lot.model.make,
    model: lot.model.model,
    yardNumber: lot.yard.number,
    yardName: lot.yard.name,
    regionName: lot.yard.stateName,
    currentBid: lot.currentBid,
    images: pictures.views.map(({ url, hdUrl }) => ({
      thumbnailImage: `http://${pictures.small}`, fullsizeImage: `http://${url}`, highDefinitionImage: `http://${hdUrl}`,
    })),
  }
}

function findSale(exchange: Exchange): Sale {
  const sale = openSales(exchange).find((entry) => keyOf(entry) === exchange.parameters.key)
  if (!sale) throw new Refused(404, { errorId: 'NO_SUCH_SALE' })
  return sale
}

export const liveAuctionRoutes: Routes = {
  'GET /g2/api/v1/sales': todaysSales,
  // Company, yard and lane stand in one word.
  'GET /g2/api/v1/lot/:lane/false': (exchange) => {
    const [, yard, lane] = /(\d+)([A-Z])$/.exec(exchange.parameters.lane!) ?? []
    const sale = openSales(exchange).find((entry) => entry.yard.number === Number(yard) && entry.lane === lane)
    const lots = sale ? exchange.world.lotsOf(exchange.site).filter((lot) => lot.sale === sale && !lot.outcome) : []
    return { data: lots.map((lot) => lotRow(lot, exchange.address)) }
  },
  'GET /g2/api/v1/config': ({ site }) => {
    const rows = incrementBands(site.country).map(([lowPrice, highPrice, incrementAmount]) => ({ lowPrice, highPrice, incrementAmount }))
    return { data: { bidIncrements: rows, bidIncrementsByCountry: { [site.countryCode]: rows, [site.country]: rows } } }
  },
  'GET /g2/api/v1/prebidLimits': () => ({ data: { prelimBidLimits: limits } }),
  'GET /acs/api/v1/buyerToken': forMember(({ member }) => ({ data: { buyerToken: `buyer-${member.number}` } })),
  'GET /g2/api/v1/buyerNumber/get': ({ member }) => ({ data: { buyerNumber: `${member?.number ?? 0}-session${member?.number ?? 0}` } }),
  'PUT /g2/api/v1/login/:buyer': liveLogin,
  'PUT /g2/api/v1/login/:buyer/:token': liveLogin,
  'GET /g2/api/v1/buyer/login/:key/false': (exchange) => {
    const sale = findSale(exchange)
    const { world, member, site } = exchange
    if (member?.emailMissing && !world.record(member).answered.has('email')) throw new Refused(412, { errorCode: 'MEMBER_MISSING_EMAIL' })
    if (member?.termsOpen && !world.record(member).answered.has('terms')) throw new Refused(412, { errorCode: 'TERMS_AND_CONDITIONS' })
    const inSale = (lot: Lot) => lot.sale === sale
    return {
      data: {
        auctionToken: `auction-${sale.id}`,
        saleMessages: 'Welcome to the sale. All vehicles are sold as they are.',
        myMaxBids: member ? world.openBids(member, site).filter(inSale).map((lot) => ({ lotNumber: lot.number, maxBid: lot.maxBids.get(member.number) })) : [],
        myWatchList: member ? world.watched(member, site).filter(inSale).map(({ number }) => ({ lotNumber: number })) : [],
        isBuyerValid: true,
      },
    }
  },
  'GET /g2/api/v1/myMaxBids/get/:site/:auction/:lane': ({ world, member, site }) => ({
    data: { myMaxBids: member ? world.openBids(member, site).map((lot) => ({ lotNumber: lot.number, maxBid: lot.maxBids.get(member.number) })) : [] },
  }),
  'GET /g2/api/v1/watchlist/get/:company/:yard': ({ world, member, site }) => ({
    data: { watchList: member ? world.watched(member, site).map(({ number }) => ({ lotNumber: number })) : [] },
  }),
  'GET /g2/api/v1/trigger/eligibility/:key': () => ({ data: {} }),
  'POST /g2/api/v1/saveAucJoinDetails': () => ({ data: {} }),
  'GET /g2/api/v1/recommendations/QARVEL/:member': (exchange) => ({
    data: openSales(exchange).slice(0, 6).map((sale) => ({ ...saleRow(exchange, sale), recommendedLots: 3 + (sale.id % 9) })),
  }),
}

function liveLogin({ parameters, member }: Exchange) {
  return {
    data: {
      sessionBuyerToken: `session-${parameters.buyer}`,
      buyer: { buyerNumber: member?.number ?? 0, buyerStatus: 'A', buyerType: member ? 'MEMBER' : 'GUEST' },
      prelimBidLimits: limits,
    },
  }
}
