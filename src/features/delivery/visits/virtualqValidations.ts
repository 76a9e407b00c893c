/*
 * Gives the words to show for a wrong answer, or undefined for one that may pass.
 */
import { i18n } from '../../../i18n/i18n'
import type { Phone } from '../../../ui/phoneNumber'
import { MOST_LOTS, visitPlan, type VisitPlan } from './visitPlan'

/** What is wrong with an answer, in words. */
export const virtualqValidations = {
  phone: ({ isValid }: Partial<Phone>) => (isValid ? undefined : i18n.translate('virtualQ.addPhone')),

  yard: (yardNumber: number | undefined) => (yardNumber === undefined ? i18n.translate('virtualQ.selectLocation') : undefined),

  plan(plan: VisitPlan): string | undefined {
    if (!plan.reasons.length) return i18n.translate('virtualQ.selectReason')
    if (plan.lots.length > MOST_LOTS) return i18n.translate('virtualQ.maxLots')
    // An empty list of a lot's own counts as its reasons: with two lots, taking PAY from one fails
    // here although the visit still has PAY.
    if (plan.lots.some((_, index) => !visitPlan.reasonsOf(plan, index).length)) return i18n.translate('virtualQ.minReasonError')
  },
}
