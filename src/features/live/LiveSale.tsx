import { observer } from 'mobx-react-lite'
import { useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { saleTypeText } from './dock/chooseNews'
import { Dock } from './dock/Dock'
import { LiveLotInfo } from './facts/LiveLotInfo'
import type { LiveAuctionStore } from './LiveAuctionStore'
import { LotFacts, LotPictures } from './LotOnBlock'
import { lotOnBlock } from './sale/saleState'

/** From this width of the pane on the facts stand four in a row. */
const WIDE = 600

interface LiveSaleProps {
  store: LiveAuctionStore
  navigator: Navigator
  onSignIn: () => void
  onRegister: () => void
  /** Lies over the lot. */
  children?: ReactNode
}

/** The lot on the block and the bidding. Only the facts between picture and dock move. */
export const LiveSale = observer(function LiveSale({ store, navigator, onSignIn, onRegister, children }: LiveSaleProps) {
  const [width, setWidth] = useState(0)
  const [showsFacts, setShowsFacts] = useState(false)
  const { sale, summary } = store
  const lot = sale && lotOnBlock(sale)
  if (!sale || !summary) return null

  function openPictures(currentPage: number) {
    const images = lot!.pictures.map(({ url, hdUrl }) => ({ url, hdUrl, high_res: Boolean(hdUrl) }))
    navigator.push('IMAGEGALLERY', { images, currentPage, lotNumber: lot!.lotNumber })
  }

  return (
    <View style={styles.sale} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <>
          <View style={styles.lot}>
            {lot && <LotPictures key={lot.lotNumber} lot={lot} width={width} participants={summary.participantCount} isTall={isTablet()} onPress={openPictures} />}
            {lot && <LotFacts lot={lot} saleType={saleTypeText(sale)} isWide={width >= WIDE} isBelowTall={isTablet()} onInfo={() => setShowsFacts(true)} />}
            {lot && showsFacts && (
              <View style={styles.sheet}>
                <View style={styles.head}>
                  <Text variant="heading" heading={2} style={styles.title}>{i18n.translate('global.lotDetails')}</Text>
                  <IconButton icon="close" label={i18n.translate('global.close')} onPress={() => setShowsFacts(false)} />
                </View>
                <ScrollView>
                  <LiveLotInfo lotdetails={lot} navigator={navigator} />
                </ScrollView>
              </View>
            )}
            {children}
          </View>
          <Dock store={store} sale={sale} width={width} onSignIn={onSignIn} onRegister={onRegister} />
        </>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  sale: { flex: 1, backgroundColor: theme.colors.surface },
  lot: { flex: 1, minHeight: 0 },
  sheet: { ...StyleSheet.absoluteFill, backgroundColor: theme.colors.surface },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingLeft: theme.spacing.md, paddingRight: 6 },
  title: { flex: 1 },
})
