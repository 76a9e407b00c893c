import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { labelled } from '../i18n/labelled'
import { BillPicture } from './BillPicture'
import { IconButton } from './IconButton'
import { Standing, type StandingProps } from './Standing'
import { Text } from './Text'
import { theme } from './theme'
import { TickBox } from './TickBox'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'
import { useRowShape } from './useRowShape'

interface BillRowProps {
  title: string
  /** The number of the lot or the invoice, in words that name it. */
  number?: string
  amount: string
  /** What is true of it, or the days that are left. */
  standing?: StandingProps
  picture?: string
  /** For what is no vehicle, such as storage. */
  hasPicture?: boolean
  /** Chosen for payment; left out where nothing can be chosen. */
  ticked?: boolean
  /** Beside a second pane the box alone ticks, and a press on the row opens it there. */
  onTick?: () => void
  /** Left out, a press unfolds what is below. */
  onPress?: () => void
  /** Shown in the pane beside the list. */
  selected?: boolean
  /** What unfolds below; the arrow stands only where there is something. */
  unfolded?: boolean
  onUnfold?: () => void
  children?: ReactNode
  /** What can be done, across the row. */
  foot?: ReactNode
  testId?: string
}

/** An invoice in a list. */
export function BillRow(props: BillRowProps) {
  const { title, number, amount, standing, picture, hasPicture = true, ticked, onTick, onPress, selected, unfolded, onUnfold } = props
  const press = onPress ?? onUnfold
  const { billPictureWidth } = useRowShape()
  const ticksByRow = ticked !== undefined && !onTick
  const box = ticked !== undefined && <TickBox ticked={ticked} />
  return (
    <View style={[styles.bill, (selected ?? (ticksByRow && ticked)) && styles.chosen]}>
      <View style={styles.main}>
        {onTick && box && (
          <Touchable role="checkbox" aria-checked={ticked} aria-label={`${title}, ${amount}`} onPress={onTick} style={styles.tick}>
            {box}
          </Touchable>
        )}
        <Touchable
          disabled={!press}
          {...(ticksByRow && { role: 'checkbox', 'aria-checked': ticked, 'aria-label': [title, amount, standing?.text, standing?.note].filter(Boolean).join(', ') })}
          onPress={press}
          style={({ pressed }) => [styles.press, onTick && styles.besideTick, pressed && styles.pressed]}
          {...(props.testId && getTestProperty(props.testId))}
        >
          {!onTick && box}
          <BillPicture source={picture} hasPicture={hasPicture} width={billPictureWidth} />
          <View style={styles.words}>
            <Text variant="label" style={[styles.title, onUnfold && styles.besideArrow]}>
              {title}
            </Text>
            {number && (
              <Text variant="note" color="textMuted">
                {number}
              </Text>
            )}
            <View style={styles.last}>
              {standing && <Standing {...standing} />}
              <Text figures style={styles.sum}>
                {amount}
              </Text>
            </View>
          </View>
        </Touchable>
        {onUnfold && (
          <IconButton
            icon={unfolded ? 'chevron-up' : 'chevron-down'}
            label={labelled(i18n.translate('lotdetails.lotInfo.moreInformation'), title)}
            color={colors.textMuted}
            onPress={onUnfold}
            style={styles.arrow}
          />
        )}
      </View>
      {unfolded && <View style={styles.below}>{props.children}</View>}
      {props.foot && <View style={styles.foot}>{props.foot}</View>}
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  bill: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  chosen: { backgroundColor: colors.chosenSoft },
  main: { flexDirection: 'row' },
  tick: { width: 46, paddingLeft: spacing.md, justifyContent: 'center' },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: spacing.md, paddingVertical: 14 },
  besideTick: { paddingLeft: 6 },
  pressed: { opacity: 0.6 },
  words: { flex: 1, gap: 2 },
  title: { fontSize: 15, letterSpacing: -0.1 },
  besideArrow: { paddingRight: 28 },
  last: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  sum: { marginLeft: 'auto', fontSize: 17, lineHeight: 22, fontWeight: '700', letterSpacing: -0.3 },
  arrow: { position: 'absolute', top: 2, right: 4 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: spacing.ms, paddingHorizontal: spacing.md, paddingBottom: 14 },
  below: { gap: 14, marginTop: -2, paddingHorizontal: spacing.md, paddingBottom: 14 },
})
