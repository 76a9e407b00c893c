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
    hitSlop={6}
    style={({ pressed }) => [pill.body, !text && pill.round, pressed && styles.pressed]}
    {...getTestProperty(testId)}
  >
    <Icon name={icon} size={text ? 16 : 20} color={theme.colors.inverse} />
    {text && (
      <Text variant="noteStrong" color="inverse">
        {text}
      </Text>
    )}
  </Touchable>
)

/** A dark ground on which white words stay readable. */
export const pill = StyleSheet.create({
  body: {
    height: 32,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 16,
    backgroundColor: 'rgba(15, 23, 32, 0.72)',
  },
  round: { width: 32, paddingHorizontal: 0 },
})

const styles = StyleSheet.create({
  pressed: { backgroundColor: theme.colors.text },
})
