import { observer } from 'mobx-react-lite'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { i18n } from '../i18n/i18n'
import type { TextKey } from '../i18n/textKey'
import type { SnackbarMessage } from '../state/appState'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { snackbarActions } from '../state/messages/snackbarActions'
import { snackbarStore, type MessagePart, type Toast, type ToastKind } from '../state/messages/snackbarStore'
import { Layer } from './Layer'
import { MessageBar } from './MessageBar'
import { MessagePlace } from './MessagePlace'
import type { Tone } from './theme'

const looks: Record<ToastKind, { tone: Tone; duration: number; textWhenEmpty: TextKey }> = {
  success: { tone: 'success', duration: 3500, textWhenEmpty: 'global.defaultSuccessMessage' },
  warning: { tone: 'warning', duration: 3500, textWhenEmpty: 'global.defaultSuccessMessage' },
  general: { tone: 'neutral', duration: 3500, textWhenEmpty: 'global.defaultSuccessMessage' },
  error: { tone: 'danger', duration: 6000, textWhenEmpty: 'biddingResponse.default' },
}

/** There are links to read and to press. */
const LONG_DURATION = 12000

const screenTones: Record<SnackbarMessage['type'], Tone> = {
  success: 'success',
  error: 'danger',
  message: 'info',
  warning: 'warning',
}

/** Good news goes by itself; what went wrong on a screen stays until somebody has read it. */
const GOOD_NEWS_DURATION = 5000

const MILLISECONDS_FOR_A_LETTER = 60

/** A message stays as long as it takes to read it. */
function timeToRead(parts: readonly MessagePart[], least: number): number {
  const letters = parts.reduce((sum, { text }) => sum + text.length, 0)
  return Math.max(least, letters * MILLISECONDS_FOR_A_LETTER)
}

/**
 * Shows the messages of the whole application, one at a time: those that pass by themselves, and under them that of the
 * screen in sight, which waits for its turn.
 */
export const MessageHost = observer(function MessageHost() {
  const pending = snackbarStore.getToast()
  const [toast, setToast] = useState<Toast>()

  useEffect(() => {
    if (!pending) return
    setToast(pending)
    snackbarStore.hideSnackbar()
  }, [pending])

  // Whoever comes next has nothing to do with it.
  const memberId = useAppState((state) => state.auth.user?.memberId)
  useEffect(() => () => setToast(undefined), [memberId])

  return toast ? <PassingMessage toast={toast} onEnd={() => setToast(undefined)} /> : <ScreenMessage />
})

function PassingMessage({ toast, onEnd }: { toast: Toast; onEnd: () => void }) {
  const look = looks[toast.kind]
  const parts = toast.parts ?? [{ text: toast.text || i18n.translate(look.textWhenEmpty) }]
  // What a screen has to tell must not wait until the last word is read.
  const isAwaited = useAppState((state) => !!state.snackBar.message?.displayText)
  const duration = isAwaited ? look.duration : timeToRead(parts, parts.length > 1 ? LONG_DURATION : look.duration)
  const end = useEffectEvent(onEnd)

  const cameUp = useRef(0)
  useEffect(() => void (cameUp.current = Date.now()), [toast])
  useEffect(() => {
    const timer = setTimeout(() => end(), cameUp.current + duration - Date.now())
    return () => clearTimeout(timer)
  }, [toast, duration])

  return (
    <Layer kind="toast">
      <MessagePlace>
        <MessageBar tone={look.tone} parts={parts} onClose={onEnd} />
      </MessagePlace>
    </Layer>
  )
}

function ScreenMessage() {
  const dispatch = useAppDispatch()
  const message = useAppState((state) => state.snackBar.message)

  useEffect(() => {
    if (message?.type !== 'success') return
    const duration = timeToRead([{ text: message.displayText ?? '' }], GOOD_NEWS_DURATION)
    const timer = setTimeout(() => dispatch(snackbarActions.closeSnackBar()), duration)
    return () => clearTimeout(timer)
  }, [dispatch, message])

  if (!message?.displayText) return null
  return (
    <Layer kind="toast">
      <MessagePlace>
        <MessageBar
          tone={screenTones[message.type] ?? 'neutral'}
          parts={[{ text: message.displayText }]}
          onClose={() => void dispatch(snackbarActions.closeSnackBar())}
        />
      </MessagePlace>
    </Layer>
  )
}
