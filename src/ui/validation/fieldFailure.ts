import { i18n } from '../../i18n/i18n'
import { validators } from './validators'

export type FieldValue = string | number | boolean | undefined

/** The value of every field of a form by its name. */
export type FormModel = Record<string, FieldValue>

export interface FieldRules {
  /** Rules parted by commas, each with its argument after a colon: "isNumbers,isMaxLength:10". */
  validations?: string
  required?: boolean
  /** Of a tick box, "required" means accepted. */
  type?: string
}

type Rule = (value: string, argument: string, model: FormModel) => string | false

const translated = (key: string, isBroken: boolean) => isBroken && i18n.translate(key)

const lengthText = (key: string, limit: string, isBroken: boolean) =>
  isBroken && i18n.translate(key).replace('{0}', limit)

const RULES: Record<string, Rule | undefined> = {
  isemail: (value) => translated('forms.validateEmail', !validators.validateEmail(value)),
  iszip: (value) => translated('forms.validateAlphaNumeric', !validators.validateZipCode(value)),
  isletters: (value) => translated('forms.validateLetters', !validators.validateLetters(value)),
  isalphanumeric: (value) => translated('forms.validateAlphaNumeric', !validators.validateAlphaNumeric(value)),
  isalphanumericwithspace: (value) =>
    translated('forms.validateAlphaNumeric', !validators.validateAlphaNumericWithSpace(value)),
  isnumbers: (value) => translated('forms.validateNumbers', !validators.validateNumbers(value)),
  ismaxlength: (value, limit) =>
    lengthText('forms.validateMaxLength', limit, validators.validateMaxLength(value, parseInt(limit, 10))),
  isminlength: (value, limit) =>
    lengthText('forms.validateMinLength', limit, validators.validateMinLength(value, parseInt(limit, 10))),
  ismatch: (value, field, model) =>
    translated('forms.validateMatch', !validators.validateMatch(value, String(model[field] ?? ''))),
  isselected: (value) => translated('forms.isNotSelected', parseInt(value, 10) === 0),
  isfinlandssn: (value) => translated('forms.isFinlandSSNInvalid', !validators.validateFinlandSSN(value)),
}

/** What is wrong with a field, as the end of a sentence that begins with its label; empty when all is well. */
export function fieldFailure(rules: FieldRules, value: FieldValue, model: FormModel): string {
  if (!value) {
    if (!rules.required) return ''
    return i18n.translate(rules.type === 'checkbox' ? 'forms.isNotAccepted' : 'forms.isRequired')
  }
  const failures = (rules.validations ?? '').split(',').map((rule) => {
    const [name, ...argument] = rule.trim().split(':')
    return RULES[name.toLowerCase()]?.(String(value), argument.join(':'), model) || ''
  })
  // The last rule is the most particular one.
  return failures.findLast(Boolean) ?? ''
}
