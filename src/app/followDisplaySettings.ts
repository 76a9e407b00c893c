import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import { appStateStore } from '../state/appStateStore'

/** Keeps dates and numbers in the time zone and the customs that site and settings ask for. */
export function followDisplaySettings() {
  let applied: { zone?: string | null; site?: object } = {}
  function apply() {
    const { settings, siteConfig: site } = appStateStore.getState()
    const { useLocalTime, userTimeZone } = settings
    const zone = useLocalTime ? null : userTimeZone || site.defaultTimeZone
    if (zone === applied.zone && site === applied.site) return
    applied = { zone, site }
    dateTimeUtils.setUserTimeZoneAndLocale(zone, site.writesDayFirst ? 'en-GB' : site.defaultLocale, site.defaultTimeZone)
    i18n.setLocale(site.defaultLocale)
  }
  apply()
  return appStateStore.subscribe(apply)
}
