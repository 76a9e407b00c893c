/*
 * Saves a new card or wallet for the member without charging anything. The chosen type and ticks
 * go through `paymentFields`, which decides what is asked for. A card comes from its form, a
 * wallet from its frame, perhaps with an address asked for afterwards; both end in `save`. Success
 * closes the screen, and a failure leaves it open for another try.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { memberApi } from '../../../services/memberApi'
import type { Payer } from '../../../services/membershipPayments'
import { secureMds } from '../../../services/secureMds'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppState } from '../../../state/appStateStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { safeRequest } from '../../../state/requests/safeRequest'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { FormPage } from '../../../ui/form/FormPage'
import { mdsUtils } from '../mdsUtils'
import { useMoneyQuery } from '../useMoneyQuery'
import type { WalletResult } from '../checkout/chosenMethod'
import { isBillable } from './correctAddress'
import { lookForChange } from './lookForChange'
import { memberPayer } from './memberPayer'
import { paymentFields, type PaymentTick } from './paymentFields'
import { PaymentTicks } from './PaymentTicks'
import { PaymentTypeField } from './PaymentTypeField'
import { hasRenewal } from './savedMethodRecord'
import { useBillingAddress } from './useBillingAddress'
import { useCardForm } from './useCardForm'
import { useSavedMethods } from './useSavedMethods'
import { WalletFrame } from './WalletFrame'

const { translate } = i18n

/**
 * No `referenceId` is sent, unlike in the payment form, because there is no sale to refer to.
 */
const loadKey = (paymentMethod: string) => memberApi.generateTokenForPaymentType({ paymentMethod })

/** Puts a card or a wallet on file. */
export const AddPaymentMethod = observer(function AddPaymentMethod({ navigator }: ScreenProps<'ADD_PAYMENT_METHOD'>) {
  const site = useAppState((state) => state.siteConfig)
  const { data: methods = [] } = useSavedMethods()
  const hasAutoPay = hasRenewal(methods)
  const { payer } = useMoneyQuery('methods')
  const [type, setType] = useState('CRDCARD')
  // Holds just the ticks that the member has touched; `paymentFields` gets them and returns the
  // list that is shown and sent.
  const [ticks, setTicks] = useState<Partial<Record<PaymentTick, boolean>>>({})
  const [isWalletOpen, setIsWalletOpen] = useState(false)
  const [isSaving, setIsSaving] = useState(false)
  /** What a wallet has agreed to, as long as an address is missing. */
  const [agreed, setAgreed] = useState<WalletResult>()

  const fields = paymentFields({
    purpose: 'save', site, isIos: device.platformName === 'ios',
    hasAutoPay, isRegistered: true, type, ticks,
  })
  // Undefined where the tick is not offered, false where it is offered but off. `save` depends on
  // the difference.
  const isTicked = (tick: PaymentTick) => fields.ticks.find((entry) => entry.tick === tick)?.isTicked

  // An agreement belongs to the wallet that gave it, so another type must drop it, or it would be
  // saved under the wrong `paymentMethod`.
  function chooseType(code: string) {
    setType(code)
    setIsWalletOpen(false)
    setAgreed(undefined)
  }

  async function save(details: Payer) {
    setIsSaving(true)
    const outcome = await safeRequest({
      kind: 'paymentMethod',
      subject: 'member:paymentMethods',
      isStillWanted: 'harmless',
      // An offered `asDefault` wins even when it is off: off with `autoRenewal` on sends false.
      // Where it is not offered, `autoRenewal` decides, so the same renewal sends true. `details`
      // is spread last, so the payer's own fields win over these.
      send: () => secureMds.savePaymentMethod({
        autoPaySubscription: isTicked('autoRenewal'), authorizeWith3DS: false, defaultPaymentMethod: isTicked('asDefault') ?? isTicked('autoRenewal'),
        paymentMethod: type, paymentCurrencyCode: payer.currency, saveCardOnFile: Boolean(site.keepsPaymentMethods), useV2Api: true, ...details,
      }),
      // Compares with the number of methods this screen knew: with two on file before, a list of
      // three shows that the new one was saved.
      readAgain: (first) => lookForChange(first, (now) => now.length > methods.length),
    })
    // Without an outcome nothing is shown and the agreement stays; the button just stops being
    // busy.
    if (outcome?.result === 'done') {
      snackbarStore.showSuccess(translate('payment.savePayment.success'))
      navigator.pop()
    } else if (outcome) {
      // It counts once: the next try asks the wallet anew.
      setAgreed(undefined)
      snackbarStore.showError(mdsUtils.handleMDSErrors(outcome.answer).message || translate('global.requestFailed'))
    }
    setIsSaving(false)
  }

  // Made once because it has two places: inside the card form, or in a card of its own for the
  // other types.
  const typeField = <PaymentTypeField types={fields.types} chosen={type} onChoose={chooseType} />
  const card = useCardForm({
    type: typeField,
    code: type,
    loadKey,
    onEntered: (entered) => save(memberPayer.card(entered)),
  })

  // Does nothing unless a wallet has agreed. The entered address is spread over the wallet's
  // result, so its fields replace those of the same name.
  const address = useBillingAddress((entered) => agreed && save(memberPayer.wallet({ ...agreed, ...entered })))

  // Ends in one of three ways: closed without a result, nothing happens; with a usable billing
  // address, it is saved at once; otherwise the result is kept in `agreed`, which opens the
  // address form.
  function endWallet(result: WalletResult | undefined) {
    setIsWalletOpen(false)
    if (!result) return
    if (isBillable(result)) return void save(memberPayer.wallet(result))
    setAgreed(result)
    snackbarStore.showError(translate('payment.error.billingAddress'))
  }
  const openWallet = () => setIsWalletOpen(true)

  // The one button follows the state: it submits the card form, or the address once a wallet has
  // agreed, or else opens the wallet. As a failed save clears `agreed`, the next press opens the
  // wallet again. The frame gets a total of 0, since nothing is bought here.
  return (
    <FormPage
      foot={
        <BrandButton
          commits
          text={translate('payment.addNewPayment')}
          busy={card.isBusy || isSaving}
          onSubmit={fields.asksForCard ? card.submit : agreed ? address.submit : openWallet}
          testId="saveMethod"
        />
      }
    >
      {fields.asksForCard ? card.content : <Card>{typeField}</Card>}
      {isWalletOpen && <WalletFrame code={type} currency={payer.currency} total={0} loadKey={loadKey} onEnd={endWallet} />}
      {agreed && address.content}
      <PaymentTicks ticks={fields.ticks} onTick={(tick, isOn) => setTicks({ ...ticks, [tick]: isOn })} />
    </FormPage>
  )
})
