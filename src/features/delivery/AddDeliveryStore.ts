import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import type { DeliveryAddressForm, DeliveryAnswer, DeliveryLocation } from '../../services/deliveryRecords'
import type { DeliveryEstimate } from '../../services/lotBiddingConverter'
import type { LotListItem } from '../../services/lotListRecords'
import { memberApi } from '../../services/memberApi'
import type { SiteDefinition } from '../../site/siteDefinition'
import { trackingActions } from '../../state/analytics/trackingActions'
import type { Member } from '../../state/appState'
import { appStateStore } from '../../state/appStateStore'
import { watchSession } from '../../state/member/memberSession'
import { snackbarStore } from '../../state/messages/snackbarStore'
import type { Verdict } from '../../state/requests/judgeAnswer'
import { safeRequest } from '../../state/requests/safeRequest'
import type { Ending } from '../../state/requests/unansweredRequests'
import { createRequestTickets } from '../../state/requestTickets'
import { isDeliveryCode, outwardCode, ownDeliveryCode } from '../lot/delivery/deliveryCode'
import { loadDeliveryEstimate } from '../lot/delivery/loadDeliveryEstimate'
import { changeDelivery, type DeliveryOutcome } from './changeDelivery'

type DeliveryStep =
  /** The price to a postcode, or what is ordered. */
  | 'quote'
  | 'location'
  | 'newLocation'
  | 'cancel'
  | 'ordered'
  | 'unknown'

/** What the way to a postcode costs; without an estimate while it is asked for. */
interface DeliveryQuote {
  postcode: string
  estimate?: DeliveryEstimate['estimates']
}

export interface DeliveryFlow {
  lot: LotListItem
  site: SiteDefinition
  member: Member
  /** Reads Lots Won again; nothing when that fails. */
  isOrdered: () => Promise<boolean | undefined>
}

/** What was asked for, as the device remembers it until the outcome is known. */
export interface DeliveryNote {
  lotNumber: number
  wish: 'order' | 'move' | 'cancel'
}

/** For all requests of a change together. */
const TIME_FOR_CHANGE = 4 * 60_000

const FAILED = { errorObject: 'global.requestFailed' }
/** No address has this number. */
const NONE = 0

const { translate } = i18n
const priceOf = ({ estimate }: DeliveryQuote) => (estimate?.errorObject ? 0 : (estimate?.markupPrice ?? 0))

/** One visit to the delivery of a won lot: to order it, to move it to another address, to take it back. */
export class AddDeliveryStore {
  step: DeliveryStep = 'quote'
  /** As typed in the first step. */
  postcode: string
  quote?: DeliveryQuote = undefined
  /** The lot has a delivery, ordered at this price. */
  earlier?: DeliveryQuote = undefined
  locations: readonly DeliveryLocation[] | 'loading' | 'failed' = 'loading'
  chosen?: DeliveryLocation = undefined
  isBusy = false
  /** What went wrong last, in words. */
  fault = ''
  /** How a change has ended of which nobody knew at first. */
  ending?: Ending = undefined
  private isInSight = true
  private readonly quotes = createRequestTickets()
  private readonly lists = createRequestTickets()
  private readonly isSameSession = watchSession()

  constructor(readonly flow: DeliveryFlow) {
    this.postcode = ownDeliveryCode(flow.member, flow.site)
    if (flow.lot.deliveryOrdered) this.earlier = { postcode: this.postcode }
    makeAutoObservable<this, 'quotes' | 'lists' | 'isSameSession'>(
      this,
      { flow: false, quotes: false, lists: false, isSameSession: false, quote: observableRef, earlier: observableRef, locations: observableRef, chosen: observableRef, ending: observableRef },
      { autoBind: true },
    )
  }

  /** Zero while there is none. */
  get price(): number {
    return this.quote ? priceOf(this.quote) : 0
  }

  get hasPostcode(): boolean {
    return isDeliveryCode(this.postcode.trim(), this.flow.site, this.flow.member)
  }

  /** The price comes unasked for the member's own address, and for a delivery that is ordered. */
  async open(): Promise<void> {
    const { earlier, postcode } = this
    this.isInSight = true
    if (!postcode) return
    await this.askForQuote(postcode)
    runInAction(() => (this.earlier = earlier && this.quote))
  }

  close(): void {
    this.isInSight = false
  }

  changePostcode(typed: string): void {
    this.postcode = typed.trimStart().toUpperCase()
    this.forgetQuote()
  }

  /** What was priced before is another place's price. */
  forgetQuote(): void {
    this.quotes.invalidate()
    this.quote = undefined
  }

  async askForQuote(postcode = this.postcode.trim()): Promise<void> {
    const { lot, site } = this.flow
    const isNewest = this.quotes.take()
    this.quote = { postcode }
    track('trackLocationDeliveryEstimates', { lot_number: lot.lotNumber })
    const estimate = await loadDeliveryEstimate(postcode, lot, site, this.step !== 'quote').catch((error) => {
      logFailure('The delivery could not be priced', error)
      return FAILED
    })
    if (isNewest()) runInAction(() => (this.quote = { postcode, estimate }))
  }

  async openLocations(): Promise<void> {
    this.step = 'location'
    this.fault = ''
    // An earlier delivery keeps its price, which may be another for a new one.
    if (this.earlier) this.forgetQuote()
    await this.loadLocations()
  }

  /** Chooses the address with the number, or else the first. */
  async loadLocations(locationKey?: number): Promise<void> {
    const { lotNumber, yardNumber = 0 } = this.flow.lot
    const isNewest = this.lists.take()
    this.locations = 'loading'
    this.chosen = undefined
    try {
      const { data } = await memberApi.getDeliveryLocations(lotNumber, yardNumber)
      if (!isNewest()) return
      runInAction(() => (this.locations = data))
      const location = locationKey === undefined ? data[0] : data.find((each) => each.locationKey === locationKey)
      if (location) this.choose(location)
      else if (!data.length) this.openNewLocation()
    } catch (error) {
      logFailure('The delivery locations could not be read', error)
      if (isNewest()) runInAction(() => (this.locations = 'failed'))
    }
  }

  choose(location: DeliveryLocation): void {
    if (this.isBusy) return
    this.chosen = location
    const isPriced = this.price > 0 && outwardCode(this.quote!.postcode) === outwardCode(location.postcode)
    if (!isPriced) void this.askForQuote(location.postcode)
  }

  openNewLocation(): void {
    this.step = 'newLocation'
    this.forgetQuote()
  }

  /** Whether there is such a place, then what the way to it costs. */
  async quoteNewLocation({ city, postCode }: DeliveryAddressForm): Promise<void> {
    const isNewest = this.quotes.take()
    this.fault = ''
    this.quote = { postcode: postCode }
    const estimate = await memberApi.validateAddress(city, outwardCode(postCode)).then(
      ({ data }) => (data?.isValidAddress ? undefined : { errorObject: 'addDelivery.cityStateInvalid' }),
      () => FAILED,
    )
    if (!isNewest()) return
    if (estimate) runInAction(() => (this.quote = { postcode: postCode, estimate }))
    else await this.askForQuote(postCode)
  }

  back(): void {
    this.fault = ''
    // A list that comes late would choose an address, and its price, on another step.
    this.lists.invalidate()
    if (this.step === 'newLocation' && Array.isArray(this.locations) && this.locations.length) {
      this.step = 'location'
      if (this.chosen) this.choose(this.chosen)
      return
    }
    this.step = 'quote'
    this.forgetQuote()
    if (this.earlier) this.quote = this.earlier
    else if (this.hasPostcode) void this.askForQuote()
  }

  openCancellation(): void {
    this.step = 'cancel'
  }

  /** To the chosen address, or to a new one, which is saved first. */
  async order(newLocation?: DeliveryAddressForm, tellsOfSaving = false): Promise<void> {
    const { chosen, earlier, price, quote, flow: { lot, isOrdered } } = this
    if (this.isBusy || !price) return
    const { quoteId, subhaulerId, towZone } = quote!.estimate!
    this.isBusy = true
    this.fault = ''
    track('trackVehicleDeliveryOrderStart', { lot_number: lot.lotNumber })
    let savedKey: number | undefined
    const outcome = await this.commit(earlier ? 'move' : 'order', () =>
      changeDelivery({
        address: async () => (newLocation ? (savedKey = await this.save(newLocation, tellsOfSaving)) : chosen?.locationKey),
        cancel: earlier && (() => this.sendCancellation(earlier)),
        order: (locationKey) =>
          this.send('orderDelivery', () =>
            memberApi.orderDelivery({ ...this.buyer, lotNumber: lot.lotNumber, locationKey, price, quoteId, subhaulerId, towZone })),
        isOrdered,
      }))
    runInAction(() => {
      this.isBusy = false
      if (outcome === 'ordered' || outcome === 'unknown') this.step = outcome
      else if (outcome) this.fault ||= translate(outcome === 'kept' ? 'addDelivery.kept' : earlier ? 'addDelivery.onlyCancelled' : 'addDelivery.unableToProcesss')
      if (outcome === 'none') this.earlier = undefined
    })
    if (!outcome) return
    if (outcome === 'ordered') track('trackVehicleDeliveryOrderComplete', { lot_number: lot.lotNumber })
    if (outcome === 'kept' && !earlier) return this.showOrdered()
    if (outcome === 'kept' || outcome === 'none') {
      // What was saved is not to be saved again.
      if (savedKey) {
        runInAction(() => (this.step = 'location'))
        await this.loadLocations(savedKey)
      }
      return
    }
    await isOrdered()
  }

  /** Somebody has ordered a delivery elsewhere since the member came. */
  private async showOrdered(): Promise<void> {
    this.step = 'quote'
    this.forgetQuote()
    this.earlier = { postcode: this.postcode }
    await this.open()
  }

  /** Gives the number of the new address. Where nobody knows whether it was saved, the member sees the list. */
  private async save(location: DeliveryAddressForm, tellsOfSaving: boolean): Promise<number | undefined> {
    const { lotNumber, yardNumber } = this.flow.lot
    const outcome = await safeRequest({
      kind: 'deliveryAddress',
      subject: `lot:${lotNumber}`,
      isStillWanted: 'harmless',
      proof: ({ successful }) => successful,
      send: () => memberApi.addNewDeliveryAddress({ ...this.buyer, ...location, lotNumber, yardNumber }),
    })
    if (outcome?.result === 'refused') {
      const message = (outcome.answer.data as DeliveryAnswer | undefined)?.businessCode?.message
      runInAction(() => (this.fault = message ? i18n.trServiceData(message) : translate('addDelivery.unableToProcesss')))
      return undefined
    }
    const locationKey = outcome?.result === 'done' ? outcome.data?.locationKey : undefined
    if (locationKey) {
      if (tellsOfSaving) snackbarStore.showSuccess(translate('addDelivery.newAddressSaved'))
      return locationKey
    }
    runInAction(() => {
      this.step = 'location'
      this.fault = translate('addDelivery.chooseSaved')
      this.forgetQuote()
    })
    await this.loadLocations(NONE)
    return undefined
  }

  /** Takes the delivery back that is ordered; tells whether it is cancelled. */
  async cancel(): Promise<boolean> {
    const { earlier, flow: { lot, isOrdered } } = this
    if (this.isBusy || !earlier) return false
    this.isBusy = true
    this.fault = ''
    track('trackVehicleDeliveryCancelStart', { lot_number: lot.lotNumber })
    const outcome = await this.commit('cancel', async () => {
      const verdict = await this.sendCancellation(earlier)
      if ((await isOrdered()) === false || verdict === 'done') return 'none'
      return verdict === 'unknown' ? verdict : 'kept'
    })
    runInAction(() => {
      this.isBusy = false
      if (outcome === 'unknown') this.step = outcome
      if (outcome === 'kept') this.fault = translate('addDelivery.unableToProcesss')
    })
    if (outcome !== 'none') return false
    snackbarStore.showSuccess(translate('addDelivery.deliveryCancelled'))
    track('trackVehicleDeliveryCancelComplete', { lot_number: lot.lotNumber })
    return true
  }

  /** The requests of a change make one whole: a reload between them must not take a delivery away without a word. */
  private async commit(wish: DeliveryNote['wish'], change: () => Promise<DeliveryOutcome>): Promise<DeliveryOutcome | undefined> {
    const { lotNumber } = this.flow.lot
    let outcome: DeliveryOutcome | undefined
    await safeRequest({
      kind: 'delivery',
      subject: `delivery:${lotNumber}`,
      // The change begins with what is ordered; until it has ended no other tab begins one.
      isStillWanted: async () => true,
      limit: TIME_FOR_CHANGE,
      note: { lotNumber, wish } satisfies DeliveryNote,
      async send() {
        outcome = 'unknown'
        outcome = await change()
        return {}
      },
      judge: () => (outcome === 'unknown' ? 'unknown' : 'done'),
      tellEnding: (ending) => {
        if (!this.isInSight) return false
        runInAction(() => (this.ending = ending))
        return true
      },
    })
    return outcome
  }

  private sendCancellation({ estimate }: DeliveryQuote): Promise<Verdict> {
    const { user, buyerNumber } = this.buyer
    return this.send('cancelDelivery', () => memberApi.cancelDelivery(user, this.flow.lot.lotNumber, buyerNumber, estimate?.towZone))
  }

  private async send(kind: string, send: () => ReturnType<typeof memberApi.orderDelivery>): Promise<Verdict> {
    // A change is several requests, and somebody else may have signed in between them.
    if (!this.isSameSession()) return 'unknown'
    const outcome = await safeRequest({
      kind,
      subject: `lot:${this.flow.lot.lotNumber}`,
      // The change that it belongs to has looked.
      isStillWanted: async () => true,
      proof: ({ successful }) => successful,
      send,
    })
    return outcome?.result ?? 'unknown'
  }

  private get buyer() {
    const { memberId, details } = this.flow.member
    return { buyerNumber: memberId, user: details?.lastName?.split(' ')[0] ?? '' }
  }
}

const track = (name: keyof typeof trackingActions, facts: object) => void appStateStore.dispatch(trackingActions[name](facts))
