import { useState, type ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { LotThumbnail } from './LotThumbnail'
import { Standing, type StandingProps } from './Standing'
import { Text } from './Text'
import { theme, type Tone } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'
import { useRowShape } from './useRowShape'

export interface RowAmount {
  /** Without its currency's code. */
  text: string
  code?: string
  /** What the amount is: "Current Bid". */
  name?: string
  /** In lists whose amounts are too long for it: in all rows, so that they stay alike. */
  isNameBelow?: boolean
  tone?: Tone
}

interface LotRowProps {
  title: string
  picture?: string
  /** In ink under the title: how far it has gone. */
  mileage?: string
  /** In grey, one after the other: yard, lot number and what else there is. What has no value is left out. */
  facts?: readonly (string | undefined)[]
  standing?: StandingProps
  amount?: RowAmount
  /** Until the sale, at the right edge. */
  timeLeft?: string
  /** Further amounts, small, with their names. */
  notes?: readonly { text: string; tone?: Tone }[]
  /** At the lower edge of the picture: letters and lights, the mark of a warranted lot. */
  onPicture?: ReactNode
  /** Beside the title: the star that watches the lot. */
  corner?: ReactNode
  /** What can be done, across the row. */
  foot?: ReactNode
  /** Shown in the pane beside the list. */
  selected?: boolean
  onPress?: () => void
  onLongPress?: () => void
  testId?: string
}

/** "10d 11h 29m": minutes are no news as long as there are days. Words such as "Future" stay. */
const largestUnits = (time: string) => (/^\d/.test(time) ? time.split(' ').slice(0, 2).join(' ') : time)

/** A lot in a list: the same in every list. */
export function LotRow(props: LotRowProps) {
  const { title, picture, mileage, facts = [], standing, amount, timeLeft, notes = [], corner, foot, selected, onPress } = props
  const { isWide, pictureWidth, padding, edge } = useRowShape()
  const [isPressed, setPressed] = useState(false)
  const [isHovered, setHovered] = useState(false)
  /** Wherever it is touched, the row answers as a whole. */
  const touch = {
    disabled: !onPress,
    onPress,
    onPressIn: () => setPressed(true),
    onPressOut: () => setPressed(false),
    onHoverIn: () => setHovered(true),
    onHoverOut: () => setHovered(false),
  }
  const time = timeLeft && (
    <Text variant={amount?.name ? 'note' : 'small'} color="textMuted" figures style={styles.end}>
      {largestUnits(timeLeft)}
    </Text>
  )
  const isTimeBesideAmount = !!amount && (!amount.name || !standing)
  const standingLine = (standing || (time && !isTimeBesideAmount)) && (
    <View style={styles.line}>
      {standing && <Standing {...standing} />}
      {!isTimeBesideAmount && time}
    </View>
  )
  return (
    <View style={[styles.row, selected ? styles.selected : isPressed ? styles.pressed : isHovered && styles.hovered]}>
      <View style={styles.limit}>
        <Touchable {...touch} onLongPress={props.onLongPress} style={[styles.main, { gap: padding, paddingVertical: padding, paddingRight: edge }]} {...(props.testId && getTestProperty(props.testId))}>
          <View style={[styles.words, isWide && styles.beside]}>
            <View style={[styles.what, isWide && styles.grows]}>
              <Text numberOfLines={3} style={[styles.title, corner ? styles.besideCorner : undefined]}>
                {title}
              </Text>
              {mileage && <Text variant="small">{mileage}</Text>}
              <View style={styles.facts}>
                {facts.map((fact) => fact && (
                  <Text key={fact} variant="note" color="textMuted">
                    {fact}
                  </Text>
                ))}
              </View>
            </View>
            <View style={[styles.money, isWide && styles.atEdge]}>
              {!isWide && standingLine}
              {amount && <Amount {...amount} stacked={isWide}>{isTimeBesideAmount && time}</Amount>}
              {isWide && standingLine}
              {notes.map(({ text, tone }) => (
                <Text key={text} variant={tone ? 'noteStrong' : 'note'} color="textMuted" tone={tone} figures style={isWide && styles.toRight}>
                  {text}
                </Text>
              ))}
            </View>
          </View>
          <LotThumbnail source={picture} width={pictureWidth} />
        </Touchable>
        {corner && <View style={[styles.corner, { right: edge - 12 }, isWide && styles.besideMoney]}>{corner}</View>}
        {props.onPicture && (
          <View style={[styles.onPicture, { top: padding, width: pictureWidth, height: pictureWidth * 0.75 }]} pointerEvents="box-none">
            {props.onPicture}
          </View>
        )}
      </View>
      {foot && (
        <Pressable {...touch} accessible={false} tabIndex={-1} style={[styles.foot, { marginTop: spacing.ms - padding, paddingRight: edge, paddingBottom: padding }]}>
          {foot}
        </Pressable>
      )}
    </View>
  )
}

const Amount = ({ text, code, name, isNameBelow, tone, stacked, children }: RowAmount & { stacked: boolean; children?: ReactNode }) => (
  <View style={stacked ? styles.stacked : isNameBelow ? styles.named : styles.amount}>
    <Text figures tone={tone} style={[styles.figure, stacked && styles.lowFigure]}>
      {text}
      {code && ' '}
      {code && (
        <Text variant="caption" color="textMuted" style={[styles.code, stacked && styles.lowFigure]}>
          {code}
        </Text>
      )}
    </Text>
    {name && (
      <Text variant="note" color="textMuted">
        {name}
      </Text>
    )}
    {children}
  </View>
)

const { colors, spacing } = theme

/** Of the amounts at the right edge of a wide row. */
const MONEY_WIDTH = 152

const styles = StyleSheet.create({
  row: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  selected: { backgroundColor: colors.chosenSoft },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  // Further apart an amount would no longer belong to its lot.
  limit: { maxWidth: 800 + 2 * spacing.md },
  // What is read first stands first; the picture is drawn at the left all the same.
  main: { flexDirection: 'row-reverse', paddingLeft: spacing.md },
  words: { flex: 1, gap: spacing.xs },
  beside: { flexDirection: 'row', gap: spacing.lg },
  what: { gap: 2 },
  grows: { flex: 1 },
  title: { fontSize: 16, lineHeight: 20, fontWeight: '600', letterSpacing: -0.2 },
  besideCorner: { paddingRight: 36 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  money: { gap: 2 },
  atEdge: { width: MONEY_WIDTH, alignItems: 'flex-end' },
  toRight: { textAlign: 'right' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  amount: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  named: { gap: 2 },
  stacked: { alignItems: 'flex-end' },
  end: { marginStart: 'auto' },
  figure: { fontSize: 18, lineHeight: 24, fontWeight: '700', letterSpacing: -0.3 },
  code: { lineHeight: 24, fontWeight: '500', letterSpacing: 0 },
  lowFigure: { lineHeight: 20 },
  corner: { position: 'absolute', top: 2 },
  besideMoney: { right: 4 + MONEY_WIDTH + spacing.lg },
  onPicture: { position: 'absolute', left: spacing.md, flexDirection: 'row', alignItems: 'flex-end', gap: spacing.xs, padding: 6 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.ms,
    paddingLeft: spacing.md,
  },
})
