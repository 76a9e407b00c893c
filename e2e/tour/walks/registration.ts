/*
 * Registers a new member from the first form to the password, then shows what existing members can
 * do about their membership. The registration is one chain: each form keeps what was filled in
 * before, and the next opens only when the last was accepted. The helpers fill, choose and attach
 * act on the form that is open, while openMembership starts from home. Waiting for a control of
 * the next screen is what tells that a form went through.
 */
import { join } from 'node:path'
import { NEXT_YEAR } from '../../../sandbox/data/clock'
import type { Tour, Walk } from '../Tour'

const PICTURE = join(import.meta.dirname, '../../../icons/QXVLUS.png')

/**
 * The keys are the names of the controls, filled one after another in the order they are written.
 */
async function fill(t: Tour, answers: Record<string, string>) {
  for (const [field, answer] of Object.entries(answers)) await t.control(field).fill(answer)
}

/**
 * The tap opens the options of the field, and the position counts from zero among the visible
 * ones.
 */
async function choose(t: Tour, field: string, position = 0) {
  await t.tap(field)
  await t.page.getByRole('radio').filter({ visible: true }).nth(position).click()
}

async function attach(t: Tour) {
  await choose(t, 'type')
  // The promise is made before the tap, so that the chooser cannot open unnoticed.
  const dialog = t.page.waitForEvent('filechooser')
  await t.tap('attachDocument')
  await (await dialog).setFiles(PICTURE)
  // Until the file is in the queue, sending the form could go without it.
  await t.control('queuedDocuments').waitFor()
}

async function openMembership(t: Tour) {
  await t.home()
  await t.tap('drawer')
  await t.settle()
  await t.tap('global.myAccount')
  await t.tap('account_Membership')
}

/** From a visitor to a member, and what members can do about their membership. */
export const walk: Walk = {
  async go(t) {
    // Elsewhere visitors register on the web site.
    if (t.profile.site !== 'QXVLUS') return
    // From a width of 900 the payment is taken to stand beside the membership, so there is no
    // button to go to it.
    const isBesides = t.profile.width >= 900
    await t.step('account', async () => {
      await t.home()
      await t.tap('RegisterNowButton')
    })
    await t.step('account-mistakes', () => t.tap('createAccount'))
    await t.step('account-terms', () => t.tap('MEMBER_TNC'))
    // The terms cover the form, which has to be free again before it is filled.
    await t.tap('sheetClose')
    await t.step('account-filled', async () => {
      // The address belongs to an existing member, which leads to the refusal in account-known.
      await fill(t, { firstName: 'Nora', lastName: 'West', emailId: 'anna@example.com' })
      await t.tap('latestTermsAccepted')
    })
    await t.step('account-known', () => t.tap('createAccount'))
    await t.step('membership', async () => {
      // Only the address changes; the names and the accepted terms are still in the form.
      await fill(t, { emailId: 'nora@example.com' })
      await t.tap('createAccount')
      await t.control('membership_PREM365D').waitFor()
    })
    if (!isBesides) await t.step('payment', () => t.tap('goToPayment'))
    // December of next year keeps the card valid whenever the walk runs.
    await t.step('payment-filled', () =>
      fill(t, { cardNumber: '4242424242424242', cardExpiry: `12${NEXT_YEAR.slice(-2)}`, cardCode: '123', nameOnCard: 'Nora West' }),
    )
    await t.step('information', async () => {
      await fill(t, { addressLine1: '1420 K Street', city: 'Sacramento', zipCode: '95814' })
      await choose(t, 'state', 4)
      await t.tap('payMembership')
      await t.control('uploadAndContinue').waitFor()
    })
    await t.step('information-mistakes', () => t.tap('uploadAndContinue'))
    await t.step('information-filled', async () => {
      // Digits only, with the month first: 04171988 is 17 April 1988.
      await fill(t, { phone: '9165550142', dateOfBirth: '04171988' })
      await attach(t)
    })
    await t.step('questions', async () => {
      // The upload of the document fails here, yet the walk expects to reach the questions all the
      // same.
      await t.fail({ path: '/mds-api/v1/member/document', method: 'POST', status: 500 })
      await t.tap('uploadAndContinue')
      await t.control('identityVerify').waitFor()
    })
    await t.heal()
    await t.step('done', async () => {
      // Both questions get their third answer, since positions start at zero.
      for (const question of ['first', 'second']) await choose(t, question, 2)
      await t.tap('identityVerify')
      await t.control('closingGoOn').waitFor()
    })
    await t.step('password', () => t.tap('closingGoOn'))
    await t.step('left-open', () => t.home())
    // Each start would ask for it again; it goes with its tab.
    await t.page.evaluate(() => sessionStorage.clear())

    await t.signIn('expiring')
    await t.step('member', () => openMembership(t))
    await t.step('refund', () => t.tap('refundMembership'))
    await t.step('upgrade', async () => {
      await t.home()
      await t.tap('drawer')
      await t.settle()
      await t.tap('sidebar.upgradeMembership')
    })
    // The second name goes into the step, as the member does not always say what is shown:
    // "waiting" gives "member-transfer".
    for (const [user, name] of [['guest', 'guest'], ['waiting', 'transfer'], ['unfinished', 'unfinished']]) {
      await t.signIn(user)
      await t.step(`member-${name}`, () => openMembership(t))
    }
  },
}
