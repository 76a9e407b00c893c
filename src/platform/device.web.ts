import { Dimensions } from 'react-native'

/** From this width on the browser shows the tablet's screens; read once, when the page loads. */
const TABLET_WIDTH = 768
/** A phone held sideways is as wide, but its screen is not as high. */
const TABLET_SHORT_SIDE = 600

function isTabletBrowser(): boolean {
  const { width, height } = Dimensions.get('screen')
  return Dimensions.get('window').width >= TABLET_WIDTH && Math.min(width, height) >= TABLET_SHORT_SIDE
}

const tablet = isTabletBrowser()

export const device = {
  /** The services know no browser. */
  platformName: 'android' as 'android' | 'ios',
  isWeb: true,
  isTablet: () => tablet,
  /** A finger swipes where a mouse needs something to press. */
  hasMouse: () => window.matchMedia('(hover: hover)').matches,
  brand: '',
  model: '',
  systemVersion: '',
  uniqueId: async (): Promise<string | null> => null,
}
