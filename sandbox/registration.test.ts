/*
 * Walks one new member through the whole sign-up against a running sandbox, over HTTP. The steps
 * form a single test because each builds on what the server remembers from the earlier ones: the
 * account, then the payment, the papers, the password and the login. Refusals are checked in
 * between, at the moment when they should occur.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { startSandbox, type Sandbox } from './startSandbox'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await startSandbox()
})
afterAll(() => sandbox.close())

/**
 * With an undefined body JSON.stringify returns undefined, so the GET request at the end goes out
 * without one, as fetch demands. Answers wrapped in result are unwrapped, others are returned
 * whole, and only the name and value of the cookie are kept for sending back.
 */
async function ask(method: string, path: string, body: unknown, cookie = '') {
  const response = await fetch(`${sandbox.address}/api/mds-api/${path}`, {
    method, headers: { 'Content-Type': 'application/json', sitecode: 'QXVLUS', cookie }, body: JSON.stringify(body),
  })
  const data = await response.json()
  return { status: response.status, data: data.result ?? data, cookie: response.headers.get('set-cookie')?.split(';')[0] }
}

test('a visitor registers, pays once, proves who he is, chooses a password and is a member', async () => {
  const account = { firstName: 'Nora', lastName: 'West', emailId: 'Nora@example.com', companyFlag: 'N' }
  const { data: { referenceId, memberId } } = await ask('POST', 'v1/member/register', account)
  expect((await ask('POST', 'v1/member/register', account)).data).toEqual([{ code: 'EMAIL_ALREADY_EXISTS' }])

  // Without the referenceId from the registration the server cannot tell who is paying.
  expect((await ask('POST', 'v2/member/payment-event', { productCode: 'PREM365D' })).status).toBe(401)
  const order = { referenceId, productCode: 'PREM365D', promos: [{ promoCode: 'SAVE20' }] }
  expect((await ask('POST', 'v2/member/payment-event', order)).data).toMatchObject({ referenceId, totalPrice: 579 })
  expect((await ask('POST', 'v1/member/submit-payment', { ...order, paymentDetails: { nonce: 'wallet' } })).data).toEqual([{ code: 'BILLING_ADDRESS_IS_REQUIRED' }])
  const paymentDetails = { nonce: 'wallet', billingAddress: { addressLine1: '1 Elm Street' } }
  // Paying for another product than the one ordered is refused, and the refusal must leave the
  // order open, since the next line pays for it successfully.
  expect((await ask('POST', 'v1/member/submit-payment', { ...order, productCode: 'BASIC365D', paymentDetails })).status).toBe(400)
  expect((await ask('POST', 'v1/member/submit-payment', { ...order, paymentDetails })).status).toBe(200)
  expect((await ask('POST', 'v2/member/payment-event', order)).data).toEqual([{ code: 'PAYMENT_ALREADY_SUBMITTED' }])

  expect((await ask('POST', 'v1/member/account', { referenceId, addressLine1: '1 Elm Street' })).status).toBe(200)
  expect((await ask('POST', 'v1/member/wallet-questions', { referenceId })).data).toHaveLength(2)

  // The papers need both ids joined by a bar; the referenceId alone finds no member.
  const sendPaper = (whose: string) => ask('POST', 'v1/member/document', { json: { referenceId: whose, documentCategory: 'ID' } })
  expect((await sendPaper(referenceId)).data).toEqual([{ code: 'MEMBER_NOT_FOUND' }])
  expect((await sendPaper(`${referenceId}|${memberId}`)).status).toBe(200)

  const login = (password: string) => ask('POST', 'v1/member/login', { username: 'nora@example.com', password })
  // Before a password has been chosen, an empty one must not open the account.
  expect((await login('')).status).toBe(401)
  const { data: { authKey } } = await ask('POST', 'v1/member/auth-key', { referenceId })
  // The key fetched just before authorises the change. The name is in lower case although the
  // account was registered with a capital, so this also checks that case does not matter.
  await ask('PUT', 'v1/member/create-password', { userName: 'nora@example.com', newPassword: 'secret42', authKey })
  const { data, cookie } = await login('secret42')
  expect(data).toMatchObject({ membershipType: 'PREMIER', isRoleGuest: false })
  // The login cookie is what ties this request to the member.
  expect((await ask('GET', 'v1/member/account-alerts', undefined, cookie)).data.accountAlert.memberRegistration).toMatchObject({
    isRegistrationComplete: true, isStep2Completed: true, isStep3Completed: true,
  })
})
