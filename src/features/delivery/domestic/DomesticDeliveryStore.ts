/*
 * Holds the state of ordering one lot's delivery and moves it between the steps that the sheet
 * shows. Loading the addresses selects the first one, and selecting an address asks for its price;
 * an order needs both. A new address is posted, perhaps posted again in the spelling the member
 * picks, and then selected like the others. The order goes through `safeRequest`, with the details
 * of the delivery read before and after it, so that a lost answer need not lead to a second order.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { i18n } from '../../../i18n/i18n'
import type { TextName } from '../../../i18n/textKey'
import { logFailure } from '../../../platform/logFailure'
import { billingService } from '../../../services/billingService'
import type { DeliveredLot, DeliveryAddress, DeliveryAddressResponse, DomesticEstimate } from '../../../services/domesticDelivery'
import { secureMds } from '../../../services/secureMds'
import { withinSession } from '../../../state/member/memberSession'
import { safeRequest } from '../../../state/requests/safeRequest'
import { createRequestTickets } from '../../../state/requestTickets'
import { isDomesticOrdered, type DomesticNote } from './followUpDomestic'

const text = (key: TextName<'domesticDelivery'>, lotNumber: number) => i18n.translate(`domesticDelivery.${key}`).replace('{}', String(lotNumber))

/** The order of one lot's delivery to a business address in the United States. */
export class DomesticDeliveryStore {
  step: 'order' | 'newAddress' | 'choice' | 'done' = 'order'
  /**
   * A loaded list may be empty; then nothing is selected and there is no price.
   */
  addresses: readonly DeliveryAddress[] | 'loading' | 'failed' = 'loading'
  selected?: DeliveryAddress = undefined
  estimate?: DomesticEstimate = undefined
  /** An address that the service would write otherwise. */
  answer?: DeliveryAddressResponse = undefined
  /** The address as it went out; the service does not repeat everything. */
  private typedAddress?: DeliveryAddress = undefined
  /** Typed for this delivery; the address has its own otherwise. */
  typedInstruction?: string = undefined
  isBusy = false
  fault = ''
  /**
   * Lets `select` tell whether a later choice has been made while it waited.
   */
  private readonly tickets = createRequestTickets()

  constructor(readonly lot: DeliveredLot) {
    // `autoBind` lets the views hand on `store.type` or `store.post` as bare functions. Addresses
    // and answers are replaced whole and not changed in place, so observing the reference is
    // enough.
    makeAutoObservable<this, 'tickets' | 'typedAddress'>(
      this,
      { lot: false, tickets: false, typedAddress: false, addresses: observableRef, selected: observableRef, estimate: observableRef, answer: observableRef },
      { autoBind: true },
    )
  }

  get deliveryInstruction(): string {
    return this.typedInstruction ?? this.selected?.additionalDetails?.deliveryInstructions ?? ''
  }

  /**
   * Also serves as the retry after a failure. A price that cannot be had does not end in the
   * catch: `select` turns that into `fault`, and the list stays.
   */
  async load(): Promise<void> {
    this.addresses = 'loading'
    try {
      const { data } = await secureMds.getDeliveryAddress()
      runInAction(() => (this.addresses = data))
      if (data[0]) await this.select(data[0])
    } catch (error) {
      logFailure('The delivery addresses could not be read', error)
      runInAction(() => (this.addresses = 'failed'))
    }
  }

  /** What the way to the address costs; only the last one counts. */
  async select(address: DeliveryAddress): Promise<void> {
    const isNewest = this.tickets.take()
    this.step = 'order'
    this.selected = address
    this.estimate = undefined
    this.typedInstruction = undefined
    this.fault = ''
    this.isBusy = true
    const { lotNumber } = this.lot
    const answer = await billingService.estimateDeliveryCost({ ...this.lot, deliveryAddress: address }).then(({ data }) => data, () => undefined)
    // An older request leaves everything alone, `isBusy` included, since that now belongs to the
    // newer one. If the office's 200 arrives after the workshop's 100, the 100 stays.
    if (!isNewest()) return
    runInAction(() => {
      this.isBusy = false
      // A failed request gives undefined here and ends in the same general fault as an
      // unsuccessful answer; only the one error code has its own text.
      if (answer?.successful) this.estimate = answer
      else this.fault = answer?.error?.code === 'LOT_DELIVERY_UNAVAILABLE' ? text('unavailable', lotNumber) : i18n.translate('global.requestFailed')
    })
  }

  openNewAddress(): void {
    this.step = 'newAddress'
    this.fault = ''
  }

  back(): void {
    this.step = 'order'
    this.fault = ''
  }

  type(instruction: string): void {
    this.typedInstruction = instruction
  }

  /** The service saves the address, or suggests how it is written. */
  async post(address: DeliveryAddress): Promise<void> {
    this.isBusy = true
    this.fault = ''
    // Kept for `postChosen`, which fills in from it what the answer leaves out.
    this.typedAddress = address
    const answer = await secureMds.postDeliveryAddress(address).then(({ data }) => data, () => undefined)
    const saved = answer?.updatedDeliveryAddress
    runInAction(() => {
      this.isBusy = false
      // When the list was never read, it begins with the saved address alone.
      if (saved) this.addresses = [...(Array.isArray(this.addresses) ? this.addresses : []), saved]
      else if (answer?.suggestedAddress) {
        this.answer = answer
        this.step = 'choice'
      } else this.fault = i18n.translate('global.requestFailed')
    })
    // Selecting also leads back to the 'order' step and fetches the price for the new address.
    if (saved) await this.select(saved)
  }

  /** `isAsTyped`: the member knows better than the suggestion. */
  async postChosen(isAsTyped: boolean): Promise<void> {
    const { originalAddress, suggestedAddress } = this.answer ?? {}
    const address = isAsTyped ? originalAddress : suggestedAddress
    if (!address) return
    // Phone, the wish to keep the address and the details are taken from what was typed, or they
    // would be lost with the second post.
    const { primaryPhone, saveDeliveryAddressOnFile, additionalDetails } = this.typedAddress ?? {}
    const typed = { primaryPhone, saveDeliveryAddressOnFile, additionalDetails }
    await this.post({ ...address, ...typed, zipCode: address.zipCode ?? address.zip1, ignoreValidation: isAsTyped })
  }

  async order(): Promise<void> {
    const { lot, selected, estimate, typedInstruction } = this
    // Without a price there is no quote to order by, and a second press while a request runs does
    // nothing.
    if (this.isBusy || !selected || !estimate) return
    this.isBusy = true
    this.fault = ''
    const note: DomesticNote = { lotNumber: lot.lotNumber, lotYardNumber: lot.lotYardNumber, quoteId: estimate.quoteId, isCancellation: false }
    let isOrdered = false
    const outcome = await safeRequest({
      kind: 'domesticDelivery',
      subject: `lot:${lot.lotNumber}`,
      // Noted outside the request, so that a delivery found to be ordered already leads to 'done'
      // even when `safeRequest` gives no outcome.
      isStillWanted: async () => !(isOrdered = await isDomesticOrdered(note)),
      proof: ({ successful }) => successful,
      send: async () => {
        // The directions go first because the order carries the address as it comes back with
        // them. `withinSession` keeps an order from going out after the member has changed
        // meanwhile.
        const deliveryAddress = typedInstruction ? await withinSession(saveInstruction(selected, typedInstruction)) : selected
        return billingService.orderDelivery({ ...estimate, ...lot, deliveryAddress })
      },
      note,
      // A refusal or a lost answer is checked against the details: if they say ORDERED, the result
      // becomes 'done'.
      readAgain: async ({ result }) => (result !== 'done' && (await isDomesticOrdered(note)) ? 'done' : undefined),
    })
    runInAction(() => {
      this.isBusy = false
      // With no outcome and no delivery found, the step stays and no fault is shown.
      if (isOrdered || outcome?.result === 'done') this.step = 'done'
      else if (outcome) this.fault = outcome.result === 'unknown' ? i18n.translate('domesticDelivery.unknown') : text('orderFailed', lot.lotNumber)
    })
  }
}

async function saveInstruction(address: DeliveryAddress, instruction: string): Promise<DeliveryAddress> {
  const { data } = await secureMds.postDeliveryAddressInstructions(address.communicationId, instruction)
  return data?.updatedDeliveryAddress ?? address
}
