import Constants from 'expo-constants'

/** The build's settings, from the application's configuration. */
export const readBuildSettings = (): unknown => Constants.expoConfig?.extra?.buildSettings
