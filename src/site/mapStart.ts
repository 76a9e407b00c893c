import type { SiteDefinition } from './siteDefinition'

/** Their yards lie close together. */
const SMALL_COUNTRIES: SiteDefinition['siteCode'][] = ['QXVLDE', 'QXVLES', 'QXVLFI', 'QXVLIE', 'QXVLMEA', 'QXVLUK']

/** Where the maps of a site open, and how many degrees they show. */
export const mapStart = ({ siteCode, defaultLocationLatitude = 0, defaultLocationLongitude = 0 }: SiteDefinition) => ({
  centre: { latitude: defaultLocationLatitude, longitude: defaultLocationLongitude },
  span: SMALL_COUNTRIES.includes(siteCode) ? 15 : 40,
})
