/*
 * Shows cards of settings that read their values from the store and dispatch each change straight
 * back, so the page keeps no draft except the ZIP code, which `useDefaultZip` holds until it is
 * saved. What appears depends on the site and the member: the ZIP code and radius are missing
 * where the site has no postcodes, the biometric switch needs a signed-in member and a device that
 * can recognise its owner, and the legal links need a list in the site's definition.
 */
import { useRef } from 'react'
import { Pressable, StyleSheet, type TextInput } from 'react-native'
import { countText } from '../../../i18n/countText'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { TIME_ZONES } from '../../../i18n/timeZones'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { openWebLink } from '../../../state/site/openWebLink'
import { settingsActions } from '../../../state/site/settingsActions'
import { Card } from '../../../ui/Card'
import { ChoiceLine } from '../../../ui/ChoiceLine'
import { LineItem } from '../../../ui/LineItem'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { enrollBiometrics } from '../signInWithBiometrics'
import { nameOfMethod, useBiometricMethod } from '../useBiometricMethod'
import { SettingsPage } from './SettingsPage'
import { SwitchLine } from './SwitchLine'
import { useDefaultZip } from './useDefaultZip'

/**
 * In miles, and both the key and the source of the text of each choice. The first one also serves
 * as the radius when neither the member nor the site has set any.
 */
const RADII = [50, 100, 150, 200, 500, 1000, 2000]
/**
 * `Number` lets a radius held as text be counted like a numeric one: "500" and 500 give the same
 * words.
 */
const inMiles = (radius: number | string) => countText('settings.radiusInMiles', Number(radius))

/** The application's own settings; each holds from the moment it is changed. */
export function General({ isTablet }: ScreenProps<'GENERAL'> & { isTablet?: boolean }) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  // These defaults stand in only for undefined. Without a zone of the member's own the site's is
  // shown as chosen, or an empty text when the site has none either.
  const { useLocalTime, userTimeZone = site.defaultTimeZone ?? '', userTooltips = false, biometricEnroll = false } = useAppState(
    (state) => state.settings,
  )
  const isMember = useAppState((state) => !!state.auth.user?.isAuthenticated)
  const biometricMethod = useBiometricMethod()

  // Switching biometrics on goes through `enrollBiometrics`, which sets `biometricEnroll` only
  // once the password has been stored behind them, so a refusal leaves the value false. Switching
  // them off asks for no proof and is dispatched directly.
  return (
    <SettingsPage title={isTablet ? i18n.translate('settings.general') : undefined} testId="generalSettings">
      {!site.hasNoPostcodes && (
        <Card lines>
          <DefaultZipLine />
          <RadiusLine />
        </Card>
      )}
      <Card lines>
        <SwitchLine
          label={i18n.translate('settings.useLocalAuctionsTime')}
          value={useLocalTime}
          onChange={(on) => dispatch(settingsActions.toggleLocalTime(on, site.defaultTimeZone))}
          testId="useLocalTime"
        />
        <ChoiceLine
          text={i18n.translate('settings.timezone')}
          options={Object.keys(TIME_ZONES).map((zone) => ({ key: zone, text: zone }))}
          chosen={userTimeZone}
          onChoose={(zone) => dispatch(settingsActions.setUserTimeZone(zone))}
          disabled={useLocalTime}
          testId="timeZone"
        />
      </Card>
      <Card lines>
        {isMember && biometricMethod && (
          <SwitchLine
            label={fillText('biometricLoginWith', { method: nameOfMethod(biometricMethod) })}
            value={biometricEnroll}
            onChange={(on) => void dispatch(on ? enrollBiometrics(biometricMethod) : AuthActions.bioMetricEnroll(false))}
            testId="biometricSignIn"
          />
        )}
        <SwitchLine
          label={i18n.translate('settings.tooltips')}
          value={userTooltips}
          onChange={(on) => dispatch(settingsActions.toggleTooltips(on))}
          testId="tooltips"
        />
      </Card>
      {!!site.legalLinks?.length && (
        <Card lines>
          {site.legalLinks.map((key) => (
            <LineItem key={key} text={i18n.translateIfKnown(`settings.${key}`)} endIcon="open" onPress={() => openWebLink(key)} testId={key} />
          ))}
        </Card>
      )}
      <Text variant="caption" color="textMuted" center testID="appVersion">
        {site.appVersion}
      </Text>
    </SettingsPage>
  )
}

/**
 * Leaving the field and submitting it both save. When one follows the other, the second finds
 * nothing unsaved and dispatches nothing.
 */
function DefaultZipLine() {
  const site = useAppState((state) => state.siteConfig)
  const { zip, change, save } = useDefaultZip()
  const label = i18n.translate('settings.defaultZipCode')
  const field = useRef<TextInput>(null)
  return (
    // A finger finds the whole line.
    <Pressable accessible={false} tabIndex={-1} onPress={() => field.current?.focus()} style={styles.zip}>
      <Text style={styles.zipLabel}>{label}</Text>
      <TextInputField
        ref={field}
        aria-label={label}
        inputText={zip}
        onChange={change}
        onBlur={save}
        onSubmitEditing={save}
        maxLength={10}
        keyboardType={site.zipKeyboardType === 'numeric' ? 'number-pad' : 'default'}
        autoCapitalize="characters"
        autoCorrect={false}
        width={120}
        height={40}
        customStyles={styles.zipText}
        testId="defaultZipCode"
      />
    </Pressable>
  )
}

function RadiusLine() {
  const dispatch = useAppDispatch()
  // The member's radius wins over the site's, and 50 stands in when both are null or undefined.
  // With no choice of the member and 100 from the site, 100 is marked.
  const radius = useAppState(({ settings, siteConfig }) => settings.userDefaultMiles ?? siteConfig.defaultLocationMiles ?? RADII[0])
  return (
    <ChoiceLine
      text={i18n.translate('settings.defaultSearchRadius')}
      options={RADII.map((miles) => ({ key: miles, text: inMiles(miles) }))}
      chosen={radius}
      onChoose={(miles) => dispatch(settingsActions.setDefaultMiles(miles))}
      testId="defaultRadius"
    />
  )
}

const styles = StyleSheet.create({
  zip: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.md, paddingVertical: theme.spacing.sm, paddingHorizontal: theme.spacing.md },
  zipLabel: { flex: 1, fontWeight: '500' },
  zipText: { textAlign: 'right', fontWeight: '500', fontVariant: ['tabular-nums'] },
})
