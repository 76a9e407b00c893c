/*
 * Measures the contrast between colours of each brand's theme by their relative luminance, with
 * 4.5 to 1 as the least for text and 3 to 1 for the outline of a field.
 */
import { describe, expect, it } from 'vitest'
import { createTheme, type ColorName } from './theme'

/**
 * Takes `#rrggbb` alone; an `rgba(...)` colour such as `scrim` would give NaN.
 */
function luminance(color: string) {
  const [red, green, blue] = [1, 3, 5].map((start) => {
    const share = parseInt(color.slice(start, start + 2), 16) / 255
    // Undoes the sRGB curve, because the weights below hold for linear light.
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/**
 * Sorting makes the order of the two colours irrelevant; black and white give 1.05 / 0.05, which
 * is 21.
 */
function contrast(one: string, other: string) {
  const [dark, light] = [luminance(one), luminance(other)].sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

/**
 * Text first, then its ground; a new pairing of these colours is tested only once it stands here.
 */
const textOnGround: [ColorName, ColorName][] = [
  ['text', 'background'],
  ['text', 'sunken'],
  ['text', 'chosenSoft'],
  ['textMuted', 'background'],
  ['textMuted', 'sunken'],
  ['textMuted', 'chosenSoft'],
  ['chosen', 'surface'],
  ['chosen', 'background'],
  ['chosen', 'chosenSoft'],
  ['link', 'surface'],
  ['link', 'background'],
  ['onBrand', 'brand'],
  ['onPrimary', 'primary'],
  ['onPrimary', 'primaryHovered'],
  ['onPrimary', 'primaryPressed'],
]

describe.each(['QXVLUS', 'WRKHUS', 'DEZUVI'] as const)('colours of %s', (brand) => {
  const { colors, tones } = createTheme(brand)

  it.each(textOnGround)('%s is readable on %s', (text, ground) => {
    expect(contrast(colors[text], colors[ground])).toBeGreaterThanOrEqual(4.5)
  })

  it.each(Object.entries(tones))('the tone %s is readable in its quiet and its full form', (_name, tone) => {
    expect(contrast(tone.text, tone.soft)).toBeGreaterThanOrEqual(4.5)
    expect(contrast(tone.text, colors.background)).toBeGreaterThanOrEqual(4.5)
    expect(contrast(colors.inverse, tone.solid)).toBeGreaterThanOrEqual(4.5)
  })

  it('shows where a field is', () => {
    expect(contrast(colors.borderStrong, colors.surface)).toBeGreaterThanOrEqual(3)
  })
})
