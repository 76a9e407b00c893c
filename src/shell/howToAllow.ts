import { i18n } from '../i18n/i18n'
import { device } from '../platform/device'
import type { GuardedPart } from '../platform/devicePermission'
import { brandName } from '../ui/brandName'

const TEXTS = {
  camera: { title: 'global.cameraPermissionTitle', message: 'global.cameraAndMicMessage' },
  microphone: { title: 'global.micPermissionTitle', message: 'global.micMessage' },
} as const

/** Where the use of the camera or the microphone is allowed: in the system's settings, or in the browser's for this page. */
export function howToAllow(part: GuardedPart): { title: string; message: string } {
  const { title, message } = TEXTS[part]
  if (device.isWeb) return { title: i18n.translate(title), message: i18n.translate('global.allowInBrowser') }
  const menus = device.platformName === 'ios' ? ['sidebar.settings'] as const : ['sidebar.settings', 'sidebar.apps'] as const
  const path = [...menus.map((key) => i18n.translate(key)), brandName()].join(' -> ')
  return { title: i18n.translate(title), message: `${i18n.translate(message).trim()}\n${path}` }
}
