import type { RouteKey } from './routes'
import type { SiteDefinition } from '../site/siteDefinition'

/** Where a won lot is paid. All of North America pays in the application, though some of its sites also show the web page. */
export function paymentsRoute({ isGlobalStack, hasMemberPayments }: Pick<SiteDefinition, 'isGlobalStack' | 'hasMemberPayments'>) {
  if (isGlobalStack) return 'GS_PAYMENTS_DUE'
  return (hasMemberPayments ? 'MEMBER_PAYMENTS' : 'PAYMENTS_DUE') satisfies RouteKey
}
