import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { onReturningToScreen } from '../../../platform/appActivity'
import { appStore, type PurchaseFailure, type StorePurchase } from '../../../platform/appStore'
import { logFailure } from '../../../platform/logFailure'
import { storage } from '../../../platform/storage'
import { memberApi } from '../../../services/memberApi'
import { secureMds } from '../../../services/secureMds'
import { DIGITAL_MEMBERSHIP_STATUS } from '../../../site/appConstants'
import { appStateStore } from '../../../state/appStateStore'
import { withinSession } from '../../../state/member/memberSession'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { isMemberPaid } from '../../payments/membership/membershipTruth'
import { readMembershipAgain } from '../../payments/membership/readMembershipAgain'

/** A member, or somebody who registers and cannot sign in yet: then the registration's reference tells who asks. */
export interface Buyer {
  memberId: string | number
  referenceId?: string
}

/**
 * What becomes of a purchase that the store has delivered. `notRecorded`: the service does not know it yet; it will be told
 * again. `refunded`: the buyer has his money back.
 */
type Recorded = 'bought' | 'notRecorded' | 'refunded'

/** `paidElsewhere`: with a card, and not asked for again; `unread`: nobody can tell whether that is so. */
export type PurchaseEnd = Recorded | 'paidElsewhere' | 'unread' | PurchaseFailure

/** The store has taken the money, or may take it yet, and the service does not know. */
export type OpenPurchase = Extract<PurchaseEnd, 'waiting' | 'notRecorded'>

/** Stays on the page until it is settled. */
export const OPEN_PURCHASES: Record<OpenPurchase, TextKey> = { waiting: 'membership.digital.waiting', notRecorded: 'membership.digital.notRecorded' }

const { getState, subscribe } = appStateStore

function signedIn(): Buyer | undefined {
  const { user } = getState().auth
  return user?.isAuthenticated && user.mdsMemberId ? { memberId: user.mdsMemberId } : undefined
}

/** The form in which the App Store keeps with a purchase for whom it was made; nobody else reads the member out of it. */
const accountToken = ({ memberId }: Buyer): string =>
  bytesToHex(sha256(utf8ToBytes(`member ${memberId}`))).replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*$/, '$1-$2-5$3-8$4-$5')

/** One without a name was bought outside of the application, by whoever uses it. */
const isOf = (buyer: Buyer, { appAccountToken }: StorePurchase) => !appAccountToken || appAccountToken.toLowerCase() === accountToken(buyer)

/** Where the device keeps since when a purchase awaits somebody's consent: the store tells it once. Whoever is asked has a day to agree. */
const awaitedKey = (buyer: Buyer) => `awaitedPurchase_${accountToken(buyer)}`
const DAY = 86_400_000

const recordKey = (buyer: Buyer, { transactionId }: StorePurchase) => `${buyer.memberId} ${transactionId}`

/**
 * The membership that the App Store sells. The store charges first and then delivers the purchase, at every start anew
 * until it is finished; that happens only when the service has it on record. So nothing that was paid gets lost, whatever
 * ends the application meanwhile.
 */
class DigitalPurchases {
  private applicant?: Buyer
  /** The page that sells the membership. */
  private page?: { onEnd: (end: PurchaseEnd) => void }
  /** A purchase is under way, begun on this page; the buyer may have left it, or opened it anew. */
  private buying?: { page: DigitalPurchases['page'] }
  /** By product, for whom this run has put it on record: he does not pay again. */
  private readonly recordedFor = new Map<string, Buyer['memberId']>()
  /** By buyer and transaction, while the service is asked and once it has decided; the store may deliver one twice. */
  private readonly records = new Map<string, Recorded | Promise<Recorded>>()

  /** Listens as long as the application runs. */
  start(): void {
    if (!appStore) return
    appStore.listen(() => void this.recordUnfinished())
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

  private get buyer(): Buyer | undefined {
    return signedIn() ?? this.applicant
  }

  /** Nobody else hears of his purchases. */
  private isHere = (buyer: Buyer) => !!this.buyer && accountToken(this.buyer) === accountToken(buyer)

  /**
   * Tells the page that sells it how each purchase ends: what is bought there, and what was bought before, by an earlier run or
   * without a record until now. Whatever the services answer, or whether they do, no other membership is paid for unawares.
   */
  attend(applicant: Buyer | undefined, onEnd: (end: PurchaseEnd) => void): () => void {
    const page = { onEnd }
    this.page = page
    if (applicant) this.applicant = { memberId: applicant.memberId, referenceId: applicant.referenceId }
    void this.recordUnfinished()
    return () => {
      if (this.page === page) this.page = undefined
    }
  }

  private tell(end: PurchaseEnd): void {
    const { page } = this
    // Then there is nothing more to hear.
    if (end === 'bought') this.page = undefined
    page?.onEnd(end)
  }

  /**
   * One at a time. The store does not always answer: opened anew, the page can try again. Who has left it hears of what stays
   * open, too.
   */
  async buy(productId: string): Promise<void> {
    const { buyer, page } = this
    if (!appStore || !buyer || (this.buying && this.buying.page === page)) return
    const buying = { page }
    this.buying = buying
    const end = await this.request(productId, buyer, page).catch((error): PurchaseEnd => {
      logFailure('The App Store was not asked for a purchase', error)
      return 'failed'
    })
    if (end === 'waiting') await storage.setItem(awaitedKey(buyer), String(Date.now())).catch(() => {})
    if (this.buying !== buying) return
    this.buying = undefined
    if (!end || !this.isHere(buyer)) return
    if (this.page) this.tell(end)
    else if (end === 'waiting' || end === 'notRecorded') snackbarStore.showWarningMessage(i18n.translate(OPEN_PURCHASES[end]))
  }

  private async request(productId: string, buyer: Buyer, page: DigitalPurchases['page']): Promise<PurchaseEnd | undefined> {
    // Whoever has paid already does not pay again.
    for (const earlier of await appStore!.unfinished()) {
      if (earlier.productId !== productId || !isOf(buyer, earlier)) continue
      const end = await this.record(buyer, earlier)
      if (end !== 'refunded') return end
    }
    if (this.recordedFor.get(productId) === buyer.memberId) return 'bought'
    const isPaid = signedIn() ? await isMemberPaid('buy', {}).catch(() => 'unread' as const) : false
    if (isPaid) return isPaid === true ? 'paidElsewhere' : isPaid
    // Who has left meanwhile is not asked for money.
    if (page !== this.page) return
    const answer = await appStore!.buy(productId, accountToken(buyer))
    if (typeof answer === 'string') return answer
    // Where it runs already, the store charges nothing and gives that purchase, whichever member has made it.
    if (!isOf(buyer, answer)) return 'owned'
    const end = await this.record(buyer, answer)
    // With its money back nothing is bought.
    return end === 'refunded' ? 'failed' : end
  }

  /** What the buyer has paid for names its product itself. Somebody else's purchase on this phone could not be recorded for him. */
  async productsPaid(): Promise<string[]> {
    return this.buyer ? (await this.unfinishedOf(this.buyer)).map(({ productId }) => productId) : []
  }

  /** Records what the buyer has bought on another device, or before the application was installed anew. The page hears how it ends. */
  async restore(): Promise<'found' | 'nothing' | 'failed' | undefined> {
    const { buyer } = this
    if (!appStore || !buyer) return
    try {
      const own = (await appStore.restore()).filter((purchase) => isOf(buyer, purchase))
      if (!this.isHere(buyer)) return
      const end = await this.recordAll(buyer, own)
      if (!this.isHere(buyer)) return
      if (!end || end === 'refunded') return 'nothing'
      this.tell(end)
      return 'found'
    } catch (error) {
      logFailure('Purchases were not restored', error)
      if (this.isHere(buyer)) return 'failed'
    }
  }

  private async unfinishedOf(buyer: Buyer): Promise<StorePurchase[]> {
    const all = await appStore!.unfinished().catch((error): StorePurchase[] => {
      logFailure('The App Store did not tell what is unfinished', error)
      return []
    })
    // What was bought without a name is a newcomer's once he asks for it.
    return all.filter((purchase) => isOf(buyer, purchase) && (signedIn() || purchase.appAccountToken))
  }

  private async recordUnfinished(): Promise<void> {
    const { buyer } = this
    if (!buyer) return
    const own = await this.unfinishedOf(buyer)
    if (!this.isHere(buyer)) return
    const isNews = own.some((purchase) => typeof this.records.get(recordKey(buyer, purchase)) !== 'string')
    // The service may take its time, and a card could pay meanwhile. Where he is buying, he waits for the end anyway.
    if (isNews && !(this.buying && this.buying.page === this.page)) this.tell('notRecorded')
    const end = await this.recordAll(buyer, own)
    const isOpen = !!end && end !== 'refunded'
    const isAwaited = !isOpen && Number(await storage.getItem(awaitedKey(buyer)).catch(() => null)) > Date.now() - DAY
    if (!this.isHere(buyer)) return
    if (isAwaited) this.tell('waiting')
    else if (end && (isOpen || isNews)) this.tell(end)
  }

  /** Gives what counts for the buyer, however many there are. */
  private async recordAll(buyer: Buyer, purchases: readonly StorePurchase[]): Promise<Recorded | undefined> {
    const ends: Recorded[] = []
    for (const purchase of purchases) ends.push(await this.record(buyer, purchase))
    return (['bought', 'notRecorded', 'refunded'] as const).find((end) => ends.includes(end))
  }

  private record(buyer: Buyer, purchase: StorePurchase): Recorded | Promise<Recorded> {
    const key = recordKey(buyer, purchase)
    const known = this.records.get(key)
    if (known) return known
    const asked = this.tellService(buyer, purchase)
      .catch((error): Recorded => {
        logFailure('A purchase was not recorded', error)
        return 'notRecorded'
      })
      .then((end) => {
        if (end === 'notRecorded') this.records.delete(key)
        else this.records.set(key, end)
        // What somebody had to agree to is there.
        if (end !== 'refunded') void storage.removeItem(awaitedKey(buyer)).catch(() => {})
        return end
      })
    this.records.set(key, asked)
    return asked
  }

  private async tellService(buyer: Buyer, purchase: StorePurchase): Promise<Recorded> {
    // The store may ask for the password then: only while the buyer waits for it.
    const transactionReceipt = await withinSession(appStore!.receipt(!!this.buying))
    const { data } = await withinSession(memberApi.validateInAppPurchaseReceipt({ transactionReceipt }))
    if (!data?.receipt) return 'notRecorded'
    const answer = await secureMds.postDigitalMembershipPayment({ ...buyer, receipt: { ...purchase, transactionReceipt } })
    const status = answer.data?.purchaseStatus
    if (status === DIGITAL_MEMBERSHIP_STATUS.REFUNDED) return 'refunded'
    if (status !== DIGITAL_MEMBERSHIP_STATUS.PAID) return 'notRecorded'
    // One that stays unfinished comes again, and is recorded again as the same.
    await appStore!.finish(purchase).catch((error) => logFailure('A purchase was not finished', error))
    this.recordedFor.set(purchase.productId, buyer.memberId)
    // The page that sells it hears the end at once, and reads the account itself.
    if (!this.page && this.isHere(buyer)) await this.readAccountAgain()
    return 'bought'
  }

  private async readAccountAgain(): Promise<void> {
    const wasDigital = getState().auth.user?.isRoleDigital
    await readMembershipAgain()
    // Whoever cannot sign in yet has no account to read.
    const isNews = !wasDigital && (!signedIn() || getState().auth.user?.isRoleDigital)
    if (isNews) snackbarStore.showSuccess(i18n.translate('membership.digital.recorded'))
  }
}

export const digitalPurchases = new DigitalPurchases()
