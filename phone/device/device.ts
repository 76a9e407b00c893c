import { Platform } from 'react-native'
import { AppStore } from './AppStore'
import { Ear } from './Ear'
import { Networking } from './Networking'
import { Sockets } from './Sockets'

/** Tells the application something, as the native side does: the application that runs now. */
export const emit = (event: string, ...values: unknown[]) =>
  require('react-native/Libraries/EventEmitter/RCTDeviceEventEmitter').default.emit(event, ...values)

export type Permission = 'calendar' | 'camera' | 'location' | 'microphone' | 'notifications'

interface Secret {
  text: string
  /** Whether a backup takes it to another device. */
  accessible?: string
  /** Given out to this finger or face alone. */
  opensTo?: OwnerSign
}

type OwnerSign = 'face' | 'finger'

export const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 }

const NEW_PHONE = {
  /** What the person answers when the system asks. */
  refuses: new Set<Permission>(),
  /** Nobody can be reached who gives a token for push notifications. */
  isPushServiceAway: false,
  /** Under which the service of push notifications knows this phone. */
  pushToken: undefined as string | undefined,
  /** The link that has started the application. */
  startLink: null as string | null,
  /** A telephone call has the sound to itself. */
  isInCall: false,
  /** A locked or damaged key store throws at whoever asks it. */
  keyStoreFails: false,
  /** How the phone knows its owner; nothing until it has been taught to. */
  knowsOwnerBy: undefined as OwnerSign | undefined,
  /** Somebody else has it in hand. */
  isBorrowed: false,
  /** How often the phone has asked for the finger or face. */
  ownerChecks: 0,
  /** Android brings none along; its owner installs one. */
  hasPdfViewer: true,
  /** Address of the picture that its owner takes or chooses next; without one he calls the picker off. */
  picture: undefined as string | undefined,
}

/** The phone itself: what outlives a run of the application, and what its owner does outside of it. */
export const device = {
  ...NEW_PHONE,
  texts: new Map<string, string>(),
  secrets: new Map<string, Secret>(),
  store: new AppStore(),
  ear: new Ear(),
  networking: new Networking((event, values) => emit(event, values)),
  sockets: new Sockets((event, facts) => emit(event, facts), (): boolean => device.networking.connected),
  /** Addresses that the application handed to the system. */
  opened: [] as string[],
  /** Entries in the owner's calendar. */
  events: [] as object[],
  clipboard: '',
  /** No picture of the screen shows among the open applications. */
  isScreenHidden: false,
  /** The back key has led out of the application. */
  isOutside: false,

  /** Nothing is left of an earlier owner. */
  reset() {
    Object.assign(device, NEW_PHONE, { refuses: new Set(), opened: [], events: [], clipboard: '', isScreenHidden: false, isOutside: false })
    device.texts.clear()
    device.secrets.clear()
    Object.assign(device.store, { owner: 'pays', isReachable: true, unfinished: [], purchases: [], charges: 0 })
    device.ear.hears = ''
    device.networking.clearCookies(() => {})
    device.setConnected(true)
  },

  /** A link comes while the application runs; Android names it as the one of the start from then on. */
  openLink(url: string) {
    if (Platform.OS === 'android') device.startLink = url
    emit('url', { url })
  },

  setConnected(connected: boolean) {
    device.networking.connected = connected
    if (!connected) device.sockets.dropAll()
    emit('netInfo.networkStatusDidChange', networkState())
  },
}

/** How the system describes its connection. */
export const networkState = () =>
  device.networking.connected
    ? { type: 'wifi', isConnected: true, isInternetReachable: true, details: { ipAddress: '192.168.0.2', isConnectionExpensive: false } }
    : { type: 'none', isConnected: false, isInternetReachable: false, details: null }
