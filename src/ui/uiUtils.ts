import { device } from '../platform/device'
import { openLink } from '../platform/openLink'

/**
 * Marks a control so that automated tests find it. The mark is never spoken:
 * what a screen reader says is the control's own label.
 */
export const getTestProperty = (identifier: string) => ({ testID: identifier })

/** Opens the web registration; the campaign tells the web site where the visitor comes from. */
export function goToRegister(screen: { navigator?: unknown; externalLinks: { register?: string } }) {
  const address = screen.externalLinks.register
  if (!screen.navigator || !address) return
  void openLink(`${address}?cid=mobileapp_${device.platformName}_webview_newregistration`)
}
