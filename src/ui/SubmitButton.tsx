import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BrandButton } from './BrandButton'
import { Text } from './Text'
import { theme } from './theme'

interface SubmitButtonProps {
  displayText: string
  onSubmit?: () => void
  disabled?: boolean
  /** Shown as busy when the screen wants its `spinner` too. */
  loading?: boolean
  spinner?: boolean
  /** A quiet line under the button. */
  infoText?: string
  customStyles?: StyleProp<ViewStyle>
  customContainerStyles?: StyleProp<ViewStyle>
  testId?: string
}

/** The button that ends a form: as wide as the form, up to a limit. */
export function SubmitButton(props: SubmitButtonProps) {
  const { displayText, onSubmit, disabled, loading, spinner, infoText, testId } = props
  return (
    <View style={[styles.place, props.customStyles]}>
      <BrandButton
        text={displayText}
        onSubmit={onSubmit}
        disabled={disabled}
        busy={loading && spinner}
        customContainerStyles={[styles.button, props.customContainerStyles]}
        testId={testId}
      />
      {infoText && (
        <Text variant="caption" color="textMuted" center>
          {infoText}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  place: { width: '100%', alignItems: 'center', gap: theme.spacing.sm },
  button: { width: '100%', maxWidth: 500, minHeight: 50 },
})
