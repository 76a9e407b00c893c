import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import { appStateStore } from '../state/appStateStore'

/** Keeps dates and numbers in the time zone and the customs that site and settings ask for. */
export function followDisplaySettings() {
  let applied: { zone?: string | null; locale?: string } = {}
  function apply() {
    const { settings, siteConfig } = appStateStore.getState()
    const { useLocalTime, userTimeZone } = settings
    const { defaultTimeZone, defaultLocale } = siteConfig
    const wanted = { zone: useLocalTime ? null : userTimeZone || defaultTimeZone, locale: defaultLocale }
    if (wanted.zone === applied.zone && wanted.locale === applied.locale) return
    applied = wanted
    dateTimeUtils.setUserTimeZoneAndLocale(wanted.zone, wanted.locale)
    i18n.setLocale(wanted.locale)
  }
  apply()
  return appStateStore.subscribe(apply)
}
