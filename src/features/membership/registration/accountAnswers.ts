import type { FieldsOf } from '../../../services/fieldsOf'
import type { AccountRequest } from '../../../services/secureMds'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { NO_PHONE, phoneRecord, type PhoneAnswers } from './phoneFields'

/** What a newcomer tells before there is an account. */
export interface AccountAnswers extends PhoneAnswers {
  /** "Y" for a business. */
  companyFlag: 'N' | 'Y'
  firstName: string
  lastName: string
  companyName: string
  emailId: string
  /** Consent to news by each way. */
  selectAll: boolean
  email: boolean
  sms: boolean
  telephone: boolean
  social: boolean
  latestTermsAccepted: boolean
}

export const NO_ACCOUNT: AccountAnswers = {
  companyFlag: 'N', firstName: '', lastName: '', companyName: '', emailId: '', ...NO_PHONE,
  selectAll: false, email: false, sms: false, telephone: false, social: false, latestTermsAccepted: false,
}

export const CONSENTS = ['email', 'sms', 'telephone', 'social'] as const

/** The answers as the member service takes them. */
export function accountRecord(answers: AccountAnswers, site: SiteDefinition, languageCode = ''): AccountRequest {
  const { phone, phoneType, selectAll, email, sms, telephone, social, ...facts } = answers
  const consents = { selectAll, email, sms, telephone, social }
  return {
    ...(facts satisfies FieldsOf<AccountRequest, typeof facts>),
    locale: languageCode.toUpperCase(),
    siteCode: site.siteCode,
    // Whoever was not asked, or ticked nothing, has not answered.
    memberSubscriptions: Object.values(consents).includes(true) ? consents : {},
    ...(site.asksForPhoneFirst && { phoneNumber: { ...phoneRecord({ phone, phoneType }), isValid: true } }),
  }
}
