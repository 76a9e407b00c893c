import type { LotRecord } from '../../../lots/lotRecord'
import type { BidEligibility } from '../../../services/bidEligibleMapper'
import { memberApi } from '../../../services/memberApi'
import { authStore } from '../../../state/member/authStore'

/** The number of everybody whose own account does not stand yet: there is nobody to ask about. */
export const UNKNOWN_MEMBER = 1

/** Asks whether the signed-in member may bid on a lot. */
export async function checkEligibility({ lotNumber, lotCountry }: LotRecord): Promise<BidEligibility> {
  const { memberId = UNKNOWN_MEMBER } = authStore.getUserDetails()
  if (memberId === UNKNOWN_MEMBER) return {}
  return (await memberApi.getBidEligibility({ lotNumber, memberId, lotCountry })).data
}
