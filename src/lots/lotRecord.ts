import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import { currencyCodes } from '../i18n/money'
import { decryptVehicleNumber } from '../services/decryptVehicleNumber'
import { odometerUnit, vehicleName } from '../services/lotDetailsConverter'
import type { SaleHighlight } from '../services/lotDetailsRecords'
import type { AuthUser } from '../services/memberRecords'
import { statusMapper, type LotBidStatus, type LotSaleStatus } from '../services/statusMapper'
import type { SiteDefinition } from '../site/siteDefinition'
import { readsWholeNumber, vehicleNumber } from './vehicleNumber'

export type LotBidState = 'PRELIMBID' | 'LIVEBID' | 'SOLDLOT'

/** What the lots service tells of a lot. Sites differ in what they know. */
interface LotServiceRecord {
  lotNumber: number
  siteCode?: string
  lotCountry?: string
  yardNumber?: number
  physicalYardNumber?: number
  yardName?: string
  yardCityName?: string
  yardZipCode?: string
  yardTwoLetterState?: string
  auctionHostId?: number
  auctionHostName?: string
  auctionId?: number | string
  auctionLane?: string
  auctionAssignmentNumber?: number | string
  gridRow?: string
  latitude?: number
  longitude?: number
  sublotFlag?: boolean
  subLotLocation?: string
  offsiteFlag?: boolean
  offsiteLotDetails?: Record<string, any>
  offsiteOwnerDetails?: { ownerVehicleCity?: string; ownerVehicleZipcode?: string }

  lotDescription?: string
  lotYear?: number | string
  lotMakeCode?: string
  lotMakeDesc?: string
  lotModelDesc?: string
  series?: string
  modelSpecifier?: string
  vehicleTypeCode?: string
  vehicleTypeDesc?: string
  category?: string
  lotStage?: number
  maskedVIN?: string
  encryptedVIN?: string
  vehicleRegistrationNumber?: string
  encryptedVehicleRegistrationNumber?: string
  buildSheetFlag?: boolean
  lotDocument?: string
  saleDocStatus?: string
  titleState?: string
  titleDescription?: string
  firstRegistrationDate?: string
  bodyStyle?: string
  color?: string
  engine?: string
  hasEngine?: string
  engineOutput?: number | string
  engineUOM?: string
  engineDisplacement?: number | string
  engineDisplacementUOM?: string
  transmission?: string
  transmissionType?: string
  hasTransmission?: string
  drive?: string
  cylinder?: string
  fuel?: string
  euroNorm?: string
  co2emission?: string
  interiorType?: string
  navigation?: string
  keys?: string
  totalKeys?: number | string
  odometer?: number | string
  odometerUOM?: string
  odometerReadingDesc?: string
  primaryDamage?: string
  secDamage?: string
  estRetailValue?: number
  repairEst?: number
  conditionReporting?: string
  blackBookValueClean?: number
  blackBookValueAverage?: number
  blackBookValueRough?: number
  runLights?: string[] | string
  airbagsDeployed?: number | string
  serviceBook?: boolean
  hasOwnerManual?: boolean
  secondTireSet?: boolean
  dismantler?: boolean
  equipment?: string
  taxRate?: string
  saleTerm?: string
  conditionalRepairDesc?: string
  vatTosale?: string
  notes?: string
  additionalInfo?: string
  additionalNotes?: { NOTE?: string }[]
  announcements?: string
  lastUpdated?: string
  documentURL?: string
  testReportURL?: string
  autoCheckFlag?: boolean
  hasPurchasedConditionReport?: boolean
  showJapanSaleDisclaimer?: boolean
  prop65Warning?: boolean
  isQarvelSelectLot?: boolean
  lotIconCodes?: string[]
  /** Highlight codes of the global stack. */
  highlights?: string[]

  saleDate?: string
  timeZone?: string
  auctionDateType?: string
  currencyCode?: string
  saleStatus?: LotSaleStatus
  bidState?: LotBidState
  bidStatus?: LotBidStatus
  soldFlag?: boolean
  currentBid?: number
  displayBidAmount?: number
  bidIncrement?: number
  myBid?: number
  isBuyerHighBiddder?: boolean
  isBuyerOutBid?: boolean
  allowStartingBidAmount?: boolean
  isStartingBid?: boolean
  startingBidAmount?: number
  isSealedBid?: boolean
  autoCheckIncBid?: number
  isBuyTodayLot?: boolean
  buyTodayBid?: number
  isMakeAnOfferLot?: boolean
  sellerMinimum?: number
  isCounterBidViewEnabled?: boolean
  isLotOwner?: boolean
  isLotPendingPayment?: boolean
  currentAmountDue?: number

  /** Set when the lot was listed through the seller programme. */
  kivoAppUser?: string
  isInsuranceSeller?: boolean
  sellerName?: string
  sellerNameVy?: string
  sellerSourceVy?: string
  sellerNumber?: string
  sellerType?: string
}

/** The open lot of the phone's lot page. */
export interface LotRecord extends LotServiceRecord {
  /** The sale's local date and time; empty for a classic lot without a sale. */
  saleDateString?: string
  /** Time left to the sale, such as "2d 3h 4m". */
  auctionTimer?: string
  lotSaleHighlights?: { desc: string; notes: string }[]
  /** The whole number for members, else masked. */
  vin?: string
  /** The whole number where the lot has build sheets, else empty. */
  conditionalVIN?: string
  currencySymbol?: string
  saleStatusDesc?: string
  /** A translation key. */
  bidStatusDesc?: string
  ownershipDoc?: string
  /** As a live sale words them. */
  ownerManual?: string
  specialNotes?: string
  /** The member's own offer, once it has been asked for. */
  isOfferPlaced?: boolean
  offerAmt?: number
  /** The member may bid on it, as far as it has been asked for. */
  isMemberEligible?: boolean
}

export interface LotPicture {
  url: string
  hdUrl?: string
  hasHighResolutionUrl?: boolean
  hasVideo?: boolean
}

/** Answer of the lots service for one lot. */
export interface LotAnswer {
  lotDetails?: LotServiceRecord
  lotImages?: LotPicture[]
  lotVideo?: { lotVideoUrl?: string }
  lotPanoramicImages?: { interiorImage?: string; exteriorImage?: { url?: string; frameCount?: number } }
}

interface Viewer {
  site: SiteDefinition
  /** Signed out, an empty record. */
  member: AuthUser
  /** All highlights of the site. */
  saleHighlights: readonly SaleHighlight[]
}

const bidStatusKey = (status: string | undefined) => statusMapper.getCADBidStatusDesc(status?.toUpperCase())

export function highlightsOf(codes: readonly string[] | undefined, all: readonly SaleHighlight[]) {
  if (!codes?.length || !all.length) return undefined
  return all
    .filter(({ code }) => codes.includes(code))
    .map(({ description, notes }) => ({ desc: description, notes }))
}

function gsSaleStatusText({ saleStatus, bidStatus }: LotServiceRecord): string | undefined {
  switch (saleStatus) {
    case 'PURESALE':
      return i18n.translate('gsSaleStatus.3')
    case 'MINIMUMBID':
      return i18n.translate('gsSaleStatus.2')
    case 'SOLDLOT':
      return i18n.translate(bidStatus === 'PAYMENT DUE' ? 'bidStatus.G' : 'bidStatus.N')
    case 'ONAPPROVAL':
      return i18n.translate('saleStatus.3')
    default:
      return undefined
  }
}

/** California wants the warning on every lot that stands there, and on all that its residents look at; others may carry it as well. */
const needsProp65Warning = ({ prop65Warning, yardTwoLetterState }: LotServiceRecord, { site, member }: Viewer) =>
  Boolean(prop65Warning || yardTwoLetterState === 'CA' || (site.warnsCalifornians && member.details?.physicalState === 'CA'))

function classicLot(lot: LotServiceRecord, viewer: Viewer): LotRecord {
  const { saleHighlights } = viewer
  const { titleState, titleDescription } = lot
  return {
    ...lot,
    yardName: statusMapper.getYardAbbr(lot.yardNumber, lot.yardName ?? ''),
    saleDateString: lot.auctionDateType ? dateTimeUtils.getLocalDateTimeByFormat(lot.timeZone, lot.saleDate) : '',
    odometerUOM: odometerUnit(lot.currencyCode),
    lastUpdated: dateTimeUtils.getLocalDateTimeByFormat('', lot.lastUpdated) || lot.lastUpdated,
    lotSaleHighlights: highlightsOf(lot.lotIconCodes, saleHighlights),
    vehicleRegistrationNumber: readsWholeNumber(viewer)
      ? decryptVehicleNumber(lot.encryptedVehicleRegistrationNumber, lot.vehicleRegistrationNumber ?? '')
      : lot.vehicleRegistrationNumber,
    vin: vehicleNumber(lot.maskedVIN, lot.encryptedVIN, viewer, Boolean(lot.auctionDateType)),
    conditionalVIN: lot.buildSheetFlag ? decryptVehicleNumber(lot.encryptedVIN, lot.maskedVIN ?? '') : '',
    currencySymbol: currencyCodes(lot.currencyCode),
    saleStatusDesc: statusMapper.getCADSaleStatusDesc(lot.saleStatus, lot.isBuyerHighBiddder),
    bidStatusDesc: bidStatusKey(lot.bidStatus),
    auctionTimer: dateTimeUtils.getTimerFromUTCDate(lot.timeZone, lot.saleDate),
    ownershipDoc: titleState && titleDescription ? `${titleState} - ${i18n.trServiceData(titleDescription)}` : 'N/A',
    hasOwnerManual: Boolean(lot.hasOwnerManual),
    prop65Warning: needsProp65Warning(lot, viewer),
  }
}

function globalStackLot(lot: LotServiceRecord, viewer: Viewer): LotRecord {
  const { site, saleHighlights } = viewer
  return {
    ...lot,
    saleDateString: lot.saleDate
      ? dateTimeUtils.getLocalDateTimeByFormat(lot.timeZone, lot.saleDate)
      : i18n.translate('global.future'),
    lotSaleHighlights: highlightsOf(lot.highlights, saleHighlights),
    vin: vehicleNumber(lot.maskedVIN, lot.encryptedVIN, viewer),
    conditionalVIN: site.buildsheets ? decryptVehicleNumber(lot.encryptedVIN, lot.maskedVIN ?? '') : '',
    dismantler: Boolean(lot.dismantler),
    secondTireSet: Boolean(lot.secondTireSet),
    currencySymbol: currencyCodes(lot.currencyCode),
    saleStatusDesc: gsSaleStatusText(lot),
    bidStatusDesc: bidStatusKey(lot.bidStatus),
    auctionTimer: dateTimeUtils.getTimerFromUTCDate(lot.timeZone, lot.saleDate),
    lotDescription: vehicleName(lot.lotYear, lot.lotMakeDesc, lot.lotModelDesc, lot.lotDescription),
    lotDocument: i18n.trServiceData(lot.lotDocument ?? ''),
    firstRegistrationDate: dateTimeUtils.getLocalDateByFormat('', lot.firstRegistrationDate),
    // The bids of this stack name a maximum alone.
    allowStartingBidAmount: false,
  }
}

/** After a sign-out that did not reach the service, it still answers to the last member. */
const withoutMember = ({
  myBid: _maximum,
  isBuyerHighBiddder: _highest,
  isBuyerOutBid: _outbid,
  isLotOwner: _owner,
  isLotPendingPayment: _unpaid,
  currentAmountDue: _due,
  isCounterBidViewEnabled: _countered,
  hasPurchasedConditionReport: _report,
  ...lot
}: LotServiceRecord): LotServiceRecord => ({ ...lot, bidStatus: 'NEVERBID' })

/** Lays what the viewer of a lot reads over what the service tells; nothing without a lot. */
export function lotRecord(answer: LotAnswer | undefined, viewer: Viewer): LotRecord | undefined {
  if (!answer?.lotDetails) return undefined
  const lot = viewer.member.isAuthenticated ? answer.lotDetails : withoutMember(answer.lotDetails)
  return viewer.site.isGlobalStack ? globalStackLot(lot, viewer) : classicLot(lot, viewer)
}

/** The lot's pictures with its video behind them; a video alone is not shown. */
export function lotsImageMapper(answer: LotAnswer | undefined): LotPicture[] {
  const pictures = answer?.lotImages ?? []
  const video = answer?.lotVideo?.lotVideoUrl
  return video && pictures.length ? [...pictures, { hasVideo: true, url: video }] : pictures
}
