/*
 * Collects name, email and bank for the notice of a transfer and shows the instructions for
 * sending it. Submitting stores the notice as the chosen method and moves straight on to the
 * store's `review`. The form can be used only while the store's step is `choosing`; in any other
 * step the ways out are closed and the button is busy.
 */
import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { useAppState } from '../../../state/appStateStore'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import type { FormRow } from '../../../ui/form/formFields'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Sheet } from '../../../ui/Sheet'
import type { CheckoutStore } from './CheckoutStore'
import type { WireNotice } from './chosenMethod'
import { OrderTotal } from './OrderTotal'
import { WireInstructions } from './WireInstructions'

const { translate } = i18n

interface WireFormProps {
  store: CheckoutStore
  onBack: () => void
  onClose: () => void
}

/** Announces a transfer, which gets a number by which it is found. The member sends the money from the bank. */
export const WireForm = observer(function WireForm({ store, onBack, onClose }: WireFormProps) {
  const details = useAppState((state) => state.auth.user?.details)
  // Empty name parts are dropped before joining, so a member with only a last name gets no leading
  // space. The bank is not taken from the details and starts empty.
  const form = useFormAnswers<WireNotice>({
    userName: [details?.firstName, details?.lastName].filter(Boolean).join(' '), email: details?.emailAddress ?? '', bankName: '',
  })
  const fields: FormRow<WireNotice>[] = [
    { name: 'userName', label: translate('payment.wireTransfer.from'), input: { maxLength: 30, autoCapitalize: 'words' } },
    { name: 'email', kind: 'email', label: translate('payment.wireTransfer.email'), input: { maxLength: 50 } },
    { name: 'bankName', label: translate('epay.bankName'), input: { maxLength: 30, placeholder: translate('payments.checkout.bankHint') } },
  ]
  // Compares with the one step in which input is expected, so a step added later counts as busy by
  // itself.
  const isBusy = store.step.at !== 'choosing'
  const submit = useSubmit({
    form,
    fields,
    // The order matters: `review` is given no arguments, so the notice has to be in the store
    // first. If the store has no wire method, `isSecured` falls back to false. The result of
    // `review` is returned to `useSubmit`.
    onSubmit(notice) {
      // The last field's own key sends, too, while the button still waits for the sum.
      if (store.isPricing) return
      store.choose({ kind: 'wire', isSecured: store.methods.wire?.isSecured ?? false, notice })
      return store.review()
    },
  })
  // The button and the form rows call the same `submit`, but only the button is held back while
  // the price is being worked out; the check in `onSubmit` covers the other way.
  return (
    <Sheet
      tall
      onGround
      title={translate('payments.checkout.wireNotice')}
      onBack={isBusy ? undefined : onBack}
      onClose={isBusy ? undefined : onClose}
      foot={
        <>
          <OrderTotal store={store} />
          <BrandButton commits text={translate('payments.panelView.generateRefNum')} busy={isBusy || store.isPricing} onSubmit={() => void submit()} testId="generateReference" />
        </>
      }
      testId="checkout"
    >
      <Banner tone="warning" text={translate('payments.checkout.wireIsNoPayment')} />
      <WireInstructions />
      <Card>
        <FormRows form={form} fields={fields} submit={() => void submit()} />
      </Card>
    </Sheet>
  )
})
