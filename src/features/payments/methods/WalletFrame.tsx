import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import type { PaymentKey } from '../../../services/billingRecords'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import { useSecrecy } from '../../../ui/useSecrecy'
import type { WalletResult } from '../checkout/chosenMethod'
import { fillText } from '../../../i18n/fillText'
import { mdsUtils } from '../mdsUtils'
import { methodName } from '../methodName'
import { useMoneyQuery } from '../useMoneyQuery'
import { correctAddress } from './correctAddress'
import { readWalletReturn, walletAddress } from './walletSheet'

interface WalletFrameProps {
  /** "PAYPAL", "GPAY" or "APLPAY". */
  code: string
  /** Of the business that takes the money, as the payment's price names it: "GBR". */
  country?: string
  currency: string
  /** In cents; 0 where nothing is paid yet. */
  total: number
  loadKey: (paymentMethod: string) => Promise<{ data?: PaymentKey }>
  /** Hears the authorisation, or nothing when the member closed the sheet. */
  onEnd: (result: WalletResult | undefined) => void
}

/** The wallet's own sheet, in which the member agrees. */
export function WalletFrame({ code, country, currency, total, loadKey, onEnd }: WalletFrameProps) {
  const { scope } = useMoneyQuery('methods', 'key', code)
  // A key opens one sheet.
  const { data, error, refetch } = useQuery({
    ...scope,
    gcTime: 0,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
    queryFn: async () => {
      const { data: key } = await loadKey(code)
      if (key?.status !== 'SUCCESS' || typeof key.response !== 'string') throw new Error('No key for the wallet')
      return { token: key.response, merchantName: key.merchantName, appleMerchant: key.appleMerchantIdentifier, googleMerchant: key.googleMerchantIdentifier }
    },
  })
  const name = methodName(code)
  useSecrecy('secret')
  function follow(address: string) {
    const answer = readWalletReturn(address)
    if (answer) onEnd(answer.result && correctAddress(answer.result))
  }
  if (error) return <ErrorState title={fillText('payment.error.generateTokenError', { paymentType: name })} onRetry={() => void refetch()} />
  if (!data) return <BusyWheel />
  return (
    <View style={styles.page}>
      <WebViewWrapper url={walletAddress({ code, country: mdsUtils.getIsoTwoCharCode(country), currency, total, ...data })} title={name} takesPayments startInLoadingState onNavigate={follow} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { height: 420 } })
