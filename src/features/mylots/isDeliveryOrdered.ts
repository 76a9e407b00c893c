import type { DeferredAction } from '../../state/appState'
import { masterListActions } from './masterListActions'

/** What Lots Won says now about a lot's delivery; nothing when the list cannot be read, or does not go back so far. */
export const isDeliveryOrdered =
  (lotNumber: number): DeferredAction<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(masterListActions.getLotsWon()))) return undefined
    return getState().lotlist.lotswon?.results?.find((lot) => lot.lotNumber === lotNumber)?.deliveryOrdered
  }
