/*
 * Turns a message of the app state into a MessageBar: its type picks the tone, `messageParts`
 * makes the parts from text, category and site code, and closing is left to the owner, as no timer
 * runs here.
 */
import type { SnackbarMessage } from '../state/appState'
import { appSettingsStore } from '../state/site/appSettingsStore'
import { MessageBar } from './MessageBar'
import { messageParts } from './messageParts'
import type { Tone } from './theme'

const tones: Record<SnackbarMessage['type'], Tone> = {
  success: 'success',
  error: 'danger',
  message: 'info',
  warning: 'warning',
}

interface SnackBarProps {
  message: SnackbarMessage
  handleClose: () => void
}

/** Shows a message of the app state until its reader closes it. */
export function SnackBar({ message: { type, displayText = '', metaInfo }, handleClose }: SnackBarProps) {
  // A cast and not a check: both the object and its category may be missing.
  const refusedBid = metaInfo as { category?: string } | undefined
  const parts = messageParts({ text: displayText, category: refusedBid?.category }, appSettingsStore.getSiteConfig()?.siteCode)
  return <MessageBar tone={tones[type] ?? 'neutral'} parts={parts} onClose={handleClose} />
}
