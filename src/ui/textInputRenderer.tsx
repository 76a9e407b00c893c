import { createContext, type ReactNode, type Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'

export interface NativeFieldProps extends TextInputProps {
  ref?: Ref<TextInput>
  'aria-invalid'?: boolean
  'aria-required'?: boolean
  'aria-describedby'?: string
}

/** Draws the native field of every text field; a sliding panel draws its own, which moves with the keyboard. */
export const TextInputRenderer = createContext((props: NativeFieldProps): ReactNode => <TextInput {...props} />)
