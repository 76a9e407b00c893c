import type { LotRecord } from '../../../lots/lotRecord'
import { logFailure } from '../../../platform/logFailure'
import { memberApi } from '../../../services/memberApi'
import { appStateStore } from '../../../state/appStateStore'

type Offer = Pick<LotRecord, 'lotNumber' | 'isOfferPlaced' | 'offerAmt'>

/** The member's own offer on a lot; a lot whose offer cannot be asked for counts as one without. */
export async function loadOffer(lotNumber: number): Promise<Offer> {
  const { user } = appStateStore.getState().auth
  if (!user?.isAuthenticated || !user.memberId) return { lotNumber, isOfferPlaced: false }
  try {
    const offerAmt = (await memberApi.getOfferForLot(lotNumber, user.memberId)).data?.offerAmount ?? 0
    return { lotNumber, isOfferPlaced: offerAmt !== 0, offerAmt }
  } catch (error) {
    logFailure('The offer on a lot could not be read', error)
    return { lotNumber, isOfferPlaced: false }
  }
}
