import { View, type ViewProps } from 'react-native'

/** A browser recognises gestures everywhere. */
export const GestureGround = (props: ViewProps) => <View {...props} />
