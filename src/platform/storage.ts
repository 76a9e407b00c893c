import AsyncStorage from '@react-native-async-storage/async-storage'

/** Key-value texts that outlive the run. Nothing secret goes here. */
export const storage = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  getKeys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
}
