/*
 * Shows the days of one month, or in their place a list of years, and hands a pressed day to
 * `onChoose`. The month on view is the calendar's own state, while the chosen day belongs to the
 * owner and comes back as `chosen`. Arrows and years only move the view; neither chooses a day.
 * `earliest` and `latest` limit the days that can be pressed, the arrows and the years on offer.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dateNames } from '../i18n/dateNames'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { fillText } from '../i18n/fillText'
import { i18n } from '../i18n/i18n'
import { monthWeeks, writeDate } from './calendarDate'
import { IconButton } from './IconButton'
import { PagedList } from './PagedList'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'

const { colors, radii, spacing } = theme

/**
 * 32 is the line of weekday names and 44 the height of a day. Six weeks are the most a month can
 * need: 31 days that begin in the last column fill 6 + 31 = 37 cells, more than five rows hold.
 * The calendar does not set this height on itself; it fills its parent.
 */
export const CALENDAR_HEIGHT = 56 + 32 + 6 * 44 + 2 * spacing.sm

interface CalendarProps {
  chosen?: Date
  /**
   * Both limits are inclusive and are compared to the millisecond, so their time of day counts as
   * well.
   */
  earliest: Date
  latest: Date
  onChoose: (date: Date) => void
}

/** One month to choose a day from; a press on its name offers the years. */
export function Calendar({ chosen, earliest, latest, onChoose }: CalendarProps) {
  // Only the year and month of this date are read. Without a chosen day it opens on today's month,
  // or on that of `latest` if that has passed. It is worked out on the first render alone, so a
  // later change of `chosen` does not turn the page.
  const [month, setMonth] = useState(() => chosen ?? new Date(Math.min(Date.now(), latest.getTime())))
  const [showsYears, setShowsYears] = useState(false)
  const firstWeekday = dateTimeUtils.firstWeekday()
  const weekdays = dateNames('dates.shortWeekdays')
  // Day 1 keeps a step from overflowing: 31 January with only its month raised would land in
  // March. The constructor carries over years itself, so a step on from December gives January of
  // the next year.
  const monthStart = (months: number) => new Date(month.getFullYear(), month.getMonth() + months, 1)

  function renderDay(day: Date) {
    // Two `Date` objects are never `===`, hence the times. `chosen` therefore has to carry the
    // same time of day as the grid's days to be marked.
    const isChosen = day.getTime() === chosen?.getTime()
    const isOffered = day >= earliest && day <= latest
    return (
      <Touchable
        key={day.getDate()}
        disabled={!isOffered}
        aria-label={dateTimeUtils.getDateByFormat(writeDate(day, 'YYYYMMDD'), 'LL')}
        chosen={isChosen}
        onPress={() => onChoose(day)}
        style={({ pressed, hovered }) => [styles.day, (pressed || hovered) && styles.pressed, isChosen && styles.chosen]}
      >
        <Text color={isChosen ? 'onPrimary' : isOffered ? 'text' : 'textDisabled'}>{day.getDate()}</Text>
      </Touchable>
    )
  }

  // Newest first, with both end years included: 2020 to 2023 gives a length of 4 and the rows
  // 2023, 2022, 2021, 2020. A year on view outside these is not found, and the list then starts at
  // its first row.
  const years = Array.from({ length: latest.getFullYear() - earliest.getFullYear() + 1 }, (_, index) => latest.getFullYear() - index)
  return (
    <View style={styles.calendar}>
      <View style={styles.row}>
        <IconButton icon="chevron-left" label={i18n.translate('global.previous')} disabled={monthStart(0) <= earliest} onPress={() => setMonth(monthStart(-1))} />
        <Touchable aria-expanded={showsYears} onPress={() => setShowsYears(!showsYears)} style={styles.month} testID="calendarMonth">
          <Text variant="bodyStrong">
            {fillText('dates.monthYear', { month: dateNames('dates.months')[month.getMonth()], year: month.getFullYear() })}
          </Text>
        </Touchable>
        <IconButton icon="chevron-right" label={i18n.translate('global.next')} disabled={monthStart(1) > latest} onPress={() => setMonth(monthStart(1))} />
      </View>
      {showsYears ? (
        <PagedList
          rows={years}
          rowKey={String}
          initialRow={Math.max(0, years.indexOf(month.getFullYear()))}
          renderRow={(year) => (
            <Touchable
              onPress={() => {
                // Again day 1, as 29 February 2024 taken to 2023 would otherwise roll over into
                // March.
                setMonth(new Date(year, month.getMonth(), 1))
                setShowsYears(false)
              }}
              style={({ pressed, hovered }) => [styles.year, (pressed || hovered) && styles.pressed]}
            >
              <Text color={year === month.getFullYear() ? 'chosen' : 'text'}>{year}</Text>
            </Touchable>
          )}
        />
      ) : (
        <>
          <View style={styles.row} aria-hidden>
            {[...weekdays.slice(firstWeekday), ...weekdays.slice(0, firstWeekday)].map((weekday) => (
              <Text key={weekday} variant="caption" color="textMuted" center style={styles.weekday}>
                {weekday}
              </Text>
            ))}
          </View>
          {monthWeeks(month.getFullYear(), month.getMonth(), firstWeekday).map((week, index) => (
            <View key={index} style={styles.row}>
              {week.map((day, weekday) => (day ? renderDay(day) : <View key={`no day ${weekday}`} style={styles.day} />))}
            </View>
          ))}
        </>
      )}
    </View>
  )
}

/**
 * Blank cells share the `day` style, which keeps the days under their weekdays. A change to the
 * heights of `day` or `weekday` has to be made in `CALENDAR_HEIGHT` too.
 */
const styles = StyleSheet.create({
  calendar: { flex: 1, padding: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center' },
  month: { flex: 1, height: theme.target, alignItems: 'center', justifyContent: 'center' },
  weekday: { flex: 1, lineHeight: 32 },
  day: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radii.control },
  year: { height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radii.control },
  pressed: { backgroundColor: colors.sunken },
  chosen: { backgroundColor: colors.primary },
})
