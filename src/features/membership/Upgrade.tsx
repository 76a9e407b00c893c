/*
 * Leads a signed-in member through buying a higher membership or renewing the present one. One
 * order object lives as long as the screen and carries the choice from the first page to the
 * closing one. A completed payment is counted for analytics and swaps the purchase for the closing
 * page, whereas a bank transfer goes straight back to the root. Leaving depends on how far the
 * member has come.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { ScreenProps } from '../../shell/screenProperties'
import { MEMBERSHIP_TYPES } from '../../site/appConstants'
import type { Member } from '../../state/appState'
import { trackingActions as track } from '../../state/analytics/trackingActions'
import { appStateStore, useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import type { MembershipPaid } from '../payments/membership/MembershipPaymentStore'
import { BuyMembership } from './choice/BuyMembership'
import { MembershipOrder } from './choice/MembershipOrder'
import { membershipProduct } from './membershipProduct'
import { ClosingPage } from './registration/ClosingPage'
import { closingWords } from './registration/closingWords'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    UPGRADE_MEMBERSHIP: {
      /** The same membership again, unless the member chooses another one. */
      isRenewal?: boolean
    }
  }
}

const { translate } = i18n

/** What analytics count, by who the member was before. */
function trackOf(productCode: string, { isRoleGuest, isRoleDigital }: Member, isRenewal?: boolean) {
  // The checks run from the most specific down: a renewal counts as such whatever the role, then
  // guest, then digital. Whoever is left counts as going from basic to premier, without a look at
  // the product.
  const isPremier = productCode === MEMBERSHIP_TYPES.PREMIUM
  if (isRenewal) return isPremier ? track.trackPremierRenewals : track.trackBasicRenewals
  if (isRoleGuest) return isPremier ? track.trackGuestToPremierUpgrade : track.trackGuestToBasicUpgrade
  if (isRoleDigital) return isPremier ? track.trackDigitalToPremierUpgrade : track.trackDigitalToBasicUpgrade
  return track.trackBasicToPremierUpgrade
}

/** A member buys a higher membership, or one more year. */
export const Upgrade = observer(function Upgrade({ navigator, isRenewal }: ScreenProps<'UPGRADE_MEMBERSHIP'>) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  // Kept from the first render, because analytics need the roles from before the payment even if
  // the signed-in user changes meanwhile.
  const [before] = useState(() => appStateStore.getState().auth.user ?? {})
  // Only a renewal starts with a product, that of the present membership. The initializer runs
  // once, so a new render does not lose the choice.
  const [order] = useState(() => new MembershipOrder(isRenewal ? membershipProduct(before.details?.membershipType) : undefined))
  const [isDone, setDone] = useState(false)
  // The same fact as isDone, but readable from an alert that was opened in an earlier render,
  // whose own isDone would still be false.
  const isDoneNow = useRef(isDone)

  function leave() {
    // Three ways out, in this order: after payment to the root, from a step that hides the choice
    // back to the choice, and from the choice itself only after a question.
    if (isDone) return navigator.popToRoot()
    if (order.hidesChoice) return order.goToChoice()
    showAlert(translate('registration.notification'), translate(order.isRenewal ? 'registration.leaveRenewal' : 'registration.leaveUpgradation'), [
      { text: translate('global.no'), style: 'cancel' },
      {
        text: translate('global.yes'),
        onPress() {
          // Paid while the question stood: the page below it says so.
          if (isDoneNow.current) return
          // The alerts are asked for without waiting, so the screen closes at once.
          void dispatch(AuthActions.getAccountAlerts())
          navigator.pop()
        },
      },
    ])
  }
  const title = translate(order.isRenewal ? 'membership.renew' : 'sidebar.upgradeMembership')
  useEffect(() => navigator.setTitle({ title }), [navigator, title])
  useEffect(() => {
    // Has no dependency list on purpose: it is set anew after every render, so that leave sees the
    // current isDone.
    navigator.setOnNavigatorEvent((event) => (event.id === 'backPress' ? leave() : navigator.leaveToLayout(event)))
  })

  function paid({ transferReference }: MembershipPaid) {
    // The membership begins when the money has arrived.
    if (transferReference) return navigator.popToRoot()
    // trackOf returns the function that makes the action, hence the second call. Either sign of a
    // renewal is enough to count it as one.
    dispatch(trackOf(order.productCode, before, isRenewal || order.isRenewal)())
    // Set before the state, so an alert that is still open knows of the payment even before the
    // next render.
    isDoneNow.current = true
    setDone(true)
  }

  if (!isDone) return <BuyMembership purpose="upgrade" order={order} onPaid={paid} onDashboard={() => navigator.popToRoot()} />
  // The words follow the order as it was paid, not the way the screen was opened.
  const words = closingWords({ isMember: true, isUpgrade: true, isRenewal: order.isRenewal, productCode: order.productCode, site })
  return <ClosingPage words={words} navigator={navigator} onGoOn={() => navigator.popToRoot()} />
})
