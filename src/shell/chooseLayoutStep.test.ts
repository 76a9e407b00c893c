/*
 * Checks `chooseLayoutStep` with a table of event id, screen id, facts and expected step; ids
 * recur under different facts to show which fact decides.
 */
import { expect, test } from 'vitest'
import { chooseLayoutStep } from './chooseLayoutStep'

const [won, pdf] = ['member_mobile.LotsWon', 'member_mobile.PDFViewNew']

// The two LOTSLOST rows differ only in `swapButton`: without it the id matches no case and gives
// 'nothing'.
test.each([
  ['backPress', won, {}, 'pop'],
  ['backPress', 'member_mobile.Finder', { leadsHome: true }, 'popToRoot'],
  ['backPress', won, { isModal: true }, 'dismissModal'],
  ['leaveRegistration', 'member_mobile.Registration', {}, 'pop'],
  ['leaveRegistration', 'member_mobile.Registration', { isModal: true }, 'dismissModal'],
  ['close', pdf, {}, 'dismissModal'],
  ['dismissModal', pdf, { isModal: true }, 'dismissAllModals'],
  ['LOTSLOST', won, { swapButton: 'LOTSLOST' }, 'swap'],
  ['LOTSLOST', won, {}, 'nothing'],
  ['didAppear', won, {}, 'nothing'],
  [undefined, won, {}, 'nothing'],
])('%s on %s %o: %s', (id, screen, facts, step) => {
  expect(chooseLayoutStep(id, screen, facts)).toBe(step)
})
