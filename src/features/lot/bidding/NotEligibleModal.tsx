/*
 * Lists why the member may not bid, taken from the stored user details together with the
 * eligibility answer, if there is one. `EligibilityReasons` draws the list and calls `close`
 * before it follows a link.
 */
import { i18n } from '../../../i18n/i18n'
import type { BidEligibility } from '../../../services/bidEligibleMapper'
import type { Navigator } from '../../../shell/Navigator'
import { authStore } from '../../../state/member/authStore'
import { BrandButton } from '../../../ui/BrandButton'
import { useCloseDialog } from '../../../ui/useDialog'
import { DialogPanel } from '../DialogPanel'
import { EligibilityReasons } from './EligibilityReasons'
import { whyNotEligible, MEMBERSHIP } from './whyNotEligible'

/** The answer to who asks whether he may bid, when he may not. */
export function NotEligibleModal({ eligibility, navigator }: { eligibility?: BidEligibility; navigator: Navigator }) {
  const close = useCloseDialog()
  // This can come out empty, and `MEMBERSHIP` then stands in as the one reason, so the dialog does
  // not open without an explanation.
  const reasons = whyNotEligible(authStore.getUserDetails(), eligibility)
  return (
    <DialogPanel title={i18n.translate('bidEligible.notEligibletoBid')}>
      <EligibilityReasons reasons={reasons.length ? reasons : [MEMBERSHIP]} navigator={navigator} onLeave={close} />
      <BrandButton kind="quiet" text={i18n.translate('global.close')} onSubmit={close} />
    </DialogPanel>
  )
}
