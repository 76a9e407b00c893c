/** What the issuer's page has said: the holder has agreed, or not; nothing for a message that is none of its own. */
export type Confirmation = { isPassed: true } | { isPassed: false; reason?: string }

export function readConfirmation(message: string): Confirmation | undefined {
  try {
    const { data, ErrorDescription: reason } = JSON.parse(message)
    return data?.ActionCode === 'SUCCESS' ? { isPassed: true } : { isPassed: false, ...(typeof reason === 'string' && { reason }) }
  } catch {
    return undefined
  }
}
