/*
 * Serves upcoming lots, entry to a sale and bid increments under the older auction paths. The lots
 * come from the live auction's own functions and are only reshaped here; entry to a sale goes
 * straight to enterSale.
 */
import { incrementBands } from '../data/increments'
import type { Exchange, Routes } from '../server/exchange'
import { openSales } from './cad'
import { enterSale, lotsOfSale } from './liveAuction'
import { liveLotRow } from './liveLotRow'

/** The same lots in the older words. */
function futureLots(exchange: Exchange) {
  const { site, parameters, address } = exchange
  // The yard arrives as text in the path, so it is turned into a number before the strict
  // comparison; the lane is compared as it came. Without a matching sale the answer is an empty
  // list, not an error.
  const sale = openSales(exchange).find(({ yard, lane }) => yard.number === Number(parameters.yard) && lane === parameters.lane)
  const lots = sale ? lotsOfSale(exchange, sale).filter((lot) => !lot.outcome) : []
  return lots.map((lot) => {
    const { images, lotDetailIconCodes, yardName, yardNumber, ...row } = liveLotRow(lot, address)
    // The global stack gets objects numbered from '1', other stacks bare addresses.
    const pictures = (name: 'thumbnailImage' | 'fullsizeImage') =>
      images.map((image, index) => (site.stack === 'global' ? { url: image[name], imageId: String(index + 1) } : image[name]))
    return {
      ...row,
      yard: { number: yardNumber, name: yardName, currency: { code: site.currency } },
      codes: lotDetailIconCodes,
      thumbnailImages: pictures('thumbnailImage'),
      fullsizeImages: pictures('fullsizeImage'),
    }
  })
}

/** Three requests of the live auction on the sites that have not moved to the newer one. */
export const olderAuctionRoutes: Routes = {
  'GET /auction_api/:track/data/lots/futurelots/:yard/:lane/false': (exchange) => ({ returnCode: 1, data: { futureLotsList: futureLots(exchange) } }),
  'GET /auction_api/:track/data/sale/login/:key/SI/': enterSale,
  'GET /auction_api/:track/data/app/reference': ({ site }) => {
    // The rows go out under both country keys, so a lookup by either finds them.
    const rows = incrementBands(site.country).map(([, incrementHighPrice, incrementAmount]) => ({ incrementHighPrice, incrementAmount }))
    return { data: { bidIncrements: rows, bidIncrementsByCountry: { [site.countryCode]: rows, [site.country]: rows } } }
  },
}
