import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { theme, type Tone } from './theme'

/** The large sign over words that stand alone on a screen. */
export const IconDisc = ({ icon, tone }: { icon: IconName; tone?: Tone }) => (
  <View style={[styles.disc, tone && { backgroundColor: theme.tones[tone].soft }]}>
    <Icon name={icon} size={36} color={tone ? theme.tones[tone].text : theme.colors.chosen} />
  </View>
)

const styles = StyleSheet.create({
  disc: {
    width: 72,
    height: 72,
    marginBottom: theme.spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radii.round,
    backgroundColor: theme.colors.chosenSoft,
  },
})
