/*
 * Sells subscriptions through the App Store by way of expo-iap and turns its answers into the
 * application's own terms. Listing, buying, restoring and reading what is unfinished first wait
 * for one shared connection. A purchase is not finished here on its own: the caller gets it from
 * buy, unfinished or the listener and hands it to finish afterwards.
 */
import {
  ErrorCode, fetchProducts, finishTransaction, getAvailablePurchases, getPendingTransactionsIOS, getReceiptDataIOS, initConnection,
  purchaseUpdatedListener, requestPurchase, requestReceiptRefreshIOS, restorePurchases, type ExpoPurchaseError,
  type ProductSubscriptionIOS, type Purchase, type PurchaseIOS,
} from 'expo-iap'
import type { AppStore, PurchaseFailure, StoreTerm } from './appStore'

let connection: Promise<boolean> | undefined

/** One that could not be opened is tried again with the next call. */
async function connect(): Promise<void> {
  // Calls made at the same time share this promise, so the store is opened once.
  connection ??= initConnection()
  const isOpen = await connection.catch(() => false)
  if (isOpen) return
  connection = undefined
  throw new Error('The App Store could not be reached')
}

function failureOf({ code }: Partial<ExpoPurchaseError>): PurchaseFailure {
  if (code === ErrorCode.UserCancelled) return 'cancelled'
  if (code === ErrorCode.AlreadyOwned) return 'owned'
  // Errors without a code, such as the one connect throws, end as failed.
  return code === ErrorCode.DeferredPayment || code === ErrorCode.Pending ? 'waiting' : 'failed'
}

function termOf({ subscriptionPeriodNumberIOS, subscriptionPeriodUnitIOS: unit }: ProductSubscriptionIOS): StoreTerm | undefined {
  const count = Number(subscriptionPeriodNumberIOS)
  // A missing or zero count gives no term: Number(undefined) is NaN, which is falsy. A count of
  // '1' with 'month' gives { count: 1, unit: 'month' }.
  return count && unit && unit !== 'empty' ? { count, unit } : undefined
}

const isPaid = (purchase: Purchase): purchase is PurchaseIOS => purchase.purchaseState === 'purchased'

export const appStore: AppStore | undefined = {
  listen(onPurchase) {
    purchaseUpdatedListener(onPurchase)
    // What is unfinished is read behind an open connection: by the time that somebody asks, it is there.
    void connect().catch(() => {})
  },

  async products(ids) {
    await connect()
    const products = (await fetchProducts({ skus: [...ids], type: 'subs' })) as ProductSubscriptionIOS[]
    return products.map((product) => ({ id: product.id, price: product.price, currency: product.currency, term: termOf(product) }))
  },

  // Failures come back as values instead of being thrown, a failed connection included.
  async buy(productId, accountToken) {
    try {
      await connect()
      const answer = await requestPurchase({ type: 'subs', request: { apple: { sku: productId, appAccountToken: accountToken } } })
      // The answer may be one purchase, a list or nothing; flat makes a list of each.
      const answers = [answer].flat().filter((each) => !!each && isPaid(each))
      // Some answers are empty, and the purchase is there all the same.
      const purchases = answers.length ? answers : await getPendingTransactionsIOS()
      // The pending list may hold other products, so the id is compared; without a paid match the
      // purchase counts as waiting.
      return purchases.filter(isPaid).find((purchase) => purchase.productId === productId) ?? 'waiting'
    } catch (error) {
      return failureOf(error as ExpoPurchaseError)
    }
  },

  async unfinished() {
    await connect()
    return (await getPendingTransactionsIOS()).filter(isPaid)
  },

  async restore() {
    await connect()
    await restorePurchases()
    return (await getAvailablePurchases({ onlyIncludeActiveItemsIOS: true })).filter(isPaid)
  },

  // The file is missing until the system has written it for the first time.
  receipt: async (mayAsk) => (await getReceiptDataIOS()) || (mayAsk ? requestReceiptRefreshIOS() : ''),

  async finish(purchase) {
    // Until this is called the store keeps the transaction, and unfinished goes on returning it.
    await finishTransaction({ purchase: purchase as PurchaseIOS, isConsumable: false })
  },
}
