import type { TextKey } from '../../i18n/textKey'

/** Why money was not taken, whatever it was for: by the code of the service. */
export const REFUSAL_TEXTS: Record<string, TextKey | undefined> = {
  EMAIL_ALREADY_EXISTS: 'registration.step1.emailExistsError',
  INVALID_CITY_ZIP_COMBINATION: 'address.invalidZipCode',
  EXPIRED_CARD: 'payment.error.expiredCard',
  PROCESSOR_DECLINED: 'payment.error.processorDeclined',
  PROMO_CODE_NOT_FOUND: 'payment.error.promoCodeNotFound',
  PROMO_CODE_NOT_APPLICABLE_FOR_PRODUCT: 'payment.error.promoCodeNotApplicable',
  BILLING_SERVICE_INITPAYIN_FAILED: 'payment.error.billingServiceFailed',
  PAYMENT_ALREADY_SUBMITTED: 'payment.error.alreadySubmitted',
  PROMO_CODE_IS_ALREADY_USED: 'payment.error.promoCodeUsed',
  UPDATE_PAYMENT_TRANSACTION_FAILED: 'payment.error.transactionFailed',
  BILLING_SERVICE_PRICING_INFO_FETCH_FAILED: 'payment.error.billingServiceFailed',
  FIRST_NAME_IS_REQUIRED: 'payment.error.nameNotFound',
  ADDING_PAYMENT_METHOD_FAILED: 'payment.error.additionFailed',
  MISSING_FIELD: 'payment.error.additionFailed',
  BILLING_SERVICE_EVENT_FAILED: 'refund.failure',
  BILLING_ADDRESS_IS_REQUIRED: 'payment.error.billingAddressRequired',
}
