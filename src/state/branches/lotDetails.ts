/*
 * Keeps the state of the one open lot, assembled from answers that arrive separately.
 * `SET_CURRENT_LOT` names the lot, and the rows wrapped in `forCurrentLot` compare each answer
 * with that number before they lay its fields over the record. `GET_LOT_DETAILS` makes no such
 * comparison and replaces the record whole. Beside the record lie the bid and offer flags, the
 * delivery estimate and the list of lot numbers of the search the lot was opened from.
 */
import type { SearchContext } from '../../services/searchContext'
import { ACTION_TYPES as T } from '../actionTypes'
import type { LotDetailsState, ServiceRecord } from '../appState'
import { branchReducer, setField } from './branchReducer'

type Change = Partial<LotDetailsState>

/** Lays fields over the open lot's record. */
const inLot = (branch: LotDetailsState, fields: ServiceRecord): Change => ({ lotdetails: { ...branch.lotdetails, ...fields } })

/** Answers come one by one and late: one for a lot that is no longer open changes nothing. */
const forCurrentLot =
  (change: (branch: LotDetailsState, response: ServiceRecord) => Change | undefined) =>
  (branch: LotDetailsState, response?: ServiceRecord): Change | undefined =>
    branch.lotdetails && response && response.lotNumber === branch.currentLot ? change(branch, response) : undefined

const mergeIntoLot = forCurrentLot(inLot)
/**
 * A failed change ends on the opposite flag: `REMOVE_FROM_WATCH_FAILED` gives true, just as
 * `ADD_TO_WATCH_SUCCESS` does.
 */
const watched = (isLotWatched: boolean) => (branch: LotDetailsState) => inLot(branch, { isLotWatched })
/**
 * These empty objects are shared by every change that spreads them, so nobody may write into them.
 */
const NO_ANSWERS = { bidStatus: {}, buyitNowStatus: {}, error: null }

export const lotDetails = branchReducer('lotDetails', {
  // The record becomes an empty object, not null: `forCurrentLot` drops every answer while
  // `lotdetails` is null or undefined. `currentLot` is not reset here, so a number set before this
  // action still counts.
  [T.SET_LOADING_LOT_DETAILS]: () => ({
    ...NO_ANSWERS,
    lotdetails: {},
    deliveryEstimate: {},
    isLoading: true,
    isBidLoading: true,
    isMakeAnOfferLoading: false,
    isMakeAnOfferSuccess: false,
    isLotNotFound: false,
  }),
  [T.SET_CURRENT_LOT]: setField('currentLot'),
  // Ends both waits at once, whereas the static answer ends `isLoading` only and the dynamic one
  // `isBidLoading` only.
  [T.GET_LOT_DETAILS]: (_, lotdetails: ServiceRecord) => ({ ...NO_ANSWERS, lotdetails, isLoading: false, isBidLoading: false }),
  [T.LOAD_STATIC_LOT_DETAILS]: forCurrentLot((branch, lot) => ({ ...NO_ANSWERS, ...inLot(branch, lot), isLoading: false })),
  [T.LOAD_DYNAMIC_LOTDETAILS]: forCurrentLot((branch, lot) => ({ ...inLot(branch, lot), isBidLoading: false })),
  [T.LOAD_LOT_ADDITIONAL_DETAILS]: mergeIntoLot,
  [T.LOAD_CONDITIONAL_REPORT]: mergeIntoLot,
  [T.LOAD_OFFSITE_DETAILS]: mergeIntoLot,
  [T.LOAD_ADDITIONALINFO_NOTES]: mergeIntoLot,
  [T.LOAD_LOT_IMAGES]: forCurrentLot((branch, { imageUrls }) => ({
    ...NO_ANSWERS,
    ...inLot(branch, { lotLargeImageUrls: imageUrls }),
  })),
  [T.LOAD_PANORAMIC_IMAGES]: forCurrentLot((branch, { interiorImage, exteriorImage }) => ({
    ...NO_ANSWERS,
    ...inLot(branch, { interiorImage, exteriorImage }),
  })),
  // The law of this state wants a warning on every lot shown there.
  [T.LOAD_PROP_65_DETAILS]: forCurrentLot((branch, { data }) =>
    (data?.region || data?.stateCode) === 'CA' ? inLot(branch, { prop65Warning: true }) : undefined,
  ),
  [T.SET_MAKE_AN_OFFER_LOT]: forCurrentLot((branch, { isOfferPlaced, offerAmt }) => inLot(branch, { isOfferPlaced, offerAmt })),
  [T.SET_LOT_NOT_FOUND]: forCurrentLot(() => ({ isLotNotFound: true, isLoading: false })),

  [T.SET_LOADER_BIDDING]: () => ({ ...NO_ANSWERS, isLoading: false, isBidLoading: true }),
  [T.SET_BID_LOADING]: setField('isBidLoading'),
  [T.UPDATE_BUYITNOW_FAILED]: (_, buyitNowStatus: ServiceRecord) => ({ buyitNowStatus, isLoading: false, error: null }),
  [T.SET_MAKE_AN_OFFER_SUBMIT_LOADING]: setField('isMakeAnOfferLoading'),
  [T.MAKE_AN_OFFER_SUCCESS]: setField('isMakeAnOfferSuccess'),
  // Without a payload the flag is cleared.
  [T.INVALID_USER]: (_, invalidUser: boolean = false) => ({ invalidUser }),

  [T.ADD_TO_WATCH_SUCCESS]: watched(true),
  [T.REMOVE_FROM_WATCH_FAILED]: watched(true),
  [T.ADD_TO_WATCH_FAILED]: watched(false),
  [T.REMOVE_FROM_WATCH_SUCCESS]: watched(false),
  // The pane beside an emptied watch list shows no lot.
  [T.REMOVE_LAST_ITEM_FROM_WATCH]: () => ({ lotdetails: { isLotWatched: false } }),

  [T.SET_SEARCH_CONTEXT]: (_, response: { searchContext?: SearchContext }) => ({ searchContext: response.searchContext }),
  // Further lot numbers go to the end: [1, 2] and [3] become [1, 2, 3]. A payload without a list
  // empties the list, while an empty list leaves the numbers as they are. Without a stored context
  // nothing changes.
  [T.UPDATE_SEARCH_CONTEXT]: ({ searchContext }, response?: { searchContext?: SearchContext }) => {
    const more = response?.searchContext?.lotIds
    return searchContext && { searchContext: { ...searchContext, lotIds: more ? [...searchContext.lotIds, ...more] : [] } }
  },
  [T.UPDATE_SEARCH_CONTEXT_LOTS]: ({ searchContext }, lotNumber: number) =>
    searchContext && { searchContext: { ...searchContext, lotIds: searchContext.lotIds.filter((id) => id !== lotNumber) } },

  [T.CLEAR_LOT_DELIVERY_ESTIMATE]: () => ({ deliveryEstimate: null }),
  // The zip and yard come from the action itself, not from the answer. An answer without
  // `estimates` still ends the wait, with `error` null and no estimate fields.
  [T.GET_LOT_DELIVERY_ESTIMATE]: ({ lotdetails }, response: ServiceRecord | undefined, { zip, yardNumber }) => {
    if (!lotdetails || !response) return
    // `errorObject` is taken out so that it is stored under `error` and not twice.
    const { errorObject = null, ...estimate } = response.estimates ?? {}
    return {
      deliveryEstimate: {
        ...estimate,
        error: errorObject,
        isLoading: false,
        zip: zip as string,
        yardNumber: yardNumber as number,
      },
    }
  },
})
