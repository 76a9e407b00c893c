// Lets this file import others in TypeScript.
import 'tsx/cjs'
import { readFileSync } from 'node:fs'
import type { ExpoConfig } from 'expo/config'
import { BRANDS, sandboxSettings } from './sandbox/buildSettings'
import { appInfo, type BuildSettingValues } from './src/site/buildSettings'
import names from './src/ui/brandNames.json'

const { BUILD_SETTINGS, PORT = '8080', BRAND = 'QXVLUS' } = process.env

function fail(line: string): never {
  console.error(line)
  process.exit(1)
}

function readSettings(file: string): BuildSettingValues {
  try {
    const text = readFileSync(file, 'utf8')
    const [open] = /http:\/\/[^"]*/.exec(text) ?? []
    if (open) fail(`${file} names ${open}: passwords and bids travel by https alone`)
    return JSON.parse(text)
  } catch (error) {
    fail(`BUILD_SETTINGS is "${file}", which cannot be read: ${(error as Error).message}`)
  }
}

function settingsOfSandbox(): BuildSettingValues {
  const brand = BRANDS.find((each) => each === BRAND) ?? fail(`BRAND is "${BRAND}"; it must be one of ${BRANDS.join(', ')}.`)
  // Whoever tries the application on a phone needs no secret of the sandbox.
  return { ...sandboxSettings(`http://localhost:${PORT}`, brand), passwordPagePassphrase: undefined }
}

/** Hosts, brand and keys of a phone build; the browser build gets them from the server instead. */
const buildSettings = BUILD_SETTINGS ? readSettings(BUILD_SETTINGS) : settingsOfSandbox()
const { brandForApp, applicationId } = buildSettings

/** Why the application asks for something; the system shows it in the language of the device. */
const purposes = {
  en: {
    NSCalendarsFullAccessUsageDescription: 'Adds the auctions you choose to your calendar.',
    NSCalendarsUsageDescription: 'Adds the auctions you choose to your calendar.',
    NSCameraUsageDescription: 'Reads the bar codes of vehicles and takes pictures of your documents.',
    NSFaceIDUsageDescription: 'Signs you in without a password.',
    NSLocationWhenInUseUsageDescription: 'Shows the vehicles that are near you.',
    NSMicrophoneUsageDescription: 'Listens to what you search for.',
    NSPhotoLibraryUsageDescription: 'Adds the pictures you choose to your documents.',
    NSSpeechRecognitionUsageDescription: 'Understands what you search for.',
  },
  de: {
    NSCalendarsFullAccessUsageDescription: 'Trägt die Auktionen, die Sie wählen, in Ihren Kalender ein.',
    NSCalendarsUsageDescription: 'Trägt die Auktionen, die Sie wählen, in Ihren Kalender ein.',
    NSCameraUsageDescription: 'Liest die Strichcodes von Fahrzeugen und nimmt Bilder Ihrer Dokumente auf.',
    NSFaceIDUsageDescription: 'Meldet Sie ohne Passwort an.',
    NSLocationWhenInUseUsageDescription: 'Zeigt die Fahrzeuge in Ihrer Nähe.',
    NSMicrophoneUsageDescription: 'Hört zu, wonach Sie suchen.',
    NSPhotoLibraryUsageDescription: 'Fügt die Bilder, die Sie wählen, Ihren Dokumenten hinzu.',
    NSSpeechRecognitionUsageDescription: 'Versteht, wonach Sie suchen.',
  },
}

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
    // The template and some libraries ask for them, the application never does.
    blockedPermissions: ['READ_EXTERNAL_STORAGE', 'SYSTEM_ALERT_WINDOW', 'WRITE_EXTERNAL_STORAGE'].map((name) => `android.permission.${name}`),
  },
  // A tablet that shares its screen between applications lets none of them hold its orientation.
  ios: {
    bundleIdentifier: applicationId,
    buildNumber: String(appInfo.clientVersion),
    supportsTablet: true,
    requireFullScreen: true,
    infoPlist: { ...purposes.en, CFBundleAllowMixedLocalizations: true },
  },
  locales: { en: { ios: purposes.en }, de: { ios: purposes.de } },
  plugins: [
    // Keeps what no other device can read out of the backup.
    'expo-secure-store',
    'expo-local-authentication',
    ['expo-calendar', { remindersPermission: false }],
    ['expo-location', { locationAlwaysAndWhenInUsePermission: false, locationAlwaysPermission: false, motionUsagePermission: false }],
    'expo-camera',
    'expo-speech-recognition',
    '@maplibre/maplibre-react-native',
    ['expo-build-properties', { android: { minSdkVersion: 29 } }],
  ],
  web: { name: 'Member Auctions', bundler: 'metro', output: 'single' },
  extra: { buildSettings },
}

export default config
