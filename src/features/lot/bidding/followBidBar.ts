import type { Navigator } from '../../../shell/Navigator'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { appStateStore } from '../../../state/appStateStore'
import { watchlistActions } from '../../../state/lots/watchlistActions'
import { authStore } from '../../../state/member/authStore'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { searchActions } from '../../search/searchActions'
import { logLotEvent } from '../logLotEvent'
import type { LotRecord } from '../lotRecord'
import type { BidBarAction } from './chooseBidPanel'

/** Asks the lot page for the screen or the notice that a live auction could not show. */
export type OnLiveAuctionModalClose = (proceed?: boolean, reason?: 'signin' | 'register' | 'membershipAlert') => void

/** Shows lots like one that is lost. */
export function findSimilarVehicles(lot: LotRecord, navigator: Navigator) {
  const { lotMakeCode, lotModelDesc, lotYear } = lot
  const selection = { makeCodeSelected: lotMakeCode, modelCodeSelected: lotModelDesc, forYear: lotYear }
  appStateStore.dispatch(searchActions.constructAndSetSearchQuery(selection))
  navigator.push('SEARCH')
}

const logPress = (key: string, fromScreenForAnalytics: string, variables: Record<string, unknown>) =>
  analyticsUtils.logEventToGoogleAnalytics(key, { fromScreenForAnalytics }, variables)

interface BidBarContext {
  navigator: Navigator
  onLiveAuctionModalClose: OnLiveAuctionModalClose
  openPanel: () => void
}

export function followBidBar(action: BidBarAction, lot: LotRecord, context: BidBarContext) {
  const { navigator, onLiveAuctionModalClose } = context
  const { lotNumber } = lot
  switch (action) {
    case 'openPanel':
      return context.openPanel()
    case 'signIn':
      return navigator.showModal('SIGN_IN_MODAL')
    case 'completeRegistration':
      logLotEvent(lot, 'fromLotDetailsCompleteRegistration')
      return navigator.push('REGISTRATION_NEW', { backScreen: 'HOME', fromLotDetails: true })
    case 'upgradeMembership': {
      const { details } = authStore.getUserDetails()
      logPress('LOTDETAILS', 'fromLotDetailsUpgradeMembership', { comm_id: String(details?.phyAddrCommunicationId ?? '') })
      return navigator.push('UPGRADE_MEMBERSHIP', { backScreen: 'HOME' })
    }
    case 'returnToAuction':
      return navigator.pop()
    case 'joinAuction': {
      const { auctionHostId, yardNumber, auctionLane, auctionId } = lot
      logPress('LIVEAUCTIONS', 'fromLotDetails', { aid: `${yardNumber}${auctionLane}` })
      return navigator.push('LIVEAUCTIONS', {
        yardNumber: auctionHostId || yardNumber,
        auctionLane,
        auctionId,
        onModalClose: onLiveAuctionModalClose,
      })
    }
    case 'explainMembership':
      return onLiveAuctionModalClose(false, 'membershipAlert')
    case 'pay': {
      const { countryGroupCode, isGlobalStack } = appSettingsStore.getSiteConfig() ?? {}
      const payments = isGlobalStack ? 'GS_PAYMENTS_DUE' : countryGroupCode === 'RUDAVA' ? 'MEMBER_PAYMENTS' : 'PAYMENTS_DUE'
      return navigator.push(payments)
    }
    case 'findSimilarVehicles':
      return findSimilarVehicles(lot, navigator)
    case 'watch':
      return void appStateStore.dispatch(watchlistActions.addToWatchlist(lotNumber))
    case 'unwatch':
      return void appStateStore.dispatch(watchlistActions.removeFromWatchlist(lotNumber))
  }
}
