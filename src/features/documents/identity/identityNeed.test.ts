/*
 * Checks the two decisions behind the identity check: identityNeed, which reads from account and
 * site what a member still has to prove, and stepAfter, which turns a verdict on the answers into
 * the next step. Both run on plain data, without a store or a service.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../../site/siteRegistry'
import type { Member } from '../../../state/appState'
import { identityNeed, type IdentityNeed } from './identityNeed'
import { stepAfter, type IdentityStep } from './IdentityStore'

const { IE, US } = siteRegistry.siteCodes
/**
 * Holds just the parts of the account that identityNeed reads. A completed check without alerts
 * means proved.
 */
const member = (isIdVerificationComplete: boolean, alerts: string[] = []): Member['details'] => ({
  accountAlert: { memberRegistration: { isIdVerificationComplete, userActivity: { alerts } } },
})
const ID = 'NOT_UPLOADED_ID_DOCUMENTS'
const POR = 'NOT_UPLOADED_POR_DOCUMENTS'

// Papers come out as ID before POR although the alerts name POR first, and EPAY_SETUP is passed
// over.
test.each<[string, Member['details'], object, IdentityNeed | undefined]>([
  ['not asked yet', member(false), US, { is: 'questions' }],
  ['answers failed', member(true, [POR, ID]), US, { is: 'papers', missing: ['ID', 'POR'] }],
  ['one paper left', member(true, ['EPAY_SETUP', POR]), US, { is: 'papers', missing: ['POR'] }],
  ['proved', member(true), US, undefined],
  ['a business', { ...member(false), companyFlag: 'Y' }, US, undefined],
  ['in Ireland', member(false), IE, undefined],
  ['alerts still to come', {}, US, undefined],
])('%s', (_, details, site, need) => {
  expect(identityNeed(details, site)).toEqual(need)
})

const more = { question: 'Which street?', allAnswers: ['Elm Street'] }

// PENDING leads to a question only when one comes with it; otherwise the step is undecided, as for
// an empty verdict.
test.each<[Parameters<typeof stepAfter>[0], IdentityStep]>([
  [{ idVerificationStatus: 'CLEARED' }, { is: 'passed' }],
  [{ idVerificationStatus: 'PENDING', walletQuestion: more }, { is: 'questions', questions: [more], isLast: true }],
  [{ idVerificationStatus: 'PENDING' }, { is: 'undecided' }],
  [{ idVerificationStatus: 'FAILED', uploadedDocumentCategories: ['ID'] }, { is: 'papers', missing: ['POR'], hasFailed: true }],
  [{ idVerificationStatus: 'FAILED', uploadedDocumentCategories: ['POR', 'ID'] }, { is: 'waiting' }],
  [{}, { is: 'undecided' }],
])('the verdict %j', (verdict, step) => {
  expect(stepAfter(verdict)).toEqual(step)
})
