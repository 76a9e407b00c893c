/*
 * Tables that say which facts of a lot become rows, under which label, for which countries and
 * with which sort number. Rows are made by fact, or by info where the label lies under
 * lotdetails.lotInfo. The code in liveLotRows.ts picks one table for the site, hands it to
 * fieldsOfSite with the country code, and reads the values by dataField. One dataField may stand
 * several times in a table under different labels, as long as the countries differ.
 */
import type { TextKey, TextName } from '../../../i18n/textKey'
import type { LotInfoField } from '../../lot/facts/lotInfoField'

const AMERICAN = ['US', 'CA']
const BRITISH = ['UK', 'MEA', 'IE']
/**
 * Five codes: US, CA, UK, MEA and IE. A country added to either list above also enters every row
 * marked CLASSIC.
 */
const CLASSIC = [...AMERICAN, ...BRITISH]
/**
 * Some rows below name DE and ES by themselves because IN does not have them; a code added here
 * does not reach those rows.
 */
const GLOBAL = ['IN', 'DE', 'ES']
const FINNISH = ['FI']

/**
 * A row may set only these three. The spread in fact comes last, so a wider type would let a row
 * overwrite its own label or countries.
 */
type Rest = Partial<Pick<LotInfoField, 'format' | 'hideIfEmpty' | 'newLine'>>

/**
 * The key goes in twice; rowsOf translates localizedLabel.
 */
const fact = (sortNumber: number, dataField: string, localizedLabel: TextKey, countryCodes: string[], rest: Rest = {}): LotInfoField =>
  ({ label: localizedLabel, dataField, localizedLabel, countryCodes, sortNumber, ...rest })

/**
 * Names that complete a key after lotdetails.lotInfo, so that a misspelt label does not compile.
 */
type InfoName = TextName<'lotdetails.lotInfo'>

/** The rest of a key that most labels begin with; many are called like the field itself. */
function info(sortNumber: number, dataField: InfoName, countryCodes: string[]): LotInfoField
/**
 * The label's name has to be given when the field is called differently, or when rest follows.
 * 'color' with 'colour' gives the label lotdetails.lotInfo.colour, while value and rule are still
 * looked up under color.
 */
function info(sortNumber: number, dataField: string, countryCodes: string[], name: InfoName, rest?: Rest): LotInfoField
/**
 * The cast holds because of the first overload: name can be left out only if dataField is an
 * InfoName itself, as with highlights, which gives lotdetails.lotInfo.highlights.
 */
function info(sortNumber: number, dataField: string, countryCodes: string[], name = dataField as InfoName, rest?: Rest) {
  return fact(sortNumber, dataField, `lotdetails.lotInfo.${name}`, countryCodes, rest)
}

/**
 * Sends the value down the currency branch of valuesOf, ahead of any rule; zero or something that
 * is no number then gives no row.
 */
const money: Rest = { format: 'currency' }
const optional: Rest = { hideIfEmpty: true }

/**
 * For sites that are neither on the global stack nor sell by grade. The rows are not written in
 * the order of their numbers: odometer with 4 stands before docType with 3. Numbers may be shared,
 * as 7 is by sellerName, sellerType and primaryDamage. docType and color stand twice, with one
 * label for the American codes and one for the British.
 */
export const LIVE_LOT_INFO_FIELDS: readonly LotInfoField[] = [
  fact(4, 'odometer', 'lotdetails.odometer', CLASSIC),
  fact(11, 'retailValue', 'lotdetails.estRetailValue', CLASSIC, money),
  info(5, 'highlights', CLASSIC),
  info(5, 'subLot', [...CLASSIC, 'IN'], 'sublot', optional),
  info(7, 'sellerName', CLASSIC, 'sellerName', optional),
  info(7, 'sellerType', BRITISH, 'sellerType', optional),
  info(3, 'docType', AMERICAN),
  fact(3, 'docType', 'lotdetails.category', BRITISH),
  info(6, 'gridRow', AMERICAN),
  info(7, 'primaryDamage', CLASSIC),
  info(8, 'secondaryDamage', CLASSIC),
  info(13, 'vin', CLASSIC),
  info(12, 'vrn', BRITISH, 'VRNYearCode'),
  info(10, 'bodyStyle', CLASSIC),
  info(15, 'color', AMERICAN),
  info(15, 'color', BRITISH, 'colour'),
  info(16, 'drive', CLASSIC),
  info(17, 'cylinders', CLASSIC),
  info(18, 'transmission', BRITISH),
  info(19, 'fuel', CLASSIC),
  info(20, 'keys', CLASSIC),
  info(21, 'vat', BRITISH, 'vattosale'),
  info(25, 'notes', AMERICAN),
  info(26, 'specialNotes', BRITISH),
  info(28, 'additionalInfo', BRITISH),
]

/**
 * For sites on the global stack. These are two lists in one: the Finnish rows count from 1 to 24
 * by themselves, and their numbers may repeat those above because no row names FI together with
 * another country. Above, 9 belongs to retailValue and also to euronorm in IN and DE, or to
 * repairValue in ES.
 */
export const GS_LIVE_LOT_INFO_FIELDS: readonly LotInfoField[] = [
  fact(1, 'yard', 'lotdetailsInfo.PhysicalYard', GLOBAL),
  info(2, 'firstRegistrationDate', GLOBAL),
  info(3, 'highlights', GLOBAL),
  info(4, 'odometer', GLOBAL),
  info(7, 'primaryDamage', GLOBAL),
  info(8, 'secondaryDamage', GLOBAL),
  info(9, 'retailValue', GLOBAL, 'retailValue', money),
  info(13, 'vin', GLOBAL),
  info(9, 'euronorm', ['IN', 'DE'], 'euroNorm'),
  fact(9, 'repairValue', 'lotdetails.repairEst', ['ES'], money),
  info(10, 'bodyStyle', GLOBAL),
  info(15, 'color', GLOBAL),
  info(13, 'enginepower', GLOBAL),
  info(14, 'co2emission', ['DE']),
  info(18, 'transmission', GLOBAL),
  info(19, 'fuel', GLOBAL),
  info(23, 'keys', ['IN', 'ES']),
  info(22, 'vat', GLOBAL),
  info(23, 'docType', GLOBAL),
  info(24, 'additionalInfoGstack', GLOBAL, 'additionalInfo'),

  fact(1, 'yardName', 'global.location', FINNISH),
  info(2, 'firstRegistrationDate', FINNISH, 'registrationYear'),
  info(3, 'odometer', FINNISH, 'meterReadout'),
  info(4, 'fuel', FINNISH),
  info(5, 'vin', FINNISH),
  info(6, 'lotSaleCondition', FINNISH, 'saleTerm'),
  info(7, 'highlights', FINNISH),
  info(8, 'cubicCapacity', FINNISH, 'engineCapacity'),
  info(9, 'drive', FINNISH, 'driveType'),
  info(10, 'itemType', FINNISH, 'vehicleType'),
  info(11, 'primaryDamage', FINNISH),
  info(12, 'secondaryDamage', FINNISH),
  info(13, 'enginepower', FINNISH, 'enginePower'),
  info(14, 'bodyStyle', FINNISH),
  info(15, 'color', FINNISH),
  info(16, 'transmission', FINNISH),
  info(17, 'additionalInfoGstack', FINNISH, 'additionalInfo'),
  info(18, 'dismantlerFlag', FINNISH, 'dismantlerLot'),
  info(19, 'taxationPolicy', FINNISH, 'taxRate'),
  info(20, 'hasServiceManual', FINNISH, 'serviceManual'),
  info(21, 'modelDescription', FINNISH, 'modelSpecifier'),
  info(22, 'numberOfKeys', FINNISH),
  info(23, 'equipment', FINNISH),
  info(24, 'hasSpareTire', FINNISH, 'secondTireSet'),
]

/**
 * For sites that sell by grade. announcements, condition_report_grade and blackbook_value get
 * their values from the entries of the same name in RULES, so a dataField renamed here without its
 * rule falls back to a plain lookup in the lot's facts. Those three rules also give nothing unless
 * the site switches them on under lotdetails.lotinfo.
 */
export const DEZUVI_LIVE_LOT_INFO_FIELDS: readonly LotInfoField[] = [
  info(0, 'announcements', AMERICAN, 'announcements', { hideIfEmpty: true, newLine: true }),
  info(1, 'series', AMERICAN),
  info(2, 'bodyStyle', AMERICAN),
  info(3, 'color', AMERICAN),
  info(4, 'engine', AMERICAN),
  info(5, 'highlights', AMERICAN),
  info(6, 'lotSeller', AMERICAN, 'sellerNameVy'),
  info(7, 'cylinders', AMERICAN),
  info(8, 'transmission', AMERICAN),
  info(9, 'drive', AMERICAN),
  info(10, 'fuel', AMERICAN),
  info(11, 'keys', AMERICAN),
  info(12, 'interiorType', AMERICAN),
  info(16, 'notes', AMERICAN),
  info(17, 'condition_report_grade', AMERICAN),
  info(18, 'blackbook_value', AMERICAN),
]

/** The third brand's, in place of the other sites' below. */
export const DEZUVI_BRIEF_FIELDS: readonly LotInfoField[] = [
  fact(0, 'physicalYardName', 'lotdetails.location', AMERICAN),
  info(1, 'viewAnnouncements', AMERICAN, 'announcements'),
  fact(2, 'odometer', 'lotdetails.odometer', AMERICAN),
  info(3, 'lotSeller', AMERICAN, 'sellerNameVy'),
  info(4, 'vin', AMERICAN),
  info(5, 'condition_report_grade', AMERICAN),
  info(6, 'blackbook_value', AMERICAN),
  info(7, 'series', AMERICAN),
  info(8, 'bodyStyle', AMERICAN),
  info(9, 'color', AMERICAN),
  info(10, 'engine', AMERICAN),
  info(11, 'cylinders', AMERICAN),
  info(12, 'transmission', AMERICAN),
  info(13, 'drive', AMERICAN),
  info(14, 'fuel', AMERICAN),
  info(15, 'keys', AMERICAN),
  info(16, 'interiorType', AMERICAN),
  info(17, 'navigation', AMERICAN),
  info(18, 'has_owner_manual', AMERICAN),
  info(19, 'notes', AMERICAN),
]

/** What is read at a glance beside the bidding, in this order. */
export const BRIEF_FIELDS: readonly LotInfoField[] = [
  fact(1, 'odometer', 'lotdetails.odometer', [...CLASSIC, ...GLOBAL]),
  info(1, 'odometer', FINNISH, 'meterReadout'),
  info(2, 'primaryDamage', [...CLASSIC, ...GLOBAL, ...FINNISH]),
  fact(3, 'retailValue', 'lotdetails.estRetailValue', CLASSIC, money),
  fact(3, 'retailValue', 'lotdetails.pav', GLOBAL, money),
  fact(4, 'docType', 'lotdetails.ownershipDocType', AMERICAN),
  fact(4, 'docType', 'lotdetails.category', BRITISH),
  fact(4, 'firstRegistrationDate', 'lotdetails.firstRegDate', GLOBAL),
  info(4, 'lotSaleCondition', FINNISH, 'saleTerm'),
  fact(4, 'repairEst', 'lotdetailsInfo.repairEst', ['DE', 'ES'], money),
  fact(5, 'physicalYardName', 'lotdetails.location', [...CLASSIC, ...GLOBAL, ...FINNISH]),
  info(6, 'vat', BRITISH, 'vattosale'),
  fact(6, 'vat', 'lotdetails.vatEligible', GLOBAL),
  info(6, 'taxationPolicy', FINNISH, 'taxRate'),
  info(7, 'secondaryDamage', [...CLASSIC, ...GLOBAL, ...FINNISH]),
  info(8, 'keys', [...CLASSIC, 'DE', 'ES']),
  info(9, 'fuel', [...CLASSIC, 'DE', 'ES', ...FINNISH]),
  info(10, 'drive', CLASSIC),
  info(10, 'transmission', ['DE', 'ES']),
  info(11, 'engineOutput', ['DE', 'ES']),
  info(12, 'bodyStyle', [...CLASSIC, 'DE', 'ES']),
  info(12, 'itemType', FINNISH, 'vehicleType'),
  info(13, 'color', [...AMERICAN, 'DE', 'ES', ...FINNISH]),
  info(13, 'color', BRITISH, 'colour'),
  info(14, 'cylinders', CLASSIC),
  info(15, 'vin', [...CLASSIC, 'DE', 'ES', ...FINNISH]),
  info(16, 'vrn', BRITISH, 'VRNYearCode'),
  info(17, 'docType', ['DE', 'ES']),
  info(17, 'notes', AMERICAN),
  info(17, 'specialNotes', BRITISH),
  info(18, 'hasServiceManual', FINNISH, 'serviceManual'),
  info(19, 'hasSpareTire', FINNISH, 'secondTireSet'),
]
