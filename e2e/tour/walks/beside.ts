/*
 * Pictures what a tablet shows; on a screen narrower than 768 the walk ends at once without a
 * picture. Lots and controls that a site may lack are looked for first, so their absence skips a
 * step instead of counting as a failure.
 */
import type { Walk } from '../Tour'

/** Where a tablet shows a lot beside something else, and a lot that has no page here. */
export const walk: Walk = {
  async go(t) {
    if (!t.isTablet) return
    await t.signIn('anna')
    await t.step('search', () => t.search('ford'))
    if (await t.isThere('calculateDelivery')) await t.step('delivery-price', () => t.tap('calculateDelivery'))
    if (await t.isThere('maxBidButton')) {
      await t.step('confirm-bid', () => t.tap('maxBidButton'))
      await t.tap('sheetClose')
    }
    // This test replaces isPlain, which refuses every lot with byOwner. With a current bid of
    // 5000, buyNow has to be at least 6001.
    const offered = t.findLot('open', 'NEVERBID', ({ byOwner, buyNow, currentBid, offers }) => byOwner && !offers.size && buyNow > currentBid + 1000)
    if (offered) {
      await t.step('offer', async () => {
        await t.openLot(offered)
        await t.tap('makeAnOfferButton')
      })
    }
    const live = t.findLot('live', 'NEVERBID', () => true)
    if (live) {
      await t.step('live-sale', async () => {
        await t.openLot(live)
        await t.tap('bidBarButton')
        // Counted from 0, so the sale needs four such lots or the step fails.
        await t.page.locator('[data-testid^="upcomingLot_"]').nth(3).click()
      })
    }
    const elsewhere = t.sandbox.world().lots.find(({ highlights, site }) => site.code === t.profile.site && highlights.includes('SITE-VY'))
    if (elsewhere) await t.step('third-brand', () => t.openLot(elsewhere))
    await t.home()
    const recommended = t.page.getByText(t.says('global.recommended')).first()
    if (!(await recommended.isVisible())) return
    await recommended.click()
    await t.step('popular-lots', () => t.page.locator('[data-testid^="popularLot_"]:visible').nth(1).click())
  },
}
