import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest'
import { biddingStore } from '../src/features/lot/bidding/biddingStore'
import { lotDetailsStore } from '../src/features/lot/lotDetailsStore'
import { httpClient } from '../src/services/httpClient'
import { memberApi } from '../src/services/memberApi'
import { setServiceSite } from '../src/services/serviceSite'
import { installBuildSettings } from '../src/site/buildSettings'
import { siteRegistry } from '../src/site/siteRegistry'
import { ACTION_TYPES } from '../src/state/actionTypes'
import { appStateStore } from '../src/state/appStateStore'
import { appSettingsStore } from '../src/state/site/appSettingsStore'
import { sandboxSettings } from './buildSettings'
import type { Lot } from './data/lots'
import { PASSWORD, type Member } from './data/members'
import { startSandbox, type Sandbox } from './startSandbox'

let sandbox: Sandbox
let anna: Member

/** The member does this on the first lot of the site that it fits, and the lot then stands so. */
interface Deed {
  deed: string
  fits: (lot: Lot) => boolean
  act: (onDone: (isAccepted: boolean) => void) => Promise<void>
  amounts?: () => void
  isAccepted?: boolean
  bidStatus: string
}

const isOpen = (lot: Lot) => sandbox.world().stateOf(lot) === 'open' && !lot.sealed
const isNew = (lot: Lot) => isOpen(lot) && !lot.maxBids.has(anna.number)
const isMine = (stage: string) => ({ outcome }: Lot) => outcome?.stage === stage && outcome.buyer === anna.number

const DEEDS: Deed[] = [
  { deed: 'bids first', fits: (lot) => isNew(lot) && lot.currentBid === 0, act: biddingStore.submitBid, bidStatus: 'WINNING' },
  {
    deed: 'bids too little', fits: (lot) => isNew(lot) && lot.currentBid > 500, act: biddingStore.submitBid,
    amounts: () => lotDetailsStore.setBidValue('setMaxBid', 101),
    isAccepted: false, bidStatus: 'NEVERBID',
  },
  { deed: 'buys', fits: (lot) => isOpen(lot) && lot.buyNow > 0, act: biddingStore.confirmPurchase, bidStatus: 'PAYMENT DUE' },
  {
    deed: 'accepts the minimum', fits: isMine('countered'), act: biddingStore.submitCounterBid,
    amounts() {
      biddingStore.setCounterBidTypes('acceptSellerMinimum')
      lotDetailsStore.setBidValue('counterBid', lotDetailsStore.getLotDetails()!.sellerMinimum!)
    },
    bidStatus: 'PAYMENT DUE',
  },
  {
    deed: 'raises the bid', fits: isMine('countered'), act: biddingStore.submitCounterBid,
    amounts: () => biddingStore.setCounterBidTypes('increaseBid'),
    bidStatus: 'AWAITING SELLER RESPONSE',
  },
]

beforeAll(async () => {
  sandbox = await startSandbox()
  installBuildSettings(sandboxSettings(sandbox.address, 'QXVLUS'), () => false)
  anna = sandbox.world().members.find(({ user }) => user === 'anna')!
})

afterAll(() => sandbox.close())

describe.each(['QXVLUS', 'QXVLUK', 'QXVLMEA', 'QXVLDE'])('a member of %s', (siteCode) => {
  beforeAll(async () => {
    const site = siteRegistry.getSiteBySiteCode(siteCode)
    setServiceSite(site)
    appSettingsStore.setSiteConfig(site)
    const { headers } = await memberApi.login({ username: anna.user, password: PASSWORD })
    httpClient.setCommonHeaders({ cookie: [headers['set-cookie']].flat()[0].split(';')[0] })
    const response = { isAuthenticated: true, memberId: anna.number }
    appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response })
  })

  beforeEach(() => {
    lotDetailsStore.resetLotDetailsStore()
    biddingStore.resetBiddingStore()
  })

  test.each(DEEDS)('$deed', async ({ fits, act, amounts, isAccepted = true, bidStatus }) => {
    const lot = sandbox.world().lots.find((candidate) => candidate.site.code === siteCode && fits(candidate))!
    lotDetailsStore.setCurrentLotNumber(lot.number)
    await lotDetailsStore.getLotDetailsFromApi()
    amounts?.()
    const outcomes: boolean[] = []
    await act((outcome) => outcomes.push(outcome))
    expect(outcomes).toEqual([isAccepted])
    await lotDetailsStore.getLotDetailsFromApi()
    expect(lotDetailsStore.getLotDetails()).toMatchObject({ lotNumber: lot.number, bidStatus })
  })
})
