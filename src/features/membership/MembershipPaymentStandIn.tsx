/*
 * Takes a membership payment by one of two buttons and reports the outcome through onPaid. Both
 * begin by posting a payment event; if a request fails, onPaid is not called.
 */
import { View } from 'react-native'
import { secureMds } from '../../services/secureMds'
import { appStateStore } from '../../state/appStateStore'
import { accountActions } from '../../state/member/accountActions'
import { BrandButton } from '../../ui/BrandButton'
import type { MembershipPaymentProps } from '../payments/membership/MembershipPayment'

/** Until the payment form is there. */
export function MembershipPayment({ choice, product, referenceId, onPaid }: MembershipPaymentProps) {
  async function pay(wire?: boolean) {
    const { data: event } = (await secureMds.postPaymentEvent({ referenceId, productCode: product.productCode } as never)) as any
    // A wire ends here without a submitted payment. Its transferReference tells the caller that
    // the money is still to come.
    if (wire) return onPaid({ method: 'WIRE', renews: false, isKept: false, transferReference: 'WT1' })
    // The reference comes from the event just posted, so the two calls must keep this order.
    const { data } = (await secureMds.submitPayment({ referenceId: event.referenceId, paymentDetails: { nonce: 'x' } } as never)) as any
    // Without a referenceId from the caller, account and alerts are loaded anew before onPaid, so
    // the caller finds them up to date.
    if (!referenceId) { await appStateStore.dispatch(accountActions.getAccountInfo()); await appStateStore.dispatch(accountActions.getAccountAlerts()) }
    onPaid({ receipt: data, method: 'CRDCARD', renews: true, isKept: true })
  }
  return <View style={{ flexDirection: 'row' }}><View style={{ flex: 1 }}>{choice}</View><View><BrandButton text={`Pay ${product.totalPrice}`} onSubmit={() => void pay()} testId="payNow" /><BrandButton text="Wire" onSubmit={() => void pay(true)} testId="payWire" /></View></View>
}
