import { lotRecord, lotsImageMapper, type LotAnswer, type LotPicture, type LotRecord } from '../../lots/lotRecord'
import { memberApi } from '../../services/memberApi'
import { queryClient } from '../../services/queryClient'
import { isTablet } from '../../site/buildSettings'
import { appStateStore } from '../../state/appStateStore'
import { askLotsService } from './askLotsService'
import type { BidLadder } from './bidding/bidIncrementUtils'
import { lotAnswerOfParts } from './lotAnswerOfParts'
import { lotDetailsActions, type AddFacts, type LotParts, type MissingParts } from './lotDetailsActions'

/** What the services tell of a lot at one moment. */
export interface LotFacts {
  /** From which the rest was made. */
  answer: LotAnswer
  /** On tablets what the answer was made from. */
  parts?: LotParts
  lot: LotRecord
  /** The lot's video, if it has one, stands behind its pictures. */
  pictures: readonly LotPicture[]
  panoramas: NonNullable<LotAnswer['lotPanoramicImages']>
  ladder: BidLadder
  /** Asked for again with the next reading. */
  missing: MissingParts
}

/** The bands of the lot's country; where they cannot be had the built-in ones hold. */
async function loadLadder(lotCountry = ''): Promise<BidLadder> {
  const { siteConfig, auth } = appStateStore.getState()
  const { siteCode, countryCode } = siteConfig
  if (!auth.user?.isAuthenticated) return { countryCode }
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

interface Loading {
  /** What is known of the lot already; on tablets its figures alone are asked for anew. */
  known?: LotFacts
  /** Takes what comes later. */
  add?: AddFacts
}

/** The search index may know a price that holds no longer: once the bidding service has named it, that service alone is believed. */
function withoutOldPrice(parts: LotParts): LotParts {
  const details = { ...parts.details }
  for (const name of ['isBuyTodayLot', 'buyTodayBid'] as const) if (parts.bids && name in parts.bids) delete details[name]
  return { ...parts, details }
}

async function loadParts(lotNumber: number, { known, add = () => {} }: Loading): Promise<LotParts | undefined> {
  if (!known?.parts) return lotDetailsActions.getLotDetailsInfo(lotNumber, add)
  const missing: MissingParts = {}
  const [bids, images] = await Promise.all([
    lotDetailsActions.getDynamicLotDetails(lotNumber),
    known.missing.pictures ? lotDetailsActions.getLotImages(lotNumber, missing) : known.parts.images,
  ])
  return { details: known.parts.details, bids, images, missing }
}

/** Nothing when the services know no such lot. Phones ask the lots service, tablets those that it stands for. */
export async function loadLot(lotNumber: number, loading: Loading = {}): Promise<LotFacts | undefined> {
  const loaded = isTablet() ? await loadParts(lotNumber, loading) : undefined
  const parts = loaded && withoutOldPrice(loaded)
  const answer = isTablet() ? parts && lotAnswerOfParts(parts) : await askLotsService(lotNumber)
  if (answer?.lotDetails?.lotNumber !== lotNumber) return undefined
  const ladder = await loadLadder(answer.lotDetails.lotCountry)
  const { siteConfig, auth, appData } = appStateStore.getState()
  const viewer = {
    site: siteConfig,
    member: (auth.user?.isAuthenticated && auth.user) || {},
    saleHighlights: appData.saleHighLights ?? [],
  }
  return {
    answer,
    parts,
    lot: lotRecord(answer, viewer)!,
    pictures: lotsImageMapper(answer),
    panoramas: answer.lotPanoramicImages ?? {},
    ladder,
    missing: parts?.missing ?? {},
  }
}
