// Lets this file import others in TypeScript.
import 'tsx/cjs'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { ExpoConfig } from 'expo/config'
import { AndroidConfig, withAndroidStyles, withAppDelegate, withMainActivity, withMainApplication } from 'expo/config-plugins'
import { privacyManifest } from './privacyManifest'
import { BRANDS, sandboxSettings } from './sandbox/buildSettings'
import { appInfo, type BuildSettingValues } from './src/site/buildSettings'
import { faultOfSiteFields } from './src/site/siteFields'
import names from './src/ui/brandNames.json'

const { BUILD_SETTINGS, PORT = '8080', BRAND = 'QXVLUS' } = process.env

function fail(line: string): never {
  console.error(line)
  process.exit(1)
}

function readSettings(file: string): BuildSettingValues {
  try {
    const settings = JSON.parse(readFileSync(file, 'utf8'))
    const [open] = /http:\/\/[^"]*/i.exec(JSON.stringify(settings)) ?? []
    if (open) fail(`${file} names ${open}: passwords and bids travel by https alone`)
    const fault = faultOfSiteFields(settings.siteFields)
    if (fault) fail(`${file}: ${fault}`)
    return settings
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

/**
 * Why the application asks for something, by key of the string tables. It never asks for motion, reminders or the position
 * at all times, but libraries could, and the App Store wants a reason for whatever a build contains.
 */
const PURPOSES = {
  NSCalendarsFullAccessUsageDescription: 'purpose.calendar',
  NSCalendarsUsageDescription: 'purpose.calendar',
  NSCameraUsageDescription: 'purpose.camera',
  NSFaceIDUsageDescription: 'purpose.faceId',
  NSLocationAlwaysAndWhenInUseUsageDescription: 'purpose.location',
  NSLocationWhenInUseUsageDescription: 'purpose.location',
  NSMicrophoneUsageDescription: 'purpose.microphone',
  NSMotionUsageDescription: 'purpose.unused',
  NSPhotoLibraryUsageDescription: 'purpose.photos',
  NSRemindersFullAccessUsageDescription: 'purpose.unused',
  NSRemindersUsageDescription: 'purpose.unused',
  NSSpeechRecognitionUsageDescription: 'purpose.speech',
}

const readTexts = (table: string): Record<string, string> =>
  JSON.parse(readFileSync(join(__dirname, `src/i18n/tables/${table}.json`), 'utf8'))

const english = readTexts('en-us')

function purposesIn(table: string) {
  const texts = { ...english, ...readTexts(table) }
  return Object.fromEntries(Object.entries(PURPOSES).map(([name, key]) => [name, texts[key]]))
}

/** The system asks in the language of the device, whichever the member has chosen here. */
const TABLES = { en: 'en-us', ar: 'ar', de: 'de', es: 'es-es', fi: 'fi', fr: 'fr-ca', pl: 'pl', ro: 'ro', ru: 'ru' }

const config: ExpoConfig = {
  name: names[brandForApp],
  slug: 'vehicle-auction-member-app',
  // The system may give a link to any application that answers to its name, so each name belongs to one brand: lots lead
  // into one, shippers' pages back to the other, and no link to the third.
  scheme: { QXVLUS: 'rareveroz', WRKHUS: undefined, DEZUVI: 'vyrdaapp' }[brandForApp],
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
    blockedPermissions: ['READ_EXTERNAL_STORAGE', 'READ_MEDIA_IMAGES', 'SYSTEM_ALERT_WINDOW', 'WRITE_EXTERNAL_STORAGE'].map((name) => `android.permission.${name}`),
  },
  // A tablet that shares its screen between applications lets none of them hold its orientation.
  ios: {
    bundleIdentifier: applicationId,
    buildNumber: String(appInfo.clientVersion),
    supportsTablet: true,
    requireFullScreen: true,
    privacyManifests: privacyManifest,
    infoPlist: { ...purposesIn('en-us'), CFBundleAllowMixedLocalizations: true },
  },
  locales: Object.fromEntries(Object.entries(TABLES).map(([language, table]) => [language, { ios: purposesIn(table) }])),
  plugins: [
    // Keeps what no other device can read out of the backup.
    'expo-secure-store',
    'expo-local-authentication',
    'expo-calendar',
    ['expo-location', { locationAlwaysPermission: false }],
    'expo-camera',
    // Android draws its outline alone, whatever its colours.
    ['expo-notifications', { icon: `icons/${brandForApp}-notification.png` }],
    'expo-speech-recognition',
    '@maplibre/maplibre-react-native',
    ['expo-build-properties', { android: { minSdkVersion: 29 } }],
  ],
  web: { name: 'Member Auctions', bundler: 'metro', output: 'single' },
  extra: { buildSettings },
}

/** The template's first picture is a drawing of its own, and its colours follow a dark mode that the application does not have. */
function startInWhite(app: ExpoConfig): ExpoConfig {
  return withAndroidStyles(app, (file) => {
    const theme = AndroidConfig.Styles.getStyleParent(file.modResults, { name: 'AppTheme' })
    if (theme) theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    const item = { name: 'android:windowBackground', value: '@android:color/white' }
    file.modResults = AndroidConfig.Styles.assignStylesValue(file.modResults, { add: true, parent: { name: 'Theme.App.SplashScreen' }, ...item })
    return file
  })
}

/**
 * All screens are drawn from left to right. The application speaks Arabic, for which phones would mirror them, and React
 * Native looks this up before any script runs.
 */
function keepLeftToRight(app: ExpoConfig): ExpoConfig {
  const withIos = withAppDelegate(app, ({ modResults, ...file }) => {
    const contents = modResults.contents.replace(/(?=^ *let delegate = )/m, '    UserDefaults.standard.set(false, forKey: "RCTI18nUtil_allowRTL")\n')
    return { ...file, modResults: { ...modResults, contents } }
  })
  return withMainApplication(withIos, ({ modResults, ...file }) => {
    const contents = modResults.contents.replace(/(?=^ *loadReactNative\()/m, '    com.facebook.react.modules.i18nmanager.I18nUtil.instance.allowRTL(this, false)\n')
    return { ...file, modResults: { ...modResults, contents } }
  })
}

/**
 * Android may end an application that is out of sight and keep its place among the recent ones. A link that brings it back
 * comes as a new intent, which React Native drops while no script runs: it reads the activity's own. That one has opened its
 * link already when the application comes back by itself.
 */
function readNewestLink(app: ExpoConfig): ExpoConfig {
  return withMainActivity(app, ({ modResults, ...file }) => {
    const contents = modResults.contents
      .replace(/(?=^ *super\.onCreate\(null\))/m, '    if (savedInstanceState != null || (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) intent = android.content.Intent()\n')
      .replace(/(?<=^class MainActivity .*\n)/m, '  override fun onNewIntent(intent: android.content.Intent) { setIntent(intent); super.onNewIntent(intent) }\n\n')
    return { ...file, modResults: { ...modResults, contents } }
  })
}

export default readNewestLink(keepLeftToRight(startInWhite(config)))
