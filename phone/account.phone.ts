/*
 * Runs the whole application on a simulated phone and tests its notifications, the sign-in by
 * finger or face, and the queue of a yard. A test first gives the device its traits, such as what
 * it refuses or how it knows its owner, then opens the application and acts on it as a member
 * would. Results are read from the screen or from what the device has recorded. Closing and
 * opening the application again stands for its next start.
 */
import { expect, jest, test } from '@jest/globals'
import { PASSWORD } from '../sandbox/data/members'
import { closeApplication, openApplication } from './application'
import { device } from './device/device'
import { button, chooseRegion, control, goBack, library, press, returnToApplication, signIn, text, title, type } from './steps'

test('whoever has refused notifications is led to the settings of the phone', async () => {
  device.refuses.add('notifications')
  await openApplication()
  await chooseRegion()
  await signIn()
  await press(control('drawer'))
  await press(control('settings.notifications'))
  await text('Notifications are off for this device')
  // Counts the questions from here on, not those asked while the application started, and still
  // lets them through.
  const asked = jest.spyOn((globalThis as any).expo.modules.ExpoNotificationPermissionsModule, 'requestPermissionsAsync')
  await press(text('Open Settings'))
  expect(device.opened).toHaveLength(1)

  // Stands for the member who allows notifications in the phone's settings and then comes back.
  device.refuses.delete('notifications')
  returnToApplication()
  await control('notify_Outbid')
  // Each question is itself a return to the application on Android.
  expect(asked).toHaveBeenCalledTimes(2)
  asked.mockRestore()
})

test('notifications that cannot be had yet are told, and are there at the next try', async () => {
  device.isPushServiceAway = true
  await openApplication()
  await chooseRegion()
  await signIn()
  await press(control('drawer'))
  await press(control('settings.notifications'))
  await text('This page could not be opened.')
  device.isPushServiceAway = false
  await press(button('Try Again'))
  await press(control('notify_Outbid'))
})

test('who signs out without a connection gets no more notifications from the next start on', async () => {
  const { waitFor } = library()
  await openApplication()
  await chooseRegion()
  await signIn()
  // Signing out before the phone has its token would prove nothing.
  await waitFor(() => expect(device.pushToken).toBeDefined())
  // Without a connection the sign-out cannot reach a service, so the token has to be given up at
  // the next start.
  device.setConnected(false)
  await press(control('signout'))
  await control('signin')
  await closeApplication()
  device.setConnected(true)
  await openApplication()
  await library().waitFor(() => expect(device.pushToken).toBeUndefined())
})

test('the token of who has signed out without a connection is not handed to the next member', async () => {
  await openApplication()
  await chooseRegion()
  await signIn()
  await library().waitFor(() => expect(device.pushToken).toBeDefined())
  const token = device.pushToken
  device.setConnected(false)
  await press(control('signout'))
  await control('signin')
  device.setConnected(true)
  await signIn('ben')
  await library().waitFor(() => expect(device.pushToken).toBeDefined())
  // Merely having a token is not enough: the second member must get a new one, as the old one may
  // still belong to the first.
  expect(device.pushToken).not.toBe(token)
})

test('the switch for the finger stands where the member has put it', async () => {
  device.knowsOwnerBy = 'finger'
  await openApplication()
  await chooseRegion()
  await signIn('ben')
  // Declines the finger that is offered after signing in; the switch below then turns it on.
  await press(button('No'))
  await press(control('signout'))
  await signIn('expiring')
  await press(button('No'))
  await press(control('drawer'))
  await press(control('settings.general'))
  await title('General')
  await press(control('biometricSignIn'))
  // Leaving the page and opening it again shows that the switch is kept, not just drawn as
  // pressed.
  await goBack()
  await press(control('drawer'))
  await press(control('settings.general'))
  expect((await control('biometricSignIn')).props.accessibilityState.checked).toBe(true)
})

test('a finger opens the account of its owner alone, not that of whoever signs in after him', async () => {
  device.knowsOwnerBy = 'finger'
  await openApplication()
  await chooseRegion()
  await signIn('ben')
  await press(button('Yes'))
  await press(control('signout'))
  // Taken after the first member has agreed to the finger, to be compared at the end.
  const checks = device.ownerChecks
  // On the home screen: the page behind "Sign In" asks for the finger at once.
  await type(control('usernameField'), 'ended')
  await type(control('passwordField'), PASSWORD)
  await press(control('signInSubmit'))
  await press(button('No'))
  await press(control('signout'))
  await signIn('ben')
  // Unchanged, so neither of the later sign-ins asked for a finger, although this member had
  // agreed to it before another signed in.
  expect(device.ownerChecks).toBe(checks)
})

test.each(['finger', 'face'] as const)('the phone itself asks for the %s before it gives the password out', async (sign) => {
  device.knowsOwnerBy = sign
  await openApplication()
  await chooseRegion()
  await signIn('ben')
  await press(button('Yes'))
  await press(control('signout'))
  await control('signin')
  // Exactly one secret holds the password, and it opens only to the chosen sign. The waiting is
  // needed as it may be stored after the screen has changed.
  await library().waitFor(() => expect([...device.secrets.values()].filter(({ text: kept }) => kept.includes(PASSWORD))).toEqual([expect.objectContaining({ opensTo: sign })]))
  await press(control('signin'))
  // The button to sign out is there without anything typed: the owner's sign was enough.
  await press(control('signout'))

  // From here the phone is in other hands and the check of its owner fails. The member is sent to
  // the password field, and the phone must no longer keep the password.
  device.isBorrowed = true
  await press(control('signin'))
  await text(/^We're unable to verify your identity/)
  await press(button('OK'))
  await control('passwordField')
  expect(JSON.stringify([...device.secrets.values()])).not.toContain(PASSWORD)
})

test('on a new phone, to which the settings have moved without the password, it is typed once more', async () => {
  device.knowsOwnerBy = 'finger'
  await openApplication()
  await chooseRegion()
  await signIn('ben')
  await press(button('Yes'))
  await press(control('signout'))
  await control('signin')
  // Only the secrets go; the settings, which say that the finger is in use, stay.
  device.secrets.clear()
  await press(control('signin'))
  await text(/first to enable/)
  await press(button('OK'))
  await type(control('usernameField'), 'ben')
  await type(control('passwordField'), PASSWORD)
  await press(control('signInSubmit'))
  await press(button('Yes'))
  await press(control('signout'))
  // Typing the password once has stored it again, so this time the finger is enough.
  await press(control('signin'))
  await control('signout')
})

test('a phone that cannot guard a password offers neither finger nor face', async () => {
  await openApplication()
  await chooseRegion()
  await signIn('ben')
  await press(control('drawer'))
  await press(control('settings.general'))
  // Waits for a setting that is there, so that the missing switch is not just a page still being
  // drawn.
  await control('tooltips')
  expect(library().screen.queryByTestId('biometricSignIn')).toBeNull()
})

test('a place in the queue of a yard is reserved, and given back', async () => {
  await openApplication()
  await chooseRegion()
  await signIn('ben')
  await press(control('drawer'))
  await press(control('virtualQ.virtualQueue'))
  await press(button('Create new request'))
  await press(control('yard'))
  await press(text('120 - TX - Dallas'))
  await press(control('reason_PICKUP'))
  await press(control('reservePlace'))
  await title('Review Confirmation')
  await press(control('leaveQueue'))
  await press(button('Yes'))
  await title('Request History')
  await text('Cancelled')
})

test('a key store that fails keeps nobody out, today or at the next start', async () => {
  // Set before the first start, so that neither storing nor reading a secret can work.
  device.keyStoreFails = true
  await openApplication()
  await chooseRegion()
  await signIn()
  await closeApplication()
  await openApplication()
  // Still signed in at the next start, with nothing typed, although the key store fails.
  await control('signout')
})
