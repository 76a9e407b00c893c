import { useState } from 'react'
import { View } from 'react-native'
import { secureMds } from '../../services/secureMds'
import type { ContactPreferences } from '../../services/memberRecords'
import { BrandButton } from '../../ui/BrandButton'
import type { MembershipProduct } from './choice/membershipOffers'

export interface MembershipReceipt { memberId?: number | string; contactPreferences?: ContactPreferences }

export interface MembershipPaid { receipt?: MembershipReceipt; isTransfer: boolean; method: string; renews: boolean; keeps: boolean }

export interface MembershipPaymentProps {
  purpose: 'buy' | 'upgrade'
  product: MembershipProduct
  referenceId?: string
  onPaid: (payment: MembershipPaid) => unknown
}

export function MembershipPayment({ product, referenceId, onPaid }: MembershipPaymentProps) {
  const [busy, setBusy] = useState(false)
  async function pay() {
    setBusy(true)
    const { data: event } = await secureMds.postPaymentEvent({ referenceId, productCode: product.productCode }) as any
    const { data } = await secureMds.submitPayment({ referenceId: event.referenceId, paymentDetails: { nonce: 'x' } }) as any
    onPaid({ receipt: data, isTransfer: false, method: 'CRDCARD', renews: true, keeps: false })
  }
  return <View style={{ padding: 16 }}><BrandButton text={`Pay ${product.totalPrice}`} busy={busy} onSubmit={() => void pay()} testId="payNow" /></View>
}
