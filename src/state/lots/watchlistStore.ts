import { makeAutoObservable, observableRef } from 'mobx'
import type { WatchlistState } from '../appState'
import { appStateStore } from '../appStateStore'

const NO_LOTS: readonly number[] = []

/**
 * The lots that the member watches, as observers see them. It follows the `watchlist` branch of the app state by
 * itself: change it by dispatching an action.
 */
class WatchlistStore {
  private watchlistLots = NO_LOTS
  private isLoading = false

  constructor() {
    makeAutoObservable<this, 'watchlistLots'>(this, { watchlistLots: observableRef }, { autoBind: true })
  }

  getWatchlistLots() {
    return this.watchlistLots
  }

  /** Whether the open lot is being put on the list or taken off it. */
  getIsLoading() {
    return this.isLoading
  }
  setIsLoading(flag: boolean) {
    this.isLoading = flag
  }

  /** For the app state alone. */
  follow(lotNumbers = NO_LOTS) {
    this.watchlistLots = lotNumbers
  }
}

export const watchlistStore = new WatchlistStore()

/** The lot that is open beside the list keeps its row until another one is chosen: a second press on its star puts it back. */
export function getWatchedRows({ data = [], lotNumbers }: WatchlistState, openLot = 0) {
  const watched = new Set(lotNumbers).add(openLot)
  return data.filter(({ lotNumber }) => watched.has(lotNumber))
}

let known = appStateStore.getState().watchlist

appStateStore.subscribe(() => {
  const { watchlist } = appStateStore.getState()
  if (watchlist === known) return
  known = watchlist
  watchlistStore.follow(watchlist.lotNumbers)
})
