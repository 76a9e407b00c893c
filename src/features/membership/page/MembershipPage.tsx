/*
 * Shows the signed-in member's membership and what can be done about it. `membershipFace` turns
 * the member into one of four cases, and each is drawn by a component or card of its own, which
 * gets its ways onward as callbacks. For a paid membership the saved payment methods decide what
 * is said about renewal and which way its button works; stopping it goes through a question and
 * `safeRequest`. Guests and paying members also get the refund row, which draws nothing unless
 * there is an offer.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { openLink } from '../../../platform/openLink'
import { secureMds } from '../../../services/secureMds'
import type { Navigator } from '../../../shell/Navigator'
import type { ScreenProps } from '../../../shell/screenProperties'
import type { Member } from '../../../state/appState'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { useAppState } from '../../../state/appStateStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { safeRequest } from '../../../state/requests/safeRequest'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { FormPage } from '../../../ui/form/FormPage'
import { IconButton } from '../../../ui/IconButton'
import { Sentence } from '../../../ui/Sentence'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { openTransferInstructions } from '../../payments/documents/openTransferInstructions'
import { TransferReference } from '../../payments/documents/WireTransfer'
import { fillText } from '../../../i18n/fillText'
import { labelled } from '../../../i18n/labelled'
import type { TextKey } from '../../../i18n/textKey'
import { lookForChange } from '../../payments/methods/lookForChange'
import { hasRenewal, methodTexts } from '../../payments/methods/savedMethodRecord'
import { useSavedMethods } from '../../payments/methods/useSavedMethods'
import { transferName } from '../../payments/methodName'
import { MembershipCard } from './MembershipCard'
import { membershipFace } from './membershipFace'
import { MembershipRefundSheet } from './MembershipRefundSheet'
import { useRefundOffer } from './useRefund'

const { translate } = i18n

/** Where the App Store lists what was bought in it. */
const STORE_PURCHASES = 'https://reportaproblem.apple.com'

/** The membership that a member holds, how long, and what can be done about it. */
export function MembershipPage({ navigator, isTablet }: ScreenProps<'MEMBERSHIP_PAYMENT'> & { isTablet?: boolean }) {
  // Without a user an empty member stands in, so the page can still be drawn; the number on the
  // guest's card is then an empty text.
  const member = useAppState((state) => state.auth.user) ?? {}
  const face = membershipFace(member)
  const upgrade = () => navigator.push('UPGRADE_MEMBERSHIP')
  const register = () => navigator.push('REGISTRATION_NEW', { fromMembership: true })
  // Beside the menu of the account the page stays, and shows what has become of the membership.
  const leave = isTablet ? undefined : () => navigator.pop()
  return <FormPage testId="membershipPage">{drawFace()}</FormPage>

  // Used by the return above, which works because a function declaration is hoisted and the
  // constants it needs are set by then. Checking `face.is` also narrows the type: `hasTransfer`,
  // `isRegistering` and `nameKey` can be read only in their own case.
  function drawFace(): ReactNode {
    switch (face.is) {
      case 'digital':
        // Whoever is still registering has to go on with the registration; the others go to the
        // upgrade.
        return <DigitalMembership onUpgrade={face.isRegistering ? register : upgrade} />
      case 'unfinished':
        return <UnfinishedMembership hasTransfer={face.hasTransfer} onGoOn={register} />
      case 'guest':
        return (
          <>
            <MembershipCard
              title={translate('membership.guest')}
              buttons={<BrandButton text={translate('sidebar.upgradeMembership')} onSubmit={upgrade} testId="upgradeMembership" />}
            >
              <Text>{labelled(translate('global.memberNumber'), member.memberId ?? '')}</Text>
            </MembershipCard>
            <RefundMembership details={member.details} leave={leave} />
          </>
        )
      case 'member':
        return <PaidMembership nameKey={face.nameKey} member={member} navigator={navigator} leave={leave} />
    }
  }
}

/**
 * The address is shown without its scheme but opened in full. The banner below leads to whichever
 * page the caller has chosen for going on.
 */
const DigitalMembership = ({ onUpgrade }: { onUpgrade: () => void }) => (
  <>
    <MembershipCard title={fillText('membership.named', { name: translate('membership.digital') })}>
      <Sentence
        text={translate('membership.digital.purchaseHistoryMessage')}
        gaps={{ address: { text: STORE_PURCHASES.replace('https://', ''), onPress: () => void openLink(STORE_PURCHASES) } }}
      />
    </MembershipCard>
    <Banner text={translate('membership.digital.upgradeMessage')} onPress={onUpgrade} testId="upgradeDigital" />
  </>
)

/** What is missing, and the number of a transfer that is on its way. */
function UnfinishedMembership({ hasTransfer, onGoOn }: { hasTransfer: boolean; onGoOn: () => void }) {
  const title = translate('sidebar.completeRegistration')
  // Without a transfer the only way on is the registration. With one, the card below shows its
  // reference and offers two ways: the instructions for the transfer, or the registration again to
  // pay otherwise.
  if (!hasTransfer) {
    return (
      <MembershipCard title={title} testId="completeRegistration">
        <Sentence
          text={translate('payment.completeRegistrationText2')}
          gaps={{ clickHere: { text: translate('clickHere'), onPress: onGoOn, isStrong: true, testId: 'goOnRegistering' } }}
        />
      </MembershipCard>
    )
  }
  // Used for the title and inside the sentence, so both call the transfer the same. `fillText`
  // puts the name in, while `here` and `clickHere` are gaps that `Sentence` makes pressable.
  const paymentTransfer = transferName()
  return (
    <MembershipCard title={title} testId="completeRegistration">
      <TransferReference title={paymentTransfer} />
      <Text color="textMuted">{translate('payment.uploadedDocuments').trim()}</Text>
      <Sentence
        color="textMuted"
        text={fillText('payment.payWithOtherMethods', { paymentTransfer })}
        gaps={{
          here: { text: translate('here'), onPress: openTransferInstructions },
          clickHere: { text: translate('clickHere').toLowerCase(), onPress: onGoOn, testId: 'payOtherwise' },
        }}
      />
    </MembershipCard>
  )
}

/** A day stays the same day wherever it is read. */
const renewalDay = (dueDate: string) => dateTimeUtils.getDateFromSOLRByFormat(dueDate.slice(0, 10), 'LL')

interface PaidMembershipProps extends Pick<RefundMembershipProps, 'leave'> {
  nameKey: TextKey
  member: Member
  navigator: Navigator
}

/**
 * One answer, `renews`, picks the extra button for the methods, the label and action of the
 * renewal button, and the sentence about the due date, so that these agree with one another.
 */
function PaidMembership({ nameKey, member: { details }, navigator, leave }: PaidMembershipProps) {
  const { hasMembershipLevels, saysAutoRenewal } = useAppState((state) => state.siteConfig)
  const { data: methods, isPending } = useSavedMethods()
  const [isChanging, setChanging] = useState(false)
  // Where the methods cannot be read, the account knows at least whether one of them will be charged.
  const renews = methods ? hasRenewal(methods) : details?.membershipAutoPaySubscription
  // Undefined when the methods could not be read or none is the default; the sentence then speaks
  // of a saved method in general.
  const method = methods?.find(({ defaultPaymentMethod }) => defaultPaymentMethod)
  const dueDate = details?.membershipRenewDueDate
  // Without a due date `day` is falsy, and the whole sentence about renewal is left out.
  const day = dueDate && { text: renewalDay(dueDate) }

  // Only a list known to be empty leads straight to adding a method. One that could not be read is
  // `undefined`, not of length 0, and opens the page of methods.
  const openMethods = () => (methods?.length === 0 ? navigator.push('ADD_PAYMENT_METHOD') : navigator.push('PAYMENT_METHODS'))
  /** The method that is to pay stands open, with the switch. */
  const startRenewal = () => (methods?.length === 0 ? navigator.push('ADD_PAYMENT_METHOD') : navigator.push('PAYMENT_METHODS', { opensDefault: true }))

  // Runs only after the member has agreed in `askToStop`. The button stays busy from here until
  // the outcome is known.
  async function stopRenewal() {
    setChanging(true)
    const outcome = await safeRequest({
      kind: 'automaticRenewal',
      subject: 'membership:renewal',
      isStillWanted: 'harmless',
      send: () => secureMds.postSubscriptions({ subscriptionPreferenceCode: 'MEMBERSHIP_AUTO_PAY', subscriptionStatus: false }),
      // The change looked for is that `hasRenewal` no longer holds, the same test that decides
      // `renews` above.
      readAgain: (first) => lookForChange(first, (now) => !hasRenewal(now)),
    })
    setChanging(false)
    // After 'unknown' the renewal may have been stopped all the same, so its text differs from
    // that of a refusal. With any other result, or no outcome, nothing is shown.
    if (outcome?.result === 'refused') snackbarStore.showError(translate('membership.autoPay.failed'))
    if (outcome?.result === 'unknown') snackbarStore.showError(translate('registration.noAnswer'))
  }

  // Only stopping is asked about first. Starting merely opens a page on which the member still has
  // to act.
  const askToStop = () =>
    showAlert(translate('membership.autoPay.alertHeader'), translate('membership.autoPay.alertText'), [
      { text: translate('global.cancel'), style: 'cancel' },
      { text: translate('global.continue'), onPress: () => void stopRenewal() },
    ])

  // Until the methods have been read or have failed, `renews` would rest on the account alone, and
  // the buttons could change under the finger. This return has to stay below the hooks, which must
  // run in the same order at each drawing.
  if (isPending) return <BusyWheel style={styles.busy} />
  // The label's key is put together from two parts: with renewal on and `saysAutoRenewal` set it
  // is 'payment.disableAutopayUK', with neither it is 'payment.enableAutopay'. All four
  // combinations need a text.
  return (
    <>
      <MembershipCard
        title={hasMembershipLevels ? fillText('membership.named', { name: translate(nameKey) }) : translate('membership.Membership')}
        buttons={
          <>
            {renews && <BrandButton text={translate('settings.paymentMethods')} onSubmit={openMethods} testId="managePayments" />}
            <BrandButton
              kind={renews ? 'quiet' : 'main'}
              text={translate(`payment.${renews ? 'disable' : 'enable'}Autopay${saysAutoRenewal ? 'UK' : ''}`)}
              busy={isChanging}
              onSubmit={renews ? askToStop : startRenewal}
              testId="automaticRenewal"
            />
          </>
        }
      >
        {day && (
          <Sentence
            text={translate(renews ? 'payment.membershipRenewMessage' : 'payment.membershipInvoice')}
            gaps={{ day, method: { text: method ? methodTexts(method).title : translate('membership.autoPay.savedMethod') } }}
            testID="renewal"
          />
        )}
      </MembershipCard>
      <RefundMembership details={details} leave={leave} />
    </>
  )
}

interface RefundMembershipProps extends Pick<Member, 'details'> {
  /** After the request. */
  leave?: () => void
}

/** Soon after paying a member can give the membership back, whatever it is called. */
function RefundMembership({ details, leave }: RefundMembershipProps) {
  const { data: refund } = useRefundOffer()
  const [isRefunding, setRefunding] = useState(false)
  // `refund` is also missing while the offer is being read or when reading failed, so the row
  // appears only once an offer is there.
  if (!refund) return null

  // Serves the button and the sheet's `onClose` alike, so opening and closing both pass the
  // logging. A member without a communication number is logged with an empty text, not with the
  // word 'undefined'.
  function toggle() {
    analyticsUtils.logEventToGoogleAnalytics(
      'MEMBERSHIP_PAYMENT', { fromScreenForAnalytics: 'refundMembership' }, { comm_id: String(details?.phyAddrCommunicationId ?? '') },
    )
    setRefunding(!isRefunding)
  }
  // Closes the sheet before leaving, because beside the menu there is no `leave`: the page stays,
  // and the sheet would stay open with it.
  function onSent() {
    setRefunding(false)
    leave?.()
  }
  // `leave` decides the looks as well: where it is missing, the page stands beside the menu, and
  // the row moves to the left edge with a small button.
  return (
    <>
      <View style={[styles.refund, !leave && styles.atEdge]}>
        <BrandButton kind="plain" small={!leave} text={translate('payment.refundMembership')} onSubmit={toggle} customContainerStyles={leave ? styles.ask : styles.askAtEdge} testId="refundMembership" />
        <IconButton
          icon="info"
          size={16}
          color={theme.colors.textDisabled}
          style={leave ? styles.why : styles.whyAtEdge}
          label={labelled(translate('lotdetails.lotInfo.moreInformation'), translate('payment.refundMembership'))}
          onPress={() => showAlert('', translate('membership.refund.toolTipMes'), [{ text: translate('global.ok') }])}
        />
      </View>
      {isRefunding && <MembershipRefundSheet offer={refund} onClose={toggle} onSent={onSent} />}
    </>
  )
}

/**
 * The button gives up its right padding in both forms, and the negative margins draw the sign
 * closer still: by 2 in the centred row, by 10 at the edge. `ask` and `why` belong together, as do
 * `askAtEdge` and `whyAtEdge`.
 */
const styles = StyleSheet.create({
  busy: { minHeight: 200 },
  refund: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  // Where the page stands beside the menu.
  atEdge: { justifyContent: 'flex-start' },
  ask: { paddingLeft: 14, paddingRight: 0 },
  askAtEdge: { paddingHorizontal: 0 },
  // The sign stands close to its word, though a finger needs more room.
  why: { marginLeft: -2 },
  whyAtEdge: { marginLeft: -10 },
})
