import { expect, test } from 'vitest'
import type { Member } from '../../../state/appState'
import { identityNeed, type IdentityNeed } from './identityNeed'
import { stepAfter, type IdentityStep } from './IdentityStore'

const american = { countryGroupCode: 'RUDAVA' }
const member = (isIdVerificationComplete: boolean, alerts: string[] = []): Member['details'] => ({
  accountAlert: { memberRegistration: { isIdVerificationComplete, userActivity: { alerts } } },
})
const ID = 'NOT_UPLOADED_ID_DOCUMENTS'
const POR = 'NOT_UPLOADED_POR_DOCUMENTS'

test.each<[string, Member['details'], object, IdentityNeed | undefined]>([
  ['not asked yet', member(false), american, { is: 'questions' }],
  ['answers failed', member(true, [POR, ID]), american, { is: 'papers', missing: ['ID', 'POR'] }],
  ['one paper left', member(true, ['EPAY_SETUP', POR]), american, { is: 'papers', missing: ['POR'] }],
  ['proved', member(true), american, undefined],
  ['a business', { ...member(false), companyFlag: 'Y' }, american, undefined],
  ['in Ireland', member(false), { countryGroupCode: 'ZURIZE' }, undefined],
  ['alerts still to come', {}, american, undefined],
])('%s', (_, details, site, need) => {
  expect(identityNeed(details, site)).toEqual(need)
})

const more = { question: 'Which street?', allAnswers: ['Elm Street'] }

test.each<[Parameters<typeof stepAfter>[0], IdentityStep]>([
  [{ idVerificationStatus: 'CLEARED' }, { is: 'passed' }],
  [{ idVerificationStatus: 'PENDING', walletQuestion: more }, { is: 'questions', questions: [more], isLast: true }],
  [{ idVerificationStatus: 'PENDING' }, { is: 'unavailable' }],
  [{ idVerificationStatus: 'FAILED', uploadedDocumentCategories: ['ID'] }, { is: 'papers', missing: ['POR'], hasFailed: true }],
  [{ idVerificationStatus: 'FAILED', uploadedDocumentCategories: ['POR', 'ID'] }, { is: 'waiting' }],
  [{}, { is: 'unavailable' }],
])('the verdict %j', (verdict, step) => {
  expect(stepAfter(verdict)).toEqual(step)
})
