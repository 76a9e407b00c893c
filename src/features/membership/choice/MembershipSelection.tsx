/*
 * Draws one card per offer inside a radio group; it holds no state, so another card is marked only
 * once the parent passes a new code.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { OfferCard } from '../../../ui/OfferCard'
import { theme } from '../../../ui/theme'
import type { MembershipOffer } from './membershipOffers'

interface MembershipSelectionProps {
  /**
   * Shown in the given order. Product codes must be unique, since they serve as React keys.
   */
  offers: readonly MembershipOffer[]
  /** Product code. */
  chosen: string
  /**
   * Gets the code of the pressed card; a press on the chosen one is not filtered out here.
   */
  onChoose: (productCode: string) => void
}

/** The memberships under each other, with what each is good for. */
export const MembershipSelection = ({ offers, chosen, onChoose }: MembershipSelectionProps) => (
  <View role="radiogroup" aria-label={i18n.translate('membership.selectMembership')} style={styles.list}>
    {offers.map(({ product: { productCode }, name, price, term, note, benefits }) => (
      <OfferCard
        key={productCode}
        title={name}
        note={note}
        price={price}
        per={term && `/${term}`}
        points={benefits}
        chosen={productCode === chosen}
        onPress={() => onChoose(productCode)}
        testId={`membership_${productCode}`}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({
  list: { gap: theme.spacing.md },
})
