import { i18n } from '../i18n/i18n'
import { showAlert } from '../platform/alert'
import { openSystemSettings, type GuardedPart } from '../platform/devicePermission'
import { howToAllow } from './howToAllow'

/** Tells whoever has refused it how to allow the use of the camera or the microphone. */
export function explainPermission(part: GuardedPart): void {
  const { title, message } = howToAllow(part)
  const openSettings = { text: i18n.translate('global.yesOpenSettings'), onPress: openSystemSettings }
  const buttons = openSystemSettings
    ? [{ text: i18n.translate('global.no'), style: 'cancel' as const }, openSettings]
    : [{ text: i18n.translate('global.ok') }]
  showAlert(title, message, buttons)
}
