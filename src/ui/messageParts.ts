import { i18n } from '../i18n/i18n'
import { CATEGORY_B_SITECODES, UK_CATEGORY_ERROR_CODES } from '../site/appConstants'
import type { ExternalLinkKey } from '../site/externalLinks'

export interface MessagePart {
  text: string
  /** The words open this page. */
  link?: ExternalLinkKey
}

export interface Message {
  text: string
  responseCode?: string | number
  /** Licence category of the lot that the message is about. */
  category?: string
}

const REFUSAL = 'biddingResponse.C218502_CStack'

/** A bid refused for want of a licence tells on some sites where to get one, and where to buy parts instead. */
export function messageParts({ text, responseCode, category }: Message, siteCode = ''): MessagePart[] {
  const lacksLicence = UK_CATEGORY_ERROR_CODES.has(responseCode) || text === i18n.translate(REFUSAL)
  if (!lacksLicence || !CATEGORY_B_SITECODES.includes(siteCode)) return [{ text }]

  const part = (name: string) => i18n.translate(`${REFUSAL}.${name}`).replace('{}', category || 'Category B')
  if (category !== 'CAT B - BREAKER') return [{ text: part('text1_1') }]
  return [
    { text: part('text1') },
    { text: part('Link1'), link: 'CategoryBBuyer' },
    { text: part('text2') },
    { text: part('Link2'), link: 'Partlane' },
  ]
}
