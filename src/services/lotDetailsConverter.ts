/*
 * Maps search documents and result rows about a lot to the records of a lot page: static details,
 * pictures, sale highlights, offsite viewing data, notes and a video address. There are two detail
 * converters, one for the classic services and one for the global stack; both start from the
 * columns in sharedDetails, but only the second translates most of its texts. Converters named
 * Sproc, and convertSaleHighLights, read rows through rowsOf, while the rest read index documents
 * through documentsOf. Nothing is stored between calls, and most converters answer null when there
 * is nothing to convert.
 */
import { commonUtils } from '../i18n/commonUtils'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import { currencyCodes } from '../i18n/money'
import type { SiteDefinition } from '../site/siteDefinition'
import { documentsOf, rowsOf, type ServiceRow } from './answerRows'
import type { LotImage, LotImages, OffsiteInfo, SaleHighlight, StaticLotDetails } from './lotDetailsRecords'
import { pictureAddress } from './pictureAddress'
import { statusMapper } from './statusMapper'

/**
 * Taken off its object and called bare throughout, so it must not depend on this.
 */
const { safeTrim } = commonUtils

/**
 * The spelling matters, because convertSprocOffsiteInfo builds both field and column names from
 * these words.
 */
const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday']

/**
 * Maps each field of the offsite record to its column in the service's row.
 * convertSprocOffsiteInfo copies every pair, so a new plain column needs only a line here and a
 * field in the type.
 */
const OFFSITE_COLUMNS = {
  vehicleState: 'VIWSTATE',
  vehicleAddress1: 'VIWADDRESS1',
  vehicleAddress2: 'VIWADDRESS2',
  vehicleZip1: 'VIWZIP1ST',
  vehicleZip2: 'VIWZIP2ND',
  vehicleCity: 'VIWCITY',
  vehicleAreaCode: 'VIWAREACODE',
  vehicleContact: 'VIWCONTACT',
  vehiclePhoneNumber: 'VIWPHONENBR',
  vehicleExtension: 'VIWEXTENSION',
  vehicleName: 'VIWNAME',
  deliveryType: 'DELIVERYTYPE',
  viewByAppt: 'VIEWBYAPPT',
  viewAllowed: 'VIEWALLOWED',
  locationAddress1: 'LOCADDRESS1',
  locationAddress2: 'LOCADDRESS2',
  locationZip1: 'LOCZIP1ST',
  locationZip2: 'LOCZIP2ND',
  locationState: 'LOCSTATE',
  locationName: 'LOCNAME',
  locationORview: 'LOCORVIEW',
  locationContact: 'LOCCONTACT',
  locationAreaCode: 'LOCAREACODE',
  locationPhoneNumber: 'LOCPHONENBR',
  locationExtension: 'LOCEXTENSION',
  locationCountry: 'LOCCOUNTRY',
  locationCity: 'LOCCITY',
}

/**
 * Missing values become empty text without a call to the translator.
 */
const translated = (text: unknown): string => (text ? i18n.trServiceData(text as string) : '')

const yesNo = (holds: boolean) => (holds ? 'Yes' : 'No')

/** A figure with its unit, empty without a figure. */
const withUnit = (figure: unknown, unit: unknown) => (figure ? `${figure} ${unit ?? ''}` : '')

/** Year, make and model of a global-stack lot; those texts follow the user's language. */
export const vehicleName = (year: unknown, make: unknown, model: unknown, otherwise: string | undefined): string =>
  year || make || model ? [year || '', translated(make), translated(model)].join(' ') : (otherwise ?? '')

/** Canadian readings are in kilometres; the classic services do not say so. */
export const odometerUnit = (currencyCode: string | undefined): string =>
  i18n.translate(currencyCode === 'CAD' ? 'odometer.uom.km' : 'odometer.uom.mi')

/** Only the first line break becomes one: that is how the notes are laid out. */
const cleanNotes = (notes: string | undefined): string =>
  (notes ?? '')
    .replaceAll('&quot;', '"')
    .trim()
    .replaceAll('&quot', '"')
    .replace('<br/>', '\n')
    .replace('<BR/>', '\n')

/**
 * Exact capitals are required; a lower-case "h" does not count.
 */
const isHighlight = (type: unknown) => type === 'H' || type === 'P'

/**
 * Lets callers test for "no highlights" with a null check instead of a length.
 */
const orNull = <T>(list: T[]): T[] | null => (list.length ? list : null)

/**
 * Zero, empty, missing and non-numeric times all read "N/A". The others are labelled as PDT,
 * whatever the yard's own zone.
 */
const offsiteTime = (time: unknown) => (Number(time) ? dateTimeUtils.get12HourTime(time as number, 'PDT') : 'N/A')

/** Columns that both kinds of index documents share. */
const sharedDetails = (lot: ServiceRow) => ({
  lotNumber: lot.lot_number,
  lotYear: lot.lot_year,
  lotMakeCode: lot.lot_make_code,
  lotMakeDesc: lot.lot_make_desc,
  lotModelDesc: lot.lot_model_desc,
  estRetailValue: lot.lot_acv,
  repairEst: lot.repair_cost,
  gridRow: lot.grid_row,
  specialNotes: lot.special_note,
  lotIconCodes: lot.lot_icon_codes,
  currencyCode: lot.currency_code,
  currencySymbol: currencyCodes(lot.currency_code),
  yardNumber: lot.yard_number,
  saleYardName: lot.auction_host_name || '',
  auctionId: lot.auction_id,
  auctionLane: lot.auction_lane,
  timeZone: lot.time_zone,
  vin: lot.full_vin,
  encryptedVIN: lot.unmasked_vin,
  vehicleTypeCode: lot.vehicle_type_code,
  vehicleTypeDesc: lot.vehicle_type_desc,
})

/** Turns what the services say about a lot into the records of the tablet's lot page. */
export const lotDetailsConverter = {
  // The site matters only for vattosale: where enableVatDisplay is set, the title "CAT B -
  // BREAKER" gives "Yes" even if the lot's VAT flag is false.
  convertSolrLotDetails(answer: any, site: SiteDefinition): StaticLotDetails | null {
    const [lot] = documentsOf(answer)
    if (!lot) return null
    // Several fields have fallbacks: notes use the special note, and saleYardNumber uses the lot's
    // own yard when there is no auction host. ownershipDoc needs both title state and description,
    // otherwise it is "N/A". An upcoming lot has an empty saleDateString but keeps its saleDate.
    // subLotLocation exists only for sub-lots, and its missing parts leave their spaces in the
    // text.
    return {
      ...sharedDetails(lot),
      lotDescription: lot.lot_desc,
      VRNYearCode: lot.masked_license_plate_number,
      odometer: lot.odometer_reading_received,
      odometerReadingDesc: lot.odometer_reading_desc,
      odometer_uom: odometerUnit(lot.currency_code),
      primaryDamage: lot.damage_desc,
      secDamage: lot.secondary_damage_desc,
      bodyStyle: lot.body_style,
      color: lot.lot_color,
      engine: safeTrim(lot.engine),
      drive: lot.drive,
      cylinder: safeTrim(lot.cylinders),
      fuel: lot.fuel_type_desc,
      keys: lot.has_keys,
      transmission: lot.transmission,
      transmission_type: lot.transmission_type,
      has_transmission: yesNo(lot.has_transmission === 'Y'),
      has_engine: yesNo(lot.has_engine === 'Y'),
      navigation: yesNo(lot.navigation === 'Y'),
      navigationDisk: yesNo(lot.navigation_disk === 'Y'),
      interiorType: lot.interior_type,
      series: lot.lot_series,
      highlights: lot.lot_condition_desc,
      notes: lot.lot_note || lot.special_note,
      announcements: lot.announcements,
      yardName: statusMapper.getYardAbbr(lot.yard_number, lot.yard_name),
      physicalYardNumber: lot.physical_yard_number,
      yardTwoLetterState: lot.location_state,
      yardZipCode: lot.location_zip,
      yardCityName: lot.location_city,
      lotCountry: lot.location_country || '',
      latitude: lot.yard_location_0_coordinate,
      longitude: lot.yard_location_1_coordinate,
      saleYardNumber: lot.auction_host_id || lot.yard_number,
      auction_host_name: lot.auction_host_name,
      auctionAssignmentNumber: lot.auction_assignment_number,
      auctionDateType: lot.auction_date_type,
      auctionTimer: dateTimeUtils.getTimerFromUTCDate(lot.time_zone, lot.auction_date_utc),
      saleDate: lot.auction_date_utc,
      saleTime: lot.auction_time,
      saleDateString: lot.isUpcomingLot ? '' : dateTimeUtils.getLocalDateTimeByFormat(lot.time_zone, lot.auction_date_utc),
      lastUpdated: dateTimeUtils.getLocalDateTimeByFormat('', lot.last_worked_ts_utc),
      blackBookValueAverage: lot.blackbook_value_average,
      blackBookValueClean: lot.blackbook_value_clean,
      blackBookValueRough: lot.blackbook_value_rough,
      buyTodayBid: lot.buy_it_now_price,
      isBuyTodayLot: lot.buy_it_now_price > 0,
      category: lot.title_desc ? String(lot.title_desc) : 'N/A',
      titleState: lot.title_state,
      titleDescription: lot.title_desc,
      ownershipDoc: lot.title_state && lot.title_desc ? `${lot.title_state} - ${translated(lot.title_desc)}` : 'N/A',
      conditionReporting: lot.condition_report_grade,
      hasOwnerManual: Boolean(lot.has_owner_manual),
      isInsuranceSeller: lot.is_insurance_seller,
      isLotClosed: lot.closed_flag,
      isUpcomingLot: lot.isUpcomingLot,
      isUpcomingLotUnderThreshold: lot.isUpcomingLotUnderThreshold,
      sublotFlag: lot.sublot_flag,
      subLotLocation: lot.sublot_flag
        ? [lot.sublot_loc_name, lot.sublot_name, lot.sublot_city, lot.sublot_state, lot.sublot_postalcode]
            .map((part) => part || '')
            .join(' ')
        : undefined,
      offsiteFlag: lot.offsite_flag,
      kivoAppUser: safeTrim(lot.kivo_app_user) || '',
      prop65Warning: lot.prop65Warning || false,
      runLights: lot.run_lights,
      sealedBid: lot.sealed_bid_flag,
      sellerName: lot.seller_display_name,
      sellerNameVy: lot.seller_name,
      sellerNumber: lot.seller_number,
      sellerSourceVy: lot.seller_source,
      sellerType: lot.slr_comp_type_display_flag ? lot.seller_type_desc : undefined,
      sellerTypeVy: lot.seller_type_desc,
      site_code: lot.site_code,
      vattosale: yesNo(lot.vat_flag === true || (!!site.enableVatDisplay && lot.title_desc === 'CAT B - BREAKER')),
      buildSheetFlag: lot.build_sheet_flag || false,
      soldFlag: lot.sold_flag || false,
    }
  },

  // Unlike the classic converter, this one runs most descriptions through the translator, so the
  // record has to be rebuilt when the user changes the language.
  _getGsStaticSolrLotDetails(answer: any): StaticLotDetails | null {
    const [lot] = documentsOf(answer)
    if (!lot) return null
    // The auction date stands in for a missing sale date, but only in saleDateString; the timer
    // and saleDate use the sale date alone. With neither date the text is the translation of
    // "global.future".
    const saleTime = lot.sale_date_utc || lot.auction_date_utc
    // Some descriptions are shown only if their code is present, as with secDamage, fuel and
    // lotDocument. An odometer reading of 0 counts as missing and gives "N/A" with an empty unit.
    // withUnit treats 0 the same way: a weight of 1500 with the unit "kg" gives "1500 kg", and 0
    // gives empty text. vat holds a translation key, not a finished word.
    return {
      ...sharedDetails(lot),
      lotDescription: vehicleName(lot.lot_year, lot.lot_make_desc, lot.lot_model_desc, lot.lot_desc),
      odometer: lot.odometer_reading_received || 'N/A',
      odometerUnit: lot.odometer_reading_received ? translated(lot.odometer_uom) : '',
      odometerReadingDesc: lot.actual_odometer_brand_desc,
      retailValue: lot.lot_acv,
      primaryDamage: translated(lot.damage_desc),
      secDamage: lot.secondary_damage_code ? translated(lot.secondary_damage_desc) : '',
      bodyStyle: translated(lot.body_style),
      color: translated(lot.lot_color),
      engine: translated(lot.engine_type_desc),
      drive: translated(lot.drive),
      cylinder: translated(lot.cylinders),
      fuel: lot.fuel_type_code ? translated(lot.fuel_type_desc) : '',
      keys: translated(lot.has_keys),
      totalKeys: lot.total_keys,
      transmission: translated(lot.transmission),
      highlights: lot.lot_icon_codes,
      yardName: lot.yard_number ? translated(lot.yard_name) : '',
      saleYardNumber: lot.auction_host_id,
      auctionAssignmentNumber: lot.auction_assignment_number || '',
      auctionTimer: dateTimeUtils.getTimerFromUTCDate(lot.time_zone, lot.sale_date_utc),
      saleDate: lot.sale_date_utc ? new Date(lot.sale_date_utc) : undefined,
      saleDateString: saleTime ? dateTimeUtils.getLocalDateTimeByFormat(lot.time_zone, saleTime) : i18n.translate('global.future'),
      awardedHighBid: lot.awarded_high_bid,
      displayBidAmount: lot.current_high_bid || undefined,
      minBid: lot.minBid,
      document_url: lot.document_url || '',
      lotStatus: lot.lot_status_desc,
      lotDocument: lot.sale_title_type_code ? translated(lot.sale_title_type_desc) : '',
      saleDocStatus: lot.sale_documents_status,
      saleTerm: lot.sale_term,
      firstRegistration: lot.first_registration_date,
      firstRegistrationDate: lot.first_registration_date
        ? dateTimeUtils.getLocalDateByFormat('', lot.first_registration_date)
        : '',
      vat: lot.vat_flag ? 'global.yes' : 'global.no',
      taxRate: lot.tax_rate,
      engineDisplacement: withUnit(lot.engine_displacement, translated(lot.engine_displacement_uom)),
      engineOutput: withUnit(lot.engine_power, lot.engine_power_uom),
      engineUOM: lot.engine_power_uom,
      euroNorm: lot.euronorm,
      grossWeight: withUnit(lot.lot_weight, lot.lot_weight_uom),
      co2emission: withUnit(lot.co2_emmission, lot.co2_emmission_uom),
      additionalInfo: translated(lot.additional_info),
      airbagsDeployed: lot.airbags_deployed,
      serviceBook: lot.service_manual_flag,
      partnerProductID: lot.partner_lot_number,
      modelSpecifier: lot.model_desc,
      modelGeneration: lot.model_generation,
      secondTireSet: lot.second_tire_set_flag,
      equipment: lot.equipment,
      dismantler: lot.dismantler_flag,
      conditionalRepairDesc: lot.conditional_repair_desc,
    }
  },

  /** Full-size pictures, each with its twin in high definition, and the two 360-degree views. */
  convertLotImages(answer: any): LotImages {
    const pictures = documentsOf(answer)
    // An answer with no document list gives an empty record, whereas an empty list goes on and
    // gives an empty lotImages. Callers can tell the two apart.
    if (!Array.isArray(answer?.response?.docs)) return {}
    // Matches on the sequence number and accepts type H or O; if both exist, the one listed first
    // wins.
    const twinOf = (sequence: number) =>
      pictures.find((other) => other.seq_nbr === sequence && (other.jpg_type === 'H' || other.jpg_type === 'O'))?.url
    // If the answer repeats a 360-degree view, the last one counts.
    const interior = pictures.findLast((picture) => picture.jpg_type === 'INT360')
    const exterior = pictures.findLast((picture) => picture.jpg_type === 'EXT360')
    // interiorImage is absent without an interior view, because spreading undefined adds nothing,
    // while exteriorImage is always there, if need be as an empty object.
    return {
      lotImages: pictures
        .filter((picture) => picture.jpg_type === 'F')
        .map((picture) => {
          // Undefined when there is no large version; high_res is then false and hdUrl empty.
          const twin = twinOf(picture.seq_nbr)
          return {
            url: pictureAddress(picture.url),
            yard_number: picture.yard_number,
            high_res: Boolean(twin),
            hdUrl: pictureAddress(twin),
          }
        }),
      ...(interior && { interiorImage: pictureAddress(interior.url) }),
      exteriorImage: exterior ? { url: pictureAddress(exterior.url), frameCount: exterior.frame_count } : {},
    }
  },

  // Pictures here come without twins or sequence numbers, and no rows give an empty list, not
  // null.
  convertSprocLotImages: (answer: any): LotImage[] =>
    rowsOf(answer)
      .filter((row) => row.PXIMGTYPE === 'F')
      .map((row) => ({ url: pictureAddress(row.SWIFTIMAGEURL) })),

  // In the notes, the complete quote entity is replaced before the form without its semicolon; the
  // other way round would leave stray semicolons behind. A second line-break tag of the same
  // spelling stays in the text.
  convertSaleHighLights: (answer: any): SaleHighlight[] | null =>
    orNull(
      rowsOf(answer)
        .filter((row) => isHighlight(row.HIICNTYP))
        .map((row) => ({
          code: safeTrim(row.HIICNCDE),
          description: safeTrim(row.HISHTTXT),
          notes: cleanNotes(row.HIDIVTXT),
          smallIconUrl: safeTrim(row.HIICNSML),
        })),
    ),

  // Gives the same record as convertSaleHighLights from index documents. The description is
  // translated after trimming, but the notes are not translated.
  convertGSSaleHighLights: (answer: any): SaleHighlight[] | null =>
    orNull(
      documentsOf(answer)
        .filter((icon) => isHighlight(icon.icon_type))
        .map((icon) => ({
          code: safeTrim(icon.icon_code),
          description: translated(safeTrim(icon.icon_desc)),
          notes: cleanNotes(icon.div_text),
          smallIconUrl: safeTrim(icon.small_icon_code),
        })),
    ),

  convertSprocOffsiteInfo(answer: any, lotNumber: number): OffsiteInfo | null {
    // One row describes the whole lot, so any further rows are ignored.
    const [row] = rowsOf(answer)
    if (!row) return null
    const info: Record<string, unknown> = { lotNumber }
    for (const [field, column] of Object.entries(OFFSITE_COLUMNS)) info[field] = safeTrim(row[column])
    // Each day adds three fields. Monday reads VIEWMONDAY, STRPREVMON and ENDPREVMON, and fills
    // viewMonday, startPrevMonday and endPrevMonday.
    for (const day of WEEKDAYS) {
      const shortDay = day.slice(0, 3).toUpperCase()
      info[`view${day}`] = safeTrim(row[`VIEW${day.toUpperCase()}`])
      info[`startPrev${day}`] = offsiteTime(row[`STRPREV${shortDay}`])
      info[`endPrev${day}`] = offsiteTime(row[`ENDPREV${shortDay}`])
    }
    // The field names are built at run time, so the compiler cannot check them against
    // OffsiteInfo; a change to that type has to be matched by hand here and in OFFSITE_COLUMNS.
    return info as OffsiteInfo
  },

  // The rows are handed on with the service's own column names, tied to the lot number that the
  // caller passes in.
  convertSprocLotAdditionalInfoNotes(answer: any, lotNumber: number) {
    const lotAdditionalNotes = rowsOf(answer)
    return lotAdditionalNotes.length ? { lotNumber, lotAdditionalNotes } : null
  },

  // Takes the first video only, and gives its address as stored, without the treatment that
  // pictureAddress applies to pictures.
  convertSolrLotVideoResponse: (answer: any): string | null => documentsOf(answer)[0]?.url ?? null,
}
