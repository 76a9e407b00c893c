/*
 * Checks `readPinForm` for lot 7 with a table of forms, kinds of request and the whole result
 * expected, be it a request or a fault.
 */
import { expect, test } from 'vitest'
import { readPhone } from '../../ui/phoneNumber'
import { readPinForm } from './pinRequest'

const german = (typed: string) => readPhone(typed, 'DE')

// In the last row the number typed in Germany as 0151 12345678 has to come out as 4915112345678:
// dial code 49, then the number without its leading zero.
test.each<[string, Parameters<typeof readPinForm>[0], Parameters<typeof readPinForm>[1], object]>([
  ['a PIN for the member', { email: '' }, 'generatePin', { request: { lotNumber: 7, regeneratePin: false } }],
  ['nobody to send to', { email: ' ' }, 'sendToTransporter', { fault: expect.stringContaining('email or mobile') }],
  ['a bad address', { email: 'driver@example' }, 'generatePin', { fault: expect.stringContaining('email') }],
  ['a short number', { email: '', phone: german('123456') }, 'generatePin', { fault: expect.stringContaining('phone') }],
  [
    'a number with the zero of its country',
    { email: 'driver@example.com', phone: german('0151 12345678') },
    'regeneratePin',
    { request: { lotNumber: 7, regeneratePin: true, email: 'driver@example.com', phone: '4915112345678', sendToTransporter: true } },
  ],
])('%s', (_, form, type, expected) => {
  expect(readPinForm(form, type, 7)).toEqual(expected)
})
