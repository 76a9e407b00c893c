/*
 * Describes the telephone part of a registration: the empty answers, the form fields that ask for
 * them and the record that is sent. The account answers and the information answers both extend
 * PhoneAnswers and begin with NO_PHONE, and both are turned into a record by phoneRecord.
 */
import { i18n } from '../../../i18n/i18n'
import { PHONE_TYPES } from '../../../site/appConstants'
import { phoneCountryOf } from '../../../site/phoneCountryOf'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { FormField } from '../../../ui/form/formFields'
import type { Phone } from '../../../ui/phoneNumber'
import { addressUpdateValidations } from '../../address/addressUpdateValidations'

type PhoneType = keyof typeof PHONE_TYPES

export interface PhoneAnswers {
  phoneType: PhoneType
  /**
   * Partial, as nothing is typed at first. phoneRecord prefers nationalNumber and falls back on
   * phoneNumber when that is empty.
   */
  phone: Partial<Phone>
}

/**
 * Spreading this copies only the reference to `phone`, so replace that object and never write into
 * it.
 */
export const NO_PHONE: PhoneAnswers = { phoneType: 'MOBILE', phone: {} }

/** The newcomer's telephone; each group of sites asks for it in another step. `home`: two letters of where he lives. */
export const phoneFields = ({ countryCode }: SiteDefinition, home?: string): FormField<PhoneAnswers>[] => [
  {
    name: 'phoneType', kind: 'chips', label: i18n.translate('addressUpdate.phoneType'),
    options: (Object.keys(PHONE_TYPES) as PhoneType[]).map((key) => ({ key, text: i18n.translate(`registration.phoneType.${key}`) })),
  },
  {
    name: 'phone', kind: 'phone', label: i18n.translate('accountInfo.contactPhone'), defaultCountry: home ?? phoneCountryOf(countryCode),
    // The validator expects the phone under the name primaryPhone, hence the wrapping object.
    check: (primaryPhone) => addressUpdateValidations.validatePhoneNumber({ primaryPhone }),
  },
]

/** The telephone as the member service keeps it. */
export const phoneRecord = ({ phone, phoneType }: PhoneAnswers) => ({
  phoneNumber: phone.nationalNumber || phone.phoneNumber, internationalDialCode: phone.internationalDialCode,
  twoCharCountryCode: phone.twoCharCountryCode, phoneType,
})
