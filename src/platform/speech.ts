import { device } from './device'

export type SpeechFailure = 'refused' | 'nothingHeard' | 'unavailable'

interface Listener {
  /** What has been understood so far. */
  onWords: (words: string) => void
  /** Somebody has stopped speaking, or it went wrong. */
  onEnd: (failure?: SpeechFailure) => void
}

const FAILURES: Partial<Record<string, SpeechFailure>> = {
  'not-allowed': 'refused', 'no-speech': 'nothingHeard', 'speech-timeout': 'nothingHeard', interrupted: 'nothingHeard',
}

/** Some browsers do not understand speech. */
export const canListen = !device.isWeb || 'webkitSpeechRecognition' in globalThis || 'SpeechRecognition' in globalThis

/** Understands one phrase in a language such as "de-DE"; the returned function stops listening without a word. */
export async function listen(language: string, { onWords, onEnd }: Listener): Promise<() => void> {
  const { ExpoSpeechRecognitionModule: recogniser } = await import('expo-speech-recognition')
  // A browser asks by itself.
  if (!device.isWeb && !(await recogniser.requestPermissionsAsync()).granted) {
    onEnd('refused')
    return () => {}
  }
  let isOver = false
  let failure: SpeechFailure | undefined
  const listeners = [
    recogniser.addListener('result', ({ results }) => isOver || onWords(results[0]?.transcript ?? '')),
    recogniser.addListener('error', ({ error }) => (failure = FAILURES[error] ?? 'unavailable')),
    recogniser.addListener('end', () => {
      // A browser goes on calling whoever has taken his leave.
      if (isOver) return
      leave()
      onEnd(failure)
    }),
  ]
  function leave() {
    isOver = true
    listeners.forEach((listener) => listener.remove())
  }
  recogniser.start({ lang: language, interimResults: true })
  return () => {
    if (isOver) return
    leave()
    recogniser.abort()
  }
}
