import { AuthenticationType, supportedAuthenticationTypesAsync } from 'expo-local-authentication'
import * as SecureStore from 'expo-secure-store'
import { device } from './device'

/** One platform names what it checks; the other shows every kind as a fingerprint. */
export type BiometricMethod = 'FaceID' | 'TouchID' | 'fingerprint'

const forOwner = (reason: string): SecureStore.SecureStoreOptions => ({
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  requireAuthentication: true,
  authenticationPrompt: reason,
})

/** Entries of the key store that open to the owner's finger or face alone; whoever may delete them may delete all. */
export const biometrics = {
  /** How the device recognises its owner; null when it cannot, or not surely enough for its key store. */
  async method(): Promise<BiometricMethod | null> {
    if (!SecureStore.canUseBiometricAuthentication()) return null
    if (device.platformName !== 'ios') return 'fingerprint'
    const kinds = await supportedAuthenticationTypesAsync()
    return kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'FaceID' : 'TouchID'
  },

  /** Rejects when the owner is asked, as one platform does, and somebody else answers. */
  async keep(key: string, text: string, reason: string): Promise<void> {
    // The other one asks before it changes an entry that is there.
    await SecureStore.deleteItemAsync(key)
    await SecureStore.setItemAsync(key, text, forOwner(reason))
  },

  /** Asks the owner. Nothing after the device has learned another finger or face; rejects when somebody else answers. */
  read: (key: string, reason: string): Promise<string | null> => SecureStore.getItemAsync(key, forOwner(reason)),
}
