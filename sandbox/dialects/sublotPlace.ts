import type { Lot } from '../data/lots'

/** Where a lot waits when its yard is full; nothing for the many that stand in the yard. */
export function sublotPlace(lot: Lot) {
  if (lot.number % 11 || lot.highlights.includes('OFS')) return undefined
  const { city, stateCode, zip } = lot.yard
  return { name: `${city} Overflow`, address: `${1 + (lot.number % 90)} Harbour Street`, city, state: stateCode, zip }
}
