import { i18n } from '../../i18n/i18n'
import { SITE_GROUP_CODES } from '../../site/appConstants'
import { appStateStore } from '../../state/appStateStore'

/** "Bank Transfer" in Europe, "Wire Transfer" elsewhere. */
export const transferName = (): string =>
  i18n.translate(appStateStore.getState().siteConfig.countryGroupCode === SITE_GROUP_CODES.QXVLUK ? 'settings.bankTransfer' : 'settings.wireTransfer')
