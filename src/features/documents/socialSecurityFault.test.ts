/*
 * Checks each fault by a fragment of its message: 310290 has the right shape but is no real day,
 * and 010120A means born in 2020.
 */
import { expect, test } from 'vitest'
import { socialSecurityFault } from './socialSecurityFault'

test.each([
  ['a grown-up', '131052-308T', undefined],
  ['no number', '', 'format'],
  ['the wrong mark', '131052+308T', 'format'],
  ['the 31st of February', '310290-308T', 'format'],
  ['a child', '010120A308T', 'less than 18'],
])('%s', (_, number, fault) => {
  const found = socialSecurityFault(number)
  if (fault) expect(found).toContain(fault)
  else expect(found).toBeUndefined()
})
