/*
 * Holds the form for a new address and takes it through two steps with the store. While the store
 * has no price, a submit sends the address for a quote; once it has one, the next submit orders. A
 * change of city or postcode makes the store forget its quote, so the form falls back to the first
 * step.
 */
import { i18n } from '../../i18n/i18n'
import type { TextName } from '../../i18n/textKey'
import type { DeliveryAddressForm } from '../../services/deliveryRecords'
import type { FieldsOf } from '../../services/fieldsOf'
import type { FormRow } from '../../ui/form/formFields'
import { FormRows } from '../../ui/form/FormRows'
import { useFormAnswers } from '../../ui/form/useFormAnswers'
import { useSubmit } from '../../ui/form/useSubmit'
import { Text } from '../../ui/Text'
import type { AddDeliveryStore } from './AddDeliveryStore'
import { addNewDeliveryAddress as rules } from './addNewDeliveryAddress'

const { translate } = i18n

interface LocationAnswers extends DeliveryAddressForm {
  /**
   * Shown read-only, and taken out again before the address goes to the store.
   */
  country: string
  isKept: boolean
}

/**
 * The entry of an address that is not saved yet. `submit` first asks what the way to it costs, then orders; for a
 * component that observes the store.
 */
export function useNewLocation(store: AddDeliveryStore) {
  const form = useFormAnswers<LocationAnswers>({
    companyLocationName: '', addressLine1: '', addressLine2: '', city: '', country: 'UK', postCode: '', phoneNumber: '', isKept: false,
  })
  // Takes the name without its common beginning: 'city' is looked up as
  // 'addDelivery.addNewAddress.city'.
  const label = (name: TextName<'addDelivery.addNewAddress'>) => translate(`addDelivery.addNewAddress.${name}`)
  // Built anew at each render, since the last rows depend on `store.price`: at 0 the hint is
  // shown, at 12 the tick for keeping the address. A pasted +44 7700 900123 becomes 447700900123,
  // 12 digits against the 11 allowed, and is refused.
  const fields: FormRow<LocationAnswers>[] = [
    {
      name: 'companyLocationName', label: label('companyLocationName'),
      // Each rule gets all the answers and gives an object of messages, from which the row takes
      // its own.
      check: (_, answers) => rules.companyLocationName(answers).companyLocationName,
      input: { maxLength: 30, autoCapitalize: 'words', textContentType: 'location' },
    },
    {
      name: 'addressLine1', label: label('addressLine1'), check: (_, answers) => rules.addressLine1(answers).addressLine1,
      input: { maxLength: 30, autoCapitalize: 'words', textContentType: 'streetAddressLine1', autoCompleteType: 'street-address' },
    },
    {
      name: 'addressLine2', label: label('addressLine2'),
      input: { maxLength: 30, autoCapitalize: 'words', textContentType: 'streetAddressLine2' },
    },
    {
      name: 'city', label: label('city'), check: (_, answers) => rules.city(answers).city, onChange: store.forgetQuote,
      input: { maxLength: 40, autoCapitalize: 'words', textContentType: 'addressCity' },
    },
    [
      {
        name: 'postCode', label: label('postCode'), check: (_, answers) => rules.postCode(answers).postCode, onChange: store.forgetQuote,
        input: { maxLength: 8, autoCapitalize: 'characters', textContentType: 'postalCode', autoCompleteType: 'postal-code' },
      },
      { name: 'country', label: label('country'), readOnly: true },
    ],
    {
      name: 'phoneNumber', kind: 'digits', label: label('primaryPhone'), write: (typed) => typed.replace(/\D/g, ''),
      // A number that was pasted with its country's code is not cut, but refused.
      check: (phone, answers) => (phone.length > 11 ? translate('addDelivery.phoneInvalid') : rules.phoneNumber(answers).phoneNumber),
    },
    !store.price && (
      <Text variant="small" color="textMuted">
        {translate('addDelivery.updateQuoteFirst')}
      </Text>
    ),
    store.price > 0 && { name: 'isKept', kind: 'tick', label: label('saveAddress') },
  ]
  const submit = useSubmit({
    form,
    fields,
    onSubmit({ isKept, country, ...location }) {
      // Checked by the compiler alone; at run time this line does nothing.
      void (location satisfies FieldsOf<DeliveryAddressForm, typeof location>)
      // The same press does either step: a price of 0 counts as none and asks for a quote.
      return store.price ? store.order(location, isKept) : store.quoteNewLocation(location)
    },
  })
  return { content: <FormRows form={form} fields={fields} submit={submit} />, submit }
}
