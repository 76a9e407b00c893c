import { vehicleType } from '../../../sandbox/data/lots'
import type { Walk } from '../Tour'

/** What shippers ask for a won lot, before and after it is paid. */
export const walk: Walk = {
  at: { site: 'QXVLUS', language: 'en-US' },
  async go(t) {
    const options = async (standing: 'PAID' | 'PAYMENT DUE') => {
      // Shippers take cars from the yards.
      await t.openLot(t.findLot('sold', standing, (lot) => !lot.highlights.includes('OFS') && vehicleType(lot).code === 'V')!)
      if (!t.isTablet) await t.tap('deliveryEstimateIcon')
      await t.tap('shipAbroad')
      await t.tap('shippingCountry')
      await t.chooseCountry('Germany')
      await t.tap('shippingPort')
      await t.page.getByRole('radio', { name: 'Hamburg' }).click()
      await t.tap('shippingQuotes')
    }
    await t.signIn('anna')
    await t.step('unpaid', () => options('PAYMENT DUE'))
    await t.step('paid', () => options('PAID'))
  },
}
