import type { LotRecord } from '../../lots/lotRecord'
import type { SiteDefinition } from '../../site/siteDefinition'

/** On some sites nobody learns anything of a sale in which he did not take part: the page says that the lot is sold, and no more. */
export const hidesSale = ({ bidState, bidStatus, saleStatus }: LotRecord, { hidesSalesOfOthers }: SiteDefinition): boolean =>
  Boolean(hidesSalesOfOthers) && bidState === 'SOLDLOT' && bidStatus === 'NEVERBID' && saleStatus !== 'ONAPPROVAL'
