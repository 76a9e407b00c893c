/*
 * Shows a lot's pictures as a row of slides with controls laid over them, and leads from there to
 * the gallery, the panorama and the video. The pictures come from the lot page's store, while the
 * position in sight is state held here. Buttons and thumbnails do not set that position: they ask
 * the pager to scroll, and the pager reports back where it is. The gallery gets a list of its own
 * made from the same pictures, with a way back to the video slide when one is offered.
 */
import { observer } from 'mobx-react-lite'
import { Suspense, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { LotPicture, LotRecord } from '../../../lots/lotRecord'
import { laterPart } from '../../../platform/laterPart'
import type { Navigator } from '../../../shell/Navigator'
import { getRoutes } from '../../../shell/routes'
import { prepareScreen } from '../../../shell/screenRegistry'
import { isTablet } from '../../../site/buildSettings'
import { useAppState } from '../../../state/appStateStore'
import { BrandWatermark } from '../../../ui/BrandWatermark'
import { Icon } from '../../../ui/Icon'
import { Picture } from '../../../ui/Picture'
import { pictureFit } from '../../../ui/pictureFit'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { useLotPage } from '../lotPage'
import { pill, PictureButton } from './PictureButton'
import { pictureName } from './pictureName'
import { PicturePager, type PicturePagerHandle } from './PicturePager'
import { PictureThumbnails } from './PictureThumbnails'

/**
 * Imported on demand, so it has to be rendered under the Suspense in renderSlide.
 */
const LotVideoPlayer = laterPart(async () => (await import('./LotVideoPlayer')).LotVideoPlayer)

interface LotImageCarouselProps {
  lot: LotRecord
  /** The small form of the first picture, which the reader has seen in the list. */
  preview?: string
  /** Of the picture in sight. */
  size: { width: number; height: number }
  /** The facts stand beside them. */
  isBeside?: boolean
  navigator: Navigator
}

/** Those that the gallery turns; a press on "full screen" asks for the sharp ones at once. */
const galleryPictures = (pictures: readonly LotPicture[], withVideo: boolean, isSharp: boolean) =>
  pictures
    .filter(({ hasVideo }) => withVideo || !hasVideo)
    .map((picture) => {
      // Both the flag and the address are needed. With both and no press on "full screen" the
      // result is high_res true, pressed false; without hdUrl both stay false, even after that
      // press.
      const isSharpOffered = Boolean(picture.hasHighResolutionUrl && picture.hdUrl)
      return { ...picture, high_res: isSharpOffered, pressed: isSharpOffered && isSharp }
    })

/** The pictures of a lot, its video behind them, and the ways to see more of the vehicle. */
export const LotImageCarousel = observer(function LotImageCarousel(props: LotImageCarouselProps) {
  const { lot, preview, size: slide, isBeside, navigator } = props
  const site = useAppState((state) => state.siteConfig)
  const { width } = slide
  const pager = useRef<PicturePagerHandle>(null)
  // Changed only through the pager's onIndexChange. Pressing the third thumbnail calls show(2,
  // false), the strip scrolls to 2 × width, and that scroll sets the index to 2.
  const [index, setIndex] = useState(0)
  // The page's facts must be loaded before this is rendered: the "!" checks nothing at run time,
  // and destructuring an absent value throws.
  const { pictures: images, panoramas, missing } = useLotPage().store.facts!
  // -1 for a lot without pictures. The optional chaining below and the test in the effect rely on
  // that.
  const last = images.length - 1
  const isFilmed = site.filmsLots || (site.showKivoAppLotVideo && lot.kivoAppUser)
  // The video counts only as the last entry, since the video button and the way back from the
  // gallery both scroll to `last`.
  const offersVideo = Boolean(isFilmed && images[last]?.hasVideo)
  const { interiorImage: interiorPanoramicImage, exteriorImage: exteriorPanoramicImage } = panoramas
  const turns = Boolean(site.enablePanoramicView && (interiorPanoramicImage || exteriorPanoramicImage?.url))

  // Prepares only the screens that can be opened from here: the gallery needs at least one
  // picture, the panorama an interior picture or an exterior address.
  useEffect(() => {
    if (last >= 0) prepareScreen(getRoutes().IMAGEGALLERY.screen)
    if (turns) prepareScreen(getRoutes().PANORAMIC_IMAGE.screen)
  }, [last, turns])

  // Given to the gallery as popToLotDetails only if a video is offered, so `last` is then the
  // video's slide. Of 12 entries it shows index 11, without animation.
  function leaveGalleryForVideo() {
    navigator.pop(true)
    // A browser scrolls nothing that is still hidden under the gallery.
    requestAnimationFrame(() => pager.current?.show(last, false))
  }
  // currentPage is counted in the full list, while the gallery may get one without videos. Both
  // agree as long as a video that is dropped stands behind the picture pressed.
  const openGallery = (currentPage: number, isSharp: boolean) =>
    navigator.push('IMAGEGALLERY', {
      images: galleryPictures(images, offersVideo, isSharp),
      currentPage,
      lotNumber: lot.lotNumber,
      islotIconCodesSite: lot.lotIconCodes,
      ...(offersVideo && { popToLotDetails: leaveGalleryForVideo }),
    })

  // Built ahead of the return for an empty list, because a lot without pictures can still have a
  // panorama. When `turns` is false this is false too, and React draws nothing for it.
  const turnButton = turns && (
    <PictureButton
      icon="rotate-360"
      text={i18n.translate('global.360Image')}
      label={i18n.translate('global.360Image')}
      onPress={() => navigator.push('PANORAMIC_IMAGE', { interiorPanoramicImage, exteriorPanoramicImage })}
      testId="panoramaIcon"
    />
  )

  // Hooks belong above this return; one placed below it would be skipped for an empty list and
  // break React's order of hooks. missing.pictures tells pictures that failed to load from a lot
  // that has none.
  if (images.length === 0) {
    return (
      <View style={styles.strip} {...getTestProperty('imageCarouselView')}>
        <View style={[styles.picture, styles.missing, slide]}>
          <Icon name="camera" size={48} color={theme.colors.textDisabled} />
          <Text color="textMuted">{i18n.translate(missing.pictures ? 'lotdetails.picturesFailed' : 'lotdetails.picture.missing')}</Text>
          {turnButton}
        </View>
      </View>
    )
  }

  // The pager calls this for the slide in sight and up to two on either side: at index 3, for
  // positions 1 to 5. A slide further away is unmounted, and the video's player with it.
  function renderSlide(position: number, isInSight: boolean) {
    const { url, hasVideo } = images[position]
    if (hasVideo) {
      // The fallback has the size of the slide, so the strip keeps its height while the player is
      // loading.
      return (
        <Suspense fallback={<View style={[styles.picture, slide]} />}>
          <LotVideoPlayer source={url} isAside={!isInSight} navigator={navigator} style={[styles.picture, slide]} />
        </Suspense>
      )
    }
    // A slide out of sight leaves the tab order, or focus would make the strip turn to it. The
    // name is on the touchable and the picture's own label is empty, so that it is read once. The
    // preview belongs to the first picture alone.
    return (
      <Touchable aria-label={pictureName(position, images.length)} tabIndex={isInSight ? 0 : -1} onPress={() => openGallery(position, false)}>
        <Picture
          source={url}
          placeholder={position === 0 ? preview : undefined}
          accessibilityLabel=""
          contentFit={pictureFit(slide)}
          transition={120}
          style={[styles.picture, slide]}
        />
      </Touchable>
    )
  }

  // The index may outlive a list that has become shorter: index 5 of 3 pictures falls back to the
  // first, which exists since the empty list has returned above.
  const { hasVideo: isVideo } = images[index] ?? images[0]
  return (
    <View style={styles.strip} {...getTestProperty('imageCarouselView')}>
      <View>
        <PicturePager
          ref={pager}
          count={images.length}
          width={width}
          index={index}
          onIndexChange={setIndex}
          renderSlide={renderSlide}
        />
        {/* The video has controls of its own. */}
        {!isVideo && (
          <View style={styles.controls}>
            <View style={[pill.body, styles.counter]}>
              <Text variant="noteStrong" color="inverse" {...getTestProperty('imageCounter')}>
                {`${index + 1}/${images.length}`}
              </Text>
            </View>
            <View style={styles.buttons}>
              {offersVideo && (
                <PictureButton
                  icon="play-circle"
                  text={i18n.translate('lotdetails.action.video')}
                  label={i18n.translate('global.watchVideo')}
                  onPress={() => pager.current?.show(last)}
                  testId="videoIcon"
                />
              )}
              {turnButton}
              <PictureButton
                icon="fullscreen"
                label={i18n.translate('global.fullscreen')}
                onPress={() => openGallery(index, true)}
                testId="fullScreenIcon"
              />
            </View>
          </View>
        )}
        {isTablet() && (
          <View style={styles.watermark}>
            <BrandWatermark islotIconCodesSite={lot.lotIconCodes} />
          </View>
        )}
      </View>
      {isTablet() && images.length > 1 && (
        <PictureThumbnails
          pictures={images}
          index={index}
          onChoose={(position) => pager.current?.show(position, false)}
          frameColor={theme.colors.chosen}
          room={width - theme.spacing.md * (isBeside ? 1 : 2)}
          style={[styles.thumbnails, isBeside && styles.toTheEdge]}
        />
      )}
    </View>
  )
})

/**
 * The row of controls spans the whole width, and box-none lets a touch between its buttons reach
 * the slide beneath. The thumbnails' `room` above repeats the paddings set here: two of
 * spacing.md, or one when toTheEdge removes the right one. Change them together.
 */
const styles = StyleSheet.create({
  strip: { backgroundColor: theme.colors.surface, alignItems: 'center' },
  picture: { overflow: 'hidden', backgroundColor: theme.colors.sunken },
  thumbnails: { paddingHorizontal: theme.spacing.md, paddingTop: theme.spacing.sm },
  toTheEdge: { paddingRight: 0 },
  missing: { alignItems: 'center', justifyContent: 'center', gap: theme.spacing.sm },
  controls: {
    position: 'absolute',
    right: 0,
    bottom: theme.spacing.ms,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: theme.spacing.ms,
    pointerEvents: 'box-none',
  },
  counter: { pointerEvents: 'none' },
  buttons: { flexDirection: 'row', gap: theme.spacing.sm },
  watermark: { position: 'absolute', right: theme.spacing.md, bottom: 60, pointerEvents: 'none' },
})
