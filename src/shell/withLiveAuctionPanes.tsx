/*
 * Puts the live auction into a two-pane layout and remembers which lot was chosen. The list and
 * the lot details get a navigator that leaves the title bar alone, while the auction keeps the
 * screen's own.
 */
import { useState, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenComponentProps } from './screenRegistry'
import { usePaneNavigator } from './usePaneNavigator'
import { useAppState } from '../state/appStateStore'
import { theme } from '../ui/theme'
import { TwoPanes } from '../ui/TwoPanes'

type LotProps = { id: number | string } & Record<string, unknown>

/** The live auction beside the lots that are still to come; a chosen lot covers the auction, which goes on below. */
export function withLiveAuctionPanes(
  RemainingLots: ComponentType<any>,
  LiveAuction: ComponentType<any>,
  LotDetails: ComponentType<any>,
) {
  return function LiveAuctionPanes(props: ScreenComponentProps) {
    const [chosen, setChosen] = useState<LotProps>()
    // The list waits for its lots, and on a global stack site for a valid buyer as well.
    const showsRemainingLots = useAppState(
      ({ liveAuction, siteConfig }) => !!liveAuction.lotList && (!siteConfig.isGlobalStack || !!liveAuction.isBuyerValid),
    )
    // A lot number of 0 uncovers the auction again, and so does a number that comes without its
    // lot.
    const selectRow = (lotNumber: number | string, lot?: LotProps) => setChosen(lotNumber ? lot : undefined)
    const navigator = usePaneNavigator(props.navigator)
    // Spread after the chosen lot's own fields, so that a field of the same name in the lot cannot
    // replace `selectRow`.
    const panes = { ...props, selectRow, isTablet: true }
    return (
      <TwoPanes master={showsRemainingLots && <RemainingLots {...panes} navigator={navigator} selectedIndex={chosen?.id ?? 0} testID="masterPane" />}>
        <LiveAuction {...panes} />
        {chosen && (
          <View style={styles.cover}>
            <LotDetails key={chosen.id} {...chosen} {...panes} navigator={navigator} testID="detailPane" />
          </View>
        )}
      </TwoPanes>
    )
  }
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: theme.colors.surface },
})
