import { i18n } from '../i18n/i18n'
import type { TextKey } from '../i18n/textKey'
import { BUTTONS, ifNoBackKey } from './routes'

/** The title bar of a page that belongs to somebody else, and the way out of it. */
export const cancellableBar = (title: TextKey) => ({
  title: i18n.translate(title),
  navigatorButtons: { leftButtons: ifNoBackKey(BUTTONS.CANCEL) },
})
