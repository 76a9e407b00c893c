import type { Walk } from '../Tour'

/** Members with something to settle, and the questions asked after signing in. */
export const walk: Walk = {
  async go(t) {
    // This site lets nobody in whose membership has ended.
    const answers = (user: string) => user !== 'ended' || t.profile.site !== 'QXVLMEA'
    for (const user of ['suspended', 'expiring', 'ended', 'unfinished', 'downgraded', 'guest']) {
      await t.step(user, () => t.signIn(user, { answers: answers(user) }))
    }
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
