import type { SiteDefinition } from '../../../site/siteDefinition'
import type { Member } from '../../../state/appState'

/** A photo ID, or a proof of residence. */
export type IdentityPaper = 'ID' | 'POR'

/** How a member can prove who he is: by questions, or by papers when the answers did not do. */
export type IdentityNeed = { is: 'questions' } | { is: 'papers'; missing: readonly IdentityPaper[] }

const ALERTS: Record<IdentityPaper, string> = { ID: 'NOT_UPLOADED_ID_DOCUMENTS', POR: 'NOT_UPLOADED_POR_DOCUMENTS' }

const PAPERS = Object.keys(ALERTS) as IdentityPaper[]

/** Individuals have to where the site checks it; nothing once they have. */
export function identityNeed(details: Member['details'], site: SiteDefinition): IdentityNeed | undefined {
  const registration = details?.accountAlert?.memberRegistration
  if (!site.checksIdentity || details?.companyFlag === 'Y' || !registration) return undefined
  if (!registration.isIdVerificationComplete) return { is: 'questions' }
  const missing = PAPERS.filter((paper) => registration.userActivity?.alerts?.includes(ALERTS[paper]))
  return missing.length ? { is: 'papers', missing } : undefined
}
