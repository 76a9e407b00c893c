import type { ComponentType } from 'react'
import type { ScreenComponent } from '../shell/screenList'

type Load = () => Promise<ComponentType<any>>

/**
 * The components that stand so far, each loaded when its screen first opens.
 * A screen whose component is missing here shows `NotBuiltYet`.
 */
export const screenComponents: Partial<Record<ScreenComponent, Load>> = {
  AutoCheck: async () => (await import('../documents/AutoCheck')).AutoCheck,
  AutoComplete: async () => (await import('../search/AutoComplete')).AutoComplete,
  CRView: async () => (await import('../documents/CRView')).CRView,
  FacilityOptionList: async () => (await import('../search/FacilityOptionList')).FacilityOptionList,
  Finder: async () => (await import('../search/Finder')).Finder,
  Home: async () => (await import('../home/Home')).Home,
  IdentificationMethodsList: async () => (await import('./IdentificationMethods')).IdentificationMethods,
  ImageGallery: async () => (await import('../redesign/ImageGallery')).ImageGallery,
  LotDetails: async () => (await import('../redesign/LotDetails')).LotDetails,
  MaintenancePage: async () => (await import('../shell/MaintenancePage')).MaintenancePage,
  MemberLists: async () => (await import('../home/lists/MemberLists')).MemberLists,
  OptionList: async () => (await import('../ui/OptionList')).OptionList,
  PanoramicView: async () => (await import('../redesign/media/PanoramicView')).PanoramicView,
  PDFViewNew: async () => (await import('../documents/PDFViewNew')).PDFViewNew,
  QuickPicks: async () => (await import('../search/QuickPicks')).QuickPicks,
  Registration: async () => (await import('../account/Registration')).Registration,
  SavedSearches: async () => (await import('../search/SavedSearches')).SavedSearches,
  Search: async () => (await import('../search/Search')).Search,
  SearchFilters: async () => (await import('../search/SearchFilters')).SearchFilters,
  Sidebar: async () => (await import('../home/drawer/Sidebar')).Sidebar,
  SignIn: async () => (await import('../account/SignIn')).SignIn,
  SplashScreen: async () => (await import('../home/SplashScreen')).SplashScreen,
  VideoFullScreen: async () => (await import('../redesign/media/VideoFullScreen')).VideoFullScreen,
  WatchList: async () => (await import('../search/WatchList')).WatchList,
  WebView: async () => (await import('../shell/WebViewSite')).WebViewSite,
  WebViewModal: async () => (await import('../documents/WebViewModal')).WebViewModal,
}
