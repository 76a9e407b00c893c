/*
 * Follows one request for a place in the queue, after a look at a member without requests and one
 * with a history. The steps from the form to leaving build on each other, so none can be moved or
 * dropped alone.
 */
import type { Tour, Walk } from '../Tour'

/**
 * The position counts from 0 among the radio buttons, so the walk needs no name of a yard.
 */
async function choose(t: Tour, field: string, position: number) {
  await t.tap(field)
  await t.page.getByRole('radio').nth(position).click()
}

/** A place in the queue of a yard: earlier ones, a new one, how it moves. Only one country has the queue. */
export const walk: Walk = {
  async go(t) {
    if (t.profile.site !== 'QXVLUS') return
    const openQueue = async (user: string) => {
      await t.signIn(user)
      await t.tap('drawer')
      await t.settle()
      await t.tap('virtualQ.virtualQueue')
    }
    await t.step('none', () => openQueue('ben'))
    await t.step('history', () => openQueue('anna'))
    await t.step('form', () => t.tap('createRequest'))
    // Pressed while the form is still blank, so that it shows its complaints.
    await t.step('mistakes', () => t.tap('reservePlace'))
    await t.step('reasons', () => t.tap('reason_PICKUP'))
    await t.step('won-lots', async () => {
      await t.tap('selectLots')
      await t.settle()
      for (const position of [0, 1]) await t.page.getByTestId('wonLots').getByRole('checkbox').nth(position).click()
    })
    await t.step('lots', async () => {
      await t.tap('closeWonLots')
      await t.scroll(600, 0.5)
    })
    await t.step('summary', async () => {
      await choose(t, 'yard', 0)
      await t.tap('reservePlace')
    })
    await t.step('leave', () => t.tap('leaveQueue'))
  },
}
