/*
 * Checks the fields of a new delivery address, one function per field. A table pairs each field
 * with its test and the key of its message, and a small factory turns each entry into a check.
 */
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import type { DeliveryAddressForm } from '../../services/deliveryRecords'
import { characterSets } from '../../ui/validation/characterSets'

/**
 * The phone test looks for ten digits in a row that don't start with 0, anywhere in the text:
 * '07911123456' fits from its 7 on, while '07911 123456' is broken up by the space.
 */
const FIELD_RULES = {
  companyLocationName: { fits: (name) => !!name && characterSets.company.test(name), messageKey: 'addDelivery.companyLocInvalid' },
  addressLine1: { fits: Boolean, messageKey: 'addDelivery.streetAddrInvalid' },
  city: { fits: (name) => !!name && characterSets.city.test(name), messageKey: 'addDelivery.cityInvalid' },
  postCode: { fits: (code) => /^\s*[\w-][\w -]{3,}[\w-]\s*$/.test(code), messageKey: 'addDelivery.postCodeInvalid' },
  phoneNumber: { fits: (number) => /[1-9]\d{9}/.test(number), messageKey: 'addDelivery.phoneInvalid' },
} satisfies Partial<Record<keyof DeliveryAddressForm, { fits: (text: string) => boolean; messageKey: TextKey }>>

/** Each check takes the whole form and answers with its field's entry for the error map, empty when all is well. */
const checkOf =
  <Field extends keyof typeof FIELD_RULES>(field: Field) =>
  (form: Partial<DeliveryAddressForm>) => {
    const { fits, messageKey } = FIELD_RULES[field]
    // A missing field is tested as empty text, so it fails here like an empty one.
    return { [field]: fits(form[field] ?? '') ? '' : i18n.translate(messageKey) } as Record<Field, string>
  }

export const addNewDeliveryAddress = {
  companyLocationName: checkOf('companyLocationName'),
  addressLine1: checkOf('addressLine1'),
  city: checkOf('city'),
  postCode: checkOf('postCode'),
  phoneNumber: checkOf('phoneNumber'),
}
