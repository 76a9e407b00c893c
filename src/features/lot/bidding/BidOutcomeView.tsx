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
  const { bidding } = useLotPage()
  const timeLeft = useTimeLeft(lot)
  const price = shownBid(lot)
  const parts = price === undefined ? [] : [{ label: i18n.translate(lot.isLotOwner ? 'global.winningBid' : 'global.currentBid'), amount: amountText(price, lot.currencyCode) }]
  // The maximum from before is no longer true: its place is kept until the lot has been read again.
  const isOutdated = Boolean(result.isBid) && bidding.isBusy
  if ((lot.myBid || isOutdated) && !lot.isLotOwner) {
    parts.push({ label: i18n.translate('global.yourMaxBid'), amount: isOutdated ? '' : amountText(lot.myBid, lot.currencyCode) })
  }
  if (timeLeft) parts.push({ label: i18n.translate('lotDetails.lotInfoView.lotInfoTopView.timeLeft'), amount: timeLeft })
  const isOutbid = result.kind === 'done' && result.isBid && toldBidStatus(lot) === 'OUTBID'
  const wayOn = !onChange ? undefined : result.kind === 'refused' ? 'epay.tryAgain' : isOutbid ? 'global.increaseBid' : undefined
  return (
    <>
      <BidNews lot={lot} result={result} />
      <Money parts={parts} />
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
