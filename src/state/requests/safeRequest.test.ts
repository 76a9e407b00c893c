/*
 * Drives safeRequest from the press to the last note, against a device kept in a map and a clock
 * moved by hand. The sends, looks and readings are stubs that settle at set times or fail on
 * purpose, while the notes, the subjects that are out and the app state come from the real
 * modules. Tests about leaving change the member in the middle of a request and read the notes
 * again afterwards.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '../../platform/storage'
import { ACTION_TYPES } from '../actionTypes'
import { appStateStore } from '../appStateStore'
import { forgetMember } from '../member/memberSession'
import { safeRequest } from './safeRequest'
import { isRequestOut } from './subjectsOut'
import { sentNotes } from './sentNotes'

const signIn = (memberId: number) =>
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId } })

const device = new Map<string, string>()

// The fake clock also drives Date.now, so the deadline that carryOut works out moves together with
// its timers. Somebody must be signed in, since the keys of the notes contain the account.
beforeEach(() => {
  vi.useFakeTimers()
  device.clear()
  vi.spyOn(storage, 'setItem').mockImplementation(async (key, text) => void device.set(key, text))
  vi.spyOn(storage, 'getItem').mockImplementation(async (key) => device.get(key) ?? null)
  vi.spyOn(storage, 'removeItem').mockImplementation(async (key) => void device.delete(key))
  vi.spyOn(storage, 'getKeys').mockImplementation(async () => [...device.keys()])
  signIn(42)
  // Vitest runs a function returned from here after the test.
  return () => void vi.useRealTimers()
})

/**
 * setTimeout passes its third argument on to resolve.
 */
const later = <T>(milliseconds: number, answer: T) =>
  new Promise<T>((resolve) => setTimeout(resolve, milliseconds, answer))

test('one request at a time for a subject, until what it has changed is loaded', async () => {
  const send = vi.fn(() => later(1000, { status: 200, data: {} }))
  // Sending ends at 1000 ms and reading again at 2000 ms; both subjects stay taken until then.
  const pay = () => safeRequest({ kind: 'payment', subject: ['invoice:1', 'invoice:2'], isStillWanted: 'onlyOnce', send, readAgain: () => later(1000, undefined) })
  const first = pay()
  const refund = () => safeRequest({ kind: 'refund', subject: 'invoice:2', isStillWanted: 'onlyOnce', send })
  // Sharing invoice:2 is enough to stop the refund, though its kind differs.
  expect(await refund()).toBeUndefined()
  await vi.advanceTimersByTimeAsync(1500)
  // At 1500 ms the answer is in but the reading is not, so a second press still sends nothing.
  expect([await pay(), isRequestOut('invoice:1'), isRequestOut('invoice:3')]).toEqual([undefined, true, false])
  await vi.advanceTimersByTimeAsync(500)
  expect(await first).toEqual({ result: 'done', data: {} })
  expect(send).toHaveBeenCalledTimes(1)
  expect(isRequestOut('invoice:1')).toBe(false)
})

test('what was not answered is unknown, is looked up, and never blocks its subject for good', async () => {
  const tell = vi.fn()
  const never = () => new Promise<never>(() => {})
  const payment = safeRequest({ kind: 'payment', subject: 'invoice:1', isStillWanted: 'onlyOnce', send: never, limit: 5000, tell, readAgain: never })
  await vi.advanceTimersByTimeAsync(5000)
  expect(tell.mock.calls).toEqual([[{ result: 'unknown', answer: {} }]])
  // The deadline is the limit plus ten seconds for the truth, 15,000 ms from sending. A reading
  // that hangs is given up then, and the subject is free again.
  await vi.advanceTimersByTimeAsync(10_000)
  expect((await payment)?.result).toBe('unknown')
  expect(isRequestOut('invoice:1')).toBe(false)
})

// A 400 is held back until readAgain has spoken, so only "done" is told. An empty answer has no
// status, is unknown and is told before the reading.
test.each([
  ['a refusal gives way to the truth before it is told', { status: 400, data: { code: 1 } }, ['done']],
  ['silence is told at once, the truth afterwards', {}, ['unknown', 'done']],
])('%s', async (_, answer, told) => {
  const tell = vi.fn()
  const send = () => Promise.reject(answer)
  const outcome = await safeRequest({ kind: 'bid', subject: 'lot:1', isStillWanted: 'onlyOnce', send, tell, readAgain: async () => 'done' })
  expect(outcome).toEqual({ result: 'done' })
  expect(tell.mock.calls.map(([{ result }]) => result)).toEqual(told)
})

test('the device remembers what is out before it goes out, for the member who sent it', async () => {
  const send = async () => {
    // Checked inside send, because the note has to be stored before the request leaves.
    expect(device.size).toBe(1)
    return later(1000, { status: 200 })
  }
  const bid = safeRequest({ kind: 'bid', subject: 'lot:1', isStillWanted: 'onlyOnce', send, note: { amount: 500 } })
  expect(await sentNotes.read('bid')).toMatchObject([{ subjects: ['lot:1'], facts: { amount: 500 } }])
  expect(await sentNotes.read('payment')).toEqual([])
  await vi.advanceTimersByTimeAsync(1000)
  await bid
  expect(await sentNotes.read('bid')).toEqual([])
})

// The look takes 300 seconds, five times the default limit for an answer, which starts to count
// only at sending. An undefined answer is turned into a rejection, as when the service cannot be
// read.
test.each([
  ['what is still wanted goes out, however long the member thinks about it', true],
  ['what was done elsewhere meanwhile is not sent, and leaves no note', false],
  ['nor is that of which nobody can tell', undefined],
])('%s', async (_, isWanted) => {
  const send = vi.fn(() => later(1000, { status: 200 }))
  const isStillWanted = () => later(300_000, isWanted).then((known) => known ?? Promise.reject({ status: 503 }))
  const payment = safeRequest({ kind: 'payment', subject: 'invoice:1', isStillWanted, send, note: {} })
  await vi.advanceTimersByTimeAsync(299_000)
  // Nobody is told of a payment that may never be sent.
  expect([await sentNotes.read('payment'), send.mock.calls, isRequestOut('invoice:1')]).toEqual([[], [], true])
  // Now at 300.5 seconds: the look has ended, and a wanted payment is out until 301, so its note
  // can be seen.
  await vi.advanceTimersByTimeAsync(1500)
  expect(await sentNotes.read('payment')).toHaveLength(isWanted ? 1 : 0)
  await vi.advanceTimersByTimeAsync(1000)
  expect([(await payment)?.result, send.mock.calls.length]).toEqual(isWanted ? ['done', 1] : [undefined, 0])
  expect(await sentNotes.read('payment')).toEqual([])
})

// The expected values are the outcome, how often the second try was sent, and how many notes
// remain.
test.each([
  ['is through by now: nothing is sent', { truth: 'done' }, ['done', 0, 0]],
  ['goes out again, if it is still wanted', { isWanted: true }, ['done', 1, 0]],
  ['has nothing left to pay: it is forgotten', { isWanted: false }, [undefined, 0, 0]],
  ['is put off: it stays in doubt', { isWanted: 'notNow' }, [undefined, 0, 1]],
  ['cannot be looked up: it stays in doubt', { truth: 'unread', isWanted: true }, [undefined, 0, 1]],
] as const)('a payment of which nothing was known %s', async (_, { truth, isWanted }: { truth?: string; isWanted?: boolean | 'notNow' }, expected) => {
  const note = { sum: 7 }
  const send = vi.fn(async () => ({ status: 200 }))
  // The first try gets no status, so its outcome is unknown and its note stays for the second try
  // to find.
  await safeRequest({ kind: 'payment', subject: 'invoice:1', isStillWanted: async () => true, send: () => Promise.reject({}), note, keepsNoteWhileUnknown: true })
  const look = vi.fn(async () => isWanted!)
  const outcome = await safeRequest({
    kind: 'payment', subject: 'invoice:1', isStillWanted: look, send, note, keepsNoteWhileUnknown: true, isRepeated: true,
    readAgain: () => (truth === 'unread' ? Promise.reject({ status: 503 }) : Promise.resolve(truth as 'done' | undefined)),
  })
  expect([outcome?.result, send.mock.calls.length, (await sentNotes.read('payment')).length]).toEqual(expected)
  // What was sent before about the same is shown to whoever decides.
  if (!truth) expect(look).toHaveBeenCalledWith(expect.objectContaining({ facts: note }))
})

test('what has kept a payment back does not stand beside its outcome', async () => {
  // Only the first look fails; the second finds the payment wanted.
  const look = vi.fn(async () => true).mockRejectedValueOnce({ status: 503 })
  const pay = () => safeRequest({ kind: 'payment', subject: 'invoice:1', isStillWanted: look, send: async () => ({ status: 200 }) })
  const shown = () => appStateStore.getState().snackBar.message?.displayText
  await pay()
  expect(shown()).toBeTruthy()
  // The message goes when the second try starts, before its look, so a success leaves none behind.
  expect([(await pay())?.result, shown()]).toEqual(['done', undefined])
})

test('an unknown outcome stays noted where a flow asks for it', async () => {
  await safeRequest({ kind: 'payment', subject: 'invoice:1', isStillWanted: 'onlyOnce', send: () => Promise.reject({}), note: {}, keepsNoteWhileUnknown: true })
  expect(await sentNotes.read('payment')).toHaveLength(1)
  // The key consists of the owner and the subjects, so the kind is not needed to remove a note.
  await sentNotes.remove({ subjects: ['invoice:1'] })
  expect(await sentNotes.read('payment')).toEqual([])
})

// With a 401 after the session has ended, carryOut drops the note only if the flow keeps unknown
// ones itself and the request is not a repeat.
test.each([
  ['a payment is forgotten: no money was taken', { keepsNoteWhileUnknown: true }, 0],
  ['a payment that was sent before may have been taken then', { keepsNoteWhileUnknown: true, isRepeated: true }, 1],
  ['a bid stays noted: its sender hears that it was not placed', {}, 1],
])('refused because the session had ended: %s', async (_, kind, notes) => {
  function send() {
    appStateStore.dispatch(forgetMember())
    return Promise.reject({ status: 401 })
  }
  expect(await safeRequest({ kind: 'payment', subject: 'invoice:1', isStillWanted: 'onlyOnce', send, note: {}, ...kind })).toBeUndefined()
  // Notes are read for whoever is signed in, so the sender has to be back before they are counted.
  signIn(42)
  expect(await sentNotes.read('payment')).toHaveLength(notes)
})

test('whoever signs in next hears nothing of it; its sender does when he is back', async () => {
  const told = vi.fn()
  // One spy serves as both tell and readAgain, so a single check covers the two.
  const bid = safeRequest({ kind: 'bid', subject: 'lot:1', isStillWanted: 'onlyOnce', send: () => later(1000, { status: 200 }), note: {}, tell: told, readAgain: told })
  // Lets the note be stored and the request go out before the member leaves.
  await vi.advanceTimersByTimeAsync(10)
  appStateStore.dispatch(forgetMember())
  signIn(43)
  await vi.advanceTimersByTimeAsync(1000)
  expect(await bid).toBeUndefined()
  expect(told).not.toHaveBeenCalled()
  // The answer was a success, yet the note remains under member 42, because carryOut stops at the
  // changed session before it forgets anything. Member 43 reads with another prefix and finds
  // none.
  expect(await sentNotes.read('bid')).toEqual([])
  signIn(42)
  expect(await sentNotes.read('bid')).toHaveLength(1)
})
