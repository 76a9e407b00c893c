/*
 * Covers what survives a change of tab, and that the options of each tab exclude one another.
 */
import { expect, test } from 'vitest'
import { firstView, openTab, TYPE_OPTIONS, type PaymentsTab, type PaymentsView } from './paymentsView'

/**
 * Applies an option's `change` as a partial view; the key must belong to the view's current tab,
 * or the lookup finds nothing and throws.
 */
const choose = (view: PaymentsView, key: string): PaymentsView => ({ ...view, ...TYPE_OPTIONS[view.tab].find((option) => option.key === key)!.change })

test('another tab drops the range and its own kind of list, and keeps the kind of open invoices', () => {
  const overdue = { ...choose(firstView('unpaid'), 'PASTDUE'), range: '3M' as const }
  const funds = choose(openTab(overdue, 'deposits'), 'funds')
  // Opening the same tab again resets it too: `showsFunds` and the range are gone, while PASTDUE
  // has come through from the first tab.
  expect(openTab(funds, 'deposits')).toEqual({ ...firstView('deposits'), invoiceType: 'PASTDUE' })
  expect(openTab(funds, 'unpaid')).toEqual({ ...firstView('unpaid'), invoiceType: 'PASTDUE' })
})

test.each<[PaymentsTab, string[]]>([
  ['unpaid', ['OPEN', 'PASTDUE', 'PD']], ['history', ['invoices', 'transactions']], ['deposits', ['funds', 'deposits']],
])('one type of %s is chosen at a time', (tab, keys) => {
  for (const key of keys) {
    expect(TYPE_OPTIONS[tab].filter(({ isChosen }) => isChosen(choose(firstView(tab), key))).map((option) => option.key)).toEqual([key])
  }
})
