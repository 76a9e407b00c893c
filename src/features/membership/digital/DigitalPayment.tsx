import { observer } from 'mobx-react-lite'
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch } from '../../../state/appStateStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { sentNotes } from '../../../state/requests/sentNotes'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { FormPage } from '../../../ui/form/FormPage'
import { askAboutEarlier } from '../../payments/checkout/askWhetherToPay'
import type { MembershipPaymentProps } from '../../payments/membership/MembershipPayment'
import type { MembershipNote } from '../../payments/membership/membershipTruth'
import type { MembershipOffer } from '../choice/membershipOffers'
import type { MembershipOrder } from '../choice/MembershipOrder'
import { digitalPurchases, type Buyer, type PurchaseEnd } from './DigitalPurchases'

const { translate } = i18n

interface DigitalPaymentProps extends Pick<MembershipPaymentProps, 'onPaid'> {
  order: MembershipOrder
  offer: MembershipOffer
  storeId: string
  /** Whoever registers and cannot sign in yet. */
  applicant?: Buyer
  choice: ReactNode
}

/** What stays on the page until it is settled. */
const OPEN_ENDS: Partial<Record<PurchaseEnd, TextKey>> = { waiting: 'membership.digital.waiting', notRecorded: 'membership.digital.notRecorded' }

/** A card may have paid for a membership before, and nobody knows yet. */
async function mayPay(): Promise<boolean> {
  const [earlier] = await sentNotes.read<MembershipNote>('membership')
  return !earlier || askAboutEarlier({ amount: earlier.facts.total, currency: earlier.facts.currency })
}

/** The App Store asks for the money itself: the choice of the membership is all that is left to the application. */
export const DigitalPayment = observer(function DigitalPayment({ order, offer, storeId, applicant, choice, onPaid }: DigitalPaymentProps) {
  const dispatch = useAppDispatch()
  const [openEnd, setOpenEnd] = useState<TextKey>()
  const [isBusy, setBusy] = useState(false)
  const isGone = useRef(false)
  useEffect(() => {
    isGone.current = false
    return () => void (isGone.current = true)
  }, [])

  function endPaid() {
    dispatch(trackingActions.trackDigitalMembershipPurchase(offer.product.totalPrice))
    onPaid({ productCode: offer.product.productCode, method: 'APPSTORE', renews: true, isKept: false })
  }
  const onRecorded = useEffectEvent(endPaid)
  useEffect(() => (openEnd ? digitalPurchases.awaitRecord(storeId, () => onRecorded()) : undefined), [openEnd, storeId])

  async function buy() {
    order.payInStore(true)
    setBusy(true)
    const end = (await mayPay()) ? await digitalPurchases.buy(storeId, applicant) : undefined
    setBusy(false)
    // What is charged already stays chosen until it is on record.
    order.payInStore(end === 'notRecorded' || (!end && openEnd === OPEN_ENDS.notRecorded))
    if (!end) return
    if (end === 'bought') {
      if (isGone.current) snackbarStore.showSuccess(translate('membership.digital.recorded'))
      return endPaid()
    }
    const open = OPEN_ENDS[end]
    setOpenEnd(open)
    if (open && isGone.current) snackbarStore.showWarningMessage(translate(open))
    if (!open) snackbarStore.showError(translate(end === 'cancelled' ? 'payment.error.userCancellation' : 'payment.error.processingError'))
  }

  return (
    <FormPage
      testId="membershipChoice"
      foot={
        <>
          {openEnd && <Banner text={translate(openEnd)} testId="openPurchase" />}
          <BrandButton commits text={fillText('payment.payWithApple', { amount: offer.price })} busy={isBusy} onSubmit={() => void buy()} testId="buyDigital" />
        </>
      }
    >
      {choice}
    </FormPage>
  )
})
