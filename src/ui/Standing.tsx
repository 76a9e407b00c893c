import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme, type Tone } from './theme'
import { toneIcons } from './toneIcons'

export interface StandingProps {
  /** How something stands, in a word or two: "Winning", "Payment Due". */
  text?: string
  tone?: Tone
  icon?: IconName
  /** What belongs to it in grey, such as the time that is left. */
  note?: string
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

const ICONS: Record<Tone, IconName> = { ...toneIcons, neutral: 'check', info: 'clock' }

/** One word with one colour, then the time that is left. */
export const Standing = ({ text, tone = 'neutral', icon, note, children, style }: StandingProps) => (
  <View style={[styles.line, style]}>
    {text && (
      <View style={styles.word}>
        <Icon name={icon ?? ICONS[tone]} size={16} color={theme.tones[tone].text} />
        <Text variant="noteStrong" tone={tone} style={styles.shrinks}>
          {text}
        </Text>
      </View>
    )}
    {note && (
      <View style={styles.word}>
        {!text && icon && <Icon name={icon} size={16} color={theme.colors.textMuted} />}
        <Text variant="note" color="textMuted" figures style={styles.shrinks}>
          {note}
        </Text>
      </View>
    )}
    {children}
  </View>
)

const styles = StyleSheet.create({
  line: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.spacing.sm },
  word: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinks: { flexShrink: 1 },
})
