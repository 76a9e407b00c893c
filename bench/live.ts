/*
 * Plays a busy sale to the application in a browser and measures lost bids, late frames, the
 * longest frame and the growth of memory. A local WebSocket server sends 6,000 bids; a script
 * inside the page notes the newest one and compares it with the text drawn in each frame. After
 * 1,000 bids the server waits until memory is measured and the watch is on, then sends the rest.
 * The sandbox must learn the server's address before the page joins the sale.
 */
import type { AddressInfo } from 'node:net'
import { setTimeout as wait } from 'node:timers/promises'
import { WebSocketServer } from 'ws'
import { openHomeScreen, type Measurement } from './measurement'

const PER_SECOND = 200
const SECONDS = 30
const MESSAGES = PER_SECOND * SECONDS
/** Memory is first measured after so many. */
const WARM_UP = 1000
const BURST_MS = 10
const FRAME_MS = 50
const LOT = 41200111

/** An auctioneer who has 200 bids a second, each a dollar higher; he waits while the memory is measured. */
function startAuctioneer(whenWarm: () => Promise<void>) {
  // Port 0 lets the system choose a free one, which address reads once the server listens.
  const server = new WebSocketServer({ port: 0, host: '127.0.0.1' })
  let ended: () => void
  const isOver = new Promise<void>((resolve) => (ended = resolve))

  server.on('connection', (socket) => {
    const say = (frame: object) => socket.send(JSON.stringify(frame))
    let seq = 0
    const tell = (channel: string, tag: string, data: object) => {
      seq += 1
      // The data is JSON inside JSON, so its quotes reach the page with a backslash before them;
      // the pattern in watchFrames counts on that.
      say({ type: 'event', channel, tag, data: JSON.stringify(data), dictionary: { sale: 'bench', seq } })
    }
    async function bidUpTo(channel: string, first: number, last: number) {
      const start = Date.now()
      for (let price = first; price <= last; ) {
        // What is due follows from the clock, not from the number of waits, so a late timer is
        // made up for at once. With first at 1, the bids up to 1 + 2 = 3 are due after 10 ms.
        const due = Math.min(last, first + Math.floor(((Date.now() - start) * PER_SECOND) / 1000))
        for (; price <= due; price += 1) {
          tell(channel, 'BIDREC', { LOTNO: LOT, CURBID: price, NEXT: price + 1, BUYERNO: String(900001 + (price % 9)), BUYERST: 'TX', BUYERCTR: 'USA' })
        }
        await wait(BURST_MS)
      }
    }
    async function bid(channel: string) {
      await bidUpTo(channel, 1, WARM_UP)
      await whenWarm()
      // A new call starts a new clock, so the pause for measuring piles up no bids: 1,001 to 6,000
      // take about 25 seconds.
      await bidUpTo(channel, WARM_UP + 1, MESSAGES)
      ended()
    }
    socket.on('message', (text) => {
      const { type, channel, id } = JSON.parse(String(text))
      if (type === 'open') say({ type: 'open' })
      if (type === 'send') say({ type: 'sent', id })
      if (type !== 'join') return
      tell(channel, 'CURITEM', { LOTNO: LOT, DESCRIPT: 'BENCH', DAMAGE: 'TXUSA' })
      tell(channel, 'STARTITEM', { LOTNO: LOT, STARTAMT: '0', NEXT: 1 })
      say({ type: 'joined', channel })
      void bid(channel)
    })
  })
  return {
    address: () => `ws://127.0.0.1:${(server.address() as AddressInfo).port}`,
    isOver,
    close: () => server.close(),
  }
}

interface Watched {
  /** Price of the newest message, and what the frame before knew of it. */
  newest: number
  known: number
  frames: number
  late: number
  /** Frames in which the last three bids did not follow each other. */
  gaps: number
  longest: number
  isOn: boolean
}

/** Runs in the page before its scripts: compares, frame by frame, what has come with what is drawn. */
function watchFrames() {
  const watched: Watched = { newest: 0, known: 0, frames: 0, late: 0, gaps: 0, longest: 0, isOn: false }
  Object.assign(globalThis, { watched })
  const Socket = globalThis.WebSocket
  globalThis.WebSocket = class extends Socket {
    constructor(address: string | URL) {
      super(address)
      // Added in the constructor, ahead of the application's own listeners, so newest is set
      // before the application handles the same message.
      this.addEventListener('message', ({ data }) => {
        const amount = /CURBID\\":(\d+)/.exec(data)?.[1]
        if (amount) watched.newest = Number(amount)
      })
    }
  }
  let last = performance.now()
  // Commas go first, so 1,234 is read as one number; a missing element gives an empty list.
  const amounts = (name: string) =>
    [...(document.querySelector(`[data-testid="LiveAuction_${name}"]`)?.textContent ?? '').replaceAll(',', '').matchAll(/\d+/g)].map(Number)
  requestAnimationFrame(function look(now) {
    const [price] = amounts('currentBid')
    if (watched.isOn) {
      watched.frames += 1
      watched.longest = Math.max(watched.longest, now - last)
      // Compared with what had come by the frame before, which leaves the application one frame to
      // draw: if 50 was known then, 49 on the screen now is late.
      if (price < watched.known) watched.late += 1
      // At a price of 50 the earlier bids must read 49, 48 and 47.
      if (amounts('previousBids').some((before, index) => before !== price - 1 - index)) watched.gaps += 1
    }
    // Set after the comparison; set before it, the frame would be blamed for bids that have just
    // come.
    watched.known = watched.newest
    last = now
    requestAnimationFrame(look)
  })
}

export async function run(): Promise<Measurement[]> {
  let warm = 0
  // Names page and watch before they are declared; it runs after the first 1,000 bids, when both
  // are set.
  const auctioneer = startAuctioneer(async () => {
    await page.waitForTimeout(500)
    warm = await usedMemory()
    // The frame that collected the garbage is no part of the sale.
    await page.waitForTimeout(200)
    await watch(true)
  })
  const { page, close } = await openHomeScreen()
  // Takes effect with the next load, hence the reload.
  await page.addInitScript(watchFrames)
  await page.reload()
  const body = auctioneer.address()
  const address = new URL(page.url()).origin
  await page.request.post(`${address}/sandbox/failures`, { data: { path: '/nirvana/realms/', status: 200, body } })
  await page.getByTestId('signin').click()
  await page.getByTestId('usernameField').fill('anna')
  await page.getByTestId('passwordField').fill('sandbox1')
  await page.getByTestId('signInSubmit').click()
  await page.getByTestId(/_Auctions$/).filter({ visible: true }).click()

  const devtools = await page.context().newCDPSession(page)
  async function usedMemory() {
    // Without it the figure would include garbage not yet collected.
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize
  }
  // Hands back the whole record, so the call that stops the watch also brings its totals.
  const watch = (isOn: boolean) => page.evaluate((on) => Object.assign((globalThis as unknown as { watched: Watched }).watched, { isOn: on }), isOn)

  await page.getByTestId(/^sale_\d/).filter({ visible: true }).first().click()
  await auctioneer.isOver
  const { frames, late, gaps, longest } = await watch(false)
  // Gives the last bid time to be drawn before the price is read.
  await page.waitForTimeout(500)
  const price = await page.getByTestId('LiveAuction_currentBid').textContent()
  const memory = await usedMemory()
  await close()
  auctioneer.close()
  // The first ratio is a count: a final price of 5,998 and one frame with a gap give 1 + 6,000 -
  // 5,998 = 3, where 0 is allowed.
  return [
    { name: `bids missing after ${SECONDS} s with ${PER_SECOND} messages a second`, ratio: gaps + MESSAGES - Number(price?.replace(/\D/g, '')), bound: 0 },
    { name: 'frames that did not show what had come before the last one, to all', ratio: late / frames, bound: 0.01 },
    { name: `the longest frame of a busy sale, to ${FRAME_MS} ms`, ratio: longest / FRAME_MS, bound: 1 },
    { name: `memory after ${MESSAGES} messages, to that after ${WARM_UP}`, ratio: memory / warm, bound: 1.2 },
  ]
}
