/*
 * Builds the SVG markup of a boat as a string of paths, each projected by the camera. Nothing
 * sorts by depth: later paths cover earlier ones, so the order of the calls decides what hides
 * what. The side of the camera picks near and far, and its place before or behind the middle
 * decides when the engine is drawn.
 */
import type { Lot } from '../data/lots'
import { hull, outline, type Camera, type Point } from './camera'
import { colourOf, hexOf, mix, type Colour } from './paint'

/** Cross sections from the stern to the bow: how far forward, half the width, the height of the keel and of the edge. */
const SECTIONS = [
  [-2.6, 0.98, 0.52, 1.18], [-1.2, 1.06, 0.5, 1.2], [0.4, 1.02, 0.52, 1.24], [1.6, 0.74, 0.66, 1.3], [2.4, 0.38, 0.86, 1.36], [2.9, 0.04, 1.14, 1.42],
] as const

const STEEL: Colour = [158, 166, 173]
const BLACK: Colour = [30, 32, 35]
const SEATS: Colour = [214, 208, 196]

/** Draws a motorboat on its trailer. */
export function boatPicture(lot: Lot, camera: Camera): string {
  const parts: string[] = []
  const damage = lot.damage.kind
  const isBurnt = damage === 'burn'
  const tone = (colour: Colour) => hexOf(isBurnt ? mix(colour, [40, 32, 28], 0.8) : colour)
  const paint = colourOf(lot.colour.paint)
  // The side the camera stands on: 1 for the left, -1 for the right or exactly in line.
  const near = camera.position[1] > 0 ? 1 : -1
  const shape = (points: readonly Point[], fill: string) => parts.push(`<path d="${outline(points.map((point) => camera.project(point)))}" fill="${fill}"/>`)
  const bar = (points: readonly Point[], colour: Colour, width: number) => {
    // Widths come in millimetres and are measured at one fixed point, so a bar keeps the same
    // thickness along its length.
    const thick = camera.size(width / 1000, [0, 0, 0.6]).toFixed(1)
    parts.push(`<path d="${outline(points.map((point) => camera.project(point)), false)}" fill="none" stroke="${tone(colour)}" stroke-width="${thick}" stroke-linecap="round"/>`)
  }

  const ground = hull([-2.4, 3].flatMap((x) => [-1, 1].map((y) => camera.project([x, y, 0]))))
  parts.push(`<path d="${outline(ground)}" fill="#000" opacity=".35" filter="url(#soft)"/>`)
  // Far side first, so that the near beam and wheel cover it.
  for (const y of [-near, near]) {
    bar([[-2.3, y * 0.85, 0.46], [1.4, y * 0.85, 0.46], [3.5, 0, 0.46]], STEEL, 70)
    // 24 steps of 15 degrees; the 25th point repeats the first. The centre lies one radius, 0.31,
    // above the ground, so the tyre touches it.
    const wheel = Array.from({ length: 25 }, (_, index): Point => [-0.7 + Math.cos((index * Math.PI) / 12) * 0.31, y * 0.98, 0.31 + Math.sin((index * Math.PI) / 12) * 0.31])
    shape(wheel, '#191a1c')
    // Shrinks the tyre's circle around its own centre: x = -0.39 becomes -0.7 + 0.31 * 0.55 =
    // -0.53.
    shape(wheel.map(([x, across, z]): Point => [-0.7 + (x + 0.7) * 0.55, across * 1.02, 0.31 + (z - 0.31) * 0.55]), tone(STEEL))
  }
  bar([[3.5, 0, 0.46], [3.5, 0, 0.05]], STEEL, 50)

  const isSeenFromFront = camera.position[0] > 0
  const engine = () => {
    bar([[-2.68, 0, 0.42], [-2.72, 0, 1.3]], BLACK, 190)
    bar([[-2.75, 0, 1.36], [-2.95, 0, 1.46]], BLACK, 330)
  }
  // The engine hangs behind the stern. Seen from the front it must come before the hull, which
  // then hides it; from behind it is drawn after the cockpit.
  if (isSeenFromFront) engine()

  const edge = (side: number): Point[] => SECTIONS.map(([x, half, , top]) => [x, half * side, top])
  const keel: Point[] = SECTIONS.map(([x, , bottom]) => [x, 0, bottom])
  const chine = (side: number): Point[] => SECTIONS.map(([x, half, bottom, top]) => [x, half * side * 0.86, bottom + (top - bottom) * 0.42])
  // The far side shows over the near edge, the stern from behind.
  shape([...edge(-near), ...edge(near).reverse()], tone(mix(paint, [255, 255, 255], 0.75)))
  shape([...chine(near), ...keel.toReversed()], tone([226, 229, 231]))
  shape([...edge(near), ...chine(near).reverse()], tone(paint))
  if (!isSeenFromFront) {
    const [x, half, bottom, top] = SECTIONS[0]
    // The lower corners sit at 0.52 + 0.28 = 0.80, which meets the chine of the first section at
    // 0.52 + 0.66 * 0.42 = 0.797.
    shape([[x, -half, top], [x, half, top], [x, half * 0.86, bottom + 0.28], [x, 0, bottom], [x, -half * 0.86, bottom + 0.28]], tone(mix(paint, [0, 0, 0], 0.2)))
  }
  const cockpit: Point[] = [[-2.2, -0.72, 1.22], [0.5, -0.74, 1.26], [0.5, 0.74, 1.26], [-2.2, 0.72, 1.22]]
  shape(cockpit, tone([96, 92, 86]))
  for (const x of [-1.9, -0.5]) shape(bench(x), tone(SEATS))
  parts.push(`<path d="${outline(([[0.5, -0.74, 1.26], [0.2, -0.66, 1.72], [0.2, 0.66, 1.72], [0.5, 0.74, 1.26]] as const).map((point) => camera.project(point)))}" fill="url(#glass)" fill-opacity=".72"/>`)
  if (!isSeenFromFront) engine()
  if (damage === 'scratches' || damage === 'side' || damage === 'all' || damage === 'front') {
    // Centre of the damage along the hull: for the front it runs from 1.4 to 2.3.
    const at = damage === 'front' ? 1.9 : 0.2
    bar([[at - 0.5, near * 0.96, 0.92], [at, near * 0.98, 0.84], [at + 0.4, near * 0.86, 0.96]], mix(paint, [20, 20, 20], 0.7), damage === 'scratches' ? 18 : 70)
  }
  return parts.join('')
}

/** A bench across the boat. */
const bench = (x: number): Point[] => [[x, -0.62, 1.3], [x + 0.45, -0.62, 1.3], [x + 0.45, 0.62, 1.3], [x, 0.62, 1.3]]
