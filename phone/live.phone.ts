import { test } from '@jest/globals'
import { request } from 'node:http'
import { siteOf } from '../sandbox/data/sites'
import { openApplication } from './application'
import { device } from './device/device'
import { chooseRegion, control, library, press, signIn, text } from './steps'

/** From then on nothing happens in the sale by itself. It is told past the phone, which may have no connection. */
const tellSale = (event: string) =>
  new Promise<void>((done, fail) => {
    const options = { method: 'POST', headers: { 'content-type': 'application/json' }, agent: false }
    const wish = request(`${sandbox.address}/sandbox/sale`, options, (answer) =>
      answer.statusCode === 200 ? done(void answer.resume()) : fail(new Error(`The sale knows no ${event}`)))
    wish.on('error', fail)
    wish.end(JSON.stringify({ site: 'QXVLUS', speed: 0, event }))
  })

test('a live sale during a call: a bid, a rival, the connection lost and back, and the lot is won', async () => {
  const world = sandbox.world()
  const { yard } = world.lotsOf(siteOf('QXVLUS')!).find((lot) => world.stateOf(lot) === 'live')!
  device.isInCall = true
  await openApplication()
  await chooseRegion()
  await signIn()
  await press(control(/_Auctions$/))
  await press(control(`sale_${yard.number}`))
  await text('You have not bid.')
  await tellSale('rival')
  await press(control(/^(bidEligible|monsterBid)$/))
  await text("You're winning!")
  device.setConnected(false)
  await tellSale('rival')
  device.setConnected(true)
  await text('Outbid!')
  // Whoever presses sooner has not seen the new amount.
  await new Promise((resolve) => setTimeout(resolve, 300))
  await press(control(/^(bidEligible|monsterBid)$/))
  await text("You're winning!")
  await tellSale('sold')
  await text('You won!')

  // A screen reader that takes a row for one thing finds what can be done with it among its actions.
  const coming = world.lotsOf(siteOf('QXVLUS')!).filter((lot) => lot.yard === yard && world.stateOf(lot) === 'live')[4]
  await press(control('showRemainingLots'))
  await library().fireEvent(await control(`upcomingLot_${coming.number}`), 'accessibilityAction', { nativeEvent: { actionName: 'placeMaxBid' } })
  await control('sendMaxBid')
})
