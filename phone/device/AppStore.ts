interface Purchase {
  id: string
  transactionId: string
  productId: string
  appAccountToken: string | null
  purchaseState: 'purchased'
  store: 'apple'
  transactionDate: number
  quantity: number
  isAutoRenewing: boolean
}

/** The App Store: it charges first, and delivers a purchase at every start until the application has finished it. */
export class AppStore {
  /** What the owner of the phone answers to the sheet that asks for the money. */
  owner: 'pays' | 'cancels' = 'pays'
  isReachable = true
  unfinished: Purchase[] = []
  /** How often money was taken. */
  charges = 0
  private listeners = new Map<string, Set<(payload: unknown) => void>>()

  private emit(event: string, payload: unknown) {
    for (const listener of this.listeners.get(event) ?? []) listener(payload)
  }

  charge(productId: string, appAccountToken: string | null = null): Purchase {
    const id = String(1000 + (this.charges += 1))
    const purchase: Purchase = {
      id, transactionId: id, productId, appAccountToken, purchaseState: 'purchased', store: 'apple', transactionDate: Date.now(), quantity: 1, isAutoRenewing: true,
    }
    this.unfinished.push(purchase)
    return purchase
  }

  /** The application has ended, and hears nothing more. */
  disconnect() {
    this.listeners.clear()
  }

  /** What the application's library asks the platform for. */
  readonly module = {
    addListener: (event: string, listener: (payload: unknown) => void) => {
      this.listeners.set(event, (this.listeners.get(event) ?? new Set()).add(listener))
      return { remove: () => this.listeners.get(event)?.delete(listener) }
    },
    initConnection: async () => this.isReachable,
    fetchProducts: async ({ skus }: { skus: string[] }) =>
      skus.map((id) => ({ id, platform: 'ios', type: 'subs', title: 'Digital Membership', price: 49.99, displayPrice: '$49.99', currency: 'USD' })),
    requestPurchase: async ({ request: { apple } }: { request: { apple: { sku: string; appAccountToken?: string } } }) => {
      if (this.owner === 'cancels') {
        const failure = { code: 'user-cancelled', message: 'Cancelled' }
        this.emit('purchase-error', failure)
        throw Object.assign(new Error(failure.message), failure)
      }
      const purchase = this.charge(apple.sku, apple.appAccountToken)
      this.emit('purchase-updated', purchase)
      return purchase
    },
    getPendingTransactionsIOS: async () => [...this.unfinished],
    getReceiptDataIOS: async () => 'receipt',
    finishTransaction: async ({ transactionId }: Purchase) => {
      this.unfinished = this.unfinished.filter((purchase) => purchase.transactionId !== transactionId)
      return true
    },
  }
}
