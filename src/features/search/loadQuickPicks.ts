import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { loadFacetGroups } from '../../services/loadFacetGroups'
import { searchApi } from '../../services/searchApi'
import type { SiteDefinition } from '../../site/siteDefinition'

/** Ready-made searches, grouped, with the number of lots that each finds today. */
export async function loadQuickPicks(site: SiteDefinition) {
  const { data: counts } = await searchApi.getQuickPicks({ userStartUtcDatetime: dateTimeUtils.getSolrUserCurrentDayinUTC() })
  return loadFacetGroups(counts, site, 'VEHF')
}
