import { StyleSheet, View } from 'react-native'
import { theme } from './theme'

/** The ring of a choice; a thick one is the chosen one. */
export const RadioIcon = ({ chosen, disabled }: { chosen?: boolean; disabled?: boolean }) => (
  <View style={[styles.ring, chosen && styles.chosen, disabled && styles.disabled]} />
)

const { colors } = theme

const styles = StyleSheet.create({
  ring: { width: 24, height: 24, borderRadius: 12, borderWidth: 2, borderColor: colors.borderStrong, backgroundColor: colors.surface },
  chosen: { borderWidth: 7, borderColor: colors.chosen },
  disabled: { backgroundColor: colors.sunken, borderColor: colors.border },
})
