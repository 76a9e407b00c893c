/*
 * Fetches a site's group and item definitions and hands both lists, with the counts of the index,
 * to the converter that fits their shape. The site's flags pick the source: isGlobalStack wins,
 * then enableMds decides between secureMds and commonApi. Nothing is caught here, so a failed
 * request rejects and the caller has to handle it.
 */
import { commonUtils } from '../../i18n/commonUtils'
import { commonApi } from '../../services/commonApi'
import { facetGroupConverter, gsFacetGroupConverter, type FacetGroup } from '../../services/facetGroupConverter'
import { searchApi, type IndexAnswer } from '../../services/searchApi'
import { secureMds } from '../../services/secureMds'
import type { SiteDefinition } from '../../site/siteDefinition'

/** SRCH: the filters of a search. VEHF: the quick picks. */
type FacetPage = 'SRCH' | 'VEHF'

/** Asks how a site groups what the index has counted. */
export async function loadFacetGroups(
  counts: IndexAnswer['facet_counts'], site: SiteDefinition, page: FacetPage,
): Promise<FacetGroup[]> {
  const isUK = commonUtils.isUKCompany(site)
  // Swaps the first two numbers, so 12-25-2024 becomes 25/12/2024; text of another shape passes
  // unchanged.
  const dayFirst = (date: string) => date.replace(/^(\d\d)-(\d\d)-(\d{4})$/, '$2/$1/$3')
  const options = { isUK, formatDate: isUK ? dayFirst : undefined }
  if (site.isGlobalStack) {
    const [groups, items] = await Promise.all([searchApi.getQuickPicksCategory({ isUK }), searchApi.getQuickPicksItems({ isUK })])
    return gsFacetGroupConverter.convert(groups.data?.response?.docs, items.data?.response?.docs, counts, page, options)
  }
  // Both lists are needed, so they load side by side and one failure rejects the pair.
  const [groups, items] = await Promise.all(
    site.enableMds
      ? [secureMds.getQuickPicksCategory(), secureMds.getQuickPicksItems()]
      : [commonApi.getCategoryDefinitions(), commonApi.getCategoryItemDefinitions()],
  )
  return facetGroupConverter.convert(groups.data?.resultList, items.data?.resultList, counts, page, options)
}
