/*
 * Lists the deposit's movements by month under the deposit card. Each page of deposits is turned
 * into movements, and one of these is what a row shows and what a press opens. On a tablet the
 * press fills the pane beside the list; on a phone it pushes a screen with the underlying deposit.
 */
import { useMemo } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { isTablet } from '../../../site/buildSettings'
import { EmptyState } from '../../../ui/EmptyState'
import { PagedList } from '../../../ui/PagedList'
import { SkeletonLines } from '../../../ui/Skeleton'
import { TwoPanes } from '../../../ui/TwoPanes'
import { amounts } from '../amounts'
import type { DateRangeKey } from '../dateRange'
import { dayText, monthOf } from '../dayText'
import { MoneyRow, placeInMonth } from '../MoneyRow'
import { MonthHeading } from '../MonthHeading'
import { useMoneyQuery } from '../useMoneyQuery'
import { useOpenRow } from '../useOpenRow'
import { DepositCard } from './DepositCard'
import { depositMovements } from './depositMovements'
import { DepositRecord } from './DepositRecord'
import { useDeposits } from './useDeposits'

interface DepositsProps {
  navigator: Navigator
  range?: DateRangeKey
}

/** The member's deposit: what it is, how to change it, and how it came about. */
export function Deposits({ navigator, range }: DepositsProps) {
  const { payer: { currency } } = useMoneyQuery('deposits')
  // The rows are taken out because the list shows movements instead of deposits; the rest of the
  // query goes on to the list as it is.
  const { rows: deposits, ...list } = usePagedQuery(useDeposits(range))
  // Stays undefined until there are deposits. The memo keeps the movements the same objects
  // between renders, which the selection below relies on when it compares by identity.
  const rows = useMemo(() => deposits && depositMovements(deposits), [deposits])
  // A row is known by its content, since its index can come to mean another movement when the rows
  // change.
  const [opened, open] = useOpenRow(rows, ({ title, date, cents }) => JSON.stringify([title, date, cents]))
  const hasPane = isTablet()

  // The range as key mounts a new list for another range, so nothing of the old one's own state
  // carries over.
  const listView = (
    <PagedList
      {...list}
      bones={<SkeletonLines hasNote />}
      rows={rows}
      key={range}
      top={<DepositCard currency={currency} />}
      rowKey={(_, index) => String(index)}
      sectionOf={({ date }) => monthOf(date)}
      renderSection={(month) => <MonthHeading month={month} />}
      renderRow={(movement, index) => (
        <MoneyRow
          title={movement.title}
          note={dayText(movement.date)}
          amount={`${movement.cents > 0 ? '+' : '−'}${amounts.text(Math.abs(movement.cents), currency)}`}
          isIncome={movement.cents > 0}
          place={hasPane ? undefined : placeInMonth(rows, index, (row) => monthOf(row.date))}
          selected={hasPane && movement === opened}
          onPress={() => (hasPane ? open(movement) : navigator.push('DEPOSIT_SUMMARY', { data: movement.deposit }))}
          testId={`deposit_${index}`}
        />
      )}
      empty={<EmptyState icon="receipt" title={i18n.translate('unpaid.noRecordsFound')} />}
      testId="deposits"
    />
  )
  return hasPane ? <TwoPanes master={listView}>{opened && <DepositRecord deposit={opened.deposit} />}</TwoPanes> : listView
}
