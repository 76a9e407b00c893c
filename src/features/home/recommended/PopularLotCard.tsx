import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { PopularLot } from '../../../services/lotListRecords'
import { Icon } from '../../../ui/Icon'
import { Picture } from '../../../ui/Picture'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'

export function PopularLotCard({ lot, onPress }: { lot: PopularLot; onPress: () => void }) {
  const { title, location, currentBid, currencyCode, illustration, lotNumber } = lot
  return (
    <Touchable
      role="link"
      onPress={onPress}
      style={({ pressed, hovered }) => [styles.card, hovered && styles.hovered, pressed && styles.pressed]}
      {...getTestProperty(`popularLot_${lotNumber}`)}
    >
      <View style={styles.frame}>
        <Icon name="car" size={48} color={theme.colors.borderStrong} />
        {illustration && <Picture source={illustration.uri} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />}
      </View>
      <View style={styles.words}>
        <Text variant="label" numberOfLines={2}>
          {ordinaryLetters.vehicle(title)}
        </Text>
        <Text variant="note" color="textMuted" numberOfLines={1}>
          {ordinaryLetters.place(location)}
        </Text>
        <View style={styles.bid}>
          <Text variant="bodyStrong" figures>
            {i18n.formatCurrency(currentBid ?? 0, currencyCode)}
          </Text>
          <Text variant="note" color="textMuted">
            {i18n.translate('sortOptions.CurrentBid')}
          </Text>
        </View>
      </View>
    </Touchable>
  )
}

const { colors, radii, shadows, spacing } = theme

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexBasis: 160, maxWidth: 320, overflow: 'hidden', borderRadius: radii.card, backgroundColor: colors.surface, ...shadows.low },
  hovered: { ...shadows.middle },
  pressed: { opacity: 0.8 },
  frame: { aspectRatio: 4 / 3, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.sunken },
  words: { flexGrow: 1, padding: spacing.ms, gap: 2 },
  bid: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', alignContent: 'flex-end', columnGap: 6 },
})
