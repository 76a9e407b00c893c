/*
 * Draws the step in which a member picks how to pay, and keeps no state of its own. What it shows
 * is read from the CheckoutStore inside observers, so a change in the store redraws the parts that
 * read it. Presses go back the same way: the switch to `chooseFunds`, a stored method to
 * `chooseSaved`, a new one to `enter`, and the button to `review`, whose outcome returns as the
 * store's `step`.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { CardHeading } from '../../../ui/CardHeading'
import { MethodRow } from '../../../ui/MethodRow'
import { Sentence } from '../../../ui/Sentence'
import { Sheet } from '../../../ui/Sheet'
import { theme } from '../../../ui/theme'
import { ToggleSwitch } from '../../../ui/ToggleSwitch'
import { amounts } from '../amounts'
import { methodName } from '../methodName'
import { MethodMark } from '../methods/MethodMark'
import type { CheckoutStore } from './CheckoutStore'
import { brandOf, codeOf, methodText, savedMethodText } from './chosenMethod'
import { FoldedOrder, OrderBeside } from './OrderItems'
import { OrderTotal } from './OrderTotal'
import type { Obstacle, OfferedMethods, SavedOffer } from './paymentModes'

const { translate } = i18n

/**
 * Has no entry for the reason `told`, which brings its own text.
 */
const OBSTACLES = {
  fundsCoverAll: 'payments.panelView.availableFundsCanbeUsed',
  expired: 'payments.checkout.cardExpired',
  otherCurrency: 'payments.panelView.notEligForSelCurrency',
  noWireWithFunds: 'payments.panelView.wireNotAllowed',
} as const
/**
 * No obstacle gives undefined, so callers use the result both as a note and as the test for
 * disabling a row. With `expired` the text is looked up here; with `told` it is shown as it came.
 */
const obstacleText = (obstacle: Obstacle | undefined) => obstacle && (obstacle.why === 'told' ? obstacle.text : translate(OBSTACLES[obstacle.why]))

/** With the invoices beside the choice. */
export const CHECKOUT_WIDTH = 840

interface MethodChoiceProps {
  store: CheckoutStore
  /**
   * Set by the caller; it picks the layout and whether the total is shown with its parts.
   */
  isWide: boolean
  onBack?: () => void
  onClose: () => void
}

/** The first step of a checkout: what is paid, and with what. */
export const MethodChoice = observer(function MethodChoice({ store, isWide, onBack, onClose }: MethodChoiceProps) {
  const { step, isPricing, invoices } = store
  // Only the button waits. The rows stay live: picking a method during a review takes the store
  // back to choosing, which invalidates the ticket of that review, so its late answer is dropped.
  const isBusy = step.at === 'reviewing' || isPricing
  // A fault lives in the `choosing` step alone, so it goes as soon as the store sets another step,
  // or the same one without a fault.
  const fault = step.at === 'choosing' ? step.fault : undefined
  const decision = (
    <>
      {/* Beside the button that was pressed: the top of the page may be out of sight. */}
      {fault && <Banner tone="danger" text={translate(fault)} testId="checkoutFault" />}
      <OrderTotal store={store} withParts={isWide} />
      <BrandButton text={translate('payments.panelView.reviewAndPay')} busy={isBusy} onSubmit={() => void store.review()} testId="reviewAndPay" />
    </>
  )
  // A deposit has an empty invoice list in the store, so the transfer banner never shows for it.
  const choice = (
    <>
      {invoices.some(({ state }) => state === 'wire') && (
        <Banner tone="warning" title={translate('unpaid.awaitingWirePay')} text={translate('payment.wireTransfer.awitingPayment')} testId="wireAwaited" />
      )}
      <FundsChoice store={store} />
      <MethodLists store={store} />
    </>
  )
  // On a narrow screen the order folds up above the methods, and the total with its button moves
  // to the foot of the sheet.
  if (!isWide) {
    return (
      <Sheet tall onGround title={translate('payments.panelView.checkOut')} onBack={onBack} onClose={onClose} foot={decision} testId="checkout">
        <FoldedOrder store={store} />
        {choice}
      </Sheet>
    )
  }
  return (
    <Sheet
      tall
      onGround
      width={CHECKOUT_WIDTH}
      title={translate('payments.panelView.checkOut')}
      onBack={onBack}
      onClose={onClose}
      beside={
        <>
          <ScrollView style={styles.order}>
            <OrderBeside store={store} />
          </ScrollView>
          <View style={styles.decision}>{decision}</View>
        </>
      }
      testId="checkout"
    >
      {choice}
    </Sheet>
  )
})

/**
 * `chooseFunds` can be handed over without a wrapper because the store binds its methods with
 * `autoBind`.
 */
const FundsChoice = observer(function FundsChoice({ store }: { store: CheckoutStore }) {
  const { methods, usesFunds, availableFunds, account: { currency } } = store
  // Nothing is offered before the modes are loaded, so the switch stays away until then. Loading
  // turns `usesFunds` off under the same two conditions, so a hidden switch is not left on.
  if (!methods.offersFunds || availableFunds <= 0) return null
  return (
    <Card style={styles.funds}>
      <ToggleSwitch
        label={translate('payments.panelView.availableFunds')}
        text={<Sentence variant="note" color="textMuted" text={translate('payments.panelView.useAvailableFundsUpto')} gaps={{ amount: { text: amounts.withCode(availableFunds, currency) } }} />}
        value={usesFunds}
        onChange={store.chooseFunds}
        testId="useFunds"
      />
    </Card>
  )
})

type Offer = OfferedMethods['fresh'][number]

/**
 * A stored method is chosen with one press. A new one or a transfer is only entered: `store.enter`
 * sets the entry, and `method` is set later through `choose`.
 */
const MethodLists = observer(function MethodLists({ store }: Pick<MethodChoiceProps, 'store'>) {
  const { methods, method } = store
  // The store judges an offer by the currency, the use of funds and the rest to pay. These are
  // read while drawing, so flipping the funds switch updates the rows at once.
  const obstacle = (offer: Offer | SavedOffer) => obstacleText(store.obstacleOf(offer))
  // A card, wallet or transfer that was chosen without being stored has no row among the saved
  // ones. It gets its own at the top, even when nothing is saved.
  const entered = method?.kind === 'saved' ? undefined : method
  return (
    <>
      <CardHeading text={translate('payments.checkout.method')} />
      {(methods.saved.length > 0 || entered) && (
        <Card lines>
          {entered && <MethodRow {...methodText(entered)} mark={<MethodMark code={codeOf(entered)} brand={brandOf(entered)} />} chosen testId="method_entered" />}
          {methods.saved.map((offer) => {
            const { pmtAcctType, mbrPmtMthdId, pmtAcctDtls } = offer.method
            const { title, note } = savedMethodText(offer)
            // An obstacle takes the place of the method's usual note, and the same value fades the
            // mark and blocks the press.
            const why = obstacle(offer)
            return (
              <MethodRow
                key={mbrPmtMthdId}
                title={title}
                note={why ?? note}
                mark={<MethodMark code={pmtAcctType} brand={pmtAcctDtls?.cardType} faded={Boolean(why)} />}
                chosen={method?.kind === 'saved' && method.offer.method.mbrPmtMthdId === mbrPmtMthdId}
                disabled={Boolean(why)}
                onPress={() => store.chooseSaved(offer)}
                testId={`method_${mbrPmtMthdId}`}
              />
            )
          })}
        </Card>
      )}
      <Card lines>
        {methods.fresh.map((offer) => {
          const why = obstacle(offer)
          // Both card codes are entered as a card; every other code in this list is entered as a
          // wallet.
          const isCard = offer.code === 'CRDCARD' || offer.code === 'DBTCARD'
          // With a `CRDCARD` entered, that card stands in the list above, so the `CRDCARD` row
          // here offers another card, while `DBTCARD` keeps its name.
          const isEntered = method?.kind === 'card' && method.code === offer.code
          return (
            <MethodRow
              key={offer.code}
              title={isEntered ? translate('payments.checkout.otherCard') : methodName(offer.code)}
              note={why}
              mark={<MethodMark code={offer.code} faded={Boolean(why)} />}
              disabled={Boolean(why)}
              onPress={() => store.enter({ kind: isCard ? 'card' : 'wallet', code: offer.code, isSecured: offer.isSecured })}
              testId={`method_${offer.code}`}
            />
          )
        })}
      </Card>
      {methods.wire && (
        <>
          <CardHeading text={translate('payments.checkout.otherMethods')} />
          <Card lines>
            <MethodRow
              title={translate('payments.checkout.wire')}
              note={obstacle(methods.wire)}
              mark={<MethodMark code="WIRE" faded={Boolean(obstacle(methods.wire))} />}
              disabled={Boolean(obstacle(methods.wire))}
              onPress={() => store.enter({ kind: 'wire', code: 'WIRE', isSecured: methods.wire!.isSecured })}
              testId="method_WIRE"
            />
          </Card>
        </>
      )}
    </>
  )
})

const { colors, spacing } = theme

/**
 * `order` takes the height that `decision` leaves, so a long order scrolls while the total and the
 * button stay in sight.
 */
const styles = StyleSheet.create({
  funds: { paddingVertical: spacing.xs },
  order: { flex: 1 },
  decision: { gap: spacing.ms, paddingTop: spacing.ms, paddingHorizontal: spacing.md, paddingBottom: spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
})
