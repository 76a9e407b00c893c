import { useState } from 'react'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { memberApi } from '../../../services/memberApi'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { MethodRow } from '../../../ui/MethodRow'
import { Sheet } from '../../../ui/Sheet'
import { amounts } from '../amounts'
import { methodText, type BillingAddress, type WalletResult } from '../checkout/chosenMethod'
import { methodName } from '../methodName'
import { isBillable } from '../methods/correctAddress'
import { memberPayer } from '../methods/memberPayer'
import { MethodMark } from '../methods/MethodMark'
import { PaymentTicks } from '../methods/PaymentTicks'
import { PaymentTypeField } from '../methods/PaymentTypeField'
import { useBillingAddress } from '../methods/useBillingAddress'
import { useCardForm, type EnteredCard } from '../methods/useCardForm'
import { WalletFrame } from '../methods/WalletFrame'
import type { MembershipPaymentStore } from './MembershipPaymentStore'
import { MethodPicker } from './MethodPicker'
import { TransferInstructions } from './TransferInstructions'

const { translate } = i18n

/** What is asked before a membership is paid, and the button that pays it. Whoever shows it is an `observer`. */
export function usePaymentForm(store: MembershipPaymentStore, isRenewal?: boolean) {
  const { step, method, fields, isTransfer, total, currency, sale } = store
  const [card, setCard] = useState<EnteredCard>()
  /** The sheet of a wallet is open, perhaps with the address that the wallet has not told. */
  const [sheet, setSheet] = useState<{ address?: BillingAddress }>()
  /** What a wallet has agreed to, and for which sum, as long as an address is missing. */
  const [agreed, setAgreed] = useState<{ result: WalletResult; total: number }>()

  const loadKey = (paymentMethod: string) => memberApi.generateTokenForPaymentType({ paymentMethod, referenceId: sale.referenceId })
  const cardForm = useCardForm({
    code: method.code,
    type: <PaymentTypeField types={fields.types} chosen={method.code} onChoose={(code) => choose({ code })} />,
    loadKey,
    onEntered(entered) {
      // While the card was traded for its token, another method or membership could be chosen.
      if (store.method !== method) return
      setCard(entered)
      return store.pay(memberPayer.card(entered), total)
    },
  })
  const addressForm = useBillingAddress((address) => {
    if (card) {
      const billed = { ...card, address }
      setCard(billed)
      return store.pay(memberPayer.card(billed))
    }
    // What was agreed to pays once, and no other sum.
    setAgreed(undefined)
    if (agreed?.total === total) return store.pay(memberPayer.wallet({ ...agreed.result, ...address }))
    setSheet({ address })
  })

  function choose(chosen: typeof method) {
    if (store.isUnderWay) return
    setCard(undefined)
    setAgreed(undefined)
    store.choose(chosen)
  }

  function endSheet(result: WalletResult | undefined) {
    const address = sheet?.address
    setSheet(undefined)
    if (!result) return store.backToChoice(translate('payment.error.userCancellation'))
    if (address || isBillable(result)) return void store.pay(memberPayer.wallet({ ...result, ...address }))
    setAgreed({ result, total })
    store.askForAddress()
  }

  /** The card form has an address of its own; what is asked for after it is another one. */
  const asksForAddress = store.asksForAddress && !method.saved && (!fields.asksForCard || !!card)

  function submit() {
    if (isTransfer) void store.beginTransfer()
    else if (method.saved) void store.pay({ memberPaymentMethodId: method.saved.memberPaymentMethodId })
    else if (asksForAddress) addressForm.submit()
    else if (card) void store.pay(memberPayer.card(card))
    else if (fields.asksForCard) cardForm.submit()
    else setSheet({})
  }

  const fault = step.at === 'choosing' ? step.fault : undefined
  const isUnderWay = store.isUnderWay || cardForm.isBusy
  const isBusy = isUnderWay || store.isPricing
  const asksForCard = fields.asksForCard && !method.saved
  const content = (
    <>
      <MethodPicker store={store} hasTypes={!asksForCard || !!card} onChoose={choose} />
      {asksForCard && !card && cardForm.content}
      {asksForCard && card && (
        <Card>
          <MethodRow {...methodText({ kind: 'card', isSecured: false, code: method.code, ...card })} mark={<MethodMark code={method.code} brand={card.card.brand} />} chosen testId="enteredCard" />
          <BrandButton kind="plain" small text={translate('payments.checkout.otherCard')} onSubmit={() => setCard(undefined)} testId="otherCard" />
        </Card>
      )}
      {asksForAddress && addressForm.content}
      {isTransfer && <TransferInstructions />}
      <PaymentTicks ticks={fields.ticks} onTick={store.tick} />
    </>
  )
  const wallet = sheet && (
    <Sheet tall title={methodName(method.code)} onClose={() => endSheet(undefined)} testId="walletSheet">
      <WalletFrame code={method.code} country={store.country} currency={currency} total={total} loadKey={loadKey} onEnd={endSheet} />
    </Sheet>
  )

  const purchase = sale.purpose === 'buy' ? 'payment.payAndSubmit' : isRenewal ? 'membership.renewFor' : 'membership.upgradeFor'
  const payText = isTransfer ? translate('payment.generateUniquePin') : fillText(purchase, { amount: amounts.text(total, currency, true) })
  // Beside the button that was pressed: the top of the page may be out of sight.
  const banner = fault && <Banner tone="danger" text={fault} testId="paymentFault" />
  const button = <BrandButton commits text={payText} busy={isBusy} onSubmit={submit} testId="payMembership" />
  return { content, wallet, fault: banner, button, isUnderWay }
}
