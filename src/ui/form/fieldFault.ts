/*
 * Finds the first mistake in an answer and puts it into words. A missing answer comes first, then
 * a day that is invalid or off limits, then the field's own check and last its text rules.
 */
import { fillGaps, fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { textFault } from '../validation/textFault'
import type { DrawnField } from './formFields'

/**
 * The number 0 is an answer, so a choice with the key 0 satisfies a required field.
 */
const isEmpty = (answer: unknown) => answer === undefined || answer === '' || answer === false

/** What is wrong with a day that is none of those on offer. */
export function limitFault(field: DrawnField, day: Date | undefined): string | undefined {
  if (field.kind !== 'date' || !day) return undefined
  // A limit that is not given becomes the day itself, which is neither later nor earlier than
  // itself.
  const { earliest = day, latest = day, tooLate } = field
  if (day > latest) return tooLate || i18n.translate('forms.isNoDate')
  return day < earliest ? i18n.translate('forms.isNoDate') : undefined
}

/** The mistake in an answer, in words; undefined when there is none. */
export function fieldFault(field: DrawnField, answer: unknown, answers: Record<string, never>): string | undefined {
  if (field.required && isEmpty(answer)) {
    if (answer === false) return i18n.translate('forms.isNotAccepted')
    return fillText('forms.isRequired', { label: field.label })
  }
  // An invalid Date has to be caught before the limits: its time is NaN, every comparison with it
  // is false, and limitFault would let it pass.
  const dayFault = answer instanceof Date && (isNaN(answer.getTime()) ? i18n.translate('forms.isNoDate') : limitFault(field, answer))
  if (dayFault) return dayFault
  const verdict = field.check?.(answer as never, answers)
  if (typeof verdict === 'string' && verdict) return verdict
  if (typeof verdict === 'object' && !verdict.isValid) return verdict.message || i18n.translate('forms.generalError')
  const found = 'rules' in field && field.rules ? textFault(String(answer), field.rules) : ''
  return found ? fillGaps(found, { label: field.label }) : undefined
}
