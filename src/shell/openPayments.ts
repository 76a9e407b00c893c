import type { SiteDefinition } from '../site/siteDefinition'
import type { Navigator } from './Navigator'
import { paymentsRoute } from './paymentsRoute'

/** Where a won lot is paid, beginning with its own invoice; a page of the web site has no such beginning. */
export function openPayments(navigator: Navigator, site: SiteDefinition, lotNumber: number): void {
  const route = paymentsRoute(site)
  if (route === 'PAYMENTS_DUE') navigator.push(route)
  else navigator.push(route, { lotNumber })
}
