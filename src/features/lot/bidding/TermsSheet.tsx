import { i18n } from '../../../i18n/i18n'
import { Sheet } from '../../../ui/Sheet'
import { TermsToAccept } from './TermsToAccept'

interface TermsSheetProps {
  onAccepted: () => void
  onClose: () => void
}

/** Wherever the terms alone keep a member from what he wants to do. */
export const TermsSheet = ({ onAccepted, onClose }: TermsSheetProps) => (
  <Sheet title={i18n.translate('settings.memberTermsAndConditionTitle')} onClose={onClose} testId="termsSheet">
    <TermsToAccept onAccepted={onAccepted} />
  </Sheet>
)
