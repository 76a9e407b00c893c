import type { TextKey } from '../../i18n/textKey'
import type { FreeRouteKey } from '../../shell/screenProperties'
import type { ExternalLinkKey } from '../../site/externalLinks'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { Member } from '../../state/appState'
import type { IconName } from '../../ui/iconPaths'
import { openAction } from './bankpayment/openAction'

export interface AccountRow {
  key: string
  textKey: TextKey
  icon: IconName
  route?: FreeRouteKey
  /** On a tablet: the position of its page among those beside the menu. What has a foot of its own covers both. */
  page?: number
  /** The screen bears the name of the row, in place of its usual one. */
  namesScreen?: boolean
  /** Or a page of the web site. */
  webLink?: ExternalLinkKey
  /** Country codes and codes of the sites that lack the row. */
  notOn: readonly string[]
  /** Hidden from members with one of these roles. */
  notFor?: readonly string[]
  isShown?: (member: Member) => unknown
}

const ALL_BUT_NORTH_AMERICA = ['MEA', 'IE', 'UK', 'DE', 'ES', 'IN', 'FI']
const OTHER_BRANDS = ['DEZUVI', 'WRKHUS']
const BIDDERS = ['ROLE_ANONYMOUS', 'ROLE_BIDDER', 'ROLE_BROKER_BIDDER']

const hasBegunTransfer = ({ wireTransferPaymentInitiated }: Member) => wireTransferPaymentInitiated

const MENU: readonly (readonly AccountRow[])[] = [
  [{ key: 'accountInfo', textKey: 'settings.accountInfo', icon: 'account-circle', route: 'CONTACTINFO', page: 0, notOn: [] }],
  [
    {
      key: 'Membership', textKey: 'membership.Membership', icon: 'star-outline', route: 'MEMBERSHIP_PAYMENT', page: 1,
      notOn: ['MEA', 'DE', 'ES', 'IN', 'FI', ...OTHER_BRANDS], notFor: BIDDERS,
    },
    {
      key: 'paymentMethods', textKey: 'settings.paymentMethods', icon: 'credit-card', route: 'PAYMENT_METHODS',
      notOn: ['MEA', 'DE', 'ES', 'IN', 'FI', ...OTHER_BRANDS], notFor: BIDDERS,
      isShown: ({ details }) => details?.accountAlert?.memberRegistration?.isRegistrationComplete ?? !details?.accountAlert?.memberRegistration,
    },
    {
      key: 'wireTransfer', textKey: 'settings.wireTransfer', icon: 'bank', route: 'WIRE_TRANSFER',
      notOn: [...ALL_BUT_NORTH_AMERICA, ...OTHER_BRANDS], isShown: hasBegunTransfer,
    },
    {
      key: 'bankTransfer', textKey: 'settings.bankTransfer', icon: 'bank', route: 'WIRE_TRANSFER', namesScreen: true,
      notOn: ['MEA', 'DE', 'ES', 'IN', 'CA', 'US', 'FI'], isShown: hasBegunTransfer,
    },
    {
      key: 'automaticDeliveryUK', textKey: 'settings.automaticDeliveryUK', icon: 'truck', route: 'AUTOMATIC_DELIVERY_UK',
      notOn: ['MEA', 'US', 'DE', 'ES', 'IN', 'CA', 'IE', 'FI'],
    },
    {
      key: 'ePaySettings', textKey: 'settings.ePaySettings', icon: 'wallet', route: 'EPAY_SETTINGS', page: 2,
      notOn: ['CA', ...ALL_BUT_NORTH_AMERICA], notFor: ['ROLE_GUEST', 'ROLE_MASTER_BIDDER', 'ROLE_BROKER_BIDDER'],
      // The terms come first.
      isShown: ({ details }) => !openAction(details?.accountAlert?.ePayTnc?.accountAlerts, 'EPAY_TNC'),
    },
  ],
  [
    { key: 'messagesettings', textKey: 'settings.messagesettings', icon: 'mail', webLink: 'messagesettings', notOn: ALL_BUT_NORTH_AMERICA },
    {
      key: 'messagesettingsuk', textKey: 'settings.messagesettingsuk', icon: 'mail', webLink: 'messagesettingsuk',
      notOn: ['MEA', 'US', 'DE', 'ES', 'IN', 'CA', 'FI'],
    },
  ],
]

/** The rows of the member's account, in groups. */
export function accountMenu({ siteCode, countryCode }: SiteDefinition, member: Member): readonly AccountRow[][] {
  const roles = member.details?.roles ?? []
  const isShown = ({ notOn, notFor = [], isShown: isDue = () => true }: AccountRow) =>
    !notOn.some((code) => code === countryCode || code === siteCode) && !notFor.some((role) => roles.includes(role)) && isDue(member)
  return MENU.map((group) => group.filter(isShown)).filter((group) => group.length > 0)
}
