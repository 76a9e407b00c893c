import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { LotRecord } from '../../../lots/lotRecord'
import { STANDING_LOOKS, standingOfLot } from '../../../lots/standing'
import { showAlert } from '../../../platform/alert'
import { logFailure } from '../../../platform/logFailure'
import { appStateStore } from '../../../state/appStateStore'
import { watchSession } from '../../../state/member/memberSession'
import { sentNotes, type SentNote } from '../../../state/requests/sentNotes'
import { loadLot } from '../loadLot'
import { loadOffer } from './loadOffer'

/** What the device remembers of a request to a lot until its outcome is known. */
export interface BidNote {
  vehicle: string
  amount: number
  /** The member's own bid before it. */
  myBid?: number
}

const KINDS = ['bid', 'purchase', 'offer', 'acceptOffer', 'counterBid'] as const
export type BidKindSent = (typeof KINDS)[number]

const SUCCESS_TEXTS: Record<BidKindSent, TextKey> = {
  bid: 'global.message.placeBidSuccess',
  counterBid: 'global.message.placeBidSuccess',
  purchase: 'global.message.purchaseSuccess',
  offer: 'global.message.makeAnOfferSuccess',
  acceptOffer: 'myOffers.acceptOfferSuccess',
}

async function wasCarriedOut(kind: BidKindSent, { amount, myBid }: BidNote, lot: LotRecord): Promise<boolean> {
  const isRaised = lot.myBid === amount && myBid !== amount
  if (kind === 'bid') return isRaised
  if (kind === 'offer') return (await loadOffer(lot.lotNumber)).offerAmt === amount
  return Boolean(lot.isLotOwner) || (kind === 'counterBid' && isRaised)
}

async function tell(note: SentNote<BidNote>) {
  const { kind, subject, sentAt, facts } = note
  // Another tab may have told it.
  if (!(await sentNotes.read(kind)).some((other) => other.subject === subject && other.sentAt === sentAt)) return
  const isSameSession = watchSession()
  const { lot } = (await loadLot(Number(subject.split(':')[1]))) ?? {}
  if (!isSameSession()) return
  const isDone = lot && (await wasCarriedOut(kind as BidKindSent, facts, lot))
  await sentNotes.remove(subject)
  const standing = isDone && standingOfLot(lot, appStateStore.getState().siteConfig)
  const text = i18n.translate(isDone ? SUCCESS_TEXTS[kind as BidKindSent] : 'biddingResponse.unknownOutcome')
  // Whoever has made an offer need not read that he has not bid.
  const message = standing && standing !== 'neverBid' ? `${text}\n${i18n.translate(STANDING_LOOKS[standing].key)}` : text
  showAlert(facts.vehicle, message, [{ text: i18n.translate('global.ok') }])
}

/**
 * After a reload or a crash: looks up what has become of bids and purchases whose answer the member never heard. One
 * that may still be answered, in another tab, waits until its time is up.
 */
export async function tellUnansweredBids(): Promise<void> {
  const isSameSession = watchSession()
  const notes = (await Promise.all(KINDS.map((kind) => sentNotes.read<BidNote>(kind)))).flat()
  for (const note of notes) {
    const tellNow = () => isSameSession() && tell(note).catch((error) => logFailure('An unanswered bid could not be looked up', error))
    setTimeout(tellNow, Math.max(0, note.sentAt + note.limit - Date.now()))
  }
}
