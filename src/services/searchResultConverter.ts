/** One group of search filters with its values. */
export interface FacetGroup {
  name: string
  /** Key of the group in a search query. */
  groupCode: string
  queryStringKey?: string
  sortIncludeTag?: string
  facetSortOrder?: string
  facetItems: FacetItem[]
}

export interface FacetItem {
  filter_name: string
  filter_sequence?: string | number
  filter_seoTag?: string
  /** The query that the value adds to the search. */
  filter_code: string
  filter_sort?: string
  filter_count: number
  isFilterQuery?: boolean
}

export interface FacetFormatOptions {
  formatDate?: (name: string) => string
  isUK?: boolean
}
