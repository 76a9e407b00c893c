/*
 * Wraps `ToggleSwitch` in horizontal padding and passes its props through unchanged, so a line
 * takes whatever the switch itself takes.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { theme } from '../../../ui/theme'
import { ToggleSwitch } from '../../../ui/ToggleSwitch'

/** A switch as a line of a card. */
export const SwitchLine = (props: ComponentProps<typeof ToggleSwitch>) => (
  <View style={styles.line}>
    <ToggleSwitch {...props} />
  </View>
)

const styles = StyleSheet.create({
  line: { paddingHorizontal: theme.spacing.md },
})
