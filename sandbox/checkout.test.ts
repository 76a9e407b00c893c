/*
 * Pays overdue invoices over HTTP against a running sandbox. `post` carries the session cookie
 * from one answer to the next request, and the other helpers build on it. `order` gathers invoices
 * and a card token into the request that `initialize` checks; its response is what `submit` then
 * settles. Paying changes balances that other tests read, so a reset and a fresh login come before
 * each test.
 */
import { constants, createPublicKey, publicEncrypt } from 'node:crypto'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { PASSWORD } from './data/members'
import { startSandbox, type Sandbox } from './startSandbox'

let sandbox: Sandbox
let cookie = ''

async function post(path: string, body: unknown) {
  const response = await fetch(sandbox.address + path, {
    method: 'POST', headers: { 'Content-Type': 'application/json', sitecode: 'QXVLUS', cookie }, body: JSON.stringify(body),
  })
  // An answer that sets no cookie leaves the old one in place. Attributes after the first `;` are
  // cut off, since a request's Cookie header takes only name and value.
  cookie = response.headers.get('set-cookie')?.split(';')[0] ?? cookie
  return { status: response.status, data: await response.json() }
}
const billing = async (name: string, body: unknown) => (await post(`/api/billing-api/v1/payment/${name}`, body)).data
const balance = () => billing('balance-summary', {})

beforeAll(async () => {
  sandbox = await startSandbox()
})
afterAll(() => sandbox.close())
beforeEach(async () => {
  // Emptied first, so that the reset and the login go out without the last test's session.
  cookie = ''
  await post('/sandbox/reset', {})
  await post('/api/mds-api/v1/member/login', { username: 'owing', password: PASSWORD })
})

async function cardToken(number: string) {
  const { response } = await billing('generate-token', { paymentMethod: 'CRDCARD' })
  const card = JSON.stringify({ number, expirationMonth: '07', expirationYear: '2040', securityCode: '123' })
  // Padding and hash must equal those in `CardVault.tokenise`, or decryption fails and no token
  // comes back.
  const encrypted = publicEncrypt(
    { key: createPublicKey({ key: response.jwk, format: 'jwk' }), padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha256' }, Buffer.from(card),
  )
  return (await post('/outside/card-tokens', { encryptedCard: encrypted.toString('base64') })).data.token
}

/**
 * `overpaid` goes into the total and so into the card's share: with 1000 due and 0.01 on top,
 * funds pay 250 and the card '750.01'. The parts still add up, but no longer match the invoice.
 */
async function order(number = '4111111111111111', overpaid = 0) {
  const { invoiceSummary: [first] } = await billing('unpaid-invoice-summary', { filter: { INVTYP: ['invoiceType:"PASTDUE"'] } })
  const { invoiceList: invoices } = await billing('selected-invoice-summary', { invoices: [first] })
  const paymentAmount = invoices[0].balanceDue + overpaid
  const paymentDetails = [
    { paymentMethodCd: 'USE_FUNDS', paymentAmount: 250 },
    { paymentMethodCd: 'CRDCARD', paymentAmount: (paymentAmount - 250).toFixed(2), customerId: await cardToken(number), saveCardOnFile: true },
  ]
  return { invoices, payment: { paymentAmount, paymentDetails } }
}

test('an order that is sent twice is paid once, and invoices, funds and saved cards know of it', async () => {
  const before = await balance()
  const request = await order()
  const { response } = await billing('initialize', request)
  const first = await billing('submit', response)
  expect(first).toMatchObject({ transactionSuccessful: true, response: { invoices: [{ appliedAmount: request.payment.paymentAmount }] } })
  expect(await billing('submit', response)).toEqual(first)

  const after = await balance()
  expect(after.outstandingCharges).toBeCloseTo(before.outstandingCharges - request.payment.paymentAmount, 2)
  // The 250 in `order` is all that this member has unapplied, hence the zero.
  expect([before.unappliedFunds, after.unappliedFunds]).toEqual([250, 0])
  const modes = await billing('payment-modes', { invoices: [] })
  expect(modes.find((mode: any) => mode.paymentMode === 'CRDCARD').memberPaymentMethods.at(-1).pmtAcctDtls.cardLast4Digits).toBe('1111')
  expect(await billing('initialize', request)).toEqual([{ code: 'INVOICE_ALREADY_PAID' }])
})

test('a wrong sum is refused, a declined card pays nothing', async () => {
  expect(await billing('initialize', await order(undefined, 0.01))).toEqual([{ code: 'AMOUNT_MISMATCH' }])
  const before = await balance()
  // The number ends in 0002, which `refusalOf` lists as declined; the refusal is expected from
  // `submit`, not from `initialize`.
  const { response } = await billing('initialize', await order('4000000000000002'))
  expect(await billing('submit', response)).toMatchObject({ transactionSuccessful: false })
  expect(await balance()).toEqual(before)
})
