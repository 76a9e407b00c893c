import type { FacetGroup } from '../../services/facetGroupConverter'
import { searchApi } from '../../services/searchApi'
import { appStateStore } from '../../state/appStateStore'
import { indexRequest } from './indexRequest'
import { loadFacetGroups } from '../../services/loadFacetGroups'
import { limitCount } from './rewriteFreeText'
import type { SearchQuery } from './searchQuery'

/** How many lots a search would find, and how many behind each of its filters. Nobody is told that it was asked. */
export async function countFilters(query: SearchQuery): Promise<{ count: number; groups: FacetGroup[] }> {
  const state = appStateStore.getState()
  const request = indexRequest(query, state)
  const { data } = await searchApi.getSolrResults(request)
  return {
    count: limitCount(data.resultCount, request) ?? 0,
    groups: await loadFacetGroups(data.facetCounts, state.siteConfig, 'SRCH'),
  }
}
