import { SITE_GROUP_CODES } from '../../../site/appConstants'
import { appStateStore } from '../../../state/appStateStore'
import { openWebLink } from '../../../state/site/openWebLink'
import { mdsUtils } from '../mdsUtils'

/** To which account of the business a transfer goes, in the member's language. */
export function openTransferInstructions(): void {
  const { siteConfig: { siteCode, countryGroupCode, countryCode }, settings } = appStateStore.getState()
  const lang = mdsUtils.getCMSLanguageCodeFromUserLanguageCode(settings.userLanguageCode ?? '')
  const page = countryGroupCode === SITE_GROUP_CODES.QXVLUK ? 'wireTransferInstructionsZURize' : siteCode === 'QXVLUS' ? 'wireTransferInstructions' : 'wireTransferInstructionsCA'
  openWebLink(page, { lang, country: countryCode })
}
