import type { TextKey, TextName } from '../../i18n/textKey'
import type { SiteDefinition } from '../../site/siteDefinition'

/** One fact of a lot: who tells it, and how. */
export interface LotInfoField {
  /** Field of the lot whose value is shown, or the name of a fact with a rule of its own. */
  dataField: string
  /** Countries whose lot page shows it. */
  onPage?: readonly string[]
  /** Countries that show it on tablets alone. */
  onTablets?: readonly string[]
  /** Countries that show it in a live sale, as far as it is known there. */
  inSale?: readonly string[]
  /** Key of the label. */
  localizedLabel: TextKey
  format?: 'currency'
  hideIfEmpty?: boolean
  /** Key of the label for an engine or a transmission that the lot lacks. */
  labelWhenValueIsNo?: TextKey
  /** A second field that the rule consults. */
  supportingField?: string
  /** Opens papers of its own. */
  isReport?: boolean
  /** One of those that decide a bid. */
  decides?: boolean
}

const AMERICAN = ['US', 'CA']
const BRITISH = ['UK', 'MEA', 'IE']
const CLASSIC = [...AMERICAN, ...BRITISH]
const GLOBAL = ['DE', 'ES', 'IN']
const FINNISH = ['FI']
/** The third brand, which sells whole vehicles. */
const VYRDA = ['VY']

type InfoName = TextName<'lotdetails.lotInfo'>
type Rest = Partial<Omit<LotInfoField, 'dataField' | 'onPage' | 'inSale'>>
type Named = Rest & Pick<LotInfoField, 'localizedLabel'>

/** Many facts have a label of their own name. */
type FactArguments = [dataField: InfoName, countries: readonly string[], rest?: Rest] | [dataField: string, countries: readonly string[], rest: Named]

const row = (dataField: string, onPage: readonly string[], inSale: readonly string[], rest?: Rest): LotInfoField =>
  ({ dataField, onPage, inSale, localizedLabel: `lotdetails.lotInfo.${dataField as InfoName}`, ...rest })

/** A fact that page and live sale tell in the same countries. */
const both = (...[dataField, countries, rest]: FactArguments) => row(dataField, countries, countries, rest)
const page = (...[dataField, countries, rest]: FactArguments) => row(dataField, countries, [], rest)
const sale = (...[dataField, countries, rest]: FactArguments) => row(dataField, [], countries, rest)
const report = (...fact: FactArguments): LotInfoField => ({ ...page(...fact), isReport: true })

const label = (name: InfoName): Named => ({ localizedLabel: `lotdetails.lotInfo.${name}` })
const optional: Rest = { hideIfEmpty: true }
const money: Rest = { format: 'currency' }
const engine: Named = { ...label('enginetype'), labelWhenValueIsNo: 'lotdetails.lotInfo.hasEngine' }
const transmission: Named = { ...label('transmission'), labelWhenValueIsNo: 'lotdetails.lotInfo.hasTransmission' }
const seller: Rest = { hideIfEmpty: true, supportingField: 'sellerNumber' }

const DECIDING_FIELDS: readonly LotInfoField[] = [
  both('announcements', VYRDA, optional),
  both('primaryDamage', [...CLASSIC, ...GLOBAL, ...FINNISH]),
  both('secDamage', [...CLASSIC, ...GLOBAL]),
  both('secDamage', FINNISH, optional),

  both('odometer', [...CLASSIC, ...GLOBAL, ...VYRDA], { localizedLabel: 'lotdetails.odometer' }),
  both('odometer', FINNISH, label('meterReadout')),

  both('ownershipDoc', AMERICAN, { localizedLabel: 'lotdetails.ownershipDocType' }),
  both('category', BRITISH),
  both('lotDocument', GLOBAL),
  both('saleTerm', FINNISH),
  both('firstRegistrationDate', GLOBAL, { localizedLabel: 'lotdetails.firstRegDate' }),
  both('lotYear', FINNISH, label('registrationYear')),

  both('lotSaleHighlights', [...CLASSIC, ...GLOBAL, ...FINNISH, ...VYRDA], label('highlights')),

  both('keys', [...CLASSIC, ...GLOBAL, ...VYRDA]),
  both('totalKeys', FINNISH, label('numberOfKeys')),

  both('estRetailValue', CLASSIC, { ...money, localizedLabel: 'lotdetails.estRetailValue' }),
  both('estRetailValue', GLOBAL, { ...money, ...label('retailValue') }),
  page('repairEst', ['CA'], { ...money, localizedLabel: 'lotdetails.repairEst' }),
  row('repairEst', [...GLOBAL, 'IE'], ['DE', 'ES'], { ...money, localizedLabel: 'lotdetailsInfo.repairEst' }),
  both('blackbook_value', VYRDA),
]

const OTHER_FIELDS: readonly LotInfoField[] = [
  both('sellerName', CLASSIC, seller),
  both('sellerNameVy', VYRDA, seller),
  both('sellerType', BRITISH, optional),
  page('sellerSourceVy', VYRDA, label('sellerType')),

  both('vattosale', BRITISH),
  both('vat', GLOBAL, { localizedLabel: 'lotdetails.vatEligible' }),
  both('taxRate', FINNISH),
  page('auctionHostName', [...CLASSIC, ...GLOBAL], { localizedLabel: 'global.saleYardName' }),
  sale('yardName', [...CLASSIC, ...GLOBAL, ...FINNISH, ...VYRDA], { localizedLabel: 'lotdetails.location' }),
  sale('gridRow', AMERICAN),
  row('subLotLocation', CLASSIC, [...CLASSIC, 'IN'], { ...label('sublot'), ...optional }),

  both('vin_copy', [...CLASSIC, ...GLOBAL, ...VYRDA], label('vin')),
  both('vin', FINNISH, optional),
  row('vehicleRegistrationNumber', ['UK'], BRITISH, { ...label('VRNYearCode'), onTablets: ['IE', 'MEA'] }),
  both('series', VYRDA),
  both('modelSpecifier', FINNISH),
  page('modelGeneration', FINNISH),
  page('partnerProductID', FINNISH),
  row('engine', [...CLASSIC, ...GLOBAL, ...FINNISH], [], engine),
  both('engine', VYRDA, label('enginetype')),
  both('engineOutput', [...GLOBAL, ...FINNISH]),
  page('engineDisplacement', GLOBAL),
  both('engineDisplacement', FINNISH, label('engineCapacity')),
  page('transmission', AMERICAN, transmission),
  both('transmission', BRITISH, transmission),
  both('transmission', [...GLOBAL, ...FINNISH, ...VYRDA]),
  both('bodyStyle', [...CLASSIC, ...GLOBAL, ...FINNISH, ...VYRDA]),
  row('drive', [...CLASSIC, ...GLOBAL, ...FINNISH, ...VYRDA], [...CLASSIC, ...FINNISH, ...VYRDA]),
  both('fuel', [...CLASSIC, ...GLOBAL, ...FINNISH, ...VYRDA]),
  both('color', [...AMERICAN, ...VYRDA]),
  both('color', [...BRITISH, ...GLOBAL, ...FINNISH], label('colour')),
  row('cylinder', [...AMERICAN, ...GLOBAL, ...VYRDA], [...CLASSIC, ...VYRDA], label('cylinders')),
  page('vehicleTypeDesc', AMERICAN, { localizedLabel: 'finder.form.vehicle' }),
  both('vehicleTypeDesc', FINNISH, label('vehicleType')),
  row('euroNorm', GLOBAL, ['DE', 'IN']),
  row('co2emission', GLOBAL, ['DE']),
  page('grossWeight', GLOBAL),
  page('airbagsDeployed', ['DE', 'ES']),
  both('interiorType', VYRDA),
  both('navigation', VYRDA),
  page('has_owner_manual', VYRDA),
  sale('ownerManual', VYRDA, label('has_owner_manual')),
  page('serviceBook', ['DE', 'ES']),
  both('serviceBook', FINNISH, label('serviceManual')),
  both('secondTireSet', FINNISH),
  both('dismantler', FINNISH),
  both('equipment', FINNISH),
  page('isInsuranceSeller', AMERICAN, label('totalLoss')),
  both('notes', [...AMERICAN, ...VYRDA]),
  page('notes', BRITISH, label('v5notes')),
  sale('specialNotes', BRITISH),
  row('additionalInfo', [...BRITISH, ...GLOBAL, ...FINNISH], BRITISH),
  // The sale asks for its text when somebody wants to read it.
  sale('additionalInfoGstack', [...GLOBAL, ...FINNISH], label('additionalInfo')),
  page('lastUpdated', [...AMERICAN, ...VYRDA]),

  both('condition_report_grade', VYRDA),
  report('vehicleHistory', [...AMERICAN, ...VYRDA], { localizedLabel: 'global.autoCheck' }),
  report('CR', ['US', 'CA', 'UK', 'IE']),
  report('moreInformation', ['US', 'CA', 'UK'], label('yesNoConditionReport')),
  report('testReport', CLASSIC, optional),
  report('buildSheets', ['US'], { ...optional, onTablets: GLOBAL }),
  report('additionalPhotos', ['US'], optional),
  report('document_url', ['DE', 'ES'], { ...label('downloadPdf'), ...optional }),
]

/** What is told of a lot, in the one order of all sites. */
const LOT_INFO_FIELDS = [...DECIDING_FIELDS.map((field) => ({ ...field, decides: true })), ...OTHER_FIELDS]

/** The facts that a site tells at a place, in order. */
export function fieldsOfSite({ countryCode = '', sellsByGrade }: SiteDefinition, place: 'page' | 'tablet' | 'sale'): LotInfoField[] {
  const code = sellsByGrade ? VYRDA[0] : countryCode
  return LOT_INFO_FIELDS.filter(({ onPage, onTablets, inSale }) =>
    place === 'sale' ? inSale?.includes(code) : onPage?.includes(code) || (place === 'tablet' && onTablets?.includes(code)))
}
