/*
 * Turns the store's current quote into one of four displays: nothing, a wheel, a reason why there
 * is no price, or the price itself. The checks run in that order, each relying on the ones before
 * it. As an observer it renders again when the store values it read change.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { amountText } from '../../i18n/money'
import { Banner } from '../../ui/Banner'
import { BusyWheel } from '../../ui/BusyWheel'
import { LargeAmount } from '../../ui/LargeAmount'
import { Money } from '../../ui/Money'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { deliveryFailure } from '../lot/delivery/deliveryCode'
import type { AddDeliveryStore } from './AddDeliveryStore'

interface DeliveryPriceProps {
  store: AddDeliveryStore
  /** What the first step is about; later ones name the price in a line. */
  isLarge?: boolean
}

/** What the delivery costs, or why it has no price. */
export const DeliveryPrice = observer(function DeliveryPrice({ store, isLarge }: DeliveryPriceProps) {
  const { quote, price, earlier, flow: { site } } = store
  if (!quote) return null
  const { estimate, postcode } = quote
  if (!estimate) return <BusyWheel />
  // The estimate has arrived but holds no price; 0 counts as none as well. Without an error of its
  // own the general text is used, and without a postcode in the answer, the one from the quote.
  if (!price) return <Banner tone="danger" text={deliveryFailure(estimate.errorObject ?? 'global.noDelivery', estimate.selectedZipCode ?? postcode)} />
  const currency = site.defaultCurrencyCode ?? ''
  const cost = i18n.translate('addDelivery.deliveryCost')
  // The compact form returns here; the large one below changes its label depending on whether the
  // store has an earlier value.
  if (!isLarge) return <Money total={{ label: cost, amount: amountText(price, currency) }} />
  return (
    <View style={styles.card} testID="deliveryPrice">
      <Text variant="small" color="textMuted">
        {earlier ? cost : i18n.translate('global.quoteUK')}
      </Text>
      <LargeAmount amount={price} currency={currency} />
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: theme.spacing.md,
    borderRadius: theme.radii.card,
    backgroundColor: theme.colors.chosenSoft,
  },
})
