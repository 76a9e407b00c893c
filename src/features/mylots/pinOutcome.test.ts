/*
 * Checks what the member reads after a new PIN was made, for each mix of transporter contacts and
 * delivery results.
 */
import { expect, test } from 'vitest'
import { pinOutcome } from './pinOutcome'

const email = 'driver@example.com'
const phone = '4915112345678'

// In the row of the only e-mail, the result for a text message is SENT though no phone was given;
// that must not count as a delivery.
test.each([
  ['no transporter', {}, {}, false, ['1234']],
  ['both went out', { email, phone }, { email: 'SENT', message: 'SENT' }, false, [`1234 sent to ${phone} / ${email}`]],
  ['the e-mail alone went out', { email, phone }, { email: 'SENT' }, false, [`1234 sent to ${email}`, `${phone} Failed`]],
  ['the text message alone went out', { email, phone }, { message: 'SENT' }, false, [`1234 sent to ${phone}`, `${email} Failed`]],
  ['the only e-mail failed', { email }, { message: 'SENT' }, true, [`${email} Failed`]],
  ['none went out', { email, phone }, {}, true, [`${email} Failed`, `${phone} Failed`]],
])('%s', (_, transporter, results, isError, lines) => {
  const outcome = pinOutcome({ lotNumber: 1, regeneratePin: false, ...transporter }, { gate_pin_cd: '1234', ...results })
  expect(outcome.isError).toBe(isError)
  const shown = outcome.text.split('\n')
  expect(shown).toHaveLength(lines.length)
  // Lines are compared by a part of them and in order, after their number, so that a surplus line
  // fails too.
  lines.forEach((line, index) => expect(shown[index]).toContain(line))
})
