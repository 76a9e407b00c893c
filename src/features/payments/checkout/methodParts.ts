import { i18n } from '../../../i18n/i18n'
import type { MoneyPart } from '../../../ui/Money'
import { amounts } from '../amounts'
import type { PaymentNote } from './paymentTruth'

/** What was paid is split by method, so that it adds up. */
export const methodParts = ({ amount, funds, methodText, currency }: PaymentNote, hasCents = amounts.haveCents([amount, funds])): MoneyPart[] => [
  ...(funds > 0 ? [{ label: i18n.translate('payments.panelView.availableFunds'), amount: amounts.text(funds, currency, hasCents) }] : []),
  ...(methodText ? [{ label: methodText, amount: amounts.text(amount - funds, currency, hasCents) }] : []),
]
