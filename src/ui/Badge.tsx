import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme, type Tone } from './theme'

interface BadgeProps {
  /** A number, or a word or two. */
  text: string
  /** Red is for what is owed alone; without a tone the badge has the colour of what is chosen. */
  tone?: Tone
  icon?: IconName
  style?: StyleProp<ViewStyle>
}

/** A number or a mark at something else, in white on full colour. How a lot stands is told by `Standing`. */
export const Badge = ({ text, tone, icon, style }: BadgeProps) => (
  <View style={[styles.pill, tone && { backgroundColor: theme.tones[tone].solid }, style]}>
    {icon && <Icon name={icon} size={14} color={theme.colors.inverse} />}
    <Text variant="captionStrong" color="inverse" figures numberOfLines={1} style={styles.words}>
      {text}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minWidth: 20,
    minHeight: 20,
    paddingHorizontal: 6,
    borderRadius: theme.radii.round,
    backgroundColor: theme.colors.chosen,
  },
  words: { flexShrink: 1, fontWeight: '700' },
})
