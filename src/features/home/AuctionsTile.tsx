import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'
import { useQueryScope } from '../../shell/useQueryScope'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { picturesOfNextSales } from '../search/picturesOfNextSales'
import { Picture } from '../../ui/Picture'
import type { HomeTile } from './HomeTile'
import { tileName, TileWords } from './HomeTile'

const HOUR = 3_600_000

/** The way to the auctions, with pictures of what is for sale. Without any it is plain. */
export function AuctionsTile({ tile, count, onPress, testId, tall }: HomeTile & { tall?: boolean }) {
  const { data: pictures = [] } = useQuery({
    ...useQueryScope('auctionPictures'),
    queryFn: picturesOfNextSales,
    staleTime: HOUR,
  })
  const shown = pictures.slice(0, tall ? 4 : 1)
  return (
    <Touchable
      onPress={onPress}
      aria-label={tileName(tile, count)}
      style={({ pressed, hovered }) => [styles.tile, tall && styles.tall, hovered && styles.hovered, pressed && styles.pressed]}
      {...getTestProperty(testId)}
    >
      <View style={tall ? styles.line : styles.words}>
        <TileWords tile={tile} count={count} inLine={tall} />
      </View>
      {shown.length > 0 && (
        <View style={[styles.pictures, tall && styles.collage]}>
          {shown.map((picture) => (
            <Picture key={picture} source={picture} accessibilityLabel="" contentFit="cover" style={tall ? styles.quarter : styles.picture} />
          ))}
        </View>
      )}
    </Touchable>
  )
}

const { colors, radii } = theme

const styles = StyleSheet.create({
  tile: {
    minHeight: 108,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    ...theme.shadows.low,
  },
  tall: { flexGrow: 1, flexDirection: 'column-reverse' },
  hovered: { ...theme.shadows.middle },
  pressed: { opacity: 0.8 },
  words: { flex: 1, padding: 14, justifyContent: 'space-between' },
  line: { paddingHorizontal: 20, paddingVertical: 18 },
  pictures: { width: '60%' },
  picture: { flex: 1 },
  collage: { width: '100%', flexGrow: 1, minHeight: 280, flexDirection: 'row', flexWrap: 'wrap', gap: 3 },
  quarter: { flexGrow: 1, flexBasis: '49%', minHeight: 138, height: '49%' },
})
