/*
 * Shows the home screen, the drawer and the sign-in form without using t.signIn, so nobody is
 * signed in beforehand. Most steps build on the screen the last one left; those that begin with
 * t.home start afresh. The three sign-in attempts share one open form: first empty, then with a
 * wrong password, then with the right password for a locked member.
 */
import { PASSWORD } from '../../../sandbox/data/members'
import type { Walk } from '../Tour'

/** Home, drawer and sign-in of somebody whom nobody knows yet. */
export const walk: Walk = {
  async go(t) {
    await t.step('home', t.home)
    await t.step('home-below', () => t.scroll(900))
    await t.step('drawer', async () => {
      await t.home()
      await t.tap('drawer')
    })
    await t.step('drawer-below', () => t.scroll(900, 0.1))
    await t.step('drawer-region', async () => {
      // The step before left the drawer scrolled down, so this goes back up by more than the 900
      // it moved.
      await t.scroll(-2000, 0.1)
      await t.tap('countryANDlanguage')
    })
    await t.step('drawer-language', async () => {
      await t.home()
      await t.tap('drawer')
      // Two controls carry this test id. Counting starts at zero, so this is the second, the one
      // for the language.
      await t.page.getByTestId('countryANDlanguage').nth(1).click()
    })
    await t.step('sign-in', async () => {
      await t.home()
      await t.tap('signin')
    })
    await t.step('sign-in-empty-sent', () => t.tap('signInSubmit'))
    await t.step('sign-in-refused', async () => {
      await t.control('usernameField').fill('anna')
      await t.control('passwordField').fill('wrong word')
      await t.tap('signInSubmit')
    })
    await t.step('sign-in-locked', async () => {
      await t.wait(4000)
      await t.control('usernameField').fill('locked')
      await t.control('passwordField').fill(PASSWORD)
      await t.tap('signInSubmit')
    })
  },
}
