/*
 * Draws the plus or minus button beside the bid amount. It knows no amounts: the caller decides
 * when a step is possible and what a press does, while the type sets icon, spoken label and test
 * name.
 */
import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { Icon } from '../../../ui/Icon'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'

interface StepButtonProps {
  type: 'plus' | 'minus'
  disabled: boolean
  onPress: () => void
  isNarrow?: boolean
}

/** One step of the bid more or less. */
export const StepButton = ({ type, disabled, onPress, isNarrow }: StepButtonProps) => (
  <Touchable
    onPress={onPress}
    disabled={disabled}
    aria-label={i18n.translate(type === 'plus' ? 'liveBid.stepUp' : 'liveBid.stepDown')}
    style={({ pressed }) => [styles.button, isNarrow && styles.narrow, !disabled && styles.raised, pressed && styles.pressed]}
    {...getTestProperty(`liveAuction_${type}_button`)}
  >
    <Icon name={type} color={disabled ? theme.colors.textDisabled : theme.colors.text} />
  </Touchable>
)

/**
 * The widths 84 and 64 are also used in BidControls to work out the room for the amount. Only an
 * enabled button looks raised.
 */
const styles = StyleSheet.create({
  button: { width: 84, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
  narrow: { width: 64 },
  raised: { backgroundColor: theme.colors.surface, ...theme.shadows.low },
  pressed: { backgroundColor: theme.colors.border },
})
