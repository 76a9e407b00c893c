import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'

export type WheelProps = Pick<ActivityIndicatorProps, 'size' | 'color' | 'style' | 'aria-hidden' | 'aria-label'>

/** Turns while something is on its way: the phone's own sign for it. */
export const Wheel = (props: WheelProps) => <ActivityIndicator {...props} />
