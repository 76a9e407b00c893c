/** Short sounds that tell what has just happened. */
export type CueName =
  | 'Applause' | 'MonsterBid' | 'OthersBid' | 'outbid' | 'StartOfAuction' | 'TimeRunningOut' | 'Qarvel_Alerts_AuctionStartingCountdown'
  | 'Qarvel_LiveBidding_IPlaceABid_BidPlaced_1' | 'Qarvel_LiveBidding_ItemSaleComplete_Sold'
  | 'Qarvel_LiveBidding_ItemSaleComplete_ItemNotSold' | 'Qarvel_BonusTime' | 'SoldWon' | 'SoldLost' | 'FeaturedFerrari' | 'FeaturedLambo'
  | 'FeaturedMclaren' | 'FullAuction' | 'HighValueLot' | 'HotLot' | 'NewBidder' | 'PureSale' | 'ReleaseMinBid' | 'RevealMinBid'
  | 'WatchItemNext' | 'StartItem'

/** Loops below the cues, from the calmest to the liveliest. */
export const BACKGROUND_LOOPS = ['BackgroundAudio0', 'BackgroundAudio1', 'BackgroundAudio2', 'BackgroundAudio3', 'BackgroundAudio4'] as const

export type SoundName = CueName | (typeof BACKGROUND_LOOPS)[number]
