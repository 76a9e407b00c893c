/*
 * Builds the lines of a yard's page as plain data, leaving it to the page to draw them and to
 * carry out a press. The sites that own the yard settle the manager's title, the postal code and
 * whether a mailing address is told; the site being shown settles fax, regional manager and the
 * mail line for vehicle questions. Candidates are listed in display order, and those without
 * content are sifted out at the end.
 */
import type { TextKey } from '../../i18n/textKey'
import type { FacilityDetails, YardAddress } from '../../services/locationsConverter'
import type { VehicleInfoMailboxes } from '../../site/buildSettings'
import type { SiteDefinition } from '../../site/siteDefinition'
import { siteRegistry } from '../../site/siteRegistry'

/** A line of a yard's page: what it tells, and what a press on it does. */
export interface YardLine {
  /** Key of its name. */
  name: TextKey
  text: string
  /** Key of a text that stands in place of data. */
  textKey?: TextKey
  press?: { kind: 'directions' | 'call' | 'mail' | 'page'; to: string }
}

/**
 * Blank parts are skipped, so an empty second line leaves no double comma. The code is added last
 * and can be replaced by the caller; without one the yard's own zip is used.
 */
const addressText = ({ line1, line2, city, state, zip }: YardAddress, code = zip) =>
  [[line1, line2, city, state].filter((part) => part?.trim()).join(', '), code].filter(Boolean).join(', ')

function vehicleInfoLine(name: string | undefined, isShared: boolean, mailboxes?: VehicleInfoMailboxes): YardLine | undefined {
  if (!mailboxes || !name) return
  // Only the letters a to z of the name go into the address: 'SITRA 2' becomes 'sitra'.
  const to = isShared ? mailboxes.middleEast : mailboxes.yards.replace('{yard}', name.toLowerCase().replace(/[^a-z]/g, ''))
  return { name: 'locationDetails.rowTitle.needVehicleInfo', text: '', textKey: 'locationDetails.rowTitle.emailUs', press: { kind: 'mail', to } }
}

/**
 * No name gives no line; a name without a mail address gives a line that cannot be pressed.
 */
const person = (name: TextKey, text?: string, to?: string): YardLine | undefined =>
  text ? { name, text, press: to ? { kind: 'mail', to } : undefined } : undefined

/** What the page of a yard tells beside its hours and sales; nothing without a value. */
export function yardLines(yard: FacilityDetails, site: SiteDefinition, links: { webURL?: string; mailboxes?: VehicleInfoMailboxes }): YardLine[] {
  const { address, mailing_address: mailing, phone_number: phone, fax_number: fax, storageFeesUrl: fees } = yard
  // A site may show yards of its neighbours.
  const owners = siteRegistry.getSitesOfYard(yard)
  const manager = owners.find(({ yardManager }) => yardManager)?.yardManager ?? 'locationDetails.rowTitle.generalManager'
  const place = address && addressText(address, owners.find(({ zipCode }) => zipCode)?.zipCode ?? address.zip)
  // Empty where no owner tells mailing addresses; the line made from it then falls to the filter
  // below.
  const post = mailing && owners.some(({ yardsHaveMailingAddress }) => yardsHaveMailingAddress) ? addressText(mailing) : ''
  const lines: (YardLine | undefined | false | '' | 0)[] = [
    place && { name: 'locationDetails.rowTitle.physicalAddress', text: place, press: { kind: 'directions', to: place } },
    phone && { name: 'locationDetails.rowTitle.phone', text: String(phone), press: { kind: 'call', to: String(phone) } },
    post !== place && { name: 'locationDetails.rowTitle.mailingAddress', text: post },
    fax && !site.yardMailboxes && { name: 'locationDetails.rowTitle.fax', text: String(fax) },
    fees && { name: 'global.storageFees', text: '', press: { kind: 'page', to: `${links.webURL}/${fees}` } },
    person(manager, yard.gm_fullName, yard.gm_email),
    site.yardsHaveRegionalManager && person('locationDetails.rowTitle.regionalManager', yard.rm_fullName, yard.rm_email),
    site.yardMailboxes && vehicleInfoLine(yard.yard_name, owners.some(({ yardMailboxes }) => yardMailboxes === 'shared'), links.mailboxes),
  ]
  // A line stays if it has a text, a text key or a press, which keeps the storage fees although
  // their text is empty.
  return lines.filter((line): line is YardLine => Boolean(line && (line.text || line.textKey || line.press)))
}
