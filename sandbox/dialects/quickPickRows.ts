/*
 * Flattens a site's facet groups into two lists of rows, one for the groups and one for their
 * items. The page and the quick-pick code appear in both and tie an item to its group. Sequence
 * numbers come from array positions, so reordering the facets renumbers them.
 */
import type { Site } from '../data/sites'
import { CONDITION_RATINGS, facetGroupsOf } from '../search/facets'

/** Facet definitions as rows: the procedures and the member-data service send the same columns. */
export const categoryRows = (site: Site) => facetGroupsOf(site).map((group, position) => ({
  PAGE_LOCATION: group.page,
  QUICKPICK_CODE: group.code,
  QUICKPICK_NAME: group.name,
  SOLR_COLUMN_NAME: group.column,
  SORT_INCLUDE_TAG: '',
  FACET_SORT_ORDER: group.descending ? 'desc' : 'asc',
  COLUMN_SEQUENCE_NUMBER: position + 1,
}))

export function itemRows(site: Site) {
  const row = (page: string, code: string, name: string, query: string, position: number, sort = '') => ({
    PAGE_LOCATION: page,
    QUICKPICK_CODE: code,
    QUICKPICK_ITEM_NAME: name,
    ITEM_SEQUENCE_NUMBER: position + 1,
    SOLR_QUERY: query,
    SEO_TAG: '',
    SORTKEY: sort,
  })
  // A group without items adds nothing. Numbering starts again at 1 in each group, and the
  // condition ratings follow last under CRGD with a numbering of their own and an empty SORTKEY.
  return [
    ...facetGroupsOf(site).flatMap(({ page, code, items = [] }) =>
      items.map(({ name, query, sort }, position) => row(page, code, name, query, position, sort))),
    ...CONDITION_RATINGS.map(({ name, query }, position) => row('VEHF', 'CRGD', name, query, position)),
  ]
}
