/*
 * Turns a lot into the labelled rows that its site tells about it. The site's fields come from the
 * field table in order; for each, a rule is looked up by data field, with money or the plain value
 * as fallback, and called with the lot, site, member and place. A rule answers with a cell: no
 * values drop the row, a missing value sends it to the end, and a label key replaces the label of
 * the table. Presses are only described as data here, and the texts are translated while the rows
 * are built, so a change of language needs new rows.
 */
import { fillText } from '../../i18n/fillText'
import { highlightExplanation } from '../../i18n/highlightExplanation'
import { highlightName } from '../../i18n/highlightName'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { TextKey } from '../../i18n/textKey'
import { isWebAddress } from '../../platform/isWebAddress'
import type { AuthUser } from '../../services/memberRecords'
import { fillLink, type ExternalLinks } from '../../site/externalLinks'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { IconName } from '../../ui/iconPaths'
import type { LotRecord } from '../lotRecord'
import { odometer } from '../odometer'
import { fieldsOfSite, type LotInfoField } from './lotInfoFields'

/** What a press on a value does. */
export type LotInfoAction =
  | { kind: 'explain'; title: string; message: string; more?: { textKey: TextKey; address: string } }
  | { kind: 'open'; address: string }
  | { kind: 'copyVin' | 'vehicleHistory' | 'gradeReport' | 'purchasedReport' | 'buildSheet' | 'moreInformation' }

export interface LotInfoValue {
  text: string
  icon?: IconName
  action?: LotInfoAction
  /** The reader has to notice it: it costs money. */
  isWarning?: boolean
}

export interface LotInfoRow {
  /**
   * The data field from the table, not a number of the lot.
   */
  id: string
  label: string
  /**
   * Holds at least one value, because formatField makes no row from an empty cell.
   */
  values: readonly LotInfoValue[]
  /** Nobody knows the value: the row says no more than that. */
  isMissing?: boolean
  /** Leads to papers of its own. */
  isReport?: boolean
  /** One of those that decide a bid. */
  decides?: boolean
}

export interface LotInfoReader {
  site: SiteDefinition
  member: AuthUser
  externalLinks?: Partial<ExternalLinks>
  isTablet?: boolean
}

/**
 * A rule sees no third place for tablets: on a tablet's page it is still given 'page'.
 */
type Place = 'page' | 'sale'

/**
 * One object for all rules, so that they share a signature and can stand in one table, each
 * picking what it needs.
 */
interface Facts extends LotInfoReader {
  lot: LotRecord
  at: Place
  field: LotInfoField
}

/** The values of a row, with a label of their own where they need one; no values hide the row. */
interface Cell {
  values: readonly LotInfoValue[]
  /**
   * Wins over the label of the table, as when a lot without an engine turns "Engine Type" into
   * "Has Engine?".
   */
  labelKey?: TextKey
  isMissing?: boolean
}

/**
 * Hidden is not the same as missing: this cell drops the row, while notAvailable keeps it with N/A
 * as its text.
 */
const HIDDEN: Cell = { values: [] }
const { translate, trServiceData } = i18n

const text = (value: string, labelKey?: TextKey): Cell => ({ values: [{ text: value }], labelKey })
/**
 * Translation comes first, on the words as the service wrote them, and the letters are changed
 * afterwards: "FRONT END" ends as "Front end".
 */
const service = (value: unknown) => ordinaryLetters.phrase(String(trServiceData(String(value))))
const notAvailable = (): Cell => ({ ...text(String(trServiceData('N/A'))), isMissing: true })
/**
 * False is an answer and reads No; undefined means that nobody has told, and reads N/A.
 */
const yesOrNo = (flag: boolean | undefined) => (flag === undefined ? notAvailable() : text(translate(flag ? 'global.yes' : 'global.no')))
const link = (label: string, action: LotInfoAction): Cell => ({ values: [{ text: label, action }] })
const explained = (label: string, titleKey: TextKey | undefined, messageKey: TextKey): Cell =>
  link(label, { kind: 'explain', title: titleKey ? translate(titleKey) : '', message: translate(messageKey) })

/** Addresses come from a service: nothing but a web page is opened. */
const webPage = (label: string, address: string | undefined) =>
  isWebAddress(address) ? link(label, { kind: 'open', address }) : HIDDEN

/** The table names fields of all services, and a lot has those of its own. */
const fieldOf = (lot: LotRecord, name = '') => (lot as unknown as Record<string, number | string | null | undefined>)[name]

/**
 * The number 0 and false count as nothing here. A field for which they are an answer needs a rule
 * of its own, as serviceBook has.
 */
const isNothing = (value: unknown) => !value || value === 'undefined' || value === 'N/A'

/**
 * Serves fields without a rule, and other rules fall back on it. An empty secDamage shows both
 * ways out: the Finnish entry sets hideIfEmpty and loses the row, while the American one reads
 * N/A.
 */
function plain({ lot, field }: Facts): Cell {
  const value = fieldOf(lot, field.dataField)
  if (!isNothing(value)) return text(service(value))
  return field.hideIfEmpty ? HIDDEN : notAvailable()
}

/** Names that somebody has written as they are. */
const written = (facts: Facts): Cell => {
  // A filled value skips the service translation that plain would apply, so "FOCUS ZETEC" only
  // changes its letters to "Focus Zetec". An empty one goes to plain, which keeps hideIfEmpty
  // working.
  const value = fieldOf(facts.lot, facts.field.dataField)
  return isNothing(value) ? plain(facts) : text(ordinaryLetters.vehicle(String(value)))
}

function money({ lot, field, site }: Facts): Cell {
  const amount = fieldOf(lot, field.dataField)
  // Undefined and null are tested by themselves because Number(null) is 0 and would pass for a
  // price. A real 0 is shown as $0 unless the site sets zeroIsUnknown, and then it reads N/A.
  const isMissing = amount === undefined || amount === null || (Number(amount) === 0 && site.zeroIsUnknown)
  return isMissing || Number.isNaN(Number(amount)) ? notAvailable() : text(i18n.formatCurrency(amount, lot.currencyCode))
}

/** The services write units in any letters; a translated one is right as it is. */
function withUnit(amount: number | string | undefined, unit = ''): Cell {
  // Zero counts as unknown here on all sites, unlike in money.
  if (!amount) return notAvailable()
  // In English 118 with "kw" becomes "118 KW". The trim removes the blank that is left when the
  // lot names no unit.
  return text(`${i18n.formatCount(amount)} ${i18n.speaksEnglish() ? unit.toUpperCase() : trServiceData(unit)}`.trim())
}

function mileage({ lot, site, at }: Facts): Cell {
  const odometerWithoutUnit = at === 'page' && site.odometerWithoutUnit
  // The switch has to follow the spread of the site. The site has one of the same name, which
  // would otherwise win and apply in a live sale too.
  const shown = odometer({ reading: lot.odometer, unit: lot.odometerUOM, trust: lot.odometerReadingDesc }, { ...site, odometerWithoutUnit })
  if (!shown) return notAvailable()
  const { distance, trust, explanation } = shown
  if (!trust) return text(distance)
  const words = `${distance} (${trust})`
  // The explanation is a part of a text key: the message stands under that key, and its title
  // under the same key with "Header" at the end.
  return explanation ? explained(words, `lotdetails.odometer.${explanation}Header`, `lotdetails.odometer.${explanation}`) : text(words)
}

function highlight(description: string, notes: string): LotInfoValue {
  // Compared before this function translates the description, and in small letters, so "FLOOD"
  // from the lot gets its icon in any language.
  const isFlood = description.toLowerCase() === 'flood'
  const action = { kind: 'explain', title: ordinaryLetters.heading(highlightName(description)), message: highlightExplanation(notes) } as const
  return { text: ordinaryLetters.heading(service(description)), action, ...(isFlood && { icon: 'water' }) }
}

function additionalInfo({ lot, site }: Facts): Cell {
  const codes = lot.lotIconCodes ?? []
  const info = lot.additionalInfo?.trim() ?? ''
  // The code ADDL-INFO offers the information by itself, while CERT-D or a site of the global
  // stack does so only when there is a text.
  const isOffered = codes.includes('ADDL-INFO') || (info && (codes.includes('CERT-D') || site.isGlobalStack))
  const notes = (lot.additionalNotes ?? []).map(({ NOTE = '' }) => NOTE.trim().toUpperCase()).join('\n')
  // Notes go before the information. A lot with "Winter tyres in the boot", the code ADDL-INFO and
  // no notes shows that text; with notes it shows those instead.
  const message = notes || (isOffered && info)
  if (!message) return notAvailable()
  const title = fillText('lotdetails.lotInfo.additionalInfoForLot', { number: lot.lotNumber })
  return link(title, { kind: 'explain', title, message })
}

function engine({ lot, field }: Facts): Cell {
  // Either field is enough. With neither, the row reads No under the label for a lacking engine.
  const hasEngine = lot.hasEngine === 'Yes' || lot.kivoAppUser
  return hasEngine ? text(ordinaryLetters.vehicle(String(trServiceData(lot.engine || 'No')))) : text(service('No'), field.labelWhenValueIsNo)
}

function transmission({ lot, field, site }: Facts): Cell {
  const value = lot.hasTransmission || lot.transmissionType || lot.transmission
  // Has to come before the steps below, which would turn an empty value into a plain No.
  if (!value && site.transmissionMayBeUnknown) return notAvailable()
  // The pattern covers the whole value, so "No" and "NO" count as lacking, but a name that merely
  // begins with these letters does not. Without a labelWhenValueIsNo in the table the usual label
  // stays.
  const isMissing = !value || /^no$/i.test(value)
  return text(service(value || 'NO'), isMissing ? field.labelWhenValueIsNo : undefined)
}

function vatOnSale({ lot, site }: Facts): Cell {
  if (!lot.vatTosale) return notAvailable()
  // Whatever is filled in and is not exactly "No" counts as added.
  const isAdded = lot.vatTosale !== 'No'
  return { values: [{ text: translate(isAdded ? 'global.yes' : 'global.no'), isWarning: isAdded && Boolean(site.enableVatDisplay) }] }
}

function vatEligible({ lot, site }: Facts): Cell {
  if (!lot.vatTosale) return notAvailable()
  const key = lot.vatTosale === 'No' ? 'global.no' : 'global.yes'
  if (!site.explainsVat) return text(translate(key))
  // The key of the answer is also the beginning of the key of its explanation: global.yes leads to
  // global.yes.vat.tool.tip.
  return explained(translate(key), 'lotdetails.lotInfo.vat', `${key}.vat.tool.tip`)
}

/** The lot's own number opens its details; a masked one of a lot without a sale does not. */
function vehicleNumber({ lot, site, member }: Facts): Cell {
  if (!lot.vin) return notAvailable()
  const isWhole = !lot.vin.includes('*')
  // On the global stack only a signed-in member may copy; elsewhere guests may as well. Stars in
  // the number or an empty sale date rule it out for both, and the number is then plain text.
  const isCopied = isWhole && lot.saleDateString && (member.isAuthenticated || !site.isGlobalStack)
  return isCopied ? link(lot.vin, { kind: 'copyVin' }) : text(lot.vin)
}

function seller({ lot, field }: Facts): Cell {
  const name = String(fieldOf(lot, field.dataField) ?? '')
  // The programme's mark alone would name nobody.
  if (!name) return HIDDEN
  // The table names the field to compare, so one rule serves both seller fields.
  const isProgramme = fieldOf(lot, field.supportingField) === 'SMR2'
  return { values: [{ text: name, ...(isProgramme && { icon: 'shield' }) }] }
}

function blackBook({ lot, site, at }: Facts): Cell {
  // On the page the series decides whether the row appears, in a live sale the clean value does. A
  // page can therefore offer an explanation in which amounts read N/A.
  const isKnown = at === 'page' ? lot.series : lot.blackBookValueClean
  if (!site.lotdetails?.lotinfo?.blackBookValue || !isKnown) return HIDDEN
  const values = [['clean', lot.blackBookValueClean], ['average', lot.blackBookValueAverage], ['rough', lot.blackBookValueRough]] as const
  const message = values
    .map(([key, amount]) => {
      const shown = amount ? i18n.formatCurrency(amount, lot.currencyCode) : trServiceData('N/A')
      return labelled(translate(`lotdetails.lotInfo.blackbook_value_${key}`), shown)
    })
    .join('\n')
  const title = translate('lotdetails.lotInfo.blackbook_value')
  return link(translate('lotdetails.viewAnnouncements'), { kind: 'explain', title, message })
}

function airbags(facts: Facts): Cell {
  // The code comes as text or as a number, such as '1' or 2, and the comparisons below need a
  // number. A missing one becomes NaN, which is falsy, and plain then answers with N/A.
  const code = Number(facts.lot.airbagsDeployed)
  if (!code) return plain(facts)
  if (code === 1) return explained(translate('global.yes'), undefined, 'lotdetails.lotInfo.airbagsDeployedMessage')
  const answers: Record<number, TextKey | undefined> = { 2: 'global.no', 3: 'bidStatus.Z', 4: 'global.notApplicable' }
  return text(answers[code] ? translate(answers[code]) : '')
}

function saleTerm(facts: Facts): Cell {
  const { lot, site } = facts
  if (!site.listsRepairs || !lot.conditionalRepairDesc) return plain(facts)
  // The sale term becomes the text to press and the translated list of repairs the message behind
  // it. Without repairs, or on a site that does not list them, the term stays plain.
  return { values: [highlight(service(lot.saleTerm), i18n.trServiceList(lot.conditionalRepairDesc))] }
}

/** The yards write the British name of the registration document in all notes. */
function localNotes(facts: Facts): Cell {
  // With the default, V5 is replaced by itself and the note stays as it is. On QXVLIE "V5 not
  // available" becomes "VLC not available".
  const { registrationDocument = 'V5' } = facts.site
  const { values, isMissing } = plain(facts)
  return { values: values.map(({ text: notes }) => ({ text: notes.replace('V5', registrationDocument) })), isMissing }
}

const place = ({ lot, field }: Facts): Cell => {
  const name = fieldOf(lot, field.dataField)
  return name ? text(ordinaryLetters.place(String(name))) : notAvailable()
}

/** "ALV 25.5 %" comes in an English form of the Finnish name. */
function localTaxRate(rate: string): string {
  const named = rate.replace('ALV', translate('lotdetails.lotInfo.taxRateValue'))
  // In English the rate reads "VAT 25.5 %"; other languages get a decimal comma, so 25.5 turns
  // into 25,5.
  return i18n.speaksEnglish() ? named : named.replace(/(\d)\.(\d)/, '$1,$2')
}

/** By data field. What stands nowhere shows its value, as money where the field says so. */
const RULES: Record<string, ((facts: Facts) => Cell) | undefined> = {
  odometer: mileage,
  // An empty list has the length 0 and reads N/A like a missing one.
  lotSaleHighlights: ({ lot }) =>
    lot.lotSaleHighlights?.length
      ? { values: lot.lotSaleHighlights.map(({ desc, notes }) => highlight(desc, notes)) }
      : notAvailable(),
  additionalInfo,
  additionalInfoGstack: ({ lot }) => link(fillText('lotdetails.lotInfo.additionalInfoForLot', { number: lot.lotNumber }), { kind: 'moreInformation' }),
  engine,
  transmission,
  modelSpecifier: written,
  modelGeneration: written,
  // No service texts: the yard in Hamburg keeps its name where the state of Hamburg has another.
  auctionHostName: place,
  yardName: place,
  sellerName: seller,
  sellerNameVy: seller,
  vin: ({ lot }) => (lot.vin ? text(lot.vin) : HIDDEN),
  vin_copy: vehicleNumber,
  vattosale: vatOnSale,
  vat: vatEligible,
  condition_report_grade: ({ lot, site }) => {
    if (!site.lotdetails?.lotinfo?.conditionReporting) return HIDDEN
    const grade = Number(lot.conditionReporting)
    const view = translate('lotdetails.viewAnnouncements')
    // A grade of 3.75 is shown as "3.8" before the words of the link. Without a grade Number gives
    // NaN, and the words stand alone.
    return link(grade ? `${grade.toFixed(1)} | ${view}` : view, { kind: 'gradeReport' })
  },
  series: ({ lot }) => text(lot.series ?? ''),
  blackbook_value: blackBook,
  announcements: ({ lot, site }) =>
    site.lotdetails?.lotinfo?.announcements && lot.announcements?.trim() ? text(lot.announcements) : HIDDEN,
  lotDocument: ({ lot, site }) => {
    if (!lot.lotDocument) return notAvailable()
    const name = ordinaryLetters.phrase(lot.lotDocument)
    // The explanation lasts as long as the status is exactly "Pending"; with "Received" the name
    // of the document stays, without an action.
    return site.isGlobalStack && lot.saleDocStatus === 'Pending'
      ? explained(name, 'lotdetails.lotInfo.saleDocStatus', 'lotdetails.lotInfo.lotDocPending')
      : text(name)
  },
  has_owner_manual: ({ lot }) => yesOrNo(lot.hasOwnerManual),
  airbagsDeployed: airbags,
  serviceBook: (facts) => {
    const { serviceBook } = facts.lot
    // Only undefined and null are unknown. A plain test for falsy values would turn the answer
    // false into N/A.
    if (serviceBook === undefined || serviceBook === null) return plain(facts)
    return serviceBook
      ? explained(translate('global.yes'), undefined, 'lotdetails.lotInfo.serviceBookMessage')
      : text(translate('global.no'))
  },
  dismantler: ({ lot }) => yesOrNo(lot.dismantler),
  secondTireSet: ({ lot }) => yesOrNo(lot.secondTireSet),
  taxRate: ({ lot }) =>
    lot.taxRate ? text(localTaxRate(lot.taxRate)) : notAvailable(),
  // Where the site names no registration document the key is undefined, and the label of the table
  // stands.
  notes: (facts) => ({ ...localNotes(facts), labelKey: facts.site.registrationDocument && 'lotdetails.lotInfo.vlcNotes' }),
  specialNotes: localNotes,
  // Outside of ON the row is hidden and not N/A. Within it a missing flag is made false and reads
  // No.
  isInsuranceSeller: ({ lot }) => (lot.yardTwoLetterState === 'ON' ? yesOrNo(Boolean(lot.isInsuranceSeller)) : HIDDEN),
  saleTerm,
  equipment: ({ lot }) => (lot.equipment ? text(ordinaryLetters.phrase(i18n.trServiceList(lot.equipment))) : notAvailable()),
  grossWeight: (facts) => {
    const { values, isMissing } = plain(facts)
    // Only figures at the very beginning are grouped, so in English a leading 1500 becomes 1,500
    // and what follows stays. "N/A" has none and passes unchanged.
    return { values: values.map(({ text: weight }) => ({ text: weight.replace(/^\d+/, (figure) => i18n.formatCount(figure)) })), isMissing }
  },
  engineOutput: ({ lot }) => withUnit(lot.engineOutput, lot.engineUOM),
  engineDisplacement: ({ lot }) => withUnit(lot.engineDisplacement, lot.engineDisplacementUOM),
  vehicleRegistrationNumber: ({ lot }) => (lot.vehicleRegistrationNumber ? text(lot.vehicleRegistrationNumber) : notAvailable()),

  // Both marks of the member are tested, because being signed in does not rule out the guest role.
  vehicleHistory: ({ lot, site, member }) =>
    lot.autoCheckFlag && site.offersVehicleHistory && member.isAuthenticated && !member.isRoleGuest
      ? link(translate('lotDetails.lotInfo.viewReport'), { kind: 'vehicleHistory' })
      : HIDDEN,
  CR: ({ lot }) =>
    lot.hasPurchasedConditionReport ? link(translate('virtualQ.view'), { kind: 'purchasedReport' }) : HIDDEN,
  moreInformation: ({ lot }) =>
    lot.kivoAppUser ? link(translate('lotDetails.lotInfo.viewReport'), { kind: 'moreInformation' }) : HIDDEN,
  testReport: ({ lot }) => webPage(translate('clickHere'), lot.testReportURL),
  buildSheets: ({ lot, site }) =>
    site.buildsheets || lot.buildSheetFlag ? link(translate('clickHere'), { kind: 'buildSheet' }) : HIDDEN,
  // Beyond these two conditions the filled-in address still has to pass as a web page, or the row
  // is hidden after all.
  additionalPhotos: ({ lot, externalLinks }) =>
    !lot.soldFlag && lot.lotIconCodes?.includes('CR')
      ? webPage(
          translate('virtualQ.view'),
          fillLink(externalLinks?.wreckhavenAdditionalPhotos ?? '', { lotNumber: String(lot.lotNumber) }),
        )
      : HIDDEN,
  document_url: ({ lot }) => webPage(translate('global.lotDetails'), lot.documentURL),
}

/** One row of the table for a lot; nothing where the lot has nothing to say. */
function formatField(field: LotInfoField, lot: LotRecord, reader: LotInfoReader, at: Place): LotInfoRow | undefined {
  const { dataField, localizedLabel, isReport, decides } = field
  // A rule found by name goes before the format, so format matters only for fields that are not in
  // RULES.
  const rule = RULES[dataField] ?? (field.format === 'currency' ? money : plain)
  const { values, labelKey, isMissing } = rule({ ...reader, lot, field, at })
  // The data field becomes the id of the row, so the table may list a field twice only for
  // countries that do not overlap at a place.
  return values.length ? { id: dataField, label: translate(labelKey ?? localizedLabel), values, isMissing, isReport, decides } : undefined
}

/** The facts of a lot that its site tells at a place. What nobody knows comes last: it is no news. */
export function lotInfoRows(lot: LotRecord, reader: LotInfoReader, at: Place = 'page'): LotInfoRow[] {
  // A tablet makes a difference on the page alone; a live sale has one list for all devices.
  const fields = fieldsOfSite(reader.site, at === 'page' && reader.isTablet ? 'tablet' : at)
  // A hidden row comes back as undefined and is replaced by an empty array, which flatMap
  // dissolves.
  const rows = fields.flatMap((field) => formatField(field, lot, reader, at) ?? [])
  // Filtering twice keeps the order of the table within both halves.
  return [...rows.filter((row) => !row.isMissing), ...rows.filter((row) => row.isMissing)]
}
