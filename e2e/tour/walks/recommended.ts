import type { Walk } from '../Tour'

/** What the home screen recommends to members, and how they say what they want to see. */
export const walk: Walk = {
  async go(t) {
    await t.step('home', () => t.signIn('anna'))
    await t.step('home-below', () => t.scroll(3000, 0.3))
    if (await t.page.getByRole('tab').count()) {
      await t.step('popular-lots', () => t.page.getByRole('tab').nth(1).click())
      await t.step('popular-lots-place', () => t.tap('editLocation'))
      await t.step('popular-lots-failed', async () => {
        await t.fail({ path: '/popular-lots', status: 500 })
        await t.home()
        await t.page.getByRole('tab').nth(1).click()
      })
      await t.heal()
    }
    await t.step('advertisements', async () => {
      await t.signIn('marketing')
      await t.wait(800)
    })
  },
}
