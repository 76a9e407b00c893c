import { expect, test } from '@jest/globals'
import { Platform } from 'react-native'
import { closeApplication, loadScreens, openApplication } from './application'
import { device, SCREEN } from './device/device'
import { button, chooseRegion, control, goBack, library, press, text, title, webPageAsks } from './steps'

test('the code of every screen loads', async () => {
  expect(await loadScreens()).toEqual([])
})

test('the region of the first start is there at the next one', async () => {
  await openApplication()
  await chooseRegion('Germany')
  await title('Start | DE')
  await closeApplication()
  await openApplication()
  await title('Start | DE')
})

test('the introduction ends with the answer about notifications, whether or not they can be had yet', async () => {
  device.isPushServiceAway = true
  await openApplication()
  await press(button('Select Region and Language'))
  await press(control('applyRegion'))
  await text('Live Auctions')
  const { fireEvent, screen } = library()
  await fireEvent.scroll(screen.getByLabelText('Welcome Tour'), { nativeEvent: { contentOffset: { x: 3 * SCREEN.width, y: 0 } } })
  await press(button(Platform.OS === 'ios' ? 'Allow Notifications' : 'Continue'))
  await title('Home | US')
})

test('another brand: home, a modal that opens and closes, the drawer', async () => {
  await openApplication('DEZUVI')
  await title('Home | US')
  await press(control('dashboardSearchBar'))
  await control('searchBarAutoComplete')
  await goBack()
  await press(control('drawer'))
  await control('sidebar.locations')
})

const withBackKey = Platform.OS === 'android' ? test : test.skip

withBackKey('the back key goes back one page of a site that is nothing but its web page', async () => {
  await openApplication()
  await chooseRegion('Brazil')
  await webPageAsks('https://other.example')
  await goBack()
  expect(device.isOutside).toBe(false)
})

test('a web page opens no other application', async () => {
  await openApplication()
  // A site that is nothing but its web page.
  await chooseRegion('Brazil')
  await webPageAsks('https://other.example')
  await webPageAsks('otherapplication://steal')
  await webPageAsks('tel:+15550100')
  expect(device.opened).toEqual(['tel:+15550100'])
})
