import type { AppState } from '../appState'

/** Tells one member from another. The buyer number does not: it comes with the first membership, and all guests have the same. */
export const accountId = ({ auth: { user } }: AppState): string | undefined =>
  user?.isAuthenticated ? String(user.mdsMemberId ?? user.memberId) : undefined
