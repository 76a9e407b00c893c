/*
 * Turns a lot into labelled rows for display. The site picks a table of fields, fieldsOfSite gets
 * it with the country code, and valuesOf finds the values of each field: by currency format, by a
 * rule in RULES, or else as a translated word of the service. Rules return a list, and an empty
 * list is how they say that there is nothing to show, since rowsOf then drops the row. Values may
 * carry an action, which the view hands on when pressed.
 */
import { commonUtils } from '../../../i18n/commonUtils'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { highlightExplanation } from '../../../i18n/highlightExplanation'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { LiveLotRecord, LotFactName } from '../../../services/liveLotConverter'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { fieldsOfSite, type LotInfoField } from '../../lot/facts/lotInfoField'
import type { LotInfoRow, LotInfoValue } from '../../lot/facts/lotInfoRows'
import { BRIEF_FIELDS, DEZUVI_BRIEF_FIELDS, DEZUVI_LIVE_LOT_INFO_FIELDS, GS_LIVE_LOT_INFO_FIELDS, LIVE_LOT_INFO_FIELDS } from './liveLotFields'

interface SaleHighlight {
  code: string
  description?: string
  notes?: string
}

export interface LiveLotReader {
  site: SiteDefinition
  isSignedIn: boolean
  /**
   * Its order is the order in which a lot's highlights are shown.
   */
  saleHighLights: readonly SaleHighlight[]
}

/**
 * What a rule gets. Some rules pass over value and read the lot instead, because their field is
 * not a single fact.
 */
interface Facts extends LiveLotReader {
  lot: LiveLotRecord
  /** As the service sent it. */
  value: string | number | null | undefined
}

const { translate } = i18n
/**
 * An absent value would come out as the word "null" or "undefined", so callers put an empty string
 * in its place or leave the call out.
 */
const service = (value: unknown) => ordinaryLetters.phrase(String(i18n.trServiceData(String(value))))
/**
 * Blank text gives no value at all, which is what makes a row disappear.
 */
const text = (shown: string): LotInfoValue[] => (shown.trim() ? [{ text: shown }] : [])
const explained = (shown: string, title: string, message: string): LotInfoValue => ({ text: shown, action: { kind: 'explain', title, message } })

const READINGS: Record<string, string | undefined> = { A: 'actual', N: 'not actual', E: 'exempt', M: 'exceeds mechanical limits' }

function odometer({ lot: { facts }, value, site }: Facts): LotInfoValue[] {
  // Zero, a missing reading or one that is no number is replaced by the service's description of
  // the reading.
  if (!Number(value)) return text(service(facts.odometerReadingDesc ?? ''))
  const reading = `${i18n.format(value)} ${service(facts.odometerUOM ?? '')}`.trim()
  // Only the four codes in READINGS add a remark in brackets, in capitals or not: 'a' finds
  // 'actual'. Other codes leave the bare reading.
  const trust = site.explainsOdometer && READINGS[String(facts.odometerCode).toUpperCase()]
  return text(trust ? `${reading} (${service(trust)})` : reading)
}

/** Eleven characters tell the vehicle; the rest is for members, or for nobody. */
function vehicleNumber({ value, site, isSignedIn }: Facts): LotInfoValue[] {
  const vin = String(value ?? '')
  // For visitors the last six characters are left out of the count: 17 - 6 gives the eleven. Where
  // this setting is off, signing in makes no difference.
  if (site.membersSeeWholeVin) return text(isSignedIn ? vin : commonUtils.maskValue(vin, vin.length - 6))
  return text(site.isGlobalStack ? commonUtils.maskValue(vin, 11) : vin)
}

function vat({ value, site }: Facts): LotInfoValue[] {
  // N counts only as a single capital, while "no" may be in any case and have spaces around it.
  const isFree = value === 'N' || /^no$/i.test(String(value ?? '').trim())
  const key = isFree ? 'global.no' : 'global.yes'
  if (site.explainsVat) return [explained(translate(key), translate('lotdetails.lotInfo.vat'), translate(`${key}.vat.tool.tip`))]
  return [{ text: translate(key), isWarning: !isFree && Boolean(site.enableVatDisplay) }]
}

/**
 * Codes of the lot that the reader's list does not know are left out. The changed word for
 * motability goes only into the title of the explanation; the value itself keeps the description.
 */
const highlights = ({ lot, saleHighLights }: Facts) =>
  saleHighLights.filter(({ code }) => lot.highlights.includes(code)).map(({ description = '', notes = '' }) =>
    explained(service(description), service(description.toLowerCase() === 'motability' ? 'EX-MOTABILITY' : description), highlightExplanation(notes)))

/**
 * Blank notes are dropped and the others share one alert, a line each. The row shows only the
 * title with the lot number.
 */
function notesOfLot({ lot }: Facts): LotInfoValue[] {
  const notes = lot.additionalLotNotes.map((note) => note.trim().toUpperCase()).filter(Boolean)
  const title = `${translate('lotdetails.lotInfo.additionalInfoForLot')} ${lot.lotNumber}`
  return notes.length ? [explained(title, title, notes.join('\n'))] : []
}

function blackBook({ lot, site }: Facts): LotInfoValue[] {
  const { bbwaCleanValue, bbwaAvgValue, bbwaROughtValue } = lot.facts
  // The clean value decides whether there is a row. If only the average or rough one is missing,
  // its line says N/A.
  if (!site.lotdetails?.lotinfo?.blackBookValue || !bbwaCleanValue) return []
  const lines = ([['clean', bbwaCleanValue], ['average', bbwaAvgValue], ['rough', bbwaROughtValue]] as const)
    .map(([key, amount]) => `${translate(`lotdetails.lotInfo.blackbook_value_${key}`)}: ${amount ? i18n.formatCurrency(amount, lot.currencyCode) : service('N/A')}`)
  return [explained(translate('lotdetails.viewAnnouncements'), translate('lotdetails.lotInfo.blackbook_value'), lines.join('\n'))]
}

function grade({ lot: { facts }, site }: Facts): LotInfoValue[] {
  if (!site.lotdetails?.lotinfo?.conditionReporting) return []
  // An approved grade of zero, or none, gives way to the original: 0 and 3.5 show as "3.5 | " and
  // the word for viewing. With neither the word stands alone, and the press still asks for the
  // report.
  const points = Number(facts.conditionReportGradeApproved) || Number(facts.conditionReportGradeOriginal)
  const view = translate('lotdetails.viewAnnouncements')
  return [{ text: points ? `${points.toFixed(1)} | ${view}` : view, action: { kind: 'gradeReport' } }]
}

/** A seller's programme shows its sign. */
const seller = ({ lot, value }: Facts): LotInfoValue[] =>
  text(String(value ?? '')).map((name) => ({ ...name, ...(String(lot.facts.sellerCode).split('|')[1] === 'SMR2' && { icon: 'shield' }) }))

/**
 * Shared by two rules, one showing the text in the row and one behind a press. An empty string
 * means none, whether the site has them off or the lot has none.
 */
function announcements({ lot, site }: Facts): string {
  return site.lotdetails?.lotinfo?.announcements ? String(lot.facts.announcement ?? '').trim() : ''
}

const yesOrNo = ({ value }: Facts) => (value ? text(translate(value === 'N' ? 'global.no' : 'global.yes')) : [])

/**
 * Tries the value as the end of a label key first, and takes the service's translation if there is
 * no such key.
 */
const flag = ({ value }: Facts) => (value ? text(i18n.translateIfKnown(`lotdetails.lotInfo.${value}`) || service(value)) : [])

/**
 * Keyed by the dataField of the tables in liveLotFields.ts. A field without a rule is shown as a
 * translated word, and one with the currency format never gets here.
 */
const RULES: Record<string, ((facts: Facts) => LotInfoValue[]) | undefined> = {
  odometer,
  vin: vehicleNumber,
  vat,
  highlights,
  additionalInfo: notesOfLot,
  // Gives a row without knowing whether there is any information; followFact finds that out when
  // it is pressed.
  additionalInfoGstack: ({ lot }) => [{ text: `${translate('lotdetails.lotInfo.additionalInfoForLot')} ${lot.lotNumber}`, action: { kind: 'moreInformation' } }],
  blackbook_value: blackBook,
  condition_report_grade: grade,
  announcements: (facts) => text(announcements(facts)),
  viewAnnouncements(facts) {
    const message = announcements(facts)
    return message ? [explained(translate('lotdetails.viewAnnouncements'), translate('lotdetails.lotInfo.announcements'), message)] : []
  },
  lotSeller: seller,
  sellerName: seller,
  color: ({ value }) => text(ordinaryLetters.phrase(i18n.trServiceDataEN(String(value ?? '')))),
  yard: ({ lot }) => text(ordinaryLetters.place(lot.yardName)),
  yardName: ({ value }) => text(ordinaryLetters.place(String(value ?? ''))),
  // An empty name falls back to the lot's yard as well, hence || and not ??.
  physicalYardName: ({ lot, value }) => text(ordinaryLetters.place(String(value || lot.yardName))),
  vrn: ({ value }) => text(commonUtils.maskValue(String(value ?? '').trim(), 4)),
  keys: flag,
  navigation: flag,
  has_owner_manual: flag,
  subLot: ({ lot: { facts }, value }) => {
    const place = [facts.subLotCity, facts.subLotState].filter(Boolean).join(', ')
    // Without a sub-lot there is no row, even if its place is known. 12 with Dallas and TX gives
    // "12 - Dallas, TX"; without a place just "12".
    return value ? text([String(value).trim(), place].filter(Boolean).join(' - ')) : []
  },
  enginepower: ({ lot, value }) => (Number(value) ? text(`${i18n.format(value)} ${lot.facts.engineUOM ?? ''}`.trim()) : []),
  cubicCapacity({ value }) {
    // Number and unit come in one string: "1998 ccm" splits into 1998 and a unit that is
    // translated as CCM. The default keeps toUpperCase from failing when no unit follows.
    const [size, unit = ''] = String(value ?? '').split(' ')
    return Number.parseInt(size, 10) ? text(`${Number.parseInt(size, 10)} ${service(unit.toUpperCase())}`.trim()) : []
  },
  firstRegistrationDate: ({ value, site }) => {
    if (!value) return []
    const { getLocalYearByFormat, getLocalDateByFormat } = dateTimeUtils
    // Sites that know only the year show the year, the others the whole date.
    return text(String(site.knowsYearOfRegistration ? getLocalYearByFormat(null, value) : getLocalDateByFormat(null, value)))
  },
  equipment: ({ value }) => text(ordinaryLetters.phrase(i18n.trServiceList(String(value ?? '')))),
  dismantlerFlag: yesOrNo,
  hasServiceManual: yesOrNo,
  hasSpareTire: yesOrNo,
}

function valuesOf(field: LotInfoField, lot: LiveLotRecord, reader: LiveLotReader): LotInfoValue[] {
  // The cast is needed because some dataFields only name a rule; for those the value may be
  // undefined.
  const value = lot.facts[field.dataField as LotFactName]
  // Comes before the rules, so a rule for a field with this format would have no effect.
  if (field.format === 'currency') return Number(value) ? text(i18n.formatCurrency(value, lot.currencyCode)) : []
  const rule = RULES[field.dataField]
  return rule ? rule({ ...reader, lot, value }) : text(value === null || value === undefined ? '' : service(value))
}

/** Rows without a value say nothing, and stay away. */
const rowsOf = (table: readonly LotInfoField[], lot: LiveLotRecord, reader: LiveLotReader): LotInfoRow[] =>
  fieldsOfSite(table, reader.site.countryCode)
    .map((field) => ({ id: field.dataField, label: translate(field.localizedLabel!), values: valuesOf(field, lot, reader) }))
    .filter(({ values }) => values.length)

/** Everything that is known of a lot on the block. */
export function liveLotRows(lot: LiveLotRecord, reader: LiveLotReader): LotInfoRow[] {
  const { site } = reader
  // The global stack is asked first, so a site with both settings gets the GS table.
  const table = site.isGlobalStack ? GS_LIVE_LOT_INFO_FIELDS : site.sellsByGrade ? DEZUVI_LIVE_LOT_INFO_FIELDS : LIVE_LOT_INFO_FIELDS
  return rowsOf(table, lot, reader)
}

/** What is read at a glance while the lot is sold. */
export const briefLotRows = (lot: LiveLotRecord, reader: LiveLotReader): LotInfoRow[] =>
  rowsOf(reader.site.siteCode === 'DEZUVI' ? DEZUVI_BRIEF_FIELDS : BRIEF_FIELDS, lot, reader)
