/*
 * Checks that a text keeps its base size up to and at the limit, then shrinks in whole points,
 * down to 11.
 */
import { expect, it } from 'vitest'
import { scaledFontSize } from './scaledFontSize'

// Eight characters take 80 points: 14 * 70 / 80 is 12.25, cut to 12.
it.each([
  { characters: 6, base: 14, limit: 70, perCharacter: 10, size: 14 },
  { characters: 7, base: 14, limit: 70, perCharacter: 10, size: 14 },
  { characters: 8, base: 14, limit: 70, perCharacter: 10, size: 12 },
  { characters: 10, base: 14, limit: 70, perCharacter: 10, size: 11 },
  { characters: 20, base: 14, limit: 70, perCharacter: 5, size: 11 },
])('$characters characters of size $base in $limit points get size $size', ({ characters, base, limit, perCharacter, size }) => {
  expect(scaledFontSize('x'.repeat(characters), base, limit, perCharacter)).toBe(size)
})
