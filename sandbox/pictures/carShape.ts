import type { CarBody } from '../data/catalogue'
import type { Point } from './camera'

type Curve = readonly (readonly [at: number, value: number])[]

/** Measures of a body kind. Lengths run from the tail (0) to the nose (1). */
export interface CarShape {
  length: number
  halfWidth: number
  height: number
  /** Height of the edge between the sides and what lies on top of them. */
  shoulder: Curve
  /** Cabin: rear and front at its foot, rear and front at the roof. */
  cabin: readonly [number, number, number, number]
  sill: number
  wheel: number
  axles: readonly [rear: number, front: number]
  /** Ends of the side windows along the cabin. */
  windows: readonly (readonly [number, number])[]
  doors: readonly number[]
  /** Open bed behind the cabin. */
  bed?: readonly [number, number]
  /** Box on the frame behind the cabin, with its height. */
  box?: readonly [number, number, number]
}

const SEDAN: CarShape = {
  length: 4.75, halfWidth: 0.92, height: 1.45, sill: 0.2, wheel: 0.335, axles: [0.21, 0.805],
  shoulder: [[0, 0.9], [0.06, 1.0], [0.3, 1.0], [0.62, 0.97], [0.72, 0.94], [0.9, 0.79], [1, 0.66]],
  cabin: [0.13, 0.735, 0.27, 0.55], windows: [[0.12, 0.28], [0.3, 0.56], [0.59, 0.93]], doors: [0.31, 0.51, 0.71],
}

const SHAPES: Record<CarBody, CarShape> = {
  sedan: SEDAN,
  coupe: {
    ...SEDAN, length: 4.55, height: 1.3, wheel: 0.35, halfWidth: 0.94, cabin: [0.1, 0.7, 0.3, 0.5],
    shoulder: [[0, 0.88], [0.08, 0.97], [0.25, 0.98], [0.6, 0.92], [0.7, 0.89], [0.9, 0.74], [1, 0.6]],
    windows: [[0.2, 0.45], [0.48, 0.93]], doors: [0.4, 0.69],
  },
  hatchback: {
    ...SEDAN, length: 4.1, height: 1.47, cabin: [0.015, 0.76, 0.1, 0.57], axles: [0.175, 0.8],
    shoulder: [[0, 0.94], [0.1, 1.0], [0.6, 0.97], [0.75, 0.95], [0.92, 0.82], [1, 0.68]],
    windows: [[0.08, 0.2], [0.23, 0.52], [0.55, 0.93]], doors: [0.27, 0.5, 0.73],
  },
  wagon: {
    ...SEDAN, length: 4.8, height: 1.48, cabin: [0.01, 0.735, 0.07, 0.56],
    windows: [[0.06, 0.27], [0.3, 0.6], [0.63, 0.94]], doors: [0.28, 0.5, 0.715],
  },
  suv: {
    length: 4.75, halfWidth: 0.97, height: 1.78, sill: 0.3, wheel: 0.385, axles: [0.195, 0.81],
    shoulder: [[0, 1.08], [0.08, 1.18], [0.6, 1.15], [0.74, 1.13], [0.93, 1.0], [1, 0.84]],
    cabin: [0.012, 0.755, 0.07, 0.6], windows: [[0.07, 0.27], [0.3, 0.6], [0.63, 0.94]], doors: [0.28, 0.52, 0.745],
  },
  pickup: {
    length: 5.6, halfWidth: 1.0, height: 1.88, sill: 0.38, wheel: 0.41, axles: [0.2, 0.825],
    shoulder: [[0, 1.2], [0.4, 1.2], [0.7, 1.2], [0.78, 1.19], [0.95, 1.1], [1, 0.94]],
    cabin: [0.36, 0.78, 0.4, 0.67], windows: [[0.06, 0.42], [0.47, 0.93]], doors: [0.4, 0.575, 0.765], bed: [0.03, 0.34],
  },
  van: {
    length: 5.3, halfWidth: 0.99, height: 2.05, sill: 0.28, wheel: 0.35, axles: [0.19, 0.83],
    shoulder: [[0, 1.15], [0.6, 1.15], [0.8, 1.14], [0.94, 1.0], [1, 0.82]],
    cabin: [0.005, 0.87, 0.03, 0.72], windows: [[0.05, 0.3], [0.34, 0.62], [0.68, 0.95]], doors: [0.34, 0.62, 0.845],
  },
  truck: {
    length: 7.2, halfWidth: 1.1, height: 2.35, sill: 0.5, wheel: 0.48, axles: [0.2, 0.84],
    shoulder: [[0, 0.95], [0.66, 0.95], [0.68, 1.5], [0.84, 1.5], [0.96, 1.36], [1, 1.15]],
    cabin: [0.68, 0.87, 0.69, 0.82], windows: [[0.2, 0.92]], doors: [0.69, 0.85], box: [0.0, 0.665, 3.2],
  },
}

export const shapeOf = (kind: CarBody) => SHAPES[kind]

function read(curve: Curve, at: number): number {
  const next = curve.findIndex(([position]) => position >= at)
  if (next <= 0) return curve[next < 0 ? curve.length - 1 : 0]![1]
  const [[from, low], [to, high]] = [curve[next - 1]!, curve[next]!]
  const part = (at - from) / (to - from)
  return low + (high - low) * part * part * (3 - 2 * part)
}

/** How far the sides and ends stand out, from the sill (0) to the shoulder (1). */
const BULGE: Curve = [[0, 0.9], [0.16, 0.97], [0.4, 1], [0.7, 0.995], [0.88, 0.965], [1, 0.9]]

export class CarSurface {
  constructor(readonly shape: CarShape) {}

  x = (along: number) => (along - 0.5) * this.shape.length

  shoulder = (x: number) => read(this.shape.shoulder, x / this.shape.length + 0.5)

  /**
   * A point of the side walls. `around` runs from the middle of the nose (0) by the corner (1 to 2) along the side
   * (2 to 3) and the rear corner (3 to 4) to the middle of the tail (5); `side` is 1 on the left, -1 on the right.
   */
  wall(around: number, rise: number, side: 1 | -1): Point {
    const { length, halfWidth, sill } = this.shape
    const bulge = read(BULGE, rise)
    const width = halfWidth * bulge
    const nose = length / 2 - (1 - bulge) * 1.3
    const corner = { long: 0.55, wide: width * 0.55 }
    let x: number
    let y: number
    if (around <= 1) [x, y] = [nose + 0.05 * (1 - around * around), (width - corner.wide) * around]
    else if (around <= 2) {
      const angle = ((around - 1) * Math.PI) / 2
      ;[x, y] = [nose - corner.long + corner.long * Math.cos(angle), width - corner.wide + corner.wide * Math.sin(angle)]
    } else if (around <= 3) [x, y] = [(nose - corner.long) * (1 - 2 * (around - 2)), width]
    else if (around <= 4) {
      const angle = ((around - 3) * Math.PI) / 2
      ;[x, y] = [-nose + corner.long - corner.long * Math.sin(angle), width - corner.wide + corner.wide * Math.cos(angle)]
    } else [x, y] = [-nose, (width - corner.wide) * (5 - around)]
    return [x, y * side, sill + rise * (this.shoulder(x) - sill)]
  }

  /** Bonnet, boot lid and whatever else lies between the shoulders; `inward` is 1 in the middle. */
  lid(around: number, inward: number, side: 1 | -1): Point {
    const [x, y, z] = this.wall(around, 1, side)
    const arch = 0.06 * Math.min(1, (this.shape.length / 2 - Math.abs(x)) * 1.1)
    return [x, y * (1 - inward), z + arch * (1 - (1 - inward) ** 2)]
  }

  /** A point of the cabin: `along` from its rear (0) to its front (1), `across` from right (-1) to left (1), `rise` to the roof. */
  cabin(along: number, across: number, rise: number): Point {
    const { cabin: [rearFoot, frontFoot, rearRoof, frontRoof], halfWidth, height } = this.shape
    const foot = this.x(rearFoot + (frontFoot - rearFoot) * along)
    const roof = this.x(rearRoof + (frontRoof - rearRoof) * along)
    // Both ends are rounded, as the body below them is.
    const end = Math.abs(2 * along - 1)
    const bow = (1 - across * across) * (along > 0.5 ? 0.1 : -0.17) * end ** 4
    const x = foot + (roof - foot) * rise + bow + (along < 0.5 ? 0.12 * end ** 4 : 0)
    const y = across * halfWidth * (0.89 - 0.2 * rise * (height > 2 ? 0.45 : 1)) * (along < 0.5 ? 1 - 0.09 * end ** 5 : 1)
    const base = this.shoulder(foot) - 0.01
    return [x, y, base + (height - base) * (rise === 1 ? 1 : Math.sin((rise * Math.PI) / 2) * 0.35 + rise * 0.65)]
  }
}
