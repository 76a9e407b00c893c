import { countText } from '../../i18n/countText'
import type { SiteDefinition } from '../../site/siteDefinition'

/** "1,234 Vehicles"; "Results" where other things are sold too. */
export const countResults = (count: number, { sellsMoreThanVehicles }: SiteDefinition): string =>
  countText(sellsMoreThanVehicles ? 'global.results' : 'global.vehicles', count)
