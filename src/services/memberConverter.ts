/*
 * Turns the sign-in, account and refresh answers of several back ends into one shape, AuthUser
 * with its MemberDetails. It keeps no state: apart from the answer, a result depends on the clock
 * and on the platform of the device. The member-data sign-in is the longest path: the account
 * record is converted first, then perhaps raised to a digital membership, and only then are the
 * rights and checks laid over it. Results are partial and meant to be spread over a known record,
 * with details merged on their own. So a key that is missing and a key that is undefined mean
 * different things here, and the helpers at the top keep them apart.
 */
import { commonUtils } from '../i18n/commonUtils'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { device } from '../platform/device'
import { GUEST_PRIVILEGES, IOS_GUEST_PRIVILEGES } from '../site/appConstants'
import { siteRegistry } from '../site/siteRegistry'
import { resultSetOf, rowsOf, type ServiceRow } from './answerRows'
import type { HttpFailure } from './httpClient'
import type { AccountAlertAnswer, AuthUser, ContactAddress, ContactDetails, ContactPhone, ContactPreferences, MemberDetails } from './memberRecords'
import { flagOf } from './readAnswer'
import { refusalOf } from './refusal'

const MILLISECONDS_OF_A_DAY = 24 * 60 * 60 * 1000

/**
 * Keys are in upper case because the type is raised before the lookup: "basic" gives "Basic
 * Membership". A type that is not listed is shown as it came.
 */
const MEMBERSHIP_NAMES: Record<string, string> = { PREMIER: 'Premier Membership', BASIC: 'Basic Membership' }

const { safeTrim } = commonUtils

/** The classic rows hold blanks where nothing is known. */
const orNA = (text: string): string => safeTrim(text) || 'NA'

/**
 * Parts may be numbers, so they become text before trimming. An empty part takes its dash with it:
 * "12345" and "0123" give "12345-0123", "12345" and nothing give "12345".
 */
const joinParts = (first: unknown, second: unknown): string =>
  [first, second].map((part) => safeTrim(String(part ?? ''))).filter(Boolean).join('-')

/**
 * The first three characters count as the area code, whatever the country: "2145550100" gives
 * "214" and "5550100". The whole number is kept beside the parts, and a missing one gives three
 * empty texts.
 */
const splitPhone = (phoneNumber: unknown) => {
  const phone = String(phoneNumber ?? '')
  return { areaCode: phone.slice(0, 3), number: phone.slice(3), phone }
}

/**
 * Only the value is raised to upper case, so the text to compare with must be written in upper
 * case already.
 */
const hasText = (value: unknown, text: string) => String(value).toUpperCase() === text

/** What an answer does not carry must not cover what is known. */
const carried = <Fields extends object>(fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields

/**
 * Where the flag is left out, the roles tell. Members of the App Store are guests to the services: whoever is none has
 * another membership now.
 */
function roleFlags(answer: ServiceRow): AuthUser {
  // The flag wins over the roles. With neither in the answer the result stays undefined, which
  // carried drops later, so the known role survives a merge.
  const isRoleGuest: boolean | undefined = flagOf(answer, 'isRoleGuest') ?? answer.roles?.includes('ROLE_GUEST')
  // Only a plain false also clears isRoleDigital. A guest answer leaves it out, as it can't tell a
  // digital member from a true guest.
  return isRoleGuest === false ? { isRoleGuest, isRoleDigital: false } : { isRoleGuest }
}

/**
 * Both flags are set together, so that a change from pending to active clears the old one. A
 * status that is neither sets both to false, and without a status neither is touched.
 */
const memberStatusFlags = ({ memberStatus }: ServiceRow): AuthUser =>
  memberStatus
    ? { isPendingMemberStatus: hasText(memberStatus, 'PENDING'), memberActive: hasText(memberStatus, 'ACTIVE') }
    : {}

/**
 * Every key is written, even where the address lacks the field. An undefined second line then
 * covers the old one in a merge, and no address is mixed out of two.
 */
function physicalAddressOf(address: ContactAddress): ContactDetails {
  return {
    phyAddrCommunicationId: address.communicationId,
    phyAddr1: address.addressLine1,
    phyAddr2: address.addressLine2,
    physicalCity: address.city,
    physicalState: address.state,
    physicalCountry: address.country,
    physicalZip1: address.zip1,
    physicalZip4: address.zip2,
  }
}

/**
 * As with the physical address, all keys are written. The second part of the zip is named
 * mailAddrZip2 here but physicalZip4 there, and only the mailing address also gets the joined
 * form.
 */
function mailingAddressOf(address: ContactAddress): ContactDetails {
  return {
    mailAddrCommunicationId: address.communicationId,
    mailAddr1: address.addressLine1,
    mailAddr2: address.addressLine2,
    mailAddrCity: address.city,
    mailAddrState: address.state,
    mailAddrCountry: address.country,
    mailAddrZip1: address.zip1,
    mailAddrZip2: address.zip2,
    mailAddrZip: joinParts(address.zip1, address.zip2),
  }
}

function primaryPhoneOf(phone: ContactPhone): ContactDetails {
  const parts = splitPhone(phone.phoneNumber)
  return {
    phoneAreaCode: parts.areaCode,
    phoneNumber: parts.number,
    phone: parts.phone,
    phoneExt: phone.phoneExtension,
    phoneType: phone.phoneType,
    intlDialCode: phone.intlDialCode,
    isoTwoCharCntryCode: phone.isoTwoCharCntryCode,
  }
}

/**
 * Extension and type are not taken over for the second number, so a merge leaves an altPhoneType
 * that is known from a classic row.
 */
function secondaryPhoneOf(phone: ContactPhone): ContactDetails {
  const parts = splitPhone(phone.phoneNumber)
  return {
    altPhoneAreaCode: parts.areaCode,
    altPhoneNumber: parts.number,
    altPhone: parts.phone,
    altIntlDialCode: phone.intlDialCode,
    altIsoTwoCharCntryCode: phone.isoTwoCharCntryCode,
  }
}

/**
 * Both must hold: the platform is iOS and the site group sells digital memberships. The choice of
 * guest privileges and the digital membership both rest on this one test.
 */
const isAppStoreGroup = (platformName: string, siteGroupCode?: string): boolean =>
  platformName === 'ios' && siteRegistry.sellsDigitalMembership(siteGroupCode)

/** Guests get a fixed set of privileges. */
function rightsOf({ roles, privileges, memberSites }: ServiceRow, { isRoleGuest }: AuthUser, platformName: string): MemberDetails {
  const guestPrivileges = isAppStoreGroup(platformName, memberSites?.siteGroupCode) ? IOS_GUEST_PRIVILEGES : GUEST_PRIVILEGES
  // Privileges that an answer lists for a guest are ignored. The fixed list is copied, so that a
  // change to one member's privileges can't reach the shared constant.
  return { roles, privileges: isRoleGuest ? [...guestPrivileges] : privileges }
}

/** So many days before its end a membership is due for renewal. */
const DUE_BEFORE = 30

/** The only maker of the signed-in member, out of the shapes of four back ends. */
export const memberConverter = {
  /** Classic sign-in. */
  convert(answer: any): AuthUser {
    if (!answer) return {}
    // Without a row or a number this is NaN, which fails the comparison below just as 1 does, so
    // memberId stays undefined.
    const buyerNumber = Number.parseInt(rowsOf(answer)[0]?.USER_ID, 10)
    return {
      isAuthenticated: true,
      // 1 is the services' number for a visitor.
      memberId: buyerNumber > 1 ? buyerNumber : undefined,
      details: memberConverter.convertBuyerInfo(answer),
    }
  },

  convertBuyerInfo(answer: any): MemberDetails {
    // Only the first row is read. The checks, roles and privileges stand on the answer beside the
    // rows, yet without a row they are not read either.
    const [buyer] = rowsOf(answer)
    if (!buyer) return {}
    // This back end spells the flag termsnConditions, the member-data service termsNConditions.
    // With the wrong spelling the comparison with false would never hold, and nobody would count
    // as having accepted the terms.
    const checks = answer.trafficCopStatus
    return {
      firstName: orNA(buyer.FIRSTNAME),
      lastName: orNA(buyer.LASTNAME),
      emailAddress: safeTrim(buyer.EMAILADDRESS),
      company: orNA(buyer.COMPANY),
      country: safeTrim(buyer.COUNTRY),
      city: safeTrim(buyer.CITY),
      state: safeTrim(buyer.STATE),
      zip: safeTrim(buyer.ZIP),
      membershipType: orNA(buyer.MBSHIPTYPE),
      membershipDesc: orNA(buyer.MBSHIPDESC),
      buyerVat: safeTrim(buyer.BUYERVAT),
      privileges: answer.privileges,
      roles: answer.roles,
      // Answers without these blocks say nothing about them, so that a merge keeps what is known.
      termsAccepted: checks && checks.termsnConditions === false,
      memberMissingEmail: checks && checks.memberMissingEmail === true,
      suspended: checks?.suspended,
      showSubscription: checks?.missingSubscription,
      isPasswordExpired: safeTrim(buyer.PW_EXPIRED) === 'Y',
      requiresRenewal: answer.pendingInvoiceStatus && answer.pendingInvoiceStatus === 'Y',
      renewalMessage: answer.renewalMessage,
      phoneAreaCode: String(safeTrim(buyer.PHONEAREACODE) ?? ''),
      phoneNumber: String(safeTrim(buyer.PHONENUMBER) ?? ''),
      phone: joinParts(buyer.PHONEAREACODE, buyer.PHONENUMBER),
      phoneExt: safeTrim(buyer.PHONEEXT),
      phoneType: orNA(buyer.PHONETYPE),
      intlDialCode: safeTrim(buyer.INTLCODE),
      altPhoneAreaCode: String(safeTrim(buyer.ALTERNATEPHONEAREACODE) ?? ''),
      altPhoneNumber: String(safeTrim(buyer.ALTERNATEPHONENUMBER) ?? ''),
      altPhone: joinParts(buyer.ALTERNATEPHONEAREACODE, buyer.ALTERNATEPHONENUMBER),
      altPhoneType: orNA(buyer.ALTERNATEPHONETYPE),
      phyAddr1: orNA(buyer.PHYSICALADDRESS1),
      phyAddr2: orNA(buyer.PHYSICALADDRESS2),
      physicalCity: safeTrim(buyer.PHYSICALCITY),
      physicalState: safeTrim(buyer.PHYSICALSTATE),
      physicalCountry: safeTrim(buyer.PHYSICALCOUNTRY),
      physicalZip1: safeTrim(buyer.PHYSICALZIP),
      physicalZip4: safeTrim(buyer.PHYSICALZIP4),
      mailAddr1: orNA(buyer.MAILINGADDRESS1),
      mailAddr2: orNA(buyer.MAILINGADDRESS2),
      mailAddrCity: orNA(buyer.MAILINGCITY),
      mailAddrState: orNA(buyer.MAILINGSTATE),
      mailAddrCountry: orNA(buyer.MAILINGCOUNTRY),
      mailAddrZip1: safeTrim(buyer.MAILINGZIP),
      mailAddrZip2: safeTrim(buyer.MAILINGZIP4),
      mailAddrZip: joinParts(buyer.MAILINGZIP, buyer.MAILINGZIP4),
    }
  },

  /** Told at sign-in for the whole session; a renewal changes it meanwhile. It counts days of the calendar: the last one is whole. */
  endOfMembership(dueDate = ''): Partial<MemberDetails> {
    const today = dateTimeUtils.getCurrentDateByFormat('YYYY-MM-DD')
    // Both sides are cut to the bare date, which Date.parse reads as midnight UTC, so the
    // difference is a whole number of days and no change to summer time can bend it. From the 1st
    // to the 13th of a month it is 12, whatever the hours.
    const daysLeft = (Date.parse(dueDate.slice(0, 10)) - Date.parse(today)) / MILLISECONDS_OF_A_DAY
    // An empty or unreadable due date ends up as NaN. Nothing is told then, rather than that the
    // membership is running.
    if (isNaN(daysLeft)) return {}
    // Day 0 is the last valid day: expiring, not yet expired. Both ends of the range from 0 to
    // DUE_BEFORE belong to it.
    return { expiredMember: daysLeft < 0, expiringMember: daysLeft >= 0 && daysLeft <= DUE_BEFORE, daysToMembershipExpiry: daysLeft }
  },

  /** Account record of the member-data service. */
  convertAccountInfo(account: any): AuthUser {
    if (!account) return {}
    const type: string | undefined = account.membershipType
    // The two calls of carried are both needed, as each looks only at its own level. The contact
    // fields are spread outside the inner one on purpose: there an undefined address line has to
    // survive to cover the old one. Mind the numbers too: buyerNumber becomes memberId, while the
    // answer's own memberId goes to mdsMemberId.
    return carried({
      memberId: account.buyerNumber,
      mdsMemberId: account.memberId,
      siteCode: account.siteCode,
      siteGroupCode: account.siteGroupCode,
      ...roleFlags(account),
      ...memberStatusFlags(account),
      digitalMembershipOnFile: flagOf(account, 'digitalMembershipOnFile'),
      ...(account.digitalMembershipOnFile && { isDigitalMembership: account.isDigitalMembership }),
      wireTransferPaymentInitiated: flagOf(account, 'wireTransferPaymentInitiated'),
      wireTransferPaymentId: account.wireTransferPaymentId,
      details: {
        ...carried({
          firstName: account.firstName,
          lastName: account.lastName,
          emailAddress: account.emailId,
          ...(account.companyFlag && { company: account.companyName, companyFlag: account.companyFlag }),
          country: account.operatingCountry,
          membershipType: type,
          membershipDesc: type && (MEMBERSHIP_NAMES[type.toUpperCase()] ?? type),
          membershipStatus: account.membershipStatus,
          membershipRenewDueDate: account.memberSites?.membershipRenewDueDate,
          membershipAutoPaySubscription: flagOf(account, 'membershipAutoPaySubscription'),
          defaultPaymentMethod: account.defaultPaymentMethod,
          refundEligibilityCheck: flagOf(account, 'refundEligibilityCheck'),
        }),
        ...memberConverter.mapContactPreferences(account.contactPreferences),
      },
    })
  },

  /** An App Store membership makes a guest of the US group a digital member, but only on the platform that sold it. */
  withDigitalMembership(account: AuthUser, privileges?: string[], siteGroupCode?: string, platformName: string = device.platformName): AuthUser {
    // An account that fails one of the three conditions comes back as the same object.
    // isDigitalMembership is only present when convertAccountInfo found the membership on file, so
    // a mere claim in the answer is not enough.
    if (!account.isRoleGuest || !account.isDigitalMembership || !isAppStoreGroup(platformName, siteGroupCode)) return account
    // The digital role replaces the guest role instead of joining it. Privileges are those handed
    // in, even when undefined, and the account itself is not changed.
    const details = { ...account.details, membershipType: 'DIGITAL', membershipDesc: 'DIGITAL', roles: ['ROLE_DIGITAL'], privileges }
    return { ...account, isRoleGuest: false, isRoleDigital: true, details }
  },

  // The platform is a parameter so that the iOS and Android cases can be run on any machine.
  convertMdsLogin(answer: any, platformName: string = device.platformName): AuthUser {
    if (!answer) return {}
    const siteGroupCode = answer.memberSites?.siteGroupCode
    // This has to come before the rights below: a digital member is no guest any more and must not
    // get the fixed guest list.
    const account = memberConverter.withDigitalMembership(memberConverter.convertAccountInfo(answer), answer.privileges, siteGroupCode, platformName)
    const checks = answer.trafficCopStatus
    // NaN when there is no date, which is why the flag is only set below when the answer has one.
    // A password counts as expired a day early: with 12 hours left it is, with 36 it is not.
    const untilPasswordExpires = Date.parse(answer.passwordExpiryDate) - Date.now()
    // Later entries win: the siteGroupCode of memberSites covers that of the account, and the
    // rights cover roles and privileges in details. For a digital member the rights are left out,
    // since withDigitalMembership has already set them. Without trafficCopStatus none of its flags
    // appear, so a merge keeps the earlier ones.
    return {
      isAuthenticated: true,
      ...account,
      isRoleDowngraded: answer.isRoleDowngraded,
      siteGroupCode,
      details: {
        ...account.details,
        ...(!account.isRoleDigital && rightsOf(answer, account, platformName)),
        referenceId: answer.referenceId,
        ...(answer.passwordExpiryDate && { isPasswordExpired: untilPasswordExpires < MILLISECONDS_OF_A_DAY }),
        ...(checks && {
          termsAccepted: checks.termsNConditions === false,
          memberMissingEmail: checks.memberMissingEmail === true,
          suspended: checks.suspended,
          showSubscription: checks.missingSubscription,
          expiringMember: checks.expiringMember,
          daysToMembershipExpiry: checks.expiresIn,
          membershipExpired: checks.expired,
        }),
      },
    }
  },

  /** What the member-data service wants of the member now. */
  convertAccountAlert(answer: any): AccountAlertAnswer | undefined {
    if (!answer) return undefined
    const { accountAlert } = answer
    const memberRegistration = accountAlert?.memberRegistration
    // Only the one flag is made a true boolean; the other fields pass through unchanged.
    const registration = memberRegistration && {
      memberRegistration: { ...memberRegistration, isRegistrationComplete: flagOf(memberRegistration, 'isRegistrationComplete') },
    }
    // The rebuilt registration is spread last, so it replaces the raw one. Where there is none,
    // spreading it adds nothing, and a missing accountAlert stays missing.
    return { accountAlert: accountAlert && { ...accountAlert, ...registration }, isRoleDowngraded: flagOf(answer, 'isRoleDowngraded') }
  },

  /** Roles that the member-data service sends along with other answers. */
  convertMdsRefreshLogin(roles: any): AuthUser {
    // Even an empty result has details here, unlike the other converters, which give a bare empty
    // object.
    if (!roles) return { details: {} }
    // An answer may carry just one of these fields: with membershipStatus alone, the known
    // memberId and guest flag survive a merge. Roles and privileges are taken as sent; neither the
    // guest list nor withDigitalMembership is applied at this point.
    return carried({
      memberId: roles.buyerNumber,
      mdsMemberId: roles.memberId,
      ...roleFlags(roles),
      ...memberStatusFlags(roles),
      details: carried({ membershipStatus: roles.membershipStatus, privileges: roles.privileges, roles: roles.roles }),
    })
  },

  /** Global-stack sign-in; nothing when the answer names no member. */
  gsconvert(answer: any): AuthUser | undefined {
    const memberId = Number.parseInt(answer?.userID, 10)
    // Written as a negation so that NaN is caught along with 0 and negative numbers; memberId <= 0
    // would let it through. Number 1 is a member here, unlike in the classic sign-in.
    if (!(memberId > 0)) return undefined
    // membershipStatus is an object with a code here, while the member-data converters hand on the
    // value as it was sent, so readers of the field meet both.
    return {
      isAuthenticated: true,
      memberId,
      details: {
        firstName: answer.firstName,
        lastName: answer.lastName,
        country: answer.country,
        city: answer.city,
        state: answer.state,
        zip: answer.postCode,
        membershipType: answer.membershipType,
        membershipStatus: { code: answer.membershipStatus },
        daysToMembershipExpiry: answer.numberOfDaysLeft,
        termsAccepted: answer.termsAccepted,
        securityQuestionsPresent: answer.securityQuestionsPresent,
      },
    }
  },

  gsConvertBuyerInfo(member: any): MemberDetails {
    if (!member) return {}
    if (!member.addresses?.length) return { ...member }
    // The last match wins, and a type matches if it contains the letters, in this exact case. The
    // empty object lets a reader ask for a field of an address that does not exist.
    const addressOfType = (type: string) =>
      member.addresses.findLast((address: ServiceRow) => address.addressType?.includes(type)) ?? {}
    // The member is spread last, so an address that the answer already names under one of these
    // keys wins over the one found in the list.
    return { physicalAddress: addressOfType('PA'), mailingAddress: addressOfType('MA'), ...member }
  },

  mapContactPreferences(contact?: ContactPreferences): ContactDetails {
    if (!contact) return {}
    // Here the type must match as a whole but in any case, so "physical" and "PHYSICAL" are the
    // same kind, and the later entry counts.
    const addressOfType = (type: string) =>
      contact.addresses?.findLast((address) => hasText(address.addressType, type))
    const physical = addressOfType('PHYSICAL')
    const mailing = addressOfType('MAILING')
    // A block that is missing adds no keys, so what is known of it stays; a block that is there
    // replaces all of its own fields. Sending only a physical address thus leaves the mailing
    // address alone.
    return {
      ...(physical && physicalAddressOf(physical)),
      ...(mailing && mailingAddressOf(mailing)),
      ...(contact.primaryPhone && primaryPhoneOf(contact.primaryPhone)),
      ...(contact.secondaryPhone && secondaryPhoneOf(contact.secondaryPhone)),
      ...(contact.mobilePhone && memberConverter.mapMobilePhone(contact.mobilePhone)),
      ...(contact.electronics && { electronicsEmail: contact.electronics.electronicsEmail }),
    }
  },

  mapMobilePhone(phone: ContactPhone): ContactDetails {
    const parts = splitPhone(phone.phoneNumber)
    return {
      mobilePhoneAreaCode: parts.areaCode,
      mobilePhoneNumber: parts.number,
      mobilePhone: parts.phone,
      mobileIntlDialCode: phone.intlDialCode,
    }
  },

  /** Terms that were accepted before are refused a second time: that is no failure. */
  gsConvertAcceptTerms(failure: HttpFailure): Record<string, never> {
    // Only this one refusal counts as success, with an empty record as the answer. Any other
    // failure is thrown on unchanged, so its status and data still reach the caller.
    if (refusalOf(failure).text?.includes('ConstraintViolationException')) return {}
    throw failure
  },

  /** What a member without an e-mail address has typed; nothing while nobody is signed in. */
  gsConvertBidderEmail: (email: string, user?: AuthUser | null) =>
    email && user?.memberId ? { bidderNumber: user.memberId, bidderEmail: email } : undefined,

  gsSecurityQuestions(answer: any): { results: { code: string; desc: string }[] } {
    // A missing list is an error and not an empty one, so that it can't pass for a service without
    // questions. A null answer throws as well, at the access itself.
    if (!answer['result-set']) throw new Error('The answer holds no security questions')
    // Only code and description are kept; other columns of a row are dropped.
    return { results: resultSetOf(answer).map(({ code, desc }) => ({ code, desc })) }
  },
}
