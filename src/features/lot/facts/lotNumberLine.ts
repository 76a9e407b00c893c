import { commonUtils } from '../../../i18n/commonUtils'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { SiteDefinition } from '../../../site/siteDefinition'

interface LotNumberLine {
  /** Where the lot stands; leads to the place. */
  yard?: string
  /** Lots outside of a yard may have a place of their own in its stead. */
  subLotLocation?: string
  /** Lane, item and row of the sale. */
  sale?: string
}

/** What follows the number of a lot. On tablets lots of the Middle East name their row wherever they are shown. */
export function lotNumberLine(lot: LotRecord, site: SiteDefinition, isHidden: boolean, isTablet = false): LotNumberLine {
  if (isHidden) return {}
  const isAcrossBorder = site.hidesAmericanYards && lot.lotCountry === 'USA'
  const hasNoYard = lot.lotIconCodes?.includes('ZRN') || isAcrossBorder
  const subLotLocation = site.namesPlacesOutsideYards && !hasNoYard ? lot.subLotLocation : undefined
  const namesRow = !site.hideRowLocation || (isTablet && commonUtils.isMEAYard(lot.siteCode))
  const place = [lot.auctionLane, lot.auctionAssignmentNumber, ...(namesRow ? [lot.gridRow] : [])]
  return {
    yard: hasNoYard ? undefined : subLotLocation ? subLotLocation.split('\n')[0] : lot.yardName,
    subLotLocation,
    sale: place.some(Boolean) ? place.map((part) => part || '-').join('/') : undefined,
  }
}

function offsiteAddress({ offsiteLotDetails: place }: LotRecord): string {
  if (!place) return ''
  const city = [place.locationCity, place.locationState].filter(Boolean).join(', ')
  return [
    place.locationName,
    place.locationAddress1,
    place.locationAddress2,
    [city, place.locationZip1, place.locationZip2].filter(Boolean).join(' '),
  ]
    .filter(Boolean)
    .join('\n')
}

/** Marks a lot that does not stand in the yard, and says where it is. */
export function lotPlaceTag(lot: LotRecord, { namesPlacesOutsideYards }: SiteDefinition) {
  if (namesPlacesOutsideYards) return undefined
  if (lot.sublotFlag) {
    return {
      label: i18n.translate('lotdetails.lotInfo.subLotHead'),
      title: i18n.translate('lotdetails.lotInfo.sublot'),
      message: `${lot.subLotLocation ?? ''}\n\n${i18n.translate('lotdetails.lotInfo.subLotText')}`.trim(),
    }
  }
  if (!lot.offsiteFlag || lot.kivoAppUser) return undefined
  return {
    label: i18n.translate('lotdetails.lotInfo.offsiteHead'),
    title: i18n.translate('lotdetails.lotInfo.pickup.locationDetails'),
    message: `${offsiteAddress(lot)}\n\n${i18n.translate('buyerpickup.offsite')}`.trim(),
  }
}
