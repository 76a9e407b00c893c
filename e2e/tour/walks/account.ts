/*
 * Pictures the settings as a guest sees them, then account pages as one member after another.
 * Steps either start from the home screen through the drawer or go on from the screen that the
 * step before left, so their order matters. A sign-in stands outside the steps: if it fails, the
 * walk ends there. Bank payment is shown for QXVLUS alone.
 */
import { siteOf } from '../../../sandbox/data/sites'
import type { Walk } from '../Tour'

/** The member's account, the settings of the application, and electronic bank payment. */
export const walk: Walk = {
  async go(t) {
    // Rows are tapped in the order given, each after the screen has come to rest, so a later row
    // may lie on the page that an earlier one opened.
    const fromDrawer = async (...rows: string[]) => {
      await t.home()
      await t.tap('drawer')
      for (const row of rows) {
        await t.settle()
        await t.tap(row)
      }
    }
    const settings = (page: string) => fromDrawer(...(t.isTablet ? ['sidebar.appSettings', page] : [page]))

    await t.step('general-guest', () => settings('settings.general'))
    await t.step('source-and-language', () => settings(t.isTablet ? 'settings.language' : 'countryANDlanguage'))
    await t.signIn('anna')
    await t.step('general', () => settings('settings.general'))
    if (t.profile.site !== 'QXVLMEA') await t.step('general-radius', () => t.tap('defaultRadius'))
    // The newer sites send none.
    if (siteOf(t.profile.site)?.stack !== 'global') await t.step('notifications', () => settings('settings.notifications'))
    await t.step('account', () => fromDrawer('global.myAccount'))
    await t.step('contact-info', () => t.tap('account_accountInfo'))
    await t.signIn('company')
    await t.step('account-company', () => fromDrawer('global.myAccount'))
    await t.step('contact-company', () => t.tap('account_accountInfo'))
    if (t.profile.site !== 'QXVLUS') return

    const bankPayment = () => fromDrawer('global.myAccount', 'account_ePaySettings')
    await t.signIn('ben')
    await t.step('bank-not-offered', bankPayment)
    await t.signIn('amounts')
    await t.step('bank-amounts', bankPayment)
    await t.step('bank-amounts-form', () => t.tap('enterAmounts'))
    await t.step('bank-amounts-wrong', async () => {
      await t.control('pennyAmount1').fill('.55')
      await t.control('pennyAmount2').fill('.66')
      await t.tap('verifyAmounts')
    })
    // Goes on from what the wrong amounts led to, so it depends on the step before.
    await t.step('bank-checks', async () => {
      await t.tap('tryAmountsAgain')
      await t.control('pennyAmount1').fill('.12')
      await t.control('pennyAmount2').fill('.34')
      await t.tap('verifyAmounts')
    })
    // Without answers, signIn does not wait for the signout control, and the next step pictures
    // what came up.
    await t.signIn('bank', { answers: false })
    await t.step('bank-prompt', () => t.wait(800))
    await t.step('bank-start', () => t.press(t.says('epay.setUpEpay')))
    await t.step('bank-account', () => t.tap('startBankAccount'))
    await t.step('bank-account-wrong', () => t.tap('addBankAccount'))
  },
}
