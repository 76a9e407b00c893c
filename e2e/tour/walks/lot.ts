/*
 * Shows a lot from the results down the page, then the gallery, an explanation and the delivery
 * estimate, all without signing in. After that it looks for lots in a certain state and opens them
 * directly. Parts that a site does not offer are passed over, so the number of steps differs
 * between sites.
 */
import type { Walk } from '../Tour'

/** The lot page as a guest sees it, from top to bottom, and what its controls open. */
export const walk: Walk = {
  async go(t) {
    await t.step('from-results', async () => {
      await t.home()
      await t.search('ford')
      await t.settle()
      await t.row(1).click()
    })
    // Less than a full screen at a time, so that the parts overlap: at a height of 800 it moves
    // 560 and 240 stay in view.
    for (const part of [2, 3]) await t.step(`below-${part}`, () => t.scroll(t.profile.height * 0.7))
    await t.step('gallery', async () => {
      // More than the steps above went down, so the page is at its top, where the gallery control
      // is.
      await t.scroll(-9000)
      await t.wait(300)
      await t.tap('fullScreenIcon')
    })
    await t.step('gallery-next', () => t.tap('picture_4'))
    await t.back()
    await t.settle()
    await t.step('explanation', () => t.press(t.says('sortOptions.SaleType')))
    await t.press(t.says('global.ok'))
    if (await t.isThere('deliveryEstimateIcon')) {
      await t.step('delivery', () => t.tap('deliveryEstimateIcon'))
      // The first code is too short and the second complete. Filling replaces what was in the
      // field, so the form need not be opened again.
      for (const [name, code] of [['delivery-refused', '752'], ['delivery-price', '75254']]) {
        await t.step(name, async () => {
          await t.control('deliveryCode').fill(code)
          await t.tap('calculateDelivery')
        })
      }
      if (await t.isThere('shipAbroad')) await t.step('delivery-abroad', () => t.tap('shipAbroad'))
    }
    // Buying now has to cost over 1000 more than the current bid: with a bid of 2000, a price of
    // 3000 is not enough but 3001 is.
    const lot = t.findLot('open', 'NEVERBID', ({ buyNow, currentBid }) => buyNow > currentBid + 1000)
    if (lot) {
      await t.step('guest-open-bid', async () => {
        await t.openLot(lot)
        await t.tap(t.isTablet ? 'maxBidButton' : 'bidBarButton')
      })
    }
    const sold = t.findLot('sold', 'NEVERBID', () => true)
    if (sold) await t.step('sold', () => t.openLot(sold))
    // A number so high that no lot is expected to have it.
    await t.step('gone', () => t.openLot(99_999_999))
  },
}
