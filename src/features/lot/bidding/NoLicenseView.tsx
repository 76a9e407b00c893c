/*
 * Gives a member without a licence two ways on, adding one among the documents or hiring a broker
 * on the web site, and a way to cancel. The dialog keeps no state and leads on from the bid
 * without retrying it.
 */
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { openWebLink } from '../../../state/site/openWebLink'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import { useCloseDialog } from '../../../ui/useDialog'
import { DialogPanel } from '../DialogPanel'
import { openDocuments } from './openDocuments'

interface NoLicenseViewProps {
  navigator: Navigator
}

/** After a refused bid: what a buyer without a licence can do. */
export function NoLicenseView({ navigator }: NoLicenseViewProps) {
  const close = useCloseDialog()
  // The dialog is closed first, so that it does not stay open over the documents.
  function addLicense() {
    close()
    openDocuments(navigator)
  }
  // Here too the dialog goes first; the member finds the page beneath it when coming back from the
  // link.
  function hireBroker() {
    close()
    openWebLink('brokersmarketmakers')
  }
  return (
    <DialogPanel title={i18n.translate('global.notEligible')}>
      <Text>{i18n.translate('global.licenseDescription')}</Text>
      <BrandButton text={i18n.translate('global.addLicense')} onSubmit={addLicense} testId="addLicense" />
      <BrandButton kind="quiet" text={i18n.translate('global.hireBroker')} onSubmit={hireBroker} testId="hireBroker" />
      <BrandButton kind="plain" text={i18n.translate('global.cancel')} onSubmit={close} testId="cancelLicense" />
    </DialogPanel>
  )
}
