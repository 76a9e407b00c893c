/*
 * Holds the place the member chose, the auction schedule, the addresses for pickups, and some data
 * for the application at large. The pickup addresses are kept per member: signing in swaps the
 * current list for that of the new member and puts the previous one aside in `ofOthers`.
 */
import type { AuctionSchedule } from '../../services/auctionsConverter'
import { ACTION_TYPES as T } from '../actionTypes'
import type { Member, Position } from '../appState'
import { branchReducer, setBusy, setField } from './branchReducer'

export const userLocation = branchReducer('userLocation', {
  // Only the two coordinates are kept; an action without a place clears the choice.
  [T.SET_USER_LOCATION]: (_, place?: Position) => ({ chosenPlace: place && { latitude: place.latitude, longitude: place.longitude } }),
})

const running = ({ salesLive }: AuctionSchedule) => ({ salesLive, salesLiveCount: salesLive.length })

export const auctions = branchReducer('auctions', {
  [T.SET_LOADER_AUCTIONS]: setBusy,
  [T.LOAD_AUCTIONS]: (_, data: AuctionSchedule) => ({ data, ...running(data), isLoading: false }),
  // Refreshes the running sales only; the schedule loaded before stays in `data`.
  [T.LOAD_AUCTIONS_COUNT]: (_, data: AuctionSchedule) => ({ ...running(data), isLoading: false }),
})

const SAVED_TRANSPORTERS = 10

export const buyerpickup = branchReducer('buyerpickup', {
  // The addresses exist on this device only, so they outlive a sign-out, but are nobody else's business.
  // Those of nobody, which an earlier version may have kept, fall to the first member.
  [T.SET_USER_AUTH_INFO]({ memberId: last, savedTransporters, ofOthers = {} }, { memberId = 0 }: Member) {
    if (memberId === last) return
    // If member 5 leaves [a] and member 8 signs in, 8 starts with an empty list and [a] waits
    // under 5 until that member returns.
    const own = ofOthers[memberId] ?? (last ? [] : savedTransporters)
    return { memberId, savedTransporters: own, ofOthers: last ? { ...ofOthers, [last]: savedTransporters } : ofOthers }
  },
  [T.ADD_NEW_TRANSPORTER]({ savedTransporters }, address?: string) {
    if (!address || savedTransporters.includes(address)) return
    const all = [...savedTransporters, address]
    if (all.length <= SAVED_TRANSPORTERS) return { savedTransporters: all }
    // Blank entries go first, then the oldest: with eleven filled addresses the first is dropped.
    return { savedTransporters: all.filter((text) => text.trim()).slice(-SAVED_TRANSPORTERS) }
  },
})

export const appData = branchReducer('appData', {
  [T.LOAD_SALE_HIGHLIGHTS]: setField('saleHighLights'),
  [T.CACHE_SEARCH_KEYWORDS]: setField('searchKeywords'),
})
