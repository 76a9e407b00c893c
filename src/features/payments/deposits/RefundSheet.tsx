/*
 * Takes an amount, sends one refund request for it and tells how it ended. Before anything is
 * sent, the request looks for an earlier one without an answer and compares the deposit with the
 * one on screen; either can stop it. Afterwards the deposit is read again, so the message can rest
 * on what really left it. A full refund replaces the form, and other outcomes appear as a banner
 * above it.
 */
import { useEffect, useRef, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { ownRun } from '../../../platform/ownRun'
import { billingService } from '../../../services/billingService'
import { safeRequest } from '../../../state/requests/safeRequest'
import type { SentNote } from '../../../state/requests/sentNotes'
import { unansweredRequests, type Ending } from '../../../state/requests/unansweredRequests'
import { AmountField } from '../../../ui/AmountField'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { amounts } from '../amounts'
import { readDeposit } from '../balance/readDeposit'
import { useBalance } from '../balance/useBalance'
import { fillText } from '../../../i18n/fillText'
import { readMoneyAgain, useMoneyQuery } from '../useMoneyQuery'
import type { RefundNote } from './followUpRefund'
import { isRefunded, readRefundAmount, refundOutcome, type RefundOutcome } from './refundRules'

const { translate } = i18n

/** Asks for money of the deposit back. Each answer is followed by the deposit as it is then. */
export function RefundSheet({ currency, onClose: close }: { currency: string; onClose: () => void }) {
  const { payer } = useMoneyQuery('deposits')
  const { data: balance } = useBalance()
  const [typed, setTyped] = useState('')
  const [isChecked, setIsChecked] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [last, setLast] = useState<{ isRefunded?: boolean; tone?: 'info'; text: string }>()
  // A ref, because an ending may arrive after the sheet is gone, and a function from an old render
  // would still see that render's state. The effect sets it to true each time it runs, as React
  // may run an effect again after its cleanup.
  const isShown = useRef(false)
  useEffect(() => {
    isShown.current = true
    return () => void (isShown.current = false)
  }, [])

  // A request keeps the value from the render in which it was started, so reading the balance
  // again doesn't shift what it compares with.
  const deposit = amounts.cents(balance?.depositOnFile)
  const wanted = readRefundAmount(typed, deposit)
  // Nothing is marked wrong before the first attempt; from then on the fault follows the typing.
  const fault = isChecked && 'fault' in wanted ? translate(`payments.refund.${wanted.fault}`) : undefined

  function tell(outcome: RefundOutcome, cents: number, isUpToDate = true) {
    // When neither the answer nor the deposit afterwards is known, the text says where to look.
    // The flag is true by default, so an obstacle gets the plain sentence for its outcome.
    if (outcome === 'unknown' && !isUpToDate) return setLast({ tone: 'info', text: labelled(translate('payments.checkout.unknown'), translate('payments.checkout.whereDeposit')) })
    if (outcome === 'full') return setLast({ isRefunded: true, text: fillText('payments.refund.refunded', { amount: amounts.withCode(cents, currency) }) })
    setLast({ tone: outcome === 'unknown' || outcome === 'changed' ? 'info' : undefined, text: translate(`payments.refund.${outcome}`) })
  }
  /** In place of the sentence that nobody knows it. */
  function tellEnding({ isDone, text }: Ending): boolean {
    if (isShown.current) setLast({ isRefunded: isDone, text })
    // Lets the caller know whether the sheet was still there to show the ending.
    return isShown.current
  }

  async function ask() {
    setIsChecked(true)
    // Comes after the flag is set, so that the fault becomes visible. It also narrows the type,
    // without which there would be no cents below.
    if ('fault' in wanted) return
    setIsBusy(true)
    setLast(undefined)
    let obstacle: RefundOutcome | undefined
    /** Another tab or device may have asked for the same, or this one before: whoever asks again could get it twice. */
    async function findObstacle(earlier?: SentNote<RefundNote>): Promise<RefundOutcome | undefined> {
      // With no earlier request open, the deposit is read afresh. If it is no longer the one on
      // screen, the amount was chosen from an outdated figure and nothing is sent.
      if (!earlier) return (await readDeposit(currency)) === deposit ? undefined : 'changed'
      // This run follows its own already.
      if (earlier.run !== ownRun.id) void unansweredRequests.follow(earlier, tellEnding)
      return 'unknown'
    }
    /** The deposit afterwards; without a connection nobody knows it, and the sheet shows it as it was. */
    let left: number | undefined
    const outcome = await safeRequest({
      kind: 'refund',
      // Its note stands beside that of a deposit that is being paid.
      subject: [`deposit:${payer.buyerNumber}`, `refund:${payer.buyerNumber}`],
      // Keeps the obstacle while answering with a yes or no, as the reason is needed again once
      // the request has returned.
      isStillWanted: async (earlier) => !(obstacle = await findObstacle(earlier)),
      // Sent in whole units: 2550 cents become 25.5.
      send: () => billingService.paymentRefund({ amount: wanted.cents / 100, currencyCode: currency, unappliedFunds: false }),
      proof: isRefunded,
      note: { asked: wanted.cents, currency, deposit } satisfies RefundNote,
      async readAgain() {
        await readMoneyAgain()
        // Stays undefined if either read throws. With a deposit of 100000 cents, 25000 asked for
        // and 50000 left, the message names the drop of 50000; with nothing read the drop counts
        // as 0 and the amount asked for is named.
        left = await readDeposit(currency)
      },
      tellEnding,
    })
    // The new figures are fetched before the message appears, so that the sheet shows the deposit
    // it speaks of.
    if (obstacle === 'changed') await readMoneyAgain()
    setIsBusy(false)
    // The typed amount stays after an obstacle, since this attempt sent nothing.
    if (obstacle) return tell(obstacle, wanted.cents)
    if (!outcome) return
    // A browser sends again by itself what a broken connection has swallowed, and each time money goes back.
    tell(refundOutcome(outcome), Math.max(wanted.cents, deposit - (left ?? deposit)), left !== undefined)
    // After an answer the field starts empty, so another press can't repeat the same amount. The
    // flag goes with it, or the emptied field could be marked wrong at once.
    setTyped('')
    setIsChecked(false)
  }

  if (last?.isRefunded) {
    return (
      <Sheet label={translate('payments.refund.title')} onClose={close} foot={<BrandButton commits text={translate('global.close')} onSubmit={close} />} testId="refundSheet">
        <Outcome kind="done" title={translate('registration.success')} text={last.text} />
      </Sheet>
    )
  }
  // The constant type keeps the labels as literal keys, which translate can check.
  const parts = [
    { label: 'payments.refund.currentDeposits', value: balance?.depositOnFile },
    { label: 'payments.refund.currentFunds', value: balance?.unappliedFunds },
    { label: 'payments.refund.currentPower', value: balance?.highBidLimitAmount },
  ] as const
  // While a request runs the sheet gets no close handler and the field is disabled, so the amount
  // on screen remains the one that was sent.
  return (
    <Sheet
      title={translate('payments.refund.title')}
      onClose={isBusy ? undefined : close}
      foot={<BrandButton commits text={translate('payments.refund.ask')} busy={isBusy} onSubmit={() => void ask()} testId="requestRefund" />}
      testId="refundSheet"
    >
      {last && <Banner tone={last.tone ?? 'danger'} text={last.text} testId="refundOutcome" />}
      <Text variant="small" color="textMuted">{translate('payments.refund.explanation')}</Text>
      <AmountField
        size="inForm"
        label={translate('payment.refundAmount')}
        required
        unit={i18n.formatCurrency('', currency)}
        amount={typed}
        onChange={setTyped}
        error={fault}
        autoFocus
        disabled={isBusy}
        onSubmit={() => void ask()}
        testId="refundAmount"
      />
      <Money parts={parts.map(({ label, value }) => ({ label: translate(label), amount: amounts.text(amounts.cents(value), currency, true) }))} />
      <Text variant="note" color="textMuted">
        {translate('payments.refund.byCheck')}
      </Text>
    </Sheet>
  )
}
