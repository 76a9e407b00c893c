import { observer } from 'mobx-react-lite'
import { useEffect, useRef, type ReactNode } from 'react'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { sentNotes } from '../../../state/requests/sentNotes'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { FormPage } from '../../../ui/form/FormPage'
import { askAboutEarlier } from '../../payments/checkout/askWhetherToPay'
import type { MembershipNote } from '../../payments/membership/membershipTruth'
import type { MembershipOffer } from '../choice/membershipOffers'
import type { MembershipOrder } from '../choice/MembershipOrder'
import { digitalPurchases, type Buyer, type OpenPurchase, type PurchaseEnd } from './DigitalPurchases'

const { translate } = i18n

interface DigitalPaymentProps {
  order: MembershipOrder
  offer: MembershipOffer
  storeId: string
  /** Whoever registers and cannot sign in yet. */
  applicant?: Buyer
  choice: ReactNode
  onEnd: (end: PurchaseEnd) => void
}

/** What stays on the page until it is settled. */
const OPEN_PURCHASES: Record<OpenPurchase, TextKey> = { waiting: 'membership.digital.waiting', notRecorded: 'membership.digital.notRecorded' }

/** A card may have paid for a membership before, and nobody knows yet. */
async function mayPay(): Promise<boolean> {
  const [earlier] = await sentNotes.read<MembershipNote>('membership')
  return !earlier || askAboutEarlier({ amount: earlier.facts.total, currency: earlier.facts.currency })
}

/** The App Store asks for the money itself: the choice of the membership is all that is left to the application. */
export const DigitalPayment = observer(function DigitalPayment({ order, offer, storeId, applicant, choice, onEnd }: DigitalPaymentProps) {
  const isGone = useRef(false)
  useEffect(() => {
    isGone.current = false
    return () => void (isGone.current = true)
  }, [])

  async function buy() {
    order.payInStore(true)
    const end = (await mayPay()) ? await digitalPurchases.buy(storeId, applicant) : undefined
    order.payInStore(false)
    if (!end) return
    if (end === 'bought' && isGone.current) snackbarStore.showSuccess(translate('membership.digital.recorded'))
    onEnd(end)
    if (end === 'bought') return
    const { openPurchase } = order
    if (openPurchase && isGone.current) snackbarStore.showWarningMessage(translate(OPEN_PURCHASES[openPurchase]))
    if (!openPurchase) snackbarStore.showError(translate(end === 'cancelled' ? 'payment.error.userCancellation' : 'payment.error.processingError'))
  }

  return (
    <FormPage
      testId="membershipChoice"
      foot={
        <>
          {order.openPurchase && <Banner text={translate(OPEN_PURCHASES[order.openPurchase])} testId="openPurchase" />}
          <BrandButton commits text={fillText('payment.payWithApple', { amount: offer.price })} busy={order.isInStore} onSubmit={() => void buy()} testId="buyDigital" />
        </>
      }
    >
      {choice}
    </FormPage>
  )
})
