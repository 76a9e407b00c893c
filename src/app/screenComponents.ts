/*
 * Maps the name of each screen component to a function that fetches its code. Importing the table
 * loads no screen: the imports at the top are types only, and each `import()` runs when its entry
 * is called. Registration looks an entry up by name and uses the promised component as a screen's
 * content or as one of its panes. The keys must therefore match the names in the screen list,
 * while the export behind a key may be called something else.
 */
import type { ComponentType } from 'react'
import type { ScreenComponent } from '../shell/screenList'
import type { RoutesTo, ScreenProps } from '../shell/screenProperties'

/** A component has to take what the openings of its routes pass. */
export type ScreenComponents = { [Name in ScreenComponent]?: () => Promise<ComponentType<ScreenProps<RoutesTo<Name>>>> }

/**
 * The components that stand so far, each loaded when its screen first opens (`firstScreens` are there from the start).
 * A screen whose component is missing here shows `NotBuiltYet`.
 */
export const screenComponents: ScreenComponents = {
  // The modules use named exports, so each entry picks its component out of the loaded module. The
  // order of entries has no effect, since they are looked up by key. The test of the registered
  // screens compares the missing names with a fixed list: a screen without an entry fails it, and
  // so does an entry for a name on that list.
  AccountInfo: async () => (await import('../features/account/AccountInfo')).AccountInfo,
  AddPaymentMethod: async () => (await import('../features/payments/methods/AddPaymentMethod')).AddPaymentMethod,
  AppSettings: async () => (await import('../features/account/settings/AppSettings')).AppSettings,
  Auctions: async () => (await import('../features/live/auctions/Auctions')).Auctions,
  AuctionsCalendar: async () => (await import('../features/live/auctions/AuctionsCalendar')).AuctionsCalendar,
  AuctionView: async () => (await import('../features/live/auctions/AuctionView')).AuctionView,
  AutoCheck: async () => (await import('../features/lot/reports/AutoCheck')).AutoCheck,
  AutoComplete: async () => (await import('../features/search/AutoComplete')).AutoComplete,
  ContactInfo: async () => (await import('../features/account/ContactInfo')).ContactInfo,
  CRView: async () => (await import('../features/lot/reports/CRView')).CRView,
  DepositSummary: async () => (await import('../features/payments/deposits/DepositSummary')).DepositSummary,
  DisclaimerWebView: async () => (await import('../features/payments/documents/DisclaimerWebView')).DisclaimerWebView,
  EpaySettings: async () => (await import('../features/account/bankpayment/EpaySettings')).EpaySettings,
  FacilityOptionList: async () => (await import('../features/search/FacilityOptionList')).FacilityOptionList,
  Finder: async () => (await import('../features/search/Finder')).Finder,
  General: async () => (await import('../features/account/settings/General')).General,
  IdVerification: async () => (await import('../features/documents/identity/IdVerification')).IdVerification,
  // Key and export differ here: the screen list knows the longer name, so renaming the component
  // must leave the key alone.
  IdentificationMethodsList: async () => (await import('../features/documents/IdentificationMethods')).IdentificationMethods,
  ImageGallery: async () => (await import('../features/lot/pictures/ImageGallery')).ImageGallery,
  // Both upload names lead to the same component. A module is evaluated once, so whichever opens
  // second reuses it, and a change to it shows under both names.
  ImageUpload: async () => (await import('../features/documents/DocumentUpload')).DocumentUpload,
  ImageUploadNew: async () => (await import('../features/documents/DocumentUpload')).DocumentUpload,
  InvoiceList: async () => (await import('../features/payments/documents/InvoiceList')).InvoiceList,
  // Keys are case-sensitive: this one and `liveAuctionLotInfo` begin with a small letter, and a
  // capital would make the lookup miss.
  invoicePdf: async () => (await import('../features/payments/documents/InvoicePdf')).InvoicePdf,
  // The old and the new name share one component, as with the uploads.
  Licenses: async () => (await import('../features/documents/MyDocuments')).MyDocuments,
  LicensesNew: async () => (await import('../features/documents/MyDocuments')).MyDocuments,
  liveAuctionLotInfo: async () => (await import('../features/live/facts/LiveLotInfo')).LiveLotInfo,
  LiveAuctions: async () => (await import('../features/live/LiveAuctions')).LiveAuctions,
  // The phone and tablet names open the same component, so it has to suit the openings of both.
  LotDetails: async () => (await import('../features/lot/LotDetails')).LotDetails,
  TabletLotDetails: async () => (await import('../features/lot/LotDetails')).LotDetails,
  // Taken from the shell rather than from a feature, as are the web views and `PDFViewNew` below.
  MaintenancePage: async () => (await import('../shell/MaintenancePage')).MaintenancePage,
  MemberLists: async () => (await import('../features/mylots/MemberLists')).MemberLists,
  MemberPayments: async () => (await import('../features/payments/MemberPayments')).MemberPayments,
  Notifications: async () => (await import('../features/account/settings/Notifications')).Notifications,
  PanoramicView: async () => (await import('../features/lot/pictures/PanoramicView')).PanoramicView,
  PaymentHistory: async () => (await import('../features/payments/PaymentHistory')).PaymentHistory,
  PaymentMethods: async () => (await import('../features/payments/methods/PaymentMethods')).PaymentMethods,
  PaymentsDue: async () => (await import('../features/payments/documents/PaymentsDue')).PaymentsDue,
  PaymentsFilter: async () => (await import('../features/payments/PaymentsFilter')).PaymentsFilter,
  PDFView: async () => (await import('../features/payments/documents/PDFView')).PDFView,
  PDFViewNew: async () => (await import('../shell/pages/PDFViewNew')).PDFViewNew,
  PricingCalculator: async () => (await import('../features/payments/estimate/PricingCalculator')).PricingCalculator,
  QuickPicks: async () => (await import('../features/search/QuickPicks')).QuickPicks,
  Registration: async () => (await import('../features/account/Registration')).Registration,
  // The module and its export carry the suffix `Screen`, which the key does not.
  RemainingLots: async () => (await import('../features/live/lots/RemainingLotsScreen')).RemainingLotsScreen,
  SavedSearches: async () => (await import('../features/search/SavedSearches')).SavedSearches,
  Search: async () => (await import('../features/search/Search')).Search,
  SearchFilters: async () => (await import('../features/search/SearchFilters')).SearchFilters,
  Sidebar: async () => (await import('../features/home/drawer/Sidebar')).Sidebar,
  SignIn: async () => (await import('../features/account/SignIn')).SignIn,
  VehicleSource: async () => (await import('../features/account/settings/VehicleSource')).VehicleSource,
  VideoFullScreen: async () => (await import('../features/lot/pictures/VideoFullScreen')).VideoFullScreen,
  ViewTransaction: async () => (await import('../features/payments/history/ViewTransaction')).ViewTransaction,
  WatchList: async () => (await import('../features/search/WatchList')).WatchList,
  // The key is the name that the routes use; the component behind it is `WebViewSite`.
  WebView: async () => (await import('../shell/WebViewSite')).WebViewSite,
  WebViewModal: async () => (await import('../shell/pages/WebViewModal')).WebViewModal,
  WireTransfer: async () => (await import('../features/payments/documents/WireTransfer')).WireTransfer,
}
