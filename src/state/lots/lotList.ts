import { watchedValue } from '../../platform/watchedValue'
import type { LotListItem } from '../../services/lotListRecords'

/** A list as its screen hands it to the page of a lot, which steps through it. */
export interface LotList {
  /** Those loaded so far. */
  lots: readonly LotListItem[]
  /** Lots of the whole list. */
  count: number
  /** Of the quick pick that has found them. */
  name?: string
  /** Absent where the list is whole. */
  loadMore?: () => void
}

/** The page follows the list while it grows and changes below. */
export interface FollowedLotList {
  read: () => LotList
  subscribe: (watcher: () => void) => () => void
}

/** For a lot that was opened by itself: there is no next one. */
export const NO_LIST: FollowedLotList = watchedValue<LotList>({ lots: [], count: 0 })
