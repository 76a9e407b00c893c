import { createContext, createRef, useContext, type RefObject } from 'react'
import type { View } from 'react-native'
import { BiddingStore } from './bidding/BiddingStore'
import { LotStore } from './LotStore'

/** What one page keeps of its lot: another lot may lie over it, with a page of its own. */
export interface LotPage {
  store: LotStore
  bidding: BiddingStore
  /** Controls at which hints point, by the text of the hint. */
  hinted: Record<'tooltip.lotdetails.image' | 'tooltip.lotdetails.bidControl', RefObject<View | null>>
}

export function createLotPage(lotNumber: number): LotPage {
  const store = new LotStore(lotNumber)
  const hinted = { 'tooltip.lotdetails.image': createRef<View>(), 'tooltip.lotdetails.bidControl': createRef<View>() }
  return { store, bidding: new BiddingStore(store), hinted }
}

export const LotPageContext = createContext<LotPage | undefined>(undefined)

/** The stores of the lot page around the component, in its dialogs too. */
export function useLotPage(): LotPage {
  const page = useContext(LotPageContext)
  if (!page) throw new Error('A part of the lot page stands outside of it')
  return page
}
