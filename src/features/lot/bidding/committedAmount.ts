import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { LotRecord } from '../../../lots/lotRecord'
import { appStateStore } from '../../../state/appStateStore'

/** Tax comes on top of whatever is bid. */
export const isTaxed = ({ vatTosale }: LotRecord): boolean =>
  vatTosale === 'Yes' && Boolean(appStateStore.getState().siteConfig.enableVatDisplay)

/** An amount that the member is about to commit to, and on which tax may come. */
export function committedAmountText(amount: number, lot: LotRecord): string {
  const text = amountText(amount, lot.currencyCode)
  return isTaxed(lot) ? `${text} ${i18n.translate('bidding.addVAT')}` : text
}
