/*
 * Draws the form on which the App Store's membership is bought, around a choice that the caller
 * passes in. A press on the buy button goes through a question about an earlier card payment to
 * `digitalPurchases.buy`, while the shared order is marked as being in the store. Restoring keeps
 * a flag of its own, and each button is disabled while the other's work runs. How a purchase ends
 * is not read from `buy`: what stays open comes back as `order.openPurchase` and is shown in the
 * foot.
 */
import { observer } from 'mobx-react-lite'
import { useState, type ReactNode } from 'react'
import { countText } from '../../../i18n/countText'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { CountedText } from '../../../i18n/textKey'
import type { StoreTerm } from '../../../platform/appStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { sentNotes } from '../../../state/requests/sentNotes'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { FormPage } from '../../../ui/form/FormPage'
import { Text } from '../../../ui/Text'
import { askAboutEarlier } from '../../payments/checkout/askWhetherToPay'
import type { MembershipNote } from '../../payments/membership/membershipTruth'
import type { MembershipOrder } from '../choice/MembershipOrder'
import { TERMS_PAGES, TermsSentence } from '../registration/TermsSentence'
import { digitalPurchases, OPEN_PURCHASES } from './DigitalPurchases'
import type { DigitalMembership } from './useDigitalMembership'

const { translate } = i18n

interface DigitalPaymentProps {
  order: MembershipOrder
  /** Missing while nobody tells what the store asks: then what it has taken before is all that there is to say. */
  digital?: DigitalMembership
  /** "$49.99" */
  price?: string
  choice: ReactNode
}

/**
 * The `Record` covers each unit of `StoreTerm`, so a new unit does not compile until it has a
 * text.
 */
const UNITS: Record<StoreTerm['unit'], CountedText> = {
  day: 'membership.digital.days', week: 'membership.digital.weeks', month: 'membership.digital.months', year: 'membership.digital.years',
}

/** A card may have paid for a membership before, and nobody knows yet. */
async function mayPay(): Promise<boolean> {
  // Without a note of an earlier payment the answer is true at once; with one, the question names
  // that payment's amount and currency.
  const [earlier] = await sentNotes.read<MembershipNote>('membership')
  return !earlier || askAboutEarlier({ amount: earlier.facts.total, currency: earlier.facts.currency })
}

/** The App Store asks for the money itself: the choice of the membership is all that is left to the application. */
export const DigitalPayment = observer(function DigitalPayment({ order, digital, price = '', choice }: DigitalPaymentProps) {
  const [isRestoring, setRestoring] = useState(false)

  async function buy(storeId: string) {
    if (order.isInStore) return
    // Marked before the first await, so that a second press during the question is turned away
    // above.
    order.payInStore(true)
    if (await mayPay()) await digitalPurchases.buy(storeId)
    order.payInStore(false)
  }

  async function restore() {
    setRestoring(true)
    // 'found' needs no message here, for the attending page has heard the end through `onEnd`.
    // `undefined` stays silent too: there is no store, no buyer, or another buyer by now.
    const found = await digitalPurchases.restore()
    setRestoring(false)
    if (found === 'nothing') snackbarStore.showGeneralMessage(translate('membership.digital.nothingToRestore'))
    if (found === 'failed') snackbarStore.showError(translate('membership.digital.restoreFailed'))
  }

  const { openPurchase, isInStore } = order
  const term = digital?.term
  return (
    <FormPage
      testId="membershipChoice"
      foot={
        <>
          {openPurchase && <Banner text={translate(OPEN_PURCHASES[openPurchase])} testId="openPurchase" />}
          {digital && (
            <BrandButton commits text={fillText('payment.payWithApple', { amount: price })} busy={isInStore} disabled={isRestoring} onSubmit={() => void buy(digital.storeId)} testId="buyDigital" />
          )}
        </>
      }
    >
      {choice}
      {term && <Text variant="small">{fillText('membership.digital.term', { term: countText(UNITS[term.unit], term.count), price })}</Text>}
      <TermsSentence text={TERMS_PAGES} />
      <BrandButton kind="quiet" onGround text={translate('membership.digital.restore')} busy={isRestoring} disabled={isInStore} onSubmit={() => void restore()} testId="restorePurchases" />
    </FormPage>
  )
})
