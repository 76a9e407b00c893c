/*
 * Lays out a running sale: the dock with the bidding, the pictures and facts of the lot on the
 * block, and a sheet with its details. The store supplies the sale and its summary, while the
 * arrangement decides sizes and whether the facts stand beside the lot or open over it. The one
 * local state is whether the user has asked for the facts; it takes effect only where they have no
 * place of their own.
 */
import { observer } from 'mobx-react-lite'
import { useCallback, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { IconButton } from '../../ui/IconButton'
import { Plane } from '../../ui/Plane'
import { SecondTapGuard } from '../../ui/SecondTapGuard'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import type { SaleArrangement } from './arrangeSale'
import { Dock } from './dock/Dock'
import { LiveLotFacts } from './facts/LiveLotFacts'
import { LiveLotInfo } from './facts/LiveLotInfo'
import type { LiveAuctionStore } from './LiveAuctionStore'
import { lotOnBlock, lotsToCome } from './sale/saleState'
import { SalePictures } from './SalePictures'
import { useLotCover } from './useLotCover'

interface LiveSaleProps {
  store: LiveAuctionStore
  arrangement: SaleArrangement
  navigator: Navigator
  onSignIn: () => void
  onRegister: () => void
  /** Lies over the lot. */
  children?: ReactNode
}

/** The bidding, first for the keys, and over it the lot on the block. Only the facts move; all of them stand beside the bidding where there is room. */
export const LiveSale = observer(function LiveSale({ store, arrangement, navigator, onSignIn, onRegister, children }: LiveSaleProps) {
  const [showsFacts, setShowsFacts] = useState(false)
  const openFacts = useCallback(() => setShowsFacts(true), [])
  const closeFacts = () => setShowsFacts(false)
  const { sale, summary } = store
  const lot = sale && lotOnBlock(sale)
  // Derived on each render, so showsFacts may stay true while nothing is covered. If a turned
  // tablet gains room beside the lot, the sheet goes, and it returns when the room is lost. It
  // also stays open when the next lot is called and then shows that one.
  const coversLot = Boolean(lot) && showsFacts && !arrangement.factsBeside
  // Gets the closing function while the sheet is open and false otherwise. As a hook it has to
  // stay above the early return.
  useLotCover(coversLot && closeFacts)
  if (!sale || !summary) return null

  const { saleType } = sale
  // The key makes each lot start afresh at its first picture. The picture loaded ahead is that of
  // the second entry in the lots to come; with one entry left, or none, it is undefined and
  // nothing is loaded.
  const pictures = lot && (
    <SalePictures
      key={lot.lotNumber}
      lot={lot}
      participants={summary.participantCount}
      nextPicture={lotsToCome(sale)[1]?.pictures[0]}
      picture={arrangement.picture}
      smallPictures={arrangement.smallPictures}
      navigator={navigator}
    />
  )
  // The pictures are built once and placed by height: above the facts normally, inside their
  // scrolling part when the arrangement is low, so that they do not use up the little room there
  // is. The layer on top ends at the dock's height, which keeps the bidding visible and usable
  // under an open sheet.
  return (
    <>
      <View style={[styles.stage, { width: arrangement.stageWidth }]}>
        <Dock store={store} sale={sale} width={arrangement.stageWidth} height={arrangement.dockHeight} isWide={arrangement.hasWideDock} onSignIn={onSignIn} onRegister={onRegister} />
        <Plane inReach={!coversLot} style={styles.lot}>
          {!arrangement.isLow && pictures}
          {lot && !arrangement.factsBeside && (
            <LiveLotFacts lot={lot} saleType={saleType} isWide={arrangement.hasWideDock} navigator={navigator} onInfo={openFacts}>
              {arrangement.isLow && pictures}
            </LiveLotFacts>
          )}
          <SecondTapGuard isFirst inReach={!coversLot && !children} />
        </Plane>
      </View>
      {arrangement.factsBeside && (
        <ScrollView style={styles.beside}>
          {lot && <LiveLotInfo lotdetails={lot} saleType={saleType} isBeside navigator={navigator} />}
        </ScrollView>
      )}
      <View style={[styles.overLot, { bottom: arrangement.dockHeight }]}>
        {lot && coversLot && (
          <View style={styles.sheet}>
            <View style={styles.head}>
              <Text variant="heading" heading={2} style={styles.title}>{i18n.translate('global.lotDetails')}</Text>
              <IconButton icon="close" label={i18n.translate('global.close')} onPress={closeFacts} />
            </View>
            <ScrollView>
              <LiveLotInfo lotdetails={lot} saleType={saleType} navigator={navigator} />
            </ScrollView>
          </View>
        )}
        {children}
      </View>
    </>
  )
})

/**
 * The reversed column lets the dock come first in the tree, and so for the keys, yet stand at the
 * bottom. In overLot, 'box-none' lets touches pass to the lot wherever neither the sheet nor a
 * child lies.
 */
const styles = StyleSheet.create({
  // The dock throws its shadow on the lot alone.
  stage: { flexDirection: 'column-reverse', overflow: 'hidden' },
  lot: { flex: 1, minHeight: 0, overflow: 'hidden' },
  beside: { flex: 1, borderLeftWidth: 1, borderLeftColor: theme.colors.border },
  overLot: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  sheet: { ...StyleSheet.absoluteFill, backgroundColor: theme.colors.surface },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingLeft: theme.spacing.md, paddingRight: 6 },
  title: { flex: 1 },
})
