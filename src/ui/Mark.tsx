import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme } from './theme'

export interface MarkProps {
  /** The name of a card or a wallet, as short as it is known by. */
  text?: string
  color?: string
  size?: number
  isSlanted?: boolean
  /** Where there is no name: a card, a bank. */
  icon?: IconName
  faded?: boolean
}

/** The small sign by which a way to pay is recognised. */
export const Mark = ({ text, color = theme.colors.text, size = 11, isSlanted, icon = 'credit-card', faded }: MarkProps) => (
  <View style={[styles.mark, faded && styles.faded]} aria-hidden>
    {text ? (
      <Text numberOfLines={1} style={[styles.text, { color, fontSize: size }, isSlanted && styles.slanted]}>
        {text}
      </Text>
    ) : (
      <Icon name={icon} size={20} color={theme.colors.textMuted} />
    )}
  </View>
)

const styles = StyleSheet.create({
  mark: {
    width: 44,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radii.small,
    borderWidth: 1,
    borderColor: theme.colors.border,
    backgroundColor: theme.colors.surface,
  },
  text: { lineHeight: 14, fontWeight: '800', letterSpacing: -0.2 },
  // Slanted letters lean out of their line, which is cut at its end.
  slanted: { fontStyle: 'italic', paddingHorizontal: 2 },
  faded: { opacity: 0.5 },
})
