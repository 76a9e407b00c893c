/*
 * Offers a visitor who is not signed in to resume a stored registration, and pushes its screen
 * once he agrees.
 */
import { useEffect } from 'react'
import type { Navigator } from '../../shell/Navigator'
import { appStateStore } from '../../state/appStateStore'

async function offer(navigator: Navigator) {
  const { unfinishedRegistration } = await import('../membership/registration/unfinishedRegistration')
  // The flag is tested first, so a question that was put off costs no read.
  if (unfinishedRegistration.isPutOff || !(await unfinishedRegistration.read())) return
  if (await unfinishedRegistration.askToGoOn()) navigator.push('REGISTRATION_NEW', {})
}

/** Whoever was registering when the application ended goes on where he was. */
export function useUnfinishedRegistration(navigator: Navigator): void {
  useEffect(() => {
    if (!appStateStore.getState().auth.user?.isAuthenticated) void offer(navigator)
  }, [navigator])
}
