import { billingService } from '../../../services/billingService'
import { amounts } from '../amounts'

/** What is on file as a deposit, in cents, as the service knows it now. */
export async function readDeposit(currencyCode: string): Promise<number> {
  const { data } = await billingService.balanceSummary({ currencyCode, bidderNumbers: [], groupView: true })
  if (!data) throw new Error('The balance has no answer')
  return amounts.cents(data.depositOnFile)
}
