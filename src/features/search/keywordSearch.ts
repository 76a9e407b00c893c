import { commonUtils } from '../../i18n/commonUtils'
import type { Navigator } from '../../shell/Navigator'
import { trackingActions } from '../../state/analytics/trackingActions'
import { appStateStore } from '../../state/appStateStore'
import { searchActions } from './searchActions'
import { EVERYTHING, searchQuery, type SearchQuery } from './searchQuery'

const PUNCTUATION = /^[!@#$%^&*()+=._-]*$/

/** The query of typed words; the service knows best in which order they are met. Signs alone say nothing. */
export function keywordQuery(text: string): SearchQuery {
  const words = text.trim()
  return { q: PUNCTUATION.test(words) ? EVERYTHING : words, sort: [] }
}

/** The home screen offers the words again. */
export function rememberKeywords(text: string): void {
  const { dispatch } = appStateStore
  const query = keywordQuery(text)
  const { q: keyword = '' } = query
  if (keyword !== EVERYTHING) dispatch(searchActions.saveLastSearch(commonUtils.truncateText(keyword, 20), searchQuery.write(query)))
  dispatch(trackingActions.inventorySearchForTracking({ keyword, search_type: 'keyword', search_numresults: '' }))
}

/** The bar code of a lot is its number and one character more; that of a vehicle may have an "I" before its number. */
export function readLabel(code: string): string {
  const text = code.trim()
  const closed = text.replace(/\s/g, '')
  return /^(\d{8})\S$/.exec(text)?.[1] ?? /^I?([A-HJ-NPR-Z\d]{17})$/i.exec(closed)?.[1] ?? text
}

/** A lot number leads to its lot, from which there is no next one. */
export function openLotByNumber(text: string, navigator: Navigator): boolean {
  if (!commonUtils.isMatchesLotNumber(text)) return false
  navigator.push('LOTDETAILS', { id: Number(text) })
  return true
}

/** Shows what typed, spoken or scanned words find. */
export function openKeywordSearch(text: string, navigator: Navigator): void {
  if (openLotByNumber(text, navigator)) return
  appStateStore.dispatch(searchActions.setSearchQuery(searchQuery.write(keywordQuery(text))))
  navigator.push('SEARCH')
}
