/*
 * Shows the pictures of one lot as a pager with a counter and the number of participants on it,
 * and small pictures to choose from where the arrangement has room. The position held here ties
 * them together: a tap on a small picture asks the pager to move, the pager reports its new index,
 * and counter and frame follow. A tap on the large picture opens the gallery at that same index.
 * The first picture of the next lot is drawn unseen, so that it is loaded before it is needed.
 */
import { memo, useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { countText } from '../../i18n/countText'
import { i18n } from '../../i18n/i18n'
import type { LiveLotPicture, LiveLotRecord } from '../../services/liveLotConverter'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'
import { Icon } from '../../ui/Icon'
import { Picture } from '../../ui/Picture'
import { isSlit, pictureFit } from '../../ui/pictureFit'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { pictureName } from '../lot/pictures/pictureName'
import { PicturePager, type PicturePagerHandle } from '../lot/pictures/PicturePager'
import { SMALL_PICTURES_HEIGHT, type SaleArrangement } from './arrangeSale'

const { colors, spacing, radii } = theme

/**
 * Used both in the styles and in the sum for besideHeight; the two have to agree, or the small
 * pictures no longer end level with the large one.
 */
const GAP = 4
/** On a lower picture the word would cover the car. */
const ROOM_FOR_WORDS = 150

interface SalePicturesProps extends Pick<SaleArrangement, 'picture' | 'smallPictures'> {
  lot: LiveLotRecord
  participants: number
  /** Of the lot that is called next: it is loaded ahead, so that its car is there at once. */
  nextPicture?: LiveLotPicture
  navigator: Navigator
}

/** The pictures of the lot on the block: one large, the others small beside or below it where there is room. */
export const SalePictures = memo(function SalePictures({ lot: { lotNumber, pictures }, participants, nextPicture, picture, smallPictures, navigator }: SalePicturesProps) {
  const pager = useRef<PicturePagerHandle>(null)
  const [position, setPosition] = useState(0)
  // Does not set the position itself: that is left to the pager's onIndexChange, so the frame
  // cannot point at a picture the pager is not showing. Without pictures there is no pager and the
  // call does nothing.
  const choose = (next: number) => pager.current?.show(next)
  useEffect(() => prepareScreen(getRoutes().IMAGEGALLERY.screen), [])
  // The gallery gets its own form of the pictures, in the same order, so the index of the tapped
  // slide can be passed on as it is. A picture counts as high_res exactly when it has an hdUrl.
  function openOnWholeScreen(currentPage: number) {
    const images = pictures.map(({ url, hdUrl }) => ({ url, hdUrl, high_res: Boolean(hdUrl) }))
    navigator.push('IMAGEGALLERY', { images, currentPage, lotNumber })
  }
  const small = { pictures, position, onChoose: choose }
  const hasArrowsBeside = isSlit(picture)
  // Three rows and the two gaps between them share the height of the large picture. A height of
  // 300 gives (300 - 8) / 3, rounded down to 97; the column is then 299 high. Rounding up would
  // make it higher than the picture.
  const besideHeight = Math.floor((picture.height - 2 * GAP) / 3)
  // A new width gives the pager a new key and so mounts it again, and the index passed in keeps
  // the user at the same picture. Slides out of sight are taken out of the tab order. Below a
  // height of 150 the pill shows only the number of participants, while a screen reader still gets
  // the full words.
  return (
    <View style={smallPictures === 'beside' && styles.row}>
      <View style={[styles.large, picture]}>
        {pictures.length ? (
          <PicturePager
            ref={pager}
            // A turned tablet has slides of another width.
            key={picture.width}
            count={pictures.length}
            width={picture.width}
            index={position}
            onIndexChange={setPosition}
            renderSlide={(index, isInSight) => (
              <Touchable
                onPress={() => openOnWholeScreen(index)}
                aria-label={pictureName(index, pictures.length)}
                tabIndex={isInSight ? 0 : -1}
                style={StyleSheet.absoluteFill}
                {...getTestProperty(`LiveAuctionGalleryimage_${index + 1}`)}
              >
                <Picture
                  source={pictures[index]!.url}
                  placeholder={pictures[index]!.thumbnail}
                  accessibilityLabel=""
                  contentFit={smallPictures === 'none' ? pictureFit(picture) : 'contain'}
                  style={StyleSheet.absoluteFill}
                />
              </Touchable>
            )}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <View style={styles.noPicture} {...getTestProperty('LiveAuctionNoGalleryImage')}>
            <Icon name="car" size={64} color={colors.borderStrong} />
          </View>
        )}
        <View style={[styles.onPicture, hasArrowsBeside && styles.betweenArrows]}>
          {pictures.length > 0 && <Pill text={`${position + 1}/${pictures.length}`} />}
          <View style={styles.end}>
            <Pill
              icon
              text={picture.height < ROOM_FOR_WORDS ? i18n.formatCount(participants) : countText('global.participants', participants)}
              spoken={countText('global.participants', participants)}
              testId="LiveAuction_participantCount"
            />
          </View>
        </View>
      </View>
      {nextPicture && <Picture source={nextPicture.url} placeholder={nextPicture.thumbnail} accessibilityLabel="" contentFit="cover" style={styles.ahead} />}
      {smallPictures === 'beside' && <PicturesBeside {...small} height={besideHeight} />}
      {smallPictures === 'below' && <PicturesBelow {...small} />}
    </View>
  )
})

interface PillProps {
  text: string
  icon?: boolean
  /** What a reader hears where the sign stands for a word. */
  spoken?: string
  testId?: string
}

/**
 * A label is set only where the spoken text differs from the written one; the pill is then read as
 * a single image with that label. Otherwise the text speaks for itself.
 */
const Pill = ({ text, icon, spoken, testId }: PillProps) => (
  <View style={styles.pill} {...(spoken && spoken !== text && { accessible: true, role: 'img', 'aria-label': spoken })}>
    {icon && <Icon name="account-group" size={18} color={colors.inverse} />}
    <Text variant="noteStrong" color="inverse" {...(testId && getTestProperty(testId))}>
      {text}
    </Text>
  </View>
)

interface SmallPicturesProps {
  pictures: readonly LiveLotPicture[]
  /** Of the picture that is large. */
  position: number
  onChoose: (position: number) => void
}

/**
 * Three rows of two. The division by 3 in besideHeight and the basis of 40% in besideOne rest on
 * this number and have to change with it.
 */
const BESIDE = 6

/** Six in three rows: of more pictures those around the large one. */
function PicturesBeside({ pictures, position, onChoose, height }: SmallPicturesProps & { height: number }) {
  // Start of the group of six that holds the large picture: position 8 gives 6, so 6 to 11 are
  // shown, and the group changes only when the position crosses a multiple of six.
  const first = Math.floor(position / BESIDE) * BESIDE
  // Six cells are drawn whatever the number of pictures. With 10 pictures and the group from 6 on,
  // the last two cells stay empty.
  return (
    <View style={styles.beside}>
      {Array.from({ length: BESIDE }, (_, place) => (
        <SmallPicture key={place} pictures={pictures} index={first + place} position={position} onChoose={onChoose} style={[styles.besideOne, { height }]} />
      ))}
    </View>
  )
}

/**
 * Lists all pictures in a scrolling row, so no grouping is needed here. The url serves as key and
 * therefore has to be unique within a lot.
 */
const PicturesBelow = ({ pictures, position, onChoose }: SmallPicturesProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.below} contentContainerStyle={styles.belowRow}>
    {pictures.map(({ url }, index) => (
      <SmallPicture key={url} pictures={pictures} index={index} position={position} onChoose={onChoose} isRound style={styles.belowOne} />
    ))}
  </ScrollView>
)

interface SmallPictureProps extends SmallPicturesProps {
  index: number
  isRound?: boolean
  style: StyleProp<ViewStyle>
}

function SmallPicture({ pictures, index, position, onChoose, isRound, style }: SmallPictureProps) {
  const picture = pictures[index]
  // An index past the last picture still yields a box of the same size. Without it, a single
  // picture in the last row would grow to the full width and the grid would lose its shape.
  if (!picture) return <View style={[style, styles.sunken]} />
  // The thumbnail is enough at this size; the full picture stands in where there is none. The
  // frame comes after the picture, so that it is drawn on top of it.
  return (
    <Touchable aria-label={pictureName(index, pictures.length)} chosen={index === position} onPress={() => onChoose(index)} style={[style, styles.sunken]}>
      <Picture source={picture.thumbnail || picture.url} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
      {index === position && <View style={[StyleSheet.absoluteFill, styles.frame, isRound && styles.roundFrame]} />}
    </Touchable>
  )
}

/**
 * In the large picture betweenArrows is applied after onPicture and overrides its left and right,
 * moving the pills from 12 to 68 off the edges. The picture loaded ahead is positioned absolutely,
 * one point in size and transparent, so it takes no place in the row. The layer with the pills
 * takes no touches; they reach the slide beneath.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP },
  large: { overflow: 'hidden', backgroundColor: colors.sunken },
  ahead: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  noPicture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  onPicture: { position: 'absolute', left: 12, right: 12, bottom: 12, flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  // They stand as low there as the words.
  betweenArrows: { left: 68, right: 68 },
  end: { marginLeft: 'auto' },
  pill: {
    flexDirection: 'row', alignItems: 'center', gap: 4, height: 32, paddingHorizontal: 12, borderRadius: radii.round, backgroundColor: 'rgba(15, 23, 32, 0.72)',
  },
  beside: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  besideOne: { flexGrow: 1, flexBasis: '40%' },
  below: { flexGrow: 0, height: SMALL_PICTURES_HEIGHT },
  belowRow: { gap: 6, paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
  belowOne: { width: 88, height: 66, borderRadius: radii.small },
  sunken: { overflow: 'hidden', backgroundColor: colors.sunken },
  frame: { borderWidth: 3, borderColor: colors.chosen },
  roundFrame: { borderWidth: 2, borderRadius: radii.small },
})
