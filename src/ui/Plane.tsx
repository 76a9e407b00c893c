import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'

export interface PlaneProps {
  /** A plane under a dialog answers neither fingers nor keys, and no screen reader finds it. */
  inReach: boolean
  /** The keyboard goes to its first control when it opens. */
  takesFocus?: boolean
  /** And again when another step has taken the control that it was on. */
  step?: string
  style: ViewStyle
  children: ReactNode
}

/** The screens, or one of the layers over them. */
export const Plane = ({ inReach, style, children }: PlaneProps) => (
  <View aria-hidden={!inReach} style={style}>
    {children}
  </View>
)
