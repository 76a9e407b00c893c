/*
 * Puts the app's questions about lots, yards and quick picks to the service as POST requests and
 * gives the answers the shape that callers use. An entry supplies a path and a body, and
 * `converted` joins the pending answer to the function that reads it; a few entries hand the
 * answer on as it comes. Both lot lists go through `readPage`. Where the two stacks differ,
 * `site.isGlobalStack` is read while an answer is being converted, not when this module loads.
 */
import { documentsOf } from './answerRows'
import type { FacetCounts } from './facetGroupConverter'
import { formatYardPhone } from './formatYardPhone'
import { converted, httpClient } from './httpClient'
import { locationsConverter, type SiteYards } from './locationsConverter'
import { lotDetailsConverter } from './lotDetailsConverter'
import type { LotListResult } from './lotListRecords'
import { LOTS_API_PATHS } from './lotsApiPaths'
import { searchResultConverter, suggestionConverter } from './searchResultConverter'
import { site } from './serviceSite'

const { post } = httpClient

/** An answer of the search index. */
interface IndexAnswer<Document = Record<string, any>> {
  response: { docs: Document[]; numFound: number }
  facet_counts?: FacetCounts
}

/** The index names the lists of some collections differently. */
interface IndexResultSet<Document = Record<string, any>> {
  'result-set': { docs: Document[] }
}

interface OpenSales {
  /** Start of the member's day: sales before it are over. */
  userStartUtcDatetime: string
}

interface LotQuery extends OpenSales {
  q?: string
  MISC?: string | readonly string[]
  filter?: string | readonly string[]
  sort?: readonly string[]
  latlng?: string
  pageNumber?: number
  /** Asks for the yards of all lots found. */
  latlngFacets?: boolean
}

interface WatchedLotsQuery {
  pageNumber?: number
  sort?: readonly string[]
  sortReverse?: string
}

/** A page of lots, with the numbers by which the whole result can be narrowed. */
interface SearchPage extends LotListResult {
  facetCounts?: FacetCounts
}

/**
 * Throws where `response` is missing, because the converters would turn such an answer into an
 * empty list and it would pass for a search without hits. An empty `docs` list is no error and
 * goes through. The facet counts are added here since neither converter puts them on its page.
 */
function readPage(answer: IndexAnswer | undefined): SearchPage {
  if (!answer?.response) throw new Error('The search index has sent no page')
  const page = site.isGlobalStack ? searchResultConverter.gsconvert(answer) : searchResultConverter.convert(answer)
  return { ...page, facetCounts: answer.facet_counts }
}

/** For the quick picks or for the filters of a search. */
export type FacetRequest = OpenSales | { isUK: boolean }

export const searchApi = {
  getSolrResults: (query: LotQuery) => converted(post('/srch/', query), readPage),
  getSolrWatchlist: (lotNumbers: readonly number[], query: WatchedLotsQuery) =>
    converted(post('/solrwatchlist/', { ...query, lotNumbers }), readPage),
  // The words come from a facet, not from documents. An answer without `suggest_facet` hands
  // `undefined` to the converter, which makes an empty list of it.
  getAutoSearchSuggestions: (searchKey: string, query: OpenSales) =>
    converted(post('/autosuggest/', { searchKey, query }), (answer) =>
      suggestionConverter.convert(answer?.facet_counts?.facet_fields?.suggest_facet)),

  getQuickPicks: (request: OpenSales) =>
    converted(post('/srchfilters/', request), (answer): FacetCounts | undefined => answer?.facet_counts),
  getQuickPicksCategory: (request: FacetRequest) => converted(post('/quickpickcategory/', request), documentsOf),
  getQuickPicksItems: (request: FacetRequest) => converted(post('/quickpickitems/', request), documentsOf),

  getFacilities: () => converted(post('/yards/'), (answer): SiteYards => locationsConverter.convertSiteYards(answer, site)),
  // `/yards/` without a body is the question for the whole list; `getFacilityInfo` asks the same
  // path with a `yardNumber`.
  getGSFacilities: () => post('/yards/', undefined, { convert: locationsConverter.convertGSVFFacilities }),
  getFacilitiesForInventory: () => post<IndexResultSet>('/yards-for-inventory/'),
  /** Nothing for a yard that the service does not know. */
  getFacilityInfo: (yardNumber: number | string) =>
    converted(post('/yards/', { yardNumber }), (answer) => {
      // This check has to stay ahead of both converters, so that they are called with at least one
      // document.
      if (!documentsOf(answer).length) return
      if (site.isGlobalStack) return locationsConverter.convertGSFacilityDetails(answer, site)
      // The site is bound to the formatter here, so the converter calls it with nothing but the
      // phone.
      return locationsConverter.convertFacilityDetails(answer, { formatBySite: (phone) => formatYardPhone(phone, site) })
    }),

  getSolrLotDetails: (request: { lotNumber: number }) =>
    converted(post('/solrlotdetails/', request), (answer) =>
      site.isGlobalStack
        ? lotDetailsConverter._getGsStaticSolrLotDetails(answer)
        : lotDetailsConverter.convertSolrLotDetails(answer, site)),
  // The body is the bare array of numbers, not an object with a named field.
  getLotSummaries: (lotNumbers: readonly number[]) => post(LOTS_API_PATHS.solrLotDetails, lotNumbers),
  getLotImages: (lotNumber: number) => converted(post('/solrlotimages/', { lotNumber }), lotDetailsConverter.convertLotImages),
  /** The address of a film. */
  getSolrLotVideo: (request: { lotNumber: number }) =>
    converted(post('/solrlotvideo/', request), lotDetailsConverter.convertSolrLotVideoResponse),
  /** One lot number, or several with blanks between. */
  getSolrPublicBidInfoDetails: (request: { lotNumber: number | string }) =>
    post<IndexResultSet>('/solrpublicbiddetails/', request),
  getHighLightIcons: () => converted(post('/highlight-icons/'), lotDetailsConverter.convertGSSaleHighLights),
}
