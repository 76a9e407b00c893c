import type { TextKey } from '../../../i18n/textKey'
import { commonApi, type PrelimBidLimits } from '../../../services/commonApi'
import type { HttpFailure } from '../../../services/httpClient'
import { isOutage } from '../../../services/isOutage'
import { liveLotConverter, type MaxBid } from '../../../services/liveLotConverter'
import { liveSaleConverter, type LaneOpener, type LiveSaleSummary } from '../../../services/liveSaleConverter'
import { refusalOf } from '../../../services/refusal'
import { apiHost } from '../../../services/serviceSite'
import { getBuildSettings } from '../../../site/buildSettings'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { wholeLimits } from '../sale/applyPrebid'
import type { BidIncrementData } from '../sale/liveBidSteps'
import { openSale, type SaleState } from '../sale/saleState'
import { liveRealms } from './liveRealms'

/** Who takes part, as the live auction knows him. Kept in memory alone, and never logged. */
export interface AuctionBuyer {
  buyerNumber?: number
  buyerToken?: string
  sessionBuyerToken?: string
  auctionToken?: string
  /** A member whose account may only watch. */
  isInactive?: boolean
}

export interface Lane {
  summary: LiveSaleSummary
  buyer: AuctionBuyer
  sale: SaleState
  realms: readonly string[]
  /** Key of the text that says what keeps the member out. */
  refusal?: TextKey
  /** Seconds until the bidding starts, where the sale tells. */
  countDownTime?: number
}

/** The lane has no sale now. */
export class NotRunning extends Error {}

/** There is a sale, but no way in just now. */
export class NotJoined extends Error {}

interface Tokens {
  buyer: AuctionBuyer
  limits?: PrelimBidLimits
}

async function readTokens(memberId: number | undefined, { isGlobalStack }: SiteDefinition): Promise<Tokens> {
  if (!memberId && !isGlobalStack) return { buyer: {} }
  const buyerToken = memberId ? await commonApi.getBuyerToken(memberId) : undefined
  // Nobody becomes a guest because a service has no token for him.
  if (memberId && !buyerToken) throw new Error('The live auction has no token for the member')
  const { data } = await commonApi.getG2Login(memberId ? { userNumber: memberId } : {}, buyerToken)
  const [number = '', token = ''] = String(data.data.buyerNumber).split('-')
  const { sessionBuyerToken, prelimBidLimits, buyer } = (await commonApi.getG2LoginWithToken(number, token)).data.data
  return {
    buyer: {
      buyerToken, sessionBuyerToken, buyerNumber: (memberId && Number(buyer?.buyerNumber)) || undefined,
      isInactive: Boolean(memberId) && sessionBuyerToken === 'GUEST',
    },
    limits: wholeLimits(prelimBidLimits),
  }
}

async function readIncrements(): Promise<(summary: LiveSaleSummary) => BidIncrementData> {
  const { bidIncrements, bidIncrementsByCountry } = (await commonApi.liveBidIncrementModel()).data.data
  return ({ country = '' }) => {
    const rows = bidIncrementsByCountry?.[country] ?? bidIncrements ?? []
    return { priceLimit: rows.map(({ highPrice }) => Number(highPrice)), bidIncrement: rows.map(({ incrementAmount }) => Number(incrementAmount)) }
  }
}

/** Who owes them is signed out. */
export const FEES_DUE = 'global.registrationFee'
export const TERMS_OPEN = 'global.termsAndConditions'

/** What keeps a member out of a sale, in the service's words and in ours. */
const REFUSALS: Record<string, TextKey | undefined> = {
  REGISTRATION_FEE: FEES_DUE,
  TERMS_AND_CONDITIONS: TERMS_OPEN,
  MEMBER_MISSING_EMAIL: 'global.missingEmail',
}

const isRefused = (failure: HttpFailure) => (failure.status ?? 0) >= 400 && !isOutage(failure)

/** A refusal stands; anything else may be a moment's bad luck. */
const withSecondTry = <Answer>(ask: () => Promise<Answer>) =>
  ask().catch((failure: HttpFailure) => (isRefused(failure) ? Promise.reject(failure) : ask()))

interface Entry {
  /** False for whoever may only watch. */
  isLetIn: boolean
  refusal?: TextKey
  auctionToken?: string
  countDownTime?: number
  maxBids: MaxBid[]
}

async function enter({ auctionKey, auctionId, yardNumber, lane }: LiveSaleSummary, { buyerToken }: AuctionBuyer, userNumber: number): Promise<Entry> {
  try {
    const answer = await withSecondTry(() => commonApi.auctionUserLogin({ auctionKey, userNumber }, buyerToken))
    const { auctionToken, saleMessages } = answer.data.data ?? {}
    const readBids = async () => (await commonApi.getUserMaxBids(userNumber, yardNumber, lane, buyerToken, auctionId)).data.data?.myMaxBids ?? []
    const maxBids = userNumber ? await readBids().catch(() => []) : []
    return { isLetIn: true, auctionToken, countDownTime: Number(saleMessages?.countDownTime) || undefined, maxBids }
  } catch (error) {
    const failure = error as HttpFailure
    if (!isRefused(failure)) throw new NotJoined('The service did not answer the login of the sale', { cause: failure })
    return { isLetIn: false, refusal: failure.status === 412 ? REFUSALS[refusalOf(failure).code ?? ''] : undefined, maxBids: [] }
  }
}

/** Everything that has to be known before the first message of a sale. */
export async function loadLane(opener: LaneOpener, memberId: number | undefined, site: SiteDefinition): Promise<Lane> {
  const [tokens, incrementsFor, lots, sales, realms] = await Promise.all([
    readTokens(memberId, site),
    readIncrements(),
    commonApi.getLotList(Number(opener.yardNumber), opener.auctionLane, memberId),
    commonApi.getG2SaleList(site),
    commonApi.getNiravanRealms(),
  ])
  const summary = liveSaleConverter.findSale(sales.data, opener)
  if (!summary) throw new NotRunning('No sale runs in this lane')
  const { isLetIn, refusal, auctionToken, countDownTime, maxBids } = await enter(summary, tokens.buyer, memberId ?? 0)
  // Whoever was refused goes on as a guest: the tokens of before must not let him bid.
  const buyer: AuctionBuyer = isLetIn ? { ...tokens.buyer, auctionToken } : {}
  const lotList = liveLotConverter.convertLots(lots.data, {
    currencyCode: summary.currencyCode, isGlobalStack: site.isGlobalStack, maxBids, buyerNumber: buyer.buyerNumber,
  })
  return {
    summary,
    buyer,
    sale: openSale(lotList, incrementsFor(summary), isLetIn ? tokens.limits : undefined, buyer.buyerNumber),
    realms: liveRealms(realms.data, apiHost(), getBuildSettings().liveAuctionHosts),
    countDownTime,
    refusal,
  }
}
