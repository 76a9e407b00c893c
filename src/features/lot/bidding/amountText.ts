import { currencyFormat } from '../../../i18n/currencyFormat'
import { i18n } from '../../../i18n/i18n'
import { inOwnOrder } from '../../../i18n/inOwnOrder'
import { appStateStore } from '../../../state/appStateStore'
import type { LotRecord } from '../lotRecord'

/** "$12,500 USD": an amount that nobody takes for one in another currency. */
export function amountText(amount: number | undefined, { currencyCode }: LotRecord): string {
  if (amount === undefined) return ''
  return inOwnOrder(`${i18n.formatCurrency(amount, currencyCode)} ${currencyFormat.specialCodes(currencyCode, true)}`.trim())
}

/** Tax comes on top of whatever is bid. */
export const isTaxed = ({ vatTosale }: LotRecord): boolean =>
  vatTosale === 'Yes' && Boolean(appStateStore.getState().siteConfig.enableVatDisplay)

/** The same for an amount that the member is about to commit to, and on which tax may come. */
export function committedAmountText(amount: number, lot: LotRecord): string {
  const text = amountText(amount, lot)
  return isTaxed(lot) ? `${text} ${i18n.translate('bidding.addVAT')}` : text
}
