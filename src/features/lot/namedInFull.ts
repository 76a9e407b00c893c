import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import type { TextKey } from '../../i18n/textKey'

/** For buttons that have room for a short name alone: the whole one is spoken after it. */
export function namedInFull(short: TextKey, whole: TextKey) {
  const text = i18n.translate(short)
  return { text, label: labelled(text, i18n.translate(whole)) }
}
