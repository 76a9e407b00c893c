import { ACTION_TYPES } from '../../../state/actionTypes'
import type { DeferredAction } from '../../../state/appState'
import type { BidOutcome } from './bidOutcome'

const TRACKING = {
  prelimBid: ACTION_TYPES.TRACK_PRELIM_BID_EVENT,
  buyItNow: ACTION_TYPES.TRACK_BUYIT_NOW_EVENT,
  makeAnOffer: ACTION_TYPES.TRACK_MAKE_AN_OFFER_EVENT,
}

/** The global stack places these bids, though somebody else holds the higher maximum. */
const PLACED_BUT_LOST = ['PRELIM_BID03', 'PRELIM_BID04']

export const bidActions = {
  /** Tells analytics of a bid, a purchase or an offer, and counts the first bid on a lot among the member's bids. */
  setBidActionResponseFromStore:
    (outcome: BidOutcome, kind: keyof typeof TRACKING, request: object, neverBid = false): DeferredAction =>
    (dispatch) => {
      dispatch({ type: TRACKING[kind], response: request })
      const isPlaced =
        outcome.result === 'done' ||
        (outcome.result === 'refused' && PLACED_BUT_LOST.includes(String(outcome.code)))
      if (neverBid && isPlaced) dispatch({ type: ACTION_TYPES.INCREMENT_MYBIDS_COUNT })
    },
}
