/** The yard in which all scenes play: vehicles drawn by the sandbox's own code, wherever they stand, before hills and a hall. */
import sharp from 'sharp'
import type { Lot } from '../../../sandbox/data/lots'
import { boatPicture } from '../../../sandbox/pictures/boatPicture'
import { Camera, type Point } from '../../../sandbox/pictures/camera'
import { carPicture } from '../../../sandbox/pictures/carPicture'
import { motorcyclePicture } from '../../../sandbox/pictures/motorcyclePicture'

const FOLDER = 'src/ui/scenes'

export const WIDTH = 1170

type Body = Lot['model']['body']

/** As much of a lot as its drawing asks for. */
export const vehicle = (body: Body, paint: string, number: number, make = 'FORD') =>
  ({ model: { body, make }, damage: { kind: 'none' }, number, colour: { paint }, year: 2019 }) as unknown as Lot

export interface Standing {
  lot: Lot
  x: number
  y: number
  /** Degrees by which the nose is turned away from the reader. */
  heading: number
  far?: boolean
}

/** The camera as a vehicle sees it that stands elsewhere and looks another way. */
export class Placed {
  private cos: number
  private sin: number
  position: Point

  constructor(private camera: Camera, private at: Standing) {
    const angle = (at.heading * Math.PI) / 180
    this.cos = Math.cos(angle)
    this.sin = Math.sin(angle)
    const [x, y, z] = [camera.position[0] - at.x, camera.position[1] - at.y, camera.position[2]]
    this.position = [x * this.cos + y * this.sin, y * this.cos - x * this.sin, z]
  }
  private turn = ([x, y, z]: Point): Point => [x * this.cos - y * this.sin, x * this.sin + y * this.cos, z]
  private out = (point: Point): Point => {
    const [x, y, z] = this.turn(point)
    return [x + this.at.x, y + this.at.y, z]
  }
  project = (point: Point) => this.camera.project(this.out(point))
  sees = (point: Point, normal: Point) => this.camera.sees(this.out(point), this.turn(normal))
  size = (length: number, point: Point) => this.camera.size(length, this.out(point))
}

export function drawVehicle(lot: Lot, camera: Camera | Placed, fine = true): string {
  const eye = camera as Camera
  const { body } = lot.model
  return body === 'motorcycle' ? motorcyclePicture(lot, eye) : body === 'boat' ? boatPicture(lot, eye) : carPicture(lot, eye, fine)
}

export function drawAll(camera: Camera, list: readonly Standing[]): string {
  const distance = ({ x, y }: Standing) => Math.hypot(camera.position[0] - x, camera.position[1] - y)
  return [...list]
    .sort((a, b) => distance(b) - distance(a))
    .map((each) => `<g stroke-width="${each.far ? 0.4 : 0.8}">${drawVehicle(each.lot, new Placed(camera, each), !each.far)}</g>`)
    .join('')
}

function dice(seed: number) {
  let state = seed
  return () => (state = (state * 1103515245 + 12345) % 2147483648) / 2147483648
}

const PAINTS = ['#a63d38', '#d9dde0', '#3f5f8a', '#62676d', '#b5babf', '#2f3338', '#e6e8ea', '#7a8791', '#c98a2b', '#37695c']
const BODIES: readonly Body[] = ['sedan', 'suv', 'hatchback', 'pickup', 'sedan', 'van', 'suv', 'wagon']

/** Two rows of parked cars far behind, out of focus. */
export function neighbours(camera: Camera, seed: number, near = -16, beyond = -24): string {
  const row = (x: number, reach: number, heading: number, throwDice: () => number) =>
    Array.from({ length: Math.ceil((reach * 2) / 2.9) }, (_, index): Standing => {
      const pick = <T,>(list: readonly T[]) => list[Math.floor(throwDice() * list.length)]!
      return { lot: vehicle(pick(BODIES), pick(PAINTS), 41_000_000 + Math.floor(throwDice() * 1e6)), x, y: index * 2.9 - reach, heading, far: true }
    })
  return `<g filter="url(#near)">${drawAll(camera, [...row(near, 17, 8, dice(seed)), ...row(beyond, 22, 0, dice(seed + 6))])}</g>`
}

interface Light { sky: [string, string, string]; hills: [string, string]; ground: [string, string]; hall: [string, string]; sun?: [x: number, above: number, radius: number, colour: string] }

export const LIGHTS = {
  morning: { sky: ['#2e6597', '#93bbd4', '#f8e7cf'], hills: ['#a9b3bc', '#8a9f8b'], ground: ['#bdb3a0', '#8f8673'], hall: ['#e8e3dc', '#bfbdbb'], sun: [820, 60, 260, '#fff3d6'] },
  day: { sky: ['#2f6ba8', '#8dbbe0', '#eaf3f8'], hills: ['#9fb4bd', '#84a08a'], ground: ['#b9b09c', '#8d8470'], hall: ['#dfe5ea', '#b4bfca'] },
  dusk: { sky: ['#17233f', '#4c4f7d', '#f0a878'], hills: ['#56537a', '#3d4460'], ground: ['#6f6a75', '#3e3f4c'], hall: ['#5d5f7c', '#454863'], sun: [300, 60, 360, '#ffcf9a'] },
} satisfies Record<string, Light>

/** Sky, hills, the hall and gravel. `hall` is its left edge as a part of the width. */
export function backdrop(light: Light, horizon: number, height: number, seed: number, hall: number): string {
  const next = dice(seed)
  const hills = (high: number, colour: string) => {
    let before = horizon - high * (0.5 + next() * 0.5)
    let path = `M0 ${horizon + 4}L0 ${before.toFixed(0)}`
    for (let index = 1; index <= 6; index += 1) {
      const [x, y] = [(WIDTH * index) / 6, horizon - high * (0.35 + next() * 0.65)]
      path += `C${(x - 97).toFixed(0)} ${before.toFixed(0)} ${(x - 97).toFixed(0)} ${y.toFixed(0)} ${x.toFixed(0)} ${y.toFixed(0)}`
      before = y
    }
    return `<path d="${path}L${WIDTH} ${horizon + 4}z" fill="${colour}"/>`
  }
  const unit = WIDTH / 100
  const left = WIDTH * hall
  const { sun } = light
  const glow = sun
    ? `<radialGradient id="sun"><stop stop-color="${sun[3]}" stop-opacity=".95"/><stop offset=".25" stop-color="${sun[3]}" stop-opacity=".6"/><stop offset="1" stop-color="${sun[3]}" stop-opacity="0"/></radialGradient><circle cx="${sun[0]}" cy="${horizon - sun[1]}" r="${sun[2]}" fill="url(#sun)"/>`
    : ''
  let gravel = ''
  for (let index = 0; index < 150; index += 1) {
    const depth = next() ** 0.6
    gravel += `M${(next() * WIDTH).toFixed(0)} ${(horizon + 26 + depth * (height - horizon - 26)).toFixed(0)}h${(2 + depth * 13).toFixed(1)}`
  }
  return `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${light.sky[0]}"/><stop offset=".55" stop-color="${light.sky[1]}"/><stop offset="1" stop-color="${light.sky[2]}"/></linearGradient>
<linearGradient id="ground" x2="0" y2="1"><stop stop-color="${light.ground[0]}"/><stop offset="1" stop-color="${light.ground[1]}"/></linearGradient>
<rect width="${WIDTH}" height="${horizon + 2}" fill="url(#sky)"/>${glow}${hills(120, light.hills[0])}${hills(74, light.hills[1])}
<path d="M${left} ${horizon}v${-unit * 8}l${unit * 17} ${-unit * 3}l${unit * 17} ${unit * 3}v${unit * 8}z" fill="${light.hall[0]}"/><path d="M${left + unit * 17} ${horizon}v${-unit * 11}l${unit * 17} ${unit * 3}v${unit * 8}z" fill="${light.hall[1]}" opacity=".55"/>
${[3, 12.4, 21.8].map((x) => `<rect x="${left + x * unit}" y="${horizon - unit * 5.4}" width="${unit * 6.6}" height="${unit * 5.4}" fill="${light.hall[1]}"/>`).join('')}
<rect y="${horizon}" width="${WIDTH}" height="${height - horizon}" fill="url(#ground)"/><path d="${gravel}" stroke="#0000001c" stroke-width="4" stroke-linecap="round"/>`
}

const SHADES = (width: number) => `<linearGradient id="glass" x2=".3" y2="1"><stop stop-color="#93a9b8"/><stop offset=".45" stop-color="#3b4954"/><stop offset="1" stop-color="#1a2127"/></linearGradient>
<linearGradient id="lamp" x2="0" y2="1"><stop stop-color="#fdfefe"/><stop offset="1" stop-color="#aebccb"/></linearGradient>
<linearGradient id="tail" x2="0" y2="1"><stop stop-color="#d8434a"/><stop offset="1" stop-color="#8c1620"/></linearGradient>
<filter id="soft" x="-20%" y="-40%" width="140%" height="180%"><feGaussianBlur stdDeviation="${width / 107}"/></filter>
<filter id="near" x="-20%" y="-40%" width="140%" height="180%"><feGaussianBlur stdDeviation="${width / 320}"/></filter>`

interface Saved { width?: number; height: number; /** Of the file: as wide as a phone at 3×, and half a tablet at 2×. */ size?: number; /** Only this part of the height is kept. */ cut?: [top: number, height: number]; shades?: number }

export async function save(name: string, content: string, { width = WIDTH, height, size = width, cut, shades = 960 }: Saved) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${SHADES(shades)}${content}</svg>`
  let picture = sharp(Buffer.from(svg))
  if (cut) picture = sharp(await picture.extract({ left: 0, top: cut[0], width, height: cut[1] }).png().toBuffer())
  const { size: bytes } = await picture.resize(size).webp({ quality: 82, alphaQuality: 90, effort: 6 }).toFile(`${FOLDER}/${name}.webp`)
  console.log(name, `${Math.round(bytes / 1024)} kB`)
}
