/*
 * Shows a lot in short form and leads on to another application for the rest. The view takes the
 * site configuration and the sale highlights from the app state, and useLotShape tells it whether
 * picture and facts stand side by side or one below the other. A press on the button in the card
 * runs showInVyrda, which tries a deep link into the installed application first and otherwise
 * opens a link taken from appInfo for the platform.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { TextName } from '../../i18n/textKey'
import type { LotRecord } from '../../lots/lotRecord'
import { SaleHighlightBadges } from '../../lots/SaleHighlightBadges'
import { device } from '../../platform/device'
import { openLink } from '../../platform/openLink'
import { appInfo } from '../../site/buildSettings'
import { useAppState } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { Card } from '../../ui/Card'
import { FactPairs } from '../../ui/FactPairs'
import { Icon } from '../../ui/Icon'
import { Picture } from '../../ui/Picture'
import { pictureFit } from '../../ui/pictureFit'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useLotShape } from './useLotShape'

/** In the third brand's application, or where it can be had. */
async function showInVyrda(lotNumber: number) {
  // The web never tries the deep link, because the first condition already fails there. Elsewhere
  // the result of openLink decides: a truthy one ends the function, anything falsy goes on to the
  // link below.
  if (!device.isWeb && (await openLink(`vyrdaapp://LOTDETAILS/${lotNumber}`))) return
  // Everything but iOS takes the second map, so the web ends up there as well.
  const pages = device.platformName === 'ios' ? appInfo.iOSAppURLMap : appInfo.andrAppURLMap
  void openLink(pages.DEZUVI)
}

/** A lot that the third brand sells: there it has its page, here only the way to it. */
export function VyrdaLotTopView({ lot, picture }: { lot: LotRecord; picture?: string }) {
  const site = useAppState((state) => state.siteConfig)
  // The empty list is supplied outside the selector. Made inside, it would be a new array on each
  // call, so the selector's result would never equal the one before.
  const saleHighLights = useAppState((state) => state.appData.saleHighLights) ?? []
  // Renamed because the prop picture is already the image source. This one is the style of the
  // picture's box, and the placeholder uses it too, so the layout stays the same without an image.
  const { isBeside, picture: slide } = useLotShape()
  const text = (name: TextName<'lotdetails.staticVyrdalotview'>) => i18n.translate(`lotdetails.staticVyrdalotview.${name}`)
  return (
    <ScrollView style={styles.page} contentContainerStyle={isBeside && styles.beside} testID="vyrdaLot">
      {picture ? (
        <Picture source={picture} accessibilityLabel="" contentFit={pictureFit(slide)} style={slide} />
      ) : (
        <View style={[styles.missing, slide]}>
          <Icon name="camera" size={48} color={theme.colors.textDisabled} />
        </View>
      )}
      <View style={[styles.content, isBeside && styles.rest]}>
        <View style={styles.names}>
          <Text variant="title" heading={2} style={styles.name}>
            {ordinaryLetters.vehicle(lot.lotDescription ?? '')}
          </Text>
          <SaleHighlightBadges onLotPage saleIcons={['SITE-VY']} saleHighLights={saleHighLights} siteConfig={site} />
        </View>
        <FactPairs
          facts={[
            { name: i18n.translate('sortOptions.LotNumber'), value: String(lot.lotNumber) },
            { name: i18n.translate('lotdetails.lotInfo.vin'), value: lot.vin },
          ]}
        />
        <Card outlined title={text('headText')}>
          <Text color="textMuted">{text('vyrdaInfo')}</Text>
          <BrandButton text={i18n.translate('global.viewOnVyrda')} onSubmit={() => void showInVyrda(lot.lotNumber)} testId="viewOnVyrda" />
        </Card>
      </View>
    </ScrollView>
  )
}

/**
 * Has to stand above the styles, which are created as soon as the module loads; the component
 * reads both only when it renders.
 */
const { colors, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  beside: { flexDirection: 'row', alignItems: 'flex-start' },
  rest: { flex: 1 },
  missing: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.sunken },
  content: { width: '100%', maxWidth: theme.readableWidth, gap: spacing.md, padding: spacing.md },
  names: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  name: { flex: 1 },
})
