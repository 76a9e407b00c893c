import { browserSession } from '../../platform/browserSession'
import type { AppState } from '../appState'
import { accountId } from './accountId'

const sessionOf = (state: AppState) => ({
  memberId: accountId(state),
  siteCode: state.siteConfig.siteCode,
  apiHost: state.siteConfig.apiHost,
})

/**
 * Whoever signs in or out in one tab of a browser does so in all of them. A tab that still shows another member must
 * neither ask for anything in that name nor store what it shows.
 */
export const ownSession = {
  /** This tab has just signed somebody in or out. */
  claim: (state: AppState): void => browserSession.write(sessionOf(state)),

  isShown(state: AppState): boolean {
    const shared = browserSession.read()
    const { memberId, siteCode } = sessionOf(state)
    return !shared || (shared.memberId === memberId && shared.siteCode === siteCode)
  },

  /** Taken before a sign-in; tells afterwards whether another tab has signed somebody in or out meanwhile. */
  watch(): () => boolean {
    const before = browserSession.read()?.memberId
    return () => browserSession.read()?.memberId !== before
  },

  /** At the services of this site, another tab has ended the session that is shown here, or opened another one. */
  isReplaced: (state: AppState): boolean => !ownSession.isShown(state) && browserSession.read()?.apiHost === sessionOf(state).apiHost,
}
