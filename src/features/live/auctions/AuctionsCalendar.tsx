/*
 * Shows a month with the days that have sales and, in a wide room, the sales of one day beside it.
 * There a press changes the chosen day; in a narrow room it opens a screen for that day, and the
 * month keeps today marked.
 */
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { ScreenComponentProps } from '../../../shell/screenRegistry'
import { useJoinBar } from '../../../ui/joinBar'
import { theme } from '../../../ui/theme'
import { RoomWidth, useRoomWidth } from '../../../ui/roomWidth'
import { AuctionView } from './AuctionView'
import { groupByDay, salesOfDay, today } from './salesByDay'
import { SalesMonth } from './SalesMonth'
import { useSchedule } from './useSchedule'

/** From this room on the sales of a day stand beside the month. */
const BESIDE = 700

/** The days on which the site has sales; a press shows those of a day. */
export function AuctionsCalendar({ navigator }: ScreenComponentProps) {
  const { schedule = {} } = useSchedule()
  const room = useRoomWidth()
  const isBeside = room >= BESIDE
  // Also handed down through RoomWidth, so the list measures this pane and not the whole screen.
  // Both widths are below the 480 of a column, so it shows plain rows.
  const width = room < 900 ? 320 : 400
  useJoinBar(!isBeside)
  const days = useMemo(() => groupByDay(schedule), [schedule])
  const hasSales = (day: string) => (day === today() ? salesOfDay(schedule, day).count > 0 : days.has(day))
  const [chosen, setChosen] = useState<string>()
  // Today if it has sales, else the earliest day that has some, else today after all. Days written
  // as year, month and day sort as text in the order of time.
  const firstDay = hasSales(today()) ? today() : [...days.keys()].sort()[0] ?? today()
  const day = isBeside ? chosen ?? firstDay : today()
  return (
    <View style={styles.screen}>
      <SalesMonth chosen={day} hasSales={hasSales} onChoose={(next) => (isBeside ? setChosen(next) : navigator.push('AUCTIONVIEW', { day: next }))} />
      {isBeside && (
        <View style={[styles.sales, { width }]}>
          <RoomWidth value={width}>
            <AuctionView key={day} {...salesOfDay(schedule, day)} title={i18n.translate('home.auctions')} navigator={navigator} />
          </RoomWidth>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'row', backgroundColor: theme.colors.surface },
  sales: { borderLeftWidth: 1, borderLeftColor: theme.colors.border },
})
