import { httpClient } from './httpClient'
import { locationsConverter } from './locationsConverter'

const { post } = httpClient

/** An answer of the search index. */
export interface IndexAnswer<Document = Record<string, any>> {
  response: { docs: Document[]; numFound: number }
  facet_counts?: { facet_fields?: Record<string, any>; facet_queries?: Record<string, any>; latlngFacets?: any }
}

/** The index names the lists of some collections differently. */
export interface IndexResultSet<Document = Record<string, any>> {
  'result-set': { docs: Document[] }
}

export const searchApi = {
  getSolrResults: (query: object) => post<IndexAnswer>('/srch/', query),
  getSolrWatchlist: (lotNumbers: unknown, query: object) =>
    post<IndexAnswer>('/solrwatchlist/', { ...query, lotNumbers }),
  getAutoSearchSuggestions: (searchKey: string, query: object) =>
    post<IndexAnswer>('/autosuggest/', { searchKey, query }),

  getQuickPicks: (request: object) => post<IndexAnswer>('/srchfilters/', request),
  getQuickPicksCategory: (request: object) => post('/quickpickcategory/', request),
  getQuickPicksItems: (request: object) => post('/quickpickitems/', request),

  getFacilities: () => post<IndexAnswer>('/yards/'),
  getGSFacilities: () => post('/yards/', undefined, { convert: locationsConverter.convertGSVFFacilities }),
  getFacilitiesForInventory: () => post<IndexResultSet>('/yards-for-inventory/'),
  getFacilityInfo: (yardNumber: number | string) => post<IndexAnswer>('/yards/', { yardNumber }),

  getSolrLotDetails: (request: { lotNumber: number }) => post<IndexAnswer>('/solrlotdetails/', request),
  getLotImages: (lotNumber: number) => post<IndexAnswer>('/solrlotimages/', { lotNumber }),
  getSolrLotVideo: (request: { lotNumber: number }) => post<IndexAnswer>('/solrlotvideo/', request),
  /** One lot number, or several with blanks between. */
  getSolrPublicBidInfoDetails: (request: { lotNumber: number | string }) =>
    post<IndexResultSet>('/solrpublicbiddetails/', request),
  getHighLightIcons: () => post<IndexAnswer>('/highlight-icons/'),
}
