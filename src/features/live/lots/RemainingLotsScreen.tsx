import type { ScreenProps } from '../../../shell/screenProperties'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { openUpcomingLot } from './openUpcomingLot'
import { RemainingLots } from './RemainingLots'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    REMAININGLOTSLIST: { store: LiveAuctionStore }
  }
}

/** The lots still to come as a phone shows them: over the sale, which goes on below. */
export const RemainingLotsScreen = ({ store, navigator }: ScreenProps<'REMAININGLOTSLIST'>) => (
  <RemainingLots
    store={store}
    onOpenLot={(lot, position) => (position === 0 ? navigator.pop() : openUpcomingLot(store, lot, navigator))}
  />
)
