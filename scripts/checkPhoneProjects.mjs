/*
 * Compares generated Android and iOS projects with the lists and values below. For each brand
 * `generate` fills a folder under `dist/native`, and `checkAndroid` and `checkIos` read manifests,
 * build files and generated code from it. They report through `expect`, which adds a difference to
 * `complaints` instead of throwing, so one run shows the differences of all brands. Any complaint
 * makes the exit code 1.
 */
import { execFile } from 'node:child_process'
import { cpSync, existsSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { inspect, isDeepStrictEqual, promisify } from 'node:util'
import { ensureInstalled } from './ensureInstalled.mjs'

ensureInstalled()
// A fresh copy of the project has its packages only now.
const [{ default: plist }, { default: configPlugins }, { default: sharp }] = await Promise.all([
  import('@expo/plist'), import('expo/config-plugins.js'), import('sharp'),
])

/*
 * Generates the native projects of every brand in a copy, and looks for what a store would refuse or the owner of a
 * phone would resent. A new permission has to be wanted: it joins one of these lists.
 */
const ANDROID_PERMISSIONS = [
  'ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'ACCESS_NETWORK_STATE', 'ACCESS_WIFI_STATE', 'CAMERA', 'DETECT_SCREEN_CAPTURE',
  'DOWNLOAD_WITHOUT_NOTIFICATION', 'INTERNET', 'MODIFY_AUDIO_SETTINGS', 'POST_NOTIFICATIONS', 'READ_CALENDAR', 'RECEIVE_BOOT_COMPLETED',
  'RECORD_AUDIO', 'USE_BIOMETRIC', 'USE_FINGERPRINT', 'VIBRATE', 'WAKE_LOCK', 'WRITE_CALENDAR',
]
/**
 * Has to stay in sorted order, like the list for Android: what is found gets sorted, and the two
 * are compared place by place.
 */
const IOS_PERMISSIONS = [
  'NSCalendarsFullAccessUsageDescription', 'NSCalendarsUsageDescription', 'NSCameraUsageDescription', 'NSFaceIDUsageDescription',
  'NSLocationAlwaysAndWhenInUseUsageDescription', 'NSLocationWhenInUseUsageDescription', 'NSMicrophoneUsageDescription',
  'NSMotionUsageDescription', 'NSPhotoLibraryUsageDescription', 'NSRemindersFullAccessUsageDescription',
  'NSRemindersUsageDescription', 'NSSpeechRecognitionUsageDescription',
]
const LANGUAGES = ['en', 'ar', 'de', 'es', 'fi', 'fr', 'pl', 'ro', 'ru']
/** Who answers to another application's name keeps its links from it. */
const schemesOf = (brand) => ({ QXVLUS: ['rareveroz'], WRKHUS: [], DEZUVI: ['vyrdaapp'] })[brand]
/**
 * A text, as is the one for iOS: it is compared strictly with what an expression cut out of a
 * file, and the number 29 would not equal "29".
 */
const OLDEST_ANDROID = '29'
const OLDEST_IOS = '16.4'

/**
 * From brand code to the name people see. The iOS project and its folder are expected under that
 * name too.
 */
const BRAND_NAMES = JSON.parse(readFileSync('src/ui/brandNames.json', 'utf8'))
/**
 * What the copy consists of. A file that the configuration begins to read has to be added here, or
 * the generated project will lack it.
 */
const SOURCES = ['app.config.ts', 'privacyManifest.ts', 'index.ts', 'package.json', 'tsconfig.json', 'icons', 'sandbox', 'src']
const run = promisify(execFile)
const complaints = []

const readManifest = (file) => configPlugins.AndroidConfig.Manifest.readAndroidManifestAsync(file).then(({ manifest }) => manifest)

/** What the libraries ask for on Android: Gradle adds it to what the generated project names. */
async function permissionsOfLibraries() {
  // The lists are long: 2 ** 26 bytes are 64 MiB, while Node ends a child process after 1 MiB by
  // default.
  const ask = async (what) => JSON.parse((await run('npx', ['--no-install', 'expo-modules-autolinking', what, '--platform', 'android', '--json'], { maxBuffer: 2 ** 26 })).stdout)
  const [{ modules }, { dependencies }] = await Promise.all([ask('resolve'), ask('react-native-config')])
  const folders = [...modules.flatMap(({ projects }) => projects), ...Object.values(dependencies).map(({ platforms }) => platforms.android)]
  // Libraries without an Android part, or without a manifest in the usual place, have nothing to
  // ask for and drop out.
  const files = folders.map((library) => library && join(library.sourceDir, 'src/main/AndroidManifest.xml')).filter((file) => file && existsSync(file))
  return (await Promise.all(files.map(readManifest))).flatMap((manifest) => manifest['uses-permission'] ?? [])
}

/** Generates both projects of a brand with settings that no other one has, and gives their folder. */
async function generate(brand) {
  // Each brand has its own folder, since all are generated at the same time. It is emptied first,
  // so nothing of an earlier run can pass the checks.
  const folder = resolve('dist/native', brand)
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder, { recursive: true })
  for (const source of SOURCES) cpSync(source, join(folder, source), { recursive: true })
  // A link is enough for the packages, and spares a copy of them for each brand.
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'))
  // The identifier differs by brand, for example "test.example.wrkhus", so the checks can tell
  // that it really came from these settings.
  const settings = { ...JSON.parse(readFileSync('settings/example.json', 'utf8')), brandForApp: brand, applicationId: `test.example.${brand.toLowerCase()}` }
  writeFileSync(join(folder, 'settings.json'), JSON.stringify(settings))
  // The first `--no-install` keeps npx to the packages that are there; the second keeps `prebuild`
  // from installing any.
  await run('npx', ['--no-install', 'expo', 'prebuild', '--no-install'], {
    cwd: folder,
    env: { ...process.env, BUILD_SETTINGS: 'settings.json', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_GIT_STATUS: '1', CI: '1' },
  })
  return { folder, applicationId: settings.applicationId }
}

async function checkAndroid(expect, { folder, brand, name, applicationId }) {
  const main = join(folder, 'android/app/src/main')
  const manifest = await readManifest(join(main, 'AndroidManifest.xml'))
  const application = manifest.application[0]
  const activity = application.activity[0]
  // Shortens "android.permission.CAMERA" to "CAMERA". A permission outside that namespace keeps
  // its full name.
  const names = (permissions) => permissions.map(({ $ }) => $['android:name'].replace('android.permission.', ''))
  const own = manifest['uses-permission']
  // An entry marked "remove" tells Gradle to drop the permission even if a library asks for it, so
  // it is taken from both sources below.
  const removed = names(own.filter(({ $ }) => $['tools:node'] === 'remove'))
  // A set, because the project and several libraries may ask for the same permission.
  const wanted = new Set(names([...own, ...fromLibraries]).filter((name) => !removed.includes(name)))
  const schemes = activity['intent-filter'].flatMap(({ data = [] }) => data.map(({ $ }) => $['android:scheme']))
  const build = readFileSync(join(folder, 'android/app/build.gradle'), 'utf8')
  const properties = readFileSync(join(folder, 'android/gradle.properties'), 'utf8')
  const styles = readFileSync(join(main, 'res/values/styles.xml'), 'utf8')

  expect('name', /name="app_name">(.*?)</.exec(readFileSync(join(main, 'res/values/strings.xml'), 'utf8'))?.[1], name)
  expect('application id', /applicationId '(.*)'/.exec(build)?.[1], applicationId)
  expect('permissions', [...wanted].sort(), ANDROID_PERMISSIONS)
  expect('schemes', schemes, schemesOf(brand))
  expect('orientation', activity.$['android:screenOrientation'], 'unspecified')
  // Undefined means that the attribute is absent; even an explicit "false" would be reported.
  expect('plain text connections', application.$['android:usesCleartextTraffic'], undefined)
  expect('open to debuggers', application.$['android:debuggable'], undefined)
  expect('oldest system', /android\.minSdkVersion=(.*)/.exec(properties)?.[1], OLDEST_ANDROID)
  // Code lies in folders named after the identifier: "test.example.wrkhus" leads to
  // `java/test/example/wrkhus`.
  const readCode = (name) => readFileSync(join(main, 'java', ...applicationId.split('.'), `${name}.kt`), 'utf8')
  // The order is what counts: the direction has to be settled before React Native loads. `[^]*`
  // also spans line breaks.
  expect('left to right from the start', /allowRTL\(this, false\)[^]*loadReactNative\(/.test(readCode('MainApplication')), true)
  const mainActivity = readCode('MainActivity')
  // Opened again from the list of recent applications, Android hands over the old intent. An empty
  // one has to replace it before `super.onCreate`, or its link would be followed again.
  expect('no link twice', /LAUNCHED_FROM_HISTORY\) != 0\) intent = android\.content\.Intent\(\)\n *super\.onCreate\(/.test(mainActivity), true)
  expect('the link of a return', /^class MainActivity.*\{\n *override fun onNewIntent.*setIntent\(intent\); super\.onNewIntent\(intent\) \}$/m.test(mainActivity), true)
  expect('colours', /name="AppTheme" parent="(.*?)"/.exec(styles)?.[1], 'Theme.AppCompat.Light.NoActionBar')
  // Collects every window background, so a second one would be noticed as well as a different
  // colour.
  expect('what stands before the first screen', styles.match(/(?<="android:windowBackground">)[^<]*/g), ['@android:color/white'])
  const signs = application['meta-data'].filter(({ $ }) => $['android:name'].endsWith('default_notification_icon')).map(({ $ }) => $['android:resource'])
  expect('sign of notifications', signs, ['@drawable/notification_icon', '@drawable/notification_icon'])
  // Android draws this sign from its transparency alone; a picture without any would show as a
  // filled square.
  const sign = await sharp(join(main, 'res/drawable-xxxhdpi/notification_icon.png')).stats()
  expect('sign of notifications, a full square', sign.isOpaque, false)
  for (const picture of ['ic_launcher', 'ic_launcher_foreground']) expect(picture, existsSync(join(main, `res/mipmap-xxxhdpi/${picture}.webp`)), true)
}

async function checkIos(expect, { folder, brand, name, applicationId }) {
  const main = join(folder, 'ios', name)
  const info = plist.default.parse(readFileSync(join(main, 'Info.plist'), 'utf8'))
  const project = readFileSync(join(folder, `ios/${name}.xcodeproj/project.pbxproj`), 'utf8')
  const icon = await sharp(join(main, 'Images.xcassets/AppIcon.appiconset/App-Icon-1024x1024@1x.png')).metadata()
  const reasons = Object.keys(info).filter((key) => key.endsWith('UsageDescription')).sort()

  expect('name', info.CFBundleDisplayName, name)
  expect('application id', /PRODUCT_BUNDLE_IDENTIFIER = "?([^";]*)/.exec(project)?.[1], applicationId)
  expect('permissions', reasons, IOS_PERMISSIONS)
  for (const language of LANGUAGES) {
    const file = join(main, `Supporting/${language}.lproj/InfoPlist.strings`)
    // A missing file counts as empty, so every reason is then reported for that language.
    const texts = existsSync(file) ? readFileSync(file, 'utf8') : ''
    // Asks for a line of the form `key = "text";` with at least ten characters and no dollar sign,
    // so a placeholder such as "$(PRODUCT_NAME)" does not pass for a text.
    expect(`reasons without a text in "${language}"`, reasons.filter((key) => !new RegExp(`^${key} = "[^$]{10,}";$`, 'm').test(texts)), [])
  }
  expect('schemes', info.CFBundleURLTypes.flatMap((type) => type.CFBundleURLSchemes), [...schemesOf(brand), applicationId])
  expect('orientations', info.UISupportedInterfaceOrientations.length, 4)
  expect('plain text connections', info.NSAppTransportSecurity.NSAllowsArbitraryLoads, false)
  // The project names the oldest system once for each build configuration; the set shows whether
  // they all agree.
  expect('oldest system', new Set(project.match(/(?<=IPHONEOS_DEPLOYMENT_TARGET = )[^;]*/g)), new Set([OLDEST_IOS]))
  const privacy = plist.default.parse(readFileSync(join(main, 'PrivacyInfo.xcprivacy'), 'utf8'))
  expect('privacy manifest, tracking', privacy.NSPrivacyTracking, false)
  expect('privacy manifest, payment data', privacy.NSPrivacyCollectedDataTypes.some((data) => data.NSPrivacyCollectedDataType.endsWith('PaymentInfo')), true)
  const start = readFileSync(join(main, 'AppDelegate.swift'), 'utf8')
  expect('left to right from the start', /"RCTI18nUtil_allowRTL"[^]*startReactNative/.test(start), true)
  // The store takes an icon only without transparency, hence the last value.
  expect('icon', [icon.width, icon.height, icon.hasAlpha], [1024, 1024, false])
}

console.log('Generating the native projects of all brands …')
/**
 * Read once, before the brands: the libraries are the same for all, and `checkAndroid` needs the
 * result.
 */
const fromLibraries = await permissionsOfLibraries()
await Promise.all(Object.entries(BRAND_NAMES).map(async ([brand, name]) => {
  const { folder, applicationId } = await generate(brand)
  for (const [platform, check] of Object.entries({ Android: checkAndroid, iOS: checkIos })) {
    // Made anew for each brand and platform, so that a complaint can name both without the checks
    // passing them along.
    const expect = (what, found, wanted) => {
      if (!isDeepStrictEqual(found, wanted)) complaints.push(`${name}, ${platform}, ${what}: ${inspect(found)}, not ${inspect(wanted)}`)
    }
    await check(expect, { folder, brand, name, applicationId })
  }
}))
console.log(complaints.length > 0 ? complaints.join('\n') : 'They are in order.')
process.exit(complaints.length > 0 ? 1 : 0)
