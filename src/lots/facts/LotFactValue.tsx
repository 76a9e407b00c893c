import { StyleSheet, View } from 'react-native'
import { breakable } from '../../i18n/breakable'
import { labelled } from '../../i18n/labelled'
import { Icon } from '../../ui/Icon'
import { MarkedWord } from '../../ui/MarkedWord'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import type { LotInfoAction, LotInfoValue } from './lotInfoRows'

/** Says beforehand what a press does. */
const MARKS = {
  explain: 'info', copyVin: 'copy', open: 'open', gradeReport: 'chevron-right', vehicleHistory: 'chevron-right',
  purchasedReport: 'chevron-right', buildSheet: 'chevron-right', moreInformation: 'chevron-right',
} as const satisfies Record<LotInfoAction['kind'], string>

interface LotFactValueProps {
  value: LotInfoValue
  /** Name of the fact, for a screen reader. */
  label: string
  /** Is given the words that were pressed, too: they may be what is copied. */
  onPress: (action: LotInfoAction, text: string) => void
  /** That nobody knows it is no news. */
  isMissing?: boolean
  /** Ends where the line does. */
  isAtEdge?: boolean
}

/** What is known of one fact of a lot. */
export function LotFactValue({ value: { text, icon, action, isWarning }, label, onPress, isMissing, isAtEdge }: LotFactValueProps) {
  const look = [styles.words, isAtEdge && styles.atEdge]
  const words = action ? (
    // Some texts end in an arrow of their own.
    <MarkedWord text={breakable(text.replace(/\s*>$/, ''))} mark={MARKS[action.kind]} label={labelled(label, text)} textStyle={look} onPress={() => onPress(action, text)} />
  ) : (
    <Text variant={isMissing ? 'small' : 'label'} color={isMissing ? 'textMuted' : 'text'} tone={isWarning ? 'danger' : undefined} selectable style={look}>
      {breakable(text)}
    </Text>
  )
  if (!icon) return words
  return (
    <View style={styles.row}>
      <View style={styles.sign}>
        <Icon name={icon} size={16} color={theme.colors.textMuted} />
      </View>
      {words}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'baseline', gap: theme.spacing.xs },
  // In the middle of the words, not on their line.
  sign: { marginTop: -3, transform: [{ translateY: 3 }] },
  words: { flexShrink: 1, fontSize: 15 },
  atEdge: { textAlign: 'right' },
})
