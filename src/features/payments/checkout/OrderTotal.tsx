/*
 * Turns the store's price into the total above a step's button, with the parts that lead to it
 * where they are wanted or needed. All of it is worked out anew on each render; no state is kept.
 */
import { observer } from 'mobx-react-lite'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import { Money } from '../../../ui/Money'
import { amounts } from '../amounts'
import type { CheckoutStore } from './CheckoutStore'

const { translate } = i18n

/** The sum that the next step is about. */
export const OrderTotal = observer(function OrderTotal({ store, withParts }: { store: CheckoutStore; withParts?: boolean }) {
  const { price, account: { currency }, invoices, isDeposit } = store
  const { due, discount, funds, rest } = price
  // Nothing is left to pay: the button below names what the account gives, and so does the total.
  const isFromAccount = funds > 0 && rest === 0
  // Asked once for the four sums together and passed to each text, so that the lines are written
  // alike.
  const hasCents = amounts.haveCents([due, discount, funds, rest])
  const count = invoices.length
  // Parts that do not apply are false and are filtered out below. With due 500, discount 20, funds
  // 100 and rest 380, three parts stand above a total of 380. With funds 480 and rest 0, the total
  // itself names the 480, so the line for the funds is left out.
  const parts = [
    !isDeposit && {
      label: countText('payments.panelView.subTotalMultipleInv', count, { invoiceCount: count }),
      amount: amounts.text(due, currency, hasCents),
    },
    discount > 0 && { label: translate('payments.panelView.secureFundDiscount'), amount: `−${amounts.text(discount, currency, hasCents)}` },
    funds > 0 && !isFromAccount && { label: translate('payments.panelView.availableFunds'), amount: `−${amounts.text(funds, currency, hasCents)}` },
  ]
  // A discount shows the parts even unasked, as the total would otherwise differ from the invoices
  // without a reason in sight.
  return (
    <Money
      parts={withParts || discount > 0 ? parts.filter((part) => !!part) : []}
      total={{
        label: translate(isFromAccount ? 'payments.panelView.availableFunds' : 'payments.panelView.payTotal'),
        amount: amounts.withCode(isFromAccount ? funds : rest, currency, hasCents),
      }}
    />
  )
})
