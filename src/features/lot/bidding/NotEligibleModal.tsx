import { i18n } from '../../../i18n/i18n'
import type { BidEligibility } from '../../../services/bidEligibleMapper'
import type { Navigator } from '../../../shell/Navigator'
import { BrandButton } from '../../../ui/BrandButton'
import { useCloseDialog } from '../../../ui/useDialog'
import { DialogPanel } from '../DialogPanel'
import { EligibilityReasons } from './EligibilityReasons'

/** The answer to who asks whether he may bid, when he may not. */
export function NotEligibleModal(props: { eligibility?: BidEligibility; navigator: Navigator }) {
  const close = useCloseDialog()
  return (
    <DialogPanel title={i18n.translate('bidEligible.notEligibletoBid')}>
      <EligibilityReasons {...props} onLeave={close} />
      <BrandButton kind="quiet" text={i18n.translate('global.close')} onSubmit={close} />
    </DialogPanel>
  )
}
