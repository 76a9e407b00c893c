/*
 * Feeds small service answers to the converter and checks the yard lists, office hours and open
 * days made from them. Most tests run in English; the British one switches the shared language and
 * has to put it back.
 */
import { expect, test } from 'vitest'
import { i18n } from '../i18n/i18n'
import { siteRegistry, type SiteName } from '../site/siteRegistry'
import { locationsConverter } from './locationsConverter'

const answer = (...docs: object[]) => ({ response: { docs } })

test('yards stand under their states, without their test marks', () => {
  // "Nowhere" has no state code and drops out. "TEST Waco" loses its mark, but a yard called just
  // "Test" keeps its name.
  const groups = locationsConverter.convertLocations(
    answer(
      { yard_state_code: 'TX', yard_name: 'TEST Waco', sale_day: 'MON', sale_time: 930, time_zone: 'GS' },
      { yard_state_code: 'AL', yard_name: 'Test' },
      { yard_state_code: 'TX', yard_name: 'Austin' },
      { yard_name: 'Nowhere' },
    ),
    {},
  )
  expect(groups.map(({ state_name, locations }) => [state_name, ...locations.map((yard) => yard.yard_name)])).toEqual([
    ['Alabama', 'Test'],
    ['Texas', 'Austin', 'Waco'],
  ])
  // Austin comes first and has no sale time, which gives 0; Waco's 930 is padded to "09:30".
  expect(groups[1].locations).toMatchObject([{ saleTime: 0 }, { saleDay: 'EVERY Monday', saleTime: '09:30 GST' }])
})

// State names follow the language, so finding the British yards must not depend on an English
// name. The Irish yard has to stay out in each language.
test.each(siteRegistry.siteCodes.UK.availableLanguages!.map(({ languageCode }) => languageCode))('the British yards are found in %s', async (language) => {
  await i18n.loadLanguage(language)
  i18n.setLanguage(language)
  const groups = locationsConverter.convertLocations(
    answer({ yard_state_code: 'GB', yard_number: 401, yard_name: 'Sandy' }, { yard_state_code: 'IE', yard_number: 801, yard_name: 'Dublin' }),
    siteRegistry.siteCodes.UK,
  )
  expect(locationsConverter.getUKLocations(groups)).toEqual([{ key: '401', label: 'Sandy' }])
  // Without this, later tests would run in the last language tried.
  i18n.setLanguage('en-US')
})

test('business hours run from Monday to Sunday, closed where the service is silent', () => {
  // Entries may be nested in a list or stand alone; both forms are mixed here. Day 0 is Sunday,
  // which moves to the end of the week.
  const hours = { fclty_ofc_tm: [[{ w_day: 1, status: 'open', s_time: '08:00', e_time: '17:30' }], { w_day: 0, s_time: '12:00', e_time: '00:15' }] }
  const week = locationsConverter.convertFacilityDetails(answer({ facility_business_hours: hours })).facilityBusinessHours!
  expect(week.map(({ day }) => day)).toEqual(['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'])
  // Tuesday has no entry and counts as closed, whereas Sunday has one without a status, which
  // stays undefined. "00:15" turns into "12:15 AM" and "12:00" into "12:00 PM".
  expect([week[0], week[1], week[6]].map(({ ofcTime }) => ofcTime[0])).toEqual([
    { status: 'open', startTime: '08:00 AM', endTime: '05:30 PM' },
    { status: 'closed', startTime: undefined, endTime: undefined },
    { status: undefined, startTime: '12:00 PM', endTime: '12:15 AM' },
  ])
})

// Finland's zone reads EET or EEST depending on the season, so the pattern takes both; Germany's
// may be anything that doesn't begin with EE.
test.each<[SiteName, RegExp, string]>([
  ['FINLAND', /^09:30 EES?T$/, '08:00 - 16:30'],
  ['GERMANY', /^09:30 (?!EE)/, '08:00 to 16:30'],
])('%s writes times in its own way', (name, saleTime, officeHours) => {
  const site = siteRegistry.siteCodes[name]
  // The yard's zone differs from both sites', yet 930 stays 09:30: the clock time is not shifted.
  const yards = answer({ yard_name: 'Y', sale_time: 930, time_zone: 'Etc/GMT+3', yard_hours: '800 to 1630' })
  expect(locationsConverter.convertGSLocations(yards, site)[0].locations[0].saleTime).toMatch(saleTime)
  expect(locationsConverter.convertGSFacilityDetails(yards, site).office_hours).toBe(officeHours)
})

// `toBe` asks for the very same value, not an equal copy.
test.each([null, false, {}, answer()])('an answer without yards comes back as it is: %j', (empty) => {
  expect(locationsConverter.convertLocations(empty, {})).toBe(empty)
  expect(locationsConverter.convertFacilityDetails(empty)).toBe(empty)
})

// With one day missing, the " to " has to go as well.
test.each([
  [{ yard_begin_day: 'Monday', yard_end_day: 'Friday' }, 'Monday to Friday'],
  [{ yard_end_day: 'Friday' }, 'Friday'],
  [{}, ''],
])('a yard that is open on %j says "%s"', (days, text) => {
  expect(locationsConverter.convertFacilityDetails(answer(days)).yard_days).toBe(text)
})
