/*
 * Takes bids, direct purchases, offers and answers to counter-offers from signed-in members, and
 * lists the offers they have made. The routes that submit something go through orderOf, which
 * checks the fields and the member's number and finds the lot; the world then decides and returns
 * a refusal or null. accept turns that into an empty answer or a thrown 400 with the service's
 * code, and answered picks the global stack's own form where it is needed.
 */
import { lotName } from '../data/lots'
import type { Member } from '../data/members'
import type { Refusal } from '../data/world'
import { findLot, forMember, Refused, type Exchange, type Routes } from '../server/exchange'
import { buyerNumberOf } from './account'
import { amountOf } from './cad'
import { outcome } from './globalStack'

/**
 * Handlers wrapped in forMember can count on a member being there.
 */
type Asked = Exchange & { member: Member }

/**
 * The type demands an entry for each reason, so a new kind of refusal does not compile until it
 * has a code. Codes may repeat, as for noLicence and categoryB.
 */
const CODES: Record<Refusal['reason'], string> = {
  closed: 'C218504', sold: 'C243507', live: 'C243508', noLicence: 'C218502', suspended: 'C218503', terms: 'ACCEPT_TERMS_CONDITIONS', categoryB: 'C218502', limit: 'C219010', notOffered: 'C241705',
  tied: 'LX64603', outbid: 'LX64604', tooLow: 'C219006', notAnIncrement: 'C219005', belowOwnBid: 'C219009', offerTooLow: 'C219004',
}

/** Only the service knows this one in words. */
const TEXTS: Partial<Record<Refusal['reason'], string>> = { belowOwnBid: ' Your bid must be higher than your prior maximum bid. ' }

function accept(refusal: Refusal | null): object {
  if (!refusal) return {}
  // Not every refusal carries amounts; those without them report null.
  const { minBid = null, nextBid = null } = { ...refusal } as { minBid?: number; nextBid?: number }
  const answer = { errorCode: CODES[refusal.reason], errorText: TEXTS[refusal.reason] ?? '' }
  // An offer has its amounts elsewhere.
  throw new Refused(400, refusal.reason === 'offerTooLow'
    ? { ...answer, minBid: null, nextBid: null, meta: { returnCode: { paramMap: { prevValidOfferAmt: minBid, nextValidOfferAmt: nextBid } } } }
    : { ...answer, minBid, nextBid, meta: null })
}

/** Nobody bids or reads in another member's name. */
function checkMember({ member }: Asked, number: unknown): void {
  // Both the member number and the buyer number are accepted, as text or as a number. Text that is
  // no number becomes NaN and matches neither.
  if (![member.number, buyerNumberOf(member)].includes(Number(number))) throw new Refused(403, { errorId: 'NOT_YOUR_NUMBER' })
}

/** What was asked for, where it names everything that the service wants to know. */
function orderOf(exchange: Asked, ...names: string[]) {
  const { body } = exchange
  // Zero and false count as given; only undefined, null and empty text are missing.
  const missing = ['lotNumber', 'memberId', ...names].filter((name) => body[name] === undefined || body[name] === null || body[name] === '')
  if (missing.length) throw new Refused(400, { errorId: 'BAD_REQUEST', message: `missing: ${missing.join(', ')}` })
  // Comes before the search for the lot, so a wrong member number is refused whether or not the
  // lot exists.
  checkMember(exchange, body.memberId)
  return { lot: findLot(exchange, body.lotNumber), body }
}

const COUNTER_ANSWERS = { acceptSellerMinimum: 'accept', keepCurrentBid: 'keep', increaseBid: 'raise' } as const

/** Offers and answers to counter-offers go here on the global stack as well, which tells refusals in its own way. */
const answered = ({ site }: Exchange, refusal: Refusal | null) => (site.stack === 'global' ? outcome(refusal) : accept(refusal))

function offerRows({ world, member, site, parameters, ...exchange }: Asked) {
  checkMember({ world, member, site, parameters, ...exchange }, parameters.member)
  return world.offersOf(member, site).flatMap((lot, index) => {
    // Relies on offersOf returning only lots on which this member has an offer; any other lot
    // would throw here.
    const { amount, sellerMinimum } = lot.offers.get(member.number)!
    // The first lot yields two rows: an offer of 500 is listed as 450 and then as 500.
    const row = {
      lotNumber: lot.number, lotDesc: lotName(lot), vin: lot.vin, make: lot.model.make, model: lot.model.model, currentBid: lot.currentBid,
      offerAmt: amount, minBid: sellerMinimum, kivoAppLot: lot.byOwner ? 'Y' : 'N', disableAcceptOffer: false,
    }
    // An offer that was raised stays on record.
    return index === 0 ? [{ ...row, offerAmt: amount - 50 }, row] : [row]
  })
}

/** Bids and offers on the sites without the auction service. */
export const memberBidRoutes: Routes = {
  'POST /submitbid/': forMember((exchange) => {
    const { lot, body } = orderOf(exchange, 'maxBid', 'yardNumber', 'lotCountry', 'auctionId')
    if (!['Y', 'N'].includes(body.isAutoBiddingRequired)) throw new Refused(400, { errorId: 'BAD_REQUEST', message: 'isAutoBiddingRequired is Y or N' })
    // A missing starting bid counts as 0.
    const terms = { startingBid: body.startingBid ? amountOf(body.startingBid) : 0, takesIncrement: body.isAutoBiddingRequired === 'Y' }
    return accept(exchange.world.placeBid(lot, exchange.member, amountOf(body.maxBid), terms))
  }),
  'POST /submitbuyitnow/': forMember((exchange) => {
    const { lot, body } = orderOf(exchange, 'maxBid', 'yardNumber', 'lotCountry')
    return accept(exchange.world.buyNow(lot, exchange.member, amountOf(body.maxBid)))
  }),
  'POST /submitmakeanoffer/': forMember((exchange) => {
    const { lot, body } = orderOf(exchange, 'maxBid')
    return answered(exchange, exchange.world.offer(lot, exchange.member, amountOf(body.maxBid)))
  }),
  'POST /submitcounterbid/': forMember((exchange) => {
    const { lot, body } = orderOf(exchange, 'bidAmount', 'bidType')
    // Only a real true counts, not the text "true".
    const answers = (['acceptSellerMinimum', 'keepCurrentBid', 'increaseBid'] as const).filter((answer) => body.bidType[answer] === true)
    // None or several answers at once are refused, so the first entry below is surely there.
    if (answers.length !== 1) throw new Refused(400, { errorId: 'ONE_ANSWER_WANTED' })
    // bidAmount must be sent even when accepting or keeping, because orderOf asks for it with each
    // answer.
    return answered(exchange, exchange.world.counter(lot, exchange.member, COUNTER_ANSWERS[answers[0]!], Number(body.bidAmount)))
  }),
  'PUT /member/offer/accept': forMember((exchange) => {
    const { lot, body } = orderOf(exchange, 'offerAmt')
    return accept(exchange.world.acceptOffer(lot, exchange.member, amountOf(body.offerAmt)))
  }),
  'GET /member/offer/:member': forMember(offerRows),
  'GET /member/offer/lot/:lot/:member': forMember((exchange) => {
    checkMember(exchange, exchange.parameters.member)
    const offer = findLot(exchange, exchange.parameters.lot).offers.get(exchange.member.number)
    // No offer is an empty list, not an error.
    return offer ? [{ lotNumber: Number(exchange.parameters.lot), offerAmt: offer.amount }] : []
  }),
}
