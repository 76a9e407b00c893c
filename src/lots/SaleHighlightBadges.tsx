/*
 * Shows the highlights of a lot or sale as a row of round signs, letters first and then pictures.
 * `chooseHighlightBadges` decides from the icon codes which ones appear, in what order and how
 * many; the highlights are then searched by the same codes for the name and the explanation that a
 * press opens. A letter can do without its highlight, but a picture cannot, as its name and image
 * come from there.
 */
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { highlightExplanation } from '../i18n/highlightExplanation'
import { highlightName } from '../i18n/highlightName'
import { showAlert } from '../platform/alert'
import type { SiteDefinition } from '../site/siteDefinition'
import { Icon } from '../ui/Icon'
import { RoundSign, RoundSigns, SIGN_SIZE } from '../ui/RoundSign'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'
import { getTestProperty } from '../ui/uiUtils'
import { chooseHighlightBadges } from './chooseHighlightBadges'

interface SaleHighlight {
  /**
   * The link to `saleIcons`: a highlight is used only if its code was chosen from there, and of
   * two with the same code the first counts.
   */
  code: string
  description?: string
  notes?: string
  smallIconUrl?: string
}

interface SaleHighlightBadgesProps {
  /**
   * Their order does not matter, since the badges follow the order of the tables in
   * `chooseHighlightBadges`.
   */
  saleIcons: readonly string[]
  saleHighLights: readonly SaleHighlight[]
  siteConfig: SiteDefinition
  onLotPage?: boolean
  /** Behind a name of ordinary size. */
  isSmall?: boolean
}

/**
 * Missing notes become an empty text before they are passed on.
 */
const explain = ({ description, notes = '' }: SaleHighlight) => showAlert(highlightName(description), highlightExplanation(notes))

/**
 * What is special about a lot or a sale, as round letters that explain themselves when pressed. They stand beside a title,
 * on a picture or behind the name of a sale.
 */
export function SaleHighlightBadges({ saleIcons, saleHighLights, siteConfig, onLotPage, isSmall }: SaleHighlightBadgesProps) {
  // A site that does not set the flag shows pictures; on the lot page the flag has no effect.
  const chosen = chooseHighlightBadges(saleIcons, !!siteConfig.hidesPictureBadges, onLotPage)
  const highlightOf = (code: string) => saleHighLights.find((highlight) => highlight.code === code)
  // An empty list in `flatMap` adds nothing, so a picture code without a highlight drops out here.
  const pictures = chosen.pictures.flatMap((code) => highlightOf(code) ?? [])
  // Counted after that, so it tells what is really drawn: no letters and two picture codes, one of
  // them without a highlight, make 0 + 1 = 1.
  const isAlone = chosen.letters.length + pictures.length === 1
  return (
    <RoundSigns>
      {chosen.letters.map(({ code, letter, circle, ink, slanted }) => {
        // Where this finds nothing the letter still shows, but its label is the letter itself and
        // it has no press handler.
        const highlight = highlightOf(code)
        return (
          <RoundSign
            key={code}
            label={highlight ? highlightName(highlight.description) : letter}
            onPress={highlight && (() => explain(highlight))}
            isAlone={isAlone}
          >
            {(pressed) => (
              <View style={[styles.circle, isSmall && styles.small, { backgroundColor: circle }, pressed && styles.pressed]}>
                <Text style={[styles.letter, isSmall && styles.smallLetter, { color: ink }, slanted && styles.slanted]} {...getTestProperty('LiveAuctionSaleIcon')}>
                  {letter}
                </Text>
              </View>
            )}
          </RoundSign>
        )
      })}
      {pictures.map((highlight) => (
        <RoundSign key={highlight.code} label={highlightName(highlight.description)} onPress={() => explain(highlight)} isAlone={isAlone}>
          {(pressed) => (
            <View style={pressed && styles.faded} {...getTestProperty('LiveAuctionSaleIconImage')}>
              {highlight.code === 'MUNT' ? (
                <Icon name="water" size={SIGN_SIZE} color={theme.tones.info.solid} />
              ) : (
                <Image source={highlight.smallIconUrl} accessibilityLabel="" contentFit="contain" style={styles.picture} />
              )}
            </View>
          )}
        </RoundSign>
      ))}
    </RoundSigns>
  )
}

/**
 * In a list of styles the later one wins: `small` overrides the size of `circle`, and `pressed`
 * the badge's own colour.
 */
const styles = StyleSheet.create({
  circle: { width: SIGN_SIZE, height: SIGN_SIZE, borderRadius: SIGN_SIZE / 2, alignItems: 'center', justifyContent: 'center' },
  small: { width: 18, height: 18 },
  pressed: { backgroundColor: theme.colors.textDisabled },
  faded: { opacity: 0.5 },
  letter: { fontSize: 13, lineHeight: 16, fontWeight: '700' },
  smallLetter: { fontSize: 11 },
  slanted: { fontWeight: '800', fontStyle: 'italic' },
  picture: { width: SIGN_SIZE, height: SIGN_SIZE },
})
