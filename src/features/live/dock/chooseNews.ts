import type { TextKey } from '../../../i18n/textKey'
import type { IconName } from '../../../ui/iconPaths'
import type { LineState } from '../connection/AuctionLine'
import type { SaleState } from '../sale/saleState'

/** `leads` and `trails` colour the whole price; without a line everything is greyed. */
export type Standing = 'leads' | 'trails' | 'gone' | 'neutral'

export interface News {
  standing: Standing
  icon: IconName
  /** Key of the text. */
  text: TextKey
}

interface Viewer {
  line: LineState
  isWinning: boolean
  isMember: boolean
  /** Key of the text that says what keeps the member out. */
  refusal?: TextKey
}

export const SALE_TYPE_TEXTS = { onApproval: 'saleStatus.3', pureSale: 'saleStatus.5', onReserve: 'gsSaleStatus.2' } as const
const saleTypeText = ({ saleType }: Pick<SaleState, 'saleType'>) => saleType && SALE_TYPE_TEXTS[saleType]

/** How the member stands, in one line. */
export function chooseNews(sale: SaleState, { line, isWinning, isMember, refusal }: Viewer): News {
  const { block, iBid, missesBids, startsAt } = sale
  if (line === 'lost') return { standing: 'gone', icon: 'wifi-off', text: 'global.noConnection' }
  // Until everything has come nobody knows how he stands, and before that the price is an old one, too.
  if (line !== 'open') return { standing: line === 'closed' ? 'gone' : 'neutral', icon: 'clock', text: 'global.loading' }
  if (refusal) return { standing: 'neutral', icon: 'alert-circle', text: refusal }
  const isSold = block.phase === 'sold'
  const hasPrice = isSold && sale.saleType === 'pureSale'
  if (isWinning) {
    if (hasPrice) return { standing: 'leads', icon: 'trophy', text: 'liveBid.youWon' }
    // The highest bid is in, but the seller has the last word.
    if (isSold) return { standing: 'neutral', icon: 'gavel', text: saleTypeText(sale) ?? 'global.bidding.sold' }
    return { standing: 'leads', icon: 'check-circle', text: 'global.bidding.winning' }
  }
  if (iBid) return { standing: 'trails', icon: 'alert-circle', text: 'global.bidding.losing' }
  if (isSold) return { standing: 'neutral', icon: 'gavel', text: hasPrice ? 'global.bidding.sold' : saleTypeText(sale) ?? 'global.bidding.sold' }
  if (block.phase === 'waiting' && startsAt) return { standing: 'neutral', icon: 'clock', text: 'liveBid.biddingStartsIn' }
  if (missesBids && isMember) return { standing: 'neutral', icon: 'gavel', text: 'liveBid.onTheBlock' }
  return { standing: 'neutral', icon: isMember ? 'info' : 'eye', text: 'global.bidding.noBids' }
}
