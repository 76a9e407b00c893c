import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { theme, type Tone } from './theme'

/** `small`: in a part of a page; `large`: where it has a page for itself. */
const SIZES = { small: 48, medium: 72, large: 96 }

interface IconDiscProps {
  icon: IconName
  tone?: Tone
  size?: keyof typeof SIZES
}

/** The sign over words that stand alone. */
export const IconDisc = ({ icon, tone, size = 'medium' }: IconDiscProps) => {
  const width = SIZES[size]
  return (
    <View style={[styles.disc, { width, height: width }, tone && { backgroundColor: theme.tones[tone].soft }]}>
      <Icon name={icon} size={width / 2} color={tone ? theme.tones[tone].text : theme.colors.chosen} />
    </View>
  )
}

const styles = StyleSheet.create({
  disc: {
    marginBottom: theme.spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radii.round,
    backgroundColor: theme.colors.chosenSoft,
  },
})
