import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { Charges, MembershipProduct } from '../../../services/membershipPayments'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import type { SiteCode, SiteDefinition } from '../../../site/siteDefinition'
import type { CheckedPoint } from '../../../ui/CheckedPoints'
import { amounts } from '../../payments/amounts'
import { fillText } from '../../../i18n/fillText'
import { mdsUtils } from '../../payments/mdsUtils'

/** A membership as a newcomer compares it with others. */
export interface MembershipOffer {
  product: MembershipProduct
  name: string
  price: string
  /** What the price is for, "yr"; absent where the seller of the membership says it. */
  term?: string
  /** What is to be paid besides, or what the membership is. */
  note?: string
  benefits: readonly CheckedPoint[]
}

const { PREMIUM, BASIC, DIGITAL } = MEMBERSHIP_TYPES

const KINDS = [
  { code: PREMIUM, nameKey: 'membership.premier', charge: 'RGSTNFEE', benefits: ['premierBenefit1', 'premierBenefit2'] },
  { code: BASIC, nameKey: 'membership.basic', charge: 'BRGSTNFEE', benefits: ['basicBenefit2', 'basicBenefit3'] },
  {
    code: DIGITAL, nameKey: 'membership.digital', charge: 'BRGSTNFEE',
    benefits: ['digitalBenefit1', 'digitalBenefit2', 'digitalBenefit3', 'digitalBenefit4'],
  },
] as const

/** Up to how much a membership lets its member bid, in the currency of the site. */
const LIMITS: Partial<Record<(typeof KINDS)[number]['benefits'][number], number>> = { premierBenefit1: 100_000, basicBenefit2: 1200 }

/** The lines come as a list in one text. */
const withoutBullet = (text: string) => text.replace(/^•\s*/, '').replace(/\s[-–]\s*$/, '')

/** Of the membership that is the only one of its site. */
const ONLY_BENEFITS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const
/** Benefits of which a site says something else, or nothing. */
const OTHER_BENEFITS: Partial<Record<SiteCode, Record<number, '.IE' | 'none' | undefined>>> = {
  QXVLIE: { 2: 'none', 4: '.IE', 5: '.IE', 8: '.IE' },
}

function benefitsOfOnly({ siteCode }: SiteDefinition): CheckedPoint[] {
  const others = (siteCode && OTHER_BENEFITS[siteCode]) ?? {}
  return ONLY_BENEFITS.filter((row) => others[row] !== 'none').map((row) => ({
    title: withoutBullet(i18n.translate(`membership.qarvelBenefitHeader${row}`)),
    text: i18n.translateIfKnown(`membership.qarvelBenefit${row}${others[row] ?? ''}`),
  }))
}

const aboutOnly = () => `${i18n.translate('membership.qarvelMemberShip')}${i18n.translate('membership.qarvelMembershipText')}`

/** What can be bought, the highest first. A product without a price is none. */
export function membershipOffers(products: readonly MembershipProduct[], site: SiteDefinition): MembershipOffer[] {
  const currencyCode = site.defaultCurrencyCode ?? 'USD'
  function benefitText(key: keyof typeof LIMITS): string {
    const limit = LIMITS[key]
    return withoutBullet(fillText(`membership.${key}`, limit ? { amount: amountText(limit, currencyCode) } : {}))
  }

  function priceOf(charges: Charges[], type: string): string | undefined {
    const { price, currency } = mdsUtils.getMembershipPriceAndCurrency(charges.filter(({ chargeTypeCode }) => chargeTypeCode === type), currencyCode)
    return price && currency ? amounts.text(amounts.cents(price), currency) : undefined
  }

  return KINDS.flatMap(({ code, nameKey, charge, benefits }) => {
    const product = products.find(({ productCode }) => productCode === code)
    const price = product && priceOf(product.charges, charge)
    if (!price) return []
    // With one membership for all there is nothing to tell it from.
    const isOnly = !site.hasMembershipLevels && code === BASIC
    const deposit = site.hasMembershipLevels && priceOf(product.charges, 'BUYDEP')
    return {
      product,
      name: isOnly ? i18n.translate('membership.Membership') : fillText('membership.named', { name: i18n.translate(nameKey) }),
      price,
      term: code === DIGITAL ? undefined : i18n.translate('membership.year'),
      note: isOnly ? aboutOnly() : deposit ? fillText('membership.getRefundText', { amount: deposit }) : undefined,
      benefits: isOnly ? benefitsOfOnly(site) : benefits.map((key) => ({ text: benefitText(key) })),
    }
  })
}
