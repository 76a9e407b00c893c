/*
 * Plays what happens after a request got no answer: a note is left on the device, the follow-up
 * loop looks up its end, and the member is told by an alert or on the page he is reading. A map
 * takes the place of device storage, and fake timers let the pauses between looks pass at once. A
 * test sets what followUp answers, starts followAll or safeRequest, moves the clock, then checks
 * what was told and what is still stored.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { alertQueue } from '../../platform/alert'
import { ownRun } from '../../platform/ownRun'
import { storage } from '../../platform/storage'
import { ACTION_TYPES } from '../actionTypes'
import { appStateStore } from '../appStateStore'
import { forgetMember } from '../member/memberSession'
import { safeRequest } from './safeRequest'
import { sentNotes } from './sentNotes'
import { unansweredRequests, type Ending, type FollowUp } from './unansweredRequests'

const signIn = (memberId: number) =>
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId } })

const device = new Map<string, string>()
const followUp = vi.fn<FollowUp>()

/** Reads and closes what the member was told. */
const told = () =>
  alertQueue.read().map(({ id, title }) => {
    // Closed while reading, so that a second call in the same test gives just what was told since
    // the first.
    alertQueue.close(id)
    return title
  })

const ending = (title: string, more?: Partial<Ending>): Ending => ({ title, text: '', ...more })
const done: FollowUp = async () => ending('done')

/** A request of an earlier run, as the reload has left it. */
async function leaveBehind(kind = 'bid') {
  // The request is noted as one of this run, so the stored texts are given another run afterwards;
  // isWaitedFor then asks ownRun.isAlive, which is set to say no.
  const { note } = await sentNotes.write(kind, ['lot:1'], {})
  vi.spyOn(ownRun, 'isAlive').mockResolvedValue(false)
  device.forEach((text, key) => device.set(key, JSON.stringify({ ...JSON.parse(text), run: 'earlier' })))
  return { ...note, run: 'earlier' }
}

beforeEach(() => {
  vi.useFakeTimers()
  device.clear()
  followUp.mockReset()
  vi.spyOn(storage, 'setItem').mockImplementation(async (key, text) => void device.set(key, text))
  vi.spyOn(storage, 'getItem').mockImplementation(async (key) => device.get(key) ?? null)
  vi.spyOn(storage, 'removeItem').mockImplementation(async (key) => void device.delete(key))
  vi.spyOn(storage, 'getKeys').mockImplementation(async () => [...device.keys()])
  signIn(42)
  unansweredRequests.install({ bid: async () => followUp })
  // Vitest runs a function returned from beforeEach after the test; real timers come back there.
  return () => void vi.useRealTimers()
})

// Looks come 2500 ms apart at first, so 3000 ms has room for a second one. In the last case they
// come at 0, 2500, 5000, 7500, 10,000 and 12,500 ms; a request is settled after more than 10,000
// ms, so the look at 12,500 closes it.
test.each<[string, FollowUp[], number, string[]]>([
  ['what shows is told at once', [done], 0, ['done']],
  ['what does not show yet is looked up again', [async () => undefined, done], 3000, ['done']],
  ['a service that cannot be read is asked again', [() => Promise.reject(new Error()), done], 3000, ['done']],
  ['what never shows was not carried out', [async (_, isSettled) => (isSettled ? ending('not done') : undefined)], 13_000, ['not done']],
])('%s', async (_, answers, milliseconds, expected) => {
  answers.forEach((answer) => followUp.mockImplementationOnce(answer))
  followUp.mockImplementation(answers.at(-1)!)
  await leaveBehind()
  await unansweredRequests.followAll()
  await vi.advanceTimersByTimeAsync(milliseconds)
  expect(told()).toEqual(expected)
  expect(device.size).toBe(0)
})

test('code that does not come without a connection is asked for again', async () => {
  // The loader is called anew for each look, so one rejection costs a pause of 2500 ms and not the
  // whole follow-up.
  const load = vi.fn(async () => done).mockRejectedValueOnce(new Error())
  unansweredRequests.install({ bid: load })
  await leaveBehind()
  await unansweredRequests.followAll()
  await vi.advanceTimersByTimeAsync(3000)
  expect(told()).toEqual(['done'])
})

test('what another tab still waits for is told there', async () => {
  followUp.mockImplementation(done)
  await leaveBehind()
  vi.spyOn(ownRun, 'isAlive').mockResolvedValue(true)
  await unansweredRequests.followAll()
  await vi.advanceTimersByTimeAsync(30_000)
  // As if the other tab had told the ending and removed its note. The pauses have grown by now:
  // after the look at 27,500 ms the next is at 47,500, where the missing note ends the loop before
  // followUp is called.
  device.clear()
  vi.spyOn(ownRun, 'isAlive').mockResolvedValue(false)
  await vi.advanceTimersByTimeAsync(60_000)
  expect([told(), followUp.mock.calls]).toEqual([[], []])
})

test('nobody else hears of it, and what a page goes on from stays noted', async () => {
  // An open ending is told but its note is not removed, hence the one entry left at the end.
  followUp.mockResolvedValue(ending('open', { isOpen: true }))
  await leaveBehind()
  signIn(43)
  await unansweredRequests.followAll()
  expect(told()).toEqual([])
  signIn(42)
  await unansweredRequests.followAll()
  // The follow-ups are started without being awaited; moving the clock by 0 ms lets the first look
  // finish.
  await vi.advanceTimersByTimeAsync(0)
  expect([told(), device.size]).toEqual([['open'], 1])
})

test('a request that got no answer in this run is followed, too', async () => {
  followUp.mockImplementation(done)
  const outcome = await safeRequest({ kind: 'bid', subject: 'lot:1', isStillWanted: 'onlyOnce', note: {}, send: () => Promise.reject({}) })
  expect(outcome?.result).toBe('unknown')
  await vi.advanceTimersByTimeAsync(3000)
  expect([told(), device.size]).toEqual([['done'], 0])
})

test('what was out for a minute may be carried out after that: it is not called off at once', async () => {
  followUp.mockImplementation(async (_, isSettled) => (isSettled ? ending('not done') : undefined))
  const bid = safeRequest({ kind: 'bid', subject: 'lot:1', isStillWanted: 'onlyOnce', note: {}, send: () => new Promise(() => {}) })
  await vi.advanceTimersByTimeAsync(60_000)
  await bid
  // The time to settle runs from when the request was given up. 9000 ms later it is still
  // unsettled; counted from sentAt, it would have been settled at the first look and called off at
  // once.
  await vi.advanceTimersByTimeAsync(9000)
  expect(told()).toEqual([])
  await vi.advanceTimersByTimeAsync(5000)
  expect(told()).toEqual(['not done'])
})

test.each([[true, []], [false, ['done']]])('who still reads that nobody knows is told there (%s), else by an alert', async (isInSight, alerts) => {
  followUp.mockImplementation(done)
  const tellEnding = vi.fn(() => isInSight)
  await safeRequest({ kind: 'bid', subject: 'lot:1', isStillWanted: 'onlyOnce', note: {}, send: () => Promise.reject({}), tellEnding })
  await vi.advanceTimersByTimeAsync(3000)
  expect([tellEnding.mock.calls, told()]).toEqual([[[ending('done')]], alerts])
})

test.each([[true, []], [false, ['done']]])('a page that says of an earlier request that nobody knows it hears its end (%s)', async (isInSight, alerts) => {
  followUp.mockImplementation(done)
  const hear = vi.fn(() => isInSight)
  const leave = unansweredRequests.tellOn(hear)
  const note = await leaveBehind()
  await unansweredRequests.followAll()
  await vi.advanceTimersByTimeAsync(0)
  // The set of listening pages outlives the test, so the listener has to be taken out again.
  leave()
  expect([hear.mock.calls, told()]).toEqual([[[expect.objectContaining({ run: note.run }), ending('done')]], alerts])
})

test('what would repeat a payment goes with the session, its sum a week later', async () => {
  signIn(7)
  await sentNotes.write('payment', ['invoice:1'], { amount: 100, again: { token: 'tok_1', nameOnCard: 'Anna Becker' } })
  expect((await sentNotes.read<{ again: { token: string } }>('payment'))[0].facts.again.token).toBe('tok_1')
  appStateStore.dispatch(forgetMember())
  await vi.advanceTimersByTimeAsync(0)
  expect([...device.values()].join()).not.toMatch(/tok_1|Anna/)
  signIn(7)
  expect((await sentNotes.read('payment')).map(({ facts }) => facts)).toEqual([{ amount: 100 }])
  vi.advanceTimersByTime(8 * 24 * 3_600_000)
  await sentNotes.removeOld()
  expect([...device.keys()].filter((key) => key.startsWith('sent'))).toEqual([])
})
