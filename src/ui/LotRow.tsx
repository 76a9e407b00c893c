import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { LotThumbnail } from './LotThumbnail'
import { useRowShape } from './rowShape'
import { Standing, type StandingProps } from './Standing'
import { Text } from './Text'
import { theme, type Tone } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

export interface RowAmount {
  /** Without its currency's code. */
  text: string
  code?: string
  /** What the amount is: "Current Bid". */
  name?: string
  tone?: Tone
}

interface LotRowProps {
  title: string
  picture?: string
  /** The lot number, in words that name it; it stands under the picture. */
  number?: string
  /** Grey lines under the title. What has no value is left out. */
  facts?: readonly (string | undefined)[]
  standing?: StandingProps
  amount?: RowAmount
  /** Further amounts, small, with their names. */
  notes?: readonly { text: string; tone?: Tone }[]
  /** At the lower edge of the picture, such as the mark of a warranted lot. */
  onPicture?: ReactNode
  /** Beside the amount, such as the time that is left where there is no standing. */
  besideAmount?: ReactNode
  /** Small signs, such as the lights of the sale. */
  signs?: ReactNode
  /** At the upper right edge: the star that watches the lot. */
  corner?: ReactNode
  /** What can be done, across the row. */
  foot?: ReactNode
  /** Shown in the pane beside the list. */
  selected?: boolean
  onPress?: () => void
  onLongPress?: () => void
  testId?: string
}

/** A lot in a list: the same in every list. */
export function LotRow(props: LotRowProps) {
  const { title, picture, number, facts = [], standing, amount, notes = [], besideAmount, signs, corner, foot, selected } = props
  const { isWide, pictureWidth } = useRowShape()
  return (
    <View style={[styles.row, selected && styles.selected]}>
      <Touchable
        disabled={!props.onPress}
        onPress={props.onPress}
        onLongPress={props.onLongPress}
        style={({ pressed, hovered }) => [styles.main, foot ? styles.aboveFoot : undefined, hovered && !selected && styles.hovered, pressed && styles.pressed]}
        {...(props.testId && getTestProperty(props.testId))}
      >
        <View style={[styles.words, isWide && styles.beside]}>
          <View style={[styles.what, isWide && styles.grows]}>
            <Text numberOfLines={3} style={[styles.title, corner && !isWide ? styles.besideCorner : undefined]}>
              {title}
            </Text>
            {facts.map((fact) => fact && (
              <Text key={fact} variant="note" color="textMuted">
                {fact}
              </Text>
            ))}
            {signs}
          </View>
          <View style={[styles.money, isWide && styles.atEdge, isWide && corner ? styles.underCorner : undefined]}>
            {standing && <Standing {...standing} />}
            {amount && <Amount {...amount}>{besideAmount}</Amount>}
            {!amount && besideAmount}
            {notes.map(({ text, tone }) => (
              <Text key={text} variant={tone ? 'noteStrong' : 'note'} color="textMuted" tone={tone} figures>
                {text}
              </Text>
            ))}
          </View>
        </View>
        <View style={{ width: pictureWidth }}>
          <LotThumbnail source={picture} width={pictureWidth} />
          {number && (
            <Text variant="caption" color="textMuted" style={styles.number}>
              {number}
            </Text>
          )}
        </View>
      </Touchable>
      {corner && <View style={styles.corner}>{corner}</View>}
      {props.onPicture && <View style={[styles.onPicture, { top: 14 + pictureWidth * 0.75 - 28 }]}>{props.onPicture}</View>}
      {foot && <View style={styles.foot}>{foot}</View>}
    </View>
  )
}

const Amount = ({ text, code, name, tone, children }: RowAmount & { children?: ReactNode }) => (
  <View style={styles.amount}>
    <Text figures tone={tone} style={styles.figure}>
      {text}
      {code && (
        <Text variant="caption" color="textMuted" style={styles.code}>
          {` ${code}`}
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

const styles = StyleSheet.create({
  row: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  selected: { backgroundColor: colors.chosenSoft },
  // What is read first stands first; the picture is drawn at the left all the same.
  main: { flexDirection: 'row-reverse', gap: 14, paddingHorizontal: spacing.md, paddingVertical: 14 },
  aboveFoot: { paddingBottom: spacing.ms },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  number: { marginTop: 6 },
  words: { flex: 1, gap: spacing.xs },
  beside: { flexDirection: 'row', gap: spacing.lg },
  what: { gap: 2 },
  grows: { flex: 1 },
  title: { fontSize: 16, lineHeight: 20, fontWeight: '600', letterSpacing: -0.2 },
  besideCorner: { paddingRight: 28 },
  money: { gap: 2 },
  atEdge: { minWidth: 168, alignItems: 'flex-end' },
  underCorner: { paddingTop: 32 },
  amount: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  figure: { fontSize: 18, lineHeight: 24, fontWeight: '700', letterSpacing: -0.3 },
  code: { fontWeight: '500', letterSpacing: 0 },
  corner: { position: 'absolute', top: 2, right: 4 },
  onPicture: { position: 'absolute', left: spacing.md + 6 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.ms,
    paddingHorizontal: spacing.md,
    paddingBottom: 14,
  },
})
