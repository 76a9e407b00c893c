/*
 * Lets a wallet agree to what is left to pay and hands its result to the store as the chosen
 * method, then goes back. `agreed` separates two phases: while it is unset the wallet's frame is
 * shown, and once it is set the frame gives way to a button for going on and, if the wallet is to
 * be kept, the address form.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { billingService } from '../../../services/billingService'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { BrandButton } from '../../../ui/BrandButton'
import { CheckBox } from '../../../ui/CheckBox'
import { Sheet } from '../../../ui/Sheet'
import { methodName } from '../methodName'
import { isBillable } from '../methods/correctAddress'
import { useBillingAddress } from '../methods/useBillingAddress'
import { WalletFrame } from '../methods/WalletFrame'
import type { CheckoutStore } from './CheckoutStore'
import type { MethodEntry, WalletResult } from './chosenMethod'
import { OrderTotal } from './OrderTotal'

const { translate } = i18n

interface WalletPageProps {
  store: CheckoutStore
  entry: MethodEntry
  onBack: () => void
  onClose: () => void
}

/** Pays with a wallet: the sum it agrees to is the order's. */
export const WalletPage = observer(function WalletPage({ store, entry: { code, isSecured }, onBack, onClose }: WalletPageProps) {
  const [isKept, setIsKept] = useState(true)
  /** What the wallet has agreed to, as long as it lacks the address without which it cannot be kept. */
  const [agreed, setAgreed] = useState<WalletResult>()
  // The entered address is spread last, so it replaces fields of the same name in the wallet's
  // result. The check for `agreed` is needed because the hook is set up from the first render,
  // before there is a result.
  const address = useBillingAddress((entered) => agreed && choose({ ...agreed, ...entered }))

  // Reads `isKept` when called, so a box unticked after the wallet has agreed still counts.
  function choose(result: WalletResult) {
    store.choose({ kind: 'wallet', code, isSecured, isKept, result })
    onBack()
  }
  // Three ways out: no result goes back with nothing chosen; a result that is not kept, or is
  // billable, is chosen at once; any other waits in `agreed` for its address.
  function endWallet(result: WalletResult | undefined) {
    if (!result) return onBack()
    if (!isKept || isBillable(result)) return choose(result)
    setAgreed(result)
    snackbarStore.showError(translate('payment.error.billingAddress'))
  }

  // Unticking the box in the second phase removes the form, and the button then chooses the
  // wallet's result as it is.
  return (
    <Sheet
      tall
      onGround
      title={methodName(code)}
      onBack={onBack}
      onClose={onClose}
      foot={
        <>
          <OrderTotal store={store} />
          {agreed && (
            <BrandButton text={translate('global.continue')} onSubmit={isKept ? address.submit : () => choose(agreed)} testId="walletAgreed" />
          )}
        </>
      }
      testId="checkout"
    >
      <CheckBox label={translate('payment.option3')} isChecked={isKept} onPress={setIsKept} testId="keepWallet" />
      {!agreed && (
        <WalletFrame
          code={code}
          currency={store.account.currency}
          total={store.price.rest}
          loadKey={(paymentMethod) => billingService.generateTokenForPaymentType({ paymentMethod })}
          onEnd={endWallet}
        />
      )}
      {agreed && isKept && address.content}
    </Sheet>
  )
})
