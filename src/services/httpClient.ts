import { endedSessions } from '../platform/endedSessions'
import { sendRequest } from '../platform/sendRequest'
import { ENDPOINT_CONFIG } from '../site/buildSettings'
import { asItCame, readAnswer } from './readAnswer'

/**
 * What every request completes with. A request that fails rejects with the same record;
 * without an answer (no connection, time-out) it has neither `status` nor `data`.
 */
export interface HttpAnswer<T = unknown> {
  status: number
  data: T
  headers: Record<string, string>
}

export interface HttpFailure extends Partial<HttpAnswer> {
  /** The number under which the service has noted its failure. */
  errorId?: string | number
}

/** Of several failures in one answer the last one counts. */
export const errorIdOf = (data: any): HttpFailure['errorId'] =>
  (Array.isArray(data) ? data.map((entry) => entry?.data?.errorId).findLast(Boolean) : data?.errorId) ?? undefined

/** For requests that name no limit of their own: on a dead network nobody may wait for ever. */
const TIME_LIMIT = 60_000

export interface RequestOptions<T = unknown> {
  /** Sent as query parameters; absent values are left out. */
  query?: Record<string, unknown>
  headers?: Record<string, string>
  /** Milliseconds until the request counts as lost. */
  timeout?: number
  /** Calls the request off. */
  signal?: AbortSignal
  /** Makes `data` of a successful answer's record or list; gets false when the answer is neither. */
  convert?: (parsed: any) => T
  /**
   * The request opens or ends a session: its cookies always go along, and its refusal says nothing about the session that
   * may be open meanwhile.
   */
  isSignIn?: boolean
  /** The answer may be a page to read, which elsewhere comes from something that stands between. */
  isPage?: boolean
}

/**
 * Makes a record of an answer once it is there, whichever request gave it. The compiler lets nobody read an answer that
 * is neither converted nor named by its operation.
 */
export const converted = async <T>(request: Promise<HttpAnswer>, convert: (answer: any) => T): Promise<HttpAnswer<T>> => {
  const answer = await request
  return { ...answer, data: convert(answer.data) }
}

/** Marks a request that only a signed-in member may make. */
export const asMember = { headers: { isAuthRequired: 'true' } }

/** Marks a request that opens or ends a session. */
export const changesSession = { isSignIn: true }

/** One value for a path or a query, percent-encoded. */
export const pathValue = (value: unknown): string => encodeURIComponent(String(value ?? ''))

/** An address takes "." and ".." for steps, encoded once as well: encoded twice they are names that nobody has. */
const pathSegment = (value: unknown): string => pathValue(value).replace(/^\.\.?$/, (dots) => dots.replaceAll('.', '%252E'))

/** A path whose inserted values are percent-encoded: path`/geocode/zip/${zip}`. */
export const path = (texts: TemplateStringsArray, ...values: unknown[]): string =>
  texts.reduce((address, text, index) => address + pathSegment(values[index - 1]) + text)

/** Asked before each request; what it gives is called when the answer is 401, before the caller learns of it. */
type SessionWatcher = () => () => void

/** A request to the own services that can go out later, also when another site has been chosen since. */
export interface PlannedRequest {
  /** Where all requests to the same services begin. */
  host: string
  address: string
  headers: Record<string, string>
}

interface Transport {
  baseAddress?: () => string
  /** Sent with each request; the session goes along then. */
  headers?: Record<string, string>
  watchSession?: SessionWatcher
}

/** A path alone goes to the client's own host. */
const absolute = (address: string, host?: () => string) =>
  host && !/^https?:/i.test(address) ? `${host().replace(/\/+$/, '')}/${address.replace(/^\/+/, '')}` : address

function withQuery(address: string, query: Record<string, unknown> = {}): string {
  const values = Object.entries(query).filter(([, value]) => value !== undefined && value !== null)
  if (!values.length) return address
  return `${address}${address.includes('?') ? '&' : '?'}${values.map(([name, value]) => `${pathValue(name)}=${pathValue(value)}`).join('&')}`
}

/** The page of a network that wants a sign-in, or the half of a record: nobody has answered. */
const isNoAnswer = (data: unknown) => typeof data === 'string' && /^\s*[<{[]/.test(data)

function createClient({ baseAddress, headers: ofAll, watchSession }: Transport, prefix: () => string = () => '') {
  async function send<T>(
    method: string, url: string, body?: object, { query, headers, timeout = TIME_LIMIT, signal, convert, isSignIn, isPage }: RequestOptions<T> = {},
  ): Promise<HttpAnswer<T>> {
    const tellExpired = isSignIn ? undefined : watchSession?.()
    const address = withQuery(absolute(prefix() + url, baseAddress), query)
    const answer = await sendRequest({
      method,
      address,
      headers: { Accept: 'application/json, text/plain, */*', ...(body && { 'Content-Type': 'application/json' }), ...ofAll, ...headers },
      body: body && JSON.stringify(asItCame(body)),
      timeout,
      signal,
      withCookies: !!ofAll && (isSignIn || !endedSessions.covers(address)),
    }).catch(() => Promise.reject({} satisfies HttpFailure))
    const { status } = answer
    const data = readAnswer(answer.text)
    if (status >= 200 && status < 300 && !(ofAll && !isSignIn && !isPage && isNoAnswer(data))) {
      return { status, headers: answer.headers, data: convert ? convert(typeof data === 'object' && data) : (data as T) }
    }
    if (status === 401) tellExpired?.()
    throw { status, data, headers: answer.headers, errorId: errorIdOf(data) } satisfies HttpFailure
  }

  return {
    get: <T = unknown>(url: string, options?: RequestOptions<T>) => send<T>('GET', url, undefined, options),
    post: <T = unknown>(url: string, body?: object, options?: RequestOptions<T>) => send<T>('POST', url, body, options),
    put: <T = unknown>(url: string, body?: object, options?: RequestOptions<T>) => send<T>('PUT', url, body, options),
    delete: <T = unknown>(url: string, body?: object, options?: RequestOptions<T>) => send<T>('DELETE', url, body, options),
  }
}

const commonHeaders: Record<string, string> = {}
let siteAddress: string | undefined
let sessionWatcher: SessionWatcher = () => () => {}

const siteHost = () => siteAddress ?? ENDPOINT_CONFIG.C3_API_HOST

const ownServices: Transport = {
  headers: commonHeaders,
  baseAddress: siteHost,
  watchSession: () => sessionWatcher(),
}

/** The client of the business's own services. A path alone goes to the current site's host. */
export const httpClient = {
  ...createClient(ownServices),

  /** The same client with something before each path; a function, because settings come later than modules. */
  under: (prefix: () => string) => createClient(ownServices, prefix),

  setBaseAddress(address: string): void {
    siteAddress = address
  },

  /** Headers of every request from now on; those not named stay. */
  setCommonHeaders(headers: Record<string, string>): void {
    Object.assign(commonHeaders, headers)
  },

  plan: (url: string, headers?: Record<string, string>): PlannedRequest => ({
    host: siteHost(),
    address: absolute(url, siteHost),
    headers: { ...commonHeaders, ...headers },
  }),

  setSessionWatcher(watcher: SessionWatcher): void {
    sessionWatcher = watcher
  },
}

/** For hosts that are not the business's own: no common headers, no cookies. */
export const outsideClient = createClient({})
