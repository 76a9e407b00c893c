import { createContext, type ComponentType } from 'react'
import { TextInput, type TextInputProps } from 'react-native'

/** The native field behind every text field; a sliding panel puts its own here, so that it moves with the keyboard. */
export const TextInputComponent = createContext<ComponentType<TextInputProps>>(TextInput)
