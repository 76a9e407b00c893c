import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import type { HttpFailure } from '../../services/httpClient'
import { appStateStore } from '../appStateStore'
import { watchSession } from '../member/memberSession'
import { ownSession } from '../member/ownSession'
import { errorActions } from '../messages/errorActions'
import { snackbarActions } from '../messages/snackbarActions'
import { judgeAnswer, type Proof, type Verdict } from './judgeAnswer'
import { sentNotes } from './sentNotes'
import { isRequestOut, whileOut, type Subject } from './subjectsOut'
import { unansweredRequests, type TellEnding } from './unansweredRequests'

export type Outcome<Data = any> =
  /** `data` is missing where only reading again has shown that the request was carried out. */
  | { result: 'done'; data?: Data }
  | { result: 'refused'; answer: HttpFailure }
  /** Nobody can tell whether it was carried out: no answer, a late one, or one that says nothing. */
  | { result: 'unknown'; answer: HttpFailure }

interface SafeRequest<Data> {
  /** What is asked for, for example "bid"; notes on the device are found by it. */
  kind: string
  /** While one request about a subject is out, no other one is sent, whatever its kind and from whatever screen. */
  subject: Subject | readonly Subject[]
  /**
   * Elsewhere it may have been done meanwhile. Asked last, with the note already on the device, and without a limit of time:
   * it may put a question to the member. After a "no", a failure, or an end of the application meanwhile, nothing was sent.
   */
  isStillWanted?: () => Promise<boolean>
  send: () => Promise<{ status?: number; data?: Data }>
  /** Milliseconds until an answer counts as lost. */
  limit?: number
  /** For services that answer a refusal with a success too: the field that tells them apart. */
  proof?: Proof<Data>
  /** For answers that are more than a record and its status. */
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
   * Facts that are on the device before anything is sent, until the member knows the outcome. Whoever reloads meanwhile,
   * or gets no answer, is told later, by the follow-up of this kind (`unansweredRequests`). Nothing secret goes here.
   */
  note?: object
  /** An unknown outcome, once its follow-up knows it; an alert tells it where this does not. */
  tellEnding?: TellEnding
  /**
   * An unknown outcome is the flow's own affair: it goes on from the note, and removes it. The note of what was refused
   * because the session had ended goes too: nobody need be told that no money was taken.
   */
  keepsNoteWhileUnknown?: boolean
  /** Was sent before, and nobody knows how that ended: the end of the session says nothing about it. */
  isRepeated?: boolean
}

const LIMIT = 60_000
const TIME_TO_STORE = 1000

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
 * Gives the outcome; nothing when no request was sent, because one is out already or none is wanted any more, and when the
 * member has left meanwhile: then nobody is there to whom the outcome could be told.
 */
export async function safeRequest<Data>(request: SafeRequest<Data>): Promise<Outcome<Data> | undefined> {
  const { dispatch, getState } = appStateStore
  // Another tab may have signed in somebody else, in whose name this would be asked.
  if (!ownSession.isShown(getState())) {
    const isMember = getState().auth.user?.isAuthenticated
    return void dispatch(isMember ? errorActions.handle401Error() : snackbarActions.showError(i18n.translate('global.otherTabChanged')))
  }
  const subjects = [request.subject].flat() as Subject[]
  if (subjects.some(isRequestOut)) return
  return whileOut(subjects, () => carryOut(request, subjects))
}

/** Nobody knows then whether it would be done twice. */
function tellUnread(failure: unknown): false {
  appStateStore.dispatch(errorActions.handleError(failure))
  return false
}

async function carryOut<Data>(request: SafeRequest<Data>, subjects: Subject[]): Promise<Outcome<Data> | undefined> {
  const { kind, limit = LIMIT, proof, judge = (given) => judgeAnswer(given, proof) } = request
  // What was sent before may be through, and is noted as that all the time.
  const isStillWanted = request.isRepeated ? undefined : request.isStillWanted
  const isSameSession = watchSession()
  // A device that does not get round to storing must not hold up a bid.
  const sent = request.note && (await within(TIME_TO_STORE, sentNotes.write(kind, subjects, request.note, !!isStillWanted), undefined))
  const isWanted = !isStillWanted || (await isStillWanted().catch((failure) => isSameSession() && tellUnread(failure)))
  if (isWanted && isStillWanted && sent) await within(TIME_TO_STORE, sent.letGo(), undefined)
  if (!isWanted || !isSameSession()) return void sent?.forget()

  const answered = request.send().catch((failure: HttpFailure) => {
    logFailure(`Request "${kind}" failed`, failure)
    return failure
  })
  const answer = await within<HttpFailure>(limit, answered, {})
  const verdict = judge(answer)
  const first: Outcome<Data> = verdict === 'done' ? { result: verdict, data: answer.data as Data } : { result: verdict, answer }
  if (!isSameSession()) {
    if (answer.status === 401 && request.keepsNoteWhileUnknown && !request.isRepeated) await sent?.forget()
    return
  }
  if (first.result !== 'refused') request.tell?.(first)

  const truth = request.readAgain && (await within(limit, request.readAgain(first).catch(() => {}), undefined))
  if (!isSameSession()) return
  const outcome: Outcome<Data> = !truth || truth === first.result ? first : truth === 'done' ? { result: truth } : { result: truth, answer }
  if (outcome !== first || first.result === 'refused') request.tell?.(outcome)
  if (outcome.result !== 'unknown') await sent?.forget()
  else if (sent && !request.keepsNoteWhileUnknown) void unansweredRequests.follow(sent.note, request.tellEnding)
  return outcome
}
