/*
 * Draws a row of numbered discs from `steps` and `current`, keeping no state, so the caller moves
 * it on by passing another index. `current` counts from 0, while the discs and the progress values
 * count from 1. With four steps and `current` 2, discs 1 and 2 carry a check, disc 3 is filled and
 * followed by its name, disc 4 stays an outline, and the first two of the three lines are
 * coloured.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../i18n/fillText'
import { labelled } from '../i18n/labelled'
import { Icon } from './Icon'
import { Text } from './Text'
import { theme } from './theme'

const { colors, radii, spacing } = theme

/**
 * Each name is also the React key of its step, so two steps of one task must not share a name.
 */
interface StepIndicatorProps {
  /** Names of the steps in their order. */
  steps: readonly string[]
  /** Index of the step on screen. */
  current: number
}

/** Where the reader is in a task of several screens: numbers joined by a line, with the name of the present one. */
export const StepIndicator = ({ steps, current }: StepIndicatorProps) => (
  <View
    role="progressbar"
    aria-label={labelled(fillText('global.of', { position: current + 1, count: steps.length }), steps[current])}
    aria-valuemin={1}
    aria-valuemax={steps.length}
    aria-valuenow={current + 1}
    style={styles.bar}
  >
    <View style={styles.steps}>
      {steps.map((step, index) => (
        <Fragment key={step}>
          {index > 0 && <View style={[styles.line, index <= current && styles.lineDone]} />}
          <View style={[styles.disc, index <= current && styles.discDone]}>
            {index < current ? (
              <Icon name="check" size={16} color={colors.inverse} />
            ) : (
              <Text variant="noteStrong" color={index === current ? 'inverse' : 'textMuted'}>
                {index + 1}
              </Text>
            )}
          </View>
          {index === current && (
            <Text variant="captionStrong" style={styles.name}>
              {step}
            </Text>
          )}
        </Fragment>
      ))}
    </View>
  </View>
)

/**
 * The lines share the width that discs and name leave over, down to 12 each. Every disc has its
 * border from the start, so being filled changes colours but not size.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    paddingBottom: spacing.sm,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  steps: { width: '100%', maxWidth: 560, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  line: { flex: 1, minWidth: 12, height: 2, borderRadius: 1, backgroundColor: colors.border },
  lineDone: { backgroundColor: colors.chosen },
  disc: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
    borderWidth: 2,
    borderColor: colors.borderStrong,
  },
  discDone: { backgroundColor: colors.chosen, borderColor: colors.chosen },
  name: { flexShrink: 1 },
})
