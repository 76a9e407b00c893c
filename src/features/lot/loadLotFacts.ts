import { apiHandler } from '../../services/apiHandler'
import { LOTS_API_PATHS } from '../../services/lotsApiPaths'
import { memberApi } from '../../services/memberApi'
import { queryClient } from '../../services/queryClient'
import { appStateStore } from '../../state/appStateStore'
import type { BidLadder } from './bidding/bidIncrementUtils'
import { lotRecord, lotsImageMapper, type LotAnswer, type LotPicture, type LotRecord } from './lotRecord'

/** What the services tell of a lot at one moment. */
export interface LotFacts {
  lot: LotRecord
  /** The lot's video, if it has one, stands behind its pictures. */
  pictures: readonly LotPicture[]
  panoramas: NonNullable<LotAnswer['lotPanoramicImages']>
  ladder: BidLadder
}

/** The bands of the lot's country; where they cannot be had the built-in ones hold. */
async function loadLadder(lotCountry = ''): Promise<BidLadder> {
  const { siteConfig, auth } = appStateStore.getState()
  const { siteCode, countryCode, enableCad } = siteConfig
  if (!enableCad || !auth.user?.isAuthenticated) return { countryCode }
  try {
    const increments = await queryClient.fetchQuery({
      queryKey: ['bidIncrements', siteCode, lotCountry],
      queryFn: async () => (await memberApi.getBidIncrementsFromApi(lotCountry)).data,
      staleTime: Infinity,
      retry: false,
    })
    return { countryCode, increments: Array.isArray(increments) && increments.length ? increments : undefined }
  } catch {
    return { countryCode }
  }
}

/** Nothing when the service knows no such lot. */
export async function loadLotFacts(lotNumber: number): Promise<LotFacts | undefined> {
  const { data } = await apiHandler.post<LotAnswer>(LOTS_API_PATHS.lotDetails, { lotNumber }, { timeout: 30_000 })
  if (data?.lotDetails?.lotNumber !== lotNumber) return undefined
  const ladder = await loadLadder(data.lotDetails.lotCountry)
  const { siteConfig, auth, appData } = appStateStore.getState()
  const isAuthenticated = Boolean(auth.user?.isAuthenticated)
  const viewer = {
    site: siteConfig,
    isAuthenticated,
    member: (isAuthenticated && auth.user) || {},
    saleHighlights: appData.saleHighLights ?? [],
  }
  return {
    lot: lotRecord(data, viewer)!,
    pictures: lotsImageMapper(data),
    panoramas: data.lotPanoramicImages ?? {},
    ladder,
  }
}
