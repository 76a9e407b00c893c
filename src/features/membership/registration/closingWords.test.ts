/*
 * Runs closingWords on seven endings of a registration or an upgrade and compares the title, the
 * button and a part of the text. The rows start from the same US newcomer, so that only the facts
 * written in a row differ. The renewal row sets isUpgrade as well, which shows that a renewal is
 * told before an upgrade.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../../site/siteRegistry'
import { closingWords } from './closingWords'

const { US, UK } = siteRegistry.siteCodes
const newcomer = { isMember: false, site: US }

test.each([
  ['a newcomer', { ...newcomer, productCode: 'PREM365D' }, 'Premier Member', 'Ready to see more', 'Create New Password'],
  ['a member of whom no membership is known', { ...newcomer, isMember: true }, undefined, 'Check your email', 'Go To Dashboard'],
  ['a digital member', { ...newcomer, productCode: 'IOSDIGMEM' }, 'Digital Member', 'Digital Membership', 'Create New Password'],
  ['a wire transfer', { ...newcomer, productCode: 'BASIC365D', isTransfer: true }, 'Basic Member', 'under Wire Transfer', 'Create New Password'],
  ['a bank transfer', { ...newcomer, site: UK, productCode: 'BASIC365D', isTransfer: true }, 'Qarvel Membership', 'under Bank Transfer', 'Create New Password'],
  ['an upgrade', { ...newcomer, isMember: true, isUpgrade: true, productCode: 'PREM365D' }, 'Premier Member', 'upgraded your membership to Premier', 'Go To Dashboard'],
  ['a renewal', { ...newcomer, isMember: true, isUpgrade: true, isRenewal: true, productCode: 'BASIC365D' }, 'Basic Member', 'renewed your membership', 'Go To Dashboard'],
])('%s reads how it ended', (_, ending, title, text, button) => {
  const words = closingWords(ending)
  // Without a product code no name is found, so the expected title is undefined.
  expect(words).toMatchObject({ title, button })
  // Only a part is asked for, so the rest of the sentence may change.
  expect(words.text).toContain(text)
})
