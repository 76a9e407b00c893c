import type { LotAnswer } from '../../../lots/lotRecord'
import { apiHandler } from '../../../services/apiHandler'
import { LOTS_API_PATHS } from '../../../services/lotsApiPaths'

/** Whether the signed-in member has bought a lot: the truth after a purchase whose answer was lost or refused. */
export async function ownsLot(lotNumber: number): Promise<boolean> {
  const { data } = await apiHandler.post<LotAnswer>(LOTS_API_PATHS.lotDetails, { lotNumber }, { timeout: 30_000 })
  return Boolean(data?.lotDetails?.isLotOwner)
}
