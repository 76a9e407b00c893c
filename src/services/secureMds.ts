/*
 * Carries the requests of a member's account, from sign-in and registration through lists,
 * documents and payments to delivery. Apart from the document upload and the return from a
 * shipping provider, they go through clients bound to the member paths. Where a request is wrapped
 * in `opened`, the roles in its answer go to one shared watcher and the data shrinks to its
 * `result`; `converted` stands outside that, so converters see the inner data. Set the watcher
 * before sending requests whose roles should be heard.
 */
import { device } from '../platform/device'
import { fileTransfer } from '../platform/fileTransfer'
import type { BalanceSummary } from './billingRecords'
import { listOf, rowsOf } from './answerRows'
import type { CountryEntry, CountryStateEntry } from './countryRecords'
import type { AutomaticDelivery } from './deliveryRecords'
import { documentConverters, type DocumentType } from './documentConverters'
import type { DeliveryAddress, DeliveryAddressResponse } from './domesticDelivery'
import { changesSession, converted, errorIdOf, httpClient, path, type HttpAnswer, type HttpFailure } from './httpClient'
import { memberConverter } from './memberConverter'
import type { MemberPaymentMethod } from './memberPaymentMethod'
import type { ContactAddress, ContactPhone } from './memberRecords'
import type { MembershipPaymentAnswer, MembershipPrice, MembershipProduct, Payer, PaymentEvent } from './membershipPayments'
import { readDeviceFacts } from './readDeviceFacts'
import { apiHost, site } from './serviceSite'
import type { Ports, takenQuote } from './shippingRecords'

const HALF_MINUTE = { timeout: 30_000 }

/**
 * `delete` is a reserved word and cannot name a variable, hence `remove`.
 */
const { get, post, put, delete: remove } = httpClient.under(() => '/mds-api/v1/member')
/**
 * The second version of the path serves `postPaymentEvent` alone.
 */
const { post: postV2 } = httpClient.under(() => '/mds-api/v2/member')

/** The member's rights as they are now, which the service adds to some answers. */
interface AppRoles {
  buyerNumber: number
  memberId: number
  isRoleGuest?: boolean
  memberStatus?: string
  membershipStatus?: string
  privileges?: string[]
  roles?: string[]
}

/** Asked with each request; what it gives is called with the roles that its answer brings. */
type RolesWatcher = () => (roles: AppRoles) => void

/**
 * Shared by the whole module. The default does nothing, so requests also work before a watcher has
 * been set.
 */
let rolesWatcher: RolesWatcher = () => () => {}

/** Hands on the member's fresh roles, then leaves the answer proper, of a success and of a failure. */
function opened<T = unknown>(request: Promise<HttpAnswer>): Promise<HttpAnswer<T>> {
  // Called as the request goes out, not when its answer arrives. The watcher can thus note the
  // state of that moment, such as who is signed in, and judge by it roles that arrive late.
  const tellRoles = rolesWatcher()
  // Serves successes and failures alike, since both may carry roles. The fallback to an empty
  // object lets an answer without data pass through.
  function open<Answer extends HttpFailure>(answer: Answer): Answer {
    const { appRoles, result } = (answer.data ?? {}) as { appRoles?: AppRoles; result?: unknown }
    // The envelope is taken off only where roles came with it: `{ appRoles, result: [1] }` leaves
    // `[1]` as data, while `{ result: [1] }` stays as it is.
    if (!appRoles) return answer
    tellRoles(appRoles)
    // `errorId` is worked out from `result`, so that it fits the data now handed on. The answer is
    // copied, not changed in place.
    return { ...answer, data: result, errorId: errorIdOf(result) }
  }
  // The failure has to be thrown again after opening, or the caller would take it for a success.
  // Both handlers belong to one `then`, so an error thrown while opening a success is not opened a
  // second time.
  return request.then(open, (failure: HttpFailure) => { throw open(failure) }) as Promise<HttpAnswer<T>>
}

export interface SignIn {
  username: string
  password: string
  keepSession?: boolean
}

/** The member's answer to one alert. */
export interface AlertUpdate {
  userActionId?: number
  actionStatus: string
}

export interface TextMessagePhone {
  phoneNumber: string
  intlDialCode: number
  isoTwoCharCntryCode: string
}

export interface AddressSuggestion {
  addressLine1?: string
  street: string
  city: string
  postalCode: string
}

/** An account that nobody can sign in to before it has a password. */
export interface NewAccount {
  memberId: number | string
  /** Tells the service who asks, as long as nobody can sign in. */
  referenceId: string
  crmId: string
}

/** A telephone as a newcomer names it. */
interface PhoneRequest {
  phoneNumber?: string
  phoneType: string
  internationalDialCode?: number
  twoCharCountryCode?: string
}

/** What a newcomer tells before there is an account. */
export interface AccountRequest {
  companyFlag: 'N' | 'Y'
  companyName: string
  firstName: string
  lastName: string
  emailId: string
  latestTermsAccepted: boolean
  locale: string
  siteCode?: string
  /** Consent to news by each way; nothing for whoever was not asked. */
  memberSubscriptions: Readonly<Record<string, boolean>>
  /**
   * The number itself lies one level down, in `phoneNumber.phoneNumber`.
   */
  phoneNumber?: PhoneRequest & { isValid: boolean }
}

/** Where a newcomer lives, and what else belongs to the account. */
export interface AccountInformationRequest {
  addressLine1: string
  addressLine2: string
  city: string
  state: string
  country: string
  zip1: string
  phyAddrCommunicationId: unknown
  mailAddrCommunicationId: unknown
  dateOfBirth?: string
  primaryPhone?: PhoneRequest
  referenceId?: string
}

/** What the App Store has charged, with its own proof. */
interface DigitalMembershipPayment {
  memberId: number | string
  referenceId?: string
  receipt: { transactionId: string; productId: string; transactionReceipt: string }
}

/** What a member gets back who gives up a membership soon after paying for it. */
export interface RefundDetails {
  currency?: string
  refundPaymentDetails?: {
    totalRefundAmount: number
    currency?: string
    paymentMethodToBeRefunded?: { pmtAcctType?: string; pmtAcctDtls?: { cardType?: string; cardLast4Digits?: string; email?: string } }
  }
}

interface RefundReason {
  statusChangeReasonCode: string
  statusChangeReasonDisplay: string
}

/** What a paid membership is answered with. */
export interface MembershipReceipt {
  buyerNumber?: number
  memberId?: number | string
  contactPreferences?: { addresses?: readonly ContactAddress[] }
}

/** A question that only the member can answer. */
export interface WalletQuestion {
  question: string
  allAnswers: string[]
}

interface WalletAnswers {
  /**
   * There is no id for a question: its own text links an answer to the `WalletQuestion` it belongs
   * to.
   */
  walletQuestions: { question: string; selectedAnswer: string }[]
  /** Of whoever registers and cannot sign in yet. */
  referenceId?: string
}

export interface IdentityVerdict {
  idVerificationStatus?: 'PENDING' | 'FAILED' | 'CLEARED'
  /** One more, when the first answers were not enough. */
  walletQuestion?: WalletQuestion
  /** Papers that are on file already. */
  uploadedDocumentCategories?: string[]
}

interface NewPaymentMethod extends Payer {
  paymentMethod: string
  paymentCurrencyCode: string
  autoPaySubscription?: boolean
  defaultPaymentMethod?: boolean
  saveCardOnFile: boolean
  authorizeWith3DS: boolean
  useV2Api: boolean
}

/**
 * Consent is not a field here. `ePayAddAccountSetup` adds `epayTermsAndConditions: true` to
 * whatever it is given, so obtaining the member's consent is up to the caller.
 */
export interface NewBankAccount {
  bankName: string
  routingNumber: string
  accountNumber: string
}

/** The two amounts that were sent to a new bank account, as the member has typed them. */
export interface PennyTest extends Pick<MemberPaymentMethod, 'memberPaymentMethodId' | 'paymentAccountType'> {
  pennyAmount1: string
  pennyAmount2: string
}

export type PennyTestEnd = 'passed' | 'wrong' | 'wrongWithOneLeft' | 'noTriesLeft' | 'unclear'

/**
 * Only a literal `true` counts as passed. A failed match with `lastAttempt` set gives
 * `wrongWithOneLeft`, without it `wrong`. A missing answer or an unknown code ends as `unclear`
 * instead of throwing.
 */
function pennyTestEnd(answer: any): PennyTestEnd {
  if (answer?.success === true) return 'passed'
  if (answer?.errorCode === 'EPAY_PENNY_TEST_MATCH_FAILED') return answer.lastAttempt ? 'wrongWithOneLeft' : 'wrong'
  return answer?.errorCode === 'EPAY_PENNY_GENERATION_FAILED' ? 'noTriesLeft' : 'unclear'
}

interface DocumentFacts {
  documentCategoryCode: string
  documentCountry?: string
  documentState?: string
  documentNumber?: string
  documentExpiry?: string
  referenceId?: string
}

/** Account and membership on the sites with `enableMds`. Refusals carry a list whose first entry has a `code`. */
export const secureMds = {
  // Replaces the previous watcher; there is one at a time. Requests already under way still report
  // to the callback they got from the old one.
  setRolesWatcher(watcher: RolesWatcher): void {
    rolesWatcher = watcher
  },

  // Session and account
  async login({ keepSession, username, password }: SignIn, signal?: AbortSignal) {
    // The device facts are awaited before anything is sent, so if reading them fails, no sign-in
    // goes out. `deviceType` and `OS` come after the spread and win over facts of the same name.
    const body = {
      keepSession, username, password,
      ...(await readDeviceFacts()),
      deviceType: device.isTablet() ? 'Tablet' : 'Handset',
      OS: device.platformName,
    }
    // `signal` reaches the request itself, not the reading of device facts before it. The answer
    // is not run through `opened`, so any roles in it stay in the data for the caller.
    return post('/login', body, { ...HALF_MINUTE, ...changesSession, signal })
  },
  getAccountInfo: () => converted(opened(get('/account')), memberConverter.convertAccountInfo),
  updateAccount: (account: AccountInformationRequest) => opened(post('/account', account)),
  updateSitePreferences: (preferences: object) => opened(post('/site-preferences', preferences)),
  acceptTermsAndConditions: () => opened(put('/accept-tnc')),
  getAccountAlert: () => converted(opened(get('/account-alerts')), memberConverter.convertAccountAlert),
  updateAccountAlert: (update: AlertUpdate) => converted(opened(post('/account-alerts', update)), memberConverter.convertAccountAlert),
  // The service answers with a list, of which the first telephone is handed on; an empty list
  // gives `undefined`.
  updatePhnNumTextSub: (phone: TextMessagePhone) =>
    converted(post('/mobile-no', phone), (phones): ContactPhone | undefined => listOf(phones)[0]),

  // Registration and membership
  register: (account: AccountRequest) => post<NewAccount | undefined>('/register', account),
  // The middle step of opening an account: `register` gives the `referenceId`, this call trades it
  // for an `authKey`, and `createPassword` needs that key.
  getAuthKey: (referenceId: string) => post<{ authKey: string }>('/auth-key', { referenceId }),
  createPassword: (request: { userName: string; newPassword: string; confirmNewPassword: string; authKey: string }) => put('/create-password', request),
  getMemberChoices: () => get('/member-choices'),
  getCountries: () => converted(get('/countries'), (countries) => listOf(countries) as CountryEntry[]),
  getCountryStates: () => converted(get('/country-states'), (states) => listOf(states) as CountryStateEntry[]),
  // The typed text becomes part of the path, hence the `path` tag in place of a plain template;
  // `deleteSavedSearch` does the same with its id.
  searchPostalCode: (text: string) =>
    converted(get(path`/address-suggestions/${text}`), (suggestions) => listOf(suggestions) as AddressSuggestion[]),
  getPricingDetailsFromApi: (currency: string) =>
    converted(post('/membership-pricing', { currency }, HALF_MINUTE), (products) => listOf(products) as MembershipProduct[]),
  getUpgradePricingDetailsFromApi: (currency: string) =>
    converted(post('/membership-upgrade-pricing', { currency }), (products) => listOf(products) as MembershipProduct[]),
  // `opened` has to come first here, since `listOf` would otherwise be given the envelope with the
  // roles instead of the questions.
  getWalletQuestions: (request: { referenceId?: string }) =>
    converted(opened(post('/wallet-questions', request)), (questions) => listOf(questions) as WalletQuestion[]),
  validateWalletQuestions: (answers: WalletAnswers): Promise<HttpAnswer<IdentityVerdict | undefined>> =>
    opened(post('/validate-wallet-questions', answers)),
  postDigitalMembershipPayment: (payment: DigitalMembershipPayment) =>
    opened<{ purchaseStatus?: string } | undefined>(post('/membership/digital-membership', payment)),
  postDigitalMembershipRefund: (refund: object) => opened(post('/membership/digital-membership/changeStatus', refund)),

  // Lists
  getWatchlistLots: () => opened(get('/watchlist')),
  addToWatchlist: (lotNumber: number) => opened(post('/watchlist/', { lotNumber })),
  // The lot is named in the second argument, whereas a saved search is named in its path.
  removeFromWatchlist: (lotNumber: number) => opened(remove('/watchlist', { lotNumber })),
  getSavedSearches: () => opened(get('/saved-searches')),
  saveSearch: (search: { searchName: string; searchString: string }) => opened(post('/saved-searches', search)),
  deleteSavedSearch: (id: number | string) => opened(remove(path`/saved-searches/${id}`)),
  // Neither quick-pick list is wrapped in `opened`, so roles in these answers would not reach the
  // watcher.
  getQuickPicksCategory: () => converted(get('/quick-picks-categories'), rowsOf),
  getQuickPicksItems: () => converted(get('/quick-picks-items'), rowsOf),

  // Documents
  getDocument: () => converted(opened(get('/document')), documentConverters.convertMdsLicenses),
  getDocumentCategoryNames: () => converted(get('/document-category-choices'), (types) => listOf(types) as DocumentType[]),
  // The category is taken out of the facts to be sent under another name, `documentCategory`; the
  // other facts keep theirs. Facts that are `undefined` vanish in `JSON.stringify`.
  uploadDocumentNew({ documentCategoryCode: documentCategory, ...facts }: DocumentFacts, fileUri?: string, onProgress?: (share: number) => void) {
    const json = { name: 'json', text: JSON.stringify({ documentCategory, ...facts }) }
    // The upload bypasses the bound client, so the host, the full path, the site header and the
    // time limit are all given here. The answer does not pass through `opened` either. The `file`
    // part is listed even when there is no `fileUri`.
    return fileTransfer.upload(`${apiHost()}/mds-api/v1/member/document`, [{ name: 'file', fileUri }, json], {
      headers: { sitecode: site.siteCode ?? '' },
      timeout: 60_000,
      onProgress,
    })
  },

  // Payments
  submitPayment: (payment: PaymentEvent) => opened<MembershipPaymentAnswer | undefined>(post('/submit-payment', payment)),
  postPaymentEvent: (event: PaymentEvent) => opened<MembershipPrice | undefined>(postV2('/payment-event', event)),
  getPaymentMethods: () => converted(get('/payment-methods', HALF_MINUTE), (methods) => listOf(methods) as MemberPaymentMethod[]),
  savePaymentMethod: (method: NewPaymentMethod) => post('/payment-methods', method),
  deletePaymentMethod: (memberPaymentMethodId: number) => remove('/payment-methods', { memberPaymentMethodId }),
  // Shares its path with saving and deleting. The flag is fixed to `true`: a method stops being
  // the default here only by naming another one.
  updateDefaultPayMethod: (memberPaymentMethodId: number) =>
    put('/payment-methods', { memberPaymentMethodId, defaultPaymentMethod: true }),
  postSubscriptions: (subscription: { subscriptionPreferenceCode: 'MEMBERSHIP_AUTO_PAY'; subscriptionStatus: boolean }) => post('/subscriptions', subscription),
  // The fixed `eventCode` marks this as the question about a refund; `submitRefund` sends the same
  // `productCode` with `REFUND_SUBMIT`.
  getRefundEligibilityDetails: (productCode: string) =>
    post<RefundDetails | undefined>('/refund-eligibility-details', { productCode, eventCode: 'REFUND_ELIGIBILITY_DETAILS' }),
  getRefundReasons: () => converted(get('/refund-reasons'), (reasons) => listOf(reasons) as RefundReason[]),
  // The default description keeps the field in the body when the member gives no words of their
  // own.
  submitRefund: (productCode: string, reasonCode: string, reasonDescription = '') =>
    post('/submit-refund', { productCode, eventCode: 'REFUND_SUBMIT', reasonCode, reasonDescription }),
  // The type picks three limits out of the larger balance record, and callers must also reckon
  // with no data at all.
  getBidLimits: () =>
    opened<Pick<BalanceSummary, 'highBidLimitAmount' | 'highBidLimitCurrentAmount' | 'highBidLimitRemainingAmount'> | undefined>(get('/bid-limits')),
  /** An account that cannot be used gets an answer without a payment method. */
  ePayAddAccountSetup: (account: NewBankAccount) =>
    converted(post('/payment/epay-setup', { ...account, epayTermsAndConditions: true }), (answer) => ({ isUsable: !!answer?.mbrPmtMthdId })),
  ePayPennyTest: (amounts: PennyTest) => converted(post('/payment/epay-penny-test', amounts), (answer) => ({ end: pennyTestEnd(answer) })),

  // Delivery
  getPortsCountries: () => converted(get('/port-countries', { headers: { 'Operating-Country': 'US' } }), (answer) => listOf(answer) as Ports[]),
  // `takenQuote` is imported as a type, so it does not run here; the parameter follows whatever
  // that function returns.
  saveQuoteDetails: (quote: ReturnType<typeof takenQuote>) => post('/store-quote', quote),
  getAutomaticDelivery: () => get<AutomaticDelivery | undefined>('/auto-delivery', HALF_MINUTE),
  updateAutomaticDelivery: (deliveryDirections: string, preferredAutoYards: readonly string[]) =>
    put<AutomaticDelivery | undefined>('/auto-delivery', { deliveryDirections, preferredAutoYards, saleReceiptComments: '' }),
  getDeliveryAddress: () => converted(get('/delivery-address'), (answer) => listOf(answer) as DeliveryAddress[]),
  postDeliveryAddress: (address: DeliveryAddress) => post<DeliveryAddressResponse | undefined>('/delivery-address', address),
  // The address is named by its `communicationId` alone, and the text goes one level down, under
  // `additionalDetails`.
  postDeliveryAddressInstructions: (communicationId: DeliveryAddress['communicationId'], deliveryInstructions: string) =>
    post<DeliveryAddressResponse | undefined>('/delivery-address-instructions', { communicationId, additionalDetails: { deliveryInstructions } }),
  /** Ends a visit to a shipping provider; the path is the provider's and goes out unchanged. */
  callBackFromVendorApi: (webAddress: string, returnPath: string) => httpClient.get(`${webAddress}/${returnPath}`, { isPage: true }),
}
