/*
 * Builds a member's contact data and lays over it whatever the member's record in the world holds.
 * The defaults come from two tables keyed by the site's country, with ids and phone numbers
 * derived from the member number. Stored changes are spread on top at each call, so the home
 * region and country, read from the first address of the merged result, follow them too.
 */
import type { Member } from './members'
import type { Site } from './sites'
import type { World } from './world'

const ADDRESSES: Partial<Record<Site['country'], [line: string, city: string, state: string, zip: string]>> = {
  US: ['4800 Elm Street', 'Dallas', 'TX', '75226'],
  CA: ['120 Queen Street', 'Toronto', 'ON', 'M5H 2M5'],
  UK: ['12 Mill Lane', 'Bedford', 'UK', 'MK40 1AA'],
  IE: ['4 Harbour Street', 'Dublin', 'IE', 'D02 X285'],
  MEA: ['Al Quoz 3', 'Dubai', 'AE', '00000'],
  DE: ['Hauptstraße 12', 'Hanau', 'HE', '63450'],
  ES: ['Calle Mayor 8', 'Madrid', 'MD', '28013'],
  FI: ['Mannerheimintie 10', 'Helsinki', 'UU', '00100'],
}
/**
 * The key is the site's own country name, so the ISO code can differ: UK gives GB and MEA gives
 * AE.
 */
const DIAL_CODES: Record<Site['country'], [dial: string, iso: string]> = {
  US: ['1', 'US'], CA: ['1', 'CA'], UK: ['44', 'GB'], IE: ['353', 'IE'], MEA: ['971', 'AE'], DE: ['49', 'DE'], ES: ['34', 'ES'], FI: ['358', 'FI'],
}

/** How a member is reached until something else is put on file. */
export function firstContact(member: Member, site: Site) {
  const [addressLine1, city, state, zip1] = ADDRESSES[site.country]!
  const [intlDialCode, isoTwoCharCntryCode] = DIAL_CODES[site.country]
  const phone = { intlDialCode, isoTwoCharCntryCode, phoneExtension: '' }
  const address = { addressLine1, addressLine2: '', city, state, country: site.countryCode, zip1, zip2: '' }
  // Member 100101 gets the ids 1001011 and 1001012 for the two addresses, and phone numbers that
  // end in 0101.
  return {
    addresses: [
      { ...address, addressType: 'physical', communicationId: member.number * 10 + 1 },
      { ...address, addressType: 'mailing', communicationId: member.number * 10 + 2 },
    ] as const,
    primaryPhone: { ...phone, phoneNumber: `214555${String(member.number).slice(-4)}`, phoneType: member.textConsentOpen ? 'HOME' : 'MOBILE' },
    mobilePhone: { ...phone, phoneNumber: `469555${String(member.number).slice(-4)}`, phoneType: 'MOBILE' },
    electronics: { electronicsEmail: member.email },
  }
}

/**
 * The spread is shallow: a stored key replaces the whole default under it, so a stored address
 * list has to be complete.
 */
export const contactOf = (world: World, member: Member, site: Site) =>
  ({ ...firstContact(member, site), ...world.record(member).contact }) as ReturnType<typeof firstContact>

/** The region of a member's address, and its country. */
export function homeOf(world: World, member: Member, site: Site): [region: string, country: string] {
  const { addresses: [home] } = contactOf(world, member, site)
  return [home.state, home.country]
}
