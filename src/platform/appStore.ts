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
  /** Tells that something is unfinished: after a purchase, and again after each start of the application. */
  listen: (onPurchase: () => void) => void
  products: (ids: readonly string[]) => Promise<StoreProduct[]>
  /** Gives what the store says at once; the listener may hear of the purchase first, and later on too. Of what runs already it gives the purchase of then. */
  buy: (productId: string, accountToken: string) => Promise<StorePurchase | PurchaseFailure>
  /** Charged, and not finished yet. */
  unfinished: () => Promise<StorePurchase[]>
  /** What runs now, bought on whatever device. The store may ask for the password; who does not give it gets a failure like any other. */
  restore: () => Promise<StorePurchase[]>
  /** Proves all purchases on this device. Where it is missing, the store asks its owner for the password, if it may. */
  receipt: (mayAsk: boolean) => Promise<string>
  finish: (purchase: StorePurchase) => Promise<void>
}

/** Only one platform has a store that sells memberships. */
export const appStore = undefined as AppStore | undefined
