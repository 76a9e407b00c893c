/**
 * Holds the texts in a map in the page's memory, so a reload empties it and each tab has its own.
 */
const texts = new Map<string, string>()

export const secureStorage = {
  getItem: async (key: string): Promise<string | null> => texts.get(key) ?? null,
  setItem: async (key: string, text: string): Promise<void> => void texts.set(key, text),
  removeItem: async (key: string): Promise<void> => void texts.delete(key),
}
