/*
 * Takes a first start through its named steps: the introduction's slides, then the skip button,
 * the lists of countries and languages. Without a visible skip button the walk ends after its
 * first step.
 */
import type { Walk } from '../Tour'

/** The first start: the introduction, then country and language. */
export const walk: Walk = {
  isFirstStart: true,
  async go(t) {
    await t.step('introduction', t.home)
    const skip = t.page.getByText(t.says('global.skipAllAndViewApp'))
    if (!(await skip.isVisible())) return
    // The first slide is already the step "introduction", so the numbers begin at 2.
    for (const slide of [2, 3, 4]) {
      await t.step(`introduction-${slide}`, async () => {
        const scene = (await t.page.getByLabel(t.says('global.welcomeTour')).boundingBox())!
        await t.page.mouse.move(scene.width / 2, scene.height / 2)
        await t.page.mouse.wheel(scene.width, 0)
      })
    }
    await t.step('region', () => skip.click())
    await t.step('region-list', () => t.tap('vehicleRegion'))
    await t.step('region-chosen', () => t.chooseCountry('Germany'))
    await t.step('language-list', () => t.tap('language'))
  },
}
