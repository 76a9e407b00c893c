import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { SITE_CODES } from '../../site/appConstants'
import { useAppState } from '../../state/appStateStore'
import { BrandLogo } from '../../ui/BrandLogo'
import { Card } from '../../ui/Card'
import { FormPage } from '../../ui/form/FormPage'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    ABOUTUS: {}
  }
}

const TEXTS: Record<string, TextKey> = { WRKHUS: 'aboutus.text.wh', DEZUVI: 'aboutus.text.vy', QXVLFI: 'aboutus.text.wh.fi' }

/** Who is behind the application. */
export function Aboutus() {
  const siteCode = useAppState(({ siteConfig }) => siteConfig.siteCode) ?? ''
  const [headline = '', ...paragraphs] = i18n.translate(TEXTS[siteCode] ?? 'aboutus.text').split(/\n+/)
  return (
    <FormPage testId="aboutUs">
      {siteCode !== SITE_CODES.QXVLFI && (
        <View style={styles.banner} aria-hidden>
          <BrandLogo size={44} color={theme.colors.onBrand} />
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
  banner: { height: 160, alignItems: 'center', justifyContent: 'center', borderRadius: theme.radii.card, backgroundColor: theme.colors.brand },
})
