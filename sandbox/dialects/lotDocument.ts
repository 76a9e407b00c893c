import { DAY, isoSeconds } from '../data/clock'
import type { Lot } from '../data/lots'
import type { Member } from '../data/members'
import { encryptVin, maskVin } from '../data/vinCipher'
import { lotFields } from '../search/lotFields'
import { lotPictures } from './lotPictures'
import { sublotPlace } from './sublotPlace'

export const repairCost = (lot: Lot) => Math.round((lot.value * (1.05 - lot.damage.left)) / 10) * 10
export const specialNote = (lot: Lot) => (lot.site.group === 'ZURIZE' ? 'V5 NOT AVAILABLE' : lot.hasKeys ? '' : 'NO KEYS ON FILE')
export const additionalInfo = (lot: Lot) =>
  lot.highlights.includes('ADDL-INFO') ? 'Service history available. Second set of wheels in the vehicle.' : ''
export const firstRegistration = (lot: Lot) => `${lot.year}-${String(1 + (lot.number % 12)).padStart(2, '0')}-15`
export const engineSize = (lot: Lot) => (/^([\d.]+)L/.exec(lot.model.engine) ? Math.round(Number.parseFloat(lot.model.engine) * 1000) : 0)
export const enginePower = (lot: Lot) => 55 + Math.round(lot.model.price / 400)

/** A document of a page of search results. */
export function listDocument(lot: Lot, address: string) {
  const thumbnail = lotPictures(address, lot).small
  return {
    ...lotFields(lot),
    lot_thumbnail_image_path: lot.site.stack === 'global' ? `http://${thumbnail}` : thumbnail,
    odometer_brand_calculated: lot.odometerBrand,
    actual_odometer_brand: lot.odometerBrand === 'ACTUAL' ? 'A' : lot.odometerBrand,
    odometer_uom: lot.site.distanceUnit,
    closed_flag: false,
    sealed_bid_flag: lot.sealed,
    announcements: lot.site.code === 'DEZUVI' && lot.number % 3 === 0 ? 'Minor paintwork on two panels.' : '',
  }
}

/** The index's whole document of one lot, with the fields of both families of sites. */
export function lotDocument(lot: Lot, address: string, member: Member | null) {
  const { yard, site, sale, model } = lot
  const buildSheet = lot.number % 3 === 0
  const metric = site.stack === 'global'
  const sublot = sublotPlace(lot)
  return {
    ...listDocument(lot, address),
    site_code: site.code,
    unmasked_vin: encryptVin(lot.vin),
    full_vin: site.stack === 'global' || (member && member.membership !== 'GUEST') ? lot.vin : maskVin(lot.vin),
    build_sheet_flag: buildSheet,
    odometer_reading_desc: lot.odometerBrand,
    actual_odometer_brand_desc: lot.odometerBrand,
    repair_cost: repairCost(lot),
    damage_code: lot.damage.code,
    secondary_damage_code: lot.secondaryDamage?.code ?? '',
    engine: model.engine,
    engine_type_desc: model.engine,
    cylinders: model.cylinders,
    fuel_type_code: lot.fuel[0],
    has_engine: 'Y',
    has_transmission: 'Y',
    transmission_type: lot.transmission,
    grid_row: lot.row,
    special_note: specialNote(lot),
    lot_note: specialNote(lot),
    lot_condition_desc: lot.highlights.includes('CERT-D') ? 'Run and Drive' : '',
    lot_series: lot.trim,
    lot_weight: metric ? 1100 + Math.round(model.price / 40) : undefined,
    lot_weight_uom: metric ? 'kg' : undefined,
    masked_license_plate_number: lot.plate && `${lot.plate.slice(0, 4)}***`,
    blackbook_value_clean: lot.value,
    blackbook_value_average: Math.round(lot.value * 0.88),
    blackbook_value_rough: Math.round(lot.value * 0.74),
    has_owner_manual: lot.number % 2 ? 'Y' : '',
    navigation: lot.number % 3 ? 'Y' : 'N',
    interior_type: lot.number % 4 ? 'CLOTH' : 'LEATHER',
    is_insurance_seller: lot.seller.insurance,
    isUpcomingLot: !sale,
    last_worked_ts_utc: isoSeconds(new Date(Date.now() - (lot.number % 9) * DAY / 3)),
    yard_location_0_coordinate: yard.latitude,
    yard_location_1_coordinate: yard.longitude,
    location_country: site.countryCode,
    location_zip: yard.zip,
    location_city: yard.city,
    physical_yard_number: yard.number,
    sublot_flag: Boolean(sublot),
    sublot_loc_name: sublot?.name,
    sublot_name: sublot?.address,
    sublot_city: sublot?.city,
    sublot_state: sublot?.state,
    sublot_postalcode: sublot?.zip,
    offsite_flag: lot.highlights.includes('OFS'),
    kivo_app_user: lot.byOwner ? 'owner@example.com' : '',
    prop65Warning: yard.stateCode === 'CA',
    auction_time: yard.saleTime,
    seller_display_name: lot.seller.insurance ? lot.seller.name : null,
    seller_name: lot.seller.name,
    seller_number: 3000 + (lot.number % 40),
    seller_source: lot.seller.type,
    slr_comp_type_display_flag: true,
    vat_flag: lot.number % 4 === 0,
    sold_flag: Boolean(lot.outcome),
    awarded_high_bid: lot.outcome?.price,
    lot_status_desc: lot.outcome ? 'Sold' : 'Open',
    first_registration_date: firstRegistration(lot),
    sale_title_type_code: lot.title[0],
    engine_displacement: engineSize(lot) || undefined,
    engine_displacement_uom: 'cc',
    engine_power: enginePower(lot),
    engine_power_uom: 'kw',
    euronorm: `EURO ${lot.year > 2014 ? 6 : lot.year > 2009 ? 5 : 4}`,
    co2_emmission: lot.fuel === 'ELECTRIC' ? undefined : 90 + (lot.number % 90),
    co2_emmission_uom: 'g/km',
    additional_info: additionalInfo(lot),
    airbags_deployed: lot.damage.kind === 'front' ? '1' : '2',
    service_manual_flag: lot.number % 2 === 0,
    document_url: `http://${address}${site.web}/documents/lot-${lot.number}.pdf`,
    partner_lot_number: `P${lot.number}`,
    sale_term: 'For repair',
    tax_rate: lot.number % 4 === 0 ? 'ALV 25.5 %' : 'ALV 0 %',
    model_desc: `${model.model} ${lot.trim}`,
    model_generation: `${Math.max(1, Math.floor((lot.year - 1990) / 6))}`,
    second_tire_set_flag: lot.number % 5 === 0,
    equipment: 'Air conditioning (automatic), Cruise control, Parking sensor or parking camera',
    dismantler_flag: lot.damage.left < 0.3,
    total_keys: lot.hasKeys ? 2 : 0,
    conditional_repair_desc: lot.damage.left < 0.45 ? 'Four-wheel alignment, Body measurement' : '',
    sale_documents_status: lot.outcome?.paidAt ? 'Received' : 'Pending',
  }
}
