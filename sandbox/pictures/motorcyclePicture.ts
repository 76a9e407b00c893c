/*
 * Builds the SVG markup of a motorcycle seen from the side by pushing path strings onto one shared
 * list and joining them at the end. Points are x along the machine with the front positive, y
 * across it and z upwards. Apart from the shadow, they pass through the lean and then the camera
 * before they become path data. Later paths cover earlier ones, so the order of the calls is the
 * drawing order. The markup refers to the ids soft and lamp without defining them, so the picture
 * around it has to.
 */
import type { Lot } from '../data/lots'
import { hull, outline, type Camera, type Point } from './camera'
import { colourOf, hexOf, mix, type Colour } from './paint'

type Profile = readonly (readonly [x: number, z: number])[]

const BLACK: Colour = [30, 32, 35]
const STEEL: Colour = [168, 176, 183]

/** Draws a motorcycle from its side outlines, each with a width of its own. */
export function motorcyclePicture(lot: Lot, camera: Camera): string {
  const parts: string[] = []
  const paint = colourOf(lot.colour.paint)
  const damage = lot.damage.kind
  const burnt = damage === 'burn'
  const cruiser = lot.model.make === 'HARLEY-DAVIDSON'
  // Pushes the front wheel back towards the engine: a cruiser's axle goes from 0.86 to 0.70,
  // another's from 0.72 to 0.56. A value other than 0 also dulls the headlamp further down.
  const bent = damage === 'front' || damage === 'all' ? 0.16 : 0
  // An angle in radians, about 24 degrees after a fall and 7 otherwise. At 0.42 a point at height
  // 1 on the centre line moves about 0.24 sideways and sinks to about 0.91, while points on the
  // ground keep their height of 0.
  const leaning = damage === 'rollover' || damage === 'side' ? 0.42 : 0.13
  /** It rests on its stand, to the left. */
  const place = ([x, y, z]: Point): Point => [x, y * Math.cos(leaning) + z * Math.sin(leaning) * 0.6, z * Math.cos(leaning)]
  const spot = (point: Point) => camera.project(place(point))
  // Line widths are given in thousandths of the coordinate unit and measured at one fixed point of
  // the machine, so a bar has the same thickness along its whole length.
  const thick = (width: number) => camera.size(width / 1000, [0, 0, 0.6]).toFixed(1)

  // Gives a flat side outline a thickness of twice half: the hull around both sides goes down
  // first in a darker tone, then the side towards the camera covers it in the full tone.
  const solid = (profile: Profile, half: number, colour: Colour, shine = 0.25) => {
    // Soot replaces 85 percent of the colour, so a red value of 200 ends at 64 and a trace of the
    // paint survives.
    const tone = burnt ? mix(colour, [40, 32, 28], 0.85) : colour
    const near = camera.position[1] > 0 ? 1 : -1
    const whole = hull(profile.flatMap(([x, z]) => [-half, half].map((y) => spot([x, y, z]))))
    parts.push(`<path d="${outline(whole)}" fill="${hexOf(mix(tone, [0, 0, 0], 0.32))}"/>`)
    parts.push(`<path d="${outline(profile.map(([x, z]) => spot([x, half * near, z])))}" fill="${hexOf(tone)}"/>`)
    // Light from above lies on the upper edge.
    const top = Math.max(...profile.map(([, z]) => z))
    // Keeps the corners within 0.12 of the highest one and draws them slightly inside the edge.
    // The lamp housing has heights 0.82, 0.8, 1 and 0.98, so only the last two are joined; a
    // single corner would give no line.
    const lit = profile.filter(([, z]) => z > top - 0.12).map(([x, z]) => spot([x, half * near * 0.7, z - 0.015]))
    if (lit.length > 1 && !burnt) parts.push(`<path d="${outline(lit, false)}" fill="none" stroke="#fff" stroke-opacity="${shine * 2}" stroke-width="${thick(18)}" stroke-linecap="round" stroke-linejoin="round"/>`)
  }
  const bar = (points: readonly Point[], colour: Colour, width: number) =>
    parts.push(`<path d="${outline(points.map(spot), false)}" fill="none" stroke="${hexOf(burnt ? mix(colour, [60, 45, 38], 0.8) : colour)}" stroke-width="${thick(width)}" stroke-linecap="round" stroke-linejoin="round"/>`)
  // The step is a fourteenth of half a turn, so the last of the 29 points falls on the first again
  // and closes the circle.
  const ring = (x: number, z: number, radius: number, y: number): Point[] =>
    Array.from({ length: 29 }, (_, index) => [x + Math.cos((index * Math.PI) / 14) * radius, y, z + Math.sin((index * Math.PI) / 14) * radius])

  const [rear, front] = cruiser ? [-0.78, 0.86 - bent] : [-0.7, 0.72 - bent]
  const radius = cruiser ? 0.32 : 0.31
  // Projected straight from the ground without the lean, and reaching further to positive y
  // because that is the side the machine tips towards.
  const shadow = hull([rear, front].flatMap((x) => [-0.15, 0.5].flatMap((y) => [-0.35, 0.35].map((dx) => camera.project([x + dx, y, 0])))))
  parts.push(`<path d="${outline(shadow)}" fill="#000" opacity=".35" filter="url(#soft)"/>`)

  // The centre sits at a height equal to the radius, so the tyre touches the ground. The rim and
  // spokes go on whichever side faces the camera, and must follow the tyre or it would hide them.
  const wheel = (x: number, width: number) => {
    parts.push(`<path d="${outline(hull([...ring(x, radius, radius, -width), ...ring(x, radius, radius, width)].map(spot)))}" fill="#191a1c"/>`)
    const side = camera.position[1] > 0 ? width : -width
    parts.push(`<path d="${outline(ring(x, radius, radius * 0.72, side * 0.9).map(spot))}" fill="#8e9499" fill-opacity=".45" stroke="#c7cdd2" stroke-width="${thick(20)}"/>`)
    for (let index = 0; index < (cruiser ? 12 : 6); index += 1) {
      const angle = (index * Math.PI * 2) / (cruiser ? 12 : 6) + 0.2
      bar([[x, side * 0.5, radius], [x + Math.cos(angle) * radius * 0.7, side * 0.8, radius + Math.sin(angle) * radius * 0.7]], STEEL, cruiser ? 5 : 24)
    }
    parts.push(`<path d="${outline(ring(x, radius, radius * 0.38, side * 1.1).map(spot))}" fill="none" stroke="#aab1b7" stroke-width="${thick(26)}"/>`)
  }
  wheel(rear, 0.09)
  bar([[rear, 0.12, radius], [-0.18, 0.13, 0.42]], STEEL, 46)
  bar([[rear, 0.16, 0.27], [0.25, 0.17, 0.24], [0.38, 0.1, 0.4]], [198, 204, 209], cruiser ? 84 : 64)
  solid([[-0.3, 0.25], [0.32, 0.25], [0.36, 0.52], [0.1, 0.62], [-0.25, 0.58]], 0.17, [74, 79, 85])
  for (const x of [0, 0.16]) solid([[x - 0.07, 0.5], [x + 0.09, 0.5], [x + 0.13, 0.7], [x - 0.03, 0.7]], 0.12, STEEL)
  bar([[0.42, 0, 0.78], [0.3, 0.08, 0.3]], BLACK, 36)
  wheel(front, 0.065)
  // Fork, handlebars and lamp hang on this point. It stays put when the front wheel is pushed
  // back, so the fork changes its angle after a front hit.
  const head: Point = [cruiser ? 0.46 : 0.43, 0, 0.86]
  for (const y of [-0.1, 0.1]) bar([[front, y, radius], [head[0] - 0.02, y, head[2] + 0.02]], STEEL, 40)
  solid([[front - 0.3, 0.56], [front - 0.16, 0.68], [front + 0.1, 0.68], [front + 0.27, 0.53], [front + 0.1, 0.62], [front - 0.16, 0.61]], 0.075, paint)
  solid([[rear - 0.3, 0.5], [rear - 0.2, 0.7], [rear + 0.12, 0.74], [rear + 0.3, 0.62], [rear + 0.05, 0.66]], 0.09, paint)
  solid(cruiser
    ? [[-0.66, 0.72], [-0.3, 0.66], [0.02, 0.68], [0, 0.76], [-0.32, 0.73], [-0.68, 0.84]]
    : [[-0.78, 0.9], [-0.3, 0.72], [0.02, 0.72], [0, 0.8], [-0.32, 0.81], [-0.76, 0.96]], 0.13, BLACK, 0.1)
  solid([[-0.06, 0.7], [0.36, 0.72], [0.42, 0.86], [0.3, 0.96], [0.08, 0.96], [-0.04, 0.84]], 0.15, paint, 0.4)
  if (!cruiser) solid([[0.3, 0.62], [0.52, 0.6], [0.56, 0.8], [0.42, 0.88]], 0.16, paint)
  if (cruiser) solid([[rear - 0.12, 0.42], [rear + 0.38, 0.42], [rear + 0.34, 0.66], [rear - 0.16, 0.66]], 0.26, paint, 0.3)
  const grip = cruiser ? 0.4 : 0.34
  bar([[head[0] - 0.22, -grip, 1.04], [head[0] - 0.02, -0.12, 1.02], [head[0] - 0.02, 0.12, 1.02], [head[0] - 0.22, grip, 1.04]], BLACK, 34)
  bar([[head[0] + 0.02, 0, 0.84], [head[0] - 0.04, 0, 1.02]], STEEL, 50)
  for (const y of [-grip, grip]) {
    bar([[head[0] - 0.14, y * 0.7, 1.03], [head[0] - 0.1, y * 0.85, 1.14]], BLACK, 9)
    bar([[head[0] - 0.1, y * 0.74, 1.17], [head[0] - 0.1, y * 0.98, 1.17]], BLACK, 58)
  }
  // Borrows only the heights of the ring and lays its width across the machine, which turns the
  // circle to face forwards. It stands 0.01 ahead of the housing's front edge.
  const lamp = ring(head[0] + 0.12, 0.9, 0.1, 0).map(([, , z], index): Point => [head[0] + 0.13, Math.cos((index * Math.PI) / 14) * 0.1, z])
  solid([[head[0], 0.82], [head[0] + 0.12, 0.8], [head[0] + 0.12, 1], [head[0], 0.98]], 0.09, BLACK)
  // Lamp and tail light exclude each other: the first is drawn for a camera ahead of the middle,
  // the second for one behind it.
  if (camera.position[0] > 0) parts.push(`<path d="${outline(lamp.map(spot))}" fill="${bent ? '#3b4148' : 'url(#lamp)'}" stroke="#444a50" stroke-width="${thick(14)}"/>`)
  else solid([[rear - 0.3, 0.66], [rear - 0.22, 0.66], [rear - 0.22, 0.73], [rear - 0.28, 0.73]], 0.07, [170, 30, 40])
  bar([[-0.1, 0.1, 0.3], [-0.04, 0.2, 0.02]], STEEL, 22)
  // The scratches run at y 0.152, just outside the tank's half width of 0.15, and come late so
  // that the paint does not cover them.
  if (['scratches', 'side', 'all', 'rollover'].includes(damage)) {
    for (let index = 0; index < 6; index += 1) bar([[0.02 + index * 0.03, 0.152, 0.76 + index * 0.02], [0.26 + index * 0.02, 0.152, 0.8 + index * 0.018]], [238, 240, 242], 4)
  }
  return parts.join('')
}
