import { i18n } from '../../i18n/i18n'
import { SITE_CODES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'

interface SearchTitleFacts {
  resultCount: number | null | undefined
  /** Name of the quick pick that was searched for. */
  name?: string
  /** Place of the lot shown beside the list, from 0; phones have none. */
  position?: number
}

export function searchTitle({ resultCount, name, position }: SearchTitleFacts, site: Pick<SiteDefinition, 'siteCode'>): string {
  if (!resultCount) return name ?? i18n.translate('global.search')
  const count = i18n.format(resultCount)
  if (position !== undefined) {
    const place = `${i18n.format(Math.max(position, 0) + 1)} ${i18n.translate('global.of')} ${count}`
    return name ? `${place} - ${name}` : place
  }
  if (name) return `${name} (${count})`
  return `${count} ${i18n.translate(site.siteCode === SITE_CODES.QXVLFI ? 'global.results' : 'global.vehicles')}`
}
