import { appStateStore } from '../../../state/appStateStore'
import { openWebLink } from '../../../state/site/openWebLink'
import { mdsUtils } from '../mdsUtils'

/** To which account of the business a transfer goes, in the member's language. */
export function openTransferInstructions(): void {
  const { siteConfig: { transferInstructions = 'wireTransferInstructionsCA', countryCode }, settings } = appStateStore.getState()
  const lang = mdsUtils.getCMSLanguageCodeFromUserLanguageCode(settings.userLanguageCode ?? '')
  openWebLink(transferInstructions, { lang, country: countryCode })
}
