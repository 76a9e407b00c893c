/*
 * Leads the member from an offer to its purchase. Open terms come first, in a sheet; then an alert
 * names the amount and the lot, and its confirm button dispatches `acceptOffer`. `waiting` holds
 * the offer whose terms are open and decides whether there is a sheet. Accepting the terms runs
 * `accept` again for the same offer, so the question is still asked afterwards.
 */
import { useState } from 'react'
import { i18n } from '../../i18n/i18n'
import { amountText } from '../../i18n/money'
import { hasOpenTerms } from '../../lots/mayBid'
import { showAlert } from '../../platform/alert'
import type { OfferListItem } from '../../services/lotListRecords'
import { appStateStore } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { TermsSheet } from '../lot/bidding/TermsSheet'
import { acceptOffer } from './acceptOffer'
import { currencyOf } from './describeRow'

const { translate } = i18n

/** Asks whether the member wants to buy for what a seller would take. The sheet has to be drawn. */
export function useAcceptOffer() {
  /** Waits for the terms to be accepted. */
  const [waiting, setWaiting] = useState<OfferListItem>()

  function accept(offer: OfferListItem) {
    // Read from the store at each call and not at render, so that the second pass, after the
    // terms, sees what has changed since.
    const { dispatch, getState } = appStateStore
    const { siteConfig } = getState()
    const { lotNumber, minBid = 0 } = offer
    dispatch(snackbarActions.closeSnackBar())
    if (hasOpenTerms(siteConfig, authStore.getUserDetails())) return setWaiting(offer)
    // An amount may contain `$`, which can have a special meaning in a replacement string; what a
    // function returns is inserted as it is.
    const question = translate('myOffers.acceptMessage')
      .replace('{0}', () => amountText(minBid, currencyOf(offer, siteConfig)))
      .replace('{1}', String(lotNumber))
    showAlert(translate('myOffers.acceptOffer'), question, [
      { text: translate('global.cancel'), style: 'cancel' },
      { text: translate('global.confirm'), onPress: () => void dispatch(acceptOffer(offer, () => setWaiting(offer))) },
    ])
  }

  function goOn() {
    setWaiting(undefined)
    // `waiting` is still the offer of this render although it has just been cleared. Clearing
    // comes first so that `accept` can set it again if terms are still open.
    accept(waiting!)
  }
  return { accept, sheet: waiting && <TermsSheet onAccepted={goOn} onClose={() => setWaiting(undefined)} /> }
}
