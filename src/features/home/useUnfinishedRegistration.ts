import { useEffect } from 'react'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { Navigator } from '../../shell/Navigator'
import { appStateStore } from '../../state/appStateStore'

/** Asked again at the next start: a newcomer who has paid has no other way to a password. */
let isPutOff = false

async function offer(navigator: Navigator) {
  const { unfinishedRegistration } = await import('../membership/registration/unfinishedRegistration')
  if (isPutOff || !(await unfinishedRegistration.read())) return
  showAlert(i18n.translate('registration.notification'), i18n.translate('registration.goOn'), [
    { text: i18n.translate('global.no'), style: 'cancel', onPress: () => void (isPutOff = true) },
    { text: i18n.translate('global.yes'), onPress: () => navigator.push('REGISTRATION_NEW', {}) },
  ], { isForAll: true })
}

/** Whoever was registering when the application ended goes on where he was. */
export function useUnfinishedRegistration(navigator: Navigator): void {
  useEffect(() => {
    if (!appStateStore.getState().auth.user?.isAuthenticated) void offer(navigator)
  }, [navigator])
}
