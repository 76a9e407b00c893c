/**
 * Pages of a site's public web site. The first kinds of placeholders belong to the site ({countryCode},
 * {contentCountryCode}, {countryLocale}, {countryLocalePath}, {os}); the others are filled by the screen that opens
 * the page.
 */
const EXTERNAL_LINK_TEMPLATES = {
  memberTermsAndCondition: '/{countryLocalePath}/Content/{contentCountryCode}/{countryLocale}/Member-Terms-and-Conditions',
  memberTermsAndConditionUK: '/Content/UK/{countryLocale}/Member-Terms-and-Conditions',
  memberTermsAndConditionGStack: '/{countryLocalePath}/Content/{contentCountryCode}/{countryLocale}/Member-Terms-Conditions',
  websiteTermsOfServiceGStack: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/Website-Terms-of-Use',
  websiteTermsOfServiceUK: '/Content/UK/{countryLocale}/Terms-of-Service',
  websiteTermsOfService: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/Terms-of-Use',
  websiteTermsOfPurchase: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/Purchase-and-Use',
  privacyPolicy: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/Privacy-Policy',
  privacyPolicyUK: '/Content/UK/{countryLocale}/Privacy-Policy',
  domesticShippingPage: '/Content/{countryCode}/{countryLocale}/Landing-Page/Domestic-Shipping',
  sendFeedback: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/Contact-Us/Website-Feedback',
  payments: '/{countryLocale}/paymentsDue/',
  paymentsHistory: '/{countryLocale}/paymentHistory/',
  deposits: '/{countryLocale}/paymentsDue/',
  register: '/{countryLocale}/doRegistration',
  REQUESTQUOTE: '/sellForIndividuals',
  REQUESTQUOTE_DE: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/landing-page/sell-for-individual',
  REQUESTQUOTE_ES: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/sell-a-vehicle',
  MEMBERFEES: '/Content/UK/{countryLocale}/landing-page/member-fees?cid=mobileapp_{os}_webview_memberfees',
  editContactInfo: '/{countryLocale}/accountInformation/contactInfo/',
  updatePassword: '/setNewPassword.html?current={password}&eid={username}',
  forgotPassword: '/{countryLocale}/login',
  memberServices: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/Contact-Us/Member-Services',
  qarvelDirect: '/{countryLocalePath}/Content/{countryCode}/{countryLocale}/Contact-Us/Qarvel-Direct',
  memberProtectionPledge: '/Content/{countryCode}/{countryLocale}/Member-Protection-Pledge',
  payRegistrationNow: '/uk/buyer?intcmp=payonline_thankyou',
  messagesettingsuk: '/accountInformation/accountSetting',
  messagesettings: '/{countryLocale}/messagesettings/email-subscriptions',
  impressum: '/{countryLocalePath}/Content/{contentCountryCode}/{countryLocale}/About-Qarvel/Company-Details',
  memberWebLogin: '/processLogin',
  webLoginGS: '/{countryLocale}/login',
  memberWebLogout: '/logout',
  CategoryBBuyer: '/Content/UK/{countryLocale}/Support/Services/Category-B-Vehicles?intcmp=catb:error:buyingcatbs',
  Partlane: '/Content/UK/{countryLocale}/landing-page/partlane?cid=vn_of_%2F_partlane',
  webURL: '',
  acceptedRegistrationDocuments: '/Content/UK/{countryLocale}/Support/How-to-Buy/Join',
  brokersmarketmakers: '/{countryLocalePath}/brokersmarketmakers/1/',
  HELP: '/{countryLocale}/help',
  conditionReport: '/condition-report/lot',
  contactUs: '/contactUs',
  premierMemberShip: '/content/us/{countryLocale}/landing-page/upgrade-to-premier',
  licensingRequirements: '/{lang}/helpWithLicensing',
  wireTransferInstructions: '/{lang}/Content/{country}/{lang}/landing-page/wire-transfer-instructions',
  wireTransferInstructionsCA: '/{lang}/Content/US/{lang}/buyer/Payments/Payment-Options',
  wireTransferInstructionsZURize: '/Content/UK/EN/_Forms/PaymentNotificationUKBank.pdf',
  howToJoinAuction: '/content/us/en/landing-page/register-e#auction&intcmp=web_auctiondashboard_modal_auctionvideo',
  howToJoinAuctionGS: '/content/{countryCode}/{countryLocale}/Support/How-to-Buy/Join',
  wreckhavenAdditionalPhotos: '/public/condition-report/lot/{lotNumber}?objectType=VEHICLE&fileType=DOCUMENT&country=us&documentType=CONDITION_REPORT',
  memberFeeAndPaymentFI: '/{countryLocalePath}/Content/fi/{countryLocale}/support/how-to-buy/fees-and-payments',
  OVERVIEW: '/{countryLocale}/overview/',
  COMMON_QUESTIONS: '/{countryLocalePath}/content/fi/{countryLocale}/support/faq-topics/about-qarvel',
  INDUSTRY_LINKS: '/{countryLocalePath}/Content/fi/{countryLocale}/services/industry-links',
  FOR_INDIVIDUALS: '/{countryLocale}/sellForIndividuals/',
  FOR_BUSINESSES: '/{countryLocale}/sellForBusiness/',
  yardHours: '/content/fi/{countryLocale}/hours.pdf',
  completeRegistration: '/complete-registration/',
  identityVerification: '/{lang}/content/us/{lang}/landing-page/identity-verification',
  shippingQuestions: '/international-shipping',
  qarvelSelect: '/select',
  MEMBERSHIP_EARLY_BIRD_DISCOUNT_URL: '/accountInformation/accountSetting?accSettingUpgradeMem=true&prmCd={promoCode}&prdCd=PREM365D&utm_source=banners&utm_campaign=premier_renewal_promocode_app&utm_medium=internal&utm_term=dbs&utm_content=membership',
}

/**
 * Site definitions hold such keys, not addresses, in fields like `legalLinks`, `memberTerms` and
 * `feesPage`. Renaming a template therefore breaks them at compile time, not when a page is
 * opened.
 */
export type ExternalLinkKey = keyof typeof EXTERNAL_LINK_TEMPLATES
/**
 * The same type serves raw templates and expanded links, so the compiler cannot tell whether a
 * string still has placeholders or already bears its site's address.
 */
export type ExternalLinks = Record<ExternalLinkKey, string>

/**
 * The copy matters because `expandExternalLinks` writes into what it gets. Were the table itself
 * handed out, the first site expanded would leave its address and country in it for all later
 * ones.
 */
export const getExternalLinks = (): ExternalLinks => ({ ...EXTERNAL_LINK_TEMPLATES })

/** Puts percent-encoded values into a link; placeholders without a value stay. */
export const fillLink = (link: string, values: Record<string, string | undefined>) =>
  link.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    // A name that is absent and a name whose value is undefined look the same here, so a caller
    // can pass optional fields as they are.
    const value = values[name]
    // Encoding covers `/`, `?`, `&` and `=` too: "a&b=c" goes in as "a%26b%3Dc". A value can thus
    // fill one path segment or one query parameter, but never bring a path of its own.
    return value === undefined ? placeholder : encodeURIComponent(value)
  })

/**
 * All fields are optional, so a whole site record fits, and so does the empty one that the
 * registry returns for an unknown code.
 */
interface LinkedSite {
  /**
   * Templates that have a path begin with a slash, so this address has to end without one.
   */
  defaultBaseURL?: string
  countryCode?: string
  /**
   * Does not fall back to `countryCode`: where it is missing, `{contentCountryCode}` stays in the
   * link.
   */
  contentCountryCode?: string
  /**
   * Written as the web site's paths want it: with "es-ES", the `HELP` page becomes "/es-ES/help".
   */
  defaultLocale?: string
}

/** Absolute links of a site. `memberLanguage` is the web site's code of the language that the user chose. */
export function expandExternalLinks(site: LinkedSite, platformName: string, memberLanguage?: string): ExternalLinks {
  // `||` lets an empty language, not just a missing one, fall back to the site's own.
  const language = memberLanguage || site.defaultLocale
  // One language fills both locale placeholders: for the UK in "en", `privacyPolicy` becomes
  // "/en/Content/UK/en/Privacy-Policy". Names not listed here, such as `{lang}`, `{password}` or
  // `{lotNumber}`, survive this pass and wait for a later `fillLink`.
  const values = {
    countryCode: site.countryCode,
    contentCountryCode: site.contentCountryCode,
    countryLocale: language,
    countryLocalePath: language,
    os: platformName,
  }
  const links = getExternalLinks()
  // `Object.keys` is typed as plain strings; the cast holds because the copy has exactly the keys
  // of the table.
  for (const key of Object.keys(links) as ExternalLinkKey[]) {
    // The address is put in front after filling, so it is neither searched for placeholders nor
    // encoded.
    links[key] = (site.defaultBaseURL ?? '') + fillLink(links[key], values)
  }
  // What is still open has to be filled with `fillLink` before the page is loaded. Going through
  // this function again would want the templates, since it would put the address in front a second
  // time.
  return links
}
