/*
 * Checks which icon codes become letters or pictures and which light names are known. Results come
 * in a fixed order, whatever the order of the input.
 */
import { expect, it } from 'vitest'
import { chooseHighlightBadges } from './chooseHighlightBadges'
import { lotLights } from './lotLights'

// In the first row three letters qualify but a list has room for two, so "OFS", the last of them
// in the table, is left out.
it.each([
  { icons: ['OFS', 'FAST', 'ADDL-INFO'], hidesPictures: false, letters: ['ADDL-INFO', 'FAST'], pictures: [] },
  { icons: ['MOTA', 'HYB', 'MUNT'], hidesPictures: false, letters: ['HYB'], pictures: ['MUNT', 'MOTA'] },
  { icons: ['MOTA', 'HYB', 'MUNT'], hidesPictures: true, letters: ['HYB'], pictures: [] },
  { icons: ['NO-SUCH-CODE'], hidesPictures: false, letters: [], pictures: [] },
])('of $icons a lot shows $letters and $pictures (no pictures in lists: $hidesPictures)', ({ icons, hidesPictures, letters, pictures }) => {
  const badges = chooseHighlightBadges(icons, hidesPictures)
  expect(badges.letters.map(({ code }) => code)).toEqual(letters)
  expect(badges.pictures).toEqual(pictures)
})

it('the lot page shows more of them', () => {
  // Four letters qualify and three fit, so "KTW" goes; the picture stays although pictures are
  // hidden, as that holds for lists alone.
  const { letters, pictures } = chooseHighlightBadges(['KIVO-LOT', 'HYB', 'FEATURED', 'KTW', 'MUNT'], true, true)
  expect([letters.map(({ code }) => code), pictures]).toEqual([['FEATURED', 'HYB', 'KIVO-LOT'], ['MUNT']])
})

it.each([
  { names: ['BLUE', 'green'], lights: ['green', 'blue'] },
  { names: ['purple'], lights: [] },
])('the lights $names stand as $lights', ({ names, lights }) => {
  // Case is ignored, and green stands before blue even when sent after it.
  expect(lotLights(names).map(({ name }) => name)).toEqual(lights)
})
