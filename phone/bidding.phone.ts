import { expect, test } from '@jest/globals'
import { closeApplication, openApplication } from './application'
import { device } from './device/device'
import { bidOn, chooseRegion, control, goBack, press, signIn } from './steps'

test('a member finds a lot, bids, sees it listed and signs out', async () => {
  const world = sandbox.world()
  const lot = world.lots.find(
    (each) => each.site.code === 'QXVLUS' && world.stateOf(each) === 'open' && each.maxBids.size === 0 && !each.sealed && !each.byOwner && each.currentBid < 3000,
  )!
  // Who has been asked for a rating today is left alone.
  device.texts.set('countForFourMonths', new Date().toLocaleDateString('en-US', { year: 'numeric', month: '2-digit', day: '2-digit' }))
  await openApplication()
  await chooseRegion()
  device.secrets.set('signInCredential', { text: '{}', accessible: 'with backups' })
  await signIn()
  expect([...device.secrets.values()]).toMatchObject([{ accessible: 'this device only' }])
  await bidOn(lot.number, 9000)
  await goBack()
  await press(control('Dashboard_My Bids'))
  await control(`row_${lot.number}`)
  await goBack()
  await closeApplication()

  // The session outlives the run; the sign-out does too.
  await openApplication()
  device.setConnected(false)
  await press(control('signout'))
  await control('signin')
  expect(device.secrets.size).toBe(0)
  device.setConnected(true)
  await closeApplication()
  device.networking.clearCookies((wereThere) => expect(wereThere).toBe(false))
  await openApplication()
  await control('signin')
})
