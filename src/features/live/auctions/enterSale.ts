import { mayBid } from '../../../lots/mayBid'
import type { AuctionRow } from '../../../services/auctionsConverter'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { Member } from '../../../state/appState'

export type SaleEntry = 'join' | 'signIn' | 'buyMembership' | 'showLots'

/** What a press on a sale leads to: only members enter a live one, everybody may look at the lots of the others. */
export function enterSale({ isLive }: Pick<AuctionRow, 'isLive'>, site: SiteDefinition, member: Member | null | undefined): SaleEntry {
  if (!isLive) return 'showLots'
  const barrier = mayBid(site, member ?? {}, { bidState: 'LIVEBID' })
  // Whoever cannot bid for another reason may watch: the sale itself says why.
  return barrier === 'signedOut' ? 'signIn' : barrier === 'membershipInactive' ? 'buyMembership' : 'join'
}
