import { expect, test } from '@jest/globals'
import { siteOf } from '../sandbox/data/sites'
import { openApplication } from './application'
import { device, emit } from './device/device'
import { chooseRegion, control, library, press, signIn, text, type } from './steps'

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

test("a shipper's page leads back by the link of the order that is waited for, and by no other", async () => {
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
  await library().waitFor(() => expect(device.opened).toHaveLength(1))
  const page = new URL(device.opened[0]!)
  const leadBack = (reference: string) => emit('url', { url: `${page.searchParams.get('back')}/shipping/return?ref=${reference}&status=ordered` })
  leadBack('made-up')
  leadBack(page.searchParams.get('ref')!)
  await text('Your shipping order is noted')
  expect([...world.shipments]).toEqual([[page.searchParams.get('ref'), 'ORDERED']])
})
