/*
 * Turns the action creators of all features into one flat object of functions that dispatch by
 * themselves. The types work out the names and results from the list of groups, and the binding
 * fills in the same names at run time. Importing the module also hands the master list actions to
 * the counter actions, before anything can be bound.
 */
import { masterListActions } from '../features/mylots/masterListActions'
import { searchActions } from '../features/search/searchActions'
import { trackingActions } from '../state/analytics/trackingActions'
import type { AppDispatch, DeferredAction } from '../state/appState'
import { auctionActions } from '../state/lots/auctionActions'
import { counterActions, setPaymentLists } from '../state/lots/counterActions'
import { watchlistActions } from '../state/lots/watchlistActions'
import { AuthActions } from '../state/member/authActions'
import { licenseActions } from '../state/member/licenseActions'
import { errorActions } from '../state/messages/errorActions'
import { snackbarActions } from '../state/messages/snackbarActions'
import { routeActions } from '../state/routeActions'
import { settingsActions } from '../state/site/settingsActions'
import { siteConfigActions } from '../state/site/siteConfigActions'

setPaymentLists(masterListActions)

/** Every feature with action creators has a line here. Their names are distinct over all groups. */
const GROUPS = [
  AuthActions,
  siteConfigActions,
  settingsActions,
  counterActions,
  auctionActions,
  errorActions,
  trackingActions,
  licenseActions,
  snackbarActions,
  routeActions,
  searchActions,
  watchlistActions,
  masterListActions,
] as const

type Union = (typeof GROUPS)[number]
/**
 * Inferring from a parameter position turns the union of groups into their intersection, so that
 * every name of every group is a key.
 */
type Intersection<Group> = (Group extends unknown ? (group: Group) => void : never) extends (all: infer All) => void ? All : never
/**
 * A creator of a deferred action gives the caller its result; a plain action comes back as it is.
 */
type Bound<Creator> = Creator extends (...args: infer Args) => infer Action
  ? (...args: Args) => Action extends DeferredAction<infer Result> ? Result : Action
  : never

/** All action creators, each dispatching what it makes. */
export type AppActions = { readonly [Name in keyof Intersection<Union>]: Bound<Intersection<Union>[Name]> }

export function bindActions(dispatch: AppDispatch): AppActions {
  const bound: Record<string, (...args: unknown[]) => unknown> = {}
  for (const [name, create] of GROUPS.flatMap((group) => Object.entries(group))) {
    // Without this check the later group would silently replace the earlier one's action.
    if (Object.hasOwn(bound, name)) throw new Error(`Two groups of actions share the name ${name}`)
    // The creator runs at each call, not while binding.
    bound[name] = (...args) => dispatch((create as (...args: unknown[]) => DeferredAction<unknown>)(...args))
  }
  return bound as AppActions
}
