import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme, type Tone } from './theme'

interface BadgeProps {
  text: string
  tone?: Tone
  icon?: IconName
  /** White on full colour: for pictures and for the one state that counts. */
  solid?: boolean
  style?: StyleProp<ViewStyle>
}

/** A state in a word or two, such as "Winning" or "Sold". */
export function Badge({ text, tone = 'neutral', icon, solid, style }: BadgeProps) {
  const look = theme.tones[tone]
  const ink = solid ? theme.colors.inverse : look.text
  return (
    <View
      style={[
        styles.pill,
        solid
          ? { backgroundColor: look.solid, borderColor: look.solid }
          : { backgroundColor: look.soft, borderColor: look.border },
        style,
      ]}
    >
      {icon && <Icon name={icon} size={14} color={ink} />}
      <Text variant="captionStrong" numberOfLines={1} style={[styles.words, { color: ink }]}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 24,
    paddingHorizontal: 8,
    borderRadius: 6,
    borderWidth: 1,
  },
  words: { flexShrink: 1 },
})
