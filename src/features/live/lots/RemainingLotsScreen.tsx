import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { ScreenProps } from '../../../shell/screenProperties'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { RemainingLots } from './RemainingLots'
import { upcomingLots } from './upcomingLots'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    REMAININGLOTSLIST: { store: LiveAuctionStore }
  }
}

/** The lots still to come as a phone shows them: over the sale, which goes on below. */
export function RemainingLotsScreen({ store, navigator }: ScreenProps<'REMAININGLOTSLIST'>) {
  /** The lot on the block is the sale itself; the page of another one steps through those that follow. */
  function openLot({ lotNumber }: LiveLotRecord, position: number) {
    if (position === 0) navigator.pop()
    else navigator.push('LOTDETAILS', { id: lotNumber, list: upcomingLots(store), fromLiveAuctions: true })
  }
  return <RemainingLots store={store} onOpenLot={openLot} />
}
