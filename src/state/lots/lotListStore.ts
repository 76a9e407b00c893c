import { makeAutoObservable, observableRef } from 'mobx'
import type { LotListItem, LotListResult } from '../../services/lotListRecords'
import { onMemberLeft } from '../member/memberSession'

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

  constructor() {
    makeAutoObservable<this, 'list' | 'savedList'>(this, { list: observableRef, savedList: observableRef }, { autoBind: true })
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
}

export const lotListStore = new LotListStore()

onMemberLeft(() => {
  lotListStore.restoreList()
  lotListStore.resetLotList()
})
