import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { isSold } from '../../lots/isSold'
import type { LotRecord } from '../../lots/lotRecord'
import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import type { BidEligibility } from '../../services/bidEligibleMapper'
import { isTablet } from '../../site/buildSettings'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { appStateStore } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { isRequestOut, type Subject } from '../../state/requests/subjectsOut'
import { createRequestTickets } from '../../state/requestTickets'
import { checkEligibility } from './bidding/checkEligibility'
import { NO_DRAFT, priceToBeat, startDraft, type BidDraft } from './bidding/bidDraft'
import { loadOffer } from './bidding/loadOffer'
import type { BidValues } from './bidding/suggestBids'
import { updateBidsinAllResults } from './bidding/updateBidsinAllResults'
import { loadLot, type LotFacts } from './loadLot'

/** `notFound`: the service knows no such lot; `failed`: a new attempt may succeed. */
type LotLoad = 'loading' | 'ready' | 'notFound' | 'failed'

/** Asked for apart: the lots service has no say in them. */
const NOTHING_APART: Partial<LotRecord> = { isOfferPlaced: undefined, offerAmt: undefined, isMemberEligible: undefined }

/** Where the reader wants to have the lot: his own address, as long as he has typed no other. */
interface DeliveryDraft {
  typed?: string
  isAsked: boolean
}
const NO_DELIVERY: DeliveryDraft = { isAsked: false }

/** Where the member may have made an offer that he has to raise. Phones ask for the lots of the sellers' own programme alone. */
function takesOffers({ kivoAppUser }: LotRecord): boolean {
  const { hasOffersForSellersLots, isGlobalStack } = appStateStore.getState().siteConfig
  return Boolean(isGlobalStack || isTablet() || (kivoAppUser && hasOffersForSellersLots))
}

/**
 * The lot of one page. `facts` is what the services told last; `draft` is what the member is about to bid, which no
 * reading touches.
 */
export class LotStore {
  facts?: LotFacts = undefined
  draft: BidDraft = NO_DRAFT
  delivery = NO_DELIVERY
  /** Whether the member may bid, and what keeps him from it; unknown until the service has told. */
  eligibility?: BidEligibility = undefined
  load: LotLoad = 'loading'
  /** False while another screen covers the page, and after it has closed. */
  isInSight = true
  private readonly readings = createRequestTickets()
  private readonly offerReadings = createRequestTickets()
  /** Quiet readings in a row that did not succeed. */
  private missed = 0
  private reader?: number = undefined
  /** What has come besides the facts, and holds until it comes again. */
  private apart = NOTHING_APART

  constructor(readonly lotNumber: number) {
    makeAutoObservable<this, 'readings' | 'offerReadings' | 'missed' | 'reader' | 'apart'>(
      this,
      { lotNumber: false, facts: observableRef, draft: observableRef, delivery: observableRef, eligibility: observableRef, isInSight: false, readings: false, offerReadings: false, missed: false, reader: false, apart: false },
      { autoBind: true },
    )
  }

  get lot(): LotRecord | undefined {
    return this.facts?.lot
  }

  /** Whatever is asked for the member about this lot: one thing at a time. */
  get subject(): Subject {
    return `lot:${this.lotNumber}`
  }

  setInSight(isInSight: boolean) {
    this.isInSight = isInSight
  }

  /** Loads the lot for who looks at it now. */
  async open(): Promise<void> {
    const { memberId } = authStore.getUserDetails()
    // Nobody reads what the lot has told another member.
    if (this.reader !== memberId) this.eligibility = undefined
    if (this.reader && this.reader !== memberId) {
      this.facts = undefined
      this.draft = NO_DRAFT
      this.delivery = NO_DELIVERY
      this.apart = NOTHING_APART
    }
    this.reader = memberId
    this.load = 'loading'
    if (!(await this.read(this.readings.take(), (load) => (this.load = load), undefined))) return
    const { isChosen, isBidChosen, takesIncrement, amounts } = this.draft
    this.startDraft()
    // What a visitor has typed waits for him to sign in; what else a member fills in is suggested.
    const typed = Object.fromEntries(Object.entries(amounts).filter(([, amount]) => amount))
    if (isChosen) this.changeDraft({ amounts: typed, takesIncrement, isBidChosen })
    const { yardName, auctionHostName } = this.lot!
    analyticsUtils.logEventToGoogleAnalytics(
      'LOTDETAILS',
      { fromScreenForAnalytics: 'lotDetailsLoaded' },
      { ln: String(this.lotNumber), lc: yardName || auctionHostName || '' },
    )
    void this.checkEligibilityQuietly()
  }

  /** Reads the facts while the page says so; tells whether they came. */
  async readAgain(): Promise<boolean> {
    this.load = 'loading'
    return this.read(this.readings.take(), (load) => (this.load = load), this.facts)
  }

  /** Reads the facts while the member may be typing; rests while something is asked for him. */
  async readQuietly(): Promise<void> {
    if (!this.facts || this.load === 'loading' || isRequestOut(this.subject)) return
    const isNewest = this.readings.take()
    await this.read(
      () => isNewest() && !isRequestOut(this.subject),
      (load) => {
        this.missed = load === 'ready' ? 0 : this.missed + 1
        // One lost answer says nothing yet; after the second the figures are too old to bid by.
        if (load === 'ready' || this.missed > 1) this.load = load
      },
      this.facts,
    )
  }

  /** Sets the amounts from which the bid panels start, in place of those that the member has chosen. */
  startDraft() {
    if (!this.facts) return
    const { lot, ladder } = this.facts
    this.draft = startDraft(lot, ladder, { isSignedIn: authStore.getIsAuthenticated(), isOnPage: isTablet() })
  }

  changeDelivery(change: Partial<DeliveryDraft>) {
    this.delivery = { ...this.delivery, ...change }
  }

  /** For the member's own hand. */
  changeDraft({ amounts, ...choices }: { amounts?: Partial<BidValues> } & Pick<Partial<BidDraft>, 'counterBidChoice' | 'takesIncrement' | 'isBidChosen'>) {
    const { draft, lot } = this
    const price = amounts && lot ? priceToBeat(lot) : draft.price
    this.draft = { ...draft, ...choices, price, isChosen: true, amounts: { ...draft.amounts, ...amounts } }
  }

  private async read(isWanted: () => boolean, end: (load: LotLoad) => void, known: LotFacts | undefined): Promise<boolean> {
    const { reader } = this
    try {
      const facts = await loadLot(this.lotNumber, { known, add: (more) => reader === this.reader && this.add(more) })
      if (!isWanted()) return false
      runInAction(() => {
        if (facts) this.show(facts)
        end(facts ? 'ready' : 'notFound')
      })
      return Boolean(facts)
    } catch (error) {
      logFailure('A lot could not be read', error)
      if (isWanted()) runInAction(() => end('failed'))
      return false
    }
  }

  private show(facts: LotFacts) {
    const known = this.facts
    this.facts = { ...facts, lot: { ...facts.lot, ...this.apart } }
    if (known) appStateStore.dispatch(updateBidsinAllResults(facts.lot))
    if (facts.missing.pictures && !known) snackbarStore.showError(i18n.translate('lotdetails.picturesFailed'))
    if (this.reader && takesOffers(facts.lot)) void this.askForOffer()
  }

  private add(answer: Partial<LotRecord>) {
    this.apart = { ...this.apart, ...answer }
    if (this.facts) this.facts = { ...this.facts, lot: { ...this.facts.lot, ...answer } }
  }

  private async askForOffer() {
    const { reader } = this
    const isNewest = this.offerReadings.take()
    const { isOfferPlaced, offerAmt } = await loadOffer(this.lotNumber)
    if (reader !== this.reader || !isNewest()) return
    // Where it could not be read, what is known holds.
    if (offerAmt !== undefined || !this.apart.isOfferPlaced) this.add({ isOfferPlaced, offerAmt })
  }

  /** Asks whether the member may bid, for whatever on the page wants to know; throws where nobody can tell. */
  async checkEligibility(): Promise<BidEligibility> {
    const { reader } = this
    const answer = await checkEligibility(this.lot!)
    if (reader === this.reader) {
      runInAction(() => (this.eligibility = answer))
      this.add({ isMemberEligible: answer.eligibleToBid === true })
    }
    return answer
  }

  /** Whether the lot was sold since it was read last: then the page stops offering it. */
  async isSoldByNow(): Promise<boolean> {
    await this.readAgain()
    return Boolean(this.lot && isSold(this.lot))
  }

  /** The same unasked, when the lot opens and when the member comes back to it: he may have put right what kept him. */
  async checkEligibilityQuietly(): Promise<void> {
    if (!this.reader || !this.lot || authStore.getUserDetails().isRoleGuest) return
    await this.checkEligibility().catch((error) => logFailure('The right to bid could not be read', error))
  }
}
