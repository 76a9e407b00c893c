/*
 * Plays through what happens to a won lot after payment: a delivery ordered and cancelled inside
 * the application, and a shipping order finished on an outside page that leads back by a link. Two
 * tests share the way up to that page and differ in whether the application still runs when the
 * link comes. The last one asks the module for outside pages directly, without drawing a screen.
 */
import { expect, test } from '@jest/globals'
import { siteOf } from '../sandbox/data/sites'
import { killApplication, openApplication } from './application'
import { device } from './device/device'
import { chooseRegion, control, library, press, signIn, text, type } from './steps'

/**
 * Several lots may carry the same button, and a query for a single element would fail on more than
 * one match.
 */
const firstOf = (testId: string) => library().screen.findAllByTestId(testId).then(([first]) => first)

test('the delivery of a won lot is ordered, and taken back', async () => {
  await openApplication()
  await chooseRegion('United Kingdom')
  await signIn()
  await press(control('Dashboard_Won Lots'))
  await press(firstOf('delivery_open'))
  await press(control('orderDelivery'))
  await press(control('addDelivery'))
  await text('Delivery Successfully Added')
  await press(control('sheetClose'))
  await press(firstOf('delivery_ordered'))
  await press(control('openCancellation'))
  await press(control('cancelDelivery'))
  await text('Delivery Cancelled')
})

/** Up to the shipper's page; gives the order's number there, and the link by which it leads back for any number. */
async function orderShipping() {
  const world = sandbox.world()
  const anna = world.members.find(({ user }) => user === 'anna')!
  const lot = world.won(anna, siteOf('QXVLUS')!).find(({ outcome, highlights, model }) => outcome!.paidAt && !highlights.includes('OFS') && model.body === 'sedan')!
  await openApplication()
  await chooseRegion()
  await signIn()
  await press(control('dashboardSearchBar'))
  await type(control('searchBarAutoComplete'), String(lot.number), { submitEditing: true })
  await press(control('deliveryEstimateIcon'))
  await press(control('shipAbroad'))
  await press(control('shippingCountry'))
  await press(text('Germany'))
  await press(control('shippingPort'))
  await press(text('Hamburg'))
  await press(control('shippingQuotes'))
  await press(firstOf('orderShipping'))
  // The address reaches the system some time after the press, so it is waited for before it is
  // read.
  await library().waitFor(() => expect(device.opened).toHaveLength(1))
  const page = new URL(device.opened[0]!).searchParams
  return { reference: page.get('ref')!, linkBack: (reference: string) => `${page.get('back')}/shipping/return?ref=${reference}&status=ordered` }
}

test("a shipper's page leads back by the link of the order that is waited for, and by no other", async () => {
  const { reference, linkBack } = await orderShipping()
  device.openLink(linkBack('made-up'))
  device.openLink(linkBack(reference))
  await text('Your shipping order is noted')
  // The whole map is compared, so an entry for the made-up number would fail here too.
  expect([...sandbox.world().shipments]).toEqual([[reference, 'ORDERED']])
})

test("a shipper's page leads back to an application that the system has ended", async () => {
  const { reference, linkBack } = await orderShipping()
  await killApplication()
  // Set before the start and with no event sent: the new run has to find the link by itself, and
  // the order in what the killed run had stored.
  device.startLink = linkBack(reference)
  await openApplication()
  await text('Your shipping order is noted')
  expect([...sandbox.world().shipments]).toEqual([[reference, 'ORDERED']])
})

test('each return counts once, also where the system goes on naming its link', async () => {
  // Loaded here because each install resets the modules; an import at the top could be another
  // instance.
  const { outsidePage } = require('../src/platform/outsidePage') as typeof import('../src/platform/outsidePage')
  const visit = outsidePage.open(Promise.resolve('https://shipper.example'), { id: '1' })
  await new Promise(setImmediate)
  // Set by hand so that iOS goes on naming the link as well; `openLink` does that for Android
  // alone.
  device.startLink = 'rareveroz://shipping/return?status=ordered'
  device.openLink(device.startLink)
  expect(await visit).toMatchObject({ end: 'returned' })
  expect(await outsidePage.missed({ id: '2' })).toBeUndefined()
  device.startLink = 'rareveroz://shipping/return?ref=2'
  expect(await outsidePage.missed({ id: '2' })).toMatchObject({ isProven: true })
  expect(await outsidePage.missed({ id: '2' })).toBeUndefined()
})
