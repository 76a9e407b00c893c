import { i18n } from '../../../i18n/i18n'
import { openLink } from '../../../platform/openLink'
import { getBuildSettings } from '../../../site/buildSettings'
import { appStateStore } from '../../../state/appStateStore'
import { Card } from '../../../ui/Card'
import { LineItem } from '../../../ui/LineItem'
import { openTransferInstructions } from '../documents/openTransferInstructions'

/** The same for all sites of the United States, whatever their brand. */
const WIRE_DOCUMENT = '/content/us/en/_forms/us-wire-instructions_2020.pdf'

function openWireInstructions(): void {
  if (!appStateStore.getState().siteConfig.hasWireDocument) return openTransferInstructions()
  void openLink(getBuildSettings().domains.US_DESKTOP_DOMAIN + WIRE_DOCUMENT)
}

/** The way to the account of the business. */
export const WireInstructions = ({ outlined }: { outlined?: boolean }) => (
  <Card lines outlined={outlined}>
    <LineItem icon="bank" text={i18n.translate('payments.checkout.wireInstructions')} endIcon="open" onPress={openWireInstructions} testId="wireInstructions" />
  </Card>
)
