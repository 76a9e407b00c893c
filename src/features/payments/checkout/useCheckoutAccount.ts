/*
 * Puts together who pays at checkout from the signed-in user's details, the payer of the balance
 * query and the balance summary handed in.
 */
import type { BalanceSummary } from '../../../services/billingRecords'
import { useAppState } from '../../../state/appStateStore'
import { amounts } from '../amounts'
import { useMoneyQuery } from '../useMoneyQuery'
import type { CheckoutAccount } from './CheckoutStore'

/** Who pays, in what currency, and with how much on account. */
export function useCheckoutAccount(balance: BalanceSummary | undefined): CheckoutAccount {
  // Without a user the names and the email are undefined, while the member's number and currency
  // still come from the payer.
  const details = useAppState((state) => state.auth.user?.details)
  const { payer } = useMoneyQuery('balance')
  return {
    member: { memberId: payer.buyerNumber, firstName: details?.firstName, lastName: details?.lastName, email: details?.emailAddress },
    currency: payer.currency,
    availableFunds: amounts.cents(balance?.unappliedFunds),
    overdueInvoices: balance?.totalOverdueChargesInvoices,
  }
}
