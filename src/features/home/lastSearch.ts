/*
 * Words the last search as a short heading and runs that search again. Both functions tell typed
 * words, a string, from vehicle finder choices, an object, by the type of searchText.
 */
import { commonUtils } from '../../i18n/commonUtils'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { Navigator } from '../../shell/Navigator'
import type { LastSearch } from '../../state/appState'
import { appStateStore } from '../../state/appStateStore'
import { openLotByNumber } from '../search/keywordSearch'
import { searchActions } from '../search/searchActions'

/** What was searched for, in a few words: the words themselves, or what the vehicle finder had chosen. */
export function describeLastSearch(searchText: LastSearch['searchText']): string {
  if (typeof searchText === 'string') return ordinaryLetters.heading(ordinaryLetters.vehicle(i18n.trServiceData(searchText) || searchText))
  const { vehicleTypeDesc, makeDesc, yearFromSelected, yearToSelected } = searchText
  const shortened = (text = '', length: number) => commonUtils.truncateText(ordinaryLetters.vehicle(i18n.trServiceData(text)), length)
  // A missing year takes its dash with it: 2018 and 2024 give "2018 - 2024", 2020 alone gives
  // "2020".
  const years = [yearFromSelected, yearToSelected].filter(Boolean).join(' - ')
  return ordinaryLetters.heading([shortened(vehicleTypeDesc, 11), shortened(makeDesc, 5), years].filter(Boolean).join(' '))
}

export function repeatLastSearch({ searchText, queryParams }: LastSearch, navigator: Navigator): void {
  // When openLotByNumber reports success, the stored search query stays as it was and the search
  // screen is not opened.
  if (typeof searchText === 'string' && openLotByNumber(searchText, navigator)) return
  appStateStore.dispatch(searchActions.setSearchQuery(queryParams))
  navigator.push('SEARCH')
}
