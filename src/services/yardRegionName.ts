import { commonUtils } from '../i18n/commonUtils'
import { i18n } from '../i18n/i18n'
import type { SiteDefinition } from '../site/siteDefinition'

/** The heading under which a yard stands: its state in America, its country elsewhere. */
export const yardRegionName = (name: string, site: SiteDefinition): string =>
  commonUtils.isUKCompany(site) ? i18n.trServiceData(name) : i18n.regionName(name)
