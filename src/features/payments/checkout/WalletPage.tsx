import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { billingService } from '../../../services/billingService'
import { CheckBox } from '../../../ui/CheckBox'
import { Sheet } from '../../../ui/Sheet'
import { methodName } from '../methodName'
import { WalletFrame } from '../methods/WalletFrame'
import type { CheckoutStore } from './CheckoutStore'
import type { MethodEntry } from './chosenMethod'
import { OrderTotal } from './OrderTotal'

interface WalletPageProps {
  store: CheckoutStore
  entry: MethodEntry
  onBack: () => void
  onClose: () => void
}

/** Pays with a wallet: the sum it agrees to is the order's. */
export const WalletPage = observer(function WalletPage({ store, entry: { code, isSecured }, onBack, onClose }: WalletPageProps) {
  const [isKept, setIsKept] = useState(true)
  return (
    <Sheet tall title={methodName(code)} onBack={onBack} onClose={onClose} foot={<OrderTotal store={store} />} testId="checkout">
      <CheckBox label={i18n.translate('payment.option3')} isChecked={isKept} onPress={setIsKept} testId="keepWallet" />
      <WalletFrame
        code={code}
        currency={store.account.currency}
        total={store.price.rest}
        loadKey={(paymentMethod) => billingService.generateTokenForPaymentType({ paymentMethod })}
        onEnd={(result) => {
          if (result) store.choose({ kind: 'wallet', code, isSecured, isKept, result })
          onBack()
        }}
      />
    </Sheet>
  )
})
