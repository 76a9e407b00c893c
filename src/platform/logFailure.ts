/** What a failed request rejects with, as far as the log may know it. */
interface FailedRequest {
  status?: number
  errorId?: string | number
}

/**
 * Writes to the log what went wrong; nothing else writes there. Of a request it takes the status and the number under
 * which the service has noted the failure, never what was sent or answered; a fault of our own comes with its trace.
 */
export function logFailure(what: string, error: unknown): void {
  if (error instanceof Error) return console.error(`${what}:`, error)
  const { status = 'no answer', errorId } = (error ?? {}) as FailedRequest
  console.log(`${what}: ${status}${errorId ? `, noted as ${errorId}` : ''}`)
}
