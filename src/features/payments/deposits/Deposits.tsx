import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { isTablet } from '../../../site/buildSettings'
import { EmptyState } from '../../../ui/EmptyState'
import { PagedList } from '../../../ui/PagedList'
import { TwoPanes } from '../../../ui/TwoPanes'
import { amounts } from '../amounts'
import type { DateRangeKey } from '../dateRange'
import { dayText, monthOf } from '../dayText'
import { MoneyRow, placeInMonth } from '../MoneyRow'
import { MonthHeading } from '../MonthHeading'
import { useMoneyQuery } from '../useMoneyQuery'
import { DepositCard } from './DepositCard'
import { DepositRecord } from './DepositRecord'
import { useDeposits } from './useDeposits'

interface DepositsProps {
  navigator: Navigator
  range?: DateRangeKey
}

/** The member's deposit: what it is, how to change it, and how it came about. */
export function Deposits({ navigator, range }: DepositsProps) {
  const { payer: { currency } } = useMoneyQuery('deposits')
  const list = usePagedQuery(useDeposits(range))
  const [openIndex, setOpenIndex] = useState(0)
  const hasPane = isTablet()
  const opened = list.rows?.[openIndex]

  const listView = (
    <PagedList
      {...list}
      key={range}
      top={<DepositCard currency={currency} />}
      rowKey={(_, index) => String(index)}
      sectionOf={({ transactionDate }) => monthOf(transactionDate)}
      renderSection={(month) => <MonthHeading month={month} />}
      renderRow={(deposit, index) => {
        const isIncome = deposit.transactionType === 'CREDIT'
        return (
          <MoneyRow
            title={i18n.trServiceData(deposit.description ?? '')}
            note={dayText(deposit.transactionDate)}
            amount={`${isIncome ? '+' : '−'}${amounts.text(amounts.cents(deposit.transactionAmount), currency)}`}
            isIncome={isIncome}
            place={hasPane ? undefined : placeInMonth(list.rows, index, ({ transactionDate }) => monthOf(transactionDate))}
            selected={hasPane && deposit === opened}
            onPress={() => (hasPane ? setOpenIndex(index) : navigator.push('DEPOSIT_SUMMARY', { data: deposit }))}
            testId={`deposit_${index}`}
          />
        )
      }}
      empty={<EmptyState icon="receipt" title={i18n.translate('unpaid.noRecordsFound')} />}
      testId="deposits"
    />
  )
  return hasPane ? <TwoPanes master={listView}>{opened && <DepositRecord deposit={opened} />}</TwoPanes> : listView
}
