import axios from 'axios'

export interface PlainRequest {
  method: string
  address: string
  headers: Record<string, string>
  body?: string
  /** Milliseconds until the request counts as lost. */
  timeout: number
  signal?: AbortSignal
  /** The session goes along, also to another host. */
  withCookies: boolean
}

export interface PlainAnswer {
  status: number
  headers: Record<string, string>
  text: string
}

const client = axios.create({ validateStatus: () => true, transformRequest: (body) => body, transformResponse: (text) => text, withXSRFToken: false })

/** Completes with the answer of any status, and rejects only without one. */
export async function sendRequest({ method, address, headers, body, timeout, signal, withCookies }: PlainRequest): Promise<PlainAnswer> {
  const answer = await client.request<string>({ method, url: address, headers, data: body, timeout, signal, withCredentials: withCookies })
  return { status: answer.status, headers: answer.headers as Record<string, string>, text: answer.data ?? '' }
}
