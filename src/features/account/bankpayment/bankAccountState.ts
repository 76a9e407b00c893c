import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import type { AccountAlert } from '../../../services/memberRecords'

/** How far the member's bank account has come on its way to electronic payment. */
export type BankAccountState = 'notEligible' | 'setUp' | 'enterAmounts' | 'checking' | 'active'

export function bankAccountState(alert: AccountAlert['ePay'], account: MemberPaymentMethod | undefined): BankAccountState {
  if (alert?.enableEpaySetup) return 'setUp'
  if (alert?.enableEpayPennyTest) return 'enterAmounts'
  if (alert?.epayAccountVerification) return 'checking'
  return alert || account?.accountNumber ? 'active' : 'notEligible'
}
