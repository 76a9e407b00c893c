/*
 * Lists the lots of a sale from the one on the block on, and works out for each row its price,
 * standing, place and next maximum from the state in the store. A press on a row goes to the
 * handler of the screen around it. A press on a row's bid button keeps that lot in local state,
 * which holds the maximum bid sheet open beside the list until it is closed. An ended sale shows
 * an empty scene instead, and one without its lots yet shows bones.
 */
import { FlashList } from '@shopify/flash-list'
import { observer } from 'mobx-react-lite'
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import { dotted } from '../../../i18n/dotted'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { takesMaxBids } from '../../../services/backEnds/servingBackEnd'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import { useAppState } from '../../../state/appStateStore'
import { ScenePage } from '../../../ui/ScenePage'
import { useCell } from '../../../ui/useCell'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { lotsToCome } from '../sale/saleState'
import { MaxBidSheet } from './MaxBidSheet'
import { amountOn, lowestMaxBid, standingOn, takesMaxBid } from './maxBidRules'
import { UpcomingLotBones, UpcomingLotRow } from './UpcomingLotRow'

/**
 * Trimmed and lettered in the same way as the facility below, so that the two can be compared as
 * plain strings.
 */
const yardOf = ({ yardName }: LiveLotRecord) => ordinaryLetters.place(yardName.trim())

interface RemainingLotsProps {
  /** Of the sale to which the lots belong; the screen that shows it hands it on. */
  store: LiveAuctionStore
  /** The lot that is open beside the list. */
  openLot?: number
  onOpenLot: (lot: LiveLotRecord, position: number) => void
}

/** The lots of a sale from the one on the block on, where members may still place maximum bids. */
export const RemainingLots = observer(function RemainingLots({ store, openLot, onOpenLot }: RemainingLotsProps) {
  // The sheet takes only the lot number from this record and looks the lot up in the store again,
  // so prices that change while it is open still reach it.
  const [bidLot, setBidLot] = useState<LiveLotRecord>()
  const closeSheet = useCallback(() => setBidLot(undefined), [])
  const site = useAppState(({ siteConfig }) => siteConfig)
  const watched = useAppState(({ watchlist }) => watchlist.lotNumbers)
  const { sale, summary, buyerNumber } = store
  const hasMaxBids = takesMaxBids(site)
  // The index in this array is the position that rows and bid rules go by: 0 counts as the lot on
  // the block.
  const lots = sale ? lotsToCome(sale) : []
  const Cell = useCell(lots.length)
  // Asked before the missing sale, or an ended sale without lots would show bones for good. The
  // hooks all stand above these returns, since their order must not change between renders.
  if (store.stage === 'ended') return <ScenePage scene="empty" title={i18n.translate('liveBid.auctionEnded')} />
  if (!sale) {
    return (
      <View role="progressbar" aria-busy aria-label={i18n.translate('global.loading')}>
        {Array.from({ length: 12 }, (_, index) => <UpcomingLotBones key={index} takesMaxBids={hasMaxBids} />)}
      </View>
    )
  }
  const isOpen = sale.block.phase === 'open'
  const facility = ordinaryLetters.place(summary?.facility.trim())
  const lane = summary?.lane && `${i18n.translate('global.lane')} ${summary.lane}`
  // Undefined while the block has no bid; the first row then falls back to the price of its lot.
  const livePrice = sale.block.bids.at(-1)?.amount

  return (
    <View style={{ flex: 1 }}>
      <FlashList
        data={lots}
        CellRendererComponent={Cell}
        keyExtractor={({ lotNumber }) => String(lotNumber)}
        renderItem={({ item: lot, index }) => {
          // Decides both the amount on the button and the VAT note, so a lot that takes no maximum
          // shows neither.
          const takesBid = takesMaxBid(lot, sale, { position: index, site, buyerNumber })
          return (
            <UpcomingLotRow
              lot={lot}
              position={index}
              price={index === 0 && livePrice !== undefined ? livePrice : amountOn(lot)}
              standing={!hasMaxBids || (index === 0 && isOpen) ? undefined : standingOn(lot, buyerNumber)}
              place={hasMaxBids ? (yardOf(lot) === facility ? undefined : yardOf(lot)) : dotted([yardOf(lot), lane])}
              takesMaxBids={hasMaxBids}
              nextMaxBid={takesBid ? lowestMaxBid(lot, sale) : undefined}
              isWatched={Boolean(buyerNumber && watched?.includes(lot.lotNumber))}
              isOpen={openLot === lot.lotNumber}
              withVat={takesBid && Boolean(site.enableVatDisplay) && /^yes$/i.test(String(lot.facts.vat ?? '').trim())}
              onPress={onOpenLot}
              onMaxBid={setBidLot}
            />
          )
        }}
      />
      {bidLot && <MaxBidSheet store={store} lot={bidLot} onClose={closeSheet} />}
    </View>
  )
})
