import { randomFillSync, randomUUID } from 'node:crypto'
import { copyFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { Platform } from 'react-native'
import { device, emit, type Permission } from './device'

const isAndroid = Platform.OS === 'android'

const readPermission = (name: Permission) => async () => {
  const granted = !device.refuses.has(name)
  return { granted, status: granted ? 'granted' : 'denied', canAskAgain: granted, expires: 'never' }
}

/** Android puts the application aside for its question, also for one that has been answered. */
const askPermission = (name: Permission) => async () => {
  if (isAndroid) for (const app_state of ['background', 'active']) emit('appStateDidChange', { app_state })
  return readPermission(name)()
}

/** Rejects as the key store does while the phone is locked. */
function secrets() {
  if (device.keyStoreFails) throw new Error('Could not encrypt or decrypt the value')
  return device.secrets
}

function askOwner() {
  device.ownerChecks += 1
  if (device.isBorrowed) throw new Error('User canceled the authentication')
}

/** The system's picker shows what the owner has; an answer without a picture means that he has left it. */
const pickPicture = async () =>
  device.picture ? { canceled: false, assets: [{ uri: device.picture, width: 1200, height: 800 }] } : { canceled: true, assets: null }

/** Writes a picture anew; what it shows does not matter here. */
class Darkroom {
  constructor(private uri: string) {}

  resize() {}
  renderAsync = async () => this
  async saveAsync() {
    const uri = this.uri.replace(/\.\w+$/, '-copy.jpg')
    copyFileSync(fileURLToPath(this.uri), fileURLToPath(uri))
    return { uri }
  }
}

class ExpoCalendar {
  id = 'calendar'
  allowsModifications = true
  isPrimary = true

  async createEvent(event: object) {
    device.events.push(event)
    return event
  }
}

/** Plays silently and never ends. */
class Player {
  play() {
    if (device.isInCall && !isAndroid) throw new Error('Session activation failed')
  }
  replace() {}
  replaceAsync() {}
  setPlaybackRate() {}
  pause() {}
  async seekTo() {}
  remove() {}
  release() {}
  addListener = () => ({ remove() {} })
}

class Recorder {
  async prepareToRecordAsync() {}
}

/** What the modules of Expo ask the platform for. */
export const expoModules = {
  CalendarNext: {
    ExpoCalendar,
    ExpoCalendarEvent: class {},
    ExpoCalendarAttendee: class {},
    ExpoCalendarReminder: class {},
    requestCalendarPermissions: askPermission('calendar'),
    getDefaultCalendarSync: () => new ExpoCalendar(),
    getCalendars: async () => [new ExpoCalendar()],
  },
  ExpoApplication: { androidId: 'a1b2c3', getIosIdForVendorAsync: async () => 'A1-B2-C3' },
  ExpoAsset: { downloadAsync: async (address: string) => address },
  // Android would silence phones that vibrate.
  ExpoAudio: { AudioPlayer: Player, AudioRecorder: Recorder, ...(!isAndroid && { setAudioModeAsync: async () => {} }) },
  ExpoCamera: {
    requestCameraPermissionsAsync: askPermission('camera'),
    getCameraPermissionsAsync: readPermission('camera'),
  },
  ExpoClipboard: { setStringAsync: async (text: string) => ((device.clipboard = text), true) },
  ExpoCrypto: { getRandomValues: (bytes: Uint8Array) => void randomFillSync(bytes) },
  ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
  ExpoDevice: { deviceType: 1, modelName: isAndroid ? 'Android phone' : 'iPhone', osVersion: isAndroid ? '16' : '26.0' },
  ...(!isAndroid && { ExpoIap: device.store.module }),
  ExpoImage: { Image: class {}, prefetch: async () => true },
  ExpoImageManipulator: { manipulate: (uri: string) => new Darkroom(uri) },
  ExponentImagePicker: { launchCameraAsync: pickPicture, launchImageLibraryAsync: pickPicture },
  ExpoLocalAuthentication: {
    supportedAuthenticationTypesAsync: async () => [device.knowsOwnerBy === 'face' ? 2 : 1],
  },
  ExpoLocation: {
    requestForegroundPermissionsAsync: askPermission('location'),
    getForegroundPermissionsAsync: readPermission('location'),
    getCurrentPositionAsync: async () => ({ coords: { latitude: 32.78, longitude: -96.8 } }),
  },
  ExpoNotificationChannelManager: {},
  ExpoNotificationChannelGroupManager: {},
  ExpoNotificationPermissionsModule: { requestPermissionsAsync: askPermission('notifications') },
  ExpoPushTokenManager: {
    addListener: () => ({ remove() {} }),
    // Android says that it has none; iOS says nothing until it has one.
    async getDevicePushTokenAsync() {
      while (device.isPushServiceAway) {
        if (isAndroid) throw new Error('SERVICE_NOT_AVAILABLE')
        await new Promise((goOn) => setTimeout(goOn, 100))
      }
      return (device.pushToken ??= randomUUID())
    },
    async unregisterForNotificationsAsync() {
      if (isAndroid && !device.networking.connected) throw new Error('SERVICE_NOT_AVAILABLE')
      device.pushToken = undefined
    },
  },
  // Android has one switch for photographs and for the picture among the open applications.
  ExpoScreenCapture: isAndroid
    ? { preventScreenCapture: async () => void (device.isScreenHidden = true), allowScreenCapture: async () => void (device.isScreenHidden = false) }
    : {
        enableAppSwitcherProtection: async () => void (device.isScreenHidden = true),
        disableAppSwitcherProtection: async () => void (device.isScreenHidden = false),
      },
  ExpoScreenOrientation: { lockAsync: async () => {} },
  ExpoSecureStore: {
    WHEN_UNLOCKED_THIS_DEVICE_ONLY: 'this device only',
    canUseBiometricAuthentication: () => device.knowsOwnerBy !== undefined,
    async getValueWithKeyAsync(key: string) {
      const { text = null, opensTo } = secrets().get(key) ?? {}
      // Whatever the phone has learned since may be somebody else's.
      if (opensTo && opensTo !== device.knowsOwnerBy) return null
      if (opensTo) askOwner()
      return text
    },
    async setValueWithKeyAsync(text: string, key: string, options: { keychainAccessible?: string; requireAuthentication?: boolean }) {
      const { keychainAccessible: accessible, requireAuthentication: isGuarded } = options
      const known = secrets().get(key)
      if (isGuarded && !device.knowsOwnerBy) throw new Error('No biometrics are currently enrolled')
      if (isGuarded && (isAndroid || known?.opensTo)) askOwner()
      // Of an entry that is there only the text changes.
      secrets().set(key, { accessible, opensTo: isGuarded ? device.knowsOwnerBy : undefined, ...known, text })
    },
    deleteValueWithKeyAsync: async (key: string) => void secrets().delete(key),
  },
  ExpoSpeechRecognition: { ...device.ear.module, requestPermissionsAsync: askPermission('microphone') },
  // The system's own question lies over the application, and nobody has to answer it.
  ExpoStoreReview: { isAvailableAsync: async () => true, requestReview: async () => {} },
  ExpoVideo: { VideoPlayer: Player, VideoThumbnail: class {} },
  // Its own stand-in keeps files in memory; the package does not hand it out.
  FileSystem: require('../../node_modules/expo-file-system/mocks/FileSystem'),
}
