/*
 * Goes from the home screen, without signing in, over the map to the page of a yard and calls it.
 */
import { expect, test } from '@jest/globals'
import { openApplication } from './application'
import { device } from './device/device'
import { button, chooseRegion, control, press, text } from './steps'

test('a yard on the map leads to its page, which calls the yard', async () => {
  await openApplication()
  await chooseRegion()
  await press(control('noAuthDashboard_Locations'))
  await press(control('maps'))
  await press(button('Denver'))
  await press(control('yardCard'))
  await text(/^View all lots at Denver$/)
  await press(button(/^Phone, /))
  // A call is a `tel:` address handed to the system, so that is what the device must have
  // received.
  expect(device.opened).toEqual(['tel:214 5550152'])
})
