/*
 * Draws a month as a grid of weeks and reports the day that is pressed. It keeps only how many
 * months ahead of the current one it stands; the chosen day and the knowledge of which days have
 * sales come from its parent. Days travel as texts like "2027-01-31", so they can be compared
 * directly.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dateNames } from '../../../i18n/dateNames'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { monthWeeks, writeDate } from '../../../ui/calendarDate'
import { IconButton } from '../../../ui/IconButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { today } from './salesByDay'

/** Sales are known for so many months. */
const MONTHS = 3
/**
 * The weeks start on this day, and the row of weekday names has to start on the same one.
 */
const MONDAY = 1

interface SalesMonthProps {
  /** "2027-01-31" */
  chosen: string
  hasSales: (day: string) => boolean
  onChoose: (day: string) => void
}

/** One month that fills its room, with a dot on each day that has sales. The other days cannot be chosen. */
export function SalesMonth({ chosen, hasSales, onChoose }: SalesMonthProps) {
  // Read once when the month is first drawn, so the months that can be reached stay the same even
  // if midnight passes meanwhile.
  const [[thisYear, thisMonth]] = useState(() => today().split('-').map(Number))
  // Runs from 0 to MONTHS - 1, which here is 2. The arrows are disabled at both ends, and nothing
  // else keeps it in range.
  const [ahead, setAhead] = useState(0)
  // Months count from 0 in a Date, and one past December carries over into the next year: November
  // with 2 ahead is 11 - 1 + 2 = 12, which is January. Starting at day 1 keeps a short month from
  // spilling into the one after it.
  const month = new Date(thisYear!, thisMonth! - 1 + ahead, 1)
  // The names begin with Sunday. It is taken off the front and put at the end, to stand over weeks
  // that begin on Monday.
  const [sunday, ...weekdays] = dateNames('dates.shortWeekdays')
  return (
    <View style={styles.month}>
      <View style={styles.head}>
        <IconButton icon="chevron-left" label={i18n.translate('global.previous')} disabled={ahead === 0} onPress={() => setAhead(ahead - 1)} />
        <Text variant="heading" heading={2} center style={styles.name}>
          {fillText('dates.monthYear', { month: dateNames('dates.months')[month.getMonth()]!, year: month.getFullYear() })}
        </Text>
        <IconButton icon="chevron-right" label={i18n.translate('global.next')} disabled={ahead === MONTHS - 1} onPress={() => setAhead(ahead + 1)} />
      </View>
      <View style={styles.names} aria-hidden>
        {[...weekdays, sunday].map((weekday) => (
          <Text key={weekday} variant="caption" color="textMuted" center style={styles.weekday}>
            {weekday}
          </Text>
        ))}
      </View>
      {monthWeeks(month.getFullYear(), month.getMonth(), MONDAY).map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((date, weekday) => {
            // A place outside the month still takes its share of the width, so the other days stay
            // under their weekday.
            if (!date) return <View key={weekday} style={styles.day} />
            // Written in the same form as the chosen day, which makes the comparison below one of
            // plain texts. If the chosen day lies in another month, no day is marked.
            const day = writeDate(date, 'YYYY-MM-DD')
            return <Day key={day} date={date} isChosen={day === chosen} sells={hasSales(day)} onPress={() => onChoose(day)} />
          })}
        </View>
      ))}
    </View>
  )
}

interface DayProps {
  date: Date
  isChosen: boolean
  sells: boolean
  onPress: () => void
}

/**
 * A day without sales is disabled but can still be marked as chosen, as happens with today when it
 * has none. The chosen colour goes before the pressed one, so pressing the chosen day does not
 * change its circle.
 */
const Day = ({ date, isChosen, sells, onPress }: DayProps) => (
  <Touchable
    disabled={!sells}
    aria-label={dateTimeUtils.getDateByFormat(writeDate(date, 'YYYYMMDD'), 'LL')}
    chosen={isChosen}
    onPress={onPress}
    style={styles.day}
    {...(sells && getTestProperty('markedDay'))}
  >
    {({ pressed }) => (
      <>
        <View style={[styles.number, isChosen ? styles.chosen : pressed && styles.pressed]}>
          <Text color={isChosen ? 'onPrimary' : sells ? 'text' : 'textMuted'} style={[styles.figure, sells && styles.selling]}>
            {date.getDate()}
          </Text>
        </View>
        {sells && <View style={styles.dot} />}
      </>
    )}
  </Touchable>
)

const { colors, spacing } = theme

/**
 * The weeks share the height evenly, each up to 108, so a month of six weeks has lower rows than
 * one of five when room is short. The radius of 20 is half of the 40 of a number, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  month: { flex: 1, paddingHorizontal: spacing.sm, paddingBottom: spacing.sm, backgroundColor: colors.surface },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  name: { flex: 1 },
  names: { flexDirection: 'row', paddingBottom: spacing.sm },
  weekday: { flex: 1 },
  week: { flex: 1, maxHeight: 108, flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.border },
  day: { flex: 1, alignItems: 'center', gap: 4, paddingTop: 6 },
  number: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  figure: { fontSize: 17, fontVariant: ['tabular-nums'] },
  selling: { fontWeight: '600' },
  chosen: { backgroundColor: colors.primary },
  pressed: { backgroundColor: colors.sunken },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: colors.chosen },
})
