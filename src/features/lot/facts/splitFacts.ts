import type { LotInfoRow } from '../../../lots/facts/lotInfoRows'

/** So many lines are as high as the pictures beside them. */
const LINES = 14
/** What nobody knows ends the lines, but never fills them. */
const MOST_MISSING = 4

/** Which facts stand as lines beside the pictures, in groups, and which go below these. */
export function splitFacts(known: readonly LotInfoRow[], missing: readonly LotInfoRow[], hasRoomForAll: boolean): { lines: LotInfoRow[][]; rest: LotInfoRow[] } {
  if (hasRoomForAll) {
    const firstOther = known.findLastIndex(({ id, decides }) => decides || id.startsWith('seller') || id.startsWith('sale')) + 1
    return { lines: [known.slice(0, firstOther), [...known.slice(firstOther), ...missing]].filter((group) => group.length), rest: [] }
  }
  const last = missing.slice(0, MOST_MISSING)
  const room = LINES - last.length
  return { lines: [[...known.slice(0, room), ...last]], rest: [...known.slice(room), ...missing.slice(MOST_MISSING)] }
}
