import type { FieldsOf } from '../../../services/fieldsOf'
import type { ContactAddress, MemberDetails } from '../../../services/memberRecords'
import type { AccountInformationRequest } from '../../../services/secureMds'
import { writeDate } from '../../../ui/calendarDate'
import { findCountry } from '../../address/findCountry'
import { NO_ADDRESS, type AddressAnswers } from '../../address/addressAnswers'
import { NO_PHONE, phoneRecord, type PhoneAnswers } from './phoneFields'

/** Where the newcomer lives, and what else belongs to the account. */
export interface InformationAnswers extends AddressAnswers, PhoneAnswers {
  dateOfBirth: Date | undefined
}

export interface InformationSources {
  /** As the payment's answer has them; empty before one. */
  addresses?: readonly ContactAddress[]
  /** Of a member who is signed in. */
  details?: MemberDetails
  /** Of the site, for a newcomer of whom nothing is known. */
  countryName?: string
}

const ofType = (addresses: readonly ContactAddress[] | undefined, type: string) =>
  addresses?.find(({ addressType = '' }) => addressType.toUpperCase().includes(type))

/** What is known already, so that the newcomer need not type it again. */
export function knownInformation({ addresses, details, countryName }: InformationSources): InformationAnswers {
  const paid = ofType(addresses, 'PHYSICAL')
  const known = paid
    ? { addressLine1: paid.addressLine1, addressLine2: paid.addressLine2, city: paid.city, state: paid.state, country: paid.country, zipCode: paid.zip1 }
    : {
        addressLine1: details?.phyAddr1, addressLine2: details?.phyAddr2, city: details?.physicalCity, state: details?.physicalState,
        country: details?.physicalCountry, zipCode: details?.physicalZip1,
      }
  const texts = Object.fromEntries(Object.entries(known).map(([name, text]) => [name, text ?? '']))
  return { ...NO_ADDRESS, ...NO_PHONE, dateOfBirth: undefined, ...texts, country: findCountry(known.country ?? countryName)?.code ?? '' }
}

/** At noon, which is the same day in most of the world: midnight would be the day before for half of it. */
const dayRecord = (day: Date) => `${writeDate(day, 'YYYY-MM-DD')}T12:00:00.000Z`

/** The answers as the member service takes them. */
export function informationRecord(answers: InformationAnswers, { addresses, details }: InformationSources): AccountInformationRequest {
  const { dateOfBirth, phone, phoneType, zipCode, ...address } = answers
  const communicationId = (type: string, known: unknown) => (addresses?.length ? (ofType(addresses, type)?.communicationId ?? 0) : known)
  return {
    ...(address satisfies FieldsOf<AccountInformationRequest, typeof address>),
    zip1: zipCode,
    phyAddrCommunicationId: communicationId('PHYSICAL', details?.phyAddrCommunicationId),
    mailAddrCommunicationId: communicationId('MAILING', details?.mailAddrCommunicationId),
    ...(dateOfBirth && { dateOfBirth: dayRecord(dateOfBirth) }),
    ...(phone.phoneNumber && { primaryPhone: phoneRecord({ phone, phoneType }) }),
  }
}
