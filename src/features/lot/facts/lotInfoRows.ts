/*
 * Turns a lot record into the labelled rows of facts that a page can list. lotInfoRows picks a
 * table of fields for the site and device, and formatField finds the rule of each field in RULES,
 * or falls back to money or plain. A rule gets the lot, the field and the reader in one object and
 * answers with a cell: a cell with values becomes a row, an empty one drops the field. Presses are
 * only described here, as LotInfoAction data, and carrying them out is left to whoever shows the
 * rows. The module keeps no state between calls.
 */
import { highlightExplanation } from '../../../i18n/highlightExplanation'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { TextKey } from '../../../i18n/textKey'
import type { LotRecord } from '../../../lots/lotRecord'
import { isWebAddress } from '../../../platform/isWebAddress'
import { fillLink, type ExternalLinks } from '../../../site/externalLinks'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { Member } from '../../../state/appState'
import type { IconName } from '../../../ui/iconPaths'
import { fieldsOfSite, type LotInfoField } from './lotInfoField'
import { LOT_INFO_FIELDS } from './lotInfoFields'
import { LOT_INFO_SCREEN_FIELDS } from './lotInfoScreenFields'
import { VYRDA_LOT_INFO_FIELDS } from './vyrdaLotInfoFields'

/** What a press on a value does. */
export type LotInfoAction =
  | { kind: 'explain'; title: string; message: string; more?: { textKey: TextKey; address: string } }
  | { kind: 'open'; address: string }
  | { kind: 'copyVin' | 'vehicleHistory' | 'gradeReport' | 'purchasedReport' | 'buildSheet' | 'moreInformation' }

export interface LotInfoValue {
  text: string
  icon?: IconName
  /**
   * Without an action the value is mere text that cannot be pressed.
   */
  action?: LotInfoAction
  /** The reader has to notice it: it costs money. */
  isWarning?: boolean
  /** Its capitals are not those of a shouting service. */
  isCode?: boolean
}

export interface LotInfoRow {
  /**
   * Taken from the label of the field in its table, not from the translated label, so it stays the
   * same in every language. Two fields of one table with the same label would share an id.
   */
  id: string
  label: string
  values: readonly LotInfoValue[]
}

/**
 * What a row depends on besides the lot itself: the same lot gives other rows on another site, to
 * a signed-out visitor or on a tablet.
 */
export interface LotInfoReader {
  site: SiteDefinition
  member: Member
  externalLinks?: Partial<ExternalLinks>
  isTablet?: boolean
}

/**
 * One argument for all rules, so that a rule with nothing special to say can hand the whole of it
 * on to plain.
 */
interface Facts extends LotInfoReader {
  lot: LotRecord
  field: LotInfoField
}

/** The values of a row, with a label of their own where they need one; no values hide the row. */
interface Cell {
  values: readonly LotInfoValue[]
  /**
   * Wins over the label that the table gives the field.
   */
  labelKey?: TextKey
}

/**
 * One shared object stands for every hidden row, so nobody may add to its list. An empty text is
 * not the same: text('') still holds one value, and its row stays.
 */
const HIDDEN: Cell = { values: [] }
/**
 * Both functions are taken off i18n and called without it, so they must not rely on `this`. Texts
 * are looked up inside the rules, none while the module loads.
 */
const { translate, trServiceData } = i18n

const text = (value: string, labelKey?: TextKey): Cell => ({ values: [{ text: value }], labelKey })
/**
 * An absent value would come in as the word 'undefined', which is why plain tests its value before
 * it calls this.
 */
const service = (value: unknown) => String(trServiceData(String(value)))
const notAvailable = () => text(service('N/A'))
/**
 * Goes by truthiness: a missing flag reads as no, but the word 'No' would read as yes. vatOnSale
 * therefore compares its text first and passes a boolean.
 */
const yesOrNo = (flag: unknown) => translate(flag ? 'global.yes' : 'global.no')
const link = (label: string, action: LotInfoAction): Cell => ({ values: [{ text: label, action }] })
/**
 * Without a title key the explanation has an empty title, as for the airbags and the service book.
 */
const explained = (label: string, titleKey: TextKey | undefined, messageKey: TextKey): Cell =>
  link(label, { kind: 'explain', title: titleKey ? translate(titleKey) : '', message: translate(messageKey) })

/** Addresses come from a service: nothing but a web page is opened. */
const webPage = (label: string, address: string | undefined) =>
  isWebAddress(address) ? link(label, { kind: 'open', address }) : HIDDEN

/** The tables name fields of all services, and a lot has those of its own. */
const fieldOf = (lot: LotRecord, name = '') => (lot as unknown as Record<string, number | string | null | undefined>)[name]

/**
 * The fallback of the table and of several rules. Zero, null and an empty string count as missing,
 * and so does the literal word 'undefined'. The field then decides between no row and N/A.
 */
function plain({ lot, field }: Facts): Cell {
  const value = fieldOf(lot, field.dataField)
  if (value && value !== 'undefined') return text(service(value))
  return field.hideIfEmpty ? HIDDEN : notAvailable()
}

function money({ lot, field, site }: Facts): Cell {
  const amount = fieldOf(lot, field.dataField)
  // Null is tested by itself because Number(null) is 0, which would pass for a real amount on
  // sites where zero is known. With zeroIsUnknown an amount of 0 shows N/A, without it a formatted
  // zero.
  const isMissing = amount === undefined || amount === null || (Number(amount) === 0 && site.zeroIsUnknown)
  return isMissing || Number.isNaN(Number(amount)) ? notAvailable() : text(i18n.formatCurrency(amount, lot.currencyCode))
}

/** The services write units in any letters; a translated one is right as it is. */
function withUnit(amount: number | string | undefined, unit = ''): Cell {
  // Zero counts as unknown here on every site, unlike in money.
  if (!amount) return notAvailable()
  // A unit that comes back unchanged has no translation and is put in capitals: 'kw' becomes 'KW'.
  // The trim removes the gap that a missing unit leaves.
  const translated = service(unit)
  return text(`${i18n.format(amount)} ${translated === unit ? unit.toUpperCase() : translated}`.trim())
}

/**
 * Keys are in capitals because the reading is raised to them before the lookup. The values are
 * parts of text keys: 'NOT ACTUAL' leads to lotdetails.odometer.notActualHeader for the title and
 * lotdetails.odometer.notActual for the message.
 */
const ODOMETER_READINGS: Record<string, 'actual' | 'notActual' | 'exempt' | 'mechLimit' | undefined> = {
  ACTUAL: 'actual',
  'NOT ACTUAL': 'notActual',
  EXEMPT: 'exempt',
  'EXCEEDS MECHANICAL LIMITS': 'mechLimit',
}

/**
 * The order of the tests matters: absent readings leave first, then those that are no number, then
 * unknown zeros, and only a usable distance gets its unit and its remark.
 */
function odometer(facts: Facts): Cell {
  const { lot, site } = facts
  const { odometer: reading, odometerUOM = '', odometerReadingDesc: trust = '' } = lot
  if (reading === undefined || reading === null || reading === '') return plain(facts)
  const distance = i18n.format(reading)
  // Written as a negation so that NaN is caught together with negative numbers; `Number(reading) <
  // 0` would let NaN through. Such a reading is shown without unit or remark.
  if (!(Number(reading) >= 0)) return text(distance)
  if (Number(reading) === 0 && site.zeroIsUnknown) return notAvailable()
  if (site.odometerWithoutUnit) return text(distance)
  const withDistance = `${distance} ${service(odometerUOM)}`.trim()
  // On the global stack an actual reading is the normal case and goes without a remark; elsewhere
  // it is named and explained too.
  if (!trust || (site.isGlobalStack && trust === 'ACTUAL')) return text(withDistance)
  const key = ODOMETER_READINGS[trust.toUpperCase()]
  const shown = `${withDistance} (${service(trust)})`
  // A remark that the table does not know is still shown in brackets, but cannot be pressed.
  return key ? explained(shown, `lotdetails.odometer.${key}Header`, `lotdetails.odometer.${key}`) : text(shown)
}

function highlight(description: string, notes: string): LotInfoValue {
  const isFlood = description.toLowerCase() === 'flood'
  // The service still sends the scheme's former name.
  const name = description.toLowerCase() === 'motability' ? 'EX-MOTABILITY' : description
  const action = { kind: 'explain', title: service(name), message: highlightExplanation(notes) } as const
  // Spreading `false` adds nothing, so the icon key exists for a flood alone.
  return { text: service(description), action, ...(isFlood && { icon: 'water' }) }
}

function additionalInfo({ lot, site }: Facts): Cell {
  const codes = lot.lotIconCodes ?? []
  const info = lot.additionalInfo?.trim() ?? ''
  // The ADDL-INFO code is enough by itself. Otherwise there must be an info text, and either the
  // CERT-D code or the global stack.
  const isOffered = codes.includes('ADDL-INFO') || (info && (codes.includes('CERT-D') || site.isGlobalStack))
  const notes = (lot.additionalNotes ?? []).map(({ NOTE = '' }) => NOTE.trim().toUpperCase()).join('\n')
  // Notes win over the info text, which is shown when the notes come out empty.
  const message = notes || info
  if (!isOffered || !message) return notAvailable()
  const title = `${translate('lotdetails.lotInfo.additionalInfoForLot')} ${lot.lotNumber}`
  return link(title, { kind: 'explain', title, message })
}

function engine({ lot, field }: Facts): Cell {
  const hasEngine = lot.hasEngine === 'Yes' || lot.kivoAppUser
  // The label for 'No' is used when the lot has no engine; a missing one leaves the field its
  // usual label.
  return hasEngine ? text(service(lot.engine || 'No')) : text(service('No'), field.labelWhenValueIsNo)
}

function transmission({ lot, field, site }: Facts): Cell {
  // The first filled field of the three wins, so a plain 'No' in hasTransmission hides what the
  // other two say.
  const value = lot.hasTransmission || lot.transmissionType || lot.transmission
  if (!value && site.transmissionMayBeUnknown) return notAvailable()
  // The pattern is anchored: 'NO' and 'no' change the label, 'Normal' does not.
  const isMissing = !value || /^no$/i.test(value)
  return text(service(value || 'NO'), isMissing ? field.labelWhenValueIsNo : undefined)
}

function vatOnSale({ lot, site }: Facts): Cell {
  if (!lot.vatTosale) return notAvailable()
  // Anything filled in other than exactly 'No' counts as added tax. It is a warning just on sites
  // that display the tax.
  const isAdded = lot.vatTosale !== 'No'
  return { values: [{ text: yesOrNo(isAdded), isWarning: isAdded && Boolean(site.enableVatDisplay) }] }
}

function vatEligible({ lot, site }: Facts): Cell {
  if (!lot.vatTosale) return notAvailable()
  const key = lot.vatTosale === 'No' ? 'global.no' : 'global.yes'
  if (!site.explainsVat) return text(translate(key))
  // The key of the answer is also the start of the key of its explanation: 'global.no' gives
  // 'global.no.vat.tool.tip'.
  return explained(translate(key), 'lotdetails.lotInfo.vat', `${key}.vat.tool.tip`)
}

/** The lot's own number opens its details; a masked one of a lot without a sale does not. */
function vehicleNumber({ lot, site, member }: Facts): Cell {
  if (!lot.vin) return notAvailable()
  // Must come before the next line, or visitors of the global stack who are not signed in would
  // get the full number.
  if (site.isGlobalStack && !member.isAuthenticated) return text(service(lot.vin_copy))
  return lot.saleDateString ? link(lot.vin, { kind: 'copyVin' }) : text(lot.vin)
}

function seller({ lot, field }: Facts): Cell {
  const name = String(fieldOf(lot, field.dataField) ?? '')
  const isProgramme = fieldOf(lot, field.supportingField) === 'SMR2'
  // A programme seller without a name keeps the row, which then has an empty text and the shield.
  if (!name && !isProgramme) return HIDDEN
  return { values: [{ text: name, ...(isProgramme && { icon: 'shield' }) }] }
}

function blackBook({ lot, site }: Facts): Cell {
  if (!site.lotdetails?.lotinfo?.blackBookValue || !lot.series) return HIDDEN
  const values = [['clean', lot.blackBookValueClean], ['average', lot.blackBookValueAverage], ['rough', lot.blackBookValueRough]] as const
  const message = values
    .map(([key, amount]) => {
      // A missing or zero amount leaves its line standing with nothing after the colon, so the
      // message has three lines for every lot.
      const shown = amount ? i18n.formatCurrency(amount, lot.currencyCode) : ''
      return `${translate(`lotdetails.lotInfo.blackbook_value_${key}`)}: ${shown}`
    })
    .join('\n')
  const title = translate('lotdetails.lotInfo.blackbook_value')
  return link(translate('lotdetails.viewAnnouncements'), { kind: 'explain', title, message })
}

function airbags(facts: Facts): Cell {
  const code = Number(facts.lot.airbagsDeployed)
  // Zero, a missing code and text that is no number all end up here.
  if (!code) return plain(facts)
  if (code === 1) return explained(translate('global.yes'), undefined, 'lotdetails.lotInfo.airbagsDeployedMessage')
  const answers: Record<number, TextKey | undefined> = { 2: 'global.no', 3: 'bidStatus.Z', 4: 'global.notApplicable' }
  // An unlisted code, say 7, gives an empty text and not a hidden row.
  return text(answers[code] ? translate(answers[code]) : '')
}

function saleTerm(facts: Facts): Cell {
  const { lot, site } = facts
  // The repairs turn the sale term into something to press, with the list as its explanation;
  // without them it is an ordinary value.
  if (!site.listsRepairs || !lot.conditionalRepairDesc) return plain(facts)
  return { values: [highlight(service(lot.saleTerm), i18n.trServiceList(lot.conditionalRepairDesc))] }
}

/** By special label first, then by data field. What stands nowhere shows its value, as money where the field says so. */
const RULES: Record<string, ((facts: Facts) => Cell) | undefined> = {
  'View Report': ({ lot, site, member }) =>
    lot.autoCheckFlag && site.offersVehicleHistory && member.isAuthenticated && !member.isRoleGuest
      ? { ...link(translate('lotDetails.lotInfo.viewReport'), { kind: 'vehicleHistory' }), labelKey: 'global.autoCheck' }
      : HIDDEN,
  'More Information': (facts) =>
    facts.lot.kivoAppUser
      ? {
          ...link(translate('lotDetails.lotInfo.viewReport'), { kind: 'moreInformation' }),
          labelKey: 'lotdetails.lotInfo.yesNoConditionReport',
        }
      : plain(facts),
  'Additional Photos': ({ lot, externalLinks }) =>
    !lot.soldFlag && lot.lotIconCodes?.includes('CR')
      ? webPage(
          translate('virtualQ.view'),
          fillLink(externalLinks?.wreckhavenAdditionalPhotos ?? '', { lotNumber: String(lot.lotNumber) }),
        )
      : HIDDEN,

  additionalInfo,
  odometer,
  lotSaleHighlights: ({ lot }) =>
    lot.lotSaleHighlights?.length
      ? { values: lot.lotSaleHighlights.map(({ desc, notes }) => highlight(desc, notes)) }
      : notAvailable(),
  engine,
  transmission,
  transmission_type: transmission,
  // No service text: the yard in Hamburg keeps its name where the state of Hamburg has another.
  auctionHostName: ({ lot }) => (lot.auctionHostName ? text(ordinaryLetters.place(lot.auctionHostName)) : notAvailable()),
  testReport: ({ lot }) => webPage(translate('clickHere'), lot.testReportURL),
  // Either flag is enough: the site's own or that of the single lot.
  buildSheets: (facts) =>
    facts.site.buildsheets || facts.lot.buildSheetFlag
      ? link(translate('clickHere'), { kind: 'buildSheet' })
      : plain(facts),
  sellerName: seller,
  sellerNameVy: seller,
  vin_copy: vehicleNumber,
  vattosale: vatOnSale,
  vat: vatEligible,
  condition_report_grade: ({ lot, site }) => {
    if (!site.lotdetails?.lotinfo?.conditionReporting) return HIDDEN
    const grade = Number(lot.conditionReporting)
    const view = translate('lotdetails.viewAnnouncements')
    // A grade of 4 reads '4.0 | ' and the link text. Without a usable grade the link text stands
    // alone, and the report can still be opened.
    return link(grade ? `${grade.toFixed(1)} | ${view}` : view, { kind: 'gradeReport' })
  },
  series: ({ lot }) => text(lot.series ?? ''),
  blackbook_value: blackBook,
  // The trim only tests for content; the text is shown as it came.
  announcements: ({ lot, site }) =>
    site.lotdetails?.lotinfo?.announcements && lot.announcements?.trim() ? text(lot.announcements) : HIDDEN,
  CR: ({ lot }) =>
    lot.hasPurchasedConditionReport ? link(translate('virtualQ.view'), { kind: 'purchasedReport' }) : HIDDEN,
  lotDocument: ({ lot, site }) => {
    if (!lot.lotDocument) return notAvailable()
    return site.isGlobalStack && lot.saleDocStatus === 'Pending'
      ? explained(lot.lotDocument, 'lotdetails.lotInfo.saleDocStatus', 'lotdetails.lotInfo.lotDocPending')
      : text(lot.lotDocument)
  },
  has_owner_manual: ({ lot }) => text(yesOrNo(lot.hasOwnerManual)),
  document_url: ({ lot }) => webPage(translate('global.lotDetails'), lot.documentURL),
  airbagsDeployed: airbags,
  // False is a real answer here and reads as no. Just undefined and null are unknown, so a simple
  // truth test would not do.
  serviceBook: (facts) => {
    const { serviceBook } = facts.lot
    if (serviceBook === undefined || serviceBook === null) return plain(facts)
    return serviceBook
      ? explained(translate('global.yes'), undefined, 'lotdetails.lotInfo.serviceBookMessage')
      : text(translate('global.no'))
  },
  dismantler: ({ lot }) => text(yesOrNo(lot.dismantler)),
  secondTireSet: ({ lot }) => text(yesOrNo(lot.secondTireSet)),
  // Replaces the first 'ALV' alone and keeps the rest: in 'ALV 24' the number stays.
  taxRate: ({ lot }) =>
    lot.taxRate ? text(lot.taxRate.replace('ALV', translate('lotdetails.lotInfo.taxRateValue'))) : notAvailable(),
  // On sites with the VLC the first 'V5' is swapped before the translation, so the service text is
  // looked up with the new name. The row also gets a label of its own.
  notes: ({ lot, site }) => {
    if (site.registrationDocument !== 'VLC') return lot.notes ? text(service(lot.notes)) : notAvailable()
    // The Irish document has another name than the British one, which the yards write in all notes.
    return text(service(lot.notes || 'N/A').replace('V5', 'VLC'), 'lotdetails.lotInfo.vlcNotes')
  },
  // The row exists for yards in the state 'ON' alone.
  isInsuranceSeller: ({ lot }) => (lot.yardTwoLetterState === 'ON' ? text(yesOrNo(lot.isInsuranceSeller)) : HIDDEN),
  saleTerm,
  equipment: ({ lot }) => (lot.equipment ? text(i18n.trServiceList(lot.equipment)) : notAvailable()),
  engineOutput: ({ lot }) => withUnit(lot.engineOutput, lot.engineUOM),
  engineDisplacement: ({ lot }) => withUnit(lot.engineDisplacement, lot.engineDisplacementUOM),
  vehicleRegistrationNumber: ({ lot, site }) =>
    site.hidesRegistrationNumber
      ? HIDDEN
      : lot.vehicleRegistrationNumber
        ? { values: [{ text: lot.vehicleRegistrationNumber, isCode: true }] }
        : notAvailable(),
}

/** One row of the table for a lot; nothing where the lot has nothing to say. */
export function formatField(field: LotInfoField, lot: LotRecord, reader: LotInfoReader): LotInfoRow | undefined {
  // A field that has a rule ignores its currency format, because money is reached when both
  // lookups fail.
  const rule = RULES[field.label] ?? RULES[field.dataField] ?? (field.format === 'currency' ? money : plain)
  const { values, labelKey } = rule({ ...reader, lot, field })
  if (values.length === 0) return undefined
  // The label of the cell comes first, then that of the table, and last a text key built from the
  // data field.
  const key = labelKey ?? field.localizedLabel
  const label = key ? translate(key) : i18n.translateIfKnown(`lotdetails.lotInfo.${field.dataField}`)
  return { id: field.label, label, values }
}

/** The facts of a lot that its site shows, in order. */
export function lotInfoRows(lot: LotRecord, reader: LotInfoReader): LotInfoRow[] {
  const { site, isTablet } = reader
  // The grade table is tested first, so a tablet makes no difference on such sites.
  const table = site.sellsByGrade ? VYRDA_LOT_INFO_FIELDS : isTablet ? LOT_INFO_SCREEN_FIELDS : LOT_INFO_FIELDS
  // A hidden field comes back undefined and is replaced by an empty list, which flatMap drops.
  // Without that the result would have holes.
  return fieldsOfSite(table, site.countryCode).flatMap((field) => formatField(field, lot, reader) ?? [])
}
