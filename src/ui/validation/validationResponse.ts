import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'

export interface ValidationResponse {
  isValid: boolean
  /** What to show under the field; null where the caller has a text of its own. */
  message: string | null
}

export const passed: ValidationResponse = { isValid: true, message: '' }

/** Several keys make one sentence: "City" "is not valid." */
export const failed = (...messageKeys: TextKey[]): ValidationResponse => ({
  isValid: false,
  message: messageKeys.map((key) => i18n.translate(key)).join(' '),
})

/** Takes rules in their order, each with the keys of its message; the first broken one is the answer. */
export function checkRules(...rules: [broken: boolean, ...messageKeys: TextKey[]][]): ValidationResponse {
  const found = rules.find(([broken]) => broken)
  if (!found) return passed
  const [, ...messageKeys] = found
  return failed(...messageKeys)
}
