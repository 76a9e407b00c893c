/*
 * Turns a vehicle's build sheet into titled sections of label and value pairs for display. The
 * sheet is first split into its lists and the plain fields of the vehicle; each part then goes
 * through the builder that fits its form: grouped equipment, free records or factory options. All
 * of them share the same wording of labels and values, and sections left without blocks are
 * dropped at the end.
 */
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { TextName } from '../../../i18n/textKey'
import { numberOnBuildSheet } from '../../../lots/vehicleNumber'
import type { BuildSheet, Facts } from '../../../services/lotReports'
import type { FactSection, ReportFact } from './FactSections'

/** Keys of the service's own. */
const HIDDEN = ['styleId', 'nameWoTrim']

/** Of the vehicle and its versions, whose letters mean something. */
const NAMES = ['make', 'model', 'trim', 'name']

/**
 * A field or group without a translation shows its raw name, so a new one from the service still
 * appears.
 */
const labelOf = (name: string) => i18n.translateIfKnown(`lotdetails.lotInfo.${name}`) || name

/**
 * Only null and undefined become empty. False reads as the translated "N" and 0 as "0", so neither
 * is lost.
 */
function textOf(value: unknown): string {
  if (value === null || value === undefined) return ''
  if (typeof value === 'boolean') return i18n.translate(`lotdetails.lotInfo.${value ? 'Y' : 'N'}`)
  return i18n.trServiceData(String(value))
}

/**
 * Rows keep the order of the record's own keys, and a field without a value keeps its row. The
 * name of the field picks the casing: trim "SE SPORT" becomes "SE Sport", transmission "AUTOMATIC"
 * becomes "Automatic".
 */
const factsOf = (record: Facts): ReportFact[] =>
  Object.keys(record)
    .filter((field) => !HIDDEN.includes(field))
    .map((field) => ({ label: labelOf(field), value: ordinaryLetters[NAMES.includes(field) ? 'vehicle' : 'phrase'](textOf(record[field])) }))

/** A feature has one line: what it is, and whether it is in the vehicle. Its categories repeat the name of its group. */
const feature = (words: unknown[], installed: unknown): ReportFact => ({
  label: words.map(textOf).filter(Boolean).map(ordinaryLetters.phrase).join(' · '),
  value: textOf(installed),
})

type Equipment = NonNullable<BuildSheet['equipment']>

/**
 * A group that is null or empty gets no block. The filter has to come before the map, which relies
 * on the items being there.
 */
const groupBlocks = (groups: Equipment['standard']) =>
  Object.entries(groups ?? {})
    .filter(([, items]) => items?.length)
    .map(([name, items]) => ({ title: labelOf(name), facts: items!.map(({ description, installed }) => feature([description], installed)) }))

/**
 * All options share one untitled block, a line each: "SEATS" and "HEATED FRONT SEATS" give "Seats
 * · Heated front seats", and an absent description leaves no stray dot.
 */
const optionBlocks = (options: BuildSheet['factoryOptions']) =>
  options?.length ? [{ facts: options.map(({ headerName, primaryDesc, secondaryDesc, installed }) => feature([headerName, primaryDesc, secondaryDesc], installed)) }] : []

const recordBlocks = (records: BuildSheet['engines']) => (records ?? []).map((record) => ({ facts: factsOf(record) }))

/** A build sheet in sections; what the sheet leaves out has none. */
export function buildSheetSections(sheet: BuildSheet): FactSection[] {
  // Whatever is not named here stays in vehicle and is listed under the vehicle's information, so
  // a new list on the sheet must be taken out here as well.
  const { equipment, technicalSpecification, engines, styles, factoryOptions, ...vehicle } = sheet
  // Changes only the copy made by the line above; the caller's sheet keeps its full number.
  if (vehicle.vin) vehicle.vin = numberOnBuildSheet(vehicle.vin)
  // The order here is the order on the page. The first entry has its block in any case, so the
  // result holds at least that section.
  const sections: [key: TextName<'global'>, blocks: FactSection['blocks']][] = [
    ['vehicleInfo', [{ facts: factsOf(vehicle) }]],
    ['standardEquip', groupBlocks(equipment?.standard)],
    ['specialEquip', recordBlocks(equipment?.specialEquipment)],
    ['seriesEquip', recordBlocks(equipment?.seriesEquipment)],
    ['genericEquip', groupBlocks(equipment?.genericEquipment)],
    ['technicalSpecification', technicalSpecification && Object.keys(technicalSpecification).length ? recordBlocks([technicalSpecification]) : []],
    ['engines', recordBlocks(engines)],
    ['styles', recordBlocks(styles)],
    ['factoryOptions', optionBlocks(factoryOptions)],
  ]
  return sections
    .filter(([, blocks]) => blocks.length)
    .map(([key, blocks]) => ({ title: i18n.translate(`global.${key}`), blocks }))
}
