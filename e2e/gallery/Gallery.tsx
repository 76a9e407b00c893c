/*
 * Puts the sample groups under a brand-coloured bar, in one, two or three columns by the width of
 * the window. The groups are kept as three lists, which are rendered as they stand or regrouped
 * for two columns. The samples keep their own state, so this component passes them nothing.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { BrandLogo } from '../../src/ui/BrandLogo'
import { Text } from '../../src/ui/Text'
import { theme } from '../../src/ui/theme'
import { ButtonSamples } from './ButtonSamples'
import { ChoiceSamples } from './ChoiceSamples'
import { FeedbackSamples } from './FeedbackSamples'
import { FieldSamples } from './FieldSamples'
import { FormSamples } from './FormSamples'
import { FoundationSamples } from './FoundationSamples'
import { ListSamples } from './ListSamples'
import { MapSample } from './MapSample'
import { RowSamples } from './RowSamples'
import { SheetSamples } from './SheetSamples'
import { SurfaceSamples } from './SurfaceSamples'

const { colors, spacing } = theme

/** All shared controls on one page, in the look of one brand; for browser tests and for the eye. */
export function Gallery() {
  const { width } = useWindowDimensions()
  // From 1000 up there are three columns, from 700 to 999 two, and below that one: a window 768
  // wide gets two.
  const columns = width >= 1000 ? 3 : width >= 700 ? 2 : 1
  // Each inner list is a column of the widest layout. For two columns the third list is appended
  // to the first, so keys must differ across the lists, not just within one. A group that moves to
  // another column when the width changes is mounted anew and loses its state.
  const sections: ReactNode[][] = [
    [<FoundationSamples key="foundations" />, <RowSamples key="rows" />, <ListSamples key="lists" />],
    [<ButtonSamples key="buttons" />, <FieldSamples key="fields" />, <ChoiceSamples key="choices" />, <FormSamples key="forms" />],
    [<SurfaceSamples key="surfaces" />, <SheetSamples key="sheets" />, <FeedbackSamples key="feedback" />, <MapSample key="map" />],
  ]
  // The logo's mark takes the primary colour, unless that equals the bar's own brand colour; the
  // mark would then vanish, so it falls back to onBrand.
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <BrandLogo color={colors.onBrand} markColor={colors.brand === colors.primary ? colors.onBrand : colors.primary} />
        <Text variant="small" style={{ color: colors.onBrand }}>
          Controls
        </Text>
      </View>
      <ScrollView contentContainerStyle={[styles.content, columns > 1 && styles.columns]}>
        {(columns === 2 ? [sections[0].concat(sections[2]), sections[1]] : sections).map((column, index) => (
          <View key={index} style={[styles.column, columns > 1 && styles.beside]}>
            {column}
          </View>
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * Aligning the columns at the top keeps a short one from being stretched to the height of the
 * tallest.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  bar: {
    height: 56,
    paddingHorizontal: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: colors.brand,
  },
  content: { padding: spacing.md, paddingBottom: 120, gap: spacing.md },
  columns: { flexDirection: 'row', alignItems: 'flex-start' },
  column: { gap: spacing.md },
  beside: { flex: 1 },
})
