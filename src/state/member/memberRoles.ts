import type { AuthUser } from '../../services/memberRecords'

type Roles = readonly string[] | undefined

/** Who has signed in, and is no member yet or any more. */
export const isGuest = ({ isRoleGuest, details }: AuthUser): boolean => !!isRoleGuest || !!details?.roles?.includes('ROLE_GUEST')

/** Digital members may look at everything, and bid on nothing. */
export const isFullMember = (roles: Roles = []): boolean =>
  roles.length > 0 && !roles.includes('ROLE_GUEST') && !roles.includes('ROLE_DIGITAL')

/** Who bids for a broker leaves the payment to him. */
export const paysForLots = (roles: Roles = []): boolean => roles.length > 0 && !roles.includes('ROLE_BROKER_BIDDER')
