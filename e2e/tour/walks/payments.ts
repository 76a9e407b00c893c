/*
 * Pays what a member owes and follows the payment to its different ends, then looks at history,
 * deposits, refunds and payment methods as other members. openPayments goes by way of home, and
 * tab and the inner helpers tick and choose act on the screen that is open. The payment steps form
 * one chain, from ticked rows to a paid card, so none can be left out or moved alone. Broken
 * services are healed before the step that needs them again.
 */
import { NEXT_YEAR } from '../../../sandbox/data/clock'
import type { Tour, Walk } from '../Tour'

async function openPayments(t: Tour) {
  await t.home()
  await t.press(t.says('global.memberPayments'))
}

/**
 * Positions count from zero among the visible tabs only; this walk uses 1 for the history and 2
 * for the deposits.
 */
const tab = (t: Tour, position: number) => t.page.getByRole('tab').filter({ visible: true }).nth(position).click()

/** What the member owes, and every way in which paying it can end. */
export const walk: Walk = {
  async go(t) {
    // Elsewhere payments are a list of lots.
    if (t.profile.site !== 'QXVLUS') return
    await t.signIn('owing')
    await t.step('owed', () => openPayments(t))
    // On a phone the whole row ticks, beside a second pane its box.
    const tick = (position: number) => t.page.getByRole('checkbox').filter({ visible: true }).nth(position).click()
    await t.step('ticked', async () => {
      await tick(0)
      await tick(1)
      // Both ticked rows have such a button, and position 1 opens the details of the second.
      if (!t.isTablet) await t.page.getByRole('button', { name: t.says('lotdetails.lotInfo.moreInformation') }).filter({ visible: true }).nth(1).click()
    })
    await t.step('method', async () => {
      await t.tap('payChosen')
      await t.settle()
      await t.tap('useFunds')
      await t.page.getByRole('radio', { name: /4242/ }).click()
    })
    await t.step('card', () => t.tap('method_CRDCARD'))
    await t.step('card-mistakes', () => t.tap('reviewCard'))
    await t.step('review', async () => {
      await t.control('cardNumber').fill('4000000000000002')
      // December of next year, so the card does not run out as time goes by: a year of "2031"
      // gives "1231".
      await t.control('cardExpiry').fill(`12${NEXT_YEAR.slice(-2)}`)
      await t.control('cardCode').fill('739')
      await t.control('nameOnCard').fill('Olga Wing')
      await t.tap('reviewCard')
    })
    await t.step('declined', () => t.tap('confirmAndPay'))
    // Goes back from the declined card to a stored one. The service breaks only after the review
    // is open, so it is the payment itself that gets no clear answer.
    await t.step('not-known', async () => {
      await t.tap('otherMethod')
      await t.page.getByRole('radio', { name: /4242/ }).click()
      await t.tap('reviewAndPay')
      await t.fail({ path: '/billing-api/v1/payment/submit', status: 503 })
      await t.tap('confirmAndPay')
    })
    // Has to come before trying again, or the second attempt would meet the same 503.
    await t.heal()
    await t.step('paid', () => t.tap('tryAgain'))
    await t.step('wire', async () => {
      await t.tap('backToPayments')
      await t.settle()
      // Back at the list a row is ticked anew for the new payment.
      await tick(0)
      await t.tap('payChosen')
      await t.tap('method_WIRE')
    })
    await t.step('wire-announced', () => t.tap('generateReference'))
    await t.step('no-refund', async () => {
      await t.tap('backToPayments')
      await tab(t, 2)
      await t.tap('askForRefund')
    })
    await t.signIn('anna')
    await t.step('history', async () => {
      await openPayments(t)
      await tab(t, 1)
      // A browser takes its time to draw the paper beside the list.
      if (t.isTablet) await t.wait(4000)
      else await t.page.getByRole('button', { name: t.says('lotdetails.lotInfo.moreInformation') }).filter({ visible: true }).first().click()
    })
    if (!t.isTablet) {
      // Only without a second pane is the invoice a screen of its own, which then has to be left
      // again to reach the tabs.
      await t.step('invoice', async () => {
        await t.tap('viewInvoice')
        await t.wait(4000)
      })
      await t.back()
      await t.settle()
    }
    await t.step('deposits', () => tab(t, 2))
    await t.step('deposit', () => t.tap('deposit_2'))
    // Opens the filter and picks an option but does not apply it, so that a step can show the
    // choice while the filter is still open. Callers tap apply themselves.
    const choose = async (option: string) => {
      await t.tap('filter')
      await t.settle()
      await t.page.getByRole('radio', { name: t.says(option) }).click()
    }
    await t.step('filter', async () => {
      // Where the deposit opened above fills the screen, it hides the list with the filter.
      if (!t.isTablet) await t.back()
      await choose('payments.filter.funds')
    })
    await t.step('funds', () => t.tap('apply'))
    await t.step('transactions', async () => {
      await tab(t, 1)
      await choose('payment.transactionType')
      await t.tap('apply')
    })
    if (!t.isTablet) await t.step('transaction', () => t.tap('transaction_0'))
    await t.signIn('deposit')
    await t.step('deposit-new', async () => {
      await openPayments(t)
      await tab(t, 2)
      await t.tap('addDeposit')
    })
    // The form for a new deposit is still open, so the payments are opened from the start.
    await t.step('refund', async () => {
      await openPayments(t)
      await tab(t, 2)
      await t.tap('askForRefund')
    })
    await t.step('refunded', async () => {
      await t.control('refundAmount').fill('100.50')
      await t.tap('requestRefund')
    })
    await t.step('methods', async () => {
      await t.home()
      await t.tap('drawer')
      await t.settle()
      await t.tap('global.myAccount')
      await t.tap('account_paymentMethods')
      await t.page.getByRole('button', { name: /5100/ }).filter({ visible: true }).first().click()
    })
    await t.step('method-new', () => t.tap('addPaymentMethod'))
    await t.step('failed', async () => {
      // Breaks all paths under this one, not just the submission, and does so before the screen
      // asks for its data.
      await t.fail({ path: '/billing-api/', status: 503 })
      await openPayments(t)
    })
    await t.heal()
    // The script runs at each later page load, before the page's own code, so the sign-in has to
    // come after it. It stays in force for the rest of this page, and steps added below would run
    // with it too.
    await t.step('paper-to-save', async () => {
      // As browsers of phones that show no papers.
      await t.page.addInitScript({ content: "Object.defineProperty(Navigator.prototype, 'pdfViewerEnabled', { value: false })" })
      await t.signIn('anna')
      await openPayments(t)
      await tab(t, 1)
      // Beside a second pane the paper shows without a further tap.
      if (t.isTablet) return
      await t.page.getByRole('button', { name: t.says('lotdetails.lotInfo.moreInformation') }).filter({ visible: true }).first().click()
      await t.tap('viewInvoice')
    })
  },
}
