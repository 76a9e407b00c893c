/** Zone codes as the services send them. They follow no standard: "GS" is the Gulf, "AS" Arabia. */
export const TIME_ZONE_CODES = [
  { name: 'America/Chicago', codes: ['CDT', 'CST', 'Central Time (US & Canada)'] },
  { name: 'America/Los_Angeles', codes: ['PST', 'PDT'] },
  { name: 'America/Denver', codes: ['MST', 'MDT'] },
  { name: 'America/New_York', codes: ['EST', 'EDT'] },
  { name: 'America/Anchorage', codes: ['AKST', 'AKDT', 'ASDT', 'ADST', 'ADDT'] },
  { name: 'Europe/Jersey', codes: ['GMT', 'BS'] },
  { name: 'Asia/Dubai', codes: ['GS'] },
  { name: 'Europe/Berlin', codes: ['CET', 'CEST'] },
  { name: 'Asia/Kolkata', codes: ['IST'] },
  { name: 'Asia/Aden', codes: ['AS', 'AS1'] },
  { name: 'America/Moncton', codes: ['LDT', 'NDT', 'LST', 'NST', 'ADT', 'AST'] },
  { name: 'Europe/Lisbon', codes: ['WEDT'] },
  { name: 'Europe/Helsinki', codes: ['EEST'] },
]

/**
 * How a zone is abbreviated in each half of the year. Both fields are needed: a zone that keeps
 * one time all year repeats its code, as "America/Regina" does with "CST", so a reader can pick by
 * season without a special case. The codes do not lead back to a zone: "IST" is summer in Dublin
 * and the whole year in Kolkata, and "AST" stands for Halifax, Puerto Rico and Riyadh.
 * `TIME_ZONE_CODES` settles that direction by itself, and some of its names, such as
 * "Europe/Jersey" and "Asia/Aden", have no row in `TIME_ZONES`, where a lookup gives undefined.
 */
interface TimeZoneCodes {
  /** Abbreviation in standard time. */
  code: string
  /** Abbreviation in daylight saving time. */
  summerCode: string
}

/** The zones that members may choose, by their name in the zone database. */
export const TIME_ZONES: Readonly<Record<string, TimeZoneCodes>> = {
  'America/New_York': { code: 'EST', summerCode: 'EDT' },
  'America/Toronto': { code: 'EST', summerCode: 'EDT' },
  'America/Chicago': { code: 'CST', summerCode: 'CDT' },
  'America/Winnipeg': { code: 'CST', summerCode: 'CDT' },
  'America/Regina': { code: 'CST', summerCode: 'CST' },
  'America/Denver': { code: 'MST', summerCode: 'MDT' },
  'America/Edmonton': { code: 'MST', summerCode: 'MDT' },
  'America/Phoenix': { code: 'MST', summerCode: 'MST' },
  'America/Los_Angeles': { code: 'PST', summerCode: 'PDT' },
  'America/Vancouver': { code: 'PST', summerCode: 'PDT' },
  'America/Anchorage': { code: 'AKST', summerCode: 'AKDT' },
  'Pacific/Honolulu': { code: 'HST', summerCode: 'HST' },
  'America/Halifax': { code: 'AST', summerCode: 'ADT' },
  'America/Puerto_Rico': { code: 'AST', summerCode: 'AST' },
  'America/St_Johns': { code: 'NST', summerCode: 'NDT' },
  'Europe/London': { code: 'GMT', summerCode: 'BST' },
  'Europe/Dublin': { code: 'GMT', summerCode: 'IST' },
  'Europe/Lisbon': { code: 'WET', summerCode: 'WEST' },
  'Europe/Madrid': { code: 'CET', summerCode: 'CEST' },
  'Europe/Paris': { code: 'CET', summerCode: 'CEST' },
  'Europe/Berlin': { code: 'CET', summerCode: 'CEST' },
  'Europe/Warsaw': { code: 'CET', summerCode: 'CEST' },
  'Europe/Helsinki': { code: 'EET', summerCode: 'EEST' },
  'Europe/Bucharest': { code: 'EET', summerCode: 'EEST' },
  'Europe/Moscow': { code: 'MSK', summerCode: 'MSK' },
  'Asia/Dubai': { code: 'GST', summerCode: 'GST' },
  'Asia/Riyadh': { code: 'AST', summerCode: 'AST' },
  'Asia/Kolkata': { code: 'IST', summerCode: 'IST' },
}
