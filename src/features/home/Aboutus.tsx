/*
 * Shows a text about the application, chosen by site, under a decorative banner with the logo. One
 * translated string supplies both the headline and the paragraphs, so its line breaks decide the
 * layout.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import type { SiteCode } from '../../site/siteDefinition'
import { useAppState } from '../../state/appStateStore'
import { BrandLogo } from '../../ui/BrandLogo'
import { Card } from '../../ui/Card'
import { FormPage } from '../../ui/form/FormPage'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { WelcomeScene } from './WelcomeScene'

/**
 * Only sites that differ from the general page need an entry; the others get `aboutus.text` with
 * the banner.
 */
const PAGES: Partial<Record<SiteCode, { text: TextKey; hasNoBanner?: true }>> = {
  WRKHUS: { text: 'aboutus.text.wh' },
  DEZUVI: { text: 'aboutus.text.vy' },
  QXVLFI: { text: 'aboutus.text.wh.fi', hasNoBanner: true },
}

/** Who is behind the application. */
export function Aboutus() {
  const siteCode = useAppState(({ siteConfig }) => siteConfig.siteCode)
  const { text, hasNoBanner } = (siteCode && PAGES[siteCode]) ?? { text: 'aboutus.text' }
  // The first line becomes the headline and a run of line breaks counts as one: `A\n\nB\nC` gives
  // headline A and paragraphs B and C. Paragraphs are their own keys below, so no two in a text
  // may be the same.
  const [headline = '', ...paragraphs] = i18n.translate(text).split(/\n+/)
  return (
    <FormPage testId="aboutUs">
      {!hasNoBanner && (
        <View style={styles.banner} aria-hidden>
          <WelcomeScene style={StyleSheet.absoluteFill} />
          <View style={styles.logo}>
            <BrandLogo size={28} />
          </View>
        </View>
      )}
      <Card>
        <Text variant="heading" heading={2}>
          {headline}
        </Text>
        {paragraphs.map((paragraph) => (
          <Text key={paragraph}>{paragraph}</Text>
        ))}
      </Card>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  banner: { height: 180, justifyContent: 'flex-end', overflow: 'hidden', borderRadius: theme.radii.card },
  logo: { alignSelf: 'flex-start', margin: theme.spacing.ms, paddingVertical: theme.spacing.sm, paddingHorizontal: theme.spacing.ms, borderRadius: theme.radii.control, backgroundColor: theme.colors.surface },
})
