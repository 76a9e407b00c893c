import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { BUTTONS, type NavButton } from '../../shell/routes'

/** The list from which the lot page was opened: the lots loaded so far, and how many there are. */
interface LotOrder {
  lotIds: readonly number[]
  count?: number
  /** Of the quick pick that has found them. */
  name?: string
}

export type PagingStep = 'next' | 'prev'

/** Title and buttons of the page: where in its list the open lot stands. */
export function describePosition({ lotIds, count = 0, name }: LotOrder, lotNumber: number) {
  const position = lotIds.indexOf(lotNumber)
  const rightButtons: NavButton[] = []
  if (count <= 1 || position < 0) return { title: i18n.translate('global.lotDetails'), rightButtons }
  rightButtons.push(
    position === 0 ? BUTTONS.LOT_PREV_DISABLED : BUTTONS.LOT_PREV,
    position === count - 1 ? BUTTONS.LOT_NEXT_DISABLED : BUTTONS.LOT_NEXT,
  )
  const place = fillText('global.of', { position: i18n.formatCount(position + 1), count: i18n.formatCount(count) })
  return { title: name ? `${place}-${name}` : place, rightButtons }
}

/** The loaded lot that follows or precedes the open one. From a lot outside of the list "next" leads to its first. */
export const findNeighbour = (lotIds: readonly number[], lotNumber: number, step: PagingStep): number | undefined =>
  lotIds[lotIds.indexOf(lotNumber) + (step === 'next' ? 1 : -1)]

/** Early enough for somebody who leafs quickly. */
const LOTS_AHEAD = 3

/** Whether the list has to load more lots, so that "next" leads somewhere. */
export function isNearEnd({ lotIds, count = 0 }: LotOrder, lotNumber: number): boolean {
  const position = lotIds.indexOf(lotNumber)
  return position >= lotIds.length - LOTS_AHEAD && position >= 0 && lotIds.length < count
}
