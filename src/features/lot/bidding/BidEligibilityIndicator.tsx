import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import { showAlert } from '../../../platform/alert'
import type { Navigator } from '../../../shell/Navigator'
import { authStore } from '../../../state/member/authStore'
import { theme } from '../../../ui/theme'
import { useDialog } from '../../../ui/useDialog'
import { ActionButton } from '../ActionButton'
import { useLotPage } from '../lotPage'
import { UNKNOWN_MEMBER } from './checkEligibility'
import { NotEligibleModal } from './NotEligibleModal'
import { useOneAtATime } from './useOneAtATime'

interface BidEligibilityIndicatorProps {
  lot: LotRecord
  navigator: Navigator
}

const LOOKS = {
  unasked: { icon: 'account-circle', label: 'bidEligible.check', color: undefined },
  eligible: { icon: 'check-circle', label: 'bidEligible.eligibleToBid', color: theme.tones.success.solid },
  notEligible: { icon: 'close-circle', label: 'bidEligible.notEligibletoBid', color: theme.tones.danger.solid },
} as const

/** On a lot that nobody can bid on any more, or not yet, there is nothing to check. */
function isOpenToBids({ saleDateString, bidState, soldFlag, bidStatus }: LotRecord): boolean {
  const isSold = bidState === 'SOLDLOT' || soldFlag
  const isUndecided = bidStatus === 'AWAITING SELLER RESPONSE' || bidStatus === 'PENDING APPROVAL'
  return Boolean(saleDateString) && (!isSold || isUndecided)
}

/** Tells a member on one press whether he may bid on the lot. */
export const BidEligibilityIndicator = observer(function BidEligibilityIndicator(props: BidEligibilityIndicatorProps) {
  const { lot, navigator } = props
  const openDialog = useDialog()
  const { store } = useLotPage()
  const { eligibility } = store
  const isSignedIn = authStore.getIsAuthenticated()

  const [check, isChecking] = useOneAtATime(async (isShown) => {
    try {
      const answer = await store.checkEligibility()
      if (!isShown()) return
      if (answer.eligibleToBid) showAlert(i18n.translate('bidEligible.eligibleToBid'))
      else openDialog(<NotEligibleModal eligibility={answer} navigator={navigator} />)
    } catch {
      if (isShown()) showAlert(i18n.translate('bidEligible.checkLater'))
    }
  })

  const isAnswered = isSignedIn && (eligibility || authStore.getUserDetails().memberId === UNKNOWN_MEMBER)
  const { icon, label, color } = LOOKS[!isAnswered ? 'unasked' : eligibility?.eligibleToBid ? 'eligible' : 'notEligible']
  return (
    <ActionButton
      icon={icon}
      text={i18n.translate('bidEligible.short')}
      label={i18n.translate(label)}
      color={color}
      busy={isChecking}
      disabled={!isOpenToBids(lot)}
      onPress={isSignedIn ? check : () => navigator.showModal('SIGN_IN_MODAL')}
      testId="bidEligibility"
    />
  )
})
