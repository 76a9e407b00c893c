/*
 * Tells region and country of a bidder for the messages of a sale. A member's place comes from
 * homeOf; any other number is a stranger, whose place is picked from the list of the site's
 * country by remainder. Nothing is stored, yet the same number gives the same place at the same
 * site.
 */
import { homeOf } from '../data/memberContact'
import type { Site } from '../data/sites'
import type { World } from '../data/world'

type Place = readonly [region: string, country: string]

const AMERICA: readonly Place[] = [
  ['AZ', 'USA'], ['CO', 'USA'], ['TX', 'USA'], ['PR', 'USA'], ['CA', 'USA'], ['NV', 'USA'], ['NY', 'USA'], ['ON', 'CAN'], ['JA', 'MEX'], ['GB', 'GBR'],
]
/**
 * A place that is listed twice comes up twice as often. Order and length matter, since another
 * entry moves strangers elsewhere.
 */
const PLACES: Record<Site['country'], readonly Place[]> = {
  US: AMERICA,
  CA: [['ON', 'CAN'], ['QC', 'CAN'], ['AB', 'CAN'], ['BC', 'CAN'], ['NS', 'CAN'], ['TX', 'USA']],
  UK: [['GB', 'GBR'], ['GB', 'GBR'], ['IR', 'IRL'], ['PO', 'POL'], ['LT', 'LTU']],
  IE: [['IR', 'IRL'], ['IR', 'IRL'], ['GB', 'GBR'], ['PO', 'POL']],
  MEA: [['UA', 'ARE'], ['OM', 'OMN'], ['BH', 'BHR'], ['JO', 'JOR']],
  DE: [['HE', 'DEU'], ['BY', 'DEU'], ['RP', 'DEU'], ['PO', 'POL'], ['LT', 'LTU'], ['RO', 'ROU']],
  ES: [['M', 'ESP'], ['BA', 'ESP'], ['V', 'ESP'], ['PO', 'PRT']],
  FI: [['FI', 'FIN'], ['FI', 'FIN'], ['EE', 'EST'], ['SE', 'SWE']],
}

/** Where a bidder is at home, as the messages of a sale write it; strangers always come from the same place. */
export function bidderPlace(bidder: number, site: Site, world: World): Place {
  const member = world.members.find(({ number }) => number === bidder)
  if (member) return homeOf(world, member, site)
  const places = PLACES[site.country]
  // Bidder 23 at a site in CA has remainder 5 of 6 and lands in TX.
  return places[bidder % places.length]!
}
