/** Only one platform has a store that sells memberships. */
export function followPurchases(): void {}
