/*
 * Opens up to twelve lots as a signed-in member and makes one step for each kind of fact, at the
 * first lot that shows its control. The names in found keep a fact from being shown twice. The
 * walk stops once all facts are found or a lot is lacking, so a fact that no lot shows gets no
 * step and raises no error.
 */
import type { Walk } from '../Tour'

/** What the facts of a lot lead to. The first lot that has the fact shows it. */
export const walk: Walk = {
  async go(t) {
    await t.signIn('anna')
    const facts = {
      highlight: t.page.getByRole('button').filter({ has: t.page.getByTestId('LiveAuctionSaleIcon') }),
      place: t.control('yardLink'),
      'build-sheet': t.page.getByRole('button', { name: t.says('lotdetails.lotInfo.buildSheets') }),
      condition: t.page.getByRole('button', { name: t.says('lotDetails.lotInfo.viewReport') }),
      vin: t.page.getByRole('button', { name: t.says('lotdetails.lotInfo.vin') }),
      panorama: t.control('panoramaIcon'),
      terms: t.page.locator('[data-testid^=lotNotice_][role=button]'),
    }
    const found = new Set<string>()
    // The test counts its own calls: for index 2 it answers no at 2 and 1 and yes at 0, so each
    // entry asks for one match further on.
    const lots = Array.from({ length: 12 }, (_, index) => {
      let position = index
      return t.findLot('open', 'NEVERBID', () => position-- === 0)
    })
    for (const lot of lots) {
      if (!lot || found.size === Object.keys(facts).length) break
      await t.openLot(lot)
      for (const [name, control] of Object.entries(facts)) {
        if (found.has(name) || !(await control.first().isVisible())) continue
        found.add(name)
        await t.step(name, () => control.first().click())
        // The click may have covered or left the lot page, so it is opened again before the next
        // control is looked for.
        await t.openLot(lot)
      }
    }
  },
}
