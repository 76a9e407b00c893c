import { useQuery } from '@tanstack/react-query'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import { billingService } from '../../../services/billingService'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import { Sheet } from '../../../ui/Sheet'
import { fillText } from '../fillText'
import { readWalletReturn, walletAddress } from '../methods/walletSheet'
import { useMoneyQuery } from '../useMoneyQuery'
import type { CheckoutStore } from './CheckoutStore'
import type { MethodEntry } from './chosenMethod'
import { OrderTotal } from './OrderTotal'

const { translate } = i18n

interface WalletPageProps {
  store: CheckoutStore
  entry: MethodEntry
  onBack: () => void
  onClose: () => void
}

/** The wallet's own sheet, in which the member agrees to the sum. */
export const WalletPage = observer(function WalletPage({ store, entry: { code, isSecured }, onBack, onClose }: WalletPageProps) {
  const { price, account: { currency } } = store
  const { scope } = useMoneyQuery('methods', 'key', code)
  // A key opens one sheet.
  const { data, error, refetch } = useQuery({
    ...scope,
    gcTime: 0,
    refetchOnWindowFocus: false,
    queryFn: async () => {
      const key = (await billingService.generateTokenForPaymentType({ paymentMethod: code })).data
      if (key?.status !== 'SUCCESS' || typeof key.response !== 'string') throw new Error('No key for the wallet')
      return { token: key.response, merchantName: key.merchantName }
    },
  })

  function follow(address: string) {
    const answer = readWalletReturn(address)
    if (!answer) return
    if (answer.result) store.choose({ kind: 'wallet', code, isSecured, result: answer.result })
    onBack()
  }
  return (
    <Sheet tall title={translate(`payments.method.${code}`)} onBack={onBack} onClose={onClose} foot={<OrderTotal store={store} />} testId="checkout">
      {error ? (
        <ErrorState title={fillText('payment.error.generateTokenError', { paymentType: translate(`payments.method.${code}`) })} onRetry={() => void refetch()} />
      ) : data ? (
        <View style={styles.page}>
          <WebViewWrapper
            url={walletAddress({ code, token: data.token, merchantName: data.merchantName, currency, total: price.rest })}
            title={translate(`payments.method.${code}`)}
            startInLoadingState
            onNavigate={follow}
          />
        </View>
      ) : (
        <BusyWheel />
      )}
    </Sheet>
  )
})

const styles = StyleSheet.create({ page: { height: 420 } })
