import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Lot } from '../data/lots'
import { Reply, type Exchange } from '../server/exchange'

/** The one sample lot whose owner has sent a film of a walk around the vehicle. */
export const FILMED_LOT = 41210205

/** Some vehicles of the second brand are filmed by the yard; one film has to do for all. */
export const filmOf = ({ number, site }: Lot, address: string): string | undefined =>
  number === FILMED_LOT || (site.code === 'WRKHUS' && number % 4 === 0) ? `http://${address}/pictures/${FILMED_LOT}/video.webm` : undefined

/** Players ask for the part of the film that they need next. */
export function lotVideo({ headers }: Exchange): Reply {
  const film = readFileSync(join(__dirname, `video-${FILMED_LOT}.webm`))
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(String(headers.range)) ?? []
  if (from === undefined) return new Reply(200, film, 'video/webm', { 'Accept-Ranges': 'bytes' })
  const end = Math.min(to ? Number(to) : film.length, film.length - 1)
  return new Reply(206, film.subarray(Number(from), end + 1), 'video/webm', {
    'Accept-Ranges': 'bytes',
    'Content-Range': `bytes ${from}-${end}/${film.length}`,
  })
}
