/**
 * Services count days in universal time, where an evening in America is tomorrow already: what is to reach until `time`
 * ends on the later day. `ownDay` is the member's own, as "2027-01-31".
 */
export function laterDay(ownDay: string, time = Date.now()): string {
  const universalDay = new Date(time).toISOString().slice(0, ownDay.length)
  return universalDay > ownDay ? universalDay : ownDay
}
