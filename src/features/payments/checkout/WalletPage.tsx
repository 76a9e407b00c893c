import { observer } from 'mobx-react-lite'
import { billingService } from '../../../services/billingService'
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
  return (
    <Sheet tall title={methodName(code)} onBack={onBack} onClose={onClose} foot={<OrderTotal store={store} />} testId="checkout">
      <WalletFrame
        code={code}
        currency={store.account.currency}
        total={store.price.rest}
        loadKey={(paymentMethod) => billingService.generateTokenForPaymentType({ paymentMethod })}
        onEnd={(result) => {
          if (result) store.choose({ kind: 'wallet', code, isSecured, result })
          onBack()
        }}
      />
    </Sheet>
  )
})
