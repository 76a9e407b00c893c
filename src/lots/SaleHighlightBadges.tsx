import { Image } from 'expo-image'
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { commonUtils } from '../i18n/commonUtils'
import { highlightExplanation } from '../i18n/highlightExplanation'
import { i18n } from '../i18n/i18n'
import { showAlert } from '../platform/alert'
import type { SiteDefinition } from '../site/siteDefinition'
import { Icon } from '../ui/Icon'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'
import { Touchable } from '../ui/Touchable'
import { getTestProperty } from '../ui/uiUtils'
import { chooseHighlightBadges } from './highlightBadges'

interface SaleHighlight {
  code: string
  description?: string
  notes?: string
  smallIconUrl?: string
}

interface SaleHighlightBadgesProps {
  saleIcons: readonly string[]
  saleHighLights: readonly SaleHighlight[]
  siteConfig: SiteDefinition
  /** Style of a letter's circle. */
  customStyle?: StyleProp<ViewStyle>
  /** Style of the letter. */
  customFontStyle?: StyleProp<TextStyle>
  onLotPage?: boolean
}

/** The service still sends a scheme's former name. */
const nameOf = ({ description = '' }: SaleHighlight) =>
  i18n.trServiceData(description.toLowerCase() === 'motability' ? 'EX-MOTABILITY' : description)

const explain = (highlight: SaleHighlight) => showAlert(nameOf(highlight), highlightExplanation(highlight.notes ?? ''))

/** What is special about a lot, as round badges that explain themselves when pressed. */
export function SaleHighlightBadges(props: SaleHighlightBadgesProps) {
  const { saleIcons, saleHighLights, siteConfig, customStyle, customFontStyle, onLotPage } = props
  const { letters, pictures } = chooseHighlightBadges(saleIcons, commonUtils.isUKCompany(siteConfig), onLotPage)
  const highlightOf = (code: string) => saleHighLights.find((highlight) => highlight.code === code)
  return (
    <View style={styles.row}>
      {letters.map(({ code, letter, circle, ink, slanted }) => {
        const highlight = highlightOf(code)
        return (
          <Touchable
            key={code}
            aria-label={highlight ? nameOf(highlight) : letter}
            disabled={!highlight}
            onPress={() => highlight && explain(highlight)}
            style={styles.target}
          >
            {({ pressed }) => (
              <View style={[styles.circle, { backgroundColor: circle }, customStyle, pressed && styles.pressed]}>
                <Text
                  style={[styles.letter, { color: ink }, slanted && styles.slanted, customFontStyle]}
                  {...getTestProperty('LiveAuctionSaleIcon')}
                >
                  {letter}
                </Text>
              </View>
            )}
          </Touchable>
        )
      })}
      {pictures.map((code) => {
        const highlight = highlightOf(code)
        if (!highlight) return null
        return (
          <Touchable
            key={code}
            aria-label={nameOf(highlight)}
            onPress={() => explain(highlight)}
            style={({ pressed }) => [styles.target, pressed && styles.faded]}
            {...getTestProperty('LiveAuctionSaleIconImage')}
          >
            {code === 'MUNT' ? (
              <Icon name="water" size={24} color={theme.tones.info.solid} />
            ) : (
              <Image source={highlight.smallIconUrl} accessibilityLabel="" contentFit="contain" style={styles.picture} />
            )}
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  // Fingers need more room than the badges take: the targets reach into the space around the row.
  row: { flexDirection: 'row', marginHorizontal: 3, marginVertical: -8 },
  target: { minHeight: theme.target, paddingHorizontal: 2, justifyContent: 'center' },
  circle: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  pressed: { backgroundColor: theme.colors.textDisabled },
  faded: { opacity: 0.5 },
  letter: { fontSize: 16, lineHeight: 20, fontWeight: '700' },
  slanted: { fontWeight: '800', fontStyle: 'italic' },
  picture: { width: 26, height: 26 },
})
