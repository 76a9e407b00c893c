/*
 * Checks the short wording of a last search.
 */
import { expect, test } from 'vitest'
import { describeLastSearch } from './lastSearch'

// Text at the limit stays whole: Automobiles has 11 letters and Volvo 5, while Toyota with 6 is
// cut.
test.each([
  ['toyota camry', 'Toyota camry'],
  ['DODGE from 2014', 'Dodge from 2014'],
  [{ vehicleTypeDesc: 'Automobiles', makeDesc: 'Toyota', yearFromSelected: 2018, yearToSelected: 2024 }, 'Automobiles Toyo... 2018 - 2024'],
  [{ vehicleTypeDesc: 'Heavy Duty Trucks', makeDesc: 'Volvo', yearFromSelected: 2020 }, 'Heavy Duty... Volvo 2020'],
])('%j reads "%s"', (searchText, words) => {
  expect(describeLastSearch(searchText)).toBe(words)
})
