/** The signed-in member. Only `memberConverter` makes one. */
export interface AuthUser {
  isAuthenticated?: boolean
  /** The buyer number that every member request names. */
  memberId?: number
  /** The member-data service's own id. */
  mdsMemberId?: number | string
  siteCode?: string
  siteGroupCode?: string
  isPendingMemberStatus?: boolean
  memberActive?: boolean
  isRoleGuest?: boolean
  isRoleDigital?: boolean
  isRoleDowngraded?: boolean
  digitalMembershipOnFile?: boolean
  isDigitalMembership?: boolean
  wireTransferPaymentInitiated?: boolean
  wireTransferPaymentId?: string
  details?: MemberDetails
}

export interface MemberDetails extends ContactDetails {
  firstName?: string
  lastName?: string
  emailAddress?: string
  company?: string
  companyFlag?: boolean | string
  country?: string
  city?: string
  state?: string
  zip?: string
  membershipType?: string
  membershipDesc?: string
  /** A plain value of the member-data service, a record with a code on the global stack. */
  membershipStatus?: { code?: string } | string
  membershipRenewDueDate?: string
  /** Global stack only, in UTC. */
  membershipEndDate?: string
  membershipAutoPaySubscription?: boolean
  defaultPaymentMethod?: Record<string, unknown>
  refundEligibilityCheck?: unknown
  referenceId?: string
  buyerVat?: string
  privileges?: string[]
  roles?: string[]
  securityQuestionsPresent?: boolean
  termsAccepted?: boolean
  memberMissingEmail?: boolean
  suspended?: boolean
  expiringMember?: boolean
  daysToMembershipExpiry?: number
  membershipExpired?: boolean
  /** … and neither a renewal nor the coming end is to be told first. */
  expiredMember?: boolean
  showSubscription?: boolean
  isPasswordExpired?: boolean
  requiresRenewal?: boolean
  renewalMessage?: string
  gender?: { description?: string }
  /** Eight digits, the year first; so are the days of a membership. */
  dateOfBirth?: string
  /** From here on as the global stack sends it. */
  companyName?: string
  physicalAddress?: GlobalStackAddress
  mailingAddress?: GlobalStackAddress
  contact?: { email?: string; primaryPhone?: string }
  contactPreference?: { primaryPhone?: string; primaryPhoneExtn?: string }
  taxIds?: TaxId[]
  products?: { startDate?: string; endDate?: string }[]
  emailLanguagePreference?: { preferenceValue?: string }
  /** Set by the application state from the account alerts. */
  accountAlert?: AccountAlert
}

export interface GlobalStackAddress {
  line1?: string
  line2?: string
  city?: string
  zip1?: string
  stateType?: { code?: string }
  countryType?: { code?: string }
}

export interface TaxId {
  taxId?: string
  countryType?: { code?: string }
  extendedInfo?: { vatDetails?: VatDetails }
}

interface VatDetails {
  vatName?: string
  vatAddressLine1?: string
  vatAddressLine2?: string
  vatCity?: string
  vatState?: string
  vatPostalCode?: string
}

export interface ContactDetails {
  phoneAreaCode?: string
  phoneNumber?: string
  phone?: string
  phoneExt?: string
  intlDialCode?: string
  isoTwoCharCntryCode?: string
  phoneType?: string
  altPhoneAreaCode?: string
  altPhoneNumber?: string
  altPhone?: string
  altIntlDialCode?: string
  altIsoTwoCharCntryCode?: string
  altPhoneType?: string
  mobilePhoneAreaCode?: string
  mobilePhoneNumber?: string
  mobilePhone?: string
  mobileIntlDialCode?: string
  electronicsEmail?: string
  phyAddrCommunicationId?: number | string
  phyAddr1?: string
  phyAddr2?: string
  physicalCity?: string
  physicalState?: string
  physicalCountry?: string
  physicalZip1?: string
  physicalZip4?: string
  mailAddrCommunicationId?: number | string
  mailAddr1?: string
  mailAddr2?: string
  mailAddrCity?: string
  mailAddrState?: string
  mailAddrCountry?: string
  mailAddrZip1?: string
  mailAddrZip2?: string
  mailAddrZip?: string
}

export interface AccountAlertAnswer {
  accountAlert?: AccountAlert
  isRoleDowngraded?: boolean
}

export interface AccountAlert {
  memberRegistration?: {
    isIdVerificationComplete?: boolean
    isRegistrationComplete?: boolean
    isStep2Completed?: boolean
    isStep3Completed?: boolean
    userActivity?: { alerts?: string[] }
  }
  memberCommunication?: {
    isTextSubscriptionCompleted?: boolean
    alerts?: string[]
    userActivity?: { accountAlerts?: UserAction[] }
  }
  ePay?: {
    enableEpaySetup?: boolean
    enableEpayPennyTest?: boolean
    epayAccountVerification?: boolean
    userActivity?: { accountAlerts?: UserAction[] }
  }
  ePayTnc?: { userActionId?: number; accountAlerts?: UserAction[] }
  membershipExpiry?: { alerts?: string[] }
  membershipRenewal?: {
    userActivity?: Record<string, any>
    isMembershipRenewalEarlyBirdDiscount?: boolean
    discountCode?: string
  }
}

export interface UserAction {
  userActionId?: number
  userActionCode?: string
  actionStatus?: string
}

/** How the member-data service keeps a member's addresses and phones. */
export interface ContactPreferences {
  addresses?: ContactAddress[]
  primaryPhone?: ContactPhone
  secondaryPhone?: ContactPhone
  mobilePhone?: ContactPhone
  electronics?: { electronicsEmail?: string }
}

export interface ContactAddress {
  addressType?: string
  communicationId?: number | string
  addressLine1?: string
  addressLine2?: string
  city?: string
  state?: string
  country?: string
  zip1?: string
  zip2?: string
}

export interface ContactPhone {
  phoneNumber?: string | number
  phoneExtension?: string
  phoneType?: string
  intlDialCode?: string
  isoTwoCharCntryCode?: string
}

/** The member's answer to one of the questions that the service offers. */
export interface SecurityAnswer {
  /** The question's code. */
  securityQuestionId?: string
  securityQuestionAnswer: string
}
