import { commonUtils } from '../../i18n/commonUtils'
import type { LotRecord } from '../../lots/lotRecord'
import { logFailure } from '../../platform/logFailure'
import { commonApi } from '../../services/commonApi'
import type { DynamicLotDetails } from '../../services/lotBiddingConverter'
import type { LotImage, LotImages, StaticLotDetails } from '../../services/lotDetailsRecords'
import { mcs } from '../../services/mcs'
import { VISITOR } from '../../services/backEnds/backEnd'
import { memberApi } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import type { SiteDefinition } from '../../site/siteDefinition'
import { appStateStore } from '../../state/appStateStore'
import { askLotsService } from './askLotsService'

/** What the separate services tell of a lot, each its share. */
export interface LotParts {
  details: StaticLotDetails
  /** Nothing where no service knows of a sale. */
  bids: DynamicLotDetails | null
  images: LotImages & { video?: string }
  /** What could not be had; the record stands without it. */
  missing: MissingParts
}

export interface MissingParts {
  bids?: boolean
  pictures?: boolean
}

/** Takes facts as they come; each is laid over those before. */
export type AddFacts = (facts: Partial<LotRecord>) => void

/** A lot does without a fact that cannot be had. */
async function addWhenLoaded(add: AddFacts, what: string, load: Promise<Partial<LotRecord> | null | undefined | false>) {
  try {
    const facts = await load
    if (facts) add(facts)
  } catch (error) {
    logFailure(`The lot does without its ${what}`, error)
  }
}

function withoutEleventh(pictures: LotImage[], site: SiteDefinition): LotImage[] {
  const { hidesEleventhPicture: rule } = site
  const isHidden = rule === 'always' || (rule === 'ofIrishYards' && commonUtils.isYardLocatedInIRE(pictures[10]?.yard_number ?? 0))
  return isHidden ? pictures.filter((_, index) => index !== 10) : pictures
}

async function loadVideo(lotNumber: number, site: SiteDefinition): Promise<string | undefined> {
  if (!site.filmsLots && !site.showKivoAppLotVideo) return undefined
  return (await searchApi.getSolrLotVideo({ lotNumber })).data ?? undefined
}

async function loadImages(lotNumber: number): Promise<LotParts['images']> {
  const { siteConfig: site } = appStateStore.getState()
  const [images, video] = await Promise.all([searchApi.getLotImages(lotNumber), loadVideo(lotNumber, site).catch(() => undefined)])
  const { lotImages = [], ...panoramas } = images.data
  const hasImages = lotImages.length > 0 || site.isGlobalStack
  return {
    ...panoramas,
    lotImages: hasImages ? withoutEleventh(lotImages, site) : (await commonApi.getSprocLotImages(lotNumber)).data,
    video,
  }
}

/** Residents of this state are warned, wherever the lot stands: known by the device's address or by their ZIP code. */
async function isCalifornian(zip: string | undefined): Promise<boolean> {
  const place = await commonApi.getGeoIP().catch(() => undefined)
  if (place?.data?.region === 'CA') return true
  if (!zip) return false
  const { data } = await commonApi.getGeoData(zip)
  return data[0]?.stateCode === 'CA'
}

/** What follows from the descriptive record of a lot. */
function loadFollowUps({ lotNumber, lotIconCodes: codes = [], ...lot }: StaticLotDetails, add: AddFacts) {
  const { siteConfig, auth, settings } = appStateStore.getState()
  if (siteConfig.isGlobalStack) return

  if (siteConfig.warnsCalifornians) {
    const warning = isCalifornian(settings.userDefaultZipCode).then((isWarned) => isWarned && { prop65Warning: true })
    void addWhenLoaded(add, 'warning', warning)
  }
  if (auth.user?.isAuthenticated) {
    const history = memberApi.getSprocAutoCheckInfo(lotNumber).then(({ data }) => Boolean(data) && { autoCheckFlag: true })
    void addWhenLoaded(add, 'vehicle history', history)
    const report = memberApi.getMemberCRDetails(lotNumber).then(({ data }) => data && { hasPurchasedConditionReport: data.isPurchased })
    void addWhenLoaded(add, 'condition report', report)
  }
  if (lot.offsiteFlag && !lot.kivoAppUser) {
    const place = commonApi.getSprocOffsiteSaleInfo(lotNumber).then(({ data }) => data && { offsiteLotDetails: data })
    void addWhenLoaded(add, 'place', place)
  }
  if (codes.includes('ADDL-INFO')) {
    const notes = commonApi.getSprocAdditionalInfoNotes(lotNumber).then(({ data }) => data && { additionalNotes: data.lotAdditionalNotes })
    void addWhenLoaded(add, 'notes', notes)
  }
  if (codes.includes('CR') && commonUtils.isMEAYard(lot.site_code)) {
    const report = mcs.getvehicleTestReport(lotNumber).then(({ data }) => data?.conditionalReport ? { testReportURL: data.conditionalReport } : undefined)
    void addWhenLoaded(add, 'test report', report)
  }
}

/** The bidding service of the global stack keeps to itself what the seller wants, and what is due. */
const isForMemberToSettle = ({ bidStatus, isLotPendingPayment }: DynamicLotDetails) =>
  isLotPendingPayment || bidStatus?.awaitingSellerResponse || bidStatus?.sellerCountered || bidStatus?.sellerDeclined

/** The tablet's way of asking for a lot: many services side by side, in place of the phone's one. */
export const lotDetailsActions = {
  /** Nothing when there is no such lot; further facts may still come after that. */
  async getLotDetailsInfo(lotNumber: number, add: AddFacts): Promise<LotParts | undefined> {
    const missing: MissingParts = {}
    const [details, bids, images] = await Promise.all([
      searchApi.getSolrLotDetails({ lotNumber }).then(({ data }) => data),
      lotDetailsActions.getDynamicLotDetails(lotNumber).catch((error) => {
        logFailure('The lot does without its bids', error)
        missing.bids = true
        return null
      }),
      lotDetailsActions.getLotImages(lotNumber, missing),
    ])
    if (!details) return undefined
    loadFollowUps(details, add)
    return { details, bids, images, missing }
  },

  /** Notes among what is missing whether they could be had. */
  async getLotImages(lotNumber: number, missing: MissingParts): Promise<LotParts['images']> {
    try {
      return await loadImages(lotNumber)
    } catch (error) {
      logFailure('The lot does without its pictures', error)
      missing.pictures = true
      return {}
    }
  },

  /** Where the lot stands in its sale, for the member or for a visitor. */
  async getDynamicLotDetails(lotNumber: number): Promise<DynamicLotDetails | null> {
    const { auth, siteConfig } = appStateStore.getState()
    const { data: bids } = await memberApi.getDynamicLotDetails(auth.user?.memberId ?? VISITOR, lotNumber)
    if (!bids || !siteConfig.isGlobalStack || !isForMemberToSettle(bids)) return bids
    const { sellerMinimum, currentAmountDue } = (await askLotsService(lotNumber))?.lotDetails ?? {}
    return { ...bids, sellerMinimum, currentAmountDue }
  },
}
