/*
 * Tries the voice and barcode searches, then the help rows of the drawer, and leaves out whatever
 * the site or device does not offer. The contact row comes last in its list because the steps
 * after the loop go on from the contact screen.
 */
import type { Walk } from '../Tour'

/** Other ways to search, then everything behind "Help" in the drawer. */
export const walk: Walk = {
  async go(t) {
    for (const control of ['voiceSearch', 'CameraForBarcode']) {
      await t.home()
      if (await t.isThere(control)) await t.step(control === 'voiceSearch' ? 'speak' : 'scan', () => t.tap(control))
    }
    for (const [name, row] of [['tutorials', 'sidebar.tutorials'], ['about-us', 'sidebar.aboutUs'], ['contact', 'sidebar.contactUs']] as const) {
      await t.home()
      await t.tap('drawer')
      await t.settle()
      if (await t.isThere(row)) await t.step(name, () => t.tap(row))
    }
    await t.step('contact-entry', () => t.tap(/^contact\./))
    await t.step('contact-direct', async () => {
      // Other than on a tablet, the entry opened before has to be left first to get back to the
      // list.
      if (!t.isTablet) await t.back()
      await t.settle()
      // Hidden screens may still hold matching rows, so only visible ones count.
      await t.page.locator('[data-testid^="contact."]:visible').last().click()
    })
    if (await t.isThere('requestQuote')) {
      await t.step('quote', () => t.tap('requestQuote'))
      await t.step('quote-mistakes', () => t.tap('sendQuote'))
    }
  },
}
