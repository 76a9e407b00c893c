import { commonUtils } from '../../i18n/commonUtils'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import type { LiveLotRecord, LotFactName } from '../../services/liveLotConverter'
import type { SaleHighlight } from '../../services/lotDetailsRecords'
import { highlightsOf, type LotRecord } from '../lotRecord'
import { vehicleNumber } from '../vehicleNumber'
import { lotInfoRows, type LotInfoReader, type LotInfoRow } from './lotInfoRows'

export interface LiveLotReader extends LotInfoReader {
  /** All highlights of the site. */
  saleHighLights: readonly SaleHighlight[]
}

const VISIBLE_PLATE = 4

const isNo = (word: string) => /^no?$/i.test(word)
const flag = (word: string | undefined) => (word ? !isNo(word) : undefined)

/** Yes, no, or whatever else the seller has written. */
const answer = (word: string | undefined) =>
  word && (isNo(word) ? i18n.translate('global.no') : /^y(es)?$/i.test(word) ? i18n.translate('global.yes') : word)

/** A lot in the words of the live sale, as the lots service would have told it. */
function lotOnBlock(lot: LiveLotRecord, { site, member, saleHighLights }: LiveLotReader): LotRecord {
  const { facts } = lot
  const word = (name: LotFactName) => (facts[name] === null || facts[name] === undefined ? undefined : String(facts[name]).trim())
  const amount = (name: LotFactName) => Number(facts[name]) || undefined
  const reading = Number(word('odometer') || NaN)
  const isRead = reading > 0 || (reading === 0 && Boolean(site.saleTellsZeroMileage))
  const trust = site.odometerWithoutUnit ? undefined : word('odometerCode')
  const document = word('docType')
  const registered = word('firstRegistrationDate')
  const [size, unit] = (word('cubicCapacity') ?? '').split(' ')
  const keys = word('keys')
  const town = [word('subLotCity'), word('subLotState')].filter(Boolean).join(', ')
  return {
    lotNumber: lot.lotNumber,
    currencyCode: lot.currencyCode,
    // It is being sold right now.
    bidState: 'LIVEBID',
    saleDateString: i18n.translate('global.auctionInProgress'),
    yardName: word('physicalYardName') || lot.yardName,
    gridRow: word('gridRow'),
    subLotLocation: word('subLot') && [word('subLot'), town].filter(Boolean).join(' - '),
    primaryDamage: word('primaryDamage'),
    secDamage: word('secondaryDamage'),
    odometer: isRead ? reading : undefined,
    odometerUOM: word('odometerUOM'),
    // Where 0 stands for a meter that nobody has read, there is nothing to trust either.
    odometerReadingDesc: isRead ? trust : reading === 0 ? undefined : word('odometerReadingDesc'),
    ownershipDoc: document,
    category: document,
    lotDocument: document && i18n.trServiceData(document),
    saleTerm: word('lotSaleCondition'),
    firstRegistrationDate: registered && dateTimeUtils.getLocalDateByFormat(null, registered),
    lotYear: registered && dateTimeUtils.getLocalYearByFormat(null, registered),
    lotSaleHighlights: highlightsOf(lot.highlights, saleHighLights),
    keys: keys && i18n.translateIfKnown(`lotdetails.lotInfo.${keys}`),
    totalKeys: word('numberOfKeys'),
    estRetailValue: amount('retailValue'),
    repairEst: amount('repairEst') ?? amount('repairValue'),
    sellerName: word('sellerName'),
    sellerNameVy: word('lotSeller'),
    sellerNumber: word('sellerCode')?.split('|')[1],
    sellerType: word('sellerType'),
    vatTosale: isNo(word('vat') ?? '') ? 'No' : 'Yes',
    taxRate: word('taxationPolicy'),
    vin: vehicleNumber(word('vin'), undefined, { site, member }),
    vehicleRegistrationNumber: commonUtils.maskValue(word('vrn') ?? '', VISIBLE_PLATE),
    series: word('series'),
    modelSpecifier: word('modelDescription'),
    hasEngine: 'Yes',
    engine: word('engine'),
    engineOutput: amount('enginepower'),
    engineUOM: word('engineUOM'),
    engineDisplacement: Number.parseInt(size, 10) || undefined,
    engineDisplacementUOM: unit,
    transmission: word('transmission'),
    bodyStyle: word('bodyStyle'),
    drive: word('drive'),
    fuel: word('fuel'),
    color: i18n.trServiceDataEN(word('color') ?? ''),
    cylinder: word('cylinders'),
    vehicleTypeDesc: word('itemType'),
    euroNorm: word('euronorm'),
    co2emission: word('co2emission'),
    interiorType: word('interiorType'),
    navigation: answer(word('navigation')),
    ownerManual: answer(word('has_owner_manual')),
    serviceBook: flag(word('hasServiceManual')),
    secondTireSet: flag(word('hasSpareTire')),
    dismantler: flag(word('dismantlerFlag')),
    equipment: word('equipment'),
    notes: word('notes'),
    specialNotes: word('specialNotes'),
    additionalNotes: lot.additionalLotNotes.map((NOTE) => ({ NOTE })),
    announcements: word('announcement'),
    conditionReporting: String(amount('conditionReportGradeApproved') ?? amount('conditionReportGradeOriginal') ?? ''),
    blackBookValueClean: amount('bbwaCleanValue'),
    blackBookValueAverage: amount('bbwaAvgValue'),
    blackBookValueRough: amount('bbwaROughtValue'),
  }
}

/** What a live sale tells of a lot. A fact that nobody knows would only stand in the way there. */
export const liveLotRows = (lot: LiveLotRecord, reader: LiveLotReader): LotInfoRow[] =>
  lotInfoRows(lotOnBlock(lot, reader), reader, 'sale').filter((row) => !row.isMissing)
