import { logFailure } from '../../platform/logFailure'
import { storage } from '../../platform/storage'
import { watchedValue } from '../../platform/watchedValue'

const KEY = 'lastSearchActive'

const offer = watchedValue(false)

/** Whether the home screen offers the last search again: from each search on, until its row is closed. */
export const lastSearchOffer = {
  isOpen: offer.read,
  subscribe: offer.subscribe,

  /** Before the first screen opens: a row that comes later would move everything below it. */
  async read(): Promise<void> {
    try {
      offer.replace((await storage.getItem(KEY)) === 'true')
    } catch (error) {
      logFailure('Whether the last search shows could not be read', error)
    }
  },

  change(isOpen: boolean): void {
    offer.replace(isOpen)
    storage.setItem(KEY, String(isOpen)).catch((error) => logFailure('Whether the last search shows was not stored', error))
  },
}
