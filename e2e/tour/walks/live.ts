/*
 * Plays a live sale from the list of sales to its end, with the sandbox told what happens and
 * when. Guests look at the sales and the calendar first, then one member bids, wins, is outbid and
 * loses the connection, and another has fees to settle. The sale itself is shared state: bids,
 * speed and lot carry over from step to step, so the order of the steps matters. Without a live
 * lot on the site there is no walk at all.
 */
import { siteOf } from '../../../sandbox/data/sites'
import type { Walk } from '../Tour'

/** Sales by day, and one sale with all that can happen there. */
export const walk: Walk = {
  async go(t) {
    const live = t.sandbox.world().lotsOf(siteOf(t.profile.site)!).find((lot) => t.sandbox.world().stateOf(lot) === 'live')
    if (!live) return
    // The site is added to each message, so that callers name only what should change.
    const tell = (wish: object) => t.tellSandbox('POST', 'sale', { site: t.profile.site, ...wish })
    const happens = (event: string) => tell({ event })
    const enter = async () => {
      await t.home()
      await t.tap(/_Auctions$/)
      await t.tap(`sale_${live.yard.number}`)
    }
    const press = async (kind: 'plus' | 'minus', times: number) => {
      // Presses one by one, since each changes the amount by a step. The button may be on the page
      // more than once, so the last visible one is taken.
      for (let time = 0; time < times; time += 1) await t.page.getByTestId(`liveAuction_${kind}_button`).filter({ visible: true }).last().click()
    }

    await t.step('sales', async () => {
      await t.home()
      await t.tap(/_Auctions$/)
    })
    await t.step('guest', () => t.tap(`sale_${live.yard.number}`))
    await t.step('upcoming', async () => {
      await t.home()
      await t.tap(/_Auctions$/)
      await t.settle()
      await t.page.getByRole('tab').filter({ visible: true }).nth(1).click()
    })
    await t.step('calendar', () => t.tap('auctionsCalendar'))
    await t.step('calendar-day', () => t.tap('markedDay'))

    await t.signIn('anna')
    // The sale is slowed to 0 only after the member can bid. From there on the walk moves it by
    // events, so a step does not depend on how fast the sandbox would go.
    await t.step('sale', async () => {
      await enter()
      await t.control('bidEligible').waitFor()
      await tell({ speed: 0, event: 'rival' })
    })
    await t.step('raised', () => press('plus', 4))
    // Takes back the four raises of the step before, so that the bid below is made at the amount
    // first offered.
    await press('minus', 4)
    await t.step('winning', () => t.tap('bidEligible'))
    await t.step('outbid', () => happens('rival'))
    await t.step('monster-bid', () => press('plus', 4))
    if (await t.isThere('displayToolTip')) {
      await t.step('ways-to-bid', () => t.tap('displayToolTip'))
      await t.press(t.says('global.ok'))
    }
    await t.step('ved4u', () => t.tap('disableVed4U'))
    await t.step('ved4u-answers', () => happens('rival'))
    await t.step('bonus-time', () => happens('bonus'))
    await t.step('minimum-revealed', () => happens('reveal'))
    // The result of a lot shows only for a while, so the step does not wait for the screen to
    // settle.
    await t.step('won', () => happens('sold'), { settle: false })
    await t.step('next-lot', async () => {
      // Speed 4 lets the sale go on to the next lot; once bidding is possible there, it is held
      // again at 0.
      await tell({ speed: 4 })
      await t.control('bidEligible').waitFor()
      await tell({ speed: 0 })
    })
    await t.step('sold', async () => {
      await happens('rival')
      await happens('sold')
    }, { settle: false })
    // The same way on to a fresh lot, this time outside a step.
    await tell({ speed: 4 })
    await t.control('bidEligible').waitFor()
    await tell({ speed: 0 })
    await t.step('sound', () => t.tap('sound'))
    // A wide window shows them from the start.
    if (await t.isThere('LiveAuction_lotInfoIcon')) {
      await t.tap('sound')
      await t.step('facts', () => t.tap('LiveAuction_lotInfoIcon'))
    }
    await t.step('offline', async () => {
      await enter()
      await t.control('bidEligible').waitFor()
      // The refusal has to be in place before the connection drops, or the page could connect
      // again at once and never show that it is offline.
      await t.fail({ path: '/live', status: 503 })
      await happens('drop')
    })
    await t.heal()
    if (!t.isTablet) await t.step('remaining-lots', () => t.tap('showRemainingLots'))
    await t.step('max-bid', async () => {
      await t.tap('placeMaxBidButton')
      // The connection comes back by itself.
      await t.page.locator('[data-testid=sendMaxBid]:not([aria-disabled=true])').waitFor()
    })
    await t.step('max-bid-sent', async () => {
      await t.control('bidTextInputBox').fill('5300')
      await t.tap('sendMaxBid')
    })
    const coming = t.page.locator('[data-testid^=upcomingLot_]:visible').filter({ has: t.page.getByRole('img') }).first()
    // The number is the part behind the underscore: "upcomingLot_123" gives 123. Without the
    // attribute it would be NaN.
    const lot = Number((await coming.getAttribute('data-testid'))?.split('_')[1])
    await t.step('max-bid-outbid', () => tell({ event: 'prebid', lot }))
    await t.step('not-joined', async () => {
      // Set before entering, because joining the sale is what has to fail. It is healed before the
      // next entry, which waits for a bid to be possible.
      await t.fail({ path: '/g2/api/v1/buyer/login/', status: 503 })
      await t.home()
      await t.tap(/_Auctions$/)
      await t.tap(`sale_${live.yard.number}`)
    })
    await t.heal()
    await t.step('ended', async () => {
      await enter()
      await t.control('bidEligible').waitFor()
      await happens('end')
    })

    await t.signIn('fees')
    await t.step('fees-due', async () => {
      await enter()
      await t.control('liveAuctionSignIn').waitFor()
    })
  },
}
