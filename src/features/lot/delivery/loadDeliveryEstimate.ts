import { i18n } from '../../../i18n/i18n'
import type { DeliveryEstimate } from '../../../services/lotBiddingConverter'
import { mcs } from '../../../services/mcs'
import { memberApi } from '../../../services/memberApi'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { LotRecord } from '../lotRecord'

/** Prices the way of a lot to a ZIP code or a British postcode. */
export async function loadDeliveryEstimate(
  code: string,
  { lotNumber, yardNumber = 1 }: LotRecord,
  { estimates }: SiteDefinition,
): Promise<DeliveryEstimate['estimates']> {
  const isBritish = estimates?.configType === 'UK'
  // The quote service knows the first half of a postcode.
  const zip = isBritish && code.length >= 5 ? i18n.formatZipCodeUK(code) : code
  const answer = isBritish
    ? await memberApi.getDeliveryQuoteUK(zip, lotNumber, yardNumber)
    : await mcs.getLotDeliveryEstimate(zip, lotNumber, yardNumber)
  return answer?.data?.estimates ?? { errorObject: 'global.requestFailed' }
}
