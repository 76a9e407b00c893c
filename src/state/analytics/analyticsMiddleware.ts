/*
 * Turns a dispatched action into analytics events and then passes it on, whatever became of the
 * reporting. The rule for the action's type builds the fields, and `sendEvent` gets one call per
 * event name. Types without a rule, and sites with the switch off, end the work early.
 */
import type { Middleware } from 'redux'
import { logFailure } from '../../platform/logFailure'
import type { AppState, AppStateAction } from '../appState'
import { sendEvent } from './sendEvent'
import { EVENT_TEMPLATES, TRACKING_RULES } from './trackingEvents'

function track(before: AppState, { type, response }: AppStateAction) {
  const { auth, siteConfig, settings } = before
  const rule = Object.hasOwn(TRACKING_RULES, type) ? TRACKING_RULES[type] : undefined
  const isEnabled = settings.clientConfigs?.ENABLE_ADOBE_ANALYTICS
  if (!rule || !isEnabled) return
  const data = rule.data ? rule.data(response, before) : {}
  // Only a missing result holds the event back; an empty object still sends it with the template's
  // fields.
  if (!data) return
  const memberId = auth.user?.memberId
  const context = rule.withoutContext
    ? {}
    : { member_num: memberId && String(memberId), app_country: siteConfig.countryCode, ENABLE_ADOBE_ANALYTICS: isEnabled }
  // Later spreads win: for a bid of 500 the rule's 'event7,event9=500' replaces the template's
  // 'event7,event9='.
  for (const [kind, name] of rule.send) sendEvent(kind, name, { ...EVENT_TEMPLATES[name], ...context, ...data })
}

/** Reports what members do, out of the actions that they cause. Sees the state as it was before the action. */
export const analyticsMiddleware: Middleware<object, AppState> = (store) => (next) => (action) => {
  try {
    track(store.getState(), action as AppStateAction)
  } catch (error) {
    logFailure(`Analytics: ${(action as AppStateAction).type} could not be reported`, error)
  }
  // Stays outside the `try`, so that errors of reducers and later middleware reach the caller.
  return next(action)
}
