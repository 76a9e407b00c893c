import type { SiteDefinition } from '../../site/siteDefinition'
import { site } from '../serviceSite'
import type { BackEnd } from './backEnd'
import { cad } from './cad'
import { globalStack } from './globalStack'
import { memberData } from './memberData'
import { procedures } from './procedures'

/** The only place that decides which services serve a site: each does what those before it leave. */
const backEndOf = (served: SiteDefinition): BackEnd =>
  served.isGlobalStack ? globalStack : { ...procedures, ...cad, ...(served.enableMds && memberData) }

let chosen: { for: SiteDefinition; backEnd: BackEnd } | undefined

/** The services of the current site. */
export function servingBackEnd(): BackEnd {
  if (chosen?.for !== site) chosen = { for: site, backEnd: backEndOf(site) }
  return chosen.backEnd
}
