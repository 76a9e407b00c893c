export type BidStatusFlag =
  | 'neverBid'
  | 'highBidder'
  | 'outBid'
  | 'awaitingSellerResponse'
  | 'awaitingApproval'
  | 'sellerCountered'
  | 'paymentDue'
  | 'relistFeesDue'
  | 'relistFeesPaid'
  | 'sellerDeclined'
  | 'paid'
  | 'pendingApproval'
  | 'ownerRetained'
  | 'pendingConfirmation'
  | 'unKnown'

export type BidStatusFlags = Record<BidStatusFlag, boolean>
