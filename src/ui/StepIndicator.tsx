import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View, type LayoutChangeEvent } from 'react-native'
import { i18n } from '../i18n/i18n'
import { Icon } from './Icon'
import { Text } from './Text'
import { theme } from './theme'

const { colors, radii, spacing } = theme

interface StepIndicatorProps {
  /** Names of the steps in their order. */
  steps: readonly string[]
  /** Index of the step on screen. */
  current: number
}

/** Names of all steps fit beside each other from this width on. */
const WIDE = 600

/** Where the reader is in a task of several screens. */
export function StepIndicator({ steps, current }: StepIndicatorProps) {
  const window = useWindowDimensions()
  const [width, setWidth] = useState(window.width)
  const position = `${current + 1} ${i18n.translate('global.of')} ${steps.length}`
  const progress = {
    role: 'progressbar',
    'aria-label': `${position}: ${steps[current]}`,
    'aria-valuemin': 1,
    'aria-valuemax': steps.length,
    'aria-valuenow': current + 1,
    onLayout: (event: LayoutChangeEvent) => setWidth(event.nativeEvent.layout.width),
  } as const

  if (width < WIDE) {
    return (
      <View style={styles.narrow} {...progress}>
        <View style={styles.words}>
          <Text variant="subheading" numberOfLines={1} style={styles.name}>
            {steps[current]}
          </Text>
          <Text variant="small" color="textMuted">
            {position}
          </Text>
        </View>
        <View style={styles.bars}>
          {steps.map((step, index) => (
            <View key={step} style={[styles.bar, index <= current && styles.barDone]} />
          ))}
        </View>
      </View>
    )
  }
  return (
    <View style={styles.wide} {...progress}>
      {steps.map((step, index) => (
        <View key={step} style={[styles.step, index > 0 && styles.grows]}>
          {index > 0 && <View style={[styles.line, index <= current && styles.barDone]} />}
          <View style={[styles.disc, index < current && styles.discDone, index === current && styles.discCurrent]}>
            {index < current ? (
              <Icon name="check" size={18} color={colors.onPrimary} />
            ) : (
              <Text variant="label" color={index === current ? 'chosen' : 'textMuted'}>
                {index + 1}
              </Text>
            )}
          </View>
          <Text variant="label" numberOfLines={1} color={index === current ? 'text' : 'textMuted'}>
            {step}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  narrow: { gap: spacing.sm },
  words: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.sm },
  name: { flexShrink: 1 },
  bars: { flexDirection: 'row', gap: spacing.xs },
  bar: { flex: 1, height: 4, borderRadius: 2, backgroundColor: colors.sunken },
  barDone: { backgroundColor: colors.primary },
  wide: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grows: { flexGrow: 1 },
  line: { flexGrow: 1, minWidth: spacing.md, height: 2, borderRadius: 1, backgroundColor: colors.sunken },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
    borderWidth: 2,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  discDone: { backgroundColor: colors.primary, borderColor: colors.primary },
  discCurrent: { borderColor: colors.chosen },
})
