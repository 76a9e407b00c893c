import { expect, test } from '@jest/globals'
import { openApplication } from './application'
import { device } from './device/device'
import { button, chooseRegion, control, goBack, press, signIn, text, title } from './steps'

test('whoever has refused notifications is led to the settings of the phone', async () => {
  device.refuses.add('notifications')
  await openApplication()
  await chooseRegion()
  await signIn()
  await press(control('drawer'))
  await press(control('settings.notifications'))
  await text('Notifications are off for this device')
  await press(text('Open Settings'))
  expect(device.opened).toHaveLength(1)

  device.refuses.delete('notifications')
  await goBack()
  await press(control('drawer'))
  await press(control('settings.notifications'))
  await control('notify_Outbid')
})

test('the switch for the finger stands where the member has put it', async () => {
  device.knowsOwnerBy = 'finger'
  await openApplication()
  await chooseRegion()
  await signIn('ben')
  await press(button('No'))
  await press(control('drawer'))
  await press(control('settings.general'))
  await title('General')
  await press(control('biometricSignIn'))
  await goBack()
  await press(control('drawer'))
  await press(control('settings.general'))
  expect((await control('biometricSignIn')).props.accessibilityState.checked).toBe(true)
})
