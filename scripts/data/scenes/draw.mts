import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { Camera, hull, outline } from '../../../sandbox/pictures/camera'
import { CarSurface, shapeOf } from '../../../sandbox/pictures/carShape'
import { backdrop, drawAll, drawVehicle, LIGHTS, neighbours, Placed, save, vehicle, WIDTH, type Standing } from './yard'

/*
 * The scenes of introduction, home and empty pages, with the sandbox's own vehicles: `npm install --prefix scripts/data && npx tsx scripts/data/scenes/draw.mts`.
 */

const require = createRequire(import.meta.url)
const { feature, mesh } = require('topojson-client')

const TALL = 1590
const look = (distance: number, height: number, z: number, zoom: number, picture = TALL, y = 0) =>
  new Camera({ azimuth: 0, distance, height, target: [0, y, z], zoom }, WIDTH, picture)
const corolla = vehicle('sedan', '#2d62a8', 41218765, 'TOYOTA')
const f150 = vehicle('pickup', '#c9cfd4', 41216011)

/* ---- Introduction ---- */
{
  const camera = look(9.6, 1.9, 2.62, 1.66, TALL, 0.05)
  await save('intro-auctions', backdrop(LIGHTS.morning, camera.horizon(), TALL, 5, 0.5) + neighbours(camera, 3) + drawAll(camera, [{ lot: corolla, x: 0, y: 0.1, heading: -36 }]), { height: TALL })
}
{
  const camera = look(12.6, 1.9, 2.95, 1.74, TALL, -0.1)
  const watched = [{ lot: f150, x: -3.4, y: -1.75, heading: -33 }, { lot: corolla, x: 1.2, y: 1.05, heading: -33 }]
  await save('intro-watchlists', backdrop(LIGHTS.day, camera.horizon(), TALL, 11, 0.56) + neighbours(camera, 13) + drawAll(camera, watched), { height: TALL })
}
{
  const camera = look(10.2, 1.9, 2.7, 1.66)
  const car: Standing = { lot: f150, x: 0, y: -0.1, heading: 34 }
  const lamps = [0.72, -0.72].map((y) => new Placed(camera, car).project([2.62, y, 0.86]))
  const light = `<radialGradient id="beam"><stop stop-color="#fff6d8" stop-opacity=".95"/><stop offset=".18" stop-color="#ffedb8" stop-opacity=".62"/><stop offset=".5" stop-color="#ffd98a" stop-opacity=".2"/><stop offset="1" stop-color="#ffd98a" stop-opacity="0"/></radialGradient>${lamps.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="190" fill="url(#beam)"/>`).join('')}`
  await save('intro-notifications', backdrop(LIGHTS.dusk, camera.horizon(), TALL, 21, 0.62) + neighbours(camera, 23) + drawAll(camera, [car]) + light, { height: TALL })
}
await drawGlobe()

/* ---- Home of a guest; the red brand sells other vehicles ---- */
{
  const camera = look(17, 2.3, 1.5, 1.36)
  const yard = backdrop(LIGHTS.morning, camera.horizon(), TALL, 31, 0.62) + neighbours(camera, 43, -20, -30)
  const size = { height: TALL, cut: [626, 380] as [number, number] }
  await save('welcome', yard + drawAll(camera, [
    { lot: vehicle('suv', '#b53a34', 41216013, 'HONDA'), x: 0, y: -3.75, heading: -35 },
    { lot: corolla, x: 0.6, y: 0, heading: -35 },
    { lot: vehicle('pickup', '#d9dcdf', 41216011), x: 0, y: 3.9, heading: -35 },
  ]), size)
  await save('welcome-leisure', yard + drawAll(camera, [
    { lot: vehicle('motorcycle', '#b53a34', 41216013, 'HARLEY-DAVIDSON'), x: 1.6, y: -4.1, heading: -58 },
    { lot: vehicle('boat', '#2f8f83', 41218765, 'SEA RAY'), x: -1, y: 0.5, heading: -52 },
    { lot: vehicle('motorcycle', '#2d62a8', 41216011, 'KAWASAKI'), x: 1.6, y: 4.3, heading: -58 },
  ]), size)
}

/* ---- Nothing there: one place between parked cars is free ---- */
{
  const height = 1890
  const camera = look(15.5, 2.7, 1.05, 1.55, height)
  const path = (points: readonly (readonly [number, number])[]) => outline(points.map(([x, y]) => camera.project([x, y, 0])))
  const lines = [-5.1, -1.7, 1.7, 5.1].map((y) => `<path d="${path([[-3, y - 0.07], [2.9, y - 0.07], [2.9, y + 0.07], [-3, y + 0.07]])}" fill="#f6f4ee" opacity=".95"/>`).join('')
  const cars = [{ lot: corolla, x: 0, y: -3.4, heading: 0 }, { lot: vehicle('suv', '#d9dcdf', 41216013, 'HONDA'), x: -0.1, y: 3.4, heading: 0 }]
  const surface = new CarSurface(shapeOf('suv'))
  const parts = (count: number) => Array.from({ length: count + 1 }, (_, index) => index / count)
  const body = [
    ...parts(20).flatMap((around) => ([1, -1] as const).flatMap((side) => [0.05, 0.5, 1].map((rise) => surface.wall(around * 5, rise, side)))),
    ...parts(8).flatMap((along) => [-1, 0, 1].flatMap((across) => [0, 0.5, 1].map((rise) => surface.cabin(along, across, rise)))),
  ]
  const glass = [...parts(8).map((y) => surface.cabin(1, -0.9 + y * 1.8, 0.04)), ...parts(8).map((y) => surface.cabin(1, 0.9 - y * 1.8, 0.92))]
  const dashed = (d: string, opacity: number) => `<path d="${d}" fill="#fff" fill-opacity="${opacity}" stroke="#fff" stroke-width="7" stroke-dasharray="20 15" stroke-linecap="round" stroke-linejoin="round"/>`
  const lamps = ([1, -1] as const).map((side) => `<path d="${outline([[0.55, 0.72], [1.45, 0.72], [1.5, 0.56], [0.6, 0.52]].map(([around, rise]) => camera.project(surface.wall(around, rise, side))))}" fill="#fff" fill-opacity=".55"/>`).join('')
  const missing = dashed(outline(hull(body.map((point) => camera.project(point)))), 0.16) + dashed(outline(glass.map((point) => camera.project(point))), 0.22) + lamps
  await save('state-empty', backdrop(LIGHTS.day, camera.horizon(), height, 31, 0.3) + neighbours(camera, 61, -20, -30) + lines + drawAll(camera, cars) + missing, { height })
}

/* ---- Failed: the gate is down ---- */
{
  const height = 1890
  const camera = look(13.5, 2.2, 1.75, 1.5, height)
  const at = (y: number, z: number) => camera.project([0, y, z])
  const plate = (left: number, right: number, top: number, high: number, fill: string) => `<path d="${outline([at(left, top), at(right, top), at(right, top - high), at(left, top - high)])}" fill="${fill}"/>`
  const paint = (x: number, long: number, left: number, right: number) => `<path d="${outline([[x, left], [x, right], [x + long, right], [x + long, left]].map(([px, py]) => camera.project([px, py, 0])))}" fill="#f6f4ee" opacity=".62"/>`
  const drive = paint(1.3, 0.32, -3.3, 3.6) + [2.6, 4.6, 6.4, 8].map((x) => paint(x, 1, 0.1, 0.24)).join('')
  const boom = Array.from({ length: 14 }, (_, index) => plate(-3.6 + index * 0.54, -3.06 + index * 0.54, 1.12, 0.17, index % 2 ? '#f4f6f7' : '#c9242b')).join('')
  const posts = plate(-4.2, -3.5, 1.5, 1.5, '#2f3945') + plate(-4.2, -3.5, 1.5, 0.2, '#46525f') + plate(-4.05, -3.65, 1.1, 0.22, '#5b6875') + plate(3.85, 4.05, 1.05, 1.05, '#2f3945') + plate(3.75, 4.15, 1.1, 0.12, '#46525f')
  const [x, y] = at(-3.85, 1.62)
  const [middle, ground] = at(0, 0)
  const lamp = `<radialGradient id="red"><stop stop-color="#ff8a80" stop-opacity=".9"/><stop offset="1" stop-color="#ff5a4d" stop-opacity="0"/></radialGradient><circle cx="${x}" cy="${y}" r="78" fill="url(#red)"/><circle cx="${x}" cy="${y}" r="15" fill="#ff5a4d"/>`
  const shadow = `<ellipse cx="${middle}" cy="${ground + 8}" rx="${WIDTH * 0.42}" ry="9" fill="#000" opacity=".22" filter="url(#near)"/>`
  await save('state-failed', backdrop(LIGHTS.dusk, camera.horizon(), height, 21, 0.5) + drive + neighbours(camera, 71, -9, -19) + shadow + posts + boom + lamp, { height })
}

/* ---- Vehicle types of the finder, without a ground ---- */
for (const [name, lot, long, middle] of [
  ['type-automobiles', corolla, 5.2, 0.72],
  ['type-motorcycles', vehicle('motorcycle', '#b53a34', 41229703, 'HARLEY-DAVIDSON'), 3.1, 0.6],
  ['type-trucks', vehicle('truck', '#d8973c', 41229704), 8.6, 1.62],
  ['type-boats', vehicle('boat', '#2f8f83', 41229705), 6.8, 0.95],
] as const) {
  const camera = new Camera({ azimuth: lot.model.body === 'motorcycle' ? 70 : 52, distance: 30, height: 5.2, target: [0, 0, middle], zoom: 30 / long }, 960, 600)
  await save(name, drawVehicle(lot, camera), { width: 960, height: 600, size: 288 })
}

/** The earth, with vehicles driving around it and the countries that sell. */
async function drawGlobe() {
  const world = JSON.parse(readFileSync(require.resolve('world-atlas/countries-110m.json'), 'utf8'))
  const [radius, left, top, turn] = [578, WIDTH / 2, 1150, Math.PI / 180]
  const [longitude, latitude] = [-25 * turn, 14 * turn]
  /** What lies behind the edge is drawn on it. */
  const project = ([east, north]: readonly number[]): [x: number, y: number, isSeen: boolean] => {
    const [l, p] = [east! * turn - longitude, north! * turn]
    const isSeen = Math.sin(latitude) * Math.sin(p) + Math.cos(latitude) * Math.cos(p) * Math.cos(l) >= 0
    const [x, y] = [Math.cos(p) * Math.sin(l), Math.cos(latitude) * Math.sin(p) - Math.sin(latitude) * Math.cos(p) * Math.cos(l)]
    const far = isSeen ? 1 : Math.hypot(x, y) || 1
    return [left + (x / far) * radius, top - (y / far) * radius, isSeen]
  }
  const write = ([x, y]: readonly [number, number, boolean]) => `${x.toFixed(1)} ${y.toFixed(1)}`
  const land = feature(world, world.objects.land).features.flatMap(({ geometry }: any) => geometry.coordinates).flat()
    .map((ring: number[][]) => ring.map(project)).filter((spots: [number, number, boolean][]) => spots.some(([, , isSeen]) => isSeen))
    .map((spots: [number, number, boolean][]) => `M${spots.map(write).join('L')}z`).join('')
  const borders = mesh(world, world.objects.countries, (a: unknown, b: unknown) => a !== b).coordinates.map((line: number[][]) => {
    let isDrawing = false
    return line.map(project).map((spot) => {
      const step = spot[2] ? `${isDrawing ? 'L' : 'M'}${write(spot)}` : ''
      isDrawing = spot[2]
      return step
    }).join('')
  }).join('')
  const round = ([
    [vehicle('pickup', '#d8973c', 41229703), -47.5], [vehicle('sedan', '#c23a34', 41229702), -22.5], [vehicle('van', '#e9edf0', 41229704), 2.8],
    [vehicle('hatchback', '#2f8f83', 41229705), 26.5], [vehicle('suv', '#3b62a0', 41229706), 49.5],
  ] as const).map(([lot, angle]) => {
    const camera = new Camera({ azimuth: 82, distance: 30, height: 3.2, target: [0, 0, 0.9], zoom: 30 / 7.4 }, 600, 420)
    const [x, y] = [left + Math.sin(angle * turn) * (radius + 2), top - Math.cos(angle * turn) * (radius + 2)]
    // Its first two shapes are the shadow on flat ground.
    const car = drawVehicle(lot, camera).replace(/^(<path[^>]*>){2}/, '')
    return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${angle}) scale(.6) translate(-300 ${-camera.project([0, 0, 0])[1]})" stroke-width=".8">${car}</g>`
  }).join('')
  const countries = [[-93, 39], [-104, 56], [-3, 54], [10, 51], [-4, 40], [26, 62], [54, 24], [-47, -15]].map(project)
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="30" fill="#1c7c35" opacity=".18"/><circle cx="${x}" cy="${y}" r="15" fill="#1c7c35" stroke="#fff" stroke-width="6"/>`).join('')
  await save('intro-network', `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#2a5f98"/><stop offset=".32" stop-color="#78aad6"/><stop offset=".62" stop-color="#d7e8f5"/></linearGradient>
<radialGradient id="sea" cx=".5" cy=".12" r="1"><stop stop-color="#b9d6ea"/><stop offset=".5" stop-color="#8db9d8"/><stop offset="1" stop-color="#5f94bd"/></radialGradient>
<radialGradient id="air"><stop offset=".86" stop-color="#fff" stop-opacity=".75"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
<clipPath id="disc"><circle cx="${left}" cy="${top}" r="${radius}"/></clipPath><rect width="${WIDTH}" height="${TALL}" fill="url(#sky)"/>
<circle cx="${left}" cy="${top}" r="${radius * 1.16}" fill="url(#air)"/><circle cx="${left}" cy="${top}" r="${radius}" fill="url(#sea)"/>
<g clip-path="url(#disc)"><path d="${land}" fill="#f4f1e6" stroke="#fff" stroke-width="2" stroke-linejoin="round"/><path d="${borders}" fill="none" stroke="#cfd0c4" stroke-width="2"/></g>${countries}${round}`, { height: TALL, shades: 600 })
}
