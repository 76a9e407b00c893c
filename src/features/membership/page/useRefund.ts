import { useQuery } from '@tanstack/react-query'
import { secureMds, type RefundDetails } from '../../../services/secureMds'
import { useQueryScope } from '../../../shell/useQueryScope'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import { useAppState } from '../../../state/appStateStore'

/** What a member gets back who gives up a membership soon after paying for it. */
export interface RefundOffer {
  productCode: string
  currency: string
  amount: number
  /** What was paid with, where that is known. */
  method?: { code: string; cardType?: string; cardLast4Digits?: string; email?: string }
}

const PRODUCTS: Record<string, string | undefined> = MEMBERSHIP_TYPES

function readOffer(answer: RefundDetails | undefined, productCode: string): RefundOffer | null {
  const details = answer?.refundPaymentDetails
  if (!details) return null
  const { pmtAcctType: code, pmtAcctDtls } = details.paymentMethodToBeRefunded ?? {}
  return {
    productCode, amount: details.totalRefundAmount, currency: details.currency ?? answer.currency ?? '',
    ...(code && { method: { code, ...pmtAcctDtls } }),
  }
}

/** Whether, and how much of, the membership can be paid back. */
export function useRefundOffer() {
  const productCode = useAppState(({ auth }) => PRODUCTS[auth.user?.details?.membershipType?.toUpperCase() ?? ''] ?? '')
  const isEligible = useAppState(({ auth }) => !!auth.user?.details?.refundEligibilityCheck && !(auth.user.isRoleGuest && auth.user.isRoleDigital))
  return useQuery({
    ...useQueryScope('refundOffer', productCode),
    queryFn: async () => readOffer((await secureMds.getRefundEligibilityDetails(productCode)).data, productCode),
    enabled: isEligible && !!productCode,
  })
}

export const useRefundReasons = () =>
  useQuery({ ...useQueryScope('refundReasons'), queryFn: async () => (await secureMds.getRefundReasons()).data })
