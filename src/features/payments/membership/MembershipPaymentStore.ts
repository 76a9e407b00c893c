import { makeAutoObservable, observableRef, reaction, runInAction, when } from 'mobx'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { inTime } from '../../../platform/inTime'
import type { HttpFailure } from '../../../services/httpClient'
import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import type { MembershipPayer, MembershipPaymentAnswer, MembershipPrice, MembershipProduct, PaymentEvent, PricingData } from '../../../services/membershipPayments'
import { secureMds, type MembershipReceipt } from '../../../services/secureMds'
import { MEMBER_CODES } from '../../../site/appConstants'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { appStateStore } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { authStore } from '../../../state/member/authStore'
import { watchSession, withinSession } from '../../../state/member/memberSession'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { safeRequest, type Outcome } from '../../../state/requests/safeRequest'
import { sentNotes, type SentNote } from '../../../state/requests/sentNotes'
import { isRequestOut } from '../../../state/requests/subjectsOut'
import { unansweredRequests, type Ending } from '../../../state/requests/unansweredRequests'
import { createRequestTickets } from '../../../state/requestTickets'
import { askAboutEarlier } from '../checkout/askWhetherToPay'
import { paymentText } from '../checkout/paymentText'
import { amounts } from '../amounts'
import { mdsUtils } from '../mdsUtils'
import { transferName } from '../methodName'
import { paymentFields, type PaymentFields, type PaymentTick } from '../methods/paymentFields'
import type { Confirmation } from '../methods/readConfirmation'
import { hasExpired, hasRenewal } from '../methods/savedMethodRecord'
import { readMoneyAgain } from '../useMoneyQuery'
import { isMemberPaid, isMembershipPaid, membershipState, type MembershipNote, type MembershipState, type SoldMembership } from './membershipTruth'
import { paymentEvent, type MembershipMethod, type PaymentFacts } from './paymentEvent'
import { readMembershipAgain } from './readMembershipAgain'

interface MembershipSale {
  purpose: 'buy' | 'upgrade'
  product: MembershipProduct
  /** Of whoever registers and cannot sign in yet. */
  referenceId?: string
  /** The membership for which it was offered: another one has been paid for meanwhile. */
  before?: MembershipState
}

/** How a membership was paid for. */
export interface MembershipPaid {
  /** The choice may have changed while the payment was under way. */
  productCode: string
  /** "CRDCARD", "DBTCARD", "PAYPAL", "APLPAY", "GPAY" or "WIRE", of a saved method too. */
  method: string
  /** The membership will renew itself. */
  renews: boolean
  /** The method stays on file. */
  isKept: boolean
  /** Absent where the answer was lost and the payment only shows in the account, and for a transfer. */
  receipt?: MembershipReceipt
  /** Of a transfer that is still to come: the number that the bank is told. */
  transferReference?: string
}

/** The account knows the number alone; the membership and its price are known where the transfer was begun. */
export interface BegunTransfer {
  reference: string
  product?: MembershipProduct
}

/** What is known of the payment for a membership. Its order keeps it, whichever page is open; the payment writes into it. */
export interface PaymentMemory {
  /** By bank, for the membership that was chosen then. */
  transfer?: BegunTransfer
  /** Of whoever registers, until its end is known: it outlives a restart. A member's payment has a note on the device. */
  sent?: MembershipNote
}

/** What is known of a payment that was sent: a member's by its note on the device. */
type SentMembership = Pick<SentNote<MembershipNote>, 'facts'> & Partial<Pick<SentNote, 'subjects'>>

/** A payment that can go out. */
type ReadyPayment = MembershipNote & Required<Pick<MembershipNote, 'again'>>

type MembershipPaymentStep =
  | { at: 'choosing'; fault?: string }
  /** `again` is what nobody knew the end of, while it is looked up or sent once more. */
  | { at: 'paying'; again?: SentMembership }
  /** The bank asks the holder of the card; `payment` is what is sent when the answer is yes. */
  | { at: 'asking'; payment: ReadyPayment }
  /**
   * Nobody knows whether the payment was taken. It can be sent again: it is made once, with the total of then. What an
   * earlier session has sent can only be looked up.
   */
  | { at: 'unknown'; sent: SentMembership }
  /** A transfer is begun, and found by this number. */
  | { at: 'transfer'; transfer: BegunTransfer }
  /** `total` of what was paid here; somebody may have paid elsewhere. */
  | { at: 'paid'; paid: MembershipPaid; total?: number }

/** Another page can cover the one that pays; what the bank asks lies over both, and what is paid is still handed over. */
type Sight = 'shown' | 'covered' | 'gone'

const KIND = 'membership'
const TRANSFER = 'WIRE'
/** Milliseconds: whoever has paid goes on then, though the account is slow. */
const TIME_TO_READ = 10_000
const PROMO_CODES = ['PROMO_CODE_NOT_FOUND', 'PROMO_CODE_IS_ALREADY_USED', 'PROMO_CODE_NOT_APPLICABLE_FOR_PRODUCT']

const { dispatch, getState } = appStateStore
const { translate } = i18n

const isPending = (answer: MembershipPaymentAnswer | undefined) =>
  answer?.paymentDetails?.authorizeWith3DS && answer.paymentDetails.authenticationStatus === 'PENDING_AUTHENTICATION'

/** What the service has answered, as far as it tells a price. */
const pricedAs = (price: MembershipPrice | undefined, product: PricingData): PricingData =>
  price?.charges && price.totalPrice !== undefined ? { charges: price.charges, totalPrice: price.totalPrice } : product

const soldBy = ({ productCode, paymentDetails, autoPaySubscription: renews = false, saveCardOnFile: isKept }: PaymentEvent): SoldMembership => ({
  productCode, method: paymentDetails.paymentMethod, renews, isKept,
})

/** One payment of a membership, from its price to its end. */
export class MembershipPaymentStore {
  step: MembershipPaymentStep = { at: 'choosing' }
  sale: MembershipSale
  saved: readonly MemberPaymentMethod[] = []
  method: MembershipMethod
  /** What the member has ticked or unticked. */
  ticks: Partial<Record<PaymentTick, boolean>> = {}
  promoCode?: string = undefined
  promoFault?: string = undefined
  isPricing = false
  visitorCountry = ''
  /** The wallet has told no address, or none that will do. */
  asksForAddress = false
  /** Chosen while another one was being paid: it is for sale when that payment has failed. */
  private wanted?: MembershipSale = undefined
  private price?: MembershipPrice = undefined
  /** Was taken up, though it may be paid after all: the service says so when it is asked for a price. */
  private doubted?: MembershipNote = undefined
  /** A price is paid once, whatever became of it; the next try begins with a new one. */
  private isPriceOpen = false
  private pricing: Promise<void> = Promise.resolve()
  private readonly tickets = createRequestTickets()
  /** The number that the buyer has read here. */
  private shownTransfer?: string = undefined
  private sight: Sight = 'shown'
  private readonly isSameSession = watchSession()

  constructor(sale: MembershipSale, private readonly memory: PaymentMemory) {
    this.sale = sale
    this.method = { code: 'CRDCARD' }
    this.showTransfer()
    makeAutoObservable<this, 'tickets' | 'pricing' | 'price' | 'doubted' | 'memory' | 'wanted' | 'shownTransfer' | 'sight' | 'isSameSession'>(
      this,
      { step: observableRef, sale: observableRef, saved: observableRef, method: observableRef, price: observableRef, memory: false, doubted: false, wanted: false, shownTransfer: false, sight: false, tickets: false, pricing: false, isSameSession: false },
      { autoBind: true },
    )
    reaction(() => this.step, (step, before) => {
      if (step.at !== 'paying' && step.at !== 'unknown') runInAction(() => (memory.sent = undefined))
      if (before.at !== 'choosing') void this.tellUnseen(step)
    })
  }

  private get transfer(): BegunTransfer | undefined {
    const reference = authStore.getUserDetails().wireTransferPaymentId
    return this.memory.transfer ?? (reference ? { reference } : undefined)
  }

  /** The method on file that pays unless the member says otherwise: the marked one, if it is still good. */
  get firstSaved(): MembershipMethod | undefined {
    const usable = this.saved.filter((method) => !hasExpired(method))
    const saved = usable.find(({ defaultPaymentMethod }) => defaultPaymentMethod) ?? usable.at(0)
    return saved && { code: saved.paymentAccountType, saved }
  }

  get fields(): PaymentFields {
    const { details } = authStore.getUserDetails()
    const { method: { saved, code } } = this
    return paymentFields({
      purpose: this.sale.purpose,
      site: getState().siteConfig,
      isIos: device.platformName === 'ios',
      hasAutoPay: hasRenewal(this.saved),
      isRegistered: Boolean(details?.accountAlert?.memberRegistration?.isRegistrationComplete),
      visitorCountry: this.visitorCountry,
      hasBegunTransfer: !!this.transfer,
      type: saved ? undefined : code,
      saved: saved && { isDefault: Boolean(saved.defaultPaymentMethod) },
      ticks: this.ticks,
    })
  }

  /** Until the end of a payment is known, nothing about it can be changed: a change would let it be made twice. */
  get isUnderWay(): boolean {
    return this.step.at !== 'choosing' && this.step.at !== 'transfer'
  }

  /** A payment of which nobody knows the end yet. */
  get inDoubt(): SentMembership | undefined {
    const { step } = this
    if (step.at === 'unknown') return step.sent
    return step.at === 'paying' ? step.again : undefined
  }

  get isTransfer(): boolean {
    return this.method.code === TRANSFER
  }

  /** What is to be paid: the newest price, until there is one the product's own. */
  get due(): PricingData {
    const { price, sale: { product } } = this
    return this.isTransfer ? product : pricedAs(price, product)
  }

  get currency(): string {
    return this.sale.product.charges.at(0)?.currencyCode ?? getState().siteConfig.defaultCurrencyCode ?? 'USD'
  }

  /** Of the business that takes the money. */
  get country(): string | undefined {
    return this.price?.operatingCountry
  }

  /** In cents. */
  get total(): number {
    return amounts.cents(this.due.totalPrice)
  }

  private get facts(): PaymentFacts {
    const { sale: { product, referenceId }, method, currency, isTransfer } = this
    return {
      productCode: product.productCode, currency, method, referenceId,
      // Whoever sends the money from the bank pays the whole price. A code may count whose answer has not come.
      price: isTransfer ? undefined : this.price,
      promoCode: isTransfer ? '' : this.promoCode,
      ticks: this.fields.ticks, site: getState().siteConfig,
    }
  }

  /** Begins, for members with what is on file; a payment whose end nobody has heard is taken up. */
  async open(saved: readonly MemberPaymentMethod[]): Promise<void> {
    this.saved = saved
    this.method = this.firstSaved ?? this.method
    const sent = this.memory.sent ? { facts: this.memory.sent } : await this.findSent()
    if (sent) return this.takeUp(sent)
    // A transfer that is begun has its number, and no price to ask for.
    if (this.step.at !== 'transfer') await this.askForPrice()
  }

  /** What was removed from the account meanwhile pays nothing any more. */
  dropRemoved(onFile: readonly MemberPaymentMethod[]): void {
    this.saved = this.saved.filter(({ memberPaymentMethodId: id }) => onFile.some((each) => each.memberPaymentMethodId === id))
    if (!this.isUnderWay) this.leaveRemoved()
  }

  /** Another method on file is chosen by the member alone. */
  private leaveRemoved(): void {
    const { saved } = this.method
    if (saved && !this.saved.includes(saved)) this.method = { code: 'CRDCARD' }
  }

  /** By an earlier run, or by another tab. */
  private async findSent(): Promise<SentNote<MembershipNote> | undefined> {
    return getState().auth.user?.isAuthenticated ? (await sentNotes.read<MembershipNote>(KIND)).at(0) : undefined
  }

  private async takeUp(sent: SentMembership): Promise<void> {
    const { subjects, facts: { purpose, again, before, total, currency, sold } } = sent
    const forget = async () => subjects && sentNotes.remove({ subjects })
    const isSameSession = watchSession()
    runInAction(() => (this.step = { at: 'paying', again: this.inDoubt }))
    // Whoever has left its page and comes back can still get the answer.
    const isOut = () => !!subjects?.some(isRequestOut)
    const isAnswered = isOut() && (await when(() => !isOut()).then(() => this.findSent())) === undefined
    const isPaid = await isMembershipPaid(purpose, this.facts, before).catch(() => undefined)
    if (!isSameSession()) return
    if (isPaid) {
      await forget()
      // A first membership that is paid is no renewal.
      if (purpose === this.sale.purpose) return this.end(sold, total)
      this.backToChoice()
      return this.askForPrice()
    }
    // Only where it does not show, he may think that it was not taken.
    const isGivenUp = isPaid === false && (isAnswered || (!again && (await askAboutEarlier({ amount: total, currency }))))
    if (!isGivenUp) return runInAction(() => void (this.step = { at: 'unknown', sent }))
    await forget()
    this.doubted = sent.facts
    this.backToChoice()
    await this.askForPrice()
  }

  /** What an earlier run has sent is looked up from the start on. */
  hear({ kind }: SentNote, { isOpen }: Ending): boolean {
    if (kind !== KIND || this.step.at !== 'unknown') return false
    if (!isOpen) void this.takeUp(this.step.sent)
    return this.sight === 'shown'
  }

  /** Another product, for which all that was entered stays. */
  sell(sale: MembershipSale): void {
    this.wanted = undefined
    if (this.isUnderWay) return void (this.wanted = sale)
    const isOther = sale.product.productCode !== this.sale.product.productCode
    this.sale = sale
    if (!isOther) return
    this.price = undefined
    if (this.step.at === 'choosing') void this.askForPrice()
  }

  choose(method: MembershipMethod): void {
    if (this.isUnderWay) return
    this.method = method
    this.asksForAddress = false
    this.backToChoice()
    if (this.isTransfer) this.showTransfer()
    void this.askForPrice()
  }

  locate(visitorCountry: string): void {
    this.visitorCountry = visitorCountry
  }

  tick(tick: PaymentTick, isTicked: boolean): void {
    this.ticks = { ...this.ticks, [tick]: isTicked }
  }

  /** An empty code takes back the one that counts. */
  applyPromo(typed: string): void {
    if (!this.isUnderWay) void this.askForPrice(typed.trim().toUpperCase())
  }

  forgetPromoFault(): void {
    this.promoFault = undefined
  }

  /** Every change of product, method or promotion code has its price; only the newest counts. `refusal` stays in sight without one. */
  private askForPrice(promoCode = this.promoCode, refusal?: string): Promise<void> {
    const isNewest = this.tickets.take()
    this.isPriceOpen = false
    this.promoFault = undefined
    // A transfer gets its number when it is begun.
    this.isPricing = !this.isTransfer
    this.pricing = this.isTransfer ? Promise.resolve() : this.loadPrice(promoCode, isNewest, refusal)
    return this.pricing
  }

  private async loadPrice(promoCode: string | undefined, isNewest: () => boolean, refusal?: string): Promise<void> {
    const event = paymentEvent('REGMBRSHPINIT', { ...this.facts, promoCode })
    try {
      const { data } = await secureMds.postPaymentEvent(event)
      if (!isNewest()) return
      runInAction(() => {
        this.price = data ?? this.price
        // One that was applied before a reload still counts.
        this.promoCode = promoCode ?? data?.charges?.flatMap(({ promos }) => promos ?? []).at(0)?.promoCode
        this.isPriceOpen = true
        this.doubted = undefined
      })
    } catch (failure) {
      if (!isNewest()) return
      const { code, message } = mdsUtils.handleMDSErrors(failure)
      if (code === 'PAYMENT_ALREADY_SUBMITTED') return this.endSubmitted(event)
      if (promoCode && PROMO_CODES.includes(code)) await this.refusePromo(promoCode, message)
      else this.backToChoice(refusal ?? (message || translate('payment.error.billingServiceFailed')))
    } finally {
      if (isNewest()) runInAction(() => (this.isPricing = false))
    }
  }

  /** The service has a payment already. A visitor's is that of this registration; a member's may still be on its way. */
  private async endSubmitted(event: PaymentEvent): Promise<void> {
    const { purpose, before = membershipState() ?? {} } = this.sale
    const isMember = getState().auth.user?.isAuthenticated
    const { sold = soldBy(event), total } = this.doubted ?? {}
    if (!isMember || (await isMemberPaid(purpose, before).catch(() => false))) return this.end(sold, total)
    this.backToChoice(translate('payment.error.alreadySubmitted'))
  }

  private refusePromo(promoCode: string, message: string): Promise<void> | undefined {
    // A code that has counted until now does not hold for another membership, which has a price without it.
    const repriced = promoCode === this.promoCode ? this.askForPrice((this.promoCode = '')) : undefined
    this.promoFault = message.replaceAll('#{promoCode}', promoCode)
    return repriced
  }

  backToChoice(fault?: string): void {
    this.step = { at: 'choosing', fault }
    this.leaveRemoved()
    if (this.wanted) this.sell(this.wanted)
  }

  /** Whoever leaves while the bank asks has not answered it. */
  show(sight: Sight): void {
    this.sight = sight
    if (sight === 'gone') void this.confirm({ isPassed: false })
  }

  /** A payment that is out goes on without its page, and its end is told all the same, though not to the next member. */
  private async tellUnseen(step: MembershipPaymentStep): Promise<void> {
    const { sight, currency } = this
    if (sight === 'shown' || !this.isSameSession()) return
    if (step.at === 'choosing' && step.fault) snackbarStore.showError(step.fault)
    if (step.at === 'unknown') {
      const sent = await this.findSent()
      if (sent) void unansweredRequests.follow(sent)
    }
    if (step.at === 'transfer') snackbarStore.showSuccess(`${fillText('payment.transferReference', { paymentTransfer: transferName() })} ${step.transfer.reference}`)
    if (sight === 'covered') return
    if (step.at === 'asking') void this.confirm({ isPassed: false })
    if (step.at !== 'paid') return
    if (step.total === undefined) snackbarStore.showWarningMessage(translate('payment.error.alreadySubmitted'))
    else snackbarStore.showSuccess(paymentText({ amount: step.total, currency, isWire: false, isDeposit: false }, true))
  }

  /** `shown` is the sum that was agreed to: a price that has changed since then is shown first. */
  async pay(payer: MembershipPayer, shown = this.total): Promise<void> {
    if (this.step.at !== 'choosing') return
    const isSameSession = watchSession()
    this.step = { at: 'paying' }
    await this.pricing
    if (!this.isPriceOpen) await this.askForPrice()
    // Whatever speaks against it has been told.
    if (this.step.at !== 'paying') return
    if (!this.isPriceOpen) return this.backToChoice()
    if (this.total !== shown) return this.backToChoice(translate('payments.membership.newPrice'))
    const sent = await this.findSent()
    // Whoever has signed in meanwhile has agreed to nothing.
    if (!isSameSession()) return
    if (sent) return this.takeUp(sent)
    await this.submit(this.describe(paymentEvent('REGMBRSHPSBMT', this.facts, payer)))
  }

  private describe(event: PaymentEvent): ReadyPayment {
    const { purpose, before = membershipState() ?? {} } = this.sale
    return { purpose, before, sold: soldBy(event), currency: event.paymentDetails.paymentCurrencyCode, total: this.total, again: event }
  }

  /** The same payment once more, of which nobody knows how it ended. */
  async tryAgain(): Promise<void> {
    const { step } = this
    if (step.at !== 'unknown') return
    const { facts } = step.sent
    return facts.again ? this.submit({ ...facts, again: facts.again }, step) : this.takeUp(step.sent)
  }

  /**
   * Every road to a payment or a transfer leads through here, and looks last what another tab or device has done meanwhile:
   * that goes on in its place. Whoever registers has one reference, which the service takes money for once.
   */
  private async send<Data>(
    { purpose, before, sold, again }: ReadyPayment, otherwise: MembershipPaymentStep, request: Omit<Parameters<typeof safeRequest<Data>>[0], 'subject' | 'isStillWanted'>,
  ): Promise<Outcome<Data> | undefined> {
    const isMember = getState().auth.user?.isAuthenticated
    let instead: (() => void | Promise<void>) | undefined
    const outcome = await safeRequest<Data>({
      ...request,
      // Of the buyer: each price has a reference of its own.
      subject: `membership:${this.sale.referenceId ?? getState().auth.user?.memberId}`,
      isStillWanted: async () => {
        const sent = await this.findSent()
        const isOwn = request.isRepeated && sent?.facts.again?.referenceId === again.referenceId
        if (sent && !isOwn) {
          instead = () => this.takeUp(sent)
          return 'notNow'
        }
        // What is repeated has just been looked up.
        if (!isMember || request.isRepeated) return true
        if (await isMemberPaid(purpose, before)) {
          // Paid for may be another one than is for sale here.
          instead = purpose === 'upgrade' ? () => this.backToChoice(translate('payment.error.alreadySubmitted')) : () => this.end(sold)
          return false
        }
        // Whoever pays, or gets another number, may send the money as well: he is shown first what was begun elsewhere.
        const transfer = await this.findTransfer(purpose)
        if (!transfer || (sold.method !== TRANSFER && transfer.reference === this.shownTransfer)) return true
        instead = this.showTransfer
        return 'notNow'
      },
    })
    if (instead) await instead()
    else if (!outcome) runInAction(() => void (this.step = otherwise))
    return outcome
  }

  /** Where the membership can be renewed, the account has just been read. */
  private async findTransfer(purpose: 'buy' | 'upgrade'): Promise<BegunTransfer | undefined> {
    if (purpose === 'buy') await withinSession(dispatch(AuthActions.getAccountInfo()))
    return this.transfer
  }

  private showTransfer(): void {
    const { transfer } = this
    if (!transfer) return
    this.shownTransfer = transfer.reference
    this.step = { at: 'transfer', transfer }
  }

  /** Takes the money. `before` is where it goes on when nothing was sent. */
  private async submit(payment: ReadyPayment, before: MembershipPaymentStep = { at: 'choosing' }): Promise<void> {
    const isMember = Boolean(getState().auth.user?.isAuthenticated)
    const { facts } = this
    const { purpose, sold, total, again: event } = payment
    this.step = { at: 'paying', again: this.inDoubt }
    this.memory.sent = isMember ? undefined : { ...payment, again: undefined }
    this.isPriceOpen = false
    const outcome = await this.send<MembershipPaymentAnswer>(payment, before, {
      kind: KIND,
      send: () => secureMds.submitPayment(event),
      // A receipt, or the question to the holder of the card.
      proof: ({ buyerNumber, memberId, paymentDetails }) => !!(buyerNumber || memberId || paymentDetails) || undefined,
      async readAgain(first) {
        if (first.result === 'done') return
        const isIn = mdsUtils.handleMDSErrors(first.answer).code === 'PAYMENT_ALREADY_SUBMITTED'
        return isIn || (first.result === 'unknown' && (await isMembershipPaid(purpose, facts, payment.before))) ? 'done' : undefined
      },
      isRepeated: before.at === 'unknown',
      ...(isMember && { note: payment, keepsNoteWhileUnknown: true }),
    })
    if (!outcome) return
    if (outcome.result === 'unknown') return runInAction(() => void (this.step = { at: 'unknown', sent: { facts: payment } }))
    if (outcome.result === 'refused') return this.refuse(outcome.answer)
    if (!isPending(outcome.data)) return this.end(sold, total, outcome.data)
    const { authenticationTransactionId } = outcome.data!.paymentDetails!
    // A method on file is known by its number alone.
    const proof = event.paymentDetails.memberPaymentMethodId ? {} : { authenticationTransactionId }
    const confirmed = { ...event, paymentDetails: { ...event.paymentDetails, ...proof } }
    runInAction(() => (this.step = { at: 'asking', payment: { ...payment, again: confirmed } }))
  }

  /** `total` is missing where it was paid elsewhere. */
  private async end(sold: SoldMembership, total?: number, receipt?: MembershipReceipt): Promise<void> {
    const { method, renews, productCode } = sold
    analyticsUtils.logEventToGoogleAnalytics('REGISTRATION_NEW', { fromScreenForAnalytics: 'RegistrationStep2Complete' }, {
      mo: MEMBER_CODES[productCode], mbr_prdct_id: MEMBER_CODES[productCode], ar: String(renews), pm: method, bno: String(receipt?.buyerNumber ?? 1),
    })
    await inTime(readMembershipAgain(), TIME_TO_READ).catch(() => {})
    runInAction(() => (this.step = { at: 'paid', total, paid: { ...sold, receipt } }))
  }

  private async refuse(answer: HttpFailure): Promise<void> {
    const { code, message } = mdsUtils.handleMDSErrors(answer)
    if (code === 'BILLING_ADDRESS_IS_REQUIRED' && this.method.saved) {
      this.backToChoice()
      this.choose({ code: 'CRDCARD' })
      return this.backToChoice(translate('payments.membership.otherMethod'))
    }
    const { total } = this
    const refusal = message || translate('payment.error.paymentUnsuccessful')
    this.asksForAddress ||= code === 'BILLING_ADDRESS_IS_REQUIRED'
    this.backToChoice(refusal)
    const { step } = this
    // What was chosen may be gone, or cost something else by now.
    void readMoneyAgain()
    await this.askForPrice(undefined, refusal)
    if (this.step === step && this.total !== total) this.backToChoice(translate('payments.membership.newPrice'))
  }

  /** The holder of the card has answered the bank. */
  async confirm(confirmation: Confirmation): Promise<void> {
    if (this.step.at !== 'asking') return
    if (confirmation.isPassed) await this.submit(this.step.payment)
    else this.backToChoice(confirmation.reason ?? translate('payments.card.notConfirmed'))
  }

  /** The sheet of a wallet has given no address. */
  askForAddress(): void {
    this.asksForAddress = true
    this.backToChoice(translate('payment.error.billingAddress'))
  }

  async beginTransfer(): Promise<void> {
    if (this.step.at !== 'choosing') return
    const { product } = this.sale
    const event = paymentEvent('REGMBRSHPWTINIT', this.facts)
    this.step = { at: 'paying' }
    const outcome = await this.send(this.describe(event), { at: 'choosing' }, {
      kind: 'membershipTransfer',
      send: () => secureMds.postPaymentEvent(event),
      readAgain: readMembershipAgain,
    })
    if (!outcome) return
    const answer = outcome.result === 'done' ? outcome.data : undefined
    const reference = answer?.qarvelReferenceNumber
    if (reference) runInAction(() => (this.memory.transfer = { reference, product: { ...product, ...pricedAs(answer, product) } }))
    if (this.transfer) return this.showTransfer()
    const { message } = mdsUtils.handleMDSErrors('answer' in outcome ? outcome.answer : undefined)
    this.backToChoice(message || translate('payment.error.billingServiceFailed'))
  }
}
