/*
 * Builds one table of native modules whose calls end in the shared `device` object: opened links,
 * shared files and stored texts are written there, where a journey can look at them afterwards.
 * Platform.OS is read once, when the module loads, and decides which entries are null, as with
 * IntentAndroid against LinkingManager. The start link, the connection state and the stored texts
 * are read at each call, so a change to `device` shows in the next answer.
 */
import { Platform } from 'react-native'
import { device, networkState, SCREEN } from './device'

const isAndroid = Platform.OS === 'android'
const events = { addListener() {}, removeListeners() {} }

const links = {
  ...events,
  getInitialURL: async () => device.startLink,
  openURL: async (address: string) => void device.opened.push(address),
  openSettings: async () => void device.opened.push('settings:'),
}

/** What React Native and its libraries ask the platform for. */
export const reactNativeModules = {
  ActionSheetManager: isAndroid
    ? null
    : {
        showShareActionSheetWithOptions({ url }: { url: string }, _fail: unknown, tellEnd: (isShared: boolean) => void) {
          device.opened.push(url)
          tellEnd(true)
        },
      },
  AppState: {
    ...events,
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
  },
  DeviceInfo: { getConstants: () => ({ Dimensions: { window: SCREEN, screen: SCREEN } }) },
  DeviceEventManager: { invokeDefaultBackPressHandler: () => void (device.isOutside = true) },
  IntentAndroid: isAndroid ? links : null,
  LinkingManager: isAndroid ? null : links,
  Networking: device.networking,
  RNCAsyncStorage: {
    getAllKeys: (done: (errors: null, keys: string[]) => void) => done(null, [...device.texts.keys()]),
    // A key without a text comes back paired with null and is not left out: asked for a and b with
    // only a stored, it answers [[a, its text], [b, null]].
    multiGet: (keys: string[], done: (errors: null, entries: unknown[]) => void) =>
      done(null, keys.map((key) => [key, device.texts.get(key) ?? null])),
    multiSet(entries: [string, string][], done: (errors: null) => void) {
      for (const [key, text] of entries) device.texts.set(key, text)
      done(null)
    },
    multiRemove(keys: string[], done: (errors: null) => void) {
      for (const key of keys) device.texts.delete(key)
      done(null)
    },
  },
  RNCNetInfo: { ...events, configure() {}, getCurrentState: async () => networkState() },
  WebSocketModule: device.sockets,
  ReactNativeBlobUtil: {
    ...events,
    getConstants: () => ({ CacheDir: '/cache', DocumentDir: '/documents' }),
    fetchBlob() {},
    fetchBlobForm() {},
    ...(isAndroid && {
      async actionViewIntent(path: string) {
        // It takes a path, and no address, for a file that it may hand to others.
        if (!path.startsWith('/')) throw Object.assign(new Error('Failed to find configured root'), { code: 'EUNSPECIFIED' })
        // Both refusals come before the push, so a path that could not be opened leaves no trace
        // in `device.opened`.
        if (!device.hasPdfViewer) throw Object.assign(new Error('No app installed for application/pdf'), { code: 'ENOAPP' })
        device.opened.push(path)
      },
    }),
  },
  RNCWebViewModule: { isFileUploadSupported: async () => true, shouldStartLoadWithLockIdentifier() {} },
}
