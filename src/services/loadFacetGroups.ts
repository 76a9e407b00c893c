/*
 * Fetches a site's filter groups and their items side by side, then joins them with the index's
 * counts through the converter for that kind of site. If either request fails, the whole load
 * rejects.
 */
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import type { SiteDefinition } from '../site/siteDefinition'
import { served } from './backEnds/servingBackEnd'
import { facetGroupConverter, gsFacetGroupConverter, type FacetCounts, type FacetGroup } from './facetGroupConverter'

/** SRCH: the filters of a search. VEHF: the quick picks. */
type FacetPage = 'SRCH' | 'VEHF'

/** Asks how a site groups what the index has counted. */
export async function loadFacetGroups(counts: FacetCounts | undefined, site: SiteDefinition, page: FacetPage): Promise<FacetGroup[]> {
  const isUK = !!site.hasBritishProcedures
  // Swaps month and day: "03-25-2024" becomes "25/03/2024". Text of another shape passes
  // unchanged.
  const dayFirst = (date: string) => date.replace(/^(\d\d)-(\d\d)-(\d{4})$/, '$2/$1/$3')
  const options = { isUK, formatDate: isUK ? dayFirst : undefined }
  // Quick picks are asked for with the start of the user's day, search filters with the British
  // flag.
  const request = page === 'VEHF' ? { userStartUtcDatetime: dateTimeUtils.getSolrUserCurrentDayinUTC() } : { isUK }
  const [groups, items] = await Promise.all([served('getQuickPicksCategory')(request), served('getQuickPicksItems')(request)])
  const converter = site.isGlobalStack ? gsFacetGroupConverter : facetGroupConverter
  return converter.convert(groups.data, items.data, counts, page, options)
}
