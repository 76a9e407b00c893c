import './engine'
import { jest } from '@jest/globals'
import { NativeModules } from 'react-native'
import { device } from './device/device'
import { expoModules } from './device/expoModules'
import { reactNativeModules } from './device/reactNativeModules'
import { measureViews } from './measuredViews'

// The application's side of these is the real one; only what lies below is a stand-in.
for (const module of ['react-native/Libraries/AppState/AppState', 'react-native/Libraries/Linking/Linking', 'expo-modules-core']) {
  jest.doMock(module, () => jest.requireActual(module))
}
measureViews()
jest.doMock('react-native-webview/src/RNCWebViewNativeComponent', () => jest.requireActual<typeof import('./device/webPages')>('./device/webPages').webPages(device))
// It hands Node's own functions to phones.
jest.mock('react-native-quick-crypto', () => jest.requireActual('node:crypto'))
jest.mock('@maplibre/maplibre-react-native', () => jest.requireActual('./device/maps'))
jest.mock('react-native-safe-area-context', () => jest.requireActual<{ default: object }>('react-native-safe-area-context/jest/mock').default)

for (const [name, value] of Object.entries(reactNativeModules)) Object.defineProperty(NativeModules, name, { configurable: true, value })
Object.assign((globalThis as any).expo.modules, expoModules)
// The preset pretends to be a preview application, which has no push notifications.
delete NativeModules.NativeUnimoduleProxy.exportedMethods.ExpoGo

// The runtime of the tests leaves out what the platform defines at its start; Node's own would go around the networking module.
for (const [name, load] of Object.entries({
  WebSocket: () => require('react-native/Libraries/WebSocket/WebSocket').default,
  XMLHttpRequest: () => require('react-native/Libraries/Network/XMLHttpRequest').default,
  FormData: () => require('react-native/Libraries/Network/FormData').default,
})) {
  Object.defineProperty(globalThis, name, { configurable: true, get: load })
}
