/*
 * Puts services into trouble and takes a step of what the screens then show. The steps follow one
 * pattern: reach the screen before, set the trouble up, open the screen that suffers, and heal
 * before the next one. The order matters, as the later steps need the member who signs in halfway.
 */
import type { Walk } from '../Tour'

/** Slow, failing and missing services. */
export const walk: Walk = {
  async go(t) {
    const slow = (...paths: string[]) => Promise.all(paths.map((path) => t.fail({ path, delay: 4000 })))
    const broken = (...paths: string[]) => Promise.all(paths.map((path) => t.fail({ path, status: 503 })))
    // For screens caught while loading: the answers take 4000 ms and the steps wait 900, so
    // settling would let the loading pass.
    const atOnce = { settle: false }
    await t.step('loading-results', async () => {
      await t.home()
      await slow('/srch/')
      await t.search('ford')
      await t.wait(900)
    }, atOnce)
    await t.heal()
    await t.step('loading-lot', async () => {
      await t.home()
      await t.search('ford')
      await t.settle()
      // Slowed after the results have settled, so that the lot is caught loading and not the list.
      await slow('/lots-api', '/data', '/lotdetails', '/sprocs', '/solr')
      await t.row(2).click()
      await t.wait(900)
    }, atOnce)
    await t.heal()
    await t.step('failed-results', async () => {
      await t.home()
      await broken('/srch/')
      await t.search('ford')
    })
    await t.heal()
    await t.step('failed-lot', async () => {
      await t.home()
      await t.search('ford')
      await t.settle()
      await broken('/lots-api', '/lot', '/data', '/sprocs', '/solr')
      await t.row(2).click()
    })
    await t.heal()
    await t.signIn('anna')
    await t.step('loading-home', async () => {
      await slow('/cad-api', '/mds-api', '/data', '/sprocs', '/srch')
      await t.page.reload()
      await t.wait(900)
    }, atOnce)
    await t.heal()
    // Longer than the 4000 ms of delay, so that answers still on their way from the last step do
    // not reach the next.
    await t.wait(4500)
    await t.step('loading-my-bids', async () => {
      await t.home()
      await slow('/cad-api', '/data', '/sprocs')
      await t.tap('Dashboard_My Bids')
      await t.wait(900)
    }, atOnce)
    await t.heal()
    await t.wait(4500)
    await t.step('failed-my-bids', async () => {
      await t.home()
      await broken('/cad-api', '/data', '/sprocs')
      await t.tap('Dashboard_My Bids')
    })
    await t.heal()
    await t.step('offline-home', async () => {
      await t.home()
      await t.page.context().setOffline(true)
      await t.wait(600)
    })
    await t.step('offline-auctions', () => t.tap(/_Auctions$/))
    await t.back()
    await t.step('offline-search', () => t.search('ford'))
    await t.page.context().setOffline(false)
    await t.step('maintenance', async () => {
      await broken('/latestVersion/')
      await t.home()
    })
    await t.heal()
    await t.step('outdated', async () => {
      // An answer that succeeds, unlike the 503 of the maintenance: its numbers are what makes the
      // application outdated.
      await t.fail({ path: '/latestVersion/', status: 200, body: [{ need: 999, must: 999 }] })
      await t.home()
    })
  },
}
