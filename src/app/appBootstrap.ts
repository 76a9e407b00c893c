import { loadSaleHighlights } from '../features/lot/loadSaleHighlights'
import { masterListActions } from '../features/mylots/masterListActions'
import { searchActions } from '../features/search/searchActions'
import { device } from '../platform/device'
import { setServiceSite } from '../services/serviceSite'
import type { SiteDefinition } from '../site/siteDefinition'
import { siteRegistry } from '../site/siteRegistry'
import { appStateStore } from '../state/appStateStore'
import { counterActions } from '../state/lots/counterActions'
import { setMemberLists } from '../state/lots/memberLists'
import { settingsActions } from '../state/site/settingsActions'
import { siteConfigActions } from '../state/site/siteConfigActions'
import { keepCountriesLoaded } from './keepCountriesLoaded'

setMemberLists(masterListActions)

/** Asks for everything that belongs to the site itself. Each request fails on its own; none is waited for. */
function requestSiteSettings(site: SiteDefinition) {
  const { dispatch } = appStateStore
  dispatch(siteConfigActions.setSiteConfig(site))
  void dispatch(settingsActions.getAppVersionsToUpdate(device.platformName))
  void dispatch(settingsActions.getClientConfigs(site.siteCode))
  if (site.isFilterByYard) void dispatch(settingsActions.getYardsBySiteCode())
}

/**
 * Points services, actions and settings at a site, and loads what its screens share.
 * The stored state has been restored by then: the member's counters need the member.
 */
export function bootstrapApp(siteCode: string | undefined): void {
  if (!siteCode) return
  const site = siteRegistry.getSiteBySiteCode(siteCode)
  setServiceSite(site)
  keepCountriesLoaded(site)

  requestSiteSettings(site)
  if (site.isWebViewSite) return

  const { dispatch } = appStateStore
  dispatch(counterActions.getCounterOnSignIn())
  void dispatch(loadSaleHighlights())
  void dispatch(searchActions.cacheSearchKeywords())
}
