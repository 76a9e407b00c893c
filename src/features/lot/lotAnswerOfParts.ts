import { commonUtils } from '../../i18n/commonUtils'
import type { LotAnswer, LotBidState } from '../../lots/lotRecord'
import type { DynamicLotDetails } from '../../services/lotBiddingConverter'
import { statusMapper } from '../../services/statusMapper'
import type { LotParts } from './lotDetailsActions'

type ServiceRecord = NonNullable<LotAnswer['lotDetails']>

/** The word of the first flag that is set. */
const bidStateOf = ({ isSoldLot, isLiveBid, isPrelimBid }: Partial<NonNullable<DynamicLotDetails['bidState']>> = {}): LotBidState | undefined =>
  isSoldLot ? 'SOLDLOT' : isLiveBid ? 'LIVEBID' : isPrelimBid ? 'PRELIMBID' : undefined

/** Where a lot stands in its sale, in the words of the lots service. */
function biddingOfParts(bids: DynamicLotDetails | null): Partial<ServiceRecord> {
  if (!bids) return {}
  const { saleDate: _saleDate, lotStatus: _lotStatus, ...facts } = bids
  const { bidState, bidStatus, saleStatus, myBid, firstBid } = facts
  return {
    ...facts,
    bidState: bidStateOf(bidState),
    bidStatus: statusMapper.bidStatusOf(bidStatus),
    // Visitors of the global stack hear of the sale alone that it is over.
    saleStatus: statusMapper.saleStatusOf(saleStatus) ?? (bidState?.isSoldLot ? 'SOLDLOT' : undefined),
    myBid: Number(myBid) || 0,
    allowStartingBidAmount: facts.allowStartingBidAmount ?? firstBid,
  }
}

/** "1800 cc" as its figure and its unit. */
const figureAndUnit = (text = '') => {
  const [figure, unit] = text.split(' ')
  return [figure, unit] as const
}

const picturesOfParts = ({ lotImages = [], video, interiorImage, exteriorImage }: LotParts['images']): Omit<LotAnswer, 'lotDetails'> => ({
  lotImages: lotImages.map(({ url, hdUrl, high_res }) => ({ url, hdUrl, hasHighResolutionUrl: high_res })),
  lotVideo: { lotVideoUrl: video },
  lotPanoramicImages: { ...(interiorImage && { interiorImage }), ...(exteriorImage?.url && { exteriorImage }) },
})

/** What the separate services tell of a lot, as if the lots service had told it. */
export function lotAnswerOfParts({ details, bids, images }: Omit<LotParts, 'missing'>): LotAnswer {
  const [engineOutput, engineUOM] = figureAndUnit(details.engineOutput)
  const [engineDisplacement, engineDisplacementUOM] = figureAndUnit(details.engineDisplacement)
  const taxed = details.vattosale ?? (details.vat === 'global.yes' ? 'Yes' : 'No')
  const lotDetails = {
    ...details,
    ...biddingOfParts(bids),
    siteCode: commonUtils.isMEAYard(details.site_code) ? 'QXVLMEA' : [details.site_code].flat()[0],
    maskedVIN: details.vin,
    auctionDateType: details.isUpcomingLot ? '' : details.auctionDateType,
    vehicleRegistrationNumber: details.VRNYearCode,
    odometerUOM: details.odometer_uom ?? details.odometerUnit,
    hasEngine: details.has_engine ?? 'Yes',
    hasTransmission: details.has_transmission === 'No' ? 'No' : '',
    transmissionType: details.transmission_type,
    auctionHostName: details.saleYardName,
    auctionHostId: details.saleYardNumber,
    vatTosale: taxed,
    documentURL: details.document_url,
    firstRegistrationDate: details.firstRegistration,
    engineOutput,
    engineUOM,
    engineDisplacement,
    engineDisplacementUOM,
  }
  return {
    // Services disagree on the types of facts that are only shown.
    lotDetails: lotDetails as unknown as ServiceRecord,
    ...picturesOfParts(images),
  }
}
