/** Why a member may or may not bid on a lot; a check that was not made is absent. */
export interface BidEligibility {
  eligibleToBid?: boolean
  islotEligible?: boolean
  isbuyerHasValidPhotoId?: boolean
  isbuyerLicenseToBid?: boolean
  isBidderEligible?: boolean
  /**
   * Taken from the parent buyer's state, while isBidderEligible is the buyer's own.
   */
  isBrokerEligible?: boolean
  brokerRestriction?: boolean
  isInternationTitle?: boolean
  hasPurchaceLimit?: boolean
}

/**
 * Values are copied without being turned into booleans or inverted. Optional chaining leaves a
 * field undefined when its check is absent, and even a missing answer gives an object. Callers
 * must therefore tell undefined, not checked, from false.
 */
export const bidEligibleMapper = (answer: any): BidEligibility => ({
  eligibleToBid: answer?.memberEligible,
  islotEligible: answer?.lotStatusCheckEvaluation?.isLotStatusOpen,
  isbuyerHasValidPhotoId: answer?.photoLicenseCheckEvaluation?.buyerHasValidPhotoId,
  isbuyerLicenseToBid: answer?.eligibilityChecks?.LicenseRulesCheckStep,
  isBidderEligible: answer?.buyerStatusCheckEvaluation?.isBuyerActive,
  isBrokerEligible: answer?.buyerStatusCheckEvaluation?.isParentBuyerActive,
  brokerRestriction: answer?.eligibilityChecks?.BrokerRestrictionCheckStep,
  isInternationTitle: answer?.eligibilityChecks?.InternationalTitleRestrictionCheckStep,
  hasPurchaceLimit: answer?.eligibilityChecks?.PurchaseLimitRulesCheckStep,
})
