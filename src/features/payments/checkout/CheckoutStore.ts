import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { BalanceSummary, BillingInvoice, PaymentAnswer, PaymentReceipt, SecuredFund } from '../../../services/billingRecords'
import type { PaymentModesFor } from '../../../services/billingRequests'
import { billingService } from '../../../services/billingService'
import type { HttpFailure } from '../../../services/httpClient'
import { refusalOf } from '../../../services/refusal'
import { secureMds } from '../../../services/secureMds'
import { watchSession } from '../../../state/member/memberSession'
import { describeFailure } from '../../../state/messages/errorActions'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { judgeAnswer } from '../../../state/requests/judgeAnswer'
import { safeRequest, type Outcome } from '../../../state/requests/safeRequest'
import type { SentNote } from '../../../state/requests/sentNotes'
import type { Ending } from '../../../state/requests/unansweredRequests'
import { createRequestTickets } from '../../../state/requestTickets'
import { amounts } from '../amounts'
import type { PayChoice } from '../invoices/payChoice'
import { readInvoice, type Invoice } from '../invoices/readInvoice'
import { REFUSAL_TEXTS } from '../refusalTexts'
import { readMoneyAgain } from '../useMoneyQuery'
import { askAboutEarlier } from './askWhetherToPay'
import { isSecured, notedText, type ChosenMethod, type MethodEntry } from './chosenMethod'
import { obstacleOf, readPaymentModes, type Obstacle, type OfferedMethods, type SavedOffer } from './paymentModes'
import { addsUp, paymentRequest, submission, type PayingMember } from './paymentRequest'
import { paymentText } from './paymentText'
import { findPayment, findPending, forgetPayment, isForTheSame, isTaken, readDue, type PaymentNote } from './paymentTruth'
import { priceOrder, matchSecuredFunds, mayCostLess, type OrderPrice } from './priceOrder'

/** Where the payment stands. What is to be paid follows from the choice, never from here. */
export type CheckoutStep =
  | { at: 'loading'; isLong?: boolean }
  | { at: 'failed'; text: string }
  | { at: 'choosing'; fault?: TextKey }
  /** The service looks at the order; nothing is paid yet. */
  | { at: 'reviewing' }
  | { at: 'confirming'; note: PaymentNote }
  /** `isAgain`: of an earlier try nobody knows how it ended. */
  | { at: 'submitting'; note: PaymentNote; isAgain?: boolean }
  | { at: 'paid'; note: PaymentNote; receipt?: PaymentReceipt }
  | { at: 'refused'; note: PaymentNote; text: string }
  | { at: 'unknown'; note: PaymentNote }

/** What is paid: invoices, or a deposit. */
type CheckoutOrder =
  | { kind: 'invoices'; invoices: readonly Invoice[] }
  /** In cents; `onFile` is the deposit that the sum was computed from. */
  | { kind: 'deposit'; due: number; onFile: number }

export interface CheckoutAccount {
  member: PayingMember
  currency: string
  /** In cents: what lies on the member's account. */
  availableFunds: number
  /** Unknown until the balance is there. */
  overdueInvoices?: number
}

/** With more invoices than these the service takes its time. */
const FEW_INVOICES = 5

const OBSTACLES = {
  otherDeposit: 'payments.deposit.changed',
  otherPrice: 'payments.membership.newPrice',
  paid: 'payments.checkout.nothingOpen',
} as const

const NO_METHODS: OfferedMethods = { offersFunds: false, fundsAreSecured: false, saved: [], fresh: [] }
const { translate } = i18n

/** Billing marks kinds of methods alone; which one the member has marked, the member-data service knows. */
const findUsualMethod = () =>
  secureMds.getPaymentMethods().then(
    ({ data }) => data.find(({ defaultPaymentMethod }) => defaultPaymentMethod)?.memberPaymentMethodId,
    () => undefined,
  )

/** One payment, from the choice of a method to its outcome. It is made with the sheet that shows it, and goes with it. */
export class CheckoutStore {
  step: CheckoutStep = { at: 'loading' }
  order: CheckoutOrder
  methods = NO_METHODS
  method?: ChosenMethod = undefined
  /** What is being typed or authorised: the sum is the one that it would pay. */
  entry?: MethodEntry = undefined
  usesFunds = false
  /** In cents: what lies on the member's account. */
  availableFunds: number
  isPricing = false
  private securedFunds?: ReadonlyMap<BillingInvoice, SecuredFund> = undefined
  private readonly tickets = createRequestTickets()
  private isOpen = true
  private pricing?: Promise<void> = undefined

  constructor(readonly account: CheckoutAccount, order: CheckoutOrder, note?: PaymentNote) {
    this.order = order
    this.availableFunds = account.availableFunds
    // A payment that an earlier run has sent is taken up where it was left.
    if (note) this.step = { at: 'unknown', note }
    makeAutoObservable<this, 'tickets' | 'isOpen' | 'pricing' | 'securedFunds'>(
      this,
      { step: observableRef, order: observableRef, methods: observableRef, method: observableRef, entry: observableRef, securedFunds: observableRef, account: false, tickets: false, isOpen: false, pricing: false },
      { autoBind: true },
    )
  }

  get isDeposit(): boolean {
    return this.order.kind === 'deposit'
  }

  get invoices(): readonly Invoice[] {
    return this.order.kind === 'invoices' ? this.order.invoices : []
  }

  private get due(): number {
    return this.order.kind === 'deposit' ? this.order.due : amounts.sum(this.order.invoices.map(({ balance }) => balance))
  }

  /** What pays beside the funds. */
  private get payer(): { isSecured: boolean } | undefined {
    return this.entry ?? (this.method && { isSecured: isSecured(this.method) })
  }

  /** Everything that pays cannot be called back. */
  private get isAllSecured(): boolean {
    const { payer, usesFunds, methods } = this
    if (!payer && !usesFunds) return false
    return (!usesFunds || methods.fundsAreSecured) && (!payer || payer.isSecured)
  }

  private get appliedFunds() {
    if (!this.isAllSecured || this.isDeposit) return undefined
    // What pays the rest is not chosen yet, and may not be secured.
    return this.payer || this.priceWith(this.securedFunds).rest === 0 ? this.securedFunds : undefined
  }

  private priceWith(securedFunds: CheckoutStore['securedFunds']): OrderPrice {
    return priceOrder({ due: this.due, securedFunds, usesFunds: this.usesFunds, availableFunds: this.availableFunds })
  }

  get price(): OrderPrice {
    return this.priceWith(this.appliedFunds)
  }

  /**
   * Asks which invoices belong together, then how they can be paid. The service adds all that are overdue; one for which a
   * transfer is on its way is paid only by whoever has chosen it.
   */
  async openInvoices(choice: PayChoice, chosen: readonly Invoice[], refusal?: TextKey): Promise<void> {
    const { member, currency, overdueInvoices } = this.account
    const isMeant = ({ invoiceStatus, invoiceNumber }: BillingInvoice) =>
      invoiceStatus !== 'PN' || choice === 'all' || chosen.some(({ number }) => number === String(invoiceNumber))
    const isLong = choice === 'all' || (overdueInvoices !== undefined && overdueInvoices + chosen.length > FEW_INVOICES)
    await this.load({ at: 'loading', isLong }, async () => {
      const { data } = await billingService.getSelectedInvoiceSummary({
        pageSize: 1000, pageNumber: 1, currency, buyerNumber: member.memberId,
        filter: { INVTYP: ['invoiceType:"OPEN"'] }, sort: ['INVOICE_DATE desc'],
        invoices: chosen.map(({ record: { invoiceNumber, invoiceType, lotNumber } }) => ({ invoiceNumber, invoiceType, lotNumber })),
        groupView: true,
        payAllOpenInvoices: choice === 'all',
      })
      const records = (data?.invoiceList ?? []).filter(isMeant)
      if (!records.length) throw new Error(translate('payments.checkout.nothingOpen'))
      return { order: { kind: 'invoices', invoices: records.map(readInvoice) }, modesFor: { invoices: records } }
    }, refusal)
  }

  openDeposit(refusal?: TextKey): Promise<void> {
    return this.load({ at: 'loading' }, async () => ({ modesFor: { invoices: null, paymentModesRequest: 'deposit' } }), refusal)
  }

  /** After a `refusal` the choice stays in sight, and says what is different now, or else why the order was refused. */
  private async load(loading: CheckoutStep, find: () => Promise<{ order?: CheckoutOrder; modesFor: PaymentModesFor }>, refusal?: TextKey): Promise<void> {
    const isNewest = this.tickets.take()
    const { method, price } = this
    runInAction(() => (this.step = refusal ? { at: 'reviewing' } : loading))
    try {
      const { order = this.order, modesFor } = await find()
      const pending = await this.findPending(order)
      if (!isNewest()) return
      if (pending && (pending.again || !(await askAboutEarlier(pending)))) return this.takeUp(pending)
      if (pending) await forgetPayment(pending)
      const [{ data }, usual, funds] = await Promise.all([
        billingService.getPaymentModes({ currencyCode: this.account.currency, ...modesFor }),
        this.isDeposit && !this.method ? findUsualMethod() : undefined,
        this.readFunds(),
      ])
      if (!isNewest()) return
      runInAction(() => {
        if (order.kind === 'invoices') this.order = order
        this.securedFunds = undefined
        this.isPricing = false
        this.methods = readPaymentModes(data)
        this.availableFunds = funds
        this.usesFunds &&= this.methods.offersFunds && funds > 0
        this.method = this.findOffered(usual)
        if (!refusal) this.step = { at: 'choosing' }
        this.pricing = this.askForDiscount()
      })
      if (!refusal) return
      await this.pricing
      if (!isNewest()) return
      const hasLostMethod = method && !this.method && this.price.due === price.due
      this.backToChoice(hasLostMethod ? 'payments.panelView.selectPayMethod' : this.price.rest === price.rest ? refusal : OBSTACLES.otherPrice)
    } catch (error) {
      if (!isNewest()) return
      const isOver = error instanceof Error
      if (refusal && !isOver) return this.backToChoice(refusal)
      runInAction(() => (this.step = { at: 'failed', text: isOver ? error.message : describeFailure(error) }))
    }
  }

  /** Some of it may have been used in another tab. */
  private async readFunds(): Promise<number> {
    const { availableFunds } = this
    return availableFunds && this.readBalance().then((balance) => amounts.cents(balance?.unappliedFunds), () => availableFunds)
  }

  private async readBalance(): Promise<BalanceSummary | undefined> {
    return (await billingService.balanceSummary({ currencyCode: this.account.currency, bidderNumbers: [], groupView: true })).data
  }

  /** What the member has chosen, or else the usual method, if it can pay this order. A wallet has agreed to another one. */
  private findOffered(usual: number | undefined): ChosenMethod | undefined {
    const { method, methods } = this
    if (method?.kind === 'card') {
      const offer = methods.fresh.find(({ code }) => code === method.code)
      return offer && !this.obstacleOf(offer) ? method : undefined
    }
    const id = method?.kind === 'saved' ? method.offer.method.mbrPmtMthdId : usual
    const offer = methods.saved.find((saved) => saved.method.mbrPmtMthdId === id)
    return offer && !this.obstacleOf(offer) ? { kind: 'saved', offer } : undefined
  }

  /** Who began anew while an earlier payment may still go through could pay twice; that one is taken up instead. */
  private findPending(order: CheckoutOrder): Promise<PaymentNote | null> {
    const isDeposit = order.kind === 'deposit'
    const invoices = isDeposit ? [] : order.invoices.map(({ number }) => number)
    return findPending(this.account, (note) => isForTheSame({ isDeposit, invoices }, note))
  }

  private takeUp(note: PaymentNote): void {
    // It was sent with its own.
    this.method = undefined
    this.step = { at: 'unknown', note }
  }

  /** Nothing can be chosen for a payment that was taken up from its note. */
  get hasMethods(): boolean {
    return this.methods !== NO_METHODS
  }

  /** Why a method cannot be chosen now. */
  obstacleOf(offer: Parameters<typeof obstacleOf>[0]): Obstacle | undefined {
    return obstacleOf(offer, { currency: this.account.currency, usesFunds: this.usesFunds, rest: this.price.rest })
  }

  /** Once the money is being taken, the order stays as it is. */
  private get isOpenToChange(): boolean {
    return ['choosing', 'reviewing', 'confirming'].includes(this.step.at)
  }

  /** Overdue invoices stay as long as something else is paid with them, unless a transfer for them is on its way. */
  canRemove = (invoice: Invoice): boolean =>
    this.isOpenToChange && this.without(invoice).length > 0 &&
    (!invoice.isOverdue || invoice.state === 'wire' || this.invoices.every(({ isOverdue }) => isOverdue))

  /** Whatever is billed for a vehicle goes with it. */
  private without({ number, lotNumber }: Invoice): readonly Invoice[] {
    return this.invoices.filter((other) => (lotNumber ? other.lotNumber !== lotNumber : other.number !== number))
  }

  /** The others are asked for anew: they may cost something else without it. */
  async remove(invoice: Invoice): Promise<void> {
    if (this.canRemove(invoice)) await this.openAgain(this.without(invoice))
  }

  private openAgain(invoices = this.invoices, refusal?: TextKey): Promise<void> {
    if (this.isDeposit) return this.openDeposit(refusal)
    return this.openInvoices(new Set(invoices.map(({ number }) => number)), invoices, refusal)
  }

  setDeposit(due: number, onFile: number): void {
    if (due !== this.due) this.dropWallet()
    this.order = { kind: 'deposit', due, onFile }
    // What was reviewed was another sum.
    if (this.isOpenToChange) this.backToChoice()
  }

  /** It has agreed to one sum, and to one try. */
  private dropWallet(): void {
    if (this.method?.kind === 'wallet') this.method = undefined
  }

  chooseFunds(usesFunds: boolean): void {
    this.usesFunds = usesFunds
    this.dropWallet()
    if (usesFunds && this.price.rest === 0) this.method = undefined
    this.backToChoice()
    this.pricing = this.askForDiscount()
  }

  /** Opens a method that is not stored, or leaves it. A transfer is announced from its own form alone. */
  enter(entry: MethodEntry | undefined): void {
    if (this.step.at === 'reviewing') this.backToChoice()
    if (this.method?.kind === 'wire') this.method = undefined
    this.entry = entry
    this.pricing = this.askForDiscount()
  }

  choose(method: ChosenMethod): void {
    this.method = method
    this.backToChoice()
    // A transfer is announced at once, for the sum that its form has shown.
    if (method.kind !== 'wire') this.pricing = this.askForDiscount()
  }

  chooseSaved = (offer: SavedOffer): void => this.choose({ kind: 'saved', offer })

  /** Once for the invoices; whether it applies follows from what pays. */
  private async askForDiscount(): Promise<void> {
    if (this.isPricing) return this.pricing
    if (this.isDeposit || !this.isAllSecured || this.securedFunds) return
    const { order } = this
    const records = this.invoices.map(({ record }) => record)
    const eligible = records.filter(mayCostLess)
    if (!eligible.length) return
    this.isPricing = true
    const request = billingService.getSecuredFundDiscount({ currency: this.account.currency, invoices: eligible })
    const funds = await request.then(({ data }) => data?.securedFundList ?? [], () => undefined)
    runInAction(() => {
      if (this.order !== order) return
      this.isPricing = false
      this.securedFunds = funds && matchSecuredFunds(records, funds)
    })
  }

  /** Lets the service look at the order. A wire transfer is announced with it, and needs no second step. */
  async review(): Promise<void> {
    // What has just been chosen may cost less.
    while (this.isPricing) await this.pricing
    const { order, price, method, entry, account, isDeposit } = this
    if (this.step.at !== 'choosing' || !this.isOpen) return
    // Another method's form was opened meanwhile.
    if (entry && method?.kind !== 'wire') return
    if (price.amount <= 0) return this.backToChoice('payments.checkout.nothingToPay')
    if (price.rest > 0 && !method) return this.backToChoice('payments.panelView.selectPayMethod')
    const request = paymentRequest({
      member: account.member, currency: account.currency, price, method,
      invoices: isDeposit ? undefined : this.invoices.map(({ record }) => record),
      securedFunds: this.appliedFunds,
    })
    if (!addsUp(request)) return this.backToChoice('payment.error.processingError')
    const facts = {
      isDeposit, currency: account.currency, amount: price.amount, funds: price.funds,
      methodText: method && price.rest > 0 ? notedText(method) : undefined,
      invoices: this.invoices.map(({ number }) => number),
      awaitTransfer: this.invoices.filter(({ record }) => record.invoiceStatus === 'PN').map(({ number }) => number),
      before: order.kind === 'deposit' ? order.onFile : price.due,
      sentAt: Date.now(),
    }
    if (method?.kind === 'wire') return this.send({ ...facts, isWire: true, again: request })

    const isNewest = this.tickets.take()
    this.step = { at: 'reviewing' }
    try {
      const { data } = await billingService.initializePayment(request)
      if (!isNewest()) return
      if (data?.paymentApproved) runInAction(() => (this.step = { at: 'confirming', note: { ...facts, isWire: false, again: submission(data, isDeposit) } }))
      else {
        runInAction(() => (this.method = undefined))
        this.backToChoice('payments.panelView.paymentLimitReached')
      }
    } catch (failure) {
      if (!isNewest()) return
      this.dropWallet()
      const fault = billingFault(failure as HttpFailure)
      if (judgeAnswer(failure as HttpFailure) !== 'refused') return this.backToChoice(fault)
      // Another device may have changed what is owed, or what can pay it.
      await this.openAgain(undefined, fault)
    }
  }

  private backToChoice(fault?: TextKey): void {
    // The order that the service still looks at is not what is chosen now.
    if (this.step.at === 'reviewing') this.tickets.invalidate()
    this.step = { at: 'choosing', fault }
  }

  /** From the review. */
  edit(): void {
    this.enter(undefined)
    this.backToChoice()
  }

  /** After a refusal: what is owed, and what can pay it, may not be what it was. */
  chooseOther(): Promise<void> {
    this.entry = undefined
    return this.openAgain()
  }

  async confirm(): Promise<void> {
    const { step } = this
    if (step.at !== 'confirming' && step.at !== 'unknown') return
    if (step.note.again) return this.send(step.note)
    // It was sent in an earlier session, which has taken along what would repeat it.
    const { note } = step
    this.step = { at: 'submitting', note, isAgain: true }
    const end = await this.lookUp(note).catch(() => undefined)
    if (end) await forgetPayment(note)
    if (end) void readMoneyAgain()
    runInAction(() => (this.step = end ?? step))
  }

  /** What an earlier run has sent is looked up from the start on. */
  hear({ facts }: SentNote<PaymentNote>, { isOpen }: Ending): boolean {
    const { step } = this
    if (step.at !== 'unknown' || step.note.sentAt !== facts.sentAt) return false
    if (!isOpen) this.step = { at: 'paid', note: step.note }
    return true
  }

  /** Nothing as long as it may still show. A deposit that has changed otherwise never tells, and can only be paid anew. */
  private async lookUp(note: PaymentNote): Promise<CheckoutStep | undefined> {
    if (await findPayment(note, this.account)) return { at: 'paid', note }
    const isOver = note.isDeposit && (await readDue(note, this.account)) !== true
    return isOver ? { at: 'failed', text: translate('payments.checkout.whereDeposit') } : undefined
  }

  /** Takes the money. The same order goes out again however often it is tried: the service carries it out once. */
  private async send(note: PaymentNote): Promise<void> {
    const { account } = this
    const isSameSession = watchSession()
    const before = this.step
    const isAgain = before.at === 'unknown'
    const sent = { ...note, sentAt: isAgain ? note.sentAt : Date.now() }
    this.step = { at: 'submitting', note: sent, isAgain }
    /** Where the checkout goes if nothing is sent. */
    let instead = before
    const outcome = await safeRequest({
      kind: 'payment',
      subject: note.isDeposit ? `deposit:${account.member.memberId}` : note.invoices.map((number) => `invoice:${number}` as const),
      isStillWanted: async (earlier?: SentNote<PaymentNote>) => {
        // Who paid beside a payment that may still go through could pay twice; that one is taken up instead.
        if (earlier && earlier.facts.sentAt !== sent.sentAt && !(await findPayment(earlier.facts, account))) {
          instead = { at: 'unknown', note: earlier.facts }
          return 'notNow'
        }
        const due = await readDue(sent, account)
        if (due === true || due === 'notNow') return due
        instead = { at: 'failed', text: translate(OBSTACLES[due]) }
        return false
      },
      send: () => (note.isWire ? billingService.initializePayment(note.again!) : billingService.submitPayment(note.again!)),
      proof: isTaken,
      readAgain: async ({ result }) => {
        void readMoneyAgain()
        // What looks refused may have been paid by the request before it.
        return result !== 'done' && (await findPayment(sent, account)) ? 'done' : undefined
      },
      note: sent,
      keepsNoteWhileUnknown: true,
      isRepeated: isAgain,
    })
    const step = outcome ? stepAfter(outcome, sent) : instead
    if (step.at === 'unknown' && step.note.sentAt !== sent.sentAt) this.takeUp(step.note)
    else runInAction(() => (this.step = step))
    if (step.at === 'refused') this.dropWallet()
    if (!this.isOpen && isSameSession()) tellUnseen(step)
    // Only now it counts as waiting, and shows among the member's payments; or else it is over.
    if (step.at === 'unknown' || step.at === 'failed') void readMoneyAgain()
  }

  /** The sheet shows, perhaps once more: a deposit can be changed and comes back. */
  open(): void {
    this.isOpen = true
  }

  /** The sheet is gone; a payment that is out goes on, and its outcome is told elsewhere. */
  close(): void {
    this.isOpen = false
    this.tickets.invalidate()
  }
}

/** The member has closed the sheet meanwhile. What is not known yet waits among the member's payments. */
function tellUnseen(step: CheckoutStep) {
  if (step.at === 'paid') snackbarStore.showSuccess(paymentText(step.note))
  if (step.at === 'refused' || step.at === 'failed') snackbarStore.showError(step.text)
}

function stepAfter(outcome: Outcome<PaymentAnswer | undefined>, note: PaymentNote): CheckoutStep {
  if (outcome.result === 'done') return { at: 'paid', note, receipt: outcome.data?.response }
  if (outcome.result === 'unknown') return { at: 'unknown', note }
  return { at: 'refused', note, text: translate(refusalText(outcome.answer)) }
}

function refusalText(answer: HttpFailure): TextKey {
  const declined = (answer.data as PaymentAnswer | undefined)?.response?.errorCode
  return REFUSAL_TEXTS[declined ?? String(refusalOf(answer).code)] ?? 'payment.error.paymentUnsuccessful'
}

/** Why an order was not taken, as a key. */
const billingFault = (answer: HttpFailure): TextKey => REFUSAL_TEXTS[String(refusalOf(answer).code)] ?? 'registration.error.genericError'
