import type { LotRecord } from '../../../lots/lotRecord'
import { logFailure } from '../../../platform/logFailure'
import { memberApi } from '../../../services/memberApi'
import { appStateStore } from '../../../state/appStateStore'
import { acceptedOffers } from './acceptedOffers'

type Offer = Pick<LotRecord, 'lotNumber' | 'isOfferPlaced' | 'offerAmt'>

/** The member's own offer on a lot; a lot whose offer cannot be asked for counts as one without. */
export async function loadOffer(lotNumber: number): Promise<Offer> {
  try {
    // The service that knows the offers takes no member of the global stack.
    const { isGlobalStack } = appStateStore.getState().siteConfig
    const offerAmt = (isGlobalStack ? acceptedOffers.get(lotNumber) : (await memberApi.getOfferForLot(lotNumber)).data?.offerAmount) ?? 0
    return { lotNumber, isOfferPlaced: offerAmt !== 0, offerAmt }
  } catch (error) {
    logFailure('The offer on a lot could not be read', error)
    return { lotNumber, isOfferPlaced: false }
  }
}
