/*
 * Turns a lot's record into a half-hour calendar entry, with the invitation, the lot's page and a
 * question to the site's contact as its notes.
 */
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { CalendarEvent } from '../../../platform/deviceCalendar'
import type { SiteCode } from '../../../site/siteDefinition'

const MINUTE = 60_000
const DURATION = 30 * MINUTE

/** Whom to ask before the sale differs by site. */
const CONTACTS: Partial<Record<SiteCode, 'UK' | 'IRL' | 'MEA' | 'DE' | 'ES' | 'FI'>> = {
  QXVLUK: 'UK', QXVLIE: 'IRL', QXVLMEA: 'MEA', QXVLDE: 'DE', QXVLES: 'ES', QXVLFI: 'FI',
}

/** The sale of a lot as an entry of a calendar. */
export function saleEvent({ saleDate = '', lotDescription = '' }: LotRecord, siteCode?: SiteCode, webPage = ''): CalendarEvent {
  // QXVLUK gives UK, so the two texts below come from contact.calendarEmailUK and
  // contact.calendarAuctionUK.
  const contact = (siteCode && CONTACTS[siteCode]) ?? ''
  const email = i18n.translate(`contact.calendarEmail${contact}`)
  const question = i18n.translate(`contact.calendarAuction${contact}`).replace('{1}', email)
  // Needs a saleDate that can be parsed: otherwise start is an invalid date, and end, reckoned
  // from it, is one too.
  const start = new Date(saleDate)
  return {
    title: lotDescription,
    location: webPage,
    notes: [
      `${i18n.translate('contact.pleaseJoinUs').trim()}\n\n${lotDescription}\n${webPage}`,
      `${question}\n\n${i18n.translate('contact.calendarFooter')}`,
    ].join('\n\n\n'),
    start,
    end: new Date(start.getTime() + DURATION),
    alarmBefore: 15,
  }
}
