import axios, { type AxiosInstance } from 'axios'
import { ENDPOINT_CONFIG } from '../site/buildSettings'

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

/** For requests that name no limit of their own: on a dead network nobody may wait for ever. Files take their time. */
const timeLimit = (body: unknown) => (body instanceof FormData ? 600_000 : 60_000)

export interface RequestOptions<T = unknown> {
  /** Sent as query parameters; absent values are left out. */
  query?: Record<string, unknown>
  headers?: Record<string, string>
  /** Milliseconds until the request counts as lost. */
  timeout?: number
  /** Makes `data` of a successful answer's record or list; gets false when the answer is neither. */
  convert?: (parsed: any) => T
  /**
   * The request opens or ends a session: it waits for nothing, and its refusal says nothing about the session that may
   * be open meanwhile.
   */
  isSignIn?: boolean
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

interface Transport {
  instance: AxiosInstance
  baseAddress?: () => string
  watchSession?: SessionWatcher
  payFirst?: () => Promise<void> | undefined
}

function createClient({ instance, baseAddress, watchSession, payFirst }: Transport, prefix: () => string = () => '') {
  async function send<T>(
    method: string, url: string, body?: unknown, { query, headers, timeout = timeLimit(body), convert, isSignIn }: RequestOptions<T> = {},
  ): Promise<HttpAnswer<T>> {
    const debt = isSignIn ? undefined : payFirst?.()
    if (debt) await debt
    const tellExpired = isSignIn ? undefined : watchSession?.()
    try {
      const answer = await instance.request({
        baseURL: baseAddress?.(),
        method,
        url: prefix() + url,
        params: query,
        paramsSerializer: { encode: pathValue },
        data: body,
        headers,
        timeout,
      })
      const data = convert ? convert(typeof answer.data === 'object' && (answer.data ?? false)) : answer.data
      return { status: answer.status, data, headers: answer.headers as Record<string, string> }
    } catch (error) {
      if (!axios.isAxiosError(error)) throw error
      if (!error.response) throw {} satisfies HttpFailure
      const { status, data, headers: answerHeaders } = error.response
      if (status === 401) tellExpired?.()
      throw { status, data, headers: answerHeaders as Record<string, string>, errorId: errorIdOf(data) } satisfies HttpFailure
    }
  }

  return {
    get: <T = unknown>(url: string, options?: RequestOptions<T>) => send<T>('GET', url, undefined, options),
    post: <T = unknown>(url: string, body?: unknown, options?: RequestOptions<T>) => send<T>('POST', url, body, options),
    put: <T = unknown>(url: string, body?: unknown, options?: RequestOptions<T>) => send<T>('PUT', url, body, options),
    delete: <T = unknown>(url: string, body?: unknown, options?: RequestOptions<T>) => send<T>('DELETE', url, body, options),
  }
}

// The session is a cookie, which a browser sends to another origin only when asked to. The services have no token
// against forged requests; looking for its cookie would hold each request back until the screen is drawn.
const shared = axios.create({ withCredentials: true, withXSRFToken: false })
let siteAddress: string | undefined
let sessionWatcher: SessionWatcher = () => () => {}
let settleDebt: () => Promise<void> | undefined = () => undefined

const ownServices: Transport = {
  instance: shared,
  baseAddress: () => siteAddress ?? ENDPOINT_CONFIG.C3_API_HOST,
  watchSession: () => sessionWatcher(),
  payFirst: () => settleDebt(),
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
    Object.assign(shared.defaults.headers.common, headers)
  },

  /** What the services have to hear before anything else is asked. */
  setDebt(settle: () => Promise<void> | undefined): void {
    settleDebt = settle
  },

  setSessionWatcher(watcher: SessionWatcher): void {
    sessionWatcher = watcher
  },
}

/** For hosts that are not the business's own: no common headers, no cookies. */
export const outsideClient = createClient({ instance: axios.create() })
