import { storage } from '../../platform/storage'

const PREFIX = 'sentAgain '

/**
 * What sends a noted request once more, with the means of payment, names and addresses in it. It lies apart from the note,
 * since it goes with the member's session.
 */
export const repeats = {
  keep: (note: string, repeat: unknown): Promise<void> => storage.setItem(PREFIX + note, JSON.stringify(repeat)),
  async read(note: string): Promise<unknown> {
    return JSON.parse((await storage.getItem(PREFIX + note)) ?? 'null') ?? undefined
  },
  remove: (note: string): Promise<void> => storage.removeItem(PREFIX + note),
  async removeAll(): Promise<void> {
    const keys = await storage.getKeys().catch(() => [])
    await Promise.allSettled(keys.filter((key) => key.startsWith(PREFIX)).map(storage.removeItem))
  },
}
