import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import type { OnTold } from './BiddingStore'
import type { BidPanelChoice, FirstPanelView } from './chooseBidPanel'

/** Where the first views lead to. */
export type NextPanelView =
  | 'CONFIRM_BID_PANEL_VIEW'
  | 'CONFIRM_PURCHASE_PANEL_VIEW'
  | 'MAKE_AN_OFFER_PANEL_VIEW'
  | 'ACCEPT_OFFER_PANEL_VIEW'
  | 'CONFIRM_COUNTER_BID_PANEL_VIEW'
  | 'BID_INCREMENTS_VIEW'

export type PanelView = FirstPanelView['view'] | NextPanelView

export interface PanelViewProps {
  lot: LotRecord
  choice: BidPanelChoice
  navigator: Navigator
  /** Moves on to another step; whoever leaves that one without having sent anything undoes what belonged to it alone. */
  show: (view: NextPanelView, undo?: () => void) => void
  close: () => void
  /** Shows what has become of a request. */
  tell: OnTold
}
