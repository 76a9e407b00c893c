import type { SearchKeywords } from '../../services/mcs'
import { EVERYTHING, type SearchQuery } from './searchQuery'
import { solrQueryBuilder } from './solrQueryBuilder'

/** A query as the service takes it: what the typed text means has become conditions. */
export interface RewrittenQuery extends SearchQuery {
  keyWordType?: string
}

const LOT_NUMBER = /^\d{5,}$/
const VIN = /^[A-HJ-NPR-Z\d]{8}[\dX][A-HJ-NPR-Z\d]{2}\d{6}$/i

const SELLER = 'SELLER_NAME'

/** The condition that the whole text stands for. */
function meaningOf(text: string, keywords: SearchKeywords): { filter: string; keyWordType?: string } | undefined {
  if (LOT_NUMBER.test(text)) return { filter: `ps_lot_number:${text}` }
  if (VIN.test(text)) return { filter: `ps_vin_number:${text}` }
  const keyword = findKeyword(text, keywords)
  return keyword?.filterQuery ? { filter: keyword.filterQuery, keyWordType: keyword.searchKeywordType } : undefined
}

function findKeyword(text: string, keywords: SearchKeywords) {
  const key = text.trim().toLowerCase()
  return Object.hasOwn(keywords, key) ? keywords[key] : undefined
}

/** Sites of the global stack send the text as it was typed; all others by these rules. */
export function rewriteFreeText(query: SearchQuery, keywords: SearchKeywords = {}): RewrittenQuery {
  const { q: text, filter = [] } = query
  if (!text) return query
  const meaning = meaningOf(text, keywords)
  if (meaning) return { ...query, q: EVERYTHING, filter: [meaning.filter, ...filter], keyWordType: meaning.keyWordType }

  let rest = text
  const required: string[] = []
  const quickPicks: string[] = []
  for (const phrase of solrQueryBuilder.getNGrams(text.length, text)) {
    const keyword = findKeyword(phrase, keywords)
    if (!keyword || keyword.keyWordType === SELLER) continue
    if (keyword.searchKeywordType === 'QUICKPICK') quickPicks.push(keyword.filterQuery)
    else required.push(phrase.toUpperCase())
    rest = rest.replace(phrase, '')
  }
  const rewritten = required.length ? `${required.join(' AND ')} ${rest.replace(/\s+/g, ' ').trim()}`.trim() : text
  return { ...query, q: rewritten, filter: [...filter, ...quickPicks] }
}

/** Somebody who names a seller sees no more of the seller's lots than this. */
const MOST_OF_A_SELLER = 500

export const limitCount = (count: number | undefined, { keyWordType }: Pick<RewrittenQuery, 'keyWordType'>) =>
  keyWordType === SELLER && count !== undefined ? Math.min(count, MOST_OF_A_SELLER) : count
