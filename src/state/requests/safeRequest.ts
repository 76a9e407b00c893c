import { observable, runInAction } from 'mobx'
import { logFailure } from '../../platform/logFailure'
import type { HttpFailure } from '../../services/httpClient'
import { appStateStore } from '../appStateStore'
import { watchSession } from '../member/memberSession'
import { ownSession } from '../member/ownSession'
import { errorActions } from '../messages/errorActions'
import { judgeAnswer, type Verdict } from './judgeAnswer'
import { sentNotes } from './sentNotes'

/** What a request is about, for example "lot:123" or "invoice:9". */
export type Subject = `${string}:${string | number}`

export type Outcome<Data = any> =
  /** `data` is missing where only reading again has shown that the request was carried out. */
  | { result: 'done'; data?: Data }
  | { result: 'refused'; answer: HttpFailure }
  /** Nobody can tell whether it was carried out: no answer, a late one, or one that says nothing. */
  | { result: 'unknown'; answer: HttpFailure }

export interface SafeRequest<Data> {
  /** What is asked for, for example "bid"; notes on the device are found by it. */
  kind: string
  /** While one request about a subject is out, no other one is sent, whatever its kind and from whatever screen. */
  subject: Subject | readonly Subject[]
  send: () => Promise<{ status?: number; data?: Data }>
  /** Milliseconds until an answer counts as lost. */
  limit?: number
  /** For services that put a refusal into a successful answer. */
  judge?: (answer: HttpFailure) => Verdict
  /**
   * Tells the member: at once what is done or unknown, a refusal after `readAgain`, which may know better. An unknown
   * outcome that becomes known is told again.
   */
  tell?: (outcome: Outcome<Data>) => void
  /**
   * Loads what the request has changed; until then nothing else is sent about the subject. Gives the truth where it
   * shows: a connection that breaks can send a request twice, and the second one is refused because the first was
   * carried out.
   */
  readAgain?: (outcome: Outcome<Data>) => Promise<Verdict | void>
  /**
   * Facts that are kept on the device until the member knows the outcome, so that the next start can tell it after a
   * reload or a crash (`sentNotes`). Nothing secret goes here.
   */
  note?: object
  /** The note stays also after an unknown outcome, until somebody removes it: "being processed". */
  keepsNoteWhileUnknown?: boolean
}

const LIMIT = 60_000

const subjectsOut = observable.set<Subject>()

/** Whether a request about the subject is out; observers follow it. */
export const isRequestOut = (subject: Subject): boolean => subjectsOut.has(subject)

const within = <T>(limit: number, work: Promise<T>, otherwise: T): Promise<T> => {
  let timer: ReturnType<typeof setTimeout>
  const silence = new Promise<T>((resolve) => (timer = setTimeout(resolve, limit, otherwise)))
  return Promise.race([work, silence]).finally(() => clearTimeout(timer))
}

/**
 * Sends what commits the member: a bid, a payment, an order, an upload. A second press sends nothing.
 *
 *     await safeRequest({
 *       kind: 'refund',
 *       subject: `deposit:${id}`,
 *       send: () => paymentsApi.refund(id),
 *       readAgain: () => deposits.load(),
 *       tell: ({ result }) => showMessage(result),
 *     })
 *
 * Gives the outcome; nothing when no request was sent, because one is out already, and when the member has left
 * meanwhile: then nobody is there to whom the outcome could be told.
 */
export async function safeRequest<Data>(request: SafeRequest<Data>): Promise<Outcome<Data> | undefined> {
  const { dispatch, getState } = appStateStore
  // Another tab may have signed in somebody else, in whose name this would be asked.
  if (!ownSession.isShown(getState())) return void dispatch(errorActions.handle401Error())
  const subjects = [request.subject].flat() as Subject[]
  if (subjects.some(isRequestOut)) return
  runInAction(() => subjects.forEach((subject) => subjectsOut.add(subject)))
  try {
    return await carryOut(request, subjects)
  } finally {
    runInAction(() => subjects.forEach((subject) => subjectsOut.delete(subject)))
  }
}

async function carryOut<Data>(request: SafeRequest<Data>, subjects: Subject[]): Promise<Outcome<Data> | undefined> {
  const { kind, limit = LIMIT, judge = judgeAnswer, note } = request
  const isSameSession = watchSession()
  const forgetNotes = note && sentNotes.write(subjects.map((subject) => ({ kind, subject, limit, sentAt: Date.now(), facts: note })))

  const answered = request.send().catch((failure: HttpFailure) => {
    logFailure(`Request "${kind}" failed`, failure)
    return failure
  })
  const answer = await within<HttpFailure>(limit, answered, {})
  const verdict = judge(answer)
  const first: Outcome<Data> = verdict === 'done' ? { result: verdict, data: answer.data as Data } : { result: verdict, answer }
  // An ended session has refused the request; the member hears of the session alone.
  if (answer.status === 401) await forgetNotes?.()
  if (!isSameSession()) return
  if (first.result !== 'refused') request.tell?.(first)

  const truth = request.readAgain && (await within(limit, request.readAgain(first).catch(() => {}), undefined))
  if (!isSameSession()) return
  const outcome: Outcome<Data> = !truth || truth === first.result ? first : truth === 'done' ? { result: truth } : { result: truth, answer }
  if (outcome !== first || first.result === 'refused') request.tell?.(outcome)
  if (outcome.result !== 'unknown' || !request.keepsNoteWhileUnknown) await forgetNotes?.()
  return outcome
}
