import { storage } from '../../platform/storage'
import { appStateStore } from '../appStateStore'
import type { Subject } from './safeRequest'

/** What the device remembers of a request whose outcome the member does not know yet. */
export interface SentNote<Facts = any> {
  kind: string
  subject: Subject
  /** Milliseconds since 1970. */
  sentAt: number
  /** Milliseconds until its answer counts as lost. */
  limit: number
  facts: Facts
}

/** Notes belong to one member on one site. */
function owner(): string {
  const { auth, siteConfig } = appStateStore.getState()
  return `sentRequest ${siteConfig.siteCode} ${auth.user?.memberId} `
}

/** Each note has an entry of its own, so that two tabs of a browser do not overwrite each other's. */
export const sentNotes = {
  /** Gives the way to remove them again, also after the member has left. A device that cannot store does without. */
  write(notes: readonly SentNote[]): () => Promise<void> {
    const prefix = owner()
    const written = Promise.allSettled(notes.map((note) => storage.setItem(prefix + note.subject, JSON.stringify(note))))
    return async () => {
      await written
      await Promise.allSettled(notes.map(({ subject }) => storage.removeItem(prefix + subject)))
    }
  },

  /** The signed-in member's notes of a kind, also of requests that are still out. */
  async read<Facts>(kind: string): Promise<SentNote<Facts>[]> {
    const prefix = owner()
    try {
      const keys = (await storage.getKeys()).filter((key) => key.startsWith(prefix))
      const texts = await Promise.all(keys.map(storage.getItem))
      return texts.map((text) => JSON.parse(text ?? '{}')).filter((note) => note.kind === kind)
    } catch {
      return []
    }
  },

  /** No answer can come any more, in no other tab either: the outcome can be looked up and told. */
  isOverdue: ({ sentAt, limit }: SentNote) => Date.now() > sentAt + limit,

  remove: (subject: Subject): Promise<void> => storage.removeItem(owner() + subject).catch(() => {}),
}
