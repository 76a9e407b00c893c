/*
 * Builds deferred actions for a change of site: one puts a site definition into the state and then
 * has the settings renew their external links, the other forgets the member and removes the
 * owners' sign-in.
 */
import type { SiteDefinition } from '../../site/siteDefinition'
import { ACTION_TYPES } from '../actionTypes'
import type { AppState, DeferredAction } from '../appState'
import { forgetMember } from '../member/memberSession'
import { ownersSignIn } from '../member/ownersSignIn'
import { settingsActions } from './settingsActions'

export const siteConfigActions = {
  setSiteConfig:
    (site: SiteDefinition): DeferredAction =>
    (dispatch) => {
      dispatch({ type: ACTION_TYPES.SET_SITE_CONFIG, response: site })
      // Goes second, so the new definition is already dispatched when the links are set.
      dispatch(settingsActions.setExternalLinks())
    },

  /** Starts the whole state anew for another site: its definition, or the chosen site and language. */
  resetStateWithSiteConfig:
    (site: AppState['siteConfig']): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      void dispatch(forgetMember(site))
      // The promise settles with this removal; `forgetMember` above is started but not waited for.
      await ownersSignIn.remove()
    },
}
