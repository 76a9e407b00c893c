import type { Member } from '../../../state/appState'

export type RegistrationStep =
  /** What is done already is being read. */
  | 'opening'
  | 'unreadable'
  | 'account'
  | 'membership'
  | 'information'
  | 'identity'
  | 'done'

/** Where a registration begins, or goes on. */
export function firstStep(member: Member | null | undefined): RegistrationStep {
  if (!member?.isAuthenticated) return 'account'
  const { memberRegistration } = member.details?.accountAlert ?? {}
  return !member.isRoleDowngraded && memberRegistration && !memberRegistration.isStep2Completed ? 'membership' : 'information'
}
