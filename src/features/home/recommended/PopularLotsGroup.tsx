import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { LOT_GAP } from '../homeShape'
import { NamedGroup } from '../NamedGroup'

const { translate } = i18n

/** As many as a phone has in sight. */
const LINES_OF_BONES = 3

interface PopularLotsGroupProps {
  /** How many cards stand in a line. */
  inLine: number
  /** Left out while the lots are on their way: bones stand for them. */
  cards?: readonly ReactElement[]
  onEditLocation?: () => void
  /** In place of the cards. */
  children?: ReactNode
}

/** Popular lots under their name. It has its whole shape before the first lot is there. */
export const PopularLotsGroup = ({ inLine, cards, onEditLocation, children }: PopularLotsGroupProps) => (
  <NamedGroup
    name={translate('recommended.PopNearYou')}
    headEnd={
      <Text variant="action" color="link" role="button" onPress={onEditLocation} style={styles.edit} testID="editLocation">
        {translate('recommended.editLocation')}
      </Text>
    }
  >
    {children || (
      <View style={styles.cards} {...(!cards && { role: 'status', 'aria-label': translate('global.loading') })}>
        {(cards ?? Array.from({ length: LINES_OF_BONES * inLine }, (_, card) => <CardBones key={card} />)).map((card) => (
          <View key={card.key} style={[styles.place, { width: `${Math.floor(10_000 / inLine) / 100}%` }]}>
            {card}
          </View>
        ))}
      </View>
    )}
  </NamedGroup>
)

const CardBones = () => (
  <View style={styles.card}>
    <Skeleton style={styles.picture} />
    <View style={styles.words}>
      <Skeleton style={styles.title} />
      <Skeleton style={styles.fact} />
      <Skeleton style={styles.price} />
    </View>
  </View>
)

const { radii, colors, shadows } = theme

const styles = StyleSheet.create({
  edit: { paddingVertical: 10, marginVertical: -10 },
  // Each card has half of the gap at either side: the width needs no measuring.
  cards: { flexDirection: 'row', flexWrap: 'wrap', rowGap: LOT_GAP, marginHorizontal: -LOT_GAP / 2 },
  place: { paddingHorizontal: LOT_GAP / 2 },
  card: { overflow: 'hidden', borderRadius: radii.card, backgroundColor: colors.surface, ...shadows.low },
  picture: { aspectRatio: 4 / 3, borderRadius: 0 },
  words: { height: 126, gap: 10, padding: 12 },
  title: { height: 14 },
  fact: { width: '60%', height: 14 },
  price: { width: '50%', height: 20, marginTop: 'auto' },
})
