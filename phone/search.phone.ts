import { expect, test } from '@jest/globals'
import { openApplication } from './application'
import { device } from './device/device'
import { button, chooseRegion, control, press, text, title } from './steps'

test('a search is spoken: refused, not understood, and a number digit by digit', async () => {
  await openApplication()
  await chooseRegion('USA')
  device.refuses.add('microphone')
  await press(control('voiceSearch'))
  await text('Mic Access Required')
  await press(button('No'))

  device.refuses.delete('microphone')
  await press(control('voiceSearch'))
  await text('Sorry, I did not understand that')
  device.ear.hears = '4 1 2 0 0 0 0 1'
  await press(control('listenAgain'))
  await title('Lot Details')
  expect(device.opened).toEqual([])
})
