import { StyleSheet } from 'react-native'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'

interface PictureButtonProps {
  icon: IconName
  /** Beside the icon; without one the label is only spoken. */
  text?: string
  label: string
  onPress: () => void
  testId: string
}

/** A control that lies on a photograph and stays readable on any. */
export const PictureButton = ({ icon, text, label, onPress, testId }: PictureButtonProps) => (
  <Touchable
    aria-label={label}
    onPress={onPress}
    hitSlop={4}
    style={({ pressed }) => [styles.body, pressed && styles.pressed]}
    {...getTestProperty(testId)}
  >
    <Icon name={icon} size={20} color={theme.colors.inverse} />
    {text && (
      <Text variant="label" color="inverse">
        {text}
      </Text>
    )}
  </Touchable>
)

const styles = StyleSheet.create({
  body: {
    minWidth: 36,
    height: 36,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 18,
    backgroundColor: 'rgba(15, 23, 32, 0.66)',
  },
  pressed: { backgroundColor: theme.colors.text },
})
