/*
 * Shows the pictures of a lot full screen in a pager, with a high-definition switch and a way to
 * jump to any picture. `page` is the shared state: the title, the switch, the pager and the small
 * pictures all read it, and it changes in `turnTo`, which the pager calls. The small pictures ask
 * the pager to move through its ref rather than set `page` themselves. Zooming locks the pager and
 * hides the grid until the zoom ends or the page turns.
 */
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { LotPicture } from '../../../lots/lotRecord'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useOrientation } from '../../../shell/useOrientation'
import { isTablet } from '../../../site/buildSettings'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch } from '../../../state/appStateStore'
import { BrandWatermark } from '../../../ui/BrandWatermark'
import { Icon } from '../../../ui/Icon'
import { IconButton } from '../../../ui/IconButton'
import { Picture } from '../../../ui/Picture'
import { Text } from '../../../ui/Text'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { pictureName } from './pictureName'
import { PicturePager, type PicturePagerHandle } from './PicturePager'
import { PictureThumbnails } from './PictureThumbnails'
import { ZoomablePicture } from './ZoomablePicture'

declare module '../../../shell/screenProperties' {
  // Makes the opening properties known to the shared screen types, from which
  // `ScreenProps<'IMAGEGALLERY'>` takes them.
  interface ScreenProperties {
    IMAGEGALLERY: GalleryOpening
  }
}

interface GalleryPicture extends LotPicture {
  /** There is a high-definition form, and `pressed` shows it. */
  high_res?: boolean
  /**
   * Read once when the gallery opens; later presses of the switch stay inside the gallery.
   */
  pressed?: boolean
}

interface GalleryOpening {
  images: readonly GalleryPicture[]
  /**
   * Counted from zero, and read at opening alone: a later change does not turn the page.
   */
  currentPage?: number
  lotNumber?: number
  /** Called on the last page, where the opener shows something else, such as a video. */
  popToLotDetails?: () => void
  /** Called when the gallery closes. */
  setBackScreenHeader?: () => void
  islotIconCodesSite?: readonly string[]
}

/** All pictures of a lot, one at a time on the whole screen. */
export function ImageGallery(props: ScreenProps<'IMAGEGALLERY'>) {
  const { images, currentPage = 0, lotNumber, popToLotDetails, setBackScreenHeader, navigator } = props
  // Zero until the first layout. The pager waits for a real width, since its slides are sized by
  // it.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const dispatch = useAppDispatch()
  const [page, setPage] = useState(currentPage)
  const [isZoomed, setZoomed] = useState(false)
  // One flag for each picture, by position, so a picture keeps its choice while others are looked
  // at.
  const [sharp, setSharp] = useState(() => images.map(({ pressed }) => Boolean(pressed)))
  const count = images.length
  const pager = useRef<PicturePagerHandle>(null)
  const insets = useSafeAreaInsets()
  useOrientation('any')

  useEffect(() => {
    dispatch(trackingActions.imageViewForTracking({ lotNumber }))
  }, [dispatch, lotNumber])
  // The cleanup runs on closing, but also when the opener hands over another function; it should
  // therefore keep the same one between renders.
  useEffect(() => () => setBackScreenHeader?.(), [setBackScreenHeader])
  const title = fillText('global.of', { position: page + 1, count })
  useEffect(() => navigator.setTitle({ title }), [navigator, title])

  // Ends the zoom together with the turn; otherwise the new page would come up with the pager
  // still locked. With 5 pictures, position 4 is the last and calls the opener.
  const turnTo = (position: number) => {
    setPage(position)
    setZoomed(false)
    if (position === count - 1) popToLotDetails?.()
  }
  const toggleSharp = () => setSharp(sharp.map((isSharp, position) => (position === page ? !isSharp : isSharp)))

  // An upright phone has room for all pictures below the one in sight; somebody who looks closer wants the whole screen.
  const isUpright = !isTablet() && height > width
  // Before the first layout height and width are both 0, so this is false and the grid does not
  // flash up.
  const showsAll = isUpright && !isZoomed && count > 1
  // Three quarters of the width gives a 4:3 slide: 400 wide becomes 300 high, and the grid gets
  // what is left. Without the grid the slide takes the full height.
  const slideHeight = showsAll ? Math.round(width * 0.75) : height
  // An empty list has no picture at `page`; the fallback then leaves the switch out instead of
  // failing.
  const { high_res: hasSharp } = images[page] ?? {}

  // At most one set of small pictures appears: the grid belongs to an upright phone, the
  // thumbnails to a tablet, and a phone held sideways has neither.
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <View style={styles.bar}>
        <IconButton icon="arrow-left" label={i18n.translate('global.backButton')} color="#ffffff" onPress={() => navigator.pop()} testId="closeGallery" />
        <Text variant="subheading" color="inverse" heading={1} figures style={styles.title}>
          {title}
        </Text>
        {hasSharp && (
          <Touchable onPress={toggleSharp} chosen={sharp[page]} hitSlop={8} style={[styles.sharp, sharp[page] && styles.isSharp]} {...getTestProperty('hdButton')}>
            <Text variant="label" style={sharp[page] ? styles.onWhite : styles.onBlack}>
              {i18n.translate('lotdetails.hd')}
            </Text>
          </Touchable>
        )}
      </View>
      <View style={styles.room} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
        {width > 0 && (
          <PicturePager
            // A phone that turns begins anew at the same picture.
            key={width}
            count={count}
            width={width}
            gap={10}
            firstIndex={page}
            index={page}
            onIndexChange={turnTo}
            locked={isZoomed}
            name={pictureName(page, count)}
            renderSlide={(position) => {
              // The sharp form needs all three: the picture offers it, its switch is on and there
              // is an address for it. Otherwise the plain picture is shown, which also serves as
              // the placeholder while the sharp one loads.
              const { url, hdUrl, high_res } = images[position]
              const source = high_res && sharp[position] && hdUrl ? hdUrl : url
              // The key changes when a slide becomes the current one or stops being it, so the
              // zoomable picture is built anew and keeps no zoom of its own from an earlier visit.
              return (
                <ZoomablePicture
                  key={String(position === page)}
                  source={source}
                  name={pictureName(position, count)}
                  placeholder={url}
                  width={width}
                  height={slideHeight}
                  isZoomed={isZoomed}
                  onZoom={setZoomed}
                />
              )
            }}
            ref={pager}
            style={{ height: slideHeight }}
          />
        )}
        {showsAll && <AllPictures pictures={images} index={page} onChoose={(position) => pager.current?.show(position, false)} />}
        <View style={styles.watermark}>
          <BrandWatermark islotIconCodesSite={props.islotIconCodesSite} />
        </View>
      </View>
      {isTablet() && count > 1 && (
        <PictureThumbnails
          pictures={images}
          index={page}
          onChoose={(position) => pager.current?.show(position, false)}
          frameColor="#ffffff"
          room={THUMBNAILS}
          style={styles.thumbnails}
        />
      )}
    </View>
  )
}

/** From so many on they are three in a line. */
const MANY = 9

/** All pictures below the one in sight, each a press away. */
function AllPictures({ pictures, index, onChoose }: { pictures: readonly LotPicture[]; index: number; onChoose: (index: number) => void }) {
  // Eight pictures stand two in a line, nine stand three in a line.
  const share = pictures.length >= MANY ? styles.third : styles.half
  // The address is the key, so no two pictures may share one. A video gets an icon in place of a
  // picture, and the inner picture has an empty label because the touchable around it already
  // speaks the name.
  return (
    <ScrollView style={styles.all} contentContainerStyle={styles.grid}>
      {pictures.map(({ url, hasVideo }, position) => (
        <Touchable
          key={url}
          aria-label={pictureName(position, pictures.length)}
          chosen={position === index}
          onPress={() => onChoose(position)}
          style={[styles.small, share, position === index && styles.isInSight]}
          {...getTestProperty(`picture_${position + 1}`)}
        >
          {hasVideo ? <Icon name="play-circle" color="#ffffff" /> : <Picture source={url} accessibilityLabel="" contentFit="cover" style={styles.whole} />}
          {position === index && <View style={styles.frame} />}
        </Touchable>
      ))}
    </ScrollView>
  )
}

/**
 * The room handed to the thumbnails on a tablet.
 */
const THUMBNAILS = 480

/**
 * In the grid the basis decides how many fit: two of 40% fit a line and a third does not, while
 * three of 30% fit and a fourth does not. Growing fills the line, and the maximum width keeps a
 * lone last picture from spreading across it. The frame lies over the picture, so choosing one
 * shifts nothing, and the watermark lets touches through to what is beneath.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#000000' },
  bar: { height: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  title: { flex: 1, paddingHorizontal: 4 },
  room: { flex: 1 },
  thumbnails: { flexGrow: 1, justifyContent: 'center', padding: 12 },
  sharp: { minWidth: 44, height: 32, alignItems: 'center', justifyContent: 'center', marginHorizontal: 12, borderRadius: 8, borderWidth: 1.5, borderColor: '#ffffff' },
  isSharp: { backgroundColor: '#ffffff' },
  onWhite: { fontWeight: '700', color: '#000000' },
  onBlack: { fontWeight: '700', color: '#ffffff' },
  all: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingTop: 4 },
  small: { aspectRatio: 4 / 3, flexGrow: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', opacity: 0.7 },
  half: { flexBasis: '40%', maxWidth: '50%' },
  third: { flexBasis: '30%', maxWidth: '33.3%' },
  isInSight: { opacity: 1 },
  frame: { ...StyleSheet.absoluteFill, borderWidth: 3, borderColor: '#ffffff' },
  whole: { width: '100%', height: '100%' },
  watermark: { position: 'absolute', right: 20, bottom: 20, pointerEvents: 'none' },
})
