/*
 * Keeps a fixed table of auction yards and turns it into full yard objects once, when the module
 * loads. The compact rows are grouped by the sites that sell from them; the build step unrolls the
 * groups, looks up the time zone and works out street, sale day and sale time from the yard's
 * number or its place in the group. Nothing is random, so each load gives the same yards. Callers
 * then pick the yards of one site, in table order.
 */
import type { SiteCode } from './sites'

/**
 * The first six text and number fields are copied from a row as they stand; street, zone, sale day
 * and sale time are derived.
 */
export interface Yard {
  /**
   * Must stay unique across all groups: the gates multiply it by ten and add an index from 0 to 7,
   * so yard 12 owns gates 120 to 127.
   */
  number: number
  /**
   * Some names start with two letters and " - ", which the gates cut off: "TX - DALLAS" becomes
   * "DALLAS".
   */
  name: string
  city: string
  stateCode: string
  stateName: string
  /**
   * Text, because leading zeros as in 08561 and letters as in L1C 3K5 must survive.
   */
  zip: string
  street: string
  latitude: number
  longitude: number
  /** Name in the zone database, and the code that the services send for it. */
  zone: string
  zoneCode: string
  /**
   * One array shared by all yards of a group, hence read-only.
   */
  sites: readonly SiteCode[]
  /** 0 is Sunday. */
  saleWeekday: number
  /** 1000 is ten o'clock at the yard. */
  saleTime: number
}

/**
 * The keys are the zone codes in the last column of the rows. A row with a code that has no entry
 * here would compile, yet leave its yard's zone undefined.
 */
const ZONES: Record<string, string> = {
  CST: 'America/Chicago',
  PST: 'America/Los_Angeles',
  MST: 'America/Denver',
  EST: 'America/New_York',
  GMT: 'Europe/London',
  GS: 'Asia/Dubai',
  AS: 'Asia/Riyadh',
  CET: 'Europe/Berlin',
  EEST: 'Europe/Helsinki',
}

/**
 * The order must match the destructuring in YARDS. Five strings stand side by side, so the
 * compiler does not notice two of them swapped.
 */
type Row = [number, string, string, string, string, string, number, number, string]

/**
 * A yard belongs to every site in its group's list. Row order matters as well: it sets the sale
 * weekday, and the first yard of a site gives the time zone for membership renewal.
 */
const YARDS_BY_SITES: [SiteCode[], Row[]][] = [
  [['QXVLUS'], [
    [12, 'TX - DALLAS', 'Grand Prairie', 'TX', 'Texas', '75050', 32.77, -96.99, 'CST'],
    [14, 'TX - HOUSTON', 'Houston', 'TX', 'Texas', '77073', 29.99, -95.41, 'CST'],
    [18, 'TX - SAN ANTONIO', 'San Antonio', 'TX', 'Texas', '78224', 29.32, -98.54, 'CST'],
    [21, 'CA - LOS ANGELES', 'Los Angeles', 'CA', 'California', '90001', 33.97, -118.25, 'PST'],
    [23, 'CA - SACRAMENTO', 'Sacramento', 'CA', 'California', '95828', 38.49, -121.4, 'PST'],
    [25, 'CA - SAN DIEGO', 'San Diego', 'CA', 'California', '92154', 32.57, -117.0, 'PST'],
    [31, 'FL - MIAMI', 'Miami', 'FL', 'Florida', '33054', 25.91, -80.25, 'EST'],
    [33, 'FL - ORLANDO', 'Orlando', 'FL', 'Florida', '32824', 28.39, -81.36, 'EST'],
    [36, 'GA - ATLANTA', 'Ellenwood', 'GA', 'Georgia', '30294', 33.62, -84.29, 'EST'],
    [41, 'IL - CHICAGO', 'Elgin', 'IL', 'Illinois', '60120', 42.04, -88.25, 'CST'],
    [44, 'NJ - TRENTON', 'Windsor', 'NJ', 'New Jersey', '08561', 40.24, -74.58, 'EST'],
    [47, 'PA - PHILADELPHIA', 'Pennsburg', 'PA', 'Pennsylvania', '18073', 40.39, -75.49, 'EST'],
    [52, 'CO - DENVER', 'Brighton', 'CO', 'Colorado', '80603', 39.97, -104.8, 'MST'],
    [55, 'AZ - PHOENIX', 'Phoenix', 'AZ', 'Arizona', '85043', 33.43, -112.18, 'MST'],
    [58, 'WA - SEATTLE', 'Graham', 'WA', 'Washington', '98338', 47.06, -122.29, 'PST'],
    [63, 'TN - NASHVILLE', 'Lebanon', 'TN', 'Tennessee', '37090', 36.2, -86.32, 'CST'],
  ]],
  [['QXVLCA'], [
    [201, 'ON - TORONTO', 'Bowmanville', 'ON', 'Ontario', 'L1C 3K5', 43.93, -78.68, 'EST'],
    [202, 'ON - LONDON', 'London', 'ON', 'Ontario', 'N6M 1H3', 42.96, -81.14, 'EST'],
    [203, 'QC - MONTREAL', 'Montreal', 'QC', 'Quebec', 'H1B 5W6', 45.62, -73.5, 'EST'],
    [204, 'AB - CALGARY', 'Calgary', 'AB', 'Alberta', 'T2C 4X9', 50.98, -113.93, 'MST'],
    [205, 'AB - EDMONTON', 'Nisku', 'AB', 'Alberta', 'T9E 7S9', 53.33, -113.53, 'MST'],
    [206, 'BC - VANCOUVER', 'Surrey', 'BC', 'British Columbia', 'V3S 0L5', 49.1, -122.8, 'PST'],
  ]],
  [['QXVLUK'], [
    [401, 'SANDY', 'Sandy', 'GB', 'United Kingdom', 'SG19 2PU', 52.13, -0.29, 'GMT'],
    [404, 'BRISTOL', 'Bristol', 'GB', 'United Kingdom', 'BS11 0YB', 51.51, -2.68, 'GMT'],
    [407, 'YORK', 'York', 'GB', 'United Kingdom', 'YO19 5GF', 53.95, -1.0, 'GMT'],
    [411, 'WESTBURY', 'Westbury', 'GB', 'United Kingdom', 'BA13 4JT', 51.27, -2.2, 'GMT'],
    [414, 'EDINBURGH', 'Edinburgh', 'GB', 'United Kingdom', 'EH28 8PJ', 55.93, -3.36, 'GMT'],
    [418, 'WOLVERHAMPTON', 'Wolverhampton', 'GB', 'United Kingdom', 'WV10 7HA', 52.63, -2.1, 'GMT'],
  ]],
  [['QXVLIE'], [[440, 'DUBLIN', 'Dublin', 'IE', 'Ireland', 'D22 X7P3', 53.32, -6.42, 'GMT']]],
  [['QXVLMEA'], [
    [470, 'DUBAI', 'Dubai', 'UE', 'United Arab Emirates', '00000', 24.96, 55.15, 'GS'],
    [475, 'MUSCAT', 'Muscat', 'OM', 'Oman', '00111', 23.59, 58.28, 'GS'],
    [480, 'BAHRAIN', 'Sitra', 'BH', 'Bahrain', '00605', 26.15, 50.62, 'AS'],
  ]],
  [['QXVLDE'], [
    [601, 'Frankfurt am Main', 'Hanau', 'HE', 'Hesse', '63450', 50.13, 8.92, 'CET'],
    [602, 'Hamburg', 'Norderstedt', 'HH', 'Hamburg', '22844', 53.7, 10.0, 'CET'],
    [603, 'München', 'Dachau', 'BY', 'Bavaria', '85221', 48.26, 11.43, 'CET'],
    [604, 'Leipzig', 'Leipzig', 'SN', 'Saxony', '04129', 51.38, 12.39, 'CET'],
  ]],
  [['QXVLES'], [
    [621, 'Madrid', 'Getafe', 'MD', 'Madrid', '28906', 40.31, -3.72, 'CET'],
    [622, 'Barcelona', 'Martorell', 'CT', 'Barcelona', '08760', 41.47, 1.93, 'CET'],
    [623, 'Sevilla', 'Dos Hermanas', 'AN', 'Sevilla', '41703', 37.28, -5.92, 'CET'],
  ]],
  [['QXVLFI'], [
    [641, 'Espoo', 'Espoo', 'UU', 'Uusimaa', '02920', 60.27, 24.74, 'EEST'],
    [642, 'Turku', 'Turku', 'VS', 'Varsinais-Suomi', '20360', 60.48, 22.2, 'EEST'],
    [643, 'Oulu', 'Oulu', 'PP', 'Pohjois-Pohjanmaa', '90620', 65.05, 25.5, 'EEST'],
  ]],
  // The two smaller brands sell from the same three yards.
  [['WRKHUS', 'DEZUVI'], [
    [311, 'TX - DALLAS SOUTH', 'Wilmer', 'TX', 'Texas', '75172', 32.6, -96.68, 'CST'],
    [312, 'OH - COLUMBUS', 'Columbus', 'OH', 'Ohio', '43207', 39.88, -82.95, 'EST'],
    [313, 'CA - FRESNO', 'Fresno', 'CA', 'California', '93725', 36.64, -119.72, 'PST'],
  ]],
]

const STREETS = ['Auction Way', 'Industrial Road', 'Station Road', 'Harbour Street', 'Mill Lane', 'Airport Road']
const SALE_TIMES = [900, 1000, 1100, 1200, 1400]

/**
 * Yard 12 gets 100 + 444 = 544 and street 12 % 6 = 0, so "544 Auction Way", and sale time 12 % 5 =
 * 2, so 1100. The index restarts in each group, so sale days run Monday to Friday and then repeat;
 * inserting a row shifts the days of those after it.
 */
export const YARDS: readonly Yard[] = YARDS_BY_SITES.flatMap(([sites, rows]) =>
  rows.map(([number, name, city, stateCode, stateName, zip, latitude, longitude, zoneCode], index): Yard => ({
    number,
    name,
    city,
    stateCode,
    stateName,
    zip,
    street: `${100 + ((number * 37) % 900)} ${STREETS[number % STREETS.length]}`,
    latitude,
    longitude,
    zone: ZONES[zoneCode]!,
    zoneCode,
    sites,
    saleWeekday: 1 + (index % 5),
    saleTime: SALE_TIMES[number % SALE_TIMES.length]!,
  })),
)

/**
 * Gives a new array of the shared yard objects, empty for a site that no group lists.
 */
export const yardsOf = (site: SiteCode) => YARDS.filter((yard) => yard.sites.includes(site))
