/*
 * Takes a new member from registration to a running membership. register adds a guest with two
 * open steps and hands out a reference, by which forApplicant and forPapers recognise the person
 * before there is a password. beginMembership closes the payment step and informed the other, in
 * either order; advance then drops the registration. All state lives on the member objects in
 * world.members.
 */
import type { Member } from '../data/members'
import { forMember, Refused, type Exchange, type Handler, type Routes } from '../server/exchange'
import { findMember, referenceOf, withRoles } from './account'

/**
 * Returns the error without throwing it, so callers write throw themselves and the compiler sees
 * that the code ends there.
 */
const refuse = (code: string, status = 400) => new Refused(status, [{ code }])

/**
 * Gives null when no member fits: forPapers refuses that, forApplicant passes it on to forMember.
 */
const memberOf = ({ world }: Exchange, reference: unknown) =>
  world.members.find(({ number }) => reference === referenceOf(number)) ?? null

type MemberHandler = (exchange: Exchange & { member: Member }) => unknown

/** Also answers whoever registers and has no password yet: the reference of the registration tells who asks. */
export const forApplicant = (handler: MemberHandler): Handler => (exchange) =>
  forMember(handler)({ ...exchange, member: exchange.member ?? memberOf(exchange, exchange.body.referenceId) })

/** The record that goes with an applicant's papers names the member beside the registration: "reference|M100101". */
export const forPapers = (handler: MemberHandler): Handler => (exchange) => {
  // A signed-in member needs no reference, so the body is not looked at.
  if (exchange.member) return forMember(handler)(exchange)
  // Both halves must point to the same member: for "reference|M100101" the M is dropped and 100101
  // compared with the number.
  const [reference, memberId = ''] = String(exchange.body.json?.referenceId ?? '').split('|')
  const member = memberOf(exchange, reference)
  if (!member || member.number !== Number(memberId.replace('M', ''))) throw refuse('MEMBER_NOT_FOUND')
  return forMember(handler)({ ...exchange, member })
}

function register({ world, body }: Exchange) {
  // Trimmed and lowercased before the check for duplicates, and stored in that form as user and
  // email.
  const email = String(body.emailId ?? '').trim().toLowerCase()
  if (!email || !body.firstName || !body.lastName) throw refuse('MISSING_FIELD')
  if (findMember(world, email)) throw refuse('EMAIL_ALREADY_EXISTS')
  const isBusiness = body.companyFlag === 'Y'
  // An id of 17 gives number 200017, memberId M200017 and crmId C-200017.
  const number = 200000 + world.newId()
  world.members.push({
    user: email, email, number, purpose: 'has just registered', firstName: body.firstName, lastName: body.lastName, password: '',
    membership: 'GUEST', noLicence: true, company: isBusiness ? String(body.companyName ?? '') : undefined, identityOpen: !isBusiness, registration: { isPaid: false, isInformed: false },
  })
  return { memberId: `M${number}`, referenceId: referenceOf(number), crmId: `C-${number}` }
}

const MEMBERSHIPS: Record<string, Member['membership'] | undefined> = { PREM365D: 'PREMIER', BASIC365D: 'BASIC' }

/** A registration is through when its steps are. */
function advance(member: Member, step: Partial<NonNullable<Member['registration']>>): void {
  // Members without an open registration, such as those who renew, pass through unchanged.
  if (!member.registration) return
  member.registration = { ...member.registration, ...step }
  // Runs after the merge, so whichever step comes second removes the registration.
  if (member.registration.isPaid && member.registration.isInformed) delete member.registration
}

/** A registration is paid for once, however often its payment is begun. */
export const isPaidFor = (member: Member, reference: unknown): boolean =>
  reference === referenceOf(member.number) && member.membership !== 'GUEST'

/** A membership has been paid: it begins, or goes on, for a year. */
export function beginMembership(member: Member, productCode: unknown): void {
  // An unknown product code counts as BASIC. Leaving GUEST is also what makes isPaidFor true from
  // now on.
  member.membership = MEMBERSHIPS[String(productCode)] ?? 'BASIC'
  member.daysLeft = 365
  member.downgraded = false
  member.transferOpen = false
  advance(member, { isPaid: true })
}

export const informed = (member: Member): void => advance(member, { isInformed: true })

export const registrationRoutes: Routes = {
  'POST /mds-api/v1/member/register': register,
  'POST /mds-api/v1/member/auth-key': (exchange) => {
    // The reference from register is exchanged for the key that create-password expects.
    const member = memberOf(exchange, exchange.body.referenceId)
    if (!member) throw refuse('MEMBER_NOT_FOUND')
    return { authKey: `key-${member.number}` }
  },
  'PUT /mds-api/v1/member/create-password': ({ world, body }) => {
    const member = findMember(world, body.userName)
    if (!member || body.authKey !== `key-${member.number}`) throw refuse('AUTH_KEY_NOT_VALID')
    member.password = String(body.newPassword ?? '')
    return {}
  },
  'POST /mds-api/v1/member/membership/digital-membership': forApplicant(withRoles(({ member }) => {
    member.isDigital = true
    return { purchaseStatus: 'PAID' }
  })),
  'POST /mds-api/v1/member/membership/digital-membership/changeStatus': forApplicant(withRoles(() => ({ purchaseStatus: 'REFUNDED' }))),
}
