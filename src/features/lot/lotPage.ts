import { createContext, useContext } from 'react'
import { BiddingStore } from './bidding/BiddingStore'
import { LotStore } from './LotStore'

/** What one page keeps of its lot: another lot may lie over it, with a page of its own. */
export interface LotPage {
  store: LotStore
  bidding: BiddingStore
}

export function createLotPage(lotNumber: number): LotPage {
  const store = new LotStore(lotNumber)
  return { store, bidding: new BiddingStore(store) }
}

export const LotPageContext = createContext<LotPage | undefined>(undefined)

/** The stores of the lot page around the component, in its dialogs too. */
export function useLotPage(): LotPage {
  const page = useContext(LotPageContext)
  if (!page) throw new Error('A part of the lot page stands outside of it')
  return page
}
