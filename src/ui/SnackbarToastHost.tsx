/*
 * Takes messages out of the observed store and shows them from its own state. One effect copies
 * the pending toast, then tells the store to hide it; the other removes the copy when its time is
 * up. A toast that arrives meanwhile replaces the one in sight at once and gets its full time.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated'
import { i18n } from '../i18n/i18n'
import { snackbarStore, type Toast, type ToastKind } from '../state/messages/snackbarStore'
import { appSettingsStore } from '../state/site/appSettingsStore'
import { Layer } from './Layer'
import { MessageBar } from './MessageBar'
import { messageParts } from './messageParts'
import { MessagePlace } from './MessagePlace'
import type { Tone } from './theme'

/**
 * In milliseconds, for each fade; the timer below adds it twice.
 */
const FADE = 240

/**
 * `textWhenEmpty` holds translation keys, not words to show.
 */
const looks: Record<ToastKind, { tone: Tone; duration: number; textWhenEmpty: string }> = {
  success: { tone: 'success', duration: 3500, textWhenEmpty: 'global.defaultSuccessMessage' },
  warning: { tone: 'warning', duration: 3500, textWhenEmpty: 'global.defaultSuccessMessage' },
  general: { tone: 'neutral', duration: 3500, textWhenEmpty: 'global.defaultSuccessMessage' },
  error: { tone: 'danger', duration: 6000, textWhenEmpty: 'biddingResponse.default' },
}

/** There are links to read and to press. */
const LONG_DURATION = 12000

interface SnackbarToastHostProps {
  /** Hears every message that is not an error. */
  onGoodNews?: (text: string) => void
}

/** Shows the messages of the snack-bar store over the whole application, one at a time, each for a while. */
export const SnackbarToastHost = observer(function SnackbarToastHost({ onGoodNews }: SnackbarToastHostProps) {
  const pending = snackbarStore.getToast()
  // A copy of its own, so that the message stays in sight after the store has been told to hide
  // it.
  const [toast, setToast] = useState<Toast>()
  const look = looks[toast?.kind ?? 'general']
  // An empty text falls back too, not only a missing one.
  const text = toast?.text || i18n.translate(look.textWhenEmpty)
  const parts = messageParts({ ...toast, text }, appSettingsStore.getSiteConfig()?.siteCode)
  // More than one part means the longer time, whatever the kind.
  const duration = parts.length > 1 ? LONG_DURATION : look.duration

  useEffect(() => {
    if (!pending) return
    setToast(pending)
    snackbarStore.hideSnackbar()
    // Passes the text as it came, without the fallback shown for an empty one.
    if (pending.kind !== 'error') onGoodNews?.(pending.text)
  }, [pending, onGoodNews])

  useEffect(() => {
    if (!toast) return
    // An error in a single part stays for 6000 + 2 × 240 = 6480 ms.
    const end = setTimeout(() => setToast(undefined), duration + 2 * FADE)
    // Without this the timer of an earlier toast would take the next one away too soon.
    return () => clearTimeout(end)
  }, [toast, duration])

  // Stands below the effects because hooks must run on every render.
  if (!toast) return null
  return (
    <Layer kind="toast">
      <MessagePlace>
        <Animated.View entering={FadeInDown.duration(FADE)} exiting={FadeOutDown.duration(FADE)} style={{ width: '100%', alignItems: 'center' }}>
          <MessageBar tone={look.tone} parts={parts} onClose={() => setToast(undefined)} />
        </Animated.View>
      </MessagePlace>
    </Layer>
  )
})
