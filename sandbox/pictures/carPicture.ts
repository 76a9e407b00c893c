/*
 * Turns a lot into SVG markup by painting from back to front: shadow, tyres, body, ends, the
 * visible side, cabin and last the marks of damage. CarSurface gives points on the body, place
 * moves them by the dents, and the camera projects them. Large surfaces go through skin, which
 * drops faces turned away and shades the rest; flat details go through shapeOn and line. The
 * helpers append to one shared list, so the order of calls is the order of layers. Random draws
 * are shared in the same way.
 */
import type { Lot } from '../data/lots'
import type { CarBody } from '../data/catalogue'
import { Random } from '../data/random'
import { cross, dot, hull, minus, outline, unit, type Camera, type Point, type Spot } from './camera'
import { CarSurface, shapeOf } from './carShape'
import { bend, dentsOf } from './damage'
import { colourOf, hexOf, lacquer, mix, type Colour } from './paint'

const SIDES = [1, -1] as const
const RUST: Colour = [96, 66, 50]
const MUD: Colour = [128, 108, 82]
const SOOT: Colour = [34, 32, 32]

/**
 * Gives count + 1 values with both ends included: steps(0, 1, 4) is 0, 0.25, 0.5, 0.75, 1. It also
 * runs downwards when from is the larger, which glass outlines use for their way back. The count
 * must not be 0, as that divides by zero.
 */
const steps = (from: number, to: number, count: number) =>
  Array.from({ length: count + 1 }, (_, index) => from + ((to - from) * index) / count)

/** Draws a car as a solid: its surface in small faces, and on it lamps, windows, gaps and wheels. */
export function carPicture(lot: Lot, camera: Camera, fine: boolean): string {
  const kind = lot.model.body as CarBody
  const shape = shapeOf(kind)
  /** Without windows behind the driver; these two makes sell vans for families. */
  const isPanelVan = kind === 'van' && !['DODGE', 'CHRYSLER'].includes(lot.model.make)
  const surface = new CarSurface(shape)
  // Built from the lot number, not from the clock. Cracks and marks take their numbers from it in
  // painting order, so one more draw in an early step shifts the marks that follow.
  const random = new Random(lot.number)
  const damage = lot.damage.kind
  const dents = dentsOf(damage, shape, lot.number)
  const place = bend(dents)
  const burnt = damage === 'burn'
  const paint = colourOf(lot.colour.paint)
  // Shine of the paint: a car from 1999 gets 0.6 and one from 2000 gets 1, unless damage lowers
  // it.
  const gloss = burnt ? 0.1 : damage === 'wear' || lot.year < 2000 ? 0.6 : 1
  const { halfWidth, length, sill, wheel } = shape
  const parts: string[] = []
  // Dents come before projection. Code that calls camera.project directly, as for wheels and
  // ground, leaves its points undented.
  const spot = (point: Point) => camera.project(place(point))

  const baseAt = (point: Point): Colour => {
    // Comes before the damage checks: whatever lies behind the front of the box, plus 2 cm, is
    // grey chassis whatever the damage.
    if (shape.box && point[0] < surface.x(shape.box[1]) + 0.02) return [52, 56, 61]
    if (burnt) {
      // The product of the sines lies between -1 and 1, so patches lies between 0 and 1, and the
      // share passed to mix stays at 0.8 or below.
      const patches = 0.5 + 0.5 * Math.sin(point[0] * 3.1 + point[2] * 5) * Math.sin(point[1] * 4 + point[0])
      return point[0] > -0.6 ? mix(SOOT, RUST, patches * 0.8) : mix(paint, SOOT, 0.55)
    }
    // The water line waves by 3 cm up and down, 62 cm above the sill.
    if (damage === 'flood' && point[2] < sill + 0.62 + Math.sin(point[0] * 2) * 0.03) return mix(paint, MUD, 0.62)
    if (damage === 'wear' && point[2] < sill + 0.25) return mix(paint, MUD, 0.25)
    return paint
  }

  /** Faces of one colour go into one path: what is seen of a body never covers itself. */
  const skin = (grid: readonly (readonly Point[])[], centre: Point, colourAt = baseAt, shine = gloss) => {
    const paths = new Map<string, string>()
    for (let row = 1; row < grid.length; row += 1) {
      for (let column = 1; column < grid[row]!.length; column += 1) {
        // Goes round the face in a ring; the normal and the outline both depend on this order. The
        // corners are dented here, so callers pass undented grids.
        const corners = [grid[row - 1]![column - 1]!, grid[row - 1]![column]!, grid[row]![column]!, grid[row]![column - 1]!].map(place)
        const middle = [0, 1, 2].map((at) => corners.reduce((sum, corner) => sum + corner[at]!, 0) / 4) as unknown as Point
        // Crossing the diagonals still gives a normal when two neighbouring corners coincide. A
        // face shrunk to a point gets a zero normal, which sees rejects.
        let normal = unit(cross(minus(corners[2]!, corners[0]!), minus(corners[3]!, corners[1]!)))
        // Grids may wind either way, so the normal is turned to point away from centre. The caller
        // must therefore choose a centre on the inner side of its surface.
        if (dot(normal, minus(middle, centre)) < 0) normal = [-normal[0], -normal[1], -normal[2]]
        if (!camera.sees(middle, normal)) continue
        const colour = hexOf(lacquer(colourAt(middle), middle, normal, camera, shine), fine ? 4 : 10)
        paths.set(colour, (paths.get(colour) ?? '') + outline(corners.map((corner) => camera.project(corner))))
      }
    }
    // The stroke in the fill's own colour covers the hairline gaps between neighbouring faces.
    for (const [colour, path] of paths) parts.push(`<path d="${path}" fill="${colour}" stroke="${colour}"/>`)
  }
  const shapeOn = (points: readonly Point[], fill: string, more = '') => parts.push(`<path d="${outline(points.map(spot))}" fill="${fill}" ${more}/>`)
  const line = (points: readonly Point[], colour: string, width: number, more = '') =>
    parts.push(`<path d="${outline(points.map(spot), false)}" fill="none" stroke="${colour}" stroke-width="${thick(width)}" ${more}/>`)
  /** Width of a line in the picture, given in millimetres. */
  const thick = (width: number) => camera.size(width / 1000, [0, 0, 0.8]).toFixed(1)

  // Shadow and what is seen under the body.
  const ground = (grow: number) => hull(steps(0, 5, 20).flatMap((around) => SIDES.map((side) => {
    const [x, y] = surface.wall(around, 0.3, side)
    return camera.project([x * grow, y * grow, 0])
  })))
  // Both shadows are the body's outline pressed flat onto the ground: a wide pale one and a narrow
  // dark one. A wall point at x = 2 lands at 2.2 and at 1.94.
  parts.push(`<path d="${outline(ground(1.1))}" fill="#000" opacity=".22" filter="url(#soft)"/><path d="${outline(ground(0.97))}" fill="#0b0c0e" opacity=".75" filter="url(#near)"/>`)

  // Angles are in degrees: 0 points to the front and 90 up, so 0 to 180 is the upper half. The
  // centre stands at the height of the wheel's radius.
  const circle = (x: number, y: number, radius: number, from = 0, to = 360): Point[] =>
    steps(from, to, fine ? 30 : 16).map((angle) => [x + Math.cos((angle * Math.PI) / 180) * radius, y, wheel + Math.sin((angle * Math.PI) / 180) * radius])
  const flat = burnt || damage === 'rollover' ? 0.9 : 1
  for (const axle of shape.axles) {
    for (const side of SIDES) {
      const x = surface.x(axle)
      // The hull of two circles, 5 and 28 cm in from the side, gives the tyre its thickness. It is
      // painted before the body, which covers its upper part; drawSide later adds the outer face.
      parts.push(`<path d="${outline(hull([...circle(x, side * (halfWidth - 0.05), wheel * flat), ...circle(x, side * (halfWidth - 0.28), wheel * flat)].map((point) => camera.project(point))))}" fill="#17181a"/>`)
    }
  }

  // From the front the cab hides part of the box, so the box goes first; otherwise it goes on
  // after the cabin. The two conditions exclude each other, so it is painted once.
  const boxFirst = shape.box && camera.position[0] > 0
  const drawBox = () => {
    const [rear, front, top] = shape.box!
    const [x0, x1, y] = [surface.x(rear), surface.x(front), halfWidth * 1.02]
    const white: Colour = [226, 230, 233]
    const walls: [Point, Point, Point, Point][] = [
      [[x0, y, 0.95], [x1, y, 0.95], [x1, y, top], [x0, y, top]],
      [[x0, -y, 0.95], [x1, -y, 0.95], [x1, -y, top], [x0, -y, top]],
      [[x1, y, 0.95], [x1, -y, 0.95], [x1, -y, top], [x1, y, top]],
      [[x0, y, 0.95], [x0, -y, 0.95], [x0, -y, top], [x0, y, top]],
      [[x0, y, top], [x1, y, top], [x1, -y, top], [x0, -y, top]],
    ]
    // The rows are [a, b] and [d, c], not [c, d], because skin walks the second row backwards to
    // close the ring.
    for (const [a, b, c, d] of walls) skin([[a, b], [d, c]], [(x0 + x1) / 2, 0, 2], () => (burnt ? SOOT : white), 0.3)
    if (camera.sees([0, y, 2], [0, 1, 0])) {
      // Eight positions less the two ends leave six ribs.
      for (const x of steps(x0, x1, 7).slice(1, -1)) line([[x, y, 0.97], [x, y, top - 0.03]], '#9aa3ab', 14, 'opacity=".6"')
      line([[x0 + 0.1, y + 0.001, 1.65], [x1 - 0.1, y + 0.001, 1.65]], lot.colour.paint, 330, 'opacity=".75"')
    }
  }
  if (boxFirst) drawBox()

  // Body: side walls, then what lies between the shoulders.
  const rounds = fine
    ? [...steps(0, 1, 4), ...steps(1, 2, 6).slice(1), ...steps(2, 3, 22).slice(1), ...steps(3, 4, 6).slice(1), ...steps(4, 5, 4).slice(1)]
    : [0, 0.6, 1, 1.33, 1.67, ...steps(2, 3, 9), 3.33, 3.67, 4, 4.5, 5]
  // The inner point that tells outside from inside for the walls here and in band. It must be set
  // before drawEnds runs, since band reads it.
  const centre: Point = [0, 0, sill + 0.35]
  for (const side of SIDES) {
    skin(steps(0, 1, fine ? 10 : 5).map((rise) => rounds.map((around) => surface.wall(around, rise, side))), centre)
    // The lid is nearly level, so its centre lies lower, at the sill, to make the normals point
    // up.
    skin(steps(0, 1, fine ? 6 : 3).map((inward) => rounds.map((around) => surface.lid(around, inward, side))), [0, 0, sill])
  }

  if (shape.bed) {
    // map passes surface.x without its object and with an index as second argument, so x must not
    // come to rely on either.
    const [from, to] = shape.bed.map(surface.x) as [number, number]
    const rim: Point[] = [[from, -halfWidth * 0.78, 0], [from, halfWidth * 0.78, 0], [to, halfWidth * 0.78, 0], [to, -halfWidth * 0.78, 0]]
    // The zero heights of the rim are replaced here by the shoulder's height at that x, plus 3 cm.
    const top = rim.map(([x, y]): Point => [x, y, surface.shoulder(x) + 0.03])
    shapeOn(top, '#1c1f23')
    // Of the bed's inner walls, the one farther from the camera is visible: the rear one from the
    // front, the front one from behind.
    const back = camera.position[0] > 0 ? from : to
    shapeOn([[back, -halfWidth * 0.78, 1.22], [back, halfWidth * 0.78, 1.22], [back, halfWidth * 0.72, 0.95], [back, -halfWidth * 0.72, 0.95]], '#33383e')
  }

  drawEnds()
  // At most one side passes, as the camera cannot be beyond both; looking straight along the car,
  // neither does.
  for (const side of SIDES) if (camera.sees([0, side * halfWidth, 0.8], [0, side, 0])) drawSide(side)
  drawCabin()
  if (shape.box && !boxFirst) drawBox()
  drawMarks()
  // The functions below are hoisted, so they can be called above. They read the constants of this
  // scope, which must be set before the first call.
  return parts.join('')

  /** A band around a corner, from one height to the other; only the part that faces the camera. */
  function band(from: number, to: number, low: number, high: number, side: 1 | -1): Point[] {
    // The normal is the direction along the wall turned by a right angle in the ground plane, then
    // flipped if it points inwards.
    const seen = steps(from, to, 10).filter((around) => {
      const point = surface.wall(around, (low + high) / 2, side)
      const ahead = surface.wall(around + 0.03, (low + high) / 2, side)
      const along = unit(minus(ahead, point))
      const normal: Point = [along[1] * -side, along[0] * side, 0]
      const outward = dot(normal, minus(point, centre)) > 0 ? normal : ([-normal[0], -normal[1], 0] as Point)
      return camera.sees(point, outward)
    })
    // Runs along the low edge and back along the high one to form a closed outline. reverse
    // changes seen in place, which is fine because the low edge has been built by then. Fewer than
    // two points give an empty list, which callers must skip: outline needs a first point.
    return seen.length < 2 ? [] : [...seen.map((around) => surface.wall(around, low, side)), ...seen.reverse().map((around) => surface.wall(around, high, side))]
  }
  function lamp(from: number, to: number, low: number, high: number, side: 1 | -1, fill: string, broken: boolean) {
    const points = band(from, to, low, high, side)
    if (points.length) shapeOn(points, broken ? '#15171a' : fill, `stroke="#0008" stroke-width="${thick(12)}" stroke-linejoin="round"`)
    // Leaves out points 1, 4, 7 and so on, which gives the broken lamp a jagged inner shape.
    if (points.length && broken) shapeOn(points.filter((_, index) => index % 3 !== 1), '#6d747b', 'opacity=".5"')
  }

  function drawEnds() {
    const crushedFront = ['front', 'all', 'burn'].includes(damage)
    const crushedRear = ['rear', 'all'].includes(damage)
    for (const side of SIDES) {
      const grille = band(0, 0.98, 0.5, 0.8, side)
      if (grille.length) shapeOn(grille, '#16191d')
      const intake = band(0, 1.25, 0.08, 0.34, side)
      if (intake.length) shapeOn(intake, '#1d2024')
      // Damage breaks the lamp on the left side, and the right one stays whole.
      lamp(1.02, 1.72, 0.6, 0.84, side, 'url(#lamp)', crushedFront && side === 1)
      lamp(3.3, 4.45, 0.62, 0.86, side, 'url(#tail)', crushedRear && side === 1)
      const bumper = band(3.4, 5, 0.1, 0.26, side)
      if (bumper.length) shapeOn(bumper, '#1d2024')
    }
    const front = surface.wall(0, 0.44, 1)
    const rear = surface.wall(5, 0.5, 1)
    for (const [[x, , z], out] of [[front, 1], [rear, -1]] as const) {
      if (!camera.sees([x, 0, z], [out, 0, 0])) continue
      for (const rise of out > 0 ? [0.58, 0.65, 0.72] : []) {
        // Negative values stand for the right side: -0.95 becomes wall(0.95, rise, -1), so one
        // line crosses the nose.
        line(steps(-0.95, 0.95, 8).map((around) => surface.wall(Math.abs(around), rise, around < 0 ? -1 : 1)), '#8d969e', 8, 'opacity=".55"')
      }
      const plate = 0.26
      // A plate 52 cm wide and 11 cm high, held 2 cm off the body in the direction of out.
      shapeOn([[x + out * 0.02, -plate, z - 0.055], [x + out * 0.02, plate, z - 0.055], [x + out * 0.02, plate, z + 0.055], [x + out * 0.02, -plate, z + 0.055]], '#f2f4f5', `stroke="#555b" stroke-width="${thick(6)}"`)
    }
    // The bonnet's edges.
    if (camera.position[0] > 0) for (const side of SIDES) line(steps(1.15, 2.16, 8).map((around) => surface.lid(around, 0.1, side)), '#0006', 8)
  }

  function drawSide(side: 1 | -1) {
    const wallAt = (x: number, rise: number): Point => {
      const [, y, z] = surface.wall(2.5, rise, side)
      // Takes the cross section from the middle of the side and lifts it towards the shoulder at
      // x. If the shoulder is 4 cm higher there, a point at rise 0.5 moves up 2 cm and one at rise
      // 0 stays.
      return [x, y, z + (rise * (surface.shoulder(x) - surface.shoulder(surface.wall(2.5, 1, side)[0])))]
    }
    for (const axle of shape.axles) {
      const x = surface.x(axle)
      // The dark arch is a half circle of 1.2 wheel radii, closed just below the sill; the wheel
      // must follow, or the arch would cover it.
      shapeOn([...circle(x, side * (halfWidth + 0.004), wheel * 1.2, 0, 180), [x - wheel * 1.2, side * (halfWidth * 0.96), sill - 0.02], [x + wheel * 1.2, side * (halfWidth * 0.96), sill - 0.02]], '#101214')
      drawWheel(x, side)
    }
    for (const door of shape.doors) {
      line(steps(0.1, 1, 6).map((rise) => wallAt(surface.x(door), rise)), '#0007', 9)
    }
    line(steps(shape.doors[0]!, shape.doors[shape.doors.length - 1]!, 8).map((along) => wallAt(surface.x(along), 0.1)), '#0007', 9)
    for (const door of shape.doors.slice(0, -1)) {
      const x = surface.x(door) + 0.13
      // A handle 20 cm long, starting 13 cm ahead of the gap. The last gap in the list gets none.
      shapeOn([wallAt(x, 0.8), wallAt(x + 0.2, 0.8), wallAt(x + 0.2, 0.835), wallAt(x, 0.835)], '#0005')
    }
  }

  function drawWheel(x: number, side: 1 | -1) {
    const y = side * (halfWidth - 0.015)
    const disc = (radius: number, fill: string, depth = 0) => parts.push(`<path d="${outline(circle(x, y - side * depth, wheel * radius * flat).map((point) => camera.project(point)))}" fill="${fill}"/>`)
    disc(1, '#1b1c1e')
    disc(0.68, burnt ? '#3a322d' : '#2b2f34', 0.03)
    // Gives 5, 7 or 9 spokes. Lot 37 has 37 % 3 = 1, so 7 spokes, turned by 37 degrees.
    const spokes = 5 + (lot.number % 3) * 2
    const turn = lot.number % 60
    for (let index = 0; index < spokes && !burnt; index += 1) {
      const angle = ((index * 360) / spokes + turn) * (Math.PI / 180)
      const at = (radius: number, spread: number): Point => [x + Math.cos(angle + spread) * wheel * radius, y - side * 0.02, wheel + Math.sin(angle + spread) * wheel * radius]
      // The angles narrow towards the rim to keep the spoke's width nearly even: 0.12 * 1.2 =
      // 0.144 of the wheel's radius at the hub, 0.64 * 0.26 = 0.166 outside.
      parts.push(`<path d="${outline([at(0.12, -0.6), at(0.64, -0.13), at(0.64, 0.13), at(0.12, 0.6)].map((point) => camera.project(point)))}" fill="#aeb5bb"/>`)
    }
    const rim = circle(x, y - side * 0.01, wheel * 0.64 * flat).map((point) => camera.project(point))
    parts.push(`<path d="${outline(rim)}" fill="none" stroke="${burnt ? '#4a3d35' : '#c3c9ce'}" stroke-width="${thick(16)}"/>`)
    disc(0.14, '#8b9299')
  }

  function drawCabin() {
    const across = fine ? 8 : 4
    const rises = steps(0, 1, fine ? 5 : 3)
    const middle: Point = [surface.x((shape.cabin[0] + shape.cabin[1]) / 2), 0, shape.height - 0.5]
    const broken = ['rollover', 'vandalism', 'all'].includes(damage) || burnt
    for (const side of SIDES) {
      skin(rises.map((rise) => steps(0, 1, across).map((along) => surface.cabin(along, side, rise))), middle)
      // The panes lean inwards, so their normal points slightly up as well as out.
      if (!camera.sees(surface.cabin(0.5, side, 0.5), [0, side, 0.25])) continue
      // A panel van keeps the last window of the list. The top edge is drawn in by 2 percent
      // around the middle: 0.2 becomes 0.206. Panes that start beyond 0.4 are the ones that crack.
      for (const [from, to] of isPanelVan ? shape.windows.slice(-1) : shape.windows) glass(
        [...steps(from, to, 5).map((along) => surface.cabin(along, side, 0.1)), ...steps(to, from, 5).map((along) => surface.cabin(0.5 + (along - 0.5) * 0.98, side, 0.87))],
        broken && from > 0.4,
      )
    }
    // 0 is the rear end and 1 the front. The skin is painted before the checks, since it tests its
    // own faces; the checks decide about the glass.
    for (const end of [0, 1]) {
      skin(rises.map((rise) => steps(-1, 1, across).map((y) => surface.cabin(end, y, rise))), middle)
      const out: Point = [end ? 1 : -1, 0, 0.6]
      if (!camera.sees(surface.cabin(end, 0, 0.5), out)) continue
      if (!end && isPanelVan) continue
      glass([...steps(-0.92, 0.92, 8).map((y) => surface.cabin(end, y, 0.06)), ...steps(0.9, -0.9, 8).map((y) => surface.cabin(end, y, 0.9))], broken && end === 1)
    }
    skin(steps(0, 1, fine ? 8 : 4).map((along) => steps(-1, 1, across).map((y): Point => {
      const [x, , z] = surface.cabin(along, y, 1)
      // Arches the roof by up to 5 cm at the centre line and by nothing at the edges and both
      // ends. At along = 0.1 the last factor is 6 * 0.09 = 0.54, so the middle rises 2.7 cm.
      return [x, surface.cabin(along, y, 1)[1], z + 0.05 * (1 - y * y) * Math.min(1, 6 * along * (1 - along))]
    })), [middle[0], 0, 0.4])
    for (const side of SIDES) {
      const [x, y, z] = surface.cabin(0.9, side, 0.08)
      // The offsets across are multiplied by side, so one set of corners serves both mirrors.
      const mirror = hull([[0, 0, 0], [0.16, 0, 0.02], [0.12, 0.2, 0.02], [-0.03, 0.2, 0], [0, 0.02, 0.15], [0.13, 0.19, 0.14], [-0.03, 0.19, 0.13]]
        .map(([dx, dy, dz]) => spot([x + dx! - 0.02, y + side * (dy! + 0.08), z + dz! + 0.02])))
      // From more than 2 m ahead of the middle, the mirror on the far side is painted too.
      if (camera.sees([0, side, 1], [0, side, 0]) || camera.position[0] > 2) parts.push(`<path d="${outline(mirror)}" fill="${hexOf(mix(baseAt([x, y, 1]), [10, 12, 14], 0.35))}" stroke="#0004" stroke-width="${thick(6)}"/>`)
    }
  }

  function glass(points: readonly Point[], broken: boolean) {
    const spots = points.map(spot)
    const path = outline(spots)
    parts.push(`<path d="${path}" fill="${burnt ? '#0a0a0a' : 'url(#glass)'}" stroke="#0d1013" stroke-width="${thick(22)}" stroke-linejoin="round"/>`)
    // Returns before any random draw, so whole panes do not shift the numbers used later.
    if (!broken || burnt) return
    const [x, y] = spots.reduce(([sumX, sumY], [spotX, spotY]): Spot => [sumX + spotX / spots.length, sumY + spotY / spots.length], [0, 0])
    // Every second corner gets a crack from the pane's middle, bent halfway by up to 6 picture
    // units across and 4 down. A side pane has 12 corners, hence 6 cracks.
    const cracks = spots.filter((_, index) => index % 2 === 0).map(([endX, endY]) => {
      const bendX = (x + endX) / 2 + (random.next() - 0.5) * 12
      const bendY = (y + endY) / 2 + (random.next() - 0.5) * 8
      return outline([[x, y], [bendX, bendY], [endX, endY]], false)
    })
    // Two rings join the cracks at 30 and 60 percent of the way out.
    const web = [0.3, 0.6].map((part) => outline(spots.filter((_, index) => index % 2 === 0).map(([endX, endY]): Spot => [x + (endX - x) * part, y + (endY - y) * part])))
    parts.push(`<path d="${cracks.join('')}${web.join('')}" fill="#dfe8ee22" stroke="#e8f0f5" stroke-width="${thick(5)}" opacity=".8"/>`)
  }

  function drawMarks() {
    const onSide = (x: number, rise: number): Point => {
      const [, y] = surface.wall(2.5, rise, 1)
      // Maps rise 0 to the sill and 1 to the shoulder at x, on the left side; that is why
      // scratches and paint need left.
      return [x, y + 0.002, sill + rise * (surface.shoulder(x) - sill)]
    }
    const left = camera.sees([0, halfWidth, 0.8], [0, 1, 0])
    if (damage === 'hail') {
      for (let index = 0; index < (fine ? 90 : 24); index += 1) {
        const roof = random.chance(0.45)
        // Dents off the roof land between 1 and 2.15 around the body, on either half. The order of
        // the draws is part of the pattern.
        const point = roof ? surface.cabin(random.next(), random.next() * 1.6 - 0.8, 1) : surface.lid(1 + random.next() * 1.15, random.next(), random.chance(0.5) ? 1 : -1)
        const [x, y] = spot([point[0], point[1], point[2] + (roof ? 0.04 : 0.003)])
        const r = Number(thick(22 + random.next() * 16))
        // A dark ellipse with a smaller pale one a little lower makes the dent look hollow.
        parts.push(`<ellipse cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" rx="${r.toFixed(1)}" ry="${(r * 0.45).toFixed(1)}" fill="#0003"/><ellipse cx="${x.toFixed(1)}" cy="${(y + r * 0.25).toFixed(1)}" rx="${(r * 0.7).toFixed(1)}" ry="${(r * 0.22).toFixed(1)}" fill="#fff8"/>`)
      }
    }
    if (left && ['scratches', 'side', 'all', 'rollover'].includes(damage)) {
      const start = random.next() * 1.2 - 1.2
      for (let index = 0; index < 7; index += 1) {
        const rise = 0.34 + random.next() * 0.4
        const from = start + random.next() * 0.6
        // Strokes 0, 3 and 6 are dark and the other four pale; each is 0.5 to 1.6 m long with a
        // slight wave.
        line(steps(from, from + 0.5 + random.next() * 1.1, 4).map((x) => onSide(x, rise + Math.sin(x * 5 + index) * 0.015)), index % 3 ? '#f4f6f7' : '#33373b', 6 + random.next() * 10, 'opacity=".75" stroke-linecap="round"')
      }
    }
    if (left && damage === 'vandalism') {
      const colour = random.pick(['#e0218a', '#19b5c9', '#f1c40f'])
      line(steps(-1.1, 0.9, 26).map((x) => onSide(x, 0.55 + Math.sin(x * 9) * 0.2)), colour, 70, 'opacity=".85" stroke-linecap="round" stroke-linejoin="round"')
    }
    if (['mechanical', 'undercarriage', 'burn'].includes(damage)) {
      // The pool lies flat on the ground, centred 30 cm behind the nose and towards the left; the
      // sine term makes its edge uneven.
      const pool = steps(0, 360, 18).map((angle): Point => [length / 2 - 0.3 + Math.cos((angle * Math.PI) / 180) * (0.75 + Math.sin(angle * 3) * 0.08), halfWidth * 0.9 + Math.sin((angle * Math.PI) / 180) * 0.42, 0])
      parts.push(`<path d="${outline(pool.map((point) => camera.project(point)))}" fill="#14161a" opacity=".6"/>`)
    }
  }
}
