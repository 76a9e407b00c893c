/*
 * Shows method, invoices and sum for a last look and sends the payment through the store's
 * `confirm`. What is shown comes from the store; the step tells only whether the payment is
 * already on its way. While it is, going back, closing and editing lose their handlers and the
 * button is busy.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { CardHeading } from '../../../ui/CardHeading'
import { MethodRow } from '../../../ui/MethodRow'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import { MethodMark } from '../methods/MethodMark'
import type { CheckoutStep, CheckoutStore } from './CheckoutStore'
import { addressText, brandOf, codeOf, methodText } from './chosenMethod'
import { OrderCard } from './OrderItems'
import { OrderTotal } from './OrderTotal'

const { translate } = i18n

interface PaymentReviewProps {
  store: CheckoutStore
  step: CheckoutStep
  onClose: () => void
}

/** Everything once more before the money is taken. */
export const PaymentReview = observer(function PaymentReview({ store, step, onClose }: PaymentReviewProps) {
  const { method, price, account: { currency } } = store
  const isBusy = step.at === 'submitting'
  // Only a saved method and a card have an address to show here. A wallet or a wire leaves this
  // undefined, and the block with the address is then left out.
  const address = method?.kind === 'saved' ? method.offer.method.billingAddress : method?.kind === 'card' ? method.address : undefined
  // If nothing is left to pay, `price.rest` is 0 and the button names `price.amount` instead: with
  // rest 0 and amount 480 it says 480. The method is hidden in that case. An address whose text
  // comes out empty shows no label either. `store.edit` is handed over as a bare function, so it
  // must work without being called on the store.
  return (
    <Sheet
      tall
      onGround
      title={translate('payments.panelView.reviewPayment')}
      onBack={isBusy ? undefined : store.edit}
      // What is on its way must not be lost from sight.
      onClose={isBusy ? undefined : onClose}
      foot={
        <>
          <OrderTotal store={store} withParts />
          <BrandButton
            commits
            text={fillText('payments.panelView.confirmAndPay', { amount: amounts.text(price.rest || price.amount, currency) })}
            busy={isBusy}
            onSubmit={() => void store.confirm()}
            testId="confirmAndPay"
          />
        </>
      }
      testId="checkout"
    >
      {method && price.rest > 0 && (
        <>
          <CardHeading text={translate('payments.checkout.method')} />
          <Card lines>
            <MethodRow
              {...methodText(method)}
              mark={<MethodMark code={codeOf(method)} brand={brandOf(method)} />}
              action={translate('global.edit')}
              onPress={isBusy ? undefined : store.edit}
              testId="editMethod"
            />
            {address && addressText(address) !== '' && (
              <View style={styles.address}>
                <Text variant="note" color="textMuted">
                  {translate(method.kind === 'saved' ? 'payments.panelView.addressOnFile' : 'payment.billingAddress')}
                </Text>
                <Text variant="small">{addressText(address)}</Text>
              </View>
            )}
          </Card>
        </>
      )}
      <OrderCard store={store} />
    </Sheet>
  )
})

const styles = StyleSheet.create({ address: { paddingHorizontal: theme.spacing.md, paddingVertical: 10 } })
