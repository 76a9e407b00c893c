import { expect, test } from 'vitest'
import { compactDate, DAY } from './clock'
import { makeLots } from './lots'
import { yardsOf } from './yards'

test('no yard sells twice on a day, whatever the day of the week and the hour, unless it is the only one of its site', () => {
  const monday = Date.parse('2027-01-04T06:30:00Z')
  for (const now of Array.from({ length: 7 }, (_, day) => monday + day * (DAY + 3 * 60 * 60 * 1000))) {
    const sales = makeLots(now).sales.filter(({ site }) => yardsOf(site.code).length > 1)
    const days = sales.map(({ site, yard, start }) => `${site.code} ${yard.number} ${compactDate(start, yard.zone)}`)
    expect(days.filter((day, index) => days.indexOf(day) !== index)).toEqual([])
  }
})
