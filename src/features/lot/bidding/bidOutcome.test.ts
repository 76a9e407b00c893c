import { expect, test } from 'vitest'
import { readBidOutcome } from './bidOutcome'

const CAD = false
const GLOBAL = true
const refusal = (code: number | string, amounts = {}) => ({ status: 400, data: { code, ...amounts } })

test.each([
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
])('%s', (_, answer, isGlobalStack, outcome) => {
  expect(readBidOutcome(answer, isGlobalStack, 'USD')).toMatchObject(outcome)
})
