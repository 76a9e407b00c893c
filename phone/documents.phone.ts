import { expect, test } from '@jest/globals'
import { writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { openApplication } from './application'
import { device } from './device/device'
import { button, chooseRegion, control, press, signIn, text, type } from './steps'

test('a picture of a licence: the camera refused, the picker left, then one from the camera is sent', async () => {
  await openApplication()
  await chooseRegion()
  await signIn('licence')
  await press(control('banner_documents'))
  await press(control('addDocument'))
  await press(text('Select Document Type'))
  await press(text('Photo ID'))
  await type(control('number'), 'D1234471')
  await type(control('expiry'), '01242029')

  expect(device.isScreenHidden).toBe(true)
  device.refuses.add('camera')
  await press(control('attachDocument'))
  await press(button('Take a Picture'))
  await press(button('Yes, Open Settings'))
  expect(device.opened).toEqual(['settings:'])

  await press(control('attachDocument'))
  await press(button('Choose a Picture'))
  expect((await control('number')).props.value).toBe('D1234471')

  const picture = join(tmpdir(), `licence-${process.pid}.jpg`)
  writeFileSync(picture, 'a licence')
  device.picture = pathToFileURL(picture).href
  device.refuses.delete('camera')
  await press(control('attachDocument'))
  await press(button('Take a Picture'))
  await text(/•••• 4471/)
  await press(control('submitDocuments'))
  await control('documentsOnFile')
  expect(device.isScreenHidden).toBe(false)
})
