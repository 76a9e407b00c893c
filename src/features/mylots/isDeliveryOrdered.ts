import type { DeferredAction } from '../../state/appState'
import { masterListActions } from './masterListActions'

/** What Lots Won says now about a lot's delivery; nothing where the list does not go back so far. Fails when it cannot be read. */
export const isDeliveryOrdered =
  (lotNumber: number): DeferredAction<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const read = () => dispatch(masterListActions.getLotsWon())
    // The list is read anew by itself when the connection is back, which overtakes the first reading.
    if (!(await read()) && !(await read())) throw new Error('Lots Won could not be read')
    const lot = getState().lotlist.lotswon?.results?.find((row) => row.lotNumber === lotNumber)
    return lot && !!lot.deliveryOrdered
  }
