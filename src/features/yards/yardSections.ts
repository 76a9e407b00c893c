import { i18n } from '../../i18n/i18n'
import type { SublotDocument } from '../../services/commonApi'
import type { LocationGroup, YardSummary } from '../../services/locationsConverter'
import type { SiteDefinition } from '../../site/siteDefinition'

export interface YardSection {
  title: string
  yards: readonly YardSummary[]
  /** Places that have a document in place of a page. */
  documents?: readonly SublotDocument[]
}

/** The list of yards: by state or country, some sites list their own apart from those of partners. */
export function yardSections(groups: readonly LocationGroup[], { hasPartnerYards }: SiteDefinition, documents: readonly SublotDocument[] = []): YardSection[] {
  if (hasPartnerYards) {
    const yards = groups.flatMap(({ locations }) => locations)
    return [
      { title: i18n.translate('locations.qarvelLocations'), yards: yards.filter(({ partnerLocation }) => !partnerLocation) },
      { title: i18n.translate('locations.partnerLocations'), yards: yards.filter(({ partnerLocation }) => partnerLocation) },
    ].filter(({ yards: shown }) => shown.length)
  }
  const sections = groups.map(({ state_name: title, locations }) => ({ title, yards: locations }))
  return documents.length ? [...sections, { title: i18n.translate('locations.sublotLocations'), yards: [], documents }] : sections
}
