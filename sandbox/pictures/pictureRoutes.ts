/*
 * Maps picture addresses to handlers, in one table for the plain paths and one for the hosts that
 * hold lot pictures. Both end in the same drawing function, but the second first checks that the
 * lot belongs to the host asked.
 */
import { pictureHolder, PICTURE_PATH } from '../dialects/lotPictures'
import { findLot, Refused, Reply, type Exchange, type Routes } from '../server/exchange'
import { drawLot } from './drawLot'
import { lotLabel } from './labels'
import { FILMED_LOT, lotVideo } from './lotVideo'
import { providerPicture } from './providerPicture'

const svg = (picture: string) => new Reply(200, picture, 'image/svg+xml', { 'Cache-Control': 'public, max-age=3600' })

export const pictureRoutes: Routes = {
  [`GET /${FILMED_LOT}/video.webm`]: lotVideo,
  'GET /labels/:label': lotLabel,
  'GET /provider/:number': ({ parameters }) => svg(providerPicture(Number.parseInt(parameters.number!, 10))),
  'GET /:lot/:view': lotPicture,
}

/** Each of the two holds the pictures of its own lots alone. */
export const heldPictureRoutes: Routes = {
  [`GET ${PICTURE_PATH}/:lot/:view`]: (exchange) => {
    // A host parameter other than /object-store counts as the image host, so a lot held elsewhere
    // ends in the 404 below.
    const holder = exchange.parameters.host === '/object-store' ? 'objectStore' : 'imageHost'
    if (pictureHolder(findLot(exchange, exchange.parameters.lot)) !== holder) throw new Refused(404, { errorId: 'NO_SUCH_PICTURE' })
    return lotPicture(exchange)
  },
}

function lotPicture(exchange: Exchange): Reply {
  const lot = findLot(exchange, exchange.parameters.lot)
  const large = exchange.query.get('size') === 'large'
  // The view name may carry a file ending: small.svg is drawn as small.
  return svg(drawLot(lot, exchange.parameters.view!.replace(/\.svg$/, ''), { large, plain: exchange.plainPictures }))
}
