import { openLink } from './openLink'

/** Opens the mail program with a letter that only has to be sent; false where there is none. */
export const composeMail = (address: string, subject: string, body: string): Promise<boolean> =>
  openLink(`mailto:${address}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`)
