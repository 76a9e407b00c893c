import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '../i18n/i18n'
import { useRoomWidth } from './roomWidth'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'

export interface TabsProps {
  values: readonly string[]
  /** How many entries each list has. */
  counts?: readonly number[]
  selectedIndex: number
  onChange: (index: number) => void
  /** Stand in the title bar, on its lower edge. */
  inBar?: boolean
  /** Where the page below begins, if not at the usual distance from the screen's edge. */
  edge?: number
  style?: StyleProp<ViewStyle>
}

/** Three names just have room beside each other on a small phone. */
const TIGHT = 375

/** Lists that belong together, by their names over them. */
export function Tabs({ values, counts, selectedIndex, onChange, inBar, edge, style }: TabsProps) {
  const isTight = useRoomWidth() < TIGHT
  return (
    <View style={[!inBar && styles.bar, style]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} role="tablist" contentContainerStyle={[styles.tabs, isTight && styles.tight, edge !== undefined && { paddingHorizontal: edge }]}>
        {values.map((value, index) => {
          const chosen = index === selectedIndex
          return (
            <Touchable
              key={value}
              role="tab"
              aria-selected={chosen}
              onPress={() => onChange(index)}
              style={({ pressed }) => [styles.tab, inBar && styles.inBar, chosen && styles.chosen, pressed && styles.pressed]}
            >
              <Text variant="label" numberOfLines={1} color={chosen ? 'text' : 'textMuted'} style={styles.words}>
                {value}
                {counts && <Text color="textMuted" style={styles.words}>{` ${i18n.formatCount(counts[index])}`}</Text>}
              </Text>
            </Touchable>
          )
        })}
      </ScrollView>
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  tabs: { paddingHorizontal: spacing.md, gap: spacing.lg },
  tight: { gap: spacing.md },
  tab: { minHeight: theme.target, justifyContent: 'center', borderBottomWidth: 2, borderBottomColor: 'transparent' },
  // Its line ends on that of the bar.
  inBar: { height: 55, marginBottom: 1 },
  chosen: { borderBottomColor: colors.chosen },
  pressed: { opacity: 0.6 },
  words: { fontSize: 15 },
})
