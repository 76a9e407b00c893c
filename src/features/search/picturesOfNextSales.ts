/*
 * Runs a search for everything in the site's usual order and reduces the lots of that one answer
 * to their small pictures.
 */
import { searchApi } from '../../services/searchApi'
import { appStateStore } from '../../state/appStateStore'
import { indexRequest } from './indexRequest'
import { EVERYTHING } from './searchQuery'
import { usualSort } from './sortOptions'

/** Pictures of the lots that are sold next, each once. */
export async function picturesOfNextSales(): Promise<string[]> {
  const state = appStateStore.getState()
  const { data } = await searchApi.getSolrResults(indexRequest({ q: EVERYTHING, sort: usualSort(state.siteConfig) }, state))
  // Lots without a picture add nothing, repeats keep their first place, and an answer without
  // results gives an empty list.
  return [...new Set(data.results?.flatMap(({ lotImageSmall }) => lotImageSmall || []))]
}
