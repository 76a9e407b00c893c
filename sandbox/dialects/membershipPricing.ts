/*
 * Builds the list of memberships a site offers, each product with its charges and their sum.
 * pricing picks products and currency from the request and the site; upgradePricing takes that
 * list for a member and drops the product the member has outgrown.
 */
import type { Exchange } from '../server/exchange'
import type { MemberExchange } from './billing'

const PRODUCTS: [code: string, title: string, charges: [code: string, description: string, price: number][]][] = [
  ['BASIC365D', 'Basic Membership', [['BRGSTNFEE', 'MEMBERSHIP', 99]]],
  ['PREM365D', 'Premier Membership', [['RGSTNFEE', 'MEMBERSHIP', 199], ['BUYDEP', 'DEPOSIT', 400]]],
]

/** What each membership costs, charge by charge. */
export function pricing({ body, site }: Exchange) {
  // A currency in the request wins over the site's own.
  const currencyCode: string = body.currency ?? site.currency
  // Ireland and the Gulf have one membership for all.
  const offered = site.group === 'ZURIZE' && site.code !== 'QXVLUK' ? PRODUCTS.slice(0, 1) : PRODUCTS
  return offered.map(([productCode, durationTitle, charges]) => {
    // Only CAD changes the amounts: 199 becomes 265 and 400 becomes 532, so Premier totals 797.
    // Each charge is rounded before the sum, which keeps totalPrice equal to the charges listed
    // beneath it.
    const prices = charges.map(([, , price]) => (currencyCode === 'CAD' ? Math.round(price * 1.33) : price))
    return {
      siteGroupCode: site.group,
      productCode,
      productType: 'MEMBERSHIP',
      publishFlag: true,
      productConfig: { durationDays: 365, durationTitle, isPurchasable: true },
      totalPrice: prices.reduce((total, price) => total + price, 0),
      charges: charges.map(([chargeTypeCode, chargeTypeDescription], index) => ({
        chargeId: index + 1, chargeTypeCode, chargeTypeDescription, quantity: 1, price: prices[index]!, unitPrice: prices[index]!, taxAmount: 0, currencyCode, promos: [],
        convertedCurrencyBreakdownList: [{ price: prices[index]!, currency: currencyCode }],
      })),
      convenienceFeeByPaymentMethod: {},
    }
  })
}

/** Who has a basic membership can only go up, until it is about to end; everybody else chooses. */
export function upgradePricing(exchange: MemberExchange) {
  const { membership, daysLeft = 240 } = exchange.member
  // At 31 days the basic product is still held back, at 30 it returns. Without a daysLeft the
  // member counts as having 240.
  const goesOn = membership === 'BASIC' && daysLeft > 30
  return pricing(exchange).filter(({ productCode }) => !goesOn || productCode !== 'BASIC365D')
}
