import { ownRun } from '../../platform/ownRun'
import { storage } from '../../platform/storage'
import { appStateStore } from '../appStateStore'
import type { Subject } from './subjectsOut'

/** What the device remembers of a request until the member knows how it ended. */
export interface SentNote<Facts = any> {
  kind: string
  subjects: readonly Subject[]
  /** Milliseconds since 1970. */
  sentAt: number
  /** Of the application, in which somebody waits for the answer. */
  run: string
  facts: Facts
}

/** Notes belong to one member on one site. */
function owner(): string {
  const { auth, siteConfig } = appStateStore.getState()
  return `sentRequest ${siteConfig.siteCode} ${auth.user?.memberId} `
}

const isSame = (one: SentNote, other: SentNote) => one.sentAt === other.sentAt && one.run === other.run

/** Each note has an entry of its own, so that two tabs of a browser do not overwrite each other's. */
export const sentNotes = {
  /** In place of an earlier one about the same. A device that cannot store does without. */
  async write<Facts>(kind: string, subjects: readonly Subject[], facts: Facts) {
    const note: SentNote<Facts> = { kind, subjects, sentAt: Date.now(), run: ownRun.id, facts }
    const key = owner() + subjects
    await storage.setItem(key, JSON.stringify(note)).catch(() => {})
    /** Works also after the member has left. */
    const forget = () => storage.removeItem(key).catch(() => {})
    return { note, forget }
  },

  /** The signed-in member's notes, also of requests that are still out. */
  async read<Facts>(kind?: string): Promise<SentNote<Facts>[]> {
    const prefix = owner()
    try {
      const keys = (await storage.getKeys()).filter((key) => key.startsWith(prefix))
      const texts = await Promise.all(keys.map(storage.getItem))
      const notes: SentNote<Facts>[] = texts.map((text) => JSON.parse(text ?? '{}'))
      return notes.filter((note) => note.subjects && (!kind || note.kind === kind))
    } catch {
      return []
    }
  },

  /** Another tab may have told it meanwhile, and a newer request takes the place of an older one. */
  has: async (note: SentNote): Promise<boolean> => (await sentNotes.read(note.kind)).some((other) => isSame(other, note)),

  remove: ({ subjects }: Pick<SentNote, 'subjects'>): Promise<void> => storage.removeItem(owner() + subjects).catch(() => {}),
}
