import { commonUtils } from '../../i18n/commonUtils'
import { logFailure } from '../../platform/logFailure'
import { commonApi } from '../../services/commonApi'
import type { DynamicLotDetails } from '../../services/lotBiddingConverter'
import type { LotImage, LotImages, OffsiteInfo, StaticLotDetails } from '../../services/lotDetailsRecords'
import { mcs } from '../../services/mcs'
import { memberApi, VISITOR } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import { SITE_CODES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'
import { appStateStore } from '../../state/appStateStore'
import { loadOffer } from './bidding/loadOffer'

/** What the separate services tell of a lot, each its share. */
export type LotFacts = Partial<
  Omit<StaticLotDetails, keyof DynamicLotDetails> &
    DynamicLotDetails &
    Pick<LotImages, 'interiorImage' | 'exteriorImage'> &
    Omit<OffsiteInfo, 'lotNumber'> & {
      lotLargeImageUrls: LotImage[]
      lotSaleHighlights: { desc: string; notes: string }[]
      isSellerInsuranceCompany: boolean
      autoCheckFlag: unknown
      isCRPurchased: boolean
      isOfferPlaced: boolean
      offerAmt: number
      prop65Warning: boolean | string
      pdfURL: string
      videoUrl: string
    }
>

/** Takes facts as they come; each is laid over those before. */
type AddFacts = (facts: LotFacts) => void

/** A lot does without a fact that cannot be had. */
async function addWhenLoaded(add: AddFacts, what: string, load: Promise<LotFacts | null | undefined | false>) {
  try {
    const facts = await load
    if (facts) add(facts)
  } catch (error) {
    logFailure(`The lot does without its ${what}`, error)
  }
}

/** The eleventh picture of British and Irish yards is not for members. */
function withoutEleventh(pictures: LotImage[], site: SiteDefinition): LotImage[] {
  const isHidden =
    commonUtils.isUKCompany(site) &&
    (site.siteCode === SITE_CODES.QXVLUK || commonUtils.isYardLocatedInIRE(pictures[10]?.yard_number ?? 0))
  return isHidden ? pictures.filter((_, index) => index !== 10) : pictures
}

async function loadPictures(lotNumber: number, site: SiteDefinition): Promise<LotFacts> {
  const { lotImages = [], interiorImage, exteriorImage } = (await searchApi.getLotImages(lotNumber)).data
  const lotLargeImageUrls =
    lotImages.length || site.isGlobalStack
      ? withoutEleventh(lotImages, site)
      : (await commonApi.getSprocLotImages(lotNumber)).data
  return { lotLargeImageUrls, interiorImage, exteriorImage }
}

/** Residents of this state are warned, wherever the lot stands: known by the device's address or by their ZIP code. */
async function isCalifornian(zip: string | undefined): Promise<boolean> {
  const place = await commonApi.getGeoIP().catch(() => undefined)
  if (place?.data.region === 'CA') return true
  if (!zip) return false
  const { data } = await commonApi.getGeoData(zip)
  return data[0]?.stateCode === 'CA'
}

/** What follows from the descriptive record of a lot. */
function loadFollowUps({ lotNumber, lotIconCodes: codes = [], ...lot }: StaticLotDetails, add: AddFacts) {
  const { siteConfig, auth, appData, settings } = appStateStore.getState()
  const lotSaleHighlights = (appData.saleHighLights ?? [])
    .filter(({ code }) => codes.includes(code))
    .map(({ description, notes }) => ({ desc: description, notes }))
  if (lotSaleHighlights.length) add({ lotSaleHighlights })
  if (siteConfig.isGlobalStack) return

  add({ isSellerInsuranceCompany: Boolean(lot.isInsuranceSeller) })
  const history = memberApi.getSprocAutoCheckInfo(lotNumber).then(({ data }) => Boolean(data) && { autoCheckFlag: data })
  void addWhenLoaded(add, 'vehicle history', history)
  if (commonUtils.isUSCompany(siteConfig)) {
    const warning = isCalifornian(settings.userDefaultZipCode).then((isWarned) => isWarned && { prop65Warning: true })
    void addWhenLoaded(add, 'warning', warning)
  }
  if (auth.user?.isAuthenticated) {
    void addWhenLoaded(add, 'condition report', lotDetailsActions.getMemberCRDetails(lotNumber))
    void addWhenLoaded(add, 'offer', loadOffer(lotNumber))
  }
  if (lot.offsiteFlag && !lot.kivoAppUser) {
    void addWhenLoaded(add, 'place', commonApi.getSprocOffsiteSaleInfo(lotNumber).then(({ data }) => data))
  }
  if (codes.includes('ADDL-INFO')) {
    void addWhenLoaded(add, 'notes', commonApi.getSprocAdditionalInfoNotes(lotNumber).then(({ data }) => data))
  }
  if (codes.includes('CR') && commonUtils.isMEAYard(lot.site_code)) {
    const report = mcs.getvehicleTestReport(lotNumber).then(({ data }) => {
      const pdfURL = data?.conditionalReport
      return pdfURL ? { pdfURL } : null
    })
    void addWhenLoaded(add, 'test report', report)
  }
}

/** The tablet's way of loading a lot: many services side by side, in place of the phone's one (`LotDetailsStore`). */
export const lotDetailsActions = {
  /** Tells whether there is such a lot; facts may still come after that. */
  async getLotDetailsInfo(lotNumber: number, add: AddFacts): Promise<boolean> {
    const { siteConfig } = appStateStore.getState()
    void addWhenLoaded(add, 'pictures', loadPictures(lotNumber, siteConfig))
    void addWhenLoaded(add, 'bids', lotDetailsActions.getDynamicLotDetails(lotNumber))
    if (siteConfig.siteCode === SITE_CODES.WRKHUS) {
      const video = searchApi.getSolrLotVideo({ lotNumber }).then(({ data: videoUrl }) => (videoUrl ? { videoUrl } : null))
      void addWhenLoaded(add, 'video', video)
    }
    const { data: lot } = await searchApi.getSolrLotDetails({ lotNumber })
    if (!lot) return false
    add(lot as LotFacts)
    loadFollowUps(lot, add)
    return true
  },

  /** Where the lot stands in its sale, for the member or for a visitor. */
  async getDynamicLotDetails(lotNumber: number): Promise<DynamicLotDetails | null> {
    const { user } = appStateStore.getState().auth
    return (await memberApi.getDynamicLotDetails(user?.memberId ?? VISITOR, lotNumber)).data
  },

  async getMemberCRDetails(lotNumber: number): Promise<Pick<LotFacts, 'isCRPurchased'> | undefined> {
    const { data } = await memberApi.getMemberCRDetails(lotNumber)
    return data && { isCRPurchased: data.isPurchased }
  },
}
