import { i18n } from '../../../i18n/i18n'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { fillText } from '../../../i18n/fillText'
import type { TextKey } from '../../../i18n/textKey'
import { transferName } from '../../payments/methodName'

interface Ending {
  isMember: boolean
  /** Of the membership that was bought, if it is known. */
  productCode?: string
  /** Paid by a wire or bank transfer, which is still to arrive. */
  isTransfer?: boolean
  isUpgrade?: boolean
  /** Of the membership that the member had before. */
  isRenewal?: boolean
  site: SiteDefinition
}

export interface ClosingWords {
  /** What the member is now. */
  title?: string
  text: string
  button: string
}

const NAMES: Record<string, TextKey | undefined> = {
  [MEMBERSHIP_TYPES.PREMIUM]: 'membership.premier', [MEMBERSHIP_TYPES.BASIC]: 'membership.basic', [MEMBERSHIP_TYPES.DIGITAL]: 'membership.digital',
}

const { translate } = i18n

/** What the last page of a registration or an upgrade says. */
export function closingWords({ isMember, productCode = '', isTransfer, isUpgrade, isRenewal, site }: Ending): ClosingWords {
  const nameKey = NAMES[productCode]
  const name = nameKey && translate(nameKey)
  const title = name && fillText('membership.memberNamed', { name })
  const button = translate(isMember ? 'registration.returnToDashboard' : 'registration.createNewPassword')
  if (isRenewal) return { title, text: translate('membership.renewSuccess'), button }
  if (isUpgrade) return { title, text: fillText('membership.upgradeSuccess', { membershipType: name ?? '' }), button }
  if (isTransfer) {
    const paymentTransfer = transferName(site)
    return {
      title: site.hasMembershipLevels ? title : fillText('membership.named', { name: translate('global.qarvel') }),
      text: fillText('registration.successTextWireTransfer', { paymentTransfer }),
      button,
    }
  }
  const isDigital = productCode === MEMBERSHIP_TYPES.DIGITAL
  const text = isDigital ? 'registration.successTextDigitalMembership' : isMember ? 'registration.successText' : 'registration.successTextPublic'
  return { title, text: translate(text), button }
}
