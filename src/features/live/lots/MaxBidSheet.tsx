import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { dotted } from '../../../i18n/dotted'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { calledLotText } from '../../../lots/lotNumberText'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { useOwnOfflineNews } from '../../../ui/offlineNews'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { useAnnouncement } from '../../../ui/useAnnouncement'
import { BidAmount } from '../../lot/bidding/BidAmount'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { getNextBid, getPrevBid, stepWithin } from '../sale/liveBidSteps'
import { isCovered, lowestMaxBid } from './maxBidRules'

interface MaxBidSheetProps {
  store: LiveAuctionStore
  lot: LiveLotRecord
  onClose: () => void
}

/** Asks how much a lot that is still to come is worth to the member at most. */
export const MaxBidSheet = observer(function MaxBidSheet({ store, lot: { lotNumber }, onClose }: MaxBidSheetProps) {
  const dispatch = useAppDispatch()
  const [hasFailed, setHasFailed] = useState(false)
  const { sale, buyerNumber } = store
  const lot = sale?.lotList.find((each) => each.lotNumber === lotNumber)
  const lowest = sale && lot ? lowestMaxBid(lot, sale) : 0
  const [proposed] = useState(lowest)
  const [typed, setTyped] = useState(proposed)
  /** The button was pressed for this amount: now its mistake is told. */
  const [isChecked, setIsChecked] = useState(false)
  const isSent = useRef(false)
  useOwnOfflineNews()
  const failure = store.line === 'lost' ? 'global.noConnection' : hasFailed && 'auction.error.bidAuction'
  useAnnouncement(failure && i18n.translate(failure))
  if (!sale || !lot) return null

  const steps = sale.bidIncrementData
  const amount = stepWithin(typed, lowest, steps)
  const money = (sum: number) => i18n.formatCurrency(sum, lot.currencyCode)
  // Rivals may raise the price while the member thinks. The amount stays as it was read, and no longer suffices.
  const fault = amount < lowest
    ? fillText('global.lot.biddingErrorSmallBid', { amount: money(lowest) })
    : isCovered(lot, amount, sale, buyerNumber) ? undefined : i18n.translate('liveBid.bidExceedLimits')

  function choose(next: number) {
    setTyped(next)
    setIsChecked(false)
  }

  function place() {
    setTyped(amount)
    setIsChecked(true)
    // The second of two quick taps would be refused, and tell it as if the bid did not stand.
    if (fault || isSent.current) return
    dispatch(trackingActions.trackLiveAuctionMaxBid({ lotNumber, maxBidAmount: amount }))
    isSent.current = store.placeMaxBid(lotNumber, amount)
    if (isSent.current) onClose()
    else setHasFailed(true)
  }

  return (
    <Sheet
      title={i18n.translate('global.placeMaxBid')}
      onClose={onClose}
      foot={
        <BrandButton
          text={fillText('global.bidOf', { amount: money(amount) })}
          onSubmit={place}
          // It may come up under the finger that has opened the sheet; an own amount has been thought of.
          commits={typed === proposed}
          disabled={store.line !== 'open'}
          testId="sendMaxBid"
        />
      }
    >
      <View>
        <Text variant="bodyStrong">{ordinaryLetters.vehicle(lot.description)}</Text>
        <Text variant="small" color="textMuted">
          {dotted([calledLotText(lotNumber), `${i18n.translate('global.currentBid')} ${money(lot.currentBid)}`])}
        </Text>
      </View>
      <BidAmount
        name="maxBid"
        label={i18n.translate('global.enterMaxBid')}
        amount={typed}
        currencyCode={lot.currencyCode}
        onChange={choose}
        onLess={() => choose(Math.max(lowest, getPrevBid(amount, steps)))}
        onMore={() => choose(Math.max(lowest, getNextBid(amount, steps)))}
        error={isChecked ? fault : undefined}
        onSubmit={place}
      />
      <Text variant="note" tone={hasFailed ? 'danger' : 'neutral'} role={hasFailed ? 'alert' : undefined}>
        {i18n.translate(failure || 'global.setMaxAmountDesc')}
      </Text>
    </Sheet>
  )
})
