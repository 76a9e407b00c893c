import type { TextKey } from '../../../i18n/textKey'
/** One row of a table of lot facts. */
export interface LotInfoField {
  /** English name; it tells rows apart that share a data field, and is never shown. */
  label: string
  /** Field of the lot whose value the row shows, or the name of a row with a rule of its own. */
  dataField: string
  /** Sites that show the row, by their country. */
  countryCodes: readonly string[]
  /** Position; rows with equal numbers keep the order of the table. */
  sortNumber: number
  /** Key of the label; without it "lotdetails.lotInfo." and the data field. */
  localizedLabel?: TextKey
  format?: 'currency' | 'number'
  hideIfEmpty?: boolean
  /** Key of the label for an engine or a transmission that the lot lacks. */
  labelWhenValueIsNo?: TextKey
  /** A second field that the row's rule consults. */
  supportingField?: string
  /** The value stands under its label. */
  newLine?: boolean
}

/** The rows of a site, in the order in which they are shown. */
export const fieldsOfSite = (table: readonly LotInfoField[], countryCode: string | undefined): LotInfoField[] =>
  table
    .filter(({ countryCodes }) => countryCode && countryCodes.includes(countryCode))
    .sort((a, b) => a.sortNumber - b.sortNumber)
