import type { LotRecord } from '../../lots/lotRecord'
import { SITE_CODES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'

/** British members learn nothing of a sale in which they did not take part. */
export const hidesSale = ({ bidState, bidStatus, saleStatus }: LotRecord, { siteCode }: SiteDefinition): boolean =>
  siteCode === SITE_CODES.QXVLUK && bidState === 'SOLDLOT' && bidStatus === 'NEVERBID' && saleStatus !== 'ONAPPROVAL'
