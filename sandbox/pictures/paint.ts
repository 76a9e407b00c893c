/*
 * Does the colour arithmetic for the pictures on triples of red, green and blue. Blending leaves
 * fractions in place; rounding and the limits of 0 and 255 are applied only when a triple is
 * written as hex.
 */
import { dot, minus, unit, type Camera, type Point } from './camera'

export type Colour = readonly [red: number, green: number, blue: number]

/**
 * Skips the leading # and reads two digits at a time, so #ff6a10 becomes 255, 106, 16.
 */
export const colourOf = (hex: string): Colour => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16)) as unknown as Colour
export const mix = (a: Colour, b: Colour, part: number): Colour => [0, 1, 2].map((at) => a[at]! + (b[at]! - a[at]!) * part) as unknown as Colour
/** Coarse enough that neighbouring faces share a colour, and with it a path. */
export const hexOf = (colour: Colour, step = 4) =>
  `#${colour.map((value) => Math.min(255, Math.max(0, Math.round(value / step) * step)).toString(16).padStart(2, '0')).join('')}`

const SUN: Point = unit([0.4, 0.62, 0.75])
const SKY: Colour = [236, 243, 250]
const HORIZON: Colour = [196, 208, 220]
const GROUND: Colour = [62, 64, 68]

/** Lacquer: its own colour in the light, and the yard mirrored in it. */
export function lacquer(base: Colour, point: Point, normal: Point, camera: Camera, gloss = 1): Colour {
  const toCamera = unit(minus(camera.position, point))
  const facing = Math.max(0, dot(toCamera, normal))
  const mirrored: Point = [0, 1, 2].map((at) => 2 * facing * normal[at]! - toCamera[at]!) as unknown as Point
  // A face turned from the sun and not upwards keeps 0.42 of its colour; one facing straight up
  // gets about 0.92.
  const light = 0.42 + 0.42 * Math.max(0, dot(normal, SUN)) + 0.2 * Math.max(0, normal[2])
  const surroundings = mirrored[2] > 0.06 ? mix(HORIZON, SKY, Math.min(1, mirrored[2] * 1.6)) : mix(GROUND, HORIZON, Math.max(0, (mirrored[2] + 0.1) * 5))
  // Grows from 0.09 seen head-on to 0.49 at a grazing angle, before gloss scales it.
  const reflection = gloss * (0.09 + 0.4 * (1 - facing) ** 3)
  const glint = gloss * Math.max(0, dot(mirrored, SUN)) ** 24 * 0.5
  return mix(mix(base.map((value) => value * light) as unknown as Colour, surroundings, reflection), [255, 255, 255], glint)
}
