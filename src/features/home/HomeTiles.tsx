/*
 * Divides the ways by position: the first gets the collage, the others wrap as small tiles, so the
 * caller's order decides which one has the pictures. An empty list draws nothing, and a single way
 * leaves out the row of tiles.
 */
import { StyleSheet, View } from 'react-native'
import { isTablet } from '../../site/buildSettings'
import { theme } from '../../ui/theme'
import { AuctionsTile } from './AuctionsTile'
import type { Collage } from './homeShape'
import { HomeTile } from './HomeTile'
import type { HomeWay } from './useHomeWays'

/** The way to the auctions under its pictures, then tiles for what people come for every day. */
export function HomeTiles({ ways: [auctions, ...others], collage }: { ways: readonly HomeWay[]; collage: Collage }) {
  return (
    <>
      {auctions && <AuctionsTile {...auctions} collage={collage} />}
      {others.length > 0 && (
        <View style={[styles.tiles, isTablet() && styles.apart]}>
          {others.map((way) => (
            <HomeTile key={way.testId} {...way} />
          ))}
        </View>
      )}
    </>
  )
}

const { spacing } = theme

/**
 * `apart` comes after `tiles` in the style array, so on a tablet its gap replaces the smaller one.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.ms },
  apart: { gap: spacing.md },
})
