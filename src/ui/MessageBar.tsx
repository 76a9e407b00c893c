/*
 * Draws one message as a dark bar with its words and a close button, and has its text announced.
 * It keeps no state and no timer: the caller decides how long it stays and takes it away in
 * `onClose`.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import type { MessagePart } from '../state/messages/snackbarStore'
import { Icon } from './Icon'
import { IconButton } from './IconButton'
import { MessageWords } from './MessageWords'
import { theme, type Tone } from './theme'
import { toneIcons } from './toneIcons'
import { useAnnouncement } from './useAnnouncement'

interface MessageBarProps {
  /**
   * Shows only as an icon, and only for `danger` and `warning`; bars of other tones look alike.
   */
  tone: Tone
  parts: readonly MessagePart[]
  onClose: () => void
}

/** A passing message over the lower part of the screen. */
export function MessageBar({ tone, parts, onClose }: MessageBarProps) {
  // Joins the parts into one string, so "Saved" and "Show list" are announced as "Saved Show
  // list".
  useAnnouncement(parts.map(({ text }) => text).join(' '))
  return (
    <View role="alert" style={styles.bar}>
      {(tone === 'danger' || tone === 'warning') && <Icon name={toneIcons[tone]} size={20} color={theme.tones[tone].border} />}
      <MessageWords variant="small" color="inverse" linkColor="inverse" parts={parts} style={styles.words} testID="snackBarMessage" />
      <IconButton icon="close" label={i18n.translate('global.close')} color={theme.colors.inverse} onPress={onClose} />
    </View>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '100%',
    maxWidth: theme.readableWidth,
    minHeight: 48,
    paddingLeft: spacing.md,
    paddingRight: spacing.sm,
    paddingVertical: spacing.sm,
    borderRadius: theme.radii.control,
    backgroundColor: theme.colors.text,
    ...theme.shadows.middle,
  },
  words: { flex: 1 },
})
