/*
 * Takes a search by voice and the barcode scanner from a refused permission to a working state.
 * The tests change what the device refuses and hears between the presses, and the application has
 * to notice the change.
 */
import { expect, test } from '@jest/globals'
import { Platform } from 'react-native'
import { openApplication } from './application'
import { device } from './device/device'
import { button, chooseRegion, control, library, press, returnToApplication, text, title } from './steps'

test('a search is spoken: refused, not understood, and a number digit by digit', async () => {
  await openApplication()
  await chooseRegion('USA')
  device.refuses.add('microphone')
  await press(control('voiceSearch'))
  await text('Mic Access Required')
  await press(button('No'))

  device.refuses.delete('microphone')
  await press(control('voiceSearch'))
  // The microphone is allowed now, but the ear has been given nothing to hear yet.
  await text('Sorry, I did not understand that')
  // The spaces between the digits must go: the lot is found as 41200001.
  device.ear.hears = '4 1 2 0 0 0 0 1'
  await press(control('listenAgain'))
  await title('Lot Details')
  expect(device.opened).toEqual([])
})

test('the scanner sees as soon as the camera is allowed in the settings', async () => {
  await openApplication()
  await chooseRegion('USA')
  device.refuses.add('camera')
  await press(control('CameraForBarcode'))
  await press(button('Open Settings'))
  device.refuses.delete('camera')
  // Nothing is pressed after this; the return alone must make the application look at the
  // permission again.
  returnToApplication()
  await control('scannerFrame')
  // In a picture an iPhone does not find the code of a vehicle.
  expect(library().screen.queryByTestId('scanPicture') === null).toBe(Platform.OS === 'ios')
})
