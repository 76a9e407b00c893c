import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { Icon } from '../../../ui/Icon'
import { RadioIcon } from '../../../ui/RadioIcon'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import type { Benefit, MembershipOffer } from './membershipOffers'

interface MembershipSelectionProps {
  offers: readonly MembershipOffer[]
  /** Product code. */
  chosen: string
  onChoose: (productCode: string) => void
}

/** The memberships under each other, with what each is good for. */
export const MembershipSelection = ({ offers, chosen, onChoose }: MembershipSelectionProps) => (
  <View role="radiogroup" aria-label={i18n.translate('membership.selectMembership')} style={styles.list}>
    {offers.map((offer) => {
      const { productCode } = offer.product
      return <MembershipCard key={productCode} offer={offer} isChosen={productCode === chosen} onPress={() => onChoose(productCode)} />
    })}
  </View>
)

interface MembershipCardProps {
  offer: MembershipOffer
  isChosen: boolean
  onPress: () => void
}

function MembershipCard({ offer: { product, name, price, term, note, benefits }, isChosen, onPress }: MembershipCardProps) {
  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      aria-label={`${name}, ${price}${term ? `/${term}` : ''}`}
      onPress={onPress}
      style={({ pressed }) => [styles.card, isChosen && styles.chosen, pressed && styles.pressed]}
      testID={`membership_${product.productCode}`}
    >
      <View style={styles.head}>
        <RadioIcon chosen={isChosen} />
        <View style={styles.words}>
          <Text variant="subheading">{name}</Text>
          {note && (
            <Text variant="note" color="textMuted">
              {note}
            </Text>
          )}
        </View>
        <Text variant="heading" figures>
          {price}
          {term && (
            <Text variant="small" color="textMuted">
              /{term}
            </Text>
          )}
        </Text>
      </View>
      <Benefits benefits={benefits} />
    </Touchable>
  )
}

/** What a membership is good for. */
export const Benefits = ({ benefits }: { benefits: readonly Benefit[] }) => (
  <View style={styles.benefits}>
    {benefits.map(({ title, text }) => (
      <View key={text} style={styles.benefit}>
        <Icon name="check" size={18} color={theme.tones.success.text} />
        <Text variant="small" style={styles.words}>
          {title && <Text variant="label">{`${title}: `}</Text>}
          {text}
        </Text>
      </View>
    ))}
  </View>
)

const { colors, radii, shadows, spacing } = theme

const BORDER = 2

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  card: {
    gap: spacing.ms,
    padding: spacing.md,
    borderWidth: BORDER,
    borderColor: colors.surface,
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    ...shadows.low,
  },
  chosen: { borderColor: colors.chosen },
  pressed: { opacity: 0.85 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.ms },
  words: { flex: 1 },
  benefits: { gap: spacing.sm },
  benefit: { flexDirection: 'row', gap: spacing.sm },
})
