/*
 * Runs the bidding of a lot page against a running sandbox without any screen, for several sites
 * and for two of them on the older services as well. Each row of `DEEDS` pairs a kind of lot with
 * an action and the status that must follow. The sandbox is reset and the member signed in once
 * for each site, not for each deed, so the deeds of a site share one world and an earlier one
 * changes what a later one finds.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import type { BidDraft } from '../src/features/lot/bidding/bidDraft'
import { createLotPage } from '../src/features/lot/lotPage'
import type { LotRecord } from '../src/lots/lotRecord'
import { httpClient } from '../src/services/httpClient'
import { memberApi } from '../src/services/memberApi'
import { setServiceSite } from '../src/services/serviceSite'
import { installBuildSettings } from '../src/site/buildSettings'
import { siteRegistry } from '../src/site/siteRegistry'
import { ACTION_TYPES } from '../src/state/actionTypes'
import { appStateStore } from '../src/state/appStateStore'
import { OLDER_SITES, sandboxSettings } from './buildSettings'
import type { Lot } from './data/lots'
import { PASSWORD, type Member } from './data/members'
import { startSandbox, type Sandbox } from './startSandbox'

let sandbox: Sandbox
/**
 * Set again after each reset. The conditions below read it only when a test runs, so they can be
 * declared before it has a value.
 */
let anna: Member

/** The member does this on the first lot of the site that it fits, and the lot then stands so. */
interface Deed {
  deed: string
  /**
   * Looks at the sandbox's own lot, whereas `choose` gets the record that the application has
   * loaded.
   */
  fits: (lot: Lot) => boolean
  act: 'submitBid' | 'confirmPurchase' | 'submitCounterBid'
  /**
   * Without it, or without `amounts`, the amounts that the draft already holds are sent.
   */
  choose?: (lot: LotRecord) => Pick<Partial<BidDraft>, 'counterBidChoice'> & { amounts?: Partial<BidDraft['amounts']> }
  /**
   * Left out, it counts as true; false expects the outcome `refused`.
   */
  isAccepted?: boolean
  bidStatus: string
}

const isOpen = (lot: Lot) => sandbox.world().stateOf(lot) === 'open' && !lot.sealed
const isNew = (lot: Lot) => isOpen(lot) && !lot.maxBids.has(anna.number)
const isMine = (stage: string) => ({ outcome }: Lot) => outcome?.stage === stage && outcome.buyer === anna.number

/**
 * The order of the rows counts. The refused counter bid leaves its lot as `SELLER COUNTERED`, so
 * the next row finds the same lot again and accepts it.
 */
const DEEDS: Deed[] = [
  { deed: 'bids first', fits: (lot) => isNew(lot) && lot.currentBid === 0, act: 'submitBid', bidStatus: 'WINNING' },
  {
    deed: 'bids too little', fits: (lot) => isNew(lot) && lot.currentBid > 500, act: 'submitBid',
    // 101 is below a current bid of more than 500. The refusal must leave no trace, so the status
    // stays `NEVERBID`.
    choose: () => ({ amounts: { setMaxBid: 101 } }), isAccepted: false, bidStatus: 'NEVERBID',
  },
  {
    deed: 'buys', fits: (lot) => isOpen(lot) && lot.buyNow > 0, act: 'confirmPurchase',
    choose: ({ buyTodayBid }) => ({ amounts: { buyItNowBid: buyTodayBid } }), bidStatus: 'PAYMENT DUE',
  },
  {
    deed: 'accepts a minimum that was raised meanwhile', fits: isMine('countered'), act: 'submitCounterBid',
    choose({ lotNumber, sellerMinimum = 0 }) {
      // The page has loaded the lot by now and still shows the old minimum. If that is 5000, the
      // reserve becomes 6000, and accepting 5000 is refused.
      sandbox.world().lot(lotNumber)!.reserve = sellerMinimum + 1000
      return { amounts: { counterBid: sellerMinimum }, counterBidChoice: 'acceptSellerMinimum' }
    },
    isAccepted: false, bidStatus: 'SELLER COUNTERED',
  },
  {
    deed: 'accepts the minimum', fits: isMine('countered'), act: 'submitCounterBid',
    choose: ({ sellerMinimum }) => ({ amounts: { counterBid: sellerMinimum }, counterBidChoice: 'acceptSellerMinimum' }),
    bidStatus: 'PAYMENT DUE',
  },
  {
    deed: 'raises the bid', fits: isMine('countered'), act: 'submitCounterBid',
    choose: () => ({ counterBidChoice: 'increaseBid' }), bidStatus: 'AWAITING SELLER RESPONSE',
  },
]

beforeAll(async () => {
  sandbox = await startSandbox()
})

afterAll(() => sandbox.close())

describe.each<[string, 'older'?]>([
  ['QXVLUS'], ['QXVLUK'], ['QXVLMEA'], ['QXVLDE'], ['QXVLUS', 'older'], ['QXVLMEA', 'older'],
])('a member of %s %s', (siteCode, services) => {
  beforeAll(async () => {
    sandbox.reset()
    anna = sandbox.world().members.find(({ user }) => user === 'anna')!
    // Without `services` this gives undefined, and no field of a site is replaced. The brand stays
    // the same for all the sites.
    installBuildSettings({ ...sandboxSettings(sandbox.address, 'QXVLUS'), siteFields: services && OLDER_SITES }, () => false)
    const site = siteRegistry.getSiteBySiteCode(siteCode)
    // The services and the store are told of the site separately, and both before the login goes
    // out.
    setServiceSite(site)
    appStateStore.dispatch({ type: ACTION_TYPES.SET_SITE_CONFIG, response: site })
    const { headers } = await memberApi.login({ username: anna.user, password: PASSWORD })
    // The session is carried by hand here. The header may be one text or a list; the first entry
    // is cut at the semicolon, so `sid=1; Path=/` becomes `sid=1`.
    httpClient.setCommonHeaders({ cookie: [headers['set-cookie']].flat()[0].split(';')[0] })
    const response = { isAuthenticated: true, memberId: anna.number }
    appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response })
  })

  test.each(DEEDS)('$deed', async ({ fits, act, choose, isAccepted = true, bidStatus }) => {
    const lot = sandbox.world().lots.find((candidate) => candidate.site.code === siteCode && fits(candidate))!
    const { store, bidding } = createLotPage(lot.number)
    await store.open()
    // Possible only after `open`, since `choose` works from the loaded record.
    if (choose) store.changeDraft(choose(store.lot!))
    const outcomes: string[] = []
    await bidding[act](({ kind }) => void outcomes.push(kind))
    // Comparing the whole list also catches an outcome that is reported twice or not at all.
    expect(outcomes).toEqual([isAccepted ? 'done' : 'refused'])
    // Nothing is fetched in between: the action itself must have brought the new status into the
    // store by the time it ends.
    expect(store.lot).toMatchObject({ lotNumber: lot.number, bidStatus })
  })
})
