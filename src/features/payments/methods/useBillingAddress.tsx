/*
 * Provides a form for a billing address alone: `content` to draw and a `submit` that can be called
 * from outside it. The answers start from `NO_ADDRESS`, the site's country fills in while none is
 * entered, and `onEntered` receives the result through `useSubmit`.
 */
import { i18n } from '../../../i18n/i18n'
import type { FieldsOf } from '../../../services/fieldsOf'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { NO_ADDRESS, type AddressAnswers } from '../../address/addressAnswers'
import { useAddressFields } from '../../address/useAddressFields'
import type { BillingAddress } from '../checkout/chosenMethod'
import { useSiteCountry } from './useSiteCountry'

/** An address that is asked for by itself, where a wallet has told none. */
export function useBillingAddress(onEntered: (address: BillingAddress) => unknown) {
  const form = useFormAnswers<AddressAnswers>(NO_ADDRESS)
  useSiteCountry(form)
  const fields = [{ title: i18n.translate('payment.billingAddress'), rows: useAddressFields(form) }]
  const submit = useSubmit({
    form,
    fields,
    // The form says `zipCode` where a billing address says `zip1`; `satisfies` checks the other
    // fields at compile time and changes nothing at run time.
    onSubmit: ({ zipCode, ...address }) => onEntered({ ...(address satisfies FieldsOf<BillingAddress, typeof address>), zip1: zipCode }),
  })
  return { content: <FormRows form={form} fields={fields} submit={() => void submit()} />, submit: () => void submit() }
}
