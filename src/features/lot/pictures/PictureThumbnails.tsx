import { useDeferredValue, useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { LotPicture } from '../../../lots/lotRecord'
import { Icon } from '../../../ui/Icon'
import { Picture } from '../../../ui/Picture'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { pictureName } from './pictureName'

interface PictureThumbnailsProps {
  pictures: readonly LotPicture[]
  index: number
  onChoose: (index: number) => void
  /** Frames the picture in sight. */
  frameColor: string
  /** Of the line. */
  room: number
  style?: StyleProp<ViewStyle>
}

/** So many fill a line; more of them scroll. */
const IN_LINE = 6
const LEAST_WIDTH = 52
const GAP = 6

/** All pictures of a lot in one row, small; the one in sight is framed and stays in the row's sight too. */
export function PictureThumbnails({ pictures, index, onChoose, frameColor, room, style }: PictureThumbnailsProps) {
  const row = useRef<ScrollView>(null)
  const width = Math.max(LEAST_WIDTH, (room - (IN_LINE - 1) * GAP) / IN_LINE)
  // The frames stand at once; the pictures wait until the facts of the lot are drawn.
  const hasPictures = useDeferredValue(true, false)
  useEffect(() => row.current?.scrollTo({ x: (index - 1) * (width + GAP) }), [index, width])
  return (
    <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} style={styles.row} contentContainerStyle={[styles.content, style]}>
      {pictures.map(({ url, hasVideo }, position) => (
        <Touchable
          key={url}
          aria-label={pictureName(position, pictures.length)}
          chosen={position === index}
          onPress={() => onChoose(position)}
          style={[styles.thumbnail, { width, height: width * 0.75 }]}
          {...getTestProperty(`picture_${position + 1}`)}
        >
          {hasVideo && <Icon name="play-circle" color={theme.colors.textMuted} />}
          {!hasVideo && hasPictures && <Picture source={url} accessibilityLabel="" contentFit="cover" style={styles.small} />}
          {position === index && <View style={[styles.frame, { borderColor: frameColor }]} />}
        </Touchable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, alignSelf: 'stretch' },
  content: { gap: GAP },
  thumbnail: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: theme.colors.sunken,
  },
  small: { width: '100%', height: '100%' },
  frame: { ...StyleSheet.absoluteFill, borderWidth: 2, borderRadius: 8 },
})
