import type { UserAction } from '../../../services/memberRecords'

/** The service's question to the member, as long as it has no answer; of several with one code the first counts. */
export function openAction(actions: readonly UserAction[] | undefined, code: 'EPAY_SETUP' | 'EPAY_TNC'): UserAction | undefined {
  const action = actions?.find(({ userActionCode }) => userActionCode === code)
  return action?.actionStatus === 'INITIATED' ? action : undefined
}
