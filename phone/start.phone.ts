/*
 * Drives the application through its starts and the ways into it: the stored region, the
 * introduction, another brand, lot links and sites that are only a web page. What the device is
 * given before `openApplication`, such as a link or a lost connection, is what that start meets,
 * so the order of these steps matters. Closing and opening again shows what outlives a run. Some
 * steps and one whole test are for Android alone.
 */
import { expect, test } from '@jest/globals'
import { Platform } from 'react-native'
import { siteOf } from '../sandbox/data/sites'
import { closeApplication, drawAnew, loadScreens, openApplication } from './application'
import { device, SCREEN } from './device/device'
import { button, chooseRegion, control, goBack, library, press, text, title, webPage, webPageAsks } from './steps'

test('the code of every screen loads', async () => {
  expect(await loadScreens()).toEqual([])
})

test('the region of the first start is there at the next one', async () => {
  await openApplication()
  await chooseRegion('Germany')
  await title('Start | DE')
  await closeApplication()
  // This start has modules of its own, so the region can only come from what the first one stored.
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
  // Pages count from 0, so an offset of three widths shows the fourth page of the tour.
  await fireEvent.scroll(screen.getByLabelText('Welcome Tour'), { nativeEvent: { contentOffset: { x: 3 * SCREEN.width, y: 0 } } })
  // The label differs by platform, but either button must lead home although the push service is
  // away.
  await press(button(Platform.OS === 'ios' ? 'Allow Notifications' : 'Continue'))
  await title('Home | US')
})

test('another brand: home, a modal that opens and closes, the drawer', async () => {
  await openApplication('DEZUVI')
  await title('Home | US')
  await press(control('dashboardSearchBar'))
  await control('searchBarAutoComplete')
  // Loaded only after the start: each start has its own modules, and an import at the top could
  // give a navigation that this run does not use.
  const { navigation } = require('../src/shell/navigation') as typeof import('../src/shell/navigation')
  // The modal is the last stack, and its first screen is the modal's own. The key is read before
  // going back, as the screen cannot be found in the stacks afterwards.
  const { key } = navigation.read().stacks.at(-1)!.screens[0]!
  await goBack()
  // With it would stay what it was opened with: lists of lots, a whole live sale.
  await library().waitFor(() => expect(navigation.getScreen(key)).toBeUndefined())
  await press(control('drawer'))
  await control('sidebar.locations')
})

/**
 * On iOS the test is reported as skipped and does not vanish from the list.
 */
const withBackKey = Platform.OS === 'android' ? test : test.skip

test('a lot link opens its lot at a start, and each time that it is pressed', async () => {
  const link = (number: number) => `vyrdaapp://LOTDETAILS/${number}`
  const [first, second] = sandbox.world().lotsOf(siteOf('QXVLUS')!)
  device.startLink = link(first!.number)
  await openApplication()
  await chooseRegion()
  await title('Lot Details')
  await goBack()
  await title('Home | US')
  // The first link was waiting at the start; this one arrives while the application is running.
  device.openLink(link(second!.number))
  await title('Lot Details')
  await goBack()
  await title('Home | US')
  if (Platform.OS === 'ios') return

  await drawAnew()
  await title('Lot Details')
  await goBack()
  await title('Home | US')
})

withBackKey('the back key goes back one page of a site that is nothing but its web page', async () => {
  await openApplication()
  await chooseRegion('Brazil')
  // Gives the page somewhere to go back from, so that the key has a step to undo before it would
  // leave the application.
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
  // Of the three requests only the phone number reaches the system: the web address is not handed
  // on, and the unknown scheme is dropped.
  expect(device.opened).toEqual(['tel:+15550100'])
})

test('a web page without a connection says so, and loads when it is asked to after that has come back', async () => {
  await openApplication()
  await chooseRegion('Brazil')
  await webPage()
  // The region was chosen while there was a connection, so the next start goes to the web page
  // without asking for it.
  await closeApplication()
  device.setConnected(false)
  await openApplication()
  await text('No network connection.')
  device.setConnected(true)
  await press(button('Try Again'))
  const { screen, waitFor } = library()
  await waitFor(() => expect(screen.queryByText('No network connection.')).toBeNull())
})
