import { commonUtils } from '../i18n/commonUtils'
import { getBuildSettings } from '../site/buildSettings'

/** The services send most picture addresses without a scheme. */
export const pictureAddress = (address: string | null | undefined): string =>
  address ? commonUtils.checkAndPrependHost(getBuildSettings().pictureScheme, address) : ''
