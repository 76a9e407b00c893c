import { logFailure } from '../../platform/logFailure'
import { outsideClient } from '../../services/httpClient'
import { getBuildSettings } from '../../site/buildSettings'

/**
 * Hands an event to the build's analytics account. Nobody waits for it, and no failure of it may reach the member:
 * what they were doing goes on.
 */
export function sendEvent(kind: 'event' | 'state' | 'action', name: string, data: object): void {
  const { analyticsAccount } = getBuildSettings()
  if (!analyticsAccount) return
  outsideClient.post(analyticsAccount, { kind, name, data }).catch((error) => logFailure(`Analytics: ${name} was not taken`, error))
}
