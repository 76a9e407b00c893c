/*
 * Draws the invoices of a checkout in three arrangements: folded under a title that can be
 * pressed, open beside the choice of a method, and in a card for the last look. Each arrangement
 * takes the invoices from the store it is given and renders nothing when there are none, so the
 * shared rows are drawn for at least one invoice. Taking an invoice out runs through a question to
 * the member and then through the store, whose new list brings the new rows and count. Whether the
 * folded form is open is the one state kept here.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { showAlert } from '../../../platform/alert'
import { Card } from '../../../ui/Card'
import { CardHeading } from '../../../ui/CardHeading'
import { Icon } from '../../../ui/Icon'
import { LotThumbnail } from '../../../ui/LotThumbnail'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { amounts } from '../amounts'
import { invoiceNumberText, standingOf } from '../invoices/invoiceFacts'
import type { Invoice } from '../invoices/readInvoice'
import type { CheckoutStore } from './CheckoutStore'
import { OrderRow } from './OrderRow'

const { translate } = i18n

/** Beside the words, on a narrow phone. */
const MOST_PICTURES = 3

/**
 * Adds the parentheses itself, for the title and for the card's heading alike, so the translated
 * count must not bring its own.
 */
const countOf = (invoices: readonly Invoice[]) => `(${countText('payments.panelView.items', invoices.length)})`

/**
 * The space after the words is written into the string, because JSX drops the line break before
 * the nested text. The count is nested so that it flows and wraps with the title. Both styles take
 * the free width, which pushes pictures and chevron to the end of the folded row.
 */
const Title = ({ invoices, isHeading }: { invoices: readonly Invoice[]; isHeading?: boolean }) => (
  <Text variant={isHeading ? 'bodyStrong' : undefined} style={isHeading ? styles.fill : styles.title}>
    {`${translate('payments.panelView.review')} `}
    <Text color="textMuted">{countOf(invoices)}</Text>
  </Text>
)

/** Each invoice; those that may go can be taken out. */
const Rows = observer(function Rows({ store }: { store: CheckoutStore }) {
  const { invoices, account: { currency } } = store
  // Nothing is removed until the second button is pressed; the first has no handler and just ends
  // the question. The removal is not awaited: a row goes when the store's list no longer holds its
  // invoice.
  const askToRemove = (invoice: Invoice) =>
    showAlert(translate('global.confirm'), translate('payments.panelView.removeItem'), [
      { text: translate('global.cancel'), style: 'cancel' },
      { text: translate('global.remove'), style: 'destructive', onPress: () => void store.remove(invoice) },
    ])
  // The number is the key, so it has to be unique within a payment; the other rows then keep their
  // identity when one is taken out. The index serves the rule alone: of three rows, the second and
  // third have one, and if the first goes, the second moves up and loses its own. Where
  // `canRemove` says no, `action` is false and React draws nothing.
  return invoices.map((invoice, index) => (
    <OrderRow
      key={invoice.number}
      title={invoice.title}
      // Whether it is overdue matters no more; a transfer that is on its way does.
      note={invoice.state === 'wire' ? standingOf(invoice).text : undefined}
      number={invoiceNumberText(invoice)}
      amount={amounts.text(invoice.balance, currency)}
      picture={invoice.record.thumbnail}
      hasPicture={invoice.lotNumber !== undefined}
      hasRule={index > 0}
      action={
        store.canRemove(invoice) && (
          <Touchable
            aria-label={labelled(translate('global.remove'), invoice.title)}
            onPress={() => askToRemove(invoice)}
            style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
            testID={`remove_${invoice.number}`}
          >
            <Text variant="noteStrong" color="link">
              {translate('global.remove')}
            </Text>
          </Touchable>
        )
      }
      testId={`item_${invoice.number}`}
    />
  ))
})

/** The invoices of a payment under their number, which unfolds them. */
export const FoldedOrder = observer(function FoldedOrder({ store }: { store: CheckoutStore }) {
  const { invoices } = store
  const [isOpen, setIsOpen] = useState(false)
  // Has to stay below `useState`: the list can become empty while this is mounted, and hooks must
  // run in the same order on each render.
  if (!invoices.length) return null
  // The list is cut before the lot numbers are looked at. Of five invoices whose second has no
  // lot, the first three are taken and two pictures appear; the fourth does not move up. Once
  // unfolded, the rows bring their own pictures, so these go.
  return (
    <Card lines>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.fold} testID="orderItems">
        <Title invoices={invoices} />
        {!isOpen && (
          <View style={styles.pictures}>
            {invoices.slice(0, MOST_PICTURES).map(({ number, lotNumber, record }) => lotNumber && <LotThumbnail key={number} source={record.thumbnail} width={44} />)}
          </View>
        )}
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} />
      </Touchable>
      {isOpen && <Rows store={store} />}
    </Card>
  )
})

/** Beside the choice of a method, on the white ground there. */
export const OrderBeside = observer(function OrderBeside({ store }: { store: CheckoutStore }) {
  const { invoices } = store
  if (!invoices.length) return null
  return (
    <>
      <View style={styles.head} testID="orderItems">
        <Title invoices={invoices} isHeading />
      </View>
      <Rows store={store} />
    </>
  )
})

/** Once more before the money is taken. */
export const OrderCard = observer(function OrderCard({ store }: { store: CheckoutStore }) {
  // These are the same rows as elsewhere, so `canRemove` still decides what can be taken out, even
  // at this point. When the last invoice goes, heading and card go together.
  const { invoices } = store
  if (!invoices.length) return null
  return (
    <>
      <CardHeading text={`${translate('payments.panelView.review')} ${countOf(invoices)}`} />
      <Card lines>
        <Rows store={store} />
      </Card>
    </>
  )
})

const { spacing } = theme

/**
 * The negative margins of `remove` take back its padding: on the right, so that the word ends
 * where the row ends, and above and below, so that the tall target stretches the title's line
 * less.
 */
const styles = StyleSheet.create({
  fold: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.ms, paddingVertical: spacing.sm, paddingLeft: spacing.md, paddingRight: spacing.ms },
  fill: { flex: 1 },
  title: { flex: 1, fontWeight: '500' },
  pictures: { flexDirection: 'row', gap: 4 },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingTop: spacing.ms, paddingBottom: spacing.xs, paddingHorizontal: spacing.md },
  remove: { minHeight: theme.target, justifyContent: 'center', paddingHorizontal: spacing.ms, marginVertical: -spacing.ms, marginRight: -spacing.ms },
  pressed: { opacity: 0.6 },
})
