import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { MembershipProduct } from '../../../services/membershipPayments'
import { useAppState } from '../../../state/appStateStore'
import { unansweredRequests } from '../../../state/requests/unansweredRequests'
import { BusyWheel } from '../../../ui/BusyWheel'
import { Foot } from '../../../ui/Foot'
import { FormPage } from '../../../ui/form/FormPage'
import { useRoomWidth } from '../../../ui/roomWidth'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { CardConfirmation } from '../methods/CardConfirmation'
import { useSavedMethods } from '../methods/useSavedMethods'
import { MembershipPaymentStore, type MembershipPaid, type PaymentMemory } from './MembershipPaymentStore'
import { MembershipSum } from './MembershipSum'
import type { MembershipState } from './membershipTruth'
import { TransferBegun, UnknownPayment } from './PaymentPending'
import { usePaymentForm } from './usePaymentForm'
import { usePromoCode } from './usePromoCode'

export interface MembershipPaymentProps {
  /** A first membership, or another one of a member: an upgrade or a renewal. */
  purpose: 'buy' | 'upgrade'
  /** What is paid for, as the pricing lists it. With another one the price changes, and what was entered stays. */
  product: MembershipProduct
  /** The member has this one already. */
  isRenewal?: boolean
  /** Of the registration, as long as its applicant cannot sign in. */
  referenceId?: string
  /** The membership for which the product was offered. */
  before?: MembershipState
  order: PaymentMemory & {
    /** From the press that pays until the end of the payment is known, the membership must not be bought in another way. */
    noteUnderWay: (isUnderWay: boolean) => void
  }
  /** The choice of the membership, which wide screens show beside the payment. On phones it is a page of its own. */
  choice?: ReactNode
  /** That page lies over this one. */
  isCovered?: boolean
  /** Comes once. The account and its alerts have been read again by then. */
  onPaid: (paid: MembershipPaid) => void
  /** For a member who has begun a transfer and has nothing else to tell. */
  onDashboard: () => void
}

/** From this width on choosing and paying stand side by side. */
const WIDE = 900

/** Fills a page: how the membership is paid for, over a foot with the sum and the button that pays it. */
export const MembershipPayment = observer(function MembershipPayment({ order, purpose, product, isRenewal, referenceId, before, choice, isCovered, onPaid, onDashboard }: MembershipPaymentProps) {
  const isMember = useAppState((state) => Boolean(state.auth.user?.isAuthenticated))
  const hasAddress = useAppState((state) => Boolean(state.auth.user?.details?.phyAddrCommunicationId))
  const [store] = useState(() => new MembershipPaymentStore({ purpose, product, referenceId, before }, order))
  const { data: saved, isPending } = useSavedMethods()
  const isWide = useRoomWidth() >= WIDE && Boolean(choice)
  const isOpen = useRef(false)
  const isReady = !isMember || !isPending

  useEffect(() => store.show(isCovered ? 'covered' : 'shown'), [store, isCovered])
  useEffect(() => () => store.show('gone'), [store])
  useEffect(() => unansweredRequests.tellOn(store.hear), [store])
  useEffect(() => store.sell({ purpose, product, referenceId, before }), [store, purpose, product, referenceId, before])
  useEffect(() => {
    if (!isReady) return
    if (isOpen.current) return saved && store.dropRemoved(saved)
    isOpen.current = true
    void store.open(saved ?? [])
  }, [store, isReady, saved])

  const { step } = store
  const { content, wallet, fault, button, isUnderWay } = usePaymentForm(store, isRenewal)
  const promoCode = usePromoCode(store)
  useEffect(() => order.noteUnderWay(isUnderWay), [order, isUnderWay])
  useEffect(() => {
    if (step.at === 'paid') onPaid(step.paid)
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- told once, though the host may hand over another function
  }, [step])

  if (!isReady) return <BusyWheel style={styles.page} />
  if (store.inDoubt) return <UnknownPayment store={store} sent={store.inDoubt.facts} onLeave={isMember ? onDashboard : undefined} />
  if (step.at === 'transfer') {
    const { reference, product: { productCode } = product } = step.transfer
    const goOn = () => onPaid({ productCode, method: 'WIRE', renews: false, isKept: false, transferReference: reference })
    return <TransferBegun transfer={step.transfer} isSettled={isMember && hasAddress} onContinue={isMember && hasAddress ? onDashboard : goOn} onOtherMethod={() => store.choose({ code: 'CRDCARD' })} />
  }

  const promo = !store.isTransfer && promoCode
  const page = isWide ? (
    <View style={styles.page} testID="membershipPayment">
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sides}>
        <View style={styles.choice}>
          {choice}
          {promo}
        </View>
        <View style={styles.payment}>
          <Text variant="title" heading={2}>
            {i18n.translate('payment.payment')}
          </Text>
          {content}
        </View>
      </ScrollView>
      <Foot wide>
        {fault}
        <View style={styles.foot}>
          <MembershipSum price={store.due} inLine />
          {button}
        </View>
      </Foot>
    </View>
  ) : (
    <FormPage
      sum={
        <>
          {fault}
          <MembershipSum price={store.due} />
        </>
      }
      foot={button}
      testId="membershipPayment"
    >
      {content}
      {promo}
    </FormPage>
  )
  return (
    <>
      {page}
      {/* What wallet and bank ask goes on while a tablet is turned. */}
      {wallet}
      {step.at === 'asking' && <CardConfirmation onEnd={(answer) => void store.confirm(answer)} />}
    </>
  )
})

const { colors, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  sides: { flexDirection: 'row', gap: spacing.lg, paddingVertical: spacing.md, paddingHorizontal: spacing.xl },
  choice: { flex: 3, gap: spacing.md },
  payment: { flex: 2, gap: spacing.ms },
  foot: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, paddingHorizontal: spacing.md },
})
