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
  expirationDateIOS: number
}

const YEAR = 365 * 86_400_000

function refusal(code: string, message: string) {
  return Object.assign(new Error(message), { code })
}

/** The App Store: it charges first, and delivers a purchase at every start until the application has finished it. */
export class AppStore {
  /** What the owner of the phone answers to the sheet that asks for the money, or for the password; a child has to ask somebody else. */
  owner: 'pays' | 'cancels' | 'asks' = 'pays'
  /** Whoever was asked does so; the application may have ended meanwhile. */
  agree = () => {}
  isReachable = true
  unfinished: Purchase[] = []
  /** Of the account of the phone's owner, on whatever device. */
  purchases: Purchase[] = []
  /** How often money was taken. */
  charges = 0
  private listeners = new Map<string, Set<(payload: unknown) => void>>()
  /** The library reads what is unfinished behind the connection that it has opened already. */
  private isRead = false

  private emit(event: string, payload: unknown) {
    for (const listener of this.listeners.get(event) ?? []) listener(payload)
  }

  charge(productId: string, appAccountToken: string | null = null): Purchase {
    const id = String(1000 + (this.charges += 1))
    const purchase: Purchase = {
      id, transactionId: id, productId, appAccountToken: appAccountToken?.toUpperCase() ?? null, purchaseState: 'purchased', store: 'apple', transactionDate: Date.now(), quantity: 1, isAutoRenewing: true,
      expirationDateIOS: Date.now() + YEAR,
    }
    this.unfinished.push(purchase)
    this.purchases.push(purchase)
    return purchase
  }

  /** The application has ended, and hears nothing more. */
  disconnect() {
    this.listeners.clear()
    this.isRead = false
  }

  private fail(code: string, message: string): never {
    this.emit('purchase-error', { code, message })
    throw refusal(code, message)
  }

  private deliver() {
    this.isRead = true
    for (const purchase of this.unfinished) this.emit('purchase-updated', purchase)
  }

  private get running() {
    return this.purchases.filter(({ expirationDateIOS }) => expirationDateIOS > Date.now())
  }

  /** What the application's library asks the platform for. */
  readonly module = {
    addListener: (event: string, listener: (payload: unknown) => void) => {
      this.listeners.set(event, (this.listeners.get(event) ?? new Set()).add(listener))
      return { remove: () => this.listeners.get(event)?.delete(listener) }
    },
    initConnection: async () => {
      if (this.isReachable && !this.isRead) setTimeout(() => this.deliver())
      return this.isReachable
    },
    fetchProducts: async ({ skus }: { skus: string[] }) =>
      skus.map((id) => ({ id, platform: 'ios', type: 'subs', title: 'Digital Membership', price: 49.99, displayPrice: '$49.99', currency: 'USD', subscriptionPeriodNumberIOS: '1', subscriptionPeriodUnitIOS: 'year' })),
    requestPurchase: async ({ request: { apple } }: { request: { apple: { sku: string; appAccountToken?: string } } }) => {
      // It sells a membership that renews itself once to each owner, whichever member asks: who has it gets the purchase that runs.
      const running = this.running.find(({ productId }) => productId === apple.sku)
      if (running) return running
      if (this.owner === 'cancels') this.fail('user-cancelled', 'User cancelled the purchase flow')
      if (this.owner === 'asks') {
        this.agree = () => this.emit('purchase-updated', this.charge(apple.sku, apple.appAccountToken))
        this.fail('deferred-payment', 'Payment was deferred (pending approval)')
      }
      const purchase = this.charge(apple.sku, apple.appAccountToken)
      this.emit('purchase-updated', purchase)
      return purchase
    },
    syncIOS: async () => {
      // Whoever does not give the password is told apart from no other failure.
      if (this.owner === 'cancels') throw refusal('service-error', 'Request Canceled')
      return true
    },
    getAvailableItems: async (_tellsListeners: boolean, onlyRunning: boolean) => (onlyRunning ? this.running : [...this.purchases]),
    getPendingTransactionsIOS: async () => (this.isRead ? [...this.unfinished] : []),
    getReceiptDataIOS: async () => 'receipt',
    finishTransaction: async ({ transactionId }: Purchase) => {
      this.unfinished = this.unfinished.filter((purchase) => purchase.transactionId !== transactionId)
      return true
    },
  }
}
