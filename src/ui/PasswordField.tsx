import { useState } from 'react'
import { i18n } from '../i18n/i18n'
import { fieldBox } from './FieldFrame'
import { IconButton } from './IconButton'
import { TextInputField, type TextInputFieldProps } from './TextInputField'
import { theme } from './theme'
import { useSecrecy } from './useSecrecy'

type PasswordFieldProps = Omit<TextInputFieldProps, 'maxLength' | 'secureTextEntry' | 'trailing' | 'keyboardType'> & {
  /** A password being chosen, not one to sign in with; the device then offers to make one up. */
  isNew?: boolean
}

/** A password reaches its owner as it was typed: nothing is trimmed, cut, corrected or capitalised. */
export function PasswordField({ isNew, ...props }: PasswordFieldProps) {
  const [shown, setShown] = useState(false)
  useSecrecy(shown ? 'secret' : undefined)
  return (
    <TextInputField
      autoCompleteType={isNew ? 'new-password' : 'current-password'}
      textContentType={isNew ? 'newPassword' : 'password'}
      testId="password"
      {...props}
      maxLength={Infinity}
      autoCapitalize="none"
      autoCorrect={false}
      secureTextEntry={!shown}
      trailing={
        <IconButton
          icon={shown ? 'eye-off' : 'eye'}
          color={theme.colors.textMuted}
          label={i18n.translate('registration.showPassword')}
          chosen={shown}
          style={fieldBox.endButton}
          onPress={() => setShown(!shown)}
        />
      }
    />
  )
}
