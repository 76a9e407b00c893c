/*
 * Signs a member in by user name and password or by biometrics, and leads others to password
 * recovery or registration. Both ways of signing in pass through `ask` from useSignIn, which also
 * supplies the refusal shown on top. The site settings decide the labels, limits and rules of the
 * fields, and the opening properties decide whether registration is offered. The form does not
 * navigate after a sign-in; that is left to whoever shows it.
 */
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { rowOfWords } from '../../i18n/readingOrder'
import type { TextKey } from '../../i18n/textKey'
import { openLink } from '../../platform/openLink'
import type { SignIn } from '../../services/secureMds'
import type { Navigator } from '../../shell/Navigator'
import { openRegistration } from '../../shell/openRegistration'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { trackingActions } from '../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { earlierSignIn } from '../../state/member/earlierSignIn'
import { BrandButton } from '../../ui/BrandButton'
import { Banner } from '../../ui/Banner'
import { Form } from '../../ui/form/Form'
import { useFormAnswers } from '../../ui/form/useFormAnswers'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useAnnouncement } from '../../ui/useAnnouncement'
import { signInFields } from './signInRules'
import { signInWithBiometrics } from './signInWithBiometrics'
import { nameOfMethod } from './useBiometricMethod'
import { useSignIn } from './useSignIn'

export interface SignInOpening {
  /** Whoever comes from one of these is on the way to something else than a registration. */
  fromRegistration?: boolean
  fromAuctions?: boolean
  fromLotDetails?: boolean
}

interface SignInFormProps extends SignInOpening {
  navigator: Navigator
  isModal?: boolean
  /** Part of the home screen: asks for nothing by itself. */
  fromDashboard?: boolean
}

/**
 * Keyed by site code. A code that is not listed, or a missing one looked up as "", gets the
 * default text in the markup.
 */
const NEWCOMER: Record<string, TextKey> = { DEZUVI: 'registration.newToVyrda', WRKHUS: 'registration.newToWreckhaven' }

/** User name and password, the device's own way to sign in, and the ways out for those who have neither. */
export function SignInForm(props: SignInFormProps) {
  const { navigator, isModal, fromDashboard, fromRegistration, fromAuctions, fromLotDetails } = props
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const isLocked = useAppState((state) => state.auth.isAccountLocked)
  // Fills in the user name to start with. It may be missing, which becomes an empty string below,
  // so that the field starts with text either way.
  const savedName = useAppState((state) => state.settings.user)
  const links = useAppState((state) => state.settings.externalLinks)
  // `method` is empty when there is no biometric sign-in to offer, and the button for it is then
  // left out.
  const { method, refusal, ask } = useSignIn(fromDashboard)
  const { nameLabel, nameLimit, passwordRules } = signInFields(site)

  // Passes the text while the account is locked and false otherwise, in the same words as the
  // banner.
  useAnnouncement(isLocked && i18n.translate('Account.Unlock'))
  const form = useFormAnswers({ username: String(savedName ?? ''), password: '' })

  // Neither call is awaited: `remember` starts right after the login is sent and does not depend
  // on its outcome.
  function signIn(credentials: SignIn) {
    void ask(AuthActions.login(credentials))
    void earlierSignIn.remember()
  }

  // Does nothing when the settings hold no address for the page.
  const openPasswordPage = () => links?.forgotPassword && void openLink(links.forgotPassword)
  // Shares its page with `unlock`, but records the click as a forgotten password.
  function recoverPassword() {
    openPasswordPage()
    dispatch(trackingActions.trackForgotPasswordClick())
  }
  // Opens the same page from the banner of a locked account, and clears the stored error response
  // in place of tracking a click.
  function unlock() {
    openPasswordPage()
    dispatch(AuthActions.clearSignInErrorResponse())
  }

  // Chooses between two ways into registration. A modal on a site with the new registration hands
  // over a deep link and then dismisses itself. Everything else uses openRegistration, including a
  // modal on a site without the new registration.
  function register() {
    if (fromDashboard) {
      // Logged only from the home screen; elsewhere the button sends no event from here.
      const fromScreenForAnalytics = 'fromNoAuthDashboardOrSignInScreen'
      analyticsUtils.logEventToGoogleAnalytics('REGISTRATION_NEW', { fromScreenForAnalytics })
    }
    if (isModal && site.enableNewRegistration) {
      // The link is handed over before the modal is dismissed, and the return keeps
      // openRegistration from opening a second registration.
      navigator.handleDeepLink({ link: 'REGISTRATION_NEW_2' })
      return navigator.dismissModal()
    }
    // Names HOME as the screen to go back to, wherever the form was shown.
    openRegistration(navigator, { backScreen: 'HOME', fromSignIn: true })
  }

  return (
    <View style={styles.form}>
      {refusal && <Banner tone="danger" text={refusal} style={styles.refusal} testId="signInRefusal" />}
      {isLocked && (
        <View role="alert">
          <Banner tone="danger" text={i18n.translate('Account.Unlock')} onPress={unlock} style={styles.refusal} testId="unlockAccount" />
        </View>
      )}
      <Form
        form={form}
        fields={[
          {
            name: 'username',
            kind: 'code',
            label: i18n.translate(nameLabel),
            required: true,
            rules: ['isMaxLength:80'],
            input: { maxLength: nameLimit, keyboardType: 'email-address', autoCompleteType: 'username', textContentType: 'username' },
            testId: 'usernameField',
          },
          {
            name: 'password',
            kind: 'password',
            label: i18n.translate('signin.password'),
            required: true,
            rules: passwordRules,
            testId: 'passwordField',
          },
        ]}
        submitText={i18n.translate('sidebar.signIn')}
        onSubmit={signIn}
        testId="signInSubmit"
      />
      {method && (
        <BrandButton
          kind="quiet"
          icon={method === 'FaceID' ? 'face' : 'fingerprint'}
          text={fillText('signin.loginWith', { method: nameOfMethod(method) })}
          onSubmit={() => void ask(signInWithBiometrics(method))}
          testId="signInWithBiometrics"
        />
      )}
      <BrandButton
        kind="plain"
        text={i18n.translate(site.isGlobalStack ? 'signin.forgotPasswordGStack' : 'signin.forgotPassword')}
        onSubmit={recoverPassword}
        testId="forgotPassword"
      />
      {!fromRegistration && !fromAuctions && !fromLotDetails && (
        <View style={[styles.register, rowOfWords()]}>
          <Text color="textMuted">{i18n.translate(NEWCOMER[site.siteCode ?? ''] ?? 'registration.newToQarvel').trim()}</Text>
          <BrandButton
            kind="plain"
            text={i18n.translate('registration.buttonDisplayText')}
            onSubmit={register}
            customContainerStyles={styles.registerNow}
            testId="registerNow"
          />
        </View>
      )}
    </View>
  )
}

const { colors, spacing } = theme

/**
 * `register` sets no direction of its own: rowOfWords() comes after it in the style array, so its
 * values win where both set the same one.
 */
const styles = StyleSheet.create({
  form: { gap: spacing.sm },
  refusal: { marginBottom: spacing.sm },
  register: {
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  registerNow: { paddingHorizontal: spacing.sm },
})
