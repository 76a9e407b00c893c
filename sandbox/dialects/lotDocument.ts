/*
 * Makes the search index's documents of a lot in two sizes. listDocument gives the short form for
 * a page of results, built on lotFields, and lotDocument spreads that short form and adds the
 * details of a single lot. Both draw derived values from lotFacts, so the list and the single
 * document agree on them. Who is asking matters to the long form alone, where it decides how the
 * VIN is shown.
 */
import { isoSeconds } from '../data/clock'
import type { Lot } from '../data/lots'
import type { Member } from '../data/members'
import { encryptVin, maskVin } from '../data/vinCipher'
import { lotFields } from '../search/lotFields'
import { lotFacts } from './lotFacts'
import { lotPictures } from './lotPictures'
import { sublotPlace } from './sublotPlace'

/** A document of a page of search results. */
export function listDocument(lot: Lot, address: string) {
  // The address comes without a scheme, and only the global stack gets one added below; readers of
  // the other sites have to complete it themselves.
  const thumbnail = lotPictures(address, lot).small
  // The order counts: the keys written after lotFields replace those of the same name in it.
  return {
    ...lotFields(lot),
    lot_thumbnail_image_path: lot.site.stack === 'global' ? `http://${thumbnail}` : thumbnail,
    odometer_brand_calculated: lot.odometerBrand,
    actual_odometer_brand: lot.odometerBrand === 'ACTUAL' ? 'A' : lot.odometerBrand,
    odometer_uom: lot.site.distanceUnit,
    closed_flag: false,
    sealed_bid_flag: lot.sealed,
    announcements: lotFacts(lot).announcements,
  }
}

/** The index's whole document of one lot, with the fields of both families of sites. */
export function lotDocument(lot: Lot, address: string, member: Member | null) {
  const { yard, site, sale, model } = lot
  // These values are computed from the lot on each call. An engine text that starts with 2.5L
  // gives an engineSize of 2500, and one without litres gives 0, which engine_displacement turns
  // into undefined.
  const facts = lotFacts(lot)
  // Weight and its unit are given for the global stack alone; elsewhere both are undefined and
  // vanish when the document is written as JSON.
  const metric = site.stack === 'global'
  const sublot = sublotPlace(lot)
  // The short form has to come first, so that the fields below win over it. site_code is a single
  // code or a pair: lot 24 of QXVLUK has QXVLUK and QXVLMEA, lot 25 just QXVLUK. unmasked_vin
  // holds the encrypted VIN, whereas full_vin is readable on the global stack or for a member
  // above GUEST, and masked for everybody else, signed out or not.
  return {
    ...listDocument(lot, address),
    site_code: facts.ownSite === site.code ? site.code : [site.code, facts.ownSite],
    unmasked_vin: encryptVin(lot.vin),
    full_vin: site.stack === 'global' || (member && member.membership !== 'GUEST') ? lot.vin : maskVin(lot.vin),
    build_sheet_flag: facts.hasBuildSheet,
    odometer_reading_desc: lot.odometerBrand,
    actual_odometer_brand_desc: lot.odometerBrand,
    repair_cost: facts.repairCost,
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
    special_note: facts.specialNote,
    lot_note: facts.specialNote,
    lot_condition_desc: lot.highlights.includes('CERT-D') ? 'Run and Drive' : '',
    lot_series: lot.trim,
    lot_weight: metric ? facts.weight : undefined,
    lot_weight_uom: metric ? 'kg' : undefined,
    masked_license_plate_number: facts.maskedPlate,
    blackbook_value_clean: facts.blackBook.clean,
    blackbook_value_average: facts.blackBook.average,
    blackbook_value_rough: facts.blackBook.rough,
    has_owner_manual: facts.hasManual ? 'Y' : '',
    navigation: facts.hasNavigation ? 'Y' : 'N',
    interior_type: facts.interior,
    is_insurance_seller: lot.seller.insurance,
    isUpcomingLot: !sale,
    last_worked_ts_utc: isoSeconds(facts.updatedAt),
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
    offsite_flag: facts.isOffsite,
    kivo_app_user: facts.ownerEmail,
    prop65Warning: yard.stateCode === 'CA',
    auction_time: yard.saleTime,
    seller_display_name: lot.seller.insurance ? lot.seller.name : null,
    seller_name: lot.seller.name,
    seller_number: facts.sellerNumber,
    seller_source: lot.seller.type,
    slr_comp_type_display_flag: true,
    vat_flag: facts.isTaxed,
    sold_flag: Boolean(lot.outcome),
    awarded_high_bid: lot.outcome?.price,
    lot_status_desc: lot.outcome ? 'Sold' : 'Open',
    first_registration_date: facts.firstRegistration,
    sale_title_type_code: lot.title[0],
    engine_displacement: facts.engineSize || undefined,
    engine_displacement_uom: 'cc',
    engine_power: facts.enginePower,
    engine_power_uom: 'kw',
    euronorm: facts.euroNorm,
    co2_emmission: facts.emission,
    co2_emmission_uom: 'g/km',
    additional_info: facts.additionalInfo,
    airbags_deployed: facts.airbagsDeployed,
    service_manual_flag: facts.hasServiceBook,
    document_url: `http://${address}${site.web}/documents/lot-${lot.number}.pdf`,
    partner_lot_number: facts.partnerNumber,
    sale_term: facts.saleTerm,
    tax_rate: facts.taxRate,
    model_desc: `${model.model} ${lot.trim}`,
    model_generation: facts.generation,
    second_tire_set_flag: facts.hasSecondTyres,
    equipment: facts.equipment,
    dismantler_flag: facts.isForParts,
    total_keys: facts.keys,
    conditional_repair_desc: facts.repairsNeeded,
    sale_documents_status: facts.documentStatus,
  }
}
