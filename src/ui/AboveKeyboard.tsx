import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native'
import { device } from '../platform/device'

/** What lies over the screens, in the room that the keyboard leaves. On Android the whole application moves up. */
export const AboveKeyboard = (props: KeyboardAvoidingViewProps) => (
  <KeyboardAvoidingView behavior="padding" enabled={device.platformName === 'ios'} {...props} />
)
