/*
 * Runs a local HTTP server that stands in for the services, web pages and pictures the application
 * talks to, all over one `World` in memory. A request enters `answer`, which reads the body and
 * then parts by path: `/sandbox/` goes to `control`, a prefix in `HOSTS` chooses a router, and
 * anything else gets a file of the browser build. World, search index, live sales, sessions and
 * the record of requests live in variables of `startSandbox`, and `reset` renews them together.
 * Refusals are thrown as `Refused` and become replies in one place, where the server calls
 * `answer`.
 */
import { randomUUID } from 'node:crypto'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { setTimeout as wait } from 'node:timers/promises'
import type { BrandCode } from '../src/site/buildSettings'
import { BRANDS, LANGUAGES_ON_TRIAL, OLDER_SITES, sandboxSettings } from './buildSettings'
import type { Member } from './data/members'
import { SITES, siteOf, type Site } from './data/sites'
import { World } from './data/world'
import { billingRoutes } from './dialects/billing'
import { cadRoutes } from './dialects/cad'
import { checkoutRoutes } from './dialects/checkout'
import { contentPageRoutes } from './dialects/contentPages'
import { deliveryRoutes, domesticDeliveryRoutes, shippingReturnRoutes } from './dialects/delivery'
import { globalStackRoutes } from './dialects/globalStack'
import { liveAuctionRoutes } from './dialects/liveAuction'
import { lotsApiRoutes } from './dialects/lotsApi'
import { memberBidRoutes } from './dialects/memberBids'
import { memberConnectRoutes } from './dialects/memberConnect'
import { memberDataRoutes } from './dialects/memberData'
import { memberServiceRoutes } from './dialects/memberServices'
import { membershipPaymentRoutes } from './dialects/membershipPayments'
import { olderAuctionRoutes } from './dialects/olderAuction'
import { procedureRoutes } from './dialects/procedures'
import { publicDataRoutes } from './dialects/publicData'
import { registrationRoutes } from './dialects/registration'
import { searchIndexRoutes } from './dialects/searchIndex'
import { outsideRoutes, webPageRoutes } from './dialects/webPages'
import { yardQueueRoutes } from './dialects/yardQueue'
import { SALE_CONTROLS } from './live/LiveSale'
import { LiveSales } from './live/LiveSales'
import { serveLines } from './live/serveLines'
import { heldPictureRoutes, pictureRoutes } from './pictures/pictureRoutes'
import { SearchIndex } from './search/searchIndex'
import { Refused, Reply, type Exchange } from './server/exchange'
import { Failures, readFailure, type Failure } from './server/failures'
import { readBody } from './server/readBody'
import { Router } from './server/router'
import { sparse } from './server/sparse'
import { webFile } from './server/webFiles'

interface SandboxOptions {
  port?: number
  brand?: BrandCode
  /** Folder of the browser build. */
  web?: string
  /** Answers as some services write them; SPARSE=1 does it for a whole run (`sparse`). */
  sparse?: boolean
  /** Pictures of vehicles are a plain ground: for tests, where nobody looks and a drawing takes the browser longer than a screen. */
  plainPictures?: boolean
  /** Called with one line for each request that was refused; nothing is written without it. */
  log?: (line: string) => void
}

export interface Sandbox {
  /** "http://127.0.0.1:8080" */
  address: string
  /**
   * A function, not a value: `reset` puts a new world in place of the old one, and a kept
   * reference would go on showing the old.
   */
  world: () => World
  /** Begins again with the data of the first day. */
  reset: () => void
  /** Makes requests fail from now on, or as many as `times` says. */
  fail: (failure: Failure) => void
  close: () => Promise<void>
}

/**
 * One entry of what `GET /sandbox/requests` tells. It is recorded before the request is handled,
 * so `status` is 0 until a handler or a planned failure sets it.
 */
interface Received {
  method: string
  path: string
  site: string
  user: string | null
  status: number
  query: Record<string, string>
  headers: NodeJS.Dict<string | string[]>
  body: unknown
}

const REQUESTS_KEPT = 1000

/** Where `npx expo start` serves the browser application with its changes as they are made. */
const DEVELOPMENT_SERVER = 'http://localhost:8081'

/**
 * Serves `/api` and the hosts of the global sites alike; what differs between them is the site
 * handed to the handler. `told` compares with this very router to decide which answers may be made
 * sparse.
 */
const services = new Router([
  searchIndexRoutes, memberDataRoutes, cadRoutes, lotsApiRoutes, publicDataRoutes, procedureRoutes, memberServiceRoutes,
  globalStackRoutes, liveAuctionRoutes, billingRoutes, checkoutRoutes, membershipPaymentRoutes, registrationRoutes, contentPageRoutes,
  deliveryRoutes, domesticDeliveryRoutes, yardQueueRoutes, memberBidRoutes, memberConnectRoutes, olderAuctionRoutes,
])
const webPages = new Router([webPageRoutes, shippingReturnRoutes])
const outside = new Router([outsideRoutes])
const pictures = new Router([pictureRoutes])
const heldPictures = new Router([heldPictureRoutes])

/** Hosts by the beginning of their path; the longest fitting one answers. */
const HOSTS: [path: string, router: Router, site: Site | undefined][] = [
  ...SITES.filter(({ stack }) => stack === 'global').map((site): [string, Router, Site] => [site.host, services, site]),
  ['/api', services, undefined],
  ...SITES.map((site): [string, Router, Site] => [site.web, webPages, site]),
  ['/web/br', webPages, undefined],
  ['/web/in', webPages, undefined],
  ['/web/tyres', webPages, undefined],
  ['/web/store', webPages, undefined],
  ['/m/br', webPages, undefined],
  ['/pictures', pictures, undefined],
  ['/object-store', heldPictures, undefined],
  ['/image-host', heldPictures, undefined],
  ['/outside', outside, undefined],
]

export async function startSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  const brand = options.brand ?? 'QXVLUS'
  const log = options.log ?? (() => {})
  const failures = new Failures()
  // From the token in the cookie to the member who signed in with it.
  const sessions = new Map<string, Member>()
  let received: Received[] = []
  let world: World
  let index: SearchIndex
  let liveSales: LiveSales | undefined
  // A given option wins over the environment, even when it is false. Kept apart from `isSparse`,
  // which a command can change, so that `reset` can return to it.
  const isSparseRun = options.sparse ?? process.env.SPARSE === '1'
  let isSparse = isSparseRun

  function reset(): void {
    isSparse = isSparseRun
    world = new World()
    // The old sales are stopped before the variable is overwritten, while they can still be
    // reached. On the first call there are none.
    liveSales?.stop()
    liveSales = new LiveSales(world)
    index = new SearchIndex(world)
    // Keeps search in step with the lots: a change in the world reaches the index through this
    // callback, which each new world needs anew.
    world.onChange = (lot) => index.update(lot)
    sessions.clear()
    failures.clear()
    received = []
  }
  // World, index and sales have to exist before the server takes its first request.
  reset()

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const address = request.headers.host ?? '127.0.0.1'
    // Joined, not resolved: a path that begins with two slashes would name another host.
    const url = new URL(`http://${address}${request.url}`)
    const method = request.method ?? 'GET'
    const body = await readBody(request)
    // Commands come before the planned failures and the record, so a test can still clear a
    // failure that hits every path, and does not find its own commands among the requests.
    if (url.pathname.startsWith('/sandbox/')) return send(response, control(method, url.pathname, body))

    // The slash belongs to the comparison: "/api/lots" fits "/api", but "/apis" does not.
    const host = HOSTS.find(([path]) => url.pathname === path || url.pathname.startsWith(`${path}/`))
    if (!host) {
      const asked = url.searchParams.get('brand') as BrandCode | null
      // A brand in the address counts only if it is a known one; otherwise the page gets the brand
      // this sandbox was started with.
      const settings = sandboxSettings(url.origin, asked && BRANDS.includes(asked) ? asked : brand)
      if (url.searchParams.has('trial')) settings.languagesOnTrial = LANGUAGES_ON_TRIAL
      if (url.searchParams.has('older')) settings.siteFields = OLDER_SITES
      return send(response, await webFile(options.web, { path: url.pathname, encodings: String(request.headers['accept-encoding'] ?? '') }, settings))
    }

    const [prefix, router, ownSite] = host
    // Handlers see the path as their own host would: "/api/lots" becomes "/lots", and "/api" alone
    // becomes "/".
    const path = url.pathname.slice(prefix.length) || '/'
    // The host's own site goes first, then the one named in the `sitecode` header, then that of
    // the brand.
    const site = ownSite ?? siteOf(String(request.headers.sitecode ?? '')) ?? siteOf(brand)!
    // The name must stand at the start or after a semicolon, so a cookie called "oldsession" is
    // not taken for it.
    const cookie = /(?:^|; *)session=([\w-]+)/.exec(request.headers.cookie ?? '')?.[1] ?? ''
    // The user is looked up before a failure can end the session, so the record still tells who
    // asked.
    const entry: Received = {
      method, path, site: site.code, user: sessions.get(cookie)?.user ?? null, status: 0, query: Object.fromEntries(url.searchParams), headers: request.headers, body,
    }
    // Pictures are left out of the record: they would soon push the requests a test looks for
    // beyond the limit.
    if (router !== pictures && router !== heldPictures) {
      received.push(entry)
      if (received.length > REQUESTS_KEPT) received.shift()
    }

    // Matched against the path without its host prefix. One failure can combine effects, in this
    // order: with a delay of 500 and a status of 503, the caller waits half a second and then gets
    // the 503, and no handler runs.
    const failure = failures.take(method, path)
    if (failure?.delay) await wait(failure.delay)
    // Happens before the exchange is made, so the handler already finds no member for this
    // request.
    if (failure?.expired) sessions.delete(cookie)
    if (failure?.status) {
      entry.status = failure.status
      return send(response, new Reply(failure.status, failure.body ?? { errorId: 'SANDBOX_FAILURE' }))
    }

    // Only data of the services is made sparse; texts and buffers, which have no fields to leave
    // out, pass as they are.
    const told = (reply: Reply) =>
      isSparse && router === services && typeof reply.data !== 'string' && !Buffer.isBuffer(reply.data)
        ? new Reply(reply.status, sparse(path, reply.data), reply.type, reply.headers)
        : reply
    const found = router.find(method, path)
    if (!found) throw new Refused(404, { errorId: 'NOT_FOUND' })
    const exchange: Exchange = {
      world, index, site, address, body,
      liveSales: liveSales!,
      plainPictures: !!options.plainPictures,
      member: sessions.get(cookie) ?? null,
      parameters: { ...found.parameters, host: prefix },
      query: url.searchParams,
      rawQuery: url.search.slice(1),
      headers: request.headers,
      // The cookie is bound to the prefix of the host, so a browser does not send it to the others
      // and each host has its own sign-in. `member` of the running exchange stays as it was; the
      // next request sees the change.
      signIn(member) {
        const token = randomUUID()
        sessions.set(token, member)
        response.setHeader('Set-Cookie', `session=${token}; Path=${prefix}; HttpOnly; SameSite=Lax`)
      },
      // The path has to equal that of `signIn`, or the browser would keep the old cookie.
      signOut() {
        sessions.delete(cookie)
        response.setHeader('Set-Cookie', `session=; Path=${prefix}; Max-Age=0`)
      },
    }
    try {
      const result = await found.handler(exchange)
      // A handler may give a whole `Reply` or just its data; nothing at all becomes an empty
      // object with status 200.
      const reply = result instanceof Reply ? result : new Reply(200, result ?? {})
      entry.status = reply.status
      // The handler has done its work by now: the caller loses the answer, but the change in the
      // world stays.
      if (failure?.lost) return void response.destroy()
      send(response, told(reply))
    } catch (error) {
      entry.status = error instanceof Refused ? error.status : 500
      // What a refusal says is made sparse like any answer; the `Reply` around it only serves to
      // pass through `told`.
      throw error instanceof Refused ? new Refused(error.status, told(new Reply(error.status, error.data)).data) : error
    }
  }

  // Method and path have to fit together exactly: `GET /sandbox/reset` is a 404.
  function control(method: string, path: string, body: unknown): Reply {
    switch (`${method} ${path}`) {
      case 'GET /sandbox/requests':
        return new Reply(200, received)
      case 'POST /sandbox/reset':
        reset()
        return new Reply(200, {})
      case 'POST /sandbox/sparse':
        // Only an explicit false turns it off; an empty object turns it on.
        isSparse = (body as { sparse?: boolean }).sparse !== false
        return new Reply(200, { sparse: isSparse })
      case 'POST /sandbox/bank-checks':
        world.endBankChecks()
        return new Reply(200, {})
      case 'POST /sandbox/sale': {
        const { site, ...wish } = body as { site: string; event?: string; speed?: number; lot?: number }
        const asked = siteOf(site)
        if (!asked || !liveSales!.control(asked, wish)) {
          throw new Refused(400, { errorId: 'NOT_A_SALE_EVENT', message: `site, and speed or one event of: ${SALE_CONTROLS.join(', ')}` })
        }
        return new Reply(200, {})
      }
      case 'POST /sandbox/documents': {
        const { user, status } = body as { user?: string; status?: string }
        const member = world.members.find((each) => each.user === user)
        // The last pending document in the member's list is judged. An unknown user leads to the
        // same refusal as a member without one.
        const document = member && world.record(member).documents.findLast((each) => each.status === 'PENDING')
        if (!document || (status !== 'APPROVED' && status !== 'REJECT')) {
          throw new Refused(400, { errorId: 'NO_PENDING_DOCUMENT', message: 'user with a pending document, and status APPROVED or REJECT' })
        }
        world.judgeDocument(member, document, status)
        return new Reply(200, document)
      }
      case 'DELETE /sandbox/failures':
        failures.clear()
        return new Reply(200, {})
      case 'POST /sandbox/failures': {
        const failure = readFailure(body)
        if (!failure) throw new Refused(400, { errorId: 'NOT_A_FAILURE', message: 'path and, say, status, delay, lost or expired' })
        failures.add(failure)
        return new Reply(200, failure)
      }
      default:
        throw new Refused(404, { errorId: 'NOT_FOUND' })
    }
  }

  const server = createServer((request, response) => {
    // Set before anything else, so that refusals carry these headers too; without them the page
    // could not read why it was refused.
    if (request.headers.origin === DEVELOPMENT_SERVER) allowPages(request, response)
    // Browsers ask this way before some requests to another address. It is answered here, without
    // a record or a failure.
    if (request.method === 'OPTIONS') return void response.writeHead(204).end()
    answer(request, response).catch((error: unknown) => {
      const refused = error instanceof Refused ? error : badRequest(error)
      log(`${refused.status} ${request.method} ${request.url} ${JSON.stringify(refused.data)}`)
      // Once the headers are out, the status can no longer change; breaking the connection is the
      // way left to show that something went wrong.
      if (!response.headersSent) send(response, new Reply(refused.status, refused.data))
      else response.destroy()
    })
  })
  // Gets a function for the sales, because `reset` replaces them while the server keeps running.
  const endLines = serveLines(server, () => liveSales!, failures)
  // A port that is taken rejects the start instead of leaving it waiting. Port 0 lets the system
  // choose a free one, which is read from the server afterwards.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(options.port ?? 0, '127.0.0.1', resolve)
  })
  const { port } = server.address() as AddressInfo
  return {
    address: `http://127.0.0.1:${port}`,
    world: () => world,
    reset,
    fail: failures.add,
    // `server.close` calls back only when the connections are over, so the lines and whatever else
    // is open are ended right after it.
    close: () => new Promise((resolve) => {
      server.close(() => resolve())
      endLines()
      server.closeAllConnections()
    }),
  }
}

/** Lets pages of another address read the answers and send their cookies. */
function allowPages({ headers }: IncomingMessage, response: ServerResponse): void {
  // Answers to requests with cookies must name the origin: browsers refuse "*" there. For the same
  // reason the headers asked for are repeated below.
  response.setHeader('Access-Control-Allow-Origin', DEVELOPMENT_SERVER)
  response.setHeader('Access-Control-Allow-Credentials', 'true')
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, DELETE')
  response.setHeader('Access-Control-Allow-Headers', headers['access-control-request-headers'] ?? '')
}

/** Whatever a handler trips over was in the request: the data is the sandbox's own. */
function badRequest(error: unknown): Refused {
  return new Refused(400, { errorId: 'BAD_REQUEST', message: error instanceof Error ? error.message : String(error) })
}

/**
 * Texts and buffers go out unchanged, everything else as JSON. The reply's own headers come last
 * and so can replace the content type or `no-store`.
 */
function send(response: ServerResponse, reply: Reply): void {
  const raw = typeof reply.data === 'string' || Buffer.isBuffer(reply.data)
  response.writeHead(reply.status, { 'Content-Type': reply.type, 'Cache-Control': 'no-store', ...reply.headers })
  response.end(raw ? reply.data : JSON.stringify(reply.data))
}
