/** x points to the front of the vehicle, y to its left, z up; lengths are metres. */
export type Point = readonly [x: number, y: number, z: number]
export type Spot = readonly [x: number, y: number]

export const minus = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]]
export const dot = (a: Point, b: Point) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2]
export const cross = (a: Point, b: Point): Point => [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]]
export function unit(a: Point): Point {
  const length = Math.hypot(...a) || 1
  return [a[0] / length, a[1] / length, a[2] / length]
}

export interface View {
  /** Where the photographer stands: degrees from the vehicle's nose, to its left. */
  azimuth: number
  distance: number
  height: number
  target: Point
  /** Picture width over the width of what is seen one metre away. */
  zoom: number
}

export class Camera {
  readonly position: Point
  private forward: Point
  private right: Point
  private up: Point
  private scale: number

  constructor(view: View, private width: number, private height: number) {
    const angle = (view.azimuth * Math.PI) / 180
    const { target } = view
    this.position = [target[0] + Math.cos(angle) * view.distance, target[1] + Math.sin(angle) * view.distance, view.height]
    this.forward = unit(minus(target, this.position))
    this.right = unit(cross(this.forward, [0, 0, 1]))
    this.up = cross(this.right, this.forward)
    this.scale = width * view.zoom
  }

  project(point: Point): Spot {
    const ray = minus(point, this.position)
    const depth = Math.max(0.2, dot(ray, this.forward))
    return [this.width / 2 + (this.scale * dot(ray, this.right)) / depth, this.height / 2 - (this.scale * dot(ray, this.up)) / depth]
  }

  /** Whether a face at the point with this normal shows its outside. */
  sees(point: Point, normal: Point): boolean {
    return dot(minus(this.position, point), normal) > 0
  }

  /** Length in the picture of something this long that stands beside the point. */
  size = (length: number, point: Point) => (length * this.scale) / Math.max(0.2, dot(minus(point, this.position), this.forward))

  /** Height of the horizon in the picture. */
  horizon(): number {
    const far: Point = [this.position[0] + this.forward[0] * 1e4, this.position[1] + this.forward[1] * 1e4, this.position[2]]
    return this.project(far)[1]
  }
}

/** Steps from spot to spot are shorter to write than places. */
export function outline(spots: readonly Spot[], closed = true): string {
  let [left, top] = [0, 0]
  const moves = spots.map(([x, y]) => {
    const [across, down] = [Math.round(x * 10) - left, Math.round(y * 10) - top]
    left += across
    top += down
    return `${across / 10}${down < 0 ? '' : ' '}${down / 10}`
  })
  return `M${moves[0]}l${moves.slice(1).join(' ')}${closed ? 'z' : ''}`
}

/** The smallest convex shape around the spots. */
export function hull(spots: readonly Spot[]): Spot[] {
  const sorted = [...spots].sort((a, b) => a[0] - b[0] || a[1] - b[1])
  const half = (list: readonly Spot[]) => {
    const chain: Spot[] = []
    for (const spot of list) {
      while (chain.length > 1) {
        const [a, b] = [chain[chain.length - 2]!, chain[chain.length - 1]!]
        if ((b[0] - a[0]) * (spot[1] - a[1]) - (b[1] - a[1]) * (spot[0] - a[0]) > 0) break
        chain.pop()
      }
      chain.push(spot)
    }
    return chain.slice(0, -1)
  }
  return [...half(sorted), ...half(sorted.reverse())]
}
