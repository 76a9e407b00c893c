/*
 * Builds the form for a new business address and turns its answers into the address that the
 * delivery service takes. The usual address rows stand between the rows for company, phone,
 * directions and saving. Submitting hands the result to `onEntered`; the form's content and
 * `submit` are returned separately, so the sheet can put the button at its foot.
 */
import { i18n } from '../../../i18n/i18n'
import type { TextName } from '../../../i18n/textKey'
import type { DeliveryAddress } from '../../../services/domesticDelivery'
import type { FieldsOf } from '../../../services/fieldsOf'
import type { FormRow } from '../../../ui/form/formFields'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import type { Phone } from '../../../ui/phoneNumber'
import { Text } from '../../../ui/Text'
import { NO_ADDRESS, type AddressAnswers } from '../../address/addressAnswers'
import { addressUpdateValidations } from '../../address/addressUpdateValidations'
import { useAddressFields } from '../../address/useAddressFields'

const words = (key: TextName<'domesticDelivery'>) => i18n.translate(`domesticDelivery.${key}`)

interface BusinessAnswers extends AddressAnswers {
  locationName: string
  phone: Partial<Phone>
  instructions: string
  isSaved: boolean
}

/** The entry of a business address in the United States; `submit` gives it on. */
export function useBusinessAddress(onEntered: (address: DeliveryAddress) => Promise<void>) {
  // The country is set here because its row is taken out below; the member cannot choose it, yet
  // it goes out with the address.
  const form = useFormAnswers<BusinessAnswers>({ ...NO_ADDRESS, country: 'USA', locationName: '', phone: {}, instructions: '', isSaved: true })
  // Nothing is delivered to other countries.
  const addressRows = useAddressFields(form).filter((row) => !(row && 'name' in row && row.name === 'country'))
  const fields: FormRow<BusinessAnswers>[] = [
    <Text key="explanation" variant="small" color="textMuted">
      {words('explanation')}
    </Text>,
    { name: 'locationName', label: words('company'), required: true, input: { maxLength: 40, autoCapitalize: 'words' } },
    ...(addressRows as FormRow<BusinessAnswers>[]),
    {
      name: 'phone', kind: 'phone', label: i18n.translate('accountInfo.contactPhone'), defaultCountry: 'US',
      // The validation takes an object with `primaryPhone`, so the field's value is wrapped under
      // that name.
      check: (primaryPhone) => addressUpdateValidations.validatePhoneNumber({ primaryPhone }),
    },
    { name: 'instructions', label: words('instructions'), input: { maxLength: 40, autoCapitalize: 'sentences' } },
    { name: 'isSaved', kind: 'tick', label: words('saveAddress') },
  ]
  const submit = useSubmit({
    form,
    fields,
    // These four answers have other names or places in a delivery address; what remains is passed
    // on as it is. The phone goes in twice, for the address and for its details, and the
    // directions become part of the details, where the order sheet reads them.
    onSubmit: ({ locationName, phone, instructions, isSaved, ...address }) =>
      onEntered({
        ...(address satisfies FieldsOf<DeliveryAddress, typeof address>),
        primaryPhone: phone,
        saveDeliveryAddressOnFile: isSaved,
        additionalDetails: { locationName, primaryPhone: phone, deliveryInstructions: instructions },
      }),
  })
  return { content: <FormRows form={form} fields={fields} submit={submit} />, submit }
}
