/*
 * Checks on request whether the member may bid and shows the result in the look of a button or
 * chip. A press asks the store and reports the answer in an alert or in NotEligibleModal, while
 * the look is derived at each render from the eligibility kept in the store. Without a sign-in the
 * press opens the sign-in modal instead.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import type { Navigator } from '../../../shell/Navigator'
import { authStore } from '../../../state/member/authStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Chip } from '../../../ui/Chip'
import { theme } from '../../../ui/theme'
import { useDialog } from '../../../ui/useDialog'
import { useLotPage } from '../lotPage'
import { namedInFull } from '../namedInFull'
import { UNKNOWN_MEMBER } from './checkEligibility'
import { NotEligibleModal } from './NotEligibleModal'
import { useOneAtATime } from './useOneAtATime'

interface BidEligibilityIndicatorProps {
  navigator: Navigator
  /** Among the buttons of the bidding, where that stands beside the lot. */
  isWide?: boolean
}

/**
 * The colour reaches only the chip; the wide button shows icon and words without it.
 */
const LOOKS = {
  unasked: { icon: 'account-circle', label: 'bidEligible.check', color: undefined },
  eligible: { icon: 'check-circle', label: 'bidEligible.eligibleToBid', color: theme.tones.success.solid },
  notEligible: { icon: 'close-circle', label: 'bidEligible.notEligibletoBid', color: theme.tones.danger.solid },
} as const

/** Tells a member on one press whether he may bid on the lot. */
export const BidEligibilityIndicator = observer(function BidEligibilityIndicator(props: BidEligibilityIndicatorProps) {
  const { navigator, isWide } = props
  const openDialog = useDialog()
  const { store } = useLotPage()
  const { eligibility } = store
  const isSignedIn = authStore.getIsAuthenticated()

  // Who has not asked reads no answer.
  const [hasAsked, setAsked] = useState(false)

  const [check, isChecking] = useOneAtATime(async (isShown) => {
    // Set before the request, so an eligibility that the store already holds shows at once, even
    // if this check then fails.
    setAsked(true)
    try {
      const answer = await store.checkEligibility()
      if (!isShown()) return
      if (answer.eligibleToBid) showAlert(i18n.translate('bidEligible.eligibleToBid'))
      else if (answer.islotEligible === false && (await store.isSoldByNow())) {
        // A lot that is sold has no such line any more, but its page may still be in front.
        if (store.isInSight) showAlert(i18n.translate('lotSold.status'))
      } else if (isShown()) openDialog(<NotEligibleModal eligibility={answer} navigator={navigator} />)
    } catch {
      // Catches a failure of either request, the eligibility check as well as the one for the
      // sale.
      if (isShown()) showAlert(i18n.translate('bidEligible.checkLater'))
    }
  })

  // Signed in but not yet asked gives 'unasked', even with an eligibility in the store. A memberId
  // equal to UNKNOWN_MEMBER counts as answered without a press, and with no eligibility stored it
  // shows as 'notEligible'.
  const isAnswered = isSignedIn && ((hasAsked && eligibility) || authStore.getUserDetails().memberId === UNKNOWN_MEMBER)
  const { icon, label, color } = LOOKS[!isAnswered ? 'unasked' : eligibility?.eligibleToBid ? 'eligible' : 'notEligible']
  const ask = isSignedIn ? check : () => navigator.showModal('SIGN_IN_MODAL')
  const button = { ...namedInFull('bidEligible.short', label), icon, busy: isChecking, testId: 'bidEligibility' }
  return isWide ? <BrandButton kind="quiet" onSubmit={ask} {...button} /> : <Chip iconColor={color} onPress={ask} {...button} />
})
