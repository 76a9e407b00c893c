import { Children, isValidElement, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from './Text'
import { getTestProperty } from './uiUtils'

interface DottedLineProps {
  /** The parts; those that are missing leave no dot. */
  children: ReactNode
  /** Stand behind the parts, without dots. */
  badges?: ReactNode
  testId?: string
}

/** Parts with dots between them, which take as many lines as they need: none begins with a dot. */
export const DottedLine = ({ children, badges, testId }: DottedLineProps) => (
  <View style={styles.lines} pointerEvents="box-none">
    <View style={styles.line} {...(testId && getTestProperty(testId))}>
      {Children.toArray(children).map((part, index) => (
        <View key={keyOf(part, index)} style={styles.part}>
          {index > 0 ? <Dot /> : <View style={styles.dot} />}
          {part}
        </View>
      ))}
      {Children.toArray(badges).map((badge, index) => (
        <View key={keyOf(badge, index)} style={styles.behindDot}>
          {badge}
        </View>
      ))}
    </View>
  </View>
)

const keyOf = (part: ReactNode, index: number) => (isValidElement(part) ? part.key : index)

const Dot = () => (
  <Text variant="small" color="textMuted" center aria-hidden style={styles.dot}>
    ·
  </Text>
)

/** What a dot takes between two parts. */
const DOT = 12
/** Fingers reach beyond the words, and so does the ring around what has the focus. */
const REACH = 12
const RING = 4

const styles = StyleSheet.create({
  // Every part has its dot before it; that of a line's first one stands outside, where it is not seen.
  lines: { overflow: 'hidden', marginVertical: -REACH, paddingVertical: REACH, marginHorizontal: -RING, paddingHorizontal: RING },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: 4, marginStart: -DOT },
  part: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  dot: { width: DOT },
  behindDot: { marginStart: DOT },
})
