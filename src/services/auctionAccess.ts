/** How the live auction tells its users apart: number and token, either of which a guest lacks. */
export type UserNumber = number | string

export const asAuctionUser = (userNumber: UserNumber = '', token = '') =>
  ({ headers: { 'X-CUSTOM-AC-WEB-CLIENT-COOKIE': `${userNumber}-${token}` } })

export interface AuctionEntry {
  auctionToken?: string
  saleMessages?: { countDownTime?: number | string }
}

export interface LiveIncrement {
  highPrice: number
  incrementAmount: number
}

export interface LiveIncrements {
  bidIncrements?: LiveIncrement[]
  bidIncrementsByCountry?: Record<string, LiveIncrement[] | undefined>
}
