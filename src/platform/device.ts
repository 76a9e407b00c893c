import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { Dimensions, Platform } from 'react-native'

/** From this width on the browser shows the tablet's screens; read once, when the page loads. */
const TABLET_WIDTH = 768
/** A phone held sideways is as wide, but its screen is not as high. */
const TABLET_SHORT_SIDE = 600

function isTabletBrowser(): boolean {
  const { width, height } = Dimensions.get('screen')
  return Dimensions.get('window').width >= TABLET_WIDTH && Math.min(width, height) >= TABLET_SHORT_SIDE
}

const isWeb = Platform.OS === 'web'
const tablet = isWeb ? isTabletBrowser() : Device.deviceType === Device.DeviceType.TABLET

export const device = {
  /** What the services call this platform; they know no browser. */
  platformName: Platform.OS === 'ios' ? ('ios' as const) : ('android' as const),
  isWeb,
  isTablet: () => tablet,
  model: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',

  /** Stable for an installation; null where the platform tells none. */
  async uniqueId(): Promise<string | null> {
    if (Platform.OS === 'ios') return Application.getIosIdForVendorAsync()
    if (Platform.OS === 'android') return Application.getAndroidId()
    return null
  },
}
