/*
 * Asks how much buying power the member wants, shows step by step what deposit that takes, and
 * then hands over to the checkout. Input, faults and price are worked out anew on each render from
 * the amount typed and the balance. The store is made at the start, gets its sums when the member
 * goes on, and is then shared with the checkout sheet. Coming back from there finds the amount as
 * it was typed.
 */
import { useEffect, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { BalanceSummary } from '../../../services/billingRecords'
import { BrandButton } from '../../../ui/BrandButton'
import { Money } from '../../../ui/Money'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { WholeAmountField } from '../../../ui/WholeAmountField'
import { amounts } from '../amounts'
import { fillText } from '../../../i18n/fillText'
import { CheckoutSheet } from './CheckoutSheet'
import { CheckoutStore } from './CheckoutStore'
import { buyingPowerFault, depositDue, MOST_BUYING_POWER } from './depositDue'
import { useCheckoutAccount } from './useCheckoutAccount'

const { translate } = i18n

/** Buys more buying power: a tenth of it is paid in, and can be had back. */
export function AddDeposit({ balance, onClose }: { balance: BalanceSummary; onClose: () => void }) {
  const account = useCheckoutAccount(balance)
  const { currency } = account
  // Made in the initializer so that one store lasts as long as this component. Both sums start at
  // 0 and are set by goOn.
  const [store] = useState(() => new CheckoutStore(account, { kind: 'deposit', due: 0, onFile: 0 }))
  const [wanted, setWanted] = useState(0)
  const [isChecked, setIsChecked] = useState(false)
  const [isPaying, setIsPaying] = useState(false)
  // `void` keeps the result away from React, which would take a returned value for a cleanup
  // function.
  useEffect(() => void store.openDeposit(), [store])

  // Stands below the hooks, so that their number is the same on either path.
  if (isPaying) return <CheckoutSheet store={store} onClose={onClose} onBack={() => setIsPaying(false)} />

  // In cents, and with the cents written out, so that amounts in a column match.
  const money = (cents: number) => amounts.text(cents, currency, true)
  const power = amounts.cents(balance.highBidLimitAmount)
  // `wanted` is in whole units while the balance figures here are in cents: 20000 typed is shown
  // as money(2000000).
  const fault = buyingPowerFault(wanted, balance)
  // With a fault the price is that of 0, and the total shows "-" instead. What is deducted depends
  // on `less`: existing buying power is listed before the line with the 10%, an existing deposit
  // after it.
  const price = depositDue(fault ? 0 : wanted, balance)
  // One text for each fault that buyingPowerFault can name. It shows once something is typed or
  // "Continue" was pressed, so an untouched field does not complain.
  const faults = {
    missing: translate('payments.deposit.amountMissing'),
    notMore: fillText('payments.deposit.notMore', { amount: money(power) }),
    tooMuch: fillText('payments.deposit.tooMuch', { amount: money(MOST_BUYING_POWER * 100) }),
  }

  function goOn() {
    setIsChecked(true)
    // isChecked is already set by now, so staying here brings up the reason: the fault at the
    // field, or the note that nothing is due.
    if (fault || price.due <= 0) return
    // Has to come before the switch, since the checkout sheet opens the store as soon as it
    // mounts.
    store.setDeposit(price.due, amounts.cents(balance.depositOnFile))
    setIsPaying(true)
  }
  return (
    <Sheet
      title={translate('payment.addDeposit')}
      onClose={onClose}
      foot={
        <>
          <Money total={{ label: translate('payments.deposit.totalDue'), amount: fault ? '-' : amounts.withCode(price.due, currency, true) }} />
          <BrandButton text={translate('global.continue')} onSubmit={goOn} testId="continueDeposit" />
        </>
      }
      testId="addDepositSheet"
    >
      <Text variant="small" color="textMuted">{translate('payments.deposit.explanation')}</Text>
      <WholeAmountField
        size="inForm"
        label={translate('payments.deposit.wantedPower')}
        required
        unit={i18n.formatCurrency('', currency)}
        amount={wanted}
        onChange={setWanted}
        autoFocus
        error={fault && (isChecked || wanted) ? faults[fault] : undefined}
        onSubmit={goOn}
        testId="wantedPower"
      />
      {isChecked && !fault && price.due <= 0 && <Text tone="danger">{translate('payments.deposit.nothingDue')}</Text>}
      <Money
        parts={[
          { label: translate('payments.refund.currentDeposits'), amount: money(amounts.cents(balance.depositOnFile)) },
          { label: translate('payments.refund.currentPower'), amount: money(power) },
          { label: translate('payments.deposit.bids'), amount: money(amounts.cents(balance.highBidLimitCurrentAmount)) },
          { label: translate('payments.deposit.available'), amount: money(amounts.cents(balance.highBidLimitRemainingAmount)) },
        ]}
      />
      {!fault && (
        <Money
          parts={[
            { label: translate('payments.deposit.wantedPower'), amount: money(wanted * 100) },
            ...(price.less?.kind === 'buyingPower' ? [{ label: translate('payments.refund.currentPower'), amount: `−${money(price.less.amount)}` }] : []),
            { label: translate('payments.deposit.required'), amount: `${money(price.subtotal)} × 10%` },
            ...(price.less?.kind === 'deposit' ? [{ label: translate('payments.refund.currentDeposits'), amount: `−${money(price.less.amount)}` }] : []),
          ]}
        />
      )}
    </Sheet>
  )
}
