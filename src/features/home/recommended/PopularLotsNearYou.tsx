/*
 * Fetches the popular lots near the current place and shows them as cards, with a sheet to change
 * that place. The place comes from usePlace and is part of the query key, so another choice in the
 * sheet fetches anew by itself. A pressed card opens the lot.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { PopularLot } from '../../../services/lotListRecords'
import { memberApi } from '../../../services/memberApi'
import type { Navigator } from '../../../shell/Navigator'
import { useQueryScope } from '../../../shell/useQueryScope'
import { isTablet } from '../../../site/buildSettings'
import { EmptyState } from '../../../ui/EmptyState'
import { ErrorState } from '../../../ui/ErrorState'
import { EditLocation } from './EditLocation'
import { PopularLotCard } from './PopularLotCard'
import { popularLotList } from './popularLotList'
import { PopularLotsGroup } from './PopularLotsGroup'
import { usePlace } from './usePlace'

const { translate } = i18n

/** Lots that many look at, near a place that the member can change. */
export function PopularLotsNearYou({ navigator, inLine }: { navigator: Navigator; inLine: number }) {
  const { place, isOwn, choose, findDevice } = usePlace()
  const [isEditing, setIsEditing] = useState(false)

  // Whoever refuses sees the lots near the site's usual place.
  useEffect(() => {
    // Asks for the device's position only while the place is not the member's own; a failure is
    // dropped without a message.
    if (!isOwn) findDevice().catch(() => {})
  }, [isOwn, findDevice])

  // The lots of the former place stay in sight until those of the new one arrive, so skeletons
  // appear only when there is nothing to show yet.
  const { data: lots, error, isFetching, refetch } = useQuery({
    ...useQueryScope('popularLots', place.latitude, place.longitude),
    queryFn: async () => (await memberApi.getPopularLots(place)).data,
    placeholderData: keepPreviousData,
  })

  // A tablet gets the list with the pressed lot chosen, other devices the page of the lot with the
  // list to step through.
  function open({ lotNumber }: PopularLot) {
    if (isTablet()) navigator.push('RECOMMENDED_LOT_DETAILS', { lots: lots ?? [], activeLot: lotNumber })
    else navigator.push('LOTDETAILS', { id: lotNumber, list: popularLotList(lots ?? []) })
  }

  const edit = () => setIsEditing(true)
  // With lots at hand, or during a first load or a retry, the children are false and the group
  // falls back on its cards or skeletons.
  return (
    <>
      <PopularLotsGroup
        inLine={inLine}
        cards={lots?.map((lot) => (
          <PopularLotCard key={lot.lotNumber} lot={lot} onPress={() => open(lot)} />
        ))}
        onEditLocation={edit}
      >
        {lots?.length === 0 ? (
          <EmptyState icon="car" title={translate('recommended.noLots')} actionText={translate('recommended.editLocation')} onAction={edit} />
        ) : (
          !lots && !isFetching && <ErrorState failure={error} onRetry={() => void refetch()} />
        )}
      </PopularLotsGroup>
      {isEditing && <EditLocation place={place} onChoose={choose} findDevice={findDevice} onClose={() => setIsEditing(false)} />}
    </>
  )
}
