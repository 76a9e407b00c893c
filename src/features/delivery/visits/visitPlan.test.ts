/*
 * Checks visitPlan by running short sequences of changes and comparing the lots that come out. The
 * helpers turn its operations into functions from plan to plan, so that a row of the table reads
 * as a list of steps.
 */
import { expect, test } from 'vitest'
import { visitPlan, type VisitPlan } from './visitPlan'

/**
 * Taking the functions out of the object works because none of them uses `this`.
 */
const { empty, withCount, toggleReason, toggleLotReason, writeLotNumber, togglePicked, reasonsOf } = visitPlan

/**
 * Applies the changes from left to right, starting with one lot that has no number.
 */
const steps = (...changes: ((plan: VisitPlan) => VisitPlan)[]) => changes.reduce((plan, change) => change(plan), empty)
const reason = (code: string) => (plan: VisitPlan) => toggleReason(plan, code)
const lotReason = (index: number, code: string) => (plan: VisitPlan) => toggleLotReason(plan, index, code)
const count = (lots: number) => (plan: VisitPlan) => withCount(plan, lots)
const write = (index: number, number: string) => (plan: VisitPlan) => writeLotNumber(plan, index, number)
const pick = (number: string) => (plan: VisitPlan) => togglePicked(plan, number)

// A lot is written as number|reasons, the codes joined by commas. In the last row 9 fills the
// empty lot, 8 is added and gets PAPERS besides PAY, 7 is added, and the second pick of 9 removes
// it: 8 moves to the front with its own reasons.
test.each([
  ['lots have the reasons of the visit', [reason('PICKUP'), count(2)], ['|PICKUP', '|PICKUP']],
  ['one lot differs', [reason('PICKUP'), count(2), lotReason(1, 'PAPERS')], ['|PICKUP', '|PICKUP,PAPERS']],
  ['a lot is left without reason', [reason('PICKUP'), count(2), lotReason(0, 'PICKUP')], ['|', '|PICKUP']],
  ['new reasons of the visit hold for all', [reason('PICKUP'), count(2), lotReason(1, 'PAPERS'), reason('PAY')], ['|PICKUP,PAY', '|PICKUP,PAY']],
  ['a single lot has no reasons of its own', [reason('PICKUP'), count(2), lotReason(0, 'PAPERS'), count(1)], ['|PICKUP']],
  ['fewer lots drop the last', [count(3), write(2, '7'), count(2), count(3)], ['|', '|', '|']],
  ['picked lots leave alone what was typed', [count(3), write(0, '5'), pick('9'), pick('8')], ['5|', '9|', '8|']],
  ['more are picked than there were', [pick('9'), pick('8')], ['9|', '8|']],
  ['one is picked that was typed', [write(0, ' 9 '), count(2), pick('9')], ['|']],
  ['the last one is given back', [pick('9'), pick('9')], ['|']],
  ['a lot keeps its reasons when another one goes', [reason('PAY'), pick('9'), pick('8'), lotReason(1, 'PAPERS'), pick('7'), pick('9')], ['8|PAY,PAPERS', '7|PAY']],
])('%s', (_name, changes, lots) => {
  const plan = steps(...changes)
  expect(plan.lots.map(({ lotNumber }, index) => `${lotNumber}|${reasonsOf(plan, index)}`)).toEqual(lots)
})
