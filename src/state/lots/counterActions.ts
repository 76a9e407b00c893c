import { logFailure } from '../../platform/logFailure'
import type { DeferredAction, Member } from '../appState'
import { appStateStore } from '../appStateStore'
import { accountActions } from '../member/accountActions'
import { notificationActions } from '../messages/notificationActions'
import { auctionActions } from './auctionActions'
import { getMemberLists } from './memberLists'
import { watchlistActions } from './watchlistActions'

const REFRESH_INTERVAL = 300_000

let nextRefresh: ReturnType<typeof setTimeout> | undefined

/** A guest who bought the membership in the store but has no buyer number yet owns nothing that could be counted. */
const hasBuyerNumber = ({ isRoleDigital, memberId = 0 }: Member) => !(isRoleDigital && memberId <= 1)

export function clearAuctionCounterTimeOut(): void {
  clearTimeout(nextRefresh)
  nextRefresh = undefined
}

/** Counts the live auctions now and every five minutes from now on. */
export function startAuctionCounter(): void {
  clearAuctionCounterTimeOut()
  nextRefresh = setTimeout(startAuctionCounter, REFRESH_INTERVAL)
  // On a first start there is no country yet to ask for.
  if (appStateStore.getState().siteConfig.siteCode) void appStateStore.dispatch(auctionActions.getAuctions(false, true))
}

export const counterActions = {
  /** Loads what the badges and the stars of lots show to the signed-in member; does nothing for a guest. */
  getCounterOnSignIn: (): DeferredAction => (dispatch, getState) => {
    const { auth, siteConfig } = getState()
    const member = auth.user
    if (!member?.isAuthenticated || !member.memberId) return
    if (siteConfig.enableMds) void dispatch(accountActions.getAccountAlerts())
    if (siteConfig.enableNewRegistration && !hasBuyerNumber(member)) return

    void dispatch(watchlistActions.getWatchlist())
    const lists = getMemberLists()
    const badges = siteConfig.isGlobalStack ? [lists?.getGSPaymentsDue, lists?.getGSPaymentHistory] : [lists?.getPaymentHistory]
    for (const load of badges) if (load) void dispatch(load(undefined, { countOnly: true }))
    if (!siteConfig.isGlobalStack) {
      dispatch(notificationActions.setNotificationRegistry(member.memberId)).catch((error) =>
        logFailure('The device is not registered for notifications', error))
    }
  },
}
