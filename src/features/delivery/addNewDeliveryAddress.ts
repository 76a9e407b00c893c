import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'

export interface DeliveryAddressForm {
  companyLocationName: string
  addressLine1: string
  addressLine2: string
  city: string
  postCode: string
  phoneNumber: string
}

type Field = Exclude<keyof DeliveryAddressForm, 'addressLine2'>

const FIELD_RULES: Record<Field, { pattern: RegExp; messageKey: TextKey }> = {
  companyLocationName: { pattern: /^[a-zA-Z0-9\s]+$/, messageKey: 'addDelivery.companyLocInvalid' },
  addressLine1: { pattern: /[^]/, messageKey: 'addDelivery.streetAddrInvalid' },
  city: { pattern: /^[a-zA-Z\s]+$/, messageKey: 'addDelivery.cityInvalid' },
  postCode: { pattern: /^\s*[\w-][\w -]{3,}[\w-]\s*$/, messageKey: 'addDelivery.postCodeInvalid' },
  phoneNumber: { pattern: /[1-9]\d{9}/, messageKey: 'addDelivery.phoneInvalid' },
}

/** Each check takes the whole form and answers with its field's entry for the error map, empty when all is well. */
const checkOf =
  <F extends Field>(field: F) =>
  (form: Partial<DeliveryAddressForm>) => {
    const { pattern, messageKey } = FIELD_RULES[field]
    return { [field]: pattern.test(form[field] ?? '') ? '' : i18n.translate(messageKey) } as Record<F, string>
  }

export const addNewDeliveryAddress = {
  companyLocationName: checkOf('companyLocationName'),
  addressLine1: checkOf('addressLine1'),
  city: checkOf('city'),
  postCode: checkOf('postCode'),
  phoneNumber: checkOf('phoneNumber'),
}
