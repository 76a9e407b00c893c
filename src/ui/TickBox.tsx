/*
 * Draws a filled box with a check or an empty outline; it keeps no state and handles no press, so
 * its surroundings do both.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import { theme } from './theme'

/** The box of a choice among several that may all be on. */
export const TickBox = ({ ticked }: { ticked: boolean }) => (
  <View style={[styles.box, ticked && styles.ticked]}>{ticked && <Icon name="check" size={18} color={colors.onPrimary} />}</View>
)

/**
 * Can stand below the component, which reads it only when rendered.
 */
const { colors } = theme

const styles = StyleSheet.create({
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.borderStrong,
    borderRadius: theme.radii.small,
    backgroundColor: colors.surface,
  },
  ticked: { backgroundColor: colors.primary, borderColor: colors.primary },
})
