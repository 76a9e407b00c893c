/*
 * Turns yard documents from the search index into grouped lists, map points, facility details and
 * delivery choices. convertSiteYards is the entry for a whole site: it picks the global-stack pair
 * of converters or the classic pair, and gives empty lists when the answer holds no yards. The
 * converters share small helpers that trim addresses, format sale times and order yards by name,
 * and they keep no state between calls. getUKLocations works on groups that are already built, so
 * it has to run after a list conversion.
 */
import { commonUtils } from '../i18n/commonUtils'
import { compareNames } from '../i18n/compareNames'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import { stateName } from '../i18n/stateName'
import type { SiteDefinition } from '../site/siteDefinition'
import { documentsOf, type ServiceRow } from './answerRows'
import { yardRegionName } from './yardRegionName'

/** One heading of the yard list. */
export interface LocationGroup {
  /**
   * The name to display; the code it was made from stays on the yards as yard_state.
   */
  state_name: string
  locations: YardSummary[]
}

/**
 * One yard in a list or on the map. Codes and display texts share these fields, so what saleDay
 * and saleTime hold depends on the converter that filled them.
 */
export interface YardSummary {
  yard_number: number
  yard_name: string
  /**
   * Readable text such as "EVERY Monday" from convertLocations, but the service's own value from
   * the other converters.
   */
  saleDay?: string
  /** 0 or the empty text when the yard has no sale time. */
  saleTime?: string | number
  yard_state?: string
  /**
   * Filled by convertGSLocations alone; elsewhere it stays undefined.
   */
  partnerLocation?: boolean
  /** Set for the yard map. */
  latlng?: { latitude: number; longitude: number }
}

/** The yards of a site as a list and as points of a map. */
export interface SiteYards {
  groups: LocationGroup[]
  points: YardSummary[]
}

export interface YardAddress {
  line1?: string
  line2?: string
  city?: string
  state?: string
  zip?: string
}

/**
 * Every field is optional because the classic, global-stack and sub-lot converters each fill a
 * different share of them.
 */
export interface FacilityDetails {
  yard_number?: number
  yard_name?: string
  office_hours?: string
  sale_day?: string
  address?: YardAddress
  /**
   * For global-stack yards and sub-lots this is the same object as address, so changing one in
   * place changes the other too.
   */
  mailing_address?: YardAddress
  storageFeesUrl?: string
  phone_number?: string | number
  fax_number?: string | number
  gm_fullName?: string
  gm_email?: string
  rm_fullName?: string
  rm_email?: string
  lat?: number
  lng?: number
  site_code?: string | string[]
  saleTime?: string | number
  yard_days?: string
  facilityBusinessHours?: OfficeHours[]
  timeZone?: string
  company_code?: string
  wifi?: string
}

/** Where a lot outside of the yards can be seen and fetched. */
export interface SublotPlace {
  name: string
  hasLoadingEquipment: boolean
  facility: FacilityDetails
}

/** Business hours of one weekday. */
export interface OfficeHours {
  /** "monday" to "sunday" */
  day: string
  /**
   * A day may have several ranges. One that the service does not mention has a single entry with
   * the status "closed" and no times.
   */
  ofcTime: { status?: string; startTime?: string; endTime?: string }[]
}

/** What the caller's formatter of phone numbers is given. */
export interface PhoneParts {
  areaCode?: string
  dataField?: string
  dataField1?: string
  siteCode?: string | string[]
  yardCountryCode?: string
}

/**
 * Keys are the codes as the service sends them, so Thursday is THR and not THU.
 */
const SALE_DAYS: Record<string, string> = {
  SUN: 'EVERY Sunday',
  MON: 'EVERY Monday',
  TUE: 'EVERY Tuesday',
  WED: 'EVERY Wednesday',
  THR: 'EVERY Thursday',
  FRI: 'EVERY Friday',
  SAT: 'EVERY Saturday',
  EBD: 'EVERY BUSINESS DAY',
  BSN: 'BIWEEKLY SUNDAY',
  BMO: 'BIWEEKLY MONDAY',
  BTU: 'BIWEEKLY TUESDAY',
  BWD: 'BIWEEKLY WEDNESDAY',
  BTH: 'BIWEEKLY THURSDAY',
  BFR: 'BIWEEKLY FRIDAY',
  BST: 'BIWEEKLY SATURDAY',
  MNT: 'MONTHLY',
  MSD: 'MULTIPLE SALE DAYS PER WEEK',
}

/**
 * Sunday comes first because officeHoursOf uses the service's w_day as an index into this order;
 * moving an entry would shift the opening hours to another day.
 */
export const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']

/**
 * "MON" reads "EVERY Monday"; an unknown code is shown as it came, and a missing one stays
 * missing.
 */
const saleDayText = (code: string) => SALE_DAYS[code] ?? code

/**
 * Compares the names after conversion, so the order follows what the reader sees rather than what
 * the service sent.
 */
const byName = (a: YardSummary, b: YardSummary) => compareNames(a.yard_name, b.yard_name)

/** Test yards of the services show their plain name. */
const withoutTest = (name: string) => String(name ?? '').replace(/test/gi, '').trim() || name

/** "14:30 CST": only the screen knows whether its reader counts to 12 or 24, and how he says morning. */
const saleTimeOf = <None>(yard: ServiceRow, none: None, zone: string = yard.time_zone) =>
  yard.sale_time ? dateTimeUtils.get24HourTime(yard.sale_time, zone) : none

/**
 * The state is trimmed before it is looked up, so that padding from the service cannot spoil the
 * match.
 */
const addressOf = (line1: string, line2: string, city: string, state: string, zip: string): YardAddress => {
  const { safeTrim } = commonUtils
  return {
    line1: safeTrim(line1),
    line2: safeTrim(line2),
    city: safeTrim(city),
    state: i18n.regionName(safeTrim(state)),
    zip: safeTrim(zip),
  }
}

/**
 * Hands over the state's description, not its code, as the text that regionName gets.
 */
const yardAddress = (yard: ServiceRow) =>
  addressOf(yard.yard_address1, yard.yard_address2, yard.yard_city, yard.yard_state_desc, yard.yard_zip)

/** "13:30" reads "01:30 PM"; morning hours keep their digits. */
function to12Hours(time?: string): string | undefined {
  if (!time) return undefined
  // Only the hour is rewritten; minutes and anything after them are joined back untouched. "00:15"
  // becomes "12:15 AM", "12:00" becomes "12:00 PM" and "09:05" becomes "09:05 AM".
  const [hourText, ...rest] = time.split(':')
  const hour = Number(hourText)
  const shown = hour > 12 ? String(hour - 12).padStart(2, '0') : hour === 0 ? '12' : hourText
  return `${[shown, ...rest].join(':')} ${hour >= 12 ? 'PM' : 'AM'}`
}

/**
 * Builds a full week even when the service lists only some days. An entry with w_day 1, s_time
 * "08:00" and e_time "17:00" gives Monday from "08:00 AM" to "05:00 PM", and the days without an
 * entry stay closed.
 */
function officeHoursOf(hours: any): OfficeHours[] | undefined {
  if (!Array.isArray(hours?.fclty_ofc_tm)) return undefined
  // Each day gets an array of its own, closed until an entry replaces it.
  const week: ServiceRow[][] = WEEKDAYS.map(() => [{ status: 'closed' }])
  for (const entry of hours.fclty_ofc_tm) {
    // An entry is either one range or a list of ranges for the same day; flattening gives a list
    // in both cases.
    const ranges = [entry].flat()
    // The first range decides the day for the whole entry. An empty entry or a w_day outside 0 to
    // 6 is skipped, and a later entry for the same day replaces the earlier one.
    if (ranges[0]?.w_day in week) week[ranges[0].w_day] = ranges
  }
  const days = week.map((ranges, weekday) => ({
    day: WEEKDAYS[weekday],
    ofcTime: ranges.map(({ status, s_time, e_time }) => ({
      status,
      startTime: to12Hours(s_time),
      endTime: to12Hours(e_time),
    })),
  }))
  // Moves Sunday from the front to the end, so callers get Monday to Sunday.
  return [...days.slice(1), days[0]]
}

/**
 * Coordinate 0 is the latitude and coordinate 1 the longitude; swapping them would move every
 * point on the map.
 */
const mapPoint = (yard: ServiceRow) => ({
  latitude: yard.yard_location_0_coordinate,
  longitude: yard.yard_location_1_coordinate,
})

/** Yard documents of the search index as the application's location records; an answer without yards comes back as it is. */
export const locationsConverter = {
  convertSiteYards(answer: any, site: SiteDefinition): SiteYards {
    // Checked here because the converters below return an empty answer itself, which would not fit
    // the groups and points promised to the caller.
    if (!documentsOf(answer).length) return { groups: [], points: [] }
    return site.isGlobalStack
      ? { groups: this.convertGSLocations(answer, site), points: this.convertGSLocationsMaps(answer) }
      : { groups: this.convertLocations(answer, site), points: this.convertLocationsMaps(answer) }
  },

  /** Yards grouped by state; outside America their states are countries. */
  convertLocations(answer: any, site: SiteDefinition): LocationGroup[] {
    const yards = documentsOf(answer)
    if (!yards.length) return answer
    const groups = new Map<string, YardSummary[]>()
    for (const yard of yards) {
      // The state name stands in only when the code is null or undefined. The raw value is the
      // grouping key and is translated later, once per group.
      const state = yard.yard_state_code ?? yard.yard_state
      // A yard without a state has no heading to stand under and is left out of the list;
      // convertLocationsMaps still shows it as a point.
      if (!state) continue
      if (!groups.has(state)) groups.set(state, [])
      groups.get(state)!.push({
        yard_number: yard.yard_number,
        yard_name: withoutTest(yard.yard_name),
        saleDay: saleDayText(yard.sale_day),
        saleTime: saleTimeOf(yard, 0),
        yard_state: state,
      })
    }
    // Yards are sorted within each group and groups by their final display names, so the naming
    // has to come before the outer sort.
    return [...groups]
      .map(([state, locations]) => ({ state_name: yardRegionName(stateName(state), site), locations: locations.sort(byName) }))
      .sort((a, b) => compareNames(a.state_name, b.state_name))
  },

  // Keeps the raw sale day code, unlike convertLocations.
  convertLocationsMaps(answer: any): YardSummary[] {
    const yards = documentsOf(answer)
    if (!yards.length) return answer
    return yards
      .map((yard) => ({
        yard_number: yard.yard_number,
        yard_name: withoutTest(yard.yard_name),
        saleDay: yard.sale_day,
        saleTime: saleTimeOf(yard, 0),
        yard_state: yard.yard_state_code,
        latlng: mapPoint(yard),
      }))
      .sort(byName)
  },

  /** One group under the name of the site's country. */
  convertGSLocations(answer: any, site: SiteDefinition): LocationGroup[] {
    const yards = documentsOf(answer)
    if (!yards.length) return answer
    // Signs are inverted in the Etc zones, so Etc/GMT+3 lies three hours behind UTC. Sites with
    // namesZoneOfYardSales get Europe/Helsinki in its place before the time is formatted; other
    // zones pass through.
    const zoneOf = ({ time_zone }: ServiceRow) => (site.namesZoneOfYardSales && time_zone === 'Etc/GMT+3' ? 'Europe/Helsinki' : time_zone)
    // Names are translated before the sort below, which therefore follows the user's language. A
    // yard without a sale time gets empty text here, not 0.
    const locations = yards.map((yard) => ({
      yard_number: yard.yard_number,
      yard_name: i18n.trServiceData(yard.yard_name),
      saleDay: yard.sale_day,
      saleTime: saleTimeOf(yard, '', zoneOf(yard)),
      yard_state: yard.yard_state_code,
      partnerLocation: yard.partnerLocation,
    }))
    return [{ state_name: i18n.trServiceData(site.countryName ?? ''), locations: locations.sort(byName) }]
  },

  convertGSLocationsMaps(answer: any): YardSummary[] {
    const yards = documentsOf(answer)
    if (!yards.length) return answer
    // Points keep the service's order and untranslated names.
    return yards.map((yard) => ({
      yard_number: yard.yard_number,
      yard_name: yard.yard_name,
      saleDay: yard.sale_day,
      saleTime: saleTimeOf(yard, ''),
      yard_state: yard.yard_state_code,
      latlng: mapPoint(yard),
    }))
  },

  /** Yards of the vehicle finder. */
  convertGSVFFacilities(answer: any): YardSummary[] {
    const yards = documentsOf(answer)
    if (!yards.length) return answer
    // The sale time is passed on as the service gives it, without a zone or any formatting.
    return yards
      .map((yard) => ({
        yard_number: yard.yard_number,
        yard_name: yard.yard_name,
        saleDay: yard.sale_day,
        saleTime: yard.sale_time,
        yard_state: yard.yard_state_code,
      }))
      .sort(byName)
  },

  convertFacilityDetails(
    answer: any,
    formatters: { formatBySite?: (phone: PhoneParts) => string | undefined } = {},
  ): FacilityDetails {
    // Only the first document counts, even if the answer holds more.
    const [yard] = documentsOf(answer)
    if (!yard) return answer
    // The caller supplies the formatting. Without formatBySite both the phone and the fax number
    // are undefined.
    const phone = (areaCode: string, dataField: string, dataField1: string) =>
      formatters.formatBySite?.({
        areaCode,
        dataField,
        dataField1,
        siteCode: yard.site_code,
        yardCountryCode: yard.yard_country_code,
      })
    // yard_days joins the days that exist: "Monday" and "Friday" give "Monday to Friday", one day
    // stands alone, and none gives empty text to translate.
    return {
      yard_number: yard.yard_number,
      yard_name: yard.yard_name,
      site_code: yard.site_code,
      storageFeesUrl: yard.storageFeesUrl,
      gm_email: yard.gm_email,
      rm_email: yard.rm_email,
      gm_fullName: yard.gm_full_name,
      rm_fullName: yard.rm_full_name,
      office_hours: yard.yard_hours,
      sale_day: saleDayText(yard.sale_day),
      saleTime: saleTimeOf(yard, 0),
      address: yardAddress(yard),
      mailing_address: addressOf(
        yard.mail_address1,
        yard.mail_address2,
        yard.mail_city,
        yard.mail_state_desc,
        yard.mail_zip,
      ),
      phone_number: phone(yard.yard_phone_areacode, yard.yard_phone_number, yard.yard_phone),
      fax_number: phone(yard.yard_fax_areacode, yard.yard_fax_number, yard.yard_fax),
      lat: yard.yard_location_0_coordinate,
      lng: yard.yard_location_1_coordinate,
      yard_days: i18n.trServiceData([yard.yard_begin_day, yard.yard_end_day].filter(Boolean).join(' to ')),
      facilityBusinessHours: officeHoursOf(yard.facility_business_hours),
      timeZone: yard.time_zone,
    }
  },

  convertGSFacilityDetails(answer: any, site: SiteDefinition): FacilityDetails {
    const [yard] = documentsOf(answer)
    if (!yard) return answer
    const address = yardAddress(yard)
    // Replaces the word "through" in the service's text: "Monday through Friday" becomes "Monday -
    // Friday" on sites that write spans with a dash, otherwise "Monday to Friday".
    const through = site.writesSpansWithDash ? '-' : 'to'
    // A phone or fax number is kept only if it compares as greater than zero, so 0 and null both
    // turn into empty text.
    return {
      yard_number: yard.yard_number,
      yard_name: yard.yard_name,
      sale_day: yard.sale_day,
      gm_email: yard.gm_email,
      gm_fullName: yard.gm_full_name,
      wifi: yard.wifi,
      office_hours: yard.yard_hours ? dateTimeUtils.getFormattedTime(yard.yard_hours, site.siteCode) : '',
      address,
      mailing_address: address,
      phone_number: yard.yard_phone_number > 0 ? yard.yard_phone_number : '',
      fax_number: yard.yard_fax_number > 0 ? yard.yard_fax_number : '',
      lat: yard.yard_location_0_coordinate,
      lng: yard.yard_location_1_coordinate,
      company_code: yard.operating_country_codes,
      yard_days: i18n.trServiceData(yard.yard_days?.replace('through', through) ?? ''),
    }
  },

  // Refers to locationsConverter by name because an arrow function has no this of its own.
  convertSublot: (place: any): SublotPlace | undefined =>
    place ? {
      name: place.site_name,
      hasLoadingEquipment: Boolean(place.has_loading_equipment),
      facility: locationsConverter.convertFinlandSubLotDetails(place),
    } : undefined,

  /** Place of a sub-lot that has no yard of its own. */
  convertFinlandSubLotDetails(place: any): FacilityDetails {
    // Passes null or undefined straight back, so the result needs a check in spite of its type.
    if (!place) return place
    const address = addressOf(place.address1, place.address2, place.city, place.state, place.postal_code)
    return {
      yard_name: place.site_name,
      address,
      mailing_address: address,
      phone_number: place.phone,
      gm_email: place.email,
    }
  },

  /** The British yards as choices for automatic delivery. */
  getUKLocations(groups: LocationGroup[]): { key: string; label: string }[] {
    // Finds the yards by their own yard_state and not by the group heading, which may be
    // translated. The comparison depends on stateName giving exactly "United Kingdom".
    return groups
      .flatMap(({ locations }) => locations)
      .filter(({ yard_state }) => stateName(yard_state ?? '') === 'United Kingdom')
      .map((yard) => ({ key: String(yard.yard_number), label: yard.yard_name }))
  },
}
