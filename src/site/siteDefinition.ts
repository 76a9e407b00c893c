import type { ApiHostName } from './buildSettings'
import type { ExternalLinkKey, ExternalLinks } from './externalLinks'

export interface LanguageOption {
  languageCode: string
  /** Language whose string table lies under this one. */
  parentLangCode?: string
  languageName: string
}

export type SiteCode =
  | 'DEZUVI' | 'QXVLBR' | 'QXVLCA' | 'QXVLDE' | 'QXVLES' | 'QXVLFI' | 'QXVLIE' | 'QXVLIN' | 'QXVLMEA' | 'QXVLUK' | 'QXVLUS'
  | 'WRKHUS'

export type CountryGroupCode = 'RUDAVA' | 'ZURIZE'

/** How a country writes and speaks. */
interface Customs {
  /** Of dates in short. */
  writesDayFirst?: boolean
  /** "31.12.2026" */
  writesDatesWithDots?: boolean
  /** "08:00 - 17:00" where others write "08:00 to 17:00". */
  writesSpansWithDash?: boolean
  /** "10 000,50" */
  partsThousandsByBlank?: boolean
  /** "020 712 34567" where others write "916-555-0142". */
  partsPhoneNumbersByBlank?: boolean
  /** Postcodes are in capitals and in two halves, and are called so. */
  hasBritishPostcodes?: boolean
  hasNoPostcodes?: boolean
  /** Addresses name a state. */
  addressesHaveState?: boolean
  /** Of a day of birth only the year is shown. */
  showsYearOfBirth?: boolean
}

/** Which memberships a site sells, and what members pay with. */
interface Memberships {
  /** Members register in the application; elsewhere on the web site. */
  enableNewRegistration?: boolean
  /** A telephone, and consent to each way of advertising, belong to the first step of a registration. */
  asksForPhoneFirst?: boolean
  /** Individuals prove who they are before they bid. */
  checksIdentity?: boolean
  /** Businesses have to show a licence; there is a page that helps them. */
  asksBusinessesForLicence?: boolean
  /** A page on which licences each state wants. */
  hasLicenceGuide?: boolean
  /** Where members end their registration on the web site. */
  completeRegistration?: ExternalLinkKey
  /** Members say by which ways they take advertisements. */
  asksMarketingConsent?: boolean
  documents?: { docCheck?: boolean; extendedMessage?: boolean; onlyForUK?: boolean }
  /** Papers are known by their numbers, without a picture, and a bank can confirm them. */
  knowsPapersByNumber?: boolean
  /** Who lacks a right sees its tile locked, also where members don't register in the application. */
  locksTiles?: boolean
  /** Memberships are named and compared; elsewhere there is one for all. */
  hasMembershipLevels?: boolean
  /** The App Store sells a smaller membership. */
  sellsDigitalMembership?: boolean
  /** Ways to pay for a membership, in the order in which they are offered. */
  membershipPayments?: readonly ('CRDCARD' | 'DBTCARD' | 'PAYPAL' | 'WALLET' | 'WIRE')[]
  /** What a membership was paid with can be kept, and renews it. */
  keepsPaymentMethods?: boolean
  /** Basic is chosen until the member chooses, also where there is more on offer. */
  proposesBasic?: boolean
  /** Banks ask the holder of a card before they pay. */
  confirmsCardPayments?: boolean
  /** "Auto Renewal" where others say "Autopay". */
  saysAutoRenewal?: boolean
  /** "Bank Transfer" where others say "Wire Transfer". */
  saysBankTransfer?: boolean
  /** To which account of the business a transfer goes. */
  transferInstructions?: ExternalLinkKey
}

/** What differs about a lot: its page, and the rules of bidding on it. */
interface Lots {
  /** Members may ask whether they can buy a lot, given its papers. */
  checksEligibility?: boolean
  /** A page reckons what a vehicle costs with all fees. */
  hasPricingCalculator?: boolean
  /** Sold by dealers to dealers, with a grade and announcements in place of damages. */
  sellsByGrade?: boolean
  /** Only members in good standing enter a live sale. */
  admitsActiveMembersOnly?: boolean
  /** Lots without a minimum may still need the approval of their seller. */
  sellsOnApproval?: boolean
  /** Highlights are letters everywhere but on a lot's page, never pictures. */
  hidesPictureBadges?: boolean
  /** Members see nothing of a sale in which they did not bid. */
  hidesSalesOfOthers?: boolean
  /** Sellers who list a lot by themselves take offers for it. */
  hasOffersForSellersLots?: boolean
  /** Members are told that a lot which its seller listed is fetched there. */
  announcesPickupAtSeller?: boolean
  /** A bid refused for want of a licence tells where to get one. */
  explainsCategoryB?: boolean
  /** Confirming a purchase is headed "Buy It Now". */
  saysBuyItNow?: boolean

  /** Residents of California get the warning that their state demands. */
  warnsCalifornians?: boolean
  /** Sold on British terms, with a word on the fuel in the tank. */
  hasBritishSaleTerms?: boolean
  /** Lots show the page that `memberProtectionPledge` names. */
  showsPledge?: boolean
  /** A page on what members pay besides their bid. */
  feesPage?: ExternalLinkKey

  /** Signed-in members read the whole vehicle number. */
  membersSeeWholeVin?: boolean
  /** What a press on the vehicle number tells besides. */
  vinDetails?: 'short' | 'full'
  offersVehicleHistory?: boolean
  /** The name of the registration document, where it is not the British one. */
  registrationDocument?: 'VLC'
  /** No amount and no distance stands for one that nobody knows. */
  zeroIsUnknown?: boolean
  odometerWithoutUnit?: boolean
  /** In a live sale, too, 0 is a distance. */
  saleTellsZeroMileage?: boolean
  /** A transmission that is not named may be there. */
  transmissionMayBeUnknown?: boolean
  explainsVat?: boolean
  /** The terms of a sale list what has been repaired. */
  listsRepairs?: boolean
  /** The questions of a condition report have British words. */
  hasBritishReports?: boolean

  /** Lots outside of the yards are known by a place of their own. */
  namesPlacesOutsideYards?: boolean
  /** Lots in the United States don't tell their yard. */
  hidesAmericanYards?: boolean
  /** Yards are called "Operation Centre". */
  hasOperationCentres?: boolean
  /** Every lot may have a video. */
  filmsLots?: boolean
  /** The eleventh picture is not for members. */
  hidesEleventhPicture?: 'always' | 'ofIrishYards'
}

/** What differs about live sales. */
interface Sales {
  /** How to take part, for those who don't yet. */
  auctionGuide?: ExternalLinkKey
  /** The ways to bid more than the next step are explained beside the button. */
  explainsWaysToBid?: boolean
  /** Bids of buyers who stand in the yard are told from others. */
  marksYardBids?: boolean
  /** Members read that fees come on top of a bid. */
  addsFeesToBids?: boolean
  /** Bidders read that a tax comes on top, in place of the terms of an as-is sale. */
  addsGstToBids?: boolean
  /** Whether the seller has to approve is known of each lot, not told during the sale. */
  knowsApprovalBeforeSale?: boolean
}

/** What differs about yards. */
interface Yards {
  /** Lists of yards are headed by countries; elsewhere by states. */
  listsYardsByCountry?: boolean
  /** Yards of the business are listed apart from those of its partners. */
  hasPartnerYards?: boolean
  /** There are documents about places outside of the yards. */
  hasSublotDocuments?: boolean
  yardsHaveMailingAddress?: boolean
  /** Their telephone numbers come as their country writes them, not in parts. */
  yardPhonesComeWritten?: boolean
  /** Sales of a yard begin by the clock of its own zone, which is named. */
  namesZoneOfYardSales?: boolean
  /** Key of the manager's title. */
  yardManager?: 'locationDetails.rowTitle.operationalManager' | 'registration.email'
  yardsHaveRegionalManager?: boolean
  /** Questions about a vehicle go to a mailbox of its yard, or to one for all; there is no fax. */
  yardMailboxes?: 'each' | 'shared'
}

/** What differs about finding lots. */
interface Searches {
  /** Vehicles bear a bar code, which can be searched for. */
  hasBarcodes?: boolean
  /** Tyres and parts are found besides. */
  sellsMoreThanVehicles?: boolean
  findsByCategory?: boolean
  /** The oldest year of which there may be a vehicle. */
  firstModelYear?: number
  /** A search begins with the models of next year. */
  beginsWithNextYear?: boolean
  /** Guests save no searches. */
  savesSearchesOfMembersOnly?: boolean
}

/** Who brings a lot to its buyer, and where to. */
interface Deliveries {
  /** Members learn what it costs to have a lot brought to them, and order it. */
  offersDelivery?: boolean
  hideDelOptForVehicleTypes?: string[]
  acceptedIntlVehicles?: string[]
  restrictDocTypesIntl?: string[]
  estimates?: DeliveryEstimateSettings
}

/** What differs about paying for lots. */
interface Invoices {
  /** The checkout explains wire transfers with the American document. */
  hasWireDocument?: boolean
  /** Nothing can be paid in the application: the invoice tells to which account the money goes. */
  paysByTransferAlone?: boolean
  /** Balance, deposits and invoices are paid in the application. */
  hasMemberPayments?: boolean
  /** Each lot has an invoice of its own, and a receipt when it is paid; several are ticked and paid together. */
  hasInvoicePerLot?: boolean
  /** Won lots say nothing of their COE status, whatever `lotswon` allows. */
  hidesCoeStatus?: boolean
  /** A lot is fetched with a PIN. */
  hasGatePassPins?: boolean
}

/**
 * One market of the business. Any field may be missing: sites differ in what they offer, and right after a change of
 * site the app state holds little more than the site's code. A missing flag counts as false, a missing list as empty.
 */
export interface SiteDefinition extends Customs, Memberships, Lots, Sales, Yards, Searches, Deliveries, Invoices {
  siteCode?: SiteCode
  companyCode?: string
  company?: string
  countryCode?: string
  countryName?: string
  sidebarCountryName?: string
  defaultCountryName?: string
  /** Three letters, as bids and address forms use it. */
  defaultCountryCode?: string
  /** Three letters; where the lots lie that do not say it. */
  lotCountry?: string
  territory?: string
  countryGroupCode?: CountryGroupCode
  /** The brand whose application offers this site. */
  parentAppSiteCode?: string
  contentCountryCode?: string
  brandedEmailSiteCode?: string
  auctionClientSiteCode?: string
  applicationId?: string

  defaultLocale?: string
  defaultlanguageCode?: string
  availableLanguages?: LanguageOption[]
  defaultTimeZone?: string
  defaultCurrencyCode?: string
  voiceLocale?: string
  voiceSearchModalName?: string
  defaultphoneAreaCode?: string

  apiHost?: ApiHostName
  /** The oldest services have procedures of their own for this site, and rows and filters in other words. */
  hasBritishProcedures?: boolean
  /**
   * Several countries share a stack of services of its own. It has other forms for its answers, its papers and its
   * invoices, and knows no roles. Everywhere else the fields below tell which services there are.
   */
  isGlobalStack?: boolean
  /** The member-data service keeps accounts and memberships. */
  enableMds?: boolean
  /** The auction service takes bids and offers, and has the member's lists. */
  enableCad?: boolean
  /** The lists of bids and of won lots come in pages. */
  enableMemConnect?: boolean
  /** The newer live auction, on the global stack too. */
  isG2Auction?: boolean
  /** Where the older one has its addresses. */
  auctionTrack?: 'c3' | 'g1'
  /** The whole site is its mobile web page. */
  isWebViewSite?: boolean
  appVersion?: string

  defaultMobileBaseURL?: string
  defaultBaseURL?: string
  /** The web site's name as members read it, without a scheme. */
  payNowUrl?: string
  legalLinks?: ExternalLinkKey[]
  /** The terms to which the notes of a lot refer. */
  memberTerms?: ExternalLinkKey
  memberProtectionPledge?: ExternalLinkKey
  payRegistrationNow?: ExternalLinkKey
  /** Motorcycles and boats before cars: newcomers are greeted by them. */
  sellsLeisureVehicles?: boolean
  homeBannerKey?: `general.home.banner${'' | `.${'wh' | 'ca' | 'in' | 'de' | 'fi' | 'ie' | 'uk' | 'es' | 'mea' | 'vy'}`}`
  /** What the amounts of a live sale are in, and whether a tax comes on top. */
  bidDisclaimerMessage?: 'liveBid_allBidsIn' | 'liveBid_allBidsInNet' | 'liveBid_BidsInNet'
  tutorialsPlaylistId?: string

  defaultVehicleType?: string
  defaultVehicleCodeType?: string
  defaultLocationZipCode?: string
  defaultLocationLatitude?: number
  defaultLocationLongitude?: number
  defaultLocationMiles?: number
  /** Postal code shown for every yard of the site. */
  zipCode?: string
  searchNearBy?: boolean
  zipKeyboardType?: 'numeric'
  isFilterByYard?: boolean
  /** Yards whose lots are shown until the site's own list of yards has loaded. */
  defaultSiteYards?: number[]
  defaultIESiteYards?: number[]
  considerVehicleTypeForModels?: boolean
  recommendedAuctions?: boolean
  recommendedLots?: boolean
  auctionsForYou?: boolean

  enableMakeAnOffer?: boolean
  enableLotRedesign?: boolean
  enablePanoramicView?: boolean
  enableWireTransfer?: boolean
  enableVatDisplay?: boolean
  buildsheets?: boolean
  showKivoAppLotVideo?: boolean
  hideRowLocation?: boolean
  checkForVehicleType?: boolean

  lotdetails?: {
    staticLotDetails?: {
      estRetailValue?: boolean
      conditionReporting?: boolean
      odometer?: boolean
      announcements?: boolean
      ownershipDoc?: boolean
      primaryDamage?: boolean
    }
    staticLotTopview?: { runLights?: boolean }
    lotinfo?: { asIs?: boolean; conditionReporting?: boolean; blackBookValue?: boolean; announcements?: boolean }
    bidding?: { showLicenseRequiredModal?: boolean }
  }
  search?: { listviewrow: { staticRowDetails: { conditionReporting?: boolean } } }
  finder?: { conditionReport?: boolean }
  lotswon?: { showCoe?: boolean }
  paymentHistory?: { showPickupDetails?: boolean }
  lotList?: { showInvoiceLink?: boolean }
}

/** The mere presence of the block makes the phone's image bar compact. */
interface DeliveryEstimateSettings {
  /** Whose postal-code rule and quote service apply. */
  configType?: 'US' | 'UK'
  inputSettings?: { keyboard: 'numeric' | 'default'; inputLength: number }
  enabledForType?: string[]
}

/** What the application holds as its current site: a definition with the link templates. */
export interface SiteRecord extends SiteDefinition {
  externalLinks?: ExternalLinks
}

type Named = 'siteCode' | 'company' | 'companyCode' | 'countryCode' | 'countryName' | 'sidebarCountryName'
  | 'defaultCountryCode' | 'parentAppSiteCode' | 'defaultLocale' | 'defaultlanguageCode' | 'availableLanguages'
  | 'defaultTimeZone' | 'defaultCurrencyCode' | 'defaultBaseURL' | 'defaultMobileBaseURL'

/** A built-in definition: what every site has is there. */
export type BuiltInSite = SiteDefinition & Required<Pick<SiteDefinition, Named>>
