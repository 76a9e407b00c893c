import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { Platform } from 'react-native'

const isIos = Platform.OS === 'ios'
const tablet = Device.deviceType === Device.DeviceType.TABLET

export const device = {
  /** What the services call this platform. */
  platformName: isIos ? ('ios' as const) : ('android' as const),
  isWeb: false,
  isTablet: () => tablet,
  hasMouse: () => false,
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',

  /** Stable for an installation; null where the platform tells none. */
  uniqueId: async (): Promise<string | null> => (isIos ? Application.getIosIdForVendorAsync() : Application.getAndroidId()),
}
