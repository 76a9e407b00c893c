import { commonUtils } from '../../i18n/commonUtils'

/**
 * What somebody looks for in the inventory, whichever screen asked. The application state keeps its text, which also
 * tells whether two searches are the same.
 */
export interface SearchQuery {
  /** The words as typed; "*:*" is everything. */
  q?: string
  /** Conditions of the index: `field:value`, ranges, distances. */
  MISC?: readonly string[]
  /** One entry for each group of filters, see `chosenFilters`. */
  filter?: readonly string[]
  /** An empty list leaves the order to the service, none at all asks for the list's usual one. */
  sort?: readonly string[]
  /** Point from which "geodist() asc" measures. */
  latlng?: string
  /** Filters that only the request knows: the text leaves them out, and so does a saved search. */
  localFilters?: readonly LocalFilter[]
}

interface LocalFilter {
  value: string
  localFilter: true
}

export const EVERYTHING = '*:*'

const ESCAPES: Record<string, string> = { '&': '%26', '?': '%3F', '%': '%25' }
const SIGNS: Record<string, string> = { '%26': '&', '%3F': '?', '%25': '%' }

const escape = (value: string) => value.replace(/[&?%]/g, (sign) => ESCAPES[sign])

/** Earlier releases stored all signs as they are, but for one model: its "&" became a word. */
const unescape = (value: string) =>
  commonUtils.dataHavingAmpersand
    .reduce((text, { phrase, encoded }) => text.replaceAll(encoded, phrase), value)
    .replace(/%(26|3F|25)/g, (code) => SIGNS[code])

export const searchQuery = {
  write: (query: SearchQuery): string =>
    Object.entries(query)
      .filter(([key, value]) => value !== undefined && key !== 'localFilters')
      .flatMap(([key, value]) =>
        (key === 'sort' ? [value.join(',')] : [value].flat()).map((text: string) => `${key}=${escape(text)}`),
      )
      .join('&'),

  parse(text: string | null | undefined): SearchQuery {
    const query: SearchQuery = {}
    for (const part of (text ?? '').split('&')) {
      const equals = part.indexOf('=')
      const key = part.slice(0, equals)
      const value = unescape(part.slice(equals + 1))
      if (key === 'q' || key === 'latlng') query[key] = value
      else if (key === 'MISC' || key === 'filter') query[key] = [...(query[key] ?? []), value]
      else if (key === 'sort') query.sort = [...(query.sort ?? []), value].filter(Boolean)
    }
    return query
  },
}
