import { useEffect } from 'react'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { auctionActions } from '../../../state/lots/auctionActions'

/** The sales that the list of auctions has loaded; after a reload of the browser's page they are read anew. */
export function useSchedule() {
  const dispatch = useAppDispatch()
  const schedule = useAppState(({ auctions }) => auctions.data)
  const isLoading = useAppState(({ auctions }) => Boolean(auctions.isLoading))
  const isMissing = !schedule
  useEffect(() => {
    if (isMissing) void dispatch(auctionActions.getAuctions())
  }, [dispatch, isMissing])
  return { schedule, isLoading }
}
