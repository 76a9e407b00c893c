/*
 * Drives both clients against a real HTTP server on this machine, so encoding, headers, time-outs
 * and broken connections are tested over the wire. `beforeAll` must finish first, as it points the
 * shared `httpClient` at the server's port. The server picks its answer by the exact URL and keeps
 * the headers of the latest request in `headersSeen`. Base address, common headers and session
 * watcher belong to the module, so what one test sets stays for those after it.
 */
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { httpClient, outsideClient, path } from './httpClient'

let server: Server
let headersSeen: Record<string, unknown> = {}

/**
 * In "/noted" the last entry has no `errorId`, so E7 from the entry before it has to be found.
 */
const answers: Record<string, [status: number, type: string, body: string]> = {
  '/json': [200, 'application/json', '{"lots":[1]}'],
  '/text': [200, 'text/plain', 'ws://one,ws://two'],
  '/refused': [400, 'application/json', '[{"code":"MISSING_FIELD"}]'],
  '/noted': [500, 'application/json', '[{"data":{"errorId":"E7"}},{"data":{}}]'],
  '/down': [503, 'text/html', '<html>Maintenance</html>'],
  '/expired': [401, 'application/json', '{}'],
}

beforeAll(async () => {
  server = createServer((request, response) => {
    headersSeen = request.headers
    const url = request.url ?? ''
    if (url === '/lost') return void request.socket.destroy()
    // Never answering leaves the client's own time limit as the only way out.
    if (url === '/slow') return
    // An unlisted URL is echoed as it arrived, which lets a test read the encoding that was really
    // sent.
    const [status, type, body] = answers[url] ?? [200, 'application/json', JSON.stringify({ url })]
    response.writeHead(status, { 'content-type': type }).end(body)
  })
  // Port 0 has the system pick a free one, which is known only once the server listens.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready))
  httpClient.setBaseAddress(`http://127.0.0.1:${(server.address() as AddressInfo).port}`)
  httpClient.setCommonHeaders({ sitecode: 'QXVLUS' })
})

afterAll(() => {
  // `close` alone waits for requests still open, such as one to "/slow" that gets no answer.
  server.closeAllConnections()
  server.close()
})

test.each([
  ['a refusal', '/refused', { status: 400, data: [{ code: 'MISSING_FIELD' }] }],
  ['a failure that the service has noted', '/noted', { status: 500, errorId: 'E7' }],
  ['an HTML error page', '/down', { status: 503, data: '<html>Maintenance</html>' }],
  ['an expired session', '/expired', { status: 401, data: {} }],
])('%s rejects with the answer record', async (_name, url, record) => {
  // The converter would turn `data` into "unused"; the expected records show that a failure keeps
  // the data as it was read.
  await expect(httpClient.get(url, { convert: () => 'unused' })).rejects.toMatchObject(record)
})

test.each([
  ['a lost connection', '/lost'],
  ['a time-out', '/slow'],
])('%s rejects with an empty record', async (_name, url) => {
  await expect(httpClient.get(url, { timeout: 50 })).rejects.toEqual({})
})

test('an answer that is not JSON arrives as text, and as false at a converter', async () => {
  expect((await httpClient.get('/text')).data).toBe('ws://one,ws://two')
  // Plain text is no record or list, so the converter is handed false and wraps it as [false].
  expect((await httpClient.get('/text', { convert: (parsed) => [parsed] })).data).toEqual([false])
  expect((await httpClient.get('/json', { convert: (parsed) => parsed.lots })).data).toEqual([1])
})

test('values in paths and queries are encoded once', async () => {
  const { data } = await httpClient.get<{ url: string }>(path`/geocode/zip/${'SW1A 1AA/?'}`, { query: { city: 'A&B C', none: undefined, lots: '41,42' } })
  expect(data.url).toBe('/geocode/zip/SW1A%201AA%2F%3F?city=A%26B%20C&lots=41%2C42')
  // A single encoding, "%2E%2E", would still count as a step up and drop "zip" from the address;
  // the second one turns each "%" into "%25".
  const climbing = await httpClient.get<{ url: string }>(path`/geocode/zip/${'..'}`)
  expect(climbing.data.url).toBe('/geocode/zip/%252E%252E')
})

test('401 is told, except of a sign-in', async () => {
  const expired = vi.fn()
  // The outer function is asked before a request goes out and the spy it returns is called on a
  // 401. A sign-in skips the asking, so only the second post reaches the spy.
  httpClient.setSessionWatcher(() => expired)
  await httpClient.post('/expired', {}, { isSignIn: true }).catch(() => {})
  expect(expired).not.toHaveBeenCalled()
  await httpClient.post('/expired').catch(() => {})
  expect(expired).toHaveBeenCalledOnce()
})

test('outside hosts get no common headers', async () => {
  await httpClient.get('/json')
  expect(headersSeen.sitecode).toBe('QXVLUS')
  // Needs the whole address, since this client has no host of its own to put before a path.
  await outsideClient.get(`http://127.0.0.1:${(server.address() as AddressInfo).port}/json`)
  expect(headersSeen.sitecode).toBeUndefined()
})
