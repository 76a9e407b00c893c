/*
 * Turns a lot into the record that search conditions are tested against. The named fields serve
 * filters and ranges, the string of words serves free text, and the yard's position serves
 * distance filters. The field names are a contract with the queries: a renamed field simply stops
 * matching, without an error.
 */
import { BODY_NAMES } from '../data/catalogue'
import { isoSeconds } from '../data/clock'
import { lotName, vehicleType, type Lot } from '../data/lots'
import type { FieldValue, IndexRecord } from './queryLanguage'

/**
 * Keeps the lot beside its fields, so that a hit leads straight back to it.
 */
export interface LotRecord extends IndexRecord {
  lot: Lot
}

/** Words that people use for a body, besides its name. */
const SPOKEN: Record<string, string> = {
  pickup: 'pickup truck', suv: 'sport utility vehicle', wagon: 'wagon', van: 'minivan', motorcycle: 'motorbike bike',
  truck: 'box truck', coupe: 'sports car', sedan: 'saloon car', hatchback: 'hatch car',
}

/** Fields of a lot in the search index, under the names that its documents and queries use. */
export function lotFields(lot: Lot) {
  const { site, model, sale, yard } = lot
  const global = site.stack === 'global'
  const type = vehicleType(lot)
  // A lot without a sale has no date, so date ranges pass it over; its auction_date_type of E
  // still makes it findable.
  const date = sale ? isoSeconds(sale.start) : undefined
  // Undefined marks a field as absent, and an absent field fails equality and range tests alike.
  // That is why a buy-now price of 0 becomes undefined: buy_it_now_price:* must find only lots
  // that have one. The satisfies clause checks the values while keeping the exact type of each
  // field for the record built below.
  return {
    lot_number: lot.number,
    lot_year: lot.year,
    lot_make_code: model.makeCode,
    lot_make_desc: model.make,
    lot_model_code: model.model,
    lot_model_group: model.model,
    lot_model_desc: model.model,
    lot_desc: lotName(lot),
    full_vin: lot.vin,
    vehicle_type_code: global ? type.code : `VEHTYPE_${type.code}`,
    veh_cat_code: `VEHCAT_${type.code === 'V' ? 'A' : type.code}`,
    vehicle_type_desc: type.name,
    body_style: BODY_NAMES[model.body],
    lot_color: lot.colour.name,
    fuel_type_desc: lot.fuel,
    drive: lot.drive,
    transmission: lot.transmission,
    damage_desc: lot.damage.name,
    secondary_damage_desc: lot.secondaryDamage?.name,
    odometer_reading_received: lot.odometer,
    lot_acv: lot.value,
    sale_title_type: lot.title[0],
    sale_title_type_desc: lot.title[1],
    title_desc: lot.title[2],
    title_state: yard.stateCode,
    yard_number: yard.number,
    physical_yard_number: yard.number,
    yard_name: yard.name,
    yard_country: site.countryCode,
    location_state: yard.stateCode,
    auction_host_id: yard.number,
    auction_host_name: yard.name,
    auction_id: sale?.id,
    auction_lane: sale?.lane,
    auction_assignment_number: sale ? lot.item : undefined,
    auction_date_type: sale ? 'F' : 'E',
    auction_date_utc: date,
    sale_date_utc: date,
    time_zone: yard.zoneCode,
    currency_code: site.currency,
    current_high_bid: lot.currentBid,
    buy_it_now_price: lot.buyNow || undefined,
    reserve_flag: lot.reserve ? 'Y' : 'N',
    lot_icon_codes: lot.highlights,
    qarvel_select_code: site.code === 'QXVLUS' && lot.highlights.includes('FEATURED') ? 'C' : undefined,
    run_lights: lot.lights,
    condition_report_grade: lot.grade ?? undefined,
    seller_type_desc: lot.seller.type,
    has_keys: lot.hasKeys ? 'YES' : 'NO',
    lot_status_code: lot.outcome ? 'C' : 'O',
    lot_thumbnail_image_path: `/pictures/${lot.number}/small.svg`,
  } satisfies Record<string, FieldValue>
}

export function indexRecord(lot: Lot): LotRecord {
  const fields = lotFields(lot)
  const { yard } = lot
  // Model and make go in a second time in the spellings people type: F-150 also as F150, and a
  // hyphenated make with a blank instead. Missing values such as an absent plate become empty
  // strings in join, and the extra blanks are squeezed out afterwards.
  const text = [
    fields.lot_desc, fields.body_style, SPOKEN[lot.model.body], fields.lot_color, fields.damage_desc, fields.fuel_type_desc,
    fields.transmission, fields.title_desc, lot.model.model.replace(/[^A-Z0-9]/g, ''), lot.model.make.replace('-', ' '), yard.name, yard.city, yard.stateName,
    lot.vin, String(lot.number), lot.plate,
  ].join(' ').toLowerCase()
  // The blank in front of the text lets a lookup anchor on the start of a word, the first one
  // included. The number is also stored as text, which ranges compare character by character,
  // unlike the numeric lot_number.
  return {
    lot,
    fields: { ...fields, ps_lot_number: String(lot.number), ps_vin_number: lot.vin },
    words: ` ${text.replace(/\s+/g, ' ')}`,
    latitude: yard.latitude,
    longitude: yard.longitude,
  }
}
