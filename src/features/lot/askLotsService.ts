import type { LotAnswer } from '../../lots/lotRecord'
import { apiHandler } from '../../services/apiHandler'
import { LOTS_API_PATHS } from '../../services/lotsApiPaths'

/** The one service that knows everything about a lot. */
export const askLotsService = async (lotNumber: number): Promise<LotAnswer> =>
  (await apiHandler.post<LotAnswer>(LOTS_API_PATHS.lotDetails, { lotNumber }, { timeout: 30_000 })).data
