/*
 * Frames the sign-in form as a screen and leaves once the store says that sign-in is complete.
 * SignInForm starts the sign-in; this screen just watches the resulting state, so it closes the
 * same way whichever method was used. Tablets get a picture beside the form, other devices a brand
 * banner above it.
 */
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import type { ScreenProps } from '../../shell/screenProperties'
import { isTablet } from '../../site/buildSettings'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { BrandLogo } from '../../ui/BrandLogo'
import { Scene } from '../../ui/scenes/Scene'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { SignInForm, type SignInOpening } from './SignInForm'
import { isSignInComplete } from './signInRules'

/**
 * Merges three screen names into the shell's ScreenProperties, so that ScreenProps knows what each
 * may be opened with. All three take the same properties.
 */
declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    SIGN_IN: SignInOpening
    SIGN_IN_2: SignInOpening
    SIGN_IN_MODAL: SignInOpening
  }
}

/** Closes by itself once a member is signed in. */
export function SignIn(props: ScreenProps<'SIGN_IN' | 'SIGN_IN_2' | 'SIGN_IN_MODAL'>) {
  const { navigator, isModal, fromRegistration } = props
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  // Asks isSignInComplete, which also looks at the site, and not merely whether a user exists.
  const isComplete = useAppState((state) => isSignInComplete(state.auth.user, state.siteConfig))

  // Runs on mount. `void` keeps the effect from returning the dispatch result, which React would
  // take for a cleanup function.
  useEffect(() => void dispatch(AuthActions.forgetRefusal()), [dispatch])

  // Also fires on mount, so a screen opened when sign-in is already complete leaves at once. The
  // modal case is tested first: a modal that came from registration dismisses the modals and does
  // not pop to the root.
  useEffect(() => {
    if (!isComplete) return
    if (isModal) navigator.dismissAllModals()
    else if (fromRegistration) navigator.popToRoot()
    else navigator.pop()
  }, [isComplete, isModal, fromRegistration, navigator])

  const wide = isTablet()
  // Shown once in either layout: under the heading on a tablet, in the banner elsewhere.
  const description = i18n.translate('signin.description')
  return (
    <View style={[styles.screen, wide && styles.row]}>
      {wide ? (
        <View style={styles.picture} aria-hidden>
          <Scene file={require('../../ui/scenes/intro-auctions.webp')} style={StyleSheet.absoluteFill} />
          <BrandLogo size={28} color={colors.inverse} />
        </View>
      ) : (
        <View style={styles.banner}>
          <View style={styles.mark} aria-hidden>
            <BrandLogo markOnly size={220} color={colors.onBrand} />
          </View>
          <BrandLogo size={28} color={colors.onBrand} />
          <Text style={styles.onBrand}>{description}</Text>
        </View>
      )}
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={[styles.content, wide && styles.centered, { paddingBottom: bottom + theme.spacing.lg }]}
      >
        <View style={styles.column}>
          <View style={styles.words}>
            <Text variant="title" heading={2}>
              {i18n.translate('signin.memberSignIn')}
            </Text>
            {wide && <Text color="textMuted">{description}</Text>}
          </View>
          <SignInForm {...props} />
        </View>
      </ScrollView>
    </View>
  )
}

/**
 * Can stand below the component because the styles are read when it renders, after the module has
 * run.
 */
const { colors, spacing } = theme

/**
 * On a tablet 1000 wide the picture takes 420 and the scroll area the other 580, in which the
 * column stops growing at 440. The banner hides its overflow to crop the large mark, which is
 * placed partly outside it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  row: { flexDirection: 'row' },
  banner: { overflow: 'hidden', gap: spacing.sm, paddingHorizontal: spacing.lg, paddingTop: spacing.md, paddingBottom: spacing.lg, backgroundColor: colors.brand },
  onBrand: { color: colors.onBrand },
  mark: { position: 'absolute', right: -60, top: -70, opacity: 0.12 },
  picture: { width: '42%', padding: spacing.lg, backgroundColor: colors.sunken },
  scroll: { flex: 1 },
  content: { padding: spacing.lg },
  centered: { flexGrow: 1, justifyContent: 'center' },
  column: { width: '100%', maxWidth: 440, alignSelf: 'center', gap: spacing.md },
  words: { gap: spacing.xs },
})
