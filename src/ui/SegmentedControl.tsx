/*
 * Draws tabs of equal width and leaves the choice to its owner. It keeps no state: a press reports
 * the index of its tab through `onChange`, and the line moves only when the owner draws it again
 * with another `selectedIndex`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'

interface SegmentedControlProps {
  /**
   * Each one is also the React key of its tab, so no two may be the same.
   */
  values: readonly string[]
  /**
   * Counts from 0; a number outside the list, such as -1, leaves every tab unchosen.
   */
  selectedIndex: number
  selectionColor?: string
  /**
   * Nothing here compares the index with the chosen one, so the owner must expect to hear the same
   * index again.
   */
  onChange: (index: number) => void
  style?: StyleProp<ViewStyle>
}

/** A row of text tabs with a line under the chosen one. */
export function SegmentedControl(props: SegmentedControlProps) {
  const { values, selectedIndex, selectionColor = theme.colors.chosen, onChange, style } = props
  return (
    <View role="tablist" style={[styles.row, style]}>
      {values.map((value, index) => {
        const chosen = index === selectedIndex
        return (
          <Touchable
            key={value}
            role="tab"
            aria-selected={chosen}
            onPress={() => onChange(index)}
            style={({ pressed, hovered }) => [
              styles.segment,
              chosen && { borderBottomColor: selectionColor },
              hovered && styles.hovered,
              pressed && styles.pressed,
            ]}
          >
            <Text variant="captionStrong" numberOfLines={1} color={chosen ? 'text' : 'textMuted'} style={styles.words}>
              {value.toUpperCase()}
            </Text>
          </Touchable>
        )
      })}
    </View>
  )
}

/**
 * Every segment has its line of 3 from the start, transparent until it is chosen, so the words do
 * not shift when the choice moves.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: theme.colors.surface },
  segment: {
    flex: 1,
    height: 48,
    padding: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  hovered: { backgroundColor: theme.colors.surfaceHovered },
  pressed: { opacity: 0.8 },
  words: { letterSpacing: 1 },
})
