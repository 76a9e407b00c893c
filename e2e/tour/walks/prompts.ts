import type { Walk } from '../Tour'

/** Members with something to settle, and the questions asked after signing in. */
export const walk: Walk = {
  async go(t) {
    for (const user of ['suspended', 'expiring', 'ended', 'unfinished', 'downgraded', 'guest']) await t.step(user, () => t.signIn(user))
    for (const user of ['pending', 'password', 'terms', 'text', 'email', 'questions', 'identity', 'bank', 'bankterms']) {
      await t.step(user, async () => {
        await t.page.context().clearCookies()
        await t.page.evaluate(() => localStorage.clear())
        await t.signIn(user, { answers: false })
        await t.wait(800)
      })
    }
  },
}
