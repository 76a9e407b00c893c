import { showAlert } from '../../platform/alert'
import { logFailure } from '../../platform/logFailure'
import { ownRun } from '../../platform/ownRun'
import { i18n } from '../../i18n/i18n'
import { watchSession } from '../member/memberSession'
import { sentNotes, type SentNote } from './sentNotes'
import { isRequestOut } from './subjectsOut'

/** How a request has ended, in words for the member. */
export interface Ending {
  title: string
  text: string
  /** Left out where even the services do not tell. */
  isDone?: boolean
  /** Nobody can tell yet: a page of the application goes on from the note. */
  isOpen?: boolean
}

/**
 * Looks up what has become of a request that was never answered; fails where the services cannot be read. Once it
 * `isSettled`, what does not show was not carried out. Gives nothing where there is nothing to tell, or not yet.
 */
export type FollowUp<Facts = any> = (note: SentNote<Facts>, isSettled: boolean) => Promise<Ending | undefined>

/** Milliseconds in which a service carries out what has reached it. */
const TIME_TO_SETTLE = 10_000
const SHORTEST_PAUSE = 2500
const LONGEST_PAUSE = 60_000

let followUps: Readonly<Record<string, (() => Promise<FollowUp>) | undefined>> = {}

const isWaitedFor = ({ run, subjects }: SentNote) => (run === ownRun.id ? subjects.some(isRequestOut) : ownRun.isAlive(run))

/** Tells an ending where the member still reads that nobody knows it; false where he does not. */
export type TellEnding = (ending: Ending) => boolean

/** Pages on which nobody knows the end of a request. */
const places = new Set<(note: SentNote, ending: Ending) => boolean>()

/** Tells whether the matter is closed. */
async function lookUp(note: SentNote, endedAt: number, followUp: FollowUp, isSameSession: () => boolean, tellThere?: TellEnding): Promise<boolean> {
  if (await isWaitedFor(note)) return false
  if (!(await sentNotes.has(note))) return true
  const isSettled = Date.now() > endedAt + TIME_TO_SETTLE
  const ending = await followUp(note, isSettled)
  if (!isSameSession() || !(await sentNotes.has(note))) return true
  if (!ending && !isSettled) return false
  if (!ending?.isOpen) await sentNotes.remove(note)
  const isTold = !ending || tellThere?.(ending) || [...places].some((tell) => tell(note, ending))
  if (!isTold) showAlert(ending.title, ending.text, [{ text: i18n.translate('global.ok') }])
  return true
}

/** Whoever has committed the member and got no answer finds out how it ended, and says it. */
export const unansweredRequests = {
  /** By the kind of the request, each loaded when it is needed. */
  install(byKind: typeof followUps): void {
    followUps = byKind
  },

  /** A page that says of a request that nobody knows its end hears it here. `tell` gives whether the member reads it there. */
  tellOn(tell: (note: SentNote, ending: Ending) => boolean): () => void {
    places.add(tell)
    return () => void places.delete(tell)
  },

  /** `endedAt`: a request can be out for long before it gets no answer, and be carried out only then. */
  async follow(note: SentNote, tellThere?: TellEnding, endedAt = note.sentAt): Promise<void> {
    const isSameSession = watchSession()
    const load = followUps[note.kind]
    if (!load) return
    async function tryNow(): Promise<boolean> {
      try {
        // Without a connection the code for it may not come either.
        return await lookUp(note, endedAt, await load!(), isSameSession, tellThere)
      } catch (error) {
        logFailure(`What has become of "${note.kind}" could not be looked up`, error)
        return false
      }
    }
    for (let pause = SHORTEST_PAUSE; isSameSession() && !(await tryNow()); ) {
      await new Promise<void>((resolve) => setTimeout(resolve, pause))
      if (Date.now() > endedAt + TIME_TO_SETTLE) pause = Math.min(2 * pause, LONGEST_PAUSE)
    }
  },

  /** After a start or a sign-in: what an earlier run or another member's session has left behind. */
  async followAll(): Promise<void> {
    for (const note of await sentNotes.read()) void unansweredRequests.follow(note)
  },
}
