import type { PlainAnswer, PlainRequest } from './sendRequest'

/** The browser's own way needs no library, which the first screen would have to wait for. */
export async function sendRequest({ method, address, headers, body, timeout, withCookies }: PlainRequest): Promise<PlainAnswer> {
  const answer = await fetch(address, {
    method, headers, body,
    credentials: withCookies ? 'include' : 'omit',
    signal: AbortSignal.timeout(timeout),
  })
  return { status: answer.status, headers: Object.fromEntries(answer.headers), text: await answer.text() }
}
