import type { ReactNode } from 'react'
import { StyleSheet, View, type DimensionValue } from 'react-native'
import { InlineError } from './InlineError'
import { Text } from './Text'
import { theme } from './theme'

export interface FieldFrameProps {
  /** Stands above the field; the control inside is named by it too. */
  label?: string
  /** For a screen reader; whoever leaves the field empty reads so below it. */
  required?: boolean
  /** What to enter, in a few words under the field. */
  hint?: string
  error?: string
  width?: DimensionValue
}

interface FrameProps extends FieldFrameProps {
  /** By it the control tells a screen reader where the hint or the error stands. */
  noteId?: string
  children: ReactNode
}

/** What stands around every field of a form: its name above, a hint or what is wrong below. */
export function FieldFrame({ label, hint, error, width = '100%', noteId, children }: FrameProps) {
  return (
    <View style={{ width }}>
      {label && (
        <Text variant="label" style={styles.label} aria-hidden>
          {label}
        </Text>
      )}
      {children}
      {error ? (
        <View id={noteId} style={styles.note}>
          <InlineError errorMessage={error} />
        </View>
      ) : (
        hint && (
          <Text id={noteId} variant="note" color="textMuted" style={styles.note}>
            {hint}
          </Text>
        )
      )}
    </View>
  )
}

const { colors, tones } = theme

/** The box of a field and its states. */
export const fieldBox = StyleSheet.create({
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.md,
    backgroundColor: colors.surface,
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: theme.radii.control,
  },
  focused: { borderColor: colors.link, boxShadow: `inset 0 0 0 1px ${colors.link}` },
  wrong: { borderColor: tones.danger.solid, boxShadow: `inset 0 0 0 1px ${tones.danger.solid}` },
  readOnly: { backgroundColor: colors.sunken, borderColor: colors.sunken },
  /** Of an icon button at the end: its icon keeps the distance that the text has from the other end. */
  endButton: { marginRight: -10 },
})

const styles = StyleSheet.create({
  label: { marginBottom: 6 },
  note: { marginTop: 6 },
})
