import { ownRun } from '../../platform/ownRun'
import { storage } from '../../platform/storage'
import { appStateStore } from '../appStateStore'
import { accountId } from '../member/accountId'
import { repeats } from './repeats'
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

/** What the member has to settle longer is not settled by a note. */
const WEEK = 7 * 24 * 3_600_000
const PREFIX = 'sentRequest '

/** Notes belong to one member on one site. */
function owner(): string {
  const state = appStateStore.getState()
  return `${PREFIX}${state.siteConfig.siteCode} ${accountId(state)} `
}

const forget = async (key: string) => void (await Promise.allSettled([storage.removeItem(key), repeats.remove(key)]))

const isSame = (one: SentNote, other: SentNote) => one.sentAt === other.sentAt && one.run === other.run

/** Each note has an entry of its own, so that two tabs of a browser do not overwrite each other's. */
export const sentNotes = {
  /**
   * In place of an earlier one about the same. `again` of the facts is what repeats the request: it is forgotten with the
   * session. A device that cannot store does without.
   */
  async write<Facts extends object>(kind: string, subjects: readonly Subject[], facts: Facts) {
    const { again, ...plain } = facts as Facts & { again?: unknown }
    const note = { kind, subjects, sentAt: Date.now(), run: ownRun.id, facts: plain }
    const key = owner() + subjects
    await Promise.allSettled([storage.setItem(key, JSON.stringify(note)), again && repeats.keep(key, again)])
    return {
      note: { ...note, facts } as SentNote<Facts>,
      /** Works also after the member has left. */
      forget: () => forget(key),
    }
  },

  /** The signed-in member's notes, also of requests that are still out. */
  async read<Facts>(kind?: string): Promise<SentNote<Facts>[]> {
    const prefix = owner()
    try {
      const keys = (await storage.getKeys()).filter((key) => key.startsWith(prefix))
      const notes = await Promise.all(
        keys.map(async (key) => {
          const note = JSON.parse((await storage.getItem(key)) ?? '{}') as SentNote<Facts>
          if (!note.subjects || (kind && note.kind !== kind)) return []
          return [{ ...note, facts: { ...note.facts, again: await repeats.read(key) } }]
        }),
      )
      return notes.flat()
    } catch {
      return []
    }
  },

  /** Another tab may have told it meanwhile, and a newer request takes the place of an older one. */
  has: async (note: SentNote): Promise<boolean> => (await sentNotes.read(note.kind)).some((other) => isSame(other, note)),

  remove: ({ subjects }: Pick<SentNote, 'subjects'>): Promise<void> => forget(owner() + subjects),

  /** Whosever they are: the member may never come back to this device. */
  async removeOld(): Promise<void> {
    for (const key of await storage.getKeys().catch(() => [])) {
      if (!key.startsWith(PREFIX)) continue
      const { sentAt = 0 } = JSON.parse((await storage.getItem(key).catch(() => null)) ?? '{}') as Partial<SentNote>
      if (sentAt < Date.now() - WEEK) await forget(key)
    }
  },
}
