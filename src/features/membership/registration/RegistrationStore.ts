import { makeAutoObservable, observableRef, reaction, runInAction } from 'mobx'
import { i18n } from '../../../i18n/i18n'
import type { HttpFailure } from '../../../services/httpClient'
import { device } from '../../../platform/device'
import { secureMds, type MembershipReceipt, type NewAccount } from '../../../services/secureMds'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import { analyticsUtils, onAnalyticsRegistration } from '../../../state/analytics/analyticsUtils'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { authStore } from '../../../state/member/authStore'
import { watchSession } from '../../../state/member/memberSession'
import { snackbarActions } from '../../../state/messages/snackbarActions'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { safeRequest } from '../../../state/requests/safeRequest'
import { settingsActions } from '../../../state/site/settingsActions'
import type { DocumentHome } from '../../documents/AttachDocument'
import type { UploadQueue } from '../../documents/UploadQueue'
import { mdsUtils } from '../../payments/mdsUtils'
import type { MembershipPaid } from '../../payments/membership/MembershipPaymentStore'
import { MembershipOrder } from '../choice/MembershipOrder'
import { readMembershipAgain } from '../../payments/membership/readMembershipAgain'
import { accountRecord, type AccountAnswers } from './accountAnswers'
import { firstStep, type RegistrationStep } from './firstStep'
import { informationRecord, type InformationAnswers, type InformationSources } from './informationAnswers'
import { trackDocuments } from './trackDocuments'
import { trackPayment } from './trackPayment'
import { unfinishedRegistration, type UnfinishedRegistration } from './unfinishedRegistration'

/** Whoever has an account, and no password to sign in to it yet. */
export interface Applicant extends NewAccount {
  email: string
  isBusiness: boolean
}

/** How the account stands that could not be created. */
export type AccountDoubt = 'exists' | 'mayExist'

const { dispatch, getState } = appStateStore

const log = (fromScreenForAnalytics: string, variables?: Record<string, unknown>) =>
  analyticsUtils.logEventToGoogleAnalytics('REGISTRATION_NEW', { fromScreenForAnalytics }, variables)

const refusalText = (answer: HttpFailure) => mdsUtils.handleMDSErrors(answer).message || i18n.translate('registration.error.genericError')

/** One registration, from the first question to the closing page; gone with its screen. */
export class RegistrationStore {
  step: RegistrationStep = 'opening'
  applicant?: Applicant = undefined
  doubt?: AccountDoubt = undefined
  readonly order = new MembershipOrder()
  isTransfer = false
  /** As given in the last step. */
  home?: DocumentHome = undefined
  /** What the service made of the payment; absent before it, and for a transfer that is still to come. */
  private receipt?: MembershipReceipt = undefined
  /** The address whose account may have been created: the answer was lost. */
  private askedInVain?: string
  private stopKeeping?: () => void

  constructor() {
    makeAutoObservable<this, 'askedInVain' | 'receipt' | 'stopKeeping'>(this, { applicant: observableRef, order: false, askedInVain: false, receipt: observableRef, stopKeeping: false }, { autoBind: true })
  }

  /** Members go on where their account says; without its word nobody may pass by the payment. */
  async open(): Promise<void> {
    onAnalyticsRegistration(() => ({ crmId: this.applicant?.crmId, mdsMemberId: this.applicant?.memberId }))
    this.step = 'opening'
    // It may not have come with the start; without it the App Store's membership is not on offer.
    if (device.platformName === 'ios' && !getState().settings.digitalMembershipProductType) void dispatch(settingsActions.getAppVersionsToUpdate('ios'))
    const isMember = !!getState().auth.user?.isAuthenticated
    const kept = isMember ? undefined : await unfinishedRegistration.read()
    // After a "no" it may be somebody else who registers now.
    const left = kept && (!unfinishedRegistration.isPutOff || (await unfinishedRegistration.askToGoOn())) ? kept : undefined
    this.stopKeeping?.()
    this.stopKeeping = reaction(() => this.toKeep, (registration) => registration && void unfinishedRegistration.keep(registration))
    if (left) return this.goOn(left)
    const isRead = !isMember || (await dispatch(AuthActions.readAccountAlerts()).then(() => true, () => false))
    runInAction(() => (this.step = isRead ? firstStep(getState().auth.user) : 'unreadable'))
    if (!isMember) dispatch(trackingActions.regStartForTracking())
  }

  private get toKeep(): UnfinishedRegistration | undefined {
    const { applicant, step, order: { productCode, transfer, sent }, isTransfer, receipt } = this
    return applicant && { applicant, step, productCode, isTransfer, transfer, sent, memberId: receipt?.memberId }
  }

  /** After a reload, or an application that was ended in the middle. */
  private goOn({ applicant, step, productCode, isTransfer, transfer, sent, memberId }: UnfinishedRegistration): void {
    this.order.propose(productCode)
    Object.assign(this.order, { transfer, sent })
    // The page of the payment finds out how it has ended.
    if (transfer || sent) this.order.goToPayment()
    Object.assign(this, { applicant, step, isTransfer, receipt: memberId && { memberId } })
  }

  /** The next one on this device may be somebody else. */
  close(): void {
    onAnalyticsRegistration(() => ({}))
    this.stopKeeping?.()
    // One that was put off is another newcomer's.
    if (this.applicant) void unfinishedRegistration.forget()
  }

  async createAccount(answers: AccountAnswers): Promise<void> {
    const { siteConfig, settings } = getState()
    const record = accountRecord(answers, siteConfig, settings.userLanguageCode)
    const outcome = await safeRequest({
      kind: 'registration',
      subject: 'registration:account',
      isStillWanted: 'onlyOnce',
      send: () => secureMds.register(record),
      proof: ({ referenceId }) => !!referenceId || undefined,
    })
    if (!outcome) return
    if (outcome.result === 'done' && outcome.data) {
      const account = outcome.data
      const isBusiness = answers.companyFlag === 'Y'
      runInAction(() => {
        this.applicant = { ...account, email: answers.emailId, isBusiness }
        this.doubt = undefined
        this.step = 'membership'
      })
      dispatch(trackingActions.trackRegStep1Complete(account.crmId))
      log('RegistrationStep1CreateAccount', { at: isBusiness ? 'Business' : 'Individual' })
      snackbarStore.showSuccess(i18n.translate('registration.step1.success'))
    } else if (outcome.result !== 'refused') {
      this.askedInVain = answers.emailId
      this.setDoubt('mayExist')
    } else if (mdsUtils.handleMDSErrors(outcome.answer).code === 'EMAIL_ALREADY_EXISTS') {
      this.setDoubt(this.askedInVain === answers.emailId ? 'mayExist' : 'exists')
    } else {
      snackbarStore.showError(refusalText(outcome.answer))
    }
  }

  private setDoubt(doubt: AccountDoubt) {
    this.doubt = doubt
  }

  /** The payment is in, or the transfer begun. */
  paid(payment: MembershipPaid): void {
    // A purchase of before may be on record while another way to pay is still looked at.
    if (this.step === 'done') return
    // The store's membership needs neither an address nor papers.
    if (this.isDigital) return this.complete()
    const { user } = getState().auth
    const isMember = !!user?.isAuthenticated
    this.isTransfer = !!payment.transferReference
    this.receipt = payment.receipt
    trackPayment(payment, { productCode: this.order.productCode, crmId: this.applicant?.crmId, isMember })
    // Without a check of the identity whoever gave address and papers first is through.
    if (isMember && !this.checksIdentity && user.details?.accountAlert?.memberRegistration?.isStep3Completed) return this.complete()
    this.step = 'information'
    if (!this.isTransfer) snackbarStore.showSuccess(i18n.translate('registration.step2.successMessage'))
  }

  /** Papers of somebody without a password name the member too. */
  get papersReference(): string | undefined {
    const { applicant, receipt } = this
    return applicant && `${applicant.referenceId}|${receipt?.memberId ?? applicant.memberId}`
  }

  /** Where to read what is known of the newcomer already. */
  get sources(): InformationSources {
    const { details } = authStore.getUserDetails()
    return { addresses: this.receipt?.contactPreferences?.addresses, details, countryName: getState().siteConfig.defaultCountryName }
  }

  /** What was asked for last: saves where the newcomer lives, then sends the documents one by one. */
  async finish(answers: InformationAnswers, documents: UploadQueue): Promise<void> {
    const { applicant, receipt, sources } = this
    const isSameSession = watchSession()
    this.home = { country: answers.country, state: answers.state }
    // What was said of the last try.
    dispatch(snackbarActions.closeSnackBar())
    const outcome = await safeRequest({
      kind: 'registrationInformation',
      subject: 'registration:information',
      isStillWanted: 'harmless',
      send: () => secureMds.updateAccount({ ...informationRecord(answers, sources), referenceId: applicant?.referenceId }),
    })
    if (!outcome) return
    if (outcome.result !== 'done') {
      const text = outcome.result === 'refused' && mdsUtils.handleMDSErrors(outcome.answer).message
      return void dispatch(snackbarActions.showError(text || i18n.translate(outcome.result === 'refused' ? 'registration.accountInfo.updateFail' : 'registration.noAnswer')))
    }
    if (documents.documents.length) await documents.send(this.papersReference)
    if (!isSameSession()) return
    if (applicant) trackDocuments(documents.documents, receipt)
    if (this.checksIdentity && !this.isBusiness) runInAction(() => (this.step = 'identity'))
    else this.complete()
  }

  /** Everything is asked and sent. */
  complete(): void {
    this.step = 'done'
    void readMembershipAgain()
    if (!this.isDigital) dispatch(trackingActions.trackRegistrationComplete(this.applicant?.crmId))
    log('RegistrationComplete')
  }

  forgetDoubt(): void {
    this.doubt = undefined
  }

  get isBusiness(): boolean {
    return this.applicant?.isBusiness ?? authStore.getUserDetails().details?.companyFlag === 'Y'
  }

  private get isDigital(): boolean {
    return this.order.productCode === MEMBERSHIP_TYPES.DIGITAL
  }

  private get checksIdentity(): boolean {
    return Boolean(getState().siteConfig.checksIdentity)
  }
}
