import { readFileSync } from 'node:fs'
import { request, type ClientRequest, type IncomingMessage } from 'node:http'
import { fileURLToPath } from 'node:url'
import { CookieJar } from 'tough-cookie'

/** What React Native makes of the body of a request; a file is read only when it is sent. */
interface Body {
  string?: string
  base64?: string
  formData?: FormPart[]
}

type Headers = Record<string, string> | [string, string][]

interface FormPart {
  string?: string
  uri?: string
  headers: Headers
}

interface Query {
  method: string
  url: string
  headers: Headers
  data: Body
  responseType: 'text' | 'base64' | 'blob'
  incrementalUpdates: boolean
  timeout: number
  withCredentials: boolean
}

const BOUNDARY = '-- part of a form --'

function bytesOf({ string, base64, formData }: Body): Buffer {
  if (base64 !== undefined) return Buffer.from(base64, 'base64')
  if (!formData) return Buffer.from(string ?? '')
  const parts = formData.flatMap(({ headers, string: text, uri }) => [
    `--${BOUNDARY}\r\n${entriesOf(headers).map(([name, value]) => `${name}: ${value}\r\n`).join('')}\r\n`,
    uri === undefined ? String(text) : readFileSync(fileURLToPath(uri)),
    '\r\n',
  ])
  return Buffer.concat([...parts, `--${BOUNDARY}--\r\n`].map((part) => Buffer.from(part)))
}

const entriesOf = (headers: Headers) => (Array.isArray(headers) ? headers : Object.entries(headers))

/**
 * What both platforms put below `XMLHttpRequest`, over Node's http. Each platform calls it in its own way:
 * one names the request and passes a list of arguments, the other passes a record and is told the number.
 */
export class Networking {
  /** Without a connection every request fails at once. */
  connected = true
  private cookies = new CookieJar()
  private open = new Map<number, ClientRequest>()
  private lastId = 0

  constructor(private emit: (event: string, values: unknown[]) => void) {}

  sendRequest = (...call: unknown[]): void => {
    if (typeof call[0] === 'object') {
      const [query, tellId] = call as [Query, (id: number) => void]
      this.lastId += 1
      tellId(this.lastId)
      return this.send(this.lastId, query)
    }
    const [method, url, id, headers, data, responseType, incrementalUpdates, timeout, withCredentials] = call as
      [string, string, number, Headers, Body, Query['responseType'], boolean, number, boolean]
    this.send(id, { method, url, headers, data, responseType, incrementalUpdates, timeout, withCredentials })
  }

  abortRequest = (id: number): void => {
    this.open.get(id)?.destroy()
    this.open.delete(id)
  }

  clearCookies = (callback: (cleared: boolean) => void): void => {
    const had = this.cookies.serializeSync()!.cookies.length > 0
    this.cookies.removeAllCookiesSync()
    callback(had)
  }

  addListener = (): void => {}
  removeListeners = (): void => {}

  /** What the system does with the requests of an application that it ends. */
  abortAll = (): void => this.open.forEach((_, id) => this.abortRequest(id))

  private send(id: number, { method, url, headers, data, responseType, incrementalUpdates, timeout, withCredentials }: Query): void {
    const body = bytesOf(data)
    const sent = request(url, {
      method,
      // A phone sends again what got lost on a connection that the service was just closing. Here each request has its own.
      agent: false,
      headers: {
        ...Object.fromEntries(entriesOf(headers)),
        ...(data.formData && { 'content-type': `multipart/form-data; boundary="${BOUNDARY}"` }),
        ...(withCredentials && { cookie: this.cookies.getCookieStringSync(url) }),
        'content-length': body.length,
      },
    })
    this.open.set(id, sent)

    const tell = (event: string, ...values: unknown[]) => this.open.get(id) === sent && this.emit(event, [id, ...values])
    const complete = (error: string | null, timedOut = false) => {
      clearTimeout(timer)
      tell('didCompleteNetworkResponse', error, timedOut)
      this.open.delete(id)
      sent.destroy()
    }
    const timer = timeout > 0 ? setTimeout(() => complete('The request timed out.', true), timeout) : undefined

    const receive = async (answer: IncomingMessage) => {
      if (withCredentials) for (const cookie of answer.headers['set-cookie'] ?? []) this.cookies.setCookieSync(cookie, url)
      const plain = Object.entries(answer.headers).map(([name, value]) => [name, String(value)])
      tell('didReceiveNetworkResponse', answer.statusCode, Object.fromEntries(plain), url)
      const total = Number(answer.headers['content-length'] ?? -1)
      const chunks: Buffer[] = []
      let received = 0
      for await (const chunk of answer as AsyncIterable<Buffer>) {
        chunks.push(chunk)
        received += chunk.length
        if (incrementalUpdates) tell('didReceiveNetworkDataProgress', received, total)
      }
      tell('didReceiveNetworkData', Buffer.concat(chunks).toString(responseType === 'base64' ? 'base64' : 'utf8'))
      complete(null)
    }
    sent.on('response', (answer) => receive(answer).catch((error: Error) => complete(error.message)))
    sent.on('error', (error) => complete(error.message))
    if (!this.connected) return void sent.destroy(new Error('The Internet connection appears to be offline.'))
    sent.end(body, () => tell('didSendNetworkData', body.length, body.length))
  }
}
