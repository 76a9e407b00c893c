import type { ReactNode } from 'react'
import type { MembershipReceipt } from '../../../services/secureMds'
import type { PricingData } from '../mdsUtils'

/** How a membership was paid for. */
export interface MembershipPaid {
  /** "CRDCARD", "DBTCARD", "PAYPAL", "APLPAY", "GPAY" or "WIRE", of a saved method too. */
  method: string
  /** The membership will renew itself. */
  renews: boolean
  /** The method stays on file. */
  isKept: boolean
  /** Absent where the answer was lost and the payment only shows in the account, and for a transfer. */
  receipt?: MembershipReceipt
  /** Of a transfer that is still to come: the number that the bank is told. */
  transferReference?: string
}

export interface MembershipPaymentProps {
  /** A first membership, or another one of a member: an upgrade or a renewal. */
  purpose: 'buy' | 'upgrade'
  /** What is paid for, as the pricing lists it. With another one the price changes, and what was entered stays. */
  product: PricingData & { productCode: string }
  /** Of the registration, as long as its applicant cannot sign in. */
  referenceId?: string
  /** The choice of the membership, which wide screens show beside the payment. On phones it is a page of its own. */
  choice?: ReactNode
  /** Comes once. The account and its alerts have been read again by then. */
  onPaid: (paid: MembershipPaid) => void
}

/** Fills a page: how the membership is paid for, over a foot with the sum and the button that pays it. */
export function MembershipPayment({ choice }: MembershipPaymentProps) {
  return choice
}
