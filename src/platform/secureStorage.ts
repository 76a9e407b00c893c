import * as SecureStore from 'expo-secure-store'

/** The device's key store. The browser has none: there the texts live until the page closes. */
export const secureStorage = {
  getItem: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  /** What is kept here moves to no other device. */
  async setItem(key: string, text: string): Promise<void> {
    // One platform changes only the text of an entry that is there; it would go on moving with backups.
    await SecureStore.deleteItemAsync(key)
    await SecureStore.setItemAsync(key, text, { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY })
  },
  removeItem: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
}
