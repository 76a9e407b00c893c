import { commonUtils } from '../../../i18n/commonUtils'
import { i18n } from '../../../i18n/i18n'
import type { TextName } from '../../../i18n/textKey'
import type { BuildSheet, Facts } from '../../../services/lotReports'
import type { Fact, FactSection } from './FactSections'

const VISIBLE_VIN_LENGTH = 7

/** Keys of the service's own. */
const HIDDEN = ['styleId', 'nameWoTrim']

const labelOf = (name: string) => i18n.translateIfKnown(`lotdetails.lotInfo.${name}`) || name

function valueOf(field: string, value: unknown): string {
  if (value === null || value === undefined) return ''
  if (typeof value === 'boolean') return i18n.translate(`lotdetails.lotInfo.${value ? 'Y' : 'N'}`)
  if (field === 'categories' && Array.isArray(value)) {
    return value.map(({ categoryName }) => labelOf(categoryName)).join(', ')
  }
  return i18n.trServiceData(String(value))
}

const factsOf = (record: Facts, fields = Object.keys(record)): Fact[] =>
  fields
    .filter((field) => field in record && !HIDDEN.includes(field))
    .map((field) => ({ label: labelOf(field), value: valueOf(field, record[field]) }))

const equipmentFacts = ({ description: feature, categories, installed }: Facts): Fact[] =>
  factsOf({ feature, categories, installed }).filter(({ value }) => value)

type Equipment = NonNullable<BuildSheet['equipment']>

const groupBlocks = (groups: Equipment['standard']) =>
  Object.entries(groups ?? {}).flatMap(([name, items]) =>
    (items ?? []).map((item, position) => ({ title: position === 0 ? labelOf(name) : undefined, facts: equipmentFacts(item) })),
  )

const recordBlocks = (records: BuildSheet['engines'], fields?: string[]) => (records ?? []).map((record) => ({ facts: factsOf(record, fields) }))

/** A build sheet in sections; what the sheet leaves out has none. */
export function buildSheetSections(sheet: BuildSheet): FactSection[] {
  const { equipment, technicalSpecification, engines, styles, factoryOptions, ...vehicle } = sheet
  if (vehicle.vin) vehicle.vin = commonUtils.maskValue(vehicle.vin, VISIBLE_VIN_LENGTH)
  const sections: [key: TextName<'global'>, blocks: FactSection['blocks']][] = [
    ['vehicleInfo', [{ facts: factsOf(vehicle) }]],
    ['standardEquip', groupBlocks(equipment?.standard)],
    ['specialEquip', recordBlocks(equipment?.specialEquipment)],
    ['seriesEquip', recordBlocks(equipment?.seriesEquipment)],
    ['genericEquip', groupBlocks(equipment?.genericEquipment)],
    ['technicalSpecification', technicalSpecification && Object.keys(technicalSpecification).length ? recordBlocks([technicalSpecification]) : []],
    ['engines', recordBlocks(engines)],
    ['styles', recordBlocks(styles)],
    ['factoryOptions', recordBlocks(factoryOptions, ['headerName', 'primaryDesc', 'secondaryDesc', 'categories', 'installed'])],
  ]
  return sections
    .filter(([, blocks]) => blocks.length)
    .map(([key, blocks]) => ({ title: i18n.translate(`global.${key}`), blocks }))
}
