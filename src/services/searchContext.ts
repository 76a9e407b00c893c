import type { SiteDefinition } from '../site/siteDefinition'
import type { ServiceRow } from './answerRows'

/** The numbers of a list's rows in their order: the lot page steps through them. */
export interface SearchContext {
  lotIds: number[]
}

export const searchContextUtils = {
  setSearchContext(rows: unknown, key: string): SearchContext {
    const lotIds: number[] = []
    if (Array.isArray(rows)) {
      for (const row of rows as ServiceRow[]) if (row?.[key] !== undefined) lotIds.push(row[key])
    }
    return { lotIds }
  },

  /** Some sites list only the lots of their own yards. */
  filterResultsByYard(
    site: SiteDefinition,
    settings: { siteYards?: readonly number[] } | undefined,
    row: object,
    key: string,
  ): boolean {
    if (!site.isFilterByYard) return true
    const yards = settings?.siteYards ?? site.defaultSiteYards ?? []
    return yards.includes((row as ServiceRow)[key])
  },
}
