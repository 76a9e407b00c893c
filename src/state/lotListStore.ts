import { makeAutoObservable, observableRef } from 'mobx'
import type { LotListItem, LotListResult } from '../services/lotListConverter'
import { onMemberLeft } from './memberSession'

interface LotList {
  lotIds: readonly number[]
  results: readonly LotListItem[]
  resultCount?: number
}

const NO_LIST: LotList = { lotIds: [], results: [] }

/** The list from which the open lot was reached: the lot page steps through it. */
export class LotListStore {
  private list = NO_LIST
  /** The list that another one covers for a while. */
  private savedList?: LotList = undefined
  private unwatchedRow?: LotListItem = undefined

  constructor() {
    makeAutoObservable<this, 'list' | 'savedList' | 'unwatchedRow'>(
      this,
      { list: observableRef, savedList: observableRef, unwatchedRow: false },
      { autoBind: true },
    )
  }

  getLotIds() {
    return this.list.lotIds
  }
  getResults() {
    return this.list.results
  }
  /** Lots of the whole list, also those whose pages are not loaded. */
  getResultCount() {
    return this.list.resultCount
  }

  /** Appends a page; `resetLotList` goes before the first one. */
  setLotList({ searchContext, results = [], resultCount }: LotListResult) {
    this.list = {
      lotIds: [...this.list.lotIds, ...(searchContext?.lotIds ?? results.map((row) => row.lotNumber))],
      results: [...this.list.results, ...results],
      resultCount,
    }
  }

  resetLotList() {
    this.list = NO_LIST
    this.unwatchedRow = undefined
  }

  /** Called before a list is opened over the lot page. A list that is saved already stays. */
  saveList() {
    this.savedList ??= this.list
  }

  /** Called when that list is left. */
  restoreList() {
    if (this.savedList) this.list = this.savedList
    this.savedList = undefined
  }

  /**
   * The member's watch list loses the lots no longer watched. The last one comes back, at the end, when the member
   * watches it again; then it is returned.
   */
  keepWatched(lotNumbers: readonly number[]): LotListItem | undefined {
    const watched = new Set(lotNumbers)
    const row = this.unwatchedRow
    const returned = row && watched.has(row.lotNumber) ? row : undefined
    const results = this.list.results.filter(({ lotNumber }) => watched.has(lotNumber))
    this.unwatchedRow = returned ? undefined : (this.list.results.find(({ lotNumber }) => !watched.has(lotNumber)) ?? row)
    if (returned) results.push(returned)
    this.list = { lotIds: results.map(({ lotNumber }) => lotNumber), results, resultCount: lotNumbers.length }
    return returned
  }
}

export const lotListStore = new LotListStore()

onMemberLeft(() => {
  lotListStore.restoreList()
  lotListStore.resetLotList()
})
