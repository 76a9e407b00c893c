/** What a lot is, as the tablet's lot page reads it; each back end fills its own share. */
export interface StaticLotDetails {
  /**
   * The one field that has to be present. Every other may be undefined, so code that reads a
   * record needs a fallback for each value it shows.
   */
  lotNumber: number
  lotDescription?: string
  /**
   * May be a number or text, so convert it before comparing or sorting: 2015 === '2015' is false.
   */
  lotYear?: number | string
  lotMakeCode?: string
  lotMakeDesc?: string
  lotModelDesc?: string
  /** As the index has it. */
  vin?: string
  encryptedVIN?: string
  VRNYearCode?: string
  odometer?: number | string
  odometerReadingDesc?: string
  odometer_uom?: string
  odometerUnit?: string
  estRetailValue?: number
  retailValue?: number
  repairEst?: number
  primaryDamage?: string
  secDamage?: string
  bodyStyle?: string
  color?: string
  engine?: string
  drive?: string
  cylinder?: string
  fuel?: string
  keys?: string
  totalKeys?: number | string
  transmission?: string
  transmission_type?: string
  has_transmission?: string
  has_engine?: string
  navigation?: string
  navigationDisk?: string
  interiorType?: string
  series?: string
  gridRow?: string
  specialNotes?: string
  notes?: string
  announcements?: string
  additionalInfo?: string
  /**
   * One text or several. Check with Array.isArray before looping, since a loop over a plain string
   * runs through its characters.
   */
  highlights?: string | string[]
  lotIconCodes?: string[]
  currencyCode?: string
  currencySymbol?: string
  yardName?: string
  yardNumber?: number
  physicalYardNumber?: number
  yardTwoLetterState?: string
  yardZipCode?: string
  yardCityName?: string
  lotCountry?: string
  latitude?: number
  longitude?: number
  saleYardName?: string
  saleYardNumber?: number
  auction_host_name?: string
  auctionLane?: string
  timeZone?: string
  auctionAssignmentNumber?: number | string
  auctionId?: number | string
  auctionDateType?: string
  auctionTimer?: string
  /**
   * A Date does not survive JSON: once stored or sent as JSON and read back, it is a string. Code
   * that calls Date methods has to check which of the two it holds.
   */
  saleDate?: string | Date
  saleTime?: string | number
  saleDateString?: string
  lastUpdated?: string
  vehicleTypeCode?: string
  vehicleTypeDesc?: string
  blackBookValueAverage?: number
  blackBookValueClean?: number
  blackBookValueRough?: number
  buyTodayBid?: number
  isBuyTodayLot?: boolean
  awardedHighBid?: number
  displayBidAmount?: number
  minBid?: number
  lotStatus?: string
  category?: string
  titleState?: string
  titleDescription?: string
  ownershipDoc?: string
  lotDocument?: string
  saleDocStatus?: string
  document_url?: string
  conditionReporting?: string
  hasOwnerManual?: boolean
  isInsuranceSeller?: boolean
  isLotClosed?: boolean
  isUpcomingLot?: boolean
  isUpcomingLotUnderThreshold?: boolean
  /**
   * As text, even 'N' or 'false' is truthy, so compare the value instead of testing the field
   * bare. The same goes for the other fields typed boolean or string.
   */
  sublotFlag?: boolean | string
  subLotLocation?: string
  offsiteFlag?: boolean | string
  kivoAppUser?: string
  prop65Warning?: boolean | string
  runLights?: string[] | string
  sealedBid?: boolean | string
  sellerName?: string
  sellerNameVy?: string
  sellerNumber?: number
  sellerSourceVy?: string
  sellerType?: string
  sellerTypeVy?: string
  /**
   * `includes` compiles for both forms but differs in meaning: on a string it finds any part of
   * the text, on an array only a whole element.
   */
  site_code?: string | string[]
  /** "Yes" or "No" */
  vattosale?: string
  /** "global.yes" or "global.no" */
  vat?: string
  buildSheetFlag?: boolean
  soldFlag?: boolean
  /** As the service writes the day; below it as members read it. */
  firstRegistration?: string
  firstRegistrationDate?: string
  engineDisplacement?: string
  engineOutput?: string
  engineUOM?: string
  euroNorm?: string
  grossWeight?: string
  co2emission?: string
  airbagsDeployed?: string
  serviceBook?: string
  partnerProductID?: string
  saleTerm?: string
  taxRate?: number
  modelSpecifier?: string
  modelGeneration?: string
  secondTireSet?: string
  equipment?: string
  dismantler?: string
  conditionalRepairDesc?: string
}

/**
 * An empty exterior record is still truthy, so test its `url`, not the record, before showing the
 * series.
 */
export interface LotImages {
  lotImages?: LotImage[]
  interiorImage?: string
  /** An empty record when the lot has no exterior series. */
  exteriorImage?: { url?: string; frameCount?: number }
}

export interface LotImage {
  url: string
  yard_number?: number
  /** A twin in high definition exists. */
  high_res?: boolean
  /**
   * The type does not tie this to `high_res`: the flag can be set while the address is absent, so
   * check the address itself before loading it.
   */
  hdUrl?: string
}

/**
 * All four texts are required, so a source without notes or an icon has to give an empty string.
 */
export interface SaleHighlight {
  code: string
  description: string
  notes: string
  smallIconUrl: string
}

/**
 * Spells the day part of the keys in OffsiteInfo. With the three prefixes it makes 21 of them, for
 * Monday `viewMonday`, `startPrevMonday` and `endPrevMonday`; renaming a day here renames its
 * three keys.
 */
type Weekday = 'Monday' | 'Tuesday' | 'Wednesday' | 'Thursday' | 'Friday' | 'Saturday' | 'Sunday'

/** Where a lot that stands away from the yard can be previewed, with contacts and hours. */
export type OffsiteInfo = {
  /**
   * Required and numeric, whereas the keys below are optional strings. That includes `viewAllowed`
   * and `viewByAppt`, where any text that is not empty counts as true in a bare test.
   */
  lotNumber: number
} & Partial<
  Record<
    | 'vehicleState'
    | 'vehicleAddress1'
    | 'vehicleAddress2'
    | 'vehicleZip1'
    | 'vehicleZip2'
    | 'vehicleCity'
    | 'vehicleAreaCode'
    | 'vehicleContact'
    | 'vehiclePhoneNumber'
    | 'vehicleExtension'
    | 'vehicleName'
    | 'deliveryType'
    | 'viewByAppt'
    | 'viewAllowed'
    | 'locationAddress1'
    | 'locationAddress2'
    | 'locationZip1'
    | 'locationZip2'
    | 'locationState'
    | 'locationName'
    | 'locationORview'
    | 'locationContact'
    | 'locationAreaCode'
    | 'locationPhoneNumber'
    | 'locationExtension'
    | 'locationCountry'
    | 'locationCity'
    | `view${Weekday}`
    | `startPrev${Weekday}`
    | `endPrev${Weekday}`,
    string
  >
>
