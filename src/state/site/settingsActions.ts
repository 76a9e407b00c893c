/*
 * Makes the actions for settings and for what a site has of its own, some plain, some deferred so
 * that they can read the state when dispatched. Lists and switches go through siteLoader, which
 * requests first and dispatches afterwards, provided the site is unchanged and no newer call of
 * the same loader has started. The version request stands apart: it can also bring up the
 * maintenance screen. Links are worked out from site, platform and language, so they have to be
 * set again after a change of these.
 */
import { commonUtils } from '../../i18n/commonUtils'
import { i18n } from '../../i18n/i18n'
import { languageRegistry } from '../../i18n/languageRegistry'
import { device } from '../../platform/device'
import { logFailure } from '../../platform/logFailure'
import { commonApi } from '../../services/commonApi'
import type { HttpFailure } from '../../services/httpClient'
import { mcs } from '../../services/mcs'
import { expandExternalLinks } from '../../site/externalLinks'
import { ACTION_TYPES } from '../actionTypes'
import type { AppStateAction, DeferredAction, Position, ServiceRecord } from '../appState'
import { accountId } from '../member/accountId'
import { createRequestTickets } from '../requestTickets'

type Loading = DeferredAction<Promise<void>>

const MAINTENANCE = [502, 503]
/**
 * Does nothing until start-up has handed in the real one.
 */
let showMaintenance = () => {}

/** Start-up hands in how to restart on the maintenance screen alone. */
export function onMaintenance(show: () => void): void {
  showMaintenance = show
}

/** Loads what a site has of its own. If that fails, everything is kept as it was; the next screen asks again. */
function siteLoader<Input extends unknown[]>(
  what: string, load: (...input: Input) => Promise<(AppStateAction | DeferredAction)[]>,
): (...input: Input) => Loading {
  // One set of tickets for each loader, shared by its calls: a second getStates outdates the
  // first, but not a running getYardsBySiteCode.
  const tickets = createRequestTickets()
  return (...input) =>
    async (dispatch, getState) => {
      // Ticket and site are taken before the wait; taken after it, they would describe the moment
      // of the answer, and a late one could not be told apart.
      const isNewest = tickets.take()
      const { siteCode } = getState().siteConfig
      try {
        const actions = await load(...input)
        if (!isNewest() || getState().siteConfig.siteCode !== siteCode) return
        for (const action of actions) dispatch(action)
      } catch (error) {
        // Caught here, so the promise is fulfilled after a failed load as well, and callers learn
        // of it from the state alone.
        logFailure(`Loading ${what} failed`, error)
      }
    }
}

/**
 * Entries are copied and named before sorting, so sortArray gets the translated names; a missing
 * description becomes an empty text.
 */
const sorted = (list: ServiceRecord[], nameOf: (name: string) => string) =>
  commonUtils.sortArray(list.map((entry) => ({ ...entry, description: nameOf(String(entry.description ?? '')) }) as ServiceRecord))

const setExternalLinks = (): DeferredAction => (dispatch, getState) => {
  const { siteConfig, settings } = getState()
  // An unset language stays unset instead of being looked up.
  const language = settings.userLanguageCode && languageRegistry.getP6MemberLangCodeForOurLang(settings.userLanguageCode)
  const externalLinks = expandExternalLinks(siteConfig, device.platformName, language)
  dispatch({ type: ACTION_TYPES.SET_EXTERNAL_LINKS, response: externalLinks })
}

export const settingsActions = {
  setExternalLinks,

  setUserLanguageCode:
    (languageCode: string): DeferredAction =>
    (dispatch) => {
      dispatch({ type: ACTION_TYPES.SET_USER_LANGUAGE_CODE, response: languageCode })
      // Comes after the language, because the links are built from the one in the state.
      dispatch(setExternalLinks())
    },
  setUserTimeZone: (zone: string) => ({ type: ACTION_TYPES.SET_USER_TIMEZONE, response: zone }),
  toggleLocalTime: (on: boolean, zone?: string) => ({
    type: on ? ACTION_TYPES.ENABLE_LOCAL_TIMEZONE : ACTION_TYPES.DISABLE_LOCAL_TIMEZONE,
    response: zone,
  }),

  toggleTooltips: (on: boolean) => ({ type: on ? ACTION_TYPES.ENABLE_TOOLTIPS : ACTION_TYPES.DISABLE_TOOLTIPS }),
  hideTooltipByPage:
    (page: string): DeferredAction =>
    (dispatch, getState) => {
      const hidden = getState().settings.tooltipHiddenPages ?? []
      // The whole new list is sent: with page a hidden, hiding b gives a and b. An empty name or a
      // page already hidden changes nothing.
      if (page && !hidden.includes(page)) dispatch({ type: ACTION_TYPES.HIDE_TOOLTIP_PAGE, response: [...hidden, page] })
    },

  setDefaultMiles: (miles: number | string) => ({ type: ACTION_TYPES.SET_DEFAULT_MILES, response: miles }),
  // The account found in the state at that moment is noted with the code, to tell whose entry it
  // was.
  setDefaultZipCode:
    (zip: string): DeferredAction =>
    (dispatch, getState) =>
      dispatch({ type: ACTION_TYPES.SET_DEFAULT_ZIPCODE, response: { zip, typedBy: accountId(getState()) } }),
  /** Nothing when the device cannot tell where it is. */
  setUserCurrentLocation: (position?: Position) => ({ type: ACTION_TYPES.SET_USER_CURRENT_LOCATION, response: position }),
  storeAlertShownTime: (time: number) => ({ type: ACTION_TYPES.STORE_ALERT_SHOWN_TIME, response: time }),
  setScreenMountedFlag: (mounted: boolean) => ({ type: ACTION_TYPES.SCREEN_MOUNTED, response: mounted }),

  /** Also tells whether the services are up: 502 and 503 mean maintenance. */
  getAppVersionsToUpdate:
    (platformName: 'android' | 'ios'): Loading =>
    async (dispatch) => {
      try {
        const { data } = await commonApi.getAppVersionsToUpdate(platformName)
        // The answer is a list read by position. Without its first entry nothing is dispatched,
        // not even the review flag.
        const [versions, review, digitalMembership] = data ?? []
        if (!versions) return
        dispatch({ type: ACTION_TYPES.GET_APP_VERSIONS, response: versions })
        dispatch({ type: ACTION_TYPES.SHOW_REVIEW, response: review })
        // Only the App Store sells this membership.
        if (platformName === 'ios') dispatch({ type: ACTION_TYPES.SET_DIGITAL_MEMBERSHIP, response: digitalMembership })
      } catch (failure) {
        // A failure without a status counts as 0 and so does not mean maintenance.
        if (MAINTENANCE.includes((failure as HttpFailure)?.status ?? 0)) showMaintenance()
      }
    },

  getClientConfigs: siteLoader('client configs', async (siteCode?: string) => {
    const { data } = await commonApi.getClientConfigs({ siteCode })
    return [{ type: ACTION_TYPES.SAVE_CLIENT_CONFIGS, response: data }]
  }),

  getYardsBySiteCode: siteLoader('yards', async () => {
    const { data: yards } = await commonApi.getYardsBySiteCode()
    // An empty list gives no action, so yards loaded before stay.
    return yards.length ? [{ type: ACTION_TYPES.LOAD_SITE_YARDS, response: yards }] : []
  }),

  getGlobalCountryList: siteLoader('countries', async () => {
    const { data } = await mcs.getGlobalCountryList()
    return [{ type: ACTION_TYPES.LOAD_ALL_COUNTRIES, response: sorted(data, i18n.trServiceData<string>) }]
  }),
  getStates: siteLoader('states', async (countryCode: string) => {
    const { data } = await mcs.getStates(countryCode)
    return [{ type: ACTION_TYPES.GET_STATES, response: sorted(data.statesOfCountry, i18n.regionName) }]
  }),
}
