/*
 * Draws one popular lot as a card with picture, title, place, lot number and current bid. The
 * whole card is one link that calls onPress, and the sale badges lie over the picture as a layer
 * of their own. Site and badge definitions come from the app state, everything else from the lot.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { lotNumberText } from '../../../lots/lotNumberText'
import { SaleHighlightBadges } from '../../../lots/SaleHighlightBadges'
import type { PopularLot } from '../../../services/lotListRecords'
import { useAppState } from '../../../state/appStateStore'
import { Icon } from '../../../ui/Icon'
import { Picture } from '../../../ui/Picture'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'

/** A lot to look at, not to compare. */
export function PopularLotCard({ lot, onPress }: { lot: PopularLot; onPress: () => void }) {
  // Without icon codes the list is empty and the badge layer is not drawn at all.
  const { title, location, currentBid, currencyCode, illustration, lotNumber, iconCodes = [] } = lot
  const site = useAppState((state) => state.siteConfig)
  // The fallback covers the time before the sale highlights are in the store.
  const saleHighLights = useAppState((state) => state.appData.saleHighLights) ?? []
  // The badges stand beside the link, not within it, so that they can take presses of their own.
  // Their layer covers the picture, but box-none makes the layer itself let presses through, so
  // the picture between the badges still opens the lot. The car icon lies under the picture and
  // shows when there is none or until it has loaded. The picture has an empty label because the
  // title below already names the lot. A lot without a bid shows an amount of 0.
  return (
    <View style={styles.card}>
      <Touchable
        role="link"
        onPress={onPress}
        style={({ pressed, hovered }) => [styles.press, (pressed || hovered) && styles.touched]}
        {...getTestProperty(`popularLot_${lotNumber}`)}
      >
        <View style={styles.frame}>
          <Icon name="car" size={48} color={theme.colors.borderStrong} />
          {illustration && <Picture source={illustration.uri} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />}
        </View>
        <View style={styles.words}>
          <Text variant="label">{ordinaryLetters.vehicle(title)}</Text>
          <View style={styles.facts}>
            {[ordinaryLetters.place(location), lotNumberText(lotNumber)].map((fact) => (
              <Text key={fact} variant="note" color="textMuted">
                {fact}
              </Text>
            ))}
          </View>
          <View style={styles.bid}>
            <Text figures style={styles.price}>
              {i18n.formatCurrency(currentBid ?? 0, currencyCode)}
            </Text>
            <Text variant="note" color="textMuted">
              {i18n.translate('sortOptions.CurrentBid')}
            </Text>
          </View>
        </View>
      </Touchable>
      {iconCodes.length > 0 && (
        <View style={styles.letters} pointerEvents="box-none">
          <SaleHighlightBadges saleIcons={iconCodes} saleHighLights={saleHighLights} siteConfig={site} />
        </View>
      )}
    </View>
  )
}

const { colors, radii, shadows } = theme

/**
 * The layer of the badges repeats the 4:3 ratio of the frame and must change together with it: on
 * a card 200 wide both are 150 high, and flex-end puts the badges at the bottom of those 150. The
 * press area, the words and the bid all grow, so spare height in a taller line of cards ends up
 * above the price.
 */
const styles = StyleSheet.create({
  card: { flex: 1, overflow: 'hidden', borderRadius: radii.card, backgroundColor: colors.surface, ...shadows.low },
  press: { flex: 1 },
  touched: { backgroundColor: colors.surfaceHovered },
  frame: { aspectRatio: 4 / 3, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.sunken },
  // Over the lower edge of the picture, whose height follows from the width of the card.
  letters: { position: 'absolute', top: 0, left: 0, width: '100%', aspectRatio: 4 / 3, justifyContent: 'flex-end', padding: 8 },
  words: { flex: 1, paddingTop: 10, paddingHorizontal: 12, paddingBottom: 12, gap: 2 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  // Prices of a line of cards stand in line.
  bid: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', alignContent: 'flex-end', columnGap: 6 },
  price: { fontSize: 17, lineHeight: 24, fontWeight: '700', letterSpacing: -0.3 },
})
