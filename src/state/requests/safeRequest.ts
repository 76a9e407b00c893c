import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import { unlessElsewhere } from '../../platform/unlessElsewhere'
import type { HttpFailure } from '../../services/httpClient'
import { appStateStore } from '../appStateStore'
import { watchSession } from '../member/memberSession'
import { ownSession } from '../member/ownSession'
import { errorActions } from '../messages/errorActions'
import { snackbarActions } from '../messages/snackbarActions'
import { judgeAnswer, type Proof, type Verdict } from './judgeAnswer'
import { sentNotes, type SentNote } from './sentNotes'
import { isRequestOut, whileOut, type Subject } from './subjectsOut'
import { unansweredRequests, type TellEnding } from './unansweredRequests'

export type Outcome<Data = any> =
  /** `data` is missing where only reading again has shown that the request was carried out. */
  | { result: 'done'; data?: Data }
  | { result: 'refused'; answer: HttpFailure }
  /** Nobody can tell whether it was carried out: no answer, a late one, or one that says nothing. */
  | { result: 'unknown'; answer: HttpFailure }

/**
 * Whether to send, as the services know it now. False: nothing is left to do, or not this, and what was noted of it is
 * forgotten. "notNow": the member would rather not, or goes on elsewhere, and what was sent before stays in doubt.
 */
type Look = (earlier?: SentNote) => Promise<boolean | 'notNow'>

interface SafeRequest<Data> {
  /** What is asked for, for example "bid"; notes on the device are found by it. */
  kind: string
  /** While one request about a subject is out, no other one is sent, whatever its kind and from whatever screen. */
  subject: Subject | readonly Subject[]
  /**
   * Another tab or device may have done it meanwhile. A look is asked last, right before sending, on every road that leads
   * here, and without a limit of time; after a failure nothing is sent. It gets what an earlier run or another tab has sent
   * about the same, if nobody knows how that ended. Whatever takes money, gives it back or begins a transfer needs one.
   * Others say why they need none: the service does it "onlyOnce", or a second one is "harmless".
   */
  isStillWanted: Look | 'onlyOnce' | 'harmless'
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
  /**
   * Was sent before, and nobody knows how that ended: `readAgain` is asked first, and may know it by now. The end of the
   * session says nothing about it.
   */
  isRepeated?: boolean
}

const LIMIT = 60_000
/** After the latest answer that counts, the truth is read for so long. */
const TIME_FOR_TRUTH = 10_000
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
 *       isStillWanted: async (earlier) => !earlier && (await deposits.isOnFile(id)),
 *       send: () => paymentsApi.refund(id),
 *       readAgain: () => deposits.load(),
 *       tell: ({ result }) => showMessage(result),
 *     })
 *
 * Gives the outcome; nothing when no request was sent, because one is out already, here or in another tab, or none is
 * wanted any more, and when the member has left meanwhile: then nobody is there to whom the outcome could be told.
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
  if (typeof request.isStillWanted === 'string') return whileOut(subjects, () => carryOut(request, subjects))
  // What kept the last try back must not stand beside the outcome of this one.
  dispatch(snackbarActions.closeSnackBar())
  // Two tabs that look at the same time would both find nothing, and both send.
  const names = subjects.map((subject) => `request ${subject}`)
  const tellBusy = () => void dispatch(snackbarActions.showError(i18n.translate('global.otherTabBusy')))
  return whileOut(subjects, () => unlessElsewhere(names, () => carryOut(request, subjects), tellBusy))
}

/** What another tab or device has done meanwhile is not done again. Fails where that cannot be read. */
async function lookLast<Data>({ kind, isRepeated, readAgain }: SafeRequest<Data>, subjects: Subject[], look: Look): Promise<'wanted' | 'done' | undefined> {
  if (isRepeated && (await readAgain?.({ result: 'unknown', answer: {} })) === 'done') return 'done'
  const notes = await sentNotes.read(kind)
  const answer = await look(notes.find((note) => note.subjects.some((subject) => subjects.includes(subject))))
  if (answer === true) return 'wanted'
  if (answer === false && isRepeated) await sentNotes.remove({ subjects })
  return undefined
}

async function carryOut<Data>(request: SafeRequest<Data>, subjects: Subject[]): Promise<Outcome<Data> | undefined> {
  const { kind, isStillWanted, limit = LIMIT, proof, judge = (given) => judgeAnswer(given, proof) } = request
  const isSameSession = watchSession()
  if (typeof isStillWanted !== 'string') {
    // Where nobody knows what has been done, it could be done twice.
    const tellUnread = (failure: unknown) => void (isSameSession() && appStateStore.dispatch(errorActions.handleError(failure)))
    const found = await lookLast(request, subjects, isStillWanted).catch(tellUnread)
    if (!found || !isSameSession()) return
    if (found === 'done') {
      request.tell?.({ result: found })
      await sentNotes.remove({ subjects })
      return { result: found }
    }
  }
  // A device that does not get round to storing must not hold up a bid.
  const sent = request.note && (await within(TIME_TO_STORE, sentNotes.write(kind, subjects, request.note), undefined))
  if (!isSameSession()) return void (request.isRepeated || sent?.forget())

  const end = Date.now() + limit + TIME_FOR_TRUTH
  const answered = request.send().catch((failure: HttpFailure) => {
    logFailure(`Request "${kind}" failed`, failure)
    return failure
  })
  const answer = await within<HttpFailure>(limit, answered, {})
  const endedAt = Date.now()
  const verdict = judge(answer)
  const first: Outcome<Data> = verdict === 'done' ? { result: verdict, data: answer.data as Data } : { result: verdict, answer }
  if (!isSameSession()) {
    if (answer.status === 401 && request.keepsNoteWhileUnknown && !request.isRepeated) await sent?.forget()
    return
  }
  if (first.result !== 'refused') request.tell?.(first)

  const truth = request.readAgain && (await within(end - Date.now(), request.readAgain(first).catch(() => {}), undefined))
  if (!isSameSession()) return
  const outcome: Outcome<Data> = !truth || truth === first.result ? first : truth === 'done' ? { result: truth } : { result: truth, answer }
  if (outcome !== first || first.result === 'refused') request.tell?.(outcome)
  if (outcome.result !== 'unknown') await sent?.forget()
  else if (sent && !request.keepsNoteWhileUnknown) void unansweredRequests.follow(sent.note, request.tellEnding, endedAt)
  return outcome
}
