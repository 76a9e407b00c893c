import { makeAutoObservable, observableRef, reaction } from 'mobx'
import { ACTION_TYPES } from './actionTypes'
import { appSettingsStore } from './appSettingsStore'
import { appStateStore } from './appStateStore'
import { lotListStore } from './lotListStore'

const WATCHLIST_SCREEN = 'member_mobile.WatchList'

const NO_LOTS: readonly number[] = []

/**
 * The lots that the member watches, as observers see them. It follows the `watchlist` branch of the app state by
 * itself: change it by dispatching an action.
 */
export class WatchlistStore {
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

appStateStore.subscribe(() => watchlistStore.follow(appStateStore.getState().watchlist.lotNumbers))

/** The lot page steps through the watch list when it was opened from there. */
function stepsThroughWatchlist() {
  const shown = appSettingsStore.getScreenObj()
  return shown?.screen === WATCHLIST_SCREEN || shown?.backScreen === WATCHLIST_SCREEN
}

reaction(
  () => watchlistStore.getWatchlistLots(),
  (lotNumbers) => {
    if (!stepsThroughWatchlist()) return
    const returned = lotListStore.keepWatched(lotNumbers)
    if (returned) {
      const response = { results: [returned], resultCount: lotNumbers.length }
      appStateStore.dispatch({ type: ACTION_TYPES.LOAD_WATCHLIST, response })
    }
    appSettingsStore.setChangeScreenTitle(true)
    appSettingsStore.setChangeRightButtons(true)
  },
)
