/*
 * Describes facts as plain data: each entry ties a label to the name of a data field, the
 * countries it is meant for and a sortNumber. Nothing is computed here, so a change of an entry
 * reaches whoever reads the list. The entries stand in rising sortNumber, but the numbers are no
 * indexes: Highlights and Color share 6, and none has 15. Nor does dataField identify an entry,
 * since VIN and View Report both name vin_copy; a search by it has to reckon with two hits.
 */
import type { LotInfoField } from './lotInfoField'

/**
 * One array shared by the entries that name it, so a code added here widens them all at once.
 * Entries that spell out ['US'], such as Transmission and Black Book Value, stay as they are and
 * need their own edit. Since the entries hold the same array and not copies, changing it at run
 * time would change them together as well.
 */
const AMERICAN = ['US', 'CA']

/** Facts of a lot on the third brand's site. */
export const VYRDA_LOT_INFO_FIELDS: readonly LotInfoField[] = [
  {
    label: 'Announcements', dataField: 'announcements', countryCodes: ['US'], sortNumber: 0,
    localizedLabel: 'lotdetails.lotInfo.announcements', hideIfEmpty: true, newLine: true,
  },
  {
    label: 'Series', dataField: 'series', countryCodes: AMERICAN, sortNumber: 1,
    localizedLabel: 'lotdetails.lotInfo.series',
  },
  {
    label: 'VIN', dataField: 'vin_copy', countryCodes: AMERICAN, sortNumber: 2,
    localizedLabel: 'lotdetails.lotInfo.vin',
  },
  {
    label: 'Seller Name', dataField: 'sellerNameVy', countryCodes: AMERICAN, sortNumber: 3,
    localizedLabel: 'lotdetails.lotInfo.sellerNameVy', supportingField: 'sellerNumber',
  },
  {
    label: 'Seller Type', dataField: 'sellerSourceVy', countryCodes: AMERICAN, sortNumber: 4,
    localizedLabel: 'lotdetails.lotInfo.sellerType',
  },
  { label: 'Body Style', dataField: 'bodyStyle', countryCodes: AMERICAN, sortNumber: 5 },
  {
    label: 'Highlights', dataField: 'lotSaleHighlights', countryCodes: AMERICAN, sortNumber: 6,
    localizedLabel: 'lotdetails.lotInfo.highlights',
  },
  { label: 'Color', dataField: 'color', countryCodes: AMERICAN, sortNumber: 6 },
  {
    label: 'Engine Type', dataField: 'engine', countryCodes: AMERICAN, sortNumber: 7,
    localizedLabel: 'lotdetails.lotInfo.enginetype',
  },
  {
    label: 'Cylinders', dataField: 'cylinder', countryCodes: AMERICAN, sortNumber: 8,
    localizedLabel: 'lotdetails.lotInfo.cylinders',
  },
  {
    label: 'Transmission', dataField: 'transmission', countryCodes: ['US'], sortNumber: 9,
    localizedLabel: 'lotdetails.lotInfo.transmission',
  },
  { label: 'Drive', dataField: 'drive', countryCodes: AMERICAN, sortNumber: 10 },
  { label: 'Fuel', dataField: 'fuel', countryCodes: AMERICAN, sortNumber: 11 },
  { label: 'Keys', dataField: 'keys', countryCodes: AMERICAN, sortNumber: 12 },
  {
    label: 'Interior Type', dataField: 'interiorType', countryCodes: AMERICAN, sortNumber: 13,
    localizedLabel: 'lotdetails.lotInfo.interiorType',
  },
  {
    label: 'Navigation', dataField: 'navigation', countryCodes: AMERICAN, sortNumber: 14,
    localizedLabel: 'lotdetails.lotInfo.navigation',
  },
  {
    label: 'Owners Manual', dataField: 'has_owner_manual', countryCodes: AMERICAN, sortNumber: 16,
    localizedLabel: 'lotdetails.lotInfo.has_owner_manual',
  },
  {
    label: 'Notes', dataField: 'notes', countryCodes: AMERICAN, sortNumber: 17,
    localizedLabel: 'lotdetails.lotInfo.notes',
  },
  {
    label: 'VadoZedaz', dataField: 'condition_report_grade', countryCodes: ['US'], sortNumber: 18,
    localizedLabel: 'lotdetails.lotInfo.condition_report_grade',
  },
  { label: 'View Report', dataField: 'vin_copy', countryCodes: AMERICAN, sortNumber: 19 },
  {
    label: 'Black Book Value', dataField: 'blackbook_value', countryCodes: ['US'], sortNumber: 20,
    localizedLabel: 'lotdetails.lotInfo.blackbook_value',
  },
  {
    label: 'Last Updated', dataField: 'lastUpdated', countryCodes: ['US'], sortNumber: 21,
    localizedLabel: 'lotdetails.lotInfo.lastUpdated',
  },
]
