import type { TextKey } from '../i18n/textKey'
import type { SiteCode } from '../site/siteDefinition'

const EXPLAINED_STATUSES: Record<string, TextKey> = {
  MINIMUMBID: 'saleStatus.minimumBid',
  ONAPPROVAL: 'saleStatus.onApproval',
  PURESALE: 'saleStatus.pureSale',
}

/** Terms that differ by site. */
const SITE_VARIANTS: Record<string, Partial<Record<SiteCode, TextKey>> | undefined> = {
  MINIMUMBID: { QXVLUK: 'saleStatus.minimumBidUK', QXVLMEA: 'saleStatus.minimumBidMEA', QXVLDE: 'saleStatus.minimumBidDe' },
  ONAPPROVAL: { QXVLMEA: 'saleStatus.onApprovalMEA' },
}

/** Key of the text that explains on what terms a lot is sold; none where the status says everything. */
export const saleStatusExplanation = (saleStatus = '', siteCode?: SiteCode): TextKey | undefined =>
  (siteCode && SITE_VARIANTS[saleStatus]?.[siteCode]) ?? EXPLAINED_STATUSES[saleStatus]
