import { findLot, Reply, type Routes } from '../server/exchange'
import { drawLot } from './drawLot'
import { lotLabel } from './labels'
import { FILMED_LOT, lotVideo } from './lotVideo'
import { providerPicture } from './providerPicture'

const svg = (picture: string) => new Reply(200, picture, 'image/svg+xml', { 'Cache-Control': 'public, max-age=3600' })

export const pictureRoutes: Routes = {
  [`GET /${FILMED_LOT}/video.webm`]: lotVideo,
  'GET /labels/:label': lotLabel,
  'GET /provider/:number': ({ parameters }) => svg(providerPicture(Number.parseInt(parameters.number!, 10))),
  'GET /:lot/:view': (exchange) => {
    const lot = findLot(exchange, exchange.parameters.lot)
    return svg(drawLot(lot, exchange.parameters.view!.replace(/\.svg$/, ''), exchange.query.get('size') === 'large'))
  },
}
