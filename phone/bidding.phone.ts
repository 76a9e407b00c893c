import { expect, test } from '@jest/globals'
import { closeApplication, openApplication } from './application'
import { device, emit } from './device/device'
import { announcements, bidOn, chooseRegion, control, goBack, library, press, signIn, text } from './steps'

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
  expect(announcements().filter((words) => /winning/i.test(words))).toEqual([expect.stringMatching(/^Winning!\nYou have successfully placed your bid/)])

  // A link opens another lot while a higher bid is on its way: no sheet of the first one lies over it, or waits for a second bid.
  const other = world.lots.find((each) => each.site === lot.site && world.stateOf(each) === 'open' && each !== lot)!
  sandbox.fail({ path: '/cad-api/v1/bidding/prelim-bid', delay: 3000, times: 1 })
  await press(control('bidBarButton'))
  await press(control('maxBidButton'))
  await press(control('confirmCommitment'))
  await library().act(async () => emit('url', { url: `vyrdaapp://LOTDETAILS/${other.number}` }))
  await text(/: You have successfully placed your bid/)
  await text(new RegExp(String(other.number)))
  await goBack()
  await text('Winning')
  expect(library().screen.queryByTestId('bidSheet')).toBeNull()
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
