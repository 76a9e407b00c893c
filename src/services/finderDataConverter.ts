import { commonUtils } from '../i18n/commonUtils'
import { compareNames } from '../i18n/compareNames'
import { i18n } from '../i18n/i18n'
import type { SiteDefinition } from '../site/siteDefinition'
import { listOf, resultSetOf, rowsOf, type ServiceRow } from './answerRows'

/** A choice of the vehicle finder. It is offered for those vehicle types and makes that it names; missing ones don't matter. */
export interface FinderOption {
  /** What the search filters on; 0 stands for any. */
  code: string | number
  description: string
  /** Of a vehicle type: whether its code is a type ("VEHTYPE") or a category ("VEHCAT"). */
  typeCode?: string
  /** Code of the vehicle type to which a make or a model belongs. */
  type?: string
  /** The `typeCode` of that vehicle type. */
  dspVehType?: string
  makeCode?: string | number
}

type Text = Pick<FinderOption, 'description'>

const trim = commonUtils.safeTrim
const nameOf = (text: unknown) => i18n.trServiceData(String(text ?? '').trim())

const byDescription = (one: Text, other: Text) => compareNames(one.description, other.description)

/** Thousands of product names, which every language orders alike: phones take far longer for its rules. */
const byCharacters = (one: Text, other: Text) =>
  one.description < other.description ? -1 : Number(one.description > other.description)

/** Turns the reference lists of the services into the finder's choices; all kinds of sites give the same records. */
export const finderDataConverter = {
  convertVehicleTypes(answer: any, site: SiteDefinition): FinderOption[] {
    if (site.isGlobalStack) {
      return listOf(answer.data ?? answer['result-set'].docs)
        .map((type) => ({ code: type.lot_type_cd || type.code, description: nameOf(type.lot_type_desc || type.desc) }))
        .sort(byDescription)
    }
    return rowsOf(answer)
      .filter(({ TYPE }) => trim(TYPE) === 'VEHTYPE')
      .map(({ VALUE1, VALUE2, MESSAGEDESCRIPTION }) => ({
        code: trim(VALUE1),
        description: nameOf(MESSAGEDESCRIPTION),
        ...(!site.hasBritishProcedures && { typeCode: trim(VALUE2) }),
      }))
  },

  /** Some sites are asked for the makes of one vehicle type; the others tell the type with each make. */
  convertMakes(answer: any, site: SiteDefinition, type: string): FinderOption[] {
    const makes: FinderOption[] =
      site.isGlobalStack
        ? listOf(answer?.data).map(({ make_id, make_nm }) => ({ code: make_id, description: nameOf(make_nm), type }))
      : site.hasBritishProcedures
        ? rowsOf(answer).map(({ MSMAKCOD, MAKER }) => ({ code: trim(MSMAKCOD), description: nameOf(MAKER), type }))
      : rowsOf(answer).map(({ MAKECODE, MAKER, DSPVEHTYPE_CD, DSPVEHTYPE }) => ({
          code: trim(MAKECODE), description: nameOf(MAKER), type: trim(DSPVEHTYPE_CD), dspVehType: trim(DSPVEHTYPE),
        }))
    return makes.sort(byDescription)
  },

  /** The global stack tells the models of one make, the others all that there are. */
  convertModels(answer: any, site: SiteDefinition, makeCode: string | number): FinderOption[] {
    // British rows have the type itself where the others tell its kind; a model without one is of every type.
    const typeOf = ({ VEHICLETYPE }: ServiceRow) => (site.considerVehicleTypeForModels && trim(VEHICLETYPE)) || undefined
    if (site.isGlobalStack) {
      return listOf(answer?.data).map(({ model_nm }) => ({ code: model_nm, description: nameOf(model_nm), makeCode }))
    }
    return rowsOf(answer)
      .map((row) => ({
        code: trim(row.VEHICLEMODEL),
        description: trim(row.VEHICLEMODEL),
        makeCode: trim(row.VEHICLEMAKE),
        ...(site.hasBritishProcedures ? { type: typeOf(row) } : { type: trim(row.VEHICLETYPE_CD) ?? '', dspVehType: trim(row.VEHICLETYPE) ?? '' }),
      }))
      .sort(byCharacters)
  },

  convertInventoryList: (answer: any): FinderOption[] =>
    rowsOf(answer)
      .filter((row) => trim(row.CATEGORY_NAME) === 'Category' && trim(row.CATEGORY_PAGE_LOCATION) === 'VEHF')
      .map(({ ITEM_CODE, ITEM_NAME }) => ({ code: trim(ITEM_CODE), description: nameOf(ITEM_NAME) })),

  /** The code of a rating is a whole condition of the search index. */
  convertConditionReport: (categoryItems: readonly ServiceRow[]): FinderOption[] =>
    categoryItems
      .filter((row) => trim(row.QUICKPICK_CODE) === 'CRGD' && trim(row.PAGE_LOCATION) === 'VEHF')
      .map(({ SOLR_QUERY, QUICKPICK_ITEM_NAME }) => ({ code: trim(SOLR_QUERY), description: nameOf(QUICKPICK_ITEM_NAME) }))
      .sort(byDescription),

  convertFacilities: (answer: any, site: SiteDefinition): FinderOption[] =>
    // Off the global stack the last document only ends the list.
    (site.isGlobalStack ? listOf(answer) : resultSetOf(answer).slice(0, -1))
      .map(({ yard_number, yard_name }) => ({ code: yard_number, description: yard_name ?? '' }))
      .sort(byDescription),
}
