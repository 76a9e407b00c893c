import { i18n } from '../i18n/i18n'
import { showAlert } from '../platform/alert'
import { device } from '../platform/device'
import { openSystemSettings, type GuardedPart } from '../platform/devicePermission'
import { brandName } from '../ui/brandName'

const TEXTS = {
  camera: { title: 'global.cameraPermissionTitle', message: 'global.cameraAndMicMessage' },
  microphone: { title: 'global.micPermissionTitle', message: 'global.micMessage' },
}

/** Says where in the system's settings the use of the camera or the microphone is allowed. */
export function explainPermission(part: GuardedPart): void {
  const { title, message } = TEXTS[part]
  const menus = device.platformName === 'ios' || device.isWeb ? ['sidebar.settings'] : ['sidebar.settings', 'sidebar.apps']
  const path = [...menus.map((key) => i18n.translate(key)), brandName()].join(' -> ')
  const openSettings = { text: `${i18n.translate('global.yes')}, ${i18n.translate('global.openSettings')}`, onPress: openSystemSettings }
  const buttons = openSystemSettings
    ? [{ text: i18n.translate('global.no'), style: 'cancel' as const }, openSettings]
    : [{ text: i18n.translate('global.ok') }]
  showAlert(i18n.translate(title), `${i18n.translate(message).trim()}\n${path}`, buttons)
}
