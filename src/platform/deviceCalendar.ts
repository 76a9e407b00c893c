import { EntityTypes, getCalendars, getDefaultCalendarSync, requestCalendarPermissions } from 'expo-calendar'
import { device } from './device'

export interface CalendarEvent {
  title: string
  location: string
  notes: string
  start: Date
  end: Date
  /** Minutes before the start. */
  alarmBefore: number
}

async function ownCalendar() {
  if (device.platformName === 'ios') return getDefaultCalendarSync()
  const calendars = (await getCalendars(EntityTypes.EVENT)).filter(({ allowsModifications }) => allowsModifications)
  return calendars.find(({ isPrimary }) => isPrimary) ?? calendars[0]
}

export const deviceCalendar = {
  /** Asks for access when it has to; says where the event is now: nowhere when the user refuses or has no calendar. */
  async save({ title, location, notes, start, end, alarmBefore }: CalendarEvent): Promise<'calendar' | 'file' | undefined> {
    const { granted } = await requestCalendarPermissions()
    const calendar = granted ? await ownCalendar() : undefined
    if (!calendar) return undefined
    const alarms = [{ relativeOffset: -alarmBefore }]
    await calendar.createEvent({ title, location, notes, startDate: start, endDate: end, alarms })
    return 'calendar'
  },
}
