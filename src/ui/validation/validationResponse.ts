import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'

export interface ValidationResponse {
  isValid: boolean
  /** What to show under the field; null where the caller has a text of its own. */
  message: string | null
}

export const passed: ValidationResponse = { isValid: true, message: '' }

/** A message may name the field that it is about. */
export const failed = (messageKey: TextKey, labelKey?: TextKey): ValidationResponse => ({
  isValid: false,
  message: fillText(messageKey, { label: labelKey ? i18n.translate(labelKey) : '' }),
})

/** Takes rules in their order, each with its message; the first broken one is the answer. */
export function checkRules(...rules: [broken: boolean, messageKey: TextKey, labelKey?: TextKey][]): ValidationResponse {
  const found = rules.find(([broken]) => broken)
  if (!found) return passed
  const [, messageKey, labelKey] = found
  return failed(messageKey, labelKey)
}
