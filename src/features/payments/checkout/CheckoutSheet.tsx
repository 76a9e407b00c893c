/*
 * Leads a payment from loading through the choice of a method and the review to its outcome. The
 * store holds the state: `step` says how far the payment is and `entry` which form is open, and
 * this component draws the sheet that fits the two. Mounting opens the store and unmounting closes
 * it, while steps that end the payment are passed on to the caller. A card has its form here,
 * which feeds the store and starts the review; the other forms work on the store from their own
 * files.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { billingService } from '../../../services/billingService'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { unansweredRequests } from '../../../state/requests/unansweredRequests'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { Sheet } from '../../../ui/Sheet'
import { SheetSteps } from '../../../ui/SheetSteps'
import { Text } from '../../../ui/Text'
import { methodName } from '../methodName'
import { useCardForm } from '../methods/useCardForm'
import type { CheckoutStore } from './CheckoutStore'
import type { MethodEntry } from './chosenMethod'
import { CHECKOUT_WIDTH, MethodChoice } from './MethodChoice'
import { OrderTotal } from './OrderTotal'
import { PaymentOutcome } from './PaymentOutcome'
import { PaymentReview } from './PaymentReview'
import { WalletPage } from './WalletPage'
import { WireForm } from './WireForm'

const { translate } = i18n

interface CheckoutSheetProps {
  store: CheckoutStore
  onClose: () => void
  /** From the first step back to what is bought. */
  onBack?: () => void
  /** The payment is through, or waits to be confirmed: either way nothing of it is to be chosen any more. */
  onSent?: () => void
  onShowHistory?: () => void
  /** Where what was paid can be fetched. */
  onShowPaid?: (lotNumbers: readonly number[]) => void
}

/** From here on the invoices stand beside the choice. */
const WIDE_FROM = 900

/** Takes a payment through all its steps. */
export const CheckoutSheet = observer(function CheckoutSheet({ store, onClose: close, onBack, onSent, onShowHistory, onShowPaid }: CheckoutSheetProps) {
  const { step, entry } = store
  const leaveEntry = () => store.enter(undefined)
  const isWide = useWindowDimensions().width >= WIDE_FROM
  // `close` here, like `hear` below, is handed over without its object, so both have to work when
  // they are not called as methods of the store.
  useEffect(() => {
    store.open()
    return store.close
  }, [store])
  // What tellOn returns is the effect's cleanup.
  useEffect(() => unansweredRequests.tellOn(store.hear), [store])
  // Runs again for a new step object or a new callback, so onSent must bear being called more than
  // once, for instance for "unknown" and then for "paid".
  useEffect(() => {
    if (step.at === 'paid' || step.at === 'unknown') onSent?.()
    if (step.at !== 'failed') return
    // Nothing can be paid of which nothing is known.
    snackbarStore.showError(step.text)
    close()
  }, [step, onSent, close])

  // Either a method is chosen or a form is open.
  const hasEntered = Boolean(store.method || entry)
  // Asks before closing only while the member is still choosing and has something to lose. In
  // other steps, or with nothing entered, it closes at once.
  function leave() {
    if (!hasEntered || step.at !== 'choosing') return close()
    showAlert(translate('payments.checkout.leave'), translate('payments.checkout.leaveText'), [
      { text: translate('global.cancel'), style: 'cancel' },
      { text: translate('payments.checkout.leave'), style: 'destructive', onPress: close },
    ])
  }

  // The order of these checks counts, since step and entry can both be set. The outcome comes
  // before any form.
  function drawStep() {
    if (step.at === 'loading' || step.at === 'failed') {
      return (
        // It looks as the choice that follows.
        <Sheet tall onGround {...(isWide && { width: CHECKOUT_WIDTH, beside: <View /> })} title={translate('payments.panelView.checkOut')} onClose={close} testId="checkout">
          <BusyWheel />
          {step.at === 'loading' && step.isLong && (
            <Text color="textMuted" center>
              {translate('payments.panelView.loaderText')}
            </Text>
          )}
        </Sheet>
      )
    }
    // A repeated submission stays on the outcome it was started from; a first one goes on to the
    // review below.
    if (step.at === 'paid' || step.at === 'refused' || step.at === 'unknown' || (step.at === 'submitting' && step.isAgain)) {
      return <PaymentOutcome store={store} step={step} onClose={close} onShowHistory={onShowHistory} onShowPaid={onShowPaid} />
    }
    // Its form stays while the transfer is announced: who calls that off finds what was typed.
    if (entry?.kind === 'wire') return <WireForm store={store} onBack={leaveEntry} onClose={leave} />
    // Checked before the card and wallet forms, so the review covers an entry that is still set.
    if (step.at === 'confirming' || step.at === 'submitting') return <PaymentReview store={store} step={step} onClose={close} />
    if (entry?.kind === 'card') return <CardStep store={store} entry={entry} onBack={leaveEntry} onClose={leave} />
    if (entry?.kind === 'wallet') return <WalletPage store={store} entry={entry} onBack={leaveEntry} onClose={leave} />
    // With neither a later step nor an open form, what remains is the choice itself.
    return <MethodChoice store={store} isWide={isWide} onBack={onBack} onClose={leave} />
  }
  return <SheetSteps>{drawStep()}</SheetSteps>
})

interface StepProps {
  store: CheckoutStore
  entry: MethodEntry
  onBack: () => void
  onClose: () => void
}

/**
 * The form's content, its submit and its busy state come from useCardForm, and the sheet around
 * them adds the total and the button. While it is busy, back and close are left undefined, so
 * neither can interrupt the submission.
 */
const CardStep = observer(function CardStep({ store, entry: { code, isSecured }, onBack, onClose }: StepProps) {
  const { content, submit, isBusy } = useCardForm({
    code,
    loadKey: (paymentMethod) => billingService.generateTokenForPaymentType({ paymentMethod }),
    asksToKeep: true,
    // Runs once the card is entered. The method has to be in the store before review() starts, as
    // the review is about the chosen method. Going back clears the entry, which takes this form
    // off the screen while the review is still under way.
    async onEntered(entered) {
      store.choose({ kind: 'card', code, isSecured, ...entered })
      // A refusal shows over the choice, where another method can be taken.
      onBack()
      await store.review()
    },
  })
  return (
    <Sheet
      tall
      onGround
      title={methodName(code)}
      onBack={isBusy ? undefined : onBack}
      onClose={isBusy ? undefined : onClose}
      foot={
        <>
          <OrderTotal store={store} />
          <BrandButton text={translate('payments.panelView.reviewAndPay')} busy={isBusy} onSubmit={submit} testId="reviewCard" />
        </>
      }
      testId="checkout"
    >
      {content}
    </Sheet>
  )
})
