import { i18n } from '../../i18n/i18n'
import type { FinderOption } from '../../services/finderDataConverter'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { SearchSelection } from './solrQueryBuilder'

type Code = FinderOption['code']

/** A postcode, the distance around it in miles, and where it lies: "latitude,longitude". */
export interface NearbyPlace {
  zipCode: string
  milesAway: number
  latlng: string
}

/** What somebody has chosen; 0 is any. Names and order are those that the search and the analytics know. */
export interface FinderForm {
  typeCodeSelected: Code
  codeTypeSelected: string | null
  makeCodeSelected: Code
  modelCodeSelected: Code
  categoryCodeSelected: Code
  conditionReportingCodeSelected: Code
  locationCodeSelected: Code
  yearToSelected: number
  yearFromSelected: number
  nearBySearch: boolean
  nearBySearchZip: string | 0
  zipLatLng: string | 0
  nearBySearchMiles?: number
  /** The choices in words. */
  vehicleSelectedValue?: string
  makeSelectedValue?: string
  modelSelectedValue?: string
  categorySelectedValue?: string
  locationSelectedValue?: string
}

/** The lists from which the vehicle finder lets choose. */
export interface FinderLists {
  vehicleTypes?: readonly FinderOption[]
  makes?: readonly FinderOption[]
  models?: readonly FinderOption[]
  categories?: readonly FinderOption[]
  conditionReporting?: readonly FinderOption[]
  facilities?: readonly FinderOption[]
}

/** A field whose choices come from a service, named after their list. */
export type FinderField = keyof FinderLists

export const FINDER_FIELDS = {
  vehicleTypes: { title: 'finder.form.vehicle', code: 'typeCodeSelected', words: 'vehicleSelectedValue' },
  makes: { title: 'finder.form.make', code: 'makeCodeSelected', words: 'makeSelectedValue' },
  models: { title: 'finder.form.model', code: 'modelCodeSelected', words: 'modelSelectedValue' },
  categories: { title: 'lotdetails.lotInfo.category', code: 'categoryCodeSelected', words: 'categorySelectedValue' },
  conditionReporting: { title: 'finder.form.conditionRating', code: 'conditionReportingCodeSelected', words: undefined },
  facilities: { title: 'finder.form.location', code: 'locationCodeSelected', words: 'locationSelectedValue' },
} as const satisfies Record<FinderField, { title: string; code: keyof FinderForm; words?: keyof FinderForm }>

const NO_PLACE = { nearBySearch: false, nearBySearchZip: 0, zipLatLng: 0, nearBySearchMiles: undefined } as const

export function startForm(site: SiteDefinition, thisYear = new Date().getFullYear()): FinderForm {
  return {
    typeCodeSelected: site.defaultVehicleType ?? 'V',
    codeTypeSelected: site.defaultVehicleCodeType ?? 'VEHTYPE',
    makeCodeSelected: 0,
    modelCodeSelected: 0,
    categoryCodeSelected: 0,
    conditionReportingCodeSelected: 0,
    locationCodeSelected: 0,
    yearToSelected: site.beginsWithNextYear ? thisYear + 1 : thisYear,
    yearFromSelected: thisYear - 10,
    ...NO_PLACE,
  }
}

/** All years of which a site may have vehicles, the newest first. */
export function getYears({ firstModelYear = 1920 }: SiteDefinition, thisYear = new Date().getFullYear()): number[] {
  return Array.from({ length: thisYear + 2 - firstModelYear }, (_, index) => thisYear + 1 - index)
}

/** The fields of a site's finder, in their order. */
export function fieldsOf({ findsByCategory, finder }: SiteDefinition): FinderField[] {
  return [
    'makes',
    'models',
    ...(findsByCategory ? (['categories'] as const) : []),
    ...(finder?.conditionReport ? (['conditionReporting'] as const) : []),
    'facilities',
  ]
}

/** Types and categories of vehicles have codes of their own, which may be the same. */
export const keyOf = ({ code, typeCode }: FinderOption) => (typeCode ? `${typeCode} ${code}` : code)

/** What a field offers for the vehicle type and the make that are chosen; a service may list one model for several types. */
export function getOptions(field: FinderField, form: FinderForm, lists: FinderLists): FinderOption[] {
  const fits = (wanted: unknown, chosen: unknown) => wanted === undefined || wanted === chosen
  const list = lists[field]
  // Earlier releases stored whatever a service had answered.
  const options = (Array.isArray(list) ? (list as FinderOption[]) : []).filter(
    ({ type, dspVehType, makeCode }) =>
      fits(type, form.typeCodeSelected) && fits(dspVehType, form.codeTypeSelected) && fits(makeCode, form.makeCodeSelected),
  )
  return [...new Map(options.map((option) => [keyOf(option), option])).values()]
}

export const getChosen = (field: FinderField, form: FinderForm, options: readonly FinderOption[]): FinderOption | undefined =>
  options.find(({ code, typeCode }) => code === form[FINDER_FIELDS[field].code] && (!typeCode || typeCode === form.codeTypeSelected))

/** What a field shows. */
export function getLabel(field: FinderField, form: FinderForm, options: readonly FinderOption[], site: SiteDefinition): string {
  if (field === 'facilities' && form.nearBySearch) {
    const word = i18n.translate(site.hasBritishPostcodes ? 'global.zipOrPostalUK' : 'finder.form.zip')
    return `${word} ${form.nearBySearchZip}`
  }
  const chosen = getChosen(field, form, options)
  if (chosen) return chosen.description
  if (field !== 'vehicleTypes') return i18n.translate('finder.form.anyLabel')
  // There always is a vehicle type, also before their list has come; on most sites it is this one.
  return form.typeCodeSelected === 'V' ? i18n.trServiceData('AUTOMOBILE') : ''
}

/** A new vehicle type takes back the make, a new make the model. */
export function choose(form: FinderForm, field: FinderField, option: FinderOption): FinderForm {
  const { code, words } = FINDER_FIELDS[field]
  return {
    ...form,
    ...(field === 'vehicleTypes' && { codeTypeSelected: option.typeCode ?? null, makeCodeSelected: 0 }),
    ...((field === 'vehicleTypes' || field === 'makes') && { modelCodeSelected: 0 }),
    ...(field === 'facilities' && NO_PLACE),
    [code]: option.code,
    ...(words && { [words]: option.description }),
  }
}

export const choosePlace = (form: FinderForm, { zipCode, milesAway, latlng }: NearbyPlace): FinderForm => ({
  ...form,
  locationCodeSelected: 0,
  nearBySearch: true,
  nearBySearchZip: zipCode,
  zipLatLng: latlng,
  nearBySearchMiles: milesAway,
})

/** Vehicles around a place come nearest first. */
export function getSelection(form: FinderForm): SearchSelection {
  const { zipLatLng, nearBySearchMiles: zipDistance } = form
  return { ...form, zipDistance, ...(zipLatLng && { latlng: zipLatLng, sort: 'geodist() asc' }) }
}

const TRACKED_NAMES: Record<string, string> = { makeCodeSelected: 'make', typeCodeSelected: 'type' }

/** Where somebody is. */
const PRIVATE_FIELDS = ['zipLatLng', 'nearBySearchZip']

/** As analytics reads a search: "[make ABC] [type V] ". */
export const getTrackingText = (choices: object): string =>
  Object.entries(choices)
    .filter(([field, value]) => value && !PRIVATE_FIELDS.includes(field))
    .map(([field, value]) => `[${TRACKED_NAMES[field] ?? field} ${value}] `)
    .join('')
