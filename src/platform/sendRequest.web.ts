import type { PlainAnswer, PlainRequest } from './sendRequest'

/** The browser's own way needs no library, which the first screen would have to wait for. */
export async function sendRequest({ method, address, headers, body, timeout, signal, withCookies }: PlainRequest): Promise<PlainAnswer> {
  const ending = new AbortController()
  const end = () => ending.abort()
  const timer = setTimeout(end, timeout)
  signal?.addEventListener('abort', end)
  if (signal?.aborted) end()
  try {
    const answer = await fetch(address, { method, headers, body, credentials: withCookies ? 'include' : 'omit', signal: ending.signal })
    return { status: answer.status, headers: Object.fromEntries(answer.headers), text: await answer.text() }
  } finally {
    clearTimeout(timer)
  }
}
