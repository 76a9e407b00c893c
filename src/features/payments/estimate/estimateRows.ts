/*
 * Turns a price estimate into labelled amounts in a fixed order and the total that belongs to
 * them.
 */
import type { TextKey } from '../../../i18n/textKey'
import type { PriceEstimate } from '../../../services/billingRecords'
interface EstimateRow {
  /** Translation key. */
  label: TextKey
  /**
   * Undefined where the estimate has no such figure; 0 is a real amount and is kept.
   */
  amount?: number
}

export function estimateRows(estimate: PriceEstimate | undefined, addsVat: boolean): { parts: EstimateRow[]; total?: number } {
  // Fees go by their position in the list, so [60, 0] fills the first two fee rows and leaves the
  // third without an amount. With no estimate the labels still come, with undefined amounts.
  // addsVat switches the extra row and the total together: 1174 without the 200, 1374 with it.
  const { salePrice, vatCharge, vatSalesCharge, total, totalSalesVat, pricingBreakDown: fees = [] } = estimate ?? {}
  return {
    parts: [
      { label: 'pricingCalc.SalePrice', amount: salePrice },
      { label: 'pricingCalc.buyerFee', amount: fees[0]?.totalPrice },
      { label: 'pricingCalc.internetBidFee', amount: fees[1]?.totalPrice },
      { label: 'pricingCalc.lotRetFee', amount: fees[2]?.totalPrice },
      { label: 'pricingCalc.vatCharges', amount: vatCharge },
      ...(addsVat ? [{ label: 'pricingCalc.vatChargesSLP', amount: vatSalesCharge } as const] : []),
    ],
    total: addsVat ? totalSalesVat : total,
  }
}
