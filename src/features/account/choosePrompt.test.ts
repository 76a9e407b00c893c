/*
 * Lays small sets of facts over the state of a signed-in member with nothing pending, and checks
 * which single prompt choosePrompt picks. Rows of the table mostly start from a state in which
 * several prompts are due and change one fact, so the expected name shows which rule comes next.
 * The table stays on the home screen, where duties and offers both apply; the last test changes
 * the screen instead.
 */
import { expect, test } from 'vitest'
import type { AppState } from '../../state/appState'
import { choosePrompt } from './choosePrompt'

type Details = NonNullable<NonNullable<AppState['auth']['user']>['details']>

const settled: Details = { termsAccepted: true, roles: ['ROLE_BIDDER'], phoneType: 'HOME' }

/**
 * Meets every condition of the text message rule together with the role and the HOME phone of
 * `settled`. The action's number only has to be truthy here.
 */
const askedForTexts: Details = {
  ...settled,
  accountAlert: {
    memberRegistration: { isRegistrationComplete: true },
    memberCommunication: { isTextSubscriptionCompleted: false, userActivity: { accountAlerts: [{ userActionId: 7 }] } },
  },
}

/**
 * Makes two offers due, biometric sign-in and money transfer; the first hides the second because
 * it stands earlier in the list.
 */
const armed = { showBioMetricEnroll: true, showWesternUnionPaymentAlert: true, clientConfigs: { ENABLE_WESTERN_UNION_ALERT: true } }
/**
 * Leaves money transfer, the last offer, due. A result of undefined with these settings therefore
 * means that a "nothing" rule, or a condition on the member, stopped it.
 */
const notice = { ...armed, showBioMetricEnroll: false }

/**
 * INITIATED is the status that openAction takes for an open question. With another status the
 * flags in `ePay` still stand, but the prompt is no longer due.
 */
const bank = (ePay: object, actionStatus = 'INITIATED'): Details => ({
  ...settled,
  accountAlert: { ePay: { userActivity: { accountAlerts: [{ userActionCode: 'EPAY_SETUP', actionStatus }] }, ...ePay } },
})
/**
 * `ePayTnc` is there whatever the status, so the list ends before money transfer even when the
 * terms are accepted.
 */
const bankTerms = (actionStatus: string): Details => ({
  ...settled, accountAlert: { ePayTnc: { accountAlerts: [{ userActionCode: 'EPAY_TNC', actionStatus }] } },
})

interface Facts {
  details?: Details
  auth?: AppState['auth']
  settings?: Partial<AppState['settings']>
  site?: AppState['siteConfig']
}

/**
 * The spreads are shallow: a row that gives `auth.user` replaces the whole signed-in user, details
 * included. That is how `user: {}` becomes a visitor.
 */
const choose = ({ details = settled, auth, settings, site }: Facts, screen?: Parameters<typeof choosePrompt>[1]) =>
  choosePrompt(
    {
      auth: { user: { isAuthenticated: true, details }, isAccountAlertCompleted: true, ...auth },
      settings: { useLocalTime: true, ...settings },
      siteConfig: { enableMds: true, ...site },
    },
    screen,
  )

/**
 * All three duties are due at once, and behind them biometrics, text messages and money transfer.
 * Security questions need the global stack and a list to choose from as well as the missing
 * answer.
 */
const everything: Facts = {
  details: { ...askedForTexts, termsAccepted: false, memberMissingEmail: true, securityQuestionsPresent: false },
  auth: { securityQuestions: [{ code: '1', desc: 'Where?' }] },
  settings: armed,
  site: { isGlobalStack: true },
}

// A name that starts with "…" varies the row above it. When bank setup is put off, its own rule
// fails, but the "nothing" rule after it still sees `enableEpaySetup` and keeps money transfer
// back. With `enableEpayPennyTest` instead, both rules are passed over and money transfer is
// reached.
test.each<[string, Facts, string | undefined]>([
  ['an expired password', { ...everything, auth: { user: {}, isUpdatePassword: true } }, 'expiredPassword'],
  ['a visitor', { ...everything, auth: { user: {} } }, undefined],
  ['everything at once', everything, 'memberTerms'],
  ['terms on their way', { ...everything, details: { ...everything.details, isLoading: true } }, 'missingEmail'],
  ['terms accepted', { ...everything, details: { ...everything.details, termsAccepted: true } }, 'missingEmail'],
  ['an address given', { ...everything, details: { ...askedForTexts, securityQuestionsPresent: false } }, 'securityQuestions'],
  ['no questions to choose from', { ...everything, auth: {}, details: { ...askedForTexts, securityQuestionsPresent: false } }, 'biometricSignIn'],
  ['all settled, all on offer', { details: askedForTexts, settings: armed }, 'biometricSignIn'],
  ['alerts still to come', { settings: armed, auth: { isAccountAlertCompleted: false } }, undefined],
  ['a site without alerts', { settings: armed, auth: { isAccountAlertCompleted: false }, site: { enableMds: false } }, 'biometricSignIn'],
  ['an identity to prove', { details: { ...askedForTexts, accountAlert: { memberRegistration: {} } }, settings: notice, site: { checksIdentity: true } }, 'identity'],
  ['biometrics in use', { details: askedForTexts, settings: { ...armed, biometricEnroll: true } }, 'textMessages'],
  ['texts put off', { details: askedForTexts, settings: notice, auth: { isTextConsentPutOff: true } }, 'moneyTransfer'],
  ['a mobile phone on file', { details: { ...askedForTexts, phoneType: 'MOBILE' } }, undefined],
  ['a registration under way', { details: { ...askedForTexts, accountAlert: { ...askedForTexts.accountAlert, memberRegistration: { isRegistrationComplete: false } } } }, undefined],
  ['texts without an action to answer', { details: { ...settled, accountAlert: { memberCommunication: {} } } }, undefined],
  ['advertisements to agree to', { details: { ...settled, showSubscription: true }, settings: notice, site: { asksMarketingConsent: true } }, 'marketing'],
  ['… on another site', { details: { ...settled, showSubscription: true }, settings: notice }, 'moneyTransfer'],
  ['a guest', { details: { ...askedForTexts, roles: ['ROLE_GUEST'] }, settings: notice }, undefined],
  ['a bank account to set up', { details: bank({ enableEpaySetup: true }), settings: notice }, 'bankSetup'],
  ['… put off', { details: bank({ enableEpaySetup: true }), settings: notice, auth: { putOffPrompts: ['bankSetup'] } }, undefined],
  ['… put off at the service', { details: bank({ enableEpaySetup: true }, 'REMIND_ME_LATER'), settings: notice }, undefined],
  ['… set up', { details: bank({ enableEpayPennyTest: true }), settings: notice }, 'moneyTransfer'],
  ['terms of bank payment', { details: bankTerms('INITIATED'), settings: notice }, 'bankTerms'],
  ['… put off', { details: bankTerms('INITIATED'), settings: notice, auth: { putOffPrompts: ['bankTerms'] } }, undefined],
  ['… accepted', { details: bankTerms('COMPLETED'), settings: notice }, undefined],
  ['a site without money transfer', { settings: { ...notice, clientConfigs: {} } }, undefined],
  ['nothing pending', {}, undefined],
])('home, %s: %s', (_, facts, prompt) => {
  expect(choose(facts, 'HOME')).toBe(prompt)
})

test('offers wait for the home screen, duties come where they matter', () => {
  expect(choose(everything, 'SIGN_IN_MODAL')).toBe('memberTerms')
  // The watchlist is no door, so the terms are skipped and the next duty is asked.
  expect(choose(everything, 'WATCHLIST')).toBe('missingEmail')
  // Biometrics and text messages are due, but offers are looked at on HOME alone.
  expect(choose({ details: askedForTexts, settings: armed }, 'SIGN_IN')).toBeUndefined()
  // The expired password is decided before the check for a signed-in user, which this state would
  // fail.
  expect(choose({ auth: { user: {}, isUpdatePassword: true } }, 'SIGN_IN_2')).toBe('expiredPassword')
  expect(choose({ auth: { user: {}, isUpdatePassword: true } }, 'WATCHLIST')).toBeUndefined()
})
