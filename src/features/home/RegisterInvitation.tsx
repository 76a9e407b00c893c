import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { rowOfWords } from '../../i18n/readingOrder'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import type { SiteDefinition } from '../../site/siteDefinition'
import { appStateStore } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { BrandLogo } from '../../ui/BrandLogo'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty, goToRegister } from '../../ui/uiUtils'

function handleRegister({ enableNewRegistration }: SiteDefinition, navigator: Navigator) {
  const { externalLinks = {} } = appStateStore.getState().settings
  if (enableNewRegistration) navigator.push('REGISTRATION_NEW')
  else goToRegister({ navigator, externalLinks })
}

/** On a ground of its own colour the main button would be lost. */
const WAY_IN = theme.colors.primary === theme.colors.brand ? 'quiet' : 'main'

/** The first words to a newcomer: what there is to win, and the way in. */
export function RegisterInvitation({ site, navigator }: { site: SiteDefinition; navigator: Navigator }) {
  const banner = site.homeBannerKey ?? 'general.home.banner'
  const wide = isTablet()
  return (
    <View style={[styles.banner, wide && styles.wideBanner]}>
      <View style={[styles.mark, wide && styles.wideMark]} aria-hidden>
        <BrandLogo markOnly size={wide ? 440 : 220} color={theme.colors.onBrand} />
      </View>
      {/* One sentence over two lines. */}
      <View style={styles.words}>
        <Text variant={wide ? 'display' : 'title'} heading={2} style={styles.onBrand} {...getTestProperty('RegisterwithQarvel')}>
          {i18n.translate(`${banner}.1`).trim()}
        </Text>
        <Text style={styles.onBrand}>{i18n.translate(`${banner}.2`).trim()}</Text>
      </View>
      <View style={[styles.ways, wide && styles.wideWays]}>
        <BrandButton
          kind={WAY_IN}
          text={i18n.translate('registration.buttonDisplayText')}
          onSubmit={() => handleRegister(site, navigator)}
          customContainerStyles={wide && styles.wideWay}
          testId="RegisterNowButton"
        />
        <View style={[styles.signIn, rowOfWords()]}>
          <Text variant="small" style={styles.onBrand} {...getTestProperty('homeMessage_signin')}>
            {i18n.translate('general.haveAnAccount')}
          </Text>
          <Touchable role="link" onPress={() => navigator.push('SIGN_IN')} style={styles.link} testID="homeSignIn">
            <Text variant="label" style={[styles.onBrand, styles.underlined]}>
              {i18n.translate('general.homeMessageSign')} ›
            </Text>
          </Touchable>
        </View>
      </View>
    </View>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  banner: { overflow: 'hidden', gap: spacing.md, padding: spacing.lg, paddingBottom: spacing.sm, borderRadius: radii.card, backgroundColor: colors.brand },
  wideBanner: { minHeight: 296, justifyContent: 'center', gap: spacing.lg, padding: spacing.xxl, paddingBottom: spacing.xxl },
  mark: { position: 'absolute', right: -60, top: -60, opacity: 0.12 },
  wideMark: { right: -40, top: -72 },
  words: { maxWidth: 560, gap: spacing.sm },
  onBrand: { color: colors.onBrand },
  ways: { gap: spacing.xs },
  wideWays: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.lg },
  wideWay: { minWidth: 224 },
  signIn: { flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: spacing.sm },
  link: { minHeight: theme.target, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
})
