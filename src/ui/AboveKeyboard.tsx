import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native'
import { device } from '../platform/device'

/** What lies over the screens, in the room that the keyboard leaves. On Android the whole application moves up. */
export const AboveKeyboard = ({ enabled = true, ...props }: KeyboardAvoidingViewProps) => (
  <KeyboardAvoidingView behavior="padding" enabled={enabled && device.platformName === 'ios'} {...props} />
)
