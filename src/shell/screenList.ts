import { isTablet } from '../site/buildSettings'
import type { RouteKey } from './routes'

/** How a tablet shows a screen; a phone shows its component alone. */
export type Panes<Component extends string = string> =
  /** A list, and beside it what its chosen row opens. */
  | { kind: 'listDetail'; detail: Component }
  /** A master, and beside it the page that it chooses. */
  | { kind: 'switchable'; master: Component; pages: readonly Component[] }
  | { kind: 'liveAuction'; remainingLots: Component; lotDetails: Component }

interface ScreenData {
  /** Name of the screen's component; the screen's own name when left out. */
  component?: string
  route?: RouteKey
  /** Route of the screen that the first right button swaps in, and back. */
  pair?: RouteKey
  panes?: Panes
  only?: 'phone' | 'tablet'
}

const lotDetails = { kind: 'listDetail', detail: 'TabletLotDetails' } as const
const invoice = { kind: 'listDetail', detail: 'PDFView' } as const
const finderAndQuickPicks = { kind: 'switchable', master: 'Finder', pages: ['QuickPicks'] } as const

/** Screens that read the app state, by screen name. */
const APP_STATE_SCREENS = {
  Home: { route: 'HOME' },
  SplashScreen: { route: 'SPLASH_SCREEN' },
  MaintenancePage: { route: 'MAINTENANCE_PAGE' },
  OptionList: {},
  WebViewModal: {},

  SignIn: { route: 'SIGN_IN', pair: 'REGISTRATION' },
  SignIn2: { component: 'SignIn', route: 'SIGN_IN_2' },
  SignInModal: { component: 'SignIn', route: 'SIGN_IN_MODAL', pair: 'REGISTRATION' },
  Registration: { route: 'REGISTRATION', pair: 'SIGN_IN' },
  RegistrationModal: { component: 'Registration', route: 'REGISTRATION', pair: 'SIGN_IN' },
  ThankYou: { route: 'THANKYOU' },
  Subscriptions: { route: 'SUBSCRIPTIONS' },

  Search: { route: 'SEARCH', panes: lotDetails },
  SearchFilters: { route: 'FILTER' },
  AutoComplete: {},
  VoiceSearch: {},
  BarcodeScanner: {},
  Finder: { route: 'FINDER', pair: 'QUICKPICKS', panes: finderAndQuickPicks },
  QuickPicks: { route: 'QUICKPICKS', pair: 'FINDER', panes: finderAndQuickPicks },
  FacilityOptionList: {},
  SavedSearches: { route: 'SAVEDSEARCHES' },
  Locations: { route: 'LOCATIONS', panes: { kind: 'listDetail', detail: 'LocationDetails' } },
  LocationDetails: { route: 'LOCATIONDETAILS' },
  LotsAtLocation: { route: 'LOTS_AT_LOCATION_MODAL', panes: lotDetails },
  VehiclesnearBy: { route: 'VEHICLESNEARBY', panes: lotDetails },

  LotDetails: { component: 'TabletLotDetails', route: 'LOTDETAILS', only: 'tablet' },
  recommendedLotDetails: { route: 'RECOMMENDED_LOT_DETAILS', panes: lotDetails },
  lotInfo: {},
  MakeAnOffer: {},
  ImageGallery: { route: 'IMAGEGALLERY' },
  PanoramicView: { route: 'PANORAMIC_IMAGE' },
  AutoCheck: { route: 'AUTOCHECK' },

  Auctions: { route: 'AUCTIONS', pair: 'AUCTIONSCALENDAR' },
  AuctionsCalendar: { route: 'AUCTIONSCALENDAR', pair: 'AUCTIONS' },
  AuctionView: {},
  LiveAuctions: {
    route: 'LIVEAUCTIONS',
    panes: { kind: 'liveAuction', remainingLots: 'RemainingLots', lotDetails: 'TabletLotDetails' },
  },
  RemainingLots: { route: 'REMAININGLOTSLIST' },
  liveAuctionLotInfo: {},

  MyBids: { component: 'MemberLists', route: 'MYBIDS', panes: lotDetails },
  MyOffers: { component: 'MemberLists', route: 'MYOFFERS', panes: lotDetails },
  LotsWon: { component: 'MemberLists', route: 'LOTSWON', pair: 'LOTSLOST', panes: lotDetails },
  LotsLost: { component: 'MemberLists', route: 'LOTSLOST', pair: 'LOTSWON', panes: lotDetails },
  PaymentsHistory: { component: 'MemberLists', route: 'PAYMENTS_HISTORY', panes: invoice },
  gsPaymentsHistory: { component: 'MemberLists', route: 'GS_PAYMENT_HISTORY', panes: lotDetails },
  gsPaymentsDue: { component: 'MemberLists', route: 'GS_PAYMENTS_DUE', panes: lotDetails },
  WatchList: { route: 'WATCHLIST', panes: lotDetails },
  WonLostFilter: {},

  PaymentsDue: { route: 'PAYMENTS_DUE' },
  PDFViewNew: {},
  InvoiceList: {},

  AccountInfo: { route: 'ACCOUNTINFO' },
  ContactInfo: { route: 'CONTACTINFO' },
  Licenses: { route: 'LICENSES' },
  ImageUpload: { route: 'IMAGEUPLOAD' },
  IdentificationMethodsList: {},
  AppSettings: {
    route: 'APPSETTINGS',
    panes: { kind: 'switchable', master: 'AppSettings', pages: ['General', 'Notifications', 'VehicleSource'] },
  },
  General: { route: 'GENERAL' },
  Notifications: { route: 'NOTIFICATIONS' },
  VehicleSource: { route: 'VEHICLESOURCE' },
  CodePushUpdate: { route: 'CODEPUSHUPDATE' },
  Tutorials: { route: 'TUTORIALS' },
  RequestQuote: { route: 'REQUESTQUOTE' },
  Aboutus: { route: 'ABOUTUS' },
  ContactUs: { route: 'CONTACTUS' },
  SubPage: { route: 'CONTACTUS_SUBPAGE' },
} as const satisfies Record<string, ScreenData>

/** Screens that are handed the root store. */
const ROOT_STORE_SCREENS = {
  LotDetails: { route: 'LOTDETAILS', only: 'phone' },
  VideoFullScreen: { route: 'VIDEO_FULLSCREEN' },
  ShippingOptions: { route: 'SHIPPING_OPTIONS' },

  RegistrationNew: { route: 'REGISTRATION_NEW' },
  RegistrationNew2: { component: 'RegistrationNew', route: 'REGISTRATION_NEW_2' },
  RegistrationNewModal: { component: 'RegistrationNew', route: 'REGISTRATION_NEW_MODAL' },
  membership: { route: 'UPGRADE_MEMBERSHIP' },
  MemberShipPayment: { route: 'MEMBERSHIP_PAYMENT' },
  IdVerification: { route: 'ID_VERIFICATION' },
  LicensesNew: { route: 'LICENSES_NEW' },
  ImageUploadNew: { route: 'IMAGE_UPLOAD_NEW' },

  MemberPayments: { route: 'MEMBER_PAYMENTS' },
  ViewTransaction: { route: 'VIEW_TRANSACTION' },
  DepositSummary: { route: 'DEPOSIT_SUMMARY' },
  PaymentsFilter: { route: 'PAYMENTS_FILTER' },
  PaymentHistory: { route: 'PAYMENT_HISTORY' },
  invoicePdf: { route: 'INVOICE_PDF' },
  PaymentMethods: { route: 'PAYMENT_METHODS' },
  AddPaymentMethod: { route: 'ADD_PAYMENT_METHOD' },
  WireTransfer: { route: 'WIRE_TRANSFER' },
  EpaySettings: { route: 'EPAY_SETTINGS' },
  DisclaimerWebView: { route: 'DISCLAIMER_WEBVIEW' },
  PricingCalculator: { route: 'PRICING_CALCULATOR' },

  AddDelivery: { route: 'ADD_DELIVERY' },
  AutomaticDeliveryUK: { route: 'AUTOMATIC_DELIVERY_UK' },
  virtualq: { route: 'VIRTUALQ' },
  reqSummary: { route: 'REQUEST_SUMMARY' },
  activeRequests: { route: 'ACTIVE_REQUESTS' },
} as const satisfies Record<string, ScreenData>

/** Screens that stand for themselves, without a layout around them. */
const PLAIN_SCREENS = {
  Sidebar: {},
  WebView: {},
  PDFView: {},
  CRView: {},
} as const satisfies Record<string, ScreenData>

type ComponentsOf<Screens> = {
  [Name in keyof Screens]: Screens[Name] extends { component: infer Component } ? Component : Name
}[keyof Screens]

/** Names of all components that screens are made of. */
export type ScreenComponent = ComponentsOf<typeof APP_STATE_SCREENS & typeof PLAIN_SCREENS> | ComponentsOf<typeof ROOT_STORE_SCREENS>

export interface ScreenRegistration {
  screenId: string
  layout: 'appState' | 'rootStore' | 'none'
  component: ScreenComponent
  route?: RouteKey
  pair?: RouteKey
  panes?: Panes<ScreenComponent>
}

const registrations = (layout: ScreenRegistration['layout'], screens: Record<string, ScreenData>) =>
  Object.entries(screens)
    .filter(([, { only }]) => !only || only === (isTablet() ? 'tablet' : 'phone'))
    .map(([name, { component = name, route, pair, panes }]) => {
      return { screenId: `member_mobile.${name}`, layout, component, route, pair, panes } as ScreenRegistration
    })

/** Every screen of the application on this device, each once. */
export const getScreenList = (): ScreenRegistration[] => [
  ...registrations('appState', APP_STATE_SCREENS),
  ...registrations('rootStore', ROOT_STORE_SCREENS),
  ...registrations('none', PLAIN_SCREENS),
]
