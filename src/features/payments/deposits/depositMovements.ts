import { i18n } from '../../../i18n/i18n'
import type { Deposits } from '../../../services/billingRecords'
import { amounts } from '../amounts'
import { isoDay } from '../dayText'

/** Money that went into the deposit, or out of it. */
interface DepositMovement {
  title: string
  date: string
  /** Negative for what went out. */
  cents: number
  /** The record that tells of it. */
  deposit: Deposits
}

export const isDepositPaidIn = ({ transactionType }: Deposits) => transactionType === 'CREDIT'

/** What of a deposit was given back. */
export const refundsOf = ({ refunded, depositPaymentDetailsDTOList = [] }: Deposits) =>
  refunded ? depositPaymentDetailsDTOList.filter(({ paymentAmount }) => paymentAmount < 0) : []

/** The newest first. The service tells of refunds within the deposits that they are taken from: without them the list would not add up. */
export function depositMovements(deposits: readonly Deposits[]): readonly DepositMovement[] {
  return deposits
    .flatMap((deposit): DepositMovement[] => {
      const { description = '', transactionDate = '', transactionAmount } = deposit
      const amount = amounts.cents(transactionAmount)
      return [
        { title: i18n.trServiceData(description), date: transactionDate, cents: isDepositPaidIn(deposit) ? amount : -amount, deposit },
        ...refundsOf(deposit).map(({ paymentAmount, paymentDate = '' }) => (
          { title: i18n.translate('payments.deposit.refunded'), date: paymentDate, cents: amounts.cents(paymentAmount), deposit }
        )),
      ]
    })
    .sort((one, other) => isoDay(other.date).localeCompare(isoDay(one.date)))
}
