import { commonUtils } from '../../../i18n/commonUtils'
import { i18n } from '../../../i18n/i18n'
import countryNames from './countryNames.json'
import regionNames from './regionNames.json'

const COUNTRY_NAMES: Readonly<Record<string, string | undefined>> = countryNames
/** By the code of the region and that of its country. */
const REGION_NAMES: Readonly<Record<string, string | undefined>> = regionNames

const LONGEST_NAME = 9
const TOLD_BY_REGION = ['USA', 'CAN']
/** Their regions are told to members alone. */
const TOLD_TO_MEMBERS = ['IND', 'ESP', 'DEU']

/** Where a bidder is at home, as briefly as the ring needs it: to neighbours the region, to others the country. */
export function getBidderLocation(region: string, country: string, viewerCountry: string, showRegion: boolean): string {
  const isNeighbour = viewerCountry === country
  const isByRegion = isNeighbour && (TOLD_BY_REGION.includes(country) || (showRegion && TOLD_TO_MEMBERS.includes(country)))
  const name = isByRegion ? REGION_NAMES[region + country] : COUNTRY_NAMES[country]
  if (name) return commonUtils.truncateText(isByRegion ? i18n.regionName(name) : i18n.trServiceData(name), LONGEST_NAME)
  return isByRegion ? '' : i18n.translate('New Buyer')
}

/** Key of the flag: that of the region for Americans and Canadians among themselves, else that of the country. */
export const getBidderFlag = (region: string, country: string, viewerCountry: string): string =>
  TOLD_BY_REGION.includes(country) && viewerCountry === country ? region.toUpperCase() + country : country
