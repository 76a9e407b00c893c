/*
 * Draws one introduction slide at a given width and height, with an optional sky, pins and
 * floating cards. `IntroScene` finds the parts in `DRAWINGS` by the slide's key and chooses
 * between two layouts by the proportion of height to width: the drawing stands on the lower edge
 * under its sky, or it fills the whole scene. Pins appear only in the first layout, because their
 * percentages are measured in the drawing's own box. Floating cards depend on the height alone.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type DimensionValue } from 'react-native'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { Circle, Svg } from '../../ui/drawing'
import { Icon } from '../../ui/Icon'
import { Scene } from '../../ui/scenes/Scene'
import { Standing } from '../../ui/Standing'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import type { IntroSlide } from './introSlides'

/** A watched vehicle has the star of the lists on a pin. */
const Pin = ({ left, top }: { left: DimensionValue; top: DimensionValue }) => (
  <View style={[styles.pin, { left, top }]}>
    <View style={styles.pinFoot} />
    <Icon name="star" color={colors.chosen} />
  </View>
)

const RADIUS = 45
/**
 * The length of the ring, about 282.7 units of the 100 by 100 view box. With a stroke of 8 the
 * radius of 45 reaches out to 49, just inside the box.
 */
const ROUND = 2 * Math.PI * RADIUS

/**
 * The bright ring is a single dash of three quarters of the circle, about 212 units. The gap after
 * it is as long as the whole circle, so no second dash begins. A circle's stroke starts at three
 * o'clock; turned by -90 degrees it starts at the top and runs clockwise to nine o'clock.
 */
const LiveBid = ({ isWide }: { isWide: boolean }) => (
  <View style={[styles.floating, styles.bid, isWide && styles.wideBid]}>
    <View style={styles.ring}>
      <Svg width={84} height={84} viewBox="0 0 100 100">
        <Circle cx={50} cy={50} r={RADIUS} fill="none" strokeWidth={8} stroke="#c4e5cb" />
        <Circle
          cx={50}
          cy={50}
          r={RADIUS}
          fill="none"
          strokeWidth={8}
          stroke={tones.success.solid}
          strokeLinecap="round"
          strokeDasharray={`${ROUND * 0.75} ${ROUND}`}
          transform="rotate(-90 50 50)"
        />
      </Svg>
      <View style={styles.ringCentre}>
        <Scene file={require('../live/places/flags/AZUSA.webp')} style={styles.flag} />
      </View>
    </View>
    <View style={styles.fill}>
      <Standing text={i18n.translate('bidStatus.B')} tone="success" />
      <Text figures style={styles.price}>
        $8,250
      </Text>
      <Text variant="small" color="textMuted" numberOfLines={1}>
        2021 Toyota Corolla SE
      </Text>
    </View>
  </View>
)

const News = ({ lot, below, children }: { lot: string; below?: boolean; children: ReactNode }) => (
  <View style={[styles.floating, styles.news, below && styles.below]}>
    <Icon name="bell" color={colors.chosen} />
    <View style={styles.words}>
      <Text variant="label" numberOfLines={1}>
        {lot}
      </Text>
      {children}
    </View>
  </View>
)

interface Drawing {
  /**
   * The number that `require` gives for a bundled image in React Native.
   */
  file: number
  /** Goes on above the drawing, which stands on the lower edge. */
  sky?: string
  /** Belongs to a place in the drawing. A low scene has no room beside the logo. */
  pins?: (isLow: boolean) => ReactNode
  /** A piece of the application that floats over it. */
  floating?: (isWide: boolean) => ReactNode
}

/**
 * A drawing without `sky` fills its room at any proportion and would never show pins, since both
 * the lower layout and the pins need a sky.
 */
const DRAWINGS: Record<IntroSlide['key'], Drawing> = {
  welcome1: { file: require('../../ui/scenes/intro-network.webp') },
  welcome2: { file: require('../../ui/scenes/intro-auctions.webp'), sky: '#2e6597', floating: (isWide) => <LiveBid isWide={isWide} /> },
  welcome3: {
    file: require('../../ui/scenes/intro-watchlists.webp'),
    sky: '#2f6ba8',
    // `isLow` here is measured against `ROOM_FOR_PINS`, not `LOW`. At a width of 400 the left pin
    // goes below a height of 360, and below 240 the other layout is used, which has no pins at
    // all.
    pins: (isLow) => (
      <>
        {!isLow && <Pin left="29%" top="58.5%" />}
        <Pin left="71%" top="63%" />
      </>
    ),
  },
  welcome4: {
    file: require('../../ui/scenes/intro-notifications.webp'),
    sky: '#17233f',
    // Ignores `isWide`: the two cards look the same at each width, and only the box around them
    // moves inwards.
    floating: () => (
      <>
        <News lot="2019 Ford F150 XLT">
          <Standing text={i18n.translate('bidStatus.C')} tone="danger" note={dateTimeUtils.hoursText(80)} />
        </News>
        <News below lot="2021 Toyota Corolla SE">
          <Standing text={i18n.translate('bidStatus.B')} tone="success" note={dateTimeUtils.hoursText(2)} />
        </News>
      </>
    ),
  },
}

/** A lower scene has no room for what floats over it. */
const ROOM_TO_FLOAT = 400

/** Of its width: below that the logo lies where the left pin would stand. */
const ROOM_FOR_PINS = 0.9

/** Of its width: of a scene that is lower the lower edge alone would be seen. */
const LOW = 0.6

/** What a slide tells, as a drawing that fills its room. */
export function IntroScene({ slide, width, height }: { slide: IntroSlide; width: number; height: number }) {
  const { file, sky, pins, floating } = DRAWINGS[slide.key]
  // At a width of 400 a scene is low below a height of 240.
  const isLow = height < width * LOW
  const isWide = width > 500
  // The yard is as wide as the scene and takes its height from its aspect ratio, about 544 at a
  // width of 400. In a higher scene the background colour shows above it as sky; in a lower one
  // its top is cut off by `overflow`.
  return (
    <View aria-hidden style={[styles.scene, { width, height, backgroundColor: sky }]}>
      {sky && !isLow ? (
        <View style={styles.yard}>
          <Scene file={file} style={StyleSheet.absoluteFill} />
          {pins?.(height < width * ROOM_FOR_PINS)}
        </View>
      ) : (
        <Scene file={file} focus={sky ? 66 : 40} style={StyleSheet.absoluteFill} />
      )}
      {floating && height >= ROOM_TO_FLOAT && <View style={[styles.cards, isWide && styles.wideCards]}>{floating(isWide)}</View>}
    </View>
  )
}

const { colors, tones, shadows } = theme

/**
 * The negative margins of `pin` put its tip, not its corner, on the given place: 24 is half its
 * width, and 56 is its height of 48 plus the part of the turned square that sticks out below.
 */
const styles = StyleSheet.create({
  scene: { overflow: 'hidden', pointerEvents: 'none' },
  yard: { position: 'absolute', left: 0, right: 0, bottom: 0, aspectRatio: 390 / 530 },
  cards: { position: 'absolute', top: 92, left: 24, right: 24, gap: 12 },
  wideCards: { top: 112, left: 96, right: 96 },
  floating: { flexDirection: 'row', alignItems: 'center', paddingVertical: 14, paddingHorizontal: 16, borderRadius: 16, backgroundColor: colors.surface, ...shadows.high },
  bid: { gap: 16 },
  wideBid: { gap: 20, paddingVertical: 16, paddingHorizontal: 20 },
  news: { gap: 12 },
  // Its shadow would fall on the card above.
  below: { boxShadow: 'none' },
  fill: { flex: 1 },
  words: { flex: 1, gap: 2 },
  price: { fontSize: 40, lineHeight: 44, fontWeight: '700', letterSpacing: -1.4 },
  ring: { width: 84, height: 84 },
  flag: { width: 44, height: 44, borderRadius: 22 },
  ringCentre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  pin: {
    position: 'absolute', width: 48, height: 48, marginTop: -56, marginLeft: -24, alignItems: 'center', justifyContent: 'center', borderRadius: 24,
    backgroundColor: colors.surface, ...shadows.middle,
  },
  pinFoot: { position: 'absolute', bottom: -5, left: 18, width: 12, height: 12, borderRadius: 2, backgroundColor: colors.surface, transform: [{ rotate: '45deg' }] },
})
