import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { LiveAuctionStore } from '../src/features/live/LiveAuctionStore'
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
const silence = { play: vi.fn(), playAlone: vi.fn(), hush: vi.fn(), enliven: vi.fn(), setMuted: vi.fn(), close: vi.fn() }

beforeAll(async () => {
  vi.stubGlobal('WebSocket', WebSocket)
  sandbox = await startSandbox()
  installBuildSettings(sandboxSettings(sandbox.address, 'QXVLUS'), () => false)
})
afterAll(() => sandbox.close())
afterEach(() => store.close())

const tell = (wish: object) => fetch(`${sandbox.address}/sandbox/sale`, { method: 'POST', body: JSON.stringify(wish) })

async function signIn(siteCode: SiteCode, user: string): Promise<Member> {
  const site = siteRegistry.getSiteBySiteCode(siteCode)
  setServiceSite(site)
  appStateStore.dispatch({ type: ACTION_TYPES.RESET_STATE, response: site })
  httpClient.setCommonHeaders({ cookie: '' })
  const { headers } = await memberApi.login({ username: user, password: PASSWORD })
  httpClient.setCommonHeaders({ cookie: [headers['set-cookie']].flat()[0].split(';')[0] })
  const member = sandbox.world().members.find((each) => each.user === user)!
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: member.number } })
  return member
}

async function enterSale(siteCode: SiteCode) {
  const world = sandbox.world()
  const { sale } = world.lotsOf(siteOf(siteCode)!).find((lot) => world.stateOf(lot) === 'live')!
  store = new LiveAuctionStore({ yardNumber: sale!.yard.number, auctionLane: sale!.lane, auctionId: sale!.id }, silence)
  store.open()
  await expect.poll(() => store.line, { timeout: 5000 }).toBe('open')
}

/** A rival has just bid, nothing else will happen by itself, and the member may answer. */
async function awaitTurn(site: SiteCode) {
  await tell({ site, speed: 0, event: 'rival' })
  await expect.poll(() => [store.sale!.block.bids.length > 1, store.check(store.sale!.nextBid).isAllowed]).toEqual([true, true])
}

const price = () => store.sale!.block.bids.at(-1)?.amount
const bidNow = () => store.bid({ lotNumber: store.sale!.block.lotNumber, amount: store.sale!.nextBid })

describe.each<SiteCode>(['QXVLUS', 'QXVLUK', 'QXVLDE'])('a member in a live sale of %s', (siteCode) => {
  let anna: Member
  beforeEach(async () => {
    await fetch(`${sandbox.address}/sandbox/reset`, { method: 'POST' })
    anna = await signIn(siteCode, 'anna')
    await enterSale(siteCode)
    await awaitTurn(siteCode)
  })

  test('bids, is outbid, bids again and wins', async () => {
    const { lotNumber } = store.sale!.block
    bidNow()
    await expect.poll(() => store.isWinning).toBe(true)
    await tell({ site: siteCode, event: 'rival' })
    await expect.poll(() => [store.isWinning, store.sale!.iBid]).toEqual([false, true])
    bidNow()
    await expect.poll(() => store.isWinning).toBe(true)
    await tell({ site: siteCode, event: 'sold' })
    await expect.poll(() => store.sale!.block.phase).toBe('sold')
    expect(sandbox.world().won(anna, siteOf(siteCode)!).map(({ number }) => number)).toContain(lotNumber)
  })

  test('learns after a lost line whether the last bid was taken', async () => {
    const amount = store.sale!.nextBid
    bidNow()
    await tell({ site: siteCode, event: 'drop' })
    await expect.poll(() => store.line).toBe('lost')
    expect(store.isBiddingOpen).toBe(false)
    await expect.poll(() => store.line, { timeout: 5000 }).toBe('open')
    expect([store.pendingBid, price()]).toEqual([undefined, amount])
  })
})

test('an older amount under the finger is not paid more for, and another lot is never bid on', async () => {
  await signIn('QXVLUS', 'anna')
  await enterSale('QXVLUS')
  await awaitTurn('QXVLUS')
  const { nextBid, block } = store.sale!
  await tell({ site: 'QXVLUS', event: 'rival' })
  await expect.poll(() => store.sale!.nextBid).toBeGreaterThan(nextBid)
  store.bid({ lotNumber: block.lotNumber, amount: nextBid })
  expect([store.notice, store.pendingBid]).toEqual([{ kind: 'notTaken', amount: nextBid }, undefined])
  store.bid({ lotNumber: block.lotNumber + 1, amount: 99999 })
  expect(store.notice).toEqual({ kind: 'notTaken', amount: 99999 })
})
