/*
 * Checks how a choice of invoices is toggled and summed up, and when it leaves overdue ones
 * behind. The invoices are built by readInvoice, so status codes become states and amounts become
 * cents on the way.
 */
import { expect, test } from 'vitest'
import { leavesOverdue, NOTHING_CHOSEN, sumUp, toggleInvoice, type PayChoice } from './payChoice'
import { readInvoice } from './readInvoice'

/**
 * Invoice 3 is reversed and 4 is paid, so neither counts even when chosen. 0.1 and 0.2 do not add
 * up to exactly 0.3 as floating point numbers; in cents they give 30.
 */
const rows = [['1', 0.1], ['2', 0.2], ['3', 5612.5, 'RV'], ['4', 40, 'PD']] as const
const invoices = rows.map(([invoiceNumber, balanceDue, invoiceStatus]) => readInvoice({ invoiceNumber, balanceDue, invoiceStatus }))
const chosen = (...numbers: string[]): PayChoice => new Set(numbers)

// The whole balance is taken from outstandingCharges, not added up from the rows, and therefore
// has a count of 0.
test.each<[string, PayChoice, number | undefined, number | undefined]>([
  ['nothing', NOTHING_CHOSEN, undefined, undefined],
  ['two invoices, to the cent', chosen('1', '2'), 2, 30],
  ['one that has left the list meanwhile', chosen('1', '9'), 1, 10],
  ['none but such that take no money', chosen('3', '4', '9'), undefined, undefined],
  ['the whole balance', 'all', 0, 1954755],
])('%s', (_, choice, count, sum) => {
  expect(sumUp(choice, invoices, { outstandingCharges: 19547.55 })).toEqual(count === undefined ? undefined : expect.objectContaining({ count, sum }))
})

test('a tick comes and goes, and ends the choice of everything', () => {
  expect(toggleInvoice(chosen('1'), '2')).toEqual(chosen('1', '2'))
  expect(toggleInvoice(chosen('1'), '1')).toEqual(chosen())
  expect(toggleInvoice('all', '1')).toEqual(chosen('1'))
})

test.each<[string, string[], string[], boolean]>([
  ['one that is not due yet', ['current'], ['current', 'late', 'announced'], true],
  ['that one with all overdue ones', ['current', 'late'], ['current', 'late', 'announced'], false],
  ['an overdue one alone', ['late'], ['late', 'later'], false],
  ['one whose transfer is on its way', ['announced'], ['late', 'announced'], false],
  ['nothing in the list is overdue but what a transfer will pay, however many there are on other pages', ['current'], ['current', 'announced'], false],
])('overdue invoices come first, but for those that a transfer will pay: %s', (_, numbers, list, isAsked) => {
  // The announced invoice is overdue as well, but PN makes its state wire, which keeps it from
  // being asked for.
  const states = { current: ['INV', false], late: ['INV', true], later: ['PP', true], announced: ['PN', true] } as const
  const listed = list.map((invoiceNumber) => {
    const [invoiceStatus, pastDue] = states[invoiceNumber as keyof typeof states]
    return readInvoice({ invoiceNumber, invoiceStatus, pastDue, balanceDue: 1 })
  })
  // leavesOverdue finds chosen invoices in the list by identity, so both calls need the same array
  // of objects. The sum is there in each case, since every choice holds an invoice that takes
  // money.
  expect(leavesOverdue(sumUp(chosen(...numbers), listed, {})!, listed)).toBe(isAsked)
})
