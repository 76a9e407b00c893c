/*
 * Gives the shape in which a site's file describes its site, and the blocks of fields that sites
 * have in common. A site's file spreads the blocks it needs and then writes its own fields, and
 * the later value wins. Lists and nested objects are replaced as a whole, never merged. A value
 * changed in a block therefore reaches each site that spreads it and does not state the field
 * itself.
 */
import type { DomainName, WebAddressOverride } from '../buildSettings'
import type { BuiltInSite } from '../siteDefinition'

/**
 * Left out of `SiteSource`, so that a site's file which writes one of these fields does not
 * compile.
 */
type FromTheBuild = 'defaultBaseURL' | 'defaultMobileBaseURL' | 'payNowUrl' | 'appVersion' | 'applicationId'
  | 'tutorialsPlaylistId'

/**
 * What a site's file states. `enableLotRedesign` means phones: tablets keep the two-pane lot page. Of the addresses the
 * first one that the build sets counts.
 */
export interface SiteSource extends Omit<BuiltInSite, FromTheBuild> {
  /**
   * Names of settings, not addresses. An override may be missing from a build but a domain may
   * not, so a list that ends with a domain name has something to fall back on.
   */
  webAddress: (WebAddressOverride | DomainName)[]
  mobileAddress: (WebAddressOverride | DomainName)[]
}

/**
 * `satisfies` checks the fields against `SiteSource` but does not ask for the missing ones; the
 * site's file, declared as a whole `SiteSource`, has to supply those.
 */
export const classicStack = {
  apiHost: 'C3_API_HOST',
  auctionTrack: 'c3',
  isG2Auction: true,
  enableMds: true,
  enableCad: true,
  defaultVehicleType: 'V',
  defaultLocationMiles: 50,
} satisfies Partial<SiteSource>

/**
 * Reaches sites through `unitedStatesMarket` too. A site that states `membershipPayments` itself
 * loses these three ways to pay unless it repeats them.
 */
export const northAmerica = {
  checksIdentity: true,
  hasMembershipLevels: true,
  addressesHaveState: true,
  hasBarcodes: true,
  savesSearchesOfMembersOnly: true,
  hasMemberPayments: true,
  yardsHaveRegionalManager: true,
  yardPhonesComeWritten: true,
  asksBusinessesForLicence: true,
  sellsDigitalMembership: true,
  membershipPayments: ['CRDCARD', 'PAYPAL', 'WALLET'],
  keepsPaymentMethods: true,
  checksEligibility: true,
  hasOffersForSellersLots: true,
  warnsCalifornians: true,
  offersVehicleHistory: true,
  explainsWaysToBid: true,
} satisfies Partial<SiteSource>

/**
 * Names no `apiHost`, unlike `classicStack`: the build has a separate G1 host for each country, so
 * the choice is left to the site.
 */
export const globalStack = {
  company: 'QARVELG1',
  parentAppSiteCode: 'QXVLUS',
  isGlobalStack: true,
  auctionTrack: 'g1',
  isG2Auction: true,
  defaultCurrencyCode: 'EUR',
  memberTerms: 'memberTermsAndConditionGStack',
  vinDetails: 'short',
  firstModelYear: 1910,
  beginsWithNextYear: true,
  defaultVehicleType: 'V',
  defaultLocationMiles: 50,
} satisfies Partial<SiteSource>

/**
 * Has no site code, addresses or languages, because brands with different ones share this market.
 * The zip code, latitude and longitude describe one default location and have to change together.
 */
export const unitedStatesMarket = {
  ...northAmerica,
  hasWireDocument: true,
  companyCode: 'QARVELUS',
  company: 'QARVEL',
  countryCode: 'US',
  countryName: 'USA',
  sidebarCountryName: 'Qarvel USA',
  defaultCountryCode: 'USA',
  territory: '1',
  countryGroupCode: 'RUDAVA',
  contentCountryCode: 'US',
  defaultLocale: 'en',
  defaultTimeZone: 'America/Chicago',
  defaultCurrencyCode: 'USD',
  voiceLocale: 'en-US',
  legalLinks: ['sendFeedback', 'websiteTermsOfService', 'memberTermsAndCondition', 'privacyPolicy'],
  defaultLocationZipCode: '75201',
  defaultLocationLatitude: 32.7876,
  defaultLocationLongitude: -96.7994,
  searchNearBy: true,
  zipKeyboardType: 'numeric',
  beginsWithNextYear: true,
  saleTellsZeroMileage: true,
} satisfies Partial<SiteSource>

/** The United Kingdom, Ireland and the Middle East are one company at the services. */
export const unitedKingdomCompany = {
  companyCode: 'REVUVOVE',
  company: 'REVUVOVE',
  hasBritishProcedures: true,
  listsYardsByCountry: true,
  defaultCountryCode: 'GBR',
  territory: '2',
  countryGroupCode: 'ZURIZE',
  proposesBasic: true,
  parentAppSiteCode: 'QXVLUS',
  defaultLocale: 'en',
  legalLinks: ['websiteTermsOfServiceUK', 'memberTermsAndConditionUK', 'privacyPolicyUK'],
  memberProtectionPledge: 'memberProtectionPledge',
  payRegistrationNow: 'payRegistrationNow',
  asksForPhoneFirst: true,
  membershipPayments: ['CRDCARD', 'DBTCARD', 'PAYPAL', 'WALLET', 'WIRE'],
  keepsPaymentMethods: true,
  confirmsCardPayments: true,
  saysAutoRenewal: true,
  saysBankTransfer: true,
  transferInstructions: 'wireTransferInstructionsZURize',
  writesDayFirst: true,
  hidesPictureBadges: true,
  partsPhoneNumbersByBlank: true,
  firstModelYear: 1940,
  savesSearchesOfMembersOnly: true,
  yardMailboxes: 'each',
  zeroIsUnknown: true,
  odometerWithoutUnit: true,
  hasOperationCentres: true,
  hidesEleventhPicture: 'ofIrishYards',
  recommendedAuctions: true,
  recommendedLots: true,
  auctionsForYou: true,
  enableLotRedesign: true,
  enableVatDisplay: true,
  paymentHistory: { showPickupDetails: true },
} satisfies Partial<SiteSource>
