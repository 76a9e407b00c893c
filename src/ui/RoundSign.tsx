import { StyleSheet, View, type ViewProps } from 'react-native'
import type { ReactNode } from 'react'
import { theme } from './theme'
import { Touchable } from './Touchable'

/** How large letters and lights are drawn that say what is special about a lot or a sale. */
export const SIGN_SIZE = 22
const GAP = 4

interface RoundSignProps {
  /** What it means, for a screen reader. */
  label: string
  /** Explains it; without it the sign only shows. */
  onPress?: () => void
  /** Has the room beside it for a finger as well. */
  isAlone: boolean
  children: (pressed: boolean) => ReactNode
}

/** One of the signs in a row of them. Fingers need more room than it takes: its target reaches over the row's edges. */
export const RoundSign = ({ label, onPress, isAlone, children }: RoundSignProps) => (
  <Touchable aria-label={label} disabled={!onPress} onPress={onPress} hitSlop={isAlone ? 11 : undefined} style={styles.target}>
    {({ pressed }) => children(pressed)}
  </Touchable>
)

export const RoundSigns = (props: ViewProps) => <View {...props} pointerEvents="box-none" style={styles.row} />

const styles = StyleSheet.create({
  row: { alignSelf: 'flex-start', flexDirection: 'row', marginHorizontal: -GAP / 2, marginVertical: (SIGN_SIZE - theme.target) / 2 },
  target: { height: theme.target, paddingHorizontal: GAP / 2, justifyContent: 'center' },
})
