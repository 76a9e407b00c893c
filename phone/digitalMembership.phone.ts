/*
 * Plays whole purchases of a digital membership in the App Store, from sign-in or registration to
 * what the service has on record. Two sides are steered: `device.store` decides how the buyer
 * behaves and keeps the charges and the unfinished purchases, while `sandbox.fail` spoils chosen
 * requests to the service. A failure has to be set before the step that sends the request. The
 * journeys then compare the screen with `recorded()` and with the store's counts, mostly to show
 * that nobody pays twice or loses what was paid. On Android they are skipped.
 */
import { expect, test } from '@jest/globals'
import axios from 'axios'
import { Platform } from 'react-native'
import { killApplication, openApplication } from './application'
import { device, emit } from './device/device'
import { button, chooseRegion, control, library, press, signIn, text, type, typeCard } from './steps'

const RECORD = '/mds-api/v1/member/membership/digital-membership'
const VALIDATE = '/in-app-purchase/receipt/validate'
const PRICE = '/mds-api/v2/member/payment-event'
const SUBMIT = '/mds-api/v1/member/submit-payment'

// Only one platform has a store that sells memberships.
const inAppStore = Platform.OS === 'ios' ? test : test.skip

/**
 * Reads the world afresh at each call, since it changes while a journey runs. Whoever registers
 * here appears under the e-mail address, others under the name they sign in with.
 */
const recorded = () => sandbox.world().members.filter(({ isDigital }) => isDigital).map(({ user }) => user)

inAppStore('what was charged before a crash is recorded for whoever signs in, as soon as the service can', async () => {
  device.store.charge('membership.digital.year')
  // The value returned is what `unfinished` holds, so the check further down can name this very
  // charge as the one left over.
  const ofOther = device.store.charge('membership.digital.year', 'somebody else')
  sandbox.fail({ path: RECORD, status: 503, times: 1 })
  await openApplication()
  await chooseRegion()
  await signIn('guest')
  // Each round of the wait reports the application as active again. The first attempt to record
  // meets the 503, and a later event gives it another chance.
  await library().waitFor(() => {
    emit('appStateDidChange', { app_state: 'active' })
    expect(recorded()).toEqual(['guest'])
  })
  await text('Your digital membership has been recorded.')
  // The guest's own charge is finished, and the one of somebody else must stay: it may not be
  // credited to the guest, nor dropped.
  await library().waitFor(() => expect(device.store.unfinished).toEqual([ofOther]))
  await press(control('drawer'))
  await press(control('global.myAccount'))
  await press(text('Membership'))
  await text('Digital Membership')
})

/** Puts another member's on file. */
function giveCard(user: string) {
  const world = sandbox.world()
  // 'owing' is the member whose payment methods are lent. Both names must be known to the sandbox,
  // or the next line fails on undefined.
  const [member, owner] = [user, 'owing'].map((name) => world.members.find((each) => each.user === name)!)
  world.record(member).paymentMethods = world.record(owner).paymentMethods
  return member
}

inAppStore('a digital member who upgrades is one no longer', async () => {
  giveCard('guest').isDigital = true
  await openApplication()
  await chooseRegion()
  await signIn('guest')
  await press(control('drawer'))
  await press(text('Upgrade Membership'))
  await press(control('goToPayment'))
  await press(control('payMembership'))
  await press(control('closingGoOn'))
  await press(control('drawer'))
  await press(control('global.myAccount'))
  await press(text('Membership'))
  await text('Premier Membership')
  await text('Refund Membership')
})

inAppStore('while nobody knows whether a card has paid for a membership, the App Store is not paid, too, unless the member says so', async () => {
  giveCard('payment')
  await openApplication()
  await chooseRegion()
  await signIn('payment')
  await press(control('banner_registration'))
  await press(control('membership_BASIC365D'))
  await press(control('goToPayment'))
  // Only one submission fails, so the member is left in doubt now, while the one sent by
  // `tryAgain` at the end goes through.
  sandbox.fail({ path: SUBMIT, status: 503, times: 1 })
  await press(control('payMembership'))
  await text('Not confirmed yet')
  await press(button('Back'))
  await press(control('membership_IOSDIGMEM'))
  // The unconfirmed card payment stands between the member and the digital membership: first it
  // has to be left knowingly, and then `buyDigital` asks once more, which Cancel declines.
  await press(control('leaveUnknown'))
  await press(control('banner_registration'))
  await press(control('membership_IOSDIGMEM'))
  await press(control('buyDigital'))
  await press(button('Cancel'))
  await press(control('membership_BASIC365D'))
  await press(control('goToPayment'))
  await press(control('tryAgain'))
  await text('Upload Documents')
  // The card payment was completed in the end, so a single charge in the store would mean that the
  // member had paid twice.
  expect(device.store.charges).toBe(0)
})

async function register() {
  await openApplication()
  await chooseRegion()
  await createAccount('nora')
}

async function createAccount(name: string) {
  // Matches either of two test IDs, because accounts are created both right after the region is
  // chosen and after somebody has signed out.
  await press(control(/^(RegisterNowButton|registerNow)$/))
  await type(control('firstName'), name)
  await type(control('lastName'), 'Lind')
  await type(control('emailId'), `${name}@example.com`)
  await press(control('latestTermsAccepted'))
  await press(control('createAccount'))
}

async function typeCardWithAddress() {
  await typeCard()
  for (const [field, answer] of Object.entries({ addressLine1: '1420 K Street', city: 'Sacramento', zipCode: '95814' })) await type(control(field), answer)
  // The state is picked from a list and not typed, which is why it stands outside the loop.
  await press(control('state'))
  await press(text('California'))
}

/** What is paid stays chosen, unless the buyer wants to pay for another one as well. */
async function keepDigital() {
  // Choosing another membership raises a question. Cancel turns it down, and finding `buyDigital`
  // again shows that the digital one is still chosen.
  await press(control('membership_BASIC365D'))
  await press(button('Cancel'))
  await control('buyDigital')
}

/** A newcomer has paid, and the service fails to record it, at first or several times. */
async function payUnrecorded(times = 1) {
  await register()
  await press(control('membership_IOSDIGMEM'))
  // Set after the membership is chosen and before it is bought, so the store takes the money while
  // the service cannot record it.
  sandbox.fail({ path: RECORD, status: 503, times })
  await press(control('buyDigital'))
  await text(/^The App Store has taken the payment/)
}

inAppStore('whoever registers cancels, pays, and has the membership once the service has it too, for one charge', async () => {
  await register()
  await press(control('membership_IOSDIGMEM'))

  // The buyer's behaviour can be changed between two presses of the same button. Cancelling here
  // must leave no charge behind, which the count at the end confirms.
  device.store.owner = 'cancels'
  await press(control('buyDigital'))
  await text('Payment canceled by the member')
  device.store.owner = 'pays'
  sandbox.fail({ path: RECORD, status: 503, times: 1 })
  await press(control('buyDigital'))
  await text(/^The App Store has taken the payment/)
  expect(device.store.unfinished).toHaveLength(1)
  // This time the answer is only slow, which leaves time to press another membership while the
  // purchase is still being recorded.
  sandbox.fail({ path: RECORD, delay: 1000, times: 1 })
  await press(control('buyDigital'))
  // What is being paid stays chosen.
  await press(control('membership_BASIC365D'))
  await text(/^Congratulations. You’ve purchased a Qarvel Digital Membership/)
  expect(recorded()).toEqual(['nora@example.com'])
  // Three presses of `buyDigital` come to one charge: the first was cancelled, the second paid,
  // and the third only had the paid purchase recorded.
  expect(device.store).toMatchObject({ charges: 1, unfinished: [] })
})

inAppStore('a purchase that is recorded later ends the page that waits for it', async () => {
  await payUnrecorded()
  await keepDigital()
  // The one failure is used up by now, so the return to the application is enough to have the
  // purchase recorded, without another press on the page.
  emit('appStateDidChange', { app_state: 'active' })
  await text(/^Congratulations. You’ve purchased a Qarvel Digital Membership/)
  expect(device.store).toMatchObject({ charges: 1, unfinished: [] })
})

inAppStore('a newcomer whose card may have paid before a restart does not pay the App Store, too, and has what was paid for', async () => {
  await register()
  await press(control('membership_BASIC365D'))
  await press(control('goToPayment'))
  await typeCardWithAddress()
  // The submission is lost and the next price request fails too, so the application cannot find
  // out whether the card has paid.
  sandbox.fail({ path: SUBMIT, lost: true, times: 1 })
  sandbox.fail({ path: PRICE, status: 503, times: 1 })
  await press(control('payMembership'))
  await text('Not confirmed yet')
  await press(button('Back'))
  await press(control('membership_PREM365D'))

  await killApplication()
  // The price request fails once more after the restart. Otherwise the doubt could be cleared up
  // before the newcomer reaches the digital membership.
  sandbox.fail({ path: PRICE, status: 503, times: 1 })
  await openApplication()
  await press(button('Yes'))
  await press(button('Cancel'))
  await press(button('Back'))
  await press(control('membership_IOSDIGMEM'))
  // Although the digital membership was pressed, what is offered is to try the card payment again,
  // and that leads on to the documents.
  await press(control('tryAgain'))
  await text('Upload Documents')
  expect(device.store.charges).toBe(0)
})

inAppStore('what the App Store has charged cannot be paid by card as well, after a restart neither', async () => {
  // One failure is spent by the purchase and the other by the attempt after the restart, so the
  // message shows both times. The third attempt, set off by the active event below, succeeds.
  await payUnrecorded(2)
  await killApplication()
  await openApplication()
  await press(button('Yes'))
  await text(/^The App Store has taken the payment/)
  await keepDigital()
  emit('appStateDidChange', { app_state: 'active' })
  await text(/^Congratulations. You’ve purchased a Qarvel Digital Membership/)
  expect(device.store).toMatchObject({ charges: 1, unfinished: [] })
})

inAppStore('what a newcomer has paid for is recorded after the first sign-in, if the service could not do it before', async () => {
  await payUnrecorded()
  // Leaving the page and choosing a password ends the registration. The sign-in that follows makes
  // the second attempt, which no failure awaits any more.
  await press(control('backPress'))
  await press(button('Yes'))
  await type(control('newPassword'), 'secret42')
  await type(control('confirmNewPassword'), 'secret42')
  await press(control('createPassword'))
  await text('Your digital membership has been recorded.')
  expect(recorded()).toEqual(['nora@example.com'])
  expect(device.store).toMatchObject({ charges: 1, unfinished: [] })
})

inAppStore('whoever comes back to finish the registration is offered no other membership after paying, and hears once that it is there', async () => {
  await openApplication()
  await chooseRegion()
  await signIn('unfinished')
  await press(control('banner_registration'))
  await press(control('membership_IOSDIGMEM'))
  // Slow alerts stretch the time just after the purchase, in which a wrong next page would show.
  sandbox.fail({ path: '/mds-api/v1/member/account-alerts', delay: 1000, times: 2 })
  await press(control('buyDigital'))
  // Waits for whichever page comes first. Waiting for `closingPage` alone would pass over a
  // payment page that shows up for a moment.
  const next = await control(/^(goToPayment|closingPage)$/)
  expect(next.props.testID).toBe('closingPage')
  // The closing page already tells of the membership, so the separate notice would be a second
  // one.
  expect(library().screen.queryByText('Your digital membership has been recorded.')).toBeNull()
})

inAppStore('while the service for purchases is down, what the App Store has charged is not paid by card unawares, and the next newcomer on that phone is not kept from anything', async () => {
  // No `times` is given, because the failure has to outlast several attempts.
  sandbox.fail({ path: VALIDATE, status: 503 })
  await register()
  await press(control('membership_IOSDIGMEM'))
  await press(control('buyDigital'))
  await text(/^The App Store has taken the payment/)
  await killApplication()
  sandbox.fail({ path: '/in-app-purchase', status: 503 })
  await openApplication()
  await press(button('Yes'))
  await text(/^The App Store has taken the payment/)
  await text('$49.99')
  await keepDigital()

  // The first one gives up, with a password of his own.
  await press(control('backPress'))
  await press(button('Yes'))
  await type(control('newPassword'), 'secret42')
  await type(control('confirmNewPassword'), 'secret42')
  await press(control('createPassword'))
  await press(control('banner_registration'))
  // The charge is remembered beyond the registration: the same buyer meets the warning again when
  // signed in.
  await text(/^The App Store has taken the payment/)
  await press(control('backPress'))
  await press(button('Yes'))
  await press(control('signout'))
  await createAccount('olga')
  await press(control('membership_BASIC365D'))
  await control('goToPayment')
  // Absence is checked only after `goToPayment` has been found, when the page is there. Before
  // that, both queries would find nothing in any case.
  expect(library().screen.queryByText(/^The App Store has taken the payment/)).toBeNull()
  expect(library().screen.queryByTestId('membership_IOSDIGMEM')).toBeNull()
  expect(device.store.charges).toBe(1)
})

/**
 * Counts the requests to VALIDATE whatever their answer was. Its caller has made them all fail, so
 * a higher number means one more refused attempt.
 */
async function timesRefused(): Promise<number> {
  const { data } = await axios.get<{ path: string }[]>(`${sandbox.address}/sandbox/requests`)
  return data.filter(({ path }) => path === VALIDATE).length
}

inAppStore('a purchase that the service refuses for good does not keep its buyer from another membership, nor from what he has typed for it', async () => {
  // The service answers with status 200 and an empty body, so the refusal does not look like an
  // outage.
  sandbox.fail({ path: VALIDATE, status: 200, body: {} })
  await register()
  await press(control('membership_IOSDIGMEM'))
  await press(control('buyDigital'))
  await text(/^The App Store has taken the payment/)
  await press(control('membership_BASIC365D'))
  await press(button('Pay Anyway'))
  await press(control('goToPayment'))
  await typeCardWithAddress()
  const before = await timesRefused()
  emit('appStateDidChange', { app_state: 'active' })
  // Waits until another attempt has really been refused in the background. Only then does paying
  // show that the card and address typed before have survived it.
  await library().waitFor(async () => expect(await timesRefused()).toBeGreaterThan(before))
  await press(control('payMembership'))
  await text('Upload Documents')
})

inAppStore('somebody’s consent awaited, another membership is paid for only by who knows that, after a restart too', async () => {
  await register()
  await press(control('membership_IOSDIGMEM'))
  // The purchase stays open until `agree()` is called, so neither the restart nor the return to
  // the page can complete it.
  device.store.owner = 'asks'
  await press(control('buyDigital'))
  await text(/^The App Store waits until somebody agrees/)
  await killApplication()
  await openApplication()
  await press(button('Yes'))
  await text(/^The App Store waits until somebody agrees/)
  await keepDigital()
  device.store.agree()
  await text(/^Congratulations. You’ve purchased a Qarvel Digital Membership/)
  expect(recorded()).toEqual(['nora@example.com'])
})

inAppStore('the App Store’s membership says how long it lasts, is sold once to each account of the store, and comes back to its own buyer on another phone', async () => {
  await openApplication()
  await chooseRegion()
  await signIn('unfinished')
  await press(control('banner_registration'))
  await press(control('membership_IOSDIGMEM'))
  await text(/^Term: 1.year. The membership then renews itself for \$49.99/)
  // The store account now owns a membership bought for somebody else. Buying is therefore turned
  // down, and restoring finds nothing that belongs to this member.
  device.store.charge('membership.digital.year', 'somebody else')
  await press(control('buyDigital'))
  await text(/^This App Store account has the digital membership already/)
  await press(control('restorePurchases'))
  await text('There is no purchase of yours to restore.')
  // A restore that is broken off has a message of its own, different from the one for finding
  // nothing.
  device.store.owner = 'cancels'
  await press(control('restorePurchases'))
  await text('Your purchases were not restored. Please try again.')
  device.store.owner = 'pays'
  // Now a purchase of the member's own exists. With the unfinished list emptied below, it has to
  // be found by restoring.
  device.store.charge('membership.digital.year')
  // It was finished there.
  device.store.unfinished = []
  await press(control('restorePurchases'))
  await text(/^Congratulations. You’ve purchased a Qarvel Digital Membership/)
  expect(recorded()).toEqual(['unfinished'])
})

inAppStore('while the store cannot be reached, its membership is missing, and the others are there', async () => {
  // Set before the application opens, so that its first attempt to reach the store fails already.
  device.store.isReachable = false
  await register()
  await text('Error in connecting to App Store')
  await control('membership_BASIC365D')
  expect(library().screen.queryByTestId('membership_IOSDIGMEM')).toBeNull()
})
