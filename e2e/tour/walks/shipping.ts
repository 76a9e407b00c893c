import type { Walk } from '../Tour'

/** What shippers ask for a won lot, before and after it is paid. */
export const walk: Walk = {
  at: { site: 'QXVLUS', language: 'en-US' },
  async go(t) {
    const options = async (standing: 'PAID' | 'PAYMENT DUE') => {
      await t.openLot(t.findLot('sold', standing, ({ highlights, model }) => !highlights.includes('OFS') && model.body === 'sedan')!)
      await t.tap('deliveryEstimateIcon')
      await t.tap('shippingCountry')
      await t.page.getByRole('radio', { name: 'Germany' }).click()
      await t.tap('shippingPort')
      await t.page.getByRole('radio', { name: 'Hamburg' }).click()
      await t.tap('shippingQuotes')
    }
    await t.signIn('anna')
    await t.step('unpaid', () => options('PAYMENT DUE'))
    await t.step('paid', () => options('PAID'))
  },
}
