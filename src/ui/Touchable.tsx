import type { ReactNode, Ref } from 'react'
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native'
import { device } from '../platform/device'
import { installFocusRing } from './installFocusRing'

installFocusRing()

export interface PressState {
  pressed: boolean
  /** Under the mouse; never on a touch screen. */
  hovered?: boolean
}

interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle> | ((state: PressState) => StyleProp<ViewStyle>)
  children?: ReactNode | ((state: PressState) => ReactNode)
  /** For what can be on or off: a screen reader calls it pressed in a browser, and selected on a phone. */
  chosen?: boolean
  /** Id of what a browser's screen reader adds to the name; phones read `accessibilityHint`. */
  'aria-describedby'?: string
  ref?: Ref<View>
}

/** Everything that can be pressed: by touch, by mouse, and by the enter and space keys whatever its role. */
export function Touchable({ role = 'button', onPress, disabled, chosen, ...rest }: TouchableProps) {
  // A browser presses buttons alone by keyboard.
  const keys = device.isWeb && role !== 'button' && onPress && !disabled
    ? {
        onKeyDown(event: { nativeEvent: { key: string }; preventDefault: () => void }) {
          const { key } = event.nativeEvent
          if (key !== ' ' && !(key === 'Enter' && role === 'link')) return
          event.preventDefault()
          onPress(event as never)
        },
      }
    : undefined
  const state = chosen !== undefined && { [device.isWeb ? 'aria-pressed' : 'aria-selected']: chosen }
  const room = device.isWeb && rest.hitSlop ? { dataSet: { roomy: true } } : undefined
  return <Pressable role={role} onPress={onPress} disabled={disabled} {...state} {...keys} {...room} {...rest} />
}
