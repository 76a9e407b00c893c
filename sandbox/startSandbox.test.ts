/*
 * Starts one sandbox for all tests and talks to it over HTTP, as a client would. The helper send
 * keeps the session cookie between calls, so signing in decides who makes the requests that
 * follow. Before each test the cookie is dropped and the data is reset, which lets tests place
 * bids and set failures without disturbing one another. Some tests also read the world directly,
 * to choose a fitting lot or to see what a request has changed in it.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { siteOf } from './data/sites'
import { PASSWORD } from './data/members'
import { startSandbox, type Sandbox } from './startSandbox'

let sandbox: Sandbox
let cookie = ''

async function send(method: string, path: string, body?: unknown) {
  const response = await fetch(sandbox.address + path, {
    method, headers: { 'Content-Type': 'application/json', sitecode: 'QXVLUS', cookie }, body: body === undefined ? undefined : JSON.stringify(body),
  })
  // Keeps the name and value of a new cookie without its attributes; an answer that sets none
  // leaves the session as it was.
  cookie = response.headers.get('set-cookie')?.split(';')[0] ?? cookie
  const text = await response.text()
  // Pages and plain messages stay text, as only an object or a list is parsed.
  return { status: response.status, data: text.startsWith('{') || text.startsWith('[') ? JSON.parse(text) : text }
}
const signIn = (username: string) => send('POST', '/api/mds-api/v1/member/login', { username, password: PASSWORD })

beforeAll(async () => {
  // Without a folder nearly every file path would be answered with a plain page and status 200;
  // the last of the refused paths below needs a folder to step out of.
  sandbox = await startSandbox({ web: 'sandbox' })
})
afterAll(() => sandbox.close())
beforeEach(async () => {
  cookie = ''
  await send('POST', '/sandbox/reset')
})

test('a bid placed is a bid listed, and the search knows the new price', async () => {
  await signIn('ben')
  const world = sandbox.world()
  // A lot without any maximum bids leaves ben as the only bidder, and the price range is one where
  // the next bid is 25 higher.
  const lot = world.lotsOf(siteOf('QXVLUS')!).find((entry) =>
    world.stateOf(entry) === 'open' && entry.currentBid > 500 && entry.currentBid < 900 && !entry.maxBids.size)!
  const bid = (maxBid: number) => send('POST', '/api/cad-api/v1/bidding/prelim-bid', { lotNumber: lot.number, maxBid })

  expect(await bid(25)).toMatchObject({ status: 400, data: { code: 5036, minBid: lot.currentBid + 25 } })
  expect((await bid(5000)).status).toBe(200)

  expect(await send('GET', `/api/cad-api/v1/lot/details?lotNumber=${lot.number}`)).toMatchObject({ data: { bidStatus: 'WINNING', myBid: 5000 } })
  const listed = await send('PUT', '/api/sprocs/MBRWBGCBIDSQL', { params: [] })
  // toMatchObject also compares the length of lists, so exactly one bid may be listed.
  expect(listed.data.resultList).toMatchObject([{ LOTNUMBER: lot.number, HIGHBIDDER: 'Y' }])
  const found = await send('POST', '/api/srch/', { MISC: `ps_lot_number:${lot.number}` })
  // lot is the object that the sandbox itself changes, so currentBid here is the price after the
  // bid.
  expect(found.data.response.docs[0].current_high_bid).toBe(lot.currentBid)
})

test('a first bid opens with its start; a tie is refused, or raised by an increment', async () => {
  await signIn('ben')
  const world = sandbox.world()
  // Lots with a title beginning with B are left out because ben may not bid on them, as the next
  // test shows.
  const open = world.lotsOf(siteOf('QXVLUS')!).filter((lot) => world.stateOf(lot) === 'open' && !lot.sealed && lot.title[0] !== 'B')
  const bid = (lotNumber: number, terms: object) => send('POST', '/api/cad-api/v1/bidding/prelim-bid', { lotNumber, ...terms })

  const first = open.find((lot) => lot.currentBid === 0)!
  // A start of 1600 above the maximum of 1500 is refused.
  expect((await bid(first.number, { startingBid: 1600, maxBid: 1500 })).status).toBe(400)
  expect((await bid(first.number, { startingBid: 1200, maxBid: 1500 })).status).toBe(200)
  // The price opens at the start of 1200, not at the maximum of 1500, which stays in place for the
  // tie below.
  expect(first.currentBid).toBe(1200)

  // The new cookie replaces ben's, so the next bids are anna's.
  await signIn('anna')
  expect(await bid(first.number, { maxBid: 1500, incrementBid: 'N' })).toMatchObject({ status: 400, data: { code: 5008 } })
  expect((await bid(first.number, { maxBid: 1500, incrementBid: 'Y' })).status).toBe(200)
  // Anna's 1500 ties with ben's maximum; with 'Y' it is raised by one step of 50 over that, hence
  // 1550.
  expect(first).toMatchObject({ currentBid: 1550 })
})

test.each([['ben', { status: 400, data: { code: 5024 } }], ['anna', { status: 200 }]])('a vehicle for parts: %s bids', async (user, answer) => {
  await signIn(user)
  const world = sandbox.world()
  const lot = world.lotsOf(siteOf('QXVLMEA')!).find((entry) => entry.title[0] === 'B' && world.stateOf(entry) === 'open')!
  // Too low a bid gets the code 5036, so 5024 shows that ben is refused for another reason than
  // the price.
  expect(await send('POST', '/api/cad-api/v1/bidding/prelim-bid', { lotNumber: lot.number, maxBid: 90000 })).toMatchObject(answer)
})

test('the twenty-first saved search is refused', async () => {
  await signIn('ben')
  const save = (name: string) => send('POST', '/api/mds-api/v1/member/saved-searches', { searchName: name, searchString: '{}' })
  // One save is awaited before the next, so exactly 20 searches exist when the one too many
  // arrives.
  for (let count = 1; count <= 20; count += 1) expect((await save(`Search ${count}`)).status).toBe(200)
  expect(await save('One more')).toMatchObject({ status: 400, data: [{ code: 'SS09' }] })
})

test('a session belongs to its host, and ends', async () => {
  await signIn('anna')
  const watchlist = () => send('GET', '/api/mds-api/v1/member/watchlist')
  // Shows that the session works at first, so that the 401 below can only come from its end.
  expect((await watchlist()).data.result.lotNumbers.length).toBeGreaterThan(20)
  await send('POST', '/sandbox/failures', { path: '/mds-api/v1/member/watchlist', expired: true, times: 1 })
  expect((await watchlist()).status).toBe(401)
})

test.each([
  ['the development server', 'http://localhost:8081', 'http://localhost:8081'],
  ['any other address', 'http://elsewhere.test', null],
])('pages of %s may read the answers: %s', async (_, origin, allowed) => {
  // Uses fetch directly because send sets no origin. A header that is absent reads as null, which
  // is what the second row expects.
  const { headers } = await fetch(`${sandbox.address}/api/srch/`, { method: 'OPTIONS', headers: { origin } })
  expect(headers.get('access-control-allow-origin')).toBe(allowed)
})

test('requests fail as they are told to, as often as they are told to', async () => {
  // With times at 1 the failure is removed once used, so the second request gets through.
  await send('POST', '/sandbox/failures', { path: '/srch/', status: 503, times: 1 })
  expect((await send('POST', '/api/srch/', {})).status).toBe(503)
  expect((await send('POST', '/api/srch/', {})).status).toBe(200)

  // Without times the failure stays until the DELETE below. The closed connection makes fetch
  // reject, so there is no status to check.
  await send('POST', '/sandbox/failures', { path: '/srch/', lost: true })
  await expect(send('POST', '/api/srch/', {})).rejects.toThrow()
  await send('DELETE', '/sandbox/failures')
  expect((await send('POST', '/api/srch/', {})).status).toBe(200)
  // Exactly four entries: the 503, the success, the lost request and the last success. Calls to
  // /sandbox are not among them.
  expect((await send('GET', '/sandbox/requests')).data).toMatchObject([{ status: 503 }, {}, {}, {}])
})

// A row without a body sends none, whereas null is sent as the JSON text "null".
test.each([
  ['GET', '/api/nowhere'], ['POST', '//other.test/api/srch/', {}], ['POST', '/api/srch/%E0%A4%A'], ['POST', '/api/solrlotimages/', { lotNumber: 1 }], ['PUT', '/api/sprocs/NOTHING', {}],
  ['POST', '/sandbox/failures', { status: 1 }], ['GET', '/pictures/1/front.svg'], ['POST', '/api/srch/', null], ['GET', '/%2e%2e%2fpackage.json'],
])('%s %s is refused without harm', async (method, path, body?: unknown) => {
  const { status } = await send(method, path, body)
  expect(status).toBeGreaterThanOrEqual(400)
  // A status from 500 up would mean that the request broke a handler instead of being turned down.
  expect(status).toBeLessThan(500)
})
