import type { LotRecord } from '../../lots/lotRecord'
import type { SiteDefinition } from '../../site/siteDefinition'

/** On some sites members learn nothing of a sale in which they did not take part. */
export const hidesSale = ({ bidState, bidStatus, saleStatus }: LotRecord, { hidesSalesOfOthers }: SiteDefinition): boolean =>
  Boolean(hidesSalesOfOthers) && bidState === 'SOLDLOT' && bidStatus === 'NEVERBID' && saleStatus !== 'ONAPPROVAL'
