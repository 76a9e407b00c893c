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
  CANCEL: { id: 'dismissModal', localizedTitle: 'global.cancel' },
  CLOSE: { id: 'dismissModal', localizedTitle: 'global.close' },
} satisfies Record<string, NavButton>

/** For buttons that stand in for a back key: phones of the one platform have it, others and browsers don't. */
export const ifNoBackKey = (button: NavButton): NavButton[] | null =>
  device.isWeb || device.platformName === 'ios' ? [button] : null

const button = (id: string, localizedTitle: TextKey): NavButton => ({ id, localizedTitle })

interface RouteData<Props> extends Omit<RouteEntry, 'key' | 'screen' | 'localizedTitle' | 'navigatorButtons' | 'passProps'> {
  left?: NavButton | NavButton[] | null
  right?: NavButton | NavButton[] | null
  /** Key of the route that the screen returns to. */
  back?: string
  /** What every opening of the screen passes. */
  props?: Props
}

const route = <const Name extends string, const Props extends object = object>(name: Name, title?: TextKey, data: RouteData<Props> = {}) => ({
  name,
  title,
  data,
})

const hidden = { navigatorStyle: { navBarHidden: true } }
const modal = { props: { isModal: true } }
const cancellable = { ...modal, left: ifNoBackKey(BUTTONS.CANCEL) }
const closable = { ...modal, left: ifNoBackKey(BUTTONS.CLOSE), overrideBackPress: true }
const ownBack = { overrideBackPress: true }
const inSteps = { ...ownBack, navigatorStyle: { hasNoLine: true } }

/** Every screen that can be navigated to: screen name, translation key of its title, and what is special about it. */
const ROUTES = {
  // In a browser the screen's code comes later than its title bar: "Sign In" would greet members who are signed in.
  HOME: route('Home', 'sidebar.home', {
    navigatorStyle: { inBrandColor: true },
    left: BUTTONS.DRAWER_BTN,
    right: device.platformName === 'ios' ? BUTTONS.SIGN_IN_BTN : null,
  }),
  SPLASH_SCREEN: route('SplashScreen', undefined, hidden),
  MAINTENANCE_PAGE: route('MaintenancePage', undefined, hidden),
  WEBVIEW: route('WebView', undefined, { ...hidden, ...ownBack }),
  WEBVIEWMODAL: route('WebViewModal', 'payment.payInvoices.checkout', modal),

  SIGN_IN: route('SignIn', 'sidebar.signIn', { back: 'HOME', props: { screen: 'member_mobile.SignIn' } }),
  SIGN_IN_2: route('SignIn2', 'sidebar.signIn', { back: 'AUCTIONS', props: { fromAuctions: true } }),
  SIGN_IN_MODAL: route('SignInModal', 'sidebar.signIn', { ...cancellable, overrideBackPress: true, navigatorStyle: { isShort: true } }),
  REGISTRATION: route('Registration', 'sidebar.register', {
    left: ifNoBackKey(button('leaveRegistration', 'global.backButton')),
    overrideBackPress: true,
  }),
  REGISTRATION_MODAL: route('RegistrationModal', 'sidebar.register', { ...cancellable, overrideBackPress: true }),
  REGISTRATION_NEW: route('RegistrationNew', 'sidebar.register', { ...inSteps, back: 'HOME' }),
  REGISTRATION_NEW_2: route('RegistrationNew2', 'sidebar.register', { ...inSteps, back: 'LOTDETAILS' }),
  REGISTRATION_NEW_MODAL: route('RegistrationNewModal', 'sidebar.register', { ...cancellable, ...inSteps }),
  SUBSCRIPTIONS: route('Subscriptions', 'sidebar.subscriptions', { ...modal, ...ownBack }),
  UPGRADE_MEMBERSHIP: route('membership', 'sidebar.upgradeMembership', {
    ...ownBack,
    back: 'HOME',
    props: { isUpgrade: true },
  }),
  MEMBERSHIP_PAYMENT: route('MemberShipPayment', 'membership.Membership', modal),
  ID_VERIFICATION: route('IdVerification', 'settings.idVerification', { ...ownBack, props: { fromRegistration: false } }),

  SEARCH: route('Search', undefined, hidden),
  FILTER: route('SearchFilters', 'global.searchFilters', { ...modal, ...hidden }),
  // Its field takes the place of the one that was pressed.
  AUTOCOMPLETE: route('AutoComplete', 'global.searchText', { ...modal, ...hidden, animationType: 'none' }),
  VOICESEARCH: route('VoiceSearch', 'global.VoiceSearch', closable),
  BARCODESCANNER: route('BarcodeScanner', 'global.scan', cancellable),
  FINDER: route('Finder', 'finder.title', {
    left: { ...button('backPress', 'sidebar.home'), icon: 'arrow-left' },
    right: button('quickpicks', 'quickpicks.title'),
    back: 'HOME',
    overrideBackPress: true,
  }),
  QUICKPICKS: route('QuickPicks', 'home.quick_picks', { right: button('finder', 'home.finder'), back: 'HOME' }),
  SAVEDSEARCHES: route('SavedSearches', 'home.saved_searches', { back: 'HOME' }),
  FACILITYOPTIONLIST: route('FacilityOptionList', 'global.select', modal),
  LOCATIONS: route('Locations', 'home.locations', { back: 'HOME' }),
  LOCATIONDETAILS: route('LocationDetails', 'home.locationDetails', { back: 'LOCATIONS' }),
  VEHICLESNEARBY: route('VehiclesnearBy', undefined, { ...hidden, back: 'HOME' }),

  LOTDETAILS: route('LotDetails', 'global.lotDetails'),
  RECOMMENDED_LOT_DETAILS: route('recommendedLotDetails', 'global.lotDetails'),
  IMAGEGALLERY: route('ImageGallery', undefined, { ...hidden, back: 'LOTDETAILS' }),
  PANORAMIC_IMAGE: route('PanoramicView', 'global.exterior', { back: 'LOTDETAILS' }),
  VIDEO_FULLSCREEN: route('VideoFullScreen', undefined, hidden),
  AUTOCHECK: route('AutoCheck', 'global.autoCheck', { props: { page: 'AutoCheck' } }),
  CRVIEW: route('CRView', 'lotdetails.lotInfo.CR', {
    right: BUTTONS.OPEN_IN_BROWSER,
    back: 'LOTDETAILS',
    props: { page: 'member_mobile.' },
  }),
  SHIPPING_OPTIONS: route('ShippingOptions', 'intlShipping.intlShipping', { back: 'LOTDETAILS' }),

  AUCTIONS: route('Auctions', 'home.auctions', { right: { ...button('auctionsCalendar', 'global.calendar'), icon: 'calendar', isNamed: true }, back: 'HOME' }),
  AUCTIONSCALENDAR: route('AuctionsCalendar', 'auction.calendar', {
    right: { ...button('auctions', 'home.auctions'), icon: 'list', isNamed: true },
    back: 'AUCTIONS',
  }),
  AUCTIONVIEW: route('AuctionView'),
  LIVEAUCTIONS: route('LiveAuctions', 'global.liveAuction', {
    left: ifNoBackKey({ ...button('leaveAuctions', 'global.backButton'), icon: 'arrow-left' }),
    overrideBackPress: true,
    animationType: 'none',
  }),
  REMAININGLOTSLIST: route('RemainingLots', 'liveBid.remainingLots', { back: 'LIVEAUCTIONS' }),
  LIVEAUCTION_LOTINFO: route('liveAuctionLotInfo', 'global.lotDetails', modal),

  MYBIDS: route('MyBids', 'home.my_bids', { back: 'HOME', props: { page: 'MYBIDS' } }),
  MYOFFERS: route('MyOffers', 'home.my_offers', { back: 'HOME', props: { page: 'MYOFFERS' } }),
  WATCHLIST: route('WatchList', 'home.watchlist', { back: 'HOME', props: { page: 'WATCHLIST' } }),
  LOTSWON: route('LotsWon', 'notifications.lotswon', {
    right: { ...button('LOTSLOST', 'notifications.lotslost'), tab: 'after' },
    back: 'HOME',
    props: { page: 'LOTSWON' },
  }),
  LOTSLOST: route('LotsLost', 'notifications.lotslost', {
    right: { ...button('LOTSWON', 'notifications.lotswon'), tab: 'before' },
    back: 'HOME',
    props: { page: 'LOTSLOST' },
  }),
  PAYMENTS_HISTORY: route('PaymentsHistory', 'global.paymentsHistory', { back: 'HOME', props: { page: 'PAYMENTHISTORY' } }),
  GS_PAYMENT_HISTORY: route('gsPaymentsHistory', 'global.paymentsHistory', {
    back: 'HOME',
    props: { page: 'GS_PAYMENT_HISTORY' },
  }),
  GS_PAYMENTS_DUE: route('gsPaymentsDue', 'global.payments', { back: 'HOME', props: { page: 'GS_PAYMENTS_DUE' } }),

  PAYMENTS_DUE: route('PaymentsDue', 'global.payments', {
    right: BUTTONS.OPEN_IN_BROWSER,
    back: 'HOME',
    props: { page: 'PAYMENTS_DUE' },
  }),
  PDFVIEW: route('PDFView', 'global.invoice.details', {
    right: BUTTONS.OPEN_IN_BROWSER,
    back: 'PAYMENTS_DUE',
    props: { page: 'member_mobile.PaymentsDue' },
  }),
  PDFVIEW_NEW: route('PDFViewNew', 'global.invoice.details', {
    back: 'PAYMENTS_DUE',
    props: { page: 'member_mobile.PaymentsDue' },
  }),
  INVOICELIST: route('InvoiceList', 'invoices', modal),
  MEMBER_PAYMENTS: route('MemberPayments', 'global.memberPayments', { back: 'HOME' }),
  VIEW_TRANSACTION: route('ViewTransaction', 'global.viewTransaction', { back: 'MEMBER_PAYMENTS' }),
  DEPOSIT_SUMMARY: route('DepositSummary', 'payments.depositSummary', { back: 'MEMBER_PAYMENTS' }),
  INVOICE_PDF: route('invoicePdf', 'global.invoice.details', {
    back: 'MEMBER_PAYMENTS',
    props: { page: 'member_mobile.MemberPayments' },
  }),
  PAYMENTS_FILTER: route('PaymentsFilter', 'payments.filter.title', { ...cancellable, right: button('apply', 'global.apply') }),
  PAYMENT_HISTORY: route('PaymentHistory', 'global.paymentsHistory'),
  PAYMENT_METHODS: route('PaymentMethods', 'settings.paymentMethods', modal),
  ADD_PAYMENT_METHOD: route('AddPaymentMethod', 'payment.addPaymentMethod'),
  WIRE_TRANSFER: route('WireTransfer', 'settings.wireTransfer'),
  EPAY_SETTINGS: route('EpaySettings', 'settings.ePaySettings'),
  PRICING_CALCULATOR: route('PricingCalculator', 'pricingCalc.title'),
  DISCLAIMER_WEBVIEW: route('DisclaimerWebView', 'global.disclaimer'),

  AUTOMATIC_DELIVERY_UK: route('AutomaticDeliveryUK', 'settings.automaticDeliveryUK'),
  VIRTUALQ: route('virtualq', 'virtualQ.virtualQueue', { back: 'HOME' }),
  REQUEST_SUMMARY: route('reqSummary', 'virtualQ.reviewConf', { back: 'VIRTUALQ' }),
  ACTIVE_REQUESTS: route('activeRequests', 'virtualQ.requestHistory', { back: 'HOME' }),

  ACCOUNTINFO: route('AccountInfo', 'global.myAccount', { back: 'HOME' }),
  CONTACTINFO: route('ContactInfo', 'contact.info', { back: 'ACCOUNTINFO' }),
  LICENSES: route('Licenses', 'global.myDocuments', { back: 'HOME' }),
  LICENSES_NEW: route('LicensesNew', 'global.myDocuments', { back: 'HOME' }),
  IMAGEUPLOAD: route('ImageUpload', 'global.upload', modal),
  IMAGE_UPLOAD_NEW: route('ImageUploadNew', 'global.upload', modal),
  IDENTIFICATIONMETHODSLIST: route('IdentificationMethodsList', 'docUpload.tupas.strongAuthentication', modal),

  APPSETTINGS: route('AppSettings', 'sidebar.appSettings', { back: 'HOME' }),
  GENERAL: route('General', 'settings.general', { back: 'HOME' }),
  NOTIFICATIONS: route('Notifications', 'settings.notifications', { back: 'HOME' }),
  VEHICLESOURCE: route('VehicleSource', 'settings.vehicleSource', { back: 'APPSETTINGS' }),
  TUTORIALS: route('Tutorials', 'sidebar.tutorials', { back: 'HOME' }),
  REQUESTQUOTE: route('RequestQuote', undefined, { back: 'HOME' }),
  ABOUTUS: route('Aboutus', 'aboutus.title', { back: 'HOME' }),
  CONTACTUS: route('ContactUs', 'sidebar.contactUs', { back: 'HOME' }),
  CONTACTUS_SUBPAGE: route('SubPage', 'contact.subPage', { back: 'CONTACTUS' }),
}

type Routes = typeof ROUTES
export type RouteKey = keyof Routes
/** The name of the screen to which a route leads. */
export type ScreenName<Key extends RouteKey> = Routes[Key]['name']
export type TableProperties<Key extends RouteKey> = NonNullable<Routes[Key]['data']['props']>
type RouteTable = Record<RouteKey, RouteEntry> & { DRAWER: { left: { screen: string } } }

const list = (buttons: NavButton | NavButton[] | null | undefined) => (buttons ? [buttons].flat() : buttons)
const titled = <Titled extends { localizedTitle?: TextKey }>(item: Titled) =>
  item.localizedTitle ? { ...item, title: i18n.translate(item.localizedTitle) } : item

function buildEntry(key: RouteKey): RouteEntry {
  const { name, title, data } = ROUTES[key]
  const { left, right, back, props, ...flags } = data
  return titled({
    key,
    screen: `member_mobile.${name}`,
    localizedTitle: title,
    ...flags,
    navigatorButtons: { leftButtons: list(left)?.map(titled), rightButtons: list(right)?.map(titled) },
    passProps: { ...props, ...(back && { backScreen: back }) },
  })
}

export const routes = { DRAWER: { left: { screen: 'member_mobile.Sidebar' } } } as RouteTable

/** Writes all titles anew, in the current language. A screen that holds an entry keeps the titles it had. */
export function updateRoutes(): RouteTable {
  for (const item of Object.values<NavButton>(BUTTONS)) item.title = titled(item).title
  for (const key of Object.keys(ROUTES) as RouteKey[]) routes[key] = buildEntry(key)
  return routes
}

updateRoutes()

export const getRoutes = () => routes
