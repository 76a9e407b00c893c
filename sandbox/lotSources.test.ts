/*
 * Loads the same lots as a phone and then as a tablet, and expects what a page would draw from
 * both to match. One sandbox serves the three site cases. The device, service site, request
 * headers and signed-in member are shared module state, so visit resets them first and signIn
 * builds on that reset. The steps are awaited one by one, because parallel runs would change that
 * state under each other.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { chooseBidPanel } from '../src/features/lot/bidding/chooseBidPanel'
import { suggestBids } from '../src/features/lot/bidding/suggestBids'
import { lotNotices } from '../src/features/lot/facts/lotNotices'
import { lotNumberLine } from '../src/features/lot/facts/lotNumberLine'
import { saleRows } from '../src/features/lot/facts/saleRows'
import { loadLot, type LotFacts } from '../src/features/lot/loadLot'
import { lotActions } from '../src/features/lot/lotActions'
import { lotInfoRows } from '../src/lots/facts/lotInfoRows'
import type { LotRecord } from '../src/lots/lotRecord'
import { standingOfLot } from '../src/lots/standing'
import { httpClient } from '../src/services/httpClient'
import { memberApi } from '../src/services/memberApi'
import { setServiceSite } from '../src/services/serviceSite'
import { installBuildSettings } from '../src/site/buildSettings'
import { siteRegistry } from '../src/site/siteRegistry'
import { ACTION_TYPES } from '../src/state/actionTypes'
import { appStateStore } from '../src/state/appStateStore'
import { sandboxSettings } from './buildSettings'
import { PASSWORD } from './data/members'
import type { SiteCode } from './data/sites'
import { startSandbox, type Sandbox } from './startSandbox'

let sandbox: Sandbox

beforeAll(async () => void (sandbox = await startSandbox()))
afterAll(() => sandbox.close())

const useDevice = (isTablet: boolean) => installBuildSettings(sandboxSettings(sandbox.address, 'QXVLUS'), () => isTablet)

function visit(siteCode: SiteCode) {
  useDevice(false)
  const site = siteRegistry.getSiteBySiteCode(siteCode)
  setServiceSite(site)
  // Drops the cookie of an earlier sign-in; together with the deleted user below this makes the
  // next requests those of a visitor.
  httpClient.setCommonHeaders({ cookie: '' })
  appStateStore.dispatch({ type: ACTION_TYPES.SET_SITE_CONFIG, response: site })
  appStateStore.dispatch({ type: ACTION_TYPES.DELETE_USER_AUTH_INFO })
}

async function signIn(siteCode: SiteCode) {
  visit(siteCode)
  const { data, headers } = await memberApi.login({ username: 'anna', password: PASSWORD })
  // The header may be one string or a list, so it is wrapped and flattened, and the first cookie
  // is cut at its first semicolon to lose the attributes: "a=1; Path=/" becomes "a=1".
  httpClient.setCommonHeaders({ cookie: [headers['set-cookie']].flat()[0].split(';')[0] })
  if (data.result === 'signedIn') appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: data.member })
}

/** One lot of each kind that the page tells apart. */
function sampleLots(siteCode: SiteCode): number[] {
  const world = sandbox.world()
  const anna = world.members.find(({ user }) => user === 'anna')!
  const kinds = new Map<string, number>()
  for (const lot of world.lots.filter(({ site }) => site.code === siteCode)) {
    // The key joins the four traits, and a later lot replaces an earlier one with the same key. If
    // lots 11 and 15 agree in all four, 15 is compared.
    kinds.set(`${world.stateOf(lot)} ${world.standing(lot, anna)} ${lot.sealed} ${lot.byOwner}`, lot.number)
  }
  return [...kinds.values()]
}

/** All that a page draws of a lot. */
function whatIsRead({ lot, pictures, panoramas }: LotFacts) {
  // Reads the store at the time of the call, so both sides of a comparison must be made under the
  // same member and site.
  const { auth, siteConfig: site } = appStateStore.getState()
  const member = auth.user ?? {}
  return {
    name: lot.lotDescription,
    place: lotNumberLine(lot, site, false),
    standing: standingOfLot(lot),
    // Visitors of the global stack do not hear everything from the service that tablets ask.
    terms: member.isAuthenticated && lot.saleStatusDesc,
    sale: saleRows(lot, site).find(({ id }) => id === 'saleDate'),
    panel: chooseBidPanel(lot, { member, site }),
    amounts: suggestBids(lot, { countryCode: site.countryCode }, { isSignedIn: Boolean(auth.user) }),
    // Each source has its own way to write an address.
    facts: lotInfoRows({ ...lot, subLotLocation: undefined }, { site, member }),
    // One of them names the time zone of the hours.
    notices: JSON.stringify(lotNotices(lot, { site, member })).replace(/ P[SD]T/g, ''),
    actions: lotActions(lot, site, Boolean(auth.user)),
    pictures,
    panoramas,
  }
}

async function compare(lotNumber: number) {
  useDevice(false)
  const phone = await loadLot(lotNumber)
  useDevice(true)
  const later: Partial<LotRecord>[] = []
  const tablet = await loadLot(lotNumber, { add: (facts) => later.push(facts) })
  // Built anew at each retry, because facts may still arrive through add after loadLot has
  // resolved. Later facts win over earlier ones, and the empty target keeps tablet.lot unchanged.
  const whole = () => ({ ...tablet!, lot: Object.assign({}, tablet!.lot, ...later) })
  await vi.waitFor(() => expect(whatIsRead(whole())).toEqual(whatIsRead(phone!)), { timeout: 5000 })
}

test.each<SiteCode>(['QXVLUS', 'QXVLMEA', 'QXVLDE'])('phones and tablets read the same of a lot on %s, though they ask other services', async (siteCode) => {
  const lots = sampleLots(siteCode)
  await signIn(siteCode)
  for (const lotNumber of lots) await compare(lotNumber)
  // The second round repeats the same lots signed out; they were picked by anna's standing.
  visit(siteCode)
  for (const lotNumber of lots) await compare(lotNumber)
})
