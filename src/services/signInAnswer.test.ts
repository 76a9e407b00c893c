/*
 * Feeds sample answers to readSignIn and explainRefusal and compares what comes out. Three site
 * constants choose the back end, small builders make the answer of a member in good standing, and
 * each table row changes only what it is about. Accepted sign-ins come first, then refusals, then
 * failures that say nothing about the password.
 */
import { describe, expect, test } from 'vitest'
import { explainRefusal, readSignIn } from './signInAnswer'

/**
 * The flags alone choose the branch; a site with neither of them falls through to the classic
 * reading.
 */
const MDS = { enableMds: true }
const CLASSIC = {}
const GLOBAL = { isGlobalStack: true }

/**
 * Counted from now, so the rows do not age: inDays(-1) is this time yesterday.
 */
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString()
const mdsMember = (checks: object = {}, passwordExpiryDate = inDays(30)) => ({
  buyerNumber: 123456,
  passwordExpiryDate,
  trafficCopStatus: { termsNConditions: false, ...checks },
})
/**
 * `row` changes the member's own row, `blocks` stands beside the list. The blank in USER_ID is
 * deliberate: the expected user name is the number 123456.
 */
const classicMember = (row: object = {}, blocks: object = {}) => ({ resultList: [{ USER_ID: ' 123456', ...row }], ...blocks })

describe('an accepted sign-in', () => {
  test.each([
    ['member-data service', MDS, mdsMember(), { userName: 'anna', savesUserName: true }],
    ['… whose password has expired', MDS, mdsMember({}, inDays(-1)), { result: 'passwordExpired' }],
    ['… whose membership ends soon', MDS, mdsMember({ expiringMember: true }), { userName: 'anna', savesUserName: false }],
    ['… without an e-mail address', MDS, mdsMember({ expired: true, memberMissingEmail: true }), {}],
    ['classic', CLASSIC, classicMember(), { userName: 123456, savesUserName: true }],
    ['… whose password has expired', CLASSIC, classicMember({ PW_EXPIRED: 'Y' }), { result: 'passwordExpired' }],
    ['… who must renew', CLASSIC, classicMember({}, { pendingInvoiceStatus: 'Y' }), { userName: 123456, savesUserName: false }],
    ['global stack', GLOBAL, { userID: 7, buyerEmail: 'a@b.de', securityQuestionsPresent: true }, { userName: 'a@b.de', savesUserName: true, asksSecurityQuestions: false }],
    ['… without security questions', GLOBAL, { userID: 7, buyerEmail: 'a@b.de' }, { userName: 'a@b.de', savesUserName: false, asksSecurityQuestions: true }],
    ['… without a member', GLOBAL, { userID: 0 }, { result: 'refused' }],
    ['a page of the network', MDS, '<html>Welcome to our hotel</html>', { result: 'refused' }],
    ['an empty list', CLASSIC, { resultList: [] }, { result: 'refused' }],
  ])('%s', (_, site, answer, expected) => {
    // A row without a `result` of its own expects "signedIn". Further fields, such as the code of
    // a refusal, are not compared.
    expect(readSignIn(site, answer, 'anna')).toMatchObject({ result: 'signedIn', ...expected })
  })

  test('marks a membership as expired only when no renewal comes first', () => {
    // The check of the result also narrows the type; only a signed-in outcome has a member.
    const details = (checks: object) => {
      const outcome = readSignIn(MDS, mdsMember(checks), 'anna')
      return outcome.result === 'signedIn' ? outcome.member.details : undefined
    }
    expect(details({ expired: true })).toMatchObject({ expiredMember: true })
    expect(details({ expired: true, expiringMember: true })).not.toHaveProperty('expiredMember')
  })
})

const WRONG = 'Unable to continue. The User ID or password provided is incorrect.'

// A row without a text expects the locked view. "toString" is a name that every object inherits,
// so it must not count as a known code.
test.each([
  ['locked account', MDS, { code: 'ACCOUNT_LOCKED' }, 'User account is locked'],
  ['suspended account', MDS, { code: 'ACCOUNT_SUSPENDED' }, 'Unable to continue. Your account is suspended.'],
  ['unknown code', MDS, { code: 'toString' }, WRONG],
  ['locked on the global stack', GLOBAL, { error: 'x', error_description: 'User account is locked' }, undefined],
  ['lapsed membership', CLASSIC, { MEMBER_LAPSED: true, lapsedMessage: 'Renew first' }, 'Renew first'],
  ['classic code', CLASSIC, { error: { errorCode: 'MBRWBLOGIN12' } }, 'Account is not active.'],
  ['the service’s own text', CLASSIC, { data: { errorMsg: 'Closed today' } }, 'Closed today'],
  ['description of the global stack', GLOBAL, { error_description: 'The credentials provided were invalid' }, WRONG],
  ['nothing known', CLASSIC, 'Sorry', WRONG],
])('a refused sign-in: %s', (_, site, data, text) => {
  // With 401 the service has judged the sign-in, so no outage text takes the place of the default.
  expect(explainRefusal(site, { status: 401, data })).toEqual(text ? { text } : { isLocked: true })
})

// No status means that no answer came.
test.each([MDS, CLASSIC, GLOBAL])('an outage does not call the password wrong: %j', (site) => {
  expect(explainRefusal(site, {})).toEqual({ text: 'No network connection.' })
  for (const status of [502, 429]) {
    expect(explainRefusal(site, { status, data: 'Not now' })).toEqual({ text: 'Something went wrong. Please try again later.' })
  }
})
