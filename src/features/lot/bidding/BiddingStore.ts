import { makeAutoObservable } from 'mobx'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { LotRecord } from '../../../lots/lotRecord'
import { hasOpenTerms } from '../../../lots/mayBid'
import { toldBidStatus } from '../../../lots/standing'
import { bidDialect } from '../../../services/backEnds/servingBackEnd'
import type { HttpFailure } from '../../../services/httpClient'
import { memberApi } from '../../../services/memberApi'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { readOffersAgain } from '../../../state/lots/memberLists'
import { authStore } from '../../../state/member/authStore'
import { watchSession } from '../../../state/member/memberSession'
import { snackbarStore, type MessagePart } from '../../../state/messages/snackbarStore'
import type { Verdict } from '../../../state/requests/judgeAnswer'
import { safeRequest } from '../../../state/requests/safeRequest'
import { isRequestOut } from '../../../state/requests/subjectsOut'
import type { OutcomeKind } from '../../../ui/Outcome'
import type { LotStore } from '../LotStore'
import { bidActions } from './bidActions'
import { counterBidType } from './bidDraft'
import { readBidOutcome, type BidOutcome } from './bidOutcome'
import { stepBid } from './bidIncrementUtils'
import { startThatCounts } from './bidSteps'
import { licenceRefusal } from './licenceRefusal'
import { loadOffer } from './loadOffer'
import { isCounterBidDone, type BidKindSent, type SentBid } from './followUpBid'

/** What has become of a request, in words for the member. */
export interface BidResult {
  kind: OutcomeKind
  text: string
  /** In place of the text, where some of its words lead somewhere. */
  parts?: readonly MessagePart[]
  /** The request was a bid on a lot that is still to be sold. */
  isBid?: boolean
  /** The unknown result that is known now: this one takes its place, if it is still in sight. */
  replaces?: BidResult
  /** Refused because the member has not accepted the terms: he can do it in this place. */
  asksForTerms?: boolean
  /** A bid or a purchase that went well is a moment to ask for a rating. */
  deservesRating?: boolean
}

/** Shows a result; again when an unknown one turns out to be known. Where nobody does, a message tells it. */
export type OnTold = (result: BidResult) => boolean | void

/** What the member asks of a lot: the request that is sent, and the text for its success. */
interface BidRequest {
  kind: BidKindSent
  amount: number
  keepsBid?: boolean
  send: () => Promise<HttpFailure>
  successText: () => string
  /** Whether the lot, read again, shows that the request was carried out. */
  isDone: (lot: LotRecord) => boolean | Promise<boolean>
  /** Tells the application state, which counts bids and feeds analytics. */
  report?: (outcome: BidOutcome) => void
}

/** Bids and purchases; an offer has a step of its own. */
const CONFIRMED: readonly BidKindSent[] = ['bid', 'purchase', 'counterBid']

/** What ends or changes an offer. */
const TOUCHES_OFFERS: readonly BidKindSent[] = ['offer', 'acceptOffer', 'purchase']

const MILLISECONDS_TO_SUCCESS = 2000
const MILLISECONDS_TO_ERROR = 500

/** Bids, buys, offers and answers a seller for the member on the lot of a page, one request at a time. */
export class BiddingStore {
  /** The last request was refused because the member lacks a licence or a broker. */
  needsLicense = false

  constructor(private readonly page: LotStore) {
    makeAutoObservable<this, 'page'>(this, { page: false }, { autoBind: true })
  }

  /** Something is asked for the member about this lot, here or on another screen. */
  get isBusy(): boolean {
    return isRequestOut(this.page.subject)
  }

  setNeedsLicense(needsLicense: boolean) {
    this.needsLicense = needsLicense
  }

  submitBid(onTold: OnTold) {
    return this.run(onTold, (lot, memberId) => {
      const { amounts, takesIncrement } = this.page.draft
      const bid = {
        memberId,
        lotNumber: lot.lotNumber,
        lotCountry: lot.lotCountry,
        currentBid: lot.currentBid ?? 0,
        startingBid: startThatCounts(amounts, lot),
        maxBid: amounts.setMaxBid,
        myCurrentMaxBid: lot.myBid,
        yardNumber: lot.yardNumber,
        auctionId: lot.auctionId,
        incrementBid: takesIncrement ? 1 : 0,
      }
      const maxima: LotRecord['myBid'][] = [bid.maxBid]
      // A maximum that ties another one has gone up by one more increment.
      if (takesIncrement) maxima.push(Math.trunc(stepBid(bid.maxBid, 'up', this.page.facts!.ladder, lot.bidIncrement)))
      return {
        kind: 'bid',
        amount: bid.maxBid,
        async send() {
          const answer = await memberApi.submitBid(bid)
          if (answer.status === 200) trackBid(lot, bid.maxBid)
          return answer
        },
        successText: () => i18n.translate('global.message.placeBidSuccess'),
        isDone: ({ myBid }) => myBid !== lot.myBid && maxima.includes(myBid),
        report: (outcome) => report(outcome, 'prelimBid', bid, lot.bidStatus === 'NEVERBID'),
      }
    })
  }

  confirmPurchase(onTold: OnTold) {
    return this.run(onTold, ({ lotNumber, yardNumber, lotCountry }, memberId) => {
      const purchase = { lotNumber, memberId, yardNumber, lotCountry, maxBid: this.page.draft.amounts.buyItNowBid }
      return {
        kind: 'purchase',
        amount: purchase.maxBid,
        send: () => memberApi.submitBuyItNow(purchase),
        successText: () => i18n.translate('global.message.purchaseSuccess'),
        isDone: isBought,
        report: (outcome) => report(outcome, 'buyItNow', purchase),
      }
    })
  }

  submitOffer(onTold: OnTold) {
    return this.run(onTold, (lot, memberId) => {
      const { lotNumber, currentBid = 0, yardNumber, lotCountry, currencyCode } = lot
      const kivoAppLot = Boolean(lot.kivoAppUser)
      const { enableMakeAnOffer } = appStateStore.getState().siteConfig
      const maxBid = this.page.draft.amounts.makeAnOfferBid
      const isRaisedOffer = Boolean(lot.isOfferPlaced && kivoAppLot && enableMakeAnOffer)
      const offer = { lotNumber, memberId, maxBid, currentBid, yardNumber, lotCountry, kivoAppLot, isRaisedOffer }
      return {
        kind: 'offer',
        amount: maxBid,
        send: () => memberApi.submitMakeAnOffer(offer),
        successText: () => {
          const amount = i18n.formatCurrency(maxBid, currencyCode)
          return `${i18n.translate('global.message.makeAnOfferSuccess')} ${labelled(i18n.translate('global.offerAmount'), amount)}`
        },
        isDone: async () => (await loadOffer(lotNumber)).offerAmt === maxBid,
        report: (outcome) => report(outcome, 'makeAnOffer', offer),
      }
    })
  }

  acceptOffer(onTold: OnTold) {
    return this.run(onTold, ({ lotNumber, kivoAppUser }, memberId) => {
      const offerAmt = this.page.draft.amounts.acceptOfferBid
      return {
        kind: 'acceptOffer',
        amount: offerAmt,
        send: () => memberApi.acceptOffer({ lotNumber, memberId, offerAmt, kivoAppLot: kivoAppUser ? 'Y' : 'N' }),
        successText: () => i18n.translate('myOffers.acceptOfferSuccess'),
        isDone: isBought,
      }
    })
  }

  submitCounterBid(onTold: OnTold) {
    return this.run(onTold, (lot, memberId) => {
      const { lotNumber } = lot
      const { amounts, counterBidChoice } = this.page.draft
      const bidAmount = amounts.counterBid
      const keepsBid = counterBidChoice === 'keepCurrentBid'
      return {
        kind: 'counterBid',
        amount: bidAmount,
        keepsBid,
        send: () => memberApi.submitCounterBid({ lotNumber, memberId, bidAmount, bidType: counterBidType(counterBidChoice) }),
        successText: () => i18n.translate('global.message.placeBidSuccess'),
        isDone: (lotNow) => isCounterBidDone({ amount: bidAmount, myBid: lot.myBid, currentBid: lot.currentBid, keepsBid }, lotNow),
        report: (outcome) => report(outcome, 'prelimBid', { lotNumber, maxBid: bidAmount }),
      }
    })
  }

  private async run(onTold: OnTold, prepare: (lot: LotRecord, memberId: number) => BidRequest) {
    const { page } = this
    const { lot } = page
    const member = authStore.getUserDetails()
    const { memberId } = member
    if (!lot) return
    const refuse = (text: string, asksForTerms = false) => {
      if (!onTold({ kind: 'refused', text, asksForTerms })) snackbarStore.showError(text)
    }
    if (!memberId) return refuse(i18n.translate('global.message.placeBidError'))
    if (hasOpenTerms(appStateStore.getState().siteConfig, member)) return refuse(i18n.translate('global.termsAndConditions'), true)
    const { dispatch } = appStateStore
    const { kind, amount, keepsBid, send, successText, isDone, report: tellState } = prepare(lot, memberId)
    const dialect = bidDialect(appStateStore.getState().siteConfig, kind)
    const read = (answer: HttpFailure) => readBidOutcome(answer, dialect, lot.currencyCode)
    const vehicle = ordinaryLetters.vehicle(lot.lotDescription ?? String(lot.lotNumber))
    // Over another screen nobody should take the message for that one's.
    const about = (text: string) => (page.isInSight ? text : labelled(vehicle, text))

    /** The bid stands, but somebody else was ready to pay more: some services call that a refusal. */
    let isBeaten = false
    /** Told to the member while nobody knew more. */
    let unknown: BidResult | undefined
    const outcome = await safeRequest({
      kind,
      subject: page.subject,
      isStillWanted: 'onlyOnce',
      note: { vehicle, amount, myBid: lot.myBid, currentBid: lot.currentBid, keepsBid } satisfies SentBid,
      send() {
        // Whatever is confirmed, analytics hears how the member has set the one more increment.
        if (CONFIRMED.includes(kind)) dispatch(trackingActions.trackBidIncrementCheckBox({ incremental_bid_confirm: page.draft.takesIncrement }))
        return send()
      },
      judge: (answer) => read(answer).result,
      tell: (told) => {
        if (told.result === 'done') {
          const text = isBeaten ? i18n.translate('global.lot.outbidMessage') : successText()
          const isShown = onTold({ kind: 'done', text, isBid: kind === 'bid', deservesRating: CONFIRMED.includes(kind) })
          if (!isShown) later(MILLISECONDS_TO_SUCCESS, () => (isBeaten ? snackbarStore.showError : snackbarStore.showSuccess)(about(text)))
          return
        }
        const refusal = read(told.answer)
        if (refusal.result === 'done') return
        const needsLicense = refusal.result === 'refused' && !!refusal.needsLicense
        const parts = refusal.result === 'refused' ? licenceRefusal(refusal.code, lot.category, appStateStore.getState().siteConfig) : undefined
        const result: BidResult = { kind: refusal.result, text: refusal.message, parts, asksForTerms: refusal.result === 'refused' && refusal.asksForTerms }
        if (result.kind === 'unknown') unknown = result
        const isShown = onTold(result)
        later(MILLISECONDS_TO_ERROR, () => {
          if (!isShown) snackbarStore.showError(about(refusal.message), page.isInSight ? parts : undefined)
          if (needsLicense && page.isInSight) this.setNeedsLicense(true)
        })
      },
      tellEnding({ isDone: isCarriedOut, text }) {
        if (isCarriedOut === undefined || !unknown) return false
        const late = isCarriedOut ? ({ kind: 'done', text: successText(), isBid: kind === 'bid' } as const) : ({ kind: 'refused', text } as const)
        const isShown = Boolean(onTold({ ...late, replaces: unknown }))
        if (isShown && isCarriedOut) void page.readAgain()
        return isShown
      },
      readAgain: async (first): Promise<Verdict | void> => {
        if (TOUCHES_OFFERS.includes(kind)) void readOffersAgain()
        const refusal = first.result === 'refused' && read(first.answer)
        if (refusal && refusal.result === 'refused' && refusal.needsLicense && !refusal.isLotOutdated) return
        const isRead = await page.readAgain()
        if (first.result === 'done') return page.startDraft()
        if (isRead && (await isDone(page.lot!))) {
          isBeaten = kind === 'bid' && toldBidStatus(page.lot!) === 'OUTBID'
          page.startDraft()
          return 'done'
        }
      },
    })
    if (outcome) tellState?.(outcome.result === 'done' ? { result: 'done' } : read(outcome.answer))
  }
}

/** Whoever signs in meanwhile has nothing to do with it. */
function later(milliseconds: number, tell: () => void) {
  const isSameSession = watchSession()
  setTimeout(() => isSameSession() && tell(), milliseconds)
}

const isBought = ({ isLotOwner }: LotRecord) => Boolean(isLotOwner)

const report = (...facts: Parameters<typeof bidActions.setBidActionResponseFromStore>) =>
  appStateStore.dispatch(bidActions.setBidActionResponseFromStore(...facts))

function trackBid({ lotNumber, saleDate, currentBid, isMemberEligible }: LotRecord, maxBid: number) {
  analyticsUtils.logEventToGoogleAnalytics(
    'LOTDETAILS',
    { fromScreenForAnalytics: 'prelimBidEvent' },
    {
      ln: String(lotNumber),
      sd: saleDate ?? '',
      es: String(Boolean(isMemberEligible)),
      cb: String(currentBid ?? ''),
      mb: String(maxBid),
    },
  )
}
