import { listOf } from './answerRows'
import { isRunning, mayHaveBegun } from './auctionsConverter'

/** A sale that runs in one lane of a yard. */
export interface LiveSaleSummary {
  /** Names the sale's channels. */
  auctionKey: string
  auctionId?: number | string
  yardNumber: number
  lane: string
  laneDesc: string
  facility: string
  /** Country whose bid steps count at the yard. */
  country?: string
  companyCode?: string
  currencyCode: string
  saleStartTimestamp?: string
  startsAt?: string
  buyerCount: number
  participantCount: number
  totalItems: number
}

/** The sale that somebody wants to enter. */
export interface LaneOpener {
  yardNumber: number | string
  auctionLane: string
  auctionId?: number | string
  auctionKey?: string
}

export const liveSaleConverter = {
  /** The row that the opener means; of several sales in one lane that is the one under way. Their keys may be the same on each day. */
  findSale(answer: any, { yardNumber, auctionLane, auctionId, auctionKey }: LaneOpener): LiveSaleSummary | undefined {
    const rows = listOf(answer?.data).filter((row) => Number(row.yardNumber) === Number(yardNumber) && row.laneCode === auctionLane)
    const names = [auctionKey, auctionId].filter(Boolean).map(String)
    const named = rows.filter((row) => names.every((name) => name === row.auctionKey || name === String(row.auctionId)))
    const row = named.find(isRunning) ?? (names.length ? named[0] : undefined) ?? (auctionKey ? undefined : rows.find(isRunning) ?? rows.find(mayHaveBegun))
    return row && {
      auctionKey: row.auctionKey,
      auctionId: row.auctionId,
      yardNumber: Number(yardNumber),
      lane: row.laneCode,
      laneDesc: `LANE ${row.laneCode}`,
      facility: row.yardName,
      country: row.yard?.country,
      companyCode: row.companyCode,
      currencyCode: row.currencyCode,
      saleStartTimestamp: row.saleStartTimestamp,
      startsAt: row.saleTimestampEpochUTC,
      buyerCount: row.buyerCount ?? 0,
      participantCount: (row.buyerCount ?? 0) + (row.anonymousBuyerCount ?? 0),
      totalItems: row.totalItems ?? 0,
    }
  },
}
