/*
 * Checks which addresses reach a mocked openLink, so no call or mail really starts; the mock's
 * record is shared and therefore emptied before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { communicationUtils } from './communicationUtils'
import { openLink } from './openLink'

vi.mock('./openLink', () => ({ openLink: vi.fn(async () => true) }))
beforeEach(() => void vi.mocked(openLink).mockClear())

const opened = () => vi.mocked(openLink).mock.calls.flat()

// Plain spaces stay where they are: "(0)1767 555-0101" loses its brackets and hyphen only.
it.each([
  ['(214) 555-0112', 'tel:214 5550112'],
  ['+44 (0)1767 555-0101', 'tel:+44 01767 5550101'],
  [2145550112, 'tel:2145550112'],
])('calls %s', (number, address) => {
  communicationUtils.phonecall(number)
  expect(opened()).toEqual([address])
})

it('writes to the addresses of a list, and to nobody where there is none', () => {
  communicationUtils.email(['a@example.com', 7, 'b@example.com'])
  communicationUtils.email([7])
  expect(opened()).toEqual(['mailto:a%40example.com%2Cb%40example.com'])
})
