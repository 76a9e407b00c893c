import type { LotRecord } from '../../../lots/lotRecord'
import type { DeliveryEstimate } from '../../../services/lotBiddingConverter'
import { mcs } from '../../../services/mcs'
import { memberApi } from '../../../services/memberApi'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { outwardCode } from './deliveryCode'

/**
 * Prices the way of a lot to a ZIP code or a British postcode. A British lot whose delivery is ordered has the price of
 * that order, unless it is asked for another address.
 */
export async function loadDeliveryEstimate(
  typed: string,
  { lotNumber, yardNumber = 1 }: Pick<LotRecord, 'lotNumber' | 'yardNumber'>,
  { estimates }: SiteDefinition,
  isNewAddress = true,
): Promise<DeliveryEstimate['estimates']> {
  const code = typed.toUpperCase()
  const answer = estimates?.configType === 'UK'
    ? await memberApi.getDeliveryQuoteUK(outwardCode(code), lotNumber, yardNumber, isNewAddress)
    : await mcs.getLotDeliveryEstimate(code, lotNumber, yardNumber)
  return answer?.data?.estimates ?? { errorObject: 'global.requestFailed' }
}
