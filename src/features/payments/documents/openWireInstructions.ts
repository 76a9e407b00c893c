import { openLink } from '../../../platform/openLink'
import { getBuildSettings } from '../../../site/buildSettings'
import { appStateStore } from '../../../state/appStateStore'
import { openTransferInstructions } from './openTransferInstructions'

/** The same for all sites of the United States, whatever their brand. */
const WIRE_DOCUMENT = '/content/us/en/_forms/us-wire-instructions_2020.pdf'

/** How an invoice or a deposit is paid by wire. */
export function openWireInstructions(): void {
  if (!appStateStore.getState().siteConfig.hasWireDocument) return openTransferInstructions()
  void openLink(getBuildSettings().domains.US_DESKTOP_DOMAIN + WIRE_DOCUMENT)
}
