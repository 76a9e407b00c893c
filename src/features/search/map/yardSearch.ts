import { logFailure } from '../../../platform/logFailure'
import type { LotListItem } from '../../../services/lotListRecords'
import { memberApi } from '../../../services/memberApi'
import { searchApi } from '../../../services/searchApi'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { appStateStore } from '../../../state/appStateStore'
import { refreshBids } from '../../../state/branches/lotRows'
import { indexRequest } from '../indexRequest'
import { limitCount } from '../rewriteFreeText'
import type { SearchQuery } from '../searchQuery'

/** The yards of a search, each with how much it found there. */
export async function loadYardCounts(query: SearchQuery) {
  const { data } = await searchApi.getSolrResults({ ...indexRequest(query, appStateStore.getState()), latlngFacets: true })
  return data.mapMarkers ?? []
}

/** The same search in one yard, by the days of its sales. */
export const searchInYard = (query: SearchQuery, yardNumber: number, { isGlobalStack }: SiteDefinition): SearchQuery => ({
  ...query,
  MISC: [...(query.MISC ?? []), `physical_yard_number:${yardNumber}`],
  sort: [...(query.sort ?? []), ...(isGlobalStack ? ['lot_status_code asc', 'sale_date_utc desc'] : ['auction_date_type desc', 'auction_date_utc asc'])],
})

/** How the bids stand now; without an answer the rows keep what the search index knows. */
async function withFreshBids(rows: readonly LotListItem[]) {
  const { siteConfig, auth } = appStateStore.getState()
  const lotNumbers = rows.map(({ lotNumber }) => lotNumber)
  if (!lotNumbers.length || !(siteConfig.isGlobalStack || auth.user?.memberId)) return rows
  try {
    const { data: updatedBids } = await memberApi.getUpdatedBidInfo(lotNumbers, auth.user?.memberId)
    return refreshBids(rows, { lotNumbers, updatedBids })
  } catch (error) {
    logFailure('The bids of a yard are not up to date', error)
    return rows
  }
}

interface LotPage {
  lots: readonly LotListItem[]
  /** Lots on all pages. */
  total: number
}

export async function loadLotPage(query: SearchQuery, pageNumber: number): Promise<LotPage> {
  const request = indexRequest(query, appStateStore.getState())
  const { data } = await searchApi.getSolrResults({ ...request, ...(pageNumber > 1 && { pageNumber }) })
  return { lots: await withFreshBids(data.results ?? []), total: limitCount(data.resultCount, request) ?? 0 }
}
