/*
 * Turns a kind of damage into a short list of dents on a body, and such a list into a function
 * that displaces points. The blows are placed from the body's measures with a seeded generator, so
 * the same arguments give the same dents. Both steps work in the car's own metres: x runs from the
 * middle towards the nose, y to the left and z up.
 */
import type { DamageKind } from '../data/catalogue'
import { Random } from '../data/random'
import type { Point } from './camera'
import type { CarShape } from './carShape'

interface Dent {
  at: Point
  /** Which way the metal gave in, in metres at the middle. */
  push: Point
  /**
   * Scale of the fall-off, not an edge: bend still moves points up to 1.6 radii away.
   */
  radius: number
  /** Height of the folds around it. */
  folds: number
}

/** Where a vehicle was hit; the same lot is hit in the same way on every picture. */
export function dentsOf(kind: DamageKind, shape: CarShape, seed: number): Dent[] {
  const random = new Random(seed)
  const { length, halfWidth, sill, height } = shape
  const half = length / 2
  const middle = sill + 0.45
  // Each call takes the next number from the generator, so adding or reordering calls shifts the
  // later dents of the same seed.
  const spread = (low: number, high: number) => low + random.next() * (high - low)
  const front = (strength: number): Dent[] => [
    { at: [half, halfWidth * spread(0.35, 0.8), middle + 0.1], push: [-0.42 * strength, -0.12, 0.04], radius: 0.85, folds: 0.055 * strength },
    { at: [half - 0.5, halfWidth * spread(0, 0.5), middle + 0.45], push: [-0.1, 0, 0.14 * strength], radius: 0.7, folds: 0.05 * strength },
  ]
  const rear = (strength: number): Dent[] => [
    { at: [-half, halfWidth * spread(0.2, 0.8), middle + 0.15], push: [0.42 * strength, -0.1, 0.05], radius: 0.85, folds: 0.055 * strength },
  ]
  const side = (strength: number): Dent[] => [
    { at: [spread(-0.7, 0.5), halfWidth, middle + 0.1], push: [0, -0.26 * strength, 0], radius: 0.85, folds: 0.045 * strength },
    { at: [spread(-1.4, 1.1), halfWidth, middle], push: [0, -0.12 * strength, 0], radius: 0.45, folds: 0.03 },
  ]
  switch (kind) {
    case 'front': return front(1)
    case 'rear': return rear(1)
    case 'side': return side(1)
    case 'all': return [...front(0.7), ...rear(0.6), ...side(0.8)]
    case 'rollover': return [{ at: [0.1, halfWidth * 0.5, height], push: [0, -0.05, -0.34], radius: 1.2, folds: 0.05 }, ...side(0.6), ...front(0.25)]
    case 'scratches': return [{ at: [spread(-1, 1), halfWidth, middle], push: [0, -0.05, 0], radius: 0.3, folds: 0.003 }]
    case 'burn': return [{ at: [half - 0.7, 0, middle + 0.4], push: [0, 0, -0.08], radius: 1, folds: 0.03 }]
    default: return []
  }
}

/** Moves every point of the vehicle as the blows have moved the metal. */
export function bend(dents: readonly Dent[]): (point: Point) => Point {
  return (point) => {
    let [x, y, z] = point
    for (const { at, push, radius, folds } of dents) {
      // Measured from the point as it came in, not from the running x, y and z, so the order of
      // the dents doesn't matter.
      const distance = Math.hypot(point[0] - at[0], point[1] - at[1], point[2] - at[2]) / radius
      // At 1.6 radii the weight is exp(-5.6), about 0.004, so the cut leaves no visible step.
      if (distance > 1.6) continue
      const part = Math.exp(-distance * distance * 2.2)
      const fold = folds * part * (Math.sin(point[0] * 17 + point[1] * 9) + Math.sin(point[1] * 21 - point[2] * 14 + point[0] * 5))
      // A dent without push would divide by zero here; with 1 instead, only its folds in z remain.
      const strength = Math.hypot(...push) || 1
      x += push[0] * part + (fold * Math.abs(push[0])) / strength
      y += push[1] * part + (fold * Math.abs(push[1])) / strength
      z += push[2] * part + fold * 0.5
    }
    return [x, y, z]
  }
}
