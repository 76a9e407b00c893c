/*
 * Turns refusals of the service into messages and pricing data into the lines of a review, and
 * answers small questions about prices, languages and countries. For a review, charges without a
 * price are dropped, and each remaining one gives its own line followed by those of its
 * promotions. No state is kept between calls.
 */
import { i18n } from '../../i18n/i18n'
import type { Charges, PricingData } from '../../services/membershipPayments'
import { GDPR_COUNTRIES } from '../../site/appConstants'
import { REFUSAL_TEXTS } from './refusalTexts'

/** One line of a payment's review. */
interface ReviewItems {
  currencyCode: string
  description: string
  /** Total of the whole price record, the same on every line. */
  totalPrice: number
  price: string
  priceWithoutTax?: string
  taxAmount?: string
  isConvenienceFee?: boolean
  isPromoCode?: boolean
}

const PAGE_LANGUAGES: Record<string, string | undefined> = { ar: 'ar', 'es-ES': 'es', 'fr-CA': 'fr-CA', pl: 'pl', ru: 'ru' }

/**
 * Called on its own, not as a method of i18n, so it must not rely on "this".
 */
const format = i18n.formatCurrencyForLotWonLost

function describeCharge(description: string): string {
  if (description === 'MEMBERSHIP') return i18n.translate('registration.membership')
  if (description === 'DEPOSIT') return i18n.translate('global.deposits').toUpperCase()
  return description
}

function describePrice({ price, currencyCode, convertedCurrencyBreakdownList }: Charges): string {
  const [first, second] = convertedCurrencyBreakdownList ?? []
  // Two converted prices are needed for the double form, as in "€1,000.00 ($1,080.00)". With one
  // or none the charge's own price is shown.
  if (!second) return format(price, currencyCode)
  return `${format(first.price, first.currency)} (${format(second.price, second.currency)})`
}

function reviewCharge(charge: Charges, totalPrice: number): ReviewItems[] {
  const { currencyCode, price, unitPrice, taxAmount, promos } = charge
  const line: ReviewItems = {
    currencyCode,
    description: describeCharge(charge.chargeTypeDescription),
    totalPrice,
    price: describePrice(charge),
  }
  // A fee replaces the price set above with one in the charge's own currency, beside its parts: 2
  // and a tax of 0.5 for 2.50. The code is searched, not compared, so CONVFEE_CC matches.
  if (charge.chargeTypeCode?.includes('CONVFEE')) {
    line.price = format(price, currencyCode)
    line.priceWithoutTax = format(unitPrice, currencyCode)
    line.taxAmount = format(taxAmount, currencyCode)
    line.isConvenienceFee = true
  }
  // The minus sign is added as text, so an amount of 10 reads "- €10.00"; the total is not reduced
  // here.
  const promotions = (promos ?? []).map(({ promoCode, promoAmount }) => ({
    currencyCode,
    description: promoCode,
    isPromoCode: true,
    price: `- ${format(promoAmount, currencyCode)}`,
    totalPrice,
  }))
  return [line, ...promotions]
}

/** Small rules around the answers of the member-data and billing services. */
export const mdsUtils = {
  getMDSErrorMessage: (code: string): string =>
    i18n.translate(REFUSAL_TEXTS[code] ?? 'registration.error.genericError'),

  handleMDSErrors(failure: unknown): { code: string; message: string } {
    const errors = (failure as { data?: unknown } | null | undefined)?.data
    // Without a list of errors the message stays empty, not the general one, which is kept for
    // codes without a text of their own.
    if (!Array.isArray(errors) || !errors.length) return { code: '', message: '' }
    // Only the first error counts.
    const code: string = errors[0]?.code ?? ''
    return { code, message: mdsUtils.getMDSErrorMessage(code) }
  },

  getPaymentReviewItems: ({ charges, totalPrice }: PricingData): ReviewItems[] =>
    charges.filter(({ price }) => price).flatMap((charge) => reviewCharge(charge, totalPrice)),

  getMembershipPriceAndCurrency(charges: Charges[], wantedCurrency: string): { price?: number; currency?: string } {
    // Only the first charge is looked at; with no charges both fields are undefined.
    const charge = charges.at(0)
    const converted = charge?.convertedCurrencyBreakdownList
    if (!converted?.length) return { price: charge?.price, currency: charge?.currencyCode }
    // Once there are converted prices, a currency missing among them gives undefined for both
    // fields, not the price in another currency.
    const found = converted.find(({ currency }) => currency === wantedCurrency)
    return { price: found?.price, currency: found?.currency }
  },

  getIsoTwoCharCode: (threeLetterCode: string | undefined): string => (threeLetterCode === 'GBR' ? 'GB' : 'US'),

  getCMSLanguageCodeFromUserLanguageCode: (languageCode: string): string => PAGE_LANGUAGES[languageCode] ?? 'en',

  // Only the table's own keys count, whatever their values; an inherited name such as toString is
  // no country.
  checkIfGdprCountry: (countryCode: string): boolean => Object.hasOwn(GDPR_COUNTRIES, countryCode),
}
