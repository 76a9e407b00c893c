import type { Walk } from '../Tour'

/** What follows a purchase in the United Kingdom: the delivery of a won lot, and of all lots by themselves. */
export const walk: Walk = {
  at: { site: 'QXVLUK', language: 'en-uk' },
  async go(t) {
    await t.signIn('anna')
    const lotsWon = async () => {
      await t.home()
      await t.tap('Dashboard_Won Lots')
      await t.settle()
    }
    // A list draws no rows that are far out of sight.
    const openDelivery = async (id: string) => {
      await lotsWon()
      for (let tries = 0; tries < 12 && !(await t.isThere(id)); tries += 1) {
        await t.scroll(300, 0.2)
        await t.wait(200)
      }
      await t.tap(id)
    }
    await t.step('won', lotsWon)
    await t.step('won-below', () => t.scroll(1400, 0.2))
    await t.step('price', () => openDelivery('delivery_open'))
    await t.step('locations', () => t.tap('orderDelivery'))
    await t.step('new-location', () => t.tap('newDeliveryLocation'))
    await t.step('new-location-mistakes', () => t.tap('submitLocation'))
    await t.step('ordered', async () => {
      await t.tap('sheetBack')
      await t.settle()
      await t.tap('addDelivery')
    })
    await t.step('change', () => openDelivery('delivery_ordered'))
    await t.step('cancel', () => t.tap('openCancellation'))
    await t.step('automatic', async () => {
      await t.home()
      await t.tap('drawer')
      await t.settle()
      await t.tap('global.myAccount')
      await t.settle()
      await t.tap('account_automaticDeliveryUK')
    })
    await t.step('automatic-edit', async () => {
      await t.tap('editDelivery')
      await t.tap('deliveryYards')
    })
  },
}
