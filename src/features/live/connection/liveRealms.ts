const LOOPBACK = ['localhost', '127.0.0.1']

/** "wss://host:443/path"; an address with a user name in it is none. */
const parts = (address: string) => /^(wss?|https?):\/\/([\w.-]+)(?::\d+)?(?:[/?]|$)/i.exec(address.trim())

/**
 * The addresses that a member's token may go to: those on the host of the services, or on one that the build names, and
 * only where nobody can read along.
 */
export function liveRealms(answer: string, apiAddress: string, otherHosts: readonly string[] = []): string[] {
  const hosts = [parts(apiAddress)?.[2], ...otherHosts]
  return answer.split(',').map((address) => address.trim()).filter((address) => {
    const [, scheme, host = ''] = parts(address) ?? []
    return hosts.includes(host) && (scheme === 'wss' || (scheme === 'ws' && LOOPBACK.includes(host)))
  })
}
