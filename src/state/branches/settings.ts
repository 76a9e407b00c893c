/*
 * Keeps the user's settings, the site in use, the snack bar's message, the current route and the
 * network state, each in a reducer of its own. Where the response is itself the new value,
 * `setField` names the field for it; the handlers written out change several fields at once, or
 * unwrap or convert the response. `siteConfig` does without `branchReducer`, since its response
 * takes the place of the whole branch.
 */
import type { SiteDefinition } from '../../site/siteDefinition'
import { ACTION_TYPES as T } from '../actionTypes'
import { branchReducer, setField } from './branchReducer'

export const settings = branchReducer('settings', {
  [T.SET_USER_LANGUAGE_CODE]: setField('userLanguageCode'),
  [T.SET_USER_TIMEZONE]: setField('userTimeZone'),
  // Zone and flag go into one change, so no state in between pairs local time with the earlier
  // zone.
  [T.ENABLE_LOCAL_TIMEZONE]: (_, userTimeZone: string) => ({ useLocalTime: true, userTimeZone }),
  [T.DISABLE_LOCAL_TIMEZONE]: (_, userTimeZone: string) => ({ useLocalTime: false, userTimeZone }),
  // Switching tooltips on or off also empties the list of hidden pages, so what was hidden page by
  // page before is forgotten.
  [T.ENABLE_TOOLTIPS]: () => ({ userTooltips: true, tooltipHiddenPages: [] }),
  [T.DISABLE_TOOLTIPS]: () => ({ userTooltips: false, tooltipHiddenPages: [] }),
  [T.HIDE_TOOLTIP_PAGE]: setField('tooltipHiddenPages'),
  // `zipCodeTypedBy` is written even if the response lacks `typedBy`: undefined then replaces the
  // earlier value, which belonged to the earlier zip code.
  [T.SET_DEFAULT_ZIPCODE]: (_, { zip, typedBy }: { zip: string; typedBy?: string }) => ({ userDefaultZipCode: zip, zipCodeTypedBy: typedBy }),
  [T.SET_DEFAULT_MILES]: setField('userDefaultMiles'),
  [T.SET_EXTERNAL_LINKS]: setField('externalLinks'),
  [T.LOAD_SITE_YARDS]: setField('siteYards'),
  [T.SET_USER_CURRENT_LOCATION]: setField('userLocation'),
  [T.GET_APP_VERSIONS]: setField('versions'),
  // The flag is compared as a string: '1' gives true, while '0', the number 1 or a missing answer
  // gives false.
  [T.SHOW_REVIEW]: (_, answer?: { reviewFlag?: string }) => ({ showReview: answer?.reviewFlag === '1' }),
  [T.STORE_ALERT_SHOWN_TIME]: setField('lastAlertShownTime'),
  [T.SET_DIGITAL_MEMBERSHIP]: setField('digitalMembershipProductType'),
  [T.SAVE_CLIENT_CONFIGS]: setField('clientConfigs'),
  [T.LOAD_ALL_COUNTRIES]: setField('countries'),
  [T.GET_STATES]: setField('states'),
  [T.SAVE_USER_NAME]: setField('user'),
  // The response and the state spell this field differently, hence the renaming.
  [T.ENROLL_BIOMETRIC]: (_, { bioMetricEnroll }: { bioMetricEnroll: boolean }) => ({ biometricEnroll: bioMetricEnroll }),
  [T.SHOW_ENROLL_BIOMETRIC]: setField('showBioMetricEnroll'),
  [T.WESTERN_UNION_ALERT]: (_, { westernUnionPaymentAlert }: { westernUnionPaymentAlert: boolean }) => ({ westernUnionPaymentAlert }),
  [T.SHOW_WESTERN_UNION_ALERT]: setField('showWesternUnionPaymentAlert'),
  [T.SCREEN_MOUNTED]: setField('isMounted'),
})

/** The new site replaces the old one: a merge would leave fields that the new site lacks. */
export const siteConfig = (site: SiteDefinition = {}, action: { type: string; response?: unknown }): SiteDefinition =>
  action.type === T.SET_SITE_CONFIG ? (action.response as SiteDefinition) : site

export const snackBar = branchReducer('snackBar', {
  [T.SHOW_SNACKBAR]: setField('message'),
  [T.HIDE_SNACKBAR]: () => ({ message: null }),
})

export const nativeRoutes = branchReducer('nativeRoutes', { [T.SET_CURRENT_ROUTE]: setField('currentRoute') })

export const network = branchReducer('network', { [T.SET_NETWORK_CONNECTION]: setField('hasNetworkConnection') })
