import { MEMBERSHIP_TYPES } from '../../site/appConstants'

const PRODUCTS: Record<string, string | undefined> = MEMBERSHIP_TYPES

/** What was bought for the membership that an account has, by its word for it; nothing for guests. */
export const membershipProduct = (type = ''): string | undefined => PRODUCTS[type.toUpperCase()]
