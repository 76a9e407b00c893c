import { i18n } from '../i18n/i18n'
import type { SiteDefinition } from '../site/siteDefinition'

/** The heading under which a yard stands: its country or its state. */
export const yardRegionName = (name: string, site: SiteDefinition): string =>
  site.listsYardsByCountry ? i18n.trServiceData(name) : i18n.regionName(name)
