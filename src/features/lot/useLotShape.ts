import { useWindowDimensions, type ScaledSize } from 'react-native'
import { isTablet } from '../../site/buildSettings'
import { useRoomWidth } from '../../ui/roomWidth'

/** From this width on pictures and facts stand side by side. */
const COLUMNS_FROM = 560
/** From here on the right column holds every fact. */
const ALL_FACTS_FROM = 1100
const PICTURE_SHARE = 0.57
/** All facts stand closer, and leave more. */
const PICTURE_SHARE_BESIDE_ALL = 0.6
/** Widths keep to a raster. */
const RASTER = 16
/** A window this low shows a part of the picture's height, so that the first facts are on its screen too. */
const LOW = 700
const LOW_SHARE = 0.36
/** With enlarged letters even less is left; a phone on its side is as low, but wide. */
const VERY_LOW = 560
const VERY_LOW_SHARE = 0.25
/** Here a name in large letters would take the room of the facts. */
const NARROW = 340

interface LotShape {
  /** One column, or two: left what one sees, right what one reads. */
  isBeside: boolean
  hasAllFactsBeside: boolean
  /** A low phone: what stands over the facts is small there. */
  isLow: boolean
  nameVariant: 'heading' | 'title'
  picture: { width: number; height: number }
}

const shareOfHeight = ({ width, height }: ScaledSize) => (height < VERY_LOW && width < height ? VERY_LOW_SHARE : height < LOW ? LOW_SHARE : 0.5)

/** How the page of a lot is laid out: the room decides, not the device. */
export function useLotShape(): LotShape {
  const room = useRoomWidth()
  const window = useWindowDimensions()
  const isBeside = isTablet() && room >= COLUMNS_FROM
  const hasAllFactsBeside = room >= ALL_FACTS_FROM
  const share = hasAllFactsBeside ? PICTURE_SHARE_BESIDE_ALL : PICTURE_SHARE
  const width = isBeside ? Math.round((room * share) / RASTER) * RASTER : room
  const whole = isBeside ? width * 0.75 : Math.min(isTablet() ? (width * 2) / 3 : width * 0.75, window.height * shareOfHeight(window))
  const isLow = !isTablet() && window.height < LOW
  return { isBeside, hasAllFactsBeside, isLow, nameVariant: isLow || room < NARROW ? 'heading' : 'title', picture: { width, height: Math.floor(whole) } }
}
