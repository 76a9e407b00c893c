/*
 * Shows a sheet that explains the need for a membership and leads to the web page named by
 * 'webLoginGS'.
 */
import { i18n } from '../../../i18n/i18n'
import { openWebLink } from '../../../state/site/openWebLink'
import { BrandButton } from '../../../ui/BrandButton'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'

/** Members of one site enter live sales only with an active membership. */
export const MembershipPurchaseAlert = ({ onClose }: { onClose: () => void }) => (
  <Sheet title={i18n.translate('membership.gs.purchase.alert.title')} onClose={onClose}>
    <Text>{i18n.translate('membership.gs.purchase.alert.message')}</Text>
    <BrandButton
      text={i18n.translate('membership.upgrade')}
      onSubmit={() => {
        // Closing comes first, so the sheet is not waiting when the reader returns from the web
        // page.
        onClose()
        openWebLink('webLoginGS')
      }}
      testId="buyMembership"
    />
  </Sheet>
)
