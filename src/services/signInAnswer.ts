import { i18n } from '../i18n/i18n'
import type { TextKey } from '../i18n/textKey'
import type { SiteDefinition } from '../site/siteDefinition'
import type { HttpFailure } from './httpClient'
import { isOutage } from './isOutage'
import { memberConverter } from './memberConverter'
import type { AuthUser } from './memberRecords'
import { refusalOf } from './refusal'

export type SignInOutcome =
  /** An answer without a member, perhaps with the reason. */
  | { result: 'refused'; code?: number | string }
  | { result: 'passwordExpired' }
  | {
      result: 'signedIn'
      member: AuthUser
      userName: string | number
      /** Whether the next sign-in offers it; not for members who have something to settle first. */
      savesUserName: boolean
      asksSecurityQuestions: boolean
    }

/** Reads an accepted sign-in: each of the three back ends tells the member in its own way. */
export function readSignIn(site: SiteDefinition, answer: any, typedName: string): SignInOutcome {
  const refused = () => ({ result: 'refused', code: refusalOf({ data: answer }).code }) as const
  if (site.isGlobalStack) {
    const member = memberConverter.gsconvert(answer)
    if (!member) return refused()
    const hasQuestions = Boolean(member.details?.securityQuestionsPresent)
    return {
      result: 'signedIn',
      member,
      userName: answer.buyerEmail,
      savesUserName: hasQuestions,
      asksSecurityQuestions: !hasQuestions,
    }
  }

  const member: AuthUser = site.enableMds ? memberConverter.convertMdsLogin(answer) : memberConverter.convert(answer)
  const { isPasswordExpired, requiresRenewal, expiringMember, membershipExpired } = member.details ?? {}
  // Whatever stands before the service answers too, such as the sign-in page of a hotel's network.
  if (!member.memberId && !member.mdsMemberId) return refused()
  if (isPasswordExpired) return { result: 'passwordExpired' }
  const needsAttention = requiresRenewal || expiringMember || membershipExpired
  const expiredMember = Boolean(membershipExpired && !requiresRenewal && !expiringMember)
  return {
    result: 'signedIn',
    member: expiredMember ? { ...member, details: { ...member.details, expiredMember } } : member,
    userName: site.enableMds ? typedName : member.memberId!,
    savesUserName: !needsAttention,
    asksSecurityQuestions: false,
  }
}

const LOCKED = 'User account is locked'

/** Keys of the texts for refusals, by code. */
const CLASSIC_CODES: Record<string, TextKey> = {
  MBRWBLOGIN10: 'loginResponse.MBRWBLOGIN10',
  MBRWBLOGIN11: 'loginResponse.MBRWBLOGIN11',
  MBRWBLOGIN12: 'loginResponse.MBRWBLOGIN12',
  MBRWBLOGIN13: 'loginResponse.ERROR_BAD_CREDENTIALS',
  MBRWBLOGIN14: 'loginResponse.MBRWBLOGIN14',
  MBRWBLOGIN15: 'loginResponse.MBRWBLOGIN10',
  MBRWBLOGIN17: 'loginResponse.MBRWBLOGIN17',
  ERROR_LOGIN_NOT_ALLOWED: 'loginResponse.ERROR_LOGIN_NOT_ALLOWED',
  ERROR_BAD_CREDENTIALS: 'loginResponse.ERROR_BAD_CREDENTIALS',
  ERROR_CREDENTIALS_EXPIRED: 'loginResponse.ERROR_CREDENTIALS_EXPIRED',
  ECONNRESET: 'loginResponse.ECONNRESET',
  ECONNABORTED: 'loginResponse.ECONNABORTED',
  'The credentials provided were invalid': 'loginResponse.ERROR_BAD_CREDENTIALS',
  [LOCKED]: 'Account.Locked',
}

const MEMBER_DATA_CODES: Record<string, TextKey> = {
  ACCOUNT_LOCKED: 'Account.Locked',
  USER_NOT_FOUND: 'loginResponse.ERROR_BAD_CREDENTIALS',
  ACCOUNT_SUSPENDED: 'loginResponse.ERROR_ACCOUNT_SUSPENDED',
}

function textOfCode(codes: Record<string, TextKey>, code: unknown, otherwise: TextKey = 'loginResponse.default'): string {
  return i18n.translate(typeof code === 'string' && Object.hasOwn(codes, code) ? codes[code] : otherwise)
}

export const loginMessages = (code?: unknown, otherwise?: TextKey) => textOfCode(CLASSIC_CODES, code, otherwise)
const mdsLoginMessages = (failure?: { code?: unknown }, otherwise?: TextKey) =>
  textOfCode(MEMBER_DATA_CODES, failure?.code, otherwise)

/** A service that has not looked at the password does not call it wrong. */
function outageText(status = 0): TextKey | undefined {
  if (!status) return 'global.noConnection'
  return isOutage({ status }) ? 'loginResponse.ECONNRESET' : undefined
}

/** Why a sign-in failed, in words for the member; a locked account has a view of its own. */
export function explainRefusal(site: SiteDefinition, { status, data }: HttpFailure): { isLocked: true } | { text: string } {
  const answer = data as any
  const outage = outageText(status)
  if (site.enableMds) return { text: mdsLoginMessages(answer, outage) }
  const { error, error_code: code, error_description: description } = answer ?? {}
  if (site.isGlobalStack && error && description === LOCKED) return { isLocked: true }
  if (answer?.MEMBER_LAPSED) return { text: answer.lapsedMessage }
  if (error && code) return { text: loginMessages(code, outage) }
  if (!site.isGlobalStack && error?.errorCode) return { text: loginMessages(error.errorCode, outage) }
  if (answer?.data?.errorMsg) return { text: answer.data.errorMsg }
  return { text: loginMessages(site.isGlobalStack && description, outage) }
}
