/*
 * Follows private data on the screen: a licence is photographed and sent after a refusal and a
 * picker left empty, and screens with secrets are hidden when the application loses the
 * foreground. `device` holds what the phone allows and whether the screen is hidden. The second
 * half is a table whose rows give a region, a user and the steps that open the screen, all checked
 * by one shared body.
 */
import { expect, test } from '@jest/globals'
import { writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { Platform } from 'react-native'
import { NEXT_YEAR } from '../sandbox/data/clock'
import { openApplication } from './application'
import { device, emit } from './device/device'
import { button, chooseRegion, control, library, press, signIn, text, type, webPage } from './steps'

test('a picture of a licence: the camera refused, the picker left, then one from the camera is sent', async () => {
  await openApplication()
  await chooseRegion()
  await signIn('licence')
  await press(control('banner_documents'))
  await press(control('addDocument'))
  await press(text('Select Document Type'))
  await press(text('Photo ID'))
  await type(control('number'), 'D1234471')
  // Digits alone are typed, and the computed year keeps the date in the future whenever the
  // journey runs.
  await type(control('expiry'), `1224${NEXT_YEAR}`)

  // Hidden while the form with the number is open, and visible again once the documents are sent,
  // as the last line checks.
  expect(device.isScreenHidden).toBe(true)
  device.refuses.add('camera')
  await press(control('attachDocument'))
  await press(button('Take a Picture'))
  await press(button('Yes, Open Settings'))
  expect(device.opened).toEqual(['settings:'])

  await press(control('attachDocument'))
  await press(button('Choose a Picture'))
  // Leaving the picker without a picture must not clear what was typed.
  expect((await control('number')).props.value).toBe('D1234471')

  // The process number in the name keeps workers that run side by side from writing the same file.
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

test.each([
  ['a password that can be read', 'USA', undefined, async () => {
    await press(control('signin'))
    await type(control('passwordField'), 'correct horse')
    // A password that is masked needs no hiding. The flag may change only once it is shown.
    expect(device.isScreenHidden).toBe(false)
    await press(button('Show Password'))
  }],
  ['an answer to a security question', 'Germany', 'questions', async () => {
    await type(control('securityAnswer1'), 'Rex')
  }],
  ['a typed bank account', 'USA', 'bank', async () => {
    await press(button('Setup ePay'))
    await press(control('startBankAccount'))
    await control('accountNumber')
  }],
  ['the invoices due on the member web site', 'United Kingdom', 'anna', async () => {
    await press(control('Dashboard_Payments Due'))
    await webPage()
  }],
  ['the checkout of invoices', 'Finland', 'anna', async () => {
    await press(control('Dashboard_Payments Due'))
    await press(library().screen.findAllByRole('checkbox').then(([first]) => first))
    await press(control('bt_payInvoices'))
    await press(button('Verkkopankki'))
    await press(button('Pohjola Pankki'))
    await webPage()
  }],
])('%s does not show among the open applications', async (_, region, user, open) => {
  await openApplication()
  await chooseRegion(region)
  if (user) await signIn(user)
  await open()
  if (Platform.OS === 'ios') {
    // The system blurs the screens alone.
    await library().act(async () => emit('appStateDidChange', { app_state: 'inactive' }))
    // On iOS a cover is laid over the screen while the application is inactive, and it has to go
    // when it is active again.
    await control('screenCover')
    await library().act(async () => emit('appStateDidChange', { app_state: 'active' }))
    expect(library().screen.queryByTestId('screenCover')).toBeNull()
  } else emit('appStateFocusChange', false)
  expect(device.isScreenHidden).toBe(true)
})
