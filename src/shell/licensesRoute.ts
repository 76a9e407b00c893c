import type { SiteDefinition } from '../site/siteDefinition'
import type { RouteKey } from './routes'

/** The screen of the member's documents: sites with the new registration have one that belongs to it. */
export const licensesRoute = (site: SiteDefinition | undefined): RouteKey => (site?.enableNewRegistration ? 'LICENSES_NEW' : 'LICENSES')
