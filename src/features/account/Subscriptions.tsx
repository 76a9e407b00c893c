/*
 * Asks by which channels the member takes advertisements and records one of three answers:
 * subscribed, not subscribed or pending. The switches edit a local list, and nothing is sent until
 * a button or the back press calls `answer`. That function dispatches the status and dismisses the
 * screen, once per visit.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import type { TextKey } from '../../i18n/textKey'
import type { MarketingChannel, MarketingStatus } from '../../services/memberApi'
import type { ScreenProps } from '../../shell/screenProperties'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { BrandButton } from '../../ui/BrandButton'
import { Card } from '../../ui/Card'
import { Foot } from '../../ui/Foot'
import { InlineError } from '../../ui/InlineError'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { SettingsPage } from './settings/SettingsPage'
import { SwitchLine } from './settings/SwitchLine'

/**
 * Taken off its object, so `translate` must work without `this`.
 */
const { translate } = i18n

/**
 * The order here is the order of the switches. The "select all" switch compares with this length,
 * so a channel added here is counted too.
 */
const CHANNELS: readonly [channel: MarketingChannel, textKey: TextKey][] = [
  ['email', 'subscriptions.email'],
  ['text', 'subscriptions.text'],
  ['phone', 'subscriptions.telephone'],
  ['targetedAds', 'subscriptions.targetAds'],
]

/** By which ways the member takes advertisements. Every answer closes the question for this visit. */
export function Subscriptions({ navigator }: ScreenProps<'SUBSCRIPTIONS'>) {
  const dispatch = useAppDispatch()
  // Without a country name, the placeholder in the introduction is replaced by nothing.
  const country = useAppState(({ siteConfig }) => siteConfig.countryName) ?? ''
  // Starts empty, so no channel is switched on beforehand. "Select all" is derived from this list:
  // with three of four chosen it is off, and choosing the fourth turns it on.
  const [chosen, setChosen] = useState<readonly MarketingChannel[]>([])
  const [isMissing, setIsMissing] = useState(false)

  // Buttons can still be pressed while the screen leaves; the first answer counts.
  const isAnswered = useRef(false)
  function answer(status: MarketingStatus) {
    if (isAnswered.current) return
    // A ref changes at once, whereas state would still read false for a second press handled
    // before the next render.
    isAnswered.current = true
    // Switches left on do not count unless the member saves: with email chosen, "no thanks" sends
    // an empty list. The request is not awaited, so the screen closes without knowing its result.
    void dispatch(AuthActions.answerMarketingConsent(status, status === 'SUBSCRIBED' ? chosen : []))
    navigator.dismissModal()
  }
  // An effect event sees the latest render without being a dependency, so the listener is set
  // again only when the navigator changes.
  const remindLater = useEffectEvent(() => answer('SUBSCRIPTION_PENDING'))
  useEffect(() => {
    // Going back counts as "remind me later"; other events are passed on to leaveToLayout.
    navigator.setOnNavigatorEvent((event) => (event.id === 'backPress' ? remindLater() : navigator.leaveToLayout(event)))
  }, [navigator])

  // Takes the whole new list, not a single change, and clears the error about choosing nothing.
  function choose(channels: readonly MarketingChannel[]) {
    setChosen(channels)
    setIsMissing(false)
  }
  // The text holds two parts divided by a line break: "Offers in {0}.\nDo you agree?" with Spain
  // gives "Offers in Spain." and "Do you agree?". A missing part becomes empty, and lines after
  // the second are dropped.
  const [introduction = '', question = ''] = translate('subscriptions.information').replaceAll('{0}', country).split('\n')
  return (
    <View style={styles.screen}>
      <SettingsPage title={translate('subscriptions.headerTitle')} testId="subscriptions">
        <Text color="textMuted">{translate('subscriptions.headerText')}</Text>
        <Text variant="small">{introduction.trim()}</Text>
        <Text variant="bodyStrong">{question}</Text>
        <Card lines>
          <SwitchLine
            label={translate('subscriptions.selectAll')}
            text={<Text variant="note" color="textMuted">{translate('subscriptions.selectAllText')}</Text>}
            value={chosen.length === CHANNELS.length}
            onChange={(on) => choose(on ? CHANNELS.map(([channel]) => channel) : [])}
            testId="consent_all"
          />
          {CHANNELS.map(([channel, textKey]) => (
            <SwitchLine
              key={channel}
              label={translate(textKey).replace(/:$/, '')}
              value={chosen.includes(channel)}
              onChange={(on) => choose(on ? [...chosen, channel] : chosen.filter((other) => other !== channel))}
              testId={`consent_${channel}`}
            />
          ))}
        </Card>
        <Text variant="small" color="textMuted">
          <Text variant="label">{labelled(translate('subscriptions.reminder'), '')}</Text>
          {translate('subscriptions.reminderInfo')}
        </Text>
      </SettingsPage>
      <Foot>
        <InlineError errorMessage={isMissing ? translate('subscriptions.selectAtleastOne') : undefined} />
        <BrandButton
          text={translate('subscriptions.save')}
          onSubmit={() => (chosen.length ? answer('SUBSCRIBED') : setIsMissing(true))}
          testId="saveConsent"
        />
        <View style={styles.others}>
          <BrandButton kind="quiet" text={translate('subscriptions.noThanks')} onSubmit={() => answer('NOT_SUBSCRIBED')} customContainerStyles={styles.other} />
          <BrandButton kind="quiet" text={translate('subscriptions.remindMeLater')} onSubmit={() => answer('SUBSCRIPTION_PENDING')} customContainerStyles={styles.other} />
        </View>
      </Foot>
    </View>
  )
}

/**
 * The two quiet buttons grow to fill their row, and wrap onto separate lines when they do not fit
 * side by side.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  others: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.ms },
  other: { flexGrow: 1 },
})
