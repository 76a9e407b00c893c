import { commonUtils } from '../i18n/commonUtils'
import { getBuildSettings } from '../site/buildSettings'
import { listOf, type ServiceRow } from './answerRows'
import { pictureAddress } from './pictureAddress'

/** Facts of a live lot that the tables of the sites show. */
export type LotFactName =
  | 'additionalInfo' | 'announcement' | 'bbwaAvgValue' | 'bbwaCleanValue' | 'bbwaROughtValue' | 'bodyStyle' | 'co2emission' | 'color'
  | 'conditionReportGradeApproved' | 'conditionReportGradeOriginal' | 'cubicCapacity' | 'cylinders' | 'dismantlerFlag' | 'docType' | 'drive'
  | 'engine' | 'engineOutput' | 'enginepower' | 'engineUOM' | 'equipment' | 'estRetailValue' | 'euronorm' | 'firstRegistrationDate' | 'fuel'
  | 'gridRow' | 'hasServiceManual' | 'hasSpareTire' | 'has_owner_manual' | 'interiorType' | 'itemType' | 'keys' | 'lotSaleCondition'
  | 'lotSeller' | 'modelDescription' | 'navigation' | 'notes' | 'numberOfKeys' | 'odometer' | 'odometerCode' | 'odometerReadingDesc'
  | 'odometerUOM' | 'physicalYardName' | 'primaryDamage' | 'repairEst' | 'repairValue' | 'retailValue' | 'secondaryDamage' | 'sellerCode'
  | 'sellerName' | 'sellerType' | 'series' | 'specialNotes' | 'subLot' | 'subLotCity' | 'subLotState' | 'taxationPolicy' | 'transmission'
  | 'vat' | 'vin' | 'vrn' | 'yardName' | 'addlInfo'

export interface LiveLotPicture {
  url: string
  /** Empty without a sharper one. */
  hdUrl: string
  thumbnail: string
}

/** A lot of a live sale. */
export interface LiveLotRecord {
  lotNumber: number
  itemNumber?: number
  description: string
  yardName: string
  currencyCode: string
  pictures: readonly LiveLotPicture[]
  highlights: readonly string[]
  runLights: readonly [string, string, string]
  /** Read out to members on request. */
  additionalLotNotes: readonly string[]
  /** The highest bid that was given before the lot is called. */
  currentBid: number
  /** Who gave it. */
  highestPrelimBidder?: number
  /** The member's own maximum, once there is one. */
  maxPrelimBid?: number
  /** One that was sent and not answered yet. */
  sentMaxBid?: number
  isOnApproval: boolean
  hasMinBid: boolean
  minMet: boolean
  facts: Readonly<Partial<Record<LotFactName, string | number | null>>>
}

export interface MaxBid {
  lotNumber: number
  maxPrelimBid: number
  winning: boolean
}

/** What the lots of one answer have in common, and the member's own bids on them. */
interface LotsContext {
  currencyCode: string
  /** Its pictures come with whole addresses; elsewhere many are paths on the host that holds the lot's pictures. */
  isGlobalStack?: boolean
  maxBids?: readonly MaxBid[]
  buyerNumber?: number
}

function picturesOf({ images, thumbnailImages, swiftStackImage }: ServiceRow, isGlobalStack?: boolean): LiveLotPicture[] {
  const { SwiftStackImageHost, ImageHost } = getBuildSettings().imageHosts
  const host = swiftStackImage ? SwiftStackImageHost : ImageHost
  const addressOf = (picture?: string | null) =>
    isGlobalStack || !picture ? pictureAddress(picture) : commonUtils.checkAndPrependHost(host, picture.replace(/^\//, ''))
  return listOf(images).map(({ thumbnailImage, fullsizeImage, highDefinitionImage }, index) => ({
    url: addressOf(fullsizeImage),
    hdUrl: addressOf(highDefinitionImage),
    thumbnail: addressOf(thumbnailImage ?? thumbnailImages?.[index]),
  }))
}

function convertLot(row: ServiceRow, { currencyCode, isGlobalStack }: LotsContext): LiveLotRecord {
  return {
    lotNumber: Number(row.lotNumber),
    itemNumber: row.itemNumber,
    description: row.description ?? '',
    yardName: row.yardName ?? '',
    currencyCode,
    pictures: picturesOf(row, isGlobalStack),
    highlights: listOf(row.lotDetailIconCodes).map(({ code }) => code),
    runLights: [row.runLight ?? '', row.secondaryRunLight ?? '', row.tertiaryRunLight ?? ''],
    additionalLotNotes: row.additionalLotNotes ?? [],
    currentBid: Number(row.currentBid) || 0,
    highestPrelimBidder: Number(row.highestPrelimBidder) || undefined,
    isOnApproval: row.approvalFlag === 'Y',
    hasMinBid: Boolean(row.hasMinBid),
    minMet: Boolean(row.minMet),
    facts: row,
  }
}

export const liveLotConverter = {
  /** The lots of a sale in running order, with the member's own bids entered. */
  convertLots(answer: any, context: LotsContext): LiveLotRecord[] {
    const { maxBids = [], buyerNumber } = context
    const own = new Map(maxBids.map((bid) => [bid.lotNumber, bid]))
    return listOf(answer?.data).map((row) => {
      const lot = convertLot(row, context)
      const bid = own.get(lot.lotNumber)
      if (!bid) return lot
      const highestPrelimBidder = bid.winning ? buyerNumber : lot.highestPrelimBidder === buyerNumber ? undefined : lot.highestPrelimBidder
      return { ...lot, maxPrelimBid: bid.maxPrelimBid, highestPrelimBidder }
    })
  },
}
