import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Reply, type Exchange } from '../server/exchange'

/** The one sample lot whose owner has sent a film of a walk around the vehicle. */
export const FILMED_LOT = 41210205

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
