import type { SiteDefinition } from '../../site/siteDefinition'
import { site } from '../serviceSite'
import type { BackEnd } from './backEnd'
import { cad } from './cad'
import { g2Auction } from './g2Auction'
import { globalStack } from './globalStack'
import { memberData } from './memberData'
import { procedures } from './procedures'

// Only this file decides which services serve a site.

/** What only markets on older services need is loaded when such an operation is asked for. */
function older<Name extends keyof BackEnd>(family: keyof typeof import('./older/olderServices'), names: readonly Name[]): Pick<BackEnd, Name> {
  const operations = names.map((name) => [name, async (...values: unknown[]) => {
    const services: Partial<BackEnd> = (await import('./older/olderServices'))[family]
    return (services[name] as (...given: unknown[]) => unknown)(...values)
  }])
  return Object.fromEntries(operations)
}

const namesOf = <Operations extends object>(operations: Operations) => Object.keys(operations) as (keyof Operations)[]

const MEMBER_CONNECT = ['getMyBids', 'getLotsWon'] as const

/** Each family of services does what those before it leave. */
const backEndOf = ({ isGlobalStack, enableMds, enableCad, isG2Auction, enableMemConnect }: SiteDefinition): BackEnd => ({
  ...(isGlobalStack ? globalStack : {
    ...procedures,
    ...(enableMds && memberData),
    ...(enableCad ? cad : older('classic', namesOf(cad))),
    ...(enableMemConnect && older('memberConnect', MEMBER_CONNECT)),
  }),
  ...(isG2Auction ? g2Auction : older('olderAuction', namesOf(g2Auction))),
})

let chosen: { for: SiteDefinition; backEnd: BackEnd } | undefined

/** An operation that the services of each site do in their own way. */
export const served = <Name extends keyof BackEnd>(name: Name): BackEnd[Name] =>
  ((...values: [never, never, never]) => {
    if (chosen?.for !== site) chosen = { for: site, backEnd: backEndOf(site) }
    return chosen.backEnd[name](...values)
  }) as BackEnd[Name]

const isOfMemberConnect = ({ isGlobalStack, enableMemConnect }: SiteDefinition, list: string) =>
  !isGlobalStack && !!enableMemConnect && (list === 'mybids' || list === 'lotswon')

/** Whether one of the member's lists comes in pages and in the order that was asked for; the others come whole. */
export const comesInPages = (of: SiteDefinition, list: string): boolean => !!of.isGlobalStack || isOfMemberConnect(of, list)

/** Whether a list can be asked for by dates. */
export const knowsDates = (of: SiteDefinition, list: string): boolean => !isOfMemberConnect(of, list)

/** Whether members place maximum bids on the coming lots of a sale under way. */
export const takesMaxBids = ({ isG2Auction }: SiteDefinition): boolean => !!isG2Auction

/** In whose way a bid or an offer is answered, and its refusal named. Offers are accepted by the same service wherever there is no CAD. */
export type BidDialect = 'globalStack' | 'cad' | 'classic'

export const bidDialect = ({ isGlobalStack, enableCad }: SiteDefinition, request?: string): BidDialect =>
  isGlobalStack && request !== 'acceptOffer' ? 'globalStack' : enableCad && !isGlobalStack ? 'cad' : 'classic'
