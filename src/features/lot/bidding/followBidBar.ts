/*
 * Carries out what a press on the bid bar's button stands for. One switch turns the chosen action
 * into a navigation, an alert, a store update or a callback of the surrounding screen. Some
 * branches log an analytics event first and then navigate.
 */
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import { showAlert } from '../../../platform/alert'
import type { Navigator } from '../../../shell/Navigator'
import { openPayments } from '../../../shell/openPayments'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { openWebLink } from '../../../state/site/openWebLink'
import { searchActions } from '../../search/searchActions'
import { logLotEvent } from '../logLotEvent'
import { toggleWatch } from '../watchAction'
import type { BidBarAction } from './chooseBidPanel'

const explainMembership = () =>
  showAlert(i18n.translate('membership.gs.purchase.alert.title'), i18n.translate('membership.gs.purchase.alert.message'), [
    { text: i18n.translate('global.cancel'), style: 'cancel' },
    { text: i18n.translate('membership.upgrade'), onPress: () => openWebLink('webLoginGS') },
  ])

/** Shows lots like one that is lost. */
function findSimilarVehicles(lot: LotRecord, navigator: Navigator) {
  // The lot's own make, model and year become the search. The query is dispatched before the push,
  // so that it is already in the store when the search screen opens.
  const { lotMakeCode, lotModelDesc, lotYear } = lot
  const selection = { makeCodeSelected: lotMakeCode, modelCodeSelected: lotModelDesc, forYear: lotYear }
  appStateStore.dispatch(searchActions.constructAndSetSearchQuery(selection))
  navigator.push('SEARCH')
}

const logPress = (key: string, fromScreenForAnalytics: string, variables: Record<string, unknown>) =>
  analyticsUtils.logEventToGoogleAnalytics(key, { fromScreenForAnalytics }, variables)

interface BidBarContext {
  navigator: Navigator
  openPanel: () => void
  /**
   * Left out when the screen has no way of its own back to the sale; the navigator then pops to
   * the live auctions.
   */
  returnToSale?: () => void
}

export function followBidBar(action: BidBarAction, lot: LotRecord, context: BidBarContext) {
  const { navigator } = context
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
      // Member details may be absent, and the event then carries an empty string instead of the
      // word "undefined".
      logPress('LOTDETAILS', 'fromLotDetailsUpgradeMembership', { comm_id: String(details?.phyAddrCommunicationId ?? '') })
      return navigator.push('UPGRADE_MEMBERSHIP', { backScreen: 'HOME' })
    }
    case 'returnToAuction':
      return context.returnToSale ? context.returnToSale() : navigator.popTo('LIVEAUCTIONS')
    case 'joinAuction': {
      const { auctionHostId, yardNumber, auctionLane, auctionId } = lot
      // Yard and lane are joined without a separator: yard 12 and lane A give "12A".
      logPress('LIVEAUCTIONS', 'fromLotDetails', { aid: `${yardNumber}${auctionLane}` })
      // The route prefers the host's id to the lot's yard, unlike the event above. `||` also
      // passes over a 0 or an empty id.
      return navigator.push('LIVEAUCTIONS', { yardNumber: auctionHostId || yardNumber || 0, auctionLane: auctionLane ?? '', auctionId })
    }
    case 'explainMembership':
      return explainMembership()
    case 'pay':
      return openPayments(navigator, appStateStore.getState().siteConfig, lotNumber)
    case 'findSimilarVehicles':
      return findSimilarVehicles(lot, navigator)
    case 'watch':
    case 'unwatch':
      // Both actions share one call, which gets only the lot and not the direction. `void` drops
      // the result, so the caller has nothing to wait for.
      return void toggleWatch(lot)
  }
}
