// Lets this file import others in TypeScript.
import 'tsx/cjs'
import { readFileSync } from 'node:fs'
import type { ExpoConfig } from 'expo/config'
import { sandboxSettings } from './sandbox/buildSettings'
import { appInfo, type BuildSettingValues } from './src/site/buildSettings'
import names from './src/ui/brandNames.json'

/** Hosts, brand and keys of a phone build; the browser build gets them from the server instead. */
const settingsFile = process.env.BUILD_SETTINGS
const buildSettings: BuildSettingValues = settingsFile
  ? JSON.parse(readFileSync(settingsFile, 'utf8'))
  : sandboxSettings('http://localhost:8080', 'QXVLUS')
const { brandForApp, applicationId } = buildSettings

const config: ExpoConfig = {
  name: names[brandForApp],
  slug: 'vehicle-auction-member-app',
  scheme: ['vyrdaapp', 'rareveroz'],
  version: appInfo.appVersion().split(' ')[0],
  orientation: 'default',
  icon: `icons/${brandForApp}.png`,
  platforms: ['ios', 'android', 'web'],
  android: {
    package: applicationId,
    versionCode: appInfo.clientVersion,
    // Each device cuts its own shape out of this one, so the mark keeps away from the edges.
    adaptiveIcon: { foregroundImage: `icons/${brandForApp}-android.png` },
    // Without it there are no push notifications.
    googleServicesFile: process.env.GOOGLE_SERVICES_JSON,
  },
  // A tablet that shares its screen between applications lets none of them hold its orientation.
  ios: { bundleIdentifier: applicationId, buildNumber: String(appInfo.clientVersion), supportsTablet: true, requireFullScreen: true },
  plugins: [
    // Keeps what no other device can read out of the backup.
    'expo-secure-store',
    ['expo-local-authentication', { faceIDPermission: 'Signs you in without a password.' }],
    ['expo-calendar', { calendarPermission: 'Adds the auctions you choose to your calendar.', remindersPermission: false }],
    ['expo-location', { locationWhenInUsePermission: 'Shows the vehicles that are near you.' }],
    ['expo-camera', { cameraPermission: 'Reads the bar codes of vehicles.', microphonePermission: 'Listens to what you search for.' }],
  ],
  web: { name: 'Member Auctions', bundler: 'metro', output: 'single' },
  extra: { buildSettings },
}

export default config
