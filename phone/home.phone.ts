/*
 * Checks how the phone's position is used: a refusal ends in a message, a permission given later
 * leads to popular lots, and signing in reads the position without a dialog. `device.refuses`
 * switches the permission within one journey.
 */
import { expect, jest, test } from '@jest/globals'
import { openApplication } from './application'
import { device } from './device/device'
import { button, chooseRegion, control, library, press, signIn, text, title } from './steps'

test('notices are read; popular lots stand near the usual place, and near the phone once it may tell where it is', async () => {
  device.refuses.add('location')
  await openApplication()
  await chooseRegion('USA')
  await text('Our yards close at noon on public holidays.')
  await signIn('anna')
  await press(text('Recommended'))
  await press(control('editLocation'))
  await press(control('resetLocation'))
  await press(button('Yes'))
  await text('Your position could not be determined.')

  device.refuses.delete('location')
  await press(control('resetLocation'))
  await press(button('Yes'))
  await press(library().screen.findAllByTestId(/^popularLot_/).then(([first]) => first))
  await title('1 of 12')
})

test.each(['QXVLUS', 'WRKHUS'] as const)('a start asks nobody to turn the location on (%s)', async (brand) => {
  await openApplication(brand)
  if (brand === 'QXVLUS') await chooseRegion('USA')
  // The spy must be in place before the sign-in, which sets off the reading.
  const read = jest.spyOn((globalThis as any).expo.modules.ExpoLocation, 'getCurrentPositionAsync')
  await signIn('anna')
  await library().waitFor(() => expect(read).toHaveBeenCalledWith({ mayShowUserSettingsDialog: false }))
  // The wait ends at the first matching call, so the count is checked separately to rule out a
  // second reading that allows the dialog.
  expect(read).toHaveBeenCalledTimes(1)
  read.mockRestore()
})
