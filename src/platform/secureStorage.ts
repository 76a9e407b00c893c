import * as SecureStore from 'expo-secure-store'

/** The device's key store. The browser has none: there the texts live until the page closes. */
export const secureStorage = {
  getItem: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  setItem: (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text),
  removeItem: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
}
