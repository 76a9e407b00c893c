import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { LotRecord } from '../../../lots/lotRecord'
import { BrandButton } from '../../../ui/BrandButton'
import { MessageWords } from '../../../ui/MessageWords'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import type { BidResult } from './BiddingStore'
import { shownBid } from './chooseBidPanel'
import { OpenLotLine } from './OpenLotLine'

interface BidOutcomeViewProps {
  lot: LotRecord
  result: BidResult
  /** Back to the amount, which is still there. */
  onChange: () => void
  onClose: () => void
}

/** What has become of the request, and what is true of the lot now. */
export function BidOutcomeView({ lot, result, onChange, onClose }: BidOutcomeViewProps) {
  const { kind, text, parts: words = [{ text }] } = result
  const parts = [{ label: i18n.translate('global.currentBid'), amount: amountText(shownBid(lot), lot.currencyCode) }]
  if (lot.myBid && !lot.isSealedBid) parts.push({ label: i18n.translate('global.yourMaxBid'), amount: amountText(lot.myBid, lot.currencyCode) })
  return (
    <>
      <Outcome kind={kind}>
        <MessageWords variant="subheading" heading={2} center parts={words} />
      </Outcome>
      <OpenLotLine />
      <Money parts={parts} />
      {kind === 'refused' && <BrandButton text={i18n.translate('epay.tryAgain')} onSubmit={onChange} testId="changeBid" />}
      <BrandButton kind="quiet" text={i18n.translate('global.close')} onSubmit={onClose} testId="closeOutcome" />
    </>
  )
}
