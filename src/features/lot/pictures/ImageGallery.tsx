import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { LotPicture } from '../../../lots/lotRecord'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useOrientation } from '../../../shell/useOrientation'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch } from '../../../state/appStateStore'
import { BrandWatermark } from '../../../ui/BrandWatermark'
import { Text } from '../../../ui/Text'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { pictureName } from './pictureName'
import { PicturePager, type PicturePagerHandle } from './PicturePager'
import { PictureThumbnails } from './PictureThumbnails'
import { ZoomablePicture } from './ZoomablePicture'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    IMAGEGALLERY: GalleryOpening
  }
}

interface GalleryPicture extends LotPicture {
  /** There is a high-definition form, and `pressed` shows it. */
  high_res?: boolean
  pressed?: boolean
}

interface GalleryOpening {
  images: readonly GalleryPicture[]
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
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const dispatch = useAppDispatch()
  const [page, setPage] = useState(currentPage)
  const [isZoomed, setZoomed] = useState(false)
  const [sharp, setSharp] = useState(() => images.map(({ pressed }) => Boolean(pressed)))
  const count = images.length
  const pager = useRef<PicturePagerHandle>(null)
  useOrientation('any')

  useEffect(() => {
    dispatch(trackingActions.imageViewForTracking({ lotNumber }))
  }, [dispatch, lotNumber])
  useEffect(() => () => setBackScreenHeader?.(), [setBackScreenHeader])
  useEffect(() => {
    navigator.setTitle({ title: fillText('global.of', { position: page + 1, count }) })
  }, [navigator, page, count])

  const turnTo = (position: number) => {
    setPage(position)
    setZoomed(false)
    if (position === count - 1) popToLotDetails?.()
  }
  const toggleSharp = () => setSharp(sharp.map((isSharp, position) => (position === page ? !isSharp : isSharp)))

  return (
    <View style={styles.screen} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {width > 0 && (
        <PicturePager
          // A phone that turns begins anew at the same picture.
          key={width}
          count={count}
          slideWidth={width}
          width={width}
          gap={10}
          firstIndex={page}
          index={page}
          onIndexChange={turnTo}
          locked={isZoomed}
          renderSlide={(position) => {
            const { url, hdUrl, high_res } = images[position]
            const source = high_res && sharp[position] && hdUrl ? hdUrl : url
            return (
              <ZoomablePicture
                key={String(position === page)}
                source={source}
                name={pictureName(position, count)}
                placeholder={url}
                width={width}
                height={height}
                isZoomed={isZoomed}
                onZoom={setZoomed}
              />
            )
          }}
          ref={pager}
          style={styles.pager}
        />
      )}
      {count > 1 && (
        <PictureThumbnails
          pictures={images}
          index={page}
          onChoose={(position) => pager.current?.show(position, false)}
          frameColor="#ffffff"
          room={400}
          style={styles.thumbnails}
        />
      )}
      {images[page]?.high_res && (
        <Touchable
          onPress={toggleSharp}
          chosen={sharp[page]}
          style={[styles.sharp, sharp[page] && styles.isSharp]}
          {...getTestProperty('hdButton')}
        >
          <Text variant="bodyStrong" color={sharp[page] ? 'text' : 'inverse'}>
            {i18n.translate('lotdetails.hd')}
          </Text>
        </Touchable>
      )}
      <View style={styles.watermark}>
        <BrandWatermark islotIconCodesSite={props.islotIconCodesSite} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', overflow: 'hidden', backgroundColor: '#000000' },
  pager: { flex: 1 },
  thumbnails: { flexGrow: 1, justifyContent: 'center', padding: 12 },
  sharp: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 1,
    borderColor: '#ffffff',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  isSharp: { backgroundColor: '#ffffff' },
  watermark: { position: 'absolute', right: 20, bottom: 100, pointerEvents: 'none' },
})
