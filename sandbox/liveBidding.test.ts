/*
 * Plays a member's store against a running sandbox over real sockets. A test signs in, enters the
 * live sale and stops its clock, so that rivals, hammer and dropped lines come when asked for and
 * not by themselves. Results are polled, because messages arrive in their own time. The sandbox,
 * the current store, the sounds and the line's luck are shared by the whole file, and the store is
 * closed after each test.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { autorun } from 'mobx'
import { WebSocket } from 'ws'
import { chooseNews } from '../src/features/live/dock/chooseNews'
import { LiveAuctionStore } from '../src/features/live/LiveAuctionStore'
import { standingOn } from '../src/features/live/lots/maxBidRules'
import { AuctionSounds } from '../src/features/live/sounds/AuctionSounds'
import type { SoundName } from '../src/features/live/sounds/soundNames'
import { httpClient } from '../src/services/httpClient'
import { memberApi } from '../src/services/memberApi'
import { setServiceSite } from '../src/services/serviceSite'
import { installBuildSettings } from '../src/site/buildSettings'
import { siteRegistry } from '../src/site/siteRegistry'
import { ACTION_TYPES } from '../src/state/actionTypes'
import { appStateStore } from '../src/state/appStateStore'
import { sandboxSettings } from './buildSettings'
import { PASSWORD, type Member } from './data/members'
import { siteOf, type SiteCode } from './data/sites'
import { startSandbox, type Sandbox } from './startSandbox'

vi.mock('../src/platform/reachability', () => ({ watchReachability: () => () => {} }))

let sandbox: Sandbox
let store: LiveAuctionStore
/**
 * Holds what is playing at the moment, since stop and release take a name out again; empty means
 * silence.
 */
const heard = new Set<SoundName>()
const openSounds = () => new AuctionSounds((name) => {
  const end = () => void heard.delete(name)
  return { play: () => void heard.add(name), stop: end, setVolume: () => {}, release: end }
})

/** The line's bad luck: nothing is heard, or the server has forgotten what was missed. */
const luck = { isDeaf: false, hasGap: false }
/**
 * Works on incoming messages alone: what the store sends still reaches the server, and a closing
 * line is still noticed.
 */
class UnluckyLine extends WebSocket {
  override emit(event: string | symbol, ...details: any[]): boolean {
    if (event !== 'message') return super.emit(event, ...details)
    if (luck.isDeaf) return false
    const frame = JSON.parse(String(details[0]))
    // Replayed events are swallowed until `joined` comes, which is passed on with a gap added. The
    // flag then falls, so the next join goes undisturbed.
    if (luck.hasGap && frame.type === 'event') return false
    if (!luck.hasGap || frame.type !== 'joined') return super.emit(event, ...details)
    luck.hasGap = false
    return super.emit(event, JSON.stringify({ ...frame, gap: true }), false)
  }
}

beforeAll(async () => {
  // Has to be in place before a store opens its line.
  vi.stubGlobal('WebSocket', UnluckyLine)
  sandbox = await startSandbox()
  installBuildSettings(sandboxSettings(sandbox.address, 'QXVLUS'), () => false)
})
afterAll(() => sandbox.close())
afterEach(() => store.close())

const tell = (wish: object) => fetch(`${sandbox.address}/sandbox/sale`, { method: 'POST', body: JSON.stringify(wish) })

/**
 * Empties the cookie before the login, so that the request does not carry the session of the
 * member before. The state learns of the member last, when the new cookie is already set.
 */
async function signIn(siteCode: SiteCode, user: string): Promise<Member> {
  const site = siteRegistry.getSiteBySiteCode(siteCode)
  setServiceSite(site)
  appStateStore.dispatch({ type: ACTION_TYPES.RESET_STATE, response: site })
  httpClient.setCommonHeaders({ cookie: '' })
  const { headers } = await memberApi.login({ username: user, password: PASSWORD })
  // The header may be one text or a list; of the first cookie the part before the semicolon is
  // kept, without its attributes.
  httpClient.setCommonHeaders({ cookie: [headers['set-cookie']].flat()[0].split(';')[0] })
  const member = sandbox.world().members.find((each) => each.user === user)!
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: member.number } })
  return member
}

/**
 * Replaces the shared store without closing the one before; a test that still needs the old one
 * has to keep it.
 */
async function enterSale(siteCode: SiteCode) {
  const world = sandbox.world()
  const { sale } = world.lotsOf(siteOf(siteCode)!).find((lot) => world.stateOf(lot) === 'live')!
  store = new LiveAuctionStore({ yardNumber: sale!.yard.number, auctionLane: sale!.lane, auctionId: sale!.id }, openSounds())
  store.open()
  await expect.poll(() => store.line, { timeout: 5000 }).toBe('open')
}

/** A rival has just bid, nothing else will happen by itself, and the member may answer. */
async function awaitTurn(site: SiteCode) {
  // The sandbox sets the speed before it makes the event happen, so the clock already stands when
  // the rival bids.
  await tell({ site, speed: 0, event: 'rival' })
  await expect.poll(() => [store.sale!.block.bids.length > 1, store.check(store.sale!.nextBid).isAllowed]).toEqual([true, true])
}

/** Whoever presses sooner after a rival's bid has not seen it. */
const timeToRead = () => new Promise((resolve) => setTimeout(resolve, 300))

const price = () => store.sale!.block.bids.at(-1)?.amount
/**
 * Reads lot and amount at the moment of the call, like a press on what the store shows just then.
 */
const bidNow = () => store.bid({ lotNumber: store.sale!.block.lotNumber, amount: store.sale!.nextBid })

describe.each<SiteCode>(['QXVLUS', 'QXVLUK', 'QXVLDE'])('a member in a live sale of %s', (siteCode) => {
  let anna: Member
  beforeEach(async () => {
    // Comes before the sign-in, because tokens given out before a reset no longer count.
    await fetch(`${sandbox.address}/sandbox/reset`, { method: 'POST' })
    anna = await signIn(siteCode, 'anna')
    await enterSale(siteCode)
    await awaitTurn(siteCode)
  })

  // Follows one lot to the end and asks the sandbox's own records who won it, not just the store.
  test('bids, is outbid, bids again and wins', async () => {
    const { lotNumber } = store.sale!.block
    bidNow()
    await expect.poll(() => store.isWinning).toBe(true)
    await tell({ site: siteCode, event: 'rival' })
    await expect.poll(() => [store.isWinning, store.sale!.iBid]).toEqual([false, true])
    // Without the wait the press would count as one made before the rival's bid could be read.
    await timeToRead()
    bidNow()
    await expect.poll(() => store.isWinning).toBe(true)
    // Forces the sale through even if the reserve is not met.
    await tell({ site: siteCode, event: 'sold' })
    await expect.poll(() => store.sale!.block.phase).toBe('sold')
    expect(sandbox.world().won(anna, siteOf(siteCode)!).map(({ number }) => number)).toContain(lotNumber)
  })

  test('does not pay more by the second tap of a press when a rival has raised between both', async () => {
    // Only the date stands still; timers go on, as polling and sockets need them.
    vi.useFakeTimers({ toFake: ['Date'] })
    onTestFinished(() => void vi.useRealTimers())
    bidNow()
    await expect.poll(() => store.isWinning).toBe(true)
    await tell({ site: siteCode, event: 'rival' })
    await expect.poll(() => store.isWinning).toBe(false)
    // No time has passed since the rival's bid, so this press must not start a bid. The same press
    // 300 ms later must.
    bidNow()
    expect(store.ownBid.pending).toBeUndefined()
    vi.setSystemTime(Date.now() + 300)
    bidNow()
    expect(store.ownBid.pending).toBeDefined()
  })

  test('learns after a lost line whether the last bid was taken', async () => {
    // Noted before the bid, because nextBid moves on once the bid is taken.
    const amount = store.sale!.nextBid
    bidNow()
    await tell({ site: siteCode, event: 'drop' })
    await expect.poll(() => store.line).toBe('lost')
    expect(store.isBiddingOpen).toBe(false)
    await expect.poll(() => store.line, { timeout: 5000 }).toBe('open')
    // Nothing may be left pending, and the last bid has to be the member's own amount: what came
    // over the new line has settled the question.
    expect([store.ownBid.pending, price()]).toEqual([undefined, amount])
  })
})

test('an older amount under the finger is not paid more for, and another lot is never bid on', async () => {
  await signIn('QXVLUS', 'anna')
  await enterSale('QXVLUS')
  await awaitTurn('QXVLUS')
  // Keeps the amount from before the rival's bid, as a finger does that was already on its way.
  const { nextBid, block } = store.sale!
  await tell({ site: 'QXVLUS', event: 'rival' })
  await expect.poll(() => store.sale!.nextBid).toBeGreaterThan(nextBid)
  store.bid({ lotNumber: block.lotNumber, amount: nextBid })
  expect([store.ownBid.notice, store.ownBid.pending]).toEqual([{ kind: 'notTaken', amount: nextBid }, undefined])
  // Even an amount far above any step is turned down when the lot is not the one on the block.
  store.bid({ lotNumber: block.lotNumber + 1, amount: 99999 })
  expect(store.ownBid.notice).toEqual({ kind: 'notTaken', amount: 99999 })
})

test('a sale that is over before the member is in has ended, not failed', async () => {
  await signIn('QXVLUS', 'anna')
  store = new LiveAuctionStore({ yardNumber: '999999', auctionLane: 'A' }, openSounds())
  store.open()
  await expect.poll(() => store.stage, { timeout: 5000 }).toBe('ended')
  // A sale that has ended must not start any sound.
  expect([...heard]).toEqual([])
})

describe('entering a sale', () => {
  beforeEach(() => fetch(`${sandbox.address}/sandbox/reset`, { method: 'POST' }))

  const LOGIN = '/g2/api/v1/buyer/login/'
  // Gives the status of each recorded entry, so that `[200]` proves a single one that succeeded.
  const joins = async () => {
    const received: { path: string; status: number }[] = await (await fetch(`${sandbox.address}/sandbox/requests`)).json()
    return received.filter(({ path }) => path.endsWith('/saveAucJoinDetails')).map(({ status }) => status)
  }

  test('a login that fails once shuts nobody out; his entry is recorded once, whatever becomes of the line', async () => {
    await signIn('QXVLUS', 'anna')
    sandbox.fail({ path: LOGIN, status: 503, times: 1 })
    await enterSale('QXVLUS')
    await awaitTurn('QXVLUS')
    bidNow()
    await expect.poll(() => store.isWinning).toBe(true)
    // Enters the same sale a second time, which must not record another entry.
    await store.load()
    await expect.poll(() => store.line, { timeout: 5000 }).toBe('open')
    expect(await joins()).toEqual([200])
  })

  test('a login that fails twice is told, and can be tried again', async () => {
    await signIn('QXVLUS', 'anna')
    sandbox.fail({ path: LOGIN, status: 503, times: 2 })
    // enterSale is no use here, since it waits for an open line and this login fails.
    const { sale } = sandbox.world().lotsOf(siteOf('QXVLUS')!).find((lot) => sandbox.world().stateOf(lot) === 'live')!
    store = new LiveAuctionStore({ yardNumber: sale!.yard.number, auctionLane: sale!.lane }, openSounds())
    store.open()
    await expect.poll(() => store.stage, { timeout: 5000 }).toBe('notJoined')
    expect([...heard]).toEqual([])
    // Both failures are used up by now, so the second try gets through.
    await store.load()
    await expect.poll(() => [store.line, store.isMember], { timeout: 5000 }).toEqual(['open', true])
    expect([...heard]).toContain('BackgroundAudio0')
    sandbox.fail({ path: LOGIN, status: 503, times: 2 })
    await store.load()
    // The sounds are spread into the list, so the test also fails if the background goes on
    // playing after the failed login.
    expect([store.stage, ...heard]).toEqual(['notJoined'])
  })

  // The line opens all the same, which enterSale waits for; what is lost is the membership and the
  // user in the state.
  test('who owes fees is signed out, and the sale goes on saying why', async () => {
    await signIn('QXVLUS', 'fees')
    await enterSale('QXVLUS')
    expect([store.refusal, store.isMember, appStateStore.getState().auth.user?.memberId]).toEqual(['global.registrationFee', false, undefined])
  })
})

describe('bad luck with money at stake', () => {
  beforeEach(async () => {
    await fetch(`${sandbox.address}/sandbox/reset`, { method: 'POST' })
    await signIn('QXVLUS', 'anna')
    await enterSale('QXVLUS')
    await awaitTurn('QXVLUS')
  })

  /** Bids, and loses the line before any answer. */
  async function bidUnheard() {
    const { nextBid, block } = store.sale!
    // Set before the bid, so that not even a quick answer gets through. It stays set until
    // comeBack lifts it.
    luck.isDeaf = true
    bidNow()
    // Waits on the server's side, as the store can no longer tell whether the bid arrived.
    await expect.poll(() => sandbox.world().lot(block.lotNumber)!.currentBid).toBe(nextBid)
    return nextBid
  }

  // Hearing returns after the old line is lost and before the new one opens: sooner, the old line
  // could still speak; later, the answers to the new one would be missed.
  async function comeBack() {
    await tell({ event: 'drop', site: 'QXVLUS' })
    await expect.poll(() => store.line).toBe('lost')
    luck.isDeaf = false
    await expect.poll(() => store.line, { timeout: 5000 }).toBe('open')
  }

  test('a bid whose answer was lost is told as taken, though the next lot has been called meanwhile', async () => {
    const { lotNumber } = store.sale!.block
    const amount = await bidUnheard()
    // At speed 10 the 2 seconds between two lots take 0.2, so half a second is enough for the next
    // lot to be called.
    await tell({ site: 'QXVLUS', event: 'sold', speed: 10 })
    await new Promise((resolve) => setTimeout(resolve, 500))
    await tell({ site: 'QXVLUS', speed: 0 })
    await comeBack()
    expect(store.sale!.block.lotNumber).not.toBe(lotNumber)
    // The notice has to speak of the lot that has gone, although the block already shows another.
    expect(store.ownBid.notice).toEqual({ kind: 'taken', amount })
  })

  test.each([
    { rivals: 0, kind: 'taken' },
    // The sale tells newcomers the last three bids.
    { rivals: 3, kind: 'unknown' },
  ])('when the server has forgotten what was missed, a bid below $rivals others is $kind', async ({ rivals, kind }) => {
    const amount = await bidUnheard()
    // Each wish is awaited, so the rivals raise one after the other. Three of them push the
    // member's bid out of the last three that a newcomer is told.
    for (let rival = 0; rival < rivals; rival += 1) await tell({ site: 'QXVLUS', event: 'rival' })
    luck.hasGap = true
    await comeBack()
    await expect.poll(() => [store.line, store.isWinning], { timeout: 5000 }).toEqual(['open', !rivals])
    expect(store.ownBid.notice).toEqual({ kind, amount })
  })

  test('whoever was outbid meanwhile reads so, though the sale that loads anew tells the bids of others alone', async () => {
    // This bid is heard as taken before the line goes deaf, so the store knows of it, unlike in
    // the tests above.
    bidNow()
    await expect.poll(() => store.isWinning).toBe(true)
    luck.isDeaf = true
    for (let rival = 0; rival < 3; rival += 1) await tell({ site: 'QXVLUS', event: 'rival' })
    // With the replay gone, the sale loads anew from its last three bids, and those are all from
    // rivals.
    luck.hasGap = true
    await comeBack()
    await expect.poll(() => chooseNews(store.sale!, store).text, { timeout: 5000 }).toBe('global.bidding.losing')
    // Signed out and in again he is the same member.
    const { user } = appStateStore.getState().auth
    appStateStore.dispatch({ type: ACTION_TYPES.DELETE_USER_AUTH_INFO })
    // Signed out, he must no longer count as a bidder; signed in again, he must, although his bid
    // is not among those told.
    await expect.poll(() => [store.line, store.isMember, store.sale!.iBid], { timeout: 5000 }).toEqual(['open', false, false])
    appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: user })
    await expect.poll(() => [store.line, store.isMember, store.sale!.iBid], { timeout: 5000 }).toEqual(['open', true, true])
  })

  test('whoever leads reads nothing else while the sale loads anew', async () => {
    bidNow()
    // Looked up with each call, because the sale may be another object after loading anew.
    const coming = () => store.sale!.lotList[5]!
    store.placeMaxBid(coming().lotNumber, 50000)
    const standing = () => standingOn(coming(), store.buyerNumber)
    await expect.poll(() => [store.isWinning, standing()]).toEqual([true, 'leads'])
    // Collects the distinct readings in the order in which they first appear. A brief slip to
    // another text or standing would stay in it and break the comparison at the end.
    const read = new Set<string>()
    // As the screen does, after each message as a whole.
    onTestFinished(autorun(() => read.add(`${chooseNews(store.sale!, store).text} ${standing()}`), { scheduler: queueMicrotask }))
    luck.hasGap = true
    await comeBack()
    await expect.poll(() => [store.line, store.isMember, store.isWinning], { timeout: 5000 }).toEqual(['open', true, true])
    expect([...read]).toEqual(['global.bidding.winning leads', 'global.noConnection leads', 'global.loading leads'])
  })

  test('a sale that another one is entered over neither bids nor listens, until the member is back', async () => {
    store.raise()
    store.raise()
    // enterSale is about to put another store in the shared variable.
    const below = store
    below.turnVed4UOn({ lotNumber: store.sale!.block.lotNumber, amount: store.sale!.bidAmount })
    await expect.poll(() => below.isWinning).toBe(true)
    await enterSale('QXVLUS')
    // Nothing that could bid may remain in the store below while the other sale is open.
    expect([below.line, below.isMember, below.sale!.ved4U]).toEqual(['closed', false, undefined])
    store.close()
    // Puts the first store back, so that the cleanup after the test closes this one.
    store = below
    await expect.poll(() => [below.line, below.isMember], { timeout: 5000 }).toEqual(['open', true])
  })

  test('two taps on Ved4U allow what one does', () => {
    store.raise()
    const { lotNumber } = store.sale!.block
    const amount = store.sale!.bidAmount
    // The amount is read again for the second tap, so a change made by the first would show in the
    // result.
    for (let tap = 0; tap < 2; tap += 1) store.turnVed4UOn({ lotNumber, amount: store.sale!.bidAmount })
    expect(store.sale!.ved4U!.amount).toBe(amount)
  })

  test('a sign-in that fails leaves nobody who may bid', async () => {
    for (const type of [ACTION_TYPES.SET_LOADER_LOGIN, ACTION_TYPES.SET_LOGIN_ERROR]) appStateStore.dispatch({ type })
    // Holds at once, and below it is asked again after the line has reopened, since a new login
    // must not bring the member back.
    expect(store.isMember).toBe(false)
    await expect.poll(() => store.line, { timeout: 5000 }).toBe('open')
    expect(store.isMember).toBe(false)
  })
})
