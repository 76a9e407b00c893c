import Constants from 'expo-constants'

/**
 * The server writes the settings into the page, so that one browser build serves every brand. The development server
 * does not: its pages have those of a phone build.
 */
export const readBuildSettings = (): unknown =>
  (window as { __BUILD_SETTINGS__?: unknown }).__BUILD_SETTINGS__ ?? (__DEV__ ? Constants.expoConfig?.extra?.buildSettings : undefined)
