import { countText } from '../../i18n/countText'
import { i18n } from '../../i18n/i18n'
import type { SiteDefinition } from '../../site/siteDefinition'

interface SearchTitleFacts {
  resultCount: number | null | undefined
  /** Name of the quick pick that was searched for. */
  name?: string
}

/** "1,234 Vehicles"; "Results" where other things are sold too. */
export const countResults = (count: number, { sellsMoreThanVehicles }: SiteDefinition): string =>
  countText(sellsMoreThanVehicles ? 'global.results' : 'global.vehicles', count)

export function searchTitle({ resultCount, name }: SearchTitleFacts, site: SiteDefinition): string {
  if (!resultCount) return name ?? i18n.translate('global.search')
  return name ? `${name} (${i18n.format(resultCount)})` : countResults(resultCount, site)
}
