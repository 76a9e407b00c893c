/*
 * Sends named events, each found by a key and the source within that key. The entry's fixed
 * variables come first, then the caller's, then what the store, the device and the member's
 * records know. A registration in progress supplies its ids through a reader set from outside,
 * which is called anew for each event sent.
 */
import { device } from '../../platform/device'
import { appStateStore } from '../appStateStore'
import { authStore } from '../member/authStore'
import { type AnalyticsEntry, type AnalyticsKey, appAnalyticsData } from './appAnalyticsData'
import { sendEvent } from './sendEvent'

interface RegistrationIds {
  crmId?: string
  mdsMemberId?: number | string
}

/**
 * Gives no ids until a reader is registered; a later registration replaces the earlier one.
 */
let readRegistrationIds = (): RegistrationIds => ({})

/** Somebody who is still registering is known by the ids of the registration. */
export function onAnalyticsRegistration(read: () => RegistrationIds): void {
  readRegistrationIds = read
}

const isKey = (key: string): key is AnalyticsKey => Object.hasOwn(appAnalyticsData, key)

function findEntry(key: string, source = 'default'): AnalyticsEntry | undefined {
  if (!isKey(key)) return
  const entries: Record<string, AnalyticsEntry | undefined> = appAnalyticsData[key]
  // FINDER with 'fromDashBoard' has no such entry and takes the default; LOTDETAILS without a
  // source has neither, so nothing is logged.
  return entries[source] ?? entries.default
}

export const analyticsUtils = {
  /** Logs the event of a key and its source; dashboard tiles and menu rows pass their route's key. */
  logEventToGoogleAnalytics(key: string, options?: { fromScreenForAnalytics?: string }, variables: Record<string, unknown> = {}): void {
    const { settings, siteConfig } = appStateStore.getState()
    const entry = findEntry(key, options?.fromScreenForAnalytics)
    if (!entry || !settings.clientConfigs?.ENABLE_GOOGLE_ANALYTICS) return
    const { memberId, mdsMemberId } = authStore.getUserDetails()
    const registration = readRegistrationIds()
    const memberDataId = mdsMemberId ?? registration.mdsMemberId
    // Later fields win over the caller's. The three ids are added only when present, so a value
    // passed in `variables` survives where the id is unknown.
    sendEvent('event', entry.eventType, {
      ...entry.gaVariables,
      ...variables,
      country_name: siteConfig.countryName,
      operating_system: device.platformName,
      ...(registration.crmId && { crmid: registration.crmId }),
      ...(memberId && { bno: String(memberId) }),
      ...(memberDataId && { mbid: String(memberDataId) }),
    })
  },
}
