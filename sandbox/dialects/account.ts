/*
 * Builds the answers that describe a member's account, in the several shapes that different
 * sign-in and member services use. Each shape is computed afresh from the member, the site and,
 * for most, the member's record in the world. The record's set of answered prompts is the shared
 * state: a flag on the member raises a question, and an entry in the set silences it in the
 * answers that ask through the same helper. The bank account in the record moves through its steps
 * here too, partly when amounts are checked and partly when alerts are read.
 */
import { DAY, isoSeconds, timeInZone } from '../data/clock'
import { contactOf, firstContact } from '../data/memberContact'
import { PASSWORD, type Member } from '../data/members'
import type { Site } from '../data/sites'
import type { World } from '../data/world'
import { yardsOf } from '../data/yards'
import type { Exchange } from '../server/exchange'
import { categoryOf } from './documents'

const PRIVILEGES = [
  'ADD_REMOVE_WATCHLIST', 'SAVED_SEARCH_EMAIL', 'TOW_PROVIDERS', 'LOT_SEARCH_RECOMMENDATIONS', 'LOC_DELIVERY', 'BID_STATUS',
  'BUY_IT_NOW', 'CUSTOMIZE_SEARCH', 'SINGLE_SIGN_ON', 'PRELIM_BIDDING', 'MEMBER_ACCOUNT', 'PAYMENTS', 'COUNTER_BIDDING',
  'MAKE_AN_OFFER', 'LIVE_BIDDING',
]
/**
 * Not a subset of the list above: the last two entries occur only here. Membership alone decides
 * between the lists, so the bidder and broker flags have no effect on privileges.
 */
const GUEST_PRIVILEGES = ['ADD_REMOVE_WATCHLIST', 'MEMBER_ACCOUNT', 'PAYMENTS', 'INCOMPLETE_REGISTRATION', 'UPGRADE_MEMBERSHIP']

/** Names, e-mail addresses and member numbers all serve as user names. */
export function findMember(world: World, username: unknown): Member | undefined {
  // Accepts a number as well as text, and treats null or undefined as empty.
  const name = String(username ?? '').trim().toLowerCase()
  // Only the input is lowercased, so stored user names and addresses must be in lower case to be
  // found. The check for an empty name keeps blank input from matching a member whose e-mail
  // address is blank.
  return world.members.find((member) => name !== '' && [member.user, member.email, String(member.number)].includes(name))
}

/** Who has registered and not chosen a password yet cannot sign in. */
export const passwordFits = (password: unknown, member?: Member) => password !== '' && password === (member?.password ?? PASSWORD)

const isGuest = (member: Member) => member.membership === 'GUEST'
/**
 * A guest counts too once the refundable field is set; memberAccount then reports that value as
 * the membership type instead of GUEST.
 */
export const isRefundable = (member: Member) => !isGuest(member) || !!member.refundable
/**
 * Keyed by membership; note that PREMIER is sent as ROLE_PREMIUM.
 */
const ROLES = { GUEST: 'ROLE_GUEST', BASIC: 'ROLE_BASIC', PREMIER: 'ROLE_PREMIUM' }

/** Among what a member has answered: not all of the questions about who he is. */
export const IDENTITY_FAILED = 'identityFailed'

/** Papers that prove it in their place. */
export const missingIdentityDocuments = (world: World, member: Member) =>
  ['ID', 'POR'].filter((category) => !world.record(member).documents.some((document) => categoryOf(document) === category))

export const referenceOf = (memberNumber: number) => `R-${memberNumber}`

export const transferReferenceOf = ({ number }: Member) => `W${number}`

/**
 * A postponed prompt lives in the same set as the finished answers, under a prefixed key, so that
 * askAgain can remove the postponement and leave a real answer alone.
 */
const putOff = (prompt: string) => `later:${prompt}`
/**
 * Tells whether a question still has to be put to the member. It needs the flag to be set and
 * neither an answer nor a postponement in the record; a missing flag means there is nothing to
 * ask.
 */
function open(world: World, member: Member, prompt: string, flag?: boolean): boolean {
  const { answered } = world.record(member)
  return Boolean(flag) && !answered.has(prompt) && !answered.has(putOff(prompt))
}

/** A newcomer's address, from the payment or from the last step of the registration. */
export function moveHome(world: World, member: Member, { addressLine1, addressLine2 = '', city, state, country, zip1, zipCode }: any): void {
  // The postal code may arrive as zip1 or as zipCode; zip1 wins unless it is null or undefined.
  const address = { addressLine1, addressLine2, city, state, country, zip1: zip1 ?? zipCode, zip2: '' }
  // Replaces whatever addresses the record had with two copies of the same one. The ids are the
  // member number times ten plus 1 or 2, so member 5001 gets 50011 and 50012. The physical address
  // comes first, and readers such as buyerRow take the first one as the home.
  world.record(member).contact.addresses = ['physical', 'mailing'].map((addressType, index) => ({
    ...address, addressType, communicationId: member.number * 10 + index + 1,
  }))
}

/** Who has never had a membership has none of his own. */
export const buyerNumberOf = (member: Member) => (isGuest(member) && !member.downgraded ? 1 : member.number)

/**
 * Shared by memberAccount, classicSignIn and withRoles, so that they agree on roles. A bidder has
 * ROLE_BIDDER alone, whatever the membership or broker flag. Status turns to E only below zero
 * days: 0 days left, or no number at all, still gives A.
 */
function rolesOf(member: Member) {
  const guest = isGuest(member)
  return {
    buyerNumber: buyerNumberOf(member),
    memberId: `M${member.number}`,
    isRoleGuest: guest,
    memberStatus: member.pending ? 'PENDING' : 'ACTIVE',
    membershipStatus: member.daysLeft !== undefined && member.daysLeft < 0 ? 'E' : 'A',
    privileges: guest ? GUEST_PRIVILEGES : PRIVILEGES,
    roles: member.bidder ? ['ROLE_BIDDER'] : [ROLES[member.membership], ...member.broker ? ['ROLE_BROKER'] : []],
  }
}

/** The account as the member-data service gives it, at sign-in and later. */
export function memberAccount(world: World, member: Member, site: Site) {
  // A member without a number of days is treated as having 240 left, well outside the 30-day
  // renewal window. The same default recurs in the other answers and has to stay equal for them to
  // agree.
  const daysLeft = member.daysLeft ?? 240
  // The renewal date uses the zone of the site's first yard, so the site must have at least one.
  // An open password prompt puts the expiry two days in the past; once answered, it moves 180 days
  // ahead. Days left from 0 to 30 count as expiring and below 0 as expired, never both.
  return {
    ...rolesOf(member),
    siteCode: site.code,
    siteGroupCode: site.group,
    memberSites: { siteGroupCode: site.group, membershipRenewDueDate: isoSeconds(timeInZone(yardsOf(site.code)[0]!.zone, Date.now(), daysLeft, 1200)) },
    isRoleDowngraded: Boolean(member.downgraded),
    membershipType: member.refundable ?? member.membership,
    referenceId: referenceOf(member.number),
    firstName: member.firstName,
    lastName: member.lastName,
    emailId: member.email,
    operatingCountry: site.countryCode,
    companyFlag: member.company ? 'Y' : 'N',
    companyName: member.company,
    passwordExpiryDate: isoSeconds(new Date(Date.now() + (open(world, member, 'password', member.passwordExpired) ? -2 : 180) * DAY)),
    digitalMembershipOnFile: Boolean(member.isDigital),
    isDigitalMembership: Boolean(member.isDigital),
    wireTransferPaymentInitiated: Boolean(member.transferOpen),
    wireTransferPaymentId: member.transferOpen ? transferReferenceOf(member) : '',
    membershipAutoPaySubscription: world.record(member).paymentMethods.some((method) => method.defaultPaymentMethod && method.membershipAutoPaySubscription),
    refundEligibilityCheck: isRefundable(member),
    trafficCopStatus: {
      termsNConditions: open(world, member, 'terms', member.termsOpen),
      memberMissingEmail: open(world, member, 'email', member.emailMissing),
      suspended: Boolean(member.suspended),
      missingSubscription: site.group === 'ZURIZE' && open(world, member, 'marketing', member.marketingOpen),
      expiringMember: daysLeft >= 0 && daysLeft <= 30,
      expiresIn: daysLeft,
      expired: daysLeft < 0,
    },
    contactPreferences: contactOf(world, member, site),
  }
}

/** Prompts that wait for the member's answer; the last digit of an action's number names them. */
export const PROMPTS = ['text', 'EPAY_SETUP', 'EPAY_TNC', 'MEMBERSHIP_RENEWAL'] as const
/**
 * Derived from the array, so a new prompt is added there alone. Append it at the end: the position
 * becomes part of the action number, and only ten fit in one digit.
 */
type Prompt = (typeof PROMPTS)[number]

/** What was put off is asked again after the next sign-in. */
export const answerPrompt = (world: World, member: Member, prompt: Prompt, isLater: boolean) =>
  world.record(member).answered.add(isLater ? putOff(prompt) : prompt)
/**
 * Clears postponements only; prompts that were really answered stay silent.
 */
export const askAgain = (world: World, member: Member) =>
  PROMPTS.forEach((prompt) => world.record(member).answered.delete(putOff(prompt)))

/** The bank's own checks take a minute. */
const CHECKING_TIME = 60_000

/** The next step on a bank account's way to electronic payment; none for an account that is ready, or was refused. */
function bankAccountAlert(world: World, member: Member, setUp: object) {
  const { bankAccount } = world.record(member)
  // An empty object adds nothing when accountAlerts spreads the result.
  if (!bankAccount || bankAccount.step === 'refused') return {}
  // No timer ends the checks: the step moves on when somebody reads the alerts after checkedAt.
  // Reading therefore changes the record. The time is set whenever checkAmounts enters this step.
  if (bankAccount.step === 'checks' && Date.now() > bankAccount.checkedAt!) bankAccount.step = 'active'
  // At most one of the three flags is true, as each belongs to a different step. An active account
  // still gets the block, with all three false.
  return {
    ePay: {
      enableEpaySetup: bankAccount.step === 'setUp',
      enableEpayPennyTest: bankAccount.step === 'amounts',
      epayAccountVerification: bankAccount.step === 'checks',
      userActivity: { accountAlerts: [setUp] },
    },
  }
}

/** What is wrong with the two amounts that a member has read off the bank statement; they are always 12 and 34 cents. */
export function checkAmounts(world: World, member: Member, amounts: unknown[]) {
  const { bankAccount } = world.record(member)
  // Outside this step nothing is compared and no attempt is counted.
  if (bankAccount?.step !== 'amounts') return { success: false }
  // Rounding removes the floating-point remainder of the multiplication, and the numeric sort
  // makes the order of entry irrelevant: 0.34 and 0.12 become 12 and 34. Input that is not a
  // number becomes NaN, matches nothing and costs an attempt.
  const cents = amounts.map((amount) => Math.round(Number(amount) * 100)).sort((one, other) => one - other)
  if (cents[0] === 12 && cents[1] === 34) {
    // The step and its end time are set together, because bankAccountAlert relies on the time as
    // soon as it sees the step.
    Object.assign(bankAccount, { step: 'checks', checkedAt: Date.now() + CHECKING_TIME })
    return { success: true }
  }
  // Counted before the test, so the first mistake answers lastAttempt false, the second true, and
  // the third falls through to the refusal.
  bankAccount.wrongAmounts += 1
  if (bankAccount.wrongAmounts < 3) {
    return { success: false, errorCode: 'EPAY_PENNY_TEST_MATCH_FAILED', lastAttempt: bankAccount.wrongAmounts === 2 }
  }
  // Final as far as this function goes: later calls stop at the step check above.
  bankAccount.step = 'refused'
  const record = world.record(member)
  // A refused account can no longer pay, so its EPAY entries leave the payment methods; the others
  // keep their order.
  record.paymentMethods = record.paymentMethods.filter(({ paymentAccountType }) => paymentAccountType !== 'EPAY')
  return { success: false, errorCode: 'EPAY_PENNY_GENERATION_FAILED' }
}

/**
 * Gathers what the member is still asked to do. A member without a registration counts as having
 * completed all its steps, and the identity question waits while the registration says that its
 * last step is not done.
 */
export function accountAlerts(world: World, member: Member) {
  const daysLeft = member.daysLeft ?? 240
  // The questions are made of what the newcomer tells in the last step.
  const identity = member.registration?.isInformed !== false && open(world, member, 'identity', member.identityOpen)
  // Papers are asked for only after the questions have failed; until then the list is empty even
  // if none were uploaded.
  const alerts = world.record(member).answered.has(IDENTITY_FAILED) ? missingIdentityDocuments(world, member) : []
  const text = open(world, member, 'text', member.textConsentOpen)
  const { answered } = world.record(member)
  // For member 5001 the renewal prompt, at position 3, gets the number 50013. A real answer takes
  // precedence over a postponement, so COMPLETED is tested first.
  const action = (prompt: Prompt) => ({
    userActionId: member.number * 10 + PROMPTS.indexOf(prompt),
    userActionCode: prompt === 'text' ? 'TEXT_SUBSCRIPTION' : prompt,
    actionStatus: answered.has(prompt) ? 'COMPLETED' : answered.has(putOff(prompt)) ? 'REMIND_ME_LATER' : 'INITIATED',
  })
  // Optional blocks are spread in, and a false condition adds no key. With 12 days left there is
  // an expiry alert and the early discount; with 0 the alert stays but the discount is off; below
  // 0 only the renewal action remains, with an empty alert list.
  return {
    isRoleDowngraded: Boolean(member.downgraded),
    accountAlert: {
      memberRegistration: {
        isRegistrationComplete: !member.registration,
        isStep2Completed: member.registration?.isPaid ?? true,
        isStep3Completed: member.registration?.isInformed ?? true,
        isIdVerificationComplete: !identity,
        userActivity: { alerts: alerts.map((category) => `NOT_UPLOADED_${category}_DOCUMENTS`) },
      },
      memberCommunication: {
        isTextSubscriptionCompleted: !text,
        alerts: text ? ['TEXT_SUBSCRIPTION'] : [],
        userActivity: { accountAlerts: text ? [action('text')] : [] },
      },
      ...(daysLeft <= 30 && {
        membershipExpiry: { alerts: daysLeft < 0 ? [] : ['MEMBERSHIP_EXPIRING'] },
        membershipRenewal: { userActivity: { accountAlerts: [action('MEMBERSHIP_RENEWAL')] }, isMembershipRenewalEarlyBirdDiscount: daysLeft > 0, discountCode: 'EARLY10' },
      }),
      ...bankAccountAlert(world, member, action('EPAY_SETUP')),
      ...(member.bankTermsOpen && { ePayTnc: { userActionId: action('EPAY_TNC').userActionId, accountAlerts: [action('EPAY_TNC')] } }),
    },
  }
}

/** The buyer's row of the procedures, which the older sign-in answers too. */
export function buyerRow(world: World, member: Member, site: Site) {
  // Only the first address is used, both for the short fields and for the two prefixed sets.
  const { addresses: [home], primaryPhone: phone } = contactOf(world, member, site)
  // Builds the column names from the prefix, so PHYSICAL gives PHYSICALADDRESS1, PHYSICALCITY and
  // so on.
  const address = (prefix: string) => ({
    [`${prefix}ADDRESS1`]: home.addressLine1, [`${prefix}ADDRESS2`]: '', [`${prefix}CITY`]: home.city,
    [`${prefix}STATE`]: home.state, [`${prefix}COUNTRY`]: home.country, [`${prefix}ZIP`]: home.zip1, [`${prefix}ZIP4`]: '',
  })
  // The phone number is split after three digits without regard to country: 4695550101 becomes 469
  // and 5550101.
  return {
    USER_ID: String(member.number),
    FIRSTNAME: member.firstName,
    LASTNAME: member.lastName,
    EMAILADDRESS: member.email,
    COMPANY: member.company ?? '',
    COUNTRY: site.countryCode,
    CITY: home.city,
    STATE: home.state,
    ZIP: home.zip1,
    MBSHIPTYPE: member.membership,
    MBSHIPDESC: member.membership === 'PREMIER' ? 'Premier Membership' : 'Basic Membership',
    BUYERVAT: '',
    PW_EXPIRED: open(world, member, 'password', member.passwordExpired) ? 'Y' : 'N',
    PHONEAREACODE: phone.phoneNumber.slice(0, 3),
    PHONENUMBER: phone.phoneNumber.slice(3),
    PHONEEXT: '',
    INTLCODE: phone.intlDialCode,
    PHONETYPE: phone.phoneType,
    ...address('PHYSICAL'),
    ...address('MAILING'),
  }
}

/**
 * Wraps the buyer's row as a result list of one and adds roles and prompts. The key
 * termsnConditions is spelled with a small n here, unlike in memberAccount, so the two blocks are
 * not interchangeable.
 */
export function classicSignIn(world: World, member: Member, site: Site) {
  const { privileges, roles } = rolesOf(member)
  const { daysLeft = 240 } = member
  const isDue = daysLeft <= 30
  return {
    resultList: [buyerRow(world, member, site)],
    resultSize: 1,
    privileges,
    roles,
    trafficCopStatus: {
      termsnConditions: open(world, member, 'terms', member.termsOpen),
      memberMissingEmail: open(world, member, 'email', member.emailMissing),
      suspended: Boolean(member.suspended),
      missingSubscription: false,
    },
    pendingInvoiceStatus: isDue ? 'Y' : 'N',
    renewalMessage: isDue ? `Your membership ends in ${daysLeft} days. Please pay the renewal invoice to continue bidding.` : '',
  }
}

/**
 * The status letter takes the first case that applies: pending, then suspended, then expired, then
 * active. A pending member who is also suspended is thus reported as P.
 */
export function globalSignIn(world: World, member: Member, site: Site) {
  const { addresses: [home] } = firstContact(member, site)
  return {
    userID: String(member.number),
    memberId: member.number,
    buyerEmail: member.email,
    firstName: member.firstName,
    lastName: member.lastName,
    country: site.countryCode,
    city: home.city,
    state: home.state,
    postCode: home.zip1,
    membershipType: member.membership,
    membershipStatus: member.pending ? 'P' : member.suspended ? 'S' : (member.daysLeft ?? 0) < 0 ? 'E' : 'A',
    numberOfDaysLeft: member.daysLeft ?? 240,
    termsAccepted: !open(world, member, 'terms', member.termsOpen),
    securityQuestionsPresent: !open(world, member, 'questions', member.questionsMissing),
  }
}

export function globalMember(member: Member, site: Site) {
  const { addresses, primaryPhone } = firstContact(member, site)
  const [home] = addresses
  // Gives a day as eight digits without dashes, counted from now; negative numbers reach into the
  // past.
  const day = (days: number) => isoSeconds(new Date(Date.now() + days * DAY)).slice(0, 10).replaceAll('-', '')
  const countryType = { code: site.countryCode }
  const daysLeft = member.daysLeft ?? 240
  // The product period always spans 365 days: with 240 days left it began 125 days ago. The tax
  // details fall back to the member's own name when there is no company, and the language is FI
  // for countries other than DE and ES.
  return {
    memberId: member.number,
    firstName: member.firstName,
    lastName: member.lastName,
    companyFlag: member.company ? 'Y' : 'N',
    companyName: member.company ?? '',
    gender: { code: 'F', description: 'Woman' },
    dateOfBirth: '19880417',
    addresses: addresses.map((address) => ({
      addressType: address.addressType === 'physical' ? 'PA' : 'MA',
      line1: address.addressLine1, line2: '', city: address.city, zip1: address.zip1, stateType: { code: address.state }, countryType,
    })),
    contact: { email: member.email },
    contactPreference: { primaryPhone: primaryPhone.phoneNumber, primaryPhoneExtn: member.company ? '12' : '' },
    taxIds: [{
      taxIdType: 'VAT', taxId: `${site.country}123456789`, countryType,
      extendedInfo: {
        vatDetails: {
          vatName: member.company ?? `${member.firstName} ${member.lastName}`, vatAddressLine1: home.addressLine1, vatAddressLine2: '',
          vatCity: home.city, vatState: '', vatPostalCode: home.zip1,
        },
      },
    }],
    products: [{ productCode: member.membership, status: 'A', startDate: day(daysLeft - 365), endDate: day(daysLeft) }],
    emailLanguagePreference: { preferenceValue: site.country === 'DE' ? 'DE' : site.country === 'ES' ? 'ES' : 'FI' },
    membershipEndDate: isoSeconds(new Date(Date.now() + daysLeft * DAY)),
  }
}

/** Some answers of the member-data service come wrapped with the member's present roles. */
export const withRoles = (handler: (exchange: Exchange & { member: Member }) => unknown) =>
  (exchange: Exchange & { member: Member }) => ({ appRoles: rolesOf(exchange.member), result: handler(exchange) })
