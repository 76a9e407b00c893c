import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useEffect, useState, type ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { readDevicePosition } from '../../../platform/devicePosition'
import type { PopularLot } from '../../../services/lotListRecords'
import { memberApi } from '../../../services/memberApi'
import type { Navigator } from '../../../shell/Navigator'
import { useQueryScope } from '../../../shell/useQueryScope'
import { isTablet } from '../../../site/buildSettings'
import { describeFailure } from '../../../state/messages/errorActions'
import { EmptyState } from '../../../ui/EmptyState'
import { ErrorState } from '../../../ui/ErrorState'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { NamedGroup } from '../NamedGroup'
import { EditLocation } from './EditLocation'
import { PopularLotCard } from './PopularLotCard'
import { popularLotList } from './popularLotList'
import { usePlace } from './usePlace'

const { translate } = i18n

/** Lots that many look at, near a place that the member can change. */
export function PopularLotsNearYou({ navigator }: { navigator: Navigator }) {
  const { place, isChosen, choose, findHere } = usePlace()
  const [isEditing, setIsEditing] = useState(false)

  // Whoever refuses sees the lots near the site's usual place.
  useEffect(() => {
    if (!isChosen) void readDevicePosition().then(findHere, () => {})
  }, [isChosen, findHere])

  const { data: lots, error, isFetching, refetch } = useQuery({
    ...useQueryScope('popularLots', place.latitude, place.longitude),
    queryFn: async () => (await memberApi.getPopularLots(place)).data,
    placeholderData: keepPreviousData,
  })

  function open({ lotNumber }: PopularLot) {
    if (isTablet()) navigator.push('RECOMMENDED_LOT_DETAILS', { lots: lots ?? [], activeLot: lotNumber })
    else navigator.push('LOTDETAILS', { id: lotNumber, list: popularLotList(lots ?? []) })
  }

  const edit = () => setIsEditing(true)
  return (
    <NamedGroup
      name={translate('recommended.PopNearYou')}
      headEnd={
        <Text variant="action" color="link" role="button" onPress={edit} style={styles.edit} testID="editLocation">
          {translate('recommended.editLocation')}
        </Text>
      }
    >
      {lots?.length ? (
        <CardGrid>
          {lots.map((lot) => (
            <PopularLotCard key={lot.lotNumber} lot={lot} onPress={() => open(lot)} />
          ))}
        </CardGrid>
      ) : lots ? (
        <EmptyState icon="car" title={translate('recommended.noLots')} actionText={translate('recommended.editLocation')} onAction={edit} />
      ) : isFetching ? (
        <View role="status" aria-label={translate('global.loading')}>
          <CardGrid>
            {[0, 1, 2, 3, 4, 5].map((card) => (
              <Skeleton key={card} style={styles.bones} />
            ))}
          </CardGrid>
        </View>
      ) : (
        <ErrorState title={describeFailure(error)} onRetry={() => void refetch()} />
      )}
      {isEditing && <EditLocation place={place} onChoose={choose} onClose={() => setIsEditing(false)} />}
    </NamedGroup>
  )
}

/** Two cards in a line on phones, elsewhere as many whole ones as have room. */
function CardGrid({ children }: { children: readonly ReactElement[] }) {
  const [width, setWidth] = useState(0)
  const count = isTablet() ? Math.max(2, Math.floor((width + GAP) / (CARD_WIDTH + GAP))) : 2
  return (
    <View style={styles.cards} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && children.map((card) => (
        <View key={card.key} style={{ width: Math.floor((width - GAP * (count - 1)) / count) }}>
          {card}
        </View>
      ))}
    </View>
  )
}

const { spacing, radii } = theme

const CARD_WIDTH = 190
const GAP = spacing.ms

const styles = StyleSheet.create({
  edit: { paddingVertical: 10, marginVertical: -10 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  bones: { height: 240, borderRadius: radii.card },
})
