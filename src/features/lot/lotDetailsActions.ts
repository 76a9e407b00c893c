import { commonUtils } from '../../i18n/commonUtils'
import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import { commonApi } from '../../services/commonApi'
import { lotBiddingConverter, type DeliveryEstimate, type DynamicLotDetails } from '../../services/lotBiddingConverter'
import { lotDetailsConverter } from '../../services/lotDetailsConverter'
import type { LotImage, StaticLotDetails } from '../../services/lotDetailsRecords'
import { mcs } from '../../services/mcs'
import { memberApi } from '../../services/memberApi'
import { searchApi } from '../../services/searchApi'
import { SITE_CODES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { AppDispatch, AppState, DeferredAction } from '../../state/appState'
import { errorActions } from '../../state/messages/errorActions'
import { createRequestTickets } from '../../state/requestTickets'
import { loadOffer } from './bidding/loadOffer'
import { updateBidsinAllResults } from './bidding/updateBidsinAllResults'
import { lotDetailsStore } from './lotDetailsStore'

/** The services' number for somebody who is not signed in. */
const VISITOR = 1

const memberNumber = ({ auth }: AppState) => auth.user?.memberId ?? VISITOR

const estimateTickets = createRequestTickets()

/** Adds a fact to the open lot, which does without it when it cannot be had. The state drops it for any other lot. */
async function addFact(dispatch: AppDispatch, type: string, lotNumber: number, load: Promise<object | null | undefined>) {
  try {
    const fact = await load
    if (fact) dispatch({ type, response: { ...fact, lotNumber } })
  } catch (error) {
    logFailure(type, error)
  }
}

/** The eleventh picture of British and Irish yards is not for members. */
function withoutEleventh(pictures: LotImage[], site: SiteDefinition): LotImage[] {
  const isHidden =
    commonUtils.isUKCompany(site) &&
    (site.siteCode === SITE_CODES.QXVLUK || commonUtils.isYardLocatedInIRE(pictures[10]?.yard_number ?? 0))
  return isHidden ? pictures.filter((_, index) => index !== 10) : pictures
}

const getLotImages =
  (lotNumber: number): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { siteConfig } = getState()
    try {
      const { data } = await searchApi.getLotImages(lotNumber)
      const { lotImages = [], interiorImage, exteriorImage } = lotDetailsConverter.convertLotImages(data)
      const imageUrls =
        lotImages.length || siteConfig.isGlobalStack
          ? withoutEleventh(lotImages, siteConfig)
          : lotDetailsConverter.convertSprocLotImages((await commonApi.getSprocLotImages(lotNumber)).data)
      if (imageUrls.length) dispatch({ type: ACTION_TYPES.LOAD_LOT_IMAGES, response: { imageUrls, lotNumber } })
      if (interiorImage || exteriorImage) {
        dispatch({ type: ACTION_TYPES.LOAD_PANORAMIC_IMAGES, response: { interiorImage, exteriorImage, lotNumber } })
      }
    } catch (error) {
      dispatch(errorActions.handleError(error, 'Error occurred while retrieving images.'))
    }
  }

/** Residents of this state are warned, wherever the lot stands: known by the device's address or by their ZIP code. */
const warnCalifornians =
  (lotNumber: number): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const warn = (data: object) =>
      dispatch({ type: ACTION_TYPES.LOAD_PROP_65_DETAILS, response: { data, lotNumber } })
    try {
      const { data } = await commonApi.getGeoIP()
      if (data.region === 'CA') return void warn(data)
    } catch (error) {
      logFailure('The address does not tell the place', error)
    }
    const zip = getState().settings.userDefaultZipCode
    if (!zip) return
    try {
      const { data } = await commonApi.getGeoData(zip)
      if (data[0]) warn(data[0])
    } catch (error) {
      dispatch(errorActions.handleError(error, i18n.translate('global.noCoords')))
    }
  }

/** What follows from the descriptive record of a lot. */
const loadFollowUps =
  (lot: StaticLotDetails): DeferredAction =>
  (dispatch, getState) => {
    const { siteConfig, auth, appData } = getState()
    const { lotNumber, lotIconCodes: codes = [] } = lot
    const { LOAD_LOT_ADDITIONAL_DETAILS, LOAD_OFFSITE_DETAILS, LOAD_ADDITIONALINFO_NOTES, LOAD_CONDITIONAL_REPORT } = ACTION_TYPES

    const lotSaleHighlights = (appData.saleHighLights ?? [])
      .filter(({ code }) => codes.includes(code))
      .map(({ description, notes }) => ({ desc: description, notes }))
    if (lotSaleHighlights.length) {
      dispatch({ type: LOAD_LOT_ADDITIONAL_DETAILS, response: { lotSaleHighlights, lotNumber } })
    }
    if (siteConfig.isGlobalStack) return

    const isSellerInsuranceCompany = Boolean(lot.isInsuranceSeller)
    dispatch({ type: LOAD_LOT_ADDITIONAL_DETAILS, response: { isSellerInsuranceCompany, lotNumber } })

    const autoCheck = memberApi.getSprocAutoCheckInfo(lotNumber).then(({ data }) => data && { autoCheckFlag: data })
    void addFact(dispatch, LOAD_LOT_ADDITIONAL_DETAILS, lotNumber, autoCheck)
    if (commonUtils.isUSCompany(siteConfig)) void dispatch(warnCalifornians(lotNumber))
    if (auth.user?.isAuthenticated) {
      void dispatch(lotDetailsActions.getMemberCRDetails(lotNumber))
      void dispatch(lotDetailsActions.getOfferForLot(lotNumber))
    }
    if (lot.offsiteFlag && !lot.kivoAppUser) {
      const place = commonApi
        .getSprocOffsiteSaleInfo(lotNumber)
        .then(({ data }) => lotDetailsConverter.convertSprocOffsiteInfo(data, lotNumber))
      void addFact(dispatch, LOAD_OFFSITE_DETAILS, lotNumber, place)
    }
    if (codes.includes('ADDL-INFO')) {
      const notes = commonApi
        .getSprocAdditionalInfoNotes(lotNumber)
        .then(({ data }) => lotDetailsConverter.convertSprocLotAdditionalInfoNotes(data, lotNumber))
      void addFact(dispatch, LOAD_ADDITIONALINFO_NOTES, lotNumber, notes)
    }
    if (codes.includes('CR') && commonUtils.isMEAYard(lot.site_code)) {
      const report = mcs.getvehicleTestReport(lotNumber).then(({ data }) => {
        const pdfURL = lotDetailsConverter.convertSolrTestReport(data)
        return pdfURL ? { pdfURL } : null
      })
      void addFact(dispatch, LOAD_CONDITIONAL_REPORT, lotNumber, report)
    }
  }

const getStaticLotDetails =
  (lotNumber: number): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { siteConfig } = getState()
    try {
      const { data } = await searchApi.getSolrLotDetails({ lotNumber })
      const lot = siteConfig.isGlobalStack
        ? lotDetailsConverter._getGsStaticSolrLotDetails(data, siteConfig)
        : lotDetailsConverter.convertSolrLotDetails(data, siteConfig)
      if (lot) {
        dispatch({ type: ACTION_TYPES.LOAD_STATIC_LOT_DETAILS, response: lot })
        dispatch(loadFollowUps(lot))
        return
      }
    } catch (error) {
      logFailure('A lot could not be read', error)
    }
    dispatch({ type: ACTION_TYPES.SET_LOT_NOT_FOUND, response: { lotNumber } })
  }

/** Where the lot stands in its sale, for the member or for a visitor; each back end tells it in its own way. */
async function loadBidding(lotNumber: number, state: AppState): Promise<DynamicLotDetails | null> {
  const { siteConfig, auth } = state
  if (siteConfig.isGlobalStack && !auth.user?.isAuthenticated) {
    const { data } = await searchApi.getSolrPublicBidInfoDetails({ lotNumber })
    return lotBiddingConverter.getGsDynamicLotDetails(data, siteConfig)
  }
  const { data } = await memberApi.getDynamicLotDetails(memberNumber(state), lotNumber)
  return siteConfig.isGlobalStack
    ? lotBiddingConverter.GsDynamicLotDetails(data)
    : lotBiddingConverter.convertCADDynamicLotDetails(data)
}

/**
 * Loads what the lot pages show. A tablet's open lot lives in the application state, which drops answers for any other
 * lot; a phone's in `LotDetailsStore`, which loads it by itself and uses only the last few of these.
 */
export const lotDetailsActions = {
  /** Opens a lot on a tablet. The requests run side by side. */
  getLotDetailsInfo:
    (lotNumber: number, reloadInLists = false): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      dispatch({ type: ACTION_TYPES.SET_LOADING_LOT_DETAILS })
      dispatch({ type: ACTION_TYPES.SET_CURRENT_LOT, response: lotNumber })
      const loads = [
        dispatch(getLotImages(lotNumber)),
        dispatch(getStaticLotDetails(lotNumber)),
        dispatch(lotDetailsActions.getDynamicLotDetails(lotNumber, reloadInLists)),
      ]
      if (getState().siteConfig.siteCode === SITE_CODES.WRKHUS) {
        const video = searchApi.getSolrLotVideo({ lotNumber }).then(({ data }) => {
          const videoUrl = lotDetailsConverter.convertSolrLotVideoResponse(data)
          return videoUrl ? { videoUrl } : null
        })
        loads.push(addFact(dispatch, ACTION_TYPES.LOAD_LOT_ADDITIONAL_DETAILS, lotNumber, video))
      }
      await Promise.all(loads)
    },

  getDynamicLotDetails:
    (lotNumber: number, reloadInLists = false): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      dispatch({ type: ACTION_TYPES.SET_BID_LOADING, response: true })
      try {
        const bidding = await loadBidding(lotNumber, getState())
        if (bidding) {
          dispatch({ type: ACTION_TYPES.LOAD_DYNAMIC_LOTDETAILS, response: { ...bidding, lotNumber } })
          if (reloadInLists) dispatch(updateBidsinAllResults(lotNumber, bidding))
        }
      } catch (error) {
        dispatch(errorActions.handleError(error, 'Error occurred while retrieving current bid.'))
      }
      // The lot that has been opened meanwhile waits for its own answer.
      if (getState().lotDetails.currentLot === lotNumber) dispatch({ type: ACTION_TYPES.SET_BID_LOADING, response: false })
    },

  getMemberCRDetails:
    (lotNumber: number): DeferredAction<Promise<void>> =>
    (dispatch) => {
      const report = memberApi.getMemberCRDetails(lotNumber).then(({ data }) => data && { isCRPurchased: data.isPurchased })
      return addFact(dispatch, ACTION_TYPES.LOAD_LOT_ADDITIONAL_DETAILS, lotNumber, report)
    },

  getOfferForLot:
    (lotNumber: number): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      dispatch({ type: ACTION_TYPES.SET_MAKE_AN_OFFER_LOT, response: await loadOffer(lotNumber) })
    },

  removeLastItemFromWatch: () => ({ type: ACTION_TYPES.REMOVE_LAST_ITEM_FROM_WATCH }),

  updateBidsinAllResults,

  /** Prices the way of the open lot to a ZIP code or a British postcode. */
  getDeliveryEstimate:
    (code: string, lotNumber: number, yardNumber = 1, changeAddress?: boolean): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      const isNewest = estimateTickets.take()
      const isBritish = getState().siteConfig.estimates?.configType === 'UK'
      // The quote service knows the first half of a postcode.
      const zip = isBritish && code.length >= 5 ? i18n.formatZipCodeUK(code) : code
      dispatch({ type: ACTION_TYPES.CLEAR_LOT_DELIVERY_ESTIMATE })
      const ask = (): Promise<{ data?: unknown } | undefined> =>
        isBritish
          ? memberApi.getDeliveryQuoteUK(zip, lotNumber, yardNumber, changeAddress)
          : mcs.getLotDeliveryEstimate(zip, lotNumber, yardNumber)
      const converted = await ask()
        .then((answer) => lotBiddingConverter.convertDeliveryEstimates(answer?.data, zip))
        .catch((error) => logFailure('The delivery estimate could not be read', error))
      if (!isNewest()) return
      const failure: DeliveryEstimate = { estimates: { inputZip: zip, errorObject: 'global.requestFailed' } }
      const { estimates } = converted ?? failure
      const response = { estimates: { ...estimates, isLoading: false } }
      lotDetailsStore.setLotDetails({ lotNumber, ...response })
      dispatch({ type: ACTION_TYPES.GET_LOT_DELIVERY_ESTIMATE, response, zip, yardNumber })
    },

  /** All highlights that lots of the site can have, with their explanations. */
  getAllSaleHighlights: (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
    const { isGlobalStack, company } = getState().siteConfig
    try {
      const highlights = isGlobalStack
        ? lotDetailsConverter.convertGSSaleHighLights((await searchApi.getHighLightIcons()).data)
        : lotDetailsConverter.convertSaleHighLights((await memberApi.getAllIcons(company)).data)
      lotDetailsStore.setSaleHighlights(highlights ?? [])
      dispatch({ type: ACTION_TYPES.LOAD_SALE_HIGHLIGHTS, response: highlights ?? [] })
    } catch (error) {
      logFailure('The sale highlights could not be read', error)
    }
  },

  /** Address of the lot's condition report, "NO_VADOZEDAZ" for a lot without one, nothing after a failure. */
  getConditionReport:
    (lotNumber: number, reportsErrors = false): DeferredAction<Promise<string | undefined>> =>
    async (dispatch) => {
      try {
        const { data } = await mcs.getCRGradeReport(lotNumber)
        const address: string = data?.conditionalReport ?? ''
        return /^https?:\/\//i.test(address) ? address : 'NO_VADOZEDAZ'
      } catch (error) {
        if (reportsErrors) {
          dispatch(errorActions.handleError(error, 'Error occurred while retrieving VadoZedaz Report.'))
        }
        return undefined
      }
    },
}
