import { useQuery } from '@tanstack/react-query'
import { queryClient } from '../../../services/queryClient'
import { secureMds, type RefundDetails } from '../../../services/secureMds'
import { useQueryScope } from '../../../shell/useQueryScope'
import { appStateStore, useAppState } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { membershipProduct } from '../membershipProduct'

/** What a member gets back who gives up a membership soon after paying for it. */
export interface RefundOffer {
  productCode: string
  currency: string
  amount: number
  /** What was paid with, where that is known. */
  method?: { code: string; cardType?: string; cardLast4Digits?: string; email?: string }
}

function readOffer(answer: RefundDetails | undefined, productCode: string): RefundOffer | null {
  const details = answer?.refundPaymentDetails
  if (!details) return null
  const { pmtAcctType: code, pmtAcctDtls } = details.paymentMethodToBeRefunded ?? {}
  return {
    productCode, amount: details.totalRefundAmount, currency: details.currency ?? answer.currency ?? '',
    ...(code && { method: { code, ...pmtAcctDtls } }),
  }
}

const OFFER = 'refundOffer'

/** Whether, and how much of, the membership can be paid back. */
export function useRefundOffer() {
  const productCode = useAppState(({ auth }) => membershipProduct(auth.user?.details?.membershipType) ?? '')
  const isEligible = useAppState(({ auth }) => !!auth.user?.details?.refundEligibilityCheck && !(auth.user.isRoleGuest && auth.user.isRoleDigital))
  return useQuery({
    ...useQueryScope(OFFER, productCode),
    queryFn: async () => readOffer((await secureMds.getRefundEligibilityDetails(productCode)).data, productCode),
    enabled: isEligible && !!productCode,
  })
}

/** Whose membership is to be given back. */
export interface RefundNote {
  productCode: string
  wasGuest: boolean
}

export const isGuest = () => Boolean(appStateStore.getState().auth.user?.isRoleGuest)

/**
 * Whoever gives a membership back is a guest from then on. For who was one before, because papers were missing, the offer to
 * pay it back is gone; as long as that stands, nobody knows. Fails where the services cannot be read.
 */
export async function isGivenBack({ productCode, wasGuest }: RefundNote): Promise<boolean> {
  await appStateStore.dispatch(AuthActions.getAccountInfo())
  if (!wasGuest) return isGuest()
  if ((await secureMds.getRefundEligibilityDetails(productCode)).data?.refundPaymentDetails) return false
  queryClient.setQueriesData({ queryKey: [OFFER] }, null)
  return true
}

export const useRefundReasons = () =>
  useQuery({ ...useQueryScope('refundReasons'), queryFn: async () => (await secureMds.getRefundReasons()).data })
