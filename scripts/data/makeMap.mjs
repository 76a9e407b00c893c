import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { merge, mesh } from 'topojson-client'

/*
 * Land and borders of the map that is drawn without a map service: `npm install --prefix scripts/data && node scripts/data/makeMap.mjs`.
 * Natural Earth's countries and the states of the United States, as coarse as a span of five degrees allows.
 */

const FILE = 'src/ui/map/files/land.geojson'

/** Degrees that a line may be off, and the least area of an island in square degrees. */
const DETAIL = 0.01
const ISLAND = 0.01
const ANTARCTICA = '010'

const require = createRequire(import.meta.url)
const read = (name) => JSON.parse(readFileSync(require.resolve(name), 'utf8'))

const round = (degrees) => Math.round(degrees * 100) / 100

/** A coast that crosses the date line goes on behind it; otherwise it would lead back all around the earth. */
function unwrap(ring) {
  let turns = 0
  const line = ring.map(([x, y], index) => {
    const step = index > 0 ? x - ring[index - 1][0] : 0
    if (Math.abs(step) > 180) turns -= Math.sign(step)
    return [x + turns * 360, y]
  })
  const degrees = line.map(([x]) => x)
  const away = 360 * Math.round((Math.min(...degrees) + Math.max(...degrees)) / 720)
  return line.map(([x, y]) => [x - away, y])
}

const isRing = (line) => line.length > 3 && line[0].every((degrees, axis) => degrees === line.at(-1)[axis])

/** Keeps the points that stand out from the line between their neighbours. */
function simplify(line) {
  const [[startX, startY], [endX, endY]] = [line[0], line.at(-1)]
  const length = Math.hypot(endX - startX, endY - startY)
  const distances = line.map(([x, y]) => Math.abs((endX - startX) * (startY - y) - (startX - x) * (endY - startY)) / length)
  const farthest = distances.indexOf(Math.max(...distances))
  if (distances[farthest] < DETAIL) return [line[0], line.at(-1)]
  return [...simplify(line.slice(0, farthest + 1)), ...simplify(line.slice(farthest)).slice(1)]
}

function thin(line) {
  // The ends of a ring are one point, and no line lies between them.
  const half = isRing(line) ? Math.floor(line.length / 2) : 0
  const kept = half ? [...simplify(line.slice(0, half + 1)), ...simplify(line.slice(half)).slice(1)] : simplify(line)
  return kept.map((point) => point.map(round))
}

function area(ring) {
  const twice = ring.reduce((sum, [x, y], index) => {
    const [nextX, nextY] = ring[(index + 1) % ring.length]
    return sum + x * nextY - nextX * y
  }, 0)
  return Math.abs(twice / 2)
}

const world = read('world-atlas/countries-50m.json')
const america = read('us-atlas/states-10m.json')
const isInner = (one, other) => one !== other

const land = merge(world, world.objects.countries.geometries.filter(({ id }) => id !== ANTARCTICA))
const islands = land.coordinates.filter(([coast]) => area(coast) >= ISLAND)
const features = [
  { kind: 'land', type: 'MultiPolygon', coordinates: islands.map((rings) => rings.map((ring) => thin(unwrap(ring)))) },
  { kind: 'country', type: 'MultiLineString', coordinates: mesh(world, world.objects.countries, isInner).coordinates.map(thin) },
  { kind: 'state', type: 'MultiLineString', coordinates: mesh(america, america.objects.states, isInner).coordinates.map(thin) },
].map(({ kind, ...geometry }) => ({ type: 'Feature', properties: { kind }, geometry }))

mkdirSync('src/ui/map/files', { recursive: true })
writeFileSync(FILE, JSON.stringify({ type: 'FeatureCollection', features }))
