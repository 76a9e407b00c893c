/** As the store tells it; the service gets the whole record. */
export interface StorePurchase {
  transactionId: string
  productId: string
  /** Whom the buyer was when the purchase began. */
  appAccountToken?: string | null
}

export interface StoreProduct {
  id: string
  price?: number | null
  currency: string
  /** After which it renews itself; missing where it does not. */
  term?: StoreTerm
}

export interface StoreTerm {
  count: number
  unit: 'day' | 'week' | 'month' | 'year'
}

/** `waiting`: somebody else has to agree first, such as a parent. `owned`: it runs already, and the store sells it once to each of its accounts. */
export type PurchaseFailure = 'cancelled' | 'waiting' | 'owned' | 'failed'

export interface AppStore {
  /** Comes for every purchase that is not finished, and again after each start of the application. */
  listen: (onPurchase: (purchase: StorePurchase) => void, onFailure: (failure: PurchaseFailure) => void) => void
  products: (ids: readonly string[]) => Promise<StoreProduct[]>
  /** Gives what the store says at once; a purchase may come to the listener first, and later on too. */
  buy: (productId: string, accountToken: string) => Promise<StorePurchase | PurchaseFailure>
  /** Charged, and not finished yet. */
  unfinished: () => Promise<StorePurchase[]>
  /** What runs now, bought on whatever device. The store may ask for the password; who does not give it gets a failure like any other. */
  restore: () => Promise<StorePurchase[]>
  /** Proves all purchases on this device. */
  receipt: () => Promise<string>
  finish: (purchase: StorePurchase) => Promise<void>
}

/** Only one platform has a store that sells memberships. */
export const appStore = undefined as AppStore | undefined
