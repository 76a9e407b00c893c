/*
 * Draws the reasons as chips in a labelled frame and keeps no choice itself: a press reports the
 * code, and the caller passes the new choice back.
 */
import { StyleSheet, View } from 'react-native'
import type { VisitReason } from '../../../services/ycsService'
import { Chip } from '../../../ui/Chip'
import { FieldFrame } from '../../../ui/FieldFrame'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'

interface ReasonFieldProps {
  label?: string
  reasons: readonly VisitReason[]
  /**
   * Codes, compared with `code` of each reason; one that is not among `reasons` shows nowhere.
   */
  chosen: readonly string[]
  onToggle: (code: string) => void
  error?: string
  /**
   * Names the group; chips are named by code alone, so several fields on a page share those names.
   */
  testId: string
}

/** Why somebody comes, by any number of reasons. */
export const ReasonField = ({ label, reasons, chosen, onToggle, error, testId }: ReasonFieldProps) => (
  <FieldFrame label={label} error={error}>
    <View role="group" aria-label={label} style={styles.reasons} {...getTestProperty(testId)}>
      {reasons.map(({ code, desc }) => (
        <Chip key={code} text={desc} chosen={chosen.includes(code)} onPress={() => onToggle(code)} testId={`reason_${code}`} />
      ))}
    </View>
  </FieldFrame>
)

const styles = StyleSheet.create({ reasons: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.sm } })
