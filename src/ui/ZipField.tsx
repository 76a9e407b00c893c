import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { BrandButton } from './BrandButton'
import { TextInputField } from './TextInputField'
import { theme } from './theme'

interface ZipFieldProps {
  placeholder?: string
  buttonText: string
  /** Called by the button and by the keyboard's Go key; nothing typed is undefined. */
  onSubmit: (zipCode: string | undefined) => void
  isChosen?: boolean
  error?: string
}

/** A postcode with the button that starts what it is for. */
export function ZipField({ placeholder, buttonText, onSubmit, isChosen, error }: ZipFieldProps) {
  const [zipCode, setZipCode] = useState<string>()
  const submit = () => onSubmit(zipCode?.trim())
  const shownPlaceholder = placeholder || i18n.translate('global.enterZIP')
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <TextInputField
          aria-label={shownPlaceholder}
          placeholder={shownPlaceholder}
          inputText={zipCode}
          onChange={setZipCode}
          onSubmitEditing={submit}
          maxLength={8}
          returnKeyType="go"
          autoCapitalize="characters"
          autoCorrect={false}
          autoCompleteType="postal-code"
          textContentType="postalCode"
          error={error}
          height={48}
          customStyles={isChosen && styles.chosen}
          testId="zipCode"
        />
      </View>
      <BrandButton kind="quiet" text={buttonText} onSubmit={submit} customContainerStyles={styles.button} testId="zipSubmit" />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: theme.spacing.ms },
  // The room of its example; without that the button stands below, as wide as the field.
  field: { flexGrow: 100, flexBasis: 145 },
  button: { flexGrow: 1 },
  chosen: { color: theme.colors.chosen },
})
