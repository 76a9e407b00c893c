/*
 * Leads somebody through registration or upgrade and decides what back, close and the last button
 * do. RegistrationNew ties the screen to the account it was opened with; Registration owns the
 * store, the account answers and the upload queue. The store moves its step on when a step's page
 * reports back, and drawStep draws the page that belongs to it. An applicant still has to set a
 * password at the end, and is signed in with it.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { showAlert } from '../../../platform/alert'
import type { SignIn } from '../../../services/secureMds'
import { MembersOnly } from '../../../shell/MembersOnly'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { accountId } from '../../../state/member/accountId'
import { AuthActions } from '../../../state/member/authActions'
import { authStore } from '../../../state/member/authStore'
import { earlierSignIn } from '../../../state/member/earlierSignIn'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import { FormPage } from '../../../ui/form/FormPage'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { StepIndicator } from '../../../ui/StepIndicator'
import { theme } from '../../../ui/theme'
import { IdentityCheck } from '../../documents/identity/IdentityCheck'
import type { IdentityFrameProps } from '../../documents/identity/IdentityFrame'
import type { IdentityResult } from '../../documents/identity/IdentityStore'
import { useUploadQueue } from '../../documents/useUploadQueue'
import { BuyMembership } from '../choice/BuyMembership'
import { membershipProduct } from '../membershipProduct'
import { NO_ACCOUNT, type AccountAnswers } from './accountAnswers'
import { AccountStep } from './AccountStep'
import { ClosingPage } from './ClosingPage'
import { closingWords } from './closingWords'
import { CreatePassword } from './CreatePassword'
import type { RegistrationStep } from './firstStep'
import { InformationStep } from './InformationStep'
import { RegistrationStore } from './RegistrationStore'

interface RegistrationOpening {
  /** Where the newcomer comes from; whoever is a member goes back to the first screen from some of them. */
  fromSignIn?: boolean
  fromLotDetails?: boolean
  fromMembership?: boolean
  fromMyDocuments?: boolean
}

/**
 * Merges the three routes into the shared interface, which is how ScreenProps knows the properties
 * of each. It exists for the type checker and leaves nothing at run time.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    REGISTRATION_NEW: RegistrationOpening
    REGISTRATION_NEW_2: RegistrationOpening
    REGISTRATION_NEW_MODAL: RegistrationOpening
  }
}

const { translate } = i18n

/**
 * Matched with STEP_NAMES by position, so both lists must keep the same order: 'membership' is
 * index 1 and shows the second name. Steps that are not listed, such as 'identity' or 'done', have
 * no indicator.
 */
const STEPS: readonly RegistrationStep[] = ['account', 'membership', 'information']
const STEP_NAMES: readonly TextKey[] = ['registration.registration', 'registration.membership', 'registration.yourInformation']

/**
 * Defined outside the component on purpose: created inside, it would be a new component type with
 * each drawing, and React would mount the identity check afresh.
 */
const IdentityPage = ({ title, children, foot }: IdentityFrameProps) => (
  <FormPage title={title} foot={foot} testId="identityStep">
    {children}
  </FormPage>
)

type RegistrationProps = ScreenProps<'REGISTRATION_NEW' | 'REGISTRATION_NEW_2' | 'REGISTRATION_NEW_MODAL'>

/**
 * The way from a visitor to a member who can bid, and back into it for whoever left it half done. Who comes back as a member
 * goes on as one: when his session ends, so does this, unless all is done. Another one who signs in then has nothing to go on with.
 */
export function RegistrationNew(props: RegistrationProps) {
  const { navigator } = props
  const member = useAppState(accountId)
  // Keeps the account of the first drawing; later values of member do not change it. For a visitor
  // it is undefined.
  const [owner, setOwner] = useState(member)
  // Needs two accounts that differ. Owner A with nobody signed in is left to MembersOnly; owner A
  // with member B is another one; a visitor who signs in is not, as there was no owner.
  const isOther = !!owner && !!member && member !== owner
  useEffect(() => {
    if (isOther) navigator.popToRoot()
  }, [isOther, navigator])
  // Drawing nothing unmounts Registration at once, and its cleanup closes the store.
  if (isOther) return null
  return (
    <MembersOnly screen={{ forMember: owner ? 'accountInfo.signIn' : undefined, route: 'REGISTRATION_NEW' }} navigator={navigator}>
      <Registration {...props} onDone={() => setOwner(undefined)} />
    </MembersOnly>
  )
}

const Registration = observer(function Registration(props: RegistrationProps & { onDone: () => void }) {
  const { navigator, isModal, fromSignIn, fromLotDetails, fromMembership, fromMyDocuments, onDone } = props
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const isMember = useAppState((state) => !!state.auth.user?.isAuthenticated)
  const membershipType = useAppState((state) => state.auth.user?.details?.membershipType)
  // The initializer runs once per mount, so the store lives exactly as long as this component.
  const [store] = useState(() => new RegistrationStore())
  const [isChoosingPassword, setChoosingPassword] = useState(false)
  // Set by the identity step and read by the closing page, so it has to live above both.
  const [isVerified, setVerified] = useState(false)
  // What was typed outlives its step: whoever comes back finds it.
  const account = useFormAnswers<AccountAnswers>(NO_ACCOUNT)
  // Held here because InformationStep fills and sends the queue while ClosingPage later reads how
  // each paper fared.
  const documents = useUploadQueue()
  const { applicant, order, step } = store
  const isDigital = useAppState((state) => !!state.auth.user?.isRoleDigital)
  // The store binds its methods, so close can be handed to React as the cleanup without its
  // object.
  useEffect(() => {
    void store.open()
    return store.close
  }, [store])
  useEffect(() => {
    if (isDigital) navigator.setTitle({ title: translate('sidebar.upgradeMembership') })
  }, [isDigital, navigator])

  const close = () => (isModal ? navigator.dismissModal() : navigator.pop())

  // The check is optional: a result other than 'passed' completes the registration as well, just
  // without the note about a proved identity.
  function endIdentityCheck(result: IdentityResult) {
    setVerified(result === 'passed')
    store.complete()
  }
  // Clears the owner, so the closing page stays even if the session ends. onDone is a new function
  // whenever the parent draws, and running this again then changes nothing.
  useEffect(() => {
    if (step === 'done') onDone()
  }, [step, onDone])

  /** From the closing page. */
  function goOn() {
    // An applicant has an account but no password, so the sheet comes before any leaving; signIn
    // or leaveWithoutPassword closes the screen afterwards.
    if (applicant) return setChoosingPassword(true)
    if (fromLotDetails || fromMembership || fromMyDocuments) navigator.popToRoot()
    else close()
  }

  function leave() {
    // On the closing page, back does the same as the button. The order of these tests matters, as
    // the question further down would otherwise be put to somebody who has finished.
    if (step === 'done') return goOn()
    // Nobody is asked about what has given way with the session.
    const isOver = isMember && !authStore.getIsAuthenticated()
    // While opening, or when the account could not be read, there is nothing typed to lose.
    if (isOver || step === 'opening' || step === 'unreadable') return close()
    // Back from the payment returns to the choice first; a second back reaches the question.
    if (step === 'membership' && order.hidesChoice) return order.goToChoice()
    showAlert(translate('registration.notification'), translate('registration.leaveRegistration'), [
      { text: translate('global.no'), style: 'cancel' },
      {
        text: translate('global.yes'),
        // An applicant who says yes is still offered a password first, since the account exists
        // already. A member's alerts are fetched again before the screen closes.
        onPress() {
          if (applicant) return setChoosingPassword(true)
          if (isMember) void dispatch(AuthActions.getAccountAlerts())
          close()
        },
      },
    ])
  }
  // Has no dependency list on purpose, so the handler is set anew after each drawing and leave
  // sees the present step and applicant. Set just once, it would keep the step 'opening' and close
  // without asking.
  useEffect(() => {
    navigator.setOnNavigatorEvent((event) => (event.id === 'backPress' || event.id === 'dismissModal' ? leave() : navigator.leaveToLayout(event)))
  })

  // Leaves the screen first and does not wait for the login, so its outcome has to show elsewhere.
  function signIn(credentials: SignIn) {
    if (fromSignIn) navigator.popToRoot()
    else close()
    void dispatch(AuthActions.login(credentials))
    void earlierSignIn.remember()
  }

  // The account stays without a password; the screen closes when the notice is confirmed.
  function leaveWithoutPassword() {
    setChoosingPassword(false)
    showAlert(translate('registration.notification'), translate('registration.passwordLater'), [{ text: translate('global.ok'), onPress: close }])
  }
  return (
    <View style={styles.screen}>
      {STEPS.includes(step) && <StepIndicator steps={STEP_NAMES.map((key) => translate(key))} current={STEPS.indexOf(step)} />}
      {step === 'identity' && <View style={styles.line} />}
      <View style={styles.screen}>{drawStep()}</View>
      {applicant && isChoosingPassword && <CreatePassword applicant={applicant} onCreated={signIn} onCancel={leaveWithoutPassword} />}
    </View>
  )

  // Called as a plain function, not used as a component, so drawing again keeps the mounted step
  // and what it holds.
  function drawStep() {
    switch (step) {
      case 'opening':
        return <BusyWheel style={styles.screen} />
      case 'unreadable':
        return <ErrorState onRetry={() => void store.open()} />
      case 'account':
        return <AccountStep store={store} form={account} navigator={navigator} />
      case 'membership':
        return <BuyMembership purpose="buy" order={order} applicant={applicant} onPaid={store.paid} onDashboard={() => navigator.popToRoot()} />
      case 'information':
        return <InformationStep store={store} documents={documents} />
      case 'identity':
        // papersReference joins two ids for an applicant: referenceId R1 with member id M2 gives
        // "R1|M2". For a member it is undefined.
        return <IdentityCheck referenceId={applicant?.referenceId} papersReference={store.papersReference} home={store.home} isOptional Frame={IdentityPage} onDone={endIdentityCheck} />
      case 'done': {
        // Who paid in an earlier visit has chosen nothing in this one.
        const productCode = order.productCode || membershipProduct(membershipType)
        // Whoever has no applicant record came in as a member; a newcomer still counts as none
        // here, even after paying.
        const words = closingWords({ isMember: !applicant, productCode, isTransfer: store.isTransfer, site })
        return <ClosingPage words={words} documents={documents.documents} isVerified={isVerified} navigator={navigator} onGoOn={goOn} />
      }
    }
  }
})

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Under a bar that has none, as its steps bring their own.
  line: { height: 1, backgroundColor: theme.colors.border },
})
