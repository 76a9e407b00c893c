/*
 * Feeds answers of three dialects to readBidOutcome and checks whether the bid counts as done,
 * refused or unknown, together with the texts and flags that follow from it. The place of the code
 * differs: beside the amounts, inside metadata, under errorCode or with a failed lot. All cases
 * stand in one table, so a new code or form of answer needs one more row.
 */
import { expect, test } from 'vitest'
import type { BidDialect } from '../../../services/backEnds/servingBackEnd'
import type { HttpFailure } from '../../../services/httpClient'
import { readBidOutcome } from './bidOutcome'

/**
 * Without a wider type these constants keep their literal types, which is what lets them stand in
 * the BidDialect column.
 */
const CAD = 'cad'
const GLOBAL = 'globalStack'
const CLASSIC = 'classic'
/**
 * The amounts lie beside the code, as 500 and 1525 do for 5034. A code may come as text: '5004' is
 * still found among the licence codes, because the lookup also tries Number(code).
 */
const refusal = (code: number | string, amounts = {}) => ({ status: 400, data: { code, ...amounts } })

/**
 * The facts are spread last and replace the empty defaults, so a row states just what matters to
 * it. C219005 with 500 and 1525 names both amounts; without them it falls back to the general
 * error.
 */
const classicRefusal = (errorCode: string, facts = {}) => ({ status: 400, data: { errorCode, errorText: '', minBid: null, nextBid: null, meta: null, ...facts } })
/**
 * The valid offers on both sides of an amount come deep inside meta, while minBid and nextBid stay
 * null.
 */
const offerAmounts = { meta: { returnCode: { paramMap: { prevValidOfferAmt: 900, nextValidOfferAmt: 1000 } } } }
/**
 * Two rows share this text, since C219004 and C219005 must read alike when offer amounts come with
 * them.
 */
const offerText = 'Your offer is not within the Incremental Offer Guidelines. Please enter $900 or $1,000'

// The same answer can mean different things by dialect. Status 200 with an empty record is done
// for cad but unknown for globalStack, which has to state a code of 200 itself. A 403 without a
// reason is a refusal, whereas after a 504 the bid may still have been carried out, so the outcome
// is unknown.
test.each<[string, HttpFailure, BidDialect, object]>([
  ['a bid that the service takes', { status: 200, data: {} }, CAD, { result: 'done' }],
  ['a bid of the global stack', { status: 200, data: { metadata: { errorCode: 200 } } }, GLOBAL, { result: 'done' }],
  [
    'a tied bid: the lot has changed',
    refusal(5008), CAD,
    { result: 'refused', isLotOutdated: true, needsLicense: false, message: 'Sorry, your bid tied the current maximum bid' },
  ],
  ['a missing licence, its code sent as text', refusal('5004'), CAD, { result: 'refused', isLotOutdated: false, needsLicense: true }],
  ['a buyer without a licence on file', refusal(10004), CAD, { message: expect.stringContaining('license'), needsLicense: true }],
  [
    'an amount between two valid bids',
    refusal(5034, { minBid: 500, nextBid: 1525 }), CAD,
    { message: 'Your starting bid is not within the Incremental Bid Guidelines. Please enter $500 or $1,525' },
  ],
  ['the same without amounts', refusal(5034), CAD, { message: 'Error processing request.' }],
  [
    'a refusal of the global stack in its own words',
    { status: 200, data: { metadata: { errorCode: 'X1', errorMessage: 'Closed for today.' } } }, GLOBAL,
    { result: 'refused', message: 'Closed for today.', code: 'X1', needsLicense: false },
  ],
  [
    'a refusal of the global stack that is explained here',
    { status: 200, data: { metadata: { errorCode: 'PRELIM_BID02', errorMessage: 'Closed.' } } }, GLOBAL,
    { message: 'Preliminary Bidding is no longer active.' },
  ],
  [
    'one for which only the service has more than general words',
    { status: 200, data: { metadata: { errorCode: 'PRELIM_BID31', errorMessage: 'Your deposit is missing.' } } }, GLOBAL,
    { message: 'Your deposit is missing.' },
  ],
  ['the same without them', { status: 200, data: { metadata: { errorCode: 'PRELIM_BID31' } } }, GLOBAL, { message: expect.stringMatching(/^Your bid could not be placed/) }],
  ['a code of another service', { status: 200, data: { metadata: { errorCode: 'C241802' } } }, GLOBAL, { message: 'Error processing request.' }],
  ['a missing licence on an older site', classicRefusal('C218502'), CLASSIC, { needsLicense: true, isLotOutdated: false, message: expect.stringContaining('license') }],
  ['a tied bid on an older site', classicRefusal('LX64603'), CLASSIC, { isLotOutdated: true, message: 'Sorry, your bid tied the current maximum bid' }],
  ['amounts between which a maximum lies', classicRefusal('C219005', { minBid: 500, nextBid: 1525 }), CLASSIC, { message: expect.stringContaining('$500 and $1,525') }],
  ['the same without amounts on an older site', classicRefusal('C219005'), CLASSIC, { message: 'Error processing request.' }],
  ['an offer between two steps', classicRefusal('C219004', offerAmounts), CLASSIC, { message: offerText }],
  ['the same under the other code', classicRefusal('C219005', offerAmounts), CLASSIC, { message: offerText }],
  ['a code for which only the service has words', classicRefusal('C219009', { errorText: ' Bid more than before. ' }), CLASSIC, { message: 'Bid more than before.' }],
  ['a code without any words', classicRefusal('C219009'), CLASSIC, { message: 'Error processing request.' }],
  ['a refusal that stands with its lot', { status: 400, data: { failed_lots: [{ code: 5008 }] } }, CAD, { result: 'refused', code: 5008 }],
  ['the same one level deeper', { status: 200, data: { data: { failed_lots: [{ code: 'X1' }] } } }, GLOBAL, { result: 'refused', code: 'X1' }],
  ['a session that has ended', { status: 401, data: {} }, CAD, { result: 'refused', message: 'Your session has expired. Please login again.' }],
  [
    'no answer at all',
    {}, CAD,
    { result: 'unknown', message: 'We could not confirm your request. Check the lot before you try again.' },
  ],
  ['a gateway that gave up waiting', { status: 504, data: '<html>' }, CAD, { result: 'unknown' }],
  ['an answer that says nothing', { status: 200, data: {} }, GLOBAL, { result: 'unknown' }],
  ['the page of a proxy', { status: 200, data: '<html>' }, CAD, { result: 'unknown' }],
  ['the page of a proxy before the global stack', { status: 200, data: '<html>' }, GLOBAL, { result: 'unknown' }],
  ['an empty answer', { status: 200, data: '' }, CAD, { result: 'done' }],
  ['a list in place of a record', { status: 200, data: [] }, CAD, { result: 'unknown' }],
  ['a word in place of a record', { status: 200, data: false }, CAD, { result: 'unknown' }],
  ['a refusal without a reason', { status: 403, data: {} }, CAD, { result: 'refused', message: 'Error processing request.' }],
])('%s', (_, answer, dialect, outcome) => {
  // Compares the fields that a row names and ignores the others, so a row can test a message
  // without listing the flags. The currency is USD throughout, hence the $ in the expected texts.
  expect(readBidOutcome(answer, dialect, 'USD')).toMatchObject(outcome)
})
