/*
 * Writes an event as iCalendar text and has the browser download it through a link that never
 * joins the page; the answer tells of the click, not of an import.
 */
import type { CalendarEvent } from './deviceCalendar'

/**
 * 2030-05-01T09:30:00.000Z becomes 20300501T093000Z.
 */
const utc = (time: Date) => time.toISOString().replace(/[-:]|\.\d+/g, '')
/**
 * Line breaks must come second: the first step would double the backslash that they get here.
 */
const escape = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\n/g, '\\n')

const fileOf = ({ title, location, notes, start, end, alarmBefore }: CalendarEvent) =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//member//auctions//EN',
    'BEGIN:VEVENT',
    `UID:${start.getTime()}-${escape(title)}`,
    `DTSTAMP:${utc(new Date())}`,
    `DTSTART:${utc(start)}`,
    `DTEND:${utc(end)}`,
    `SUMMARY:${escape(title)}`,
    `LOCATION:${escape(location)}`,
    `DESCRIPTION:${escape(notes)}`,
    'BEGIN:VALARM',
    'ACTION:DISPLAY',
    `DESCRIPTION:${escape(title)}`,
    `TRIGGER:-PT${alarmBefore}M`,
    'END:VALARM',
    'END:VEVENT',
    'END:VCALENDAR',
  ].join('\r\n')

/** A page reaches no calendar: it hands over a file that every calendar opens. */
export const deviceCalendar = {
  async save(event: CalendarEvent): Promise<'calendar' | 'file' | undefined> {
    const link = document.createElement('a')
    link.href = URL.createObjectURL(new Blob([fileOf(event)], { type: 'text/calendar' }))
    link.download = 'auction.ics'
    link.click()
    URL.revokeObjectURL(link.href)
    return 'file'
  },
}
