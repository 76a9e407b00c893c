/*
 * Visits the lists of a member who has something in them, then the same tiles as a member who has
 * nothing. The inner helper tile goes home before it taps, so those steps do not depend on where
 * the last one ended. Steps such as the sort, the dates or the deletion do depend on it, and have
 * to stay right behind the list they act on.
 */
import type { Walk } from '../Tour'

/** The member's home and own lists, then the same with nothing in them. */
export const walk: Walk = {
  async go(t) {
    const tile = async (name: string) => {
      await t.home()
      await t.tap(`Dashboard_${name}`)
    }
    await t.signIn('anna')
    // Without an action the step shows what signing in left on the screen.
    await t.step('home')
    await t.step('home-below', () => t.scroll(900))
    await t.step('drawer', async () => {
      await t.home()
      await t.tap('drawer')
    })
    await t.step('results', async () => {
      await t.home()
      await t.search('')
    })
    await t.step('save-search', () => t.tap('saveSearch'))
    await t.step('home-last-search', async () => {
      await t.home()
      await t.search('toyota')
      // The search has to come through before home is opened again, or there might be no last
      // search to show there.
      await t.settle()
      await t.home()
    })
    await t.step('my-bids', () => tile('My Bids'))
    await t.step('my-bids-below', () => t.scroll(1200, 0.2))
    await t.step('my-bids-sort', () => t.tap('sortChip'))
    await t.step('won', () => tile('Won Lots'))
    await t.step('won-dates', () => t.tap('rangeChip'))
    await t.step('lost', async () => {
      await tile('Won Lots')
      await t.settle()
      await t.tap('LOTSLOST')
    })
    await t.home()
    await t.tap('drawer')
    await t.settle()
    // The row is not in all drawers; where it is lacking the drawer just stays open, and the next
    // tile goes home anyway.
    if (await t.isThere('home.my_offers')) await t.step('my-offers', () => t.tap('home.my_offers'))
    await t.step('watch-list', () => tile('Watchlist'))
    await t.step('saved-searches', () => tile('Saved Searches'))
    await t.step('saved-search-delete', () => t.tap('saveSearchDelete'))
    await t.step('payments-due', async () => {
      await t.home()
      // The tile has one of two names, so the one on the screen decides.
      await t.tap((await t.isThere('Dashboard_Payments Due')) ? 'Dashboard_Payments Due' : 'Dashboard_Member Payments')
    })
    await t.step('payments-history', () => tile('Payments History'))
    await t.signIn('ben')
    await t.step('empty-home')
    for (const name of ['My Bids', 'Won Lots', 'Watchlist', 'Saved Searches', 'Payments History']) {
      // Only the first space is replaced, which is enough for names of two words: "Payments
      // History" becomes "empty-payments-history".
      await t.step(`empty-${name.toLowerCase().replace(' ', '-')}`, () => tile(name))
    }
  },
}
