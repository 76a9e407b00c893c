import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { getTestProperty } from '../../../ui/uiUtils'
import { dockStyles } from '../dock/dockStyles'
import { StepButton } from '../dock/StepButton'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { getNextBid, getPrevBid } from '../sale/bidSteps'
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
  const [amount, setAmount] = useState(lowest)
  if (!sale || !lot) return null
  // Rivals may raise the price while the member thinks. The amount stays as it was read, and no longer suffices.
  const higher = Math.max(lowest, getNextBid(amount, sale.bidIncrementData))
  const money = (sum: number) => i18n.formatCurrency(sum, lot.currencyCode)

  function place() {
    dispatch(trackingActions.trackLiveAuctionMaxBid({ lotNumber, maxBidAmount: amount }))
    if (store.placeMaxBid(lotNumber, amount)) onClose()
    else setHasFailed(true)
  }

  return (
    <Sheet
      title={i18n.translate('global.placeMaxBid')}
      onClose={onClose}
      foot={
        <BrandButton
          text={`${i18n.translate('global.bid')} ${money(amount)}`}
          onSubmit={place}
          disabled={store.line !== 'open' || amount < lowest || !isCovered(lot, amount, sale, buyerNumber)}
          testId="sendMaxBid"
        />
      }
    >
      <View>
        <Text variant="bodyStrong">{ordinaryLetters.vehicle(lot.description)}</Text>
        <Text variant="small" color="textMuted">
          {`${i18n.translate('global.lot')} ${lotNumber} · ${i18n.translate('global.currentBid')} ${money(lot.currentBid)}`}
        </Text>
      </View>
      <View style={dockStyles.steps}>
        <StepButton
          type="minus"
          disabled={amount <= lowest}
          onPress={() => setAmount(getPrevBid(amount, sale.bidIncrementData))}
        />
        <Text variant="heading" center style={dockStyles.amount} {...getTestProperty('maxBidAmount')}>{money(amount)}</Text>
        <StepButton type="plus" disabled={!isCovered(lot, higher, sale, buyerNumber)} onPress={() => setAmount(higher)} />
      </View>
      <Text variant="note" tone={hasFailed ? 'danger' : 'neutral'} role={hasFailed ? 'alert' : undefined}>
        {i18n.translate(hasFailed ? 'auction.error.bidAuction' : 'global.setMaxAmountDesc')}
      </Text>
    </Sheet>
  )
})
