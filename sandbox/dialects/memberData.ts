/*
 * Serves the member's own data: signing in, account and contact details, watchlist, saved
 * searches, documents, membership prices and refunds, the identity check and bank accounts. Most
 * handlers read or change the member's record in the world and answer with the new state or an
 * empty object. Wrappers around the handlers settle who may call them, and refuse builds most of
 * the errors. Some routes depend on an earlier one: the wallet questions are asked before they are
 * validated, and epay-setup stores the account whose test amounts are checked later.
 */
import { forMember, Refused, type Exchange, type Routes } from '../server/exchange'
import { accountAlerts, answerPrompt, askAgain, checkAmounts, findMember, IDENTITY_FAILED, isRefundable, memberAccount, missingIdentityDocuments, moveHome, passwordFits, PROMPTS, withRoles } from './account'
import { keepDocument, memberDataDocument } from './documents'
import { pricing, upgradePricing } from './membershipPricing'
import { categoryRows, itemRows } from './quickPickRows'
import { COUNTRIES, DOCUMENT_CATEGORIES, STATE_LIST } from './reference'
import { forApplicant, forPapers, informed } from './registration'

/** A checking account that cannot be used for electronic payment. */
const INELIGIBLE_ACCOUNT = '000000000'

/**
 * These errors are a list with one code, while login throws a bare object; readers have to expect
 * both shapes.
 */
const refuse = (code: string, status = 400) => new Refused(status, [{ code }])

function login({ world, site, body, signIn }: Exchange) {
  const member = findMember(world, body.username)
  if (!member) throw new Refused(401, { code: 'USER_NOT_FOUND' })
  // The password is checked before the member's refusal, so the reason for a refused account is
  // told only to someone who knows its password.
  if (!passwordFits(body.password, member)) throw new Refused(401, { code: 'BAD_CREDENTIALS' })
  if (member.refused) throw new Refused(403, { code: member.refused })
  // Reached only when all three checks have passed, so a failed login leaves no session behind.
  signIn(member)
  askAgain(world, member)
  return memberAccount(world, member, site)
}

/** The first answer is the right one. */
const IDENTITY_QUESTIONS: Record<string, string[]> = {
  'On which street did you live before?': ['Elm Street', 'Mill Lane', 'Harbour Street'],
  'In which year was your first vehicle built?': ['2004', '1998', '2011'],
  'Which of these streets is nearest to your home?': ['Queen Street', 'Oak Avenue', 'Station Road'],
}

/**
 * Moves the right answer behind the wrong ones: the first question offers Mill Lane, Harbour
 * Street, Elm Street and None of the above.
 */
const identityQuestion = (question: string) => {
  // The question has to be a key of the table, since the lookup is not checked.
  const [right, ...wrong] = IDENTITY_QUESTIONS[question]!
  return { question, allAnswers: [...wrong, right, 'None of the above'] }
}

/**
 * In bytes, that is 10,485,760. A file of exactly this size still passes.
 */
const UPLOAD_LIMIT = 10 * 1024 * 1024

export const memberDataRoutes: Routes = {
  'POST /mds-api/v1/member/login': login,
  'GET /mds-api/v1/member/logout': ({ signOut }) => signOut(),
  'GET /mds-api/v1/member/account': forMember(withRoles(({ world, member, site }) => memberAccount(world, member, site))),
  'POST /mds-api/v1/member/account': forApplicant(withRoles(({ world, member, site, body }) => {
    // One request may carry an address, contact preferences or both; each part is handled only if
    // it is there.
    if (body.addressLine1) {
      moveHome(world, member, body)
      informed(member)
    }
    // Merged key by key, so preferences that were not sent keep their values.
    if (body.contactPreferences) Object.assign(world.record(member).contact, body.contactPreferences)
    return memberAccount(world, member, site)
  })),
  'PUT /mds-api/v1/member/accept-tnc': forMember(withRoles(({ world, member }) => {
    world.record(member).answered.add('terms')
    return {}
  })),
  'POST /mds-api/v1/member/mobile-no': forMember(({ world, member, body }) => {
    // Six to twelve digits and nothing else: a plus sign, a space or a missing number is refused.
    if (!/^\d{6,12}$/.test(String(body.phoneNumber ?? ''))) throw refuse('MISSING_FIELD')
    // The body is spread first, so that the cleaned number and the fixed type win over what was
    // sent.
    const phone = { ...body, phoneNumber: String(body.phoneNumber), phoneExtension: '', phoneType: 'MOBILE' }
    world.record(member).contact.mobilePhone = phone
    return [phone]
  }),
  'GET /mds-api/v1/member/account-alerts': forMember(withRoles(({ world, member }) => accountAlerts(world, member))),
  'POST /mds-api/v1/member/account-alerts': forMember(withRoles(({ world, member, body }) => {
    // The last digit of the action id is the place of the prompt, so 1203 means prompt 3. An id
    // that is no number finds none and is refused.
    const prompt = PROMPTS[Number(body.userActionId) % 10]
    if (!prompt) throw refuse('MISSING_FIELD')
    answerPrompt(world, member, prompt, body.actionStatus === 'REMIND_ME_LATER')
    return accountAlerts(world, member)
  })),
  'POST /mds-api/v1/member/site-preferences': forMember(withRoles(() => ({}))),

  'GET /mds-api/v1/member/watchlist': forMember(withRoles(({ world, member, site }) => ({
    lotNumbers: world.watched(member, site).map(({ number }) => number),
  }))),
  'POST /mds-api/v1/member/watchlist/': forMember(withRoles(({ world, member, body }) => {
    if (!world.lot(body.lotNumber)) throw refuse('LOT_NOT_FOUND', 404)
    // Stored as a number, as the deletion below looks for one; a number kept as text would never
    // be found again.
    world.record(member).watched.add(Number(body.lotNumber))
    return {}
  })),
  'DELETE /mds-api/v1/member/watchlist': forMember(withRoles(({ world, member, body }) => {
    // Taking off a lot that is not on the list changes nothing and is no error.
    world.record(member).watched.delete(Number(body.lotNumber))
    return {}
  })),

  'GET /mds-api/v1/member/saved-searches': forMember(({ world, member, site }) =>
    world.savedSearches(member, site).map(({ id, name, query }) => ({ savedSearchId: id, searchName: name, searchString: query }))),
  'POST /mds-api/v1/member/saved-searches': forMember(({ world, member, site, body }) => {
    const name = String(body.searchName ?? '').trim()
    if (!name) throw refuse('MISSING_FIELD')
    // The world reports by a word what became of the search. Anything but saved is an error, with
    // a code of its own for a full list.
    const result = world.saveSearch(member, site, name, String(body.searchString ?? ''))
    if (result !== 'saved') throw refuse(result === 'full' ? 'SS09' : 'SS10')
    return {}
  }),
  'DELETE /mds-api/v1/member/saved-searches/:id': forMember(({ world, member, parameters }) => {
    if (!world.deleteSearch(member, Number(parameters.id))) throw refuse('NOT_FOUND', 404)
    return {}
  }),

  'GET /mds-api/v1/member/quick-picks-categories': ({ site }) => ({ resultList: categoryRows(site) }),
  'GET /mds-api/v1/member/quick-picks-items': ({ site }) => ({ resultList: itemRows(site) }),
  'GET /mds-api/v1/member/countries': () => COUNTRIES,
  'GET /mds-api/v1/member/country-states': () => STATE_LIST,
  'GET /mds-api/v1/member/document-category-choices': ({ site }) =>
    DOCUMENT_CATEGORIES.map(({ code, description }) => ({
      documentCategoryCode: code, documentCategoryName: description, siteGroupCode: site.code === 'QXVLMEA' ? 'MEAPLUS' : site.group,
    })),
  'GET /mds-api/v1/member/member-choices': () => [
    { questionCode: 'BUYER_TYPE', answers: [{ answerCode: 'DEALER' }, { answerCode: 'PRIVATE' }, { answerCode: 'EXPORTER' }] },
    { questionCode: 'HEAR_ABOUT_US', answers: [{ answerCode: 'SEARCH' }, { answerCode: 'FRIEND' }, { answerCode: 'OTHER' }] },
  ],
  'GET /mds-api/v1/member/address-suggestions/:text': ({ parameters }) => {
    const text = parameters.text!.trim().toUpperCase()
    // Suggestions come only for text that starts like a British postcode: mk42 is raised to MK42
    // and passes, while Bedford gives an empty list.
    if (!/^[A-Z]{1,2}\d/.test(text)) return []
    // Two flats of one house differ in the first line alone.
    return ['2', 'Flat 1, 4', 'Flat 2, 4', '15'].map((number) => ({
      addressLine1: `${number} Mill Lane`, street: `${number.replace(/^.*, /, '')} Mill Lane`, city: 'Bedford', postalCode: text,
    }))
  },

  'GET /mds-api/v1/member/document': forMember(withRoles(({ world, member }) => world.record(member).documents.map(memberDataDocument))),
  'POST /mds-api/v1/member/document': forPapers(({ world, member, body }) => {
    // Without a file the comparison is false, so a request that has only the JSON part gets
    // through.
    if (body.file?.size > UPLOAD_LIMIT) throw refuse('FILE_TOO_LARGE', 413)
    return memberDataDocument(keepDocument(world, member, body.json))
  }),
  'GET /mds-api/v1/member/preferences': forMember(() => [{ preferenceValue: { autoApproveIDDocExcludedStates: {} } }]),

  'POST /mds-api/v1/member/membership-pricing': pricing,
  'POST /mds-api/v1/member/membership-upgrade-pricing': forMember(upgradePricing),
  'POST /mds-api/v1/member/wallet-questions': forApplicant(() => Object.keys(IDENTITY_QUESTIONS).slice(0, 2).map(identityQuestion)),
  'POST /mds-api/v1/member/validate-wallet-questions': forApplicant(({ world, member, body }) => {
    const given: any[] = body.walletQuestions ?? []
    const { answered } = world.record(member)
    // The first entry of the table is the right answer, whatever order was shown to the member.
    const right = given.filter(({ question, selectedAnswer }) => IDENTITY_QUESTIONS[question]?.[0] === selectedAnswer)
    // This also ends the second round, which has one question: a right answer makes 1 of 1 and
    // clears the member, a wrong one makes 0 and fails. One of two in the first round does neither
    // and leads to the third question.
    if (right.length === given.length) {
      member.identityOpen = false
      return { idVerificationStatus: 'CLEARED' }
    }
    // Who knew one of two is asked once more.
    if (right.length) return { idVerificationStatus: 'PENDING', walletQuestion: identityQuestion(Object.keys(IDENTITY_QUESTIONS)[2]!) }
    // Two marks are set, one that the questions were answered and one that they failed, before the
    // missing papers are worked out from the record.
    answered.add('identity').add(IDENTITY_FAILED)
    const missing = missingIdentityDocuments(world, member)
    // The answer names the papers already there, so the missing ones are taken away from the two
    // that are wanted.
    return { idVerificationStatus: 'FAILED', uploadedDocumentCategories: ['ID', 'POR'].filter((category) => !missing.includes(category)) }
  }),

  'POST /mds-api/v1/member/refund-eligibility-details': forMember((exchange) => {
    // The exchange is kept whole because pricing needs it to find the amount to be refunded.
    const { body, site, member } = exchange
    return {
      productCode: body.productCode,
      currency: site.currency,
      refundPaymentDetails: isRefundable(member) ? {
        totalRefundAmount: pricing(exchange).find(({ productCode }) => productCode === body.productCode)?.totalPrice, currency: site.currency,
        paymentMethodToBeRefunded: { pmtAcctType: 'CRDCARD', pmtAcctDtls: { cardType: 'Visa', cardLast4Digits: '4242' } },
      } : undefined,
    }
  }),
  /** Whoever gives a membership back is a guest again. */
  'POST /mds-api/v1/member/submit-refund': forMember(({ member, body }) => {
    if (!body.reasonCode) throw refuse('MISSING_FIELD')
    // Has to come before the two changes below, which alter the very membership that is being
    // judged.
    if (!isRefundable(member)) throw refuse('BILLING_SERVICE_EVENT_FAILED')
    member.membership = 'GUEST'
    member.refundable = undefined
    return {}
  }),
  'GET /mds-api/v1/member/refund-reasons': forMember(() => [
    { statusChangeReasonCode: 'NOT_NEEDED', statusChangeReasonDisplay: 'I no longer need the membership' },
    { statusChangeReasonCode: 'NO_VEHICLE', statusChangeReasonDisplay: 'I did not find a vehicle' },
    { statusChangeReasonCode: 'OTHER', statusChangeReasonDisplay: 'Other' },
  ]),
  'GET /mds-api/v1/member/bid-limits': forMember(withRoles(({ world, member, site }) => {
    // The ledger counts in hundredths, while bids are in whole units, so the division makes the
    // two comparable.
    const limit = world.ledger.buyingPower(member, site) / 100
    // Only lots on which the member leads use up the limit; being outbid frees the amount again.
    const used = world.openBids(member, site).filter(({ highBidder }) => highBidder === member.number).reduce((total, lot) => total + lot.currentBid, 0)
    // The rest stops at zero: with a limit of 5000 and 6200 in use it is 0, not minus 1200.
    return { currencyCode: site.currency, highBidLimitAmount: limit, highBidLimitCurrentAmount: used, highBidLimitRemainingAmount: Math.max(0, limit - used) }
  })),
  'POST /mds-api/v1/member/payment/epay-setup': forMember(({ world, member, body }) => {
    if (!body.accountNumber || !body.routingNumber) throw refuse('MISSING_FIELD')
    // The bank of this one lets nobody else draw money.
    if (body.accountNumber === INELIGIBLE_ACCOUNT) return {}
    // From here on the record changes, so both early exits above leave an existing account as it
    // was.
    const record = world.record(member)
    record.answered.add('EPAY_SETUP')
    // Setting up again starts the check of the test amounts afresh, with no wrong attempts
    // counted.
    record.bankAccount = { step: 'amounts', wrongAmounts: 0 }
    // Only the last four digits of the account number are kept, and the account stays unverified
    // at this point.
    const account = {
      memberPaymentMethodId: world.newId(), paymentAccountType: 'EPAY', accountName: body.bankName,
      accountNumber: `*****${String(body.accountNumber).slice(-4)}`, routingNumber: body.routingNumber, verified: false,
    }
    // The new account replaces an earlier one of the same type, so there is one EPAY entry at
    // most; other payment methods stay.
    record.paymentMethods = [...record.paymentMethods.filter(({ paymentAccountType }) => paymentAccountType !== 'EPAY'), account]
    return { mbrPmtMthdId: account.memberPaymentMethodId }
  }),
  'POST /mds-api/v1/member/payment/epay-penny-test': forMember(({ world, member, body }) =>
    checkAmounts(world, member, [body.pennyAmount1, body.pennyAmount2])),
}
