import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { LotRecord } from '../../../lots/lotRecord'
import { toldBidStatus } from '../../../lots/standing'
import { BrandButton } from '../../../ui/BrandButton'
import { Money } from '../../../ui/Money'
import { theme } from '../../../ui/theme'
import { useLotPage } from '../lotPage'
import { useTimeLeft } from '../useTimeLeft'
import type { BidResult } from './BiddingStore'
import { BidNews } from './BidNews'
import { shownBid } from './chooseBidPanel'

interface BidOutcomeViewProps {
  lot: LotRecord
  result: BidResult
  /** Back to the amount, which is still there; left out where the lot takes none any more. */
  onChange?: () => void
  onClose: () => void
}

/** What has become of the request, what is true of the lot now, and the way on. */
export const BidOutcomeView = observer(function BidOutcomeView({ lot, result, onChange, onClose }: BidOutcomeViewProps) {
  const { load } = useLotPage().store
  const timeLeft = useTimeLeft(lot)
  // The amounts from before the request are no longer true: their places are kept while the lot is read again.
  const amountNow = (amount?: number) => (load === 'ready' ? amountText(amount, lot.currencyCode) : '')
  const price = shownBid(lot)
  const parts = price === undefined ? [] : [{ label: i18n.translate(lot.isLotOwner ? 'global.winningBid' : 'global.currentBid'), amount: amountNow(price) }]
  if ((lot.myBid || (result.isBid && load === 'loading')) && !lot.isLotOwner) parts.push({ label: i18n.translate('global.yourMaxBid'), amount: amountNow(lot.myBid) })
  if (timeLeft) parts.push({ label: i18n.translate('lotDetails.lotInfoView.lotInfoTopView.timeLeft'), amount: timeLeft })
  const isOutbid = load === 'ready' && result.kind === 'done' && result.isBid && toldBidStatus(lot) === 'OUTBID'
  const wayOn = !onChange ? undefined : result.kind === 'refused' ? 'epay.tryAgain' : isOutbid ? 'global.increaseBid' : undefined
  return (
    <>
      <BidNews lot={lot} result={result} />
      {(load === 'ready' || load === 'loading') && <Money parts={parts} />}
      <View style={styles.buttons}>
        <BrandButton commits kind="quiet" text={i18n.translate('global.close')} onSubmit={onClose} customContainerStyles={!wayOn && styles.grows} testId="closeOutcome" />
        {wayOn && <BrandButton commits text={i18n.translate(wayOn)} onSubmit={onChange} customContainerStyles={styles.grows} testId="changeBid" />}
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: theme.spacing.ms },
  grows: { flex: 1 },
})
