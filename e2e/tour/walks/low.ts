import type { Walk } from '../Tour'

/** What a phone that lies on its side, or a low window, shows of the screens with the most on them. */
export const walk: Walk = {
  async go(t) {
    const { width, height, hasMouse } = t.profile
    // Tablets have a profile for each way to hold them.
    if (t.isTablet && !hasMouse) return
    await t.page.setViewportSize(hasMouse ? { width, height: 560 } : { width: height, height: width })
    await t.signIn('anna')
    await t.step('home')
    const lot = t.findLot('open', 'NEVERBID')
    if (lot) {
      await t.step('lot', () => t.openLot(lot))
      await t.step('bid', () => t.tap('bidBarButton'))
    }
    const live = t.findLot('live', 'NEVERBID', () => true)
    if (!live) return
    await t.step('live-sale', async () => {
      await t.openLot(live)
      await t.tap('bidBarButton')
      await t.control('bidEligible').waitFor()
      await t.tellSandbox('POST', 'sale', { site: t.profile.site, speed: 0, event: 'rival' })
    })
  },
}
