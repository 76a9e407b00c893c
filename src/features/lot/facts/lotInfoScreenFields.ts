import type { LotInfoField } from './lotInfoField'

const AMERICAN = ['US', 'CA']
const BRITISH = ['UK', 'MEA', 'IE']
const CLASSIC = [...AMERICAN, ...BRITISH]
const GLOBAL = ['DE', 'ES', 'IN']
const ALL_BUT_FINLAND = [...CLASSIC, ...GLOBAL]

/** Facts of a lot on the tablet's lot information screen, for every site but the third brand's. */
export const LOT_INFO_SCREEN_FIELDS: readonly LotInfoField[] = [
  { label: 'First Registered Date', dataField: 'firstRegistrationDate', countryCodes: GLOBAL, sortNumber: 1 },
  { label: 'VIN', dataField: 'vin', countryCodes: GLOBAL, sortNumber: 6 },
  { label: 'Ownership Title Type', dataField: 'ownershipDoc', countryCodes: AMERICAN, sortNumber: 3 },
  {
    label: 'Category', dataField: 'category', countryCodes: BRITISH, sortNumber: 3,
    localizedLabel: 'lotdetails.lotInfo.category',
  },
  {
    label: 'Odometer', dataField: 'odometer', countryCodes: CLASSIC, sortNumber: 4,
    localizedLabel: 'lotdetails.odometer', format: 'number',
  },
  {
    label: 'Odometer', dataField: 'odometer', countryCodes: GLOBAL, sortNumber: 2,
    localizedLabel: 'lotdetails.odometer', format: 'number',
  },
  {
    label: 'VRN', dataField: 'VRNYearCode', countryCodes: BRITISH, sortNumber: 5,
    localizedLabel: 'lotdetails.lotInfo.VRNYearCode', format: 'number',
  },
  {
    label: 'Highlights', dataField: 'lotSaleHighlights', countryCodes: CLASSIC, sortNumber: 6,
    localizedLabel: 'lotdetails.lotInfo.highlights',
  },
  {
    label: 'Sublot Location', dataField: 'subLotLocation', countryCodes: CLASSIC, sortNumber: 6,
    localizedLabel: 'lotdetails.lotInfo.sublot', hideIfEmpty: true,
  },
  {
    label: 'Highlights', dataField: 'lotSaleHighlights', countryCodes: GLOBAL, sortNumber: 3,
    localizedLabel: 'lotdetails.lotInfo.highlights',
  },
  {
    label: 'Seller Name', dataField: 'sellerName', countryCodes: CLASSIC, sortNumber: 7, hideIfEmpty: true,
    supportingField: 'sellerNumber',
  },
  {
    label: 'Seller Type', dataField: 'sellerType', countryCodes: BRITISH, sortNumber: 7,
    localizedLabel: 'lotdetails.lotInfo.sellerType', hideIfEmpty: true,
  },
  { label: 'Grid/Row', dataField: 'gridRow', countryCodes: AMERICAN, sortNumber: 8 },
  { label: 'Primary Damage', dataField: 'primaryDamage', countryCodes: CLASSIC, sortNumber: 9 },
  { label: 'Primary Damage', dataField: 'primaryDamage', countryCodes: GLOBAL, sortNumber: 4 },
  { label: 'Secondary Damage', dataField: 'secDamage', countryCodes: CLASSIC, sortNumber: 10 },
  { label: 'Secondary Damage', dataField: 'secDamage', countryCodes: GLOBAL, sortNumber: 5 },
  { label: 'Euronorm', dataField: 'euroNorm', countryCodes: GLOBAL, sortNumber: 11 },
  {
    label: 'Est. Retail Value', dataField: 'estRetailValue', countryCodes: CLASSIC, sortNumber: 11,
    localizedLabel: 'lotdetails.estRetailValue', format: 'currency',
  },
  {
    label: 'Est. Retail Value', dataField: 'estRetailValue', countryCodes: GLOBAL, sortNumber: 5,
    localizedLabel: 'lotdetails.lotInfo.retailValue', format: 'currency',
  },
  {
    label: 'Repair Est', dataField: 'repairEst', countryCodes: ['DE', 'IN', 'IE', 'ES'], sortNumber: 5,
    localizedLabel: 'lotdetailsInfo.repairEst', format: 'currency',
  },
  {
    label: 'VIN', dataField: 'vin_copy', countryCodes: AMERICAN, sortNumber: 13,
    localizedLabel: 'lotdetails.lotInfo.vin',
  },
  {
    label: 'VIN', dataField: 'vin_copy', countryCodes: BRITISH, sortNumber: 13,
    localizedLabel: 'lotdetails.lotInfo.vin',
  },
  { label: 'Body Style', dataField: 'bodyStyle', countryCodes: ALL_BUT_FINLAND, sortNumber: 14 },
  { label: 'Color', dataField: 'color', countryCodes: AMERICAN, sortNumber: 15 },
  {
    label: 'Colour', dataField: 'color', countryCodes: ['UK', 'IN', 'DE', 'MEA', 'IE', 'ES'], sortNumber: 15,
    localizedLabel: 'lotdetails.lotInfo.colour',
  },
  {
    label: 'Engine', dataField: 'engine', countryCodes: CLASSIC, sortNumber: 16,
    localizedLabel: 'lotdetails.lotInfo.engine', labelWhenValueIsNo: 'lotdetails.lotInfo.hasEngine',
  },
  {
    label: 'Engine', dataField: 'engine', countryCodes: GLOBAL, sortNumber: 16,
    localizedLabel: 'lotdetails.lotInfo.enginetype', labelWhenValueIsNo: 'lotdetails.lotInfo.hasEngine',
  },
  { label: 'Engine Output', dataField: 'engineOutput', countryCodes: GLOBAL, sortNumber: 17 },
  { label: 'CO2 Emission', dataField: 'co2emission', countryCodes: GLOBAL, sortNumber: 18 },
  { label: 'Engine Displacement', dataField: 'engineDisplacement', countryCodes: GLOBAL, sortNumber: 19 },
  { label: 'Drive', dataField: 'drive', countryCodes: ALL_BUT_FINLAND, sortNumber: 20 },
  {
    label: 'Cylinder', dataField: 'cylinder', countryCodes: ['US', 'CA', 'IN', 'DE', 'ES'], sortNumber: 21,
    localizedLabel: 'lotdetails.lotInfo.cylinders',
  },
  {
    label: 'Transmission', dataField: 'transmission', countryCodes: BRITISH, sortNumber: 21,
    localizedLabel: 'lotdetails.lotInfo.transmission', labelWhenValueIsNo: 'lotdetails.lotInfo.hasTransmission',
  },
  {
    label: 'Transmission', dataField: 'transmission_type', countryCodes: AMERICAN, sortNumber: 21,
    localizedLabel: 'lotdetails.lotInfo.transmission', hideIfEmpty: true,
    labelWhenValueIsNo: 'lotdetails.lotInfo.hasTransmission',
  },
  { label: 'Transmission', dataField: 'transmission', countryCodes: GLOBAL, sortNumber: 21 },
  { label: 'Fuel', dataField: 'fuel', countryCodes: ALL_BUT_FINLAND, sortNumber: 22 },
  { label: 'Keys', dataField: 'keys', countryCodes: ALL_BUT_FINLAND, sortNumber: 23 },
  {
    label: 'Airbags', dataField: 'airbagsDeployed', countryCodes: ['DE', 'ES'], sortNumber: 23,
    localizedLabel: 'lotdetails.lotInfo.airbagsDeployed',
  },
  {
    label: 'VAT Added to sale', dataField: 'vattosale', countryCodes: BRITISH, sortNumber: 24,
    localizedLabel: 'lotdetails.lotInfo.vattosale',
  },
  { label: 'Gross Weight', dataField: 'grossWeight', countryCodes: GLOBAL, sortNumber: 24 },
  {
    label: 'Value Added Tax Eligible', dataField: 'vat', countryCodes: GLOBAL, sortNumber: 25,
    localizedLabel: 'lotdetails.lotInfo.vat',
  },
  { label: 'Document', dataField: 'lotDocument', countryCodes: GLOBAL, sortNumber: 26 },
  {
    label: 'Service Book', dataField: 'serviceBook', countryCodes: ['DE', 'ES'], sortNumber: 26,
    localizedLabel: 'lotdetails.lotInfo.serviceBook',
  },
  { label: 'Additional Info', dataField: 'additionalInfo', countryCodes: GLOBAL, sortNumber: 27 },
  { label: 'Notes', dataField: 'notes', countryCodes: AMERICAN, sortNumber: 27 },
  {
    label: 'V5 Notes', dataField: 'notes', countryCodes: BRITISH, sortNumber: 27,
    localizedLabel: 'lotdetails.lotInfo.v5notes',
  },
  {
    label: 'Additional Info', dataField: 'additionalInfo', countryCodes: BRITISH, sortNumber: 28,
    localizedLabel: 'lotdetails.lotInfo.additionalInfo',
  },
  {
    label: 'Vehicle Test Report', dataField: 'testReport', countryCodes: CLASSIC, sortNumber: 29,
    localizedLabel: 'lotdetails.lotInfo.testReport', hideIfEmpty: true,
  },
  {
    label: 'Build sheets', dataField: 'buildSheets', countryCodes: ['IN', 'DE', 'ES', 'US'], sortNumber: 29,
    localizedLabel: 'lotdetails.lotInfo.buildSheets', hideIfEmpty: true,
  },
  {
    label: 'Last Updated', dataField: 'lastUpdated', countryCodes: ['US'], sortNumber: 30,
    localizedLabel: 'lotdetails.lotInfo.lastUpdated',
  },
  { label: 'View Report', dataField: 'vin_copy', countryCodes: AMERICAN, sortNumber: 31 },
  { label: 'Condition Report', dataField: 'CR', countryCodes: ['US', 'IE', 'UK'], sortNumber: 32 },
  { label: 'More Information', dataField: 'moreInformation', countryCodes: ['US'], sortNumber: 33 },
  {
    label: 'Download PDF', dataField: 'document_url', countryCodes: ['ES', 'DE'], sortNumber: 34,
    localizedLabel: 'lotdetails.lotInfo.downloadPdf', hideIfEmpty: true,
  },
  {
    label: 'Partner Product ID', dataField: 'partnerProductID', countryCodes: ['FI'], sortNumber: 1,
    localizedLabel: 'lotdetails.lotInfo.partnerProductID',
  },
  {
    label: 'Model Specifier', dataField: 'modelSpecifier', countryCodes: ['FI'], sortNumber: 2,
    localizedLabel: 'lotdetails.lotInfo.modelSpecifier',
  },
  {
    label: 'Model Generation', dataField: 'modelGeneration', countryCodes: ['FI'], sortNumber: 3,
    localizedLabel: 'lotdetails.lotInfo.modelGeneration',
  },
  {
    label: 'Registration Year', dataField: 'lotYear', countryCodes: ['FI'], sortNumber: 4,
    localizedLabel: 'lotdetails.lotInfo.registrationYear',
  },
  {
    label: 'Sale Term', dataField: 'saleTerm', countryCodes: ['FI'], sortNumber: 5,
    localizedLabel: 'lotdetails.lotInfo.saleTerm',
  },
  { label: 'Primary Damage', dataField: 'primaryDamage', countryCodes: ['FI'], sortNumber: 6 },
  { label: 'Secondary Damage', dataField: 'secDamage', countryCodes: ['FI'], sortNumber: 7 },
  {
    label: 'VIN', dataField: 'vin', countryCodes: ['FI'], sortNumber: 8, localizedLabel: 'lotdetails.lotInfo.vin',
    hideIfEmpty: true,
  },
  {
    label: 'Highlights', dataField: 'lotSaleHighlights', countryCodes: ['FI'], sortNumber: 9,
    localizedLabel: 'lotdetails.lotInfo.highlights',
  },
  {
    label: 'Vehicle Type', dataField: 'vehicleTypeDesc', countryCodes: ['FI'], sortNumber: 10,
    localizedLabel: 'lotdetails.lotInfo.vehicleType',
  },
  {
    label: 'Colour', dataField: 'color', countryCodes: ['FI'], sortNumber: 11,
    localizedLabel: 'lotdetails.lotInfo.colour',
  },
  { label: 'Body Style', dataField: 'bodyStyle', countryCodes: ['FI'], sortNumber: 12 },
  {
    label: 'Engine', dataField: 'engine', countryCodes: ['FI'], sortNumber: 13,
    localizedLabel: 'lotdetails.lotInfo.enginetype', labelWhenValueIsNo: 'lotdetails.lotInfo.hasEngine',
  },
  {
    label: 'Engine Capacity', dataField: 'engineDisplacement', countryCodes: ['FI'], sortNumber: 14,
    localizedLabel: 'lotdetails.lotInfo.engineCapacity',
  },
  {
    label: 'Engine Output', dataField: 'engineOutput', countryCodes: ['FI'], sortNumber: 15,
    localizedLabel: 'lotdetails.lotInfo.engineOutput',
  },
  { label: 'Transmission', dataField: 'transmission', countryCodes: ['FI'], sortNumber: 16 },
  { label: 'Drive', dataField: 'drive', countryCodes: ['FI'], sortNumber: 17 },
  {
    label: 'Meter Readout', dataField: 'odometer', countryCodes: ['FI'], sortNumber: 18,
    localizedLabel: 'lotdetails.lotInfo.meterReadout', format: 'number',
  },
  { label: 'Fuel', dataField: 'fuel', countryCodes: ['FI'], sortNumber: 19 },
  {
    label: 'Number of Keys', dataField: 'totalKeys', countryCodes: ['FI'], sortNumber: 20,
    localizedLabel: 'lotdetails.lotInfo.numberOfKeys',
  },
  {
    label: 'Service Manual', dataField: 'serviceBook', countryCodes: ['FI'], sortNumber: 21,
    localizedLabel: 'lotdetails.lotInfo.serviceManual',
  },
  {
    label: 'Second Tire Set', dataField: 'secondTireSet', countryCodes: ['FI'], sortNumber: 22,
    localizedLabel: 'lotdetails.lotInfo.secondTireSet',
  },
  {
    label: 'Tax Rate', dataField: 'taxRate', countryCodes: ['FI'], sortNumber: 23,
    localizedLabel: 'lotdetails.lotInfo.taxRate',
  },
  {
    label: 'Dismantler', dataField: 'dismantler', countryCodes: ['FI'], sortNumber: 24,
    localizedLabel: 'lotdetails.lotInfo.dismantler',
  },
  {
    label: 'Equipment', dataField: 'equipment', countryCodes: ['FI'], sortNumber: 25,
    localizedLabel: 'lotdetails.lotInfo.equipment',
  },
  { label: 'Additional Info', dataField: 'additionalInfo', countryCodes: ['FI'], sortNumber: 26 },
]
