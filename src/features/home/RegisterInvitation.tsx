/*
 * Greets a newcomer with a picture, a two-part text, a button to register and a link to sign in.
 * On a phone these stand below one another; on a tablet the same tree is laid out as a row, by
 * adding the wide styles after the basic ones. The texts come from the site's banner key.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { rowOfWords } from '../../i18n/readingOrder'
import type { Navigator } from '../../shell/Navigator'
import { openRegistration } from '../../shell/openRegistration'
import { isTablet } from '../../site/buildSettings'
import type { SiteDefinition } from '../../site/siteDefinition'
import { BrandButton } from '../../ui/BrandButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { WelcomeScene } from './WelcomeScene'

/** The first words to a newcomer: what there is to win, and the way in. */
export function RegisterInvitation({ site, navigator }: { site: SiteDefinition; navigator: Navigator }) {
  // The stem of two text keys: without a key of its own, a site reads `general.home.banner.1` as
  // the heading and `general.home.banner.2` as the line below. A new stem therefore needs both
  // texts.
  const banner = site.homeBannerKey ?? 'general.home.banner'
  // Asks for the kind of device and not the window's width, so the arrangement does not change
  // when the window does.
  const isWide = isTablet()
  return (
    <View style={[styles.card, isWide && styles.wideCard]}>
      <WelcomeScene style={isWide ? styles.widePicture : styles.picture} />
      <View style={[styles.content, isWide && styles.wideContent]}>
        {/* One sentence over two lines. */}
        <View style={[styles.words, isWide && styles.grows]}>
          <Text variant="title" heading={2} {...getTestProperty('RegisterwithQarvel')}>
            {i18n.translate(`${banner}.1`).trim()}
          </Text>
          <Text color="textMuted">{i18n.translate(`${banner}.2`).trim()}</Text>
        </View>
        <View style={styles.ways}>
          <BrandButton
            text={i18n.translate('registration.buttonDisplayText')}
            onSubmit={() => openRegistration(navigator)}
            testId="RegisterNowButton"
          />
          <View style={[styles.signIn, rowOfWords()]}>
            <Text variant="small" color="textMuted" {...getTestProperty('homeMessage_signin')}>
              {i18n.translate('general.haveAnAccount')}
            </Text>
            <Touchable role="link" onPress={() => navigator.push('SIGN_IN')} style={styles.link} testID="homeSignIn">
              <Text variant="action" color="link">
                {i18n.translate('general.homeMessageSign')} ›
              </Text>
            </Touchable>
          </View>
        </View>
      </View>
    </View>
  )
}

const { colors, radii, spacing } = theme

/**
 * The wide styles override the basic ones only where they name the same property, so their order
 * in the arrays above matters. `wideContent` replaces the gap and the bottom padding but keeps the
 * top padding of `content`. `widePicture` sets no height, as the row stretches its children.
 * `overflow: 'hidden'` clips the picture to the card's round corners. `signIn` names no direction,
 * because `rowOfWords()` is merged in after it.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: radii.card, backgroundColor: colors.surface, ...theme.shadows.low },
  wideCard: { minHeight: 160, flexDirection: 'row' },
  picture: { width: '100%', height: 116 },
  widePicture: { width: '30%' },
  content: { gap: spacing.ms, padding: spacing.md, paddingBottom: spacing.xs },
  wideContent: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
  words: { gap: spacing.xs },
  grows: { flex: 1 },
  ways: { gap: spacing.ms },
  signIn: { flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: spacing.sm },
  link: { minHeight: theme.target, justifyContent: 'center', paddingRight: spacing.sm },
})
