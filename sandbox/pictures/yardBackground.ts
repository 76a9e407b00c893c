/*
 * Composes the scenery behind a vehicle as SVG markup, from the sky down to the gravel, with sizes
 * tied to the picture's width and heights to the camera's horizon. Choices come from one random
 * sequence, so adding, removing or moving a draw shifts those that follow it. The blur named far
 * is used here but must be defined by the surrounding picture.
 */
import { Random } from '../data/random'
import type { Camera } from './camera'

/** A storage yard: sky, a fence with neighbours in front of it, gravel. The yard decides what stands behind. */
export function yardBackground(yard: number, lot: number, camera: Camera, width: number, height: number): string {
  // Only the remainder of the lot number enters the seed, so a yard has at most five seeds: in
  // yard 3, lots 12 and 17 both give 23759.
  const random = new Random(yard * 7919 + (lot % 5))
  const horizon = camera.horizon()
  const [top, low] = random.pick([['#7fb2e5', '#e3eef7'], ['#9db9cf', '#eef1f2'], ['#6f9fd4', '#f6e9d8'], ['#a9b7c4', '#e6eaed']] as const)
  const ground = random.pick([['#a9a59c', '#7f7b73'], ['#9c9fa3', '#74787d'], ['#b5a88f', '#8b8069']] as const)
  const parts = [
    `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${low}"/></linearGradient>`,
    `<linearGradient id="ground" x2="0" y2="1"><stop stop-color="${ground[0]}"/><stop offset="1" stop-color="${ground[1]}"/></linearGradient>`,
    `<rect width="${width}" height="${horizon.toFixed(0)}" fill="url(#sky)"/>`,
  ]
  // One hundredth of the width; heights use it too, so shapes keep their proportions when the
  // picture grows.
  const unit = width / 100
  // Nine peaks at every eighth of the width, the first and last on the edges. A draw of 0.5 lifts
  // a peak 6.5 units above the horizon.
  const hills = Array.from({ length: 9 }, (_, index) => `L${((index * width) / 8).toFixed(0)} ${(horizon - unit * (4 + random.next() * 5)).toFixed(0)}`)
  parts.push(`<path d="M0 ${horizon.toFixed(0)}${hills.join('')}L${width} ${horizon.toFixed(0)}z" fill="${random.pick(['#7d9277', '#8aa08a', '#8d97a3'])}" opacity=".75"/>`)
  if (random.chance(0.6)) {
    const x = random.next() * width * 0.6
    parts.push(`<path d="M${x.toFixed(0)} ${horizon.toFixed(0)}v${(-unit * 9).toFixed(0)}l${(unit * 15).toFixed(0)} ${(-unit * 3).toFixed(0)}l${(unit * 15).toFixed(0)} ${(unit * 3).toFixed(0)}v${(unit * 9).toFixed(0)}z" fill="#c5ccd3"/><path d="M${(x + unit * 9).toFixed(0)} ${horizon.toFixed(0)}v${(-unit * 6).toFixed(0)}h${(unit * 8).toFixed(0)}v${(unit * 6).toFixed(0)}z" fill="#8f9aa5"/>`)
  }
  // Neighbours stand in a row, out of focus.
  const colours = ['#8e3b3b', '#cfd4d8', '#3f5573', '#565b61', '#a8adb2', '#dfe2e4', '#2f3338']
  let neighbours = ''
  // Starts left of the edge so that the row looks cut off rather than begun. A vehicle is 11 units
  // wide and the step is at least 12.5, which keeps a gap between neighbours.
  for (let x = -unit * 4; x < width; x += unit * (12.5 + random.next() * 3)) {
    const [high, base] = [unit * (4 + random.next() * 1.4), horizon + unit * 2.8]
    // Takes units across and a share of the vehicle's height upwards; the height is subtracted
    // because y grows downwards in SVG.
    const at = (across: number, up: number) => `${(x + across * unit).toFixed(0)} ${(base - up * high).toFixed(0)}`
    neighbours += `<path d="M${at(0, 0.12)}L${at(0.2, 0.55)} ${at(2.2, 0.64)} ${at(3.8, 1)} ${at(7.4, 1)} ${at(9.2, 0.62)} ${at(10.8, 0.55)} ${at(11, 0.12)}z" fill="${random.pick(colours)}"/>`
      + `<path d="M${at(3, 0.66)}L${at(4.1, 0.92)} ${at(7.2, 0.92)} ${at(8.4, 0.65)}z" fill="#27303a"/><path d="M${at(1.2, 0.1)}h${(unit * 2).toFixed(0)}M${at(7.8, 0.1)}h${(unit * 2).toFixed(0)}" stroke="#17191c" stroke-width="${(unit * 1.2).toFixed(0)}" stroke-linecap="round"/>`
  }
  parts.push(
    `<rect y="${horizon.toFixed(0)}" width="${width}" height="${(height - horizon).toFixed(0)}" fill="url(#ground)"/>`,
    `<g filter="url(#far)">${neighbours}</g>`,
  )
  let gravel = ''
  for (let index = 0; index < 70; index += 1) {
    // The power below 1 moves stones towards the viewer: a draw of 0.5 becomes about 0.62. The
    // same depth lengthens the strokes, so near stones look larger.
    const depth = random.next() ** 0.7
    gravel += `M${(random.next() * width).toFixed(0)} ${(horizon + unit * 5 + depth * (height - horizon - unit * 5)).toFixed(0)}h${(1 + depth * unit * 1.3).toFixed(1)}`
  }
  parts.push(`<path d="${gravel}" stroke="#0002" stroke-width="${(unit * 0.35).toFixed(1)}" stroke-linecap="round"/>`)
  return parts.join('')
}
