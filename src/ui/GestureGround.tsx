import type { ViewProps } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'

/** Phones recognise gestures only on this ground. */
export const GestureGround = (props: ViewProps) => <GestureHandlerRootView {...props} />
