import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { i18n } from '../../../i18n/i18n'
import { onReturningToScreen } from '../../../platform/appActivity'
import { appStore, type PurchaseFailure, type StorePurchase } from '../../../platform/appStore'
import { logFailure } from '../../../platform/logFailure'
import { storage } from '../../../platform/storage'
import { memberApi } from '../../../services/memberApi'
import { secureMds } from '../../../services/secureMds'
import { DIGITAL_MEMBERSHIP_STATUS } from '../../../site/appConstants'
import { appStateStore } from '../../../state/appStateStore'
import { watchSession, withinSession } from '../../../state/member/memberSession'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { isMemberPaid } from '../../payments/membership/membershipTruth'
import { readMembershipAgain } from '../../payments/membership/readMembershipAgain'

/** A member, or somebody who registers and cannot sign in yet: then the registration's reference tells who asks. */
export interface Buyer {
  memberId: string | number
  referenceId?: string
}

/**
 * `notRecorded`: charged, but the service does not know it yet; it will be told again. `refunded`: the buyer has his money back.
 * `paidElsewhere`: with a card, and not asked for again; `unread`: nobody can tell whether that is so.
 */
export type PurchaseEnd = 'bought' | 'notRecorded' | 'refunded' | 'paidElsewhere' | 'unread' | PurchaseFailure

/** The store has taken the money, or may take it yet, and the service does not know. */
export type OpenPurchase = Extract<PurchaseEnd, 'waiting' | 'notRecorded'>

const { getState, subscribe } = appStateStore

function signedIn(): Buyer | undefined {
  const { user } = getState().auth
  return user?.isAuthenticated && user.mdsMemberId ? { memberId: user.mdsMemberId } : undefined
}

/** The form in which the App Store keeps with a purchase for whom it was made; nobody else reads the member out of it. */
const accountToken = (memberId: string | number): string =>
  bytesToHex(sha256(utf8ToBytes(`member ${memberId}`))).replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*$/, '$1-$2-5$3-8$4-$5')

/** One without a name was bought outside of the application, by whoever uses it. */
const isOf = ({ memberId }: Buyer, { appAccountToken }: StorePurchase) =>
  !appAccountToken || appAccountToken.toLowerCase() === accountToken(memberId)

/** Where the device keeps since when a purchase awaits somebody's consent: the store tells it once. Whoever is asked has a day to agree. */
const awaitedKey = ({ memberId }: Buyer) => `awaitedPurchase_${accountToken(memberId)}`
const DAY = 86_400_000

/**
 * The membership that the App Store sells. The store charges first and then delivers the purchase, at every start anew
 * until it is finished; that happens only when the service has it on record. So nothing that was paid gets lost, whatever
 * ends the application meanwhile.
 */
class DigitalPurchases {
  private applicant?: Buyer
  private buying?: { productId: string; buyer: Buyer; end: (end: PurchaseEnd) => void }
  /** The page that sells the membership. */
  private page?: { onEnd: (end: PurchaseEnd) => void }
  /** By product, for whom this run has put it on record: he does not pay again. */
  private readonly recordedFor = new Map<string, Buyer['memberId']>()
  /** Of each transaction how it stands with the service; the store may deliver one twice. */
  private readonly underWay = new Map<string, Promise<PurchaseEnd>>()
  /** They stay unfinished with the store. */
  private readonly refunded = new Set<string>()

  /** Listens as long as the application runs. */
  start(): void {
    if (!appStore) return
    appStore.listen((purchase) => void this.receive(purchase), (failure) => this.buying?.end(failure))
    let memberId = signedIn()?.memberId
    subscribe(() => {
      const next = signedIn()?.memberId
      if (next === memberId) return
      memberId = next
      if (next) void this.recordUnfinished()
    })
    onReturningToScreen(() => void this.recordUnfinished())
    void this.recordUnfinished()
  }

  /** Nothing happens while another purchase is under way. Gives no end to whoever sees the application after the buyer has left. */
  async buy(productId: string, applicant?: Buyer): Promise<PurchaseEnd | undefined> {
    const buyer = signedIn() ?? applicant
    if (!appStore || !buyer || this.buying) return
    const isSameSession = watchSession()
    this.noteApplicant(applicant)
    const end = await new Promise<PurchaseEnd>((resolve) => {
      this.buying = { productId, buyer, end: resolve }
      void this.request(this.buying).catch((error) => {
        logFailure('The App Store was not asked for a purchase', error)
        resolve('failed')
      })
    })
    this.buying = undefined
    if (end === 'waiting') await storage.setItem(awaitedKey(buyer), String(Date.now())).catch(() => {})
    return isSameSession() ? end : undefined
  }

  /**
   * Tells the page that sells it how what was bought before stands: by an earlier run, or without a record until now. Whatever
   * the services answer, or whether they do, no other membership is paid for unawares.
   */
  attend(applicant: Buyer | undefined, onEnd: (end: PurchaseEnd) => void): () => void {
    const page = { onEnd }
    this.page = page
    if (applicant) this.noteApplicant(applicant)
    void this.isAwaited().then((isAwaited) => {
      if (isAwaited && page === this.page) onEnd('waiting')
      return this.recordUnfinished()
    })
    return () => {
      if (this.page === page) this.page = undefined
    }
  }

  /** What the buyer has paid for names its product itself. Somebody else's purchase on this phone could not be recorded for him. */
  async productsOf(applicant: Buyer | undefined): Promise<string[]> {
    const buyer = signedIn() ?? applicant
    const own = (await this.unfinished()).filter((purchase) => buyer && isOf(buyer, purchase) && (signedIn() || purchase.appAccountToken))
    return own.map(({ productId }) => productId)
  }

  /** Records what the buyer has bought on another device, or before the application was installed anew. The page hears how it ends. */
  async restore(applicant: Buyer | undefined): Promise<'found' | 'nothing' | 'failed' | undefined> {
    const buyer = signedIn() ?? applicant
    if (!appStore || !buyer) return
    const isSameSession = watchSession()
    this.noteApplicant(applicant)
    try {
      const own = (await appStore.restore()).filter((purchase) => isOf(buyer, purchase))
      if (!isSameSession()) return
      const ends: (PurchaseEnd | undefined)[] = []
      for (const purchase of own) ends.push(await this.receive(purchase, true))
      if (isSameSession()) return ends.some((end) => end && end !== 'refunded') ? 'found' : 'nothing'
    } catch (error) {
      logFailure('Purchases were not restored', error)
      if (isSameSession()) return 'failed'
    }
  }

  private async isAwaited(): Promise<boolean> {
    const buyer = signedIn() ?? this.applicant
    const since = buyer && (await storage.getItem(awaitedKey(buyer)).catch(() => null))
    return Number(since) > Date.now() - DAY
  }

  private noteApplicant(applicant: Buyer | undefined) {
    this.applicant = applicant && { memberId: applicant.memberId, referenceId: applicant.referenceId }
  }

  private async request({ productId, buyer, end }: NonNullable<DigitalPurchases['buying']>): Promise<void> {
    // Whoever has paid already does not pay again.
    for (const earlier of await appStore!.unfinished()) {
      if (earlier.productId !== productId || !isOf(buyer, earlier)) continue
      const earlierEnd = await this.record(earlier)
      if (earlierEnd !== 'refunded') return end(earlierEnd)
    }
    if (this.recordedFor.get(productId) === buyer.memberId) return end('bought')
    const isPaid = signedIn() ? await isMemberPaid('buy', {}).catch(() => 'unread' as const) : false
    if (isPaid) return end(isPaid === true ? 'paidElsewhere' : isPaid)
    const answer = await appStore!.buy(productId, accountToken(buyer.memberId))
    end(typeof answer === 'string' ? answer : await this.record(answer))
  }

  /** Records what the store delivers, and tells whoever waits for it. */
  private async receive(purchase: StorePurchase, isAskedFor = !!this.buying): Promise<PurchaseEnd | undefined> {
    const { buying, page } = this
    const buyer = signedIn() ?? this.applicant
    // What was bought without a name is a newcomer's once he asks for it.
    if (!buyer || !isOf(buyer, purchase) || !(signedIn() || isAskedFor || purchase.appAccountToken)) return
    void storage.removeItem(awaitedKey(buyer)).catch(() => {})
    // The service may take its time, and a card could pay meanwhile.
    if (!buying && !isAskedFor && !this.refunded.has(purchase.transactionId)) page?.onEnd('notRecorded')
    const end = await this.record(purchase)
    if (buying?.productId === purchase.productId) {
      // One whose money is back says nothing about the one that is being bought.
      if (end !== 'refunded') buying.end(end)
      return end
    }
    // Another page may be there by now, of another buyer.
    if (!page || page !== this.page) return end
    if (end === 'bought') this.page = undefined
    page.onEnd(end)
    return end
  }

  private unfinished = () =>
    appStore!.unfinished().catch((error): StorePurchase[] => {
      logFailure('The App Store did not tell what is unfinished', error)
      return []
    })

  private async recordUnfinished(): Promise<void> {
    if (!signedIn() && !this.applicant) return
    for (const purchase of await this.unfinished()) await this.receive(purchase)
  }

  private record(purchase: StorePurchase): Promise<PurchaseEnd> {
    const { transactionId } = purchase
    const known = this.underWay.get(transactionId)
    if (known) return known
    const told = this.tellService(purchase).catch((error): PurchaseEnd => {
      logFailure('A purchase was not recorded', error)
      return 'notRecorded'
    })
    this.underWay.set(transactionId, told)
    void told.then((end) => end === 'notRecorded' && this.underWay.delete(transactionId))
    return told
  }

  private async tellService(purchase: StorePurchase): Promise<PurchaseEnd> {
    const buyer = signedIn() ?? this.applicant
    if (!appStore || !buyer || !isOf(buyer, purchase)) return 'notRecorded'
    const transactionReceipt = await withinSession(appStore.receipt())
    const { data } = await withinSession(memberApi.validateInAppPurchaseReceipt({ transactionReceipt }))
    if (!data?.receipt) return 'notRecorded'
    const answer = await secureMds.postDigitalMembershipPayment({ ...buyer, receipt: { ...purchase, transactionReceipt } })
    const status = answer.data?.purchaseStatus
    if (status === DIGITAL_MEMBERSHIP_STATUS.REFUNDED) {
      this.refunded.add(purchase.transactionId)
      return 'refunded'
    }
    if (status !== DIGITAL_MEMBERSHIP_STATUS.PAID) return 'notRecorded'
    // One that stays unfinished comes again, and is recorded again as the same.
    await appStore.finish(purchase).catch((error) => logFailure('A purchase was not finished', error))
    this.recordedFor.set(purchase.productId, buyer.memberId)
    // The page that sells it hears the end at once, and reads the account itself.
    if (signedIn() && !this.buying && !this.page) await this.readAccountAgain()
    return 'bought'
  }

  private async readAccountAgain(): Promise<void> {
    const wasDigital = getState().auth.user?.isRoleDigital
    await readMembershipAgain()
    const isNews = !wasDigital && getState().auth.user?.isRoleDigital
    if (isNews) snackbarStore.showSuccess(i18n.translate('membership.digital.recorded'))
  }
}

export const digitalPurchases = new DigitalPurchases()
