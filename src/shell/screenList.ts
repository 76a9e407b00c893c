import type { TextKey } from '../i18n/textKey'
import { isTablet } from '../site/buildSettings'
import type { RouteKey } from './routes'

/** How a tablet shows a screen; a phone shows its component alone. */
export type Panes<Component extends string = string> =
  /** A list, and beside it what its chosen row opens. */
  | { kind: 'listDetail'; detail: Component; detailStays?: boolean }
  /** A master, and beside it the page that it chooses. */
  | { kind: 'switchable'; master: Component; pages: readonly Component[] }

/** What the layout does otherwise on a screen than on most. */
interface ScreenTraits {
  /** A message outlives the opening and the closing of the screen. A screen without a route is a part of the one below it, and keeps them too. */
  keepsMessages?: boolean
  /** The screen turns with a phone, by `useOrientation`; the others are held upright. */
  turns?: boolean
  /** Members who still owe an e-mail address, security questions or the like are not asked for them here. */
  asksNothing?: boolean
  /** Going back leads to the first screen, not to the one before. */
  leadsHome?: boolean
  /** The screen shows or takes a member's own data. Key of the words that stand in its place while nobody is signed in. */
  forMember?: TextKey
  /** The screen opens again after a reload of the browser's page: with what is plain of its properties it can do. */
  reopens?: boolean
}

interface ScreenData extends ScreenTraits {
  /** Name of the screen's component; the screen's own name when left out. */
  component?: string
  route?: RouteKey
  /** Route of the screen that the first right button swaps in, and back. */
  pair?: RouteKey
  panes?: Panes
  /** The screen stands for itself, without the layout. */
  isPlain?: boolean
  /** What is different on a tablet. */
  tablet?: Omit<ScreenData, 'tablet'>
}

const lotDetails = { kind: 'listDetail', detail: 'LotPane', detailStays: true } as const
const invoice = { kind: 'listDetail', detail: 'PDFView' } as const
const finderAndQuickPicks = { kind: 'switchable', master: 'Finder', pages: ['QuickPicks'] } as const

/** For screens on which members are in the middle of something. */
const undisturbed = { keepsMessages: true, asksNothing: true } as const

const account = { forMember: 'accountInfo.signIn' } as const
const lotsAndPayments = { forMember: 'memberLists.signIn' } as const
const visits = { forMember: 'virtualQ.signIn' } as const

/** Every screen, by its name. */
const SCREENS = {
  Home: { route: 'HOME', keepsMessages: true },
  SplashScreen: { route: 'SPLASH_SCREEN', keepsMessages: true },
  MaintenancePage: { route: 'MAINTENANCE_PAGE' },
  Sidebar: { isPlain: true },
  WebView: { isPlain: true },
  WebViewModal: {},

  SignIn: { route: 'SIGN_IN', pair: 'REGISTRATION' },
  SignIn2: { component: 'SignIn', route: 'SIGN_IN_2' },
  SignInModal: { component: 'SignIn', route: 'SIGN_IN_MODAL', pair: 'REGISTRATION' },
  Registration: { route: 'REGISTRATION', pair: 'SIGN_IN', leadsHome: true },
  RegistrationModal: { component: 'Registration', route: 'REGISTRATION', pair: 'SIGN_IN' },
  RegistrationNew: { route: 'REGISTRATION_NEW', ...undisturbed },
  RegistrationNew2: { component: 'RegistrationNew', route: 'REGISTRATION_NEW_2', ...undisturbed },
  RegistrationNewModal: { component: 'RegistrationNew', route: 'REGISTRATION_NEW_MODAL', ...undisturbed },
  Subscriptions: { route: 'SUBSCRIPTIONS', ...account },
  membership: { route: 'UPGRADE_MEMBERSHIP', ...undisturbed, ...account },
  MemberShipPayment: { route: 'MEMBERSHIP_PAYMENT', ...undisturbed, ...account },
  IdVerification: { route: 'ID_VERIFICATION', ...undisturbed },

  Search: { route: 'SEARCH', panes: lotDetails, reopens: true },
  SearchFilters: { route: 'FILTER' },
  AutoComplete: {},
  VoiceSearch: {},
  BarcodeScanner: {},
  Finder: { route: 'FINDER', pair: 'QUICKPICKS', panes: finderAndQuickPicks, leadsHome: true, reopens: true },
  QuickPicks: { route: 'QUICKPICKS', pair: 'FINDER', panes: finderAndQuickPicks, reopens: true },
  FacilityOptionList: {},
  SavedSearches: { route: 'SAVEDSEARCHES', forMember: 'savedsearches.signIn', panes: { kind: 'listDetail', detail: 'Search' }, reopens: true },
  Locations: { route: 'LOCATIONS', reopens: true },
  LocationDetails: { route: 'LOCATIONDETAILS', reopens: true },
  VehiclesnearBy: { route: 'VEHICLESNEARBY', panes: lotDetails },

  LotDetails: {
    route: 'LOTDETAILS',
    reopens: true,
    ...undisturbed,
    tablet: { keepsMessages: false, asksNothing: false },
  },
  recommendedLotDetails: { route: 'RECOMMENDED_LOT_DETAILS', panes: lotDetails },
  ImageGallery: { route: 'IMAGEGALLERY', turns: true },
  PanoramicView: { route: 'PANORAMIC_IMAGE', turns: true },
  VideoFullScreen: { route: 'VIDEO_FULLSCREEN', turns: true, ...undisturbed },
  AutoCheck: { route: 'AUTOCHECK' },
  CRView: { isPlain: true, ...lotsAndPayments },
  ShippingOptions: { route: 'SHIPPING_OPTIONS', ...undisturbed },

  Auctions: { route: 'AUCTIONS', pair: 'AUCTIONSCALENDAR', reopens: true },
  AuctionsCalendar: { route: 'AUCTIONSCALENDAR', pair: 'AUCTIONS', reopens: true },
  AuctionView: { component: 'SalesOfDay', route: 'AUCTIONVIEW', keepsMessages: true, reopens: true },
  LiveAuctions: { route: 'LIVEAUCTIONS', reopens: true },
  RemainingLots: { route: 'REMAININGLOTSLIST' },
  liveAuctionLotInfo: {},

  MyBids: { component: 'MemberLists', route: 'MYBIDS', panes: lotDetails, reopens: true, ...lotsAndPayments },
  MyOffers: { component: 'MemberLists', route: 'MYOFFERS', panes: lotDetails, reopens: true, ...lotsAndPayments },
  LotsWon: { component: 'MemberLists', route: 'LOTSWON', pair: 'LOTSLOST', panes: lotDetails, reopens: true, ...lotsAndPayments },
  LotsLost: { component: 'MemberLists', route: 'LOTSLOST', pair: 'LOTSWON', panes: lotDetails, reopens: true, ...lotsAndPayments },
  PaymentsHistory: { component: 'MemberLists', route: 'PAYMENTS_HISTORY', panes: invoice, reopens: true, ...lotsAndPayments },
  gsPaymentsHistory: { component: 'MemberLists', route: 'GS_PAYMENT_HISTORY', panes: lotDetails, ...lotsAndPayments },
  gsPaymentsDue: { component: 'MemberLists', route: 'GS_PAYMENTS_DUE', panes: lotDetails, ...lotsAndPayments },
  WatchList: { route: 'WATCHLIST', forMember: 'watchlist.signIn', panes: lotDetails, reopens: true },

  PaymentsDue: { route: 'PAYMENTS_DUE', ...lotsAndPayments },
  PDFView: { isPlain: true, ...lotsAndPayments },
  PDFViewNew: { ...lotsAndPayments },
  InvoiceList: { ...lotsAndPayments },
  MemberPayments: { route: 'MEMBER_PAYMENTS', ...undisturbed, ...lotsAndPayments },
  ViewTransaction: { route: 'VIEW_TRANSACTION', ...undisturbed, ...lotsAndPayments },
  DepositSummary: { route: 'DEPOSIT_SUMMARY', ...undisturbed, ...lotsAndPayments },
  PaymentsFilter: { route: 'PAYMENTS_FILTER', ...undisturbed },
  PaymentHistory: { route: 'PAYMENT_HISTORY', ...undisturbed, ...lotsAndPayments },
  invoicePdf: { route: 'INVOICE_PDF', ...undisturbed, ...lotsAndPayments },
  PaymentMethods: { route: 'PAYMENT_METHODS', ...undisturbed, ...account },
  AddPaymentMethod: { route: 'ADD_PAYMENT_METHOD', ...undisturbed, ...account },
  WireTransfer: { route: 'WIRE_TRANSFER', ...undisturbed, ...account },
  EpaySettings: { route: 'EPAY_SETTINGS', ...undisturbed, ...account },
  DisclaimerWebView: { route: 'DISCLAIMER_WEBVIEW', ...undisturbed },
  PricingCalculator: { route: 'PRICING_CALCULATOR', ...undisturbed },

  AutomaticDeliveryUK: { route: 'AUTOMATIC_DELIVERY_UK', ...undisturbed, ...account },
  virtualq: { route: 'VIRTUALQ', ...undisturbed, ...visits },
  reqSummary: { route: 'REQUEST_SUMMARY', reopens: true, ...undisturbed, ...visits },
  activeRequests: { route: 'ACTIVE_REQUESTS', reopens: true, ...undisturbed, ...visits },

  AccountInfo: {
    route: 'ACCOUNTINFO',
    panes: { kind: 'switchable', master: 'AccountInfo', pages: ['ContactInfo', 'MemberShipPayment', 'EpaySettings'] },
    ...account,
  },
  ContactInfo: { route: 'CONTACTINFO', ...account },
  Licenses: { route: 'LICENSES', ...account },
  LicensesNew: { route: 'LICENSES_NEW', ...undisturbed, ...account },
  ImageUpload: { route: 'IMAGEUPLOAD', ...account },
  ImageUploadNew: { route: 'IMAGE_UPLOAD_NEW', ...undisturbed, ...account },
  IdentificationMethodsList: {},
  AppSettings: {
    route: 'APPSETTINGS',
    panes: { kind: 'switchable', master: 'AppSettings', pages: ['General', 'Notifications', 'VehicleSource', 'VehicleSource'] },
  },
  General: { route: 'GENERAL' },
  Notifications: { route: 'NOTIFICATIONS', ...account },
  VehicleSource: { route: 'VEHICLESOURCE' },
  Tutorials: { route: 'TUTORIALS' },
  RequestQuote: { route: 'REQUESTQUOTE' },
  Aboutus: { route: 'ABOUTUS' },
  ContactUs: { route: 'CONTACTUS', panes: { kind: 'listDetail', detail: 'SubPage' } },
  SubPage: { route: 'CONTACTUS_SUBPAGE' },
} as const satisfies Record<string, ScreenData>

type Screens = typeof SCREENS

/** The component of the screen with a name. */
export type ComponentOf<Name> = Name extends keyof Screens
  ? Screens[Name] extends { component: infer Component }
    ? Component
    : Name
  : never

/** Names of all components that screens are made of. */
export type ScreenComponent = ComponentOf<keyof Screens> | 'LotPane'

export interface ScreenRegistration extends ScreenTraits {
  screenId: string
  component: ScreenComponent
  route?: RouteKey
  pair?: RouteKey
  panes?: Panes<ScreenComponent>
  isPlain?: boolean
}

/** Every screen of the application, as this device shows it. */
export const getScreenList = (): ScreenRegistration[] =>
  Object.entries<ScreenData>(SCREENS).map(([name, { tablet, ...screen }]) => {
    const { component = name, keepsMessages = !screen.route, ...traits } = { ...screen, ...(isTablet() && tablet) }
    return { ...traits, screenId: `member_mobile.${name}`, component, keepsMessages } as ScreenRegistration
  })
