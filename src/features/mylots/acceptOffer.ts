/*
 * Accepts a seller's price for the signed-in member through safeRequest and tells how it went. One
 * reading of the answer serves both the verdict in judge and the message in tell, so the two
 * follow the same rules. The offers are read again afterwards, and for an outcome other than
 * 'done' the lot's ownership settles whether the purchase went through.
 */
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { showAlert } from '../../platform/alert'
import { bidDialect } from '../../services/backEnds/servingBackEnd'
import type { HttpFailure } from '../../services/httpClient'
import type { OfferListItem } from '../../services/lotListRecords'
import { memberApi } from '../../services/memberApi'
import type { DeferredAction } from '../../state/appState'
import { readOffersAgain } from '../../state/lots/memberLists'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { safeRequest } from '../../state/requests/safeRequest'
import { askLotsService } from '../lot/askLotsService'
import { readBidOutcome } from '../lot/bidding/bidOutcome'
import type { SentBid } from '../lot/bidding/followUpBid'
import { currencyOf } from './describeRow'

/** Whether the signed-in member has bought a lot: the truth after a purchase whose answer was lost or refused. */
const ownsLot = async (lotNumber: number): Promise<boolean> => Boolean((await askLotsService(lotNumber))?.lotDetails?.isLotOwner)

/** Buys a lot for what its seller would take, and tells the member how it went. Without the terms nothing is bought. */
export const acceptOffer =
  (offer: OfferListItem, askForTerms: () => void): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { lotNumber, lotDesc, minBid = 0, kivoAppLot } = offer
    const { auth, siteConfig } = getState()
    const memberId = auth.user?.memberId
    // Without a signed-in member nothing is sent and no message appears.
    if (!memberId) return
    const read = (answer: HttpFailure) => readBidOutcome(answer, bidDialect(siteConfig, 'acceptOffer'), currencyOf(offer, siteConfig))
    await safeRequest({
      kind: 'acceptOffer',
      subject: `lot:${lotNumber}`,
      isStillWanted: 'onlyOnce',
      note: { vehicle: ordinaryLetters.vehicle(lotDesc ?? String(lotNumber)), amount: minBid } satisfies SentBid,
      // The amount is the offer's minBid, or 0 where the offer has none; the note above records
      // the same figure.
      send: () => memberApi.acceptOffer({ lotNumber, memberId, offerAmt: minBid, kivoAppLot }),
      judge: (answer) => read(answer).result,
      tell(outcome) {
        // What is told now takes the place of what was told before.
        dispatch(snackbarActions.closeSnackBar())
        if (outcome.result === 'done') {
          return showAlert(i18n.translate('myOffers.acceptOfferSuccess'), undefined, [{ text: i18n.translate('global.ok') }])
        }
        // The outcome carries the raw answer, so it is read once more for its message and for
        // whether terms are asked for.
        const refusal = read(outcome.answer)
        // Returning here keeps an error message from appearing on top of the terms.
        if (refusal.result === 'refused' && refusal.asksForTerms) return askForTerms()
        if (refusal.result !== 'done') dispatch(snackbarActions.showError(refusal.message))
      },
      async readAgain({ result }) {
        // Started before the ownership question and awaited after it, so the two readings overlap
        // instead of adding up their waiting times.
        const offers = readOffersAgain()
        const isBought = result !== 'done' && (await ownsLot(lotNumber))
        await offers
        return isBought ? 'done' : undefined
      },
      tellEnding() {
        dispatch(snackbarActions.closeSnackBar())
        return false
      },
    })
  }
