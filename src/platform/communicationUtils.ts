import { openLink } from './openLink'

/** What people write into telephone numbers, but no telephone dials. */
const WRITTEN = /[\u00a0&/\\#,+()$~%.'":*?<>{}-]/g

/** Starts a call or a mail. */
export const communicationUtils = {
  phonecall(number: string | number): void {
    const text = String(number).trim()
    // A leading plus sign stands for the way out of a country.
    void openLink(`tel:${text.startsWith('+') ? '+' : ''}${text.replace(WRITTEN, '')}`)
  },

  email(addresses: readonly unknown[]): void {
    const texts = addresses.filter((address) => typeof address === 'string')
    if (texts.length) void openLink(`mailto:${encodeURIComponent(texts.join(','))}`)
  },
}
