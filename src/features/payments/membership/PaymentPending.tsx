/*
 * Two pages for a payment that is not finished: one whose outcome is unknown, and a bank transfer
 * that the member has yet to make. Neither page settles anything itself. The first reads its sum
 * from the kept note and hands a retry to the store, whose step keeps the button busy; the second
 * shows a reference and leaves both ways on to its callbacks.
 */
import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { FormPage } from '../../../ui/form/FormPage'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import { Sentence } from '../../../ui/Sentence'
import { Text } from '../../../ui/Text'
import { amounts } from '../amounts'
import { fillText } from '../../../i18n/fillText'
import { openTransferInstructions } from '../documents/openTransferInstructions'
import type { BegunTransfer, MembershipPaymentStore } from './MembershipPaymentStore'
import { MembershipSum } from './MembershipSum'
import type { MembershipNote } from './membershipTruth'
import { transferName } from '../methodName'

const { translate } = i18n

interface UnknownPaymentProps {
  store: MembershipPaymentStore
  /**
   * Its `total` is in cents already. `again` may be missing, since it goes with the member's
   * session; then the button offers to look again instead of to try again, and the promise of a
   * single charge is left out.
   */
  sent: MembershipNote
  /** For a member, who can come back to it; whoever registers has no other way on than this payment. */
  onLeave?: () => void
}

/** Nobody knows whether the money was taken. */
export const UnknownPayment = observer(function UnknownPayment({ store, sent: { total, again }, onLeave }: UnknownPaymentProps) {
  // With a way to leave, leaving is the main button and the retry turns quiet. Without one, `kind`
  // is undefined and the retry is the main button.
  const foot = (
    <>
      {onLeave && <BrandButton commits text={translate('registration.returnToDashboard')} onSubmit={onLeave} testId="leaveUnknown" />}
      <BrandButton
        commits
        kind={onLeave && 'quiet'}
        text={translate(again ? 'epay.tryAgain' : 'payments.checkout.lookAgain')}
        busy={store.step.at === 'paying'}
        onSubmit={() => void store.tryAgain()}
        testId="tryAgain"
      />
    </>
  )
  return (
    <FormPage hasNoCards foot={foot} testId="unknownPayment">
      <Outcome kind="unknown" title={translate('payments.checkout.unknown')} text={translate('payments.checkout.unknownText')} />
      <Card outlined>
        <Money total={{ label: translate('global.total'), amount: amounts.withCode(total, store.currency, true) }} />
      </Card>
      {again && <Banner icon="shield" text={translate('payments.checkout.chargedOnce')} />}
    </FormPage>
  )
})

interface TransferBegunProps {
  transfer: BegunTransfer
  /** Nothing else is asked of the member. */
  isSettled: boolean
  /**
   * Called by the main button under either wording: `isSettled` changes what the button says, not
   * what it does.
   */
  onContinue: () => void
  onOtherMethod: () => void
}

/** The member sends the money from the bank, under this number. */
export function TransferBegun({ transfer: { reference, product }, isSettled, onContinue, onOtherMethod }: TransferBegunProps) {
  // One wording, taken from the site's settings, fills the three texts below, so the page doesn't
  // mix two names for a transfer.
  const paymentTransfer = transferName()
  // A transfer may come without its `product`; the foot then has the buttons but no sum.
  const foot = (
    <>
      {product && <MembershipSum price={product} />}
      <BrandButton commits text={translate(isSettled ? 'registration.returnToDashboard' : 'global.continue')} onSubmit={onContinue} testId="transferDone" />
      <BrandButton kind="quiet" text={translate('payment.useDifferentMethod')} commits onSubmit={onOtherMethod} testId="otherMethods" />
    </>
  )
  // The reference is selectable so that the member can copy it into the bank's form.
  return (
    <FormPage foot={foot} testId="transferBegun">
      <Card>
        <Text>{fillText('payment.transferReference', { paymentTransfer })}</Text>
        <Text variant="heading" selectable testID="transferReference">
          {reference}
        </Text>
        <Text variant="small" color="textMuted">
          {fillText('payment.wireTransfer.text4', { paymentTransfer })}
        </Text>
        <Sentence
          variant="small"
          text={fillText('payment.viewBankTransferInstructions', { paymentTransfer })}
          gaps={{ here: { text: translate('here'), onPress: openTransferInstructions, testId: 'transferInstructions' } }}
        />
      </Card>
    </FormPage>
  )
}
