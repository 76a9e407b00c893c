import { StyleSheet } from 'react-native'
import { BrandButton } from './BrandButton'

interface FieldButtonProps {
  text: string
  onSubmit: () => void
  testId?: string
}

/** A button at the end of a field, which does something with what stands in it. */
export const FieldButton = (props: FieldButtonProps) => <BrandButton {...props} small kind="quiet" customContainerStyles={styles.button} />

const styles = StyleSheet.create({
  // As far from the field's edge at its side as above it.
  button: { marginRight: -10 },
})
