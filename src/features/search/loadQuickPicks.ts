import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { searchApi } from '../../services/searchApi'
import type { SiteDefinition } from '../../site/siteDefinition'
import { loadFacetGroups } from './loadFacetGroups'

/** Ready-made searches, grouped, with the number of lots that each finds today. */
export async function loadQuickPicks(site: SiteDefinition) {
  const { data } = await searchApi.getQuickPicks({ userStartUtcDatetime: dateTimeUtils.getSolrUserCurrentDayinUTC() })
  return loadFacetGroups(data.facet_counts, site, 'VEHF')
}
