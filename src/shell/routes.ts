import { i18n } from '../i18n/i18n'
import type { TextKey } from '../i18n/textKey'
import { device } from '../platform/device'
import type { IconName } from '../ui/iconPaths'

export interface NavButton {
  /** Comes back to the screen as the id of the event when the button is pressed. */
  id: string
  title?: string
  /** Translation key of `title`. */
  localizedTitle?: TextKey
  icon?: IconName
  /** The title stands beside the icon. */
  isNamed?: boolean
  disabled?: boolean
  /** Looks disabled, and tells why when it is pressed. */
  faded?: boolean
  /** Leads to a list that belongs to this one: a tab before or after the title. */
  tab?: 'before' | 'after'
}

export interface RouteEntry {
  key?: RouteKey
  screen: string
  title?: string
  /** Translation key of `title`. */
  localizedTitle?: TextKey
  /** How many entries the screen lists. */
  count?: string
  navigatorStyle?: {
    navBarHidden?: boolean
    inBrandColor?: boolean
    /** What the screen begins with belongs to its bar. */
    hasNoLine?: boolean
    /** Over a tablet's screen it is no higher than its few fields. */
    isShort?: boolean
  }
  navigatorButtons?: { leftButtons?: readonly NavButton[] | null; rightButtons?: readonly NavButton[] | null }
  passProps?: Record<string, unknown>
  /** The screen decides what going back means: it is sent the event "backPress". */
  overrideBackPress?: boolean
  animationType?: 'none'
}

/** Buttons of the title bar. `updateRoutes` keeps their titles in the current language. */
export const BUTTONS = {
  DRAWER_BTN: { id: 'drawer', localizedTitle: 'global.menu', icon: 'menu' },
  SIGN_IN_BTN: { id: 'signin', localizedTitle: 'sidebar.signIn' },
  SIGN_OUT_BTN: { id: 'signout', localizedTitle: 'sidebar.signOut' },
  LOT_NEXT: { id: 'next', localizedTitle: 'global.next', icon: 'chevron-right' },
  LOT_PREV: { id: 'prev', localizedTitle: 'global.previous', icon: 'chevron-left' },
  LOT_NEXT_DISABLED: { id: 'next', localizedTitle: 'global.next', icon: 'chevron-right', disabled: true },
  LOT_PREV_DISABLED: { id: 'prev', localizedTitle: 'global.previous', icon: 'chevron-left', disabled: true },
  LOCATION_MAPS: { id: 'maps', localizedTitle: 'sidebar.searchMaps', icon: 'map', isNamed: true },
  LOCATION_LIST: { id: 'list', localizedTitle: 'sidebar.searchList', icon: 'list', isNamed: true },
  OPEN_IN_BROWSER: { id: 'openBrowser', localizedTitle: 'global.openBrowser', icon: 'open' },
  CANCEL: { id: 'dismissModal', localizedTitle: 'global.cancel', icon: 'close' },
  CLOSE: { id: 'dismissModal', localizedTitle: 'global.close', icon: 'close' },
} satisfies Record<string, NavButton>

/** For buttons that stand in for a back key: phones of the one platform have it, others and browsers don't. */
export const ifNoBackKey = (button: NavButton): NavButton[] | null =>
  device.isWeb || device.platformName === 'ios' ? [button] : null

const button = (id: string, localizedTitle: TextKey): NavButton => ({ id, localizedTitle })

/** How a tablet shows a screen; a phone shows its component alone. */
export type Panes<Component extends string = string> =
  /** A list, and beside it what its chosen row opens. */
  | { kind: 'listDetail'; detail: Component; detailStays?: boolean }
  /** A master, and beside it the page that it chooses. */
  | { kind: 'switchable'; master: Component; pages: readonly Component[] }

/** What the layout does otherwise on a screen than on most. */
export interface ScreenTraits<Key extends string = string, Component extends string = string> {
  /** Route of the screen that the first right button swaps in, and back. */
  pair?: Key
  panes?: Panes<Component>
  /** A message outlives the opening and the closing of the screen. */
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
  /** The screen stands for itself, without the layout. */
  isPlain?: boolean
}

interface ScreenLayoutData<Key extends string, Component extends string> extends ScreenTraits<Key, Component> {
  /** The route as which the screen counts while it is open, if not its own; null for a part of the screen below it. */
  countsAs?: Key | null
  /** What is different on a tablet. */
  tablet?: ScreenTraits<Key, Component>
}

interface ScreenRow<Key extends string = string, Component extends string = string>
  extends Pick<RouteEntry, 'navigatorStyle' | 'overrideBackPress' | 'animationType'> {
  /** The services and the statistics know the screen by it. */
  name: string
  /** Name of its component in `screenComponents.ts`; the screen's own name when left out. */
  component?: Component
  title?: TextKey
  left?: NavButton | readonly NavButton[] | null
  right?: NavButton | readonly NavButton[] | null
  /** The route that the screen returns to. */
  back?: Key
  /** What every opening of the screen passes. */
  props?: object
  layout?: ScreenLayoutData<Key, Component>
}

const hidden = { navigatorStyle: { navBarHidden: true } }
const modal = { props: { isModal: true } }
const cancellable = { ...modal, left: ifNoBackKey(BUTTONS.CANCEL) }
const closable = { ...modal, left: ifNoBackKey(BUTTONS.CLOSE), overrideBackPress: true }
const ownBack = { overrideBackPress: true }
const inSteps = { ...ownBack, navigatorStyle: { hasNoLine: true } }

const part = { countsAs: null, keepsMessages: true } as const
const plain = { ...part, isPlain: true } as const
/** For screens on which members are in the middle of something. */
const undisturbed = { keepsMessages: true, asksNothing: true } as const

const account = { forMember: 'accountInfo.signIn' } as const
const lotsAndPayments = { forMember: 'memberLists.signIn' } as const
const visits = { forMember: 'virtualQ.signIn' } as const

const besideLot = { panes: { kind: 'listDetail', detail: 'LotPane', detailStays: true } } as const
const besideInvoice = { panes: { kind: 'listDetail', detail: 'PDFView' } } as const
const finderAndQuickPicks = { panes: { kind: 'switchable', master: 'Finder', pages: ['QuickPicks'] } } as const

/** Every screen that can be navigated to, by the key of its route. */
const ROUTES = {
  // In a browser the screen's code comes later than its title bar: "Sign In" would greet members who are signed in.
  HOME: {
    name: 'Home', title: 'sidebar.home', navigatorStyle: { inBrandColor: true },
    left: BUTTONS.DRAWER_BTN, right: device.platformName === 'ios' ? BUTTONS.SIGN_IN_BTN : null,
    layout: { keepsMessages: true },
  },
  SPLASH_SCREEN: { name: 'SplashScreen', ...hidden, layout: { keepsMessages: true } },
  MAINTENANCE_PAGE: { name: 'MaintenancePage', ...hidden },
  WEBVIEW: { name: 'WebView', ...hidden, ...ownBack, layout: plain },
  WEBVIEWMODAL: { name: 'WebViewModal', title: 'payment.payInvoices.checkout', ...modal, layout: part },

  SIGN_IN: { name: 'SignIn', title: 'sidebar.signIn', back: 'HOME', props: { screen: 'member_mobile.SignIn' }, layout: { pair: 'REGISTRATION' } },
  SIGN_IN_2: { name: 'SignIn2', component: 'SignIn', title: 'sidebar.signIn', back: 'AUCTIONS', props: { fromAuctions: true } },
  SIGN_IN_MODAL: {
    name: 'SignInModal', component: 'SignIn', title: 'sidebar.signIn', ...cancellable, overrideBackPress: true, navigatorStyle: { isShort: true },
    layout: { pair: 'REGISTRATION' },
  },
  REGISTRATION: {
    name: 'Registration', title: 'sidebar.register', left: ifNoBackKey({ ...button('leaveRegistration', 'global.backButton'), icon: 'arrow-left' }), ...ownBack,
    layout: { pair: 'SIGN_IN', leadsHome: true },
  },
  REGISTRATION_MODAL: {
    name: 'RegistrationModal', component: 'Registration', title: 'sidebar.register', ...cancellable, overrideBackPress: true,
    layout: { countsAs: 'REGISTRATION', pair: 'SIGN_IN' },
  },
  REGISTRATION_NEW: { name: 'RegistrationNew', title: 'sidebar.register', ...inSteps, back: 'HOME', layout: undisturbed },
  REGISTRATION_NEW_2: {
    name: 'RegistrationNew2', component: 'RegistrationNew', title: 'sidebar.register', ...inSteps, back: 'LOTDETAILS',
    layout: undisturbed,
  },
  REGISTRATION_NEW_MODAL: {
    name: 'RegistrationNewModal', component: 'RegistrationNew', title: 'sidebar.register', ...cancellable, ...inSteps,
    layout: undisturbed,
  },
  SUBSCRIPTIONS: { name: 'Subscriptions', title: 'sidebar.subscriptions', ...modal, ...ownBack, layout: account },
  UPGRADE_MEMBERSHIP: {
    name: 'membership', title: 'sidebar.upgradeMembership', ...ownBack, back: 'HOME', props: { isUpgrade: true },
    layout: { ...undisturbed, ...account },
  },
  MEMBERSHIP_PAYMENT: { name: 'MemberShipPayment', title: 'membership.Membership', ...modal, layout: { ...undisturbed, ...account } },
  ID_VERIFICATION: { name: 'IdVerification', title: 'settings.idVerification', ...ownBack, props: { fromRegistration: false }, layout: undisturbed },

  SEARCH: { name: 'Search', ...hidden, layout: { ...besideLot, reopens: true } },
  FILTER: { name: 'SearchFilters', title: 'global.searchFilters', ...modal, ...hidden },
  // Its field takes the place of the one that was pressed.
  AUTOCOMPLETE: { name: 'AutoComplete', title: 'global.searchText', ...modal, ...hidden, animationType: 'none', layout: part },
  VOICESEARCH: { name: 'VoiceSearch', title: 'global.VoiceSearch', ...closable, layout: part },
  BARCODESCANNER: { name: 'BarcodeScanner', title: 'global.scan', ...cancellable, layout: part },
  FINDER: {
    name: 'Finder', title: 'finder.title', back: 'HOME', ...ownBack,
    left: { ...button('backPress', 'sidebar.home'), icon: 'arrow-left' }, right: button('quickpicks', 'quickpicks.title'),
    layout: { pair: 'QUICKPICKS', ...finderAndQuickPicks, leadsHome: true, reopens: true },
  },
  QUICKPICKS: {
    name: 'QuickPicks', title: 'home.quick_picks', right: button('finder', 'home.finder'), back: 'HOME',
    layout: { pair: 'FINDER', ...finderAndQuickPicks, reopens: true },
  },
  SAVEDSEARCHES: {
    name: 'SavedSearches', title: 'home.saved_searches', back: 'HOME',
    layout: { forMember: 'savedsearches.signIn', panes: { kind: 'listDetail', detail: 'Search' }, reopens: true },
  },
  FACILITYOPTIONLIST: { name: 'FacilityOptionList', title: 'global.select', ...modal, layout: part },
  LOCATIONS: { name: 'Locations', title: 'home.locations', back: 'HOME', layout: { reopens: true } },
  LOCATIONDETAILS: { name: 'LocationDetails', title: 'home.locationDetails', back: 'LOCATIONS', layout: { reopens: true } },
  VEHICLESNEARBY: { name: 'VehiclesnearBy', ...hidden, back: 'HOME', layout: besideLot },

  LOTDETAILS: {
    name: 'LotDetails', title: 'global.lotDetails',
    layout: { reopens: true, ...undisturbed, tablet: { keepsMessages: false, asksNothing: false } },
  },
  RECOMMENDED_LOT_DETAILS: { name: 'recommendedLotDetails', title: 'global.lotDetails', layout: besideLot },
  IMAGEGALLERY: { name: 'ImageGallery', ...hidden, back: 'LOTDETAILS', layout: { turns: true } },
  PANORAMIC_IMAGE: { name: 'PanoramicView', title: 'global.exterior', back: 'LOTDETAILS', layout: { turns: true } },
  VIDEO_FULLSCREEN: { name: 'VideoFullScreen', ...hidden, layout: { turns: true, ...undisturbed } },
  AUTOCHECK: { name: 'AutoCheck', title: 'global.autoCheck', props: { page: 'AutoCheck' } },
  CRVIEW: {
    name: 'CRView', title: 'lotdetails.lotInfo.CR', back: 'LOTDETAILS', props: { page: 'member_mobile.' },
    right: BUTTONS.OPEN_IN_BROWSER,
    layout: { ...plain, ...lotsAndPayments },
  },
  SHIPPING_OPTIONS: { name: 'ShippingOptions', title: 'intlShipping.intlShipping', back: 'LOTDETAILS', layout: undisturbed },

  AUCTIONS: {
    name: 'Auctions', title: 'home.auctions', back: 'HOME',
    right: { ...button('auctionsCalendar', 'global.calendar'), icon: 'calendar', isNamed: true },
    layout: { pair: 'AUCTIONSCALENDAR', reopens: true },
  },
  AUCTIONSCALENDAR: {
    name: 'AuctionsCalendar', title: 'auction.calendar', back: 'AUCTIONS',
    right: { ...button('auctions', 'home.auctions'), icon: 'list', isNamed: true },
    layout: { pair: 'AUCTIONS', reopens: true },
  },
  AUCTIONVIEW: { name: 'AuctionView', component: 'SalesOfDay', layout: { keepsMessages: true, reopens: true } },
  LIVEAUCTIONS: {
    name: 'LiveAuctions', title: 'global.liveAuction', ...ownBack, animationType: 'none',
    left: ifNoBackKey({ ...button('leaveAuctions', 'global.backButton'), icon: 'arrow-left' }),
    layout: { reopens: true },
  },
  REMAININGLOTSLIST: { name: 'RemainingLots', title: 'liveBid.remainingLots', back: 'LIVEAUCTIONS' },

  MYBIDS: {
    name: 'MyBids', component: 'MemberLists', title: 'home.my_bids', back: 'HOME', props: { page: 'MYBIDS' },
    layout: { ...besideLot, reopens: true, ...lotsAndPayments },
  },
  MYOFFERS: {
    name: 'MyOffers', component: 'MemberLists', title: 'home.my_offers', back: 'HOME', props: { page: 'MYOFFERS' },
    layout: { ...besideLot, reopens: true, ...lotsAndPayments },
  },
  WATCHLIST: {
    name: 'WatchList', title: 'home.watchlist', back: 'HOME', props: { page: 'WATCHLIST' },
    layout: { forMember: 'watchlist.signIn', ...besideLot, reopens: true },
  },
  LOTSWON: {
    name: 'LotsWon', component: 'MemberLists', title: 'notifications.lotswon', back: 'HOME', props: { page: 'LOTSWON' },
    right: { ...button('LOTSLOST', 'notifications.lotslost'), tab: 'after' },
    layout: { pair: 'LOTSLOST', ...besideLot, reopens: true, ...lotsAndPayments },
  },
  LOTSLOST: {
    name: 'LotsLost', component: 'MemberLists', title: 'notifications.lotslost', back: 'HOME', props: { page: 'LOTSLOST' },
    right: { ...button('LOTSWON', 'notifications.lotswon'), tab: 'before' },
    layout: { pair: 'LOTSWON', ...besideLot, reopens: true, ...lotsAndPayments },
  },
  PAYMENTS_HISTORY: {
    name: 'PaymentsHistory', component: 'MemberLists', title: 'global.paymentsHistory', back: 'HOME', props: { page: 'PAYMENTHISTORY' },
    layout: { ...besideInvoice, reopens: true, ...lotsAndPayments },
  },
  GS_PAYMENT_HISTORY: {
    name: 'gsPaymentsHistory', component: 'MemberLists', title: 'global.paymentsHistory', back: 'HOME', props: { page: 'GS_PAYMENT_HISTORY' },
    layout: { ...besideLot, ...lotsAndPayments },
  },
  GS_PAYMENTS_DUE: {
    name: 'gsPaymentsDue', component: 'MemberLists', title: 'global.payments', back: 'HOME', props: { page: 'GS_PAYMENTS_DUE' },
    layout: { ...besideLot, ...lotsAndPayments },
  },

  PAYMENTS_DUE: {
    name: 'PaymentsDue', title: 'global.payments', right: BUTTONS.OPEN_IN_BROWSER, back: 'HOME', props: { page: 'PAYMENTS_DUE' },
    layout: lotsAndPayments,
  },
  PDFVIEW: {
    name: 'PDFView', title: 'global.invoice.details', back: 'PAYMENTS_DUE', props: { page: 'member_mobile.PaymentsDue' },
    right: BUTTONS.OPEN_IN_BROWSER,
    layout: { ...plain, ...lotsAndPayments },
  },
  PDFVIEW_NEW: {
    name: 'PDFViewNew', title: 'global.invoice.details', back: 'PAYMENTS_DUE', props: { page: 'member_mobile.PaymentsDue' },
    layout: { ...part, ...lotsAndPayments },
  },
  INVOICELIST: { name: 'InvoiceList', title: 'invoices', ...modal, layout: { ...part, ...lotsAndPayments } },
  MEMBER_PAYMENTS: { name: 'MemberPayments', title: 'global.memberPayments', back: 'HOME', layout: { ...undisturbed, ...lotsAndPayments } },
  VIEW_TRANSACTION: {
    name: 'ViewTransaction', title: 'global.viewTransaction', back: 'MEMBER_PAYMENTS',
    layout: { ...undisturbed, ...lotsAndPayments },
  },
  DEPOSIT_SUMMARY: {
    name: 'DepositSummary', title: 'payments.depositSummary', back: 'MEMBER_PAYMENTS',
    layout: { ...undisturbed, ...lotsAndPayments },
  },
  INVOICE_PDF: {
    name: 'invoicePdf', title: 'global.invoice.details', back: 'MEMBER_PAYMENTS', props: { page: 'member_mobile.MemberPayments' },
    layout: { ...undisturbed, ...lotsAndPayments },
  },
  PAYMENTS_FILTER: {
    name: 'PaymentsFilter', title: 'payments.filter.title', ...cancellable, right: button('apply', 'global.apply'),
    layout: undisturbed,
  },
  PAYMENT_HISTORY: { name: 'PaymentHistory', title: 'global.paymentsHistory', layout: { ...undisturbed, ...lotsAndPayments } },
  PAYMENT_METHODS: { name: 'PaymentMethods', title: 'settings.paymentMethods', ...modal, layout: { ...undisturbed, ...account } },
  ADD_PAYMENT_METHOD: { name: 'AddPaymentMethod', title: 'payment.addPaymentMethod', layout: { ...undisturbed, ...account } },
  WIRE_TRANSFER: { name: 'WireTransfer', title: 'settings.wireTransfer', layout: { ...undisturbed, ...account } },
  EPAY_SETTINGS: { name: 'EpaySettings', title: 'settings.ePaySettings', layout: { ...undisturbed, ...account } },
  PRICING_CALCULATOR: { name: 'PricingCalculator', title: 'pricingCalc.title', layout: undisturbed },
  DISCLAIMER_WEBVIEW: { name: 'DisclaimerWebView', title: 'global.disclaimer', layout: undisturbed },

  AUTOMATIC_DELIVERY_UK: { name: 'AutomaticDeliveryUK', title: 'settings.automaticDeliveryUK', layout: { ...undisturbed, ...account } },
  VIRTUALQ: { name: 'virtualq', title: 'virtualQ.virtualQueue', back: 'HOME', layout: { ...undisturbed, ...visits } },
  REQUEST_SUMMARY: { name: 'reqSummary', title: 'virtualQ.reviewConf', back: 'VIRTUALQ', layout: { reopens: true, ...undisturbed, ...visits } },
  ACTIVE_REQUESTS: { name: 'activeRequests', title: 'virtualQ.requestHistory', back: 'HOME', layout: { reopens: true, ...undisturbed, ...visits } },

  ACCOUNTINFO: {
    name: 'AccountInfo', title: 'global.myAccount', back: 'HOME',
    layout: { panes: { kind: 'switchable', master: 'AccountInfo', pages: ['ContactInfo', 'MemberShipPayment', 'EpaySettings'] }, ...account },
  },
  CONTACTINFO: { name: 'ContactInfo', title: 'contact.info', back: 'ACCOUNTINFO', layout: account },
  LICENSES: { name: 'Licenses', title: 'global.myDocuments', back: 'HOME', layout: account },
  LICENSES_NEW: { name: 'LicensesNew', title: 'global.myDocuments', back: 'HOME', layout: { ...undisturbed, ...account } },
  IMAGEUPLOAD: { name: 'ImageUpload', title: 'global.upload', ...modal, layout: account },
  IMAGE_UPLOAD_NEW: { name: 'ImageUploadNew', title: 'global.upload', ...modal, layout: { ...undisturbed, ...account } },
  IDENTIFICATIONMETHODSLIST: { name: 'IdentificationMethodsList', title: 'docUpload.tupas.strongAuthentication', ...modal, layout: part },

  APPSETTINGS: {
    name: 'AppSettings', title: 'sidebar.appSettings', back: 'HOME',
    layout: { panes: { kind: 'switchable', master: 'AppSettings', pages: ['General', 'Notifications', 'VehicleSource', 'VehicleSource'] } },
  },
  GENERAL: { name: 'General', title: 'settings.general', back: 'HOME' },
  NOTIFICATIONS: { name: 'Notifications', title: 'settings.notifications', back: 'HOME', layout: account },
  VEHICLESOURCE: { name: 'VehicleSource', title: 'settings.vehicleSource', back: 'APPSETTINGS' },
  TUTORIALS: { name: 'Tutorials', title: 'sidebar.tutorials', back: 'HOME' },
  REQUESTQUOTE: { name: 'RequestQuote', back: 'HOME' },
  ABOUTUS: { name: 'Aboutus', title: 'aboutus.title', back: 'HOME' },
  CONTACTUS: { name: 'ContactUs', title: 'sidebar.contactUs', back: 'HOME', layout: { panes: { kind: 'listDetail', detail: 'SubPage' } } },
  CONTACTUS_SUBPAGE: { name: 'SubPage', title: 'contact.subPage', back: 'CONTACTUS' },
} as const satisfies Record<string, ScreenRow>

/** The drawer is a screen as well, but no route leads to it. */
const DRAWER = { name: 'Sidebar', layout: plain } as const satisfies ScreenRow

type Routes = typeof ROUTES
export type RouteKey = keyof Routes
type ComponentIn<Row extends ScreenRow> = Row extends { component: infer Component } ? Component : Row['name']
/** The component of the screen to which a route leads. */
export type ComponentOf<Key extends RouteKey> = ComponentIn<Routes[Key]>
/** Names of all components that screens are made of. */
export type ScreenComponent = ComponentOf<RouteKey> | ComponentIn<typeof DRAWER> | 'LotPane'
export type TableProperties<Key extends RouteKey> = Routes[Key] extends { props: infer Props } ? Props : object
type RouteTable = Record<RouteKey, RouteEntry> & { DRAWER: { left: { screen: string } } }

/** As the table's own type names its routes and components, only here can its rows be held against them. */
export const screenRows: Record<RouteKey | 'DRAWER', ScreenRow<RouteKey, ScreenComponent>> = { DRAWER, ...ROUTES }

export const screenIdOf = (name: string) => `member_mobile.${name}`
const list = (buttons: ScreenRow['left']) => (buttons ? [buttons].flat() : buttons)
const titled = <Titled extends { localizedTitle?: TextKey }>(item: Titled) =>
  item.localizedTitle ? { ...item, title: i18n.translate(item.localizedTitle) } : item

function buildEntry(key: RouteKey): RouteEntry {
  const { name, component, layout, title, left, right, back, props, ...flags } = screenRows[key]
  return titled({
    key,
    screen: screenIdOf(name),
    localizedTitle: title,
    ...flags,
    navigatorButtons: { leftButtons: list(left)?.map(titled), rightButtons: list(right)?.map(titled) },
    passProps: { ...props, ...(back && { backScreen: back }) },
  })
}

const routes = { DRAWER: { left: { screen: screenIdOf(DRAWER.name) } } } as RouteTable

/** Writes all titles anew, in the current language. A screen that holds an entry keeps the titles it had. */
export function updateRoutes(): RouteTable {
  for (const item of Object.values<NavButton>(BUTTONS)) item.title = titled(item).title
  for (const key of Object.keys(ROUTES) as RouteKey[]) routes[key] = buildEntry(key)
  return routes
}

updateRoutes()

export const getRoutes = () => routes
