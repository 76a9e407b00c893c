import { readFileSync } from 'node:fs'
import type { ExpoConfig } from 'expo/config'
import type { BuildSettingValues } from './src/site/buildSettings'
import names from './src/ui/brandNames.json'

/** Hosts, brand and keys of a phone build; the browser build gets them from the server instead. */
const settingsFile = process.env.BUILD_SETTINGS ?? 'settings/example.json'
const buildSettings: BuildSettingValues = JSON.parse(readFileSync(settingsFile, 'utf8'))
const { brandForApp, applicationId } = buildSettings

const config: ExpoConfig = {
  name: names[brandForApp],
  slug: 'vehicle-auction-member-app',
  scheme: ['vyrdaapp', 'rareveroz'],
  version: '5.9.7',
  orientation: 'default',
  platforms: ['ios', 'android', 'web'],
  android: { package: applicationId },
  ios: { bundleIdentifier: applicationId, supportsTablet: true },
  plugins: [
    ['expo-local-authentication', { faceIDPermission: 'Signs you in without a password.' }],
    ['expo-calendar', { calendarPermission: 'Adds the auctions you choose to your calendar.', remindersPermission: false }],
    ['expo-location', { locationWhenInUsePermission: 'Shows the vehicles that are near you.' }],
    ['expo-camera', { cameraPermission: 'Reads the bar codes of vehicles.', microphonePermission: 'Listens to what you search for.' }],
  ],
  web: { name: 'Member Auctions', bundler: 'metro', output: 'single' },
  extra: { buildSettings },
}

export default config
