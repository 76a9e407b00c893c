/*
 * Listens to the microphone and hands the recognized words to the opener of the screen. An effect
 * runs one attempt: words are shown as they come in, and the end of listening decides what
 * follows. With words, the modals are dismissed and the words reported; after a refusal they are
 * dismissed and the permission is explained; otherwise the failure is shown with a button. That
 * button raises the attempt number, which runs the effect again. Pulse shows whether listening
 * goes on.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { device } from '../../platform/device'
import { logFailure } from '../../platform/logFailure'
import { listen, type SpeechFailure } from '../../platform/speech'
import { explainPermission } from '../../shell/explainPermission'
import type { ScreenProps } from '../../shell/screenProperties'
import { useAppState } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { joinDigits } from './joinDigits'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    VOICESEARCH: { onVoiceRecognized: (heard: { data: string }) => void }
  }
}

const { translate } = i18n

/** Searches for what somebody says. */
export function VoiceSearch({ navigator, onVoiceRecognized }: ScreenProps<'VOICESEARCH'>) {
  const { voiceLocale = 'en-US', voiceSearchModalName } = useAppState(({ siteConfig }) => siteConfig)
  const [words, setWords] = useState('')
  // A refusal is left out because it closes this screen instead of being shown on it.
  const [failure, setFailure] = useState<Exclude<SpeechFailure, 'refused'>>()
  // Its value is not shown anywhere; a change of it is what starts the effect anew.
  const [attempt, setAttempt] = useState(1)

  // A change of any dependency stops listening and starts over, so the opener should pass a stable
  // onVoiceRecognized.
  useEffect(() => {
    // A plain variable beside the state, because the callbacks below would see the words state as
    // it was when the effect ran.
    let heard = ''
    let isLeft = false
    const listening = listen(voiceLocale, {
      // The text replaces what was heard before and is not added to it.
      onWords(text) {
        heard = text.trim()
        setWords(heard)
      },
      onEnd(reason = 'nothingHeard') {
        if (isLeft) return
        // Words count for more than a reason: once something was heard, it is searched for even if
        // listening ended with a failure.
        if (!heard && reason !== 'refused') return setFailure(reason)
        navigator.dismissAllModals()
        if (heard) onVoiceRecognized({ data: joinDigits(heard) })
        else explainPermission('microphone')
      },
    })
    // Reached when listening could not start. It is logged even after the screen was left, but
    // state is then no longer set.
    listening.catch((error) => {
      logFailure('Speech is not understood on this device', error)
      if (!isLeft) setFailure('unavailable')
    })
    // The function that stops listening arrives with the promise, so leaving early has to wait for
    // it. The empty handler is there because the failure was already dealt with above.
    return () => {
      isLeft = true
      listening.then((leave) => leave(), () => {})
    }
  }, [attempt, navigator, onVoiceRecognized, voiceLocale])

  function listenAgain() {
    setWords('')
    setFailure(undefined)
    setAttempt(attempt + 1)
  }

  return (
    <View style={styles.screen}>
      <Text variant="title" heading={1} center>
        {words || translate(failure ? `voicesearch.${failure}` : 'voicesearch.listening')}
      </Text>
      <Pulse isOn={!failure} />
      {failure && <BrandButton icon="microphone" text={translate('epay.tryAgain')} onSubmit={listenAgain} testId="listenAgain" />}
      <View>
        <Text color="textMuted" center>
          {translate('voicesearch.try')}
        </Text>
        {[voiceSearchModalName, 'BMW'].map((example) => (
          <Text key={example} variant="subheading" center style={styles.example}>
            “{example}”
          </Text>
        ))}
      </View>
    </View>
  )
}

/**
 * The wave grows from nothing to full size in a second while it fades: at a size of 0.25 its
 * opacity is 0.75, and at 1 it is gone, so the loop restarts unseen.
 */
function Pulse({ isOn }: { isOn: boolean }) {
  const [size] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isOn) return
    const grow = Animated.loop(Animated.timing(size, { toValue: 1, duration: 1000, easing: Easing.out(Easing.quad), useNativeDriver: !device.isWeb }))
    grow.start()
    // Back at 0 the wave is invisible; without this it would stand still halfway when listening
    // ends.
    return () => {
      grow.stop()
      size.setValue(0)
    }
  }, [isOn, size])
  return (
    <View style={styles.pulse}>
      <Animated.View style={[styles.wave, { transform: [{ scale: size }], opacity: Animated.subtract(1, size) }]} />
      <View style={[styles.disc, !isOn && styles.quiet]}>
        <Icon name="microphone" size={32} color={isOn ? theme.colors.inverse : theme.colors.textMuted} />
      </View>
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.xl, padding: spacing.lg, backgroundColor: colors.surface },
  example: { fontStyle: 'italic' },
  pulse: { width: 150, height: 150, alignItems: 'center', justifyContent: 'center' },
  wave: { position: 'absolute', width: 150, height: 150, borderRadius: 75, backgroundColor: colors.chosen },
  disc: { width: 72, height: 72, alignItems: 'center', justifyContent: 'center', borderRadius: 36, backgroundColor: colors.chosen },
  quiet: { backgroundColor: colors.sunken },
})
