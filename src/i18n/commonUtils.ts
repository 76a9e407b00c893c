import { sitePredicates } from '../site/sitePredicates'
import { compareNames } from './compareNames'

type QueryParameters = Record<string, string | string[]>

/** Phrases whose "&" would part a query text, with the form they have there. */
const dataHavingAmpersand = [{ phrase: 'TOWN & C', encoded: 'TOWN AMP C' }]

const MILES_PER_DEGREE = 60 * 1.1515
const UNITS_PER_MILE: Record<string, number> = { K: 1.609344, N: 0.8684, ft: 5280 }

const toRadians = (degrees: number) => (degrees * Math.PI) / 180

export const commonUtils = {
  dataHavingAmpersand,

  safeTrim: <T>(value: T): T => (typeof value === 'string' ? (value.trim() as T) : value),

  truncateText(text: string | null | undefined, length: number) {
    if (!text) return ''
    return text.length > length ? `${text.slice(0, length - 1)}...` : text
  },

  /** Hides the first `length` characters, or all behind them. */
  maskValue(text: string, length: number, maskFirst = false) {
    if (text.length <= length) return text
    const [start, end] = [text.slice(0, length), text.slice(length)]
    return maskFirst ? '*'.repeat(length) + end : start + '*'.repeat(end.length)
  },

  isMatchesLotNumber: (text: string) => /^\d{8}$/.test(text),

  checkAndPrependHost: (host: string, url: string) => (/https?:\/\//.test(url) ? url : host + url),

  /** The record or list that a text holds; false for anything else. */
  tryParseJson(text: unknown): object | false {
    try {
      const value: unknown = JSON.parse(String(text))
      return typeof value === 'object' && value !== null ? value : false
    } catch {
      return false
    }
  },

  /** Parameters by name, not decoded; one that comes again holds a list, and `sort` always does. */
  queryStringToJSON(text: string | null | undefined): QueryParameters {
    const parameters: QueryParameters = {}
    const query = text?.includes('?') ? text.split('?')[1] : (text ?? '')
    for (const piece of query.split('&')) {
      const separator = piece.indexOf('=')
      if (separator < 1) continue
      const plain = dataHavingAmpersand.reduce((all, { phrase, encoded }) => all.replaceAll(encoded, phrase), piece)
      const key = plain.slice(0, plain.indexOf('='))
      const value = plain.slice(plain.indexOf('=') + 1)
      const earlier = Object.hasOwn(parameters, key) ? parameters[key] : undefined
      if (earlier !== undefined) parameters[key] = [earlier, value].flat()
      else parameters[key] = key === 'sort' ? [value].filter(Boolean) : value
    }
    return parameters
  },

  /** Sorts a list by its descriptions, in place. */
  sortArray<T extends { description?: string | null }>(list: T[]): T[] {
    return list.sort((a, b) => compareNames(a.description ?? '', b.description ?? ''))
  },

  /** Great-circle distance in miles, or in kilometres "K", nautical miles "N" or feet "ft". */
  getDistance(lat1: number, lon1: number, lat2: number, lon2: number, unit?: string) {
    const [from, to, apart] = [lat1, lat2, lon1 - lon2].map(toRadians)
    const cosine = Math.sin(from) * Math.sin(to) + Math.cos(from) * Math.cos(to) * Math.cos(apart)
    // Rounding can lift the cosine of equal points above one, which has no angle.
    const degrees = (Math.acos(Math.min(cosine, 1)) * 180) / Math.PI
    return degrees * MILES_PER_DEGREE * (UNITS_PER_MILE[unit ?? ''] ?? 1)
  },

  ...sitePredicates,
}
