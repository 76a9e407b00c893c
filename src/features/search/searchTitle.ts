import { i18n } from '../../i18n/i18n'
import { SITE_CODES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'

interface SearchTitleFacts {
  resultCount: number | null | undefined
  /** Name of the quick pick that was searched for. */
  name?: string
}

export function searchTitle({ resultCount, name }: SearchTitleFacts, site: Pick<SiteDefinition, 'siteCode'>): string {
  if (!resultCount) return name ?? i18n.translate('global.search')
  const count = i18n.format(resultCount)
  if (name) return `${name} (${count})`
  return `${count} ${i18n.translate(site.siteCode === SITE_CODES.QXVLFI ? 'global.results' : 'global.vehicles')}`
}
