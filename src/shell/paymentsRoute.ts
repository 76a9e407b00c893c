import type { RouteKey } from './routes'
import type { SiteDefinition } from '../site/siteDefinition'

/** Where a member of a site pays for what was bought. */
export function paymentsRoute({ isGlobalStack, siteCode }: Pick<SiteDefinition, 'isGlobalStack' | 'siteCode'>) {
  if (isGlobalStack) return 'GS_PAYMENTS_DUE'
  return (siteCode === 'QXVLUS' || siteCode === 'QXVLCA' ? 'MEMBER_PAYMENTS' : 'PAYMENTS_DUE') satisfies RouteKey
}
