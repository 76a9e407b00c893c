import { makeAutoObservable, observableRef, reaction, runInAction } from 'mobx'
import { logFailure } from '../../platform/logFailure'
import { apiHandler } from '../../services/apiHandler'
import { LOTS_API_PATHS } from '../../services/lotsApiPaths'
import { memberApi } from '../../services/memberApi'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { appStateStore } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { createRequestTickets } from '../../state/requestTickets'
import { appSettingsStore } from '../../state/site/appSettingsStore'
import type { BidLadder, IncrementBand } from './bidding/bidIncrementUtils'
import { loadOffer } from './bidding/loadOffer'
import { NO_BIDS, suggestBids, type BidKind } from './bidding/suggestBids'
import { updateBidsinAllResults } from './bidding/updateBidsinAllResults'
import { lotsImageMapper, lotRecord, type LotAnswer, type LotPicture, type LotRecord } from './lotRecord'

export type LotLoad = 'idle' | 'loading' | 'notFound' | 'failed'

const NO_PICTURES: readonly LotPicture[] = []
const NO_PANORAMAS: NonNullable<LotAnswer['lotPanoramicImages']> = {}

/** The lot that is open on the phone's lot page. */
export class LotDetailsStore {
  private currentLotNumber?: number = undefined
  private load: LotLoad = 'idle'
  private lot?: LotRecord = undefined
  private pictures = NO_PICTURES
  private panoramas = NO_PANORAMAS
  private bidValues = NO_BIDS
  private isMemberEligible = false
  /** By country; a country whose bands could not be loaded uses the built-in ones. */
  private readonly increments = new Map<string, readonly IncrementBand[]>()
  private readonly tickets = createRequestTickets()

  constructor() {
    makeAutoObservable<this, 'lot' | 'pictures' | 'panoramas' | 'increments' | 'tickets'>(
      this,
      {
        lot: observableRef,
        pictures: observableRef,
        panoramas: observableRef,
        increments: false,
        tickets: false,
      },
      { autoBind: true },
    )
  }

  getCurrentLotNumber() {
    return this.currentLotNumber
  }
  setCurrentLotNumber(lotNumber: number | string | undefined) {
    this.currentLotNumber = lotNumber ? Number(lotNumber) : undefined
  }

  getLotDetails() {
    return this.lot
  }
  /** Adds to the open lot what was asked for apart; fields of another lot come too late and are dropped. */
  setLotDetails(fields: Partial<LotRecord>) {
    if (!this.lot || (fields.lotNumber && fields.lotNumber !== this.lot.lotNumber)) return
    this.lot = { ...this.lot, ...fields }
  }

  /** The lot's video, if it has one, stands behind its pictures. */
  getLotImages() {
    return this.pictures
  }
  getInteriorPanoramicImage() {
    return this.panoramas.interiorImage
  }
  getExteriorPanoramicImage() {
    return this.panoramas.exteriorImage
  }

  getIsLotDetailsLoading() {
    return this.load === 'loading'
  }
  /** The service knows no such lot. */
  getLotNotFoundFlag() {
    return this.load === 'notFound'
  }
  /** The lot could not be asked for; a new attempt may succeed. */
  getLotFailedFlag() {
    return this.load === 'failed'
  }

  getBidValue(kind: BidKind) {
    return this.bidValues[kind]
  }
  setBidValue(kind: BidKind, amount: number) {
    this.bidValues = { ...this.bidValues, [kind]: amount }
  }
  /** Sets the amounts from which the bid panels start, in place of those that the member has typed. */
  suggestBidValues() {
    if (!this.lot) return
    this.bidValues = { ...NO_BIDS, ...suggestBids(this.lot, this.getBidLadder(), authStore.getIsAuthenticated()) }
  }

  /** The bands of the lot's country; absent where the built-in ones hold. */
  getLotBidIncrements() {
    return this.increments.get(this.lot?.lotCountry ?? '')
  }
  getBidLadder(): BidLadder {
    return { countryCode: appSettingsStore.getSiteConfig()?.countryCode, increments: this.getLotBidIncrements() }
  }

  /** As the analytics events carry it. */
  getMemberEligible() {
    return String(this.isMemberEligible)
  }

  /** Closes the lot. */
  resetLotDetailsStore() {
    this.tickets.invalidate()
    this.currentLotNumber = undefined
    this.load = 'idle'
    this.clearLot()
  }

  private clearLot() {
    this.lot = undefined
    this.pictures = NO_PICTURES
    this.panoramas = NO_PANORAMAS
    this.bidValues = NO_BIDS
    this.isMemberEligible = false
  }

  /**
   * Loads the current lot; `lotNumber` counts only while there is none. After a bid the lists that show the lot get
   * its new state too.
   */
  async getLotDetailsFromApi(lotNumber?: number, reloadInLists = false): Promise<void> {
    const requested = this.currentLotNumber ?? Number(lotNumber)
    const isNewest = this.tickets.take()
    if (this.lot && this.lot.lotNumber !== requested) this.clearLot()
    this.load = 'loading'
    try {
      const { data } = await apiHandler.post<LotAnswer>(LOTS_API_PATHS.lotDetails, { lotNumber: requested }, { timeout: 30_000 })
      if (!isNewest()) return
      if (data?.lotDetails?.lotNumber !== requested) {
        runInAction(() => (this.load = 'notFound'))
        return
      }
      await this.loadIncrements(data.lotDetails.lotCountry)
      if (!isNewest()) return
      this.show(data)
      if (reloadInLists) appStateStore.dispatch(updateBidsinAllResults(requested, data.lotDetails))
      this.askForMore(isNewest)
    } catch (error) {
      logFailure('A lot could not be read', error)
      if (isNewest()) runInAction(() => (this.load = 'failed'))
    }
  }

  private show(answer: LotAnswer) {
    this.lot = lotRecord(answer, {
      site: appSettingsStore.getSiteConfig() ?? {},
      isAuthenticated: authStore.getIsAuthenticated(),
      member: authStore.getUserDetails(),
      saleHighlights: appStateStore.getState().appData.saleHighLights ?? [],
    })
    this.pictures = lotsImageMapper(answer)
    this.panoramas = answer.lotPanoramicImages ?? NO_PANORAMAS
    this.load = 'idle'
    this.suggestBidValues()
  }

  private async loadIncrements(country = '') {
    const needsThem = appSettingsStore.getSiteConfig()?.enableCad && authStore.getIsAuthenticated()
    if (!needsThem || this.increments.has(country)) return
    try {
      const { data } = await memberApi.getBidIncrementsFromApi(country)
      if (Array.isArray(data) && data.length) this.increments.set(country, data)
    } catch (error) {
      logFailure('The bid increments could not be read', error)
    }
  }

  /** What the page can do without at first. */
  private askForMore(isNewest: () => boolean) {
    const { lotNumber, lotCountry, yardName, auctionHostName, kivoAppUser } = this.lot!
    const { memberId, isRoleGuest } = authStore.getUserDetails()
    analyticsUtils.logEventToGoogleAnalytics(
      'LOTDETAILS',
      { fromScreenForAnalytics: 'lotDetailsLoaded' },
      { ln: String(lotNumber), lc: yardName || auctionHostName || '' },
    )
    if (!memberId) return
    if (kivoAppUser && appSettingsStore.getSiteConfig()?.company === 'QARVEL') {
      loadOffer(lotNumber).then((offer) => isNewest() && this.setLotDetails(offer))
    }
    if (isRoleGuest) return
    memberApi
      .getBidEligibility({ lotNumber, memberId, lotCountry })
      .then(({ data }) => {
        if (isNewest()) runInAction(() => (this.isMemberEligible = data.eligibleToBid === true))
      })
      .catch((error) => logFailure('The right to bid could not be read', error))
  }
}

export const lotDetailsStore = new LotDetailsStore()

// The open lot shows what the member has bid on it.
reaction(
  () => authStore.getUserDetails().memberId,
  () => {
    if (lotDetailsStore.getCurrentLotNumber()) void lotDetailsStore.getLotDetailsFromApi()
  },
)
