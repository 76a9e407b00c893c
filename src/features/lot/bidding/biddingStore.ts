import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { i18n } from '../../../i18n/i18n'
import type { CounterBidType } from '../../../services/cadApi'
import type { HttpFailure } from '../../../services/httpClient'
import { mcs } from '../../../services/mcs'
import { memberApi } from '../../../services/memberApi'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { createRequestTickets } from '../../../state/requestTickets'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { lotDetailsStore } from '../lotDetailsStore'
import type { LotRecord } from '../lotRecord'
import { bidActions } from './bidActions'
import { readBidOutcome, type BidOutcome } from './bidOutcome'
import { loadOffer } from './loadOffer'

/** Preliminary bids between two prices rise by the increment. */
export interface BidIncrementGuideline {
  bidType: string
  lowPrice: number
  highPrice: number
  bidInc: number
}

/** Called once with the outcome, before the lot loads again and before the member reads a message. */
type OnDone = (isAccepted: boolean) => void

export type CounterBidChoice = 'acceptSellerMinimum' | 'keepCurrentBid' | 'increaseBid'

/** What the member asks of a lot: the request that is sent, and the text for its success. */
interface BidRequest {
  send: () => Promise<HttpFailure>
  successText: () => string
  /** Whether the lot, loaded again, shows that a refused request was carried out before. */
  isDone?: (lot: LotRecord) => boolean | Promise<boolean>
  /** Tells the application state, which counts bids and feeds analytics. */
  report?: (outcome: BidOutcome) => void
}

/** The panel that sent the request closes first. */
const MILLISECONDS_TO_SUCCESS = 2000
const MILLISECONDS_TO_ERROR = 500

/** A phone that loses its connection may never hear that a request has failed. */
const MILLISECONDS_TO_SILENCE = 60_000
const silence = () => new Promise<HttpFailure>((resolve) => setTimeout(resolve, MILLISECONDS_TO_SILENCE, {}))

/** Bids, buys, offers and answers a seller for the member on the open lot, one request at a time. */
export class BiddingStore {
  private bidActionInProgress = false
  private licenseOrBrokerRequired = false
  private bidIncrementGuidelines: readonly BidIncrementGuideline[] = []
  private counterBidChoice?: CounterBidChoice = undefined
  private readonly visits = createRequestTickets()
  private isOnSamePage = this.visits.take()

  constructor() {
    makeAutoObservable<this, 'bidIncrementGuidelines' | 'visits' | 'isOnSamePage'>(
      this,
      { bidIncrementGuidelines: observableRef, visits: false, isOnSamePage: false },
      { autoBind: true },
    )
  }

  getBidActionInProgress() {
    return this.bidActionInProgress
  }

  /** The last request was refused because the member lacks a licence or a broker. */
  getLicenseOrBrokerRequired() {
    return this.licenseOrBrokerRequired
  }
  setLicenseOrBrokerRequired(flag: boolean) {
    this.licenseOrBrokerRequired = flag
  }

  getBidIncrementGuidelines() {
    return this.bidIncrementGuidelines
  }
  async getBidIncrementGuidelinesFromApi() {
    try {
      const { data } = await mcs.getBidIncrements()
      if (!Array.isArray(data)) return
      const guidelines = data.filter((row: BidIncrementGuideline) => row.bidType === 'P')
      runInAction(() => (this.bidIncrementGuidelines = guidelines))
    } catch {
      // The panel does without the table.
    }
  }

  /** How the member answers a counter-offer. */
  getCounterBidChoice() {
    return this.counterBidChoice
  }
  setCounterBidTypes(choice: CounterBidChoice) {
    this.counterBidChoice = choice
  }
  resetCounterBidTypes() {
    this.counterBidChoice = undefined
  }

  /** The lot page or its panel closes; a request under way goes on, but its refusal concerns that page alone. */
  resetBiddingStore() {
    this.isOnSamePage = this.visits.take()
    this.licenseOrBrokerRequired = false
    this.bidIncrementGuidelines = []
    this.counterBidChoice = undefined
  }

  submitBid(onDone: OnDone) {
    return this.run(onDone, (lot) => {
      const bid = {
        lotNumber: lot.lotNumber,
        currentBid: lot.currentBid ?? 0,
        startingBid: lotDetailsStore.getBidValue('startingBid'),
        maxBid: lotDetailsStore.getBidValue('setMaxBid'),
        myCurrentMaxBid: lot.myBid,
        yardNumber: lot.yardNumber,
        auctionId: lot.auctionId,
        incrementBid: appSettingsStore.getBidIncrementCheckboxValue() ? 1 : 0,
      }
      return {
        send: () => memberApi.submitBid(bid),
        successText: () => i18n.translate('global.message.placeBidSuccess'),
        isDone: (lotNow) => lotNow.bidStatus === 'WINNING' && isRaised(lot, lotNow, bid.maxBid),
        report: (outcome) => {
          trackBid(lot, bid.maxBid)
          report(outcome, 'prelimBid', bid, lot.bidStatus === 'NEVERBID')
        },
      }
    })
  }

  confirmPurchase(onDone: OnDone) {
    return this.run(onDone, ({ lotNumber }, memberId) => {
      const purchase = { lotNumber, memberId, maxBid: lotDetailsStore.getBidValue('buyItNowBid') }
      return {
        send: () => memberApi.submitBuyItNow(purchase),
        successText: () => i18n.translate('global.message.purchaseSuccess'),
        isDone: isBought,
        report: (outcome) => report(outcome, 'buyItNow', purchase),
      }
    })
  }

  submitOffer(onDone: OnDone) {
    return this.run(onDone, (lot, memberId) => {
      const { lotNumber, currentBid = 0, yardNumber, lotCountry, currencyCode } = lot
      const kivoAppLot = Boolean(lot.kivoAppUser)
      const { enableMakeAnOffer, isGlobalStack } = appSettingsStore.getSiteConfig() ?? {}
      const maxBid = lotDetailsStore.getBidValue('makeAnOfferBid')
      const isRaisedOffer = Boolean(lot.isOfferPlaced && kivoAppLot && enableMakeAnOffer)
      const offer = { lotNumber, memberId, maxBid, currentBid, yardNumber, lotCountry, kivoAppLot, isRaisedOffer }
      return {
        send: () => memberApi.submitMakeAnOffer(offer),
        successText: () => {
          const amount = i18n.formatCurrency(maxBid, currencyCode)
          return `${i18n.translate('global.message.makeAnOfferSuccess')} ${i18n.translate('global.offerAmount')}: ${amount}`
        },
        // The service that knows the offers takes no member of the global stack.
        isDone: async () => !isGlobalStack && (await loadOffer(lotNumber)).offerAmt === maxBid,
        report: (outcome) => report(outcome, 'makeAnOffer', offer),
      }
    })
  }

  acceptOffer(onDone: OnDone) {
    return this.run(onDone, ({ lotNumber, kivoAppUser }) => {
      const offerAmt = lotDetailsStore.getBidValue('acceptOfferBid')
      return {
        send: () => memberApi.acceptOffer({ lotNumber, offerAmt, kivoAppLot: kivoAppUser ? 'Y' : 'N' }),
        successText: () => i18n.translate('myOffers.acceptOfferSuccess'),
        isDone: isBought,
      }
    })
  }

  submitCounterBid(onDone: OnDone) {
    return this.run(onDone, (lot, memberId) => {
      const { lotNumber } = lot
      const bidType: CounterBidType = {
        acceptSellerMinimum: this.counterBidChoice === 'acceptSellerMinimum',
        keepCurrentBid: this.counterBidChoice === 'keepCurrentBid',
      }
      const bidAmount = lotDetailsStore.getBidValue('counterBid')
      return {
        send: () => memberApi.submitCounterBid({ lotNumber, memberId, bidAmount, bidType }),
        successText: () => i18n.translate('global.message.placeBidSuccess'),
        isDone: (lotNow) => isBought(lotNow) || isRaised(lot, lotNow, bidAmount),
        report: (outcome) => report(outcome, 'prelimBid', { lotNumber, maxBid: bidAmount }),
      }
    })
  }

  /** A second press does nothing: a purchase cannot be undone. */
  private async run(onDone: OnDone, prepare: (lot: LotRecord, memberId: number) => BidRequest) {
    const lot = lotDetailsStore.getLotDetails()
    const { memberId } = authStore.getUserDetails()
    if (this.bidActionInProgress || !lot || !memberId) return
    this.bidActionInProgress = true
    try {
      await this.carryOut(prepare(lot, memberId), lot, onDone)
    } finally {
      runInAction(() => (this.bidActionInProgress = false))
    }
  }

  private async carryOut(request: BidRequest, lot: LotRecord, onDone: OnDone) {
    const { isOnSamePage } = this
    const answer = await Promise.race([request.send().catch((failure: HttpFailure) => failure), silence()])
    const isGlobalStack = Boolean(appSettingsStore.getSiteConfig()?.isGlobalStack)
    const outcome = readBidOutcome(answer, isGlobalStack, lot.currencyCode)
    const isAccepted = outcome.result === 'accepted'
    onDone(isAccepted)
    request.report?.(outcome)

    const isStillOpen = () => lotDetailsStore.getCurrentLotNumber() === lot.lotNumber
    // Over another lot nobody should take the message for that one's.
    const about = (text: string) => (isStillOpen() ? text : `${lot.lotDescription ?? lot.lotNumber}: ${text}`)
    const tellSuccess = () =>
      setTimeout(() => snackbarStore.showSuccess(about(request.successText())), MILLISECONDS_TO_SUCCESS)
    if (isAccepted) tellSuccess()

    const { code, needsLicense = false, isLotOutdated = false } = outcome.result === 'refused' ? outcome : {}
    if (isStillOpen()) {
      if (needsLicense && !isLotOutdated) lotDetailsStore.suggestBidValues()
      // Until the new figures are there nobody can bid by the old ones.
      else await lotDetailsStore.getLotDetailsFromApi(lot.lotNumber, true)
    }
    if (isAccepted) return

    // A connection that breaks may send a request twice: the second one is refused because the first was carried out.
    const lotNow = isStillOpen() ? lotDetailsStore.getLotDetails() : undefined
    if (outcome.result === 'refused' && lotNow && (await request.isDone?.(lotNow))) {
      tellSuccess()
      return
    }
    setTimeout(() => {
      snackbarStore.showError(about(outcome.message), code, lot.category)
      if (needsLicense && isOnSamePage() && isStillOpen()) this.setLicenseOrBrokerRequired(true)
    }, MILLISECONDS_TO_ERROR)
  }
}

const isBought = ({ isLotOwner }: LotRecord) => Boolean(isLotOwner)
const isRaised = (before: LotRecord, now: LotRecord, amount: number) => now.myBid === amount && before.myBid !== amount

const report = (...facts: Parameters<typeof bidActions.setBidActionResponseFromStore>) =>
  appStateStore.dispatch(bidActions.setBidActionResponseFromStore(...facts))

function trackBid({ lotNumber, saleDate, currentBid }: LotRecord, maxBid: number) {
  analyticsUtils.logEventToGoogleAnalytics(
    'LOTDETAILS',
    { fromScreenForAnalytics: 'prelimBidEvent' },
    {
      ln: String(lotNumber),
      sd: saleDate ?? '',
      es: lotDetailsStore.getMemberEligible(),
      cb: String(currentBid ?? ''),
      mb: String(maxBid),
    },
  )
}

export const biddingStore = new BiddingStore()
