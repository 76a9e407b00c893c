import type { ComponentType } from 'react'
import type { ScreenComponent } from '../shell/screenList'

type Load = () => Promise<ComponentType<any>>

/**
 * The components that stand so far, each loaded when its screen first opens.
 * A screen whose component is missing here shows `NotBuiltYet`.
 */
export const screenComponents: Partial<Record<ScreenComponent, Load>> = {
  AutoComplete: async () => (await import('../search/AutoComplete')).AutoComplete,
  Home: async () => (await import('../home/Home')).Home,
  IdentificationMethodsList: async () => (await import('./IdentificationMethods')).IdentificationMethods,
  MaintenancePage: async () => (await import('../shell/MaintenancePage')).MaintenancePage,
  OptionList: async () => (await import('../ui/OptionList')).OptionList,
  Registration: async () => (await import('../account/Registration')).Registration,
  Search: async () => (await import('../search/Search')).Search,
  SearchFilters: async () => (await import('../search/SearchFilters')).SearchFilters,
  SignIn: async () => (await import('../account/SignIn')).SignIn,
  SplashScreen: async () => (await import('../home/SplashScreen')).SplashScreen,
  WebView: async () => (await import('../shell/WebViewSite')).WebViewSite,
}
