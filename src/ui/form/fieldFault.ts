import { fillGaps, fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { textFault } from '../validation/textFault'
import type { DrawnField } from './formFields'

const isEmpty = (answer: unknown) => answer === undefined || answer === '' || answer === false

/** The mistake in an answer, in words; undefined when there is none. */
export function fieldFault(field: DrawnField, answer: unknown, answers: Record<string, never>): string | undefined {
  if (field.required && isEmpty(answer)) {
    if (answer === false) return i18n.translate('forms.isNotAccepted')
    return fillText('forms.isRequired', { label: field.label })
  }
  if (answer instanceof Date && isNaN(answer.getTime())) return ('notOffered' in field && field.notOffered) || i18n.translate('forms.isNoDate')
  const verdict = field.check?.(answer as never, answers)
  if (typeof verdict === 'string' && verdict) return verdict
  if (typeof verdict === 'object' && !verdict.isValid) return verdict.message || i18n.translate('forms.generalError')
  const found = 'rules' in field && field.rules ? textFault(String(answer), field.rules) : ''
  return found ? fillGaps(found, { label: field.label }) : undefined
}
