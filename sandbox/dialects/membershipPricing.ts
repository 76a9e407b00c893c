import type { Exchange } from '../server/exchange'

const PRODUCTS: [code: string, title: string, charges: [code: string, description: string, price: number][]][] = [
  ['BASIC365D', 'Basic Membership', [['BRGSTNFEE', 'MEMBERSHIP', 99]]],
  ['PREM365D', 'Premier Membership', [['RGSTNFEE', 'MEMBERSHIP', 249], ['BUYDEP', 'DEPOSIT', 400]]],
]

/** What each membership costs, charge by charge. */
export function pricing({ body, site }: Exchange) {
  const currencyCode = body.currency ?? site.currency
  return PRODUCTS.map(([productCode, durationTitle, charges]) => ({
    siteGroupCode: site.group,
    productCode,
    productType: 'MEMBERSHIP',
    publishFlag: true,
    productConfig: { durationDays: 365, durationTitle, isPurchasable: true },
    totalPrice: charges.reduce((total, [, , price]) => total + price, 0),
    charges: charges.map(([chargeTypeCode, chargeTypeDescription, price], index) => ({
      chargeId: index + 1, chargeTypeCode, chargeTypeDescription, quantity: 1, price, unitPrice: price, taxAmount: 0, currencyCode, promos: [],
      convertedCurrencyBreakdownList: [{ price, currency: currencyCode }],
    })),
    convenienceFeeByPaymentMethod: {},
  }))
}
