import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { showAlert } from '../../../platform/alert'
import { BillRow } from '../../../ui/BillRow'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { Icon } from '../../../ui/Icon'
import { LotThumbnail } from '../../../ui/LotThumbnail'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { amounts } from '../amounts'
import { invoiceNumberText, standingOf } from '../invoices/invoiceFacts'
import type { Invoice } from '../invoices/readInvoice'
import type { CheckoutStore } from './CheckoutStore'

const { translate } = i18n

/** Beside the words, on a narrow phone. */
const MOST_PICTURES = 3

interface OrderItemsProps {
  store: CheckoutStore
  foldable?: boolean
  /** On a white ground. */
  flat?: boolean
}

/** The invoices of a payment. Those that may go can be taken out. */
export const OrderItems = observer(function OrderItems({ store, foldable, flat }: OrderItemsProps) {
  const { invoices, account: { currency } } = store
  const [isOpen, setIsOpen] = useState(!foldable)
  if (!invoices.length) return null

  const askToRemove = (invoice: Invoice) =>
    showAlert(translate('global.confirm'), translate('payments.panelView.removeItem'), [
      { text: translate('global.cancel'), style: 'cancel' },
      { text: translate('global.remove'), style: 'destructive', onPress: () => void store.remove(invoice) },
    ])

  return (
    <Card style={[styles.card, flat && styles.flat]}>
      <Touchable disabled={!foldable} aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.head} testID="orderItems">
        <Text variant="label" style={styles.title}>{`${translate('payments.panelView.review')} (${countText('payments.panelView.items', invoices.length)})`}</Text>
        {!isOpen && (
          <View style={styles.pictures}>
            {invoices.slice(0, MOST_PICTURES).map(({ number, lotNumber, record }) => lotNumber && <LotThumbnail key={number} source={record.thumbnail} width={40} />)}
          </View>
        )}
        {foldable && <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} color={theme.colors.textMuted} />}
      </Touchable>
      {isOpen &&
        invoices.map((invoice) => (
          <BillRow
            key={invoice.number}
            title={invoice.title}
            number={invoiceNumberText(invoice)}
            amount={amounts.text(invoice.balance, currency)}
            standing={standingOf(invoice)}
            picture={invoice.record.thumbnail}
            hasPicture={invoice.lotNumber !== undefined}
            foot={
              invoices.length > 1 && store.canRemove(invoice) && (
                <BrandButton
                  kind="plain"
                  small
                  text={translate('global.remove')}
                  label={labelled(translate('global.remove'), invoice.title)}
                  onSubmit={() => askToRemove(invoice)}
                  customContainerStyles={styles.remove}
                  testId={`remove_${invoice.number}`}
                />
              )
            }
            testId={`item_${invoice.number}`}
          />
        ))}
    </Card>
  )
})

const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: 'hidden' },
  flat: { borderRadius: 0, boxShadow: 'none' },
  head: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm, paddingHorizontal: theme.spacing.md },
  title: { flex: 1 },
  pictures: { flexDirection: 'row', gap: 4 },
  remove: { paddingHorizontal: 0 },
})
