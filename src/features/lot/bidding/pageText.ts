import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'

/** What a page with room for its bidding says in other words than the sheet of a phone. */
const PAGE_TEXTS: Partial<Record<string, TextKey>> = {
  'lotDetails.lotBottomView.buttonText.joinAuction': 'global.joinAuction',
  'lotDetails.panelViews.upcomingLotPanelView.addToWatchlistText': 'wanna.watch.lot.text',
  'lotDetails.panelViews.startBiddingPanelView.startingBid.headerText1': 'global.startingBid',
  'lotDetails.panelViews.startBiddingPanelView.maxBid.headerText1': 'global.maxBid',
}

/** The text of a key where the bidding stands on the page itself. */
export const pageText = (key: TextKey) => i18n.translate(PAGE_TEXTS[key] ?? key)
