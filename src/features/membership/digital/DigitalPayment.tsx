import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState, type ReactNode } from 'react'
import { countText } from '../../../i18n/countText'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { CountedText, TextKey } from '../../../i18n/textKey'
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
import { digitalPurchases, type Buyer, type OpenPurchase, type PurchaseEnd } from './DigitalPurchases'
import type { DigitalMembership } from './useDigitalMembership'

const { translate } = i18n

interface DigitalPaymentProps {
  order: MembershipOrder
  /** Missing while nobody tells what the store asks: then what it has taken before is all that there is to say. */
  digital?: DigitalMembership
  /** "$49.99" */
  price?: string
  /** Whoever registers and cannot sign in yet. */
  applicant?: Buyer
  choice: ReactNode
  onEnd: (end: PurchaseEnd) => void
}

/** What stays on the page until it is settled. */
const OPEN_PURCHASES: Record<OpenPurchase, TextKey> = { waiting: 'membership.digital.waiting', notRecorded: 'membership.digital.notRecorded' }

/** Of an end that leaves all as it was. */
const FAILURES: Partial<Record<PurchaseEnd, TextKey>> = {
  cancelled: 'payment.error.userCancellation', owned: 'membership.digital.owned', unread: 'payment.error.billingServiceFailed',
}

const UNITS: Record<StoreTerm['unit'], CountedText> = {
  day: 'membership.digital.days', week: 'membership.digital.weeks', month: 'membership.digital.months', year: 'membership.digital.years',
}

/** A card may have paid for a membership before, and nobody knows yet. */
async function mayPay(): Promise<boolean> {
  const [earlier] = await sentNotes.read<MembershipNote>('membership')
  return !earlier || askAboutEarlier({ amount: earlier.facts.total, currency: earlier.facts.currency })
}

/** The App Store asks for the money itself: the choice of the membership is all that is left to the application. */
export const DigitalPayment = observer(function DigitalPayment({ order, digital, price = '', applicant, choice, onEnd }: DigitalPaymentProps) {
  const isGone = useRef(false)
  const [isRestoring, setRestoring] = useState(false)
  useEffect(() => {
    isGone.current = false
    return () => void (isGone.current = true)
  }, [])

  async function buy(storeId: string) {
    if (order.isInStore) return
    order.payInStore(true)
    const end = (await mayPay()) ? await digitalPurchases.buy(storeId, applicant) : undefined
    order.payInStore(false)
    if (!end) return
    if (end === 'bought' && isGone.current) snackbarStore.showSuccess(translate('membership.digital.recorded'))
    onEnd(end)
    if (end === 'bought' || end === 'paidElsewhere') return
    if (end !== 'waiting' && end !== 'notRecorded') snackbarStore.showError(translate(FAILURES[end] ?? 'payment.error.processingError'))
    else if (isGone.current) snackbarStore.showWarningMessage(translate(OPEN_PURCHASES[end]))
  }

  async function restore() {
    setRestoring(true)
    const found = await digitalPurchases.restore(applicant)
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
