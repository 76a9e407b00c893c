/*
 * Checks a text against a typed list of rules and gives back the translated fault of the last
 * broken one. Each entry of the table turns a validator's answer into a text or false, and the
 * rule type is derived from the table's keys, so a new entry can be used as a rule at once.
 */
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { validators } from './validators'

const translated = (key: TextKey, isBroken: boolean) => isBroken && i18n.translate(key)

const lengthText = (key: TextKey, limit: string, isBroken: boolean) => isBroken && i18n.translate(key).replace('{0}', limit)

const RULES = {
  isEmail: (value: string) => translated('forms.validateEmail', !validators.validateEmail(value)),
  isZip: (value: string) => translated('forms.validateAlphaNumeric', !validators.validateZipCode(value)),
  isLetters: (value: string) => translated('forms.validateLetters', !validators.validateLetters(value)),
  isAlphanumeric: (value: string) => translated('forms.validateAlphaNumeric', !validators.validateAlphaNumeric(value)),
  isAlphanumericWithSpace: (value: string) =>
    translated('forms.validateAlphaNumeric', !validators.validateAlphaNumericWithSpace(value)),
  isNumbers: (value: string) => translated('forms.validateNumbers', !validators.validateNumbers(value)),
  isFinlandSSN: (value: string) => translated('forms.isFinlandSSNInvalid', !validators.validateFinlandSSN(value)),
  // The length validators answer true for a broken rule, so they are not negated as the others
  // are.
  isMaxLength: (value: string, limit: string) =>
    lengthText('forms.validateMaxLength', limit, validators.validateMaxLength(value, Number(limit))),
  isMinLength: (value: string, limit: string) =>
    lengthText('forms.validateMinLength', limit, validators.validateMinLength(value, Number(limit))),
}

type LengthRule = 'isMaxLength' | 'isMinLength'

/** The name of a rule, with its limit after a colon: "isMaxLength:10". */
export type TextRule = Exclude<keyof typeof RULES, LengthRule> | `${LengthRule}:${number}`

/** What is wrong with a text, with a gap for its label; empty when all is well. */
export function textFault(value: string, rules: readonly TextRule[]): string {
  // An empty text breaks no rule here, not even isMinLength.
  if (!value) return ''
  const faults = rules.map((rule) => {
    // "isMaxLength:10" becomes the name and "10"; a rule without a colon leaves the limit
    // undefined, which its check ignores.
    const [name, limit] = rule.split(':') as [keyof typeof RULES, string]
    return RULES[name](value, limit)
  })
  // The last rule is the most particular one.
  return faults.findLast(Boolean) || ''
}
