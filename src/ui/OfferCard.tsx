/*
 * Draws a pressable card that acts as one radio button: a head row with the mark, the title and
 * the price, then the points below. It keeps no state of its own. A press only calls `onPress`,
 * and the card looks chosen once its owner passes `chosen` back as true.
 */
import { StyleSheet, View } from 'react-native'
import { CheckedPoints, type CheckedPoint } from './CheckedPoints'
import { RadioIcon } from './RadioIcon'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

interface OfferCardProps {
  title: string
  /** What is paid once beside the price. */
  note?: string
  /**
   * Without it `per` is neither drawn nor read out, as both places nest it in the price. Title
   * "Gold", price "$49", per "/yr" and note "$10 setup" are read as "Gold, $49/yr, $10 setup".
   */
  price?: string
  /** Behind the price: "/yr". */
  per?: string
  /** What one gets. */
  points: readonly CheckedPoint[]
  chosen: boolean
  onPress: () => void
  testId?: string
}

/** One of several things to buy, such as a membership, with its price and what it holds. */
export const OfferCard = ({ title, note, price, per, points, chosen, onPress, testId }: OfferCardProps) => (
  <Touchable
    role="radio"
    aria-checked={chosen}
    aria-label={[title, price && `${price}${per ?? ''}`, note].filter(Boolean).join(', ')}
    onPress={onPress}
    style={({ pressed }) => [styles.card, chosen && styles.chosen, pressed && styles.pressed]}
    {...(testId && getTestProperty(testId))}
  >
    <View style={styles.head}>
      <RadioIcon chosen={chosen} />
      <View style={styles.fill}>
        <Text variant="subheading">{title}</Text>
        {note && (
          <Text variant="note" color="textMuted">
            {note}
          </Text>
        )}
      </View>
      {price && (
        <Text variant="heading" figures>
          {price}
          {per && (
            <Text variant="small" color="textMuted" style={styles.per}>
              {per}
            </Text>
          )}
        </Text>
      )}
    </View>
    <CheckedPoints points={points} />
  </Touchable>
)

const { colors, radii, spacing } = theme

/**
 * The border is 2 wide even when transparent, so choosing a card changes its colour without moving
 * the content.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: radii.card,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: colors.surface,
    ...theme.shadows.low,
  },
  chosen: { borderColor: colors.chosen },
  pressed: { backgroundColor: colors.surfaceHovered },
  head: { flexDirection: 'row', gap: 12, marginBottom: spacing.xs },
  fill: { flex: 1 },
  per: { fontWeight: '500', letterSpacing: 0 },
})
