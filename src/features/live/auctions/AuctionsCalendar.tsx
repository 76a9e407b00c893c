import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { i18n } from '../../../i18n/i18n'
import type { AuctionRow } from '../../../services/auctionsConverter'
import type { ScreenComponentProps } from '../../../shell/screenRegistry'
import { useAppState } from '../../../state/appStateStore'
import { Calendar } from '../../../ui/Calendar'
import { theme } from '../../../ui/theme'

const MONTHS = 3

/** "2027-01-31" where the reader is. */
const dayOf = (time?: string) => (time ? dateTimeUtils.getLocalDateTime(null, time).format('YYYY-MM-DD') : '')
const writeDay = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')).join('-')

function groupByDay(sales: readonly AuctionRow[]): Map<string, AuctionRow[]> {
  const days = new Map<string, AuctionRow[]>()
  for (const sale of sales) {
    const day = dayOf(sale.auctionDateUtc)
    days.set(day, [...(days.get(day) ?? []), sale])
  }
  return days
}

/** The days on which the site has sales; a press shows those of a day. */
export function AuctionsCalendar({ navigator }: ScreenComponentProps) {
  const schedule = useAppState(({ auctions }) => auctions.data)
  const { salesLive = [], salesLaterToday = [] } = schedule ?? {}
  const today = dateTimeUtils.getLocalDateTime(null).format('YYYY-MM-DD')
  const byDay = useMemo(() => groupByDay(schedule?.upcoming ?? []), [schedule])
  const isToday = (day: string) => day === today
  const count = (day: string) => (isToday(day) ? salesLive.length + salesLaterToday.length : byDay.get(day)?.length ?? 0)

  function openDay(date: Date) {
    const day = writeDay(date)
    if (!count(day)) return
    const bar = { title: i18n.translate('home.auctions'), count: i18n.format(count(day)) }
    if (isToday(day)) navigator.push('AUCTIONVIEW', { type: 'todaysAuctions', data: { salesLive, salesLaterToday } }, bar)
    else navigator.push('AUCTIONVIEW', { type: 'upcomingAuctions', data: { upcoming: byDay.get(day) } }, bar)
  }

  const [now] = useState(() => new Date())
  return (
    <View style={styles.screen}>
      <View style={styles.calendar}>
        <Calendar
          chosen={new Date(now.getFullYear(), now.getMonth(), now.getDate())}
          earliest={new Date(now.getFullYear(), now.getMonth(), now.getDate())}
          latest={new Date(now.getFullYear(), now.getMonth() + MONTHS, 0)}
          isMarked={(date) => count(writeDay(date)) > 0}
          onChoose={openDay}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: theme.colors.surface },
  calendar: { flex: 1, width: '100%', maxWidth: theme.readableWidth },
})
